/*
 * Fetches one line of text and turns it into the fields that other code reads by number. With a
 * server, AskForNotice starts a download and AwaitNotice looks after it frame by frame; without
 * one, the game's own file is read and dealt with in the same call. Both ways end in
 * RetrievedOnlineData or OnlineFailed, and only accepted text sets gamOnline.
 */
#include "adverts/notice.h"

#include <charconv>

#include "core/game_state.h"
#include "core/helpers.h"
#include "core/trace.h"
#include "stage/store.h"

namespace {

constexpr int anyProduct = -1, lastProduct = 15;

std::string FileName(const GameState& game) { return game.gamMasterMode == Edition::Booker ? "booker_notice.txt" : "wrestler_notice.txt"; }

std::string_view WithoutLineEnd(std::string_view text) {
    while (text.ends_with('\n') || text.ends_with('\r')) text.remove_suffix(1);
    return text;
}

/// A page that apologises, or asks for a password, is no notice.
bool IsOneLine(std::string_view text) {
    // Only printable ASCII passes, so a line break or tab in the middle rejects the text. The line
    // end must be cut off before this. Empty text passes and becomes one empty field.
    return std::all_of(text.begin(), text.end(), [](char letter) { return letter >= ' ' && letter <= '~'; });
}

std::vector<std::string> Split(std::string_view text) {
    // Starting with one empty field keeps positions fixed: "3||7" gives "3", "" and "7", and the
    // empty one later reads as 0.
    std::vector<std::string> fields{""};
    for (const char letter : text) {
        if (letter == '|') fields.emplace_back();
        else fields.back() += letter;
    }
    return fields;
}

std::string Joined(const std::vector<std::string>& fields) {
    std::string line;
    for (const std::string& field : fields) line += (&field == &fields.front() ? "" : ",") + field;
    return line;
}

void ChooseProduct(GameState& game) {
    const bool isAndroid = game.optDevice == Device::Android;
    if ((isAndroid || game.optDevice == Device::IOS) && game.random.OneIn(2)) game.adCrossover = NoticeField(game, isAndroid ? 2 : 4, lastProduct);
    // Only a value of -1 or below leads to a draw. A missing field gives 0, which stays.
    if (game.adCrossover <= anyProduct) game.adCrossover = Rnd(game, 1, lastProduct);
}

}  // namespace

int NoticeField(const GameState& game, std::size_t field, int highest) {
    if (field >= game.onlineData.size()) return 0;
    const std::string& text = game.onlineData[field];
    double value = 0;
    const auto [end, problem] = std::from_chars(text.data(), text.data() + text.size(), value);
    // The number must use up the whole field: "12" counts, but "12x" and " 12" give 0. There is no
    // lower limit, so "-1" comes through and makes ChooseProduct draw.
    const bool isNumber = problem == std::errc() && end == text.data() + text.size();
    return isNumber && value < highest + 1.0 ? Whole(value) : 0;
}

void RetrievedOnlineData(GameState& game, std::string_view text) {
    text = WithoutLineEnd(text);
    if (!IsOneLine(text)) return OnlineFailed(game);
    game.onlineData = Split(text);
    Trace(game, "Retrieved data from online: " + Joined(game.onlineData));
    game.gamOnline = 1;
    ChooseProduct(game);
}

void OnlineFailed(GameState& game) { Trace(game, "Failed to locate file online"); }

void AskForNotice(GameState& game, const std::string& server, Download::Allows allows) {
    if (!server.empty()) {
        game.noticeOnItsWay = std::make_unique<Download>(server + "/ads/" + FileName(game), allows);
        return;
    }
    const DataText own = ReadData(FileName(game));
    own ? RetrievedOnlineData(game, own.text) : OnlineFailed(game);
}

void AwaitNotice(GameState& game) {
    if (!game.noticeOnItsWay) return;
    const Download::State state = game.noticeOnItsWay->GoOn();
    if (state == Download::State::OnTheWay) return;
    // Moving the download out empties the member, so the next frame returns at once, while the
    // local pointer keeps the text alive for the call below.
    const auto notice = std::move(game.noticeOnItsWay);
    state == Download::State::Arrived ? RetrievedOnlineData(game, notice->Text()) : OnlineFailed(game);
}
