/*
 * Follows up what was agreed or won in a match: a title shot, a bribe or wager, a guest manager's
 * pay, a new champion's speech. The first three open an angle at once through Begin, while the
 * celebrations are left to SpeakNextWeek. Each rule reads the same Outcome and decides for itself
 * whether it applies; PromiseSequels() hands them out as one table.
 */
#include "promos/sequels/sequels.h"

#include "bodies/humans.h"
#include "career/booking/booking.h"
#include "match/gimmick_ids.h"
#include "match/scene_cast.h"
#include "promos/speech_ids.h"

namespace {

// ---- What was promised before the bell is kept ----

void GrantTitleShot(const Outcome& o) {
    GameState& game = o.game;
    if (game.matchReward < Reward::WorldShot || o.winner == 0) return;
    Begin(o, AngleId::ShotIsGranted, Pause::Long, {o.winner, o.referee});
    // The angle above is begun even where nothing gets booked. A booking also needs a next date
    // and a referee, because it is the referee's character who becomes the opponent.
    if (!o.Wrestles() || !o.OnHumansSide(o.winner) || game.gamNextDate <= 0 || o.referee == 0) return;
    BookOpponent(game, game.gamNextDate, o.At(o.referee).pChar);
    // A TagShot makes a tag match in every fed; the fed decides only between the other two
    // presets.
    game.gamMatch[game.gamNextDate] = game.matchReward == Reward::TagShot ? Preset::TagTeam : game.fed == Fed::IronWill ? Preset::ShootFight : Preset::OneOnOne;
}

void SettleBets(const Outcome& o) {
    const int promo = o.game.gamPromo[o.game.gamDate];
    if (!o.Wrestles() || o.human == 0 || o.game.gamPromoVariable[o.game.gamDate] <= 0) return;
    const int rival = Counterpart(o.game, o.At(o.human));
    // False without a winner, or if a third man wins, so the bribe then counts as kept.
    const bool rivalWon = o.winner > 0 && o.At(o.winner).pChar == o.game.gamOpponent[o.game.gamDate];
    if (promo == SpeechId::BribedByOpponent) Begin(o, rivalWon ? AngleId::BribeIsPaid : AngleId::BribeIsKept, Pause::Long, {o.human, rival});
    if (promo == SpeechId::Wager) Begin(o, o.HumanWon() ? AngleId::BetIsWon : AngleId::BetIsLost, Pause::Long, {o.human, rival});
}

/// Nobody has promised a booker anything.
void PayGuestManager(const Outcome& o) {
    if (!o.Wrestles() || o.game.matchGimmick != Gimmick::GuestManager || o.human == 0) return;
    Begin(o, o.OnHumansSide(o.winner) ? AngleId::ManagerIsPaid : AngleId::ManagerIsNotPaid, Pause::Long, {o.human, o.At(o.human).pClient});
}

// ---- New champions celebrate next week ----

void CelebrateBelt(const Outcome& o, int title) {
    const int champion = o.game.feds[o.game.fed].fedChamp[title];
    if (!ChangedHands(o, title) || champion == 0) return;
    // This needs charHeel to be 0 or 1: 274 + 1 is HeelCelebration, but 276 is already the team's
    // speech.
    const int promo = SpeechId::FaceCelebration + o.game.characters[champion].charHeel;
    if (champion == o.game.gamChar) {
        if (o.OneIn(1)) SpeakNextWeek(o, promo, 0);
    } else if (o.OneIn(3)) {
        BookOpponent(o.game, o.game.gamNextDate, champion);
        SpeakNextWeek(o, promo, -1);
    }
}

void CelebrateTagTitles(const Outcome& o) {
    const FederationRecord& house = o.game.feds[o.game.fed];
    const int one = house.fedChamp[Title::TagOne], two = house.fedChamp[Title::TagTwo];
    const auto heldOne = [&](int person) { return person == house.fedOldChamp[Title::TagOne] || person == house.fedOldChamp[Title::TagTwo]; };
    // One partner who held either half before is enough to stop it: after 7 and 9, neither 9 and
    // 12 nor 9 and 7 in swapped places celebrate.
    if (one == 0 || heldOne(one) || heldOne(two)) return;
    if (one == o.game.gamChar || two == o.game.gamChar) {
        if (o.OneIn(1)) SpeakNextWeek(o, SpeechId::TeamCelebration, 0);
    } else if (o.OneIn(3)) {
        BookOpponent(o.game, o.game.gamNextDate, one);
        SpeakNextWeek(o, SpeechId::TeamCelebration, -1);
    }
}

void Celebrate(const Outcome& o) {
    if (!o.Wrestles() || o.game.gamNextDate <= 0 || o.game.fed <= Fed::Legends || o.game.fed != o.game.characters[o.game.gamChar].charFed) return;
    CelebrateBelt(o, Title::World);
    CelebrateBelt(o, Title::Inter);
    CelebrateTagTitles(o);
}

constexpr Sequel* sequels[] = {GrantTitleShot, SettleBets, PayGuestManager, Celebrate};

}  // namespace

std::span<Sequel* const> PromiseSequels() { return sequels; }
