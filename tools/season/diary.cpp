/*
 * Prints a career as lines of text: the week, its matches with their casts and results, and pages
 * of the magazine. The functions change nothing and read the game as it stands, so the moment of
 * the call matters: TellMatch fits before a match is decided, TellResult after it, and TellPage
 * while game.foc is the number of the page.
 */
#include "diary.h"

#include <cstdio>

#include "career/dates.h"
#include "career/ratings.h"
#include "career/schedule.h"
#include "career/titles.h"
#include "core/game_state.h"
#include "match/match_descriptions.h"

namespace {

std::string NameOf(const GameState& game, int character) { return character > 0 ? game.characters[character].charName : "vacant"; }

/// "Anna Bell (heel 82, Tag champion)"
std::string Introduce(const GameState& game, int character) {
    const CharacterRecord& person = game.characters[character];
    const std::string title = DescribeTitle(game, character);
    std::string line = person.charName;
    // The house is named when it is not the player's own. A negative house number falls back to 0,
    // since it cannot be an index.
    if (person.charFed != game.characters[game.gamChar].charFed) line += " of " + game.feds[std::max(person.charFed, 0)].fedName;
    line += (person.charHeel ? " (heel " : " (face ") + std::to_string(person.charStat[Stat::Popularity]);
    // The title has to bring its own space at the end, as "Tag " does.
    return line + (title.empty() ? ")" : ", " + title + "champion)");
}

// Four wrestlers in teams 1, 1, 2, 2 and one more person give "A & B vs C & D; there too E". Those
// after the wrestlers get their bare names.
std::string Cast(const GameState& game) {
    std::string cast;
    for (int slot = 1; slot <= game.no_plays; ++slot) {
        // Compares neighbours only, so partners must stand in slots side by side.
        const bool opposes = slot > 1 && slot <= game.no_wrestlers && game.players[slot].pTeam != game.players[slot - 1].pTeam;
        const char* link = slot == 1 ? "" : slot == game.no_wrestlers + 1 ? "; there too " : opposes ? " vs " : " & ";
        cast += link + (slot <= game.no_wrestlers ? Introduce(game, game.players[slot].pChar) : NameOf(game, game.players[slot].pChar));
    }
    return cast;
}

}  // namespace

void TellWeek(const GameState& game) {
    const CharacterRecord& player = game.characters[game.gamChar];
    const FederationRecord& house = game.feds[std::max(player.charFed, 0)];
    const auto& champions = house.fedChamp;
    std::printf("\n== %s: %s of %s (%d, %d people) == $%d; %s, health %.0f\n", DescribeDate(game, game.gamDate, 0).c_str(), textEvent[game.gamSchedule[game.gamDate]],
                house.fedName.c_str(), house.fedPop, house.fedSize, game.gamBank, Introduce(game, player.id).c_str(), player.charHealth);
    std::printf("   champions: %s; %s; %s & %s\n", NameOf(game, champions[1]).c_str(), NameOf(game, champions[2]).c_str(), NameOf(game, champions[3]).c_str(), NameOf(game, champions[4]).c_str());
}

void TellMatch(const GameState& game) {
    const std::string gimmick = DescribeGimmick(game);
    std::printf("   %s%s%s: %s\n", DescribeMatch(game).c_str(), gimmick.empty() ? "" : ", ", gimmick.c_str(), Cast(game).c_str());
    if (game.gamPromo[game.gamDate] > 0) std::printf("      opens with speech %d\n", game.gamPromo[game.gamDate]);
}

void TellResult(const GameState& game) {
    // The winner is a slot among the players, not a character, hence the way through pChar.
    const std::string winner = game.matchWinner > 0 ? NameOf(game, game.players[game.matchWinner].pChar) + " wins" : "nobody wins";
    std::printf("      %s after %d:%02d. %s", winner.c_str(), game.matchMins, game.matchSecs, game.comSubText.c_str());
    // The rating counts half stars: 7 is printed as 3.5.
    if (game.matchRated > 0) std::printf(" %.1f stars", GetMatchRating(game.entTotal) / 2.0);
    std::printf("\n");
}

void TellPage(const GameState& game) {
    const NewsArticle& page = game.articles[game.foc];
    std::printf("      | %s / %s: %s\n", page.eHeadline.c_str(), page.eSubline.c_str(), page.eText.c_str());
}
