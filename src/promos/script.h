#pragma once
#include <array>
#include <span>

#include "core/game_state.h"
#include "core/sound.h"
#include "promos/boasts.h"
#include "promos/choices.h"
#include "promos/scene_list.h"

/// The words in which people's talks are written. A scene is a number and its rows, in the order in which they are heard:
///
///     {267, {  // Blame for loss
///         {A2, A1, Angry, Point, "{A1}, you've embarrassed me on television", "for the last time!", Yay(Speaker), Enemies(A2, A1)},
///         {Angry, "I could forgive the defeat. What I can't", "forgive is the bonus that went with it!", Cheer(Speaker)},
///     }},
///
/// Who is named first speaks, who is named second is spoken to. Where nobody is named the last speaker goes on.
namespace Script {

enum Face : signed char { AsHeLooks, Angry = Demeanour::Angry, Neutral = Demeanour::Neutral, Docile = Demeanour::Docile };

/// Without one he does what comes to his mind. Those below 0 move to and fro. One that has no name yet is Gesture(-17).
enum Gesture : short {
    AnyGesture = 0,
    FingerUp = -2, PushAway = -3, OpenArms = -4, CutThroat = -5, ScratchHead = -6, Point = -8, RaiseArms = -9, ThumbOut = -12, WaveOff = -13, Beckon = -16,
    SideToSide = -19, Flex = -23,
    Announce = 4, ReadyToHit = 24, ReadyToGrab = 31, Stomp = 76, Despair = 92, Crouch = 121, Explain = 137, Forefinger = 145, HoldHead = 153, PointAt = 186,
    Wave = 190, HandOnHeart = 199, BigSwing = 242, FoldArms = 480, Offer = 481
};

// ---- The crowd: Laugh is everybody, Cheer(Speaker) is about him, and a villain gets the boo instead ----

inline constexpr CrowdCall Cheer{Crowd::Cheer}, Boo{Crowd::Boo}, Yay{Crowd::Yay}, Groan{Crowd::Groan}, Excite{Crowd::Excite}, Murmur{Crowd::Murmur}, Laugh{Crowd::Laugh},
    Applaud{Crowd::Applaud}, BoredChant{Crowd::BoredChant}, YesChant{Crowd::YesChant}, NameChant{Crowd::NameChant}, AwesomeChant{Crowd::AwesomeChant},
    MessedUpChant{Crowd::MessedUpChant}, RubbishChant{Crowd::RubbishChant}, AnyLoud{Crowd::Loud}, AnyMixed{Crowd::Mixed}, Anything{Crowd::Anything};

// ---- When: If(InTeams) "...", Else "...". Half-way through a page its effects happen, in replies and meetings at once ----

constexpr Condition If(Test test) { return {test, false}; }
constexpr Condition Needs(Test test) { return {test, true}; }  ///< if it fails he talks nonsense, and the news will say so
constexpr Repeated Always(void (*every)(const Talk&)) { return {every}; }  ///< in every frame of the page
inline constexpr Mark Else = Mark::Else, AtOnce = Mark::AtOnce, Soon = Mark::Soon, Midway = Mark::Midway;

bool InTeams(const Talk&);
bool IsAlone(const Talk&);             ///< nobody stands by the first: he speaks for the second, too
bool InBookersCareer(const Talk&);
bool InWrestlersCareer(const Talk&);
bool ByTouch(const Talk&);             ///< the player leads his man by touch
bool PlayerDecides(const Talk&);       ///< he has creative control; so has, below, the visitor
bool VisitorDecides(const Talk&);
bool PlayerObeys(const Talk&);       ///< he has not
bool HasOther(const Talk&);            ///< there is somebody to speak of
bool EveryOtherTime(const Talk&);      ///< what comes often has a second wording for these
bool EveryThirdTime(const Talk&);      ///< and what comes most often a third, which stands first
bool HoldsTitle(const Talk&, Who);
template <Who who>
bool IsChampion(const Talk& talk) { return HoldsTitle(talk, who); }  ///< Needs(IsChampion<A1>)
template <Test... tests>
bool Both(const Talk& talk) { return (tests(talk) && ...); }  ///< If(Both<PlayerDecides, EveryOtherTime>)
/// In 227, 228 and 252: what the speaker of this page has and the other lacks. If(Boasts<Stat::Strength>), If(Boasts<Boast::Taller>)
template <int topic>
bool Boasts(const Talk& talk) { return talk.game.promoTopic == topic; }

// ---- Who is only spoken of: .other = FirstOf<ManagerOf(A1), PartnerOf(A1)>. Whoever speaks himself is passed over ----

constexpr Tie ManagerOf(Who who) { return {who, Relation::Manager}; }
constexpr Tie PartnerOf(Who who) { return {who, Relation::Partner}; }
constexpr Tie FriendOf(Who who) { return {who, Relation::Friend}; }
constexpr Tie EnemyOf(Who who) { return {who, Relation::Enemy}; }
constexpr Tie RealEnemyOf(Who who) { return {who, Relation::RealEnemy}; }

bool MayBeOther(const Talk&, int character);  ///< he exists, and is none of the speakers
int FindTied(const Talk&, std::span<const Tie>);
int FindBooked(const Talk&);                  ///< in a wrestler's career whom the speech was booked about

template <Tie... ties>
int FirstOf(const Talk& talk) { return FindTied(talk, std::array<Tie, sizeof...(ties)>{ties...}); }
/// BookedOr<EnemyOf(A1), FriendOf(A2)>
template <Tie... ties>
int BookedOr(const Talk& talk) { return FindBooked(talk) > 0 ? FindBooked(talk) : FirstOf<ties...>(talk); }

// ---- A question. What stands below an answer belongs to it ----

template <class... Parts>
consteval Row Opens(int stage, int from, int to, const Parts&... parts) { return Row(Row::Answer, stage, from, to, parts...); }
template <class... Parts>
consteval Row IfYes(const Parts&... parts) { return Opens(TalkStage::Reply, 1, 1, parts...); }
template <class... Parts>
consteval Row IfNo(const Parts&... parts) { return Opens(TalkStage::Reply, -1, -1, parts...); }

/// In talks about a contract: the reply to the terms, by verdict, and the closing words. A topic that has none gets those of scene anyTopic.
inline constexpr int anyTopic = Scene::repliesToAll;
consteval Row Verdict(int code) { return Opens(TalkStage::Reply, code, code); }
consteval Row AnyVerdict() { return Opens(TalkStage::Reply, 1, Row::anyVerdict); }  ///< all other refusals; it stands last
consteval Row Agreed() { return Opens(TalkStage::ClosingWords, -1, 0); }
consteval Row NotAgreed() { return Opens(TalkStage::ClosingWords, 1, Row::anyVerdict); }

/// What happens when the last page above has turned.
template <class... Parts>
consteval Row End(const Parts&... parts) { return Row(Row::End, 0, 0, 0, parts...); }

// ---- Texts ----

constexpr Words Chinese(const char* first, const char* second = nullptr) { return {Language::Chinese, first, second}; }
constexpr Words Japanese(const char* first, const char* second = nullptr) { return {Language::Japanese, first, second}; }
/// Words that may not be changed, although they are long: they are shown smaller.
constexpr Given Fixed(const char* text) { return {text}; }

// ---- What a page does. Rare things are functions of the author's own, named in the row: void GrowMuscles(const Talk& talk) ----

namespace Deeds {
void RiskTurn(const Talk&, const Deed&);
void Switch(const Talk&, const Deed&);
void SideWith(const Talk&, const Deed&);
void BecomeEnemies(const Talk&, const Deed&);
void BecomeFriends(const Talk&, const Deed&);
void FormTeam(const Talk&, const Deed&);
void Part(const Talk&, const Deed&);
void ChangeStat(const Talk&, const Deed&);
void MoveMoney(const Talk&, const Deed&);
void Book(const Talk&, const Deed&);
void PerhapsBook(const Talk&, const Deed&);
void LockEditor(const Talk&, const Deed&);
void Leave(const Talk&, const Deed&);
void Enrage(const Talk&, const Deed&);
void Rematch(const Talk&, const Deed&);
void Gloat(const Talk&, const Deed&);
}  // namespace Deeds

constexpr Deed RiskTurn(Who who, Who whom) { return {Deeds::RiskTurn, who, whom}; }  ///< of two villains the second turns, of two heroes the first
constexpr Deed TurnFace(Who who) { return {Deeds::Switch, who, Nobody, Alignment::Face}; }
constexpr Deed TurnHeel(Who who) { return {Deeds::Switch, who, Nobody, Alignment::Heel}; }
constexpr Deed SideWith(Who who, Who whom) { return {Deeds::SideWith, who, whom}; }   ///< he becomes a hero or a villain, as the other is
constexpr Deed Enemies(Who who, Who whom) { return {Deeds::BecomeEnemies, who, whom}; }
constexpr Deed Friends(Who who, Who whom) { return {Deeds::BecomeFriends, who, whom}; }
constexpr Deed RealEnemies(Who who, Who whom) { return {Deeds::BecomeEnemies, who, whom, 1}; }  ///< also backstage
constexpr Deed RealFriends(Who who, Who whom) { return {Deeds::BecomeFriends, who, whom, 1}; }
constexpr Deed Team(Who who, Who whom) { return {Deeds::FormTeam, who, whom}; }
constexpr Deed Strangers(Who who, Who whom) { return {Deeds::Part, who, whom}; }

/// By so much, or by something between two numbers: Attitude(Player, -5, -1)
constexpr Deed Popularity(Who who, int least, int most) { return {Deeds::ChangeStat, who, Nobody, Stat::Popularity, least, most}; }
constexpr Deed Attitude(Who who, int least, int most) { return {Deeds::ChangeStat, who, Nobody, Stat::Attitude, least, most}; }
constexpr Deed Happiness(Who who, int least, int most) { return {Deeds::ChangeStat, who, Nobody, Stat::Happiness, least, most}; }
constexpr Deed Popularity(Who who, int by) { return Popularity(who, by, by); }
constexpr Deed Attitude(Who who, int by) { return Attitude(who, by, by); }
constexpr Deed Happiness(Who who, int by) { return Happiness(who, by, by); }

/// The sum that is spoken of.
inline constexpr Deed PlayerPays{Deeds::MoveMoney, Player, Nobody, -1}, PlayerEarns{Deeds::MoveMoney, Player, Nobody, 1};

inline constexpr int tonight = 0, nextShow = 1;
constexpr Deed Book(int promo, int when) { return {Deeds::Book, Nobody, Nobody, promo, when}; }  ///< Book(248, nextShow), when that is free
constexpr Deed PerhapsBook(int promo, int when) { return {Deeds::PerhapsBook, Nobody, Nobody, promo, when}; }  ///< one time in two
constexpr Deed Lock(Who who, int part) { return {Deeds::LockEditor, who, Nobody, part}; }        ///< Lock(Player, EditLock::Costumes)
constexpr Deed Enrage(Who who, int frames) { return {Deeds::Enrage, who, Nobody, frames}; }      ///< he goes for the next best
constexpr Deed Rematch(Who who, Who whom, int risk) { return {Deeds::Rematch, who, whom, risk}; }  ///< on the next free date, once in 2 x risk, when one of them is the player
constexpr Deed OpponentGloats(Who who) { return {Deeds::Gloat, who, Nobody, 0}; }                   ///< if the player meets him there, he may open that night with a boast
constexpr Deed PlayerGloats(Who who) { return {Deeds::Gloat, who, Nobody, 1}; }                     ///< or the player may

void FeudForBooker(const Talk&);  ///< A2 and A1 are enemies from now on, in a booker's career: a wrestler's has feuds enough

/// The news of this match will tell of it.
void AttackHouse(const Talk&);  ///< A1 has said what he thinks of those who pay him
void ComeOut(const Talk&);      ///< A1 has; the crowd is on his side from now on

/// In lessons: A1 holds nobody any more.
void LetGo(const Talk&);

/// A rule of the house that needs nobody else: Do<BookStable>
template <void (*rule)(GameState&)>
void Do(const Talk& talk) { rule(talk.game); }

/// How a talk ends, where it does not simply end.
constexpr Deed LeaveFor(int what) { return {Deeds::Leave, Nobody, Nobody, what}; }
inline constexpr Deed Brawl = LeaveFor(Ending::Brawl), ExtraMatch = LeaveFor(Ending::ExtraMatch), MatchAtRingside = LeaveFor(Ending::GuestManager),
    MatchAsReferee = LeaveFor(Ending::GuestReferee), NoDeal = LeaveFor(Deal::None);

}  // namespace Script

using namespace Script;  // only scenes include this
