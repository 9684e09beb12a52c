#pragma once

// Packs the central tables, the occupation codes, texts and pictures of the development machine into the data package
// that program updates deliver.
void AdatcsomagKeszites();
