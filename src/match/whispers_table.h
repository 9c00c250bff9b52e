/*
 * Holds the lines that the functions in whispers.cpp choose from. Arrays are picked by a number
 * that is worked out there, so their size and order matter; pieces that begin or end with a space
 * are joined with a name. As inline constants they can be included in several files without being
 * defined twice.
 */
#pragma once

/// What is whispered in the ring. Each has to fit over a head.
namespace Says {

using Line = const char*;

// Who has the upper hand: about his own part, and about the other's
inline constexpr Line losing[3] = {"Let me back in it!", "Sell for me!", "You're too stiff!"};
// Indexed by the roll, 0 to 2, just like the losing lines; both arrays need three entries.
inline constexpr Line winning[3] = {"Assert yourself!", "Give me something to sell", "Show some offence!"};

// Roles
inline constexpr Line needsHeel = "I need to work with a heel", needsFace = "I need to work with a face";
inline constexpr Line playHeel = "Play the heel!", playFace = "Play the face!";

// The clock
inline constexpr Line lastMinute = "Make this minute count!", timeIsShort = "Time is against us", goHome = "Let's go home!";

// The style of the match
inline constexpr Line toneDown = "Tone down the violence!", tooHardcore = "This is too hardcore!";
// From worst to best, as Verdict divides the rating into five bands: a 5 gives "This is going
// okay". Verdict takes arrays of exactly five.
inline constexpr Line match[5] = {"This sucks!", "We can do better", "This is going okay", "This is good stuff!", "This is awesome!"};
// In the same order as the match lines and chosen by the same rating.
inline constexpr Line crowd[5] = {"Did they come to sleep?", "Tough crowd tonight", "They're warming up", "They're into this!", "I love this crowd!"};

// How they are
inline constexpr Line giveMeMinute = "Give me a minute", areYouAllRight = "Are you all right?";
// The first is only a beginning: OfInjury adds the injured part and an exclamation mark. The
// others are whole.
inline constexpr Line hurt = "I hurt my ", bleeding = "I'm bleeding!", spent = "I'm spent!", exhausted = "I'm exhausted!";
inline constexpr Line blind = "I can't see!", dizzy = "I feel dizzy";

// How they like each other
inline constexpr Line insult = "You're a disgrace!", hate = "I hate you!";

// Things
inline constexpr Line gotWeapon = "I've got ", needWeapon = "I need ", useWeapon = "Use ", loseWeapon = "Lose that thing!";
// These carry their article, while the weapon lines leave it to WithArticle.
inline constexpr Line gotItem = "I've got the ", needItem = "I need the ", getItem = "Get the ", putItemDown = "Put that down!";

// Places
inline constexpr Line offCage = "Get off the cage!", climbCage = "Climb the cage!", leaveRing = "Get out of the ring!", backInRing = "Get back in the ring!";
inline constexpr Line upTop = "Go up top!", tagOut = "Tag out!", getUp = "Get up!";

// The finish
inline constexpr Line youShouldWin = "You should win this", letMeWin = "Let me win this";
inline constexpr Line eliminateMe = "Eliminate me!", youHaveToGo = "You have to go!";
inline constexpr Line youNeedFall = "You need a fall", iNeedFall = "I need a fall";

// Anything
inline constexpr Line windUpFans = "Wind up the fans!", playToCrowd = "Play to the crowd!", seenSign = "Did you see that sign?";
inline constexpr Line followMe = "Follow my lead", leadMatch = "You lead the match", hearMe = "Can you hear me?", bumpReferee = "Bump the ref!";
// Draws 7 to 9 of OfAnything, less 7, pick one; a fourth joke needs a case there as well.
inline constexpr Line jokes[3] = {"Ever heard of a shower?", "Sorry, that was the beans", "My dentist is in row two"};
// The spaces belong to the pieces, as OfGuest puts the bare name between or before them.
inline constexpr Line isBackstage = " is backstage", whyIsHere = "Why is ", here = " here?";

}  // namespace Says
