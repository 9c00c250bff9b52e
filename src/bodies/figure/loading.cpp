/*
 * Turns a character record into a person on the stage and clears the stage again. LoadPlayer runs
 * its steps in an order where each leans on earlier ones: the role decides costume and team, the
 * team decides the corner, the place decides old positions and picture depth. Placing works by
 * overriding: he is first put outside, then moved into the ring, beside his client or onto a bare
 * floor as the scene asks. Teams, clients and crowding are read from other slots, so slots have to
 * be loaded in rising order, with clients before those who belong to them.
 */
#include "bodies/figure/loading.h"

#include "arena/ring_geometry.h"
#include "bodies/figure/pose_table.h"
#include "bodies/figure/rendering.h"
#include "bodies/figure/skeleton_table.h"
#include "characters/appearance.h"
#include "characters/dressing.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/trace.h"
#include "meetings/meeting_costumes.h"

namespace {

bool IsMatch(const GameState& game) { return game.screen == Screen::Match; }
bool IsMeeting(const GameState& game) { return game.screen == Screen::Meeting || game.screen == Screen::Negotiations; }

// ---- Who he is ----

int ChooseRole(GameState& game, const PlayerRecord& body) {
    const int role = game.characters[body.pChar].charRole;
    // In the editor slot 1 alone keeps the role of his record; the others stand there as managers.
    if (game.screen == Screen::Editor) return body.id == 1 ? role : Role::Manager;
    // Slots are laid out by role: wrestlers first, then referees, then the rest. With 4 wrestlers
    // and 1 referee, slots 1 to 4 wrestle, 5 referees, and 6 onwards fall through to the lines
    // below.
    if (body.id <= game.no_wrestlers) return Role::Wrestler;
    if (body.id <= game.no_wrestlers + game.no_refs) return Role::Referee;
    const bool mayHelpOut = body.pClient == 0 && game.no_refs > 0;
    // Somebody without a client may become a further referee, surely if that is his trade and by a
    // small chance if not, but only where the match has referees at all.
    return mayHelpOut && (role == Role::Referee || Rnd(game, 0, 10) <= 1) ? Role::Referee : Role::Manager;
}

/// Somebody of another promotion turns the match into one between promotions, with no title of this one at stake.
void AcknowledgeOtherFederation(GameState& game, const PlayerRecord& body) {
    const bool wrestles = body.id >= 1 && body.id <= game.no_wrestlers;
    if (!IsMatch(game) || !wrestles || game.characters[body.pChar].charFed == game.fed) return;
    // Traced before fed is cleared, or the line would show 0 for it.
    Trace(game, "Inter-promotional acknowledged from charFed" + std::to_string(game.characters[body.pChar].charFed) + " vs Fed" + std::to_string(game.fed));
    // With fed at 0, later wrestlers whose charFed is not 0 come through here as well. They set
    // the same zeros again, which does no harm.
    game.fed = 0;
    if (game.matchReward >= Reward::World && game.matchReward <= Reward::Tags) game.matchReward = 0;
}

int ChooseCostume(GameState& game, const PlayerRecord& body) {
    // Apart from a confrontation, the role's number is used as the costume's number, so the two
    // enumerations have to stay in step.
    int costume = game.matchPreset == Preset::Confrontation ? CostumeKind::Casual : body.pRole;
    if (IsMatch(game)) {
        const bool dressesToWrestle = Rnd(game, 0, 5) <= 1;
        const bool isExtra = body.pRole == Role::Manager && body.pClient == 0;
        if (dressesToWrestle && isExtra && game.characters[body.pChar].charRole == Role::Wrestler) costume = CostumeKind::Wrestling;
    }
    // Training and meetings overrule whatever was chosen above.
    if (game.screen == Screen::Training) return CostumeKind::Casual;
    return IsMeeting(game) ? GetMeetingCostume(game, body) : costume;
}

int ChooseTeam(const GameState& game, const PlayerRecord& body) {
    // The client's pTeam is read here, so he has to be loaded first.
    if (body.pRole == Role::Manager && body.pClient > 0) return game.players[body.pClient].pTeam;
    // Whole division gives the odd man to side 2: of 6 wrestlers slots 1 to 3 are side 1, of 5
    // only slots 1 and 2. Without sides the slot's number is the team's number, so each stands for
    // himself.
    if (game.matchTeams > 0 && body.id >= 1 && body.id <= game.no_wrestlers) return body.id <= game.no_wrestlers / 2 ? 1 : 2;
    return body.id;
}

void JoinTeam(GameState& game, PlayerRecord& body) {
    body.pTeam = ChooseTeam(game, body);
    // The first to join a team becomes its legal man. Later ones find the place taken, so
    // teamLegal must be 0 before the first slot is loaded.
    int& legal = game.teams[body.pTeam].teamLegal;
    if (legal == 0) legal = body.id;
}

void TakeControl(GameState& game, PlayerRecord& body) {
    if (!IsMatch(game)) return;
    const bool isPlayers = game.gamMode == Career::Wrestler && body.pChar == game.gamChar;
    if (isPlayers) body.pControl = game.optControl;
    // Where several bodies are controlled, the one loaded last stays in matchPlayer.
    if (isPlayers || body.pControl > 0) game.matchPlayer = body.id;  // his own also where the computer drives it
}

// ---- Where he starts ----

void StandAt(PlayerRecord& body, double x, double y) { body.pX = x, body.pY = y; }

void WaitOutside(GameState& game, PlayerRecord& body) {
    body.pActive = Active::Waits;
    // 0 is the front, 1 the left, anything else the right. In an arena 800 wide the left is x -100
    // and the right x 900, both out of the picture.
    const int side = Rnd(game, 0, 2);
    if (side == 0) return StandAt(body, Rnd(game, 0, game.arenaWidth), game.arenaHeight + 200);
    StandAt(body, side == 1 ? -100 : game.arenaWidth + 100, Rnd(game, game.enterY + 15, game.arenaHeight));
}

bool StartsInRing(const GameState& game, const PlayerRecord& body) {
    if (!IsMatch(game)) return true;
    // Past the wrestlers only referees start in the ring; managers and extras stay outside unless
    // StandByClient fetches them.
    if (body.id > game.no_wrestlers) return body.id <= game.no_wrestlers + game.no_refs;
    const bool entrancesOff = game.optEntrances == 0, freeForAll = game.matchTeams == Teams::Individuals;
    // Without entrances the ring fills at once, except where matchTeams is below 0: there only
    // slots 1 and 2 begin and the others wait.
    if (entrancesOff && (game.matchTeams >= 0 || body.id <= 2)) return true;
    // A crowded free-for-all skips the walk to the ring: from 5 wrestlers if optEntrances is at
    // most 1, from 11 at any setting.
    if (freeForAll && ((game.optEntrances <= 1 && game.no_wrestlers > 4) || game.no_wrestlers > 10)) return true;
    return game.arenaEntrance == 0;
}

/// Those who were placed before him have smaller slots.
bool StandsInAnother(const GameState& game, const PlayerRecord& body) {
    for (int slot = 1; slot < body.id; ++slot) {
        const PlayerRecord& other = game.players[slot];
        // Both distances must be small to count as standing in another. Somebody at 300, 200 is in
        // the way of 370, 220, being 70 across and 20 deep, but not of 380, 220.
        if (other.pActive > 0 && std::abs(other.pX - body.pX) < 80 && std::abs(other.pY - body.pY) < 25) return true;
    }
    return false;
}

void StandBetween(GameState& game, PlayerRecord& body, int left, int right, int back, int front) {
    // Drawn in a declaration, y before x. As two arguments of one call the order would be left to
    // the compiler, and the same random numbers could give another place.
    const int y = Rnd(game, back, front), x = Rnd(game, left, right);
    StandAt(body, x, y);
}

/// Sides begin in corners of their own, all others anywhere.
void DrawPlaceInRing(GameState& game, PlayerRecord& body) {
    const int left = game.ringDimX[Ring::BackLeft], right = game.ringDimX[Ring::BackRight];
    const int back = BackRopes(game), front = FrontRopes(game);
    // Referees and managers have no corner, even in a match of sides.
    if (game.matchTeams <= 0 || body.id > game.no_wrestlers) return StandBetween(game, body, left, right, back, front);
    const int aside = game.random.Below(190), ahead = game.random.Below(70);
    // Side 1 is measured from the back left corner, side 2 from the front right, so the same draw
    // gives mirrored places.
    if (body.pTeam == 1) StandAt(body, left + aside, back + ahead);
    else StandAt(body, right - aside, front - ahead);
}

void StandInRing(GameState& game, PlayerRecord& body) {
    constexpr int enoughTries = 20;
    body.pActive = Active::TakesPart;
    // After 20 crowded draws he keeps the last one. In a full ring an overlap is accepted rather
    // than looping for ever.
    for (int tries = 0; tries < enoughTries; ++tries) {
        DrawPlaceInRing(game, body);
        if (!IsMatch(game) || !StandsInAnother(game, body)) return;
    }
}

void StandByClient(GameState& game, PlayerRecord& body) {
    // Without a client, or with one who is not active yet, he stays where the steps before left
    // him.
    if (body.pClient == 0 || game.players[body.pClient].pActive <= 0) return;
    body.pActive = Active::TakesPart;
    const int y = FrontEdge(game) + game.random.Below(50);
    StandAt(body, Rnd(game, game.ringDimX[Ring::ApronFrontLeft], game.ringDimX[Ring::ApronFrontRight]), y);
}

void StandWithoutRing(GameState& game, PlayerRecord& body) {
    if (body.pActive <= 0 || game.arenaRing != 0) return;
    StandBetween(game, body, 0, game.arenaWidth, game.enterY + 15, game.arenaHeight);
    // Has to come after ChoosePlace has set pDir by the side of the ring, or that would overwrite
    // it.
    body.pDir = game.random.OneIn(2) ? 1 : -1;
}

void StandInPoseEditor(const GameState& game, PlayerRecord& body) {
    // Px right of the middle, by slot. On a screen 1280 wide slots 0 and 1 stand at 640, slot 2 at
    // 840 and slot 3 at 690, looking back at them. Higher slots are clamped to the last entry.
    constexpr int partners[] = {0, 0, 200, 50};
    body.pDir = body.id == 3 ? -1 : 1;
    StandAt(body, game.screenWidth / 2 + partners[std::clamp(body.id, 0, 3)], game.screenHeight / 2 + 100);
}

void ChoosePlace(GameState& game, PlayerRecord& body) {
    WaitOutside(game, body);
    if (StartsInRing(game, body)) StandInRing(game, body);
    StandByClient(game, body);
    if (body.pActive > 0 && body.pControl > 0) game.matchControlTim = game.optMultiplayer > 0 ? 100 : 50;
    // In a match he looks towards the middle of the ring; elsewhere he looks right.
    body.pDir = body.pX < game.ringX || !IsMatch(game) ? 1 : -1;
    StandWithoutRing(game, body);
    if (game.screen == Screen::PoseEditor) StandInPoseEditor(game, body);
    // Last of all, since any step above may have moved him. AddLimb takes its depth from pZ.
    body.pGround = body.pZ = body.pY;
}

// ---- What he can do ----

/// Everything that a scene does to a person begins anew.
void ResetScene(const GameState& game, PlayerRecord& body) {
    // Carried across the resets, which would otherwise lose it.
    const int imitated = body.pImitateZ;
    Reset<PoseOverrides>(body);
    Reset<HeldArms>(body);
    body.pImitateZ = imitated;
    Reset<PlayerCommands>(body);
    Reset<ComputerPlan>(body);
    Reset<GrappleLinks>(body);
    Reset<Officiating>(body);
    Reset<Face>(body);
    Reset<Acting>(body);
    Reset<Motion>(body);
    Reset<Sight>(body);
    Reset<AnimationClock>(body);
    // Old and new place are made equal, so he does not seem to have moved before the first frame.
    // This needs ChoosePlace to have run.
    body.pOldX = body.pTX = body.pX;
    body.pOldY = body.pY;
    body.pTY = body.pY - game.optOffsetY;
    // One entry for each slot, with entry 0 as well: 6 people give 7 entries, 0 to 6.
    body.pAcknowledge.assign(game.no_plays + 1, 0);
}

void TakeStats(const GameState& game, PlayerRecord& body) {
    const CharacterRecord& person = game.characters[body.pChar];
    const bool career = game.gamMode > Career::None;
    Reset<Condition>(body);
    for (int stat = 1; stat <= 8; ++stat) body.pStat[stat] = person.charStat[stat];
    body.pPop = person.charStat[Stat::Popularity];
    // With optLength 3 this is 15000, and pHP below becomes 1500. A career lowers it by the
    // person's health before the limit and the shown value are copied, so those begin lower too.
    body.pHealth = game.optLength * 5000.0;
    if (career) body.pHealth = PercentOf(body.pHealth, person.charHealth);
    body.pHealthLimit = body.pShowHealth = body.pHealth;
    body.pHP = body.pHealth / 10;
    body.pInjured = career ? person.charInjured : Injury::None;
    body.pEyes = person.charEyes;
}

// ---- What is seen of him ----

bool IsMysteryGuest(const GameState& game, const PlayerRecord& body) {
    constexpr int mysteryGuest = 11;
    return game.screen == Screen::Preview && game.gamCard > 0 && game.matchGimmick == mysteryGuest && body.pChar == game.editChar;
}

void AddLimb(GameState& game, PlayerRecord& body, int limb) {
    const LimbPose& stance = PoseOf(game, 1)[limb];
    body.pLimbA[limb] = stance.A;
    body.pLimbX[limb] = stance.X;
    body.pLimbY[limb] = limb == Slot::Hips ? body.pOffsetY : stance.Y;
    body.pLimbS[limb] = stance.S;
    // No drawing has the number -1, so the first Show puts the picture right whatever frame it
    // has.
    body.pLimbOldFrame[limb] = -1;
    // Slot 0 has the values of a pose but no pictures.
    if (body.id == 0) return;
    const int variant = game.characters[body.pChar].charLimb[body.pCostume][limb];
    body.pLimb[limb] = Clip(game, CostumeArt(limb, variant));
    // Holds the address of the parent's picture, so a parent must have a lower number than its
    // children in LoadPlayer's loop.
    if (const int parent = limbTable[limb].limbParent) body.pLimb[limb]->hangsOn = &*body.pLimb[parent];
    ApplyCostume(game, body, limb, body.pChar, body.pCostume);
    if (IsMysteryGuest(game, body)) body.pLimb[limb]->Tint(0, 0, 0);
    // A px of floor depth is worth 1000, and the limb's rank sorts within that: pZ 400 and rank 12
    // give 400012. RenderLimb keeps to the same scale.
    body.pLimbID[limb] = LogEntity(game, &*body.pLimb[limb], Whole(body.pZ * 1000 + stance.Z));
}

void AddShadow(GameState& game, PlayerRecord& body) {
    if (game.optShadows <= 0) return;
    body.pShadow = Clip(game, "ShadowClip");
    body.pShadow->alpha = 0.2;
    body.pShadow->multiplies = true;
    body.pShadow->Scale(body.pScale / 100);
    // Slot 3 gets 103, far below limbs that count in thousands, so shadows lie beneath the bodies.
    body.pShadowID = LogEntity(game, &*body.pShadow, 100 + body.id);
}

void AddLabel(GameState& game, PlayerRecord& body) {
    if (game.optLabels <= 0) return;
    constexpr int noCount = 11;
    body.pLabelSprite = Clip(game, "LabelClip", noCount);
    body.pLabelSprite->Scale(0.5);
    body.pLabelSprite->visible = false;
    // One floor line behind him: at pZ 400 the label is at 399000 and his limbs start above
    // 400000.
    body.pLabelID = LogEntity(game, &*body.pLabelSprite, Whole((body.pZ - 1) * 1000));
}

}  // namespace

