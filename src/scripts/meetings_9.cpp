/*
 * Scripts seven meetings, numbered 9 to 15: four offer the player a new song, gestures, attacks or
 * moves, and three are about a match against the visitor. Saying no to an offer helps only a
 * player who may decide; otherwise the change is made anyway and costs him happiness as well. The
 * three challenges share one date, worked out by DateOf from the current one, so the words spoken,
 * the booking and the cancelling all mean the same calendar entry. That holds as long as gamDate
 * doesn't move while the scene is played.
 */
#include "career/booking/booking.h"
#include "career/dates.h"
#include "career/schedule.h"
#include "core/helpers.h"
#include "match/gimmick_ids.h"
#include "match/match_descriptions.h"
#include "promos/new_ways.h"
#include "promos/script.h"

namespace {

// ---- A match in three weeks ----

int DateOf(const Talk& talk) { return talk.game.gamDate + 3; }
// Fills {*date}. It works from DateOf and not from a booking, so scenes 14 and 15 can name the
// date in the same row that books the match, whichever of the two happens first.
std::string Date(const Talk& talk) { return DescribeDate(talk.game, DateOf(talk), -1); }

// Fills {*match} from what the calendar holds for that date, so it needs the booking to be there
// still. Scene 13 uses it in its opening rows alone, before an answer can lead to CallOff. A line
// spoken after a refusal shouldn't use this word.
std::string Match(const Talk& talk) { return DescribeBooking(talk.game, DateOf(talk)); }

// Chooses the tone of scene 13, both for the challenge and for the reply to a yes. It changes
// words, moods and gestures, but no effects: each of the four replies to a yes gives the same
// Attitude(Player, 1). One reason is enough, so a visitor who is no Heel still sounds hostile if
// the player is his enemy, or he the player's.
bool IsHostile(const Talk& talk) {
    // Compares the number stored as the first one's enemy with the number of the second. This
    // looks in one direction only, which is why the return line asks it twice with the two
    // swapped.
    const auto hates = [&](Who who, Who whom) { return talk[who].charRelationship[Relation::Enemy] == talk.Char(whom); };
    // The visitor's alignment is enough by itself, even without a quarrel between the two. The
    // player's own alignment plays no part: a Heel player challenged by a friendly Face gets the
    // polite wording.
    return talk[Visitor].charHeel == Alignment::Heel || hates(Visitor, Player) || hates(Player, Visitor);
}

// Needed after a no in scene 13, where the match stands in the calendar before anybody asks. Both
// wordings of the refusal carry it, so a third wording would have to carry it as well, or the
// refused match would stay booked. A yes needs no counterpart, as there is nothing left to book.
void CallOff(const Talk& talk) { ResetDate(talk.game, DateOf(talk)); }

// The gimmick is a template argument so that BookDuel<Gimmick::HairVsHair> is a function of the
// talk alone, the same form as CallOff, and can stand in a row as an effect. Scenes 14 and 15 use
// it in the row that answers a yes; after a no the calendar is left as it was.
template <int gimmick>
void BookDuel(const Talk& talk) {
    // Worked out once, so that the opponent, the match and the gimmick land on the same entry.
    // With gamDate at 10 all three are written for 13, the date that {*date} has just named. The
    // number is used as an index below, so it has to lie within the calendar.
    const int date = DateOf(talk);
    // The visitor who made the challenge becomes the opponent. This comes before the two lines
    // below, so whatever it may enter for the match or the gimmick, theirs are the values that
    // remain.
    BookOpponent(talk.game, date, talk.Char(Visitor));
    // The kind of match is drawn between these two presets, so two duels with the same gimmick
    // needn't be the same match. The draw relies on the order of the Preset values: one inserted
    // between the two could be drawn here as well.
    talk.game.gamMatch[date] = Rnd(talk.game, Preset::Confrontation, Preset::ShootFight);
    // Unlike the match above, this isn't left to chance, because the visitor has already named the
    // stipulation aloud in his challenge.
    talk.game.gamGimmick[date] = gimmick;
}

}  // namespace

