#pragma once

// Reads what holds for the open company anew: its settings, the printer's margins and its name and address. Another
// workstation may have changed them since it was opened. Every payroll, printout and export begins with this.
void CegBeallitasokBeolvasasa();

// Exports take the employer's tax number and account from settings of their own. These can still be another company's,
// whose backup or folder this one began with: then the clerk decides. `jegyek` is how many digits have to agree.
bool AdoszamElfogadva(int jegyek);
