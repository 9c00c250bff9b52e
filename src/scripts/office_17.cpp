/*
 * Handles what visitors want for their bodies and their image: rest, surgery, steroids and
 * painkillers in scenes 17 to 21, a borrowed act in 22 and 23. In the first group HasHealthCover
 * decides what a refusal is worth: a visitor with that clause gets his wish anyway, and where it
 * has a price the player pays it. In the second group creative control plays that part. The field
 * negVariable must be filled before the talk begins and changes its meaning with the scene: it is
 * the number of a stat in scene 19 and of a character in scene 23.
 */
#include "characters/appearance.h"
#include "characters/stats.h"
#include "core/helpers.h"
#include "news/wording.h"
#include "promos/house_affairs.h"
#include "promos/new_ways.h"
#include "promos/script.h"
#include "ui/formatting.h"

namespace {

// Asked more than once in a scene: first to choose the angry answer, then in the closing row to
// let the effect through. Both have to get the same result, so no effect between them may alter
// the clause. Scene 21 has no such closing row, because there the effect sits on the answer
// itself.
bool HasHealthCover(const Talk& talk) { return talk[Visitor].charClause[Clause::HealthCover] > 0; }

// ---- Hurt ----

std::string WeeksLeft(const Talk& talk) { return CountWeeks(talk[Visitor].charInjuryTime); }
// Foretells what HealFaster will do, so both must divide in the same way. Whole numbers are
// rounded down: 7 weeks are announced as 3, and 3 is what HealFaster leaves.
std::string WeeksAfterSurgery(const Talk& talk) { return CountWeeks(talk[Visitor].charInjuryTime / 2); }
// The injury is stored as an index into injuryWords, so a new kind of injury needs its word at the
// same position in that table.
std::string InjuredPart(const Talk& talk) { return injuryWords[talk[Visitor].charInjured]; }
// Belongs in the closing row, after the visitor has spoken of the shorter time. If it ran before
// those words, WeeksAfterSurgery would halve the halved value: of 8 weeks he would announce 2
// while 4 remained.
void HealFaster(const Talk& talk) { talk[Visitor].charInjuryTime /= 2; }

// ---- What an injury, or nature, has taken from him ----

std::string LostStat(const Talk& talk) { return StatWord(talk.game.negVariable); }

// Works on the stat whose number lies in negVariable. LostStat takes its word from the same
// number, so the stat he complains about is the one that surgery raises.
void RegainStat(const Talk& talk) {
    constexpr int best = 99;
    // A reference, so the addition below changes the visitor's record itself and not a copy.
    int& stat = talk[Visitor].charStat[talk.game.negVariable];
    // PursueStat gets the present value and the goal of 99, and its result is added on top. It is
    // therefore a step and not the new value: a stat of 70 with a step of 6 ends at 76.
    stat += PursueStat(talk.game, stat, best, 0);
}

// The effect of steroids in scene 20. It hangs on the closing rows, after a yes without condition
// and after a no behind HasHealthCover, so a visitor who must do it the hard way gains nothing.
void GrowOvernight(const Talk& talk) {
    // Counts through the stats by number, so it relies on the order of Stat: whatever stands
    // between Strength and Toughness grows, both ends included. Rnd is asked anew for each stat
    // with the bounds 1 and 5, so they grow by different amounts, say 60 to 63 and 71 to 72.
    for (int stat = Stat::Strength; stat <= Stat::Toughness; ++stat) talk[Visitor].charStat[stat] += Rnd(talk.game, 1, 5);
    // Comes after the loop, so the record it is handed has the new stats in it.
    GrowMuscles(talk[Visitor]);
}

// Sets the health outright and adds nothing, so it makes no difference how battered he was: 15 and
// 90 both become 100. It is listed on the two rows where the player pays, and a visitor who is
// turned away without health cover keeps the health he had.
void FeelNothing(const Talk& talk) { talk[Visitor].charHealth = 100; }

// ---- In somebody else's clothes. He has them on when he comes in ----

bool MentorDecides(const Talk& talk) { return talk[VisitorsMate].charClause[Clause::CreativeControl] > 0; }

/// Each stands at ringside for the other.
void ManageEachOther(const Talk& talk) {
    // Writes the master's number into the heir's record. With heir 12 and master 5, the manager of
    // 12 becomes 5, and whoever stood there before is replaced.
    talk[Visitor].charRelationship[Relation::Manager] = talk.Char(VisitorsMate);
    // The same tie the other way round, so that 5 also has 12 as his manager. A tie lies in one
    // record at a time, and without this line just the heir would be accompanied.
    talk[VisitorsMate].charRelationship[Relation::Manager] = talk.Char(Visitor);
}

// Closes scene 22 when the torch is passed. After a no the condition is MentorDecides and not
// VisitorDecides, because the master does the talking and it is his contract that counts. If he
// can't insist, the heir puts his old look back on in the row before and this row is skipped.
template <class... When>
consteval Row PassTorch(When... when) {
    // The direction of Imitate matters: the visitor takes after the mate. The locks differ as
    // well, on the costumes for the heir and on the relationships for the master.
    return End(when..., Friends(Visitor, VisitorsMate), ManageEachOther, Imitate(Visitor, VisitorsMate), Lock(Visitor, EditLock::Costumes), Lock(VisitorsMate, EditLock::Relationships));
}

// Given to scene 23 as its other person, which is what {other} in the words and Other in the
// effects refer to. The number must be that of a character here, although RegainStat reads the
// same field as a stat.
int Idol(const Talk& talk) { return talk.game.negVariable; }

}  // namespace

