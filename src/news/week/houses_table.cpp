#include "news/week/houses.h"
#include "news/week/story_list.h"

const Stories houseStories{

{210, "Best In Show", About(FindBestOfHouse), Says("A magazine poll has identified {name} as the best overall wrestler in {house}!"), Popularity(+1), Happiness(+1)},

};
