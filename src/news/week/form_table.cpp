#include "news/week/form.h"
#include "news/week/story_list.h"

const Stories formStories{

{40, "Over The Hill", If(HasYetToPeak), Says(
    "At the age of {age}, {name} has reached {his} physical peak. {He} is as good as {he} will ever be, and has asked for a photograph.",
    "At the age of {age}, {name} has reached {his} physical peak. {He} will never be better, but {he} can still be louder."),
    Peak, Happiness(-1)},

};
