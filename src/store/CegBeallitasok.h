#pragma once

// Reads what holds for the open company anew: its settings, the printer's margins and its name and address. Another
// workstation may have changed them since it was opened. Every payroll, printout and export begins with this.
void CegBeallitasokBeolvasasa();
