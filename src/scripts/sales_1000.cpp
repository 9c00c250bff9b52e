/*
 * Carries two talks in which a contract changes hands for money: another booker bids for a man of
 * the player's, or the player pays somebody to leave. OpenBids sets the first sum, the number of
 * better offers to come and the tone of the reply. Each refusal with offers left goes through
 * RaiseBid and AskAgain back to the choice. These steps share negPayOff, negChances and negPitch,
 * and negVariable must already hold the wanted man's number.
 */
#include "characters/transfers.h"
#include "core/helpers.h"
#include "promos/script.h"
#include "ui/formatting.h"

namespace {

// A contract of 5 reads "5 weeks", while 1, and also 0, reads "a week".
std::string TimeLeft(const Talk& talk) {
    const int weeks = talk[Visitor].charContract;
    return weeks > 1 ? std::to_string(weeks) + " weeks" : "a week";
}
void SetFree(const Talk& talk) { MoveChar(talk.game, talk.Char(Visitor), Fed::School); }

// ---- Another booker bids for one of ours ----

int Wanted(const Talk& talk) { return talk.game.negVariable; }
const CharacterRecord& Man(const Talk& talk) { return talk.game.characters[Wanted(talk)]; }
bool BidsOn(const Talk& talk) { return talk.game.negChances > 0; }
bool IsFirstPitch(const Talk& talk) { return talk.game.negPitch == 1; }
bool IsSecondPitch(const Talk& talk) { return talk.game.negPitch == 2; }
// Whole is applied on both sides of RoundOff, so a product of doubles ends as an int in round
// hundreds.
int RoundSum(double sum) { return Whole(RoundOff(Whole(sum), 100)); }

void OpenBids(const Talk& talk) {
    GameState& game = talk.game;
    // A worth of 1000, a contract of 20 and a Real() of 0.5 give 1000 * 20 * 0.75 = 15000.
    game.negPayOff = RoundSum(Man(talk).charWorth * Man(talk).charContract * (0.5 + game.random.Real() / 2));
    // A draw of 0 or below leaves BidsOn false, so the first refusal already ends the talk.
    game.negChances = Rnd(game, -1, 4);
    // Has to follow the draw of negChances, since BidsOn reads it.
    game.negPitch = Rnd(game, 1, BidsOn(talk) ? 3 : 2);
}

// Builds on the last rounded sum: 10000 with a Real() of 0.5 becomes 13500.
void RaiseBid(const Talk& talk) { talk.game.negPayOff = RoundSum(talk.game.negPayOff * (1.1 + talk.game.random.Real() / 2)); }

void AskAgain(const Talk& talk) {
    // With 2 chances, two refusals bring a better bid each and the third gets an angry answer.
    talk.game.negChances -= 1;
    talk.game.negPitch = Rnd(talk.game, 1, 3);
    NextStage(talk.game, TalkStage::Choice);
    // Clears the earlier answer, so that the question is open again at the Choice stage.
    talk.game.negVerdict = 0;
}

void Sell(const Talk& talk) { MoveChar(talk.game, Wanted(talk), talk[Visitor].House()); }

/// He takes a breath before he names the sum, and does not wait long for the answer.
std::string NextBid(const Talk& talk) {
    constexpr int breath = 30;
    // Until promoTim has passed 30 the line shows a blank in place of the sum.
    return talk.game.promoTim > breath ? Dollars(talk.game.negPayOff) + " for " + Man(talk).charName + "?" : " ";
}
void Hurry(const Talk& talk) { talk.game.promoTim += 1; }
std::string WeeksBound(const Talk& talk) { return CountWeeks(Man(talk).charContract); }

}  // namespace

const Scenes sales1000{

// Somebody bids for one of ours. The words are given.
{1000, {
    {Visitor, Player, Neutral, "Listen, {player}, we're interested in bringing", "{other} to {visitor.fed}.", OpenBids},
    {Docile, Fixed("I know {other.he}'s still under contract for another {*bound},"), Fixed("but would you be willing to release {other.him} for {sum}?")},

    IfYes("Accept {sum} for {other}."),
    {Docile, "Good, I'm glad we could come to an agreement!", "{other} will fit in at {visitor.fed}.", Soon, PlayerEarns, Sell},

    IfNo("No, {other} isn't for sale!"),
    {If(Both<BidsOn, IsFirstPitch>), Docile, "Well, what would you say to...", "{*bid}", RaiseBid, Always(Hurry)},
    {Else, If(Both<BidsOn, IsSecondPitch>), Docile, "I suppose we could stretch to...", "{*bid}", RaiseBid, Always(Hurry)},
    {Else, If(BidsOn), Docile, "In that case, perhaps we could offer you...", "{*bid}", RaiseBid, Always(Hurry)},
    {Else, If(IsFirstPitch), Angry, "Alright, you obviously can't be reasoned with!", Fixed("We'll just have to wait until {other.his} contract expires...")},
    {Else, If(IsSecondPitch), Angry, "Fine, we didn't want {other.him} that much anyway!", Fixed("Keep burying {other.him} here for as long as you want.")},
    {Else, Angry, "Alright, we're going round in circles here!", "Let's just forget about it for the time being."},
    End(If(BidsOn), AskAgain),
}, {.other = Wanted, .words = {{"bound", WeeksBound}, {"bid", NextBid}}}},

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
