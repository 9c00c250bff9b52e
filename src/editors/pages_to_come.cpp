/*
 * Seven editor page functions with empty bodies, so calling one leaves the game untouched.
 */
#include "editors/editor_pages.h"

void RunProfilePage(GameState&) {}
void RunAttributesPage(GameState&) {}
void RunGimmickPage(GameState&) {}
void RunMovesPage(GameState&) {}
void RunMoveSlotsPage(GameState&) {}
void RunPickList(GameState&) {}
void RunRelationshipsPage(GameState&) {}
