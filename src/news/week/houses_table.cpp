/*
 * Ties the functions of houses.cpp to the words that readers see, for the stories about bookers,
 * champions, policies, polls, bans and owners. In a row, About names the function that finds the
 * main person and With the one that brings in a second, who appear in the texts as {name} and
 * {other}. The function that changes the house stands beside them, and Where fills the words that
 * a single story needs. Its place in the row follows what the text reads: 208 and 231 list their
 * change behind the text, because it clears the very policy or ban that the text is about.
 */
#include "news/week/houses.h"
#include "news/week/story_list.h"

namespace {

// Builds the same story for each question, so the event number alone tells them apart. Poll(213)
// is about whoever FindBestOfHouse finds for 213 less Week::HousePoll, and WhatReadersAsked turns
// the last digit, 3, into "most skilful". Both readings must agree, or the winner would be praised
// for something else. The table calls it for 210 to 216 and for 219. The two numbers between are
// missing because AskReaders never rolls them, and the list of questions has no words for them.
Story Poll(int event) {
    return {event, "Best In Show", About(FindBestOfHouse), Says("A magazine poll has identified {name} as the {best} wrestler in {house}!"),
        Where("{best}", WhatReadersAsked), Popularity(+1), Happiness(+1)};
}

}  // namespace

// Stories 201 and 202 share a finder and a crowning, as do 203 and 204. The second of each pair
// names a beaten champion and so needs one from last week. In 206 the new partner may himself have
// been champion last week. He cannot have defeated himself, so the texts under WasTagChampion
// leave out the losers. In 235 a second person is optional: a result of 0 from FindBookerBelowHim
// leads to the plain sentence. In 205 and 206 a 0 from CrownWithPartner means that the belts were
// put back.
const Stories houseStories{

{200, "Takes The Throne", About(FindNewBooker), AppointBooker, CasualFirst, Says(
    "{name} has been appointed as the new booker of {house}.",
    "{name} has been appointed as the new booker of {house}. As from today, all {his} jokes are funny.",
    "{name} has been appointed as the new booker of {house}. People who never knew {his} first name now ask about {his} weekend.",
    "{house} have a new booker. {name} has been appointed, and the comfortable chair has already changed rooms."),
    Popularity(+1), Happiness(+1)},

// ---- Champions ----
{201, Titles("Crowned Champion", "Throne Is Taken"), About(FindWorldChampion), CrownWorldChampion, Says(
    "{house} have crowned {name} as their new {first} Champion.",
    "{house} have crowned {name} as their new {first} Champion. {His} speech of thanks has reached the letter D.",
    "{house} have crowned {name} as their new {first} Champion. {He} has asked how heavy the old one was, and eats accordingly."),
    Popularity(+1), Happiness(+1)},
{202, Titles("Wins Title", "Dethrones Champion"), About(FindWorldChampion), CrownWorldChampion, Says(
    "{name} has defeated {loser} to become the new {first} Champion of {house}.",
    "{name} has defeated {loser} to become the new {first} Champion of {house}. {loser} calls it a loan.",
    "{name} has defeated {loser} to become the new {first} Champion of {house}. The engraver now works with chalk.",
    "{name} has defeated {loser} to become the new {first} Champion of {house}. {loser} asks for a rematch, or at least for a recount.",
    "{name} has defeated {loser} to become the new {first} Champion of {house}. Last week's posters are half price.",
    "{name} has defeated {loser} to become the new {first} Champion of {house}. {He} now answers the telephone with the full title."),
    Where("{loser}", DethronedWorldChampion), Popularity(+1), Happiness(+1)},
{203, Titles("Crowned Champion", "Belt Finds Waist"), About(FindInterChampion), CrownInterChampion, Says(
    "{house} have crowned {name} as their new {second} Champion.",
    "{house} have crowned {name} as their new {second} Champion. {He} promises to defend it against anybody smaller.",
    "{house} have crowned {name} as their new {second} Champion. It is the second best thing that can happen there."),
    Popularity(+1), Happiness(+1)},
{204, Titles("Wins Title", "Goes Home In Gold"), About(FindInterChampion), CrownInterChampion, Says(
    "{name} has defeated {loser} to become the new {second} Champion of {house}.",
    "{name} has defeated {loser} to become the new {second} Champion of {house}. {loser} had already printed new cards.",
    "{name} has defeated {loser} to become the new {second} Champion of {house}. The referee has seen it again, and is almost sure.",
    "{name} has defeated {loser} to become the new {second} Champion of {house}. {loser} keeps the box that it came in.",
    "{name} has defeated {loser} to become the new {second} Champion of {house}. {He} has already asked about the other one.",
    "{name} has defeated {loser} to become the new {second} Champion of {house}. It was closer than {he} tells it."),
    Where("{loser}", DethronedInterChampion), Popularity(+1), Happiness(+1)},
{205, "New Tag Team", "Champions Crowned", About(FindTagChampion), With(CrownWithPartner), SideBySide, Says(
    "{house} have crowned {name} and {other} as their new Tag Champions.",
    "{house} have crowned {name} and {other} as their new Tag Champions. They still have to agree on whose name comes first.",
    "{house} have crowned {name} and {other} as their new Tag Champions. The office paid for two belts and one taxi."),
    Popularity(+1), Happiness(+1)},
{206, "New Tag Team", "Champions Crowned", About(FindTagChampion), With(CrownWithPartner), SideBySide,
    Says(If(WasTagChampion),
        "{other} is now holding the {house} Tag titles with {name}."),
    Says("{name} and {other} have defeated {losers} to become the new Tag Champions of {house}.",
        "{name} and {other} have defeated {losers} to become the new Tag Champions of {house}. The losers have divided up the towels.",
    "{name} and {other} have defeated {losers} to become the new Tag Champions of {house}. Each of the losers knows whose fault it was.",
    "{name} and {other} have defeated {losers} to become the new Tag Champions of {house}. They will take turns with the polish.",
        "{losers} are champions no more. {name} and {other} have defeated them and are the new Tag Champions of {house}."),
    Where("{losers}", DethronedTeam), Popularity(+1), Happiness(+1)},

// ---- Policies ----
{207, Titles("Makes Changes", "Lays Down The Law"), AdoptPolicy, Says("{house} have adopted a new policy of {policy}"), Where("{policy}", NewPolicy)},
{208, Titles("Makes Changes", "Thinks Again"), Says("{house} have abandoned their policy of {policy}"), Where("{policy}", OldPolicy), DropPolicy},

{209, "{house}", "Best In The World", Says(
    "{house} have overtaken {leader} as the world's leading brand of wrestling, with ratings of {ratings}.",
    "{house} have overtaken {leader} as the world's leading brand of wrestling, with ratings of {ratings}. At {leader} they say that nobody counts viewers any more.",
    "{house} have overtaken {leader} as the world's leading brand of wrestling, with ratings of {ratings}. {name} has hung the chart where visitors have to wait.",
    "There is a new name at the top. With ratings of {ratings}, {house} have overtaken {leader} as the world's leading brand of wrestling."),
    Where("{leader}", [](const News& news) { return news.game.feds[news.game.fedOldLeader].fedName; }), Popularity(+1), Happiness(+1)},

// ---- What readers think ----
Poll(210), Poll(211), Poll(212), Poll(213), Poll(214), Poll(215), Poll(216), Poll(219),

// ---- A champion among students ----
{229, "Masterclass", Says(
    "{house}'s {first} Champion, {name}, will visit the wrestling schools next month to inspire the students!",
    "{house}'s {first} Champion, {name}, will visit the wrestling schools next month to inspire the students! One of them has been chosen to be thrown about."),
    VisitSchool},

// ---- What may be done in the ring ----
{230, "Bad Move", BanMove, Says(
    "{house} have banned the '{banned}'. Any wrestler caught using it will be fined and suspended.",
    "After a long look at the doctor's bills, {house} have banned the '{banned}'. Any wrestler caught using it will be fined and suspended.",
    "The '{banned}' is no longer welcome. {house} have banned it. Any wrestler caught using it will be fined and suspended.")},
{231, "Good Move", Says(
    "{house} have lifted their ban on the '{banned}'.",
    "{house} have lifted their ban on the '{banned}'. Those who had practised it in secret can now open the curtains.",
    "{house} have lifted their ban on the '{banned}'. The fines have been spent, and will not be returned."),
    AllowMove},

// ---- What a booker has to see to ----
{232, Titles("Paper Champion", "Throne To Let"), Says(
    "The {first} title is currently vacant and {house} must crown a new champion as soon as possible.",
    "The {first} title is vacant. {house} must crown a new champion as soon as possible: the cleaner has already tried it on.",
    "{house} have a {first} title and nobody to wear it. A new champion must be crowned as soon as possible.",
    "Nobody holds the {first} title. {house} must crown a new champion as soon as possible. The posters show a question mark.")},
{233, Titles("Paper Champion", "Belt Seeks Waist", "Nobody's Belt"), Says(
    "The {second} title is currently vacant and {house} must crown a new champion as soon as possible.",
    "The {second} title is vacant, and its belt is holding a door open. {house} must crown a new champion as soon as possible.",
    "{house} must crown a new {second} Champion as soon as possible. The title is vacant, and three people have asked whether it stretches.",
    "Nobody holds the {second} title. {house} must crown a new champion as soon as possible, while people remember what it is for.")},
{234, Titles("Paper Champions", "Two Belts, No Team"), Says(
    "The Tag titles are currently vacant and {house} must crown new champions as soon as possible.",
    "The Tag titles are vacant, and {house} must crown new champions as soon as possible. The two belts only have each other.",
    "Nobody holds the Tag titles. {house} must crown new champions as soon as possible: two people, and preferably on speaking terms.",
    "{house} have two tag belts and nobody inside them. New champions must be crowned as soon as possible.")},
{235, "Calls The Shots", About(FindNewOwner), PerhapsWith(FindBookerBelowHim), CasualBoth, TakeOver,
    Says(If(HasBookerBelowHim),
        "{name} is the new owner of {house} and {other} will now be reporting to {him}.",
        "{name} is the new owner of {house} and {other} will now be reporting to {him}. {He} has already asked what a headlock costs."),
    Says("{name} is the new owner of {house}."), Popularity(+1), Happiness(+1)},

};
