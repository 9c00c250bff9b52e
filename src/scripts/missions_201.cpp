/*
 * Scripts the missions that a dissatisfied boss sets the player: twelve complaints, numbered 201
 * to 212, and the two verdicts 250 and 251. A complaint opens with the shared row listen, fixes
 * deadline and target through SetAim while the boss is complaining, then states the demand, and
 * closes with getToWork. The verdicts come later and both finish with EndMission. Between them the
 * scenes rely on gamDeadline, gamTarget and gamMission in the game state, so what SetAim stores is
 * still there when a reward is weighed up.
 */
#include "career/dates.h"
#include "career/missions.h"
#include "career/records.h"
#include "core/helpers.h"
#include "meetings/meeting_topics.h"
#include "promos/backstage_words.h"
#include "promos/script.h"

namespace {

// Asks where the game is being played now, not which mission is set. It changes the wording of a
// few complaints, and in the verdicts it is asked first, so that a student gets neither a bonus
// nor the words meant for an employee.
bool AtSchool(const Talk& talk) { return talk.game.fed == Fed::School; }

// ---- What he asks ----

/// As he opens his complaint, and not again: what was said stands.
void SetAim(const Talk& talk) {
    // The deadline lies a random few weeks ahead, but never after lastWeek. With gamDate at 20 and
    // a draw of 6 it is 26; if that were past lastWeek, lastWeek would be stored instead. Late in
    // the calendar the player can therefore get less time than the smallest draw of 4.
    talk.game.gamDeadline = std::min(talk.game.gamDate + Rnd(talk.game, 4, 8), lastWeek);
    // The target depends on the mission that this scene stands for, so one function serves all
    // twelve complaints. It is stored rather than worked out again later, since the player's own
    // figures may change while he is at work on it.
    talk.game.gamTarget = AimOf(talk.game, MissionOf(talk));
}

// Opens all twelve complaints, so a change here is heard in each of them. It names the speaker and
// the listener for the scene, which is why the rows after it start with a mood or a condition.
constexpr Row listen{Visitor, Player, Neutral, Fixed("Listen, {player}, I've been keeping a close eye on"), Fixed("your progress and I think changes need to be made...")};
// Has to stay the last row of a complaint: SetAim must have stored the deadline and the target
// before the mission is taken on.
constexpr Row getToWork = End(TakeOn);

// Decides whether scene 212 quotes figures. The other wording names just the year, so it needs
// neither Wins nor Matches.
bool HasRecord(const Talk& talk) { return HasFoughtOften(talk.game); }
// This is a rate and not a number of victories, hence the percent sign. A result of 25 next to 8
// matches reads "you've only won 25% of your 8 matches".
std::string Wins(const Talk& talk) { return std::to_string(MatchRecord(talk.game, 1)) + "%"; }
// The same function as for Wins, but asked with 0, which gives the number of matches without a
// percent sign.
std::string Matches(const Talk& talk) { return std::to_string(MatchRecord(talk.game, 0)); }
std::string Year(const Talk& talk) { return std::to_string(talk.game.gamYear); }

// ---- What became of it ----

/// Who was only to get out of debt is still poor enough for a bonus.
bool HasSaved(const Talk& talk) { return talk.game.gamMission == WrestlersMission::Savings && talk.game.gamTarget > 0; }

}  // namespace

