/*
 * Turns the roles named in a script row into slots and characters, answers the row's conditions
 * and carries out its deeds. Slot finds who stands on the screen, Char finds the character behind
 * him, and the conditions and deeds build on these two. 0 stands for nobody throughout, so code
 * that writes to a record directly checks for it first. A Deed's numbers have no fixed meaning:
 * each function reads them as its maker in the header filled them in.
 */
#include <algorithm>

#include "bodies/anim.h"
#include "bodies/body_moves.h"
#include "bodies/humans.h"
#include "career/booking/booking.h"
#include "career/records.h"
#include "career/titles.h"
#include "characters/relationships.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "promos/rematches.h"
#include "promos/script.h"
#include "promos/speech_memory.h"
#include "promos/turns.h"

namespace {

bool InCareer(const Talk& talk) { return talk.game.gamMode > Career::None; }

// A scene need not name anybody. What its function returns is checked once more, so a speaker
// never counts as the one spoken of.
int FindOther(const Talk& talk) {
    const int other = talk.scene.extras.other ? talk.scene.extras.other(talk) : 0;
    return MayBeOther(talk, other) ? other : 0;
}

}  // namespace

// ---- People ----

int Script::Talk::Slot(Who who) const {
    // Mates stand two slots further on: with the player in slot 1 his mate is in 3. The default
    // covers the parts, where A1 gives promoActor[1] and A3 gives promoActor[3].
    switch (who) {
        case Nobody: case Other: return 0;
        case Player: return game.matchPlayer;
        case Visitor: return game.negVisitor;
        case PlayersMate: return game.matchPlayer + 2;
        case VisitorsMate: return game.negVisitor + 2;
        case First: return 1;
        case Second: return 2;
        case Opponent: return Counterpart(game, game.players[game.promoActor[1]]);
        case Speaker: return game.promoFoc;
        default: return game.promoActor[who - A1 + 1];
    }
}

int Script::Talk::Char(Who who) const {
    if (who == Other) {
        // 0 in the memory is an answer too: nobody. Only a negative value means that it is still
        // open, and then the search runs again at each call.
        const int known = game.Own<SpeechMemory>().other;
        return known >= 0 ? known : FindOther(*this);
    }
    if (who >= A1 && who <= A4) return game.promoChar[who - A1 + 1];
    return game.players[Slot(who)].pChar;
}

CharacterRecord& Script::Talk::operator[](Who who) const { return game.characters[Char(who)]; }

// Up to Fed::Legends the game's own fed does not count, and the speaker's house stands in.
int Script::Talk::House() const { return game.fed > Fed::Legends ? game.fed : (*this)[Speaker].House(); }

bool Script::MayBeOther(const Talk& talk, int character) {
    const bool inRing = talk.game.screen == Screen::Match;
    const auto speaks = [&](Who who) { return talk.Char(who) == character; };
    // In the ring all four parts may speak, elsewhere only the player and his visitor. Other must
    // not be asked about here, since Char(Other) itself ends in this check.
    return character > 0 && !(inRing ? speaks(A1) || speaks(A2) || speaks(A3) || speaks(A4) : speaks(Player) || speaks(Visitor));
}

int Script::FindTied(const Talk& talk, std::span<const Tie> ties) {
    // The order of the ties is their priority: one that leads to nobody or to a speaker is
    // skipped. A tie may not start from Other, whose search would then call itself without end.
    for (const Tie& tie : ties)
        if (const int known = talk[tie.of].charRelationship[tie.relation]; MayBeOther(talk, known)) return known;
    return 0;
}

int Script::FindBooked(const Talk& talk) {
    const int booked = InWrestlersCareer(talk) ? talk.game.gamPromoVariable[talk.game.gamDate] : 0;
    // The variable of a date can hold numbers beyond the last character; those name nobody.
    return booked <= talk.game.no_chars && MayBeOther(talk, booked) ? booked : 0;
}

// ---- When ----

bool Script::InTeams(const Talk& talk) { return talk.game.matchTeams > Teams::Individuals; }
bool Script::IsAlone(const Talk& talk) { return talk.Slot(A1) == talk.Slot(A2); }
bool Script::InBookersCareer(const Talk& talk) { return talk.game.gamMode == Career::Booker; }
bool Script::InWrestlersCareer(const Talk& talk) { return talk.game.gamMode == Career::Wrestler; }
// A gamepad takes precedence, even if touch is the chosen scheme.
bool Script::ByTouch(const Talk& talk) { return talk.game.optControl == Scheme::Touch && talk.game.optGamepad <= 0; }
bool Script::PlayerDecides(const Talk& talk) { return talk[Player].charClause[Clause::CreativeControl] > 0; }
bool Script::PlayerObeys(const Talk& talk) { return !PlayerDecides(talk); }
// True when the scene stands in gamHeard 1, 3 or 5 times, so the first wording comes with a count
// of 0.
bool Script::EveryOtherTime(const Talk& talk) { return std::ranges::count(talk.game.gamHeard, talk.scene.id) % 2 == 1; }
// True at counts of 2, 5 and 8. At 5 EveryOtherTime holds as well, which is why this one must be
// asked first in a row.
bool Script::EveryThirdTime(const Talk& talk) { return std::ranges::count(talk.game.gamHeard, talk.scene.id) % 3 == 2; }
bool Script::HasOther(const Talk& talk) { return talk.Char(Other) > 0; }
bool Script::HoldsTitle(const Talk& talk, Who who) { return ::HoldsTitle(talk.game, talk.Char(who)); }
bool Script::VisitorDecides(const Talk& talk) { return talk[Visitor].charClause[Clause::CreativeControl] > 0; }

