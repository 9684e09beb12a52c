#pragma once
// Small jobs of the menu that need no window of their own.

// These ask before they change anything.

void OnadozoraAllitas();       // every employee pays the tax without the employer's assessment
void TartasiKotelezettsegek(); // empties the files of the maintenance obligations

// These take this year's records from the year before; those that stood there go to the deleted ones.
void ElozoEviPenztarak(); // pension and health fund memberships
void ElozoEviBankok();    // bank accounts that are still valid, of this year's employees
