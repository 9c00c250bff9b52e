/*
 * Shows the profile card of a person or a federation, with up to two figures, a logo and a
 * contract sheet. LoadProfile builds the panels and sets up two bodies in game.players; slot 1
 * must be handled before slot 2, because it chooses the companion and fixes the place that the
 * second figure is measured from. The Update functions refill a card that is already there,
 * MoveProfileFigures animates the bodies, and RemoveProfile clears the handles that the others
 * test.
 */
#include "characters/profile_cards.h"

#include "bodies/anim.h"
#include "bodies/animation.h"
#include "bodies/body_moves.h"
#include "bodies/figure/faces.h"
#include "bodies/figure/loading.h"
#include "bodies/figure/portrait_props.h"
#include "bodies/figure/rendering.h"
#include "characters/dressing.h"
#include "characters/transfers.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/trace.h"
#include "match/scene_cast.h"
#include "ui/formatting.h"

namespace {

constexpr int faceName = 0xF8F060, heelName = 0xFF9900, trained = 0x00DDFF, white = 0xFFFFFF, risen = 0x00EE00, fallen = 0xFF6655;
constexpr int held = 0x00AA00, notHeld = 0xDD0000;
// noFederation is the frame of the logo for somebody without a house.
constexpr int noFederation = 10, twoPeople = 2;
// Stats count from 1, so the first entry is only a filler.
constexpr const char* statNames[] = {"", "Popularity", "Strength", "Skill", "Agility", "Stamina", "Toughness", "Attitude", "Happiness"};

bool OnNews(const GameState& game) { return game.screen == Screen::News; }
// The shift is not scaled: callers add it after multiplying by the resolution.
int Television(const GameState& game, int px) { return game.optTV > 0 ? px : 0; }
int ChangeColour(int now, int before) { return now > before ? risen : now < before ? fallen : white; }

void Label(Picture& part, const char* text, const std::string& words, int colour = white) {
    part.SetText(text, words);
    part.Text(text).colour = colour;
}

// The name leaves room for a single digit, enough for the eight stats and the seven lines of a
// federation.
Picture& Row(Picture& card, int stat) { return card.Child("Stat0" + std::to_string(stat)); }

void FillMeter(Picture& row, double share, bool isTrained = false) {
    Picture& meter = row.Child("Meter");
    // A share beyond the ends is cut off, so 1.2 fills the meter and no more.
    meter.scaleX = std::clamp(share, 0.0, 1.0);
    meter.frame = isTrained ? 2 : 1;
}

// ---- The card ----

void PlaceLogo(GameState& game, int character, int x, int y) {
    const int fed = game.characters[character].charFed;
    Clip& logo = game.gFed[0] = Clip(game, "FedClip", fed > 0 ? fed : noFederation);
    const double size = OnNews(game) ? 0.35 : 1;
    logo->depth = panelDepth;
    logo->scaleX = size * game.resX;
    logo->scaleY = size * game.resY;
    if (OnNews(game)) logo->MoveTo((x + 165) * game.resX - Television(game, 5), (y - 4) * game.resY);
    else logo->MoveTo((x - 200) * game.resX, (y + 42) * game.resY);
}

// Takes x and y before scaling and multiplies them by the resolution itself, unlike AddFigure,
// which expects them already scaled.
Clip PlacePanel(GameState& game, const char* art, double x, double y) {
    Clip panel(game, art);
    panel->depth = panelDepth;
    panel->scaleX = game.resX;
    panel->scaleY = game.resY;
    panel->MoveTo(x * game.resX, y * game.resY);
    return panel;
}

void DrawFigure(GameState& game, PlayerRecord& body) {
    RenderFrame(game, body);
    FacialExpressions(game, body);
    HoldPortraitProp(game, body.id);
}

// Sets a plain position and direction first, because UpdateProfilePortrait may replace them for a
// news page or a companion. The body is drawn only after that, when clothes and place are final.
void AddFigure(GameState& game, int slot, double x, double y) {
    PlayerRecord& body = game.players[slot];
    LoadPlayer(game, slot);
    body.pX = x;
    body.pY = y;
    body.pDir = 1;
    LoadPortraitProp(game, slot);
    UpdateProfilePortrait(game, slot, body.pChar);
    DrawFigure(game, body);
}

bool TrainsWithPlayer(const GameState& game, const CharacterRecord& person) {
    return game.gamMode == Career::Booker && person.charFed == game.characters[game.gamChar].charFed;
}

void ShowStat(GameState& game, const CharacterRecord& person, int stat, int nameColour) {
    Picture& row = Row(*game.gProfile, stat);
    const bool training = TrainsWithPlayer(game, person) && person.charTraining == stat;
    const int value = person.charStat[stat];
    // A stat in training changes the colour of its name and its meter; the colour of the figure
    // beside it tells of the change. With 62 now and 58 before, the row reads "62%" in the risen
    // colour over a meter filled to 0.62.
    Label(row, "Name", std::string(statNames[stat]) + ":", training ? trained : nameColour);
    FillMeter(row, value / 100.0, training);
    Label(row, "Stat", std::to_string(value) + "%", ChangeColour(value, person.charOldStat[stat]));
    constexpr double grown = 12.5, asDrawn = 0;
    if (OnNews(game)) row.Text("Stat").size = game.eStatChange[stat] > 0 ? grown : asDrawn;
}

void ShowContract(Picture& sheet, const CharacterRecord& person) {
    sheet.SetText("Salary", Dollars(person.charSalary));
    sheet.SetText("Contract", person.charContract > 0 ? CountWeeks(person.charContract) : "Unsigned");
    constexpr struct { const char *field, *words; } clauses[] = {{"Creative", "Creative"}, {"Perform", "Pay Anyway"}, {"Health", "Health"}};
    // Clauses count from 1 in the record and from 0 in this table.
    for (int clause = 1; clause <= 3; ++clause) Label(sheet, clauses[clause - 1].field, clauses[clause - 1].words, person.charClause[clause] > 0 ? held : notHeld);
}

void TurnLogo(GameState& game, int fed) {
    // The handle is empty when the card was loaded without a logo, so it is tested first.
    if (game.screen != Screen::CharacterSelect && game.gFed[0]) game.gFed[0]->frame = fed > 0 ? fed : noFederation;
}

// ---- The figures ----

int ChooseCostume(const GameState& game, int slot, const CharacterRecord& person) {
    // Later rules overrule earlier ones, starting from the person's own role. On the news page the
    // article alone decides.
    if (OnNews(game)) return game.articles[game.foc].eCostume[slot];
    const bool selecting = game.screen == Screen::CharacterSelect;
    int costume = person.charRole;
    if (selecting && game.gamMode == Career::Booker && game.screenAgenda == Request::NewCareer) costume = CostumeKind::Casual;
    // Cast slots up to no_wrestlers are for wrestlers, those above for the referee.
    if (slot == 1 && game.screenAgenda == Request::Exhibition) costume = game.matchCastSlot <= game.no_wrestlers ? CostumeKind::Wrestling : CostumeKind::Referee;
    if (slot == 1 && game.screenAgenda == Request::Tie && game.matchCastSlot == Relation::Manager) costume = CostumeKind::Casual;
    if (slot == 2) {
        // The second figure dresses for what it is to the first, so slot 1 must already hold its
        // person. The partner is tested last: somebody who is both manager and partner comes in
        // wrestling gear.
        const auto& ties = game.characters[game.players[1].pChar].charRelationship;
        if (ties[Relation::Manager] == person.id) costume = CostumeKind::Casual;
        if (ties[Relation::Partner] == person.id) costume = CostumeKind::Wrestling;
    }
    return costume;
}

void TakeCondition(const GameState& game, PlayerRecord& body, const CharacterRecord& person) {
    const bool career = game.gamMode > Career::None;
    // Outside a career everybody is at full health and unhurt: with optLength 3 that makes 15000.
    body.pHealth = game.optLength * 5000.0 * (career ? person.charHealth / 100 : 1);
    body.pInjured = career ? person.charInjured : Injury::None;
}

int ChooseCompanion(GameState& game, const CharacterRecord& person) {
    const bool onCalendar = game.screen == Screen::Calendar;
    const bool castsReferee = game.screenAgenda == Request::Exhibition && game.matchCastSlot > game.no_wrestlers;
    // Returning the person himself means that there is no companion; HideIfAlone then moves the
    // second figure away. Each later choice replaces the one before: partner over manager, then on
    // the calendar of a booker the champion of the house.
    int companion = person.id;
    if (onCalendar || (game.screen == Screen::CharacterSelect && !castsReferee)) {
        if (game.optManagers > 0 && person.charRelationship[Relation::Manager] > 0) companion = person.charRelationship[Relation::Manager];
        if (person.charRelationship[Relation::Partner] > 0) companion = person.charRelationship[Relation::Partner];
    }
    const int champion = game.feds[person.House()].fedChamp[Title::World];
    if (onCalendar && game.gamMode == Career::Booker && champion > 0) companion = champion;
    // The same person twice in an article stands for a single portrait. A second entry of 0 is
    // passed on as it is, and HideIfAlone deals with it.
    if (OnNews(game) && game.articles[game.foc].eChar[2] != game.articles[game.foc].eChar[1]) {
        companion = game.articles[game.foc].eChar[2];
        Trace(game, "Secondary portrait set to " + game.characters[companion].charName);
    }
    return companion;
}

void PlaceOnPage(GameState& game, PlayerRecord& body, const CharacterRecord& person) {
    const NewsArticle& article = game.articles[game.foc];
    PlayerRecord& first = game.players[1];
    body.pDir = article.eDir[body.id];
    if (body.id == 1) {
        body.pX = 145 * game.resX + Television(game, 10);
        // The scale shifts the height and chance adds 0 to 74: a scale of 110 gives 510 to 584
        // before the resolution is applied.
        body.pY = (500 + (person.charScale[0] - 100) + game.random.Below(75)) * game.resY;
    }
    if (article.eChar[1] == article.eChar[2]) return;
    // Two who face each other stand evenly about 145: the first goes to 70, the second to 220. Two
    // who look the same way stand in file: with direction 1 the first moves on to 170 and the
    // second follows at 70.
    const bool faceEachOther = article.eDir[1] != article.eDir[2];
    if (body.id == 1) {
        body.pX += (faceEachOther ? -75 : 25 * body.pDir) * game.resX;
    } else {
        body.pX = first.pX + (faceEachOther ? 150 : -100 * first.pDir) * game.resX;
        // Taken from the first figure, whose height was partly random, so that both stand on
        // nearly the same line.
        body.pY = first.pY - 5 * game.resY;
    }
}

void PlaceBeside(GameState& game, PlayerRecord& body) {
    const PlayerRecord& first = game.players[1];
    // The first figure stays where AddFigure put it, and so does a second one that shows the same
    // person, until HideIfAlone takes it away.
    if (body.id != 2 || body.pChar == first.pChar) return;
    const bool isChampionOfHouse = game.screen == Screen::Calendar && game.gamMode == Career::Booker;  // whose face must be seen
    body.pX = first.pX - (isChampionOfHouse ? 38 : 25) * game.resX;
    body.pY = first.pY - 3 * game.resY;
}

void HideIfAlone(GameState& game, PlayerRecord& body) {
    const bool isNobody = OnNews(game) && body.pChar == 0;
    if (!isNobody && (body.id != 2 || body.pChar != game.players[1].pChar)) return;
    // Both bodies exist as long as the card does; one that is not wanted is put far outside the
    // screen instead of being removed.
    body.pX = body.pY = -1000;
    Trace(game, "Displaying 2nd portrait off screen");
}

void UpdateFedProfile(GameState& game, int federation) {
    // A person without a house may carry -1, which is read as federation 0 here, while the logo
    // shows the frame for none.
    const FederationRecord& fed = game.feds[std::max(federation, 0)];
    Picture& card = *game.gProfile;
    TurnLogo(game, federation);
    card.SetText("Name", fed.fedName);
    const auto nameOf = [&](int character) { return character > 0 ? game.characters[character].charName : std::string("Vacant"); };
    const int talent = FedAverage(game, fed.id, Stat::Popularity);
    // A meter of -1 marks a row that has only text, and its meter is left alone.
    const struct { const char* name; std::string text; double meter; int colour; } rows[] = {
        {"Popularity:", std::to_string(fed.fedPop) + "%", fed.fedPop / 100.0, ChangeColour(fed.fedPop, fed.fedOldPop)},
        {"Talent:", std::to_string(talent) + "%", talent / 100.0, white},
        {"Size:", std::to_string(fed.fedSize) + " employees", -1, white},
        {"Ratio:", std::to_string(CountRatio(game, fed.id, Alignment::Face)) + " Faces vs " + std::to_string(CountRatio(game, fed.id, Alignment::Heel)) + " Heels", -1, white},
        {"Wages:", Dollars(CountWages(game, fed.id)) + " per week", -1, white},
        {"Owner:", nameOf(fed.fedOwner), -1, white},
        {"Champion:", nameOf(fed.fedChamp[Title::World]), -1, white}};
    // The rows of the card are named from 1, as with the stats of a person.
    for (int stat = 1; const auto& row : rows) {
        Picture& line = Row(card, stat++);
        line.SetText("Name", row.name);
        Label(line, "Stat", row.text, row.colour);
        if (row.meter >= 0) FillMeter(line, row.meter);
    }
    Label(card, "Bank", Dollars(game.gamBank), game.gamBank > 0 ? white : fallen);
}

}  // namespace

