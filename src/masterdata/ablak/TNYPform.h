#pragma once
#include "masterdata/ablak/PenztarTagsag.h"

class TNYPlapForm : public TagsagLap
{
public:
    TNYPlapForm() : TagsagLap(NYUGDIJPENZTAR) {}
};

// The pension fund memberships of an employee.
class TNYPform : public TagsagLista
{
public:
    TNYPform() : TagsagLista(NYUGDIJPENZTAR, ablak<TNYPlapForm>()) {}
};
