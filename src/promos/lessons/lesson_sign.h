#pragma once
struct GameState;
struct LessonStep;

/// In a drill the student sees over the ring what he learns and what to press.
void HangLessonSign(GameState&);
void RunLessonSign(GameState&);  ///< a frame; the speech bubble comes after it
void AskForMore(GameState&);  ///< that was right, but the trainer wants to see it again
const LessonStep& WhatSignShows(const GameState&);
void HideLessonSign(GameState&);  ///< until the next frame of the match
