/*
 * Estimates a text's extent without asking its font: half the size for each byte, on one line.
 */
#include "stage/text_field.h"

double Lettering::Width() const { return size * 0.5 * static_cast<double>(text.size()); }
double Lettering::Height() const { return size * Lines(); }
int Lettering::Lines() const { return 1; }
