#pragma once

// Clerks type faster than windows open: each key has to act where it was meant, in the order of typing. To be called
// once, when the program starts.
void gepelesBeallitas();

// Forgets what was typed and clicked while the program was busy: it would act on a result that nobody has seen yet.
void gepeltekEldobasa();
