/*
 * Holds the words of the feed and the conditions under which somebody may post them. Each Thought
 * pairs a test on the Post with a range of rolls, and its ideas give a text for some of these
 * rolls, at times with a test of their own. All tests are free functions that take just the Post,
 * because the tables store plain function pointers; they read the game and change nothing. Order
 * carries meaning twice: among ideas for one roll the last that holds counts, and among thoughts a
 * later one replaces an earlier. General words therefore stand before special ones.
 */
#include <algorithm>

#include "career/dates.h"
#include "career/titles.h"
#include "core/game_state.h"
#include "news/feed_thoughts.h"

namespace {

// ---- About himself ----

bool Always(const Post&) { return true; }
// Guards the idea that prints {weeks}, so that nobody without a running contract counts down to
// nothing.
bool IsSigned(const Post& post) { return post.author.charContract > 0; }
bool IsPaid(const Post& post) { return post.author.charSalary > 0; }
// The clause is a template argument because Idea::holds is a plain function pointer and cannot
// carry a value. Each clause used in the table thus becomes a function of its own.
template <int clause>
bool Has(const Post& post) { return post.author.charClause[clause] > 0; }
bool HasPeaked(const Post& post) { return post.author.charPeaked > 0; }
// A relationship entry holds the id of a character, as Ties shows by comparing it with other.id;
// above 0 means that somebody is entered.
bool HasManager(const Post& post) { return post.author.charRelationship[Relation::Manager] > 0; }
bool HasPartner(const Post& post) { return post.author.charRelationship[Relation::Partner] > 0; }
// Compares the booker of the author's house with the author, so that a booker does not praise or
// fear himself in the posts about {booker}.
bool HasBoss(const Post& post) { return post.game.feds[post.author.House()].fedBooker != post.author.id; }
bool IsHurt(const Post& post) { return post.author.charInjured > Injury::None; }
// Together with IsFresh this leaves a gap: at a health of 50 to 89 neither holds, and roll 3 of
// the thought about his body brings no idea. As both can't hold at once, their order in the table
// does not matter.
bool IsTired(const Post& post) { return post.author.charHealth < 50; }
bool IsFresh(const Post& post) { return post.author.charHealth >= 90; }
bool IsFilmStar(const Post& post) { return post.author.charFed == Fed::Hollywood; }
// The table has no way to negate a test, so the opposite needs its own function. One of the two
// thoughts about films therefore occurs for every author.
bool IsNoFilmStar(const Post& post) { return !IsFilmStar(post); }
bool HoldsNothing(const Post& post) { return TitleHolder(post.game, post.author.id) == Belt::None; }

// ---- About the other ----

bool Ties(const Post& post, std::initializer_list<int> relations) {
    // One match among the listed entries is enough. The lambda captures the post by reference,
    // which is fine because any_of is done with it before Ties returns.
    return std::ranges::any_of(relations, [&](int relation) { return post.author.charRelationship[relation] == post.other.id; });
}
// Manager and partner count as friends here, so the warm posts also reach people who are tied to
// the author by work alone.
bool IsFriend(const Post& post) { return Ties(post, {Relation::Manager, Relation::Partner, Relation::Friend, Relation::RealFriend}); }
bool IsEnemy(const Post& post) { return Ties(post, {Relation::Enemy, Relation::RealEnemy}); }
bool OtherIsPaid(const Post& post) { return post.other.charSalary > 0; }
bool OtherIsHurt(const Post& post) { return post.other.charInjured > Injury::None; }
// Relies on the order of the Fed values: Legends and whatever is numbered below it count as gone.
// A new value put below Legends would silence WorksElsewhere for its people and bring them the
// farewell posts.
bool OtherIsGone(const Post& post) { return post.other.charFed <= Fed::Legends; }
// Leaves out those who are gone, so the posts about {otherfed} and the farewells can't both occur
// for the same other.
bool WorksElsewhere(const Post& post) { return post.author.charFed != post.other.charFed && !OtherIsGone(post); }
// Two people at the school share a charFed but are no colleagues, which keeps the talk of bosses,
// pay and clauses away from them.
bool IsColleague(const Post& post) { return post.author.charFed == post.other.charFed && post.author.charFed != Fed::School; }
bool WorksForLeader(const Post& post) { return post.other.charFed == post.game.fedLeader; }
// Holds when the other has the clause and the author lacks it. If both have it there is nothing to
// envy, and the roll brings no idea.
template <int clause>
bool IsEnvied(const Post& post) { return post.other.charClause[clause] > 0 && !Has<clause>(post); }

// ---- The calendar ----

bool IsMoustacheMonth(const Post& post) { return post.game.gamDate >= 41 && post.game.gamDate <= 44; }
// Fits the global function, which takes the whole game, to the signature that Thought::occurs asks
// for.
bool IsChristmas(const Post& post) { return ::IsChristmas(post.game); }
bool IsNewYear(const Post& post) { return post.game.gamDate == 1 || post.game.gamDate == 48; }

// Works only because its ideas stand after the plain ones for the same roll. At a gamDate of 42
// the second words replace the first; at 43 the test fails and the first remain.
bool InEvenWeek(const Post& post) { return post.game.gamDate % 2 == 0; }  ///< what comes often has second words then

// Says whether somebody could still be on tonight's card. This makes sense only while the player
// is a booker, and only for people in the house of the player's character.
bool WaitsForMatch(const Post& post, const CharacterRecord& person) {
    const GameState& game = post.game;
    // All must hold: he has not worked yet, is not away and is not hurt. PayStake and
    // TakeConsequences set charVacant, so somebody sent away by them does not complain about an
    // empty evening.
    return game.gamMode == Career::Booker && person.charFed == game.characters[game.gamChar].charFed && person.charWorked <= 0 && person.charVacant == 0 && person.charInjured == Injury::None;
}
bool Waits(const Post& post) { return WaitsForMatch(post, post.author); }
bool OtherWaits(const Post& post) { return WaitsForMatch(post, post.other); }
// Compares with the player's character and does not ask about the career. That he is the booker
// follows from OtherWaits, which has to hold before these ideas are looked at.
bool OtherBooks(const Post& post) { return post.other.id == post.game.gamChar; }  ///< of those who wait
// An idea has room for one test, so two conditions need a joint function. Its idea stands last for
// roll 1: for a waiting booker with id 7 in an even week the plain words, IsAmong<1>, OtherBooks
// and this one all hold, and this one wins.
bool OtherBooksInEvenWeek(const Post& post) { return OtherBooks(post) && InEvenWeek(post); }
// Unlike InEvenWeek, this stays the same for a person from week to week. An id of 7 leaves 1 and 8
// leaves 2, which pick the second and third wording; 9 leaves 0 and keeps the plain one.
template <int third>
bool IsAmong(const Post& post) { return post.other.id % 3 == third; }  ///< what is said of many has other words for some

// Later thoughts replace earlier ones, so what is urgent stands at the end. Waits and OtherWaits
// have a plain idea for each of their rolls 0 to 2, so they bring words whenever they occur, and
// OtherWaits wins over Waits. With a last of 10 many rolls stay silent: the thought about managers
// and partners answers only 0 and 1, two rolls of eleven. An Idea array has 16 places, and those
// left over are filled with roll 0 and a null text, so a reader must tell them from real ideas for
// roll 0 by the text.
constexpr Thought life[] = {
    {Always, 10, {{0, "{weeks} left on my contract. I'm not counting.", IsSigned}, {1, "${pay} a week sounds like a lot until you eat like I do.", IsPaid},
                  {2, "They tell me what to say, what to wear and when to lose."}, {2, "I decide what I do in the ring. Mostly I decide to win.", Has<Clause::CreativeControl>},
                  {3, "I'm only paid when I work. Somebody ring a bell!"}, {3, "I'm paid every week, even for lying on the sofa.", Has<Clause::GuaranteedPay>},
                  {4, "No health cover. I fall very carefully."}, {4, "My contract covers every bone. I read them out to the doctor.", Has<Clause::HealthCover>},
                  {5, "Experts say I'm past it at {age}. Experts never buy tickets.", HasPeaked},
                  {6, "I'm {height}, and I still can't reach the top shelf of my own fame."}, {7, "{age} today. And yesterday. It lasts a whole year."}}},
    {WorksElsewhere, 10, {{0, "Saw @ on {otherfed}'s show. Not bad!"}, {1, "{otherfed} has something special in @."}, {2, "@ should come and work for {fed}."}, {3, "@ wouldn't last a week at {fed}."},
                          {4, "\"{other}\"? It takes longer to say than to beat."}, {5, "Love the look, @. Did you get dressed in the dark?"}, {6, "I'd share a ring with @ any day, but not my chips."}, {7, "I watch @'s matches when I can't sleep."}}},
    {Always, 10, {{0, "Maybe I need a manager. Can anybody carry two bags?"}, {0, "Thinking of dropping my manager. Any offers?", HasManager},
                  {1, "Looking for a partner. Must bring own boots."}, {1, "Thinking of dropping my partner. Gently, this time.", HasPartner}}},
    {IsFriend, 10, {{0, "Nobody has my back like @."}, {1, "Dinner is on @ tonight. It's a surprise."}, {2, "Proud to know @. I tell everybody on the bus."}, {3, "Long drive with @. We sang all the way."}, {4, "@ snores, but I would miss it."}}},
    {IsEnemy, 10, {{0, "@ knows where to find me."}, {1, "I have nothing to say about @. Not in public."}, {2, "@ parks the way {he} wrestles: across two places."}, {3, "One of us has to go, @."}, {4, "Somebody should read @ {his} own reviews."}}},
    {Always, 10, {{0, "{hurtweeks} to go on the sofa. It knows my shape by now.", IsHurt}, {1, "Can't wait to be in a ring again.", IsHurt}, {2, "My {injury} and I are not on speaking terms.", IsHurt},
                  {3, "Everything hurts. Even my hair.", IsTired}, {3, "Never been in better shape. The mirror agreed.", IsFresh}}},
    {OtherIsHurt, 10, {{0, "Get well soon, @!"}, {1, "It will be a long way back for @."}, {2, "Heard about @. I sent grapes. Most of them arrived."}}},
    {IsColleague, 10, {{0, "There's no better place to work than {fed}."}, {1, "{booker} is a good boss. {booker} also reads this.", HasBoss}, {2, "Ever tried to talk to {booker}? Bring a chair.", HasBoss}, {3, "Why does @ get ${otherpay} a week?", OtherIsPaid},
                       {4, "Why does @ get a say in what happens in the ring, and I don't?", IsEnvied<1>}, {5, "Why does @ get paid for staying at home, and I don't?", IsEnvied<2>}, {6, "@ gets a doctor. I get a plaster. Why?", IsEnvied<3>}}},
    {WorksElsewhere, 10, {{0, "I could imagine wrestling for {otherfed}."}, {1, "You will never see me at {otherfed}."}, {1, "{otherfed} has my number. I've changed it.", InEvenWeek}, {2, "I wouldn't fit in at {otherfed}. I've tried the shirt."}, {2, "{otherfed}? I'd have to learn to like their coffee.", InEvenWeek}, {3, "I admit it: I watch {otherfed}. With the sound off."},
                         {4, "I would like to work for {otherbooker} one day."}, {4, "{otherbooker} once held a door open for me. I'd sign at once.", InEvenWeek}, {5, "Work with {otherbooker}? I'd sooner carry my own ring."}, {6, "{otherfed} may be the biggest. It isn't the best.", WorksForLeader}}},
    {IsFilmStar, 10, {{0, "Films are fine, but nobody boos here. I miss the ring."}, {1, "They powder my nose between two falls. I love this job."}}},
    {IsNoFilmStar, 10, {{0, "I would never sell out to Hollywood. They haven't asked."}, {0, "Hollywood? I do my own stunts, and I do them once.", InEvenWeek},
                           {1, "Maybe I should make films. You lie down, and it's called lunch."}, {1, "Somebody ought to film my life. I'd play my younger brother.", InEvenWeek}}},
    {OtherIsGone, 2, {{0, "I miss {other}."}, {1, "{other} was one of the greatest."}, {2, "Now everybody was {other}'s best friend. Where were you all?"}}},
    {IsMoustacheMonth, 10, {{0, "Growing a moustache for charity. It has been asked to leave twice."}, {1, "No moustache this month. I'll just give them the money."}}},
    {IsChristmas, 10, {{0, "Home for Christmas. Somebody else may carry the bags."}, {1, "All I want for Christmas is a title belt.", HoldsNothing}, {2, "{fed} works over Christmas. So does my knee."}}},
    {IsNewYear, 10, {{0, "Happy New Year! Same boots."}, {1, "This will be my year. I've written it on the fridge."}, {2, "My resolution: fewer chairs."}, {3, "Last year wasn't bad. I've seen the highlights, both of them."}}},
    {Waits, 2, {{0, "Still hoping for a place on tonight's show."}, {1, "Doesn't look as if I'm booked. My boots are on, though."}, {2, "Came all the way to {city} to guard my own bag."}}},
    {OtherWaits, 2, {{0, "Why isn't @ on the card?"}, {0, "@ has booked everybody but the boss.", OtherBooks},
                     {1, "@ has been lacing the same boot for an hour."}, {1, "@ is warm, oiled and not on the card.", IsAmong<1>},
                     {1, "Who tells @ that {he} isn't booked? Not me.", IsAmong<2>}, {1, "@ runs the show and isn't in it.", OtherBooks},
                     {1, "@ tells us all where to fall, and never falls.", OtherBooksInEvenWeek},
                     {2, "No match for @ tonight. Some weeks are like that."}, {2, "@ could ask the boss for a match. It's a short way.", OtherBooks}}},
};

// ---- The match that is over ----

const PlayerRecord& Body(const Post& post, int slot) { return post.game.players[slot]; }
// Slots run in blocks: wrestlers from 1, then referees, managers and intruders. With 4 wrestlers,
// 1 referee and 2 managers these are 1 to 4, 5, 6 to 7, and 8 upwards. Slot 0 means not in the
// match and fails here.
bool IsWrestler(const Post& post, int slot) { return slot > 0 && slot <= post.game.no_wrestlers; }
bool IsManager(const Post& post, int slot) { return slot > post.game.no_wrestlers + post.game.no_refs && slot <= post.game.no_wrestlers + post.game.no_refs + post.game.no_managers; }
// Has no upper bound, so whatever lies behind the managers counts as an intruder, whether he came
// out or not; Interfered and StayedBackstage tell the two apart.
bool IsIntruder(const Post& post, int slot) { return slot > post.game.no_wrestlers + post.game.no_refs + post.game.no_managers; }
// Without a winner nobody is on the winning side, and the first check also keeps slot 0 from being
// read as the winner. Sides are compared by pTeam, so a partner of the winner is included.
bool IsOnWinnersSide(const Post& post, int slot) { return post.game.matchWinner > 0 && Body(post, slot).pTeam == Body(post, post.game.matchWinner).pTeam; }

bool Won(const Post& post) { return IsWrestler(post, post.authorSlot) && post.game.matchWinner == post.authorSlot; }
// Not the opposite of Won. If slot 1 wins with partner 2 against 3 and 4, then Won holds for 1 and
// Lost for 3 and 4, while 2 has neither and can still speak through AreTeam.
bool Lost(const Post& post) { return IsWrestler(post, post.authorSlot) && post.game.matchWinner > 0 && !IsOnWinnersSide(post, post.authorSlot); }
bool Drew(const Post& post) { return IsWrestler(post, post.authorSlot) && post.game.matchWinner == 0; }
// Means the one slot that took the loss, not his whole side. Without the check for 0, somebody who
// was not in the match would count as the loser whenever matchLoser is 0.
bool OtherLost(const Post& post) { return post.otherSlot > 0 && post.otherSlot == post.game.matchLoser; }
bool OtherWon(const Post& post) { return post.otherSlot > 0 && post.otherSlot == post.game.matchWinner; }
// pTeam counts only when the match has teams. The author must be a wrestler, but the other needs
// no more than a slot with the same pTeam.
bool AreTeam(const Post& post) {
    return post.game.matchTeams > 0 && IsWrestler(post, post.authorSlot) && post.otherSlot > 0 && Body(post, post.otherSlot).pTeam == Body(post, post.authorSlot).pTeam;
}
bool BeatOther(const Post& post) { return Won(post) && OtherLost(post); }
bool WonWithOther(const Post& post) { return Won(post) && AreTeam(post); }
// Asks nothing about the other's role or side: a partner, an opponent or a referee may all get the
// blame.
bool LostBesideOther(const Post& post) { return Lost(post) && post.otherSlot > 0; }
bool LostByOther(const Post& post) { return Lost(post) && post.game.matchTeams > 0 && OtherLost(post); }

// Goes by the role and not by the slot, and leaves out a referee who was still waiting. The three
// tests below build on it, so a reserve referee doesn't comment on the result.
bool Ruled(const Post& post) { return post.authorSlot > 0 && Body(post, post.authorSlot).pRole == Role::Referee && Body(post, post.authorSlot).pActive != Active::Waits; }
bool RuledLoss(const Post& post) { return Ruled(post) && OtherLost(post); }
bool RuledWin(const Post& post) { return Ruled(post) && OtherWon(post); }
bool RuledDraw(const Post& post) { return Ruled(post) && post.game.matchWinner == 0; }
bool Managed(const Post& post) { return IsManager(post, post.authorSlot); }
// pClient is the slot of the client, 0 for none. The check on otherSlot keeps a manager without a
// client from being matched with somebody outside the match, since both would be 0.
bool ManagedOther(const Post& post) { return Managed(post) && post.otherSlot > 0 && Body(post, post.authorSlot).pClient == post.otherSlot; }
bool ManagedLoss(const Post& post) { return ManagedOther(post) && OtherLost(post); }
bool ManagedWin(const Post& post) { return ManagedOther(post) && OtherWon(post); }
bool Interfered(const Post& post) { return IsIntruder(post, post.authorSlot) && Body(post, post.authorSlot).pActive != Active::Waits; }
bool StayedBackstage(const Post& post) { return IsIntruder(post, post.authorSlot) && !Interfered(post); }
// Looks only at the other's half. That the author ran in is already known, because this stands as
// an idea inside the Interfered thought.
bool InterferedAgainstOther(const Post& post) { return IsWrestler(post, post.otherSlot); }
// Stands last among the ideas for roll 0 of Interfered, so being thrown out of a foreign show
// beats the plainer words. The comparison relies on the order of the Show values: kinds after
// PayPerView don't count.
bool InterferedElsewhere(const Post& post) { return post.otherSlot > 0 && WorksElsewhere(post) && post.game.gamSchedule[post.game.gamDate] <= Show::PayPerView; }

bool WasThere(const Post& post) { return post.authorSlot > 0; }
// Takes more than the first trace of blood. A pBlood of 1 can already lead to stitches in CutFace,
// but is not yet worth a post.
bool Bled(const Post& post) { return post.authorSlot > 0 && Body(post, post.authorSlot).pBlood > 1; }
bool WasHurtThere(const Post& post) { return post.authorSlot > 0 && IsHurt(post); }

// Also holds after a draw, because IsOnWinnersSide is false for everybody when there is no winner.
// That is why it does not ask for a loss.
bool OtherDidNotWin(const Post& post) { return IsWrestler(post, post.otherSlot) && !IsOnWinnersSide(post, post.otherSlot); }
// Any slot behind the wrestlers, provided he didn't just wait. OtherRuled, OtherManaged and
// OtherInterfered narrow it down, the first by role and the other two by slot.
bool OtherHelped(const Post& post) { return post.otherSlot > post.game.no_wrestlers && Body(post, post.otherSlot).pActive != Active::Waits; }
bool OtherRuled(const Post& post) { return OtherHelped(post) && Body(post, post.otherSlot).pRole == Role::Referee; }
bool OtherManaged(const Post& post) { return OtherHelped(post) && IsManager(post, post.otherSlot); }
bool OtherInterfered(const Post& post) { return OtherHelped(post) && IsIntruder(post, post.otherSlot); }
bool OtherBled(const Post& post) { return post.otherSlot > 0 && Body(post, post.otherSlot).pBlood > 1; }
bool OtherWasHurtThere(const Post& post) { return post.otherSlot > 0 && OtherIsHurt(post); }

// The author's own part comes first and the other's second, so news of the other may replace his
// own. A last of 0 leaves a single roll, and the idea comes whenever the thought occurs: BeatOther
// always replaces the plain words of Won. OtherHelped answers each of its rolls 0 to 3, then
// OtherRuled, OtherManaged or OtherInterfered may replace it on three rolls of six. Moving a
// thought up or down changes what gets posted.
constexpr Thought match[] = {
    // ---- The author's own ----
    {Won, 2, {{0, "And your winner is... ME! ;)"}, {1, "Who knew I'd win? I did. I told the taxi driver."}, {2, "The streak goes on. It began tonight."}}},
    {BeatOther, 0, {{0, "Winning is nice. Winning against @ is nicer."}}},
    {WonWithOther, 0, {{0, "Couldn't have won without @. I tried that last week."}}},
    {Lost, 5, {{0, "I deserved to win that one."}, {1, "I was robbed! The clock saw it."}, {2, "Not my best night. The mat and I got close."}, {3, "One win means nothing. I know, because I've had one."}, {4, "I want a rematch. After breakfast."}}},
    {LostBesideOther, 0, {{0, "@ cost me that match."}}},
    {LostByOther, 0, {{0, "I wasn't pinned. @ was. I'd like that in writing."}}},
    {Drew, 2, {{0, "I wish I had won that. So does my mother."}, {1, "A draw was fair. Nobody deserved it."}, {2, "We should have gone on. I had nearly warmed up."}}},
    {AreTeam, 1, {{0, "@ and I make a pretty good team."}, {1, "Who put me in a team with @?"}}},
    {Ruled, 4, {{0, "Best view in the house, and nobody in front of me."}, {1, "One, two, three. That's the whole job."}, {2, "I called it right down the middle."}, {3, "Referees fall over too. Nobody claps."}, {4, "It's hard to be fair when both of them shout."}}},
    {RuledLoss, 0, {{0, "@ will say that it was my fault. {He} always does."}}},
    {RuledWin, 0, {{0, "It was an honour to raise @'s hand. It was heavy, too."}}},
    {RuledDraw, 0, {{0, "Nobody won. Don't blame me, I only count."}}},
    {Managed, 2, {{0, "Ringside is a good place to see everything too late."}, {1, "Managing is mostly holding a jacket."}, {2, "A good manager is never seen. Did you see me?"}}},
    {ManagedLoss, 1, {{0, "I don't know @. We've never met."}, {1, "@ will blame me. I only said 'duck'."}}},
    {ManagedWin, 1, {{0, "Proud of @ tonight."}, {1, "@ won because of me. {He} helped."}}},
    {Interfered, 0, {{0, "I couldn't resist getting involved."}, {0, "I couldn't resist getting involved in @'s match.", InterferedAgainstOther},
                     {0, "Just got thrown out of {otherfed}'s show. I hadn't even paid.", InterferedElsewhere}}},
    {StayedBackstage, 0, {{0, "Watched it from backstage. The sandwiches were good."}}},
    {WasThere, 10, {{0, "Tune in next week! I'll be the one on the floor."}, {1, "This is only the beginning. The middle has more chairs."}, {2, "{city} is always worth a visit. Bring a helmet."}, {3, "Can't wait to leave {city}. I'm already in the car."}, {4, "{city}, you were awesome!"}, {5, "{city}, you booed in the wrong places."}}},
    {Bled, 4, {{0, "Does anybody know how to get blood out of white boots?"}, {1, "It's only blood. I have more at home."}, {2, "The doctor ran out of thread."}}},
    {WasHurtThere, 2, {{0, "I hurt my {injury} out there."}, {1, "For those who ask: yes, the injury is real."}, {2, "This could keep me out for {hurtweeks}."}}},

    // ---- The other's ----
    {OtherWon, 5, {{0, "@ deserved that one."}, {1, "Congratulations, @!"}, {2, "@ shouldn't have won that. I had a speech ready."}, {3, "Now do it again, @."}, {4, "@ is the future of {otherfed}."}, {5, "@ wins. What a surprise. I'd gone to make tea."}}},
    {OtherDidNotWin, 5, {{0, "@ was unlucky tonight. For the ninth time."}, {1, "Head up, @! The lights are up there."}, {2, "@ had it won, and then {he} waved."}, {3, "I expected more from @."}, {4, "@ is getting good at losing."}, {5, "Somebody give @ a map to the other corner."}}},
    {OtherHelped, 3, {{0, "What was @ doing out there?"}, {1, "@ added nothing to that match but a shadow."}, {2, "Nice to see @ out there. {He} had brought a flask."}, {3, "More of @ next time, please. And more of me."}}},
    {OtherRuled, 5, {{0, "@ counts as if {he} had to look up the next number."}, {1, "Well called, @."}, {2, "Somebody buy @ a pair of glasses."}}},
    {OtherManaged, 5, {{0, "@ shouts a lot for somebody in a suit."}, {1, "I could use a manager like @. Mine sells hot dogs."}, {2, "@ should manage to stay at home."}}},
    {OtherInterfered, 5, {{0, "Nobody had invited @."}, {1, "@ made that match. The rest of us were furniture."}, {2, "@ ruined that match. It only took nine seconds."}}},
    {OtherBled, 4, {{0, "@ left half of {his} blood on the mat. The other half is on me."}, {1, "Respect, @. That looked like it hurt."}, {2, "Will somebody give @ a towel?"}}},
    {OtherWasHurtThere, 2, {{0, "Thinking of @ tonight. Get well soon!"}, {1, "That looked bad for @."}, {2, "I told @ to stretch first."}}},
};

// ---- Those who hold the belts ----

bool HoldsTitle(const Post& post) { return post.game.feds[post.other.House()].fedChamp[Title::World] == post.other.id; }
// WorksElsewhere also rules out those who are gone. HoldsTitle looks only at the world title of
// the other's house, so holders of lesser belts are not meant.
bool IsForeignChampion(const Post& post) { return WorksElsewhere(post) && HoldsTitle(post); }

// The 12 is lastInMatch. Normally the rolls go from 0 to 4 and each has an idea, so something is
// always said. If the champion was in the match they go from 0 to 12, and eight of thirteen bring
// nothing, which leaves more room for words about the match.
constexpr Thought champions[] = {
    {IsForeignChampion, 4, {{0, "@ isn't even the best wrestler at {otherfed}."}, {1, "@ is a good ambassador for {otherfed}."}, {2, "{otherfed} has @ as champion?!"}, {3, "@ is running {otherfed} into the ground."}, {4, "Nobody pays to see @. I got in free, and I left."}}, 12},
};

}  // namespace

// The arrays live as long as the program, so the spans stay valid and may be kept. Each takes its
// length from its array, so a new thought needs no count to be changed.
std::span<const Thought> ThoughtsOnLife() { return life; }
std::span<const Thought> ThoughtsOnMatch() { return match; }
std::span<const Thought> ThoughtsOnChampions() { return champions; }
