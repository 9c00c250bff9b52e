#pragma once
#include <string>

#include "ui/formatting.h"

/// Texts with gaps, "{name} has hurt {his} {injury}.", and what fills them about somebody.
template <class Subject>
struct Word {
    const char* mark;
    std::string (*says)(const Subject&);
};

template <class Subject, std::size_t count>
std::string Complete(std::string text, const Word<Subject> (&words)[count], const Subject& subject) {
    for (const Word<Subject>& word : words)
        if (text.find(word.mark) != std::string::npos) text = FillIn(text, word.mark, word.says(subject));
    return text;
}

inline constexpr const char* injuryWords[] = {"body", "head", "ribs", "arm", "leg"};
