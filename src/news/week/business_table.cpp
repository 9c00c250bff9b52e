/*
 * Lists the stories about the calendar, the viewers, the polls and the whole industry, tying an
 * event number to its headline, its wordings and its effects. The effects that reach beyond one
 * person come from business.h, and steps such as Popularity(+1) stand beside them in the same
 * entry. Words in braces are filled by a Where if the entry has one; {house}, {name} and {ratings}
 * are used without one here. Entries with a single title, such as 227, 310 and the polls, tell of
 * somebody by name.
 */
#include "news/week/business.h"
#include "news/week/houses.h"
#include "news/week/story_list.h"

namespace {

// Both words are shared, price by 313 and 314, inFourWeeks by 221 and 222. They are given the
// function and not a finished text, because the answer depends on the News at hand: at a gamTicket
// of 21 {price} becomes 21. InFourWeeks counts the same four weeks as MeetOtherHouse and
// PlanCharity, so the date that is printed is the date that is booked. They have to stand above
// businessStories, since objects of one file are set up from top to bottom and the table uses
// them.
const Word<News> price = Where("{price}", TicketPrice), inFourWeeks = Where("{date}", InFourWeeks);

// The polls differ in nothing but their number, so one function writes them all. The number also
// decides who is named: FindBestOfWorld takes 300 from it and searches every house by the rest, so
// that Poll(302) searches by 2 and Poll(300) by 0. {best} has to name the same quality as that
// search, or the page would praise the winner for something else. A new poll therefore needs a
// number that both FindBestChar and WhatReadersAsked can answer.
Story Poll(int event) {
    return {event, "Best In The World", About(FindBestOfWorld), Says("A magazine poll has identified {name} as the {best} wrestler in the world!"),
        Where("{best}", WhatReadersAsked), Popularity(+1), Happiness(+1)};
}

}  // namespace

