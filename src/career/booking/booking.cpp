/*
 * Keeps the player's calendar: each date has an opponent, a match with its size and gimmick, and a
 * speech. BookDate fills only what is still open, in the order opponent, match, size, gimmick,
 * since later choices look at earlier ones. BookOpponent and BookSpeech overwrite what stood
 * there.
 */
#include "career/booking/booking.h"

#include "career/booking/booking_steps.h"
#include "career/schedule.h"
#include "core/game_state.h"
#include "match/match_rules.h"
#include "promos/speech_ids.h"

namespace {

/// What he did to the player, what they went through together, or what he has won.
bool IsOpponentsTale(const GameState& game, int date) {
    constexpr Range ofHisCorner{SpeechId::OutOfTheShadows, SpeechId::BlameForLoss};
    const int speech = game.gamPromo[date];
    return game.gamPromoPerspective[date] < 0 || ofHisCorner.Has(speech) || speech == SpeechId::InterferenceBoast || speech == SpeechId::Avenger;
}

/// He has died in a brawl before the show, or walked out of it.
bool IsMissingTonight(const GameState& game) {
    const CharacterRecord& opponent = game.characters[BookedOpponent(game, game.gamDate)];
    // BookedOpponent gives 0 for nobody and for a rival federation, and the id test keeps that
    // record from counting as missing.
    return opponent.id > 0 && (opponent.charFed <= Fed::Legends || opponent.charVacant > 0);
}

}  // namespace

void BookDate(GameState& game, int date) {
    const int show = ShowOf(game, date);
    // The reset comes first, so that the steps below find the date open and can book a
    // replacement.
    if (date == game.gamDate && IsMissingTonight(game)) ResetDate(game, date);
    if (!Show::Any.Has(show)) return;
    if (game.gamOpponent[date] <= 0) game.gamOpponent[date] = AssignOpponent(game, game.gamChar, date, BookingTask::MainOpponent);
    // A match of 0 or more is already decided; only a negative one is still to be drawn.
    if (game.gamMatch[date] >= 0) return;
    const int match = game.gamMatch[date] = AssignMatch(game, date);
    game.gamMatchSize[date] = GenerateMatchSize(game, match);
    game.gamGimmick[date] = AssignGimmick(game, date, match);
}

void BookOpponent(GameState& game, int date, int opponent) {
    // The old opponent must be compared before he is overwritten. Booking the same man again keeps
    // his speech.
    if (game.gamOpponent[date] != opponent && IsOpponentsTale(game, date)) game.gamPromo[date] = game.gamPromoPerspective[date] = game.gamPromoVariable[date] = 0;
    game.gamOpponent[date] = opponent;
}

void BookSpeech(GameState& game, int date, int speech, int about) {
    game.gamPromo[date] = speech;
    game.gamPromoPerspective[date] = 0;
    game.gamPromoVariable[date] = about;
}
