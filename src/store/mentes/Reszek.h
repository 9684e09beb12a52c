#pragma once
#include "store/mentes/Naplo.h"

// Copies of a package in another folder, in as many parts as the disks there need: name_QPK.000, name_QPK.001 ...
// or csomag.000 ... of the older format. Files beside the first part tell the company and the package's length.

// True when the whole package was written.
bool FloppyraMasol(const QString &csomag, const QString &mappa, const Naplo &naplo);

// Whether the folder holds a copy that FloppyrolMasol can join: of the open company and year, or of the older format.
bool VanMentes(const QString &mappa);
// Joins the parts into a package in the company's folder and returns its path; empty when they were not all there.
QString FloppyrolMasol(const QString &mappa, const Naplo &naplo);
