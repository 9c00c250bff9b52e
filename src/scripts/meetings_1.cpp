/*
 * Plays backstage meetings in which a visitor makes an offer, the player says yes or no, and each
 * answer has its price in money, mood, friends or a match. The small functions are the effects
 * that the table hangs on its lines and endings. Most of them share one character slot, oldSelf,
 * which serves two purposes: it holds the player as he was, so that a refused outfit, haircut or
 * moustache can be undone, and in the scene about names it holds the suggested name until he takes
 * it or not.
 */
#include "characters/appearance.h"
#include "characters/character_rules.h"
#include "characters/names.h"
#include "promos/house_affairs.h"
#include "promos/script.h"

namespace {

// The source comes first and the target second: the old outfits go from oldSelf back to the
// player. He already wears the new one when the talk begins, so accepting needs no copy and only
// refusing does. It's used just where PlayerDecides holds; otherwise the refusal is ignored, the
// outfit stays on and the costumes are locked.
void WearOldOutfits(const Talk& talk) { CopyCostumes(talk.game, oldSelf, talk.Char(Player)); }
// Goes further than WearOldOutfits and brings back the character, not just the costumes; the
// scenes about hair and the moustache use it. It relies on oldSelf still being the player from
// before the change. In those scenes it's listed ahead of Attitude and Popularity, and should stay
// there: a copy made after them could wipe out what they've just changed.
void BeOldSelf(const Talk& talk) { CopyCharacter(talk.game, oldSelf, talk.Char(Player)); }

// Only charName in oldSelf is overwritten, and the player keeps his own name for now. It hangs on
// both versions of the scene's first line, so whichever is spoken, the name is there before the
// second line quotes it. From then on oldSelf is no longer a true picture of the player: BeOldSelf
// in the same scene would work from a record with the invented name in it.
void InventName(const Talk& talk) { talk.game.characters[oldSelf].charName = GenerateName(talk.game, talk.Char(Player)); }
// Fills in '{*name}' through the scene's .words. It only reads what InventName stored and makes up
// nothing itself, so the visitor's offer, the player's answer and the name he ends up with agree.
// Calling GenerateName here instead could give a different name each time the text is built.
std::string NewName(const Talk& talk) { return talk.game.characters[oldSelf].charName; }
// Makes the suggestion real, after a yes and also after a no if the player has no say. When he
// does have one, a no needs nothing undone, unlike the outfit and the hair, because up to this
// point his own name hasn't been touched. It has to run after InventName, or it would pass on
// whatever name oldSelf happened to hold.
void TakeName(const Talk& talk) { Rename(talk[Player], NewName(talk)); }

// Replaces whatever today's entry in the schedule was, with gamDate as the index. Both a yes and
// an overruled no end here; a player who may refuse, and does, gets MissTonight instead.
void HoldCharityShow(const Talk& talk) { talk.game.gamSchedule[talk.game.gamDate] = Show::Charity; }

}  // namespace

