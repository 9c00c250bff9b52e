#include "arena/camera.h"

#include "arena/arena_building.h"
#include "arena/ring_shake.h"
#include "bodies/anim.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/officials/legal_men.h"

namespace {

constexpr int entranceCorner = 100;  // the target that shows the upper left corner of the world

// ---- Whom it follows ----

/// Who is out, or has lost his controller, leaves the picture to a friend who still fights; 0 without one.
int FightingFriend(const GameState& game) {
    const PlayerRecord& player = game.players[game.matchPlayer];
    if (player.pControl > 0 && player.pEliminated == 0) return 0;
    for (const PlayerRecord& other : game.players)
        if (other.pControl > 0 && LegalMan(game, other)) return other.id;
    return 0;
}

/// In a tag match the man in the ring stands for a player who waits outside.
int HumanFocus(const GameState& game) {
    const PlayerRecord& human = game.players[game.matchPlayer];
    const int legal = game.teams[human.pTeam].teamLegal;
    const bool waits = game.matchState > 0 && game.matchTeams == Teams::Tag && legal > 0 && legal != human.id && human.pChaosTim <= 0;
    return waits ? legal : human.id;
}

int ComputerFocus(GameState& game) {
    int focus = game.camFoc;
    if (game.matchState > 0)
        for (int tries = 0; tries < 100 && !LegalMan(game, game.players[focus]); ++tries) focus = Rnd(game, 1, game.no_wrestlers);
    return game.matchState < 0 && game.matchWinner > 0 ? game.matchWinner : focus;
}

bool EntranceRuns(const GameState& game) { return game.matchEnter > 0 && (game.matchState == 0 || game.players[game.matchEnter].pActive < Active::Arrived); }

void ChooseFocus(GameState& game) {
    if (game.matchPromo > 0) game.camFoc = game.promoFoc;
    else if (EntranceRuns(game)) game.camFoc = game.matchEnter;
    else if (const int other = FightingFriend(game); other > 0) game.camFoc = other;
    else if (game.matchPlayer > 0 && game.players[game.matchPlayer].pControl > 0) game.camFoc = HumanFocus(game);
    else game.camFoc = ComputerFocus(game);
    if (game.camTempTim <= 0) return;
    game.camTempTim -= 1;
    game.camFoc = game.camTempFoc;
}

/// Several players share the picture.
struct Humans {
    int count = 0, x = 0, ground = 0;
};

Humans FindHumans(const GameState& game) {
    Humans humans;
    const bool shared = game.optMultiplayer > 0 && game.matchState > 0 && game.matchEnter == 0 && game.matchPromo == 0 && game.camTempTim <= 0;
    if (!shared) return humans;
    for (const PlayerRecord& body : game.players) {
        if (body.pControl <= 0 || body.pActive <= 0 || (!LegalMan(game, body) && body.pChaosTim <= 0)) continue;
        humans.count += 1;
        humans.x = Whole(humans.x + body.pX);
        humans.ground = Whole(humans.ground + body.pGround);
    }
    if (humans.count > 0) humans.x /= humans.count, humans.ground /= humans.count;
    return humans;
}

/// On high places the floor line is followed, so that the picture does not jump with him.
double HeightOf(const PlayerRecord& body) {
    const bool post = Platform::Posts.Has(body.pPlatform);
    return body.pPlatform > Platform::Items || post || body.pAnim == Anim::DismountPlatform ? body.pGround : body.pY;
}

void AimCamera(GameState& game) {
    const Humans humans = FindHumans(game);
    const PlayerRecord& focus = game.players[game.camFoc];
    const bool shared = humans.count >= 2;
    if (!shared && focus.pActive <= 0) {
        game.camTX = game.camTY = entranceCorner;
        return;
    }
    const double x = shared ? humans.x : focus.pX, height = shared ? humans.ground : HeightOf(focus);
    game.camTX = Whole(game.screenWidth / 2.0 - x);
    game.camTY = Whole(game.screenHeight / 2.0 - (height - 85));
}

// ---- How it moves ----

int SpeedFor(int distance, double pace, int most) { return std::min(std::max(Whole(distance / pace), 1), most); }

/// The world always covers the screen; where it is narrower its right edge stays at the screen's.
int Glide(int from, int to, int speed, int least) {
    if (from < to) from += speed;
    if (from > to) from -= speed;
    return std::max(std::min(from, 0), least);
}

void Move(GameState& game) {
    constexpr int anySpeed = 100000;
    const bool beforeBell = game.matchState == 0;
    game.camSpeedX = SpeedFor(std::abs(game.camX - game.camTX), game.screenWidth / 30.0, beforeBell ? 12 : anySpeed);
    game.camSpeedY = SpeedFor(std::abs(game.camY - game.camTY), game.screenHeight / 45.0, beforeBell ? 5 : anySpeed);
    game.camX = Glide(game.camX, game.camTX, game.camSpeedX, game.screenWidth - game.arenaWidth);
    game.camY = Glide(game.camY, game.camTY, game.camSpeedY, game.screenHeight - game.arenaHeight);
}

/// Before people are drawn anew, blows are measured by the limbs as they were drawn last: these keep their places in the world.
void CarryLimbs(GameState& game, int x, int y) {
    if (x == 0 && y == 0) return;
    for (PlayerRecord& body : game.players)
        for (Clip& limb : body.pLimb.values)
            if (limb) limb->MoveTo(limb->x + x, limb->y + y);
}

}  // namespace

void ManageCamera(GameState& game) {
    ChooseFocus(game);
    AimCamera(game);
    const int x = game.camX, y = game.camY;
    Move(game);
    CarryLimbs(game, game.camX - x, game.camY - y);
    BounceRing(game);
    PlaceArena(game);
}

void ShowOnCamera(GameState& game, const PlayerRecord& body, int frames) {
    game.camTempFoc = body.id;
    game.camTempTim = frames;
}