// x and y are given before scaling. The kind of card decides the art and whether federation or
// person is written on it, but the figures are made from the character in both cases.
void LoadProfile(GameState& game, int character, int x, int y, int includeFed, bool includeContract) {
    const bool forFed = includeFed == CardLogo::FederationCard;
    game.gProfile = PlacePanel(game, forFed ? (game.optTV > 0 ? "FedProfileTV" : "FedProfile") : "ProfileClip", x, y);
    if (!forFed && !OnNews(game)) game.gProfile->Attach("Stage", "ProfileStage").depth = -1;  // where the figures stand
    if (includeContract) {
        game.gContract = PlacePanel(game, "ContractIcon", x + 165, y + 44);
        game.gContract->x -= Television(game, 5);
    }
    if (includeFed > CardLogo::None) PlaceLogo(game, character, x, y);
    ResetDepth(game);
    game.players.SetCount(twoPeople);
    // The second body starts as the same person; adding slot 1 then puts the companion, if there
    // is one, into slot 2.
    for (PlayerRecord& body : game.players) body.pChar = character;
    for (int slot = 1; slot <= twoPeople; ++slot) AddFigure(game, slot, (x - 95) * game.resX + (forFed ? Television(game, 10) : 0), (y + 105) * game.resY);
    if (forFed) UpdateFedProfile(game, game.characters[character].charFed);
    else UpdateProfile(game, character);
}

