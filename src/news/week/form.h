#pragma once
#include "news/week/story.h"

/// What stories 40 to 63 do: body and form.
bool HasYetToPeak(const News&);
void Peak(const News&);

void Grow(const News&);
void Shrink(const News&);
std::string HeightOf(const News&);
void GainWeight(const News&);
void LoseWeight(const News&);

void Improve(const News&);    ///< in what the story is about
void Decline(const News&);
std::string TellRise(const News&);
std::string TellFall(const News&);

void BeHimself(const News&);  ///< somebody has come out
