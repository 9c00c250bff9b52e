#include "promos/speech_bubble.h"

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/sound.h"
#include "promos/choices.h"
#include "promos/speech_light.h"
#include "ui/formatting.h"
#include "ui/screen_flow.h"
#include "ui/texts.h"

namespace {

constexpr int reach = 245, between = 16;  // of the mouth; from the middle to each line
constexpr int rim = -49;  // on which tags stand
constexpr int callLasts = 40;

namespace Tag { enum : int { HeelLeft = 1, FaceLeft, HeelRight, FaceRight }; }
namespace Call { enum : int { None, Boo, Yeah, Ooh, Haha }; }

/// The bubble is stretched over the screen; what is round stays round.
double Unstretched(const GameState& game) { return game.gSpeech->scaleY / game.gSpeech->scaleX; }

double BubbleWidth(const GameState& game) { return game.resX * (game.optTV > 0 ? 0.95 : 1); }

/// On the stage, from the middle of the screen.
double WayToSpeaker(const GameState& game) { return game.promoFoc > 0 ? game.players[game.promoFoc].pX + game.camX - game.screenWidth / 2.0 : 0; }

void AimMouth(GameState& game) {
    game.promoTX = Whole(WayToSpeaker(game));
    game.promoX = std::clamp(Whole(game.promoTX / BubbleWidth(game)), -reach, reach);  // the bubble is as wide as the screen makes it
    game.gSpeech->Child("Mouth").x = game.promoX;
}

/// Each page grows out of the mouth.
void GrowFromMouth(GameState& game) {
    constexpr int grows = 3, tip = -70;
    const bool isAnswered = game.negStage == TalkStage::Choice && game.negVerdict != 0;
    const double size = isAnswered ? 1 : 0.92 + 0.08 * std::min(game.promoTim, grows) / grows;
    Picture& bubble = *game.gSpeech;
    bubble.scaleX = BubbleWidth(game) * size;
    bubble.scaleY = game.resY * size;
    bubble.MoveTo(game.screenWidth / 2.0 + game.promoX * BubbleWidth(game) * (1 - size), game.promoY + tip * game.resY * (1 - size));
}

constexpr int besideMouth = 118;

/// Of the mouth: -1 left, 1 right.
int SideOf(const Picture& tag) { return tag.frame == Tag::HeelLeft || tag.frame == Tag::FaceLeft ? -1 : 1; }

/// Away from those whom he speaks to, so that nobody takes it for theirs; on the other side where the bubble ends too soon.
int SideForName(const GameState& game, const Picture& tag) {
    constexpr int lastPlace = 200;
    const int side = game.promoTim > 1 ? SideOf(tag) : game.promoX < 0 ? -1 : 1;
    return std::abs(game.promoX + side * besideMouth) <= lastPlace ? side : -side;
}

void NameSpeaker(GameState& game) {
    Picture& tag = game.gSpeech->Child("Tag");
    tag.visible = game.promoFoc > 0;
    if (!tag.visible) return;
    const CharacterRecord& speaker = game.characters[game.players[game.promoFoc].pChar];
    const int side = SideForName(game, tag);
    const bool heel = speaker.charHeel > 0;
    tag.frame = side < 0 ? (heel ? Tag::HeelLeft : Tag::FaceLeft) : (heel ? Tag::HeelRight : Tag::FaceRight);
    tag.MoveTo(game.promoX + side * besideMouth, rim);
    tag.SetText("Name", speaker.charName);
}

/// While somebody is asked for money, or offered some, the sum stands beside his name, or across the mouth from it.
void ShowStake(GameState& game) {
    constexpr int besideName = 134, acrossMouth = 95, lastPlace = 225;
    Picture& stake = game.gSpeech->Child("Stake");
    stake.visible = game.negStage == TalkStage::Choice && game.promoStake > 0;
    const Picture& tag = game.gSpeech->Child("Tag");
    const double next = tag.x + SideOf(tag) * besideName;
    stake.MoveTo(std::abs(next) <= lastPlace ? next : game.promoX - SideOf(tag) * acrossMouth, rim);
    stake.SetText("Value", Dollars(game.promoStake));
}

/// Dark while they wait, golden once one is meant; it leaps as it is given.
void ShowPlates(GameState& game) {
    constexpr int leaps = 4;
    const bool asks = game.negStage == TalkStage::Choice;
    const struct { const char *plate, *face; int colour; } answers[] = {{"UpperPlate", "UpperFace", game.promoColourA}, {"LowerPlate", "LowerFace", game.promoColourB}};
    for (const auto& answer : answers) {
        game.gSpeech->Child(answer.plate).visible = game.gSpeech->Child(answer.face).visible = asks;
        Picture& plate = game.gSpeech->Child(answer.plate);
        plate.frame = answer.colour == 0 ? 2 : 1;
        plate.Scale(game.negVerdict != 0 && answer.colour == 0 && game.promoTim <= leaps ? 1.04 : 1);
    }
}

/// An answer stops short of the face beside it. Both lines of a page have letters of one size.
void WriteLine(GameState& game, int field, const std::string& line, double y, int colour) {
    const int room = game.negStage == TalkStage::Choice ? 425 : 500;
    const int size = std::min(SqueezeFont(game.promoLineA, 20, 50), SqueezeFont(game.promoLineB, 20, 50));
    DisplayText(game, game.menuTextCount + field, line, game.screenWidth / 2.0, y,
                {.size = size, .colour = colour, .centred = true, .outline = colour, .room = room * game.resX});
}

void WriteLines(GameState& game) {
    if (game.promoLineB.empty()) return WriteLine(game, 2, game.promoLineA, game.promoY, game.promoColourA);
    const bool isOpen = game.negStage == TalkStage::Choice && game.promoColourA != 0 && game.promoColourB != 0;  // grey would look as if neither could be given
    WriteLine(game, 2, game.promoLineA, game.promoY - between * game.resY, isOpen ? Ink::cream : game.promoColourA);
    WriteLine(game, 3, game.promoLineB, game.promoY + between * game.resY, isOpen ? Ink::cream : game.promoColourB);
}

/// It pops up, trembles and fades.
void ShowCalls(GameState& game) {
    constexpr int popsUp = 4, fades = 10;
    CountDown(game.promoCallTim);
    const int age = callLasts - game.promoCallTim;
    for (const auto& [name, side] : {std::pair{"LeftCall", -1}, {"RightCall", 1}}) {
        Picture& call = game.gSpeech->Child(name);
        call.visible = game.promoCallTim > 0;
        if (!call.visible) continue;
        call.frame = game.promoCall;
        call.scaleY = std::min(1.0, 0.4 + 0.6 * age / popsUp);
        call.scaleX = call.scaleY * Unstretched(game);
        call.turn = side * 8 + (age % 4 < 2 ? 1.5 : -1.5);
        call.alpha = std::min(1.0, game.promoCallTim / double(fades));
    }
}

/// Before a villain it is the opposite.
int CallFor(int reaction, bool heel) {
    switch (reaction) {
        case Crowd::Cheer: case Crowd::Yay: return heel ? Call::Boo : Call::Yeah;
        case Crowd::Boo: case Crowd::Groan: case Crowd::BoredChant: case Crowd::RubbishChant: case Crowd::MessedUpChant: return Call::Boo;
        case Crowd::Applaud: case Crowd::YesChant: case Crowd::AwesomeChant: return Call::Yeah;
        case Crowd::Excite: case Crowd::Murmur: return Call::Ooh;
        case Crowd::Laugh: return Call::Haha;
        default: return Call::None;
    }
}

}  // namespace

