#pragma once
#include "store/HonapAdatok.h"

// What the clerk is told of a payroll that is deleted: what went with it, and how it is made again when its wage was
// paid already. To be called before the deletion. `munkaidotIs`: its working time goes too.
QString TorlesUzenet(const HonapAdatok &honap, const BJtype &fej, bool munkaidotIs);
