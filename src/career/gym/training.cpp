/*
 * Moves the trainee through his drills and keeps the dumbbells in his hands. TrainingAnims picks
 * the movement from the animation state, and the frame counter pAnimTim picks the pose and the
 * noises within it. After each repetition the tempo in Gym is worked out again from how far the
 * meter lags behind what is expected. LoadDumbbells has to run before HoldTrainingProps, which
 * places them at the limbs of the figure.
 */
#include "career/gym/training.h"

#include "arena/prop_kinds.h"
#include "bodies/anim.h"
#include "bodies/figure/pose_table.h"
#include "bodies/figure/rendering.h"
#include "career/gym/gym.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"

namespace {

constexpr int lifting = 142;  // state

/// Whoever falls behind works slower, until he strains to catch up.
double Tempo(const GameState& game, double slow, double quick) {
    // With 250 of 1000 expected the pace is 0.75, so a slow value of 10 gives 7.5 frames. At or
    // above the expectation the pace is zero or less and quick takes over, as it does when nothing
    // is expected yet.
    const double pace = game.trainExpect > 0 ? 1 - double(game.trainProgress) / game.trainExpect : 0;
    return std::max(slow * pace, quick);
}

void Rest(PlayerRecord& body) {
    // The jumping drill may have left him off his usual height.
    body.pBounce = 0;
    body.pTransition = 10;
    body.pAnimFrame = body.pAnimTim <= 12 ? 235 : 234;
    if (body.pAnimTim > 24) body.pAnimTim = 0;
}

void LiftWeights(GameState& game, Gym& gym, PlayerRecord& body) {
    // At a tempo of 5 the first pose holds below frame 6 and the second up to frame 12; frame 13
    // makes the noises and starts over.
    body.pAnimFrame = body.pAnimTim < gym.tempo + 1 ? 811 : 812;
    if (body.pAnimTim <= 2 * (gym.tempo + 1)) return;
    StepSound(game, body, game.random.Real() * 0.5);
    ProduceSound(game, weaponKinds[WeaponType::Dumbbell].weapSound, game.random.Real() * 0.25);
    body.pAnimTim = 0;
    gym.tempo = Tempo(game, 10, 2);
}

/// A drill of equally long steps, each with its pose and its noise. Steps count from 1, 0 is none.
struct Exercise {
    // swings and footsteps name the steps that end with a noise; poses needs an entry for each of
    // the steps.
    int steps, poses[6], swings[2], footsteps[2];
    double slow, quick;
    bool thuds = false;
};
// The order follows the animation states: 143 takes the first row, 146 the last.
constexpr Exercise exercises[] = {
    {6, {31, 32, 33, 7, 8, 9}, {1, 4}, {2, 5}, 6, 2},         // skill
    {4, {121, 813, 814, 813}, {1}, {}, 6, 2, true},           // agility
    {6, {18, 19, 20, 21, 22, 23}, {}, {3, 6}, 5, 1},          // stamina
    {4, {312, 26, 2, 314}, {2, 4}, {2, 4}, 6, 2}};            // toughness

/// Giants jump less high, so that their heads stay in the picture.
void KeepHeadInPicture(PlayerRecord& body, bool isInAir, int step) {
    constexpr double usual = 150, tall = 1.65;
    // At a scale of 170 he is held (170 - 150) * 1.65 = 33 lower; up to 150 nothing changes. The
    // bounce covers one part in step of the remaining way per frame, so step must not be zero.
    const double lower = isInAir ? -std::max(body.pScale - usual, 0.0) * tall : 0;
    body.pBounce += (lower - body.pBounce) / step;
}

void Repeat(GameState& game, Gym& gym, PlayerRecord& body, const Exercise& exercise) {
    const int step = std::max(Whole(gym.tempo), 1), tick = body.pAnimTim;
    // With steps of 5 frames, frames 1 to 5 show the first pose and 6 to 10 the second. The clamp
    // catches frame 0, where a step of 1 would give index -1.
    body.pAnimFrame = exercise.poses[std::clamp((tick - 1) / step, 0, exercise.steps - 1)];
    if (exercise.thuds) KeepHeadInPicture(body, tick > step, step);
    // Frame 0 is left out because it would count as step 0 and match the unused zeros in the lists
    // of noises.
    if (tick % step == 0 && tick > 0) {
        if (FindInArray(exercise.swings, tick / step)) ProduceSound(game, sSwing, game.random.Real() * 0.5);
        if (FindInArray(exercise.footsteps, tick / step)) StepSound(game, body, game.random.Real() * 0.5);
    }
    // The noises of the last step are made above, before the counter restarts. The tempo changes
    // only here, so the steps of a repetition stay equally long.
    if (tick < exercise.steps * step) return;
    if (exercise.thuds) ProduceSound(game, sThud, game.random.Real() * 0.5);
    body.pAnimTim = 0;
    gym.tempo = Tempo(game, exercise.slow, exercise.quick);
}

// ---- The dumbbells ----

void PutInHand(GameState& game, Gym& gym, const PlayerRecord& body, int which) {
    constexpr int hands[] = {10, 13}, fromBehind[] = {1, 3, 4, 6, 8, 11};
    const int hand = hands[which];
    const Picture& limb = *body.pLimb[hand];
    const LimbPose& pose = PoseOf(game, body.pAnimFrame)[hand];
    Picture& sprite = *gym.dumbbells[which];
    sprite.hangsOn = &limb;
    sprite.MoveTo(limb.x, limb.y);
    sprite.turn = limb.turn;
    // The width carries the sign of his direction, so the dumbbell is mirrored along with him.
    sprite.scaleX = body.pScale / 100 * body.pDir * pose.D;
    sprite.scaleY = body.pScale / 100;
    const int depth = game.unsortedEntities[body.pLimbID[hand]].displayZ;
    // The dumbbell shares the depth of the hand unless the hand's frame is listed in fromBehind.
    game.unsortedEntities[gym.dumbbellID[which]].displayZ = depth - FindInArray(fromBehind, limb.frame);
}

}  // namespace