void UpdateProfile(GameState& game, int character) {
    // With nobody to show, the card keeps what it last displayed.
    if (character <= 0) return;
    const CharacterRecord& person = game.characters[character];
    Picture& card = *game.gProfile;
    const int colour = person.charHeel == Alignment::Heel ? heelName : faceName;
    TurnLogo(game, person.charFed);
    Label(card, "Name", person.charName, colour);
    Picture& health = card.Child("HealthMeter");
    health.scaleX = game.gamMode > Career::None ? person.charHealth / 100 : 1;
    health.frame = TrainsWithPlayer(game, person) && person.charTraining > 0 ? 2 : 1;
    // Frames count from 1, so charHeel 0 shows the first.
    card.Child("Allegiance").frame = 1 + person.charHeel;
    for (int stat = Stat::Popularity; stat <= Stat::Happiness; ++stat) ShowStat(game, person, stat, colour);
    if (game.gContract) ShowContract(*game.gContract, person);
}

// Changes a body's person, clothes, condition and place, but does not draw it. After slot 1 the
// caller must also update slot 2 with the new players[2].pChar, since only the number is set here
// and the second figure still wears the old clothes.
void UpdateProfilePortrait(GameState& game, int slot, int character) {
    const CharacterRecord& person = game.characters[character];
    PlayerRecord& body = game.players[slot];
    body.pChar = character;
    body.pCostume = ChooseCostume(game, slot, person);
    DressAnew(game, body, character, body.pCostume);
    TakeCondition(game, body, person);
    if (slot == 1) game.players[2].pChar = ChooseCompanion(game, person);
    if (OnNews(game)) PlaceOnPage(game, body, person);
    else PlaceBeside(game, body);
    HideIfAlone(game, body);
    // The depth follows the height on the screen, so it is taken after the last function that may
    // move the body.
    body.pZ = body.pFilterZ = body.pY;
    UpdatePortraitProp(game, slot);
}

void MoveProfileFigures(GameState& game) {
    for (PlayerRecord& body : game.players) {
        // ChangeAnim is called only for a body that is in some other animation; one already in its
        // stance just goes on.
        if (body.pAnim != Anim::Stance) ChangeAnim(body, Anim::Stance);
        ManageAnimations(game, body);
        DrawFigure(game, body);
    }
    // Sorted once, after both bodies have been moved and drawn.
    DepthSorting(game);
}

void RemoveProfile(GameState& game) {
    // Empty handles matter to the code above: TurnLogo tests the logo and UpdateProfile the
    // contract sheet before using them.
    game.gProfile = {};
    game.gContract = {};
    game.gFed[0] = {};
    RemovePlayers(game);
    GivePreparedMatchBack(game);
    ResetDepth(game);
}
