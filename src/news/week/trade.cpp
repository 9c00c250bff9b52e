/*
 * Carries out the contracts and transfers behind the trade stories. A finder that sends somebody
 * away moves him while the story is still looking for its people, and its 0 cancels the news.
 * Buying works in two parts: the finder only chooses, and the deed moves him afterwards. Several
 * functions read charOldFed, so they have to come after the move they ask about.
 */
#include "news/week/trade.h"

#include "career/career.h"
#include "career/schedule.h"
#include "characters/stats.h"
#include "characters/transfers.h"
#include "contracts/contract_terms.h"
#include "core/trace.h"
#include "news/articles.h"
#include "promos/speech_ids.h"
#include "ui/formatting.h"

namespace {

// Answers the mover's number, or 0 when no house was found or the move was refused. The contract
// is revealed only after a move that succeeded.
int Leave(const News& news, int house) {
    if (house == 0 || !MoveChar(news.game, news.who, house)) return 0;
    RevealContract(news.Person());
    return news.who;
}

/// Nobody goes to a house that is full, if another can be had.
int DrawRival(const News& news) {
    constexpr int full = 36, lastRival = 6;
    GameState& game = news.game;
    const auto draw = [&] {
        const int drawn = Rnd(game, 0, lastRival), house = drawn == 0 ? int(Fed::IronWill) : drawn;
        // A house of 36 still takes somebody; one of 37 is exchanged for a second draw from 1 to
        // 6.
        return game.feds[house].fedSize > full ? Rnd(game, 1, lastRival) : house;
    };
    // Refuses the house he is in already, and the player's own house when the player does the
    // booking. If no draw passes within the limit of ChooseOnly the answer is 0, which Leave turns
    // into no news.
    return ChooseOnly(draw, [&](int house) { return house != news.Person().charFed && !(Books(game) && house == PlayersHouse(game)); });
}

}  // namespace

// The dead stand in the house of Legends, so a departure for that house is told as a death.
bool HasOtherDied(const News& news) { return news.Other().charFed == Fed::Legends; }
void WriteDown(const News& news) { Trace(news.game, news.Page().eText); }

// ---- He signs ----

void RenewContract(const News& news) {
    GenerateContract(news.game, news.who);
    RevealContract(news.Person());
}

void MayRenewQuietly(const News& news) {
    constexpr int fullMagazine = 10;
    GameState& game = news.game;
    // The coin is tossed first, whatever the house, so changing this order would change how many
    // random numbers are used. A renewal stays in the news only in the player's house, with fewer
    // than ten events so far, and then half of the time.
    const bool isNoticed = !game.random.OneIn(2) && news.Person().charFed == PlayersHouse(game) && game.no_events < fullMagazine;
    if (isNoticed) return;
    UnreportEvent(game, news.who);
    Trace(game, news.Person().charName + "'s contract renewal unreported");
}

// ---- He leaves ----

int LeaveForRival(const News& news) {
    CharacterRecord& person = news.Person();
    const int moved = Leave(news, DrawRival(news));
    // Asked after the move, when charOldFed should name the house he has just left. The new salary
    // is halved and rounded to hundreds: 3000 becomes 1500. Dividing by 2.0 keeps the fraction
    // until the rounding.
    if (moved > 0 && person.charOldFed == Fed::School) person.charNewSalary = static_cast<int>(RoundOff(person.charNewSalary / 2.0, 100));  // beginners are cheap
    return moved;
}

int LeaveForSchool(const News& news) { return Leave(news, Fed::School); }
int LeaveForFilms(const News& news) { return Leave(news, Fed::Hollywood); }

// ---- He is bought ----

int FindSomebodyToBuy(const News& news) {
    GameState& game = news.game;
    const auto mayCome = [&](int character) {
        const int home = game.characters[character].charFed;
        // Somebody from the films is always tempted, others half of the time at each draw, so a
        // film star is twice as likely to be accepted when drawn. Whoever was not tempted may be
        // drawn again and asked anew.
        const bool isTempted = game.random.OneIn(2) || home == Fed::Hollywood;
        // A house keeps its last member, and nobody is bought from the house that is buying.
        if (!isTempted || home <= Fed::Legends || home == game.fed || game.feds[home].fedSize <= 1) return false;
        // The player is never bought, and nobody is taken from the house he books for.
        return character != game.gamChar && !(Books(game) && home == PlayersHouse(game));
    };
    return ChooseOnly([&] { return Rnd(game, 1, game.no_chars); }, mayCome);
}

void Buy(const News& news) {
    Leave(news, news.game.fed);
    // Doubled after the move, on whatever salary the new contract then holds. The words are
    // written later, so PriceOf already counts the doubled sum.
    news.Person().charNewSalary *= 2;
}

bool WasBoughtFromFilms(const News& news) { return news.Person().charOldFed == Fed::Hollywood; }

std::string PriceOf(const News& news) {
    const CharacterRecord& person = news.Person();
    // The salary times the length of the contract, with charWorth in place of a salary that is not
    // above 0. A salary of 2000, doubled by Buy to 4000, makes 40000 over a contract of 10. The
    // brackets matter: the choice is made first, then multiplied.
    return DisplayFigure((person.charNewSalary > 0 ? person.charNewSalary : person.charWorth) * person.charNewContract);
}

void MeetPlayerTonight(const News& news) {
    GameState& game = news.game;
    // WasBoughtFromFilms reads charOldFed, so this has to follow Buy in the row.
    const bool joinsPlayer = Wrestles(game) && game.fed == PlayersHouse(game) && WasBoughtFromFilms(news);
    // A date that already has an opponent is left as it is, and so is a week without a show.
    if (!joinsPlayer || !IsShowWeek(game) || game.gamOpponent[game.gamDate] != 0) return;
    game.gamOpponent[game.gamDate] = news.who;
    // Any speech from the first to the second of these may be drawn, so whatever is numbered
    // between them has to suit a film star's arrival.
    game.gamPromo[game.gamDate] = Rnd(game, SpeechId::CelebrityGuest, SpeechId::HollywoodBigshot);
    game.gamPromoPerspective[game.gamDate] = -1;
}
