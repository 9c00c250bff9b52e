/*
 * Turns a name into the letter it is listed under and collects the characters who share the chosen
 * one. SearchLetter folds small and accented letters into plain capitals, and UpdateSearchResults
 * compares its answer with searchCriteria.
 */
#include "editors/rosters/search_results.h"

#include <algorithm>
#include <cctype>
#include <iterator>

#include "core/game_state.h"
#include "ui/formatting.h"

namespace {

struct Relatives {
    char letter;
    std::string_view forms;
};
constexpr Relatives relatives[] = {
    {'A', "ÀÁÂÃÄÅÆĀĂĄàáâãäåæāăą"}, {'C', "ÇĆĈĊČçćĉċč"}, {'D', "ÐĎĐðďđ"}, {'E', "ÈÉÊËĒĔĖĘĚèéêëēĕėęě"}, {'G', "ĜĞĠĢĝğġģ"}, {'H', "ĤĦĥħ"},
    {'I', "ÌÍÎÏĨĪĬĮİìíîïĩīĭįı"}, {'J', "Ĵĵ"}, {'K', "Ķķ"}, {'L', "ĹĻĽĿŁĺļľŀł"}, {'N', "ÑŃŅŇñńņň"}, {'O', "ÒÓÔÕÖØŌŎŐŒòóôõöøōŏőœ"}, {'R', "ŔŖŘŕŗř"},
    {'S', "ŚŜŞŠȘßśŝşšș"}, {'T', "ÞŢŤŦȚþţťŧț"}, {'U', "ÙÚÛÜŨŪŬŮŰŲùúûüũūŭůűų"}, {'W', "Ŵŵ"}, {'Y', "ÝŶŸýÿŷ"}, {'Z', "ŹŻŽźżž"}};

}  // namespace

std::string SearchLetter(std::string_view name) {
    const std::string first = FirstLetter(name);
    // A single byte can only be a plain letter or no letter at all. The cast to unsigned char is
    // needed because isalpha and toupper are undefined for negative values.
    if (first.size() == 1) return std::isalpha(static_cast<unsigned char>(first[0])) ? std::string(1, static_cast<char>(std::toupper(static_cast<unsigned char>(first[0])))) : "";
    // An empty string is found in any string, so without the check a nameless character would land
    // under A.
    const auto row = std::find_if(std::begin(relatives), std::end(relatives), [&](const Relatives& one) { return !first.empty() && one.forms.find(first) != std::string_view::npos; });
    return row == std::end(relatives) ? "" : std::string(1, row->letter);
}

void UpdateSearchResults(GameState& game) {
    // Slot 0 is a filler, so results count from 1 like the rows of the list, and the count is the
    // size less one.
    game.searchResult.assign(1, 0);
    for (int character = 1; character <= game.no_chars; ++character)
        if (SearchLetter(game.characters[character].charName) == game.searchCriteria) game.searchResult.push_back(character);
    game.no_results = static_cast<int>(game.searchResult.size()) - 1;
}
