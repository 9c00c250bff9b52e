#include "news/week/story_list.h"
#include "news/week/trade.h"

const Stories tradeStories{

{33, "Empty Nest", With(Relation::RealFriend),
    Says(If(HasOtherDied), "{name} is sad that {other} has died. {His} friend's chair stays where it is."),
    Says("{name} is sad that {other} has left {fed}. {He} now plays cards against {himself}, and loses."),
    Where("{himself}", [](const News& news) { return ForGender(news.Person(), "himself", "herself"); }),
    Happiness(-1)},

};
