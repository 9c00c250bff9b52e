/*
 * Holds the texts of the match news in one constant table, together with the small tests that
 * choose between several stories about one event. The judges leave an event number; FindStory
 * walks through the table for it and takes the last row whose test is absent or true. Rows about
 * the same event therefore go from the general to the special. The tests change nothing, and they
 * read the game as it stands after the match: who holds the titles now, who held them before, what
 * the body did in the ring.
 */
#include "career/career.h"
#include "career/titles.h"
#include "core/game_state.h"
#include "news/match_marks.h"
#include "news/match_stories.h"
#include "news/tales.h"

namespace {

// Values for Story::reaction. WriteStory copies it to the page even when it is 0, so a row without
// one sets eReaction to 0. Applause goes with the rows that announce a NEW champion, including
// those where GlassCeiling or GrowingPains has taken the place of the title's own tale; a defended
// title gets none. Silence belongs to the two gravest injuries, Dies and Paralyzed.
constexpr int applause = 9, silence = -1;
// Values for Story::pose, which reaches the page only when it is above 0. The fields of a row are
// filled by position, with the test first, then the pose, then the reaction. A row that wants a
// pose but has no test must therefore write nullptr before it, as in "nullptr, ashamed", and one
// that wants only a reaction writes "nullptr, 0, applause". Leaving out the 0 would turn the
// reaction into a pose.
constexpr int ashamed = 95, spent = 235;

// ---- When a story is another ----

bool InTeams(const Subject& who) { return who.game.matchTeams > 0; }
// Gives the function of the same name at global scope, which takes the game, the signature that
// Story::applies asks for. Two events use it. MustLeave then speaks of weeks out of the ring with
// {away} instead of a move from {oldfed} to {fed}, and GreatMatch calls the match entertaining
// instead of compelling.
bool Books(const Subject& who) { return ::Books(who.game); }
// The event Turns does not say in which direction he turned; this reads it from what he is now.
// The new alignment must therefore be in charHeel before the page is written, or the story would
// tell the opposite. The row without a test is "Turns Face", so a charHeel of 0 or less ends
// there, and "Turns Heel" follows it to win when this is true.
bool IsHeel(const Subject& who) { return who.person.charHeel > 0; }
// Keeps the grammar right. With charInjuryTime 1 the first row applies and says "for a week"; with
// 3 this test lets the later row win, and {weeks} makes it "for the next 3 weeks". Without it a
// single week would read "1 weeks". Both Injured and BadlyInjured come in such a pair, and the
// order within the pair matters: the row without a test has to stand first.
bool IsAwayForWeeks(const Subject& who) { return who.person.charInjuryTime > 1; }
// Divides Sidelined at the same border as JudgeIdleness. At TakesPart or below he was not tagged
// in, surely lost a point of happiness, and reads that he "was not tagged into that match". Above
// it, and up to the 1000 that JudgeIdleness allows, he was in the ring for a while and reads that
// he "was barely used". If the border moves in one place it must move in the other, or the text
// contradicts what happened to him.
bool WasTaggedIn(const Subject& who) { return who.body.pActive > Active::TakesPart; }
// charWorked counts the matches that matter, and LeaveMarkOnWrestler raises it by one for each. It
// goes from 0 or a helper's -1 to 1, then to 2 and 3. At 2 the rows about wrestling "twice in one
// night" are right, so this begins at 3, where "so many times" takes over. Sparring does not raise
// the count.
bool WorkedOften(const Subject& who) { return who.person.charWorked > 2; }
// Chooses the plural. JudgeEffort gives the tale Eliminates for a single fall when his side was
// beaten, and for two or more on either side. With 1 the general row speaks of "an elimination";
// with 3 this one wins and {falls} makes it "eliminating 3 opponents". The number is printed as a
// figure, so at 1 the sentence would read "1 opponents".
bool BeatSeveral(const Subject& who) { return who.body.pFalls > 1; }

// Who held the titles of his house before, as opposed to fedChamp, which holds those of now. The
// tests below need both: somebody found in both lists has defended a title, somebody found only in
// the new one has won it. They must be asked while the old list still describes the time before
// this match. It returns a reference into the game and copies nothing.
const ListFrom1<int, 5>& OldChampions(const Subject& who) { return who.game.feds[who.person.charFed].fedOldChamp; }
// Divides the winning tale WorldTitle in two. Say that 12 held the title before. If 12 wins again,
// this is true and the later row, "Defends Title", is taken; if 20 beats him, it is false and the
// first row congratulates a NEW champion. The losing tale needs no such test, because JudgeTitle
// gives it only to somebody who did hold the belt.
bool HeldWorldTitle(const Subject& who) { return OldChampions(who)[Title::World] == who.person.id; }
// The same division for the second belt. The two rows also differ in what has to happen before
// they are seen. A defence is told only if the win moved his popularity, since ForgetVainWin
// otherwise takes the tale back from somebody who already held the title. A new champion keeps his
// tale even at an unchanged popularity, and so the row without a test does not promise that his
// profile has risen.
bool HeldInterTitle(const Subject& who) { return OldChampions(who)[Title::Inter] == who.person.id; }
// The pair has two places and he may stand in either. Besides the defence row this serves
// KeptTitle, and HeldTagTitleAlone below. That one looks for a place that is 0: the usual row
// about lost titles names both with {losers}, and NameOf would print "nobody" for the empty half.
// With 12 and 0 in the old list, 12 gets the row that speaks of him alone.
bool HeldTagTitle(const Subject& who) { return OldChampions(who)[Title::TagOne] == who.person.id || OldChampions(who)[Title::TagTwo] == who.person.id; }

/// He won beside somebody else than the one who held them with him.
bool KeptHalfOfTagTitles(const Subject& who) {
    // Both names are references, and the second & is needed for that: without it "now" would be a
    // copy of the whole list. The comparison is between two pairs and does not look at who.person
    // beyond his house, so both present partners get the same answer, the one who stayed as well
    // as the one who is new.
    const auto &before = OldChampions(who), &now = who.game.feds[who.person.charFed].fedChamp;
    // Asks whether the present holder of one place was in the old pair at all, in whichever place.
    // Partners who merely stand the other way round, 15 and 12 instead of 12 and 15, are thus
    // still the same team.
    const auto heldThem = [&](int title) { return now[title] == before[Title::TagOne] || now[title] == before[Title::TagTwo]; };
    // True when exactly one of the two was champion before. From 12 and 15 to 12 and 20 it gives
    // true and false, so one has changed partners. The same pair gives true twice and counts as a
    // defence, and 20 and 21 give false twice and are new champions. For 12 in the first case
    // HeldTagTitle is true as well, so the row "Change Partners" must stand after "Defend Titles",
    // or he would be told of a defence and his partner of a change.
    return heldThem(Title::TagOne) != heldThem(Title::TagTwo);
}

/// The other one has left the house, or was never found.
bool HeldTagTitleAlone(const Subject& who) { return HeldTagTitle(who) && (OldChampions(who)[Title::TagOne] == 0 || OldChampions(who)[Title::TagTwo] == 0); }

/// The belt that was fought for is his, new or again.
bool WonTitle(const Subject& who) {
    // What was at stake, not what was won. A match without a title has a value outside World to
    // Tags and ends at the range test below. That test does a second service: KeptTitle uses the
    // same number as an index, and may do so only because WonTitle has looked at it first.
    const int stake = who.game.matchReward;
    // Being on the winning side is not enough, for a win need not hand over the belt, and holding
    // it is not enough either, for a champion may sit on the losing side. Both together leave the
    // winner who has the belt now. Whether he had it before is left open, so this is true for a
    // new champion and for an old one; KeptTitle tells them apart.
    return stake >= Reward::World && stake <= Reward::Tags && IsOnWinningSide(who.game, who.body) && HoldsTitle(who.game, who.person.id, stake);
}
// Needed for GlassCeiling and GrowingPains. LimitFame comes last among the judges and puts its own
// tale over that of the title, so a champion at the limit of his house would otherwise read
// nothing of his belt. Both events have three rows: a general one, one for WonTitle and one for
// this. Since whoever kept a title passes WonTitle too, the row with this test has to be the last
// of the three, or a defence would be announced as a NEW champion.
bool KeptTitle(const Subject& who) {
    // Indexed by matchReward, so the order is that of the rewards: World, Inter and Tags must be
    // 1, 2 and 3. The nullptr only fills place 0. A further reward with a title would need its
    // test here, and the range in WonTitle would have to grow with it.
    constexpr bool (*held[])(const Subject&) = {nullptr, HeldWorldTitle, HeldInterTitle, HeldTagTitle};
    // The order of the two halves matters. WonTitle goes first and stops at a reward outside the
    // titles, so the empty place is not called and the index stays inside the list. With the
    // second belt at stake the call goes to HeldInterTitle: true means that he has defended it,
    // false that it is new to him.
    return WonTitle(who) && held[who.game.matchReward](who);
}

// ---- What several may have on the cover after one match ----

constexpr Titles outgrown{"Hits Glass Ceiling", "Outgrows The House", "No Room Upstairs", "Known To Everybody", "Top Of The Ladder"};
// Shared by the three rows of GrowingPains, so the titles have to suit somebody without a belt, a
// new champion and an old one alike. The tale comes from LimitFame when he is at the level of his
// house or up to four above it and the roll gave him nothing: with the house at 70 he came with 72
// and leaves with 72. The titles therefore speak of being held back, and not of an end, which is
// for those of GlassCeiling.
constexpr Titles hindered{"Growing Pains", "In A Small Pond", "Held Back", "Needs More Room"};
// Shared by the two rows of GreatMatch, which JudgeQuality reaches in two ways. In a wrestler's
// career the match has to pass WasCompelling: long, close and exhausting. Otherwise its
// entertainment has to exceed sixty times his popularity. The texts differ accordingly, compelling
// in one row and entertaining in the other, but the titles have to fit both and so claim neither
// the length nor the score.
constexpr Titles classics{"Classic Encounter", "Gives Everything", "One For The Album", "Earns A Long Bath"};
// Shared by both rows of Eliminates, the one for a single opponent and the one for several. A
// title is chosen without regard to pFalls, so one that named a number would be wrong for half of
// the cases. It must not suggest a victory either, since JudgeEffort gives this tale to somebody
// who is not the winner himself.
constexpr Titles eliminations{"High Body Count", "Makes Some Room", "Shows The Way Out", "Thins Them Out", "Tidies Up", "Opens The Exit"};

// The order of different events does not matter, but among rows of the same event the one without
// a test stands first, since a later row that applies replaces it. The tale of a loser is the
// winner's plus asLoser, and that of a risen stat is statRose minus the stat, just as the judges
// write them. A row has room for eight texts, and fewer are ended by the empty places. A text may
// use the braces from the word table and no others. An event without a row leaves its page as it
// was.
constexpr Story stories[] = {
    // ---- A stat rose ----
    {Tale::statRose - Stat::Attitude, nullptr, "Model Employee", {"{rise}", "{rise} {He} even carried somebody else's bag.", "{rise} {He} thanked the man who sweeps the ring.",
        "{rise} {He} put the chair back where {he} had found it.",
        "{rise} {He} even let the others finish a sentence."}},
    {Tale::statRose - Stat::Toughness, nullptr, "Absorbs Punishment", {"{rise}", "{rise} {He} says it only hurts when {he} laughs.", "{rise} The mat has asked for a day off.",
        "{rise} {He} now says 'ouch' only out of politeness.",
        "{rise} {His} forehead has left a mark on the ring post."}, nullptr, 2},
    {Tale::statRose - Stat::Stamina, nullptr, "Sets The Pace", {"{rise}", "{rise} {He} was still running when the lights went out.", "{rise} {He} took the stairs home.",
        "{rise} {He} got to the end, and asked when it would begin.",
        "{rise} {He} even had enough breath left to complain."}, nullptr, 21},
    {Tale::statRose - Stat::Agility, nullptr, "Takes Flight", {"{rise}", "{rise} The lamps over the ring have been warned.", "{rise} {He} came down eventually.",
        "{rise} {He} now leaves the ring over the top rope, even for a glass of water.",
        "{rise} Two pigeons have complained."}, nullptr, 122},
    {Tale::statRose - Stat::Skill, nullptr, "Gets Technical", {"{rise}", "{rise} {He} has begun to give {his} holds first names.", "{rise} Somebody in row three took notes.",
        "{rise} Two people had to untie {his} opponent.",
        "{rise} {He} can now do on purpose what used to happen by accident."}, nullptr, 31},
    {Tale::statRose - Stat::Strength, nullptr, "Getting Stronger", {"{rise}", "{rise} The dressing room needs a new door.", "{rise} {He} opens jars for the whole corridor.",
        "{rise} {He} shook hands with the referee, who now counts with the left.",
        "{rise} {He} leaned on the bus, and it left early."}, nullptr, 3},

    // ---- What a match leaves behind ----
    {Tale::ComesOut, nullptr, "Comes Out", {
        "{name} has drawn the media's attention by coming out as gay. The whole hall stood up for {him}.",
        "{name} has come out as gay, and the whole hall stood up. {He} says that it was the loudest night of {his} life."}},
    {Tale::Sidelined, nullptr, "Sidelined", {
        "{name} is upset that {he} was not tagged into that match.",
        "{name} was not tagged into that match and is upset. {He} warmed up for it twice.",
        "{name} is upset that {he} was not tagged into that match. {He} had held out {his} hand like a waiter.",
        "{name} was not tagged into that match and is upset. {He} now knows every screw of that ring post."}},
    {Tale::Sidelined, nullptr, "Sidelined", {
        "{name} is upset that {he} was barely used in that match.",
        "{name} is upset: {he} was barely used in that match, and {his} hair is still dry.",
        "{name} is upset that {he} was barely used in that match. {He} had only just found out who was on {his} side.",
        "{name} was barely used in that match and is upset. {He} says that there is a draught on the apron."}, WasTaggedIn},
    {Tale::MakesFriend, nullptr, "Blood Brothers", {
        "{name} has become good friends with {other} after working that match.",
        "{name} and {other} worked that match together and have become good friends. They share a car now, and the petrol."}},
    {Tale::MakesEnemy, nullptr, "Afterburn", {
        "{name} has fallen out with {other} after working that match.",
        "{name} has fallen out with {other} over that match. They now leave by different doors."}},
    {Tale::GoesHome, nullptr, "Home Time", {"{name} has gone home early now that {his} match is over. {He} will not be available for the rest of the show."}},
    {Tale::WalksOut, nullptr, "Walks Out", {
        "{name} has stormed out of the arena, upset about the outcome of that match.",
        "{name} did not like how that match ended and has stormed out of the arena. {He} came back once, for {his} bag."}},
    {Tale::SpeaksOut, nullptr, "Speaks Out", {"{name}'s controversial remarks have made {him} the talk of the industry."}},
    {Tale::StumblesOverWords, nullptr, "Drops The Mic", {"{name} is embarrassed to have stumbled over {his} words in that promo."}, nullptr, ashamed},
    {Tale::TalksNonsense, nullptr, "Talks Nonsense", {"{name} is embarrassed to have taken part in a promo that made no sense.",
        "That promo made no sense, and {name} was in it. {He} is embarrassed, and blames the page numbers.",
        "{name} took part in a promo that made no sense. {He} is embarrassed. The microphone would like to work elsewhere.",
        "{name} is embarrassed: that promo made no sense, not even to those who had shouted along.",
        "Three professors could not explain that promo. {name} is embarrassed to have taken part in something that made so little sense.",
        "{name} is embarrassed to have taken part in a promo that made no sense. It did have a nice beginning.",
        "{name} took part in that promo, and it made no sense. {He} is embarrassed. Whoever wrote it is on holiday.",
        "{name} would like to have that promo back, since it made no sense. {He} is embarrassed, and the fans are still thinking."}, nullptr, ashamed},
    {Tale::WorksInjured, nullptr, "Soldiers On", {
        "{name} is upset about being made to work through an injury.",
        "{name} was made to work through an injury and is upset. The {injury} agrees with {him}."}},
    {Tale::Overworked, nullptr, "Overworked", {
        "{name} is upset about having to wrestle twice in one night.",
        "{name} had to wrestle twice in one night and is upset. {He} would like to be paid twice, too.",
        "Two matches in one night were one too many for {name}. {He} is upset, and {his} boots are still wet.",
        "{name} was already in the bath when {he} had to wrestle again. {He} is upset."}},
    {Tale::Overworked, nullptr, "Overworked", {"{name} is upset about having to wrestle so many times in one night."}, WorkedOften},
    {Tale::Endorses, nullptr, "All Sold Out", {
        "{name} has damaged {his} reputation by abusing {his} position to endorse {product}.",
        "{name} has damaged {his} reputation by abusing {his} position to endorse {product}. The fans had paid for a match."}},
    {Tale::BannedMove, nullptr, "Makes Wrong Move", {"{name} will be disciplined for using the banned move '{move}' in that match."}},
    {Tale::Turns, nullptr, "Turns Face", {"That encounter established {name} as a 'Face' who has the support of the fans.",
        "That encounter established {name} as a 'Face' who has the support of the fans. A stranger has already hugged {him} at the exit.",
        "That encounter established {name} as a 'Face' who has the support of the fans. {His} shirts will be printed in brighter colours.",
        "That encounter established {name} as a 'Face' who has the support of the fans. {He} has promised to return two chairs."}},
    {Tale::Turns, nullptr, "Turns Heel", {"That encounter established {name} as a 'Heel' whom the fans despise.",
        "That encounter established {name} as a 'Heel' whom the fans despise. They booed {him} to the car, and {he} found it too quiet.",
        "That encounter established {name} as a 'Heel' whom the fans despise. {He} celebrated by taking the last towel.",
        "That encounter established {name} as a 'Heel' whom the fans despise. {His} aunt still claps, but with one hand."}, IsHeel},
    {Tale::Interferes, nullptr, "Steals The Spotlight", {
        "{name} has generated a buzz by interfering in that match.",
        "{name} had no business in that match, and now everybody talks about {him}.",
        "{name} interfered in that match and has generated a buzz. {He} says that {he} was only looking for the exit.",
        "{name} has generated a buzz by interfering in that match. Those who were in it have not thanked {him} yet."}},
    {Tale::MustLeave, nullptr, "Has To Go", {"{name} must leave {oldfed} by the stipulation of that match. Next stop: {fed}."}},
    {Tale::MustLeave, nullptr, "Has To Go", {"{name} must stay out of the ring for the next {away} weeks to sell the stipulation of that match."}, Books},
    {Tale::LosesHair, nullptr, "Loses Hair", {
        "{name} has had {his} hair shaved off by the stipulation of that match.",
        "By the stipulation of that match {name} has had {his} hair shaved off. {He} has bought three hats."}},
    {Tale::HasNoHair, nullptr, {"Nothing To Shave", "Spares The Barber"}, {
        "By the stipulation of that match {name} was to have {his} hair shaved off. There was none, and the barber has sent the booker a bill.",
        "The winner of that match was promised {name}'s hair. Nobody had looked whether there was any."}},

    // ---- Injuries ----
    {Tale::Exhausted, nullptr, "Running On Empty", {
        "{name} seems to have been sustained by adrenaline in that match. Now that it is over, {he} suffers from exhaustion.",
        "{name} was wide awake until the bell and asleep soon after it. The doctor calls it exhaustion."}, nullptr, spent},
    {Tale::Stitches, nullptr, "Stitched Up", {"{name} needed stitches after some facial damage in that match. {He} will be nursing the wound until next week."}},
    {Tale::Dies, nullptr, "{born} - {year}", {
        "{name} sustained an extremely serious injury in that match. The medics were unable to resuscitate {him}. {He} has died of {his} injuries. {He} was {age}."}, nullptr, 0, silence},
    {Tale::Paralyzed, nullptr, "Paralyzed", {
        "{name} sustained an extremely serious injury in that match and was rushed to hospital, where it is feared that {he} may be paralyzed. {His} wrestling career is almost certainly over."}, nullptr, 0, silence},
    {Tale::BadlyInjured, nullptr, "Seriously Injured", {
        "{name} severely injured {his} {injury} in that match and will be out of action for a week. Even then {he} may be a shadow of {his} former self."}},
    {Tale::BadlyInjured, nullptr, "Seriously Injured", {
        "{name} severely injured {his} {injury} in that match and will be unable to wrestle for the next {weeks} weeks. Even then {he} may be a shadow of {his} former self."}, IsAwayForWeeks},
    {Tale::Injured, nullptr, "Injured", {"{name} injured {his} {injury} in that match and will be out of action for a week."}},
    {Tale::Injured, nullptr, "Injured", {
        "{name} injured {his} {injury} in that match and will be out of action for the next {weeks} weeks.",
        "{name} will be out of action for the next {weeks} weeks: {he} injured {his} {injury} in that match. Grapes are welcome.",
        "That match was too hard for {name}'s {injury}. {He} will be out of action for the next {weeks} weeks."}, IsAwayForWeeks},
    {Tale::FalseAlarm, nullptr, "False Alarm", {
        "On closer inspection {name}'s injury was a false alarm, and no lasting damage has been done.",
        "{name}'s injury was a false alarm, and no lasting damage has been done. {He} would like the flowers all the same."}},

    // ---- Credit without a win ----
    {Tale::Eliminates, nullptr, eliminations, {
        "{name} has emerged from that match with some credit after scoring an elimination.",
        "{name} threw one of them out and leaves that match with some credit. {He} would have liked to throw out more.",
        "One opponent went home early because of {name}, who leaves that match with some credit.",
        "{name} scored an elimination in that match, and leaves it with some credit. {He} waved goodbye to it for a long time.",
        "{name} leaves that match with some credit: {he} showed one opponent the shortest way out."}},
    {Tale::Eliminates, nullptr, eliminations, {
        "{name} has emerged from that match with some credit after eliminating {falls} opponents.",
        "{falls} opponents went home early because of {name}, who leaves that match with some credit.",
        "{name} eliminated {falls} opponents in that match, and leaves it with some credit and sore arms.",
        "{name} has emerged from that match with some credit. {He} eliminated {falls} opponents, and all of them would like a word with {him} now."}, BeatSeveral},
    {Tale::LastsToEnd, nullptr, "Fights To The End", {
        "{name} has emerged from that match with some credit after surviving to the end.",
        "{name} was there until the end, which is more than most can say. {He} leaves that match with some credit.",
        "{name} survived to the end of that match, and leaves it with some credit. Only the winner stayed longer.",
        "{name} has emerged from that match with some credit: {he} was still there when they began to fold up the chairs."}},

    // ---- Lost ----
    {Tale::WonBrawl, "Chaos Erupts", "Behind The Scenes", {"{name}'s reputation has benefited from coming out on top in that altercation."}},
    {Tale::LostBrawl, "Chaos Erupts", "Behind The Scenes", {"{name}'s reputation has been damaged after losing that altercation."}},
    {Tale::ClientWins + Tale::asLoser, nullptr, "Blame Game", {
        "{name} is disappointed that {his} client, {client}, lost that match.",
        "{name}'s client, {client}, lost that match. {name} is disappointed, and wants it known that {he} only gave advice.",
        "{client} lost that match, and {name} is disappointed. {He} has asked whether managers may swap.",
        "{name} is disappointed that {client} lost that match. {He} had shouted 'duck' in time, {he} says."}},
    {Tale::JobsAgain, nullptr, "Jobs Again", {
        "{name} has been firmly established as a jobber and is no longer expected to win matches.",
        "{name} is now firmly established as a jobber. Nobody expects {him} to win, which at least saves time."}},
    {Tale::LastsLonger + Tale::asLoser, nullptr, "Cannot Get It Done", {
        "{name}'s reputation has suffered after failing to finish off an inferior opponent.",
        "{name} had all the time in the world and an inferior opponent, and still did not finish the job. {His} reputation has suffered."}},
    {Tale::BeatsHouse + Tale::asLoser, "{fed}", "Second Best", {"{name} has damaged the reputation of {fed} by failing to win that inter-promotional contest."}},
    {Tale::TagTitles + Tale::asLoser, "Former Champions", "Lose Titles", {"{losers} have damaged their profiles by losing the Tag Championships in that match."}},
    {Tale::TagTitles + Tale::asLoser, nullptr, "Loses Titles", {"{name} has damaged {his} profile by losing the Tag Championships in that match."}, HeldTagTitleAlone},
    {Tale::InterTitle + Tale::asLoser, nullptr, "Drops Title", {
        "{name}'s status has dropped after losing the {second} Championship in that match.",
        "{name} lost the {second} Championship in that match, and some status with it. {He} still looks for the belt in the morning."}},
    {Tale::WorldTitle + Tale::asLoser, nullptr, "Drops Title", {
        "{name}'s status has dropped after losing the {first} Championship in that match.",
        "{name} lost the {first} Championship in that match, and some status with it. {His} trousers will need another belt."}},
    {Tale::Squash + Tale::asLoser, nullptr, "Squashed", {
        "{name}'s profile has suffered considerably after being defeated so easily.",
        "{name} was defeated so easily that half of the crowd was still looking for its seats. {His} profile has suffered considerably.",
        "That was over quickly. {name} was defeated so easily that {his} profile has suffered considerably. {He} never got {his} jacket off.",
        "{name}'s profile has suffered considerably: {he} was defeated so easily that the bell was still humming.",
        "It was an easy defeat, and {name}'s profile has suffered considerably. {His} warm-up had taken longer.",
        "{name} was defeated so easily that {his} profile has suffered considerably. The fans would like half of their money back."}},
    {Tale::Upset + Tale::asLoser, nullptr, "Humiliated", {
        "{name}'s profile has suffered considerably after losing to an inferior opponent.",
        "{name} lost to an inferior opponent and {his} profile has suffered considerably. The opponent has ordered a framed picture.",
        "On paper {name} could not lose that match. {He} did, and {his} profile has suffered considerably. So has the paper.",
        "{name}'s profile has suffered considerably: {he} lost to an inferior opponent, who had asked {him} for an autograph first.",
        "{name} had promised to go easy on an inferior opponent. {He} kept {his} word, lost, and {his} profile has suffered considerably.",
        "{name} lost to an inferior opponent, and {his} profile has suffered considerably. {He} now calls it a gift, and hopes for a thank-you."}},
    {Tale::MajorNight + Tale::asLoser, nullptr, "Falters", {
        "{name}'s profile has suffered considerably after a loss at a major event.",
        "{name} lost when everybody was watching. {His} profile has suffered considerably, and {his} mother has switched off the telephone.",
        "{name} kept {his} worst night for a major event. {His} profile has suffered considerably.",
        "{name}'s profile has suffered considerably: {he} lost at a major event, and in very good light.",
        "{name} lost at a major event. {His} profile has suffered considerably, and the cake that was waiting has gone back to the baker."}},
    {Tale::BeatsMany + Tale::asLoser, nullptr, "Lost In The Mix", {
        "{name}'s profile has suffered considerably from being the losing participant in that match.",
        "Of all the people in that match it was {name} who lost it. {His} profile has suffered considerably.",
        "There were plenty to choose from, but it was {name} who lost that match. {His} profile has suffered considerably. {He} would have shared.",
        "{name} was the losing participant in that match. {His} profile has suffered considerably; the others have sent a card."}},
    {Tale::Wins + Tale::asLoser, nullptr, {"Falls Short", "Not This Time", "Out Of Luck"}, {
        "{name} lost that match, and {his} name will be a little smaller on the next poster.",
        "{name} lost that match and a piece of {his} profile. {He} would like to have both back.",
        "{name} failed to win that match, and {his} profile has suffered. {He} says that the floor came up too fast.",
        "{name}'s profile has suffered after a defeat. {He} has watched it four times, and loses every time.",
        "{name}'s profile has suffered after {he} failed to win that match. {He} did have the better entrance.",
        "{name} did not win that match, and {his} profile has suffered a little. The shower had to listen to the whole story.",
        "{name}'s profile has suffered: that match did have a winner, but it was somebody else.",
        "{name} failed to win that match, and {his} profile shows it. {He} blames the left boot."}},
    {Tale::Wins + Tale::asLoser, nullptr, {"Losing Team", "On The Wrong Side", "Shares A Defeat", "Beaten In Company"}, {
        "{name}'s team was beaten in that match, and {his} profile has suffered from it.",
        "{name}'s side lost, and {his} profile has suffered. Everybody on it says that it was the others.",
        "Together they lost what {name} could have lost alone. {He} is a little less famous for it.",
        "{name} shares a defeat with {his} team, and {his} profile has suffered. {He} would gladly give up {his} share.",
        "There is no 'I' in 'team', says {name}, whose profile has suffered from its defeat.",
        "{name}'s profile has suffered: {his} team was beaten. {He} had so looked forward to saying 'we'.",
        "{name}'s team has cost {him} some fame. The dinner afterwards was cancelled, and so was the toast.",
        "{name} fought on the wrong side of that match, and {his} profile has suffered. From outside the two sides had looked the same."}, InTeams},
    {Tale::BailsOut, nullptr, "Bails Out", {
        "{name}'s reputation has been damaged considerably by bailing out of that match before it had finished.",
        "{name} left that match before it had finished. {His} reputation is considerably damaged; {his} car was seen to be very quick."}, nullptr, ashamed},

    // ---- The match itself, and how far one can come ----
    {Tale::GlassCeiling, nullptr, outgrown, {
        "{name} has reached the limit of {fed}'s popularity and must find new audiences elsewhere.",
        "Everybody who watches {fed} knows {name} by now. To become more popular {he} must find new audiences elsewhere.",
        "{name} has come as far as {fed}'s popularity goes. Beyond it {he} will need new audiences, and a longer bus ride.",
        "{fed} cannot make {name} any more popular. New audiences must be found elsewhere.",
        "{name} has reached the limit of {fed}'s popularity. Whoever has not heard of {him} by now lives somewhere else.",
        "There is no room above {name} at {fed}. For a larger audience {he} must look elsewhere, or stand on a chair.",
        "{fed}'s popularity has become too small for {name}, who must find new audiences elsewhere. {He} has begun across the street."}},
    {Tale::GlassCeiling, nullptr, outgrown, {
        "{name} is the NEW {belt} Champion, and as popular as {fed} can make {him}. {He} must show the belt to new audiences elsewhere."}, WonTitle, 0, applause},
    {Tale::GlassCeiling, nullptr, outgrown, {
        "{name} has defended the {belt} Championship, and reached the limit of {fed}'s popularity. New audiences must be found elsewhere.",
        "{name} is still {belt} Champion. Everybody who watches {fed} knows that by now, and new audiences must be found elsewhere."}, KeptTitle},
    {Tale::GrowingPains, nullptr, hindered, {
        "{name}'s progress is being hindered by the limitations of {fed}.",
        "{name} has grown about as far as {fed} can carry {him}. Their limitations hinder {his} progress.",
        "{name} would be further on if {fed} were. Their limitations hinder {his} progress.",
        "{name} keeps growing and {fed} do not. {His} progress is being hindered by their limitations."}},
    {Tale::GrowingPains, nullptr, hindered, {
        "{name} is the NEW {belt} Champion! Now only the limitations of {fed} hinder {his} progress."}, WonTitle, 0, applause},
    {Tale::GrowingPains, nullptr, hindered, {
        "{name} has defended the {belt} Championship. It is the limitations of {fed} that hinder {his} progress.",
        "{name} is still {belt} Champion, and would be further on if {fed} were. Their limitations hinder {his} progress."}, KeptTitle},
    {Tale::PoorMatch, nullptr, {"Underwhelms", "Falls Flat", "Better Forgotten", "Has Better Nights"}, {
        "{name} took part in a match so disappointing that {his} reputation left before the bell.",
        "{name} took part in a disappointing match, and {his} reputation has been damaged. Row four would like its evening back.",
        "That match was a disappointment, and {name}'s reputation has been damaged. The loudest cheer was for the ice cream.",
        "{name}'s reputation has suffered from a disappointing match. Two fans were seen playing cards.",
        "Nobody will remember that match, and {name} hopes it stays so. {His} reputation has been damaged.",
        "{name}'s reputation has been damaged by that disappointing match. Halfway through it the crowd began to cheer for the clock.",
        "That match was so disappointing that {name}'s reputation has been damaged. The commentators talked about their gardens."}},
    {Tale::GreatMatch, nullptr, classics, {
        "{name}'s profile has risen after taking part in such a compelling match.",
        "That match was so compelling that not one fan went for popcorn. {name}'s profile has risen, and the popcorn man has complained.",
        "{name}'s profile has risen after a match that could have gone on all night. The two who were in it disagree.",
        "{name}'s profile has risen after such a compelling match. Whoever had a seat forgot to use it.",
        "It was compelling from the first bell to the last. {name}'s profile has risen, and {his} opponent has asked for the film."}},
    {Tale::GreatMatch, nullptr, classics, {
        "{name}'s profile has risen after taking part in such an entertaining match.",
        "{name} took part in a match that entertained everybody, and {his} profile has risen. Strangers hugged in row nine.",
        "{name}'s profile has risen: that match was so entertaining that a pickpocket in row six forgot to work.",
        "People will talk about that match all the way home. {name} was in it, and {his} profile has risen.",
        "That was entertaining! {name}'s profile has risen after it, and the roof has been checked.",
        "{name}'s profile has risen after such an entertaining match. Even the ring crew forgot to be bored.",
        "That match was so entertaining that {name}'s profile has risen, and so has the price of parking."}, Books},
    {Tale::ClientWins, nullptr, "Pulls The Strings", {
        "{name} is happy that {his} client, {client}, won that match.",
        "{name}'s client, {client}, won that match. {name} is happy, and has already explained how {he} did it.",
        "{name} is happy: {client} won that match. {He} now calls it 'our' victory.",
        "{client} won that match, and {name} is as happy as if {he} had done anything. {He} carried the towel."}},
    {Tale::ActsInMovie, nullptr, {"In The Spotlight", "Finds The Camera", "Wants A Trailer"}, {
        "{name} has benefited from the exposure of appearing in a movie.",
        "{name} has benefited from appearing in a movie. {He} now asks where the camera is before {he} falls."}},
    {Tale::GetsExposure, nullptr, {"Gets Exposure", "Gets Noticed", "Gets Around"}, {
        "{name} has benefited from the exposure of wrestling for a major promotion.",
        "{name} has wrestled for a major promotion and benefited from it. Somebody asked for {his} autograph, and then for a pen.",
        "A night with a major promotion has done {name} good. Two strangers have greeted {him}, and one of them got the name right.",
        "More people know {name} now that {he} wrestles for a major promotion. The baker no longer asks how the name is spelt.",
        "{name} has been seen on a major promotion's show, and is better known for it. The bus driver now waits for {him}, and so does the whole bus.",
        "A major promotion has shown {name} to the world, and a good part of it looked up."}},
    {Tale::LastsLonger, nullptr, "Goes The Distance", {
        "{name}'s profile has improved by going the distance with a superior opponent.",
        "Nobody had expected {name} to last that long against a superior opponent. {His} profile has improved."}},

    // ---- Won ----
    {Tale::BeatsHouse, "{fed}", "Reigns Supreme", {"{name} has raised the profile of {fed} by winning that inter-promotional contest."}},
    {Tale::TagTitles, "New Champions", "Crowned", {"Congratulations to {champions} for becoming the NEW Tag Team Champions of {fed}!"}, nullptr, 0, applause},
    {Tale::TagTitles, "Tag Champions", "Defend Titles", {"{champions} have cemented their reign by defending the Tag Team Championships in that match."}, HeldTagTitle},
    {Tale::TagTitles, "Tag Champions", "Change Partners", {"{champions} are the Tag Team Champions of {fed}. One of them was before, and has only changed partners."}, KeptHalfOfTagTitles},
    {Tale::InterTitle, nullptr, "Wins Title", {"Congratulations to {name} for becoming the NEW {second} Champion of {fed}!"}, nullptr, 0, applause},
    {Tale::InterTitle, nullptr, "Defends Title", {
        "{name} has cemented {his} reign by defending the {second} Championship in that match.",
        "{name} has defended the {second} Championship in that match. {His} reign goes on, and so does the polishing."}, HeldInterTitle},
    {Tale::WorldTitle, nullptr, "Wins Title", {"Congratulations to {name} for becoming the NEW {first} Champion of {fed}!"}, nullptr, 0, applause},
    {Tale::WorldTitle, nullptr, "Defends Title", {
        "{name} has cemented {his} reign by defending the {first} Championship in that match.",
        "{name} has defended the {first} Championship in that match and cemented {his} reign. The belt was seen to smile."}, HeldWorldTitle},
    {Tale::Squash, nullptr, "Dominates", {
        "{name}'s profile has improved considerably by winning so convincingly.",
        "{name} won so convincingly that the popcorn was still warm. {His} profile has improved considerably.",
        "{name} hardly broke into a sweat. {His} profile has improved considerably by such a convincing win.",
        "{name}'s profile has improved considerably. It was such a convincing win that there was time for two encores.",
        "{name} won so convincingly that the camera missed it. {His} profile has improved considerably all the same.",
        "It was over before the fans had chosen a side. {name}'s convincing win has done {his} profile considerable good."}},
    {Tale::Upset, "The Underdog", "Bites Back!", {
        "{name}'s profile has improved considerably by defying the odds to be the unlikely winner.",
        "Nobody had put money on {name}, not even {his} cousin. As the unlikely winner {he} has improved {his} profile considerably.",
        "The odds were against {name}, and {he} won all the same. {His} profile has improved considerably, and two bookmakers have closed early.",
        "{name} is the unlikely winner, and {his} profile has improved considerably. {He} had already thanked everybody for coming.",
        "Even the poster had {name} lying down. {He} defied the odds, and {his} profile has improved considerably. The poster will need work."}},
    {Tale::MajorNight, nullptr, "Shines", {
        "{name}'s profile has improved considerably by winning at a major event.",
        "{name} won at a major event and {his} profile has improved considerably. Relatives {he} had never met have called.",
        "The big nights are {name}'s nights. {He} won, and {his} profile has improved considerably.",
        "{name} won at a major event, and {his} profile has improved considerably. {He} has asked whether next week could be major, too.",
        "At a major event everybody watches, and this time they saw {name} win. It has done {his} profile considerable good."}},
    {Tale::BeatsMany, "Fending Off", "Allcomers", {
        "{name}'s profile has improved significantly by being the winning participant.",
        "There were many of them, and {name} won. {His} profile has improved significantly; the others compare notes.",
        "{name} is the participant who won, and {his} profile has improved significantly. {He} never learned all of the others' names.",
        "Somebody had to win that match, and {name} did. {His} profile has improved significantly, and there was suddenly a lot of room in the ring."}},
    {Tale::Wins, nullptr, "Wins", {
        "{name} won that match, and {his} name will be a little larger on the next poster.",
        "{name} won that match, and {his} profile is the better for it. {He} has asked for the bell as a souvenir.",
        "A victory in that match has improved {name}'s profile. {His} opponent would like to see it again, more slowly.",
        "{name} takes home a victory and a little more fame. {He} says that fame is the lighter of the two.",
        "{name} secured a victory in that match, and {his} profile has improved. {He} had {his} arm lifted a second time for the camera.",
        "{name}'s profile has improved by a victory in that match. {He} fell asleep with a smile, and with both boots on."}},
    {Tale::Wins, "Get With The", {"Winning Team", "Right People", "Happier Half"}, {
        "{name}'s team won that match, and {his} profile is the better for it.",
        "{name}'s side won, and {his} profile has improved. {He} says that {he} did most of it.",
        "Winning is easier in company: {name} did it with {his} team, and more people know {him} now.",
        "{name}'s team won, and {his} profile has improved, as has {his} opinion of {his} colleagues.",
        "{name} helped {his} team to a victory. {His} profile has improved, and in {his} account the team gets smaller every hour.",
        "{name}'s profile has improved with {his} team's victory. {He} was the first to lift an arm, and it was {his} own."}, InTeams},
    {Tale::NothingNew, "Going Through", {"The Motions", "The Usual", "Another Towel", "A Quiet Night", "The Back Door"}, {
        "{name} took part in that match, and no reporter has asked {him} about it.",
        "{name} took part in that match and {his} status is what it was. Only the laundry will remember.",
        "That match did nothing for {name}'s status, and nothing against it. The bus home was on time.",
        "{name}'s status has not been affected by that match. {He} has had longer evenings, and shorter ones.",
        "{name} fought, and {his} status has not moved an inch. {He} will be back next week, and so will the inch.",
        "Nothing about {name}'s status has changed after that match. {He} has already forgotten who else was in it.",
        "{name} took part in that match. It neither helped {his} status nor harmed it, but the shower was warm.",
        "That match left {name}'s status where it found it. The fans clapped in the right places."}},
};

}  // namespace

// The table itself is hidden in the unnamed namespace, and this is the way to it from outside. The
// span points into a constant array that lives as long as the program, so the pointer to a Story
// that FindStory returns stays valid after the loop. The length comes from the array, and a new
// row needs no count to be changed.
std::span<const Story> MatchStories() { return stories; }
