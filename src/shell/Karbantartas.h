#pragma once

// Small jobs of the menu that need no window of their own. They ask before they change anything.

void onadozoraAllitas();       // every employee pays the tax without the employer's assessment
void tartasiKotelezettsegek(); // empties the files of the maintenance obligations
