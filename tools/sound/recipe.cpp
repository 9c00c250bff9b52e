/*
 * Turns the text of recipes into Lines and later draws numbers and texts from them. ReadRecipe
 * opens a file, ReadLines goes through it, and Split and LineOf make a Line of each row. Values
 * stay text until a method such as Number or Text is asked with Dice, so each request draws anew
 * and the order of requests matters for a given seed. Requests by name are noted in `used`, so
 * CheckAllUsed belongs after the last of them.
 */
#include "recipe.h"

#include <cctype>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <fstream>

namespace {

using Tokens = std::vector<std::string>;

/// Splits at blanks; a text in quotes stays whole and keeps its first quote as a mark.
Tokens Split(const std::string& text) {
    // `chant "hey|ho" beats 2` gives four tokens: `chant`, `"hey|ho`, `beats` and `2`. A quote
    // that is not closed takes the rest of the row, and `#` begins a remark only where a token
    // could begin.
    Tokens tokens;
    for (std::size_t i = 0; i < text.size();) {
        if (std::isspace(static_cast<unsigned char>(text[i]))) {
            ++i;
            continue;
        }
        if (text[i] == '#') break;
        const bool quoted = text[i] == '"';
        std::size_t end = quoted ? text.find('"', i + 1) : text.find_first_of(" \t", i);
        if (end == std::string::npos) end = text.size();
        tokens.push_back(text.substr(i, end - i));
        i = end + (quoted ? 1 : 0);
    }
    return tokens;
}

// The first character decides, so a name cannot begin with a digit, a dot or a minus. Split makes
// no empty tokens, so there is one to look at.
bool IsValue(const std::string& token) {
    return token[0] == '"' || std::isdigit(static_cast<unsigned char>(token[0])) || token[0] == '.' || token[0] == '-';
}

Line LineOf(const Tokens& tokens, const std::string& place) {
    Line line;
    line.place = place;
    // Points to the line itself or to its newest effect. Adding an effect may move the earlier
    // ones in memory, but `part` is set anew at that moment.
    Line* part = &line;
    std::string name;
    for (std::size_t i = 0; i < tokens.size(); ++i) {
        const std::string& token = tokens[i];
        if (token == "|") {
            part = &line.effects.emplace_back();
            part->place = place;
            name.clear();
        } else if (part->verb.empty()) {
            part->verb = token;
        } else if (!IsValue(token)) {
            name = token;
            // Makes the entry even if no value follows, so that a bare word counts for Has. Values
            // go to the latest name until another name or a `|` comes.
            part->named[name];
        } else {
            (name.empty() ? part->plain : part->named[name]).push_back(token);
        }
    }
    return line;
}

bool HasBody(const std::string& verb) { return verb == "repeat" || verb == "crowd"; }

// A body is read by the same function from the same stream, and `number` is shared, so places stay
// right after the `end`. The end of the file closes open bodies too.
std::vector<Line> ReadLines(std::istream& in, const std::string& file, int& number, std::vector<std::string>& files) {
    std::vector<Line> lines;
    for (std::string text; std::getline(in, text);) {
        const Tokens tokens = Split(text);
        const std::string place = file + ":" + std::to_string(++number);
        if (tokens.empty()) continue;
        if (tokens[0] == "end") return lines;
        if (tokens[0] == "like") {
            // Without a slash, rfind gives npos and npos + 1 is 0, so the folder is empty and the
            // bare name is opened.
            const std::string other = file.substr(0, file.rfind('/') + 1) + tokens.at(1) + ".txt";
            for (Line& line : ReadRecipe(other, files)) lines.push_back(std::move(line));
            continue;
        }
        lines.push_back(LineOf(tokens, place));
        if (HasBody(lines.back().verb)) lines.back().body = ReadLines(in, file, number, files);
    }
    return lines;
}

/// One number: as it stands, or drawn between two.
double Draw(const std::string& value, Dice& dice) {
    // `100~400` with a Unit of 0.5 gives 100 * 4^0.5 = 200, the middle in octaves. Both ends must
    // be above 0 for that.
    const std::size_t even = value.find(".."), octaves = value.find('~');
    if (even != std::string::npos) return dice.Between(std::atof(value.substr(0, even).c_str()), std::atof(value.substr(even + 2).c_str()));
    if (octaves == std::string::npos) return std::atof(value.c_str());
    const double low = std::atof(value.substr(0, octaves).c_str()), high = std::atof(value.substr(octaves + 1).c_str());
    return low * std::pow(high / low, dice.Unit());
}

// Leaves out the quote that Split kept as a mark. A text without `|` is its own single choice.
std::string DrawText(const std::string& value, Dice& dice) {
    Tokens choices(1);
    for (const char c : value.substr(1)) {
        if (c == '|') choices.emplace_back();
        else choices.back() += c;
    }
    return choices[dice.Below(choices.size())];
}

}  // namespace

