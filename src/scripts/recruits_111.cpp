/*
 * Holds the backstage talks by which the player finds, keeps, pays or leaves a tag team partner.
 * The scene table sets out the lines and choices; the functions above it either supply words for a
 * {*...} gap, decide whether a line or deed applies, or change the game when a line is reached.
 * What they share is the Partner entry in the characters' records, where 0 means nobody, and the
 * title holders of the current federation. A request runs from verdict to reply to choice, and a
 * team is made or broken only after the player has answered.
 */
#include "career/titles.h"
#include "meetings/recruitment.h"
#include "promos/backstage_words.h"
#include "promos/script.h"

namespace {

// ---- What he says who is asked ----

using namespace RecruitmentVerdict;

// Narrows the verdict DefendsTitle to the tag belt. Its line in scene 111 must stay above the one
// for plain DefendsTitle: a tag champion passes both tests, and in the other order he would be
// given the speech about defending a title of his own.
bool DefendsTagTitle(const Talk& talk) { return Says<DefendsTitle>(talk) && TitleHolder(talk.game, talk.Char(Visitor)) == Belt::Tag; }

// The word list takes functions that receive nothing but the talk, so whose partner is meant is
// fixed as a template argument. Scene 111 uses both forms: Partner<Player> when the player's place
// is taken, Partner<Visitor> when the man asked has a team already.
template <Who who>
std::string Partner(const Talk& talk) { return TiedTo(talk, who, Relation::Partner).charName; }

// The federation the game is now set to, for reading only. GiveUpTagTitle has to change a
// champion, so it goes to talk.game.feds itself.
const FederationRecord& House(const Talk& talk) { return talk.game.feds[talk.game.fed]; }
// The larger of the two numbers is the index, so it never falls below Title::World. If TitleHolder
// gives Title::World + 1, that belt is named; if it gives something lower, the world title's name
// is used instead of an entry before it. The cast is there because std::max wants both arguments
// of one type.
std::string HisBelt(const Talk& talk) { return House(talk).fedBeltName[std::max(TitleHolder(talk.game, talk.Char(Visitor)), int(Title::World))]; }
// The belt the partner dreams of in scene 113. It is the world title whoever holds it, so unlike
// HisBelt it asks nothing about the visitor.
std::string BestBelt(const Talk& talk) { return House(talk).fedBeltName[Title::World]; }

// ---- Who comes and who goes ----

/// Only the player calls it a team from the start; the other waits until they have won something.
void TeamUp(const Talk& talk) { talk[Player].charRelationship[Relation::Partner] = talk.Char(Visitor); }
// Clears both records in one go, since a team may be entered on both sides. Clearing just the
// player's would leave the other man tied to somebody who has gone. If his entry was still 0,
// writing 0 again changes nothing.
void PartInPeace(const Talk& talk) { talk[Player].charRelationship[Relation::Partner] = talk[Visitor].charRelationship[Relation::Partner] = 0; }

/// Half a team defends nothing.
void GiveUpTagTitle(const Talk& talk) {
    // Looks at both tag places, as the player may stand in either, and empties only one that holds
    // his own number. With 30 in TagOne and the player, 12, in TagTwo, TagOne stays 30 and TagTwo
    // becomes 0. champion must be a reference, or the 0 would go into a copy and he would keep the
    // title. The search goes by his number and not by the Partner entry, so it doesn't matter that
    // scene 112 lists Enemies before it.
    for (int title : {Title::TagOne, Title::TagTwo})
        if (int& champion = talk.game.feds[talk.game.fed].fedChamp[title]; champion == talk.Char(Player)) champion = 0;
}

// Marks the man who was offered and not the visitor, who in scene 116 speaks for the booker. It
// belongs to the refusal under PlayerDecides; when the player is overruled, his relationships are
// locked instead.
void LeavePartnerAlone(const Talk& talk) { talk[PlayersMate].gamNegotiated = 1; }
// Scene 116 asks this at the end of both answers, before it books a tag match. The player's record
// decides and not the answer he chose, because a "No" may be overruled and leave him in the team.
bool HasPartner(const Talk& talk) { return talk[Player].charRelationship[Relation::Partner] > 0; }

}  // namespace

