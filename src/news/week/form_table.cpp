/*
 * Holds the stories about a person's own body and form, numbers 40 to 63, as data rather than as
 * steps in code. Each row joins a number and a headline to the texts it can be told with, and to
 * what comes with the news: a changed quality, a mood, a pose. Words in braces stand for details
 * of the person or the house. Some rows bring a Where of their own to fill one, such as {height}
 * in 43 and 44, while the rows about getting better or worse share two such words defined ahead of
 * the table.
 */
#include "news/week/form.h"
#include "news/week/story_list.h"

namespace {

// Stories 55 to 62 share this number, so a change here shows in all eight of them. The better
// stories are not uniform in this way: 47 to 52 each give a number of their own, and 53 and 54
// give none at all.
constexpr int bent = 235;  // the pose of whoever is worse than he was

// Stories 48 to 53 and 56 to 61 take their main sentence from these two. The first text of each is
// the placeholder alone, and the second puts a joke behind it. The sentence comes from TellRise or
// TellFall, so a new joke has to fit whatever they say. Both words must stay above formStories:
// objects at namespace scope in one source file are initialised in the order of their definitions,
// and the table uses them while it is being built.
const Word<News> risen = Where("{risen}", TellRise), fallen = Where("{fallen}", TellFall);

}  // namespace

