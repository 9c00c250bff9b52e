/*
 * Holds the trainer's sentences, grouped into talks by occasion: the greeting, the verdict on a
 * drill and the advice that follows it. The functions in trainer.cpp pick a talk from the
 * trainee's state, take one of its sayings by the running wording and replace {name}, {stat} and
 * {number}. The tone of the talk goes to the speech along with the lines. A new sentence needs no
 * change in the code as long as it fits into the array.
 */
#pragma once

/// What the trainer has to say. {number} is the stat's new value or somebody's age.
/// With the longest name a line has about 50 letters.
namespace Trainer {

namespace Tone { enum : int { Displeased = 1, Neutral, Pleased }; }

// The two lines appear together on one page. A null first marks an empty slot; second is not
// tested, so a saying with a first line needs both.
struct Saying {
    const char *first = nullptr, *second = nullptr;
};
// Fill the sayings from the front: the choice is the wording modulo the number of filled slots, so
// a gap would let it land on a null line. The slots left out are null by themselves. With three
// sayings the wording 7 takes the second, 7 % 3 = 1.
struct Talk {
    int tone;
    Saying sayings[6];
};

// ---- When somebody comes in ----

inline constexpr Talk fresh{Tone::Pleased, {
    {"You're in good shape. We can go all out today!", "Where do we start, {name}?"},
    {"Good news: nothing hurts. We can change that.", "What comes first, {name}?"},
    {"You look ready to carry the building out.", "What do you want first, {name}?"},
    {"I had my coffee and you had your sleep.", "What do we start with, {name}?"},
    {"A full tank, a clean towel and no excuses!", "What's first, {name}?"},
    {"You were early today. I saw it and I liked it.", "What do we begin with, {name}?"}}};
// For a health from 50 up to and including 75, unless he is past his peak.
inline constexpr Talk halfFresh{Tone::Neutral, {
    {"A little light training won't do any harm.", "What will it be, {name}?"},
    {"Half of you is awake. We'll train that half.", "What do we work on, {name}?"},
    {"We'll go easy today. Easy for me, anyway.", "What would you like, {name}?"},
    {"There's room for something light before lunch.", "What needs work, {name}?"},
    {"Slowly today. The weights aren't going anywhere.", "What do you fancy, {name}?"}}};
// For a health from 25 to just below 50: enough for one drill, but not for a second, since one
// costs 25.
inline constexpr Talk weary{Tone::Displeased, {
    {"There isn't much fuel left in that tank.", "What are you after, {name}?"},
    {"You yawned at the door. The door yawned back.", "What are you hoping for, {name}?"},
    {"I've wrung out towels with more life in them.", "What's the plan, {name}?"},
    {"You came in holding on to the wall.", "What do you want here, {name}?"},
    {"One drill and you'll fall asleep in the car park.", "Is it worth it, {name}?"}}};
// Goes before the talks that depend on freshness, whether he has 30 or 100 health. {number} is his
// career age here, because a greeting passes no stat. TrainingEffects gives him no gain, as the
// first saying warns.
inline constexpr Talk pastPeak{Tone::Displeased, {
    {"At {number} you won't get any better in here.", "What else do you want, {name}?"},
    {"You're {number}. You invented half of these drills.", "What's left to learn, {name}?"},
    {"At {number} a drill takes more than it gives back.", "What did you have in mind, {name}?"},
    {"You're {number}, and your name is on that bench.", "What's left to prove, {name}?"}}};
// For a health below 25, checked before anything else. No menu follows: when the page is over he
// leaves the gym, so these lines must send him home and not ask what he wants.
inline constexpr Talk spent{Tone::Displeased, {
    {"Put that bag down, {name}!", "You're in no state to train. Rest until next week."},
    {"Not today, {name}!", "You lost to the door. Rest until next week."},
    {"Go home, {name}!", "Eat, sleep, eat again. I'll see you next week."},
    {"Easy now, {name}.", "The only thing you lift this week is a spoon."},
    {"Look at you, {name}!", "You can't train like that. Come back next week."}}};

// ---- After a drill ----

inline constexpr Talk better{Tone::Pleased, {
    {"Well done, {name}!", "Your {stat} has gone up to {number}%!"},
    {"Now that was work, {name}!", "Your {stat} rose to {number}%. So did my eyebrows."},
    {"That's the way, {name}!", "Your {stat} is at {number}% now. Write home about it."},
    {"I saw that, {name}!", "{number}% {stat}! I'll pretend that I taught you."},
    {"Look at you go, {name}!", "That makes {number}% {stat}. The bench wants a rest."}}};
// The meter reached 1125 or more, but the stat did not rise. That happens when the draws in Gain
// come to nothing, or when he is past his peak.
inline constexpr Talk noBetter{Tone::Neutral, {
    {"A good effort, {name}...", "But it didn't do much for your {stat}."},
    {"Honest work, {name}.", "Your {stat} wants to see more of it first."},
    {"Nice and steady, {name}.", "Your {stat} stayed just as steady."},
    {"Plenty of noise, {name}.", "Not much of it went into your {stat}."},
    {"You meant well, {name}.", "Your {stat} hasn't noticed yet."}}};
// The meter stayed below 1125, where Gain has nothing to give. {stat} can be used here, but
// {number} would be the unchanged value.
inline constexpr Talk hopeless{Tone::Displeased, {
    {"Was that a nap, {name}?", "Your {stat} won't get any better that way!"},
    {"I own livelier curtains, {name}!", "You'll never improve your {stat} like that!"},
    {"The clock won, {name}!", "Your {stat} wasn't even in the room."},
    {"Had we begun, {name}?", "Nobody ever gained {stat} by waiting."},
    {"My lunch fought harder, {name}!", "And it did more for my {stat}, too."}}};

// ---- What to do with the rest of the day ----

inline constexpr Talk enough{Tone::Displeased, {
    {"That's enough for one day.", "We'll pick it up again next week."},
    {"You're done. I can see it from here.", "We'll go on next week, once you find your legs."},
    {"Stop before I have to fetch the mop.", "There's always next week."},
    {"The floor is for standing on. Go home.", "Same time next week."}}};
// For a career other than the booker's, when the schedule has a show today.
inline constexpr Talk matchToday{Tone::Neutral, {
    {"Don't forget that you have a match today!", "We had better wrap it up."},
    {"There's a match today, and you're in it.", "Let's wrap this up."},
    {"Leave something for your opponent today.", "It's only polite. We had better stop."},
    {"They sold tickets to see you today.", "Let's finish before you are finished."}}};
// For the booker's people while tonight's show has segments left and the trainee has not worked
// yet. It is only a chance, so the sentences must not promise a match.
inline constexpr Talk mayBeCalled{Tone::Neutral, {
    {"You may still have to perform tonight.", "We had better wrap it up."},
    {"Tonight's card isn't full yet.", "Let's stop here, in case they call you."},
    {"Keep your boots on. The show isn't over.", "We had better leave it there."}}};
// For the booker's people with less than 50 health and a show in the next week. It goes before the
// talk about tonight, so that a tired man hears this one first.
inline constexpr Talk showNextWeek{Tone::Displeased, {
    {"You'll need your strength for next week's show.", "We had better leave it there."},
    {"Next week's crowd wants to see you standing.", "Let's wrap it up."},
    {"There's a show next week, and you should be at it.", "Save what is left of you."}}};
// What is left when no other advice fits. He still has at least 25 health here and the menu opens
// next, so the offer to go on holds.
inline constexpr Talk nothingElse{Tone::Pleased, {
    {"You have nothing else to do today.", "We can keep going, if you want to."},
    {"Nobody is waiting for you. I checked.", "We can go on, if you like."},
    {"The gym is ours until the cleaner comes.", "Shall we do another?"},
    {"Your diary is empty. So is the bench.", "We can keep going, if you want to."}}};

}  // namespace Trainer