// The refusals in 5, 6 and 7 choose among four lines by two questions, and the order matters,
// since each Else only catches what the lines above let through. If the player decides but it
// isn't the other time, the first line fails on Both and the second one fits; if he doesn't
// decide, the third or fourth does. An effect therefore has to be repeated on each line that needs
// it. A yes raises Attitude and a no lowers it, except in scene 1, where giving in to the threat
// costs a point and standing firm earns one.
const Scenes meetings1{

// Protection money
{1, {
    {Visitor, Player, Neutral, If(EveryOtherTime), "You're on tonight, {player}? Then good luck!", "The last one I said that to still limps."},
    {Else, Neutral, "Good luck in tonight's match, {player}!", "You'll want some. It's a long way to the ring."},
    {If(EveryOtherTime), Angry, CutThroat, "Things come down here without a warning. First", "a ladder, then whoever was standing on it."},
    {Else, Angry, CutThroat, "Strange things happen back here. A lamp", "falls down. A locker falls on somebody."},
    {Angry, "For {sum} nothing falls on you.", "It's like insurance, but with fewer forms."},

    IfYes("Fine, here's your {sum}! Leave me alone."),
    {Angry, "That's how you greet your new boss! Pity.", "Half of me had hoped you'd fight.", PlayerPays, Attitude(Player, -1, 0), Happiness(Player, -1)},

    IfNo("Not a cent! Come and make something fall."),
    {Angry, "I never bluff. Ask them to keep a bed warm", "for you in intensive care!", RealEnemies(Player, Visitor), Attitude(Player, 1)},
    End(Brawl),
}},

// An extra match
{2, {
    {Visitor, Player, Neutral, "{player}, I'm a match short tonight.", "The fans have a programme, and they can count."},
    {Docile, "Wrestle once more, and there's {sum} in it.", "You're warm already. Think of what we save!"},

    IfYes("Alright! For {sum} I'll wrestle again."),
    {Docile, "I knew I could rely on you! It's another", "chance to shine. Or at least to sweat.", Attitude(Player, 1), Happiness(Player, -1), PlayerEarns},
    End(ExtraMatch),

    IfNo("No, I'm done for the night."),
    {Angry, "Then somebody else gets the spot! You care", "for nobody but yourself. That's my job.", Attitude(Player, -1)},
}},

// Help at ringside. He pays when he has won, after the match.
{3, {
    {Visitor, Player, Neutral, If(EveryOtherTime), "{player}, I'm on next. The doctor has already", "asked me how I spell my name."},
    {Else, Neutral, "I'm on next, {player}. I've seen my opponent,", "and I'd feel better if there were two of me."},
    {If(EveryOtherTime), Docile, "Help me at the ring! {sum} is yours if I win.", "If I don't, you may keep my towel."},
    {Else, Docile, "Help me from ringside! If I win, you get {sum},", "and I get to use the stairs tomorrow."},

    IfYes("Alright, I'll help you win."),
    {If(EveryOtherTime), Docile, "Thank you! With you behind me I can only win.", "Or fall on you. That's softer than the floor.", Attitude(Player, 1), RealFriends(Player, Visitor)},
    {Else, Docile, "Thank you! With you there I can't lose. And if", "I do, I'll tell everybody it was your plan.", Attitude(Player, 1), RealFriends(Player, Visitor)},
    End(MatchAtRingside),

    IfNo("No, you're on your own."),
    {If(EveryOtherTime), Angry, "You'd have been no use to me! And when it's you", "who needs help, I'll be busy. I've just decided.", Attitude(Player, -1), Strangers(Player, Visitor)},
    {Else, Angry, "You'd only have been in the way! And when you", "need help one day, go and cry to somebody else.", Attitude(Player, -1), Strangers(Player, Visitor)},
}},

// A guest referee
{4, {
    {Visitor, Player, Neutral, If(EveryOtherTime), "A referee has lost his voice, {player}, and", "another one his glasses. You've got both."},
    {Else, Neutral, "I'm short of referees tonight, {player}. One", "of them has read the rules and gone home."},
    {If(EveryOtherTime), Docile, "{sum} if you take a match! You needn't see", "everything. Nobody there ever has."},
    {Else, Docile, "Put on a striped shirt and count to three for me,", "and I'll count to {sum} for you."},

    IfYes("Alright, I'll referee a match."),
    {Docile, "I knew I could trust you with it! It'll do", "you good to see a match from above.", Attitude(Player, 1), Happiness(Player, -1), PlayerEarns},
    End(MatchAsReferee),

    IfNo("No, my night is over."),
    {If(EveryOtherTime), Angry, "Then the timekeeper does it. He can count to", "three. He has done it twice.", Attitude(Player, -1)},
    {Else, Angry, "Then I'll trust somebody more mature. You'd only", "have rung the bell to see who comes.", Attitude(Player, -1)},
}},

// A new outfit. He has it on.
{5, {
    {Visitor, Player, Docile, If(EveryOtherTime), "How do you like your new outfit, {player}?", "Wardrobe made it, and wants to stay anonymous."},
    {Else, Docile, "Turn round, {player}! Do you like the outfit?", "Wardrobe sewed all night, some of it awake."},

    IfYes("Yes, I'll wear it in the ring."),
    {If(EveryOtherTime), Docile, "I knew you'd like it! You'll stand out in that.", "Two pilots have asked about it already.",
        Lock(Player, EditLock::Costumes), Attitude(Player, 1), PerhapsBook(248, nextShow)},
    {Else, Docile, "I knew it! People will remember that outfit.", "With luck they'll remember who was in it.",
        Lock(Player, EditLock::Costumes), Attitude(Player, 1), PerhapsBook(248, nextShow)},

    IfNo("No, I'm not wearing that."),
    {If(Both<PlayerDecides, EveryOtherTime>), Angry, "I can't force you into it. I've tried that with", "others, and it tears. I only wanted a change!", WearOldOutfits, Attitude(Player, -1)},
    {Else, If(PlayerDecides), Angry, "I only wanted to see something new! But I can't", "force you. So I'll buy myself a tie.", WearOldOutfits, Attitude(Player, -1)},
    {Else, If(EveryOtherTime), Angry, "You never had a choice. You had a fitting!", "You'll wear what I tell you to wear.",
        Lock(Player, EditLock::Costumes), Attitude(Player, -1), Happiness(Player, -1)},
    {Else, Angry, "That was never up to you! You'll wear what I say,", "and I say we've lost the receipt.",
        Lock(Player, EditLock::Costumes), Attitude(Player, -1), Happiness(Player, -1)},
}},

// New hair. It has been cut.
{6, {
    {Visitor, Player, Docile, If(EveryOtherTime), "What do you say to your hairstyle, {player}?", "The stylists suggested it. You'd nodded off."},
    {Else, Docile, "The stylists had an idea, {player}, and you", "sat there. So how do you like your hair?"},

    IfYes("Yes, I'll keep it like that."),
    {If(EveryOtherTime), Docile, "I knew it! A new look can make a career.", "It has already made a mess of our sink.", Lock(Player, EditLock::Costumes), Attitude(Player, 1)},
    {Else, Docile, "I told them you'd like it! Now you'll stand out,", "and they can stop holding their breath.", Lock(Player, EditLock::Costumes), Attitude(Player, 1)},

    IfNo("No, I want my old hair back!"),
    {If(Both<PlayerDecides, EveryOtherTime>), Angry, "It's your hair, and your choice. I'd only thought", "that somebody should make one.", BeOldSelf, Attitude(Player, -1)},
    {Else, If(PlayerDecides), Angry, "It's your hair, so it's your choice. You tell the", "stylists! They have the scissors.", BeOldSelf, Attitude(Player, -1)},
    {Else, If(EveryOtherTime), Angry, "Too late! You should have spoken up while they", "were cutting. All we heard was snoring.",
        Lock(Player, EditLock::Costumes), Attitude(Player, -1), Happiness(Player, -1)},
    {Else, Angry, "And you tell me now? You should have said so", "while it was still attached to you!",
        Lock(Player, EditLock::Costumes), Attitude(Player, -1), Happiness(Player, -1)},
}},

// A new name
{7, {
    {Visitor, Player, Angry, If(EveryOtherTime), "'{player}'? That name doesn't suit you. I hear", "it and think of somebody who mends boilers.", InventName},
    {Else, Angry, "Does a name like '{player}' suit you? It tells", "nobody who you are. It only fills the poster.", InventName},
    {If(EveryOtherTime), Docile, "How about '{*name}'? I can see it in lights.", "The lights are coming on Thursday."},
    {Else, Docile, "I'd call you '{*name}'. My dentist came up", "with it. I wasn't able to object."},

    IfYes("Yes, call me '{*name}'!"),
    {If(EveryOtherTime), Docile, "A new identity may be all you need to get over!", "It has helped others with their debts.",
        TakeName, Lock(Player, EditLock::Profile), Attitude(Player, 1), PerhapsBook(249, nextShow)},
    {Else, Docile, "Perhaps the name was all that kept you down!", "I'd been afraid it was the wrestling.",
        TakeName, Lock(Player, EditLock::Profile), Attitude(Player, 1), PerhapsBook(249, nextShow)},

    IfNo("No, I'll never be '{*name}'!"),
    {If(Both<PlayerDecides, EveryOtherTime>), Angry, "One day thousands will chant that name! I'll give", "it to somebody who deserves it. Or to my boat.", Attitude(Player, -1)},
    {Else, If(PlayerDecides), Angry, "Then I'll give it to somebody better! One day", "you'll hear it chanted, from the car park.", Attitude(Player, -1)},
    {Else, If(EveryOtherTime), Angry, "'No' wasn't on offer, '{*name}'! From now on", "you turn round when I shout that.",
        TakeName, Lock(Player, EditLock::Profile), Attitude(Player, -1), Happiness(Player, -1)},
    {Else, Angry, "Did I ask? You're '{*name}' now! It's on your", "door, and on the bill for your door.",
        TakeName, Lock(Player, EditLock::Profile), Attitude(Player, -1), Happiness(Player, -1)},
}, {.words = {{"name", NewName}}}},

// A moustache for charity. It has grown.
{8, {
    {Visitor, Player, Neutral, "In November men grow moustaches, to make people", "talk about prostate cancer. Many wait too long."},
    {Docile, "Will you wear one for our charity show? It's on", "already. You only have to stop touching it."},

    IfYes("Of course I'll wear it."),
    {Docile, "It'll make a difference, and the fans will love", "you for it. Some may want to comb it.", Lock(Player, EditLock::Costumes), Popularity(Player, 1), Attitude(Player, 1)},
    End(HoldCharityShow),

    IfNo("No, I'm not wearing that thing."),
    {If(PlayerDecides), Angry, "I'm disgusted! You're selfish, and the fans will", "think so, too. All I wanted was an upper lip.", BeOldSelf, Popularity(Player, -1), Attitude(Player, -1)},
    {Else, Angry, "Charity isn't optional here! It's voluntary,", "and I decide who volunteers.", Lock(Player, EditLock::Costumes), Attitude(Player, -1), Happiness(Player, -1)},
    End(If(PlayerDecides), MissTonight),
    End(If(PlayerObeys), HoldCharityShow),
}},

};
