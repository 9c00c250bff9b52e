#include "career/booking/booking.h"
#include "career/schedule.h"
#include "match/match_end.h"
#include "promos/script.h"

namespace {

void BookRematch(const Talk& talk) {
    GameState& game = talk.game;
    if (game.gamMode != Career::Wrestler || game.gamNextDate == 0) return;
    game.gamOpponent[game.gamNextDate] = talk.Char(A2);
    BookDate(game, game.gamNextDate);
}
void DropNextMatch(const Talk& talk) {
    if (talk.game.gamNextDate > 0) ResetDate(talk.game, talk.game.gamNextDate);
}
/// Where no week can be booked the rematch is now.
void FightOn(const Talk& talk) {
    if (talk.game.gamMode != Career::Wrestler) RestartMatch(talk.game);
}

}  // namespace

const Scenes angles315{

// The lucky win
{324, {
    {A2, A1, Angry, Point, "That was luck, {A1}! If you fell into", "a river, you'd come up with a fish!", RubbishChant(Speaker), AtOnce},
    {Angry, "Give me a rematch, if you dare! This time", "I'll be the one who brings the luck.", Excite, AtOnce},

    IfYes("Any time! You can lose twice for one ticket.", Excite),
    {Angry, "Good! It won't take long. Tell your driver", "to leave the engine running.", BookRematch},
    End(FightOn),

    IfNo("No. Once was hard enough to watch.", Boo),
    {Angry, Point, "You're a fraud! You'd rather keep the win", "than find out whose it was.", Enemies(A2, A1), DropNextMatch},
}},

};
