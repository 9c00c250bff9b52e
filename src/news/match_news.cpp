/*
 * Turns a finished match into what stays of it: a segment of the booked show, the player's result
 * on the calendar, new health and stats, and an event for the wrestlers who took part.
 * FindMatchNews keeps a fixed order: the segment, the settling of an abandoned match, the result,
 * and then LeaveMark for the slots, because the judging reads matchWinner, matchLoser and
 * matchWinStyle as the earlier steps left them. Everything passes through GameState. Slots count
 * from 1, and 0 in matchWinner or matchLoser means nobody.
 */
#include "news/match_news.h"

#include <utility>

#include "career/titles.h"
#include "characters/stats.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "match/match_descriptions.h"
#include "match/scene_cast.h"
#include "meetings/meetings.h"
#include "news/articles.h"
#include "news/match_marks.h"
#include "news/reputation.h"
#include "news/tales.h"
#include "ui/formatting.h"

namespace {

// ---- The segment of a show ----

std::string NameOf(const GameState& game, int slot) { return game.characters[game.players[slot].pChar].charName; }

std::string MatchName(const GameState& game) {
    const std::string name = DescribeMatch(game), gimmick = DescribeGimmick(game);
    // The gimmick takes the place of the plain "One On One" and of no other name; a larger match
    // keeps its own name even with a gimmick.
    return name == "One On One" && !gimmick.empty() ? gimmick : name;
}

/// "a Steel Cage match", "an Inferno match", "an 8 Man Battle Royal match", but "a One On One match".
std::string AnyMatch(const GameState& game) {
    const std::string name = MatchName(game);
    return Article(name) + (" " + name) + " match";
}

std::string DescribeWin(const GameState& game) {
    // The loser's name is read before it is known whether there is one. With matchLoser 0 it is
    // the name in slot 0, so a branch may use it only after testing matchLoser > 0.
    const std::string winner = NameOf(game, game.matchWinner), loser = NameOf(game, game.matchLoser), match = AnyMatch(game);
    const bool byTeams = game.matchTeams > 0 && game.no_wrestlers > 3;
    // AddSegment has already raised gamSegments, so the first match of the night sees 1 here. Of
    // the three rounds the second is told as a team's win.
    if (game.gamSchedule[game.gamDate] == Show::InterPromotional && game.gamSegments <= 3)
        return winner + (game.gamSegments == 2 ? "'s team won the " : " won the ") + DescribeRound(game, game.gamSegments);
    if (byTeams && game.matchLoser > 0 && game.players[game.matchWinner].pTeam != game.players[game.matchLoser].pTeam)
        return winner + "'s team defeated " + loser + "'s team";
    // Three wrestlers fall through to the last line even when there is a loser, so that text names
    // the winner alone.
    if (game.matchLoser > 0 && game.no_wrestlers <= 2) return winner + " beat " + loser + " in " + match;
    return winner + (byTeams ? "'s team won " : " won ") + match;
}

std::string DescribeDraw(const GameState& game) {
    if (game.no_wrestlers <= 2) return NameOf(game, 1) + " and " + NameOf(game, 2) + " wrestled to a tie";
    // Puts a capital at the start: "an Inferno match" loses its first letter and becomes "An
    // Inferno match failed to produce a winner". This relies on the article beginning with "a".
    return "A" + AnyMatch(game).substr(1) + " failed to produce a winner";
}

void RememberBestMatch(GameState& game, int segment) {
    const int date = game.gamDate;
    // A free-for-all of more than four does not compete. An equal score does not replace the
    // earlier match, so the first of two equals stays the best of the night.
    if ((game.no_wrestlers > 4 && game.matchTeams <= 0) || game.segScore[segment] <= game.gamBestMatchScore[date]) return;
    game.gamBestMatchScore[date] = game.segScore[segment];
    game.gamBestMatchChar[date] = game.players[game.matchWinner > 0 ? game.matchWinner : 1].pChar;
    game.gamBestMatchDescribe[date] = game.segDescription[segment];
}

void AddSegment(GameState& game) {
    // When the list is full the match is left out and gamSegments stays as it is, which keeps the
    // index below within range.
    if (game.gamSegments >= game.segScore.last) return;
    const int segment = game.gamSegments += 1;
    game.segScore[segment] = game.entTotal;
    // At least one worker is assumed, so that a match without any does not divide by zero.
    game.segHardcore[segment] = game.entHardcore / std::max(game.entWorkers, 1);
    const bool won = game.matchWinner > 0;
    // Without a winner a match of up to two is filed under slot 1, and a larger one under nobody.
    game.segChar[segment] = won ? game.players[game.matchWinner].pChar : game.no_wrestlers <= 2 ? game.players[1].pChar : 0;
    game.segDescription[segment] = won ? DescribeWin(game) : DescribeDraw(game);
    RememberBestMatch(game, segment);
}

// ---- Who won ----

int DrawOpponentOfPlayer(GameState& game) {
    const int side = game.players[game.matchPlayer].pTeam;
    const auto mayWin = [&](int slot) { return game.players[slot].pEliminated == 0 && game.players[slot].pTeam != side; };
    // Slots are drawn at random until one fits. After mostTries misses the answer is 0, and then
    // RecordResult enters nothing.
    for (int tries = 0; tries < mostTries; ++tries)
        if (const int slot = Rnd(game, 1, game.no_wrestlers); mayWin(slot)) return slot;
    return 0;
}

/// The player walked out before it was over.
void DecideAbandonedMatch(GameState& game) {
    const bool eliminated = game.players[game.matchPlayer].pEliminated > 0;
    game.matchFinalist = 0;
    game.matchWinStyle = eliminated ? WinStyle::Disqualification : WinStyle::None;
    if (game.matchType > Aim::Aimless) {
        // If he had been eliminated before he left, a loser already named stays; if he was still
        // in the match, he becomes the loser himself.
        if (game.matchLoser == 0 || !eliminated) game.matchLoser = game.matchPlayer;
        game.matchWinner = DrawOpponentOfPlayer(game);
    }
    // Without a drawn winner the opponent is looked up from the calendar. Slot 0 is passed over in
    // the loop below.
    const int opponent = game.matchWinner > 0 ? game.matchWinner : FindCharacter(game, game.gamOpponent[game.gamDate]);
    for (int slot : {game.matchPlayer, opponent})
        if (slot > 0) game.players[slot].pActive = 1;
}

/// What he won or lost before stays a result against the one whom he met then.
void RecordResult(GameState& game) {
    const bool wrestles = game.gamMode == Career::Wrestler && game.matchPlayer > 0 && game.matchPlayer <= game.no_wrestlers;
    int& result = game.gamResult[game.gamDate];
    // Read and cleared in one step, ahead of the early return, so that it cannot reach into the
    // next match.
    const int metBefore = std::exchange(game.gamMetBefore, 0);
    if (metBefore > 0 && result != 0) game.gamOpponent[game.gamDate] = metBefore;
    if (!wrestles || game.matchWinner == 0 || game.matchType <= Aim::Aimless || game.matchLegit <= 0 || result != 0) return;
    result = game.players[game.matchWinner].pTeam == game.players[game.matchPlayer].pTeam ? 1 : -1;
    // With nobody named as loser, the player takes the place, so that JudgeLoser and JudgeFlight
    // find him there.
    if (result < 0 && game.matchLoser == 0) game.matchLoser = game.matchPlayer;
}

// ---- What it did to the people ----

/// What is left of his health, and some of it comes back before the week is over.
void TakeHealth(GameState& game, const PlayerRecord& body, CharacterRecord& person) {
    ResetOldStats(person);
    // With optLength 10 the divisor is 500, so a pHealth of 25000 leaves 50. The value is set
    // between the two resets: the old stats are taken with the health he came with, the new ones
    // with what is left.
    person.charHealth = std::clamp(Whole(body.pHealth / (game.optLength * 50.0)), 0, 100);
    ResetNewStats(person);
    person.charEvent = 0;
}

void Recover(GameState& game, CharacterRecord& person) {
    const double share = RandomDecimal(game, 0.25, 0.5) / (game.gamMode == Career::Booker ? 2 : 1);
    // He cannot recover beyond what he came with, and sparring costs at least 25 of it. From 90
    // the limit is 65; from 20 it would be -5, and std::max lifts it to 0 so that the bounds of
    // std::clamp stay in order.
    const double most = person.charOldHealth - (game.matchLegit == 0 ? 25 : 0);
    person.charNewHealth = std::clamp(person.charNewHealth + Whole(person.charStat[Stat::Stamina] * share), 0.0, std::max(most, 0.0));
}

void LeaveMarkOnWrestler(GameState& game, PlayerRecord& body, CharacterRecord& person) {
    // A helper's -1 is raised to 0 first, so his first counted match makes 1.
    if (game.matchLegit > 0) person.charWorked = std::max(person.charWorked, 0) + 1;
    JudgeWrestler(game, body);
    RememberMatch(game, body);
}

/// He ran away before it was decided.
void JudgeFlight(GameState& game, const PlayerRecord& body, CharacterRecord& person) {
    // This runs after the judging and replaces whatever tale that had chosen.
    if (game.gamMode != Career::Wrestler || body.id != game.matchLoser || game.matchWinStyle != WinStyle::None) return;
    WinEffects(game, person.id, -5);
    person.charEvent = Tale::BailsOut;
}

void LeaveMark(GameState& game, PlayerRecord& body) {
    constexpr int helped = -1;
    if (body.pChar <= 0) return;
    CharacterRecord& person = game.characters[body.pChar];
    TakeHealth(game, body, person);
    // Who was still waiting has his health taken over, but neither recovers nor gets an event.
    if (body.pActive == Active::Waits) return;
    Recover(game, person);
    if (body.pRole == Role::Wrestler) LeaveMarkOnWrestler(game, body, person);
    JudgeFlight(game, body, person);
    if (body.pRole != Role::Wrestler && person.charWorked == 0) person.charWorked = helped;
    if (body.pRole == Role::Manager) JudgeManager(game, body);
    ExamineBody(game, body);
    // A wrestler gets an event even when it is 0; others get one only if there is something to
    // tell.
    if (person.charEvent != 0 || body.pRole == Role::Wrestler) AddEvent(game, person.id, person.charEvent);
}

}  // namespace

void FindMatchNews(GameState& game) {
    // Cleared before the loop and read after it, so a value found there was set by this match.
    game.negChar = game.negTopic = 0;
    game.gamSaved = 0;  // sparring tires people too
    // The segment is described before an abandoned match gets its drawn winner, so it tells the
    // outcome as the match left it.
    if (game.gamMode == Career::Booker && game.matchLegit > 0) AddSegment(game);
    if (game.matchState >= 0) DecideAbandonedMatch(game);
    RecordResult(game);
    game.no_events = 0;
    for (int slot = 1; slot <= game.no_plays; ++slot) LeaveMark(game, game.players[slot]);
    const bool isCalled = game.negChar > 0 && game.negTopic > 0;  // what happened in the match comes first
    if (game.matchLegit > 0 && game.gamMeetings <= 4 && !isCalled) FindMatchMeetings(game);
}
