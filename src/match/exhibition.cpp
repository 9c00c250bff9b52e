#include "match/exhibition.h"

void GenerateExhibition(GameState&) {}
