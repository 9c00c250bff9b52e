#include "career/dates.h"
#include "career/missions.h"
#include "characters/names.h"
#include "core/helpers.h"
#include "meetings/meeting_topics.h"
#include "promos/backstage_words.h"
#include "promos/script.h"

namespace {

const FederationRecord& House(const Talk& talk) { return talk.game.feds[talk.game.fed]; }
const CharacterRecord& Champion(const Talk& talk) { return talk.game.characters[House(talk).fedChamp[Title::World]]; }
bool HasMoney(const Talk& talk) { return talk.game.gamBank > 0; }

// ---- What he asks ----

/// People take a month to find, and so does a better champion. Money and fame come as they like.
int DrawWeeks(const Talk& talk) {
    constexpr int month = 4;
    const int mission = MissionOf(talk);
    const bool isAboutOne = mission <= Stat::Happiness || mission == BookersMission::Outsider || mission == BookersMission::Woman;
    return isAboutOne ? month : Rnd(talk.game, month, 8);
}

/// As he opens his complaint, and not again: what was said stands.
void SetAim(const Talk& talk) {
    talk.game.gamDeadline = std::min(talk.game.gamDate + DrawWeeks(talk), lastWeek);
    talk.game.gamTarget = AimOf(talk.game, MissionOf(talk));
}

constexpr Row listen{Visitor, Player, Neutral, Fixed("Listen, {player}, I've been keeping a close eye on"), "the show and I think changes need to be made..."};
constexpr Row getToWork = End(TakeOn);

int Wanted(const Talk& talk) { return talk.game.negVariable; }

/// The player may hold the title himself; then he hears about himself, too.
const Extras aboutChampion{.words = {
    {"champion", [](const Talk& talk) { return Champion(talk).charName; }},
    {"he", [](const Talk& talk) { return ForGender(Champion(talk), "he", "she"); }}}};

// ---- What became of it ----

/// Who was only to get out of debt is still poor enough for a bonus.
bool HasSaved(const Talk& talk) { return talk.game.gamMission == BookersMission::Savings && talk.game.gamTarget > 0; }

}  // namespace

const Scenes officeMissions201{

// A more popular champion. What he asks for is given, here and below.
{201, {
    listen,
    {Angry, Fixed("{*champion} isn't a big enough draw to be the champion!"), "Fans pay for a star in the main event, not a quiz.", SetAim},
    {Angry, "Put the title on someone more popular by the", "{deadline} or I'll do it myself!"},
    getToWork,
}, aboutChampion},

// A stronger one
{202, {
    listen,
    {Angry, Fixed("{*champion} isn't strong enough to be the champion!"), "Fans pay for larger than life. This is life-size.", SetAim},
    {Angry, "Put the title on a more powerful wrestler by the", "{deadline} or I'll do it myself!"},
    getToWork,
}, aboutChampion},

// A more skilful one
{203, {
    listen,
    {Angry, Fixed("{*champion} isn't talented enough to be the champion!"), "Fans pay for somebody who can wrestle, not guess.", SetAim},
    {Angry, "Put the title on a more skilful wrestler by the", "{deadline} or I'll do it myself!"},
    getToWork,
}, aboutChampion},

// A more agile one
{204, {
    listen,
    {Angry, Fixed("{*champion} isn't quick enough to be the champion!"), "Fans pay to see athletes move, not settle in.", SetAim},
    {Angry, "Put the title on a more agile wrestler by the", "{deadline} or I'll do it myself!"},
    getToWork,
}, aboutChampion},

// A fitter one
{205, {
    listen,
    {Angry, "{*champion} isn't fit enough to be the champion!", "Fans pay to see the distance, not the first mile.", SetAim},
    {Angry, "Put the title on a durable athlete by the", "{deadline} or I'll do it myself!"},
    getToWork,
}, aboutChampion},

// A tougher one
{206, {
    listen,
    {Angry, Fixed("{*champion} isn't tough enough to be the champion!"), "Fans pay for somebody who can fight, not faint.", SetAim},
    {Angry, "Put the title on a tougher wrestler by the", "{deadline} or I'll do it myself!"},
    getToWork,
}, aboutChampion},

// One who behaves
{207, {
    listen,
    {Angry, Fixed("{*champion} isn't reliable enough to be the champion!"), Fixed("{*he} has no respect for the title. It's a doorstop!"), SetAim},
    {Angry, "Give the honour to someone with a better attitude", "by the {deadline} or I'll do it myself!"},
    getToWork,
}, aboutChampion},

// One who smiles
{208, {
    listen,
    {Angry, "{*champion} is too miserable to be the champion!", Fixed("Fans pay to share their joy, and {*he} hands it back."), SetAim},
    {Angry, "Put the title on a happier individual by the", "{deadline} or I'll do it myself!"},
    getToWork,
}, aboutChampion},

// Savings
{209, {
    listen,
    {If(HasMoney), Angry, "In this business money comes first. It only", "doesn't come often enough.", SetAim},
    {Else, Angry, "You can't manage your finances! My accountant", "opens your letters with a helmet on.", SetAim},
    {If(InDebt), Angry, "Get out of debt by the {deadline} or", "I'll put you out on the street where you belong!"},
    {Else, Angry, "Amass savings of ${aim} by the {deadline}", "or I'll put you down as a bad investment!"},
    getToWork,
}},

// Ratings
{210, {
    listen,
    {Angry, "In the ratings we're only making up the numbers,", "and nobody has asked for numbers that small.", SetAim},
    {Angry, Fixed("Get the ratings up to {aim}% by the {deadline}"), "or I'll switch over, and you off!"},
    getToWork,
}},

// Somebody from another house
{211, {
    listen,
    {Angry, "I've heard good things about a wrestler called", "'{other}' from {other.fed}?", SetAim},
    {Angry, "Sign {other.him} to {fed} by the", "{deadline} or I'll give {other.him} YOUR spot!"},
    getToWork,
}, {.other = Wanted}},

// A woman
{212, {
    listen,
    {Angry, "Are you aware that there aren't any women", "on the {fed} roster?", SetAim},
    {Angry, "Sign one by the {deadline}", "or I'll hire a booker who has met some!"},
    getToWork,
}},

// More people
{213, {
    listen,
    {Angry, "We haven't the depth to stage different matches", "each week. Even the losers know how they end.", SetAim},
    {Angry, "Expand the roster to {aim} wrestlers by the", "{deadline} or I'll cut YOU to make room!"},
    getToWork,
}},

// Fewer people
{214, {
    listen,
    {Angry, "The locker room is overflowing with people we", "never use. Two of them think it's a waiting room.", SetAim},
    {Angry, "Reduce the roster to {aim} wrestlers by the", "{deadline} or I'll cut YOU to make room!"},
    getToWork,
}},

// The mission is met. The words are given.
{250, {
    {Visitor, Player, Docile, "Congratulations, {player}! You followed my", "advice and made the show better than ever."},
    {If(HasSaved), Docile, "You obviously don't need my help to make money,", "so there's no point in giving you a bonus!"},
    {Else, Docile, Fixed("As a reward for your efforts, here's a {sum} bonus!"), Fixed("I'll still be watching though, so don't get complacent..."), Soon, PlayerEarns},
    End(EndMission),
}},

// The mission has failed. The words are given.
{251, {
    {Visitor, Player, Angry, "Well, {player}, your time is up and it", "seems you've failed to follow my advice."},
    {Angry, Fixed("You don't deserve to be in charge of {fed}!"), Fixed("Get out of my office and let me get things back on track...")},
    End(EndMission),
}},

};
