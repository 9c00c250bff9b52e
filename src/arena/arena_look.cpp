/*
 * Draws the look of the next arena in layers, each free to overwrite the one before: a base look,
 * in a career a venue that suits the season, the federation's house style, and in a career the
 * dress of a special show. All layers write straight into the arena fields of the game state, so
 * their order decides which value lasts. A career then works out the attendance, empties the
 * stands if nobody comes, and saves eight of the fields so that the same look can be restored
 * later.
 */
#include "arena/arena_look.h"

#include "core/game_state.h"
#include "core/helpers.h"

namespace {

constexpr int gym = 2;  // the school's own backdrop
constexpr int summerHall = 6;

// Outside a career this gives 0 without reading the schedule, so the styles can compare it with a
// show in either mode.
int ShowOfWeek(const GameState& game) { return game.gamMode > Career::None ? game.gamSchedule[game.gamDate] : 0; }

// Gives every field of the look a value first, because some styles leave fields alone: StyleCrane
// never sets the canvas, and Liberty reads the ropes and canvas drawn here.
void DrawBaseLook(GameState& game) {
    game.arenaBackground = Rnd(game, 1, 14);
    game.arenaCrowd = Rnd(game, 1, 3);
    game.arenaEntrance = game.arenaRing = 1;
    game.arenaFilter = ArenaFilter::Normal;
    game.arenaRopes = game.random.OneIn(2) ? 1 : Rnd(game, 1, 11);
    game.arenaCanvas = game.random.OneIn(2) ? 1 : Rnd(game, 0, 6);
    game.arenaApron = Rnd(game, 1, 4);
    game.arenaMatting = Rnd(game, 1, 2);
    // Of five draws, 0 and 1 lay matting 4 or 5, 2 leaves the floor bare, and 3 and 4 keep the 1
    // or 2 drawn above.
    const int floor = Rnd(game, 0, 4);
    if (floor <= 1) game.arenaMatting = Rnd(game, 4, 5);
    if (floor == 2) game.arenaMatting = 0;
}

int DrawSmallVenue(GameState& game, int federation) {
    // The gym stands here twice, so it comes up two times in seven.
    constexpr int venues[] = {gym, gym, 7, 10, 11, 12, 13};
    int venue = venues[Rnd(game, 0, 6)];
    if (federation == Fed::Liberty) {
        if (Rnd(game, 0, 3) == 0) venue = 1;
        // The second roll can replace the first, so Liberty gets 8 in a quarter of the cases and a
        // forced 1 in three sixteenths.
        if (Rnd(game, 0, 3) == 0) venue = 8;
    }
    return venue;
}

int DrawLargeVenue(GameState& game) {
    const int draw = Rnd(game, 0, 4);
    if (draw <= 1) return 1;
    if (draw == 2) return 8;
    // The background still holds the base draw of 1 to 14 here, since DrawVenue assigns it only
    // after this returns.
    return draw == 3 ? Rnd(game, 3, 6) : game.arenaBackground;
}

// Weeks 9 to 40 count as summer. A 3 or 4 drawn in week 5 becomes 6, and a 6 drawn in week 20
// becomes 3 or 4.
int SuitSeason(GameState& game, int venue) {
    const bool winter = game.gamDate <= 8 || game.gamDate >= 41;
    if (winter && (venue == 3 || venue == 4)) return summerHall;
    return !winter && venue == summerHall ? Rnd(game, 3, 4) : venue;
}

void DrawVenue(GameState& game, int federation) {
    const bool small = ShowOfWeek(game) == Show::Taping || federation == Fed::School;
    game.arenaBackground = SuitSeason(game, small ? DrawSmallVenue(game, federation) : DrawLargeVenue(game));
}

/// A federation lays its own floor, where there is one at all.
void LayMatting(GameState& game, int matting) {
    // A matting of 0 means a bare floor and stays so, whatever the style asks for.
    if (game.arenaMatting > 0) game.arenaMatting = matting;
}

// ---- The house style of each federation ----

void StyleGlobal(GameState& game) {
    game.arenaCrowd = Rnd(game, 1, 2);
    game.arenaRopes = Rnd(game, 1, 4);
    game.arenaCanvas = Rnd(game, 0, 6);
    // Canvas 5 is folded into 4, which therefore comes up twice as often as the others.
    if (game.arenaCanvas == 5) game.arenaCanvas = 4;
    game.arenaApron = 6;
    LayMatting(game, Rnd(game, 1, 2));
}

void StyleLiberty(GameState& game) {
    game.arenaCrowd = Rnd(game, 1, 2);
    // Ropes of 1 from the base look survive; only the others are drawn anew.
    if (game.arenaRopes > 1) game.arenaRopes = Rnd(game, 2, 5);
    if (game.arenaCanvas != 1) game.arenaCanvas = 0;
    game.arenaApron = Rnd(game, 1, 3);
    if (game.random.OneIn(2)) game.arenaApron = 14;
    LayMatting(game, Rnd(game, 1, 2));
}

void StyleCrown(GameState& game) {
    if (game.arenaBackground == 3) game.arenaBackground = 9;
    game.arenaCrowd = Rnd(game, 1, 2);
    game.arenaRopes = Rnd(game, 1, 6);
    if (ShowOfWeek(game) == Show::PayPerView) game.arenaApron = 5, game.arenaRopes = 7;
    else game.arenaApron = Rnd(game, 1, 4);
    // This roll comes after the pay-per-view dress, so half of those shows get apron 12 but still
    // keep ropes 7.
    if (game.random.OneIn(2)) game.arenaApron = 12;
    LayMatting(game, game.random.OneIn(2) ? Rnd(game, 4, 5) : Rnd(game, 1, 2));
}

void StyleCrane(GameState& game) {
    game.arenaCrowd = 3;
    game.arenaRopes = Rnd(game, 2, 3);
    game.arenaApron = game.random.OneIn(2) ? 7 : 2;
    LayMatting(game, Rnd(game, 1, 2));
}

void StyleLakes(GameState& game) {
    // SuitSeason may have turned a summer 6 into 4; here it goes back to 6, while a 3 stays.
    if (game.arenaBackground == 4) game.arenaBackground = summerHall;
    game.arenaCrowd = Rnd(game, 1, 2);
    game.arenaRopes = game.random.OneIn(2) ? 4 : Rnd(game, 2, 3);
    game.arenaApron = game.random.OneIn(2) ? 4 : 2;
    if (game.random.OneIn(2)) game.arenaApron = 13;
    game.arenaCanvas = game.random.OneIn(2) ? 0 : 6;
    LayMatting(game, Rnd(game, 0, 2) == 0 ? 3 : 2);
}

void StyleDorada(GameState& game) {
    game.arenaCrowd = 3;
    game.arenaRopes = Rnd(game, 1, 11);
    game.arenaCanvas = Rnd(game, 0, 2) == 0 ? 0 : Rnd(game, 4, 6);
    game.arenaApron = Rnd(game, 1, 4);
    if (game.random.OneIn(2)) game.arenaApron = 15;
    LayMatting(game, Rnd(game, 0, 2) == 0 ? 5 : 2);
}

void StyleSchool(GameState& game) {
    const bool exhibition = game.gamMode == Career::None;
    // An exhibition has had no venue drawn, so without this the school would fight before a random
    // background.
    if (exhibition || ShowOfWeek(game) == Show::Taping) game.arenaBackground = gym;
    game.arenaCrowd = Rnd(game, 1, 2);
    game.arenaRopes = Rnd(game, 2, 3);
    game.arenaCanvas = game.random.OneIn(2) ? 0 : 4;
    game.arenaApron = exhibition || ShowOfWeek(game) == Show::PayPerView ? 8 : Rnd(game, 1, 2);
    LayMatting(game, Rnd(game, 0, 2) == 0 ? 5 : 2);
}

void StyleIronWill(GameState& game) {
    game.arenaCrowd = Rnd(game, 1, 3);
    game.arenaRopes = Rnd(game, 2, 4);
    game.arenaCanvas = Rnd(game, 0, 4);
    game.arenaApron = game.random.OneIn(2) ? 16 : 1;
    LayMatting(game, 1);
}

// The position is the federation's number, so the order must not change. A null entry, at 0 and 8,
// keeps the look as drawn so far.
constexpr void (*houseStyles[])(GameState&) = {nullptr, StyleGlobal, StyleLiberty, StyleCrown, StyleCrane, StyleLakes, StyleDorada, StyleSchool, nullptr, StyleIronWill};

// Must run after the house style, whose apron and ropes it replaces. The memorial show also lays
// matting 2 directly, past LayMatting, so it covers even a bare floor. Other shows change nothing.
void DressSpecialShow(GameState& game) {
    switch (ShowOfWeek(game)) {
        case Show::InterPromotional: game.arenaApron = 11, game.arenaRopes = 1; break;
        case Show::Charity: game.arenaApron = 10, game.arenaRopes = 8; break;
        case Show::Memorial:
            game.arenaRopes = 3;
            game.arenaCanvas = Rnd(game, 0, 6);
            game.arenaApron = 9;
            game.arenaMatting = 2;
            break;
    }
}

/// The look in the order in which a career keeps it.
std::array<int*, 8> Look(GameState& game) {
    // Entry 0 goes with gamArena[1] and so on to entry 7 with gamArena[8]. Reordering them would
    // load saved values into the wrong fields. The filter is not among them and so is not kept.
    return {&game.arenaBackground, &game.arenaCrowd, &game.arenaEntrance, &game.arenaRing, &game.arenaRopes, &game.arenaCanvas, &game.arenaApron, &game.arenaMatting};
}

}  // namespace

