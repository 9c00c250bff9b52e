#include "characters/appearance.h"
#include "promos/script.h"

namespace {

/// Before the talk the player's own looks were copied to the editor's working copy, and he wears his partner's.
void KeepOwnCostume(const Talk& talk) {
    CopyCostumes(talk.game, 0, talk.Char(Player));
    CopyCostumes(talk.game, talk.Char(Player), talk.Char(Visitor));
}
void RiskInsult(const Talk& talk) {
    constexpr int insultCostume = 248;
    const Deed insult = Book(insultCostume, nextShow);
    if (talk.game.random.OneIn(2)) insult.act(talk, insult);
}

}  // namespace

const Scenes recruits117{

// The partner's costume. The words are given, but for the thanks.
{117, {
    {Visitor, Player, Neutral, "Hey, {player}, we're supposed to be a team", "but nobody would know it to look at us!"},
    {Docile, "Why don't you wear the same costume as me?", "We'd present more of a united front that way!"},

    IfYes("Yes, let's both wear this costume!"),
    {Docile, "Now they'll have to take us seriously!", "Or at least they'll have to look twice.", Lock(Player, EditLock::Costumes), Attitude(Player, 1), Happiness(Visitor, 1), RiskInsult},

    IfNo("No, I prefer my own costume."),
    {Angry, "Alright, I suppose I could wear your costume.", "At least one of us should be a team player...", KeepOwnCostume, Attitude(Player, -1), Happiness(Visitor, -1)},
}},

};
