/*
 * Holds the backstage talks by which the player gains, keeps, pays or loses a manager, and the one
 * in which a mentor takes him on. The scene table gives the lines and choices, and the small
 * functions above it are named in those lines, either as deeds that change the game or as words
 * that fill a {*...} gap. They share two things: the manager entry in the player's own record, and
 * the game's single gamManagerCut. Order counts inside a scene, since a figure must be stored
 * before a line quotes it, and a verdict reached before the replies are chosen.
 */
#include "characters/character_rules.h"
#include "characters/generation.h"
#include "characters/relationships.h"
#include "meetings/recruitment.h"
#include "promos/backstage_words.h"
#include "promos/script.h"

namespace {

// Reads the stored figure when it is called and keeps no copy, so a stored 20 is spoken as "20%".
// Scenes 101, 104 and 105 quote it through {*cut}.
std::string Cut(const Talk& talk) { return std::to_string(talk.game.gamManagerCut) + "%"; }
// The price of keeping him in scene 104, listed there after the player's payment. Refusing him
// leaves the cut as it was.
void RaiseCut(const Talk& talk) {
    // The test comes before the addition, so the limit is on the old figure: 80 becomes 90, 85
    // becomes 95, and 90 stays 90. A cut that starts below 90 can thus never reach 100, and the
    // player keeps some of what he earns.
    if (talk.game.gamManagerCut < 90) talk.game.gamManagerCut += 10;
}

// ---- What he says who is asked ----

using namespace RecruitmentVerdict;

// Names the manager the player already has, not the man he is talking to. The reply for
// PlaceIsTaken in scene 101 needs it, where the two may be different people.
std::string Manager(const Talk& talk) { return TiedTo(talk, Player, Relation::Manager).charName; }

// ---- Who comes and who goes ----

constexpr int newManagement = 217;

/// Whatever they were to each other before is over.
void Hire(const Talk& talk) {
    ProduceSound(talk.game, sCash);
    // Takes the two character numbers, whereas talk[...] on the next line gives the record itself.
    // It has to run before the new tie is written: in the other order, whatever it clears could
    // include the manager just hired.
    ResetRelationship(talk.game, talk.Char(Player), talk.Char(Visitor));
    // The tie is written on the player's side alone, as the visitor's number in the player's
    // Manager entry. The functions below that end or replace it touch the same entry, so a change
    // to how it is stored has to be made in each of them.
    talk[Player].charRelationship[Relation::Manager] = talk.Char(Visitor);
}

// Must be listed on the first line of scene 105, because the offer on the second line and the
// player's "Yes" both quote {*cut}. Moved to the answer, it would leave the offer quoting whatever
// figure was stored before.
void NameCut(const Talk& talk) { talk.game.gamManagerCut = GetManagerCut(talk.game, talk.Char(Visitor)); }
// Zero in the entry means that nobody holds the place. Used when the manager himself asks to go
// and the player agrees in scene 103; a dismissal in scene 102 goes through Strangers instead.
void PartInPeace(const Talk& talk) { talk[Player].charRelationship[Relation::Manager] = 0; }
// Marks the proposed manager and not the visitor, who in scene 106 is the booker doing the asking.
// It is listed only for the refusal that is allowed to stand, under PlayerDecides; the overruled
// one locks the player's relationships instead.
void LeaveManagerAlone(const Talk& talk) { talk[PlayersMate].gamNegotiated = 1; }

// ---- A mentor: before the talk the player was dressed like him ----

void BecomeProtege(const Talk& talk) {
    // Both numbers are fetched once, since the tie and the three generators below need them as
    // plain numbers rather than records.
    const int player = talk.Char(Player), mentor = talk.Char(Visitor);
    talk[Player].charRelationship[Relation::Manager] = mentor;
    // A mentor asks for no share, so a cut left from an earlier manager must not carry over to
    // him.
    talk.game.gamManagerCut = 0;
    // This call and the next two pass the player first and the mentor second, so that look,
    // attacks and moves are drawn with the same model in mind. Swapping the two numbers would work
    // on the wrong man.
    GenerateGimmick(talk.game, player, mentor);
    GenerateAttacks(talk.game, player, mentor);
    GenerateMoves(talk.game, player, mentor);
    // Elsewhere a deed stands in a scene's line and is carried out from there. This one hangs on a
    // comparison of the two men, so it is built here and its act is called by hand, with the deed
    // passed to itself for its details.
    constexpr Deed fame = Popularity(Player, 1);
    // The mentor's fame rubs off only if he is strictly the more popular: at 80 against 70 the
    // deed is done, at 70 against 70 it is not.
    if (talk[Visitor].charStat[Stat::Popularity] > talk[Player].charStat[Stat::Popularity]) fame.act(talk, fame);
}

// Character 0 serves as the store for the player as he was before he was dressed up. Both refusals
// in scene 107 list this ahead of Enemies and Attitude, so that the copy cannot overwrite the
// changes that the refusal itself brings.
void BeOldSelf(const Talk& talk) { CopyCharacter(talk.game, 0, talk.Char(Player)); }

}  // namespace