void TrainingAnims(GameState& game, PlayerRecord& body) {
    auto& gym = game.Own<Gym>();
    if (body.pAnim == Anim::Drill.first) return Rest(body);
    if (body.pAnim == lifting) LiftWeights(game, gym, body);
    else if (body.pAnim > lifting && body.pAnim <= lifting + 4) Repeat(game, gym, body, exercises[body.pAnim - lifting - 1]);
    // The blend between poses takes as long as a step. Resting returned earlier and keeps its own
    // 10.
    body.pTransition = std::max(Whole(gym.tempo), 1);
}

void LoadDumbbells(GameState& game, Gym& gym) {
    constexpr int inHand = 2;
    game.weapons = Table<WeaponRecord>(2);  // so that whoever asks what he holds finds it
    for (WeaponRecord& weapon : game.weapons) weapon.weapType = WeaponType::Dumbbell;
    for (int which = 0; which < 2; ++which) {
        gym.dumbbells[which] = Clip(game, weaponKinds[WeaponType::Dumbbell].weapFile, inHand);
        if (gym.dumbbells[which]->HasPart("Flame")) gym.dumbbells[which]->Child("Flame").visible = false;
        // PutInHand needs this number to move the dumbbell within the depth list.
        gym.dumbbellID[which] = LogEntity(game, &*gym.dumbbells[which], 0);
    }
}

void HoldTrainingProps(GameState& game, int v) {
    auto& gym = game.Own<Gym>();
    const PlayerRecord& body = game.players[v];
    for (int which = 0; which < 2; ++which) {
        gym.dumbbells[which]->visible = body.pHolding > 0;
        if (body.pHolding > 0) PutInHand(game, gym, body, which);
    }
}
