/*
 * Plays a move through the game's own PlayerCycle and turns its ticks into fault lines or a sheet
 * of pictures. SetUp must come first, then Begin for holds or BeginBlow for strikes, then Play,
 * which copies the limbs of the bodies after each recorded tick. PrintFaults hands these copies to
 * FindFaults through Seen; ShootMove fills game.players again with one set of bodies for each tick
 * and lays the copies over them with Place. Both change the GameState they are given, down to the
 * characters' stats.
 */
#include "move_film.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdio>
#include <vector>

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/figure/faces.h"
#include "bodies/figure/loading.h"
#include "bodies/figure/rendering.h"
#include "bodies/player_cycle.h"
#include "characters/dressing.h"
#include "core/helpers.h"
#include "move_faults.h"
#include "moves/move_ids.h"
#include "moves/moves.h"
#include "moves/strikes/strike.h"

namespace {

constexpr int limbs = 13;
constexpr double middleX = 725, placeY = 300, apart = 50;

/// How one body was drawn in one frame.
struct Drawn {
    struct Limb { int frame, depth; Stand stand; };
    std::array<Limb, limbs + 1> limb;
    int pose, dir, anim;
};
struct Tick {
    std::string text;
    bool blow;
    std::vector<Drawn> body;
};

Drawn Copy(const GameState& game, const PlayerRecord& body) {
    Drawn drawn{{}, body.pAnimFrame, body.pDir, body.pAnim};
    for (int limb = 1; limb <= limbs; ++limb) {
        const Picture& picture = *body.pLimb[limb];
        // Takes the Stand part of the picture by value, and the depth from the entity, where it is
        // kept apart. The copy has to outlast the body, since ShootMove empties game.players
        // before it draws.
        drawn.limb[limb] = {picture.frame, game.unsortedEntities[body.pLimbID[limb]].displayZ, picture};
    }
    return drawn;
}

// ---- The play ----

int CharacterOf(const MoveFilm& film, int who) {
    constexpr int third = 5;
    return who == 1 ? film.grappler : who == 2 ? film.victim : third;
}

void SetUp(GameState& game, const MoveFilm& film) {
    game.screen = Screen::Match;
    game.matchState = 1;
    game.optLabels = game.optShadows = 0;
    game.random = Random(static_cast<std::uint64_t>(film.seed));
    game.players.SetCount(film.cast == Cast::Two ? 2 : 3);
    game.no_plays = game.no_wrestlers = game.players.Count();
    ResetDepth(game);
    for (PlayerRecord& body : game.players) {
        // LoadPlayer gets only the id, so the character and his stats are set before it.
        body.pChar = CharacterOf(film, body.id);
        for (int& stat : game.characters[body.pChar].charStat.values) stat = 80;
        LoadPlayer(game, body.id);
        body.pActive = Active::TakesPart;
        body.pDir = body.id == 1 ? film.dir : -film.dir;
        // Needs pDir from the line above. With dir 1 the first body stands at 725 - 25 = 700 and
        // the second at 750; a third shares the second's place.
        body.pX = body.pOldX = body.pTX = middleX - body.pDir * apart / 2;
        body.pY = body.pOldY = body.pGround = body.pZ = placeY;
        body.pTY = placeY - game.optOffsetY;
        body.pHP = 1000;
    }
}

/// Moves that are chosen at a lying man's legs; the others at his head.
bool BeginsAtLegs(int move) {
    constexpr int atLegs[] = {Anim::DragUpByFeet, Anim::Sharpshooter, Anim::ElevatedCrab, Anim::Figure4Leglock, Anim::LegStretch, Anim::AnkleLock,
                              Anim::Surfboard, Anim::BostonCrab, Anim::HalfCrab, Anim::Slingshot, Anim::GroinStomp, Anim::GroinKick};
    return FindInArray(atLegs, move) != 0;
}

struct Hold { int grappler, victim; bool faceToFace = true; };

/// The lock-up, or the hold on the ground out of which the move is chosen. Some are those of the man underneath.
Hold Before(int move) {
    constexpr int rollThrough = 438;
    if (!Anim::GroundGrapple.Has(move)) return {36, 37};
    if (move == Anim::FrontFaceLock) return {107, 106};
    if (move == rollThrough) return {585, 584};
    return BeginsAtLegs(move) ? Hold{106, 107} : Hold{103, 105, false};
}

void Begin(GameState& game, const MoveFilm& film) {
    PlayerRecord &grappler = game.players[1], &victim = game.players[2];
    const bool ground = Anim::GroundGrapple.Has(film.move);
    const Hold hold = Before(film.move);
    ShowPose(grappler, hold.grappler, 1);
    ShowPose(victim, hold.victim, 1);
    if (!hold.faceToFace) victim.pDir = grappler.pDir;
    for (PlayerRecord& body : game.players) {
        RenderFrame(game, body);
        body.pRunUp = film.running ? 1 : 0;  // as long as they hold each other
    }
    ChangeAnim(grappler, ground ? Anim::ReachLying : Anim::LockUp);
    ExecuteMove(game, grappler, victim, film.move, 0);
    // With two there is no third body to touch. Otherwise his number, 3, goes to the grappler for
    // Partner and to the victim for SecondVictim.
    if (film.cast == Cast::Two) return;
    ChangeAnim(game.players[3], Anim::Held);
    (film.cast == Cast::Partner ? grappler : victim).pGrappleAssist = 3;
}

// ---- Blows ----

constexpr Range blows{1001, 1399};
bool FromTheKnees(int move) { return move == Attack::RearElbow || move == Attack::MuleKick; }

// The px from the striker to the victim, counted along film.dir. A distance asked for wins; after
// that the first case that fits is taken, so a dive begins at 130 even when running. Below 0 the
// victim is behind him.
double UsualWay(const MoveFilm& film) {
    if (film.apart != 0) return film.apart;
    if (Anim::Flight.Has(film.move)) return 130;
    if (Anim::Crush.Has(film.move)) return 45;
    if (FromTheKnees(film.move)) return -55;
    return film.running ? 150 : 80;
}

void Wait(PlayerRecord& body, Target target) {
    constexpr int afterAll = 1000;
    // One row for each Target, in the order of the enum, whose value is the index: Lies is 3 and
    // gives OnBack with pose 54.
    const struct { int anim, pose; } waits[] = {{Anim::Stance, 1}, {Anim::Groggy, 10}, {Anim::AllFours, 79}, {Anim::OnBack, 54}, {Anim::FaceDown, 56}};
    const auto& [anim, pose] = waits[static_cast<int>(target)];
    ChangeAnim(body, anim);
    ShowPose(body, pose, 1);
    if (anim != Anim::Stance) body.pDT = afterAll;
}

/// Onto a post, from which he dives.
void ClimbUp(GameState& game, PlayerRecord& diver, int dive) {
    constexpr int height = 70, flying = 5;  // slot of attacks
    CharacterRecord& person = game.characters[diver.pChar];
    // Both lists get the dive before Dive begins, since ChangeAnim is not told which dive is
    // meant.
    person.charAttack[flying] = person.charCrush[flying] = dive;
    diver.pPlatform = Platform::BackLeftPost;
    diver.pPlatformZ = diver.pGround;
    diver.pY -= height;
    ChangeAnim(diver, Anim::Perched);
    ChangeAnim(diver, Anim::Dive);
}

/// The first one strikes, the other is in his way.
void BeginBlow(GameState& game, const MoveFilm& film) {
    PlayerRecord &striker = game.players[1], &victim = game.players[2];
    const bool down = film.kneeling || film.move == Attack::RearElbow;
    // MuleKick starts on all fours whatever film.kneeling says; RearElbow starts kneeling even if
    // that is not asked for.
    Wait(striker, film.move == Attack::MuleKick ? Target::OnAllFours : down ? Target::Kneels : Target::Stands);
    Wait(victim, film.target);
    victim.pX = victim.pTX = striker.pX + film.dir * UsualWay(film);
    victim.pStagger = victim.pX;
    // Turns him towards the striker by where he really stands. With dir 1 and RearElbow he is 55
    // px behind, at the smaller x, and so looks the same way as the striker, at his back.
    victim.pDir = victim.pX > striker.pX ? -1 : 1;
    striker.pFoc = 2;
    victim.pFoc = 1;
    victim.pControl = Control::Buttons;  // and nobody presses one
    striker.pRunUp = film.running ? 3 : 0;
    if (film.weapon > 0) {
        game.no_weaps = 1;
        game.weapons.SetCount(1);
        game.weapons[1].weapType = film.weapon;
        game.weapons[1].weapHolder = striker.pHolding = 1;
    }
    for (PlayerRecord& body : game.players) RenderFrame(game, body);
    if (Anim::Flight.Has(film.move)) ClimbUp(game, striker, film.move);
    else ChangeAnim(striker, film.move);
}

std::vector<Tick> Play(GameState& game, const MoveFilm& film) {
    constexpr int special = 1000;
    const bool blow = blows.Has(film.move);
    const int afterwards = blow ? 12 : 5;
    std::vector<Tick> ticks;
    int free = 0;
    // Ticks before film.from are played as well, since the later ones grow out of them; they are
    // only left out of the list.
    for (int frame = 0; frame <= film.to; ++frame) {
        const PlayerRecord &grappler = game.players[1], &victim = game.players[2];
        // Read before PlayerCycle changes them: the caption names the tick that was played, and
        // the victim's old health and animation show what it did to him.
        const int move = grappler.pAnim, tick = grappler.pAnimTim;
        const double health = victim.pHealth;
        const int before = victim.pAnim;
        for (PlayerRecord& body : game.players) {
            body.pSpecial = film.move >= Anim::Crush.first && body.id == 2 ? 0 : special;  // nobody counters or spoils the move; who is down stays down
            body.pTX = blow && body.id == 1 && blows.Has(body.pAnim) ? game.players[2].pX : body.pX;  // nor steers it
        }
        PlayerCycle(game, CycleFor::Frame);
        if (frame < film.from) continue;
        std::string text = std::to_string(tick) + "  " + std::to_string(grappler.pAnimFrame) + "/" + std::to_string(victim.pAnimFrame);
        if (move != film.move) text = std::to_string(move) + ": " + text;
        // Only a loss of more than 50 health in one tick counts as the blow.
        const bool hurt = victim.pHealth < health - 50;
        if (hurt) text += " !";
        if (victim.pAnim != before) text += " >" + std::to_string(victim.pAnim);
        ticks.push_back({text, hurt, {}});
        for (const PlayerRecord& body : game.players) ticks.back().body.push_back(Copy(game, body));
        // Counts the ticks in which the first body is free again. With 5 afterwards the sixth such
        // tick is still kept and then ends the film; for blows it is the thirteenth. The count is
        // not set back if he takes hold again.
        if (grappler.pGrappling == 0 && grappler.pAnim < Anim::ReachStanding && ++free > afterwards) break;
    }
    return ticks;
}

// ---- The sheet ----

struct Cell { double x, feet, zoom; };

/// How far they have left the middle of their cell, beyond what has room there.
double Wandered(const Tick& tick) {
    // Each side has 85 px of room, and only what sticks out counts: a limb 100 px to the right
    // gives 15, one 120 px to the left gives -35. With both in one tick the sum is -20.
    constexpr double room = 85;
    double left = 0, right = 0;
    for (const Drawn& body : tick.body)
        for (int limb = 1; limb <= limbs; ++limb) {
            const double x = body.limb[limb].stand.x - middleX;
            left = std::min(left, x + room);
            right = std::max(right, x - room);
        }
    return left + right;
}

void Place(GameState& game, PlayerRecord& body, const Drawn& drawn, const Cell& cell) {
    body.pDir = drawn.dir;
    ShowPose(body, drawn.pose, 1);
    // The game's own rendering comes first, for it lays out the limbs anew; the recorded frames
    // and places then go over it and would be lost the other way round. The face is not recorded
    // and is worked out here afresh.
    RenderFrame(game, body);
    FacialExpressions(game, body);
    for (int limb = 1; limb <= limbs; ++limb) {
        const Drawn::Limb& from = drawn.limb[limb];
        Picture& picture = *body.pLimb[limb];
        picture.frame = from.frame;
        static_cast<Stand&>(picture) = from.stand;
        // The copied Stand still has its place on the played stage. At zoom 0.5 a limb 40 px right
        // of middleX lands 20 px right of cell.x.
        picture.x = cell.x + (from.stand.x - middleX) * cell.zoom;
        picture.y = cell.feet + (from.stand.y - placeY) * cell.zoom;
        picture.scaleX *= cell.zoom;
        picture.scaleY *= cell.zoom;
        game.unsortedEntities[body.pLimbID[limb]].displayZ = from.depth;
    }
}

}  // namespace

