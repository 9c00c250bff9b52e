/*
 * Brings the player news and proposals about whole shows: a death in scenes 24 and 25, charity, a
 * tour and a rival house in 26 to 28, a missing crowd, ring or ropes in 29 to 31. The answers work
 * on the schedule, the hall, the mood of the people and the fame of the house. Scenes 24 and 25
 * are tied together by eFatality: the first reads it and leaves it alone, the second clears it
 * whatever the answer. The last three share one way of changing the hall, through TakeAway, and
 * one reply, thatsTheSpirit.
 */
#include "arena/arena_look.h"
#include "career/schedule.h"
#include "core/game_state.h"
#include "promos/house_affairs.h"
#include "promos/script.h"

namespace {

// ---- A death ----

int FindDeceased(const Talk& talk) { return talk.game.eFatality; }
// Hangs on the closing row of both branches in scene 25, so the matter is settled whichever answer
// is given. It has to come after the last words about {other}, as FindDeceased reads the very
// field that is set to 0 here.
void MournNoLonger(const Talk& talk) { talk.game.eFatality = 0; }

/// The hall is dressed for it, and the night begins with a word about him.
void HoldMemorial(const Talk& talk) {
    // The yes row lists PlanShow(Show::Memorial, 0) ahead of this function. Keep that order, so
    // that tonight is down as a memorial before the hall is made anew.
    GenerateArena(talk.game, talk.game.fed);
    SuggestSpeech(talk.game);
}

// ---- Another house ----

int HouseOfVisitor(const Talk& talk) { return talk[Visitor].charFed; }
// The 4 must match the 4 in PlanShow(Show::InterPromotional, 4) on the same row, or the opponent
// would be entered for another week than the show. The house is stored with a minus sign: in week
// 10 a challenge from house 3 puts -3 into entry 14, and a reader has to turn the sign round to
// get the house. Week gamDate + 4 must still exist in the calendar.
void InviteThem(const Talk& talk) { talk.game.gamOpponent[talk.game.gamDate + 4] = -HouseOfVisitor(talk); }
// The point goes to the challenger's house, found through the visitor and not through
// talk.game.fed, while FameOfHouse(-1) on the same row charges the player's side.
void PraiseThem(const Talk& talk) { talk.game.feds[HouseOfVisitor(talk)].fedPop += 1; }

// ---- What is missing tonight ----

/// It is missing all week, whoever looks at the hall.
void TakeAway(GameState& game, int ArenaRecord::*part) {
    // Comes first, so that the change is made to the hall as it was stored. Otherwise the save
    // below would also keep whatever else had been altered in the game's present hall.
    RestoreArena(game);
    // The caller chooses the field with a pointer to member, so one function serves crowd, ring
    // and ropes. This works because GameState has ArenaRecord as a base; a field declared in
    // GameState itself couldn't be passed.
    game.*part = 0;
    // Without saving, the next RestoreArena would bring the missing part back.
    SaveArena(game);
}

// Needs a function of its own, as an empty hall shows in two places: in the look of the hall and
// in the attendance.
void LoseCrowd(const Talk& talk) {
    TakeAway(talk.game, &ArenaRecord::arenaCrowd);
    // TakeAway changes one field of the hall and doesn't reach this number, so the count of
    // visitors has to be cleared separately.
    talk.game.gamAttendance = 0;
}

/// Nobody asks how the ring should look.
template <int ArenaRecord::*part>
void Lose(const Talk& talk) {
    // The part is a template argument and not a parameter, so each version takes nothing but a
    // Talk and fits into a row like any other effect.
    TakeAway(talk.game, part);
    // Set once the hall has been saved without the part. Leaving it out would let the game ask
    // about a ring that the player has just agreed to do without.
    talk.game.arenaSetup = 1;
}
// Gives the two versions names that the rows can use. Another missing part of the hall would need
// one more entry here, provided that 0 means absent for its field.
constexpr auto LoseRing = &Lose<&ArenaRecord::arenaRing>, LoseRopes = &Lose<&ArenaRecord::arenaRopes>;

// The background of the present hall doubles as the index of the city, so it must be a valid place
// in fedCity of the player's house. Scenes 29 and 30 use it as the word "city".
std::string City(const Talk& talk) { return talk.game.feds[talk.game.fed].fedCity[talk.game.arenaBackground]; }

// Follows the yes in scenes 29 to 31, so a change of wording shows in all three. It carries no
// effects: what is lost differs from scene to scene and is handled on the IfYes row before it.
constexpr Row thatsTheSpirit{Docile, "That's the spirit! These things happen sometimes,", "but you just have to turn them to your advantage."};

}  // namespace

