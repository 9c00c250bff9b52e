/*
 * Holds the speeches 301 to 314, in which referees, beaten and winning wrestlers, deserters and
 * guests speak around the end of a match. Each scene is data: rows with a speaker, a mood, two
 * lines of text and the consequences, some under a condition. The small functions above the table
 * are handed to it by name, as conditions, as words for the text or as actions under End. They
 * share nothing but the Talk they are given; it is const, yet the game behind it is changed
 * through it.
 */
#include "bodies/body_moves.h"
#include "characters/transfers.h"
#include "match/match_end.h"
#include "match/scene_cast.h"
#include "promos/fallings_out.h"
#include "promos/script.h"

namespace {

// Gives RestartMatch the signature that an action in the table needs. In scenes 302 to 304 it
// stands only under the yes, so a refusal leaves the result as it is; in 309 and 310 the referee
// decides by himself and no answer is asked for.
void Restart(const Talk& talk) { RestartMatch(talk.game); }

// A slot above 0 means that the referee speaks to one person. Scene 307 picks its wording by this,
// and ClearRingside reads the same slot, so the one who is named is also the one who is sent out.
bool IsAddressed(const Talk& talk) { return talk.Slot(A2) > 0; }
/// Whoever is in the hall himself does not ring up.
bool BookerCalls(const Talk& talk) {
    // The booker looked for is the one of the referee's own house. Only a number above 0 is passed
    // on to FindCharacter, and only its answer 0 lets him call. Scene 310 puts {A1.booker} into
    // the text just in the rows that ask this first.
    const int booker = FindBooker(talk.game, talk[A1].House());
    return booker > 0 && FindCharacter(talk.game, booker) == 0;
}
// A tag shot is promised to two people and names no single belt. In scene 313 the tag row
// therefore stands before its twin with {*belt} at each frequency; the other way round the twin
// would be taken first, and a team would hear of one man's title.
bool ForTagTitles(const Talk& talk) { return talk.game.matchReward == Reward::TagShot; }
std::string Belt(const Talk& talk) {
    // Turns a promised shot into the title it is for, by its distance from WorldShot: WorldShot
    // itself gives World, the reward one higher gives World + 1. Both enumerations must therefore
    // keep the same order.
    const int title = talk.game.matchReward - Reward::WorldShot + Title::World;
    // A reward outside the range of single titles is held at the nearer end, so the index stays
    // among the belt names. The house is the one the game is set in, not the speaker's.
    return talk.game.feds[talk.game.fed].fedBeltName[std::clamp<int>(title, Title::World, Title::Inter)];
}

/// The computer leads him out of the hall.
void SendAway(PlayerRecord& body) {
    body.pEliminated = 1;
    WanderOn(body);
    // Comes after WanderOn, so both fields are 0 whatever that call leaves in them.
    body.pChaosTim = body.pAnger = 0;
}

/// All managers, or the one whom he meant. That one stays if somebody plays him, and hears it again.
void ClearRingside(const Talk& talk) {
    const int meant = talk.Slot(A2);
    // The whole test hangs on meant. With 5 only the body in slot 5 can go, whatever his role, and
    // only if the computer moves him. With 0 the role alone counts, and a manager whom somebody
    // plays is sent out like the others.
    for (PlayerRecord& body : talk.game.players)
        if (meant > 0 ? body.id == meant && body.pControl == Control::Computer : body.pRole == Role::Manager) SendAway(body);
}

}  // namespace

