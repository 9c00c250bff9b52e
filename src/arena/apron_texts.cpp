/*
 * Fills in the changing parts of the ring apron for three kinds of special show: a person's name
 * and years, a sum of money, or two federation logos. WriteApron picks one by arenaApron and
 * leaves other aprons untouched. Figures come from the career if one is running, and otherwise
 * from the real year or a random draw.
 */
#include "arena/apron_texts.h"

#include "career/dates.h"
#include "career/device_clock.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "ui/formatting.h"

namespace {

namespace Apron { enum : int { Memorial = 9, Charity, InterPromotional }; }
constexpr int nobodysLogo = 10;

/// The last who left the business.
int WhoIsHonoured(GameState& game) {
    const FederationRecord& legends = game.feds[Fed::Legends];
    // The roster counts from 1, so the entry at fedSize is the last one. With nobody there, any
    // character may be drawn.
    return legends.fedSize > 0 ? legends.fedRoster[legends.fedSize] : Rnd(game, 1, game.no_chars);
}

void HonourDead(GameState& game, Picture& apron) {
    const CharacterRecord& person = game.characters[WhoIsHonoured(game)];
    const int year = game.gamMode > Career::None ? game.gamYear : GetRealYear(game);
    apron.SetText("Name", person.charName);
    apron.SetText("Born", std::to_string(BirthYear(game, person.id)));
    apron.SetText("Died", std::to_string(year));
}

void ShowDonation(GameState& game, Picture& apron) {
    const int money = game.gamMode > Career::None ? game.gamAttendance * 10 : Rnd(game, 100, 1000000);
    apron.SetText("Money", Dollars(money));
}

// An empty slot gives 0, which ShowLogos turns into the logo for nobody.
int FedOfPerson(const GameState& game, int slot) { return slot <= game.players.Count() ? game.characters[game.players[slot].pChar].charFed : 0; }

void ShowLogos(const GameState& game, Picture& apron) {
    const bool challenged = game.gamMode == Career::Booker && game.gamSchedule[game.gamDate] == Show::InterPromotional && game.gamOpponent[game.gamDate] != 0;
    // In a team match the other side starts in the second half: with 6 wrestlers that is slot 4.
    int ours = FedOfPerson(game, 1), theirs = FedOfPerson(game, game.matchTeams > 0 ? game.no_wrestlers / 2 + 1 : 2);
    // The opponent may be stored as a negative number, so its sign is dropped before it serves as
    // a frame.
    if (challenged) ours = game.characters[game.gamChar].charFed, theirs = std::abs(game.gamOpponent[game.gamDate]);
    apron.Child("FedA").frame = ours > 0 ? ours : nobodysLogo;
    apron.Child("FedB").frame = theirs > 0 ? theirs : nobodysLogo;
}

}  // namespace

void WriteApron(GameState& game, Picture& apron) {
    if (game.arenaApron == Apron::Memorial) HonourDead(game, apron);
    if (game.arenaApron == Apron::Charity) ShowDonation(game, apron);
    if (game.arenaApron == Apron::InterPromotional) ShowLogos(game, apron);
}
