#pragma once
#include <QString>

// Resets and clean-ups of a company's records, see EllenorzoRutin.h. What might still be needed stays; where the clerk
// should look at it, it is named.

QString TavolletiDijAlapra();                // the absence fee of all relationships is its whole base again
QString HozottSzabadsagAlapra();             // leave taken before the program was used is forgotten
QString CsalSzabFileTisztitas();             // leave and family records that nobody reads
bool CsalSzabFileTisztithato();              // whether there are any
QString SerultJogviszonyokTorles();          // relationships without an employee, and jobs without a relationship
QString TartasiKotelezettsegekEllenorzese(); // garnishment orders of people who are in no relationship
QString ToroltDolgozokArchivalasa(); // accounts, funds, other employers and garnishment orders of deleted employees
