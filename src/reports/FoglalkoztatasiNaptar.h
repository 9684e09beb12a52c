#pragma once
#include "payroll/JogviszonyLista.h"

class QPagedPaintDevice;

// Draws the year of each employment relationship on a landscape page: its days by kind, their totals and the jobs.
void FoglalkoztatasiNaptar(QPagedPaintDevice &hova, std::span<const JogviszonySor> kik);
