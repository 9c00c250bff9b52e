/*
 * Decides what choosing a character means. SelectCharacter looks at screenAgenda and calls the
 * function for that purpose, which stores the choice in the game state and names the next screen,
 * or refuses it. Under Request::Tie matchCastSlot is a slot of charRelationship, in an exhibition
 * a place in the cast. The remaining functions answer where the way back leads and whether the
 * roster may be changed.
 */
#include "editors/rosters/character_pick.h"

#include "core/game_state.h"
#include "core/sound.h"
#include "match/scene_cast.h"

namespace {

namespace Topic { enum : int { Contract = 0, EndContract = 1001, ManagerWanted = 101, ManagerDismissed, PartnerWanted = 111, PartnerDismissed }; }
constexpr int afterMeetings = 3;

bool IsAway(const GameState& game, int character) { return game.characters[character].charVacant > 0; }
int PlayersFed(const GameState& game) { return game.characters[game.gamChar].charFed; }
bool WorksForPlayer(const GameState& game, int character) { return game.characters[character].charFed == PlayersFed(game); }

void GoOn(GameState& game, int screen) {
    ProduceSound(game, sProceed);
    game.screen = screen;
}

void Edit(GameState& game, int character) {
    game.editChar = character;
    GoOn(game, Screen::Editor);
}

/// The booker talks in his office, to his own people or to those of others.
void Negotiate(GameState& game, int character, int topic) {
    game.negChar = character;
    game.negTopic = topic;
    game.negSetting = MeetingPlace::Office;
    // The player's own federation, even if the other one works elsewhere.
    game.fed = PlayersFed(game);
    // Only a new contract is negotiated, ending one is a meeting.
    GoOn(game, topic == Topic::Contract ? Screen::Negotiations : Screen::Meeting);
}

/// A wrestler has to ask for company.
void Meet(GameState& game, int character, int topic) {
    game.negChar = character;
    game.negTopic = topic;
    game.negSetting = MeetingPlace::Anywhere;
    game.gamMeetings = afterMeetings;
    // Makes no sound of its own, since EndTie and ChooseTie have made one before they get here.
    game.screen = Screen::Meeting;
}

// ---- One function for each purpose ----

void EditRoster(GameState& game, int character) {
    // Outside a booker's career anybody can be edited. A booker edits his own people, and choosing
    // somebody else's opens talks about a contract.
    if (game.gamMode != Career::Booker) return Edit(game, character);
    if (IsAway(game, character)) return RefuseChoice(game);
    if (WorksForPlayer(game, character)) return Edit(game, character);
    Negotiate(game, character, Topic::Contract);
}

void FillCastSlot(GameState& game, int character) {
    const int slot = FindInCast(game, character);
    // Choosing again whoever stands in this very slot is allowed. FindInCast gives a slot above 0
    // for those who are in the cast.
    const bool elsewhere = slot > 0 && slot != game.matchCastSlot;
    if (elsewhere || (game.gamMode == Career::Booker && IsAway(game, character))) return RefuseChoice(game);
    const auto place = static_cast<std::size_t>(game.matchCastSlot);
    // The cast grows just far enough: slot 4 in a cast of 3 makes it 5 long.
    if (game.matchCast.size() <= place) game.matchCast.resize(place + 1);
    game.matchCast[place] = character;
    GoOn(game, Screen::Preview);
}

void StartCareerAs(GameState& game, int character) {
    // Whoever books this federation cannot be the one the career starts with.
    if (game.feds[game.fed].fedBooker == character) return RefuseChoice(game);
    game.gamChar = character;
    Edit(game, character);
}

int& TieOfEdited(GameState& game) { return game.characters[game.editChar].charRelationship[game.matchCastSlot]; }

/// Choosing the edited one himself leaves the slot empty. In a wrestler's career nobody is dismissed without a word.
void EndTie(GameState& game) {
    ProduceSound(game, sBack);
    // Only the slots up to Partner hold company that has to be spoken to. The others give 0 and
    // are emptied at once.
    const int companion = game.matchCastSlot <= Relation::Partner ? game.characters[game.gamChar].charRelationship[game.matchCastSlot] : 0;
    const bool asks = game.gamMode == Career::Wrestler && game.characters[game.editChar].charFed > 0 && companion > 0;
    // The tie itself is not touched here, only the meeting is opened.
    if (asks) return Meet(game, companion, game.matchCastSlot == Relation::Manager ? Topic::ManagerDismissed : Topic::PartnerDismissed);
    TieOfEdited(game) = 0;
    game.screen = Screen::Editor;
}

void AskForCompany(GameState& game, int character) {
    const int slot = game.matchCastSlot;
    const bool together = game.characters[game.gamChar].charRelationship[slot] == character;
    // The topic of dismissal follows that of the request: 101 becomes 102 for a manager, 111
    // becomes 112 for a partner, when the two are together already.
    Meet(game, character, (slot == Relation::Manager ? Topic::ManagerWanted : Topic::PartnerWanted) + (together ? 1 : 0));
}

void ChooseTie(GameState& game, int character) {
    // Comes before the refusals, so a slot can be emptied in any career.
    if (character == game.editChar) return EndTie(game);
    ProduceSound(game, sProceed);
    const bool away = IsAway(game, character);
    // A wrestler can ask people of other federations, but not the legends or those who are away.
    if (game.gamMode == Career::Wrestler && (away || game.characters[character].charFed == Fed::Legends)) return RefuseChoice(game);
    // A booker is bound to his own people.
    if (game.gamMode == Career::Booker && (away || !WorksForPlayer(game, character))) return RefuseChoice(game);
    if (game.gamMode == Career::Wrestler) return AskForCompany(game, character);
    // Reached only outside a wrestler's career, where nobody has to be asked.
    TieOfEdited(game) = character;
    game.screen = Screen::Editor;
}

void Hire(GameState& game, int character) {
    if (IsAway(game, character) || character == game.gamChar) return RefuseChoice(game);
    // Somebody who already works for the player can only be talked to about ending the contract.
    Negotiate(game, character, WorksForPlayer(game, character) ? Topic::EndContract : Topic::Contract);
}

}  // namespace