SeenBody Seen(const Drawn& drawn) {
    constexpr int backOfHead = 1;
    SeenBody seen{{}, drawn.dir, {}, drawn.limb[Slot::Head].frame == backOfHead};
    for (int limb = 1; limb <= limbs; ++limb) {
        const Drawn::Limb& from = drawn.limb[limb];
        // Moves the origin to the mat, so that y 0 is where FindFaults expects it. The scale turns
        // into percent, 0.95 into 95.
        seen.figure[limb] = {from.stand.x - middleX, from.stand.y - placeY, from.stand.turn, 100 * from.stand.scaleY};
        seen.depth[limb] = from.depth;
    }
    return seen;
}

void PrintFaults(GameState& game, MoveFilm film, const std::vector<int>& moves) {
    for (int move : moves) {
        film.move = move;
        SetUp(game, film);
        Begin(game, film);
        std::vector<SeenTick> seen;
        // The first two bodies become holder and held; a third is played but not judged.
        for (const Tick& tick : Play(game, film)) seen.push_back({tick.text, tick.blow, Seen(tick.body[0]), Seen(tick.body[1])});
        for (const std::string& fault : FindFaults(seen)) std::printf("%d  %s\n", move, fault.c_str());
        game.players.SetCount(0);
    }
}

bool ShootMove(GameState& game, Sheet& sheet, const MoveFilm& film, const std::string& file) {
    constexpr double cellWidth = 250, caption = 14;
    const double cellHeight = Anim::Flight.Has(film.move) ? 310 : 230;  // a man over another's head fits, or one who leaps off a post
    SetUp(game, film);
    if (blows.Has(film.move)) BeginBlow(game, film);
    else Begin(game, film);
    const std::vector<Tick> ticks = Play(game, film);

    const int count = static_cast<int>(ticks.size());
    double zoom = film.zoom;
    int columns = film.columns;
    const auto rowHeight = [&] { return cellHeight * zoom + caption; };
    // Shrinks by 3 % at a time until the rows fit the height and the columns the width, or zoom is
    // down to 0.1. Columns asked for stay; otherwise they are found anew for each zoom. On a stage
    // 1000 px wide, zoom 1 gives 4 columns, and 10 ticks make (10 + 3) / 4 = 3 rows. The 1.001
    // leaves room for rounding.
    for (; zoom > 0.1; zoom *= 0.97) {
        if (film.columns == 0) columns = std::max(1, static_cast<int>(game.screenWidth / (cellWidth * zoom)));
        if ((count + columns - 1) / columns * rowHeight() <= game.screenHeight && columns * cellWidth * zoom <= game.screenWidth * 1.001) break;
    }
    game.screen = Screen::Match;
    ResetDepth(game);
    // The played bodies go before the sheet's own are made; from here on the copies in ticks tell
    // how they looked.
    game.players.SetCount(0);
    const int cast = static_cast<int>(ticks.front().body.size());
    game.players.SetCount(cast * count);
    game.teams.SetCount(cast * count);  // each is a side of his own
    game.no_plays = game.no_wrestlers = cast * count;
    for (int i = 0; i < count; ++i) {
        const Tick& tick = ticks[i];
        const double x = (i % columns + 0.5) * game.screenWidth / columns;
        // Wandered brings the bodies back into their cell, with the feet 8 px above the lower edge
        // of the row. With 4 columns, i = 5 goes to the second column of the second row.
        const Cell cell{x - Wandered(tick) * zoom, (i / columns + 1) * rowHeight() - 8, zoom};
        if (i % columns == 0) sheet.Floor(cell.feet);
        for (int who = 1; who <= cast; ++who) {
            // The bodies of a tick are neighbours in the list: with a cast of 2, i = 3 uses 7 and
            // 8.
            PlayerRecord& body = game.players[cast * i + who];
            body.pChar = CharacterOf(film, who);
            LoadPlayer(game, body.id);
            DressAnew(game, body, body.pChar, CostumeKind::Wrestling);
            Place(game, body, tick.body[who - 1], cell);
        }
        // Uses x and not cell.x, so the captions stay in line when the bodies are shifted.
        sheet.Write(tick.text, x, cell.feet - rowHeight() + caption, 0xFFAD19);
    }
    // Has to wait until Place has set the depths of the last body.
    DepthSorting(game);
    game.PreparePictures();
    return game.SaveScreenshot(file);
}