// The place of an effect within its entry matters to whoever edits it. WinViewers, LoseViewers and
// the ticket changes stand before the wordings that quote the new figure, while in 220 NextShow
// stands before CancelNextWeek, which wipes the show it names. Stories 227 and 228 have two sets
// of wordings: the first, under WasSaidBefore, is for a champion of whom another page among the
// articles already tells the same, and says "again". The polls jump from 306 to 309, so 307 and
// 308 have no story in this table.
const Stories businessStories{

// ---- The calendar ----
{220, "{house}", "Cancel Event", Where("{event}", NextShow), Says(
    "{house} have cancelled next week's proposed '{event}'.",
    "{house} have cancelled next week's proposed '{event}'. The hall had been promised to a stamp fair.",
    "{house} have cancelled next week's proposed '{event}'. Everything was ready except the money."),
    CancelNextWeek, Popularity(-1), Attitude(-1), Happiness(-1)},
{221, "{house}", "Vs {other.fed}", With(FindChallenger), Facing, Excitement, inFourWeeks, Says(
    "{other.fed} have challenged {house} to an inter-promotional showdown on the {date}!",
    "{other.fed} have challenged {house} to an inter-promotional showdown on the {date}! Both bookers have ordered the larger bus!",
    "{other.fed} say that they are better than {house}, and want to prove it. They have challenged them to an inter-promotional showdown on the {date}!"),
    MeetOtherHouse, Popularity(+1)},
{222, "{house}", "Tough Love", Applause, inFourWeeks, Says(
    "{house} will be staging a special charity event on the {date}!",
    "{house} will be staging a special charity event on the {date}! Everybody will fall for free!",
    "{house} will be staging a special charity event on the {date}! Even the villains have promised to hand over what they take!"),
    PlanCharity, Popularity(+1), Attitude(+1), Happiness(+1)},
{223, "{house}", "On Tour", Excitement, Says("{house} will be going on the road with a whole series of spectacular shows next month!"),
    GoOnTour, Popularity(+1), Happiness(+1)},

// ---- Viewers ----
{224, "{house}", "Worst In The World", Says(
    "{house} have sunk below {loser} to become the world's least popular brand of wrestling, with ratings of {ratings}.",
    "{house} have sunk below {loser} to become the world's least popular brand of wrestling, with ratings of {ratings}. The pause before the show has more viewers.",
    "{house} have sunk below {loser} to become the world's least popular brand of wrestling, with ratings of {ratings}. On another channel a film about moss did better.",
    "{house} have sunk below {loser} to become the world's least popular brand of wrestling, with ratings of {ratings}. {name} has turned the chart round, and is pleased with it.",
    "At {loser} they are dancing. {house} have sunk below them to become the world's least popular brand of wrestling, with ratings of {ratings}."),
    Where("{loser}", [](const News& news) { return news.game.feds[news.game.fedOldLoser].fedName; }), Popularity(-1), Happiness(-1)},
{225, "{house}", "Gains Viewers", WinViewers, Says(
    "{house} have become significantly more popular in recent weeks, with ratings up to {ratings}.",
    "Significantly more people watch {house} than a few weeks ago. Their ratings are up to {ratings}, and their neighbours sleep less.",
    "{house} have become significantly more popular in recent weeks, with ratings up to {ratings}. {name} says that it was {his} idea."),
    Popularity(+1), Happiness(+1)},
{226, "{house}", "Loses Viewers", LoseViewers, Says(
    "{house} seem to have lost their appeal in recent weeks, with ratings down to {ratings}.",
    "{house} seem to have lost their appeal in recent weeks, with ratings down to {ratings}. The missing viewers were seen out of doors.",
    "{house} seem to have lost their appeal in recent weeks, with ratings down to {ratings}. {name} says that it was somebody else's idea."),
    Popularity(-1), Happiness(-1)},
{227, "Draws The Crowds", WinSomeViewers, Says(If(WasSaidBefore),
    "{house}'s ratings are up again, at {ratings}. People come for {name}, the {first} Champion, who has asked for a larger photograph!",
    "It is {name} again! {house}'s {first} Champion has brought their ratings up to {ratings}, and counts the audience twice!"), Says(
    "{house}'s ratings have risen to {ratings} since {name} became their {first} Champion!",
    "{house}'s ratings have risen to {ratings} since {name} became their {first} Champion! {He} counts the audience {himself}!",
    "People come early, and some even pay. {house}'s ratings have risen to {ratings} since {name} became their {first} Champion!",
    "{house}'s ratings have risen to {ratings} since {name} became their {first} Champion! {He} would like a percentage!")},
{228, "Fails To Draw", LoseSomeViewers, Says(If(WasSaidBefore),
    "{house}'s ratings are down again, at {ratings}. {name}, their {first} Champion, now blames the chairs.",
    "With {name} as {first} Champion {house}'s ratings have dropped again, to {ratings}. The posters make good tablecloths."), Says(
    "{house}'s ratings have slumped to {ratings} since {name} became their {first} Champion.",
    "{house}'s ratings have slumped to {ratings} since {name} became their {first} Champion. {He} blames the weather, and the weather forecast.",
    "{house}'s ratings have slumped to {ratings} since {name} became their {first} Champion. There are posters of {him} left, at any price.",
    "{house}'s ratings have slumped to {ratings} since {name} became their {first} Champion. The fans were promised a legend, and got {his} holiday pictures.")},

// ---- What readers think ----
Poll(300), Poll(301), Poll(302), Poll(303), Poll(304), Poll(305), Poll(306), Poll(309),

// ---- The whole industry ----
{310, "Memorial Show", Applause, Says("The wrestling industry will come together to stage a tribute to {name} tonight."), HoldMemorial},
{311, "Golden Age", "Of Wrestling", Says(
    "The entire wrestling industry has been enjoying increased popularity in {year}!",
    "The entire wrestling industry has been enjoying increased popularity in {year}! Even referees are asked for their autographs!",
    "The entire wrestling industry has been enjoying increased popularity in {year}! Two ministers have been seen in masks!"),
    LiftEverybody, Popularity(+1), Happiness(+1)},
{312, "Pro Wrestling", "In The Doldrums", Says(
    "The entire sport of wrestling seems to have suffered a lull throughout {year}.",
    "The entire sport of wrestling seems to have suffered a lull throughout {year}. In some halls the audience knows each other by name.",
    "The entire sport of wrestling seems to have suffered a lull throughout {year}. Two villains have gone back to accountancy."),
    LowerEverybody, Popularity(-1), Happiness(-1)},
{313, "Ticket Prices", "On The Rise", RaiseTickets, Cash, price, Says("Ticket prices have risen to ${price}, resulting in higher profits for wrestling shows.")},
{314, "Ticket Prices", "Going Down", LowerTickets, Cash, price, Says("Ticket prices have fallen to ${price}, resulting in lower profits for wrestling shows.")},

};
