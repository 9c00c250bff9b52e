/*
 * Adds up results by kind of match or by gimmick and prints one line of sums and averages for
 * each. PrintTable sorts each result into its Row, then Print writes the rows under a heading
 * whose columns must keep the same order and width.
 */
#include <array>
#include <cstdio>
#include <map>

#include "match/match_state.h"
#include "season.h"

namespace {

/// All matches of one kind or gimmick.
struct Row {
    int matches = 0, endless = 0, byTime = 0, drawn = 0, troubled = 0;
    std::array<int, 8> styles{};
    double seconds = 0, size = 0, pins = 0, falls = 0, blows = 0, grapples = 0;

    void Add(const Result& result) {
        ++matches;
        endless += !result.ended;
        byTime += result.byTime;
        drawn += result.ended && result.winner == 0;
        troubled += !result.trouble.empty();
        // A match that ran out of time has its own column and is kept out of the styles. The
        // remainder keeps the index below 8.
        if (result.ended && !result.byTime) ++styles[result.winStyle % styles.size()];
        seconds += result.seconds;
        size += result.size;
        pins += result.pins;
        falls += result.falls;
        blows += result.blows;
        grapples += result.grapples;
    }
};

void Print(int number, const Row& row) {
    std::printf("%4d %6d  ", number, row.matches);
    for (std::size_t style = 1; style < row.styles.size(); ++style) std::printf("%5d", row.styles[style]);
    std::printf("%6d%6d%6d%7d%6d", row.styles[WinStyle::None], row.byTime, row.drawn, row.endless, row.troubled);
    // At least 1, since a row comes into being with its first result. 754 seconds in 4 matches
    // show as 3:08.
    const double n = row.matches;
    std::printf("%7d:%02d%7.2f%7.0f%7.0f%7.0f%7.1f\n", static_cast<int>(row.seconds / n) / 60, static_cast<int>(row.seconds / n) % 60, row.size / n, row.blows / n, row.grapples / n,
                row.falls / n, row.pins / n);
}

}  // namespace

void PrintTable(const std::vector<Result>& results, bool byGimmick) {
    std::map<int, Row> rows;
    for (const Result& result : results) rows[byGimmick ? result.booking.gimmick : result.booking.preset].Add(result);
    std::printf("%s matches    pin  sub   KO blood  esc   DQ furn other  time drawn endless stuck  length   size  blows grappl  falls   pins\n", byGimmick ? "gimm" : "kind");
    for (const auto& [number, row] : rows) Print(number, row);
}
