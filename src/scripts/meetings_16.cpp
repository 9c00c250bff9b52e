/*
 * Supplies the talks numbered 16 to 24, in which a visitor puts the hurt or tired player on
 * tonight's card, offers him surgery or drugs, fines him or sends him home. The scene table at the
 * end holds the spoken lines. The small functions above it are named in those lines as conditions,
 * as words to fill in or as effects. What they share is the Talk they are given, through which
 * they reach the player's record and the schedule and change them directly.
 */
#include "arena/arena_look.h"
#include "career/schedule.h"
#include "characters/appearance.h"
#include "characters/stats.h"
#include "core/helpers.h"
#include "news/week/events.h"
#include "news/wording.h"
#include "promos/house_affairs.h"
#include "promos/script.h"
#include "ui/formatting.h"

namespace {

// Looks up charInjured when a line asks for {*injury}, so the player needs a valid entry in
// injuryWords by then. Scenes 16 to 19 use it.
std::string InjuredPart(const Talk& talk) { return injuryWords[talk[Player].charInjured]; }

// ---- Tonight ----

/// What is in the magazine takes place, also for somebody who was to stay in bed.
bool IsNightOfMourning(const GameState& game) {
    // Pages count from 1 and the last one is included: with no_events at 3, pages 1, 2 and 3 are
    // read. With no events the loop doesn't run and the answer is false.
    for (int page = 1; page <= game.no_events; ++page)
        if (game.articles[page].eEvent == Week::MemorialShow) return true;
    return false;
}

/// He wrestles as he is: nothing heals, and nobody asks about next week.
void PutOnTonight(const Talk& talk) {
    GameState& game = talk.game;
    // Looks four weeks ahead: at gamDate 10, a PayPerView in entry 14 makes tonight one too.
    // Tonight's own entry isn't consulted, since it may say that he stays at home.
    const bool isBigMonth = game.gamSchedule[game.gamDate + 4] == Show::PayPerView;
    // Mourning is asked first and wins over a big show: with a MemorialShow article, entry 10
    // becomes Memorial even if entry 14 is PayPerView. With neither it becomes Taping. Whatever
    // stood there is replaced.
    game.gamSchedule[game.gamDate] = IsNightOfMourning(game) ? Show::Memorial : isBigMonth ? Show::PayPerView : Show::Taping;
    // Comes after the schedule entry, so the arena is made for a game that already has its show
    // tonight.
    GenerateArena(game, game.fed);
}

void MissTwoWeeks(const Talk& talk) {
    MissTonight(talk);
    SetShow(talk.game, talk.game.gamDate + 1, Show::None);
}

// ---- At the surgeon's ----

bool PaysSurgeon(const Talk& talk) { return talk[Player].charClause[Clause::HealthCover] <= 0; }
// Asks the same question as the scene's line with the price, so the player is charged when he was
// told a sum. With a HealthCover clause above 0 nothing is taken; at 0 or below PlayerPays runs.
void SettleBill(const Talk& talk) {
    if (PaysSurgeon(talk)) PlayerPays.act(talk, PlayerPays);
}

std::string WeeksLeft(const Talk& talk) { return CountWeeks(talk[Player].charInjuryTime); }
// Reads the weeks at the moment it is called, so HealFaster changes its answer: 3 weeks give "in"
// and the count, but once they are halved to 1 it is "next week". 0 weeks count as next week, too.
std::string BackWhen(const Talk& talk) { return talk[Player].charInjuryTime <= 1 ? "next week" : "in " + WeeksLeft(talk); }

void HealFaster(const Talk& talk) {
    // Whole weeks, so the half is rounded down in his favour: 5 become 2, and 1 becomes 0.
    talk[Player].charInjuryTime /= 2;
    // Has to follow the halving: it is given nothing but the game and must find the shorter time
    // in the player's record.
    AdjustSchedule(talk.game);
}

// Works on the stats and leaves charInjuryTime alone: unlike HealFaster, this surgery doesn't
// shorten his absence. The loop includes both ends, Strength and Toughness, and relies on the
// stats between them being numbered in a row.
void MoveFreely(const Talk& talk) {
    constexpr int best = 99;
    for (int stat = Stat::Strength; stat <= Stat::Toughness; ++stat) {
        int& value = talk[Player].charStat[stat];
        // PursueStat returns the step and not the new stat, so it is added. Without the reference
        // the change would be lost.
        value += PursueStat(talk.game, value, best, 0);
    }
}

// ---- From somebody's bag ----

void GrowOvernight(const Talk& talk) {
    for (int stat = Stat::Strength; stat <= Stat::Toughness; ++stat) talk[Player].charStat[stat] += Rnd(talk.game, 1, 5);
    // Runs once, after the loop, when the record already holds the new stats.
    GrowMuscles(talk[Player]);
}

// Sets the health instead of adding to it: 35 and 90 both end at 100. The injury fields stay as
// they are.
void FeelNothing(const Talk& talk) { talk[Player].charHealth = 100; }

/// Sometimes tonight's opponent has heard of it.
void RiskScandal(const Talk& talk) {
    // Making the deed books nothing yet; that takes the call of act, which depends on the roll
    // below.
    constexpr Deed scandal = Book(211, tonight);
    if (Rnd(talk.game, 0, 2) == 0) scandal.act(talk, scandal);
}

}  // namespace

