#include "bodies/body_moves.h"
#include "bodies/commands/ruling_commands.h"
#include "commands.h"
#include "match/computer/computer.h"

namespace {

PlayerRecord& TakeBody(Drive& drive, Words& words) { return drive.Game().players[Take<int>(words, "a slot")]; }

/// From now on those whom the computer drives fight; before, they only stand there.
void Wake(Drive& drive, Words&) {
    constexpr int wantsSomethingNew = -1;
    drive.wills = true;
    for (PlayerRecord& body : drive.Game().players)
        if (body.pOldAgenda == withoutWill) body.pOldAgenda = wantsSomethingNew;
}

/// From now on all goes on as at home: people fight, come to talk and break into matches.
void LetTheWorldIn(Drive& drive, Words& words) { Wake(drive, words), drive.world = true; }

/// Whoever fell stays down, lucky or not: stay 2
void Stay(Drive& drive, Words& words) { drive.stays = Take<int>(words, "a person"); }

/// For 500 frames, or as many as a second number says, unless he is lucky.
void Fell(Drive& drive, Words& words) {
    constexpr int lying = 90;
    PlayerRecord& body = TakeBody(drive, words);
    body.pHP = 0;
    body.pStagger = body.pX;
    if (!(words >> body.pDT)) body.pDT = 500;
    ChangeAnim(body, lying);
}

/// His balance is gone: he falls as he does in a match. A second number says how many px a blow drives him, to the right above 0.
void Knock(Drive& drive, Words& words) {
    PlayerRecord& body = TakeBody(drive, words);
    double push = 0;
    words >> push;
    body.pHP = 0;
    body.pStagger = body.pX + push;
}

/// From now on a person has a move in one of his slots: teach 1 15 264
void Teach(Drive& drive, Words& words) {
    CharacterRecord& person = drive.Game().characters[TakeBody(drive, words).pChar];
    const int slot = Take<int>(words, "a slot of his moves");
    person.charMove[slot] = Take<int>(words, "a move");
}

/// He looks there from now on: face 2 left
void TurnTo(Drive& drive, Words& words) {
    PlayerRecord& body = TakeBody(drive, words);
    body.pDir = Take<std::string>(words, "left or right") == "left" ? -1 : 1;
    body.pTX = body.pX + body.pDir;
}

/// Who is put elsewhere holds nobody any more.
void PartFromPartner(GameState& game, PlayerRecord& body) {
    for (int id : {body.pGrappling, body.pGrappler}) {
        if (id == 0) continue;
        PlayerRecord& partner = game.players[id];
        partner.pGrappling = partner.pGrappler = partner.pPinning = partner.pPinner = 0;
        ChangeAnim(partner, 0);
    }
    body.pGrappling = body.pGrappler = body.pPinning = body.pPinner = 0;
}

/// Puts a person on a place of the arena, in his stance. Further numbers: what he stands on there, and how high.
void PlaceBody(Drive& drive, Words& words) {
    constexpr int perched = 31, firstPost = 5;
    PlayerRecord& body = TakeBody(drive, words);
    double height = 0;
    PartFromPartner(drive.Game(), body);
    body.pX = body.pOldX = body.pTX = Take<double>(words, "a place");
    body.pY = body.pOldY = body.pGround = Take<double>(words, "a place");
    body.pTY = body.pY - drive.Game().optOffsetY;
    if (!(words >> body.pPlatform)) body.pPlatform = 0;
    words >> height;
    body.pY -= height;
    ChangeAnim(body, body.pPlatform >= firstPost ? perched : 0);
}

/// Where a person whom the computer drives wants to go.
void SendTo(Drive& drive, Words& words) {
    PlayerRecord& body = TakeBody(drive, words);
    body.pTX = Take<double>(words, "a place");
    body.pTY = Take<double>(words, "a place") - drive.Game().optOffsetY;
    body.pSatisfied = 0;
}

/// A wrestler pins the second person, a referee takes him up.
void Pin(Drive& drive, Words& words) {
    PlayerRecord& body = TakeBody(drive, words);
    body.pPin = Take<int>(words, "another slot");
    BeginPin(drive.Game(), body);
    BeginRuling(drive.Game(), body);
}

}  // namespace

const Commands peopleCommands{
    {"wake", Wake}, {"world", LetTheWorldIn}, {"stay", Stay}, {"fell", Fell}, {"knock", Knock}, {"teach", Teach}, {"face", TurnTo}, {"place", PlaceBody}, {"aim", SendTo}, {"pin", Pin}};
