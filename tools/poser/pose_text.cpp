#include "pose_text.h"

#include <algorithm>
#include <charconv>
#include <fstream>
#include <sstream>

namespace {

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

std::vector<Words> SplitParts(const std::string& line) {
    std::istringstream stream(line.substr(0, line.find('#')));
    std::vector<Words> parts;
    for (std::string part; std::getline(stream, part, '|');) parts.push_back(SplitWords(part));
    return parts;
}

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
    const int frame = static_cast<int>(ToNumber(head.front(), place));
    const auto [line, isNew] = texts.poses.insert({frame, {place, Join(head.begin() + 1, head.end()), parts}});
    if (!isNew) throw PoseError(place + ": pose " + head.front() + " already stands in " + line->second.place);
}

}  // namespace

double ToNumber(const std::string& word, const std::string& place) {
    double value = 0;
    const char* first = word.data() + (word.starts_with('+') ? 1 : 0);
    const auto [end, error] = std::from_chars(first, word.data() + word.size(), value);
    if (error != std::errc{} || end != word.data() + word.size()) throw PoseError(place + ": \"" + word + "\" is no number");
    return value;
}

void ReadPoseText(PoseTexts& texts, const std::string& name, std::istream& text) {
    int number = 0;
    for (std::string line; std::getline(text, line);) {
        ++number;
        const std::vector<Words> parts = SplitParts(line);
        if (!parts.empty() && !parts.front().empty()) Take(texts, parts, name + ":" + std::to_string(number));
    }
}

PoseTexts ReadPoseFolder(const std::filesystem::path& folder) {
    std::vector<std::filesystem::path> files;
    for (const auto& entry : std::filesystem::directory_iterator(folder))
        if (entry.path().extension() == ".txt") files.push_back(entry.path());
    std::sort(files.begin(), files.end());
    PoseTexts texts;
    for (const auto& file : files) {
        std::ifstream stream(file);
        ReadPoseText(texts, file.filename().string(), stream);
    }
    return texts;
}