// Lines before IfYes are spoken whatever he answers; IfYes and IfNo each open a branch with its
// own effects. Scenes 17 and 24 ask nothing, so their effects can't be refused. In scene 20 the
// two lines after yes carry the same effects in different words, so a change to one belongs in the
// other as well. The refusals in scenes 19 and 20 are paired in the same way. A word written with
// a star needs its function under .words in the same scene.
const Scenes meetings16{

// To wrestle hurt
{16, {
    {Visitor, Player, Neutral, "I know about your {*injury}, {player}.", "Could you still wrestle with the rest of you?"},

    IfYes("Alright, I'll work through it."),
    {Docile, "Thank you! That helps us all. The fans will be", "surprised to see you. So will our doctor.", PutOnTonight, Popularity(Player, 1), Attitude(Player, 1), Happiness(Player, -1)},

    IfNo("No, it has to heal first."),
    {Angry, "You're soft! In my day we worked through worse.", "I once won a title unconscious. I've seen photos.", Attitude(Player, -1)},
}, {.words = {{"injury", InjuredPart}}}},

// Forced to work
{17, {
    {Visitor, Player, Angry, PointAt, "All I hear of is your {*injury}, {player}!", "And you only groan when somebody's listening."},
    {Angry, Point, "That's shirking! You'll wrestle tonight. Out there", "you may groan all you like. People pay for it.", PutOnTonight, Happiness(Player, -5, -1)},
}, {.words = {{"injury", InjuredPart}}}},

// Faster healing
{18, {
    {Visitor, Player, Angry, "Still nursing your {*injury}, {player}?", "I've been through a divorce in less time."},
    {Docile, "A surgeon could spare you some of the {*weeks}", "that are left. He has very clean hands."},
    {If(PaysSurgeon), Neutral, "You'd pay him {sum}. He says hands", "as clean as his are never cheap."},
    {Else, Docile, "With your health cover it won't cost you", "anything. It will cost me. I'm being brave."},

    IfYes("Alright, let him operate."),
    {Docile, "A wise decision! You could be back {*when}.", "Your stand-in will cry. The boots were new.", SettleBill, HealFaster, Attitude(Player, -1), Happiness(Player, 1)},

    IfNo("No, I'll let it heal by itself."),
    {Angry, "You just enjoy your time off! Are you even hurt?", "I've never seen a bandage with a suntan.", Attitude(Player, 1), Happiness(Player, -1)},
}, {.words = {{"injury", InjuredPart}, {"weeks", WeeksLeft}, {"when", BackWhen}}}},

// Surgery that makes him whole again
{19, {
    {Visitor, Player, Angry, If(EveryOtherTime), "Your {*injury} again, {player}! We hear you", "coming. So do your opponents."},
    {Else, Angry, "{player}, your {*injury} took real damage!", "You turn round like a piano on the stairs."},
    {If(EveryOtherTime), Docile, "The surgeon still asks about you. He has kept", "a drawer free for the spare parts."},
    {Else, Docile, "A surgeon could get you moving again. He began", "with garden gates, and they all still swing."},
    {If(PaysSurgeon), Neutral, "You'd pay {sum}. I know a cheaper one, but there", "you have to bring your own saw."},
    {Else, Docile, "Your health cover pays for it. And guess who pays", "for your health cover! No, don't. I'm eating."},

    IfYes("Alright, let him mend me."),
    {Docile, "A wise decision! You'll be better than before.", "If I'd known, I'd have had you hurt years ago.", SettleBill, MoveFreely, Attitude(Player, -1), Happiness(Player, 1)},

    IfNo("No, it'll heal by itself."),
    {If(EveryOtherTime), Angry, "By itself! That's what I said about the roof of", "this office. Move your chair a little.", Attitude(Player, 1), Happiness(Player, -1)},
    {Else, Angry, "Then get back into shape, and fast! I don't keep", "anybody for nothing. For that I have a goldfish.", Attitude(Player, 1), Happiness(Player, -1)},
}, {.words = {{"injury", InjuredPart}}}},

// Steroids
{20, {
    {Visitor, Player, Angry, If(EveryOtherTime), "You still train, {player}? How old-fashioned!", "My customers leave that to the chemistry."},
    {Else, Angry, "Tired of the gym, {player}? You lift and lift,", "and all that grows is the membership fee."},
    {If(EveryOtherTime), Docile, Gesture(3), "Steroids for {sum}! They work at once. The side", "effects take their time, but they do come."},
    {Else, Docile, Gesture(3), "Take these steroids for {sum}! You grow in your", "sleep. You won't get much sleep, I admit."},

    IfYes("Alright, I'll take them for {sum}."),
    {If(EveryOtherTime), Docile, "Tomorrow your shirt won't fit you any more, and", "on Friday your temper won't. A pleasure!", PlayerPays, GrowOvernight, Friends(Player, Visitor), RiskScandal, Attitude(Player, -5, -1),
        Happiness(Player, 1)},
    {Else, Docile, "You'll soon feel it, and so will your opponents!", "Then your liver will. But who listens to a liver?", PlayerPays, GrowOvernight, Friends(Player, Visitor), RiskScandal, Attitude(Player, -5, -1),
        Happiness(Player, 1)},

    IfNo("No, I'll grow at my own pace."),
    {If(EveryOtherTime), Angry, "You'll regret it when the others pass you!", "Some of them pass out first, I grant you that.", Attitude(Player, 1), Happiness(Player, -1)},
    {Else, Angry, "It's your choice! But how will you keep up with", "those who take them? They run. Mostly from tests.", Attitude(Player, 1), Happiness(Player, -1)},
}},

// Painkillers
{21, {
    {Visitor, Player, Angry, "You look worn out, {player}! They call it the", "daily grind, and you're the beans."},
    {Docile, Gesture(3), "Painkillers, only {sum}! You'll feel nothing any", "more, not even that it was a bad idea."},

    IfYes("Alright, {sum} for a night without pain."),
    {Docile, "With those in you, you could wrestle all night!", "The pain waits outside. It charges interest.", PlayerPays, FeelNothing, Friends(Player, Visitor), RiskScandal, Attitude(Player, -5, -1), Happiness(Player, 1)},

    IfNo("No, it hurts for a reason."),
    {Angry, "It's your choice! But the others do take them. How", "will you beat people who don't notice?", Attitude(Player, 1), Happiness(Player, -1)},
}},

// A fine for drugs
{22, {
    {Visitor, Player, Angry, "People say you take drugs, {player}! It's", "the first thing they've said about you all year."},
    {Angry, "I won't let you drag the name of {fed}", "through the mud! We've only just had it washed."},
    {Angry, "I propose a fine of {sum} before the press hears", "of it. I'd like to have been strict all along."},

    IfYes("Alright, I'll pay the {sum}."),
    {Docile, "That's a mature answer, {player}! You take", "responsibility, and I take cash.", PlayerPays, Attitude(Player, 1), Happiness(Player, -5, -1)},

    IfNo("That's a lie! I don't take anything."),
    {Angry, "Then you leave me no choice! You're off the show", "until it blows over. Officially you have a cold.", MissTwoWeeks, Attitude(Player, -1), Happiness(Player, -5, -1)},
}},

// A day off
{23, {
    {Visitor, Player, Angry, "Is the schedule too much for you, {player}?", "You look more tired than your own poster."},
    {Neutral, "Take the day off, if you like. We'll send out your", "boots. They know the way."},

    IfYes("Thank you, I need a break."),
    {Angry, Point, "We'll manage without you today. But you'll make", "up for it! So sleep faster than usual.", MissTonight, Attitude(Player, -1), Happiness(Player, 1)},

    IfNo("No, I can still stand. I'll wrestle."),
    {Neutral, "I admire that! But don't burn yourself out.", "The hall isn't insured against fire.", Attitude(Player, 1), Happiness(Player, -1)},
}},

// No room on the card
{24, {
    {Visitor, Player, Docile, "Thanks for coming, {player}! But the card is", "full today. I even looked for you on the back."},
    {Neutral, "Take the day off, and think how you could matter", "more. If somebody misses you, it's working."},
    End(MissTonight, Popularity(Player, -1), Attitude(Player, -1), Happiness(Player, -5, -1)),
}},

};