void LoadSpeechBubble(GameState& game) {
    const int height = game.optTV > 0 ? 350 : 355;
    game.promoTX = game.promoX = game.promoCallTim = 0;
    game.promoY = Whole(height * game.resY);
    game.gSpeech = PlacePicture(game, "SpeechBubble", 300, height);
    game.gSpeech->scaleX = BubbleWidth(game);
    if (game.screen == Screen::Match) HangSpeechLight(game);
    game.gSpeech->Attach("Tag", "SpeakerTag").depth = -1;
    game.gSpeech->Attach("Stake", "StakeTab").depth = -1;
    for (const auto& [plate, face, side] : {std::tuple{"UpperPlate", "UpperFace", -1}, {"LowerPlate", "LowerFace", 1}}) {
        game.gSpeech->Attach(plate, "AnswerPlate").MoveTo(0, side * between);
        Picture& mood = game.gSpeech->Attach(face, "AnswerFace", side < 0 ? 1 : 2);
        mood.MoveTo(-230, side * between);
        mood.scaleX = Unstretched(game);
    }
    game.gSpeech->Attach("LeftCall", "CrowdCall").MoveTo(-215, -300);
    game.gSpeech->Attach("RightCall", "CrowdCall").MoveTo(215, -300);
    game.gSpeech->visible = false;
}

void DisplayPromo(GameState& game, bool speaks) {
    if (!game.gSpeech) return;
    LightSpeaker(game);
    game.gSpeech->visible = speaks;
    if (!speaks) return;
    game.gSpeech.ToTop();
    AimMouth(game);
    GrowFromMouth(game);
    NameSpeaker(game);
    ShowStake(game);
    ShowPlates(game);
    WriteLines(game);
    ShowCalls(game);
}

void CallOut(GameState& game, int cyc, int reaction) {
    const bool heel = cyc > 0 && game.characters[game.players[cyc].pChar].charHeel > 0;
    game.promoCall = CallFor(reaction, heel);
    game.promoCallTim = game.promoCall != Call::None && game.arenaCrowd > 0 ? callLasts : 0;
}
