/*
 * Turns lines of text into poses, films and pairs. A line loses its comment, is split at the bars
 * and then into words, and its first word decides which of the three it becomes. The file name and
 * line number travel along as the place, so that later faults can still point to the text. Numbers
 * and the shape of films and pairs are tested here, while the wishes of a pose are stored as words
 * for whoever works them out.
 */
#include "pose_text.h"

#include <algorithm>
#include <charconv>
#include <fstream>
#include <sstream>

#include "figure.h"

namespace {

// Any run of white space separates words, so no word is empty and callers may look at its first
// character. The carriage return of a Windows line end vanishes as well.
Words SplitWords(const std::string& text) {
    std::istringstream stream(text);
    Words words;
    for (std::string word; stream >> word;) words.push_back(word);
    return words;
}

std::string Join(Words::const_iterator from, Words::const_iterator to) {
    std::string text;
    for (; from != to; ++from) text += (text.empty() ? "" : " ") + *from;
    return text;
}

// An empty part between two bars stays as an empty list, and a line that is nothing but a comment
// gives no parts at all.
std::vector<Words> SplitParts(const std::string& line) {
    std::istringstream stream(line.substr(0, line.find('#')));
    std::vector<Words> parts;
    for (std::string part; std::getline(stream, part, '|');) parts.push_back(SplitWords(part));
    return parts;
}

// The first character tells what a word means, so the order is free: "10 x2 /5 s6 s7" is pose 10
// for 2 ticks with tween 5, limbs 6 and 7 snapped. What is not named keeps its default.
FilmStep ToStep(const Words& words, const std::string& place) {
    FilmStep step;
    for (const std::string& word : words) {
        if (word[0] == 'x') step.ticks = static_cast<int>(ToNumber(word.substr(1), place));
        else if (word[0] == '/') step.tween = static_cast<int>(ToNumber(word.substr(1), place));
        else if (word[0] == 's') step.snapped.push_back(static_cast<int>(ToNumber(word.substr(1), place)));
        else step.frame = static_cast<int>(ToNumber(word, place));
    }
    return step;
}

/// "front Rf Rh La+20 up 30": what a move does to one body of a pair.
void AddTouches(PairBody& body, const Words& words, const std::string& place) {
    // Both hold for the limbs that follow them: in "front Rf far Rh" Rf gets 2000 and Rh 4000.
    // After "snap" the limbs without an angle are snapped until the part ends, and get no depth.
    int depth = 0;
    bool snaps = false;
    // Word 0 is the letter that chose the body.
    for (std::size_t i = 1; i < words.size(); ++i) {
        const std::string& word = words[i];
        const auto sign = word.find_first_of("+-");
        const std::vector<int> limbs = LimbsNamed(word.substr(0, sign));
        if (word == "front" || word == "back") depth = word == "front" ? 2000 : -2000;
        else if (word == "far") depth *= 2;
        else if (word == "snap") snaps = true;
        else if (word == "up" && i + 1 < words.size()) body.up = ToNumber(words[++i], place);
        else if (limbs.empty()) throw PoseError(place + ": no limb is called " + word);
        else if (sign != std::string::npos) for (int limb : limbs) body.turned[limb] = ToNumber(word.substr(sign), place);
        else if (snaps) for (int limb : limbs) body.snapped[limb] = true;
        else for (int limb : limbs) body.depth[limb] = depth;
    }
}

// The first four words have fixed places, the rest may come in any order. "49 29 face 40 under x5
// /3" gives holder 49, held 29, facing -1, ahead 40, depth -1, 5 ticks and tween 3.
Pair ToPair(const std::string& title, const std::vector<Words>& parts, const std::string& place) {
    Pair pair;
    pair.place = place;
    pair.title = title;
    if (parts.empty() || parts.front().size() < 4) throw PoseError(place + ": a pair is two poses, face or same, and a distance");
    const Words& words = parts.front();
    pair.holder.frame = static_cast<int>(ToNumber(words[0], place));
    pair.held.frame = static_cast<int>(ToNumber(words[1], place));
    pair.facing = words[2] == "same" ? 1 : -1;
    pair.ahead = ToNumber(words[3], place);
    for (std::size_t i = 4; i < words.size(); ++i) {
        if (words[i] == "over" || words[i] == "under") pair.depth = words[i] == "over" ? 1 : -1;
        else if (words[i] == "up" && i + 1 < words.size()) pair.held.up = ToNumber(words[++i], place);
        else if (words[i] == "turn") pair.turns = true;
        else if (words[i][0] == 'x') pair.ticks = static_cast<int>(ToNumber(words[i].substr(1), place));
        else if (words[i][0] == '/') pair.tween = static_cast<int>(ToNumber(words[i].substr(1), place));
        else throw PoseError(place + ": \"" + words[i] + "\" places nobody");
    }
    // Reading the first word of a part relies on Take having removed the empty ones.
    for (std::size_t part = 1; part < parts.size(); ++part) AddTouches(parts[part].front() == "G" ? pair.holder : pair.held, parts[part], place);
    return pair;
}

// The parts come by value because the head is cut off and the empty ones are dropped; the head is
// copied first, since erasing would destroy it.
void Take(PoseTexts& texts, std::vector<Words> parts, const std::string& place) {
    const Words head = parts.front();
    parts.erase(parts.begin());
    std::erase_if(parts, [](const Words& part) { return part.empty(); });
    if (head.front() == "film") {
        Film film{place, Join(head.begin() + 1, head.end()), {}};
        for (const Words& part : parts) film.steps.push_back(ToStep(part, place));
        texts.films.push_back(film);
        return;
    }
    if (head.front() == "pair") {
        texts.pairs.push_back(ToPair(Join(head.begin() + 1, head.end()), parts, place));
        return;
    }
    const int frame = static_cast<int>(ToNumber(head.front(), place));
    // Insert leaves a pose that is already there untouched, so the message can name both places.
    const auto [line, isNew] = texts.poses.insert({frame, {place, Join(head.begin() + 1, head.end()), parts}});
    if (!isNew) throw PoseError(place + ": pose " + head.front() + " already stands in " + line->second.place);
}

}  // namespace

