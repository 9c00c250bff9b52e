/*
 * Turns the blow a man wants, left in pAttack, into the state that carries it out. Strike first
 * bends the wish to the height and distance of the man in pFoc and writes it back, then tries a
 * dive, and last asks for a move that fits his stance, his own repertoire and what he holds. The
 * choosing helpers return numbers; ChangeAnim is called in Dive and Strike alone. A move of 0
 * means that nothing begins.
 */
#include "bodies/commands/strike_commands.h"

#include <cmath>

#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/viability.h"
#include "core/game_state.h"
#include "moves/strikes/crush.h"
#include "moves/strikes/strike.h"

namespace {

// On one knee he can act once his time down has run out, which lets MayDive take him like a
// standing man.
bool IsReady(const PlayerRecord& body) { return Anim::OnOneKnee.Has(body.pAnim) && body.pDT <= 0; }

// ---- Which blow is meant ----

bool FingersTogether(const GameState& game) {
    const TouchRecord &one = game.touches[1], &two = game.touches[2];
    // The distance grows with the screen's resolution: at a resX of 2, fingers up to 300 apart
    // still count as together, measured across and down separately.
    const double near = 150 * game.resX;
    return one.cTouch > 0 && two.cTouch > 0 && std::abs(one.cTouchX - two.cTouchX) <= near && std::abs(one.cTouchY - two.cTouchY) <= near;
}

// The rules run in order, and later ones see what earlier ones made of the blow. Two fingers first
// turn an upper blow into Big; against a man on the ground the height rule then adds ten to that,
// which gives the crush of the same rank.
int SuitTarget(const GameState& game, const PlayerRecord& body, int blow) {
    const PlayerRecord& target = game.players[body.pFoc];
    const int height = AttackViable(game, target);
    if (body.pControl == Control::Touch && FingersTogether(game)) {
        if (blow == WantedBlow::Upper || blow == WantedBlow::Lower || blow == WantedBlow::NearSide) blow = WantedBlow::Big;
        if (blow == WantedBlow::LowerDown || blow == WantedBlow::Stomp) blow = WantedBlow::Crush;
    }
    if ((blow == WantedBlow::Upper || blow == WantedBlow::NearSide) && height == Reach::Low) blow = WantedBlow::Lower;
    // This comes after the rule for low targets and can undo it: with body.pY at 400, a target at
    // 340 stands more than 50 higher, so Lower becomes Upper again. Without a focus there is no
    // height to compare.
    if (blow == WantedBlow::Lower && body.pFoc > 0 && target.pY < body.pY - 50) blow = WantedBlow::Upper;
    if (height >= Reach::HandsAndKnees) {
        // Crushes are numbered ten above the blows they replace, and OwnBlow takes the ten off
        // again. NearSide and LowerDown have no such partner and become a plain Stomp.
        if (blow <= WantedBlow::Running) blow += 10;
        if (blow == WantedBlow::NearSide || blow == WantedBlow::LowerDown) blow = WantedBlow::Stomp;
    }
    // A run-up overrides whatever was chosen above, so this must stay last. It keeps just the
    // difference between a blow at a standing man and one at a lying man.
    if (body.pRunUp > 0) blow = blow >= WantedBlow::LowerDown ? WantedBlow::RunningCrush : WantedBlow::Running;
    return blow;
}

// ---- Dives ----

bool ReachesFromCage(const GameState& game, const PlayerRecord& body, const PlayerRecord& target) {
    // From the outer side of the cage the target must be outside the ring, from the inner side
    // within it. He must also be beyond the front edge exactly when the diver hangs on the front
    // of the outer side.
    const bool targetInside = InsideRing(game, target), inFront = target.pGround >= FrontEdge(game);
    const bool outer = body.pPlatform >= Platform::CageLeftOutside;
    return targetInside != outer && inFront == (body.pPlatform == Platform::CageFrontOutside);
}

// A dive from the apron goes outward: the target is out of the ring, the diver does not face the
// ring from a side apron, and no cage stands in the way. Front apron and front floor must go
// together, as in ReachesFromCage.
bool ReachesFromApron(const GameState& game, const PlayerRecord& body, const PlayerRecord& target) {
    const bool facesRing = (body.pPlatform == Platform::LeftApron && body.pDir > 0) || (body.pPlatform == Platform::RightApron && body.pDir < 0);
    const bool inFront = target.pGround >= FrontEdge(game);
    return !InsideRing(game, target) && !facesRing && inFront == (body.pPlatform == Platform::FrontApron) && game.arenaCage == 0;
}

// A perched man may dive without any look at the target. Others need a steady stance or the cage
// to climb on, and a focused man on the same platform rules the dive out.
bool MayDive(const GameState& game, const PlayerRecord& body) {
    if (body.pAnim == Anim::Perched) return true;
    if (!StandsOrWalks(body) && body.pAnim != Anim::ClimbCage && !IsReady(body)) return false;
    const PlayerRecord& target = game.players[body.pFoc];
    if (body.pFoc > 0 && target.pPlatform == body.pPlatform) return false;
    if (body.pPlatform <= Platform::FrontApron) return ReachesFromApron(game, body, target);
    const bool onCage = game.arenaCage > 0 && Platform::Cage.Has(body.pPlatform);
    // Where a man hangs on the cage matters while he climbs it; in another stance up there he may
    // dive regardless of where the target is.
    return !onCage || body.pAnim != Anim::ClimbCage || ReachesFromCage(game, body, target);
}

// True means that the dive has begun and that Strike must choose nothing more. Touch control never
// gets a dive from here, nor does the floor or the back apron.
bool Dive(const GameState& game, PlayerRecord& body) {
    if (body.pPlatform <= 0 || body.pPlatform == Platform::BackApron || body.pControl == Control::Touch || !MayDive(game, body)) return false;
    ChangeAnim(body, Anim::Dive);
    return true;
}

// ---- Which move that is ----

int OwnBlow(GameState& game, const PlayerRecord& body, int blow) {
    // Stomps and crushes come from charCrush, with the ten taken off. An Upper without touch
    // control is drawn from the first two attacks, so the same command varies; NearSide is always
    // the first.
    const CharacterRecord& person = game.characters[body.pChar];
    if (blow >= WantedBlow::Stomp) return person.charCrush[blow - 10];
    if (blow == WantedBlow::NearSide) return person.charAttack[0];
    if (blow == WantedBlow::Upper && body.pControl != Control::Touch) return person.charAttack[game.random.Below(2)];
    return person.charAttack[blow];
}

bool IsUpperOrLower(int blow) { return blow == WantedBlow::Upper || blow == WantedBlow::Lower || blow == WantedBlow::NearSide; }

int WithTwoHands(int blow, int move) {
    if (blow == WantedBlow::Stomp) return Attack::ChairOnLying;
    if (blow == WantedBlow::Lower) return Attack::ThrustChair;
    return blow == WantedBlow::Upper || blow == WantedBlow::Running || blow == WantedBlow::NearSide ? Attack::SwingChair : move;
}

/// What he holds changes the blow; a spear with the shoulder stays one.
int WithWeapon(const GameState& game, const WeaponRecord& weapon, int blow, int move) {
    // The hold decides most of it, but the order counts. Crushes keep his own move, then a
    // bare-handed substitute is set, and the hold may replace that at the end. So a fist weapon
    // gives HeavyPunch, while a one-handed one ends as SwingLong, or LongOnLying against a man on
    // the ground.
    const int type = weapon.weapType, hold = weaponKinds[type].weapHold;
    if (blow >= WantedBlow::Crush) return move;
    if (IsUpperOrLower(blow)) move = type == WeaponType::Money ? Attack::Slap : hold == Hold::Fist ? Attack::HeavyPunch : Attack::DoubleAxeHandle;
    if ((blow == WantedBlow::Big || blow == WantedBlow::Running) && move != Attack::Spear) move = Attack::DoubleAxeHandle;
    const bool drink = type == WeaponType::WaterBottle || type == WeaponType::BeerBottle;
    if (blow == WantedBlow::Big && drink && game.no_spurts > 0) move = Attack::Spit;
    if (blow == WantedBlow::Stomp) move = Crush::DoubleAxeHandle;
    // The spear must leave before the hold is looked at, or a chair or a long weapon would turn it
    // into a swing.
    if (move == Attack::Spear) return move;
    if (hold == Hold::OneHanded) return blow == WantedBlow::Stomp ? Attack::LongOnLying : Attack::SwingLong;
    return hold == Hold::TwoHanded ? WithTwoHands(blow, move) : move;
}

// Null when his hand is empty or when the thing is worn rather than held, so that worn things do
// not change his blows.
const WeaponRecord* InHand(const GameState& game, const PlayerRecord& body) {
    return body.pHolding > 0 && game.weapons[body.pHolding].weapWear == 0 ? &game.weapons[body.pHolding] : nullptr;
}

// With a target behind him that is no lower than Reach::Low allows he kicks backward; otherwise
// the same command makes him get up.
int FromKnees(const GameState& game, const PlayerRecord& body) {
    const PlayerRecord& target = game.players[body.pFoc];
    const bool behindHim = body.pFoc > 0 && AttackViable(game, target) <= Reach::Low && !Facing(body, target.pX);
    return behindHim ? int(Attack::MuleKick) : int(Anim::Rise);
}

// A groggy man hits nobody below Reach::Low and gets 0 then. A target behind him takes an elbow
// before any weapon is considered.
int Groggily(GameState& game, const PlayerRecord& body, int blow) {
    const PlayerRecord& target = game.players[body.pFoc];
    const int height = AttackViable(game, target);
    if (height > Reach::Low) return 0;
    if (body.pFoc > 0 && !Facing(body, target.pX)) return Attack::RearElbow;
    if (const WeaponRecord* weapon = InHand(game, body)) {
        const bool twoHanded = weaponKinds[weapon->weapType].weapHold == Hold::TwoHanded;
        return twoHanded ? (game.random.OneIn(2) ? Attack::SwingChair : Attack::ThrustChair) : Attack::Punch;
    }
    const auto& attacks = game.characters[body.pChar].charAttack;
    if (body.pControl == Control::Touch) return attacks[blow == WantedBlow::NearSide ? 0 : 1];
    return attacks[game.random.Below(2)];
}

int ChooseMove(GameState& game, const PlayerRecord& body, int blow) {
    if (StandsOrWalks(body)) {
        const int move = OwnBlow(game, body, blow);
        const WeaponRecord* weapon = InHand(game, body);
        return weapon ? WithWeapon(game, *weapon, blow, move) : move;
    }
    // On hands and knees he may act a little before his time down is over, as soon as it is below
    // optCrawlTim; a groggy man has to wait for 0.
    if ((body.pAnim == Anim::AllFours || body.pAnim == Anim::Crawl) && body.pDT < game.optCrawlTim) return FromKnees(game, body);
    return body.pAnim == Anim::Groggy && body.pDT <= 0 ? Groggily(game, body, blow) : 0;
}

}  // namespace

void Strike(GameState& game, PlayerRecord& body) {
    if (body.pAttack <= 0) return;
    body.pAttack = SuitTarget(game, body, body.pAttack);
    // The dive is tried before pAnimTim is looked at, so a negative timer holds back blows but not
    // dives.
    if (Dive(game, body) || body.pAnimTim < 0) return;
    if (const int move = ChooseMove(game, body, body.pAttack)) ChangeAnim(body, move);
}
