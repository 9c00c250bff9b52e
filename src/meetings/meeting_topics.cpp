/*
 * Carries out what a topic needs before its talk can be shown. PrepareTopic takes the table of the
 * current career, Prepare looks up negTopic in it, and the row's function writes its result
 * straight into the characters, the calendar, negVariable or negChar. People and things are mostly
 * drawn at random through Find, and a false result makes SetUpMeeting pass the talk over.
 * Functions that change a look first copy the person to oldSelf, which holds one person at a time.
 */
#include "meetings/meeting_topics.h"

#include "arena/prop_kinds.h"
#include "career/booking/booking.h"
#include "career/booking/booking_steps.h"
#include "career/career.h"
#include "career/missions.h"
#include "career/schedule.h"
#include "characters/appearance.h"
#include "characters/character_rules.h"
#include "characters/generation.h"
#include "characters/hair.h"
#include "characters/known_people.h"
#include "characters/relationships.h"
#include "contracts/opening_terms.h"
#include "core/helpers.h"
#include "core/trace.h"
#include "meetings/two_who_talk.h"
#include "meetings/wishes.h"

namespace {

bool WorksWithPlayer(GameState& game, int character) { return game.characters[character].charFed == Player(game).charFed; }

/// Draws until somebody or something suits; 0 when nothing does.
template <class Draw, class Suits>
int Find(Draw draw, Suits suits) {
    // The limit keeps the game from hanging when nobody suits. As the draws are random, 0 means
    // that no try succeeded, not that there is nobody. A draw of 0 or less counts as a failed try
    // and never reaches suits.
    for (int tries = 0; tries < mostTries; ++tries)
        if (const int found = draw(); found > 0 && suits(found)) return found;
    return 0;
}

int Anybody(GameState& game) { return Rnd(game, 1, game.no_chars); }

// ---- Another look ----

bool GetOutfit(GameState& game, int character) {
    // The copy must come before the new costume, or the old look would be lost.
    CopyCharacter(game, character, oldSelf);
    GenerateCostume(game, character, CostumeKind::Wrestling, 0);
    return true;
}

/// Behind a closed mask nobody would see what is new.
bool IsMasked(const GameState& game, int character, int costume) {
    constexpr int clothMask = 21;
    const auto& worn = game.characters[character].charLimb[costume];
    return worn[Slot::Head] == clothMask || HidesHair(worn[Slot::Hat]);
}

bool GetHair(GameState& game, int character) {
    if (IsMasked(game, character, CostumeKind::Wrestling)) return false;
    CopyCharacter(game, character, oldSelf);
    const bool colour = game.random.OneIn(2), beard = game.random.OneIn(2);
    // A reference, so that the loop sees what GenerateHair has just written, while oldStyle keeps
    // the value from before. Colour and beard are decided once and stay the same through all
    // tries.
    const int& style = game.characters[character].charLimb[CostumeKind::Wrestling][Slot::Hair];
    const int oldStyle = style;
    for (int tries = 0; tries < mostTries && style == oldStyle; ++tries) GenerateHair(game, character, colour, beard);
    return true;
}

bool GrowMoustache(GameState& game, int character) {
    constexpr int moustaches[] = {2, 7, 10, 12, 24, 30};
    if (IsMasked(game, character, CostumeKind::Casual)) return false;
    CopyCharacter(game, character, oldSelf);
    auto& costumes = game.characters[character].charLimb;
    const int worn = costumes[CostumeKind::Casual][Slot::Beard];
    // The draw is repeated while it gives the beard already worn with casual clothes: somebody
    // with 7 gets one of the other five. The same one then goes into all three costumes, so that
    // it doesn't vanish when he changes.
    const int moustache = Find([&] { return RndArray(game, moustaches, 0); }, [&](int drawn) { return drawn != worn; });
    for (int costume : {CostumeKind::Wrestling, CostumeKind::Casual, CostumeKind::Referee}) costumes[costume][Slot::Beard] = moustache;
    return true;
}

bool LoseClothes(GameState& game, int character) {
    CopyCharacter(game, character, oldSelf);
    for (int costume : {CostumeKind::Wrestling, CostumeKind::Casual}) StripCostume(game, character, costume);
    return true;
}

bool DressLike(GameState& game, int character, int model) {
    // Without a model it stops before the copy, so oldSelf and the clothes stay as they were.
    // Callers may therefore pass a relationship that is 0, such as a missing partner.
    if (model <= 0) return false;
    CopyCharacter(game, character, oldSelf);
    CopyCostumes(game, model, character);
    return true;
}

// ---- A match that can be named ----

bool BookChallenge(GameState& game) {
    constexpr int weeksAhead = 3;
    // A challenge made at date 10 is booked for date 13. The opponent is entered before BookDate
    // runs, and a gamMatch below 0 afterwards means that no match came of it; then the date is
    // reset and the talk is dropped.
    const int date = game.gamDate + weeksAhead;
    game.gamOpponent[date] = game.negChar;
    BookDate(game, date);
    const bool isBooked = game.gamMatch[date] >= 0;
    if (!isBooked) ResetDate(game, date);  // there is no show
    return isBooked;
}

bool BookTonight(GameState& game) {
    // A reference into the calendar: an opponent who is already named stays, and a newly assigned
    // one is entered there at once, where NameTarget reads him again.
    int& opponent = game.gamOpponent[game.gamDate];
    if (opponent <= 0) opponent = AssignOpponent(game, game.gamChar, game.gamDate, BookingTask::MainOpponent);
    return opponent > 0;
}

/// Nobody pays for a beating of his own.
bool NameTarget(GameState& game) { return BookTonight(game) && game.gamOpponent[game.gamDate] != game.negChar; }

// ---- Somebody else whom it concerns ----

bool AssignManager(GameState& game) {
    const int fed = PlayersHouse(game);
    // The manager must be present and may be neither the player, nor the booker of the house, nor
    // the player's partner. He is entered as manager before the talk begins, with a cut of 0.
    const int manager = Find([&] { return DrawMember(game, fed); }, [&](int member) {
        return IsHere(game, member) && member != game.gamChar && member != game.feds[fed].fedBooker && member != Player(game).charRelationship[Relation::Partner];
    });
    if (manager == 0) return false;
    Player(game).charRelationship[Relation::Manager] = manager;
    game.gamManagerCut = 0;
    return true;
}

/// The booker, often a friend, doesn't propose himself.
bool AssignTeam(GameState& game) {
    const int partner = Find([&] { return AssignPartner(game, game.gamChar, BookingTask::OutsideMatches); }, [&](int found) { return found != game.negChar; });
    if (partner > 0) FormTeam(game, game.gamChar, partner);
    return partner > 0;
}

bool IsOutsider(GameState& game, int person) {
    // A booker's own owner doesn't count as an outsider, even when he is listed with another
    // house. People whose charFed is not above Fed::Legends are left out as well.
    const bool isOwner = Books(game) && person == game.feds[PlayersHouse(game)].fedOwner;
    return game.characters[person].charFed > Fed::Legends && !WorksWithPlayer(game, person) && !isOwner;
}

bool NameOutsider(GameState& game) {
    // Presence is not asked for, as his look is copied and he needn't come. BringOutsider does ask
    // for it.
    game.negVariable = Find([&] { return Anybody(game); }, [&](int person) { return IsOutsider(game, person); });
    return game.negVariable > 0;
}

/// He is there, runs no house of his own, and the player can pay for him.
bool CanBeSigned(const GameState& game, const CharacterRecord& person) {
    // A bank below zero counts as 0: with -500 the player can still get somebody whose buyout
    // costs nothing, but nobody dearer.
    return IsHere(game, person.id) && game.feds[person.House()].fedBooker != person.id && BuyOutOf(person) <= std::max(game.gamBank, 0);
}

bool NameWanted(GameState& game) {
    game.negVariable = Find([&] { return Anybody(game); }, [&](int person) { return IsOutsider(game, person) && CanBeSigned(game, game.characters[person]); });
    return game.negVariable > 0;
}

bool BringOutsider(GameState& game) {
    game.negVariable = Find([&] { return Anybody(game); }, [&](int person) { return IsOutsider(game, person) && IsHere(game, person); });
    return game.negVariable > 0;
}

bool IsColleague(GameState& game, int person) {
    // The visitor is excluded along with the player, so that the talk is about a third person.
    return WorksWithPlayer(game, person) && IsHere(game, person) && person != game.gamChar && person != game.negChar;
}

bool BringColleague(GameState& game) {
    game.negVariable = Find([&] { return Anybody(game); }, [&](int person) { return IsColleague(game, person); });
    return game.negVariable > 0;
}

/// Somebody whose contract ends soon, as long as there is one.
bool BringWhoMayGo(GameState& game) {
    constexpr int soon = 8;
    // A contract of 8 still counts as ending soon, one of 9 doesn't. If no draw finds such a
    // person, BringColleague draws again without this condition and overwrites negVariable.
    game.negVariable = Find([&] { return Anybody(game); }, [&](int person) { return IsColleague(game, person) && game.characters[person].charContract <= soon; });
    return game.negVariable > 0 || BringColleague(game);
}

/// The visitor's own rival, if he works here and the player can get hold of him.
bool NameBully(GameState& game) {
    const int rival = Visitor(game).charRelationship[Relation::Enemy];
    if (!IsColleague(game, rival)) return BringColleague(game);
    game.negVariable = rival;
    return true;
}

// ---- Things and figures ----

bool BringProduct(GameState& game) {
    // Starting one past TagTitle keeps that title and everything numbered below it out of the
    // draw.
    Player(game).charProp = Rnd(game, WeaponType::TagTitle + 1, weaponKinds.last);
    return true;
}

int DrawProduct(GameState& game) {
    const int product = Rnd(game, Product::Movie, Product::Fragrance);
    // A booker is never offered Fragrance. Its number, 7, turns into Videogame, 2, so for him both
    // draws lead to games.
    return Books(game) && product == Product::Fragrance ? int(Product::Videogame) : product;
}

/// One man makes all the games. While he is away there are none.
bool OfferRights(GameState& game) {
    const bool isColleague = WorksWithPlayer(game, KnownPerson::GameMaker);
    // Videogame passes when the game maker works with the player or is present; otherwise another
    // product is drawn. If he is present but works elsewhere, he replaces negChar and brings the
    // offer himself.
    game.negVariable = Find([&] { return DrawProduct(game); }, [&](int product) { return product != Product::Videogame || isColleague || IsHere(game, KnownPerson::GameMaker); });
    if (game.negVariable == Product::Videogame && !isColleague) game.negChar = KnownPerson::GameMaker;
    return true;
}

bool NameLostStat(GameState& game) {
    constexpr int stillGood = 80;
    // A stat of 79 can be named, one of 80 can't. A visitor with nothing below the limit leaves
    // negVariable at 0, and the talk is dropped.
    game.negVariable = Find([&] { return Rnd(game, Stat::Strength, Stat::Toughness); }, [&](int stat) { return Visitor(game).charStat[stat] < stillGood; });
    return game.negVariable > 0;
}

bool NameNewRole(GameState& game) {
    game.negVariable = Find([&] { return Rnd(game, Role::Wrestler, Role::Referee); }, [&](int role) { return role != Visitor(game).charRole; });
    return game.negVariable > 0;
}

// ---- A partner, a manager or an heir for one of the booker's people ----

/// Often it is one of his friends.
int DrawCandidate(GameState& game) {
    const int candidate = DrawMember(game, PlayersHouse(game)), whim = Rnd(game, 0, 3);
    // A whim of 1 tries the friend and 2 the real friend; 0 and 3 keep the member drawn from the
    // house. A friend who is missing or works elsewhere also falls back to that member.
    if (whim != 1 && whim != 2) return candidate;
    const int friendly = Visitor(game).charRelationship[whim == 1 ? Relation::Friend : Relation::RealFriend];
    return friendly > 0 && WorksWithPlayer(game, friendly) ? friendly : candidate;
}

bool SuitsRole(GameState& game, const CharacterRecord& candidate) {
    // For a manager, somebody of another role passes by chance, one time in two, and may pass on a
    // later try after failing once. For a partner he must be a wrestler without a partner; for an
    // heir, a wrestler without a manager.
    if (game.negTopic == BookersTopic::NewManager) return candidate.charRole == Role::Manager || !game.random.OneIn(2);
    const int taken = candidate.charRelationship[game.negTopic == BookersTopic::NewPartner ? Relation::Partner : Relation::Manager];
    return candidate.charRole == Role::Wrestler && taken == 0;
}

bool SuitsVisitor(GameState& game, int character) {
    const CharacterRecord& candidate = game.characters[character];
    if (character == game.gamChar || character == game.negChar || !IsHere(game, character)) return false;
    // Somebody on the other side, heel against face, is turned down half the time, so such pairs
    // occur but are rarer. Rivals are refused outright, with both values of FindRivalry's last
    // argument.
    if (candidate.charHeel != Visitor(game).charHeel && game.random.OneIn(2)) return false;
    return SuitsRole(game, candidate) && !FindRivalry(game, character, game.negChar, 0) && !FindRivalry(game, character, game.negChar, 1);
}

int FindCandidate(GameState& game) {
    Trace(game, "Finding ideal partner/manager");
    return Find([&] { return DrawCandidate(game); }, [&](int candidate) { return SuitsVisitor(game, candidate); });
}

bool ProposeTie(GameState& game, int relation) {
    const int candidate = FindCandidate(game);
    // Just the visitor's record is changed here; the candidate's own relationship stays as it was.
    if (candidate > 0) Visitor(game).charRelationship[relation] = candidate;
    return candidate > 0;
}

/// The heir comes himself, in the old man's clothes.
bool ProposeHeir(GameState& game) {
    const int heir = FindCandidate(game);
    if (heir == 0) return false;
    // The order matters. FindCandidate compares with the visitor, so it runs while negChar is
    // still the old man; he is then kept in negVariable before the heir takes his place. After
    // that oldSelf holds the heir as he was before he changed clothes.
    game.negVariable = game.negChar;
    game.negChar = heir;
    return DressLike(game, heir, game.negVariable);
}

// ---- By topic ----

struct Row {
    int topic;
    // A plain function pointer, so the lambdas in the tables must not capture anything; whatever
    // they need comes from game.
    bool (*prepare)(GameState&);
};

// The careers need a table each because their numbers overlap: 13 is Challenge here, but
// NewPartner for a booker. In this one a new look mostly goes to the player, gamChar.
constexpr Row ofWrestler[] = {
    {WrestlersTopic::Protection, BookTonight},
    {WrestlersTopic::NewOutfit, [](GameState& game) { return GetOutfit(game, game.gamChar); }},
    {WrestlersTopic::NewHair, [](GameState& game) { return GetHair(game, game.gamChar); }},
    {WrestlersTopic::Moustache, [](GameState& game) { return GrowMoustache(game, game.gamChar); }},
    {WrestlersTopic::Challenge, BookChallenge},
    {WrestlersTopic::Sabotage, NameTarget},
    {WrestlersTopic::Advert, BringProduct},
    {WrestlersTopic::Outsider, BringOutsider},
    {WrestlersTopic::Colleague, BringWhoMayGo},
    {WrestlersTopic::OutsidersLook, [](GameState& game) { return NameOutsider(game) && DressLike(game, game.gamChar, game.negVariable); }},
    {WrestlersTopic::Bully, NameBully},
    {WrestlersTopic::StolenClothes, [](GameState& game) { return LoseClothes(game, game.gamChar); }},
    {WrestlersTopic::VisitorsStolenClothes, [](GameState& game) { return LoseClothes(game, game.negChar); }},
    {WrestlersTopic::Rights, OfferRights},
    {WrestlersTopic::NewManager, AssignManager},
    {WrestlersTopic::ManagersLook, [](GameState& game) { return DressLike(game, game.gamChar, game.negChar); }},
    {WrestlersTopic::NewPartner, AssignTeam},
    {WrestlersTopic::PartnersLook, [](GameState& game) { return DressLike(game, game.gamChar, game.negChar); }},
};

// Here the looks change on the visitor, negChar. A mission is found by its offset, Offered plus
// its number.
constexpr Row ofBooker[] = {
    {BookersTopic::NewOutfit, [](GameState& game) { return GetOutfit(game, game.negChar); }},
    {BookersTopic::NewHair, [](GameState& game) { return GetHair(game, game.negChar); }},
    {BookersTopic::Moustache, [](GameState& game) { return GrowMoustache(game, game.negChar); }},
    {BookersTopic::NewPartner, [](GameState& game) { return ProposeTie(game, Relation::Partner); }},
    {BookersTopic::NewManager, [](GameState& game) { return ProposeTie(game, Relation::Manager); }},
    {BookersTopic::LostStat, NameLostStat},
    {BookersTopic::Heir, ProposeHeir},
    {BookersTopic::IdolsLook, [](GameState& game) { return NameOutsider(game) && DressLike(game, game.negChar, game.negVariable); }},
    {BookersTopic::OtherRole, NameNewRole},
    {BookersTopic::StolenClothes, [](GameState& game) { return LoseClothes(game, game.negChar); }},
    {BookersTopic::Rights, OfferRights},
    {BookersTopic::PartnersLook, [](GameState& game) { return DressLike(game, game.negChar, Visitor(game).charRelationship[Relation::Partner]); }},
    {MissionTopic::Offered + int(BookersMission::Outsider), NameWanted},
};

template <class Rows>
bool Prepare(GameState& game, const Rows& rows) {
    for (const Row& row : rows)
        if (row.topic == game.negTopic) return row.prepare(game);
    // A topic without a row needs no preparation and counts as ready, so a new topic needs a row
    // only if something must be changed or found first.
    return true;
}

}  // namespace

bool IsAbout(const GameState& game, std::initializer_list<int> topics) { return FindInArray(topics, game.negTopic) > 0; }

bool PrepareTopic(GameState& game) { return Books(game) ? Prepare(game, ofBooker) : Prepare(game, ofWrestler); }
