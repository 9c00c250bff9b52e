/*
 * Does to the body, the diary and the belts what the stories of injury and death tell. Injuries of
 * three degrees go through one helper, and the two graver ones also remove the opponent. Recovery
 * changes the remaining time, and the player's return may add a speech to his show. Titles are
 * given up in the house whose week is told. Several of these change what the words are made from,
 * so their place in a row matters.
 */
#include "news/week/wounds.h"

#include "career/booking/booking.h"
#include "career/career.h"
#include "career/records.h"
#include "characters/stats.h"
#include "news/articles.h"
#include "news/deaths.h"
#include "promos/speech_ids.h"

namespace {

// The part of the body is drawn anew each time, from Head to Leg in the order of the list; only
// the degree comes from the caller.
void Hurt(const News& news, int degree) { ApplyInjury(news.game, news.Person(), Rnd(news.game, Injury::Head, Injury::Leg), degree); }

}  // namespace

void Injure(const News& news) { Hurt(news, InjuryDegree::Normal); }

void InjureSeriously(const News& news) {
    Hurt(news, InjuryDegree::Serious);
    // An ordinary injury leaves the opponent alone; this one and Cripple do not.
    RemoveOpponent(news.game, news.who);
}

void Cripple(const News& news) {
    Hurt(news, InjuryDegree::Crippling);
    RemoveOpponent(news.game, news.who);
}

// Stands after the words in each row that uses it, so the text is written while he still belongs
// to the living.
void Die(const News& news) { Mourn(news.game, news.who); }

void MayGoUnnoticed(const News& news) {
    const bool noticed = !news.game.random.OneIn(2);
    // Two things keep the story in the news: the toss, and that he belongs to the player's house.
    // There it stays half of the time.
    if (!noticed || news.Person().charFed != PlayersHouse(news.game)) UnreportEvent(news.game, news.who);
}

// Three weeks become seven. It has to come before the words, which give the new number.
void NeedLonger(const News& news) { news.Person().charInjuryTime += 4; }
// Whole numbers, rounded down: 5 becomes 2, and 1 becomes 0.
void HealFaster(const News& news) { news.Person().charInjuryTime /= 2; }

void ComeBack(const News& news) {
    GameState& game = news.game;
    const int show = game.gamSchedule[game.gamDate];
    // Everybody may recover, but only the player, when he wrestles and has a show on this date,
    // gets a speech out of it. For others this does nothing, and the story goes on.
    if (!Wrestles(game) || news.who != game.gamChar || !Show::Any.Has(show)) return;
    BookSpeech(game, game.gamDate, SpeechId::ReturnFromInjury, news.Person().charOldInjured);
}

int FindOtherTagChampion(const News& news) {
    const auto& champions = news.House().fedChamp;
    // With 8 and 11 as champions, 8 is given 11 and 11 is given 8. Whoever is not the first
    // champion is given the first. A vacant place answers 0, which HasTagPartner reads as nobody.
    return champions[champions[Title::TagOne] == news.who ? Title::TagTwo : Title::TagOne];
}
// Only tells something after PerhapsWith has looked for the partner.
bool HasTagPartner(const News& news) { return news.other > 0; }

// 0 means that nobody holds the title. The house is the one whose week is told, not looked up from
// the person.
void VacateWorldTitle(const News& news) { news.House().fedChamp[Title::World] = 0; }
void VacateInterTitle(const News& news) { news.House().fedChamp[Title::Inter] = 0; }
// Both places are emptied together, even when only one of the two is hurt. NameTagChampions reads
// them, so this has to wait until the words are written.
void VacateTagTitles(const News& news) { news.House().fedChamp[Title::TagOne] = news.House().fedChamp[Title::TagTwo] = 0; }
