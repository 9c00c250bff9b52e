#pragma once

struct CharacterRecord;
struct GameState;

const char* StatWord(int stat);           ///< "strength", within a sentence
void ResetOldStats(CharacterRecord&);     ///< the values before a week's changes are those of now
void ResetNewStats(CharacterRecord&);     ///< the values that the news will reach are those of now
void RevealContract(CharacterRecord&);    ///< the terms of old hold again, until the news show how they become the new ones
void ChangeAttitude(CharacterRecord&, int attitude, int happiness);  ///< what a talk leaves behind; never beyond 99
void CheckStatLimits(CharacterRecord&);   ///< stats 50..99, health 0..100
/// One step of a shown number toward its target: a share of the gap, never less than `min`.
int PursueInt(int current, int target, int transition, int min);
int PursueStat(GameState&, int current, int target, int limit);  ///< a random step to add; limit 0 is none
void ApplyInjury(GameState&, CharacterRecord&, int site, int degree);  ///< whoever has a longer one to nurse keeps it
