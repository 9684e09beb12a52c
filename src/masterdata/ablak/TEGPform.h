#pragma once
#include "masterdata/ablak/PenztarTagsag.h"

class TEGPlapForm : public TagsagLap
{
public:
    TEGPlapForm() : TagsagLap(EGESZSEGPENZTAR) {}
};

// The health fund memberships of an employee.
class TEGPform : public TagsagLista
{
public:
    TEGPform() : TagsagLista(EGESZSEGPENZTAR, ablak<TEGPlapForm>()) {}
};
