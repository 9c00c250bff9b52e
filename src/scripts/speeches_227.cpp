/*
 * Holds the ring speeches numbered 227 to 237: opponents compare themselves, a champion is
 * challenged or complains, a wrestler turns good or bad, and friends fall out. The functions at
 * the top answer questions about the Talk, such as how long A1 has been unbeaten or how many stand
 * against him, and the table uses them as conditions and as sources of words. Conditions pick
 * between rows with the same purpose, so a scene keeps its course while its wording follows the
 * wrestlers. SpareTitle is the one function here that writes to the game, and it runs at the end
 * of its scene.
 */
#include "career/records.h"
#include "characters/relationships.h"
#include "promos/script.h"
#include "promos/turns.h"

namespace {

/// What both a challenger and a champion may hear.
constexpr const char* toBadAttitude[] = {"This is why people say you have a bad attitude.", "I'll teach you respect until you say thank you!"};
// The two entries are the two halves of one speech: entry 0 breaks off in the middle of a
// sentence, and entry 1 finishes it. Whoever uses them must pass both, in this order. Scenes 227
// and 228 do so in A1's reply, on the row for Boast::Older, so a change of wording here shows in
// both scenes and has to suit a champion as well as a challenger. The array is constexpr and
// points to literals, so it is ready before the table below is built and lasts as long as the
// program.
constexpr const char* toYouth[] = {"I've heard it all before, from people as young", "as you. Nothing replaces experience. They tried."};

// ---- Victories and titles ----

/// Only the player's own weeks are counted.
int WeeksUnbeaten(const Talk& talk) { return InWrestlersCareer(talk) && talk.Char(A1) == talk.game.gamChar ? FindStreak(talk.game) : 0; }
// One week isn't a streak: the line it guards says 'for the past {*number} weeks', which needs at
// least 2. With 3 unbeaten weeks the condition holds and the line says 3. With 1 or 0 it fails,
// and the Else row speaks of 'a long time' without a number. That row also serves when A1 isn't
// the player, or when this isn't a wrestler's career, because WeeksUnbeaten then gives 0. The word
// takes its number from WeeksUnbeaten too, so a change to how weeks are counted reaches both the
// choice of row and the figure spoken.
bool HasStreak(const Talk& talk) { return WeeksUnbeaten(talk) > 1; }

// Takes one off the number of wrestlers in the match, for the one who speaks. With 4 in the ring
// it gives 3. It goes by heads alone and doesn't ask about teams, so a partner would be counted
// among the others as well. Others and DefendsAgainstSeveral both build on it, which keeps the
// number in the champion's complaint equal to the number that was tested. Anyone who changes what
// counts as an opponent should do it here and not in one of the two.
int CountOthers(const Talk& talk) { return talk.game.no_wrestlers - 1; }
// Makes the words for {*others} in the title defence, the number together with its noun, so that
// the row can say 'against {*others}!' without caring about singular and plural. With 3 wrestlers
// CountOthers gives 2 and the text is '2 others'; with 2 wrestlers it is '1 other'. Any count but
// 1 takes the plural, 0 included. The singular matters although DefendsAgainstSeveral asks for
// more than one, since this function doesn't test that itself. The space is part of the ending, so
// the row must not add a second noun.
std::string Others(const Talk& talk) { return std::to_string(CountOthers(talk)) + (CountOthers(talk) == 1 ? " other" : " others"); }
// Both halves of the complaint have to be true: A1 holds a title, and more than one wrestler is
// out to take it. A plain match of two gives CountOthers 1 and fails, for there is nothing unfair
// about it; three wrestlers give 2 and pass, as long as A1 is a champion. The title is tested for
// A1 because he speaks the whole scene, unlike the non-title match after it, where A2 is the
// champion and the condition names A2 instead. Swapping the roles in a scene means changing this
// argument, too.
bool DefendsAgainstSeveral(const Talk& talk) { return IsChampion<A1>(talk) && CountOthers(talk) > 1; }

// Makes true what A2 announces in the non-title match, that his title stays out of it. The Talk is
// const, but the game it refers to is not, so an effect can write through it. Whatever reward the
// match had before is overwritten, without a test and without a copy to restore it from. That is
// why it stands in the End row of scene 233 alone and not among the functions used as conditions:
// those may be asked at any time, and asking must not change the match.
void SpareTitle(const Talk& talk) { talk.game.matchReward = Reward::NonTitle; }

// ---- Friends ----

/// He died, or left the business.
bool IsGone(const Talk& talk) { return HasOther(talk) && talk[Other].charFed == Fed::Legends; }

}  // namespace

