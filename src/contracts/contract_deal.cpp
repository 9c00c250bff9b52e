/*
 * Carries out what a contract talk has decided, and then picks the next talk. CloseDeal either
 * signs or parts; a signing with another house has to move the person first, and money and terms
 * change hands only if that move succeeds. The same steps serve a player who books and one who
 * wrestles: Books decides whose record changes and which way the fee flows. Afterwards the
 * renewals left in the queue are offered one by one, and when none remains the other meetings
 * follow.
 */
#include "contracts/contract_deal.h"

#include <utility>

#include "career/career.h"
#include "career/records.h"
#include "characters/stats.h"
#include "characters/transfers.h"
#include "contracts/contract_terms.h"
#include "contracts/contract_verdict.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/trace.h"
#include "meetings/meetings.h"
#include "promos/speech_ids.h"

namespace {

CharacterRecord& WhoseContract(GameState& game) { return game.characters[Books(game) ? game.negChar : game.gamChar]; }

// ---- He comes to another house ----

/// Somebody may greet him in the ring.
void BookArrival(GameState& game, const CharacterRecord& person) {
    if (game.fed == Fed::School || game.fed == Fed::Hollywood) return;
    // Of the three outcomes, 0 lets him speak, in words that depend on charHeel, 1 has him told
    // off, and 2 leaves the planned promo alone.
    const int welcome = Rnd(game, 0, 2);
    if (welcome == 0) game.gamPromo[game.gamDate] = SpeechId::NewcomersGoals + person.charHeel;
    if (welcome == 1) game.gamPromo[game.gamDate] = SpeechId::NotWelcome;
    game.gamPromoVariable[game.gamDate] = person.charOldFed;
    Trace(game, "OldFed=" + std::to_string(person.charOldFed));
}

/// Not everybody likes who comes back from the films.
void BookReturnFromFilms(GameState& game) {
    // Without a free date there is nothing to book.
    game.gamNextDate = NextFreeDate(game, game.gamDate);
    if (game.gamNextDate > 0) game.gamPromo[game.gamNextDate] = Rnd(game, SpeechId::CelebrityGuest, SpeechId::HollywoodBigshot);
}

// The signing fee is not among these, as it is paid once, in Sign.
void TakeTerms(const GameState& game, CharacterRecord& person) {
    person.charContract = game.negContract;
    person.charSalary = game.negSalary;
    person.charClause = game.negClause;
}

/// A partner who waits in the school comes along for the same terms.
void BringPartner(GameState& game, int partner) {
    if (partner <= 0 || game.characters[partner].charFed != Fed::School) return;
    if (MoveChar(game, partner, game.fed)) TakeTerms(game, game.characters[partner]);
}

void WelcomePlayer(GameState& game, CharacterRecord& player, int partner) {
    int& popularity = player.charStat[Stat::Popularity];
    const int fame = game.feds[game.fed].fedPop;
    // In a house of 80, coming from one of 60, a popularity of 70 becomes 71, but one of 85 stays.
    // Moving to a lesser house gains nothing.
    if (fame > game.feds[player.charOldFed].fedPop && popularity < fame) popularity += 1;
    BringPartner(game, partner);
    BookArrival(game, player);
    if (player.charOldFed == Fed::Hollywood) BookReturnFromFilms(game);
}

/// False when his old house cannot spare him: then there is no deal, and nobody pays.
bool Arrives(GameState& game, CharacterRecord& person) {
    // A renewal ends here: no move, no delay, no welcome.
    if (person.charFed == game.fed) return true;
    // Both are noted before the move and the house is put back after it, so nothing here depends
    // on what MoveChar does to them.
    const int partner = person.charRelationship[Relation::Partner], fed = game.fed;
    const bool moved = MoveChar(game, person.id, fed);
    game.fed = fed;
    if (!moved) return false;
    person.charEditBlock = EditLock::None;
    person.charArrived = 0;
    if (Books(game)) {
        // With a delay of 2 he is vacant for 2 and has not arrived; with 0 he is there at once.
        person.charVacant = game.negArriveDelay;
        person.charArrived = game.negArriveDelay == 0;
    } else {
        WelcomePlayer(game, person, partner);
    }
    return true;
}

void Sign(GameState& game) {
    CharacterRecord& person = WhoseContract(game);
    // Reckoned while he is still in his old house, but written down only after he has come.
    const int worth = CalculateWorth(game, person.id);
    if (!Arrives(game, person)) return;
    person.charWorth = worth;
    // A booker pays the fee, a wrestler receives it.
    game.gamBank += Books(game) ? -game.negPayOff : game.negPayOff;
    TakeTerms(game, person);
    const bool grudges = Books(game) && game.negVerdict == Verdict::YesAllTheSame;
    person.charStat[Stat::Happiness] += grudges ? -1 : 1;
}

// ---- There is no deal ----

void Part(GameState& game) {
    CharacterRecord& person = WhoseContract(game);
    // A failed talk with an outsider changes nothing for him.
    if (person.charFed != game.fed) return;
    // Who came from the films goes back there, and loses neither popularity nor happiness.
    if (Books(game) && person.charOldFed == Fed::Hollywood) {
        MoveChar(game, person.id, Fed::Hollywood);
        return;
    }
    // Has to be asked before MoveChar changes his house.
    const bool leavesFilms = person.charFed == Fed::Hollywood;
    MoveChar(game, person.id, Fed::School);
    person.charStat[Stat::Popularity] -= 1;
    person.charStat[Stat::Happiness] -= 1;
    if (!Books(game) && leavesFilms) BookReturnFromFilms(game);
}

// ---- Who is next ----

bool TakeNextRenewal(GameState& game) {
    for (Renewal& renewal : game.renewals) {
        // The entry is emptied as it is read, so nobody is drawn from it twice, even when he is
        // passed over below.
        const int character = std::exchange(renewal.negRenewChar, 0);
        if (character <= 0 || game.characters[character].gamNegotiated > 0) continue;  // once a week is enough
        if (game.feds[game.characters[character].House()].fedSize <= 1) continue;      // whoever went before him has left him alone there
        game.negChar = character;
        game.negTopic = renewal.negRenewTopic;
        return true;
    }
    return false;
}

void ChooseNext(GameState& game) {
    constexpr int contracts = 1;  // gamMeetings
    game.screen = Screen::Calendar;
    game.negChar = 0;
    // At any other point of the week's meetings the calendar stays on.
    if (game.gamMeetings != contracts) return;
    if (Books(game) && TakeNextRenewal(game)) {
        game.screen = Screen::Negotiations;
        return;
    }
    game.gamMeetings += 1;
    FindMeetings(game);
}

}  // namespace

void CloseDeal(GameState& game) {
    if (game.go > 0) Sign(game);
    else Part(game);
    // Must come before ChooseNext, which clears negChar and passes over whoever is marked.
    if (Books(game)) game.characters[game.negChar].gamNegotiated = 1;
    for (const PlayerRecord& body : game.players) CheckStatLimits(game.characters[body.pChar]);
    if (game.gamActive > Career::None) game.gamSaved = 0;
    ChooseNext(game);
}
