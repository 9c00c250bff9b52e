/*
 * Now and then lets a legal man say something to the legal man he is facing. Whisper draws one
 * number, finds the row of the subjects table that covers it and calls its function, which looks
 * at the match and returns a line from Says. An empty text means that the subject doesn't fit, and
 * then nothing is said; no other subject is tried. Some functions use the same number again to
 * choose between their lines.
 */
#include "match/whispers.h"

#include <cctype>

#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "bodies/figure/faces.h"
#include "bodies/injuries.h"
#include "bodies/viability.h"
#include "career/dates.h"
#include "career/ratings.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/computer/computer_steps.h"
#include "match/officials/legal_men.h"
#include "match/whispers_table.h"
#include "moves/hits.h"
#include "moves/move_names.h"
#include "ui/formatting.h"

namespace {

/// Who speaks to whom, and the number that was drawn.
struct Talk {
    // References into the players, so a Talk is good for one call only and mustn't be stored.
    const PlayerRecord& he;
    const PlayerRecord& focus;
    int roll;
};
using Text = std::string;

const CharacterRecord& PersonOf(const GameState& game, const PlayerRecord& body) { return game.characters[body.pChar]; }

// ---- The match ----

Text OfUpperHand(GameState& game, const Talk& talk) {
    // The roll itself picks the line, so this row of the table must cover no more than 0 to 2, the
    // three entries of each array. Equal health says nothing.
    if (game.entClose != 0 || talk.he.pHealth == talk.focus.pHealth) return "";
    return (talk.he.pHealth < talk.focus.pHealth ? Says::losing : Says::winning)[talk.roll];
}

Text OfRoles(GameState& game, const Talk& talk) {
    const int own = PersonOf(game, talk.he).charHeel;
    if (game.entChemistry != 0 || own == PersonOf(game, talk.focus).charHeel) return "";
    const bool face = own == Alignment::Face;
    if (game.random.OneIn(2)) return face ? Says::needsHeel : Says::needsFace;
    return face ? Says::playHeel : Says::playFace;
}

Text OfClock(GameState& game, const Talk& talk) {
    // With a limit of 10 this is minute 9. The last minute shuts out the other two lines, even
    // where it has none of its own to offer.
    const bool lastMinute = game.matchTimeLim > 0 && game.matchMins == game.matchTimeLim - 1;
    if (lastMinute) return game.matchTeams >= Teams::Individuals ? Says::lastMinute : "";
    if (game.matchType == Aim::MostFalls || game.matchType == Aim::LastFall) return "";
    const int bored = game.entBoreTim;
    // Roll 4 speaks from entBoreTim on, roll 5 from twice that: with 8, from minutes 8 and 16.
    if (talk.roll == 4) return game.matchMins >= bored ? Says::timeIsShort : "";
    return game.matchMins >= 2 * bored ? Says::goHome : "";
}

Text OfViolence(GameState& game, const Talk& talk) {
    if (!IsTooHardcore(game)) return "";
    return talk.roll == 6 ? Says::toneDown : Says::tooHardcore;
}

Text OfNextMove(GameState& game, const Talk& talk) {
    // The move may come from the list of either man. A slot without a name ends in silence rather
    // than in a lone question mark.
    const PlayerRecord& whose = game.random.OneIn(2) ? talk.he : talk.focus;
    const Text name = MoveName(PersonOf(game, whose).charMove[Rnd(game, 1, 12)]);
    return name.empty() ? "" : name + "?";
}

// Two ratings share a band: 1 and 2 give entry 0, 5 and 6 entry 2, 9 and 10 entry 4. The rating
// mustn't go above 10, as there are five entries. Before optLength minutes nobody judges.
Text Verdict(const GameState& game, const Says::Line (&bands)[5]) {
    if (game.matchMins < game.optLength) return "";
    return bands[(GetMatchRating(game.entTotal) - 1) / 2];
}
Text OfMatch(GameState& game, const Talk&) { return Verdict(game, Says::match); }
Text OfCrowd(GameState& game, const Talk&) { return game.arenaCrowd > 0 ? Verdict(game, Says::crowd) : ""; }

// ---- Their condition ----

Text OfRest(GameState& game, const Talk& talk) {
    // The other man comes first: if both have been down for longer than optLieTim, the speaker
    // asks about him and not for his own minute.
    if (talk.focus.pDT > game.optLieTim) return Says::areYouAllRight;
    return talk.he.pDT > game.optLieTim ? Says::giveMeMinute : "";
}

Text OfInjury(GameState&, const Talk& talk) {
    return talk.he.pInjured > 0 ? Text(Says::hurt) + textInjury[talk.he.pInjured] + "!" : "";
}

Text OfBlood(GameState&, const Talk& talk) { return talk.he.pBlood > 0 ? Says::bleeding : ""; }

Text OfHatred(GameState& game, const Talk& talk) {
    // Enmity is looked up in the record of one man and needn't be mutual. The coin below decides
    // whose record counts, and the other one isn't tried if that fails.
    const auto hates = [&](const PlayerRecord& one, const PlayerRecord& other) { return PersonOf(game, one).charRelationship[Relation::RealEnemy] == other.pChar; };
    if (game.random.OneIn(2)) return hates(talk.he, talk.focus) ? Says::insult : "";
    return hates(talk.focus, talk.he) ? Says::hate : "";
}

Text OfStrength(GameState& game, const Talk& talk) {
    // The threshold grows with the length of the match: with optLength 10 he complains below a
    // health of 1000.
    if (talk.he.pHealth >= 100 * game.optLength) return "";
    return game.random.OneIn(2) ? Says::spent : Says::exhausted;
}

Text OfSenses(GameState&, const Talk& talk) {
    if (talk.roll == 18) return talk.he.pBlind > 0 ? Says::blind : "";
    return talk.he.pDizzy > 0 ? Says::dizzy : "";
}

// ---- Things ----

/// "a hammer", "an explosive", but "thumbtacks" and "money".
Text WithArticle(const WeaponRecord& weapon) {
    Text name = KindOf(weapon).weapName;
    // The cast to unsigned char is needed because tolower is undefined for negative values, which
    // a plain char may hold.
    for (char& letter : name) letter = static_cast<char>(std::tolower(static_cast<unsigned char>(letter)));
    // A word that is its own plural takes no article. This is tested on the lowercase name, the
    // form in which it is spoken.
    if (Pluralize(name) == name) return name;
    return (Text("aeiou").find(name.front()) == Text::npos ? "a " : "an ") + name;
}

// Needs at least one weapon, since the draw starts at 1; OfWeapon checks no_weaps first. AnyItem
// relies on OfItem in the same way.
const WeaponRecord& AnyWeapon(GameState& game) { return game.weapons[Rnd(game, 1, game.no_weaps)]; }
Text NameOf(const ItemRecord& item) { return KindOf(item).iName; }
Text AnyItem(GameState& game) { return NameOf(game.items[Rnd(game, 1, game.no_items)]); }

// With his set the speaker talks of his own hands, otherwise of the other man's. Empty hands lead
// to a wish or a tip about a weapon drawn from all of them, wherever it lies.
Text OfWeapon(GameState& game, const Talk& talk, bool his) {
    if (game.no_weaps == 0) return "";
    if (his && talk.he.pHolding > 0) return Says::gotWeapon + WithArticle(game.weapons[talk.he.pHolding]) + "!";
    if (!his && talk.focus.pHolding > 0) return Says::loseWeapon;
    return (his ? Says::needWeapon : Says::useWeapon) + WithArticle(AnyWeapon(game)) + "!";
}

// Works like OfWeapon, but the lines bring their own "the", so the name is added without
// WithArticle.
Text OfItem(GameState& game, const Talk& talk, bool his) {
    if (game.no_items == 0) return "";
    if (his && talk.he.pCarrying > 0) return Says::gotItem + NameOf(game.items[talk.he.pCarrying]) + "!";
    if (!his && talk.focus.pCarrying > 0) return Says::putItemDown;
    return (his ? Says::needItem : Says::getItem) + AnyItem(game) + "!";
}

Text OfThings(GameState& game, const Talk& talk) {
    // 0 and 1 are weapons, 2 and 3 items, the even one his own and the odd one the other's. Under
    // hardcore rules the draw ends at 3; otherwise 4 to 6 say nothing.
    const int about = Rnd(game, 0, game.matchRules == Rules::Hardcore ? 3 : 6);
    if (about <= 1) return OfWeapon(game, talk, about == 0);
    return about <= 3 ? OfItem(game, talk, about == 2) : "";
}

// ---- Places ----

Text OfCage(GameState& game, const Talk& talk) {
    // Where matchSmashes is set, this roll talks of things instead, whether there is a cage or
    // not.
    if (game.matchSmashes > 0) return OfThings(game, talk);
    if (game.arenaCage == 0) return "";
    return IsOnCage(talk.focus) ? Says::offCage : Says::climbCage;
}

Text OfRing(GameState& game, const Talk& talk) {
    // With a cage, or with count-outs beyond Slow, nobody is sent in or out. The call to leave
    // needs a further draw of 0 out of 0 to 10, so it is much rarer than the call to come back.
    if (game.arenaRing == 0 || game.arenaCage > 0 || game.matchCountOuts > CountOuts::Slow) return "";
    if (!InsideRing(game, talk.focus)) return Says::backInRing;
    return Rnd(game, 0, 10) == 0 ? Says::leaveRing : "";
}

Text OfPosts(GameState& game, const Talk& talk) {
    const bool may = game.arenaRing > 0 && game.arenaRopes != Ropes::None && OnFloorOrApron(talk.focus);
    return may && Rnd(game, 0, 10) == 0 ? Says::upTop : "";
}

Text OfPartners(GameState& game, const Talk& talk) {
    return game.matchTeams == Teams::Tag && game.teams[talk.focus.pTeam].teamSize > 1 ? Says::tagOut : "";
}

// ---- The finish ----

Text OfFinish(GameState& game, const Talk&) {
    if (game.matchMins < game.entBoreTim) return "";
    return game.random.OneIn(2) ? Says::youShouldWin : Says::letMeWin;
}

Text OfElimination(GameState& game, const Talk&) {
    if (game.matchType != Aim::Elimination || game.no_wrestlers <= 2 || game.matchMins < game.optLength) return "";
    return game.random.OneIn(2) ? Says::eliminateMe : Says::youHaveToGo;
}

Text OfFalls(GameState& game, const Talk& talk) {
    // A tie counts as his own need: at 2 to 1 he tells the other that he needs a fall, at 1 to 1
    // he asks for one himself.
    if (!Aim::SeveralFalls.Has(game.matchType) || game.entClose != 0) return "";
    return talk.he.pFalls > talk.focus.pFalls ? Says::youNeedFall : Says::iNeedFall;
}

Text OfLying(GameState& game, const Talk& talk) {
    const PlayerRecord& focus = talk.focus;
    // The other man has to be down but free: in no hold from either side, and not pinning anybody.
    const bool left = focus.pGrappling == 0 && focus.pGrappler == 0 && focus.pPinning == 0 && focus.pDT > 0;
    return left && AttackViable(game, focus) >= Reach::HandsAndKnees ? Says::getUp : "";
}

// ---- Whatever comes to mind ----

/// Somebody who is here without a part in the match.
Text OfGuest(const GameState& game) {
    // The slots run wrestlers, referees, managers, then guests. With 2, 1 and 1 of them the first
    // guest is in slot 5, and there is none if no_plays is 4. Further guests are never mentioned.
    const int slot = game.no_wrestlers + game.no_refs + game.no_managers + 1;
    if (slot > game.no_plays) return "";
    const PlayerRecord& guest = game.players[slot];
    const Text& name = PersonOf(game, guest).charName;
    return guest.pActive == 0 ? name + Says::isBackstage : Says::whyIsHere + name + Says::here;
}

// Makes a draw of its own, as the roll that led here is a single number. 1 and 2 have no line and
// stay silent.
Text OfAnything(GameState& game, const Talk& talk) {
    const int about = Rnd(game, 0, 10);
    switch (about) {
        case 0: return PersonOf(game, talk.focus).charHeel == Alignment::Heel ? Says::windUpFans : Says::playToCrowd;
        case 3: return game.arenaCrowd > 0 && game.optSigns > 0 ? Says::seenSign : "";
        case 4: return CareerAge(game, PersonOf(game, talk.he).id) > CareerAge(game, PersonOf(game, talk.focus).id) ? Says::followMe : Says::leadMatch;
        case 5: return Says::hearMe;
        case 6: return Says::bumpReferee;
        case 7: case 8: case 9: return Says::jokes[about - 7];
        case 10: return OfGuest(game);
        default: return "";
    }
}

// Named because Whisper needs it too: the name of a move is passed on with 50 instead of 100.
constexpr int nextMove = 8;
// The ranges mustn't overlap, because Whisper goes on through the table after it has spoken and
// would speak twice. Numbers in no row, such as 9, 16 and 29 to 99, are silence; a new subject can
// take one of them.
constexpr struct { Range rolls; Text (*line)(GameState&, const Talk&); } subjects[] = {
    {{0, 2}, OfUpperHand}, {3, OfRoles},       {{4, 5}, OfClock}, {{6, 7}, OfViolence}, {nextMove, OfNextMove}, {10, OfMatch},    {11, OfRest},
    {12, OfInjury},        {13, OfBlood},      {14, OfHatred},    {15, OfCrowd},        {17, OfStrength},       {{18, 19}, OfSenses}, {20, OfThings},
    {21, OfCage},          {22, OfRing},       {23, OfPosts},     {24, OfPartners},     {25, OfFinish},         {26, OfElimination},  {27, OfFalls},
    {28, OfLying},         {100, OfAnything},
};

bool MaySpeak(const GameState& game, const PlayerRecord& body) {
    // The focus is checked before it is used as an index, so the order of these conditions
    // matters.
    return game.matchState > 0 && MayWhisper(game, body) && body.pFoc > 0 && LegalMan(game, body) &&
           LegalMan(game, game.players[body.pFoc]);
}

int Rarity(const GameState& game, const PlayerRecord& focus) {
    // A tag match counts as if two were fighting. Four in a free match make 24000, and 48000 if
    // the focus is driven by the computer, so somebody who isn't hears twice as much.
    const int rarity = game.matchTeams == Teams::Tag ? 12000 : 6000 * CountFighters(game);
    return focus.pControl == Control::Computer ? 2 * rarity : rarity;
}

}  // namespace

void Whisper(GameState& game, PlayerRecord& body) {
    if (!MaySpeak(game, body)) return;
    const PlayerRecord& focus = game.players[body.pFoc];
    const int roll = Rnd(game, 0, Rarity(game, focus));
    // Nearly every call ends here: out of 0 to 12000 only 0 to 100 go on to the table.
    if (roll > 100) return;
    for (const auto& [rolls, line] : subjects) {
        if (!rolls.Has(roll)) continue;
        const Text text = line(game, {body, focus, roll});
        if (text.empty()) return;
        Whisper(body, text, roll == nextMove ? 50 : 100);
    }
}
