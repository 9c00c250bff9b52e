/*
 * Runs the hold on a man who lies on the ground, one frame at a time. TriggerGroundMoves first
 * asks Choose what the actor wants, by chance, buttons or touch, then lets Struggle overrule it or
 * give the victim a counter. The result is a single number: above 0 a move to start, 0 nothing,
 * below 0 the end of the hold. Since a counter can swap the two men on the way, the hold is
 * checked again before the result is carried out.
 */
#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/selling.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "moves/grapple_rules.h"
#include "moves/move_choice.h"
#include "moves/move_ids.h"
#include "moves/victims.h"
#include "ui/controls/player_input.h"

namespace {

constexpr int head = 1;  // bodyPart

/// What comes of a frame, beside the number of a move.
namespace Choice { enum : int { BreaksFree = -2, LetGo, Nothing }; }

int OwnMove(const GameState& game, const PlayerRecord& actor, int bodyPart, int slot) { return game.characters[actor.pChar].charGroundMove[bodyPart][slot]; }
int DragUp(int bodyPart) { return bodyPart == head ? int(Anim::DragUpByHead) : int(Anim::DragUpByFeet); }

int ChooseByButtons(const GameState& game, const PlayerRecord& actor, int bodyPart) {
    int choice = Choice::Nothing;
    // Each line below overrides the ones before it, so with several buttons down pick-up wins over
    // run, run over attack and attack over grapple.
    if (actor.pGrapple > 0) choice = DirPressed(game, actor) ? DragUp(bodyPart) : int(Choice::LetGo);
    if (actor.pAttack > 0) choice = OwnMove(game, actor, bodyPart, 4);
    if (actor.pRun == 1) choice = OwnMove(game, actor, bodyPart, 3);
    if (actor.pPickUp != 0) choice = OwnMove(game, actor, bodyPart, 2);
    return choice;
}

int ChooseByTouch(GameState& game, const PlayerRecord& actor, int bodyPart) {
    int choice = Choice::Nothing;
    // A swipe counts only when the finger is up and there is no pinch; way / 2 + 1 turns it into a
    // slot, so 6 gives slot 4.
    if (game.touches[1].cTouch == 0 && game.cPinch == 0)
        if (const int way = TakeSwipe(game, actor, 4)) choice = OwnMove(game, actor, bodyPart, way / 2 + 1);
    if (game.cPinch > 0) choice = DragUp(bodyPart);
    if (game.cPinch < 0) choice = Choice::LetGo;
    // Used up here, so that one pinch acts once.
    game.cPinch = 0;
    return choice;
}

int ChooseByChance(GameState& game, const PlayerRecord& actor, const PlayerRecord& victim, int bodyPart) {
    constexpr int slots = 4;
    const bool official = actor.pRole == Role::Referee, partners = actor.pTeam == victim.pTeam;
    // Only rolls of 0 to 4 do anything, so the smaller range makes him act about twice as often
    // from Hard upward and less often as a referee or partner.
    const int roll = Rnd(game, 0, official || partners ? 150 : game.optLevel >= Level::Hard ? 50 : 100);
    if (roll == 0) return Choice::LetGo;
    if (roll > slots) return Choice::Nothing;
    const bool wantsHimUp = game.matchState > 0 && game.matchCountOuts == CountOuts::Elimination && game.arenaCage == 0;
    // The roll doubles as the slot, 1 to 4, unless he wants the man on his feet: then each of the
    // four means slot 1.
    return OwnMove(game, actor, bodyPart, official || partners || wantsHimUp ? 1 : roll);
}

int Choose(GameState& game, const PlayerRecord& actor, const PlayerRecord& victim, int bodyPart) {
    if (actor.pControl == Control::Computer) return ChooseByChance(game, actor, victim, bodyPart);
    // A promo stops players only; the computer has already chosen above.
    if (game.matchPromo != 0) return Choice::Nothing;
    return actor.pControl == Control::Buttons ? ChooseByButtons(game, actor, bodyPart) : ChooseByTouch(game, actor, bodyPart);
}

// ---- The man on the ground ----

void RiskCounters(GameState& game, PlayerRecord& actor, int bodyPart) {
    struct Counter { int part, risk, move, tick; };
    static constexpr Counter counters[] = {{1, 0, Anim::SittingFacebuster, 0}, {1, 1, Anim::Snapmare, 6},      {1, 1, Anim::ArmDrag, 5},
                                           {2, 0, Anim::Hurricanranna, 14},    {2, 1, Anim::FrontFaceLock, 0}, {2, 1, Anim::MonkeyFlip, 5}};
    // Tried in table order. Once one succeeds the actor holds nobody, and RiskCounter returns at
    // once for the rest.
    for (const Counter& counter : counters)
        if (counter.part == bodyPart) RiskCounter(game, actor, counter.risk, counter.move, counter.tick);
}

/// The stronger he is the sooner he breaks free, most of all when the other commits himself.
int Struggle(GameState& game, PlayerRecord& actor, const PlayerRecord& victim, int bodyPart, int choice) {
    constexpr int firstTick = 4;
    const bool shines = actor.pSpecial > 0, other = victim.pSpecial > 0;
    // No resistance against a man who alone is in his special, nor in a lesson or the editor.
    if ((shines && !other) || game.gamTutorial != 0 || game.screen == Screen::Editor) return choice;
    int chances = Whole(actor.pStat[Stat::Strength] + 150 - victim.pStat[Stat::Strength]);
    if (game.optLevel >= Level::ExtremelyHard && actor.pControl > 0) chances /= 2;
    // Strength of 80 against 90 gives 140 chances; starting a move cuts them to 23, and a roll of
    // 0 or 1 breaks free.
    if (choice > 0 || (other && !shines)) chances /= 6;
    const int roll = Rnd(game, 0, chances);
    if (roll <= 1) choice = Choice::BreaksFree;
    // Counters are tried on rolls of 2 to 10, whenever a move is still chosen, and at the fourth
    // tick whatever the roll.
    if (Range(2, 10).Has(roll) || choice > 0 || actor.pAnimTim == firstTick) RiskCounters(game, actor, bodyPart);
    return choice;
}

// ---- What comes of it ----

void ShoveOff(GameState& game, PlayerRecord& actor, const PlayerRecord& victim) {
    Pop(game, victim.id, Crowd::Mixed, 0.5);
    PainSound(game, actor, 0.5);
    actor.pHP = 0;
    ChangeAnim(actor, Anim::Stagger);
    // He reels 50 backward: at 300 with pDir 1 he makes for 250. This and the sell are set before
    // he may be turned round, so they follow the way he faced.
    actor.pStagger = actor.pX - 50 * actor.pDir;
    actor.pSell = GetSellAnim(game, actor, Contact::Low);
    actor.pSellTim = 0;
    if (game.random.OneIn(2)) actor.pDir = -actor.pDir;
}

void LetGo(GameState& game, PlayerRecord& actor, PlayerRecord& victim, bool brokeFree) {
    ProduceSound(game, victim, sFall, 0.15);
    ChangeAnim(actor, Anim::StraightenUp);
    ChangeAnim(victim, Anim::FlatOnBack);
    // After StraightenUp, so that the stagger replaces it when he was shoved.
    if (brokeFree) ShoveOff(game, actor, victim);
    actor.pGrappling = victim.pGrappler = 0;
}

}  // namespace

void TriggerGroundMoves(GameState& game, PlayerRecord& actor, PlayerRecord& victim, int bodyPart) {
    const int choice = Struggle(game, actor, victim, bodyPart, Choose(game, actor, victim, bodyPart));
    // After a counter the actor no longer holds this victim, and carrying out the old choice would
    // disturb the new hold.
    if (game.screen == Screen::Editor || actor.pGrappling != victim.id) return;
    if (choice > 0) StartMove(game, actor, victim, choice);
    if (choice < 0) LetGo(game, actor, victim, choice == Choice::BreaksFree);
}
