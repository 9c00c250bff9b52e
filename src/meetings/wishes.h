#pragma once
struct GameState;

/// Who wants to talk to the player, and about what. Everything that might bring somebody crosses his mind in turn, and a later wish replaces an earlier one.
/// What nobody has words for is no wish.

void ThinkAsBooker(GameState&);     ///< a wrestler's booker
void ThinkAsOwner(GameState&);      ///< a booker's owner, and those of other houses
void ThinkAsColleague(GameState&);  ///< one of a wrestler's house, who may come before the show or after a match
void ThinkAsStaff(GameState&);      ///< one of a booker's own people
void ThinkOfMatch(GameState&);      ///< after a match: what happened in it, and what the night still needs

void Wish(GameState&, int topic);
void Wish(GameState&, int topic, int visitor);  ///< who comes himself
void WishOneOf(GameState&, int first, int last);
bool MayOfferMission(const GameState&);  ///< there is none, and a year has time for it
void JudgeMission(GameState&);  ///< it is over once it is met, or its time is up

// ---- What the wishes ask for ----

bool IsInBusiness(const GameState&, int character);  ///< neither dead nor retired
bool IsHere(const GameState&, int character);  ///< and not away
bool IsAfterMatch(const GameState&);
int FindBoss(const GameState&);  ///< the player's; 0 while nobody has followed one who has died or left
int DrawVisitor(GameState&, bool (*suits)(const GameState&, int member));  ///< of the player's house; 0 when nobody suits
