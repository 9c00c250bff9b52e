/*
 * Plays the talks for topics 5 to 12, in which the visitor asks for a new look, name, song,
 * gestures, attacks or moves. A yes lets the change stand and locks the part of him it belongs to.
 * A no is split by VisitorDecides: if that holds, the change goes through with the same lock, and
 * otherwise he gets his old look back or goes on as before. Looks are already changed when the
 * talk opens, so a yes only has to lock them, while the other topics make the change with the
 * answer.
 */
#include "characters/names.h"
#include "promos/house_affairs.h"
#include "promos/new_ways.h"
#include "promos/script.h"

namespace {

// Slot 0 of the characters serves as scratch space for the name proposed in topic 7. The name has
// to outlive the page that invents it, because the question, the yes answer, the protest and the
// renaming all come back to it. It lives in the game state, so nothing else may write this
// charName while the talk runs. The slot isn't emptied here afterwards: the last proposal stays
// until the next ThinkOfName writes over it. Pointing notebook at a real character would overwrite
// his name with every proposal.
constexpr int notebook = 0;  // whoever stands there is nobody

// Stands behind {*proposal} through the words table of topic 7 and serves three places: the
// question, the yes answer and the page on which he overrules a no. Reading the stored name,
// instead of generating one here, is what makes those places agree. With "The Baker" in the
// notebook, the question offers "The Baker", the yes answer praises "The Baker", and TakeName
// hands over the same words. The string is returned as a copy, so changing the result does nothing
// to the notebook.
std::string Proposal(const Talk& talk) { return talk.game.characters[notebook].charName; }
// Hangs on the first page of topic 7, because the second page already asks about {*proposal};
// moved any later, that question would show whatever the notebook held from before. It should also
// run only once in a talk, or the name agreed to might not be the name that was offered. The
// assignment leaves the visitor's own name alone, so {visitor} can still give the old one in the
// no answer, and a refused proposal needs nothing undone. GenerateName takes the visitor's number,
// while Rename below takes his record.
void ThinkOfName(const Talk& talk) { talk.game.characters[notebook].charName = GenerateName(talk.game, talk.Char(Visitor)); }
// Makes the proposal his real name, on two pages: the thanks after a yes, and the protest after a
// no when VisitorDecides holds. Both pages speak of {*proposal} or of no name, so their text
// doesn't depend on whether the renaming comes before or after {visitor} is filled in. The last
// page, where he gives in, says "{visitor}" and has no TakeName, so the old name is still the
// right one there. Each TakeName is paired with a lock on EditLock::Profile. The name comes from
// the notebook, so ThinkOfName must have run by then.
void TakeName(const Talk& talk) { Rename(talk[Visitor], Proposal(talk)); }

}  // namespace

