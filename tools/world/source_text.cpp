/*
 * Turns a table into trimmed lines without comments, and cuts such lines further into parts, words
 * and numbers. Each SourceLine keeps its file name and line number, so that a Mistake thrown much
 * later can still point to its place.
 */
#include "source_text.h"

#include <charconv>
#include <filesystem>
#include <fstream>

namespace {

std::string Trimmed(std::string_view text) {
    const auto first = text.find_first_not_of(" \t\r"), last = text.find_last_not_of(" \t\r");
    return first == std::string_view::npos ? "" : std::string(text.substr(first, last - first + 1));
}

}  // namespace

std::string SourceLine::Key() const { return text.substr(0, text.find(' ')); }
// Without a blank there is no rest; substr from npos would throw.
std::string SourceLine::Rest() const { return text.find(' ') == std::string::npos ? "" : Trimmed(std::string_view(text).substr(text.find(' '))); }

std::vector<SourceLine> ReadLines(const std::string& file) {
    std::ifstream source(file);
    if (!source) throw std::runtime_error(file + " cannot be read");
    std::vector<SourceLine> lines;
    int number = 0;
    for (std::string text; std::getline(source, text);) {
        // Counted before empty lines are dropped, so numbers match the file.
        number += 1;
        // Must look at the raw text, since trimming removes the indent; a tab does not count.
        const bool indented = text.starts_with(' ');
        const std::string told = Trimmed(std::string_view(text).substr(0, text.find('#')));
        if (!told.empty()) lines.push_back({std::filesystem::path(file).filename().string(), told, number, indented});
    }
    return lines;
}

// Empty parts stay, "a,,b" gives three, and even empty text gives one, so callers may use the
// first part unchecked.
std::vector<std::string> Split(std::string_view text, char separator) {
    std::vector<std::string> parts;
    for (;;) {
        const auto end = text.find(separator);
        parts.push_back(Trimmed(text.substr(0, end)));
        if (end == std::string_view::npos) return parts;
        text.remove_prefix(end + 1);
    }
}

std::vector<std::string> Words(std::string_view text) {
    std::vector<std::string> words;
    for (std::string& word : Split(text, ' '))
        if (!word.empty()) words.push_back(std::move(word));
    return words;
}

int Number(const SourceLine& line, const std::string& word) {
    int value = 0;
    // from_chars takes a minus but no plus.
    const char* first = word.c_str() + (word.starts_with('+') ? 1 : 0);
    const char* last = word.c_str() + word.size();
    if (const auto [end, error] = std::from_chars(first, last, value); error != std::errc() || end != last || first == last) throw Mistake(line, "\"" + word + "\" is no number");
    return value;
}
