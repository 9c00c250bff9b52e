/*
 * Describes stories 80 to 109 as data: who the other person is, how the two are posed, what is
 * said, which function acts and how his stats change. The people come from the Find functions or
 * from an existing tie, and the acts from the locker room functions. Where a number occurs twice,
 * as with 96 to 100, the entry with a condition stands first and the plain one after it covers the
 * rest. The same holds inside a story for texts with and without a condition, so the order of
 * entries and texts carries meaning.
 */
#include "career/career.h"
#include "news/week/locker_room.h"
#include "news/week/story_list.h"

namespace {

// Wraps Books so that it takes a News, as the other conditions do. Only story 93 uses it: with an
// enemy of another house the text before it has already been chosen, so this one is about a
// colleague, and speaks of a rivalry behind the scenes when the player is a booker. Otherwise the
// last text calls it a feud.
bool IsBooked(const News& news) { return Books(news.game); }

// Stories 92 and 95 write {other}{of} without a space between them, because OfOtherHouse brings
// its own leading space. For a colleague it gives nothing, and the sentence closes up without a
// gap. Story 93 has no need of it, having a separate text for other houses. It must stay above the
// table, whose entries use it while they are being built.
const Word<News> ofOtherHouse = Where("{of}", OfOtherHouse);

}  // namespace

