/*
 * Closes a show and sets up the matches of a night against another house. EndShow writes the
 * score, attendance and place into this week's calendar entry and, except on inter-promotional
 * nights, moves the house's popularity. PrepareContest picks the round by gamSegments, chooses a
 * star and an opponent for him, and hands both to CastMatch.
 */
#include "career/show_end.h"

#include "career/booking/booking.h"
#include "career/booking/booking_steps.h"
#include "career/career.h"
#include "career/show_card.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/gimmick_ids.h"
#include "match/match_rules.h"
#include "promos/speech_ids.h"

namespace {

constexpr int allStars = 10;

FederationRecord& House(GameState& game) { return game.feds[PlayersHouse(game)]; }

/// A good house cannot be made in one night, nor ruined.
void MovePopularity(GameState& game, int score, int stars) {
    FederationRecord& house = House(game);
    house.fedOldPop = house.fedPop;
    int target = 50 + score / 100;
    // A full rating cannot pull a house down: a score of 4250 aims at 92, but a house at 95 keeps
    // 95.
    if (stars == allStars) target = std::max(target, house.fedPop);
    target = std::min(target, 99);
    // One step, plus one for a show ranked above a taping and one for a gap over 10. At popularity
    // 70 a taping scoring 3200 aims at 82, so two steps lead to 72. A step is 0 once the target is
    // reached, so it is never overshot.
    const int steps = 1 + (game.gamSchedule[game.gamDate] > Show::Taping) + (std::abs(house.fedPop - target) > 10);
    for (int step = 0; step < steps; ++step) house.fedPop += (house.fedPop < target) - (house.fedPop > target);
}

// ---- Nights against another house ----

struct Contest {
    int preset, title;
};
constexpr Contest contests[] = {{Preset::OneOnOne, Title::Inter}, {Preset::TagTeam, Title::TagOne}, {Preset::OneOnOne, Title::World}};

/// While the champion is away somebody else speaks for the house.
int ChooseStar(GameState& game, int title) {
    const FederationRecord& house = House(game);
    // A vacant title holds 0 or less, which must not be used as an index.
    const int champion = house.fedChamp[title];
    if (champion > 0 && game.characters[champion].charVacant == 0) return champion;
    return TakeWhoIsLeft(game, {.house = house.id, .joinsCast = false, .staysInHouse = true});
}

/// The player takes part on the side of his own house.
void GiveControl(GameState& game) {
    if (game.optControl <= 0) return;
    for (int slot = 1; slot <= game.no_wrestlers; ++slot) {
        // Only the first wrestler of the house gets the control. This reads the filled slots, so
        // it has to follow CastMatch.
        if (game.characters[game.players[slot].pChar].charFed != House(game).id) continue;
        game.matchPlayer = slot;
        game.players[slot].pControl = game.optControl;
        return;
    }
}

}  // namespace

// The calendar keeps the raw score, while the caller gets the stars.
int EndShow(GameState& game) {
    const int score = GetShowScore(game), stars = GetShowRating(score);
    game.gamResult[game.gamDate] = score;
    game.gamDraw[game.gamDate] = game.gamAttendance;
    game.gamCity[game.gamDate] = game.gamArena[1];
    if (game.gamSchedule[game.gamDate] != Show::InterPromotional) MovePopularity(game, score, stars);
    return stars;
}

void PrepareContest(GameState& game) {
    const Contest& contest = contests[std::clamp(game.gamSegments, 0, 2)];
    // The tag round keeps its own preset even for this house.
    const bool shoots = House(game).id == Fed::IronWill && contest.preset == Preset::OneOnOne;
    const int star = ChooseStar(game, contest.title);
    GetMatchRules(game, shoots ? int(Preset::ShootFight) : contest.preset);
    game.matchLegit = 1;
    AddGimmick(game, 0);
    if (shoots) AddGimmick(game, Gimmick::RopelessCage);
    CastMatch(game, star, AssignOpponent(game, star, game.gamDate, BookingTask::MainOpponent));
    game.matchStartPromo = SpeechId::InterPromotional;
    GiveControl(game);
}
