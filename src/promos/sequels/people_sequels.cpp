/*
 * Lets losers, referees, partners and managers react to a match, with a speech tonight or a
 * booking for next week. PostMatchAngles runs these functions before the other two groups, in the
 * order of the table at the end. They work on ring slots, except where a relationship or a booking
 * needs a character's number. What they share is the game itself: matchPromo tells later ones
 * whether a speech is already set, and the entries for gamNextDate can be written more than once.
 */
#include "promos/sequels/sequels.h"

#include "career/booking/booking.h"
#include "career/records.h"
#include "career/titles.h"
#include "promos/speech_ids.h"

namespace {

// ---- The loser has something to say ----

void ComplainOfWeapons(const Outcome& o) {
    const int style = o.game.matchWinStyle;
    if (!o.AreRivals() || !o.IsHere(o.loser) || (style != WinStyle::Pinfall && style != WinStyle::KnockOut && style != WinStyle::Blood)) return;
    // Below Strict the range is twice as wide, so a complaint is rarer. Draw 0 is kept for weapons
    // and 1 for furniture, and each also needs its own count on the loser to be above 0.
    const int draw = Rnd(o.game, 0, o.game.matchRules >= Rules::Strict ? 10 : 20);
    if (draw == 0 && o.At(o.loser).pWeaponVictim > 0) Begin(o, AngleId::HitWithWeapon, Pause::Short, {o.winner, o.loser});
    if (draw == 1 && o.At(o.loser).pItemVictim > 0) Begin(o, AngleId::ThroughFurniture, Pause::Short, {o.winner, o.loser});
}

void SpeakOfStreak(const Outcome& o) {
    constexpr int streak = 4;
    // The streak must be at least 4: at 3 nobody mentions it.
    if (!o.Wrestles() || o.human == 0 || !o.IsHere(o.loser) || FindStreak(o.game) < streak) return;
    if (o.OneIn(10, 1) && o.PlayerWon()) Begin(o, AngleId::AnotherVictim, Pause::Short, {o.winner, o.loser});
    if (o.OneIn(1) && o.PlayerLost()) Begin(o, AngleId::StreakIsOver, Pause::Short, {o.loser, o.winner});
}

void BlameReferee(const Outcome& o) {
    // Unlike its neighbours, this one gives way when a speech is already set for tonight.
    if (o.referee == 0 || !o.IsHere(o.loser) || !o.IsDecidedOnMat() || o.game.matchPromo > 0) return;
    const CharacterRecord& referee = o.Who(o.referee);
    // A guest is a wrestler who does not book his own house, in a match whose reward ranks below
    // WorldShot.
    const bool isGuest = referee.charRole == Role::Wrestler && o.game.feds[referee.House()].fedBooker != referee.id && o.game.matchReward < Reward::WorldShot;
    if (!isGuest) return;
    const int range = o.isCorrupt || (o.Wrestles() && o.human == o.referee) ? 10 : 20;
    if (o.OneIn(range, 1)) Begin(o, AngleId::BadReferee, Pause::Long, {o.referee, o.loser});
    // A second draw, so the player may meet the referee next week without a word being said
    // tonight.
    if (o.OneIn(range, 1) && o.HumanLost() && o.IsColleague(o.referee)) MeetNextWeek(o, referee.id);
}

// ---- Partners ----

bool IsAlone(const Outcome& o, int slot) { return o.Who(slot).charRelationship[Relation::Partner] == 0; }

/// What one of four thinks of his partner now, 0 nothing.
int ThinkOfPartner(const Outcome& o, int slot) {
    const CharacterRecord& player = o.game.characters[o.game.gamChar];
    // On the winning side the only thought is to form a team. When the player books, it is enough
    // that this man has no partner; when he wrestles, both must be without partner and belt, and
    // of the same house.
    if (o.At(slot).pTeam == o.At(o.winner).pTeam) {
        if (o.Books()) return IsAlone(o, slot) ? int(AngleId::FormsTeam) : 0;
        const bool areFree = IsAlone(o, slot) && player.charRelationship[Relation::Partner] == 0;
        const bool holdNothing = TitleHolder(o.game, o.At(slot).pChar) == Belt::None && TitleHolder(o.game, player.id) == Belt::None;
        return o.Wrestles() && areFree && holdNothing && o.IsColleague(slot) ? int(AngleId::FormsTeam) : 0;
    }
    // On the losing side the two thoughts cannot collide: the first needs somebody other than the
    // loser, the second the loser himself.
    int thought = o.OneIn(1) && slot != o.loser ? int(AngleId::DropsLoser) : 0;
    if (o.OneIn(1) && o.OnHumansSide(slot) && slot == o.loser) thought = AngleId::BlamesPartner;
    return thought;
}

int LastPartner(const Outcome& o, int slot) {
    // Counts down, so the highest slot wins. If 3 and 4 are a team, 3 gets 4 and 4 gets 3.
    for (int other = o.game.no_wrestlers; other > 0; --other)
        if (other != slot && o.IsHere(other) && o.At(other).pTeam == o.At(slot).pTeam) return other;
    return 0;
}

void SpeakToPartner(const Outcome& o) {
    if (o.human == 0 || o.game.matchTeams <= Teams::Individuals || o.game.no_wrestlers != 4 || o.winner == 0 || !o.IsDecided()) return;
    for (int slot = 1; slot <= o.game.no_wrestlers; ++slot) {
        // Of a winning team without the human, nobody is asked.
        const bool matters = o.OnHumansSide(slot) || o.At(slot).pTeam != o.At(o.winner).pTeam;
        // The player's own character never starts the thought, but LastPartner may still find him
        // as the one it is about.
        if (!o.IsHere(slot) || o.At(slot).pChar == o.game.gamChar || !matters) continue;
        // Draws 0 to 3 pass for those on a wrestling player's side, only 0 for the rest.
        if (Rnd(o.game, 0, 15) > (o.OnHumansSide(slot) && o.Wrestles() ? 3 : 0)) continue;
        const int thought = ThinkOfPartner(o, slot), partner = LastPartner(o, slot);
        if (thought == 0) continue;
        // The partner is part 1 and the one with the thought part 2. If no partner is there,
        // clearing matchPromo also drops a speech that was set earlier.
        if (partner > 0) Begin(o, thought, Pause::Long, {partner, slot});
        else o.game.matchPromo = 0;
    }
}

void LoseManager(const Outcome& o) {
    const int manager = o.At(o.loser).pManager;
    if (!o.IsHere(o.loser) || !o.IsHere(manager) || !o.IsDecided()) return;
    // DropsLoser has the same cast as with partners: the one who lost is part 1, the one who
    // leaves him part 2.
    if (o.OneIn(20, o.HumanLost() && o.Wrestles() ? 1 : 0)) Begin(o, AngleId::DropsLoser, Pause::Long, {o.loser, manager});
}

/// Next week he faces his own manager or partner, who thinks that it was all his doing, or whom he has to carry.
void FaceOwnCorner(const Outcome& o, int other, int range) {
    GameState& game = o.game;
    if (other <= 0) return;
    // Draws 0 and 1 count only after a defeat and 2 only after a victory, so a wider range makes
    // both rarer. `other` is a character's number, not a slot.
    const int draw = Rnd(game, 0, range), date = game.gamNextDate;
    const bool isOvershadowed = draw == 2 && o.PlayerWon(), blamesPlayer = draw <= 1 && o.PlayerLost();
    if (!isOvershadowed && !blamesPlayer) return;
    BookOpponent(game, date, other);
    SpeakNextWeek(o, isOvershadowed ? int(SpeechId::OutOfTheShadows) : Rnd(game, SpeechId::Deadweight, SpeechId::BlameForLoss), 0);
    game.gamMatch[date] = Rnd(game, Preset::Confrontation, Preset::OneOnOne);
}

void FallOutWithCorner(const Outcome& o) {
    // The next date must be the very next week: from week 12 only 13 will do. A player who holds a
    // belt is left out.
    if (o.game.gamNextDate == 0 || o.game.gamNextDate != o.game.gamDate + 1 || TitleHolder(o.game, o.game.gamChar) != Belt::None) return;
    const auto& ties = o.game.characters[o.game.gamChar].charRelationship;
    FaceOwnCorner(o, ties[Relation::Manager], 40);
    // Comes second, so if both fall out with him, the partner's speech and match type replace the
    // manager's for that date.
    if (o.game.matchTeams > Teams::Individuals) FaceOwnCorner(o, ties[Relation::Partner], 20);
}

// ---- Managers, and people who came only to be seen ----

void SpeakOfVictory(const Outcome& o, int manager, int draw) {
    if (o.winner == 0 || o.At(manager).pTeam != o.At(o.winner).pTeam || !o.IsHere(o.loser)) return;
    // Free means without a client, on the human's side and of the same house. The offer below also
    // needs a human who has no manager yet.
    const bool isFree = o.At(manager).pClient == 0 && o.OnHumansSide(manager) && o.IsColleague(manager);
    if (draw == 0 && isFree && o.Who(o.human).charRelationship[Relation::Manager] == 0) Begin(o, AngleId::OffersToManage, Pause::Long, {o.human, manager});
    if (draw == 1) Begin(o, AngleId::ThreatensLoser, Pause::Long, {o.winner, o.loser, manager});
    if (draw == 2) Begin(o, AngleId::ManagerIsBlamed, Pause::Long, {manager, o.loser});
    if (draw == 3 && !o.OnHumansSide(manager)) Begin(o, AngleId::ManagerGloats, Pause::Long, {o.loser, manager});
}

/// One of the wrestlers who are there and not on his side.
int DrawTarget(const Outcome& o, int guest) {
    const auto suits = [&](int slot) { return o.IsHere(slot) && o.At(slot).pRole == Role::Wrestler && o.At(slot).pTeam != o.At(guest).pTeam; };
    int target = o.human;
    // Tries the human first, then up to ten random wrestlers. After that the last one drawn is
    // returned even if he does not suit.
    for (int tries = 0; tries < 10 && !suits(target); ++tries) target = Rnd(o.game, 1, o.game.no_wrestlers);
    return target;
}

// Takes the draw that SpeakOfVictory has already used. That one acts on 0 to 3 and this one from 4
// up, so no draw starts a speech in both.
void ChallengeSomebody(const Outcome& o, int guest, int draw) {
    constexpr int lastWeekForIt = 44;
    if (o.At(guest).pClient != 0 || o.game.gamMode == Career::None) return;
    const int show = o.game.gamSchedule[o.game.gamDate];
    const bool inTime = o.game.gamDate <= lastWeekForIt;
    if (o.Wrestles() && show <= Show::PayPerView) {
        const bool isStranger = !o.IsColleague(guest);
        // A colleague challenges on 4 only, a stranger on 4 or 5, and both only up to week 44.
        if ((draw == 4 || (draw == 5 && isStranger)) && inTime) Begin(o, AngleId::Challenge, Pause::Long, {o.human, guest});
        if ((draw == 6 || draw == 7) && isStranger) Begin(o, AngleId::WantsToJoin, Pause::Long, {o.human, guest});
    }
    if (!o.Books() || show == Show::InterPromotional) return;
    // Every draw above 6 is drawn again as 5 or 6, so a 9 is not wasted when the player books.
    // Both results need a guest from another house.
    if (draw > 6) draw = Rnd(o.game, 5, 6);
    const bool isOurs = o.IsColleague(guest);
    if (draw == 4 && isOurs && inTime) Begin(o, AngleId::Challenge, Pause::Long, {DrawTarget(o, guest), guest});
    if (draw == 5 && !isOurs && inTime) Begin(o, AngleId::BetweenHouses, Pause::Long, {DrawTarget(o, guest), guest});
    if (draw == 6 && !isOurs) Begin(o, AngleId::JoinsBooker, Pause::Long, {o.human > 0 ? o.human : DrawTarget(o, guest), guest});
}

/// Unless he has walked out tonight.
void FaceManager(const Outcome& o, int manager, int range) {
    // MeetNextWeek tests the date and the vacancy too, but SpeakNextWeek does not. Without the
    // tests here a speech could be written down for a match that was never booked.
    if (!o.OneIn(range, 1) || o.OnHumansSide(manager) || !o.IsColleague(manager) || o.game.gamNextDate <= 0 || o.Who(manager).charVacant > 0) return;
    MeetNextWeek(o, o.At(manager).pChar);
    // The match stays booked, but with a speech already set for tonight none is planned for next
    // week.
    if (o.game.matchPromo > 0) return;
    const int draw = Rnd(o.game, 0, 3);
    if (draw == 0) SpeakNextWeek(o, SpeechId::InterferenceBoast, 0);
    if (draw == 1) SpeakNextWeek(o, Rnd(o.game, SpeechId::CentreOfAttention, SpeechId::SetupAllAlong), -1);
}

void HearManagers(const Outcome& o) {
    // Runs over everybody present, not just the wrestlers, since managers may stand in slots
    // beyond no_wrestlers.
    for (int slot = 1; slot <= o.game.no_plays; ++slot) {
        const PlayerRecord& manager = o.At(slot);
        if (manager.pRole != Role::Manager || !o.IsHere(slot)) continue;
        // One draw per manager, passed on to both functions below. Those without a client, and the
        // player himself in that role, draw from 10 instead of 40 and so speak more often.
        const int range = manager.pClient == 0 || (o.Wrestles() && slot == o.human) ? 10 : 40, draw = Rnd(o.game, 0, range);
        SpeakOfVictory(o, slot, draw);
        if (o.Wrestles() && manager.pChar == o.game.gamChar) continue;  // he is a guest in that corner, and nobody meets himself
        ChallengeSomebody(o, slot, draw);
        FaceManager(o, slot, range);
    }
}

// The order counts. BlameReferee yields to a speech from the two before it, and HearManagers comes
// last because FaceManager looks at matchPromo, which the others may have set.
constexpr Sequel* sequels[] = {ComplainOfWeapons, SpeakOfStreak, BlameReferee, SpeakToPartner, LoseManager, FallOutWithCorner, HearManagers};

}  // namespace

std::span<Sequel* const> PeopleSequels() { return sequels; }
