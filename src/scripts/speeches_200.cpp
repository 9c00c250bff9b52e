#include "match/match_descriptions.h"
#include "promos/script.h"

namespace {

/// Whoever left the business last.
int FindDeceased(const Talk& talk) {
    const FederationRecord& gone = talk.game.feds[Fed::Legends];
    return gone.fedSize > 0 ? gone.fedRoster[static_cast<std::size_t>(gone.fedSize)] : 0;
}
bool SomebodyDied(const Talk& talk) { return FindDeceased(talk) > 0; }

}  // namespace

const Scenes speeches200{

// The apology of somebody who has lost his thread
{200, {
    {Speaker, Angry, ScratchHead, "Er... what's my next line? Screw it! It was", "a stupid promo anyway! Just start the match..."},
}},

// Explain rules
{201, {
    {A1, First, Docile, Explain, "Before we start, I'll go through the rules.", "Then nobody can say that nobody told him.", YesChant(Speaker)},
    {A1, Second, Neutral, Announce, "{*aim}", "{*rules}", Yay(Speaker)},
    {A1, Docile, Point, "Is that clear? You're both nodding. Good!", "Ring the bell before one of you thinks.", Excite(Speaker)},
}, {.words = {
    {"aim", [](const Talk& talk) { return DescribeRules(talk.game, 1); }},
    {"rules", [](const Talk& talk) { return DescribeRules(talk.game, 2); }},
}}},

// Memorial tribute
{209, {
    {A1, Docile, "{other} has died. I still look for", "{other.him} in the corridor. Tonight is for {other.him}.", Applaud, Needs(SomebodyDied)},
    {A2, Docile, "{other} could throw you out of any ring,", "and was the first to help you back in.", YesChant},
    {A1, Docile, "What you give tonight goes to {other.his} family.", "I hope it's a comfort. {other.He} was one to us.", Murmur},
    {A2, A1, Docile, Point, "{other} is watching us, and never could", "sit through a dull match. Let's be worth it!", Excite},
}, {.other = FindDeceased}},

};
