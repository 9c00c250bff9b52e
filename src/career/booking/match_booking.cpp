/*
 * Chooses the kind of match and its gimmick for a date. Each of the two starts with a roll of its
 * own, and low numbers pick something unusual. The first choice then passes through a chain of
 * adjustments for the show, the house, the opponent, the crowd and the partner, where a later step
 * may replace an earlier result. At the end a gimmick that doesn't fit is dropped, not drawn
 * again. With date 0 there is no show or named opponent to consider.
 */
#include <string>

#include "career/booking/booking.h"
#include "career/booking/booking_steps.h"
#include "career/career.h"
#include "career/dates.h"
#include "career/titles.h"
#include "characters/hair.h"
#include "characters/relationships.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/trace.h"
#include "match/gimmick_ids.h"

namespace {

/// A choice in the making. One roll decides most of it: the lower, the more special.
struct Choice {
    int date, show, opponent;  ///< 0 when nobody is named
    // The roll lies between 0 and range, both included, so a wider range makes the low numbers
    // rarer.
    int range, roll;
};

// The player's enemy has to be the named opponent; 0 on both sides doesn't count.
bool IsFeudNight(const GameState& game, int opponent) {
    return Wrestles(game) && opponent > 0 && opponent == game.characters[game.gamChar].charRelationship[Relation::Enemy];
}

/// Large shows and old enemies are worth something special, a training ground isn't.
Choice Begin(GameState& game, int date, int usualRange) {
    Choice choice{date, ShowOf(game, date), BookedOpponent(game, date), usualRange, 0};
    // From 14, the school goes to 28 and a large show to 7. Rolls 0 to 5 then come up 6 times in
    // 29 or 6 in 8, instead of 6 in 15. A large show at the school is back at 14.
    if (game.fed == Fed::School) choice.range *= 2;
    if (date > 0 && (choice.show >= Show::PayPerView || IsFeudNight(game, choice.opponent))) choice.range /= 2;
    choice.roll = Rnd(game, 0, choice.range);
    return choice;
}

bool MeetsShooters(const GameState& game, const Choice& choice) {
    return game.fed == Fed::IronWill || (Wrestles(game) && choice.opponent > 0 && game.characters[choice.opponent].charFed == Fed::IronWill);
}

bool IsChampionInvolved(const GameState& game, const Choice& choice) {
    return HoldsTitle(game, game.gamChar) || HoldsTitle(game, choice.opponent);
}

/// Whoever has a partner often fights beside him.
bool CallsPartner(GameState& game, const Choice& choice) {
    const int partner = game.characters[game.gamChar].charRelationship[Relation::Partner];
    // The coin is tossed last, so no random number is spent when there is no partner to call.
    // Match and gimmick each toss anew.
    return choice.date > 0 && Wrestles(game) && partner > 0 && partner != choice.opponent && game.random.OneIn(2);
}

// ---- What kind of match ----

int DrawPreset(GameState& game, const Choice& choice) {
    int preset = Preset::OneOnOne;
    // Rolls 0 to 3 may give anything from Confrontation to the last preset; the steps after this
    // change only rolls 4 and 5 between houses.
    if (choice.roll <= 3) preset = Rnd(game, Preset::Confrontation, Preset::last);
    if (choice.roll == 4) preset = Preset::TagTeam;
    if (choice.show != Show::InterPromotional) return preset;
    // A champion keeps the plain tag team of roll 4, others may also get the larger team matches.
    if (choice.roll == 4 && !HoldsTitle(game, game.gamChar)) preset = Rnd(game, Preset::TagTeam, Preset::War);
    return choice.roll == 5 ? Rnd(game, Preset::BestOfThree, Preset::LastLaugh) : preset;
}

/// Some houses have a taste of their own.
int SuitHouse(GameState& game, const Choice& choice, int preset) {
    if (game.fed == Fed::Hollywood && choice.roll == 4) preset = Rnd(game, Preset::LastManStanding, Preset::FistFight);
    if (game.fed == Fed::Hollywood && choice.roll == 5) preset = Preset::FurnitureSmash;
    // This stands after the Hollywood lines, so an opponent from Iron Will brings his own kind of
    // match there too.
    if (MeetsShooters(game, choice) && choice.roll == 4) preset = Rnd(game, Preset::Submission, Preset::ShootFight);
    if (MeetsShooters(game, choice) && choice.roll == 5) preset = Preset::ShootFight;
    return preset;
}

/// One house begins its year with a countdown and ends it with teams.
int FollowTradition(const GameState& game, const Choice& choice, int preset) {
    // The show four weeks later must be a pay-per-view as well, otherwise the tradition is passed
    // over.
    const bool isLarge = Wrestles(game) && choice.show == Show::PayPerView && ShowOf(game, choice.date + 4) == Show::PayPerView;
    if (!isLarge || game.fed != Fed::Liberty) return preset;
    if (GetMonth(choice.date) == Month::January) return Preset::CountdownBattleRoyal;
    return GetMonth(choice.date) == Month::November ? int(Preset::TagElimination) : preset;
}

// ---- What is special about it ----

int DrawCage(GameState& game) {
    if (game.fed == Fed::Crown && game.random.OneIn(2)) return Gimmick::BarbedWire;
    if (game.fed == Fed::Crane && game.random.OneIn(2)) return Rnd(game, Gimmick::BarbedWire, Gimmick::ExplodingWire);
    // Also the result for Crown and Crane when their coin fails.
    return Gimmick::SteelCage;
}

int DrawGimmick(GameState& game, const Choice& choice) {
    if (choice.roll <= 1) return Rnd(game, Gimmick::Hardcore, Gimmick::lastDrawn);
    if (choice.roll == 2) return Gimmick::Hardcore;
    if (choice.roll == 3) return DrawCage(game);
    // When the coin fails, roll 4 falls through to the last line and gives no gimmick.
    if (choice.roll == 4 && game.random.OneIn(2)) return Rnd(game, Gimmick::FurnitureTheme, Gimmick::FullTheme);
    return choice.roll == 5 ? Rnd(game, Gimmick::TagTeam, Gimmick::Team) : int(Gimmick::None);
}

int SuitShowAndHouse(GameState& game, const Choice& choice, int preset, int gimmick) {
    const int roll = choice.roll;
    const bool sendsTeams = choice.show == Show::InterPromotional && !HoldsTitle(game, game.gamChar);
    // Later blocks win over this one. Roll 6 at an inter-promotional show in Hollywood is first a
    // team gimmick, then EmptyArena, and against an Iron Will opponent finally NoRing.
    if (sendsTeams && roll >= 5 && roll <= 7) gimmick = Rnd(game, Gimmick::TagTeam, Gimmick::Team);
    if (game.fed == Fed::Hollywood) {
        if (roll == 6) gimmick = Gimmick::EmptyArena;
        if (roll == 7) gimmick = Gimmick::Backstage;
        if (roll == 8) gimmick = Gimmick::NoRing;
    }
    // Either condition is enough to go on: a shoot fight gets these rings in any house.
    if (!MeetsShooters(game, choice) && preset != Preset::ShootFight) return gimmick;
    switch (roll) {
        case 5: return Gimmick::BarbedWire;
        case 6: return Gimmick::NoRing;
        case 7: return Rnd(game, Gimmick::RopelessRing, Gimmick::RopelessCage);
        case 8: return Gimmick::RopelessCage;
        default: return gimmick;
    }
}

/// Many people in the ring are often decided in another way; for two that is a match of its own.
int SuitCrowd(GameState& game, const Choice& choice, int preset, int gimmick) {
    // Outside the crowd presets a gimmick from Fisticuffs to FirstBlood is taken away; other
    // gimmicks pass unchanged.
    if (preset < Preset::TagElimination || preset > Preset::CountdownElimination) return gimmick >= Gimmick::Fisticuffs && gimmick <= Gimmick::FirstBlood ? int(Gimmick::None) : gimmick;
    if (gimmick != Gimmick::None) return gimmick;
    // A fresh roll, as the first one has already led to no gimmick here. Starting at -2 favours
    // Iron Will: with a range of 24, 4 results of 27 are at most 1, elsewhere 2 of 25.
    const int roll = Rnd(game, game.fed == Fed::IronWill ? -2 : 0, choice.range);
    if (roll <= 1) return Rnd(game, Gimmick::Fisticuffs, Gimmick::FirstBlood);
    return roll == 2 ? int(Gimmick::FurnitureSmash) : int(Gimmick::None);
}

int SuitPreset(GameState& game, const Choice& choice, int preset, int gimmick) {
    if (preset == Preset::FurnitureSmash && gimmick == Gimmick::None && game.random.OneIn(2)) gimmick = Gimmick::FurnitureTheme;
    // Presets from Handicap to War already have sides, so the partner needs no gimmick to take
    // part.
    const bool lacksTeams = preset < Preset::Handicap || preset > Preset::War;
    if (lacksTeams && gimmick == Gimmick::None && CallsPartner(game, choice)) {
        gimmick = Rnd(game, Gimmick::TagTeam, Gimmick::Team);
        Trace(game, "Ensuring team match through AssignGimmick()");
    }
    // These two presets dictate their ring, so they are settled last and override whatever was
    // drawn.
    if (preset == Preset::EscapeToVictory) return Gimmick::SteelCage;
    return preset == Preset::SumoContest ? int(Gimmick::RopelessRing) : gimmick;
}

// ---- What cannot be ----

/// Hair needs hair, and only enemies drive each other out.
bool SuitsOpponents(const GameState& game, const Choice& choice, int gimmick) {
    // Without a named opponent there is nobody to compare, and anything passes.
    if (!Wrestles(game) || choice.opponent == 0) return true;
    if (gimmick == Gimmick::LoserLeaves) return FindRivalry(game, game.gamChar, choice.opponent, 0);
    return gimmick != Gimmick::HairVsHair || (!IsBald(game.characters[game.gamChar]) && !IsBald(game.characters[choice.opponent]));
}

bool SuitsFormat(int preset, int gimmick) {
    // Battle royals can't take place in any of these three cages.
    const bool caged = gimmick == Gimmick::SteelCage || gimmick == Gimmick::LockedCell || gimmick == Gimmick::RopelessCage;
    if (caged && (preset == Preset::BattleRoyal || preset == Preset::CountdownBattleRoyal)) return false;
    constexpr int hasItsTeams[] = {Preset::Training, Preset::OneOnOne, Preset::Handicap, Preset::TagTeam, Preset::TagElimination, Preset::SimultaneousTag, Preset::War,
                                   Preset::Elimination, Preset::CountdownBattleRoyal, Preset::CountdownElimination};
    // A team gimmick is refused where the preset is listed as settling the sides itself.
    return (gimmick != Gimmick::TagTeam && gimmick != Gimmick::Team) || FindInArray(hasItsTeams, preset) == 0;
}

bool IsPossible(const GameState& game, const Choice& choice, int preset, int gimmick) {
    // These are never left standing from the draw. AssignGimmick may still set NonTitle, because
    // it does so after this test.
    constexpr int arrangedByHand[] = {Gimmick::GuestReferee, Gimmick::MysteryGuest, Gimmick::NonTitle, Gimmick::GuestManager};
    constexpr int tooHarsh[] = {Gimmick::SteelCage, Gimmick::LockedCell, Gimmick::LoserLeaves, Gimmick::TortureChamber, Gimmick::RopelessCage, Gimmick::BarbedWire};
    if (FindInArray(arrangedByHand, gimmick) || (game.fed == Fed::School && FindInArray(tooHarsh, gimmick))) return false;
    // Both gimmicks depend on the lighting, so they are ruled out when that option is 0.
    if ((gimmick == Gimmick::Blackout || gimmick == Gimmick::Disco) && game.optLighting == 0) return false;
    return SuitsFormat(preset, gimmick) && SuitsOpponents(game, choice, gimmick);
}

/// A title is not at stake every week.
bool SparesTitle(GameState& game, const Choice& choice) {
    // One time in three, and the number is drawn only when a title is involved in a taping with a
    // named opponent.
    return Wrestles(game) && choice.show == Show::Taping && choice.opponent > 0 && IsChampionInvolved(game, choice) && Rnd(game, 0, 2) == 0;
}

}  // namespace

