#pragma once
#include "store/DolgozoIndex.h"
#include "store/rekordok/BJtype.h"
#include "store/rekordok/DBtype.h"
#include "store/rekordok/DOLGtype.h"
#include "store/rekordok/JVMtype.h"
#include "store/rekordok/JVtype.h"
#include "store/rekordok/NYPtype.h"

// What many windows and reports want to know of an employee's records.

QString DolgozoNeve(const DOLGtype &dolgozo);
QString SzuletesiNev(const DOLGtype &dolgozo);
QString AnyjaNeve(const DOLGtype &dolgozo);
QString AllandoCim(const DOLGtype &dolgozo);
QString TartozkodasiCim(const DOLGtype &dolgozo);
// Two addresses in columns of 40 letters. A long first one is not cut, since it ends with the number of the house: the
// second then stands below it.
QStringList CimekOszlopban(const QString &elso, const QString &masodik);
// Whether it is a private pension fund, not a voluntary one, and valid on that day.
bool MaganpenztariTagsagE(const NYPtype &tagsag, const QString &nap);

// The employee's number in the year before, 0 when not found there. It may be a new one, and the old one somebody
// else's now; tax number, social security number, name and birth date may have been corrected, but not all at once.
Integer ElozoEviSorszam(const DOLGtype &dolgozo, const DolgozoIndex<DOLGtype> &elozoEvben);
// Whether two records that stand under one number can be of the same person. Here the name is enough, as long as
// nothing speaks against it: an employee may have no other data yet.
bool UgyanazASzemely(const DOLGtype &a, const DOLGtype &b);
// What the clerk is told then, with who had the number, if anybody did.
QString TavalyNemAzonosithato(const DOLGtype &dolgozo, const DOLGtype *tavalyiSzamon);

// The job of the relationship that counts in a month yyyy.mm, or in that of a day, but no later than it ends: of those
// that are valid then the one that began last. Without a valid one it is the last that had begun, else any, and a
// record of zeros when there is none. Relationship number 0: any relationship of the employee. Without a date it is the
// job at the end of the year.
JVMtype HonapMunkakore(const JVtype &jogviszony, const QString &mikor, const DolgozoIndex<JVMtype> &munkakorok);
JVMtype EvVegiMunkakor(const JVtype &jogviszony, const DolgozoIndex<JVMtype> &munkakorok);
// The job that a month's payroll counts for: simplified employment has one of its own, where its days were worked.
JVMtype SzamfejtesMunkakore(int honap, const BJtype &fej, const JVtype &jogviszony,
                            const DolgozoIndex<JVMtype> &munkakorok);

// What papers show of an account: its domestic number or, where it has none, the IBAN, without hyphens.
QString Szamlaszam(const ShortString<26> &belfoldi, const ShortString<34> &iban);

// Whether they count in a month yyyy.mm; the funds only for the pay item that their payment belongs to.
bool BankszamlaErvenyes(const DBtype &szamla, const QString &honap);
bool EgeszsegpenztarErvenyes(const EGPtype &tagsag, const QString &honap, const ShortString<8> &jogcim);
bool NyugdijpenztarErvenyes(const NYPtype &tagsag, const QString &honap, const ShortString<8> &jogcim);
