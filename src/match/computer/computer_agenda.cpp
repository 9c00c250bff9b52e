/*
 * Chooses the plan a body follows: wandering, pursuing, tagging, fetching or climbing.
 * RollForAgenda makes one random draw and gives each number its own plan; the functions after it
 * overrule that choice for trophies, climbs, cage escapes, speeches and bodies that are stuck.
 * They leave their result in pAgenda, with pFoc or pPickUp naming whom or what it is about. Where
 * to walk is mostly left to the steps that run later in the frame.
 */
#include "arena/items.h"
#include "arena/ring_geometry.h"
#include "arena/things_at_hand.h"
#include "arena/weapon_steps.h"
#include "bodies/body_moves.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/trace.h"
#include "match/computer/computer_steps.h"
#include "match/officials/legal_men.h"
#include "moves/hits.h"

namespace {

bool TakesLesson(const GameState& game) { return game.gamTutorial > 0 && game.matchState > 0; }

// ---- A partner to tag ----

bool WaitsInCorner(const GameState& game, const PlayerRecord& body, const PlayerRecord& partner) {
    return partner.id != body.id && partner.pTeam == body.pTeam && partner.pActive > 0 && partner.pEliminated == 0 &&
           TagPosition(game, Whole(partner.pX), Whole(partner.pGround)) == partner.pTeam;
}

bool MayTag(const GameState& game, const PlayerRecord& body) {
    return game.matchState > 0 && game.matchTeams == Teams::Tag && game.matchPromo == 0 && LegalMan(game, body) && InsideRing(game, body) && body.pPlatform == Platform::Floor;
}

// Ten random draws and no full search, so a waiting partner can be missed. Then focus and plan
// stay as they were, and a later roll may try again.
void SeekPartner(GameState& game, PlayerRecord& body) {
    for (int tries = 0; tries < 10; ++tries) {
        const int candidate = Rnd(game, 1, game.no_wrestlers);
        if (!WaitsInCorner(game, body, game.players[candidate])) continue;
        body.pFoc = candidate;
        body.pAgenda = Agenda::Tag;
        return;
    }
}

// ---- Something to fetch ----

void SeekItem(GameState& game, PlayerRecord& body) {
    body.pAgenda = Agenda::FetchItem;
    // Half the time the nearest item counts, else one from anywhere. FetchItem ignores a number of
    // 0 or less, so a search without result leaves the target alone.
    body.pPickUp = game.random.OneIn(2) ? NearestItem(game, body, body.pX, body.pGround, 300) : Rnd(game, 1, game.no_items);
}

bool MaySeekItem(const GameState& game, const PlayerRecord& body) {
    return game.matchState != 0 && game.no_items > 0 && body.pCarrying == 0 && OnFloorOrApron(body);
}

void SeekWeapon(GameState& game, PlayerRecord& body) {
    int weapon = game.random.OneIn(2) ? NearestWeapon(game, body, body.pX, body.pY, 300) : Rnd(game, 1, game.weapons.Count());
    const int rivals = game.players[body.pFoc].pHolding;
    // What his focus holds tempts him more than anything lying about: if there is such a weapon,
    // it replaces the first choice in half of the cases.
    if (game.random.OneIn(2) && rivals > 0) weapon = rivals;
    const bool found = weapon > 0 && !IsGone(game.weapons[weapon]);
    body.pAgenda = found ? Agenda::FetchWeapon : Agenda::Wander;
    // Items and weapons share pPickUp. Weapon 3 is stored as PickUp::Weapons + 3, and FetchWeapon
    // subtracts the base again.
    body.pPickUp = found ? PickUp::Weapons + weapon : int(PickUp::Nothing);
}

bool WantsWeapon(const GameState& game, const PlayerRecord& body, int roll) {
    const bool tempted = roll == 11 || (Range(12, 13).Has(roll) && (game.matchRules < Rules::Strict || !InsideRing(game, body)));
    return tempted && game.weapons.Count() > 0 && body.pHolding == 0;  // the cast takes its first frame before anything is laid out
}

bool MayPursue(const GameState& game, const PlayerRecord& body) {
    return body.pFoc > 0 && game.matchState != 0 && body.pRole != Role::Referee && game.matchPromo == 0 && !IsOutOfPlay(game, body);
}

}  // namespace

void RollForAgenda(GameState& game, PlayerRecord& body) {
    // Whoever already has an errand changes his mind ten times more rarely: a given number comes
    // up once in 6000 frames instead of once in 600.
    const bool busy = body.pAgenda >= Agenda::Tag || game.matchPromo > 0 || TakesLesson(game);
    const int roll = game.random.Below(busy ? 6000 : 600);
    // The later tests may replace this. Rolls 0 to 2 can still become a search for an item where
    // smashing things is an aim of the match, and roll 11 a search for a weapon even while
    // matchState is 0.
    if (roll <= 4 || game.matchState == 0) body.pAgenda = Agenda::Wander;
    if (Range(5, 6).Has(roll) && MayPursue(game, body)) body.pAgenda = Agenda::Pursue;
    if (Range(7, 9).Has(roll) && MayTag(game, body)) SeekPartner(game, body);
    const bool wouldSmash = roll <= 2 && game.matchSmashes > 0 && game.matchState > 0 && LegalMan(game, body);
    if ((roll == 10 || wouldSmash) && MaySeekItem(game, body)) SeekItem(game, body);
    if (WantsWeapon(game, body, roll)) SeekWeapon(game, body);
}

