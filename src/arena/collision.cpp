/*
 * Defines both collision calls with empty bodies; they change nothing.
 */
#include "arena/collision.h"

void EnforceBlocks(GameState&, PlayerRecord&) {}
void FindPerchDismounts(GameState&, PlayerRecord&) {}
