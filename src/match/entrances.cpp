/*
 * Takes a person from waiting outside to taking part, one frame at a time. pActive is the stage
 * that the steps share: Waits, WalksIn, Arrived, then a count upwards to TakesPart. ManageEntrance
 * runs the steps in that order, and each tests the stage itself, so one whose moment has not come
 * does nothing. matchEnter names the man whose entrance is staged: his waiting team walks in with
 * him, but skipping, fading and ending hang on him alone.
 */
#include "match/entrances.h"

#include <algorithm>

#include "arena/camera.h"
#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/taunts.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "promos/happenings.h"
#include "ui/banner.h"

namespace {

// Compares with >= because CountIn goes on raising pActive past TakesPart for the legal man of a
// tag match.
bool Entered(const PlayerRecord& body) { return body.pActive >= Active::TakesPart; }
const CharacterRecord& Person(const GameState& game, const PlayerRecord& body) { return game.characters[body.pChar]; }

void Excite(GameState& game) { game.crowdVol = game.crowdTarget = 1; }

void StandAt(PlayerRecord& body, double x, double y) {
    body.pX = body.pOldX = x;
    body.pY = body.pOldY = body.pGround = y;
    ChangeAnim(body, Anim::Stance);
}

// ---- The music starts ----

std::string NameOnCaption(const GameState& game, const PlayerRecord& body) {
    constexpr int lastTest = 12;
    const std::string& name = Person(game, body).charName;
    if (game.matchTeams <= 0) return name;
    if (game.gamCard == 1 && game.gamSegment == lastTest && body.pTeam == 2) return "The Final Test";
    return game.no_wrestlers == 3 && body.pTeam == 1 ? name : name + "'s Team";
}

/// His team comes along, a little behind him.
void StepOut(GameState& game, const PlayerRecord& first, PlayerRecord& body) {
    const int x = game.enterX, y = game.enterY;
    if (body.id == first.id) StandAt(body, x - (body.pManager > 0 ? 0 : 20), y);
    else if (body.pRole == Role::Manager) StandAt(body, x - 30, y - 10);
    else {
        const int aside = Whole(game.random.Real() * 100 - 50);
        StandAt(body, x + aside, y - (5 + game.random.Below(10)));
    }
    body.pActive = Active::WalksIn;
    // ChooseLabel in labels.cpp shows the player's mark for as long as this runs, so he can find
    // himself.
    if (body.pControl > 0) game.matchControlTim = game.optMultiplayer > 0 ? 100 : 50;
}

bool IsCalled(const GameState& game, const PlayerRecord& body) {
    return body.id == game.matchEnter && game.matchEnterTim == 0 && body.pActive == Active::Waits && game.matchPromo == 0 && game.camX >= 0 && game.camY >= 0;
}

void BeginEntrance(GameState& game, PlayerRecord& body) {
    if (!IsCalled(game, body)) return;
    for (PlayerRecord& other : game.players)
        if (other.pTeam == body.pTeam && other.pActive == Active::Waits) StepOut(game, body, other);
    Pop(game, body.id, Crowd::Mixed, 1);  // where he waited nobody would have heard it
    Excite(game);
    PlayTheme(game, Person(game, body).charTheme, 0, game.optMusicVol / 100.0);
    if (game.matchState == 0) game.lightSetting = Person(game, body).charLight;
    PostMessage(game, NameOnCaption(game, body));
    AddTagline(game, body.pChar);
}

// ---- Those who come without being asked ----

bool AreTied(const GameState& game, int one, int other, int first, int last) {
    for (int tie = first; tie <= last; ++tie)
        if (game.characters[one].charRelationship[tie] == other || game.characters[other].charRelationship[tie] == one) return true;
    return false;
}

// Teams 1 and 2 swap, as 3 - 1 = 2. Any other number just gets a different one: 0 gives 1 and 5
// gives 6.
int OtherTeam(int team) { return team == 1 || team == 2 ? 3 - team : team + 1; }

/// A manager helps his own kind, but his friends first, and never his enemy.
void TakeSide(GameState& game, PlayerRecord& manager) {
    for (int slot = 1; slot <= game.no_wrestlers; ++slot) {
        const PlayerRecord& wrestler = game.players[slot];
        // For one wrestler the later test wins. A manager of the other kind facing team 1 gets
        // team 2, a friendly tie puts him back on 1, and an enemy tie sends him to 2 after all.
        const bool alike = Person(game, manager).charHeel == Person(game, wrestler).charHeel;
        manager.pTeam = alike ? wrestler.pTeam : OtherTeam(wrestler.pTeam);
        if (AreTied(game, manager.pChar, wrestler.pChar, Relation::Manager, Relation::Friend)) manager.pTeam = wrestler.pTeam;
        if (AreTied(game, manager.pChar, wrestler.pChar, Relation::Enemy, Relation::Enemy)) manager.pTeam = OtherTeam(wrestler.pTeam);
    }
}

void RiskRunIn(GameState& game, PlayerRecord& body) {
    const bool mayCome = game.matchState > 0 && game.gamTutorial == 0 && game.matchPromo == 0 && game.matchMins >= game.optLength && body.pActive == Active::Waits;
    // The draw comes last, so chance is asked only for a waiting manager or referee. Of 100000
    // numbers 0, 1 and 2 let him in, on each frame anew.
    if (!mayCome || (body.pRole != Role::Manager && body.pRole != Role::Referee) || game.random.Below(100000) > 2) return;
    body.pActive = Active::WalksIn;
    body.pChaosTim = 500;
    body.pHeat = 900;
    // A referee who runs in makes no_refs at least 1; at 0, PinCount in labels.cpp would go on
    // showing the count over the man who pins.
    if (body.pRole == Role::Manager) TakeSide(game, body);
    else game.no_refs = std::max(game.no_refs, 1);
}

// ---- He comes into the hall ----

bool IsInHall(const GameState& game, const PlayerRecord& body) {
    // StepOut puts nobody lower than enterY, so the 20 beyond it has to be walked before Arrive
    // acts.
    return body.pX > game.enterX && body.pX < game.arenaWidth - game.enterX && body.pY > game.enterY + 20 && body.pY < game.arenaHeight;
}

void Pose(GameState& game, PlayerRecord& body) {
    body.pTaunt = 30;
    body.pTauntFrame = LibTaunt(Person(game, body).charTaunt[TauntSlot::Entrance]);
}

/// Whoever sees nothing under his hat, or has no strength left, falls into the hall.
void Stumble(const GameState& game, PlayerRecord& body) {
    constexpr int blindfold = 23;
    // The blindfold takes his strength here, so that the next test catches him as well; from 300
    // with pDir 1 he staggers to 350.
    if (Person(game, body).charLimb[body.pCostume][Slot::Hat] == blindfold) body.pHP = 0;
    if (body.pHP <= 0) body.pStagger = body.pX + 50 * body.pDir;
}

/// Into the ring; a manager may also stay before it. Nobody can stand where its apron is.
void HeadForRing(GameState& game, PlayerRecord& body) {
    if (body.pControl != Control::Computer || game.arenaRing == 0) return;
    const int frontRopes = FrontRopes(game), beforeRing = FrontEdge(game) + 20;
    int feet = Rnd(game, BackRopes(game), body.pRole == Role::Manager ? game.arenaHeight : frontRopes);
    // A spot between the front ropes and 20 beyond the edge is pushed out: with ropes at 300 and
    // edge at 330, a draw of 310 becomes 350, while 400 stays. Only managers can draw so far.
    if (feet > frontRopes) feet = std::max(feet, beforeRing);
    body.pTX = Rnd(game, game.ringDimX[Ring::BackLeft], game.ringDimX[Ring::BackRight]);
    body.pTY = feet - game.optOffsetY;
    body.pAgenda = Agenda::Wander;
}

void AnnounceIntruder(GameState& game, const PlayerRecord& body) {
    if (game.matchState <= 0 || body.pRole != Role::Manager) return;
    PostMessage(game, Person(game, body).charName);
    AddTagline(game, body.pChar);
}

void Arrive(GameState& game, PlayerRecord& body) {
    if (body.pActive != Active::WalksIn || !IsInHall(game, body)) return;
    Pop(game, body.id, Crowd::Loud, 1);
    Excite(game);
    if (game.matchState > 0) game.entScore += 2 * body.pPop;
    ChangeAnim(body, Anim::Stance);
    if (game.matchState == 0) {
        if (body.pControl == Control::Computer) body.pAnimTim = -game.random.Below(20);
        // His own late start is added to the wait: a pAnimTim of -12 makes it 22 plus the draw.
        if (body.id != game.matchEnter) body.pSatisfied = 10 - body.pAnimTim + game.random.Below(30);
    }
    Pose(game, body);
    Stumble(game, body);
    ShowOnCamera(game, body, body.pRole == Role::Wrestler && game.matchState > 0 ? 25 : 50);
    body.pActive = Active::Arrived;
    HeadForRing(game, body);
    AnnounceIntruder(game, body);
    Tell(game, {Event::Arrives, body.id});
}

/// Whoever comes after the bell and is attacked before he reaches the ring takes part from there, unless the floor decides the match.
bool IsDrawnIn(const GameState& game, const PlayerRecord& body) {
    return game.matchState > 0 && game.matchCountOuts < CountOuts::Elimination && body.pRole == Role::Wrestler && body.pAttacker > 0;
}

bool IsAtWork(const GameState& game, const PlayerRecord& body) {
    return IsDrawnIn(game, body) || (game.arenaRing > 0 ? InsideRing(game, body) : body.pX > game.enterX + 100);
}

void CountIn(GameState& game, PlayerRecord& body) {
    // From Arrived on, each frame at work adds one until he counts as taking part; a frame spent
    // elsewhere only halts the count.
    if (body.pActive >= Active::Arrived && !Entered(body) && IsAtWork(game, body)) body.pActive += 1;
    if (Entered(body) && game.matchTeams == Teams::Tag && body.pRole == Role::Wrestler && game.teams[body.pTeam].teamLegal == body.id)
        body.pActive += 1;  // how long he was legal
}

// ---- The end of an entrance ----

void PutInside(GameState& game, PlayerRecord& body) {
    int left = game.ringDimX[Ring::BackLeft], right = game.ringDimX[Ring::BackRight], back = BackRopes(game), front = FrontRopes(game);
    if (game.matchTeams > 0) {
        if (body.pTeam == 1) right = game.ringX, front = game.ringY;
        else left = game.ringX, back = game.ringY;
    }
    const int x = Rnd(game, left, right);
    int y = Rnd(game, back, front);
    if (body.pRole == Role::Manager) y = Rnd(game, FrontEdge(game), game.arenaHeight);
    StandAt(body, x, y);
    // The target is his own place, so no earlier walk towards the ring goes on.
    body.pTX = body.pX;
    body.pTY = body.pY - game.optOffsetY;
    body.pPlatform = Platform::Floor;
}

void Skip(GameState& game, PlayerRecord& body) {
    // Works from Arrived on, not during the walk in. Team mates are carried along, and since his
    // own stage is set too, EndEntrance closes the entrance in this same frame.
    if (game.cExit <= 0 || body.pActive < Active::Arrived || Entered(body)) return;
    ProduceSound(game, body, sSwing, 0.5);
    for (PlayerRecord& other : game.players) {
        if (other.pTeam != body.pTeam || other.pActive <= 0) continue;
        if (game.arenaRing > 0 && !InsideRing(game, other)) PutInside(game, other);
        other.pActive = Active::TakesPart;
    }
}

void FadeMusic(GameState& game, const PlayerRecord& body) {
    // Each frame takes 0.02, so 0.5 fades out in about 25; the floor of 0 keeps the last step from
    // going below.
    if (body.pActive > 50 && game.chThemePlaying > 0 && game.chThemeVol > 0) ChangeMusicVol(game, std::max(0.0, game.chThemeVol - 0.02));
}

void EndEntrance(GameState& game, const PlayerRecord& body) {
    constexpr int slidesOut = 100;
    if (!Entered(body)) return;
    PlayTheme(game, 0, 0, 0);
    game.lightSetting = game.arenaLighting;
    game.matchEnter = 0;
    // IsCalled wants this at 0, so the next entrance has to wait until it has run down.
    game.matchEnterTim = 50;
    if (game.comTim > 0 && game.comTim < slidesOut) game.comTim = slidesOut;
}

}  // namespace

// Whoever runs in uncalled is not matchEnter, so he leaves at the test in the middle and cannot
// stop the theme or change the light. EndEntrance must follow CountIn and Skip, as both can finish
// the entrance.
void ManageEntrance(GameState& game, PlayerRecord& body) {
    BeginEntrance(game, body);
    RiskRunIn(game, body);
    Arrive(game, body);
    CountIn(game, body);
    if (body.id != game.matchEnter) return;
    Skip(game, body);
    FadeMusic(game, body);
    EndEntrance(game, body);
}