// In scenes 227 and 228 the first boast that holds decides the row: with both Popularity and Skill
// true, Popularity is heard. The bare Else at the foot of each chain keeps the speaker from
// falling silent. Where a chain opens a scene or changes the speaker, its rows name the pair
// themselves, since any one of them may be picked. In scene 237 IsGone must come before HasOther,
// because it implies it; the other way round, the words for a lost friend would never be reached.
// The quarrel there sits in End, once for all wordings.
const Scenes speeches227{

// Tale of the tape
{227, {
    {A2, A1, Angry, Point, "Who allowed this match, {A1}? You'd be", "out of your depth in a puddle!", Yay(Speaker), FeudForBooker},

    {If(Boasts<Stat::Popularity>), Angry, "I'm the bigger star. The fans feed me with their", "energy. You have to bring sandwiches.", Cheer(Speaker)},
    {Else, If(Boasts<Stat::Strength>), Angry, "I'm stronger than you. Anybody can see it.", "I'll bounce you round here like a bad cheque!", Cheer(Speaker)},
    {Else, If(Boasts<Stat::Skill>), Angry, "I know holds that you can't even spell. I'll tie", "you in knots until you tap for scissors.", Cheer(Speaker)},
    {Else, If(Boasts<Stat::Agility>), Angry, "I'm so quick, you'll swear there are two of me.", "You'll ask the referee which one to hit.", Cheer(Speaker)},
    {Else, If(Boasts<Stat::Stamina>), Angry, "You'll be out of breath before I've warmed up.", "I heard you on your way in. It's downhill.", Cheer(Speaker)},
    {Else, If(Boasts<Stat::Toughness>), Angry, "I'm tougher than you. Tonight I walk out of", "here, and you crawl. Mind the chewing gum!", Cheer(Speaker)},
    {Else, If(Boasts<Stat::Attitude>), Angry, "You haven't got the right attitude for this.", "I'll give you a lesson. It starts with a bell.", Cheer(Speaker)},
    {Else, If(Boasts<Boast::Older>), Angry, "I've wrestled for longer than you've lived.", "Experience can't be taught. But you can feel it.", Cheer(Speaker)},
    {Else, If(Boasts<Boast::Younger>), Angry, "I'm in my prime, and you're a rerun of yours.", "They show you late, when nobody's watching.", Cheer(Speaker)},
    {Else, If(Boasts<Boast::Taller>), Angry, "I'm bigger in every way. I'll swat you like a", "fly, with the magazine that has me on it.", Cheer(Speaker)},
    {Else, Angry, "On paper you're the better one. But I have", "that special something. It just isn't on paper.", Cheer(Speaker)},

    {If(Boasts<Stat::Popularity>), A1, A2, Angry, "You're not as popular as I am. The fans' support", "is all I need. Yours would fit in a lift.", Excite(Speaker)},
    {Else, If(Boasts<Stat::Strength>), A1, A2, Angry, "All that matters is that I'm the strong one.", "I'll fold you up and post you home!", Excite(Speaker)},
    {Else, If(Boasts<Stat::Skill>), A1, A2, Angry, "This is a wrestling match, and I can wrestle.", "I'll tie a bow in you. You can be a present.", Excite(Speaker)},
    {Else, If(Boasts<Stat::Agility>), A1, A2, Angry, "You can't hit what you can't catch. I'll run", "rings round you. This one is square anyway.", Excite(Speaker)},
    {Else, If(Boasts<Stat::Stamina>), A1, A2, Angry, "A match is a marathon, and you lack the stamina.", "You nearly didn't finish that sentence.", Excite(Speaker)},
    {Else, If(Boasts<Stat::Toughness>), A1, A2, Angry, "I'm the better fighter, and you're not tough.", "If you want to leave in one piece, leave now!", Excite(Speaker)},
    {Else, If(Boasts<Stat::Attitude>), A1, A2, Angry, toBadAttitude[0], toBadAttitude[1], Excite(Speaker)},
    {Else, If(Boasts<Boast::Older>), A1, A2, Angry, toYouth[0], toYouth[1], Excite(Speaker)},
    {Else, If(Boasts<Boast::Younger>), A1, A2, Angry, "How long have you used that line, {A2}?", "I'm the future. You're history, and I skipped it.", Excite(Speaker)},
    {Else, If(Boasts<Boast::Taller>), A1, A2, Angry, "You're smaller than I am. The bigger they are,", "the harder they fall. I'll fall on you!", Excite(Speaker)},
    {Else, A1, A2, Angry, "On paper you're the better one. But I have", "that special something. It just isn't on paper.", Excite(Speaker)},
}},

// Weak champion
{228, {
    {If(Boasts<Stat::Popularity>), A2, A1, Angry, Point, "{A1}, a title belongs to a star. When", "you come out, the hall goes out for a drink.", Cheer(Speaker), FeudForBooker},
    {Else, If(Boasts<Stat::Strength>), A2, A1, Angry, Point, "{A1}, you're too weak for that title. Give", "it to somebody who can lift it without a friend.", Cheer(Speaker), FeudForBooker},
    {Else, If(Boasts<Stat::Skill>), A2, A1, Angry, Point, "{A1}, the so-called champion! You haven't", "got one decent match in you. Not even a short one.", Cheer(Speaker), FeudForBooker},
    {Else, If(Boasts<Stat::Agility>), A2, A1, Angry, Point, "{A1}, you move like a wardrobe. A title", "is for athletes, not for furniture.", Cheer(Speaker), FeudForBooker},
    {Else, If(Boasts<Stat::Stamina>), A2, A1, Angry, Point, "{A1}, you're not fit to hold that title.", "A champion goes the distance. You take a cab.", Cheer(Speaker), FeudForBooker},
    {Else, If(Boasts<Stat::Toughness>), A2, A1, Angry, Point, "{A1}, you're not tough enough for gold.", "It belongs to a fighter, not to a collector.", Cheer(Speaker), FeudForBooker},
    {Else, If(Boasts<Stat::Attitude>), A2, A1, Angry, Point, "What an attitude! A title is for somebody", "who respects this business, not its buffet.", Cheer(Speaker), FeudForBooker},
    {Else, If(Boasts<Boast::Older>), A2, A1, Angry, Point, "{A1}, you're too young for the duty. You", "think a belt is there to hold up your trousers.", Cheer(Speaker), FeudForBooker},
    {Else, If(Boasts<Boast::Younger>), A2, A1, Angry, Point, "{A1}, you've had your day. Pass the torch,", "and stop reading your old reviews by it!", Cheer(Speaker), FeudForBooker},
    {Else, If(Boasts<Boast::Taller>), A2, A1, Angry, Point, "{A1}, a champion must be larger than life.", "You're not even larger than me.", Cheer(Speaker), FeudForBooker},
    {Else, A2, A1, Angry, Point, "{A1}, you don't deserve that title. It's", "time for somebody like me. I'm a lot like me.", Cheer(Speaker), FeudForBooker},

    {If(Boasts<Stat::Popularity>), A1, A2, Angry, "I'm the people's champion. I need no other", "diploma. Listen: mine can even sing.", Excite(Speaker), Needs(IsChampion<A1>)},
    {Else, If(Boasts<Stat::Strength>), A1, A2, Angry, "You aren't strong enough to carry this title.", "You need both hands for the microphone!", Excite(Speaker), Needs(IsChampion<A1>)},
    {Else, If(Boasts<Stat::Skill>), A1, A2, Angry, "I'm the better wrestler. In a ring that's all", "that matters. You can talk in the car park.", Excite(Speaker), Needs(IsChampion<A1>)},
    {Else, If(Boasts<Stat::Agility>), A1, A2, Angry, "I'm a champion who flies. I've put the bar", "so high, you could walk under it in a hat.", Excite(Speaker), Needs(IsChampion<A1>)},
    {Else, If(Boasts<Stat::Stamina>), A1, A2, Angry, "Wrestling is a marathon. That's why I hold", "the gold, and you hold your side.", Excite(Speaker), Needs(IsChampion<A1>)},
    {Else, If(Boasts<Stat::Toughness>), A1, A2, Angry, "The best fighter keeps the gold. You'll be", "lucky if you keep your pulse.", Excite(Speaker), Needs(IsChampion<A1>)},
    {Else, If(Boasts<Stat::Attitude>), A1, A2, Angry, toBadAttitude[0], toBadAttitude[1], Excite(Speaker), Needs(IsChampion<A1>)},
    {Else, If(Boasts<Boast::Older>), A1, A2, Angry, toYouth[0], toYouth[1], Excite(Speaker), Needs(IsChampion<A1>)},
    {Else, If(Boasts<Boast::Younger>), A1, A2, Angry, "A new generation replaces the old-timers. I get", "the belt, and you get a watch and a cake!", Excite(Speaker), Needs(IsChampion<A1>)},
    {Else, If(Boasts<Boast::Taller>), A1, A2, Angry, "This belt fits me. Round your waist it would", "go on for three volumes, like a saga.", Excite(Speaker), Needs(IsChampion<A1>)},
    {Else, A1, A2, Angry, "I'm no 'paper' champion! What I've achieved", "can't be measured. You'd need a longer tape.", Excite(Speaker), Needs(IsChampion<A1>)},
}},

// Face turn
{229, {
    {A1, Docile, ScratchHead, "I have to get something off my chest.", "It's been there since I last won fairly.", Murmur},
    {Neutral, "I've been a jerk lately. I know it, because", "my own mother booed. She'd paid for the seat.", YesChant(Speaker), TurnFace(A1)},
    {Docile, Point, "A wrestler is nothing without your support.", "I tried it. You hear every single bone.", Cheer(Speaker)},
    {Docile, "With your help I'll be a better wrestler.", "The bar is low. I left it there myself.", Applaud(Speaker)},
    {A2, A1, Angry, "That speech changed my life: it's shorter now.", "Only the ring counts. So get on with it!", Excite(Speaker)},
}},

// Heel turn
{230, {
    {A1, If(EveryOtherTime), Angry, "Will you be quiet? I'm trying to be", "unpleasant here, and it takes concentration!", Murmur},
    {Else, Angry, "Quiet! I said quiet! I'll wait.", "You'll have to breathe in some time.", Murmur},
    {A1, If(EveryOtherTime), Angry, Point, "I've waved at you until my arm hurt, and what", "did it get me? More people to wave at!", Boo, TurnHeel(A1)},
    {Else, Angry, Point, "I've signed your shirts and patted your dogs.", "I'm done with it! One of them bit me.", Boo, TurnHeel(A1)},
    {A1, If(EveryOtherTime), Angry, "Like me or don't. That goes for the locker", "room, too! I bring my own towel anyway.", RubbishChant},
    {Else, Angry, "I don't care who likes me out there, or back", "there. My mirror has never said a bad word.", RubbishChant},
    {A1, If(EveryOtherTime), Angry, "I'm going to the top, whatever it takes.", "Whoever is in my way had better be insured!", Groan},
    {Else, Angry, "From now on I win, whatever it costs. Stand in", "my way, and it will be charged to you!", Groan},
}},

// Undefeated streak
{231, {
    {If(HasStreak), A1, Gesture(187), "Undefeated for the past {*number} weeks! I'm so", "bored that I've learned the referee's name.", Murmur},
    {Else, A1, Gesture(187), "Undefeated for a long time now! I'm so", "bored that I've learned the referee's name.", Murmur},
    {"Nobody at {A1.fed} can challenge me.", "I told them to come in pairs. They declined.", Cheer(Speaker)},
    {A2, A1, Angry, Point, "Be careful what you wish for, {A1}!", "I'll end your streak. I've ended all of mine.", Excite},
}, {.words = {{"number", [](const Talk& talk) { return std::to_string(WeeksUnbeaten(talk)); }}}}},

// Unfair title defence
{232, {
    {A1, Angry, "I have to defend my title against {*others}!", "It's a title match, not a summer sale.", Yay(Speaker), Needs(DefendsAgainstSeveral)},
    {Angry, "It's a conspiracy! The office wants my belt.", "I've caught them measuring their own waists.", RubbishChant(Speaker)},
    {Angry, "But I've never backed down from a challenge.", "It's only one more hurdle, with more legs.", Excite},
}, {.words = {{"others", Others}}}},

// Non-title match
{233, {
    {A2, A1, Offer, "Are you excited, {A1}? You share the", "ring with a champion! Remember to breathe.", Yay(Speaker), Needs(IsChampion<A2>)},
    {Point, "You don't belong in here with me, so my title", "stays out of it. Bad matches upset it.", Cheer(Speaker), RiskTurn(A2, A1)},
    {"Think of yourself as my sparring partner. You", "get experience, and I get a little exercise.", RubbishChant(Speaker)},
    {A1, A2, Angry, Point, "Don't patronise me, {A2}! You're so", "scared for your title that you've glued it on.", Laugh(Speaker), Enemies(A2, A1)},
    End(SpareTitle),
}},

// Stolen friendship
{234, {
    {If(HasOther), A2, A1, Angry, Point, "{other} was my friend long before you", "came sniffing around, {A1}! We have mugs.", Yay(Speaker), RiskTurn(A2, A1)},
    {Else, A2, A1, Angry, Point, "I had a friend long before you came sniffing", "around, {A1}! We have mugs.", Yay(Speaker), RiskTurn(A2, A1)},
    {Angry, "Get friends of your own, and stay out of my", "business! It took me years to find one.", Cheer(Speaker), Enemies(A2, A1)},
    {A1, A2, Angry, PointAt, "Look at {A2.him}! So insecure that {A2.he} can't", "bear to lose one friend. There was only one.", Laugh(Speaker)},
    {If(HasOther), Angry, "{other} has joined the winning team. You", "aren't on it. You're who it wins against!", Excite(Speaker)},
    {Else, Angry, "Your friend has joined the winning team. You", "aren't on it. You're who it wins against!", Excite(Speaker)},
}, {.other = BookedOr<FriendOf(A2), FriendOf(A1)>}},

// Three's a crowd
{235, {
    {If(HasOther), A2, A1, Angry, "Tell me, {A1}: why do you hang around", "with {other}? {other.He} laughs at your jokes!", Yay(Speaker), Enemies(A2, Other)},
    {Else, A2, A1, Angry, "Tell me, {A1}: why do you hang around", "with other people? I kept the whole week free!", Yay(Speaker)},
    {Angry, "I thought I was the only friend you needed.", "You plot behind my back! I turn round a lot.", Murmur},
    {A1, A2, Angry, "Grow up, {A2}! You're having a tantrum", "in front of people who paid for wrestling.", Laugh(Speaker)},
    {Neutral, "I value our friendship. But nobody tells me who", "I may work with. That's what we have a booker for.", Yay(Speaker)},
    {A2, A1, Angry, Point, "Then I'll put you in hospital, and we'll see how", "many friends visit. I know the hours.", Excite(Speaker), RiskTurn(A2, A1), Enemies(A2, A1)},
}, {.other = BookedOr<FriendOf(A1), EnemyOf(A2)>}},

// Enemy by association
{236, {
    {A2, A1, Angry, Point, "Be careful who you're seen with, {A1}!", "Bad company rubs off, and it doesn't wash out.", Yay(Speaker)},
    {If(HasOther), Angry, "{other} is a liar and a cheat, and so is", "everybody who still takes {other.his} calls.", Cheer(Speaker), RiskTurn(A2, A1)},
    {Else, Angry, "Your friends are liars and cheats, and so is", "everybody who still takes their calls.", Cheer(Speaker), RiskTurn(A2, A1)},
    {If(HasOther), Angry, "I can't get at {other.him} tonight. So I'll hurt", "somebody close to {other.him}. You're standing close.", Excite(Speaker), Enemies(A2, A1)},
    {Else, Angry, "I can't get at them tonight. So I'll hurt", "somebody close to them. You're standing close.", Excite(Speaker), Enemies(A2, A1)},
}, {.other = BookedOr<FriendOf(A1), EnemyOf(A2)>}},

// The avenger
{237, {
    {A2, A1, Angry, Point, "If you hurt my friends, {A1}, you answer", "to me! I hate buying get-well cards.", Yay(Speaker), RiskTurn(A2, A1)},
    {If(IsGone), Angry, "{other} was a good friend of mine. I haven't", "forgotten what you did to {other.him}. I never will.", Cheer(Speaker)},
    {Else, If(HasOther), Angry, "{other} is a friend of mine. I don't like", "what you did to {other.him}. {other.He} whistles when {other.he} talks.", Cheer(Speaker)},
    {Else, Angry, "A good friend of mine lives on soup because", "of what you did. And I'm the one who cooks!", Cheer(Speaker)},
    {If(IsGone), A1, A2, Angry, Point, "{other} got what was coming, in a fair fight.", "There's plenty left for you.", Excite(Speaker)},
    {Else, If(HasOther), A1, A2, Angry, Point, "{other} got what was coming to {other.him}, and", "there's plenty left. I always make too much!", Excite(Speaker)},
    {Else, A1, A2, Angry, Point, "Your friend got what was coming, and there's", "plenty left for you. I always make too much!", Excite(Speaker)},
    End(Enemies(A2, A1)),
}, {.other = BookedOr<EnemyOf(A1), FriendOf(A2)>}},

};