void GenerateArena(GameState& game, int federation) {
    const bool career = game.gamMode > Career::None;
    DrawBaseLook(game);
    if (career) DrawVenue(game, federation);
    // Numbers outside the table are clamped: below 0 gives the empty entry 0, above 9 the style of
    // entry 9.
    if (const auto style = houseStyles[std::clamp(federation, 0, 9)]) style(game);
    if (!career) return;
    DressSpecialShow(game);
    game.gamAttendance = GenerateAttendance(game, federation);
    // Comes after the styles, which all set a crowd, and before the save, so that the restored
    // arena is empty too.
    if (game.gamAttendance == 0) game.arenaCrowd = 0;
    SaveArena(game);
}

// Popularity counts from 40 upward. A federation at 80 with a champion at 90 gives draw 40 and
// star 50, so 40 * 50 * (90 / 20) = 9000 people. A Real() of 0.5 leaves that as it is, and a show
// above a taping makes it 13500.
int GenerateAttendance(GameState& game, int federation) {
    const FederationRecord &fed = game.feds[federation], &legends = game.feds[Fed::Legends];
    const auto popularity = [&](int character) { return game.characters[character].charStat[Stat::Popularity] - 40; };
    const int show = ShowOfWeek(game);
    int draw = fed.fedPop - 40, star = draw;
    // Without a world champion the federation's own draw counts twice.
    if (fed.fedChamp[Title::World] > 0) star = popularity(fed.fedChamp[Title::World]);
    // At a memorial show the last legend on the roster stands for both federation and champion.
    if (show == Show::Memorial && legends.fedSize > 0) draw = star = popularity(legends.fedRoster[legends.fedSize]);
    int people = Whole(draw * star * ((draw + star) / 20.0));
    people = Whole(people * (0.75 + game.random.Real() / 2));
    if (show > Show::Taping) people = Whole(people * 1.5);
    return federation == Fed::School && show == Show::Taping ? 0 : people;
}

void SaveArena(GameState& game) {
    const auto look = Look(game);
    for (int slot = 1; slot <= 8; ++slot) game.gamArena[slot] = *look[slot - 1];
}

// Writes through the pointers of Look into the live fields, so it brings back whatever SaveArena
// stored last.
void RestoreArena(GameState& game) {
    const auto look = Look(game);
    for (int slot = 1; slot <= 8; ++slot) *look[slot - 1] = game.gamArena[slot];
}