// SetAim sits in the row before the demand, because the demand speaks of the {deadline} and often
// of the {aim}. Where a complaint has two wordings, as in 201, 209 and 212, both carry it; a
// wording without it would leave old values standing. In scene 250 the order of the rows decides
// about money: school first, then HasSaved, and only the last row has PlayerEarns. A savings
// mission with a target of 0 fails HasSaved and so does earn the bonus, while one with a target of
// 5000 doesn't. The End rows apply to every wording.
const Scenes missions201{

// Popularity
{201, {
    listen,
    {If(AtSchool), Angry, "No company can hire somebody nobody has heard", "of. Your own landlord calls you 'the tenant'.", SetAim},
    {Else, Angry, "Fans pay to see people they care about. When you", "come out, they go and read the fire regulations.", SetAim},
    {Angry, Fixed("Raise your popularity to {aim}% by the {deadline}"), "or you can be somebody else's best-kept secret!"},
    getToWork,
}},

// Strength
{202, {
    listen,
    {Angry, "You're not strong enough. You had to tag out of a", "fight with the ketchup.", SetAim},
    {Angry, Fixed("Get your strength up to {aim}% by the {deadline}"), "or the only thing you'll lift is your suitcase!"},
    getToWork,
}},

// Skill
{203, {
    listen,
    {Angry, "You haven't the talent for technical wrestling.", "The best hold you know is a handshake.", SetAim},
    {Angry, Fixed("Improve your skill to {aim}% by the {deadline}"), "or I'll put a hold on your wages!"},
    getToWork,
}},

// Agility
{204, {
    listen,
    {Angry, "You're not agile enough! Last night I watched", "somebody hang a coat on you.", SetAim},
    {Angry, Fixed("Get your agility up to {aim}% by the {deadline}"), "or you'll see how fast I show people the door!"},
    getToWork,
}},

// Stamina
{205, {
    listen,
    {Angry, "You're not fit enough. You're out of breath before", "your entrance music gets to the chorus.", SetAim},
    {Angry, "You've got until the {deadline} to get", Fixed("your stamina up to {aim}% or I'll throw in the towel!")},
    getToWork,
}},

// Toughness
{206, {
    listen,
    {Angry, "You're not tough enough! I've heard you ask a", "turnbuckle whether it was hurt, too.", SetAim},
    {Angry, Fixed("If you don't increase your toughness to {aim}% by the"), "{deadline} I'll show you how tough I can be!"},
    getToWork,
}},

// Attitude
{207, {
    listen,
    {Angry, "You've got a bad attitude. You come late, leave", "early, and yawn at what is left.", SetAim},
    {Angry, Fixed("Improve your attitude to {aim}% by the {deadline}"), "or take it for a long walk, with your luggage!"},
    getToWork,
}},

// Happiness
{208, {
    listen,
    {Angry, "You're unhappy, and the fans can sense it. They", "come here to forget Mondays, not to meet one.", SetAim},
    {Angry, Fixed("If you're not {aim}% happy by the {deadline}"), "I'll really give you something to cry about!"},
    getToWork,
}},

// Savings
{209, {
    listen,
    {If(AtSchool), Angry, "You can't manage money. You've borrowed from", "every student here, and paid them back in soap.", SetAim},
    {Else, Angry, "Stars should be rich and famous. The only place", "that knows your name is the pawn shop.", SetAim},
    {If(InDebt), Angry, "Get out of debt by the {deadline} or", "I'll put you out on the street where you belong!"},
    {Else, Angry, "Amass savings of ${aim} by the {deadline}", "or I'll find a star who can pay for my lunch!"},
    getToWork,
}},

// Away from the school
{210, {
    listen,
    {Angry, "You can't bide your time at this school for ever.", "Companies call those who win. So win something!", SetAim},
    {Angry, "Sign with a major company by the {deadline}", "or I'll wipe your name off the blackboard!"},
    getToWork,
}},

// A title
{211, {
    listen,
    {Angry, "I doubt you'll ever be a champion. You box", "with your shadow, and it's ahead on points.", SetAim},
    {Angry, "Get your hands on a title by the {deadline}", "or take them off my payroll!"},
    getToWork,
}},

// Victories
{212, {
    listen,
    {If(HasRecord), Angry, "Did you know that you've only won {*wins}", Fixed("of your {*matches} matches in {*year} so far?"), SetAim},
    {Else, Angry, "You haven't won a single match in {*year}", "so far! Even our cleaner has pinned somebody.", SetAim},
    {Angry, "Improve your win rate by the {deadline}", "or I'll find somebody who loses for less!"},
    getToWork,
}, {.words = {{"wins", Wins}, {"matches", Matches}, {"year", Year}}}},

// The mission is met. The words are given.
{250, {
    {Visitor, Player, Docile, "Congratulations, {player}! You followed my", "advice and made your prospects better than ever."},
    {If(AtSchool), Docile, "I wish I could offer you a reward, but at this", "level experience is the only reward there is!"},
    {Else, If(HasSaved), Docile, "You obviously don't need my help to make money,", "so there's no point in giving you a bonus!"},
    {Else, Docile, Fixed("As a reward for your efforts, here's a {sum} bonus!"), Fixed("I'll still be watching though, so don't get complacent..."), Soon, PlayerEarns},
    End(Attitude(Player, 1), Happiness(Player, 1), EndMission),
}},

// The mission has failed. The words are given.
{251, {
    {Visitor, Player, Angry, "Well, {player}, your time is up and it", "seems you've failed to follow my advice."},
    {If(AtSchool), Angry, Fixed("Unfortunately, this is the end of the road for you."), Fixed("Maybe you'll put more effort into your next big idea...")},
    {Else, Angry, Fixed("Slackers like you don't belong at {fed}!"), "Clean out your locker and get out of my sight..."},
    End(Attitude(Player, -1), Happiness(Player, -1), EndMission),
}},

};
