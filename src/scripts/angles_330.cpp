/*
 * Holds the speeches 330 to 350: boasts, disputed wins, bets, moves between houses, and scenes
 * that break off a match. Its functions fall into two groups. Some make words for the text from
 * the state of the game, such as a belt, a champion, a weapon or a date, and run without changing
 * it; the others are consequences that end the match, book a contest, move a person or send
 * somebody after a prop. Where a word and a consequence speak of the same thing, they read it from
 * the same place, so that what is said is what happens.
 */
#include <algorithm>
#include <cctype>

#include "arena/prop_kinds.h"
#include "career/booking/booking.h"
#include "career/career.h"
#include "career/dates.h"
#include "career/records.h"
#include "career/titles.h"
#include "characters/names.h"
#include "characters/relationships.h"
#include "characters/transfers.h"
#include "match/match_end.h"
#include "match/officials/legal_men.h"
#include "promos/fallings_out.h"
#include "promos/rematches.h"
#include "promos/script.h"

namespace {

/// Nothing that the end of the match begins is heard any more.
void GiveUp(const Talk& talk) {
    // Loser and kind of win are filled in before EndMatch is called, so that it finds them. Giving
    // up counts as a pinfall for A2, whose slot is passed as the winner.
    talk.game.matchLoser = talk.Slot(A1);
    talk.game.matchWinStyle = WinStyle::Pinfall;
    EndMatch(talk.game, talk.Slot(A2));
    // Has to come after EndMatch: cleared earlier, the number could be set again by whatever
    // speech the end brings.
    talk.game.matchPromo = 0;
}

/// Who does not go on in the dark has lost. A booker's show is over, and nobody has.
void CallOff(const Talk& talk) {
    // Follows a no in scene 350, when the lights are out. Who pays for it depends on whether the
    // player books the show.
    GameState& game = talk.game;
    if (Books(game)) {
        // Slot 0 stands for no winner, and no loser is entered. Today's show is struck from the
        // schedule as well.
        EndMatch(game, 0);
        game.gamSchedule[game.gamDate] = Show::None;
        return;
    }
    // A1 refused to go on, so he loses. The win goes to Opponent and not to A2, who in this scene
    // only asks the question and announces the forfeit.
    game.matchLoser = talk.Slot(A1);
    EndMatch(game, talk.Slot(Opponent));
}

/// The hall stays as long as after any other match.
void FallSilent(const Talk& talk) { talk.game.matchPromo = 0; }

// The speaker of scene 344 leaves the match for good. GoHome and StayAway are used here as plain
// calls, since the steps between them have to run in a fixed place.
void WalkOut(const Talk& talk) {
    GameState& game = talk.game;
    PlayerRecord& body = game.players[talk.Slot(Speaker)];
    GoHome(talk);
    // Set here because he leaves of his own will and nobody has pinned him.
    game.matchWinStyle = WinStyle::Disqualification;
    // In a tag match one of each team is the legal one. If that is the man who is leaving, his
    // team would be represented by somebody on his way out, so another is looked for at once. If
    // his partner is legal, nothing has to change.
    if (game.matchTeams == Teams::Tag && game.teams[body.pTeam].teamLegal == body.id) GetNewLegal(game, body, 0);
    StayAway(talk);
}

// ---- Titles and runs ----

std::string Belt(const Talk& talk, Who ofHouse, int title) { return talk.game.feds[talk[ofHouse].House()].fedBeltName[std::clamp(title, 0, 2)]; }
// The reward number serves as the title number just as it is, and Belt holds it between 0 and 2: a
// 5 would read as 2. The belt is one of A2's house, because it is A2 who feels robbed of it.
std::string BeltAtStake(const Talk& talk) { return Belt(talk, A2, talk.game.matchReward); }
// Scene 335 presupposes that A2 holds a title. A number below 0 would be read as belt 0 and name a
// title that he does not have.
std::string BeltOfLoser(const Talk& talk) { return Belt(talk, A2, TitleHolder(talk.game, talk.Char(A2))); }
std::string WorldBelt(const Talk& talk) { return Belt(talk, A1, Title::World); }
/// He may have fought in this very match.
const CharacterRecord& WorldChampion(const Talk& talk) { return talk.game.characters[talk.game.feds[talk[A1].House()].fedChamp[Title::World]]; }
// Looked up anew each time the word is needed, from the house of A1, so it names whoever holds the
// world title at that moment.
std::string NameOfChampion(const Talk& talk) { return WorldChampion(talk).charName; }
// Gives only the bare word. Scene 331 adds the 's itself, which fits both forms.
std::string HeOfChampion(const Talk& talk) { return ForGender(WorldChampion(talk), "he", "she"); }
// The boast in scene 331 makes an enemy of the champion and may bring a match with him on the next
// date. It presupposes that A1 is not the champion himself, or he would be set against his own
// person.
void ChallengeChampion(const Talk& talk) {
    const int champion = WorldChampion(talk).id;
    BecomeEnemies(talk.game, talk.Char(A1), champion, 0);
    RiskMatch(talk.game, talk.Char(A1), champion, talk.game.gamNextDate, 1);
}

// The streak does not yet include tonight. After a win it is one more: a streak of 7 is spoken of
// as 8 in scene 334.
std::string WeeksWithThis(const Talk& talk) { return std::to_string(FindStreak(talk.game) + 1); }
// In scene 336 tonight's match has ended the run, so the same 7 stays 7.
std::string WeeksBefore(const Talk& talk) { return std::to_string(FindStreak(talk.game)); }
// Everybody in the match but the winner: with 8 wrestlers he has beaten 7.
std::string Beaten(const Talk& talk) { return std::to_string(talk.game.no_wrestlers - 1); }

// ---- What he was hit with. He goes and fetches it ----

PlayerRecord& Loser(const Talk& talk) { return talk.game.players[talk.Slot(A2)]; }

// Works on its own copy, so the names in the tables of kinds keep their capitals. The cast to
// unsigned char is needed because tolower is undefined for negative values, which a plain char may
// hold. Every letter is made small, not just the first: Big Box would become big box.
std::string InSentence(std::string name) {
    for (char& letter : name) letter = static_cast<char>(std::tolower(static_cast<unsigned char>(letter)));
    return name;
}
// Takes two steps: the loser remembers which weapon in the hall hit him, and that weapon knows its
// kind, which has the name. Only for a loser who was hit with one.
std::string WeaponOf(const Talk& talk) { return InSentence(weaponKinds[talk.game.weapons[Loser(talk).pWeaponVictim].weapType].weapName); }
std::string ItemOf(const Talk& talk) { return InSentence(itemKinds[talk.game.items[Loser(talk).pItemVictim].iType].iName); }

// Scene 337 names this in its first row and again in its End, so the errand is set once more when
// the talking is over, in case something has replaced it meanwhile.
void FetchWeapon(const Talk& talk) {
    Loser(talk).pAgenda = Agenda::FetchWeapon;
    // One field holds both sorts of prop. Weapons are counted from PickUp::Weapons upwards, items
    // from 0: weapon 3 is PickUp::Weapons + 3, item 3 is simply 3. Without the shift he would go
    // for an item of the same number.
    Loser(talk).pPickUp = PickUp::Weapons + Loser(talk).pWeaponVictim;
}
// The same errand for scene 338. Items need no shift, but the agenda must say that it is an item.
void FetchItem(const Talk& talk) {
    Loser(talk).pAgenda = Agenda::FetchItem;
    Loser(talk).pPickUp = Loser(talk).pItemVictim;
}

// ---- From house to house ----

std::string NameOfPlayersHouse(const Talk& talk) { return talk.game.feds[PlayersHouse(talk.game)].fedName; }
// In scene 348 this waits for the End, because the first line still speaks of {A2.fed} as the
// house he has left; moved earlier, he would already belong to the new one. In 349 it can stand in
// the row of the yes, which names only {*house}.
void JoinPlayersHouse(const Talk& talk) { MoveChar(talk.game, talk.Char(A2), PlayersHouse(talk.game)); }

// Used for the word {*date} and for the booking alike, so scene 343 announces the very day that
// BookContest fills: from date 20 it is 24.
int DayOfContest(const GameState& game) { return game.gamDate + 4; }
std::string DateOfContest(const Talk& talk) { return DescribeDate(talk.game, DayOfContest(talk.game), -1); }

void BookContest(const Talk& talk) {
    GameState& game = talk.game;
    if (game.gamMode == Career::None) return;
    // Replaces whatever show was planned for that day, unlike AcceptChallenge, which leaves a
    // planned one alone.
    game.gamSchedule[DayOfContest(game)] = Show::InterPromotional;
    // A house goes in as a negative number, to tell it from a person: house 3 is passed as -3,
    // while character 3 would be 3.
    BookOpponent(game, DayOfContest(game), -talk[A2].House());
}
// A refused contest moves one point of popularity from the house of A1 to that of A2, so the sum
// of both stays the same.
void WinByDefault(const Talk& talk) {
    talk.game.feds[talk[A1].House()].fedPop -= 1;
    talk.game.feds[talk[A2].House()].fedPop += 1;
}

}  // namespace

