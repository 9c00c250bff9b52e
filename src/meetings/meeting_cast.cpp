/*
 * Decides who attends a meeting and where they stand. InviteGuests fills four slots, the two who
 * talk in 1 and 2 and their companions two slots further on, and has to run before PlaceGuests.
 * That loads the bodies, gives them their places and renders them, and then moves them by their
 * measured outlines until faces and edges are clear. A companion who is already present in a lower
 * slot counts as no companion and is put out of sight.
 */
#include "meetings/meeting_cast.h"

#include "bodies/anim.h"
#include "bodies/figure/faces.h"
#include "bodies/figure/loading.h"
#include "bodies/figure/portrait_props.h"
#include "bodies/figure/rendering.h"
#include "career/career.h"
#include "characters/relationships.h"
#include "characters/transfers.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/trace.h"
#include "meetings/meeting_topics.h"
#include "meetings/room.h"
#include "meetings/wishes.h"

namespace {

// Slot 1 is accompanied by 3, and 2 by 4.
constexpr int people = 4, toCompanion = 2;

bool OnContract(const GameState& game) { return game.screen == Screen::Negotiations; }

// ---- The two who talk ----

/// A booker receives his own people behind his desk, but for the owner.
bool PlayerHosts(const GameState& game) {
    // The owner isn't received by his booker, unless a contract or the rights are discussed.
    const FederationRecord& house = game.feds[game.fed];
    const bool receives = game.negChar != house.fedOwner || OnContract(game) || IsAbout(game, {BookersTopic::Rights});
    return Books(game) && house.fedBooker == game.gamChar && receives;
}

// Slot 2 is the host's. The player takes it if he receives and slot 1 if he visits, so matchPlayer
// and negVisitor are 1 and 2 in one order or the other.
void InvitePrincipals(GameState& game) {
    const bool hosts = PlayerHosts(game);
    game.matchPlayer = hosts ? 2 : 1;
    game.negVisitor = hosts ? 1 : 2;
    game.players[game.matchPlayer].pChar = game.gamChar;
    game.players[game.negVisitor].pChar = game.negChar;
}

// ---- Who stands by them ----

bool WithoutManager(const GameState& game) {
    using namespace BookersTopic;
    return Books(game) ? IsAbout(game, {NewPartner, TeamSplit, PartnersLook}) : IsAbout(game, {WrestlersTopic::NewPartner});  // it is about somebody else
}

/// Between two houses each is accompanied by his booker.
int BookerBeside(const GameState& game, int principal) {
    // Gives 0 outside the office or when both belong to the same house.
    const int house = game.characters[principal].House();
    const bool betweenHouses = house != game.characters[principal == game.negChar ? game.gamChar : game.negChar].House();
    return game.negSetting == MeetingPlace::Office && betweenHouses ? FindBooker(game, house) : 0;
}

// Later choices replace earlier ones: the partner gives way to a booker, and either to a manager
// who is here. If nobody is found the principal himself is returned, which IsThereAlready later
// recognises as a double.
int CompanionOf(const GameState& game, int principal) {
    const auto& ties = game.characters[principal].charRelationship;
    int companion = IsHere(game, ties[Relation::Partner]) ? ties[Relation::Partner] : principal;
    // A partner who owns the house isn't pushed aside by the booker while the player books.
    const bool staysWithOwner = Books(game) && companion == game.feds[game.fed].fedOwner;
    if (const int booker = BookerBeside(game, principal); booker > 0 && !staysWithOwner) companion = booker;
    if (IsHere(game, ties[Relation::Manager]) && !WithoutManager(game)) companion = ties[Relation::Manager];
    return companion;
}

/// Of the house that signs, the last who is a real friend of somebody.
int FriendInHouse(const GameState& game, int character, int exceptFor) {
    const FederationRecord& house = game.feds[game.fed];
    int found = 0;
    // The roster counts from 1, and the search doesn't stop at the first hit.
    for (int place = 1; place <= house.fedSize; ++place) {
        const int member = house.fedRoster[place];
        if (member != exceptFor && FindFriendship(game, character, member, 1)) found = member;
    }
    return found;
}

/// A friend who arranged the talk changes what it is about. If he has left, the other comes of his own accord.
void InviteFriend(GameState& game) {
    const int negotiates = Books(game) ? game.negChar : game.gamChar;
    // No mediator is needed for somebody who belongs to the house already. When the player books,
    // only the two approaches can be changed into each other; other topics stay.
    if (game.characters[negotiates].charFed == game.fed || (Books(game) && !IsAbout(game, {ContractTopic::Approach, ContractTopic::ApproachThroughFriend}))) return;
    Trace(game, "Finding friend in roster " + std::to_string(game.fed));
    // Whoever signs for the house is left out: the player if he books, otherwise its booker.
    const int mediator = FriendInHouse(game, negotiates, Books(game) ? game.gamChar : game.feds[game.fed].fedBooker);
    if (mediator == 0) {
        if (Books(game)) game.negTopic = ContractTopic::Approach;
        return;
    }
    game.negTopic = Books(game) ? int(ContractTopic::ApproachThroughFriend) : int(ContractTopic::ThroughFriend);
    // Replaces the companion whom CompanionOf chose for the visitor.
    game.players[game.negVisitor + toCompanion].pChar = mediator;
}

/// Whoever the talk is about comes along.
void InviteWhomItConcerns(GameState& game) {
    if (OnContract(game)) {
        // Goes first because it may change the topic, and the test for BeatTheirs below has to see
        // the final one.
        InviteFriend(game);
        const int beaten = game.gamOpponent[game.gamDate - 1];
        if (!Books(game) && game.negTopic == ContractTopic::BeatTheirs && beaten > 0) game.players[4].pChar = beaten;
        return;
    }
    if (game.negVariable <= 0) return;
    // negVariable is taken for a person only under these topics. Next to whom he stands depends on
    // whose side he is on: the visitor's here, the player's for a rival bid.
    const bool besideVisitor = Books(game) ? IsAbout(game, {BookersTopic::Heir}) : IsAbout(game, {WrestlersTopic::Outsider, WrestlersTopic::Colleague});
    if (besideVisitor) game.players[game.negVisitor + toCompanion].pChar = game.negVariable;
    if (Books(game) && IsAbout(game, {BookersTopic::RivalBid})) game.players[game.matchPlayer + toCompanion].pChar = game.negVariable;
}

// ---- Where they are ----

struct Spot {
    double x, y;  ///< design units of the room
    int dir;
};

void StandAt(const GameState& game, PlayerRecord& body, const Spot& spot) {
    const RoomScale scale = ScaleOfRoom(game);
    body.pX = spot.x * scale.x;
    body.pY = spot.y * scale.y;
    body.pDir = spot.dir;
}

/// To show what he wears he has to get up.
bool ShowsHimself(const GameState& game, const PlayerRecord& body) {
    // Only as a visitor in slot 1, and never during contract talks.
    return !OnContract(game) && body.id == 1 && game.matchPlayer == 1 && IsAbout(game, {WrestlersTopic::NewOutfit, WrestlersTopic::NewHair});
}

/// He sits there already when the picture opens.
void SitDown(const GameState& game, PlayerRecord& body) {
    constexpr int sits = 677;
    body.pAnim = Anim::Seated;
    body.pAnimFrame = sits;
    for (int limb = Slot::Hips; limb <= Slot::LeftHand; ++limb) SharpTransition(game, body, limb, sits);
}

void SitInOffice(GameState& game, PlayerRecord& body) {
    // The empty first entry lets the slot be the index. Slot 1 sits on the left and faces right,
    // slot 2 the other way round.
    constexpr Spot chairs[] = {{}, {200, 291, 1}, {448, 280, -1}};
    StandAt(game, body, chairs[body.id]);
    body.pY += 1;  // in front of his chair
    if (!ShowsHimself(game, body)) return SitDown(game, body);
    // A step forward in the direction he faces, and a little down the picture.
    body.pX += 30 * game.resX * body.pDir;
    body.pY += 20 * game.resY;
}

/// Both within the picture, and some steps apart.
void MeetBackstage(GameState& game) {
    constexpr int margin = 100, width = 600;
    constexpr double floor = 230;
    // At zoom 1 the first stands between 100 and 500. If he is at 400 he faces left, and the other
    // stands 75 to 175 to the left of him, from 225 to 325. The draw is made in zoomed units and
    // divided again, so a closer camera narrows the room: at zoom 2 it is 100 to 125.
    const double zoom = game.camZoom, x = Rnd(game, Whole(margin * zoom), Whole((width - margin) / zoom)) / zoom;
    const int dir = x * zoom > width / 2 ? -1 : 1;
    StandAt(game, game.players[1], {x, floor, dir});
    StandAt(game, game.players[2], {x + dir * Rnd(game, 75, 175), floor, -dir});
}

bool IsThereAlready(const GameState& game, const PlayerRecord& companion) {
    // Looks at lower slots only, so of two equal entries the first stays visible.
    for (int slot = 1; slot < companion.id; ++slot)
        if (game.players[slot].pChar == companion.pChar) return true;
    return false;
}

void StandBehind(GameState& game, PlayerRecord& companion, const PlayerRecord& principal) {
    const bool office = game.negSetting == MeetingPlace::Office;
    const RoomScale scale = ScaleOfRoom(game);
    companion.pDir = principal.pDir;
    // Against the direction in which the principal faces, hence behind his back.
    companion.pX = principal.pX - principal.pDir * (office ? 75 : Rnd(game, 40, 50)) * scale.x;
    companion.pY = principal.pY + (office && companion.id == 3 ? 10 : -5) * scale.y;
    // Out of the picture in both directions; IsSeen recognises it by the negative pY.
    if (IsThereAlready(game, companion)) companion.pX = companion.pY = -1000;
}

// ---- Nobody is cut off by the edge, or hidden by a broad back ----

struct Reach {
    // An empty reach, inside out, so that the first outline replaces both ends.
    double left = 1e9, right = -1e9;
};

Reach ReachOf(const PlayerRecord& body, int first = Slot::Hips, int last = Slot::LeftHand) {
    Reach reach;
    for (int limb = first; limb <= last; ++limb) {
        // The outlines are those of the last rendering, so a body must be rendered before it is
        // measured.
        const auto bounds = body.pLimb[limb]->Bounds();
        reach = {std::min(reach.left, bounds.x), std::max(reach.right, bounds.x + bounds.width)};
    }
    return reach;
}

/// How far to step aside to be seen whole.
double WayIntoPicture(const GameState& game, const Reach& reach) {
    const double margin = 12 * game.resX, beyondRight = reach.right - (game.screenWidth - margin);
    // With a margin of 12 and a width of 800, a left end at 5 gives 7 to the right, and a right
    // end at 795 gives 7 to the left. If both ends stick out, the left one decides.
    return reach.left < margin ? margin - reach.left : -std::max(beyondRight, 0.0);
}

bool IsSeen(const PlayerRecord& body) { return body.pY > 0; }

void StepAside(GameState& game, PlayerRecord& body, double way) {
    body.pX += way;
    // Rendered again at once, so that the next measurement sees the new place.
    RenderFrame(game, body);
    FacialExpressions(game, body);
}

void ShowFace(GameState& game, PlayerRecord& companion, const PlayerRecord& principal) {
    constexpr double mayBeHidden = 0.15;  // of his head
    const Reach head = ReachOf(companion, Slot::Head, Slot::Head), back = ReachOf(principal, Slot::Body, Slot::Head);
    // A head from 100 to 130 behind a back that begins at 110 is hidden by 20. Of its width 4.5
    // may be, so the companion moves 15.5 further back. If the overlap is smaller than allowed, he
    // stays.
    const double hidden = principal.pDir > 0 ? head.right - back.left : back.right - head.left;
    StepAside(game, companion, -principal.pDir * std::max(hidden - mayBeHidden * (head.right - head.left), 0.0));
}

/// Backstage all take the same step, so that they stay as far apart.
void StepTogether(GameState& game) {
    Reach all;
    for (const PlayerRecord& body : game.players)
        if (const Reach his = ReachOf(body); IsSeen(body)) all = {std::min(all.left, his.left), std::max(all.right, his.right)};
    const double way = WayIntoPicture(game, all);
    for (PlayerRecord& body : game.players)
        if (IsSeen(body)) StepAside(game, body, way);
}

void KeepInPicture(GameState& game) {
    // Faces come first, because this pushes companions towards the edge. Then the group moves as
    // one, and last, whoever still sticks out moves alone. Those who sit stay in their chairs.
    for (int companion : {3, 4})
        if (IsSeen(game.players[companion])) ShowFace(game, game.players[companion], game.players[companion - toCompanion]);
    if (game.negSetting != MeetingPlace::Office) StepTogether(game);
    for (PlayerRecord& body : game.players)
        if (IsSeen(body) && body.pAnim != Anim::Seated) StepAside(game, body, WayIntoPicture(game, ReachOf(body)));
}

void Place(GameState& game, PlayerRecord& body) {
    // Companions take their place from their principal, so slots 1 and 2 have to be placed before
    // 3 and 4. Backstage the turn of slot 1 places both principals, and slot 2 has nothing left to
    // do.
    if (body.id > toCompanion) StandBehind(game, body, game.players[body.id - toCompanion]);
    else if (game.negSetting == MeetingPlace::Office) SitInOffice(game, body);
    else if (body.id == 1) MeetBackstage(game);
}

}  // namespace

