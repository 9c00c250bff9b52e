/*
 * Decides by chance whether a blow does lasting harm, and carries out what follows. RiskHeadDamage
 * draws separately for a cut, for blindness and for dizziness, while RiskInjury draws once for an
 * injured body part. Higher toughness lowers the odds, and a higher risk raises them. Player 0
 * stands for nobody, and both calls ignore him.
 */
#include "bodies/injuries.h"

#include "arena/effects.h"
#include "bodies/figure/faces.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "core/trace.h"
#include "match/match_clock.h"
#include "match/officials/legal_men.h"

namespace {

constexpr int worstCut = 4;
constexpr int refereeSeesInjury = 742;  // pose

int Daze(GameState& game) { return 50 + game.random.Below(150); }

// Blood counts in the match while pins, submissions and knockouts don't.
bool IsFirstBlood(const GameState& game) { return game.matchBlood > 0 && game.matchPins == 0 && game.matchSubs == 0 && game.matchKOs == 0; }

void OpenCut(GameState& game, PlayerRecord& body) {
    const int degree = IsFirstBlood(game) ? Rnd(game, 1, 4) : 0;
    // In a first blood match the cut may open at any degree at once: from 1, a drawn 3 gives 3. If
    // the draw isn't deeper than the present cut, that one worsens by 1, up to worstCut.
    body.pBlood = body.pBlood < degree ? degree : std::min(body.pBlood + 1, worstCut);
}

/// The longer two men wait for the first blood, the sooner it flows. A player keeps his skin.
double EaseOfCut(const GameState& game, const PlayerRecord& body) {
    const double late = IsFirstBlood(game) && body.pControl == Control::Computer ? Lateness(game) : 0;
    // Halfway, at a lateness of 0.5, the ease is 1.75; at 1 it is 4, which divides the toughness
    // by four.
    return 1 + 3 * late * late;
}

void RemarkOnBlood(GameState& game, PlayerRecord& body) {
    if (!MayWhisper(game, body)) return;
    const int roll = Rnd(game, 0, 100);
    if (roll == 0) Whisper(body, "I'm bleeding!");
    if (roll == 1) Whisper(body, "I bladed");
    if (roll == 2) Whisper(body, "That was hard way blood!");
}

void Cut(GameState& game, PlayerRecord& body) {
    OpenCut(game, body);
    // The cut must be opened first, because the volume follows its degree: 0.4 at 1 and full at 4.
    ProduceSound(game, body, sBleed, 0.2 + 0.2 * body.pBlood);
    Pop(game, 0, Crowd::Mixed, 1);
    game.entScore += body.pPop;
    game.entHardcore += 100;
    if (game.matchBlood > 0 && game.matchState > 0 && LegalMan(game, body)) game.entScore += 4 * body.pPop;
    SpurtFromLimb(game, body, Slot::Head, 0, 5, RandomDecimal(game, 0, 0.5), 1);
    body.pBlind = Daze(game);
    RemarkOnBlood(game, body);
}

// The timer is passed by reference, so the same steps serve pBlind and pDizzy.
void Bewilder(GameState& game, const PlayerRecord& body, int& timer) {
    ProduceSound(game, body, sBleed, 0.5);
    Pop(game, 0, Crowd::Mixed, 0);
    timer = Daze(game);
}

void CryInAgony(GameState& game, const PlayerRecord& body) {
    const bool woman = game.characters[body.pChar].charGender == Gender::Female;
    ProduceSound(game, body, (woman ? sFemAgony : sAgony)[game.random.OneIn(2) ? 2 : 3], 1);
}

void SummonReferee(GameState& game, const PlayerRecord& body) {
    const int referee = game.no_wrestlers + 1;
    // The first referee follows right after the wrestlers: with 6 of them he is number 7. He
    // doesn't react to his own injury.
    if (game.no_refs > 0 && referee != body.id && referee <= game.players.Count()) game.players[referee].pReaction = refereeSeesInjury;
}

void Injure(GameState& game, PlayerRecord& body, int bodyPart) {
    ProduceSound(game, body, sBend, 1);
    Pop(game, 0, Crowd::Mixed, 1);
    game.entScore += 10 * body.pPop;
    game.entHardcore += 100;
    CryInAgony(game, body);
    // A bodyPart of 0 or less leaves the part to chance. It must be set before the whisper below,
    // which names it.
    body.pInjured = bodyPart > 0 ? bodyPart : Rnd(game, Injury::Head, Injury::Leg);
    body.pHealth /= 2;
    body.pHeat /= 2;
    body.pHP = 0;
    SummonReferee(game, body);
    if (MayWhisper(game, body) && game.random.OneIn(2)) Whisper(body, std::string("I hurt my ") + textInjury[body.pInjured] + "!");
}

void Note(GameState& game, const char* what, const PlayerRecord& body) {
    Trace(game, what + std::to_string(body.id) + " " + game.characters[body.pChar].charName);
}

}  // namespace

void RiskHeadDamage(GameState& game, int cyc, int risk) {
    if (cyc == 0) return;
    PlayerRecord& body = game.players[cyc];
    Note(game, "Risking the head of ", body);
    const double toughness = body.pStat[Stat::Toughness];
    // With toughness 80 and risk 3, the draws 0 to 3 hit, 4 in 80; an ease of 4 makes that 4 in
    // 20. A negative risk cannot hit, and the minimum of 1 keeps the range from being empty.
    const auto hits = [&](double ease = 1) { return game.random.Below(std::max(Whole(toughness / ease), 1)) <= risk; };
    // The draw comes before the other conditions, so it uses up a random number even with gore
    // switched off.
    if (hits(EaseOfCut(game, body)) && game.optGore > 0 && body.pBlood < worstCut) Cut(game, body);
    ImpactSpurt(game, body, Slot::Head);
    // A cut has already set pBlind to at least 50, so he isn't blinded a second time for the same
    // blow.
    if (hits() && body.pBlind <= 0) Bewilder(game, body, body.pBlind);
    if (hits() && body.pDizzy <= 0) Bewilder(game, body, body.pDizzy);
}

void RiskInjury(GameState& game, int cyc, int bodyPart, int risk) {
    if (cyc == 0) return;
    PlayerRecord& body = game.players[cyc];
    Note(game, "Risking an injury of ", body);
    int chances = std::max(Whole(5 * body.pStat[Stat::Toughness]), 1);
    // A negative risk still leaves a slight chance: at toughness 80, risk 3 hits 4 times in 400,
    // risk 0 once in 400 and risk -1 once in 4000.
    if (risk < 0) chances *= 10;
    if (game.random.Below(chances) <= std::max(risk, 0) && body.pInjured <= 0) Injure(game, body, bodyPart);
}