// Improve and Decline stand in their rows without an argument, so the row does not tell them which
// quality is meant. The two blocks go through the same eight subjects in the same order, and a
// number plus 8 gives its opposite: 47, a better profile, pairs with 55, and 54, more joy in the
// job, with 62. Change takes a lowest and a highest value: 45 gives strength 1 to 5 and both
// agility and stamina -5 to -1, and 46 turns the signs round. Story 40 is the one row with a
// condition.
const Stories formStories{

// ---- Body ----
{40, "Over The Hill", If(HasYetToPeak), Says(
    "At the age of {age}, {name} has reached {his} physical peak. {He} is as good as {he} will ever be, and has asked for a photograph.",
    "At the age of {age}, {name} has reached {his} physical peak. {He} is as good as {he} will ever be, but {he} can still be louder.",
    "At the age of {age}, {name} has reached {his} physical peak and is as good as {he} will ever be. From here on {he} will tell stories about it."),
    Peak, Happiness(-1)},
{41, "Under The Weather", Says(
    "{name} has come down with an illness and is in poor health this week.",
    "{name} has come down with an illness and is in poor health this week. The dressing room was empty before {he} had finished sneezing.",
    "{name} has come down with an illness and is in poor health this week. {He} has suggested that {his} opponent be ill as well.",
    "{name} has come down with an illness and is in poor health this week. {He} has been given soup, advice and a wide berth."),
    Health(0), Happiness(-1)},
{42, "Feeling Good", Says(
    "{name} feels great today and is in perfect health.",
    "{name} feels great today and is in perfect health. The doctor found nothing, and charged for it.",
    "{name} feels great today and is in perfect health. {He} told everybody before breakfast.",
    "{name} feels great today and is in perfect health. The whole dressing room is in a bad mood about it.",
    "{name} feels great today and is in perfect health. {He} has asked the queue for tea whether it would like to race."),
    Health(100), Happiness(+1)},
{43, "Growth Spurt", Grow, Says(
    "{name} seems to have grown taller. The {age} year old now measures {height}.",
    "{name} seems to have grown taller. The {age} year old now measures {height}, and a little more in interviews."),
    Where("{height}", HeightOf), Happiness(+1)},
{44, "Shrinking Violet", Shrink, Says(
    "{name} seems to be getting shorter. The {age} year old now measures {height}.",
    "{name} seems to be getting shorter. The {age} year old now measures {height}, and blames the tape measure."),
    Where("{height}", HeightOf), Happiness(-1)},
{45, "Piles On The Pounds", GainWeight, Says(
    "{name} seems to have gained a considerable amount of weight in recent weeks.",
    "{name} seems to have gained a considerable amount of weight in recent weeks. {He} calls it ballast, and asks who wants to lift {him}."),
    Change(Stat::Strength, 1, 5), Change(Stat::Agility, -5, -1), Change(Stat::Stamina, -5, -1), Attitude(-1), Happiness(-1)},
{46, "Sheds The Pounds", LoseWeight, Says(
    "{name} seems to have lost a considerable amount of weight in recent weeks.",
    "{name} seems to have lost a considerable amount of weight in recent weeks. {He} explains how to anybody who stands still."),
    Change(Stat::Strength, -5, -1), Change(Stat::Agility, 1, 5), Change(Stat::Stamina, 1, 5), Attitude(+1), Happiness(+1)},

// ---- Better than before ----
{47, "The Next Big Thing", InPose(5), Improve, Says(
    "{name}'s profile has improved considerably after being hyped by the press.",
    "{name}'s profile has improved considerably after being hyped by the press. We were first, and would like that mentioned.",
    "{name}'s profile has improved considerably after being hyped by the press. {He} reads it aloud to visitors.")},
{48, "Getting Stronger", InPose(3), Improve, risen, Says("{risen}", "{risen} The gym has run out of plates, and so has the canteen.")},
{49, "Gets Technical", InPose(31), Improve, risen, Says("{risen}", "{risen} {He} can untie an opponent's boots without being noticed.")},
{50, "Takes Flight", InPose(122), Improve, risen, Says("{risen}", "{risen} {He} vaulted the ticket barrier, and went back to pay.")},
{51, "Sets The Pace", InPose(21), Improve, risen, Says("{risen}", "{risen} {He} can now talk through a whole match.")},
{52, "Toughens Up", InPose(2), Improve, risen, Says("{risen}", "{risen} Somebody broke a chair over {him}, and {he} asked whose it was.")},
{53, "Model Employee", Improve, risen, Says("{risen}", "{risen} {He} came early, and apologised for it.")},
{54, "The Pursuit", "Of Happiness", Improve, Says(
    "{name} has been enjoying {his} role at {house} in recent weeks.",
    "{name} has been enjoying {his} role at {house} in recent weeks. {He} hums during matches, and even during other people's.",
    "{name} has been enjoying {his} role at {house} in recent weeks. Colleagues wonder what {he} is paid.")},

// ---- Worse ----
{55, "Old News", InPose(bent), Decline, Says(
    "{name}'s profile has deteriorated considerably after being criticised in the press.",
    "{name}'s profile has deteriorated considerably after being criticised in the press. {He} bought up every copy, and sales have never been better.",
    "{name}'s profile has deteriorated considerably after being criticised in the press. {He} has written us a letter, in capitals.")},
{56, "Power Cut", InPose(bent), Decline, fallen, Says("{fallen}", "{fallen} {His} suitcase now has wheels.")},
{57, "Loses Touch", InPose(bent), Decline, fallen, Says("{fallen}", "{fallen} {He} was seen looking up a hold in a book.")},
{58, "Slow Motion", InPose(bent), Decline, fallen, Says("{fallen}", "{fallen} The replay is shown at normal speed.")},
{59, "Out Of Breath", InPose(bent), Decline, fallen, Says("{fallen}", "{fallen} {He} needs a rest after the entrance.")},
{60, "Glass Jaw", InPose(bent), Decline, fallen, Says("{fallen}", "{fallen} {He} has asked whether the mat comes in something softer.")},
{61, "Causes Trouble", InPose(bent), Decline, fallen, Says("{fallen}", "{fallen} {He} has sent the booker a list of what is beneath {him}. It is numbered.")},
{62, "Loses Smile", InPose(bent), Decline, Says(
    "{name} has become dissatisfied with {his} role at {house} in recent weeks.",
    "{name} has become dissatisfied with {his} role at {house} in recent weeks. {He} says so in interviews, and in lifts.",
    "{name} has become dissatisfied with {his} role at {house} in recent weeks. {He} had expected it to be larger, and somebody else's.")},

{63, "Comes Out", InPose(141), Says(
    "{name} has drawn the media's attention by coming out as gay. The fans cheered before {he} had finished the sentence. {He} had prepared a second one.",
    "{name} has drawn the media's attention by coming out as gay. So many fans came to cheer that {he} had to say it again outside."),
    BeHimself, Popularity(1, 5), Attitude(-1, 1), Happiness(1, 5)},

};