/// One of the booker's people wants to change something about himself. Whoever has creative control only asks to be polite.
const Scenes office5{

// A new costume. He has it on.
{5, {
    {Visitor, Player, Docile, "I made this costume myself, {player}! Shall I", "wear it in the ring? I've found most of the pins."},

    IfYes("Yes, that costume is perfect for you!"),
    {Docile, "I knew you'd like it! In this I'll stand out,", "and my curtains won't have died in vain.", Lock(Visitor, EditLock::Costumes), Attitude(Visitor, -1, 1), Happiness(Visitor, 1)},

    IfNo("No, that costume doesn't suit you."),
    {If(VisitorDecides), Angry, "With creative control I wear whatever I want!", "You may look away. The fans have paid to look.",
        Lock(Visitor, EditLock::Costumes), Attitude(Visitor, -1), Happiness(Visitor, -1)},
    {Else, Angry, "It was only a suggestion! Stars must reinvent", "themselves to stay relevant. I'd begun with a zip.", WearOldLook(Visitor), Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
}},

// New hair
{6, {
    {Visitor, Player, Docile, If(EveryOtherTime), "{player}, do you like my new hairstyle?", "May it come into the ring, or does it wait here?"},
    {Else, Docile, "I've had my hair done, {player}! Is it right", "for the ring? That's what the stylist asked me."},

    IfYes("Yes, keep your hair like that!"),
    {If(EveryOtherTime), Docile, "Good, then it stays! Now I'll stand out", "even when I'm lying face down.", Lock(Visitor, EditLock::Costumes), Attitude(Visitor, -1, 1), Happiness(Visitor, 1)},
    {Else, Docile, "I knew it! A change like that gets you noticed.", "My landlady has already called the police.",
        Lock(Visitor, EditLock::Costumes), Attitude(Visitor, -1, 1), Happiness(Visitor, 1)},

    IfNo("No, that hairstyle doesn't suit you."),
    {If(Both<VisitorDecides, EveryOtherTime>), Angry, "Too late! You should have spoken before I cut it.", "Creative control I have. A time machine I don't.",
        Lock(Visitor, EditLock::Costumes), Attitude(Visitor, -1), Happiness(Visitor, -1)},
    {Else, If(VisitorDecides), Angry, "You should have told the stylist! It's too late:", "she had scissors, and I have creative control.",
        Lock(Visitor, EditLock::Costumes), Attitude(Visitor, -1), Happiness(Visitor, -1)},
    {Else, If(EveryOtherTime), Angry, "It was only a suggestion! I needed a change,", "and a new car was out of the question.", WearOldLook(Visitor), Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
    {Else, Angry, "It was just an idea! I felt I needed a change.", "Next time I'll move the sofa.", WearOldLook(Visitor), Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
}},

// A new name. The words are given, but for the thanks.
{7, {
    {Visitor, Player, Angry, "Listen, I'm not sure the name '{visitor}'", "captures the essence of my character...", ThinkOfName},
    {Docile, "Wouldn't it be better if I was", "called something like '{*proposal}'?"},

    IfYes("Yes, '{*proposal}' is the perfect name for you!"),
    {Docile, "I can't wait to hear them chant it! I'll stand", "at the door and tell them how it goes.", TakeName, Lock(Visitor, EditLock::Profile), Attitude(Visitor, -1, 1), Happiness(Visitor, 1)},

    IfNo("No, '{visitor}' is a good name."),
    {If(VisitorDecides), Angry, "I have creative control, so I suggest", "you get used to calling me '{*proposal}'!", TakeName, Lock(Visitor, EditLock::Profile),
        Attitude(Visitor, -1), Happiness(Visitor, -1)},
    {Else, Angry, "Alright, it was only a suggestion! I don't", "want to be called '{visitor}' forever...", Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
}, {.words = {{"proposal", Proposal}}}},

// A moustache for men's health. It has grown.
{8, {
    {Visitor, Player, Docile, "It's 'Moustache Month', {player}! What do you", "think of mine? I've been growing it since lunch."},

    IfYes("Yes, you should sport a moustache!"),
    {Docile, "Thank you! It'll remind men to see their doctor.", "And the fans will enjoy it: it holds popcorn.",
        Lock(Visitor, EditLock::Costumes), FameOfHouse(0, 1), Popularity(Visitor, 0, 1), Attitude(Visitor, 1), Happiness(Visitor, 1)},

    IfNo("Shave it off - it doesn't suit you."),
    {If(VisitorDecides), Angry, "I have creative control, and it's my own face!", "What grows on it is between me and my soup.",
        Lock(Visitor, EditLock::Costumes), Attitude(Visitor, -1), Happiness(Visitor, 1)},
    {Else, Angry, "It could have made men think of prostate cancer!", "Some things matter more than wrestling.", WearOldLook(Visitor), FameOfHouse(-1, 0), Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
}},

// A new song. It can be heard.
{9, {
    {Visitor, Player, Docile, If(EveryOtherTime), "Listen, {player}! May I come in to this song?", "You'll have to speak up. I can't hear you nod.", PlayNewSong},
    {Else, Docile, "Do you like this song, {player}? May I use it", "for my entrance? It's about me, if you listen.", PlayNewSong},

    IfYes("Yes, that's the perfect track for you!"),
    {If(EveryOtherTime), Docile, "A new theme could make me stand out! I timed it:", "I reach the ring just before the good bit.", Attitude(Visitor, -1, 1), Happiness(Visitor, 1)},
    {Else, Docile, "With a theme like that I'll stand out! People will", "hum me over the dishes.", Attitude(Visitor, -1, 1), Happiness(Visitor, 1)},
    End(TakeSong(Visitor), Lock(Visitor, EditLock::Theme)),

    IfNo("No, that music isn't suitable."),
    {If(Both<VisitorDecides, EveryOtherTime>), Angry, "I have creative control, so I choose my music!", "You can choose your earplugs.", Attitude(Visitor, -1), Happiness(Visitor, -1)},
    {Else, If(VisitorDecides), Angry, "With creative control I can use any music I want!", "I could come in to whale song. Don't tempt me.", Attitude(Visitor, -1), Happiness(Visitor, -1)},
    {Else, If(EveryOtherTime), Angry, "How out of touch are you? One day that will be", "number one, and you'll be on hold to it.", Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
    {Else, Angry, "Are you that out of touch? It'll top the charts!", "I bet you still clap on one and three.", Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
    End(If(VisitorDecides), TakeSong(Visitor), Lock(Visitor, EditLock::Theme)),
}},

// New gestures
{10, {
    {Visitor, Player, Docile, If(EveryOtherTime), "May I act differently in the ring, {player}?", "I have some new gestures. One is even polite."},
    {Else, Docile, "I've thought up new gestures, {player}! May I", "use them in the ring? On the bus people got off."},

    IfYes("Sure, whatever makes you feel comfortable!"),
    {If(EveryOtherTime), Docile, "Thanks, now I can express myself! It's not what", "you do, it's how. I'll fall down with meaning.", Attitude(Visitor, -1, 1), Happiness(Visitor, 1)},
    {Else, Docile, "Thank you! I have so much to express. The how", "counts, not the what. I don't know the what yet.", Attitude(Visitor, -1, 1), Happiness(Visitor, 1)},
    End(LearnGestures(Visitor), Lock(Visitor, EditLock::Poses)),

    IfNo("No, you already have an established identity."),
    {If(Both<VisitorDecides, EveryOtherTime>), Angry, "I have creative control, so I can act as I like!", "This was 'hurt but noble'. You'll see it a lot.", Attitude(Visitor, -1), Happiness(Visitor, -1)},
    {Else, If(VisitorDecides), Angry, "With creative control I act however I want!", "Watch closely: I'm about to leave with dignity.", Attitude(Visitor, -1), Happiness(Visitor, -1)},
    {Else, If(EveryOtherTime), Angry, "I only wanted to express myself! It's not what you", "do, but how. You did say 'no' very nicely.", Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
    {Else, Angry, "I was only trying to express myself! How you do a", "thing counts. Just watch how I sulk!", Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
    End(If(VisitorDecides), LearnGestures(Visitor), Lock(Visitor, EditLock::Poses)),
}},

// New attacks
{11, {
    {Visitor, Player, Docile, If(EveryOtherTime), "Isn't it time for some new attacks, {player}?", "People have begun to thank me for the old ones."},
    {Else, Docile, "{player}, shouldn't I add some new attacks?", "Last night my opponent yawned, and I missed."},

    IfYes("Sure, try out some new attacks!"),
    {If(EveryOtherTime), Docile, "A fighter has to adapt! I can't wait to show you", "my new techniques. Do you need that wall?",
        LearnAttacks(Visitor), Lock(Visitor, EditLock::Attacks), Attitude(Visitor, -1, 1), Happiness(Visitor, 1)},
    {Else, Docile, "Fighters adapt! I can't wait to show my new", "techniques. I learned them over the phone.",
        LearnAttacks(Visitor), Lock(Visitor, EditLock::Attacks), Attitude(Visitor, -1, 1), Happiness(Visitor, 1)},

    IfNo("No, stick to what you know."),
    {If(Both<VisitorDecides, EveryOtherTime>), Angry, "I have creative control, so in the ring I do what", "I want! You do the paperwork.",
        LearnAttacks(Visitor), Lock(Visitor, EditLock::Attacks), Attitude(Visitor, -1), Happiness(Visitor, -1)},
    {Else, If(VisitorDecides), Angry, "With creative control I do as I like in the ring!", "It's only out here that I have to show my pass.",
        LearnAttacks(Visitor), Lock(Visitor, EditLock::Attacks), Attitude(Visitor, -1), Happiness(Visitor, -1)},
    {Else, If(EveryOtherTime), Angry, "It was only a suggestion! I can do more than the", "same old routine. I once did it backwards.", Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
    {Else, Angry, "It was just an idea! There's more to me than the", "same four blows. On Sunday I thought of a fifth.", Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
}},

// New moves
{12, {
    {Visitor, Player, Docile, If(EveryOtherTime), "Time for some new moves, {player}?", "The old ones are on sale as a tea towel."},
    {Else, Docile, "{player}, may I add some new moves? I've tried", "them on my wardrobe. It gave up."},

    IfYes("Sure, try out some new moves!"),
    {If(EveryOtherTime), Docile, "A wrestler has to evolve! I can't wait to show you", "my new finisher. So far it only has an end.",
        LearnMoves(Visitor), Lock(Visitor, EditLock::Moves), Attitude(Visitor, -1, 1), Happiness(Visitor, 1)},
    {Else, Docile, "Wrestlers evolve! Wait till you see my new", "finisher. I call it 'The Invoice'.",
        LearnMoves(Visitor), Lock(Visitor, EditLock::Moves), Attitude(Visitor, -1, 1), Happiness(Visitor, 1)},

    IfNo("No, stick to what you know."),
    {If(Both<VisitorDecides, EveryOtherTime>), Angry, "I have creative control, so I wrestle as I want!", "You have a good seat and free peanuts. Enjoy them.",
        LearnMoves(Visitor), Lock(Visitor, EditLock::Moves), Attitude(Visitor, -1), Happiness(Visitor, -1)},
    {Else, If(VisitorDecides), Angry, "In the ring I do what I want! That's creative", "control. I had it put in large print for you.",
        LearnMoves(Visitor), Lock(Visitor, EditLock::Moves), Attitude(Visitor, -1), Happiness(Visitor, -1)},
    {Else, If(EveryOtherTime), Angry, "It was only a suggestion! There's more in me than", "that routine. You'd be amazed what I can't do yet.", Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
    {Else, Angry, "I was only asking! I could do more than the same", "old routine. I do it in my sleep, and so do they.", Attitude(Visitor, -1, 1), Happiness(Visitor, -1)},
}},

};