/// What it costs to keep the booker's people on their feet, and who they would rather be. Most words are given.
const Scenes office17{

// Time off
{17, {
    {Visitor, Player, Angry, "Listen, {player}, I'm exhausted from", "the schedule you have me working here!"},
    {Neutral, "Could I have some time off? Like this I'm no use", "to you. This morning I was counted out in bed."},

    IfYes("Sure, take a break."),
    {Docile, "Thank you! I'll come back better than before.", "I'd jump for joy, if you'd lift me.", Attitude(Visitor, -1, 1), Happiness(Visitor, 1)},
    End(MissShow(Visitor)),

    IfNo("No, get back to work!"),
    {If(HasHealthCover), Angry, "I have health cover in my contract, so I think", "you'll find that my well-being is the priority!", Attitude(Visitor, -1), Happiness(Visitor, -1)},
    {Else, Angry, "Then I'll go on wearing myself out! My matches may", "suffer. The cleaners already sweep round me.", Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
    End(If(HasHealthCover), MissShow(Visitor)),
}},

// Surgery that shortens an injury
{18, {
    {Visitor, Player, Angry, "Listen, {player}, I could be struggling with", "my injured {*injury} for another {*weeks}!"},
    {Docile, "But my doctor says that I could be back a lot", "sooner if we paid {sum} for surgery?"},

    IfYes("Yes, you need that surgery!"),
    {Docile, "Thanks for letting me go under the knife!", "I could be back in just {*fewer} now.", PlayerPays, Attitude(Visitor, -1, 1), Happiness(Visitor, 1)},
    End(HealFaster),

    IfNo("No, let it heal naturally."),
    {If(HasHealthCover), Angry, "I have health cover, so I think you'll find", "that you're liable for any surgery I need!", PlayerPays, Attitude(Visitor, -1), Happiness(Visitor, -1)},
    {Else, Angry, Fixed("You're leaving me to suffer for another {*weeks}?"), "It's bad for my career to be out that long!", Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
    End(If(HasHealthCover), HealFaster),
}, {.words = {{"injury", InjuredPart}, {"weeks", WeeksLeft}, {"fewer", WeeksAfterSurgery}}}},

// Surgery that gives back what an injury has taken
{19, {
    {Visitor, Player, Angry, "Listen, {player}, when I got injured it", "took a hell of a toll on my {*stat}!"},
    {Docile, "But my doctor is confident that I could regain", Fixed("my {*stat} if we pay {sum} for surgery on it?")},

    IfYes("Yes, you need that surgery!"),
    {Docile, "Thanks for the surgery! I'll be better than new,", "and I'll set off every alarm at the airport.", PlayerPays, Attitude(Visitor, -1, 1), Happiness(Visitor, 1)},
    End(RegainStat),

    IfNo("No, let it heal naturally."),
    {If(HasHealthCover), Angry, "I have health cover, so I think you'll find", "that you're liable for any surgery I need!", PlayerPays, Attitude(Visitor, -1), Happiness(Visitor, -1)},
    {Else, Angry, "Alright, we'll just have to waste valuable", "time trying to build my {*stat} back up.", Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
    End(If(HasHealthCover), RegainStat),
}, {.words = {{"stat", LostStat}}}},

// Steroids. He wants them often, and every other week in his own words.
{20, {
    {Visitor, Player, Angry, If(EveryOtherTime), "{player}, I train until they switch off the", "lights! And all I've built up is an appetite."},
    {Else, Angry, "Listen, {player}, I'm tired of busting", "my ass in the gym and getting nowhere!"},
    {If(EveryOtherTime), Docile, Gesture(3), "The others say steroids work at once. Would", "you pay {sum}? They also say: 'What rash?'"},
    {Else, Docile, Gesture(3), "Some of the other guys said that I could get BIG", "results fast if we pay {sum} for some steroids?"},

    IfYes("Yes, you should use steroids!"),
    {If(EveryOtherTime), Docile, Gesture(3), "Thanks! I can feel it already: my shirt has grown", "too tight, and so has everybody's voice.", PlayerPays, Attitude(Visitor, -1, 1), Happiness(Visitor, 1)},
    {Else, Docile, Gesture(3), "Thank you! I can feel the effects already.", "I'm furious with my shoe, and it's only a shoe.", PlayerPays, Attitude(Visitor, -1, 1), Happiness(Visitor, 1)},
    End(GrowOvernight),

    IfNo("No, natural gains are better."),
    {If(Both<HasHealthCover, EveryOtherTime>), Angry, "I have health cover, so you pay for what I take!", "Keep the receipt. My heart may want to see it.", PlayerPays, Attitude(Visitor, -1), Happiness(Visitor, -1)},
    {Else, If(HasHealthCover), Angry, "I have health cover in my contract, so", "you have to prescribe any drugs I need!", PlayerPays, Attitude(Visitor, -1), Happiness(Visitor, -1)},
    {Else, If(EveryOtherTime), Angry, "Then I'll go on doing it the hard way: years of", "sweat and porridge. At least I'll live to see it.", Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
    {Else, Angry, "Alright, then I'll go on doing it the hard way!", "Could somebody help me up the stairs?", Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
    End(If(HasHealthCover), GrowOvernight),
}},

// Painkillers
{21, {
    {Visitor, Player, Angry, "Listen, {player}, my body is battered and", "bruised from all the bumps I've had to take!"},
    {Docile, "Could you spare {sum} to prescribe some pain", "killers so that I can get back to full health?"},

    IfYes("Yes, take some painkillers."),
    {Docile, "Thank you! I feel better already. I can't", "feel my knees, but they were never much fun.", PlayerPays, FeelNothing, Attitude(Visitor, -1, 1), Happiness(Visitor, 1)},

    IfNo("No, suck it up!"),
    {If(HasHealthCover), Angry, "I have health cover in my contract, so", "you have to prescribe any drugs I need!", PlayerPays, FeelNothing, Attitude(Visitor, -1), Happiness(Visitor, -1)},
    {Else, Angry, "Then I'll go on running on empty. If I fall", "asleep in a headlock, you'll know why.", Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
}},

// An heir. He comes in the clothes of the old master, who does the talking.
{22, {
    {VisitorsMate, Player, Docile, Offer, "Listen, I've been thinking of passing my", "legacy on to someone like {visitor}?"},
    {Docile, Fixed("As my protege, {visitor.he} could dress like me and act like me -"), Fixed("and I'd even accompany {visitor.him} to the ring to put {visitor.him} over!")},

    IfYes("Yes, {visitor} should be your protege!"),
    {Visitor, VisitorsMate, Docile, Gesture(485), "Thanks for arranging this, {visitor.mate}!", "It'd be an honour to follow in your footsteps.",
        Attitude(Visitor, 1), Happiness(Visitor, 1), Attitude(VisitorsMate, 1), Happiness(VisitorsMate, 1)},
    PassTorch(),

    IfNo("No, {visitor} has {visitor.his} own identity."),
    {If(MentorDecides), VisitorsMate, Player, Angry, "I have creative control, so I think you'll", "find I can pass the torch to whoever I want!",
        Attitude(Visitor, -1), Happiness(Visitor, 1), Attitude(VisitorsMate, -1), Happiness(VisitorsMate, 1)},
    {Else, Visitor, VisitorsMate, Angry, Gesture(485), "I told you {player.he} wouldn't go for it, {visitor.mate}!", Fixed("That angle could have been the making of us both..."),
        WearOldLook(Visitor), Attitude(Visitor, -1), Happiness(Visitor, -1), Attitude(VisitorsMate, -1), Happiness(VisitorsMate, -1)},
    PassTorch(If(MentorDecides)),
}},

// Somebody else's act
{23, {
    {Visitor, Player, Neutral, "Listen, have you ever heard of a wrestler called", "'{other}' from {other.fed}?"},
    {Docile, "I'm sure I could do the gimmick better, so", "why don't we make our own version of {other.him}?"},

    IfYes("Yes, imitate {other}!"),
    {Docile, "Great, let's show them how it's done! Anything", "{other.fed} can do, we can do better.", Attitude(Visitor, -1, 1), Happiness(Visitor, 1)},
    End(Imitate(Visitor, Other), Lock(Visitor, EditLock::Costumes)),

    IfNo("No, just be yourself."),
    {If(VisitorDecides), Angry, "I have creative control, so I think you'll find", "that I can take inspiration from anywhere I want!", Attitude(Visitor, -1), Happiness(Visitor, 1)},
    {Else, Angry, "It doesn't matter who thought of it, but who does", "it best! I took that from {other}, too.", WearOldLook(Visitor), Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
    End(If(VisitorDecides), Imitate(Visitor, Other), Lock(Visitor, EditLock::Costumes)),
}, {.other = Idol}},

};