Line ReadLine(const std::string& text, const std::string& place) { return LineOf(Split(text), place); }

std::vector<double> Points(const std::string& value, Dice& dice) {
    std::vector<double> points;
    // `250>1750>250` is cut at 3, 8 and its end, 12; then `start` is 13 and the loop stops.
    // Because of `<=`, an empty text still gives one point, 0, so the result is never empty.
    for (std::size_t start = 0; start <= value.size();) {
        const std::size_t end = std::min(value.find('>', start), value.size());
        points.push_back(Draw(value.substr(start, end - start), dice));
        start = end + 1;
    }
    return points;
}

std::vector<Line> ReadRecipe(const std::string& file, std::vector<std::string>& files) {
    std::ifstream in(file);
    if (!in) {
        std::fprintf(stderr, "No recipe %s\n", file.c_str());
        std::exit(1);
    }
    files.push_back(file);
    int number = 0;
    return ReadLines(in, file, number, files);
}

// Notes the name even when the line lacks it; `used` is mutable so that reading can stay const.
bool Line::Has(const std::string& name) const {
    used.insert(name);
    return named.count(name) != 0;
}

double Line::Number(const std::string& name, double otherwise, Dice& dice) const {
    return Has(name) && !named.at(name).empty() ? Draw(named.at(name)[0], dice) : otherwise;
}

double Line::Plain(std::size_t index, double otherwise, Dice& dice) const {
    return index < plain.size() ? Draw(plain[index], dice) : otherwise;
}

// `otherwise` stands in only when the name is missing; a name without values gives an empty list.
// Several values are joined: `at 0 1>2` gives 0, 1, 2.
std::vector<double> Line::Numbers(const std::string& name, std::vector<double> otherwise, Dice& dice) const {
    if (!Has(name)) return otherwise;
    std::vector<double> numbers;
    for (const std::string& value : named.at(name))
        for (const double number : Points(value, dice)) numbers.push_back(number);
    return numbers;
}

std::vector<double> Line::PlainNumbers(Dice& dice) const {
    std::vector<double> numbers;
    for (const std::string& value : plain)
        for (const double number : Points(value, dice)) numbers.push_back(number);
    return numbers;
}

std::string Line::Text(const std::string& name, const std::string& otherwise, Dice& dice) const {
    return Has(name) && !named.at(name).empty() ? DrawText(named.at(name)[0], dice) : otherwise;
}

std::string Line::PlainText(Dice& dice) const {
    if (plain.empty() || plain[0][0] != '"') Stop("wants a text in quotes");
    return DrawText(plain[0], dice);
}

void Line::Stop(const std::string& why) const {
    std::fprintf(stderr, "%s: \"%s\" %s\n", place.c_str(), verb.c_str(), why.c_str());
    std::exit(1);
}

// Looks at the names of this line alone. Effects and body lines are Lines of their own and need
// their own call.
void Line::CheckAllUsed() const {
    for (const auto& [name, values] : named)
        if (!used.count(name)) Stop("knows no \"" + name + "\"");
}
