/*
 * Lists the stories of the player's own year as data: a number, one or two titles, and then the
 * tests, finders, texts and effects that make up the story. The helpers from player.h supply the
 * people and the words, and the small tests below choose between texts. Where a row has two sets
 * of texts, the first one that applies fills the page and the later one leaves it alone, so the
 * conditional set has to stand in front of the general one.
 */
#include "career/records.h"
#include "news/week/business.h"
#include "news/week/player.h"
#include "news/week/story_list.h"
#include "ui/formatting.h"

namespace {

// Chooses the text with figures in story 401. The other text has no {matches} or {wins} in it, and
// as a word is worked out only when its mark occurs, the record is not asked for then.
bool HasRecord(const News& news) { return HasFoughtOften(news.game); }
// Gives an injured person the plain sentence in story 408. The jokes about being overlooked stand
// in the second set, which is reached only by those who are not hurt.
bool IsHurt(const News& news) { return news.Person().charInjured > Injury::None; }
// The week of the deadline already counts as the end. With a deadline in week 20, week 19 still
// gets one of the texts that name the date, and week 20 gets the one where somebody wants to know
// how it went.
bool IsTimeUp(const News& news) { return news.game.gamDate >= news.game.gamDeadline; }

}  // namespace

// Within a row the order counts. A finder must stand before the texts and effects that use its
// person: in story 410 About turns to the star of the year first, so the clothes, popularity and
// happiness go to him. In story 403 the finder itself books the match, and only then can {match}
// describe it. Story 404 writes its text before the match is cancelled. A row with one title uses
// it as the subline; with two, as in story 400, "Happy" is the headline and "New Year!" the
// subline.
const Stories playerStories{

// ---- The year ----
{400, "Happy", "New Year!", Says("The year is now {year} and {name} is {age} years old."), Happiness(+1)},
{401, "Vital Statistics",
    Says(If(HasRecord), "Looking back at {year}, {name} competed in {matches} matches and won {wins}% of them."),
    Says("Looking back at {year}, there is little to count: {name} was hardly ever in a ring."),
    Where("{matches}", [](const News& news) { return std::to_string(MatchRecord(news.game, 0)); }),
    Where("{wins}", [](const News& news) { return std::to_string(MatchRecord(news.game, 1)); })},
{402, "Mission Impossible", PerhapsWith(FindBoss), DressBoss,
    Says(If(IsTimeUp), "{name} had until this week to {mission}. Somebody is on the stairs, and wants to know how it went."), Says(
    "{name} has been challenged to {mission} by the {deadline}.",
    "{name} has been challenged to {mission} by the {deadline}. In the office that week has a red ring round it.",
    "{name} still has until the {deadline} to {mission}. Time flies, and so do those who waste it.",
    "{name} has until the {deadline} to {mission}. {He} is asked about it even in the lift.",
    "{name} must {mission} by the {deadline}. So far {he} has sharpened a pencil.",
    "By the {deadline} {name} has to {mission}. Colleagues are taking bets, and {he} would like to know which way."),
    Where("{mission}", MissionInWords), Where("{deadline}", Deadline)},

// ---- Matches to come ----
{403, "Vs {other}", With(BookMatch), Facing, Excitement, Says("{name} has been booked to face {other} in {match}!"), Where("{match}", BookedMatch)},
{404, "Match Cancelled", With(FindNextOpponent), Facing, Boo, Says(
    "{name}'s proposed match against {other} next week has been cancelled.",
    "{name}'s proposed match against {other} next week has been cancelled. Both say that they would have won it.",
    "{name}'s proposed match against {other} next week has been cancelled. Somebody had promised the ring to a dog show."),
    CancelNextWeek, Happiness(-1)},
{405, "Backs Out", With(FindPlayer), Facing, Boo, Says(
    "{name} has pulled out of {his} proposed match against {other} next week.",
    "{name} has pulled out of {his} proposed match against {other} next week. {He} has a cough, and has practised it on the telephone.",
    "{name} has pulled out of {his} proposed match against {other} next week. The doctor's note is in {his} own handwriting."),
    CancelNextWeek, Popularity(-1), Attitude(-1)},

// ---- Blame ----
{406, "Career Killer", With(FindVictim), Facing, Boo, Says(
    "{name} has been branded negligent for injuring {other} in their recent match!",
    "{name} has been branded negligent for injuring {other} in their recent match! {He} sent flowers, and they were sent back!",
    "{name} says that wrestling is no knitting circle, but {he} has been branded negligent for injuring {other} in their recent match!"),
    Popularity(-1), Attitude(-1), Happiness(-1), AwaitRevenge},
{407, "Murderer", With(FindLastOpponent), Facing, Boo, Says("{name}'s reputation is in tatters after being blamed for the death of {other}!"), LosePoise, AwaitRevenge},

// ---- Who is seen, and who is not ----
{408, "Keeping Up Appearances", Says(If(IsHurt), "{name}'s profile has suffered from a lack of exposure in recent weeks."), Says(
    "{name}'s profile has suffered from a lack of exposure in recent weeks.",
    "{name}'s profile has suffered from a lack of exposure in recent weeks. {His} own fan club has misspelt {him}.",
    "{name}'s profile has suffered from a lack of exposure in recent weeks. At the stage door {he} was asked for a ticket.",
    "{name}'s profile has suffered from a lack of exposure in recent weeks. {He} has begun to wave at strangers.",
    "{name}'s profile has suffered from a lack of exposure in recent weeks. The neighbours think that {he} sells insurance.",
    "{name}'s profile has suffered from a lack of exposure in recent weeks. The last one to want {his} autograph was the postman."),
    Popularity(-1), Happiness(-1)},
{409, "5 Star Classic", Says("Videos of when {match} have gone viral on the Internet!"),
    Where("{match}", LastBestMatch), WinAViewer, Popularity(+1), Happiness(+1)},

// ---- The best of the year ----
{410, "{player}", "Match Of The Year", About(FindStarOfYear), WearWrestlingClothes,
    Says("The match where {match} on the {date} has been declared the best of {year}!"),
    Where("{match}", BestMatch), Where("{date}", BestMatchDate), Popularity(+1), Happiness(+1)},
{411, "The Greatest", "Show On Earth", If(HeldShows), Says("The {show} on the {date} has been declared the best show of {year}!"),
    Where("{show}", BestShow), Where("{date}", BestShowDate)},

{413, "Rich Enough", BecomeMillionaire, Cash, Says("Congratulations to {name} for becoming a millionaire with an estimated fortune of ${fortune}!"),
    Where("{fortune}", [](const News& news) { return DisplayFigure(news.game.gamBank); }), Happiness(1, 5)},

};