int AssignMatch(GameState& game, int date) {
    const Choice choice = Begin(game, date, 14);
    // Read from the inside out: the draw, the taste of the house, then the tradition, which has
    // the last word of the three.
    int preset = FollowTradition(game, choice, SuitHouse(game, choice, DrawPreset(game, choice)));
    // Escaping needs a steel cage, which the school doesn't allow. This stands before the crowd
    // test so that a champion is taken out of the battle royal as well.
    if (preset == Preset::EscapeToVictory && game.fed == Fed::School) preset = Preset::BattleRoyal;
    const bool isCrowd = preset >= Preset::BattleRoyal && preset <= Preset::CountdownElimination;
    // With a champion in a career match, the crowd is reduced to one against one, which a called
    // partner may then turn into a tag team.
    if (isCrowd && Wrestles(game) && IsChampionInvolved(game, choice)) preset = Preset::OneOnOne;
    if (CallsPartner(game, choice)) {
        Trace(game, "Ensuring team match through AssignMatch()");
        if (preset == Preset::OneOnOne) preset = Preset::TagTeam;
        if (preset == Preset::Elimination) preset = Preset::SimultaneousTag;
    }
    Trace(game, "Assigned match " + std::to_string(preset));
    return preset;
}

int AssignGimmick(GameState& game, int date, int match) {
    const Choice choice = Begin(game, date, 24);
    int gimmick = SuitShowAndHouse(game, choice, match, DrawGimmick(game, choice));
    // The crowd is asked first, so that the demands of the preset can overrule its result.
    gimmick = SuitPreset(game, choice, match, SuitCrowd(game, choice, match, gimmick));
    if (!IsPossible(game, choice, match, gimmick)) gimmick = Gimmick::None;
    // This must follow the test above, which would throw NonTitle out. It applies also when an
    // impossible gimmick has just been dropped.
    if (gimmick == Gimmick::None && SparesTitle(game, choice)) gimmick = Gimmick::NonTitle;
    Trace(game, "Assigned gimmick " + std::to_string(gimmick));
    return gimmick;
}
