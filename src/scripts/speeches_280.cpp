#include "promos/script.h"

const Scenes speeches280{

// First day at school
{289, {
    {A2, A1, Docile, Offer, "Welcome to Ringcraft, {A1}!", "You didn't think you'd start at the top, did you?", Yay(Speaker)},
    {Neutral, "Here you pay your dues. With a bit of luck", "the big time calls. It has my number, too.", Murmur},
    {Angry, Point, "You have a dream? I've seen this ring turn", "better ones into nightmares before lunch.", Boo},
    {Angry, ThumbOut, "Some have wrestled here for years and never", "saw the bright lights. We can't afford any.", Yay(Speaker)},
    {Angry, "Others did see them, and came back here hurt.", "They say it's mostly lights in your eyes.", Murmur},
    {Angry, "And those who made it? Have a look at their", "contracts. They got to keep the pen.", Laugh(Speaker)},
    {Docile, ScratchHead, "I don't want to frighten you. That's just", "the business. Frightening people costs extra.", Yay(Speaker)},
    {Docile, Offer, "Now let's see what you've got! There may be", "something special about you. Surprise us both.", Excite},
}},

};
