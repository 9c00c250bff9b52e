/*
 * Lets the player buy somebody out of his contract: a yes pays the sum, moves the visitor to
 * Fed::School and makes a real enemy of him, while a no costs attitude and happiness.
 */
#include "characters/transfers.h"
#include "promos/script.h"

namespace {

std::string TimeLeft(const Talk& talk) {
    const int weeks = talk[Visitor].charContract;
    // The number is written out from 2 upwards; 1 and 0 both read "a week".
    return weeks > 1 ? std::to_string(weeks) + " weeks" : "a week";
}
void SetFree(const Talk& talk) { MoveChar(talk.game, talk.Char(Visitor), Fed::School); }

}  // namespace

// TimeLeft is bound to {*time} here, so both names must change together.
const Scenes sales1001{

// Paid to leave. The words are given.
{1001, {
    {Player, Visitor, Neutral, Fixed("Listen, {visitor}, I'm not sure things are working"), Fixed("out so how would you feel if we terminated our agreement?")},
    {Visitor, Player, Angry, "I still have {*time} left on my contract, so", "you'd have to offer me {sum} in compensation!"},

    IfYes("OK, pay {sum} in compensation."),
    {Angry, "Well, the only person losing out here is YOU!", "I'll never work for your indecisive ass again...", PlayerPays, SetFree, RealEnemies(Visitor, Player)},

    IfNo("No, I think we will hang onto you after all!"),
    {Angry, Fixed("Then why are we having this conversation at all? Your"), Fixed("management style doesn't exactly inspire confidence!"), Attitude(Visitor, -1), Happiness(Visitor, -1)},
}, {.words = {{"time", TimeLeft}}}},

};
