#include "news/week/business.h"
#include "news/week/story_list.h"

const Stories businessStories{

{225, "{house}", "Gains Viewers", WinViewers, Says(
    "{house} has become significantly more popular in recent weeks, with ratings up to {ratings}.",
    "Significantly more people watch {house} than a few weeks ago. Its ratings are up to {ratings}, and its neighbours sleep less."),
    Popularity(+1), Happiness(+1)},

};
