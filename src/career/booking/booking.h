#pragma once

struct GameState;

/// Who meets whom in what kind of match. Date 0 is no week: an exhibition. They work on the house `fed`.

namespace BookingTask { enum : int { MainOpponent = 0, FurtherOpponent = 1, Teammate = 0, OutsideMatches = -1 }; }  // task

void BookDate(GameState&, int date);  ///< completes what the player has not booked himself
void BookOpponent(GameState&, int date, int opponent);  ///< whoever was to come takes along what only he could say; below 0 minus a rival federation
void BookSpeech(GameState&, int date, int speech, int about = 0);  ///< the player's own, whatever was to be said there, and by whom
int AssignMatch(GameState&, int date);
int AssignGimmick(GameState&, int date, int match);
int AssignOpponent(GameState&, int character, int date, int task);
int AssignPartner(GameState&, int character, int task);
int AssignReferee(GameState&);
void CastMatch(GameState&, int star, int opponent);  ///< fills the cast around the two and brings it into the scene