// Conditions look at him before the act: in 96 a heel gets the entry that turns him face, and
// whoever is none gets the other. From 98 to 100 the other one's side decides, and SideWithOther
// then gives him that side. In 105 the injury comes before the texts, since {injury}, {weeks} and
// the choice between weeks and next week depend on it. The groups 86 to 88, 89 to 91 and 98 to 100
// run in the order manager, partner, friend; ReviewCompany likewise reaches its events by adding
// the relation to a base number, so keep that order.
const Stories lockerRoomStories{

// ---- Managers ----
{80, "Under New", "Management", With(FindManager), SideBySide, CasualSecond, Says(
    "{name} has hired {other} as {his} new manager.",
    "{name} has hired {other} as {his} new manager. {other} has already taken ten per cent of the congratulations.",
    "{name} has hired {other} as {his} new manager. One will do the fighting, the other the counting."),
    HireManager, Happiness(+1)},
{81, Titles("Flies Solo", "Carries Own Bags"), With(Relation::Manager), BackToBack, CasualSecond, Says(
    "{name} will no longer be wrestling under the management of {other}.",
    "{name} will no longer be wrestling under the management of {other}. From now on {he} shouts at referees alone."),
    LeaveManager, Attitude(-1), Happiness(+1)},
{82, "Battle Of Wills", With(Relation::Manager), Facing, CasualSecond, Says(
    "{name} has fallen out with {his} manager, {other}. Both say that they made the other one.",
    "{name} has fallen out with {his} manager, {other}, about who carries whose bag.",
    "{name} has fallen out with {his} manager, {other}, who had the last word, and then read it out again."),
    FallOut, Attitude(-1), Happiness(-1)},

// ---- Partners ----
{83, "Doubles Up", With(FindPartner), SideBySide, Says(
    "{name} has formed a new team with {other}.",
    "{name} has formed a new team with {other}. They have a handshake that takes four minutes.",
    "{name} has formed a new team with {other}. Each believes that the other one will do the running."),
    JoinPartner, Happiness(+1)},
{84, Titles("Flies Solo", "Halves The Team"), With(Relation::Partner), BackToBack, Says(
    "{name} and {other} have agreed to disband their team.",
    "{name} and {other} have agreed to disband their team. They had only just had jackets made."),
    LeavePartner, Attitude(-1), Happiness(+1)},
{85, "Messy Divorce", With(Relation::Partner), Facing, Says(
    "{name} has fallen out with {his} partner, {other}.",
    "{name} has fallen out with {his} partner, {other}, over a handshake that came too late.",
    "{name} has fallen out with {his} partner, {other}. They still share a car, and drive it in silence."),
    FallOut, Attitude(-1), Happiness(-1)},

// ---- The company he keeps ----
{86, "Friends In", "High Places", With(Relation::Manager), SideBySide, Says(
    "{name}'s reputation has benefited from being associated with {other}!",
    "It pays to have a famous manager: {name}'s reputation has benefited from being associated with {other}!",
    "Whoever wants to talk to {other} now says hello to {name} first. {His} reputation has benefited from being associated with {his} manager!"),
    Popularity(+1), Attitude(+1), Happiness(+1)},
{87, "Friends In", "High Places", With(Relation::Partner), SideBySide, Says(
    "{name}'s reputation has benefited from being associated with {other}!",
    "When {other} is cheered, {name} bows as well. {His} reputation has benefited from being associated with {his} partner!",
    "Half a famous team is famous too: {name}'s reputation has benefited from being associated with {other}!"),
    Popularity(+1), Attitude(+1), Happiness(+1)},
{88, "Friends In", "High Places", With(Relation::Friend), SideBySide, Says(
    "{name}'s reputation has benefited from being associated with {other}!",
    "{name} mentions {other} in every second sentence, and it works: {his} reputation has benefited from the association!",
    "{name} happened to stand beside {other} whenever there was a camera. {His} reputation has benefited from the association!"),
    Popularity(+1), Attitude(+1), Happiness(+1)},
{89, "Carrying", "Dead Weight", With(Relation::Manager), SideBySide, Says(
    "{name}'s reputation is suffering from being associated with {other}.",
    "{name}'s reputation is suffering from being associated with {other}. The best idea of {his} manager so far was lunch.",
    "{name}'s reputation is suffering from being associated with {other}. Even the manager has asked for a manager."),
    Popularity(-1), Attitude(-1), Happiness(-1)},
{90, "Carrying", "Dead Weight", With(Relation::Partner), SideBySide, Says(
    "{name}'s reputation is suffering from being associated with {other}.",
    "{name}'s reputation is suffering from being associated with {other}. {He} now stands a little further to the left in photographs.",
    "{name}'s reputation is suffering from being associated with {other}. {He} says that {he} is three quarters of the team."),
    Popularity(-1), Attitude(-1), Happiness(-1)},
{91, "Carrying", "Dead Weight", With(Relation::Friend), SideBySide, Says(
    "{name}'s reputation is suffering from being associated with {other}.",
    "{name}'s reputation is suffering from being associated with {other}. Friendship has no price, but this one has a bill.",
    "{name}'s reputation is suffering from being associated with {other}. They now meet where nobody reads this magazine."),
    Popularity(-1), Attitude(-1), Happiness(-1)},

// ---- Friends and enemies ----
{92, "Makes Friends", With(FindFriend), SideBySide, ofOtherHouse, Says(
    "{name} has become good friends with {other}{of}.",
    "{name} has become good friends with {other}{of}. They dislike the same people.",
    "{name} has become good friends with {other}{of}. They agree on everything but the bill.",
    "{name} has become good friends with {other}{of}. They met in a headlock."),
    Befriend, Attitude(+1), Happiness(+1)},
{93, "Grudge Match", With(FindEnemy), Facing,
    Says(If(IsElsewhere),
        "{name} has developed a heated rivalry with {other} of {other.fed}.",
        "{name} has developed a heated rivalry with {other} of {other.fed}. So far it is fought by telephone."),
    Says(If(IsBooked),
        "{name} has developed a heated rivalry with {other} behind the scenes.",
        "{name} has developed a heated rivalry with {other} behind the scenes. They have been given separate corridors.",
        "{name} has developed a heated rivalry with {other} behind the scenes. It began with a yoghurt that had a name on it."),
    Says("{name} has embarked on a feud with {other}.",
        "{name} has embarked on a feud with {other}. Both lift heavier things when the other one is looking.",
        "{name} has embarked on a feud with {other}. It began over a window seat, and is now a matter of honour."),
    FallOut, Attitude(-1), Happiness(-1)},
{94, "Loses Friend", With(Relation::RealFriend), BackToBack, Says(
    "{name} has fallen out with {his} friend, {other}.",
    "{name} has fallen out with {his} friend, {other}, who had been honest about {his} singing.",
    "{name} has fallen out with {his} friend, {other}. {He} wants {his} records back, and the one {he} had borrowed."),
    FallOut, Attitude(-1), Happiness(-1)},
{95, "Buries The Hatchet", With(Relation::RealEnemy), Facing, ofOtherHouse, Says(
    "{name} has settled {his} differences with {other}{of}.",
    "{name} has settled {his} differences with {other}{of}. They shook hands, and then counted their fingers.",
    "{name} has settled {his} differences with {other}{of}. Their lawyers are heartbroken."),
    Befriend, Attitude(+1), Happiness(+1)},

// ---- Heroes and villains ----
{96, "Turns Face", If(IsHeel), Turn, Says(
    "{name} has turned 'Face' and will now be portrayed in a positive light.",
    "{name} has turned 'Face' and will now be portrayed in a positive light. {He} now says please before {he} throws anybody."),
    Popularity(+1), Attitude(+1), Happiness(+1)},
{96, "Turns Heel", Turn, Says(
    "{name} has turned 'Heel' and will now be portrayed in a negative light.",
    "{name} has turned 'Heel' and will now be portrayed in a negative light. {He} practises {his} sneer on a kettle."),
    Popularity(-1), Attitude(-1), Happiness(-1)},
{97, "Too Good To Be Bad", If(IsHeel), Turn, Says(
    "The fans insist on treating {name} as a Face despite {his} attempts to play Heel!",
    "{name} insulted a whole town, and it bought forty shirts. The fans insist on treating {him} as a Face despite {his} attempts to play Heel!",
    "{name} tore up a fan's drawing and was asked to sign the pieces. The fans insist on treating {him} as a Face despite {his} attempts to play Heel!"),
    Popularity(+1), Attitude(+1), Happiness(+1)},
{97, "Heel Heat", Turn, Says(
    "The fans insist on treating {name} as a Heel despite {his} attempts to play Face!",
    "{name} waved to the crowd, and the crowd waved {him} away. The fans insist on treating {him} as a Heel despite {his} attempts to play Face!",
    "{name} gave the front row free ice cream, and had it thrown back. The fans insist on treating {him} as a Heel despite {his} attempts to play Face!"),
    Popularity(-1), Attitude(-1), Happiness(-1)},
{98, "Bad Company", With(Relation::Manager), If(IsOtherHeel), SideWithOther, SideBySide, Says(
    "{name}'s association with {other} has established {him} as a Heel.",
    "{name}'s association with {other} has established {him} as a Heel. A wrestler is judged by who shouts for {him}."),
    Popularity(-1), Attitude(-1), Happiness(-1)},
{98, "Good Company", With(Relation::Manager), SideWithOther, SideBySide, Says(
    "{name}'s association with {other} has established {him} as a Face.",
    "{name}'s association with {other} has established {him} as a Face. The smile was the manager's idea."),
    Popularity(+1), Attitude(+1), Happiness(+1)},
{99, "Bad Company", With(Relation::Partner), If(IsOtherHeel), SideWithOther, SideBySide, Says(
    "{name}'s association with {other} has established {him} as a Heel.",
    "{name}'s association with {other} has established {him} as a Heel. One of them cheats, and both are booed."),
    Popularity(-1), Attitude(-1), Happiness(-1)},
{99, "Good Company", With(Relation::Partner), SideWithOther, SideBySide, Says(
    "{name}'s association with {other} has established {him} as a Face.",
    "{name}'s association with {other} has established {him} as a Face. {He} was surprised to find that winning also works with rules."),
    Popularity(+1), Attitude(+1), Happiness(+1)},
{100, "Bad Company", With(Relation::Friend), If(IsOtherHeel), SideWithOther, SideBySide, Says(
    "{name}'s association with {other} has established {him} as a Heel.",
    "{name}'s association with {other} has established {him} as a Heel. {He} only held the door, but it belonged to a safe."),
    Popularity(-1), Attitude(-1), Happiness(-1)},
{100, "Good Company", With(Relation::Friend), SideWithOther, SideBySide, Says(
    "{name}'s association with {other} has established {him} as a Face.",
    "{name}'s association with {other} has established {him} as a Face. Good manners can be catching."),
    Popularity(+1), Attitude(+1), Happiness(+1)},

// ---- What a booker hears of his own people ----
{101, Titles("On The Bench", "Left At Home", "Not Asked", "Has A Free Evening", "Waits For A Call", "Warms The Sofa"), Says(
    "{name} is upset about being left off last week's show.",
    "{name} is upset about being left off last week's show. {He} watched it at home, and booed.",
    "{name} is upset about being left off last week's show. {He} had told the whole street to watch.",
    "{name} is upset about being left off last week's show. {He} had been oiled since noon.",
    "{name} is upset about being left off last week's show. {He} has sent the booker a photograph of {himself}, as a reminder.",
    "{name} is upset about being left off last week's show. {He} has asked whether it went on without {him}. It did.",
    "{name} is upset about being left off last week's show. {He} came all the same, and sat in the front row with folded arms.",
    "{name} is upset about being left off last week's show. {He} tried {his} entrance on the neighbours instead."),
    Attitude(-1, 0), Happiness(-1)},
{102, "No Show", Says(
    "{name} has failed to turn up at the arena and will not be available for tonight's show.",
    "{name} has failed to turn up at the arena and will not be available for tonight's show. {His} boots came by post.",
    "{name} has failed to turn up at the arena and will not be available for tonight's show. {His} answering machine says that {he} is in a meeting."),
    StayAway, Attitude(-1), Happiness(-1, 1)},
{103, "Under The Influence", InPose(234), Says(
    "{name} has turned up drunk and is in no condition to perform!",
    "{name} has turned up drunk and is in no condition to perform! {He} had a long argument with the ring post, and lost.",
    "{name} has turned up drunk and is in no condition to perform! {He} wanted to fight both referees. There was one.",
    "{name} has turned up drunk and is in no condition to perform! Tonight's pay will go to whoever cleans the corridor."),
    Health(0), Attitude(-1), Happiness(-1, 1)},
{104, "Over The Hill", Says(
    "{name} resents being forced to train at the age of {age}!",
    "{name} has forgotten more than the trainer ever knew, and resents being forced to train at the age of {age}!",
    "{name} has asked the gym for an armchair, and resents being forced to train at the age of {age}!"),
    Attitude(-1, 0), Happiness(-1)},
{105, "No Pain", "No Gain", GetHurtInTraining,
    Says(If(IsAwayForWeeks),
        "{name} injured {his} {injury} while training and will be resting up for the next {weeks} weeks.",
        "{name} injured {his} {injury} while training and will be resting up for the next {weeks} weeks. The weight is unhurt."),
    Says("{name} injured {his} {injury} while training and will be resting up until next week.",
        "{name} injured {his} {injury} while training and will be resting up until next week. {He} was only putting the weight back.")},
{106, "Backstage Brawl", With(Relation::RealEnemy), BruiseBoth, Says(
    "A fight erupted backstage between {name} and {other}, leaving them both bruised.",
    "A fight erupted backstage between {name} and {other}, leaving them both bruised. Nobody had sold a ticket.",
    "A fight erupted backstage between {name} and {other}, leaving them both bruised. Four people separated them, and two of those still quarrel."),
    Health(0), Attitude(-1), Happiness(-1)},
{107, "Flubreel", Says(
    "{name}'s botched spot from last week's show has been ridiculed in an online video!",
    "{name}'s botched spot from last week's show has been ridiculed in an online video! It has more viewers than the show."),
    Popularity(-1), Happiness(-1)},
{108, "Talks Too Much", Says(
    "{name} was overheard calling spots in last week's match and has been mocked in an online video!",
    "{name} was overheard calling spots in last week's match and has been mocked in an online video! It comes with subtitles."),
    Popularity(-1), Happiness(-1)},
{109, "Off The Boil", With(Relation::Enemy), Says(
    "{name}'s feud with {other} seems to have lost momentum and is no longer over with the fans.",
    "{name}'s feud with {other} seems to have lost momentum and is no longer over with the fans. During their last quarrel somebody asked for the time.",
    "{name}'s feud with {other} seems to have lost momentum and is no longer over with the fans. They were seen under one umbrella."),
    EndFeud, Popularity(-1, 0), Happiness(-1, 0)},

};
