/*
 * Shows the news as a magazine, or as television when optTV is above 0, and then picks the screen
 * that follows. SetUpNews builds the pictures and the profile card; NewsScreen then runs once a
 * frame and lets ReadPage time the page by gotim: first the words, then the moving stats, then
 * leave to turn. The page in hand is game.foc, counted from 1, and CurrentPage looks up its
 * article for the rest. After the last page LeaveNews chooses the next screen, and TearDownNews
 * uses that choice to decide whether the cast of the match is handed back.
 */
#include "news/news_screen.h"

#include "adverts/occasions.h"
#include "bodies/figure/faces.h"
#include "bodies/figure/rendering.h"
#include "career/dates.h"
#include "career/progress.h"
#include "career/ratings.h"
#include "characters/profile_cards.h"
#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "meetings/meetings.h"
#include "news/carrying_over.h"
#include "news/cover.h"
#include "ui/formatting.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

constexpr double footDepth = 4e5, pageDepth = 5e5;  // before the people, behind the headline
constexpr int magazineFoot = 1, televisionFoot = 2;
constexpr int headlineColour = 0xF9599C;

struct Magazine : ScreenMemory {
    Clip cover, foot, page, badge;
    Table<PlayerRecord> cast;  ///< of the match that is over, while others stand on the cover
};

const NewsArticle& CurrentPage(const GameState& game) { return game.articles[game.foc]; }
// LeaveWeeklyNews raises gamMeetings to 1, so news shown while it is 0 are those of the week, and
// news shown while it is above 0 count as those of a match.
bool FollowsMatch(const GameState& game) { return game.gamMeetings > 0; }

// ---- A page ----

void UpdateArticle(GameState& game, Magazine& magazine) {
    const NewsArticle& article = CurrentPage(game);
    magazine.cover->frame = game.optTV > 0 ? 3 : article.eMag;
    Picture& dated = game.optTV > 0 ? *magazine.foot : *magazine.cover;  // television has its date at the foot, before the people
    dated.SetText("Dateline", DescribeDate(game, game.gamDate, 0));
    PictureText& story = magazine.page->Text("News");
    story.text = article.eText;
    // TellStory uncovers the words when gotim reaches 5, so the new page is seen for a moment
    // before it can be read.
    story.visible = false;
    story.size = SqueezeFont(article.eText, 28, 140) * (game.optTV > 0 ? 0.9 : 1);
    magazine.page->SetText("Page", "Page " + std::to_string(game.foc) + " / " + std::to_string(game.no_events));
}

void TellStory(GameState& game, Magazine& magazine) {
    constexpr int silence = -1, money = -2;
    magazine.page->Text("News").visible = true;
    const int reaction = CurrentPage(game).eReaction;
    if (reaction > 0) ProduceSound(game, sCrowd[reaction], 0.5);
    if (reaction == silence) {
        ProduceSound(game, sCrowd[Crowd::Murmur], 0.5);
        ChangeMusicVol(game, 0);
    }
    if (reaction == money) ProduceSound(game, sCash);
}

/// The card comes with the first person of whom the news tell.
void RevealCard(GameState& game) {
    const bool aboutSomebody = CurrentPage(game).eChar[1] > 0;
    // On page 1 a story about nobody hides the card; from page 2 on such a story leaves it as it
    // was. Pages with an eChar[1] of 0, 7 and 0 therefore give hidden, shown, shown.
    for (Clip* clip : {&game.gProfile, &game.gContract, &game.gFed[0]}) (*clip)->visible = aboutSomebody || (game.foc > 1 && (*clip)->visible);
}

void TurnPage(GameState& game, Magazine& magazine) {
    ProduceSound(game, sPage);
    StartPage(game);  // who goes on holding turns one page, not the whole magazine
    // CurrentPage follows foc, so this step has to come before the article is read below. ReadPage
    // calls TurnPage only while foc is below no_events, which keeps the new page within the
    // present news.
    game.foc += 1;
    StartCarryingOver(game);
    const NewsArticle& article = CurrentPage(game);
    for (int portrait = 1; portrait <= 2; ++portrait) UpdateProfilePortrait(game, portrait, article.eChar[portrait]);
    UpdateProfile(game, article.eChar[1]);
    RevealCard(game);
    UpdateArticle(game, magazine);
}

/// Not while its figures move.
bool MayTurn(const GameState& game) { return game.gotim > 15 && IsCarriedOver(game); }
void AskToTurn(const GameState& game, Magazine& magazine) { AskForPress(game, magazine.page->Child("GoesOnMark"), 33, 116, MayTurn(game)); }

/// The bar of a stat is lit while it moves.
void LightBars(const GameState& game) {
    // With 4 or more frames left the bar is brightened by 1.8; from 3 down it has its own colour
    // again, shortly before the count runs out.
    constexpr int justMoved = 4;
    for (int stat = Stat::Popularity; stat <= Stat::Happiness; ++stat) {
        const double light = game.eStatChange[stat] >= justMoved ? 1.8 : 1;
        game.gProfile->Child("Stat0" + std::to_string(stat)).Child("Meter").Tint(light, light, light);
    }
}

void ReadPage(GameState& game, Magazine& magazine) {
    // The timetable of a page: up to 4 nothing happens, at 5 come words and sound, from 11 the
    // stats move, and from 16 the reader may turn, provided that everything is carried over.
    if (game.gotim < 5) return;
    if (game.gotim == 5) TellStory(game, magazine);
    const int character = CurrentPage(game).eChar[1];
    for (int& frames : game.eStatChange.values) CountDown(frames);
    if (game.gotim > 10) CarryOver(game, character);
    if (HasJustChanged(game) || IsCarriedOver(game)) UpdateProfile(game, character);
    LightBars(game);
    if (!MayTurn(game) || !GoesOn(game)) return;
    // With a no_events of 3, a press on page 1 or 2 turns the page. On page 3 it sets go, and
    // NewsScreen leaves once it has finished drawing this frame.
    if (game.foc < game.no_events) return TurnPage(game, magazine);
    ProduceSound(game, sProceed);
    game.go = 1;
}

