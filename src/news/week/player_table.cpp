#include "news/week/player.h"
#include "news/week/story_list.h"
#include "ui/formatting.h"

const Stories playerStories{

{400, "Happy", "New Year!", Says("The year is now {year} and {name} is {age} years old."), Happiness(+1)},
{413, "Rich Enough", BecomeMillionaire, Cash, Says("Congratulations to {name} for becoming a millionaire with an estimated fortune of ${fortune}!"),
    Where("{fortune}", [](const News& news) { return DisplayFigure(news.game.gamBank); }), Happiness(1, 5)},

};