// A row with an If and no Else begins a new choice. Scene 347 thus has two chains of three: one
// opening line is heard, then one threat. The last row of each chain has only Else, so something
// is always said. Consequences in a row belong to that wording and are repeated in each
// alternative, while those in End hold for all of them. In 345 and 350 only one of the two answers
// ends the match: the yes in the first, the no in the second.
const Scenes angles330{

// The referee has been hit, and stays
{330, {
    {A2, A1, Angry, Beckon, "Hit me again, {A1}, and you'll lose!", "I have the last word here, and it's 'three'.", Excite, BlameA1},
}},

// The best of them all
{331, {
    {A1, If(EveryOtherTime), Angry, Beckon, "The finest wrestler of {A1.fed} is me!", "I've just beaten it into {*many} people.", AnyLoud(Speaker), ChallengeChampion},
    {Else, Angry, Beckon, "I've beaten {*many} people tonight! I'm the", "finest wrestler of {A1.fed}.", AnyLoud(Speaker), ChallengeChampion},
    {If(EveryOtherTime), Neutral, "Then why is the {*belt} title not mine?", "It would go so well with my boots.", Anything(Speaker)},
    {Else, Neutral, "So why don't I hold the {*belt} title?", "I asked the others. They were all lying down.", Anything(Speaker)},
    {If(EveryOtherTime), Angry, "{*champion} could tell you: it's called fear.", "And {*he}'s right. I've seen myself train.", Excite},
    {Else, Angry, "{*champion} is afraid of me,", "and {*he}'s right! I frighten even myself.", Excite},
    End(FallSilent),
}, {.words = {{"many", Beaten}, {"belt", WorldBelt}, {"champion", NameOfChampion}, {"he", HeOfChampion}}}},

// He let him win
{332, {
    {A2, A1, If(EveryOtherTime), Angry, Point, "That win was a gift, {A1}! You looked so", "unhappy, and I had nothing else with me.", Murmur, RiskTurn(A2, A1), Enemies(A2, A1)},
    {Else, Angry, Point, "I let you win, {A1}! I felt sorry for you.", "My doctor says it'll pass.", Murmur, RiskTurn(A2, A1), Enemies(A2, A1)},
    {A2, If(EveryOtherTime), Angry, "If this sport were staged, somebody would have", "rewritten the winner by now!", Laugh},
    {Else, Angry, "People say wrestling is staged. If it", "were, they'd have picked a better winner!", Laugh},
    End(Rematch(A1, A2, 2)),
}},

// Not this champion
{333, {
    {A2, A1, Angry, Point, "You, {A1}, are the {*belt} champion?", "{A2.fed} should have kept looking!", Yay(Speaker), RiskTurn(A2, A1), Enemies(A2, A1)},
    {Angry, Point, "I'll protect the good name of this company", "from you! Somebody must, and I miss the belt.", Cheer(Speaker)},
    End(Enrage(Speaker, 1000), Rematch(A1, A2, 1)),
}, {.words = {{"belt", BeltAtStake}}}},

// The run goes on
{334, {
    {A1, If(EveryOtherTime), Gesture(187), "{*run} weeks, and nobody has beaten me yet!", "I have to practise my sad face at home.", Cheer(Speaker)},
    {Else, Gesture(187), "That makes {*run} weeks without a defeat!", "I've forgotten what the ceiling looks like.", Cheer(Speaker)},
    {A1, A2, If(EveryOtherTime), PointAt, "You couldn't stop me, {A2}, and there's no", "queue behind you. I'm staying up here!", Yay(Speaker)},
    {Else, PointAt, "Nobody can stop me, {A2}, and you least!", "I'm staying at the top. My mail comes here now.", Yay(Speaker)},
}, {.words = {{"run", WeeksWithThis}}}},

// He has beaten the champion, but not for the title
{335, {
    {A1, A2, If(EveryOtherTime), Angry, Point, "You're the {*belt} champion, and I beat you.", "So whose title is it? Take your time!", Cheer(Speaker), Enemies(A2, A1)},
    {Else, Angry, Point, "I've beaten the champion! So the {*belt}", "title is mine. Only the belt doesn't know yet.", Cheer(Speaker), Enemies(A2, A1)},
    {If(EveryOtherTime), Angry, PointAt, "I'm coming for it, {A2}. Don't get up!", "You had trouble with that tonight anyway.", Excite(Speaker)},
    {Else, Angry, PointAt, "I'll come for it, {A2}. Polish it well!", "I don't want to see your face in it.", Excite(Speaker)},
    End(Rematch(A1, A2, 1), Enrage(Speaker, 100)),
}, {.words = {{"belt", BeltOfLoser}}}},

// The run is over
{336, {
    {A2, A1, "{A1}, your {*run} unbeaten weeks are", "over. Everything has an end. Tonight it's me.", Cheer(Speaker), Enemies(A2, A1)},
    {Beckon, "Now I have a run of my own: one in a row!", "It will last. I haven't lost it once.", Yay(Speaker)},
    End(Rematch(A1, A2, 1)),
}, {.words = {{"run", WeeksBefore}}}},

// Beaten with a weapon
{337, {
    {A2, A1, If(EveryOtherTime), Angry, ThumbOut, "Well fought, {*weapon}! And you, {A1},", "what did you do all evening?", Laugh(Speaker), FetchWeapon, Enemies(A2, A1)},
    {Else, Angry, ThumbOut, "You only won with the {*weapon}, {A1}!", "Your part in it was the carrying.", Laugh(Speaker), FetchWeapon, Enemies(A2, A1)},
    {If(EveryOtherTime), Point, "It won't always be on your side. I'll have a", "word with it now, and then you'd better duck.", Yay(Speaker)},
    {Else, Point, "You won't always have such help. Look", "closely: I'm about to borrow it.", Yay(Speaker)},
    End(FetchWeapon, Rematch(A1, A2, 1)),
}, {.words = {{"weapon", WeaponOf}}}},

// Beaten by the furniture
{338, {
    {A2, A1, If(EveryOtherTime), Angry, ThumbOut, "Have you thanked the {*item}, {A1}?", "It did all the work, and nobody clapped for it.", Laugh(Speaker), FetchItem, Enemies(A2, A1)},
    {Else, Angry, ThumbOut, "It took the {*item} to beat me, {A1}!", "I lost to furniture. You stood next to it.", Laugh(Speaker), FetchItem, Enemies(A2, A1)},
    {If(EveryOtherTime), Point, "You needed it to win, and I need it now. Stand", "where you are: it's heavy, and I aim badly.", Excite(Speaker)},
    {Else, Point, "Without it you'd still be trying. Now you'll", "meet it yourself. Mind the corners!", Excite(Speaker)},
    End(FetchItem, Rematch(A1, A2, 1)),
}, {.words = {{"item", ItemOf}}}},

// He was paid to lose, and did
{339, {
    {A2, A1, Docile, "Thank you for the win, {A1}! Here's your", "{sum}. My win will last longer than that.", AnyLoud(Speaker), PlayerEarns, Happiness(A1, 1), Friends(A2, A1)},
}},

// He was to be paid for losing, and did not
{340, {
    {A2, A1, Angry, "Your pride has cost you {sum}, {A1}!", "I hope you two will be happy together.", AnyLoud(Speaker),
     Enemies(A2, A1), StandAlone, Enrage(Speaker, 100), Happiness(A1, -1), Rematch(A1, A2, 2)},
}},

// The bet is won
{341, {
    {A2, A1, Angry, Offer, "You've won the bet, {A1}. Here's {sum}!", "I'll take it back in small pieces. Of you.", AnyLoud(Speaker), PlayerEarns, Happiness(A1, 1), Enemies(A2, A1)},
}},

// The bet is lost
{342, {
    {A2, A1, Docile, "You didn't win, {A1}! I get {sum}.", "I'd have bet more, but I know your pay.", AnyLoud(Speaker), StandAlone, Enrage(Speaker, 100), PlayerPays, Happiness(A1, -1)},
}},

// House against house
{343, {
    {A2, A1, Angry, Point, "{A2.fed} challenges {A1.fed}!", "Bring your best. We'll bring whoever's awake.", Excite, AtOnce},
    {Angry, "The contest is in the {*date}.", "That leaves you a month to catch something.", Murmur, AtOnce},

    IfYes("Alright, we'll take on {A2.fed}!", Excite),
    {A2, A1, Angry, "Good! We'll beat you in your own hall, and", "then we'll complain about the food.", BookContest},
    End(RealEnemies(A2, A1)),

    IfNo("No. You're not welcome in this arena!", Boo),
    {A2, A1, Angry, Point, "Then {A2.fed} has won without a fight!", "That's how we like it best.", WinByDefault},
    End(RealEnemies(A2, A1)),
}, {.words = {{"date", DateOfContest}}}},

// Somebody has had enough
{344, {
    {A1, Angry, "That's enough. I quit! You can have the", "match. I never liked the ending.", Murmur},
    End(WalkOut),
}},

// The call to concede
{345, {
    {A2, A1, Angry, Point, "Give up, {A1}, while you can still", "pronounce it! I'm getting tired of winning.", Cheer(Speaker), AtOnce},

    IfYes("Alright! You win. I want to walk out of here.", Boo),
    {A2, A1, Neutral, "A wise choice! You keep your teeth,", "and I keep my evening free."},
    End(GiveUp),

    IfNo("This match isn't over. I'm only warming up!", Excite),
    {A2, A1, Angry, CutThroat, "Then I'll finish it. And you,", "in whichever order you like!", Enemies(A2, A1)},
}},

// He never beat the champion
{346, {
    {A2, A1, Angry, Point, "To be the best you must beat the best,", "{A1}! You beat the one next to me.", Yay(Speaker), RiskTurn(A2, A1), Enemies(A2, A1)},
    {Angry, Beckon, "You aren't the {*belt} champion until you've", "beaten me. Until then you're minding my belt.", Cheer(Speaker)},
    End(Enrage(Speaker, 1000), Rematch(A1, A2, 1)),
}, {.words = {{"belt", BeltAtStake}}}},

// Three seconds
{347, {
    {A2, A1, If(EveryThirdTime), Angry, Point, "You beat me for a count of three, {A1}!", "A soft egg takes sixty times as long.", Laugh, RiskTurn(A2, A1), Enemies(A2, A1)},
    {Else, If(EveryOtherTime), Angry, Point, "One, two, three, {A1}, and it was over!", "I've fought longer with a jar of pickles.", Laugh, RiskTurn(A2, A1), Enemies(A2, A1)},
    {Else, Angry, Point, "Three seconds, {A1}! That's how long you", "were better than me. I've had longer sneezes.", Laugh, RiskTurn(A2, A1), Enemies(A2, A1)},
    {If(EveryThirdTime), Angry, CutThroat, "One day I'll beat you for much longer. Bring", "a toothbrush: you'll be down there overnight.", Excite},
    {Else, If(EveryOtherTime), Angry, CutThroat, "When I beat you it'll last. They'll switch off", "the lights, and you'll still be losing.", Excite},
    {Else, Angry, CutThroat, "One day I'll show you a defeat that lasts!", "You'll have time to read a book in it.", Excite},
    End(Enrage(Speaker, 1000), Rematch(A1, A2, 1)),
}},

// He has changed houses
{348, {
    {A2, ThumbOut, "I've left {A2.fed}, and I only took", "what was mine: the talent.", Excite},
    {A2, CutThroat, "I belong to {*house} now. A new era", "begins, and it's called {A2}!", Cheer(Speaker)},
    End(JoinPlayersHouse),
}, {.words = {{"house", NameOfPlayersHouse}}}},

// He would like to change houses
{349, {
    {A2, ThumbOut, "I'm leaving {A2.fed}! They're giving", "a party for it. I wasn't invited.", Yay(Speaker)},
    {A2, A1, Docile, "Is there room for me at {*house}?", "I eat little, and I bring my own chair.", Cheer(Speaker)},

    IfYes("Of course. Welcome aboard!", Excite),
    {A2, A1, Docile, "Thank you! {*house} feels like home", "already. Who do I complain to?", JoinPlayersHouse, RealFriends(A2, A1), Enrage(Speaker, 0)},

    IfNo("No. Get out of our ring!", Boo),
    {A2, A1, Angry, CutThroat, "Then it's war! Next to {A2.fed}", "{*house} is a shed with a bell.", RealEnemies(A2, A1), Enrage(Speaker, 1000)},
}, {.words = {{"house", NameOfPlayersHouse}}}},

// The lights have gone out
{350, {
    {A2, A1, Angry, WaveOff, "Stop! The power's gone. {A1}, shall we", "go on? I can't see a thing. That's nothing new.", Murmur(Speaker), AtOnce},

    IfYes("Go on! I don't need light to win.", Excite),
    {A2, A1, Docile, "Carry on, then! But nobody cheats in the dark:", "I can't look away if I can't see."},

    IfNo("No. Call the match off!", Boo),
    {A2, Docile, ThumbOut, "{A1} forfeits the match! {A1.He}'s afraid of", "the dark, so please wave with your phones.", Laugh, Midway, CallOff},
}},

};
