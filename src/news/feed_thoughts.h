#pragma once
#include <span>

struct CharacterRecord;
struct GameState;

/// Who writes, and about whom he may write. Their slots are those of the match that is over, 0 when they were not in it.
struct Post {
    const GameState& game;
    const CharacterRecord &author, &other;
    int authorSlot = 0, otherSlot = 0;
};

/// Words in braces stand for names and numbers, "@" for the handle of the other.
struct Idea {
    int roll;
    const char* text = nullptr;
    bool (*holds)(const Post&) = nullptr;  ///< of several ideas for a roll the last that holds
};

/// What may come to mind about one thing: of the rolls 0 to `last` some bring an idea.
struct Thought {
    bool (*occurs)(const Post&);
    int last;
    Idea ideas[16];
    int lastInMatch = 0;  ///< instead, when the other was in the match
};

std::span<const Thought> ThoughtsOnLife();    ///< in this order; whatever comes last is posted
std::span<const Thought> ThoughtsOnMatch();
std::span<const Thought> ThoughtsOnChampions();