// EveryOtherTime merely varies the wording, so rows that differ in nothing else must carry the
// same effects. In scenes 9 and 10 the change itself stands once, in an End row; after a no that
// row asks PlayerObeys, which has to agree with the rows that overrule him, or he'd be told one
// thing and get another. In scenes 11 and 12 the change stands in the rows, and a new wording has
// to repeat it together with its Lock. Scenes 14 and 15 lower the player's happiness after either
// answer, but his attitude only after a no.
const Scenes meetings9{

// A new song. It can be heard.
{9, {
    {Visitor, Player, Docile, If(EveryOtherTime), "Listen, {player}! Our musicians wrote that for", "you. Do you like it? They're behind the door.", PlayNewSong},
    {Else, Docile, "That's your new theme song, {player}! What do", "you think? Our band gave up its lunch for it.", PlayNewSong},

    IfYes("Great, I'll make it my song!"),
    {If(EveryOtherTime), Docile, "A song like that makes you stand out! It won't", "leave my head. I've seen a doctor about it.", Attitude(Player, 1)},
    {Else, Docile, "That could make you stand out! After three notes", "they'll know who's coming. It gives them time.", Attitude(Player, 1)},
    End(TakeSong(Player), Lock(Player, EditLock::Theme)),

    IfNo("No, I'll keep my own song."),
    {If(Both<PlayerDecides, EveryOtherTime>), Angry, "It'll top the charts one day! I'll give it to", "somebody who understands music. My dog hums it.", Attitude(Player, -1)},
    {Else, If(PlayerDecides), Angry, "Then somebody with taste gets it! When it's number", "one, you'll hear it in every lift.", Attitude(Player, -1)},
    {Else, If(EveryOtherTime), Angry, "You have no choice! It's your song now, and", "you'll walk in time to it.", Attitude(Player, -1), Happiness(Player, -1)},
    {Else, Angry, "It's your song now, whether you like it or not!", "The drummer has already been paid to stop.", Attitude(Player, -1), Happiness(Player, -1)},
    End(If(PlayerObeys), TakeSong(Player), Lock(Player, EditLock::Theme)),
}},

// New gestures
{10, {
    {Visitor, Player, Neutral, If(EveryOtherTime), "{player}, have you ever thought about how you", "carry yourself in the ring? I have. At night."},
    {Else, Neutral, "Have you thought of moving differently out there,", "{player}? You come in like a late parcel."},
    {If(EveryOtherTime), Docile, "It's not what you do, it's how! New gestures would", "express you. The old ones call a waiter."},
    {Else, Docile, "How you do a thing matters. New gestures would", "express you, and they save me a microphone."},

    IfYes("Alright, I'll change the way I act."),
    {If(EveryOtherTime), Docile, "How open-minded! I look forward to the new you.", "I hadn't got very far with the old one.", Attitude(Player, 1)},
    {Else, Docile, "I like an open mind! I can't wait to meet the new", "you. Tell the doorman, or he won't let you in.", Attitude(Player, 1)},
    End(LearnGestures(Player), Lock(Player, EditLock::Poses)),

    IfNo("No, I'll stay as I am."),
    {If(Both<PlayerDecides, EveryOtherTime>), Angry, "You don't look comfortable even now! Body language", "matters, and yours is asking for the exit.", Attitude(Player, -1)},
    {Else, If(PlayerDecides), Angry, "Look at you: you don't even feel well in here!", "Body language matters, and yours mumbles.", Attitude(Player, -1)},
    {Else, If(EveryOtherTime), Angry, "It wasn't a suggestion! You'll act as I tell you.", "Arms up! You see? It works.", Attitude(Player, -1), Happiness(Player, -1)},
    {Else, Angry, "You'll act as you're told! That's what 'acting'", "means. I've looked it up.", Attitude(Player, -1), Happiness(Player, -1)},
    End(If(PlayerObeys), LearnGestures(Player), Lock(Player, EditLock::Poses)),
}},

// New attacks
{11, {
    {Visitor, Player, Neutral, If(EveryOtherTime), "Try some new attacks, {player}! People duck", "before you've even thought of the old ones."},
    {Else, Neutral, "How about a few new attacks, {player}?", "The fans hum along to the old ones."},

    IfYes("You're right, I'll try some new attacks."),
    {If(EveryOtherTime), Docile, "A fighter has to adapt! Surprise them. Surprise", "me, too. But not in my office.", LearnAttacks(Player), Lock(Player, EditLock::Attacks), Attitude(Player, 1)},
    {Else, Docile, "Adapt or lie down, that's fighting! I can't wait", "to see it. I'll sit further back than usual.", LearnAttacks(Player), Lock(Player, EditLock::Attacks), Attitude(Player, 1)},

    IfNo("No, I'm happy with the way I fight."),
    {If(Both<PlayerDecides, EveryOtherTime>), Angry, "It's your contract, and they're your fists.", "I only have to sell tickets to them.", Attitude(Player, -1)},
    {Else, If(PlayerDecides), Angry, "Who am I to tell you how to fight?", "I only pay for the ice.", Attitude(Player, -1)},
    {Else, If(EveryOtherTime), Angry, "Did that sound like a question? I pay for", "the show. You'll hit them as I say!",
        LearnAttacks(Player), Lock(Player, EditLock::Attacks), Attitude(Player, -1), Happiness(Player, -1)},
    {Else, Angry, "You'll fight as you're told! And you'll look", "as if it had been your idea.",
        LearnAttacks(Player), Lock(Player, EditLock::Attacks), Attitude(Player, -1), Happiness(Player, -1)},
}},

// New moves
{12, {
    {Visitor, Player, Neutral, If(EveryOtherTime), "You need some new moves, {player}. Your", "opponents have begun to correct the old ones."},
    {Else, Neutral, "How about some new moves, {player}? I saw", "the old ones in a museum. Nobody fell for them."},

    IfYes("Yes, I'll try some new moves."),
    {If(EveryOtherTime), Docile, "A wrestler has to evolve! I look forward to your", "new finisher. I may be the only one.",
        LearnMoves(Player), Lock(Player, EditLock::Moves), Attitude(Player, 1), PerhapsBook(250, nextShow)},
    {Else, Docile, "That's evolution! I can't wait for the finisher.", "Practise it on somebody who's leaving anyway.",
        LearnMoves(Player), Lock(Player, EditLock::Moves), Attitude(Player, 1), PerhapsBook(250, nextShow)},

    IfNo("No, my moves are fine."),
    {If(Both<PlayerDecides, EveryOtherTime>), Angry, "It's not for me to tell you how to wrestle.", "I only have to stay awake.", Attitude(Player, -1)},
    {Else, If(PlayerDecides), Angry, "Fine! I don't tell you how to wrestle, and you", "don't ask me why you're on before the doors open.", Attitude(Player, -1)},
    {Else, If(EveryOtherTime), Angry, "You'll use the moves that I tell you to use!", "There's a list. It has pictures.",
        LearnMoves(Player), Lock(Player, EditLock::Moves), Attitude(Player, -1), Happiness(Player, -1)},
    {Else, Angry, "Those were never your moves, you only had them on", "loan! You'll use these, and bring them back clean.",
        LearnMoves(Player), Lock(Player, EditLock::Moves), Attitude(Player, -1), Happiness(Player, -1)},
}},

// A challenge. It is in the calendar already.
{13, {
    {Visitor, Player, If(Both<IsHostile, EveryOtherTime>), Angry, Point, "I dare you, {player}! Bring your ribs to our", "{*match} match in the {*date}!"},
    {Else, If(IsHostile), Angry, Point, "If you have a spine, {player}, bring it to our", "{*match} match in the {*date}!"},
    {Else, If(EveryOtherTime), Neutral, "Could you spare me a bruise, {player}, in our", "{*match} match in the {*date}?"},
    {Else, Neutral, "{player}, would you like to hit me in our", "{*match} match in the {*date}?"},

    IfYes("Alright, it's a date!"),
    {If(Both<IsHostile, EveryOtherTime>), Angry, CutThroat, "Be ready, and leave your excuses at home! After", "what I'll do to you nobody will believe them.", Attitude(Player, 1)},
    {Else, If(IsHostile), Angry, CutThroat, "Then come prepared! I'll beat you, and I want no", "excuses afterwards. Hand them in now.", Attitude(Player, 1)},
    {Else, If(EveryOtherTime), Docile, "Thank you! I've told my knees about the", "{*date}. They send their regards.", Attitude(Player, 1)},
    {Else, Docile, "Thank you! Then I'll see you in the", "{*date}. I'll bring the plasters.", Attitude(Player, 1)},

    IfNo("No, I'm not interested."),
    {If(EveryOtherTime), Angry, "Too scared, are you? You can't hide for long.", "You hum when you're nervous.", CallOff, RealEnemies(Player, Visitor), Attitude(Player, -1)},
    {Else, Angry, "You're just scared of me! But nobody hides", "for ever in a company with one canteen.", CallOff, RealEnemies(Player, Visitor), Attitude(Player, -1)},
}, {.words = {{"match", Match}, {"date", Date}}}},

// Hair against hair
{14, {
    {Visitor, Player, Angry, Point, "I hate you, {player}! Once it was enough to", "beat you. I've grown out of that."},
    {Angry, Despair, "I challenge you to a 'Hair Vs Hair' match! I want", "yours, and I don't even know where to put it."},

    IfYes("It's a date! I'll bring the clippers."),
    {Angry, PointAt, "The {*date}! Enjoy your hair", "until then. Somebody ought to.", BookDuel<Gimmick::HairVsHair>},
    End(Happiness(Player, -1)),

    IfNo("No, I'm not interested in your hair."),
    {Angry, "You're too scared! I'll shear you one day anyway.", "I've seen how well you sleep on the bus.", Attitude(Player, -1)},
    End(Happiness(Player, -1)),
}, {.words = {{"date", Date}}}},

// The loser leaves
{15, {
    {Visitor, Player, Angry, "{visitor.fed} isn't big enough for the", "two of us, {player}! There's only one mirror."},
    {Angry, Point, "I challenge you to a 'Loser Leaves' match! I've", "already promised somebody your locker."},

    IfYes("It's a date! Start packing."),
    {Angry, PointAt, "The {*date}! Enjoy the last days", "of your career. I'd begin with breakfast.", BookDuel<Gimmick::LoserLeaves>},
    End(Happiness(Player, -1)),

    IfNo("No, I'm not interested. I like it here."),
    {Angry, "You're too scared! But I'll end your career one", "day, and now I've spoilt the surprise.", Attitude(Player, -1)},
    End(Happiness(Player, -1)),
}, {.words = {{"date", Date}}}},

};
