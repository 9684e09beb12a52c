#pragma once

// Adds the occupation codes of FEORKONV.TXT in the program folder that the table lacks. Returns how many they were.
int FeorTablaOlvasas();
