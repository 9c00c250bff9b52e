#include "match/match_end.h"
#include "promos/script.h"

namespace {

/// Nothing that the end of the match begins is heard any more.
void GiveUp(const Talk& talk) {
    talk.game.matchLoser = talk.Slot(A1);
    talk.game.matchWinStyle = WinStyle::Pinfall;
    EndMatch(talk.game, talk.Slot(A2));
    talk.game.matchPromo = 0;
}

}  // namespace

const Scenes angles330{

// The call to concede
{345, {
    {A2, A1, Angry, Point, "Give up, {A1}, while you can still", "pronounce it! I'm getting tired of winning.", Cheer(Speaker), AtOnce},

    IfYes("Alright! You win. I want to walk out of here.", Boo),
    {Neutral, "A wise choice! You keep your teeth,", "and I keep my evening free."},
    End(GiveUp),

    IfNo("This match isn't over. I'm only warming up!", Excite),
    {Angry, CutThroat, "Then I'll finish it. And you,", "in whichever order you like!", Enemies(A2, A1)},
}},

};
