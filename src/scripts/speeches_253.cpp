/*
 * Supplies scenes 253 to 267, quarrels about managers, partners, gender, rules and the arena, as a
 * table from scene number to turns. Conditions on the Talk choose between alternative turns, so
 * that a line about a third person or a woman fits whoever is really there. Some scenes pick that
 * third person, Other, through their .other entry, and the turns then test HasOther before they
 * speak of him. Three scenes finish with an End step that writes new rules into the game, so what
 * is said there also changes the match.
 */
#include "match/match_descriptions.h"
#include "promos/script.h"

namespace {

// HasOther isn't enough in scene 254, because Other may be A1's manager when no partner is found,
// and a partner may exist without being in this match. Together with InTeams it gives four
// answers: team and Other, team without Other, Other without team, and neither. The last two
// already end in "Come and pull!", so the closing turns that begin with "..." cover just the two
// team cases and have no final Else.
bool WithHisPartner(const Talk& talk) { return InTeams(talk) && HasOther(talk); }
// The comparison relies on the order of Teams: Individuals and whatever follows it pass. Three
// wrestlers pass and four don't, but two pass as well, and nothing here tells which side A1 is on.
// Hence "may".
bool MayBeAgainstTwo(const Talk& talk) { return talk.game.matchTeams >= Teams::Individuals && talk.game.no_wrestlers <= 3; }
// Any cage number above 0 counts, whichever cage it is. Scene 263 names this as its need and has
// no alternative text for an arena without one.
bool InCage(const Talk& talk) { return talk.game.arenaCage > 0; }
// Exactly 0 is required, so even the smallest crowd rules it out. The turns of scene 264 carry no
// crowd reaction to match; a turn added there should have none either.
bool BeforeNobody(const Talk& talk) { return talk.game.arenaCrowd == 0; }

// The person is a template argument, so that IsWoman<A1> is an ordinary function of the Talk and
// can be handed to If or Needs like the other conditions, without a lambda for each person.
template <Who who>
bool IsWoman(const Talk& talk) { return talk[who].charGender == Gender::Female; }
// The exact opposite of IsWoman, so any gender but Female counts. It lets a chain begin with the
// negative case. In scene 257 the first answer is for an A1 who is no woman; after that A1 must be
// one, and testing A2 is enough to tell two women from a woman facing a man. Scene 258 does the
// same the other way round, starting with A2. Reordering those turns would make their text untrue.
template <Who who>
bool IsNoWoman(const Talk& talk) { return !IsWoman<who>(talk); }

/// 'Steel Cage Triple Threat' match
std::string WhatWasVotedFor(const Talk& talk) {
    // Kept in a variable because it is needed twice: for the text itself and to decide whether a
    // space must follow it.
    const std::string gimmick = DescribeGimmick(talk.game);
    // The space belongs to the gimmick. With none, the result is 'Triple Threat' match, without a
    // gap after the opening quote. The word "match" stands outside the quotes, unlike in a bare
    // description. Joining starts with a std::string, which is what allows the literals further
    // along to be added.
    return "'" + gimmick + (gimmick.empty() ? "" : " ") + DescribeMatch(talk.game) + "' match";
}

// Changes the pins and nothing else: match type and rules stay as they were. It is the End step of
// scene 260, listed after the talk about counting to three, and running it twice does no harm.
void IgnorePins(const Talk& talk) { talk.game.matchPins = 0; }
/// Then falls only count in the ring. Where there is none, nobody could ever win.
void MakeStrict(const Talk& talk) {
    // With arenaRing at 0 the rules stay whatever they were, even Hardcore, although scene 261 is
    // spoken just the same. So don't take it for granted after that scene that the rules are
    // Strict.
    if (talk.game.arenaRing > 0) talk.game.matchRules = Rules::Strict;
}
// Needs no look at the ring, unlike MakeStrict, and replaces any earlier setting, Strict included.
// As the End step of scene 262 it comes after the speech that announces it.
void MakeHardcore(const Talk& talk) { talk.game.matchRules = Rules::Hardcore; }

// HasOther has to come first, since talk[Other] is only meaningful when there is somebody to look
// up. Scene 253 tests this before plain HasOther: an Other who wrestles gets the first line, one
// with a different role the second, and the bare Else is left for nobody at all. The other way
// round, the wrestler's line could not be reached.
bool OtherWrestles(const Talk& talk) { return HasOther(talk) && talk[Other].charRole == Role::Wrestler; }

}  // namespace

