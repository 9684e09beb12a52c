#pragma once
#include "rules/Torveny.h"
#include "store/rekordok/BJtype.h"
#include "store/rekordok/DOLGtype.h"
#include "store/rekordok/JVMtype.h"
#include "store/rekordok/JVtype.h"

// A payroll of simplified employment is its header alone: the days worked, the wage with its supplements, public dues
// by the day, and what garnishment orders take. It has no pay items.

// From the first to the last day; 0 or less when they are not in order.
int EgyszerusitettNapok(const BJtype &fej);
// They tell its payrolls apart, as in "06.11-06.15".
QString EgyszerusitettIdoszak(int honap, const BJtype &fej);
// What a list of payrolls shows beside the name: the job, or these days.
QString MunkakorVagyNapok(int honap, const BJtype &fej, const JVMtype &munkakor);
// Whether another payroll of the month has paid the employee for one of these days.
bool EgyszerusitettNapFoglalt(int honap, const BJtype &fej);
// Whether he is also employed here for a wage on one of these days, which would pay them twice.
bool MunkaviszonybanIsNap(int honap, const BJtype &fej);
// The daily hours of the last day in the month, or in the year before it, that the job has stored; 0 when there is
// none.
double UtolsoEgyszerusitettOrak(int honap, const BJtype &fej);
// What is free of tax for these days.
double EgyszerusitettMentesites(const BJtype &fej, bool szakkepzett, const Torveny &torveny);
// The least that these days can be paid with: by the hour, without a qualification.
double EgyszerusitettLegalabb(const BJtype &fej, const Torveny &torveny);
// Where the job does not say whether it needs a qualification, the employee's schooling does.
bool SzakkepzettMunkaE(const DOLGtype &dolgozo, const JVMtype &munkakor);

// Completes what the clerk has entered and stores it, whole or not at all. What was deducted from a payroll that is
// stored already stays as it was booked; `ellenoriz` gets such a payroll as it is stored now, and throws when it must
// not be written over.
void EgyszerusitettRogzites(
    int honap, const DOLGtype &dolgozo, const JVtype &jogviszony, const JVMtype &munkakor, BJtype &fej,
    const std::function<void(const BJtype &tarolt)> &ellenoriz = [](const BJtype &) {});