// In scene 101 the first line gets the verdict and the second page, named by verdictPage, is the
// reply to it. The replies form one If and Else chain: for HasOtherJob the earlier tests fail, the
// tag partner's line is spoken, and the later ones are passed over. The last Else has no test and
// speaks of a friend, so a new verdict needs its own line above it. End(If(Refuses)) then keeps a
// refused player from the yes and no choices, which would otherwise let him hire a man who had
// declined.
const Scenes recruits101{

// The player asks for a manager. What is said before the question is given.
{101, {
    {Player, Visitor, Docile, Fixed("Hey, {visitor}, how would you feel about becoming"), Fixed("my manager? I could use somebody like you by my side!"), Do<GetManagerVerdict>},
    {Visitor, Player, If(Says<Agrees>), Docile, Fixed("Sure, I suppose I could fit you into my busy schedule."), Fixed("All I would ask for is {*cut} of your earnings in return?")},
    {Else, If(Says<TalkedToday>), Angry, Fixed("We've already talked about this enough for one day!"), "Come back when you've given it some more thought."},
    {Else, If(Says<PlaceIsTaken>), Angry, "You already have a manager! I think you should", "talk about this with {*manager} first."},
    {Else, If(Says<BooksShows>), Angry, "In case you hadn't noticed, I'm too busy running", "{visitor.fed} to manage individual wrestlers!"},
    {Else, If(Says<CannotPay>), Angry, "Everybody knows that YOU can't afford to pay", "a manager! I'm not chasing you up for money."},
    {Else, If(Says<Dislikes>), Angry, "As tempting as it would be to sabotage your", "career, I can't hide the fact that I dislike you!"},
    {Else, If(Says<HasOtherJob>), Angry, "I'm already your tag team partner!", "What do you need a manager for?"},
    {Else, If(Says<ManagesElsewhere>), Angry, "In case you hadn't noticed, we don't work for the", "same company! Don't make promises you can't keep."},
    {Else, If(Says<NotHisTrade>), Angry, Fixed("Sorry, but I don't consider myself to be a manager!"), "I suggest you find somebody more suitable."},
    {Else, If(Says<RanksAbove>), Angry, "Who do you think you're talking to?", "YOU should be asking to carry MY bags!"},
    {Else, If(Says<Distrusts>), Angry, "You have a reputation for being difficult to work", "with! I can't do business with people like that."},
    {Else, If(Says<NotInterested>), Angry, "Sorry, but that doesn't sound like something I'd", "be interested in. I've got better things to do."},
    {Else, If(Says<OtherSide>), Angry, "I'm an established {*his side} whereas you're", "a {*my side}. The chemistry wouldn't be right."},
    {Else, Angry, "{*friend} is a friend of mine! I don't think", Fixed("{*friend he} would appreciate me fraternizing with you.")},
    End(If(Refuses)),

    IfYes("Yes, I'd be happy to pay you {*cut}."),
    {Docile, "I'm glad we have an arrangement! You'll see", "what I'm worth. So will your bank.", Hire, PerhapsBook(newManagement, nextShow), Do<BookStable>, Happiness(Visitor, 1), Happiness(Player, 1)},

    IfNo("No, your help isn't worth that much."),
    {Angry, "Then why did you even ask? I ought to bill you", "for that minute. I'd been saving it.", Attitude(Player, -1)},
}, {.words = {{"cut", Cut}, {"manager", Manager}, {"his side", Side<Visitor>}, {"my side", Side<Player>}, {"friend", Friend}, {"friend he", FriendHe}}, .verdictPage = 2}},

// The player dismisses him. The first page and the reconciliation are given.
{102, {
    {Player, Visitor, Docile, "Thanks for your service, {visitor}, but I'm", "not sure I need a manager at ringside anymore."},
    {Visitor, Player, Angry, "Are you sure? Once I'm gone, I'm gone for good!", "I never come back. Not even for my umbrella."},

    IfYes("I'm sure I don't need your help anymore."),
    {Angry, "You'll miss me! One night you'll turn round to", "your corner, and only the bucket will be there.", Strangers(Player, Visitor), Do<BookSoloSpeech>, Attitude(Player, -1)},
    End(Do<TalkNoMore>),

    IfNo("Perhaps I made a mistake - please don't go!"),
    {Docile, "I'm glad you saw sense in the end!", "Now please don't bring this up again.", Attitude(Player, -1)},
    End(Do<TalkNoMore>),
}},

// The manager wants to leave. His first words and his change of mind are given.
{103, {
    {Visitor, Player, Angry, "Listen, {player}, I think it's about", "time you stood on your own two feet."},
    {Neutral, "I've taught you all I know. If we don't part now,", "I'll have to start taking lessons from you."},

    IfYes("Yes, I no longer need a manager."),
    {Docile, "Thank you for making this so easy! I'd rehearsed", "some tears. Now I'll have to use them at home.", PartInPeace, Do<BookSoloSpeech>, Attitude(Player, 1), Happiness(Player, -1)},
    End(Do<TalkNoMore>),

    IfNo("No, please don't go!"),
    {Angry, Fixed("Alright, I suppose I could hang around - just so long"), Fixed("as you appreciate the sacrifices I'm making for you!"), Attitude(Player, -1), Happiness(Visitor, -1)},
    End(Do<TalkNoMore>),
}},

// The manager wants more. The words are given.
{104, {
    {Visitor, Player, Angry, "Hey, {player}, you're the one getting", "rich while I scrape by on {*cut}!"},
    {Angry, "Give me {sum} right now or", "I'll show you how much I'm worth!"},

    IfYes("Alright, here's an extra {sum}."),
    {Angry, "That's more like it! And for future reference,", Fixed("I think my cut should be {*cut} from now on..."), PlayerPays, RaiseCut, Attitude(Player, 1), Happiness(Player, -1),
        Attitude(Visitor, -1), Happiness(Visitor, 1)},

    IfNo("No, you're not getting any more money!"),
    {Angry, "Fine, let's see how you get on when I'm", "working AGAINST you instead of FOR you!", Enemies(Player, Visitor), Do<TalkNoMore>, Attitude(Player, -1)},
}, {.words = {{"cut", Cut}}}},

// Somebody offers to manage him. The words are given, but for the thanks.
{105, {
    {Visitor, Player, Neutral, "Hey, {player}, don't you ever wish that there", Fixed("was someone in your corner to guide you to victory?"), NameCut},
    {Docile, "For just {*cut} of your earnings, I'll make", "sure you never lose another match!"},

    IfYes("Yes, I'll pay you {*cut} to manage me!"),
    {Docile, "Then it's arranged, and I'll prove my worth! From", "now on you'll only lose on my advice.", Hire, PerhapsBook(newManagement, nextShow), Do<BookStable>, Happiness(Visitor, 1), Happiness(Player, 1)},
    End(Do<TalkNoMore>),

    IfNo("No, I don't need any help."),
    {Angry, Fixed("Hey, I can either be your best friend or your worst enemy!"), Fixed("Instead of helping you win, I'll make sure you LOSE..."), Enemies(Player, Visitor), Attitude(Player, -1), Happiness(Player, -1)},
    End(Do<TalkNoMore>),
}, {.words = {{"cut", Cut}}}},

// The booker has found him a manager, who stands beside him. The words are given, but for the second page.
{106, {
    {Visitor, Player, Docile, "Hey, {player}, how would you feel about having", "{player.mate} accompany you to the ring?"},
    {Docile, "It might bring out the best in you! And it's my", "idea, so you needn't even pay. That hurt to say."},

    IfYes("Sure, {player.mate} can be my manager!"),
    {PlayersMate, Player, Docile, "Thanks for this opportunity, {player}!", "I'm sure we can make this work for both of us.", PerhapsBook(newManagement, nextShow), Do<BookStable>, Lock(Player, EditLock::Relationships),
        Attitude(Player, 1)},

    IfNo("No, I don't want {player.mate} to be my manager."),
    {PlayersMate, Player, If(PlayerDecides), Angry, Fixed("Hey, I'm not thrilled about working with you either! I'd"), Fixed("rather kick your ass in the ring than kiss it backstage."), LeaveManagerAlone,
        Enemies(Player, PlayersMate), Attitude(Player, -1)},
    {Else, Visitor, Player, Angry, Fixed("Sorry, did I make it sound as though you had a choice?"), Fixed("{player.mate} is your manager whether you like it or not!"), Lock(Player, EditLock::Relationships),
        Attitude(Player, -1), Happiness(Player, -1)},
}},

// A mentor. The middle page and the scorn are given.
{107, {
    {Visitor, Player, Neutral, If(EveryOtherTime), "One day I'll stop, and somebody has to go on", "being me. I've asked around. They were busy."},
    {Else, Neutral, "I've been looking for somebody to pass my legacy", "on to. My children only want the car."},
    {Docile, "How would YOU like to be my protege?", "I can teach you to act like me in the ring!"},
    {Docile, "I'd be your mentor, and go to the ring with you.", "I know the way there. I was always carried back."},

    IfYes("Sure, I'd be honoured to be your protege!"),
    {Docile, "I'm glad! I wouldn't pass the torch to anybody", "else. Hold it there. No, at the other end.", RealFriends(Player, Visitor), BecomeProtege, Lock(Player, EditLock::Costumes),
        PerhapsBook(newManagement, nextShow), Attitude(Player, 1), Happiness(Visitor, 1)},

    IfNo("No, I already have my own identity."),
    {If(EveryOtherTime), Angry, "Then stay who you are! I'd only hoped that", "somebody would be me when I no longer can.", BeOldSelf, Enemies(Player, Visitor), Attitude(Player, -1), Happiness(Visitor, -1)},
    {Else, Angry, "You're not worthy to lace up my boots anyway!", "I was only trying to give you a reason to exist.", BeOldSelf, Enemies(Player, Visitor), Attitude(Player, -1), Happiness(Visitor, -1)},
}},

};
