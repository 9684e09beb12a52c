#pragma once
#include "store/Katalogus.h"

// Lists, reports and payroll screens read the record files from the first record to the last: these sorts set the
// order in which people see them.

// The sort key of numbers, each with its width, as in SzamKulcs({{jv.ssz, 5}, {jv.jvssz, 2}}). Keys are compared as
// texts: a number that is wider than its place stands by its first digits.
std::string SzamKulcs(std::initializer_list<std::pair<Integer, int>> szamok);

void DolgozoSorszamRendezes();
void DolgozoNevsorRendezes();
// Puts the employment relationships in the order of the employees. Refuses, and says why, when a relationship belongs
// to no employee or an employee stands in the file twice.
void Jogviszonyrendezes();

void JogcimFileRendezes(const RekordFile<JRtype> &fajl); // a list of pay item codes
void HaviFileokRendezese();                              // pay items, payroll headers and working time of all months

// The payroll headers of a month
void BerjSorszamRendezes(int honap);
void BerjNevsorRendezes(int honap);

// Writes the employees' data as a table for spreadsheets and returns the file's path.
QString DolgExport();