/// Answers are given, and most of the questions.
const Scenes office24{

// Somebody has died in the ring, and the show isn't over
{24, {
    {Visitor, Player, Angry, "The unfortunate death of {other} has", "obviously shocked the wrestlers and the fans!"},
    {Neutral, "Is it worth pressing on? Or should we cancel", "the show, and let people go home together?"},

    IfYes("Yes, cancel the show."),
    {Docile, "It's the right thing to do. The refunds will", "cost us dearly. Tonight I won't count.", CallOffTonight, FameOfHouse(+1)},

    IfNo("No, the show must go on!"),
    {Angry, Fixed("I suppose that's what {other} would have wanted,"), "but it's going to make us look like we don't care!", EverybodysMood(0, -1), FameOfHouse(-1)},
}, {.other = FindDeceased}},

// The next show after a death
{25, {
    {Visitor, Player, Angry, "Listen, {player}, I'm sure you're aware", "that {other} has passed away?"},
    {Neutral, "How would you like to dedicate", "tonight's show to {other.his} memory?"},

    IfYes("Yes, let's pay our respects.", PlanShow(Show::Memorial, 0), HoldMemorial, FameOfHouse(+1)),
    {If(EveryOtherTime), Docile, "That's gracious of you. It will help {other.his} family", "to hear a whole hall stand up for {other.him}."},
    {Else, Docile, "That's gracious of you. {other.His} family will be glad.", "Ten bells will ring, and nobody will say a word."},
    End(MournNoLonger),

    IfNo("No, it should be business as usual.", EverybodysMood(0, -1), FameOfHouse(-1)),
    {If(EveryOtherTime), Angry, "Everybody else in this business is grieving for", "{other.him}! When you go, they'll only check the time."},
    {Else, Angry, "The whole industry is in mourning for {other.him}! At", "your funeral they'll ask for the score."},
    End(MournNoLonger),
}, {.other = FindDeceased}},

// A night for charity
{26, {
    {Visitor, Player, Docile, "Hey, {player}, how would you like to", "stage a special charity event next month?"},
    {Docile, "All the proceeds would be donated. But it'd be", "nice to give back. I've read about it."},

    IfYes("Yes, let's stage a charity event!"),
    {Docile, "I'm glad you're so keen! Some things matter", "more than money. I had to look up which.", EverybodysMood(+1, +1), PlanShow(Show::Charity, 4), FameOfHouse(+1)},

    IfNo("No, we need the money ourselves."),
    {Angry, "Everybody else is joining in! We'll look like", "heartless thugs, and we won't even sell tickets.", EverybodysMood(-1, -1), FameOfHouse(-1)},
}},

// A tour
{27, {
    {Visitor, Player, Docile, "Hey, {player}, how would you like to", "take {fed} on tour next month?"},
    {Docile, "Three big shows in a row! It's hard work,", "but have you ever seen money in three cities?"},

    IfYes("Yes, let's go on tour!"),
    {Docile, "I'm glad! Give the fans your best.", "And if you run out of that, sell them shirts.", PlanShow(Show::PayPerView, 3), PlanShow(Show::PayPerView, 4), PlanShow(Show::PayPerView, 5)},

    IfNo("No, we can't pull that off."),
    {Angry, "It was a little ambitious. So was the first", "man who charged for a seat. He's rich now."},
}},

// The booker of another house is looking for trouble
{28, {
    {Visitor, Player, Angry, Point, "We at {visitor.fed} challenge you", "to an inter-promotional showdown next month!"},
    {Angry, Beckon, "If you've got the guts, send your best against", "ours! Then we'll see which brand is the copy."},

    IfYes("Alright, we accept your challenge!"),
    {Angry, "You have until next month! And no excuses when", "we've obliterated you. I collect them.", PlanShow(Show::InterPromotional, 4), InviteThem},

    IfNo("Sorry, we're not interested."),
    {Angry, Fixed("Haha, we've won already without even stepping in the ring!"), "You're right to be scared of {visitor.fed}...", EverybodysMood(0, -1), PraiseThem, FameOfHouse(-1)},
}},

// Nobody has come
{29, {
    {Visitor, Player, Angry, "Sorry, but it seems there was a mix up at the", Fixed("{*city} ticket office and nobody has turned up!")},
    {Neutral, "Is it still worth filming this for television?", "Or do we cancel? Nobody would want a refund."},

    IfYes("Yes, let's carry on with no crowd!", LoseCrowd),
    thatsTheSpirit,

    IfNo("No, we have to cancel the show."),
    {Angry, "True, an empty hall looks bad. But without a show", "our ratings will look just like the hall.", EverybodysMood(0, -1), CallOffTonight, FameOfHouse(-1)},
}, {.words = {{"city", City}}}},

// The ring isn't there
{30, {
    {Visitor, Player, Angry, "Sorry, {player}, but it seems the ring", "hasn't arrived in {*city} on time!"},
    {Neutral, "Do we go ahead with the show, or cancel it", "altogether? The driver says he can see the sea."},

    IfYes("Yes, let's carry on with no ring!", LoseRing),
    thatsTheSpirit,

    IfNo("No, we have to cancel the show."),
    {Angry, "No, it wouldn't work without a ring. But a missed", "show will floor our ratings, ring or no ring.", EverybodysMood(0, -1), CallOffTonight, FameOfHouse(-1)},
}, {.words = {{"city", City}}}},

// The ropes aren't up
{31, {
    {Visitor, Player, Angry, "Sorry, {player}, but it seems the ring crew", "haven't managed to set up the ropes in time!"},
    {Neutral, "Do we go ahead with the show, or cancel it", "altogether? They did set up the coffee."},

    IfYes("Yes, let's carry on with no ropes!", LoseRopes),
    thatsTheSpirit,

    IfNo("No, we have to cancel the show."),
    {Angry, "No, it wouldn't be safe without ropes. But if we", "miss a show, our ratings will fall out, too.", EverybodysMood(0, -1), CallOffTonight, FameOfHouse(-1)},
}},

};
