/*
 * Turns numbers and names into the words and figures that the screens show, and measures and cuts
 * text by letters. The functions keep no state and return new text, apart from fixed suffixes and
 * articles. Text is taken as UTF-8: a letter may span several bytes, and StartsLetter is the one
 * test by which letters are counted, cut off and fitted to a width.
 */
#include "ui/formatting.h"

#include <algorithm>
#include <cctype>
#include <cmath>
#include <cstdlib>

namespace {

/// Chinese and Japanese letters are as wide as two others.
bool StartsWideLetter(char byte) { return static_cast<unsigned char>(byte) >= 0xE3; }

// A wide letter is counted by both tests, others by the first alone: two Chinese letters give 2 +
// 2 = 4, "Bob" gives 3. Later bytes of a letter lie below 0xC0 and pass neither test.
int LettersWide(std::string_view text) {
    return static_cast<int>(std::count_if(text.begin(), text.end(), StartsLetter) + std::count_if(text.begin(), text.end(), StartsWideLetter));
}

const char* OrdinalSuffix(int number) {
    // Looks at the tens digit, so 11 to 13 get "th", and so do 111 to 113, while 21 gets "st".
    const bool teen = number / 10 % 10 == 1;
    if (number < 0 || teen) return "th";
    switch (number % 10) {
        case 1: return "st";
        case 2: return "nd";
        case 3: return "rd";
        default: return "th";
    }
}

bool IsUncounted(std::string name) {
    // tolower needs a value in the range of unsigned char; a plain char of a UTF-8 letter may be
    // negative.
    std::transform(name.begin(), name.end(), name.begin(), [](unsigned char letter) { return static_cast<char>(std::tolower(letter)); });
    return name == "cash" || name == "money";
}

bool IsVowel(char letter) { return std::string_view("aeiouAEIOU").find(letter) != std::string_view::npos; }

}  // namespace

// Every later byte of a UTF-8 letter has the top bits 10.
bool StartsLetter(char byte) { return (static_cast<unsigned char>(byte) & 0xC0) != 0x80; }

std::string DescribeNumber(int number) { return std::to_string(number) + OrdinalSuffix(number); }

std::string DescribeHeight(int scale) {
    // One step of the scale is an inch, counted from 26: 100 gives 74 inches, "6ft 2in", and 98
    // gives just "6ft".
    const int feet = (scale - 26) / 12, inches = (scale - 26) % 12;
    std::string text = std::to_string(feet) + "ft";
    if (inches > 0) text += " " + std::to_string(inches) + "in";
    return text;
}

std::string Dig(int number) { return (number < 10 ? "0" : "") + std::to_string(number); }

std::string DisplayFigure(int number) {
    // Widened before the sign is dropped, as the lowest int has no positive counterpart among
    // ints.
    std::string digits = std::to_string(std::llabs(number));
    // Goes from right to left, so an inserted comma does not shift the places still to come:
    // 1234567 becomes "1234,567", then "1,234,567". Stopping above 0 keeps "123" from starting
    // with one.
    for (int comma = static_cast<int>(digits.size()) - 3; comma > 0; comma -= 3) digits.insert(comma, ",");
    return (number < 0 ? "-" : "") + digits;
}

std::string Dollars(int sum) { return "$" + DisplayFigure(sum); }
std::string CountWeeks(int weeks) { return std::to_string(weeks) + (weeks == 1 ? " week" : " weeks"); }

std::string Pluralize(std::string_view name) {
    const std::string one(name);
    if (one.empty() || one.back() == 's' || IsUncounted(one)) return one;
    // The first matching ending decides: "Box" gives "Boxes", "Knife" gives "Knives", "Body" gives
    // "Bodies", but "Boy" gives "Boys".
    if (name.ends_with('x') || name.ends_with('h')) return one + "es";
    if (name.ends_with("fe")) return one.substr(0, one.size() - 2) + "ves";
    const bool bodies = name.ends_with('y') && name.size() > 1 && !IsVowel(name[name.size() - 2]);
    return bodies ? one.substr(0, one.size() - 1) + "ies" : one + "s";
}

const char* Article(std::string_view name) {
    // Only capitals count, so names are expected to start with one.
    const bool hasVowel = !name.empty() && std::string_view("AEIOU8").find(name.front()) != std::string_view::npos;
    return (hasVowel && !name.starts_with("One") && !name.starts_with("Uni")) || name.starts_with("11") || name.starts_with("18") ? "an" : "a";
}

std::string FillIn(std::string text, std::string_view mark, std::string_view words) {
    // The search goes on behind the inserted words, so words that contain the mark are not filled
    // in again.
    for (std::size_t place = text.find(mark); place != std::string::npos; place = text.find(mark, place + words.size())) text.replace(place, mark.size(), words);
    return text;
}

std::string RemoveSpaces(std::string_view text) {
    std::string joined(text);
    std::erase(joined, ' ');
    return joined;
}

std::string FirstLetter(std::string_view text) {
    if (text.empty()) return "";
    const auto next = std::find_if(text.begin() + 1, text.end(), StartsLetter);
    return std::string(text.begin(), next);
}

std::string LastLetter(std::string_view text) {
    const auto last = std::find_if(text.rbegin(), text.rend(), StartsLetter);
    // The base of a reverse iterator lies one past its byte; one step back reaches the letter's
    // first byte.
    return last == text.rend() ? "" : std::string(last.base() - 1, text.end());
}

std::string ShortName(std::string_view name, NamePart part) {
    // Without a space rfind gives npos, and npos + 1 wraps to 0, so a single word is returned
    // whole.
    if (part == NamePart::Last) return std::string(name.substr(name.rfind(' ') + 1));
    return std::string(name.substr(0, name.find(' ')));
}

int SqueezeFont(std::string_view text, int defaultSize, int fits) {
    // Never above 1, so short text is not enlarged; the lower limit of 1 letter avoids dividing by
    // zero. Size 20 with 20 letters where 15 fit gives 0.75, so 15.
    const double factor = std::min(1.0, fits / static_cast<double>(std::max(1, LettersWide(text))));
    return static_cast<int>(std::floor(defaultSize * factor + 0.5));
}

std::string NumberText(double value) {
    std::string text = std::to_string(value);
    // The six decimals of to_string end the cut at the point at the latest: "10.000000" becomes
    // "10." and then "10", "0.500000" becomes "0.5".
    text.erase(text.find_last_not_of('0') + 1);
    if (text.back() == '.') text.pop_back();
    return text;
}
