/*
 * Keeps the letters of the search in one table of two rows and finds the one under a point or next
 * to another. The table runs in reading order, so left and right walk its index, while up and down
 * look for the closest x in the other row.
 */
#include "editors/rosters/search_alphabet.h"

#include <algorithm>
#include <cmath>
#include <iterator>

namespace {

constexpr double halfHeight = 18, narrow = 12;
constexpr LetterPlace letters[] = {
    {'A', 121, 1}, {'B', 155, 1}, {'C', 189, 1}, {'D', 223, 1}, {'E', 254, 1}, {'F', 286, 1}, {'G', 320, 1}, {'H', 359, 1}, {'I', 390, 1, narrow},
    {'J', 419, 1}, {'K', 449, 1}, {'L', 483, 1}, {'M', 520, 1}, {'N', 560, 1},
    {'O', 141, 2}, {'P', 177, 2}, {'Q', 212, 2}, {'R', 246, 2}, {'S', 278, 2}, {'T', 311, 2}, {'U', 344, 2}, {'V', 381, 2}, {'W', 422, 2, narrow},
    {'X', 465, 2}, {'Y', 504, 2}, {'Z', 540, 2}};
constexpr int count = static_cast<int>(std::size(letters));

/// The letter of the other row that lies nearest.
char Across(const LetterPlace& from) {
    const LetterPlace* nearest = &from;
    // The start value lies at distance 0 and would beat everybody, so the first letter of the
    // other row is taken without comparing. From M at 520, Y at 504 wins with 16 over X with 55.
    for (const LetterPlace& other : letters)
        if (other.row != from.row && (nearest == &from || std::abs(other.x - from.x) < std::abs(nearest->x - from.x))) nearest = &other;
    return nearest->letter;
}

}  // namespace

const LetterPlace& PlaceOfLetter(const std::string& criteria) {
    const auto found = std::find_if(std::begin(letters), std::end(letters), [&](const LetterPlace& place) { return criteria == std::string(1, place.letter); });
    // Whatever is no single letter of the table counts as A. The reference points into the table,
    // and NextLetter works out its index from that.
    return found == std::end(letters) ? letters[0] : *found;
}

std::optional<LetterPlace> LetterAt(double x, double y) {
    for (const LetterPlace& place : letters)
        if (std::abs(y - place.Y()) <= halfHeight && std::abs(x - place.x) <= place.halfWidth) return place;
    return {};
}

char NextLetter(const std::string& criteria, Step step) {
    const LetterPlace& from = PlaceOfLetter(criteria);
    const int place = static_cast<int>(&from - letters);
    switch (step) {
        // Adding count keeps the index from going below 0: from A it is (0 + 25) % 26 = 25, which
        // is Z.
        case Step::Left: return letters[(place + count - 1) % count].letter;
        case Step::Right: return letters[(place + 1) % count].letter;
        case Step::Up: return from.row == 2 ? Across(from) : from.letter;
        case Step::Down: return from.row == 1 ? Across(from) : from.letter;
    }
    return from.letter;
}