void RefuseChoice(GameState& game) {
    // A refusal within the rest stays silent, so a held press does not repeat the sound in each
    // frame. No screen is changed.
    if (game.keytim != 0) return;
    ProduceSound(game, sBlock);
    game.keytim = 10;
}

void SelectCharacter(GameState& game, int character) {
    // 0 or less stands for nobody.
    if (character <= 0) return;
    switch (game.screenAgenda) {
        case Request::EditRoster: return EditRoster(game, character);
        case Request::Exhibition: return FillCastSlot(game, character);
        case Request::NewCareer: return StartCareerAs(game, character);
        case Request::Tie: return ChooseTie(game, character);
        case Request::Hire: return Hire(game, character);
        default: return;  // who browses only looks
    }
}

int WayBackFromRosters(const GameState& game) {
    switch (game.screenAgenda) {
        // With somebody on the move the way leads back to the characters, otherwise to the title
        // screen. A booker returns to his calendar in either case.
        case Request::EditRoster: return game.gamMode == Career::Booker ? Screen::Calendar : game.moveFoc > 0 ? Screen::CharacterSelect : Screen::Title;
        case Request::Exhibition: return Screen::Preview;
        case Request::Tie: return Screen::Editor;
        case Request::Browse:
        case Request::Hire: return Screen::Calendar;
        default: return Screen::Title;
    }
}

int WayBackFromCharacters(const GameState& game) {
    switch (game.screenAgenda) {
        case Request::EditRoster: return game.gamMode == Career::Booker ? Screen::Calendar : Screen::RosterSelect;
        // Without a gamepad, and for a booker in any case, the choice of rosters is skipped on the
        // way back.
        case Request::Exhibition: return game.optGamepad <= 0 || game.gamMode == Career::Booker ? Screen::Preview : Screen::RosterSelect;
        case Request::Tie: return Screen::Editor;
        case Request::Browse: return Screen::Calendar;
        default: return Screen::RosterSelect;
    }
}

bool MayChangeRoster(const GameState& game) {
    const bool castsOwnPeople = game.screenAgenda == Request::Exhibition || game.screenAgenda == Request::Tie;
    // A booker stays in the roster he has while he casts a match or fills a slot, and may change
    // it for everything else.
    if (game.gamMode == Career::Booker) return !castsOwnPeople;
    const bool company = game.matchCastSlot == Relation::Manager || game.matchCastSlot == Relation::Partner;
    // Outside a career the roster is fixed only while a manager or partner is chosen. The purpose
    // has to be checked too, because matchCastSlot means something else in an exhibition. In a
    // wrestler's career the answer is yes.
    return !(game.gamMode == Career::None && game.screenAgenda == Request::Tie && company);
}
