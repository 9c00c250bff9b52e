#pragma once

struct CharacterRecord;
struct GameState;

/// Who is tied to whom. `real` 0 is what the audience is shown, 1 how they stand backstage.
/// Ties change only while a career is played.

void FormTeam(GameState&, int character, int v);
void BecomeFriends(GameState&, int character, int v, int real);
void BecomeEnemies(GameState&, int character, int v, int real);
void ResetRelationship(GameState&, int character, int v);
/// Makes shown and real ties agree: 0 the real follow the shown, 1 the shown follow the real, below 0 only gaps are filled.
void ConsistentRelationships(GameState&, int character, int real);

bool FindFriendship(const GameState&, int character, int v, int real);
bool FindRivalry(const GameState&, int character, int v, int real);

void PartFromOtherHouses(const GameState&, CharacterRecord&);  ///< managers and partners work in the same house