// ---- What a page does. Nobody, and outside a career nothing, is left as it was ----

void Deeds::RiskTurn(const Talk& talk, const Deed& deed) { ::RiskTurn(talk.game, talk.Char(deed.who), talk.Char(deed.whom)); }
void Deeds::Switch(const Talk& talk, const Deed& deed) { SwitchAllegiance(talk.game, talk.Char(deed.who), deed.what); }
void Deeds::SideWith(const Talk& talk, const Deed& deed) {
    // With nobody to follow he keeps his side; otherwise the charHeel of the empty record would
    // decide it.
    if (talk.Char(deed.whom) > 0) SwitchAllegiance(talk.game, talk.Char(deed.who), talk[deed.whom].charHeel);
}
void Deeds::BecomeEnemies(const Talk& talk, const Deed& deed) { ::BecomeEnemies(talk.game, talk.Char(deed.who), talk.Char(deed.whom), deed.what); }
void Deeds::BecomeFriends(const Talk& talk, const Deed& deed) { ::BecomeFriends(talk.game, talk.Char(deed.who), talk.Char(deed.whom), deed.what); }
void Deeds::FormTeam(const Talk& talk, const Deed& deed) { ::FormTeam(talk.game, talk.Char(deed.who), talk.Char(deed.whom)); }
void Deeds::Part(const Talk& talk, const Deed& deed) { ResetRelationship(talk.game, talk.Char(deed.who), talk.Char(deed.whom)); }

void Deeds::ChangeStat(const Talk& talk, const Deed& deed) {
    constexpr int most = 99;
    if (!InCareer(talk) || talk.Char(deed.who) == 0) return;
    int& stat = talk[deed.who].charStat[deed.what];
    // Equal bounds are added as they are, without a draw. The sum stops at 99: 97 and 5 more gives
    // 99.
    stat = std::min(stat + (deed.least == deed.most ? deed.least : Rnd(talk.game, deed.least, deed.most)), most);
}

void Deeds::MoveMoney(const Talk& talk, const Deed& deed) {
    if (!InCareer(talk)) return;
    ProduceSound(talk.game, sCash);
    // deed.what is only the sign: with a negPayOff of 500, -1 takes 500 from the bank and 1 adds
    // it.
    talk.game.gamBank += deed.what * talk.game.negPayOff;
}

void Deeds::Book(const Talk& talk, const Deed& deed) {
    GameState& game = talk.game;
    // deed.least carries the "when" of the row, not an amount. Tonight is taken as it is, while a
    // later show needs a free date; without one the date is not above 0 and nothing is booked.
    const int date = deed.least == tonight ? game.gamDate : NextFreeDate(game, game.gamDate);
    if (InCareer(talk) && date > 0) BookSpeech(game, date, deed.what);
}

void Deeds::PerhapsBook(const Talk& talk, const Deed& deed) {
    // The draw comes first, and Book's own conditions still apply after it.
    if (talk.game.random.OneIn(2)) Book(talk, deed);
}

void Deeds::LockEditor(const Talk& talk, const Deed& deed) {
    if (talk.Char(deed.who) > 0) talk[deed.who].charEditBlock = deed.what;
}

// deed.what is an ending or a deal, and goes into the game's exit code as it stands.
void Deeds::Leave(const Talk& talk, const Deed& deed) { talk.game.go = deed.what; }

void Deeds::Enrage(const Talk& talk, const Deed& deed) {
    // Anger belongs to the body in the match, not to the character, so this goes by slot.
    if (const int slot = talk.Slot(deed.who); slot > 0) talk.game.players[slot].pAnger = deed.what;
}

// deed.what is the risk here: 0 makes the rematch certain if the pair can meet.
void Deeds::Rematch(const Talk& talk, const Deed& deed) { RiskMatch(talk.game, talk.Char(deed.who), talk.Char(deed.whom), talk.game.gamNextDate, deed.what); }
void Deeds::Gloat(const Talk& talk, const Deed& deed) { RiskGloat(talk.game, talk.Char(deed.who), deed.what > 0); }

void Script::FeudForBooker(const Talk& talk) {
    if (!InBookersCareer(talk)) return;
    RiskTurn(talk.game, talk.Char(A2), talk.Char(A1));
    // The closing 0 keeps the feud out of their real relationship, for which RealEnemies passes 1.
    BecomeEnemies(talk.game, talk.Char(A2), talk.Char(A1), 0);
}

// The news wants the slot of the speaker, not his character.
void Script::AttackHouse(const Talk& talk) { talk.game.promoShoot = talk.Slot(A1); }

/// He is himself from now on: how he stands is his own affair.
void Script::ComeOut(const Talk& talk) {
    // The news is told of it in any mode, but the character himself changes only in a career.
    talk.game.promoConsequence = talk.Slot(A1);
    if (!InCareer(talk) || talk.Char(A1) == 0) return;
    talk[A1].charHeel = Alignment::Face;
    talk[A1].charEyes = Demeanour::Docile;
}

void Script::LetGo(const Talk& talk) {
    PlayerRecord& student = talk.game.players[talk.Slot(A1)];
    if (student.pGrappling <= 0) return;
    // Fetch the held man before the links are cleared, as pGrappling is the only way to him. Both
    // ends must go together, or one would still count as held or holding.
    PlayerRecord& held = talk.game.players[student.pGrappling];
    held.pGrappler = student.pGrappling = 0;
    ChangeAnim(held, Anim::Stance);
    ChangeAnim(student, Anim::Stance);
}
