#include "arena/items.h"
#include "arena/prop_kinds.h"
#include "arena/ring_geometry.h"
#include "bodies/anim.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "promos/casting.h"
#include "promos/happenings.h"
#include "promos/lessons/lesson_sign.h"
#include "promos/lessons/lesson_way.h"
#include "promos/lessons/practice.h"
#include "promos/speech.h"
#include "promos/speech_ids.h"

namespace {

using Condition = bool(GameState&, const Happening&);

// ---- The trainer's lessons ----

bool Anybody(GameState&, const Happening&) { return true; }
bool IsStudent(GameState& game, const Happening& happening) { return happening.who == game.matchPlayer; }

/// Whoever is weak causes little pain with it.
bool IsBigBlow(GameState& game, const Happening& happening) {
    constexpr int reallyHurts = 200, big = 3, running = 4;
    const PlayerRecord& body = game.players[happening.who];
    const auto& attacks = game.characters[body.pChar].charAttack;
    const auto strikes = [&](int slot) { return attacks[slot] == body.pAnim || attacks[slot] == body.pOldAnim; };
    return IsStudent(game, happening) && (happening.force > reallyHurts || strikes(big) || strikes(running));
}

/// Many a move ends as another one.
struct StudentsMove : ScreenMemory { int begun = 0; };

bool HasBegun(GameState& game, const Happening& happening, Range slots) {
    if (!IsStudent(game, happening)) return false;
    const auto& moves = game.characters[game.players[happening.who].pChar].charMove;
    for (int slot = slots.first; slot <= slots.last; ++slot)
        if (moves[slot] == game.Own<StudentsMove>().begun) return true;
    return false;
}
bool IsHisOwnMove(GameState& game, const Happening& happening) { return HasBegun(game, happening, {9, 12}); }
bool IsHisSpecial(GameState& game, const Happening& happening) { return HasBegun(game, happening, MoveSlot::Special); }

bool OnARunner(GameState& game, const Happening& happening) { return IsStudent(game, happening) && game.players[happening.whom].pRunUp > 0; }

/// What the student must do before the trainer goes on, and how often it is noticed. The speech has the lesson's number and 100.
struct Lesson {
    int step;
    Event what;
    double force;  ///< at least
    int chance, of;
    Condition* counts = IsStudent;
};
constexpr Lesson lessons[] = {
    {Practice::Arriving, Event::Arrives, 0, 1, 1},
    {Practice::Strikes, Event::StrikeLands, 0, 1, 20},
    {Practice::BigBlows, Event::StrikeLands, 0, 3, 20, IsBigBlow},
    {Practice::Stomps, Event::StompLands, 0, 1, 5},
    {Practice::Flying, Event::DiveLands, 0, 2, 5},
    {Practice::Grabs, Event::GrabLands, 0, 1, 1},
    {Practice::GrabbingAgain, Event::GrabLands, 0, 1, 1},
    {Practice::Moves, Event::MoveLands, 0, 1, 5},
    {Practice::ZigZags, Event::MoveLands, 0, 1, 1, IsHisOwnMove},
    {Practice::ZigZags, Event::Whips, 0, 1, 1, IsHisOwnMove},  // some are proud of theirs
    {Practice::Finisher, Event::MoveLands, 0, 1, 1, IsHisSpecial},
    {Practice::Finisher, Event::Whips, 0, 1, 1, IsHisSpecial},
    {Practice::Catches, Event::MoveLands, 0, 1, 1, OnARunner},
    {Practice::Catches, Event::ThrowsOut, 0, 1, 1, OnARunner},
    {Practice::Catches, Event::Whips, 0, 1, 1, OnARunner},
    {Practice::ThrowingOut, Event::ThrowsOut, 0, 1, 1},
    {Practice::DraggingUp, Event::DragsUp, 0, 1, 1},
    {Practice::Holds, Event::Submits, 0, 1, 1},
    {Practice::Taunts, Event::Taunts, 0, 1, 100},
    {Practice::Pins, Event::PinEnds, 1, 1, 1},
    {Practice::Furniture, Event::LiftsOntoItem, 0, 1, 1, Anybody},
    {Practice::Tables, Event::ItemBreaks, 0, 1, 1, Anybody},
    {Practice::Weapons, Event::WeaponLands, 0, 1, 5},
};

/// What the student did in vain.
struct Unnoticed : ScreenMemory { int step = 0, deeds = 0; };

/// By chance, but at the latest when he has done it as often as it takes on average.
bool IsNoticed(GameState& game, const Lesson& lesson) {
    auto& unnoticed = game.Own<Unnoticed>();
    if (unnoticed.step != lesson.step) unnoticed.step = lesson.step, unnoticed.deeds = 0;
    unnoticed.deeds += 1;
    return game.random.Below(lesson.of) < lesson.chance || unnoticed.deeds >= lesson.of / lesson.chance;
}

void TellTrainer(GameState& game, const Happening& happening) {
    if (happening.what == Event::MoveBegins && IsStudent(game, happening)) game.Own<StudentsMove>().begun = game.players[happening.who].pAnim;
    for (const Lesson& lesson : lessons) {
        const bool due = lesson.step == game.gamTutorial && lesson.what == happening.what && happening.force >= lesson.force;
        if (!due || !lesson.counts(game, happening)) continue;
        if (IsNoticed(game, lesson)) return TriggerPromo(game, SpeechOfLesson(lesson.step));
        AskForMore(game);
    }
}

// ---- Lessons that wait until he stands where he should ----

bool IsWhereHeShould(const GameState& game, const PlayerRecord& student) {
    const PlayerRecord& trainer = game.players[student.id == 1 ? 2 : 1];
    switch (game.gamTutorial) {
        case Practice::Walking: return InsideRing(game, student) && StandsBefore(student, trainer);
        case Practice::Running: return student.pOldAnim == Anim::Rebound;
        case Practice::Refereeing: return StandsBefore(student, trainer);
        case Practice::PickingUp: return (student.pHolding > 0 || student.pCarrying > 0) && StandsBefore(student, trainer);
        case Practice::Furniture: return student.pGrappling > 0 && student.pAnim == Anim::LockUp && student.pPlatform > Platform::Items;  // or he grabbed him up there
        default: return false;
    }
}

// ---- What a lesson cannot do without ----

/// In the ring where nobody stands, out of the rafters.
void DropTable(GameState& game, const PlayerRecord& student) {
    constexpr int aside = 110, rafters = 400;
    ItemRecord& table = AddItem(game, ItemType::Table, game.ringX + (student.pX < game.ringX ? aside : -aside), game.ringY);
    table.iY -= rafters;
}

/// From the climb onto it to the fall through it.
void KeepTable(GameState& game) {
    constexpr Range onFurniture{Practice::PickingUp, Practice::Tables};
    const auto isReady = [&](const ItemRecord& item) { return IsWholeTable(item) && (game.gamTutorial == Practice::PickingUp || item.iCarrier > 0 || HasRoomForTwo(game, item)); };
    if (onFurniture.Has(game.gamTutorial) && std::ranges::none_of(game.items, isReady)) DropTable(game, game.players[game.matchPlayer]);
}

// ---- Angles: something goes wrong between two people ----

bool HitsReferee(GameState& game, const Happening& happening) {
    return game.players[happening.whom].pRole == Role::Referee && happening.who > 0 && game.players[happening.who].pRole == Role::Wrestler;
}

bool HitsPartner(GameState& game, const Happening& happening) { return happening.who > 0 && game.players[happening.who].pTeam == game.players[happening.whom].pTeam; }

/// One of two speeches; the first actor did it, the second suffered it.
struct Angle {
    Event what;
    Condition* happens;
    int chance, of, promo;
};
constexpr Angle angles[] = {
    {Event::IsHit, HitsReferee, 1, 200, AngleId::RefereeWalksOut},  // or he threatens
    {Event::IsHit, HitsPartner, 3, 100, AngleId::ChangesSides},     // or he goes home
};

bool MayStart(const GameState& game, const Happening& happening) {
    const PlayerRecord& victim = game.players[happening.whom];
    return game.matchState > 0 && game.gamTutorial == 0 && victim.pEliminated == 0 && victim.pControl == Control::Computer;
}

void TellStories(GameState& game, const Happening& happening) {
    for (const Angle& angle : angles) {
        if (angle.what != happening.what || !angle.happens(game, happening) || !MayStart(game, happening)) continue;
        if (game.random.Below(angle.of) >= angle.chance) continue;
        return PlayScene(game, angle.promo + game.random.Below(2), happening.who, happening.whom);
    }
}

/// A referee who runs in after the bell may have something to say, whoever is speaking.
void HearReferee(GameState& game, const Happening& happening) {
    const bool comesLate = happening.what == Event::Arrives && game.matchState > 0 && game.players[happening.who].pRole == Role::Referee;
    if (!comesLate || !game.random.OneIn(2)) return;
    PlayScene(game, AngleId::RefereeRunsIn, happening.who, 0);
}

}  // namespace

void Tell(GameState& game, const Happening& happening) {
    HearReferee(game, happening);
    if (game.matchPromo > 0) return;
    TellTrainer(game, happening);
    TellStories(game, happening);
}

void AwaitStudent(GameState& game) {
    if (game.screen == Screen::Match) KeepTable(game);
    const bool mayBegin = game.screen == Screen::Match && game.matchPromo == 0 && game.matchStartPromo == 0 && game.gamTutorial > 0 && game.matchPlayer > 0;
    if (mayBegin && IsWhereHeShould(game, game.players[game.matchPlayer])) TriggerPromo(game, SpeechOfLesson(game.gamTutorial));
}