void LoadPlayer(GameState& game, int cyc) {
    PlayerRecord& body = game.players[cyc];
    if (cyc == 0) body.pChar = game.editChar;
    body.pRole = ChooseRole(game, body);
    AcknowledgeOtherFederation(game, body);
    body.pCostume = ChooseCostume(game, body);
    JoinTeam(game, body);
    TakeControl(game, body);
    Trace(game, "Loading " + game.characters[body.pChar].charName + " as " + std::to_string(cyc) + " of " + std::to_string(game.no_plays) + " (Role #" + std::to_string(body.pRole) + ")");
    ChoosePlace(game, body);
    ResetScene(game, body);
    TakeStats(game, body);
    body.pLimbAlpha = {};
    for (double& alpha : body.pLimbAlpha.values) alpha = 1;
    for (int limb = 1; limb <= limbs; ++limb) AddLimb(game, body, limb);
    body.pLabel = body.pOldLabel = 0;
    if (!IsMatch(game) || cyc == 0) return;
    AddShadow(game, body);
    AddLabel(game, body);
}

void RemovePlayers(GameState& game) {
    // Props go first, because their pictures hang on limbs that are released next.
    game.portraitProps.SetCount(0);
    for (PlayerRecord& body : game.players) {
        for (Clip& limb : body.pLimb.values) limb = {};
        body.pShadow = {};
        body.pLabelSprite = {};
    }
}