void FetchTrophy(const GameState& game, PlayerRecord& body) {
    if (game.matchState >= 0 || game.matchWinner == 0 || body.pHolding > 0) return;
    // The winner goes for matchTrophy, his team-mates for matchTeamTrophy. They leave theirs alone
    // as soon as somebody holds it, while the winner also goes after a trophy in other hands.
    const bool won = body.id == game.matchWinner, shares = !won && body.pTeam == game.players[game.matchWinner].pTeam;
    const int trophy = won ? game.matchTrophy : shares ? game.matchTeamTrophy : 0;
    if (trophy == 0 || IsGone(game.weapons[trophy]) || (shares && game.weapons[trophy].weapHolder > 0)) return;
    body.pAgenda = Agenda::FetchWeapon;
    body.pPickUp = PickUp::Weapons + trophy;
}

void RollForClimb(GameState& game, PlayerRecord& body) {
    const bool fights = body.pFoc > 0 && game.arenaRing > 0 && game.matchState > 0 && game.matchPromo == 0 && body.pRole != Role::Referee;
    if (!fights || !OnFloorOrApron(body) || !InsideRing(game, body)) return;
    // The longer the focus stays down, the likelier the climb. With Agility 70, rolls 0 to 20
    // succeed: 21 in 10000 against a pDT of 0, but 21 in 1000 against a pDT of 900. Count-outs by
    // elimination halve the chance, and below Agility 50 it never happens.
    const int rarity = (1000 - game.players[body.pFoc].pDT) * (game.matchCountOuts == CountOuts::Elimination ? 20 : 10);
    if (game.random.Below(rarity) > body.pStat[Stat::Agility] - 50) return;
    body.pAgenda = Agenda::Climb;
    Trace(game, "Making " + game.characters[body.pChar].charName + " climb turnbuckle!");
}

void EscapeFromCage(GameState& game, PlayerRecord& body) {
    if (!MustEscape(game, body)) return;
    const PlayerRecord& rival = game.players[body.pFoc];
    if (body.pFoc > 0 && rival.pDT > 0) {
        // A rival with a pDT of 300 and a pHealth of 20000 gives 500 - 300 + 200 = 400, so 2
        // frames in 400 start the escape. Once he wanders, the test on pOldAgenda keeps him at it
        // while the rival's pDT lasts.
        const int roll = game.random.Below(Whole(500 - rival.pDT + rival.pHealth / 100));
        if (roll <= 1 || body.pOldAgenda == Agenda::Wander) body.pAgenda = Agenda::Wander;
    }
    if (!IsOnCage(body)) return;
    // On the cage nothing may call him back, so the plan is set without a roll and the target lies
    // beyond the wall he is on. Other platforms keep the target they have.
    body.pAgenda = Agenda::Wander;
    switch (body.pPlatform) {
        case Platform::CageLeftInside: case Platform::CageLeftOutside: body.pTX = 100; break;
        case Platform::CageRightInside: case Platform::CageRightOutside: body.pTX = game.arenaWidth; break;
        case Platform::CageFrontInside: case Platform::CageFrontOutside: body.pTY = FrontEdge(game) + 100; break;
        default: break;
    }
}

void IdleDuringSpeeches(GameState& game, PlayerRecord& body) {
    if ((game.matchPromo == 0 && !TakesLesson(game)) || game.random.Below(300) > 1) return;
    StayPut(game, body);
    // Both are set, so that the steps up to the point where AI copies pAgenda see no change of
    // plan.
    body.pAgenda = body.pOldAgenda = Agenda::Wander;
}

void GiveUpGettingNowhere(GameState& game, PlayerRecord& body) {
    constexpr int rest = 50;
    if (body.pNowhere <= 10) return;
    // The old target is what he failed to reach, so it goes first, and the run towards it with it.
    // In half of the cases WanderOn follows; in the others he stands where he is.
    StayPut(game, body);
    if (body.pRole != Role::Referee && IsOutOfPlay(game, body)) body.pSatisfied = rest;
    body.pRunX = body.pRunY = 0;
    body.pAgenda = body.pOldAgenda = Agenda::Wander;
    if (!game.random.OneIn(2)) WanderOn(body);
    // Without this he would give up again in the next frame, before he could try anything new.
    body.pNowhere = 0;
    Trace(game, game.characters[body.pChar].charName + " was getting nowhere.");
}
