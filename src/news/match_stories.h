#pragma once
#include <span>

#include "news/pages.h"

struct CharacterRecord;
struct GameState;
struct NewsArticle;
struct PlayerRecord;

/// Somebody of whom the news tell, and what he was in the match that is over.
struct Subject {
    const GameState& game;
    const CharacterRecord& person;
    const PlayerRecord& body;  ///< of nobody when he was not there
};

/// What is written about an event. Words in braces stand for names, numbers and pronouns: "{name} has hurt {his} {injury}."
struct Story {
    int event;
    const char* headline;  ///< without one his name is it
    Titles subline;
    const char* texts[8];            ///< one of them
    bool (*applies)(const Subject&) = nullptr;  ///< of several stories about an event the last that applies
    int pose = 0, reaction = 0;
};

std::span<const Story> MatchStories();

/// Fills the page, as far as there is anything to tell.
void WriteStory(GameState&, NewsArticle&, const Subject&);
/// What a match's story does beyond its words, once these are written.
void TakeConsequences(GameState&, CharacterRecord&, int event);  // match_consequences.cpp