// ---- The cover ----

void WriteHeadline(GameState& game) {
    // NewsScreen calls ResetText in each frame, so both lines are written anew here. Unlike the
    // pictures placed in SetUpNews, their positions and room are multiplied by resX and resY.
    if (game.optTV > 0) return;
    const NewsArticle& article = CurrentPage(game);
    const auto write = [&](int field, const std::string& text, double y, int colour) {
        DisplayText(game, field, text, 145 * game.resX, y * game.resY,
                    {.size = SqueezeFont(text, 50, 12), .colour = colour, .centred = true, .font = Font::Title, .framed = true, .room = 275 * game.resX});
    };
    write(1, article.eHeadline, 325, headlineColour);
    write(2, article.eSubline, 370, 0xFFFFFF);
}

// ---- Where it leads ----

void LeaveMatchNews(GameState& game) {
    // Later rules replace the choice of earlier ones, so their order is their priority, and a
    // waiting meeting wins over the rest. A booker whose matchLegit is 0 gets the roster even when
    // the week is over, because CharacterSelect then replaces Finances.
    game.screen = Screen::Calendar;
    const bool counted = game.matchLegit > 0;
    if ((game.gamMode == Career::Wrestler && counted) || IsWeekOver(game)) game.screen = Screen::Finances;
    if (game.gamMode == Career::Booker && game.matchLegit == 0) {
        game.screen = Screen::CharacterSelect;
        game.screenAgenda = Request::EditRoster;
        game.fed = game.characters[game.gamChar].charFed;
    }
    // The range widens with gamMode, so a higher mode leads to the feed less often.
    if (counted && game.gamOnline > 0 && Rnd(game, 0, 2 * game.gamMode) == 0) game.screen = Screen::Feed;
    if (game.negChar > 0 && game.negTopic > 0) game.screen = Screen::Meeting;
    // The reward is dropped only if the calendar is still the choice at the end; on the other ways
    // it is left untouched.
    if (game.screen == Screen::Calendar && game.matchReward > 0) game.matchReward = 0;
}

void LeaveWeeklyNews(GameState& game) {
    game.screen = Screen::Calendar;
    game.gamMeetings = 1;
    FindMeetings(game);
}

/// Without a house to work for the career is over.
void EndCareerOfUnemployed(GameState& game) {
    if (game.characters[game.gamChar].charFed != 0) return;
    // This runs after both ways of leaving and replaces whichever screen they chose. gamActive is
    // cleared before SaveGame, so that the save knows of the ended career.
    game.screen = Screen::Title;
    game.gamActive = Career::None;
    SaveGame(game);
}

void LeaveNews(GameState& game) {
    if (FollowsMatch(game)) LeaveMatchNews(game);
    else LeaveWeeklyNews(game);
    EndCareerOfUnemployed(game);
    LeaveScreen(game);
}

}  // namespace

void SetUpNews(GameState& game) {
    StartScreen(game);
    game.foc = 1;
    StartCarryingOver(game);
    auto& magazine = game.Own<Magazine>();
    // Puts the people of the match aside. It has to happen before the return below, because
    // TearDownNews swaps them back for the feed even when there was no page to show.
    std::swap(magazine.cast, game.players);
    if (game.no_events == 0) return;
    magazine.cover = PlacePicture(game, "MagCover", 0, 0);
    magazine.cover->depth = backgroundDepth;
    magazine.foot = PlacePicture(game, "CoverFoot", 0, 0, game.optTV > 0 ? televisionFoot : magazineFoot);
    magazine.foot->depth = footDepth;
    magazine.page = PlacePicture(game, "MagazineArticle", 446.5, 265);
    magazine.page->Attach("GoesOnMark", "GoesOnMark").Scale(0.75);
    AskToTurn(game, magazine);
    UpdateArticle(game, magazine);
    const bool isRated = game.gamMode == Career::Booker && FollowsMatch(game) && game.matchRated > 0;
    if (isRated) magazine.badge = PlacePicture(game, "StarRating", 145, 289, GetMatchRating(game.entTotal));
    LoadTextFields(game, 10);
    LoadProfile(game, CurrentPage(game).eChar[1], 385, 25, 1, true);
    // The badge stays empty unless a booker's match was rated, hence the test. The depths have to
    // be set before DepthSorting.
    for (Clip* clip : {&magazine.page, &magazine.badge, &game.gProfile, &game.gContract, &game.gFed[0]})
        if (*clip) (*clip)->depth = pageDepth;
    RevealCard(game);
    DepthSorting(game);
    AdvertiseInNews(game);
    ProduceSound(game, sPage);
}

void NewsScreen(GameState& game) {
    // Without pages SetUpNews has placed no pictures, so nothing below may run and the screen is
    // left at once.
    if (game.no_events == 0) return LeaveNews(game);
    auto& magazine = game.Own<Magazine>();
    ResetText(game);
    ReadPage(game, magazine);
    AskToTurn(game, magazine);
    ShowFigures(game);
    WriteHeadline(game);
    game.gotim += 1;
    CountDown(game.keytim);
    if (game.go != 0) LeaveNews(game);
}

/// Whoever writes about the match in the feed still knows how everybody left it.
void TearDownNews(GameState& game) {
    RemoveProfile(game);
    ChangeMusicVol(game, game.optMusicVol / 100.0);  // a sad story may have silenced it
    if (game.screen == Screen::Feed) std::swap(game.players, game.Own<Magazine>().cast);
}