// A row with Else belongs to the If before it, so exactly these rows must stay together and in
// order; a row with a new If and no Else opens the next choice. What follows IfYes, its End
// included, belongs to that answer, up to IfNo. In 305 and 306 the row itself changes the side,
// and the End then has to fit it: JoinFight after ChangeSides, GoHome after LeaveSide. A word with
// a star, like {*belt}, needs an entry of the same name in the scene's words.
const Scenes angles301{

// Another referee takes over
{301, {
    {A1, Angry, If(EveryOtherTime), "My colleague has lost the count, the thread and", "a contact lens. From now on I'm in charge!", Excite(Speaker)},
    {Else, A1, Angry, "This match is out of control, and so is my", "colleague! From now on you'll listen to me.", Excite(Speaker)},
}},

// The beaten one doubts the decision
{302, {
    {A2, A1, If(EveryOtherTime), Angry, Point, "That was robbery, {A1}! I had this match", "in my pocket, and somebody has been in there.", RubbishChant},
    {Else, Angry, Point, "That was never a fair decision, {A1}!", "Even the bell sounded embarrassed.", RubbishChant},
    {If(EveryOtherTime), Angry, ThumbOut, "Start again, if you dare, and win it fairly!", "I've asked the timekeeper to stay awake.", YesChant},
    {Else, Angry, ThumbOut, "If you're so sure of yourself, start again", "and beat me without any luck!", YesChant},

    IfYes("Alright, ring the bell and we'll do it again!", Excite),
    {A2, A1, Neutral, "You've got more courage than I thought. It'll", "look good on the card they send you in hospital."},
    End(Restart),

    IfNo("No, the match is over. So is your evening.", Boo),
    {A2, A1, AtOnce, Angry, "Coward! I know where you work, and I work", "there, too. We'll settle this another night.", Enemies(A2, A1)},
}},

// The winner offers another try
{303, {
    {A2, A1, AtOnce, Neutral, "That could have gone either way, {A1}.", "My own corner no longer knew who to cheer for.", Applaud},
    {AtOnce, Docile, Offer, "These people paid for a full evening. Shall we", "give them another match, here and now?", YesChant},

    IfYes("Yes! I'd like to hear that bell once more.", Excite),
    {A2, A1, Docile, "Thank you! I only like to win when nobody", "can tell me the next morning how I did it."},
    End(Restart),

    IfNo("No, it's over. I'd rather have a shower.", Boo),
    {A2, A1, Angry, "Then you did deserve to lose. I was about to", "feel sorry, and I had so looked forward to it."},
}},

// Nobody came to see a draw
{304, {
    {A2, A1, AtOnce, Neutral, "Nobody buys a ticket for a draw, {A1}.", "They can watch paint dry at home.", Yay},
    {AtOnce, Docile, ThumbOut, "Let's have some more minutes, until one of us", "is the winner and the other one needs a lift.", Applaud},

    IfYes("You've got it! Let's go on until it's decided.", Excite),
    {A2, A1, Docile, "That's what I hoped for! I've already thought", "of what I'll say when they give me the trophy."},
    End(Restart),

    IfNo("No, time is up. I've got a train to catch.", Boo),
    {A2, A1, AtOnce, Angry, "The bell saved you tonight. One day I'll meet", "you somewhere without a clock.", Enemies(A2, A1)},
}},

// One of his own goes over to the other side
{305, {
    {A2, A1, Angry, "I'm changing sides, {A1}! Over there they", "know my name without a programme.",
     RiskTurn(A2, A1), Enemies(A2, A1), ChangeSides, Boo(Speaker), Rematch(A1, A2, 1), OpponentGloats(A2)},
    End(JoinFight),
}},

// One of his own leaves him alone
{306, {
    {A2, A1, Angry, "You can finish this by yourself, {A1}!", "You always take the credit by yourself, too.",
     RiskTurn(A2, A1), Enemies(A2, A1), LeaveSide, Boo(Speaker), Rematch(A1, A2, 1), OpponentGloats(A2)},
    End(GoHome),
}},

// The referee clears ringside
{307, {
    {If(IsAddressed), A1, A2, Angry, ThumbOut, "Out, {A2}! If you want to take part", "in this match, get yourself a contract for it.", AnyLoud},
    {Else, A1, Angry, ThumbOut, "Everybody who isn't wrestling, leave ringside!", "I can count to ten, but not to all of you.", AnyLoud},
    End(ClearRingside),
}},

// The referee has had enough
{308, {
    {A1, Angry, "I won't keep order here any longer! Count", "each other out. I hear you're all adults.", Murmur},
    End(StopRefereeing),
}},

// The referee has doubts
{309, {
    {A1, Docile, If(EveryOtherTime), "I've counted that again on my fingers, and I", "have some left over. We start again!", AnyLoud},
    {Else, A1, Docile, "I've watched that end again in my head, and", "it gets worse every time. We start again!", AnyLoud},
    End(Restart),
}},

// The booker has doubts, and has told him so
{310, {
    {If(Both<BookerCalls, EveryOtherTime>), A1, Docile, HoldHead, "Did you hear that? It was {A1.booker}, through", "three walls. This match starts again at once!", AnyLoud},
    {Else, If(BookerCalls), A1, Docile, HoldHead, "I've just got {A1.booker} on my earphone.", "It was loud. This match starts again at once!", AnyLoud},
    {Else, If(EveryOtherTime), A1, Docile, "I listened to my own decision just now, and", "I didn't believe a word. We start again!", AnyLoud},
    {Else, A1, Docile, "I've thought that decision over, and I couldn't", "even explain it to myself. We start again!", AnyLoud},
    End(Restart),
}},

// The guest manager is paid
{311, {
    {A2, A1, Docile, "You were worth every cent, {A1}! Here's", "your {sum}. Don't count it in front of me.", AnyLoud(Speaker), PlayerEarns, Happiness(A1, 1)},
}},

// The guest manager is not paid
{312, {
    {A2, A1, Angry, "You were no help at all, {A1}! For {sum}", "I could have lost with a brass band at ringside.",
     AnyLoud(Speaker), Enemies(A2, A1), StandAlone, Enrage(Speaker, 100), Happiness(A1, -1), Rematch(A1, A2, 2)},
}},

// The champion keeps a promise
{313, {
    {A2, A1, If(Both<ForTagTitles, EveryThirdTime>), Docile, Offer, "My hand on it, {A1}: you two get your shot", "at our tag titles. Now count your fingers!", Cheer(A1)},
    {Else, If(EveryThirdTime), Docile, Offer, "My hand on it, {A1}: you get your shot at", "my {*belt} title. Now count your fingers!", Cheer(A1)},
    {Else, If(Both<ForTagTitles, EveryOtherTime>), Docile, Offer, "You two have earned a shot at our tag titles,", "{A1}! We gave our word. That'll teach us.", Cheer(A1)},
    {Else, If(EveryOtherTime), Docile, Offer, "You've earned a shot at my {*belt} title,", "{A1}! I gave my word. That'll teach me.", Cheer(A1)},
    {Else, If(ForTagTitles), Docile, Offer, "Well done, {A1}! As we promised,", "you two get a shot at our tag titles.", Cheer(A1)},
    {Else, Docile, Offer, "Well done, {A1}! A promise is a promise:", "you get a shot at my {*belt} title.", Cheer(A1)},
    {If(EveryThirdTime), Angry, Point, "You'll see the belt from quite near that night:", "I'll have it on when I step over you.", Anything(Speaker)},
    {Else, If(EveryOtherTime), Angry, Point, "Take a taxi that night, and write down where", "you live! You won't be able to say it.", Anything(Speaker)},
    {Else, Angry, Point, "Enjoy the thought while it lasts. It'll be", "the only part of that night that you enjoy.", Anything(Speaker)},
    End(Enemies(A2, A1)),
}, {.words = {{"belt", Belt}}}},

// The beaten one has a word with a guest referee
{314, {
    {A2, A1, If(EveryOtherTime), Angry, Point, "You call that refereeing, {A1}? I've seen", "lamp posts with a better view of the match!", Laugh(Speaker)},
    {Else, Angry, Point, "Who let you referee, {A1}? You can't even", "count the people who like you!", Laugh(Speaker)},
    {If(EveryOtherTime), Angry, Beckon, "You've cost my career a year. I'll take it from", "yours, with interest. Beginning tonight!", AnyLoud(Speaker), Enemies(A2, A1)},
    {Else, Angry, Beckon, "You've harmed my career, so I'll have a look", "at yours. It won't take me long.", AnyLoud(Speaker), Enemies(A2, A1)},
    End(Enrage(Speaker, 100), Rematch(A2, A1, 1), PlayerGloats(A2), OpponentGloats(A1)),
}},

};
