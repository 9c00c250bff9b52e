/*
 * Decides whether the stakes or the ending of a match lead to a speech tonight or to a match next
 * week. PostMatchAngles gets the table from DecisionSequels and calls its functions in order,
 * after those about people and before those about promises. All of them read the same Outcome,
 * test their conditions, draw a chance and then call Begin or MeetNextWeek. They hand each other
 * nothing except what they leave in the game.
 */
#include "promos/sequels/sequels.h"

#include "career/titles.h"
#include "match/scene_cast.h"
#include "promos/speech_ids.h"

namespace {

// ---- What was at stake ----

void SayFarewell(const Outcome& o) {
    // The order of the slots casts the scene: Begin makes the loser part 1 and the winner part 2.
    if (o.game.matchReward == Reward::LoserLeaves && o.winner > 0 && o.OneIn(1) && o.AreRivals()) Begin(o, AngleId::LoserLeaves, Pause::Long, {o.loser, o.winner});
}

void RespectEachOther(const Outcome& o) {
    const double spent = 500.0 * o.game.optLength;
    // With optLength 3 both must be below 1500 health. The loser may be one fall behind at most: 1
    // against 2 is close, 0 against 2 is not.
    const bool close = o.AreRivals() && o.IsHere(o.loser) && o.At(o.winner).pHealth < spent && o.At(o.loser).pHealth < spent && o.At(o.loser).pFalls >= o.At(o.winner).pFalls - 1;
    if (!close || !(o.HumanWon() || o.Books())) return;
    // A single draw serves both outcomes, so there is either a speech or a new match, never both.
    const int draw = Rnd(o.game, 0, 8);
    if (draw == 0) Begin(o, AngleId::Respect, Pause::Long, {o.winner, o.loser});
    if (draw == 1 && AreColleagues(o)) MeetNextWeek(o, o.At(o.loser).pChar);
}

void ClaimTitleShot(const Outcome& o) {
    if (o.game.no_wrestlers < 4 || o.game.matchTeams > Teams::Individuals || o.winner == 0 || o.loser == 0) return;
    const CharacterRecord& winner = o.Who(o.winner);
    if (!AreColleagues(o) || winner.charFed <= Fed::Legends || winner.charFed == Fed::School || winner.charFed == Fed::Hollywood) return;
    // The winner must hold no belt himself, and the house needs a World champion whom he could
    // claim a shot at.
    if (TitleHolder(o.game, winner.id) != Belt::None || o.game.feds[winner.charFed].fedChamp[Title::World] == 0) return;
    if (o.OneIn(o.Books() ? 10 : 4, o.HumanWon() && o.Wrestles() ? 1 : 0)) Begin(o, AngleId::FinestOfAll, Pause::Long, {o.winner});
}

void ShameChampion(const Outcome& o) {
    if (o.game.fed <= Fed::Legends || o.winner == 0 || !o.IsHere(o.loser) || TitleHolder(o.game, o.At(o.winner).pChar) != Belt::None) return;
    const int belt = TitleHolder(o.game, o.At(o.loser).pChar);
    // Either title changing hands tonight rules this out, even if the loser holds the other one.
    if ((belt != Belt::World && belt != Belt::Inter) || ChangedHands(o, Title::World) || ChangedHands(o, Title::Inter)) return;
    if (o.OneIn(o.game.gamMode == Career::None ? 6 : o.game.gamMode)) Begin(o, AngleId::BeatenChampion, Pause::Short, {o.winner, o.loser});
}

// ---- Was it just? ----

void OrderRestart(const Outcome& o) {
    // The draw runs between two ids, so whatever is numbered from RefereeDoubts to BookerOrders
    // must suit a scene with the referee as part 1.
    if (o.referee > 0) Begin(o, Rnd(o.game, AngleId::RefereeDoubts, AngleId::BookerOrders), Pause::Long, {o.referee});
}

void DoubtDecision(const Outcome& o, int range) {
    // A corrupt ending lowers the bottom to -1, so two values instead of one pass the tests for 0
    // or less. Draws above 3 lead to nothing.
    const int draw = Rnd(o.game, o.isCorrupt ? -1 : 0, range);
    if (draw <= 0 && o.HumanWon()) Begin(o, AngleId::DisputesEnd, Pause::Short, {o.winner, o.loser});
    if (draw <= 0 && o.HumanLost() && o.Who(o.winner).charHeel == Alignment::Face) Begin(o, AngleId::OffersAnother, Pause::Long, {o.loser, o.winner});
    if (draw == 1) OrderRestart(o);
    if (draw == 2 && o.HumanWon() && o.OneIn(1)) Begin(o, AngleId::EasyVictory, Pause::Short, {o.winner, o.loser});
    if (draw == 3 && o.game.matchWinStyle == WinStyle::Pinfall) Begin(o, AngleId::LuckyPin, Pause::Short, {o.winner, o.loser});
}

/// A champion who lost his belt to one man while another was pinned has not lost it in his own eyes.
void SpeakOfNewChampion(const Outcome& o, int draw) {
    // matchReward serves as the index of the belt here, so this may be called only when the reward
    // is World or Inter, as GoOverDecision makes sure.
    const int holder = FindCharacter(o.game, o.game.feds[o.game.fed].fedOldChamp[o.game.matchReward]), oldChampion = o.IsHere(holder) ? holder : 0;
    if (draw <= (o.HumanWon() && o.Wrestles() ? 1 : 0)) Begin(o, AngleId::EnjoysBelt, Pause::Short, {o.winner, oldChampion > 0 ? oldChampion : o.loser});
    // If the old champion is not there, his slot is 0 and Begin does nothing.
    if (o.game.matchType == Aim::FirstFall && oldChampion != o.loser) Begin(o, AngleId::NeverBeaten, Pause::Short, {o.winner, oldChampion});
}

void GoOverDecision(const Outcome& o) {
    constexpr int nearlySure = 3;
    if (o.human == 0 || o.winner == 0 || !o.IsHere(o.loser) || !o.IsDecidedOnMat()) return;
    int range = o.game.matchWinStyle == WinStyle::Disqualification || o.isCorrupt ? 20 : 40;
    DoubtDecision(o, range);
    const int draw = Rnd(o.game, 0, 10), reward = o.game.matchReward;
    if ((reward == Reward::World || reward == Reward::Inter) && ChangedHands(o, reward)) {
        SpeakOfNewChampion(o, draw);
        // DoubtDecision has already used the wider range, so this changes only the chance of
        // meeting again next week.
        range = nearlySure;
    }
    if (reward == Reward::Tags && ChangedHands(o, Title::TagOne) && ChangedHands(o, Title::TagTwo)) range = nearlySure;
    if (o.OneIn(range, 1) && AreColleagues(o)) MeetNextWeek(o, o.At(o.HumanWon() ? o.loser : o.winner).pChar);
}

void GoOverDraw(const Outcome& o) {
    const bool timeIsUp = o.game.matchTimeLim > 0 && o.game.matchMins >= o.game.matchTimeLim && o.game.matchTeams >= Teams::Individuals;
    const auto stands = [&](int slot) { return slot > 0 && o.At(slot).pEliminated == 0; };
    // GoOverDecision needs a winner and this needs none, so at most one of the two acts after a
    // match.
    if (o.winner > 0 || !timeIsUp || !stands(o.human) || !stands(o.opponent)) return;
    const int draw = Rnd(o.game, 0, 8);
    if (draw == 0) Begin(o, AngleId::ExtraTime, Pause::Long, {o.human, o.opponent});
    if (draw == 1) OrderRestart(o);
    if (draw == 2) Begin(o, AngleId::SavedByBell, Pause::Long, {o.human, o.opponent});
    // Drawn apart from the speech, so a return match can be booked with or without one.
    if (o.OneIn(1) && o.IsColleague(o.opponent)) MeetNextWeek(o, o.At(o.opponent).pChar);
}

constexpr Sequel* sequels[] = {SayFarewell, RespectEachOther, ClaimTitleShot, ShameChampion, GoOverDecision, GoOverDraw};

}  // namespace

std::span<Sequel* const> DecisionSequels() { return sequels; }
