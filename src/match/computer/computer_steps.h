#pragma once
struct GameState;
struct PlayerRecord;

/// The steps of the computer's will. Their order stands in computer.cpp, and a later one may overrule an earlier.

void RollForFocus(GameState&, PlayerRecord&);      ///< computer_focus.cpp: whom he means, and who threatens his side
void RollForAgenda(GameState&, PlayerRecord&);     ///< computer_agenda.cpp
void FetchTrophy(const GameState&, PlayerRecord&);
void RollForClimb(GameState&, PlayerRecord&);
void EscapeFromCage(GameState&, PlayerRecord&);
void IdleDuringSpeeches(GameState&, PlayerRecord&);
void GiveUpGettingNowhere(GameState&, PlayerRecord&);
void ServeStudent(GameState&, PlayerRecord& trainer);  ///< computer_trainer.cpp: in a lesson he is there to be hit
void Wander(GameState&, PlayerRecord&);            ///< computer_wandering.cpp
void FollowAgenda(GameState&, PlayerRecord&);      ///< computer_errands.cpp: where it leads him
void KeepToFocus(const GameState&, PlayerRecord&);  ///< computer_paths.cpp
void HeadBackToRing(GameState&, PlayerRecord&);
void GoAroundRing(const GameState&, PlayerRecord&);
void RollForRun(GameState&, PlayerRecord&);
void WaitForTag(GameState&, PlayerRecord&);
void LeaveViewFree(const GameState&, PlayerRecord&);  ///< computer_view.cpp: who only watches steps aside
void RollForTaunt(GameState&, PlayerRecord&);

// ---- Referees: computer_referee.cpp ----
void FindDuty(GameState&, PlayerRecord& referee);
void OrderRuling(GameState&, PlayerRecord& referee);

// ---- What all of them ask ----
constexpr int onFrontApron = 14;  ///< px before the front ropes; further out nobody would climb it from the floor
bool IsOutOfPlay(const GameState&, const PlayerRecord&);  ///< neither legal nor in chaos: referees, managers, waiting partners
bool WaitsForTag(const GameState&, const PlayerRecord&);  ///< his place is in the corner of his team
int CountFighters(const GameState&);  ///< wrestlers who have entered and are not eliminated
bool OnFloorOrApron(const PlayerRecord&);
bool MustEscape(const GameState&, const PlayerRecord&);   ///< the match is won by leaving the cage, and he may win it
void WalkTo(const GameState&, PlayerRecord&, double x, double feet);
void StayPut(const GameState&, PlayerRecord&);