// Where an opening turn has alternatives, as in scenes 253, 254, 258 and 259, both repeat Needs,
// RiskTurn and the feud between A2 and A1, because either may be the one that is spoken. Changes
// that involve Other stand only on turns that require HasOther. Scene 253 looks for A1's manager
// before his partner, and scene 254 does the reverse, to suit what each complains about. A
// sentence broken by "..." runs over two turns, so the conditions of both must stay in step, or
// the halves won't fit together.
const Scenes speeches253{

// Criticize manager
{253, {
    {A2, A1, If(HasOther), Angry, Point, "Do you think {other} can help you win,", "{A1}? {other.He} couldn't even help you lose!",
        Yay(Speaker), Needs(HasOther), RiskTurn(A2, A1), Enemies(A2, A1), Enemies(A2, Other)},
    {Else, Angry, Point, "{A1}, your manager can't help you win!", "Hold on. Where have you put your manager?",
        Yay(Speaker), Needs(HasOther), RiskTurn(A2, A1), Enemies(A2, A1)},

    {If(OtherWrestles), Angry, "{other} has matches of {other.his} own to lose.", "Must you ask {other.him} to lose yours as well?", Cheer(Speaker)},
    {Else, If(HasOther), Angry, "{other} couldn't wrestle, so {other.he} tried", "managing. Now there are two things {other.he} can't do!", Cheer(Speaker)},
    {Else, Angry, "A bad wrestler, a worse manager, and now", "not even here! I learned all this for nothing.", Cheer(Speaker)},

    {A1, A2, If(HasOther), Neutral, "You've misunderstood, {A2}. {other}", "isn't here to help me win...", Murmur},
    {Else, Neutral, "There's nobody in my corner, {A2}.", "I don't need any help to win...", Murmur},

    {If(HasOther), Neutral, "...{other.he} likes to see me hurt people, so I gave", "{other.him} a seat at ringside. Do fall that way!", Excite, Friends(A1, Other)},
    {Else, Neutral, "...I only like somebody to watch when I hurt", "people. Row one will have to do!", Excite},
}, {.other = FirstOf<ManagerOf(A1), PartnerOf(A1)>}},

// Criticize partner
{254, {
    {A2, A1, If(HasOther), Angry, Point, "You're only brave behind {other}! I know", "{other.his} back better than I know your face.",
        Yay(Speaker), Needs(HasOther), RiskTurn(A2, A1), Friends(A1, Other), Enemies(A2, A1), Enemies(A2, Other)},
    {Else, Angry, Point, "You're only brave behind... who's your partner?", "There's a gap in my script.",
        Yay(Speaker), Needs(HasOther), RiskTurn(A2, A1), Enemies(A2, A1)},

    {Angry, Point, "Every pair has a weak link, {A1}, and it's", "you! I'll pull until I hear it go.", Cheer(Speaker)},

    {A1, A2, If(WithHisPartner), Neutral, "No. {other} lets me go first, {A2},", "and {other.he} has a good reason for it...", Murmur},
    {If(InTeams), Else, Neutral, "I have nobody to hide behind, {A2}.", "They always let me go first, for a reason...", Murmur},
    {If(HasOther), Else, Angry, "Can you see {other} in this ring? There's", "only me tonight. Come and pull!", Excite},
    {Else, Angry, "I have no partner, {A2}. There's only me.", "Come and pull!", Excite},

    {If(WithHisPartner), Angry, "...{other.he} holds back out of pity! Once I've", "finished, you'll have had enough for two.", Excite},
    {If(InTeams), Else, Angry, "...it's pity! Once I've finished with you,", "you'll have had enough for two.", Excite},
}, {.other = FirstOf<PartnerOf(A1), ManagerOf(A1)>}},

// Relish handicap
{255, {
    {A1, "At last it's official: I'm worth twice as much", "as anybody else! I had asked for three times.", Cheer(Speaker), Needs(MayBeAgainstTwo), RiskTurn(A1, A2), Enemies(A1, A2)},
    {A1, A2, Angry, Gesture(187), "A handicap match! There's the proof: I'm as good", "as two of you. I want both your wages, too!", Laugh(Speaker)},
    {A2, A1, Angry, Point, "Two of us, {A1}: that's twice the pain,", "and you won't have to share it with anybody!", Excite},
}},

// Audience participation
{256, {
    {A3, Neutral, "All week the fans have voted for the match", "that they want to see tonight. They chose...", Murmur},
    {Docile, "{A1} vs {A2}", "{*match}", Excite},
    {Neutral, "What a coincidence! That's what we'd prepared.", "The posters were printed a month ago.", Laugh},
    {A3, First, Docile, "Is it your first match of this kind? Then I'll", "explain the rules. One of us should know them.", Excite(Speaker)},
    {A3, Second, Neutral, Announce, "{*aim}", "{*rules}", Yay(Speaker)},
    {A2, A1, Angry, "Those rules suit me! The fans must want you", "to suffer, {A1}. I only voted forty times.", Yay(Speaker)},
    {A1, A2, Angry, Point, "Such rules were the last hope, {A2}!", "They've seen your matches without them.", Laugh(Speaker)},
}, {.words = {
    {"match", WhatWasVotedFor},
    {"aim", [](const Talk& talk) { return DescribeRules(talk.game, 1); }},
    {"rules", [](const Talk& talk) { return DescribeRules(talk.game, 2); }},
}}},

// Misogyny: whoever begins with it makes a fool of himself
{257, {
    {A2, A1, Angry, "The ring is no place for a woman! Go home", "before somebody gets hurt. Possibly me.", Yay(Speaker), Needs(IsWoman<A1>), RiskTurn(A2, A1), Enemies(A2, A1)},
    {Angry, Point, "Haven't you got any dishes to wash? Mine have", "been waiting since my mother moved out!", Cheer(Speaker)},
    {A1, A2, If(IsNoWoman<A1>), Angry, "You can't have met many women, {A2}!", "I'm not one, and you still haven't noticed.", Laugh},
    {If(IsWoman<A2>), Else, Angry, "You're a woman yourself, {A2}! Did nobody", "dare to interrupt you and say so?", Laugh},
    {Else, Angry, "You haven't met many women, {A2}!", "One of them would have told you when to stop.", Laugh},
    {Angry, Point, "Somebody will cry after this match, and it's", "you! Bring a towel. You can iron it yourself.", Excite},
}},

// Femme fatale
{258, {
    {A2, A1, If(IsWoman<A2>), Angry, "Nervous, {A1}, so close to a woman?", "Relax! It took me a week to look this dangerous.",
        Laugh(Speaker), Needs(IsWoman<A2>), RiskTurn(A2, A1), Enemies(A2, A1)},
    {Else, Angry, "Nervous, {A1}? Is that because you're so", "close to a woman? I was told to ask.",
        Laugh(Speaker), Needs(IsWoman<A2>), RiskTurn(A2, A1), Enemies(A2, A1)},
    {Angry, Point, "I'll begin with a slap. That's only to wake you", "up, so that you don't miss the rest!", Cheer(Speaker)},
    {A1, A2, If(IsNoWoman<A2>), Docile, PushAway, "I'd feel bad about fighting a woman, {A2}.", "With you I feel fine, thank you.", Yay(Speaker)},
    {If(IsWoman<A1>), Else, Docile, PushAway, "I don't like to fight a woman, {A2}.", "I know what we can do.", Yay(Speaker)},
    {Else, Docile, PushAway, "I feel bad about fighting a woman, {A2}.", "All I ever learned was to hold doors open.", Yay(Speaker)},
    {A2, A1, Angry, "Then don't fight! Just stand there while I", "beat you. Nobody will tell the difference.", Murmur},
}},

// Queen of the ring
{259, {
    {A2, A1, If(IsWoman<A2>), Angry, Beckon, "{A1}, there's only one queen in", "{A2.fed}, and you may look at her!",
        Cheer(Speaker), Needs(IsWoman<A2>), RiskTurn(A2, A1), Enemies(A2, A1)},
    {Else, Angry, Beckon, "{A1}, there's only one queen in", "{A2.fed}! She's out. I mind the crown.",
        Cheer(Speaker), Needs(IsWoman<A2>), RiskTurn(A2, A1), Enemies(A2, A1)},
    {Angry, "You sweat, you carry your own bags, and you say", "hello to the ring crew. I have people for that!", Laugh},
    {A1, A2, Point, "I only hear fear, {A2}. The next time you", "buy a crown, take the price tag off!", Yay(Speaker)},
    {Angry, "I'll cut you down to size, Your Majesty! Then", "you can rule the floor. It's yours all night.", Excite},
}},

// Shoot fight
{260, {
    {A2, A1, Point, "You think you've won a fight when you've held", "somebody down for three seconds? That's a nap!", Yay(Speaker), RiskTurn(A2, A1), Enemies(A2, A1)},
    {Angry, "In a real fight there's nothing to count.", "The loser is still there when they sweep up!", Excite},
    {Angry, "Only one of us will walk out of here unhurt.", "I've ordered a taxi, and an ambulance for you.", Cheer(Speaker)},
    {A1, A2, Angry, Point, "That count was mercy, {A2}! It told me", "when to stop. Tonight nobody will tell me.", Excite},
    End(IgnorePins),
}},

// Play by the rules
{261, {
    {A2, A1, Angry, Point, "You're no wrestler! A wrestler knows holds.", "You only know where they keep the chairs.", Murmur(Speaker), RiskTurn(A2, A1), Enemies(A2, A1)},
    {Angry, "A brute like you wins with weapons and broken", "tables. Furniture shops close when you come!", Cheer(Speaker)},
    {A1, A2, Angry, "I turn this ring into a battlefield! Can you", "cope with that, or do you need a form for it?", Yay(Speaker)},
    {A2, A1, Angry, Point, "It's you who won't cope! Tonight we go by my", "rules, and you can't even queue for a bus.", Cheer(Speaker)},
    End(MakeStrict),
}},

// Hardcore heaven
{262, {
    {A2, A1, Angry, Point, "Only the rules protect you, {A1}!", "You wear them like a helmet.", Yay(Speaker), RiskTurn(A2, A1), Enemies(A2, A1)},
    {Angry, "You've never won without a referee's help.", "I hear you know all their birthdays.", Laugh(Speaker)},
    {Angry, "Tonight there are no rules to save you! That page", "is missing. I know, because I tore it out.", Excite},
    {A1, A2, Gesture(138), "It's true, referees like to hold my hand.", "They hold it up, {A2}. After I've won.", Laugh(Speaker)},
    {Angry, Point, "And you won't need a referee after this match!", "You'll need the two with the stretcher.", Cheer(Speaker)},
    End(MakeHardcore),
}},

// Steel cage
{263, {
    {A2, A1, Angry, Gesture(189), "Steel on all four sides! You can't run away.", "I've paced it out: you'd only run into me.", Excite, Needs(InCage), RiskTurn(A2, A1), Enemies(A2, A1)},
    {Angry, "{A1}, you won't leave here in one piece!", "This cage has gaps. I'll use them all.", Cheer(Speaker)},
    {A1, A2, Angry, "Did you ask who ordered the cage, {A2}?", "I did! You're the one who can't get out.", Cheer(Speaker)},
}},

// Empty arena: nobody is there to make a sound
{264, {
    {A2, A1, Angry, "Nobody's here, {A1}! You live on applause.", "Tonight you'll go to bed hungry.", Needs(BeforeNobody), RiskTurn(A2, A1), Enemies(A2, A1)},
    {Angry, "There are no fans to cheer you on. There's only", "me, and I didn't come to clap. I came to hit you!"},
    {A1, A2, "I'll still be the centre of attention! When", "you scream, {A2}, half the town will come."},
}},

// Out of the shadows
{265, {
    {A2, A1, Angry, Point, "{A1}, I'm tired of being compared to you!", "Even my barber asks me how you are.", Yay(Speaker), RiskTurn(A2, A1), Enemies(A2, A1)},
    {Angry, "I was always the better one of us. It just", "never came up while you were talking!", Cheer(Speaker)},
    {Angry, "I won't stand in your shadow any longer! It's", "cold in there, and nobody takes my picture.", Yay(Speaker)},
    {A1, A2, Angry, "I can help you with that shadow, {A2}!", "Once I've knocked you out, it's dark everywhere.", Excite},
}},

// Deadweight
{266, {
    {A2, A1, Angry, Point, "{A1}, I've carried you long enough!", "My back has sent you a bill.", Cheer(Speaker), RiskTurn(A2, A1), Enemies(A2, A1)},
    {Angry, "It made me strong, I admit. But nobody gets", "to the top with so much luggage!", Yay(Speaker)},
    {Angry, "Now I'm free, and I've stopped giving to", "charity. From today you lose at your own expense!", Laugh(Speaker)},
    {A1, A2, Angry, "Dead weight? You held on to me for years,", "{A2}, and you called it lifting!", Excite},
}},

// Blame for loss
{267, {
    {A2, A1, Angry, Point, "{A1}, you've embarrassed me on television", "for the last time!", Yay(Speaker), RiskTurn(A2, A1), Enemies(A2, A1)},
    {Angry, "I could forgive the defeat. What I can't", "forgive is the bonus that went with it!", Cheer(Speaker)},
    {Angry, Point, "I half believe you betrayed me. It would be", "the only harm you ever did to anybody!", Laugh(Speaker)},
    {A1, A2, Angry, "{A2}, I don't regret that we lost.", "I regret that there ever was a 'we'!", YesChant(Speaker)},
    {Angry, "But if you say I cost you that match, then", "watch me. I'm about to cost you this one!", Excite},
}},

};