// In scene 111 the verdict comes with the first line, and the chain on page 2 speaks the first
// reply whose test holds, so narrower tests go above wider ones. The last Else takes any refusal
// not named before it, and End(If(Refuses)) stops there, ahead of the choice. On "Yes" Strangers
// is listed before TeamUp: old ties are dealt with first, and the new partner is written last so
// that he stands. Scene 115 uses Team instead, as there the other man made the offer. Scene 116
// writes no partner itself, so the tie has to exist before the talk.
const Scenes recruits111{

// The player asks for a partner. The words are given, but for the last reply.
{111, {
    {Player, Visitor, Docile, "Hey, {visitor}, how would you feel about", "teaming up with me on a regular basis?", Do<GetPartnerVerdict>},
    {Visitor, Player, If(Says<Agrees>), Docile, "Sure, I think we'd make a great team!", "Are you sure you want to go down that road?"},
    {Else, If(Says<TalkedToday>), Angry, Fixed("We've already talked about this enough for one day!"), "Come back when you've given it some more thought."},
    {Else, If(Says<PlaceIsTaken>), Angry, "You already have a partner! I think you should", "talk about this with {*partner} first."},
    {Else, If(Says<BooksShows>), Angry, "In case you hadn't noticed, I'm too busy running", "{visitor.fed} to be anybody's tag partner!"},
    {Else, If(Says<WrestlesElsewhere>), Angry, "In case you hadn't noticed, we don't work for the", "same company! Don't make promises you can't keep."},
    {Else, If(Says<Dislikes>), Angry, "As tempting as it would be to sabotage your", "career, I can't hide the fact that I dislike you!"},
    {Else, If(Says<HasOtherJob>), Angry, "I'm already your manager! You only want me to", "be your partner so that you don't have to pay me."},
    {Else, If(DefendsTagTitle), Angry, "In case you hadn't noticed, I'm already a Tag", Fixed("Champion! You don't become the other one by asking.")},
    {Else, If(Says<DefendsTitle>), Angry, "In case you hadn't noticed, I'm the {*his belt}", "Champion! My only goal is to defend my title."},
    {Else, If(Says<InOtherTeam>), Angry, "In case you hadn't noticed, I'm", "already in a team with {*his partner}!"},
    {Else, If(Says<PlayerDefendsTitle>), Angry, "You have a singles title to defend! Don't try", "to get out of it by hiding behind a team."},
    {Else, If(Says<NotHisTrade>), Angry, Fixed("Sorry, but I don't consider myself to be a wrestler!"), "I suggest you find somebody more suitable."},
    {Else, If(Says<RanksAbove>), Angry, "Who do you think you're talking to? Partners are", Fixed("supposed to be equals - but you're not on my level!")},
    {Else, If(Says<Distrusts>), Angry, "You have a reputation for being difficult to work", Fixed("with! I can't risk putting my career in your hands.")},
    {Else, If(Says<NotInterested>), Angry, "Sorry, but that doesn't sound like something I'd", "be interested in. I'm doing just fine on my own."},
    {Else, If(Says<OtherSide>), Angry, "I'm an established {*his side} whereas you're", "a {*my side}! The chemistry wouldn't be right."},
    {Else, If(Says<FriendsEnemy>), Angry, "{*friend} is a friend of mine! I don't think", Fixed("{*friend he} would appreciate me fraternizing with you.")},
    {Else, Angry, "You've come to the wrong place if you want to hide", Fixed("behind somebody else! It's every man for himself here.")},
    End(If(Refuses)),

    IfYes("Yes, let's form a team!"),
    {Docile, "Excellent, I'm glad we're on the same page!", "Now we can set about winning those titles.", Strangers(Player, Visitor), TeamUp, Do<BookTagMatch>, Do<BookStable>, Happiness(Visitor, 1), Happiness(Player, 1)},

    IfNo("No, I'd prefer to go it alone."),
    {Angry, "You asked me only to say no? With a partner who", "can't decide I'd grow old waiting for the tag.", Attitude(Player, -1), Strangers(Player, Visitor)},
}, {.words = {{"partner", Partner<Player>}, {"his partner", Partner<Visitor>}, {"his belt", HisBelt}, {"his side", Side<Visitor>}, {"my side", Side<Player>}, {"friend", Friend}, {"friend he", FriendHe}},
    .verdictPage = 2}},

// The player leaves his partner. The words are given, but for the second page.
{112, {
    {Player, Visitor, Docile, "Thanks for teaming with me, {visitor},", "but I think I'd like to compete on my own now."},
    {Visitor, Player, Angry, "Are you sure? You'd be nothing without me! You'd", "hold out your hand, and nobody would tag it."},

    IfYes("I'm sure I want to break up the team."),
    {Angry, "Be careful what you wish for, {player}!", "It's better to be with me than against me...", Enemies(Player, Visitor), Attitude(Player, -1), GiveUpTagTitle, Do<BookSoloSpeech>},
    End(Do<TalkNoMore>),

    IfNo("Perhaps I made a mistake - let's stay together!"),
    {Docile, "I'm glad you saw sense in the end!", "Now please don't bring this up again.", Attitude(Player, -1)},
    End(Do<TalkNoMore>),
}},

// The partner wants to leave. The words are given.
{113, {
    {Visitor, Player, Neutral, "Thanks for teaming with me, {player}, but", Fixed("don't you think it's time we went our separate ways?")},
    {Docile, Fixed("There's a whole other world out there for us, and I"), Fixed("for one would like to be the {*belt} Champion one day!")},

    IfYes("Yes, let's break up the team."),
    {Docile, "Thanks for making this easy, {player}!", "I guess I'll look for you on the battlefield...", PartInPeace, Do<BookSoloSpeech>, Attitude(Player, 1), Happiness(Player, -1)},
    End(Do<TalkNoMore>),

    IfNo("No, let's stay together!"),
    {Angry, Fixed("Alright, I suppose I could hang around - just so long"), Fixed("as you appreciate the sacrifices I'm making for you!"), Attitude(Player, -1), Happiness(Visitor, -1)},
    End(Do<TalkNoMore>),
}, {.words = {{"belt", BestBelt}}}},

// The partner wants more. The words are given, but for the answer to a payment.
{114, {
    {Visitor, Player, Angry, "Hey, {player}, the only reason you're still", "in a job is because I carry your ass each week!"},
    {Angry, "I suggest you give me {sum} right now", "to make up for the injustice of it all!"},

    IfYes("Alright, here's {sum}."),
    {Angry, "It's about time you respected who leads this team!", "From now on you may walk almost beside me.", PlayerPays, Attitude(Player, 1), Happiness(Player, -1), Attitude(Visitor, -1),
        Happiness(Visitor, 1)},

    IfNo("No, I earned that money too!"),
    {Angry, "Fine, let's see how you get on when I'm", "working AGAINST you instead of WITH you!", Enemies(Player, Visitor), Do<TalkNoMore>, Attitude(Player, -1)},
}},

// Somebody offers to team with him. The words are given, but for the second page.
{115, {
    {Visitor, Player, Docile, "Hey, {player}, how would you feel about", "teaming up with me on a regular basis?"},
    {Docile, "Alone you get lost in the shuffle here. As a team", "we'd make an impact! At least on the other two."},

    IfYes("Yes, let's form a team!"),
    {Docile, "Excellent, I'm glad we're on the same page!", "Now we can set about winning those titles.", Team(Player, Visitor), Do<BookTagMatch>, Do<BookStable>, Attitude(Player, 1), Happiness(Visitor, 1), Happiness(Player, 1)},
    End(Do<TalkNoMore>),

    IfNo("No, I prefer competing on my own."),
    {Angry, "Be careful what you wish for, {player}!", "It's better to be with me than against me...", Enemies(Player, Visitor), Attitude(Player, -1), Happiness(Player, -1)},
    End(Do<TalkNoMore>),
}},

// The booker has teamed him with somebody, who stands beside him. The words are given, but for the second page.
{116, {
    {Visitor, Player, Docile, "Hey, {player}, how would you feel about", "teaming up with {player.mate}?"},
    {Docile, "It'll bring out the best in you two! And our tag", "division needs new life. I've opened a window."},

    IfYes("Sure, {player.mate} can be my partner!"),
    {PlayersMate, Player, Docile, "Thanks for this opportunity, {player}!", "I'm sure we can make this work for both of us.", Lock(Player, EditLock::Relationships), Attitude(Player, 1)},
    End(If(HasPartner), Do<BookTagMatch>, Do<BookStable>),

    IfNo("No, I don't want {player.mate} to be my partner."),
    {PlayersMate, Player, If(PlayerDecides), Angry, Fixed("Hey, I'm not thrilled about working with you either!"), "I'd rather be wrestling against you than with you.", LeavePartnerAlone, Enemies(Player, PlayersMate), Attitude(Player, -1)},
    {Else, Visitor, Player, Angry, Fixed("Sorry, did I make it sound as though you had a choice?"), Fixed("{player.mate} is your partner whether you like it or not!"), Lock(Player, EditLock::Relationships),
        Attitude(Player, -1), Happiness(Player, -1)},
    End(If(HasPartner), Do<BookTagMatch>, Do<BookStable>),
}},

};
