#pragma once
// Small jobs of the menu that need no window of their own.

// These ask before they change anything.

void OnadozoraAllitas();       // every employee pays the tax without the employer's assessment
void TartasiKotelezettsegek(); // empties the files of the maintenance obligations