double ToNumber(const std::string& word, const std::string& place) {
    double value = 0;
    // from_chars accepts no plus sign, so it is skipped: "+20" is 20.
    const char* first = word.data() + (word.starts_with('+') ? 1 : 0);
    const auto [end, error] = std::from_chars(first, word.data() + word.size(), value);
    // The whole word must be a number: "12px" fails, and so does the nothing that is left of a
    // lone "x".
    if (error != std::errc{} || end != word.data() + word.size()) throw PoseError(place + ": \"" + word + "\" is no number");
    return value;
}

void ReadPoseText(PoseTexts& texts, const std::string& name, std::istream& text) {
    int number = 0;
    for (std::string line; std::getline(text, line);) {
        // Blank lines and comments count too, so that the number agrees with an editor's.
        ++number;
        const std::vector<Words> parts = SplitParts(line);
        if (!parts.empty() && !parts.front().empty()) Take(texts, parts, name + ":" + std::to_string(number));
    }
}

PoseTexts ReadPoseFolder(const std::filesystem::path& folder) {
    std::vector<std::filesystem::path> files;
    for (const auto& entry : std::filesystem::directory_iterator(folder))
        if (entry.path().extension() == ".txt") files.push_back(entry.path());
    // The directory comes in no certain order; sorting makes the reading, and which of two equal
    // poses is called the second, the same everywhere.
    std::sort(files.begin(), files.end());
    PoseTexts texts;
    for (const auto& file : files) {
        std::ifstream stream(file);
        ReadPoseText(texts, file.filename().string(), stream);
    }
    return texts;
}