void InviteGuests(GameState& game) {
    game.no_plays = people;
    game.players.SetCount(people);
    InvitePrincipals(game);
    // Needs the principals, and comes before InviteWhomItConcerns, which may overwrite these
    // choices.
    for (int slot : {1, 2}) game.players[slot + toCompanion].pChar = CompanionOf(game, game.players[slot].pChar);
    InviteWhomItConcerns(game);
    for (int slot = 1; slot <= people; ++slot) game.promoActor[slot] = slot;
}

void PlaceGuests(GameState& game) {
    // A loop of its own, since placing slot 1 backstage writes the position of slot 2, which
    // should be loaded by then.
    for (PlayerRecord& body : game.players) LoadPlayer(game, body.id);
    for (PlayerRecord& body : game.players) {
        Place(game, body);
        // Ground and depth are taken from pY and so have to follow the placing.
        body.pGround = body.pY;
        body.pZ = body.pFilterZ = body.pY + game.camY;
        LoadPortraitProp(game, body.id);
        RenderFrame(game, body);
        FacialExpressions(game, body);
    }
    KeepInPicture(game);
}

bool IsAccompanied(const GameState& game, int slot) { return !IsThereAlready(game, game.players[slot + toCompanion]); }

bool BringsManager(const GameState& game) {
    const int manager = game.characters[game.gamChar].charRelationship[Relation::Manager];
    // Having a manager isn't enough: he must really have got the slot beside the player, so
    // InviteGuests has to have run.
    return manager > 0 && manager != game.negChar && game.players[game.matchPlayer + toCompanion].pChar == manager;
}
