/*
 * Checks how the game fetches its online notice, which answers it accepts and what it makes of
 * them. A small server in its own thread plays the other side; StartWith points the build at it
 * and starts the game, and AwaitAnswer runs frames until the download is over. The server has to
 * exist before the game starts, because its address contains a port known only once it listens.
 */
#include "adverts/notice.h"

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include <atomic>
#include <chrono>
#include <set>
#include <thread>

#include "program.h"

namespace {

using namespace std::chrono_literals;

/// A web server on this machine that answers one caller: with its text once, or with the end of it for ever.
class Server {
public:
    // The port is left at 0, so the system picks a free one and getsockname tells which. The
    // thread starts last, when the socket already listens; a caller who comes before accept waits
    // in the queue.
    Server(std::string answer, std::string endless = "") : answer(std::move(answer)), endless(std::move(endless)) {
        sockaddr_in own{};
        own.sin_family = AF_INET;
        own.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof own;
        const bool listens = bind(door, reinterpret_cast<sockaddr*>(&own), size) == 0 && listen(door, 1) == 0;
        EXPECT_TRUE(listens && getsockname(door, reinterpret_cast<sockaddr*>(&own), &size) == 0);
        address = "http://127.0.0.1:" + std::to_string(ntohs(own.sin_port));
        clerk = std::thread([this] { Serve(); });
    }
    // The shutdown wakes a clerk still waiting in accept, without which join would hang if nobody
    // called. The socket is closed after the join, so its number can't be reused while the thread
    // still needs it.
    ~Server() {
        shutdown(door, SHUT_RDWR);
        clerk.join();
        close(door);
    }
    std::string address;
    std::string request;  ///< once it is over

private:
    void Serve() {
        const int caller = accept(door, nullptr, nullptr);
        if (caller < 0) return;
        char heard[2000];
        // recv gives -1 on failure; as a size that would be enormous, so it is raised to 0.
        request.assign(heard, static_cast<std::size_t>(std::max<ssize_t>(recv(caller, heard, sizeof heard, 0), 0)));
        bool listens = Send(caller, answer);
        while (listens && !endless.empty()) listens = Send(caller, endless);
        if (answer.empty()) recv(caller, heard, sizeof heard, 0);  // says nothing until the caller has gone
        close(caller);
    }
    // Without MSG_NOSIGNAL, writing to a caller who has hung up would end the whole program by a
    // signal. Instead send fails, and that is what stops the endless answers.
    static bool Send(int caller, const std::string& text) { return send(caller, text.data(), text.size(), MSG_NOSIGNAL) >= 0; }

    std::string answer, endless;
    int door = socket(AF_INET, SOCK_STREAM, 0);
    std::thread clerk;
};

// The promised length is separate from the text so that an answer can break off early.
std::string Page(const std::string& text, std::size_t promised) { return "HTTP/1.1 200 OK\r\nContent-Length: " + std::to_string(promised) + "\r\n\r\n" + text; }
std::string Page(const std::string& text) { return Page(text, text.size()); }

}  // namespace

struct Notice : Program {
    void StartWith(const Server& server, Download::Allows allows = Download::Allows::OwnMachineToo) {
        // The build keeps a bare pointer into the server's string, so the server must live as long
        // as the address is in use.
        build.server = server.address.c_str();
        build.serverAllows = allows;
        Start();
    }
    void AwaitAnswer() {
        // The download moves on while frames are run, so waiting alone would not finish it. After
        // five seconds the loop gives up and the check below fails.
        for (const auto end = std::chrono::steady_clock::now() + 5s; running->noticeOnItsWay && std::chrono::steady_clock::now() < end;) {
            Run(1);
            std::this_thread::sleep_for(1ms);
        }
        EXPECT_EQ(running->noticeOnItsWay, nullptr);
    }
};

TEST_F(Notice, IsBelievedOnlyWhenItIsOne) {
    const std::string ok = "HTTP/1.1 200 OK\r\n", notice = "0|0|0||0";
    // The first two rows are good, the second with exactly the longest length allowed. The endless
    // ones promise no length, so the limit must hold for what really arrives, in the head as well
    // as in the text. The redirection carries a valid notice of 8 bytes to show that its status
    // alone rules it out.
    const struct { const char* what; std::string answer, endless; bool isNotice; } answers[] = {
        {"good", Page(notice + "\r\n"), "", true},
        {"as long as may be", Page(std::string(Download::longest, '7')), "", true},
        {"cut off", Page(notice, 100), "", false},
        {"too long", Page(std::string(Download::longest + 1, '7')), "", false},
        {"endless", ok + "\r\n", std::string(1000, '|'), false},
        {"endless in its head", ok, "X-More: " + std::string(1000, 'x') + "\r\n", false},
        {"not there", "HTTP/1.1 404 Not Found\r\nContent-Length: 8\r\n\r\n" + notice, "", false},
        {"elsewhere", "HTTP/1.1 302 Found\r\nLocation: file:///etc/hostname\r\nContent-Length: 8\r\n\r\n" + notice, "", false},
        {"a page to log in", Page("<html>\n<form>Password</form>\n</html>"), "", false},
        {"orders for a terminal", Page("0|\x1b[2J|0"), "", false},
        {"no web server", "220 mail.example.org\r\n", "", false},
    };
    for (const auto& row : answers) {
        SCOPED_TRACE(row.what);
        const Server server(row.answer, row.endless);
        StartWith(server);
        // StartWith must return before the answer is taken in; otherwise the start would depend on
        // the network.
        EXPECT_EQ(running->gamOnline, 0) << "it has not come yet";
        AwaitAnswer();
        EXPECT_EQ(running->gamOnline, row.isNotice);
        EXPECT_EQ(running->onlineData.empty(), !row.isNotice);
    }
}

TEST_F(Notice, KeepsNobodyWaiting) {
    const Server silent("");
    StartWith(silent);
    Run(60);
    EXPECT_EQ(running->screen, Screen::Title);
    EXPECT_EQ(running->gamOnline, 0);
    const auto before = std::chrono::steady_clock::now();
    // The game is taken down in the middle of its download and may not wait for it. This must also
    // come before the server goes, whose clerk is held in recv until the caller has left.
    running.reset();
    EXPECT_LT(std::chrono::steady_clock::now() - before, 2s);
}

TEST_F(Notice, IsAskedForByEditionAndNeverInTheOpen) {
    for (const auto& [edition, file] : {std::pair{Edition::Wrestler, "GET /ads/wrestler_notice.txt "}, {Edition::Booker, "GET /ads/booker_notice.txt "}}) {
        build.edition = edition;
        auto server = std::make_unique<Server>(Page("0"));
        StartWith(*server);
        AwaitAnswer();
        EXPECT_TRUE(server->request.starts_with(file)) << server->request;
    }
    const Server server(Page("0"));
    // The server speaks plain HTTP, so under this rule even a good page on the own machine must
    // not count as a notice.
    StartWith(server, Download::Allows::EncryptedOnly);
    AwaitAnswer();
    EXPECT_EQ(running->gamOnline, 0);
    // What stands before the @ is a user name and password; the host is the name after it and not
    // this machine.
    Download elsewhere("http://127.0.0.1:1@example.org/", Download::Allows::OwnMachineToo);
    EXPECT_EQ(elsewhere.GoOn(), Download::State::Failed);
}

TEST_F(Notice, ComesWithTheGameAsLongAsThereIsNoServer) {
    for (const int edition : {Edition::Wrestler, Edition::Booker}) {
        build.edition = edition;
        build.server = "";
        EXPECT_EQ(Start().gamOnline, 1);
    }
}

TEST_F(Notice, ChoosesAProductOnPhonesInHalfOfTheStarts) {
    std::set<int> any;
    for (int product = 0; product <= 15; ++product) any.insert(product);
    // Android takes the third field and iOS the fourth, and 0 stands for no product. -1 draws from
    // the whole range, 15.9 is cut to 15, and 16 is already too high. Text behind the number or a
    // missing field gives 0.
    const struct { int device; const char* notice; std::set<int> products; } rows[] = {
        {Device::Android, "0|0|3|9|4", {0, 3}}, {Device::IOS, "0|0|3|9|4", {0, 4}}, {Device::AmazonAndroid, "0|0|3|9|4", {0}}, {Device::Desktop, "0|0|3|9|4", {0}},
        {Device::Android, "0|0|-1", any}, {Device::Android, "0|0|15.9", {0, 15}}, {Device::Android, "0|0|16", {0}}, {Device::Android, "0|0|1e300", {0}},
        {Device::Android, "0|0|3 wishes", {0}}, {Device::Android, "0|0|nan", {0}}, {Device::IOS, "0|0|3", {0}}, {Device::Android, "", {0}}};
    for (const auto& row : rows) {
        GameState game;
        game.optDevice = row.device;
        std::set<int> drawn;
        // With so many starts it is all but certain that each possible product turns up, so the
        // set can be compared exactly.
        for (int start = 0; start < 1000; ++start) {
            // Cleared each time, or the product of an earlier start could be counted again where
            // this one draws none.
            game.adCrossover = 0;
            RetrievedOnlineData(game, row.notice);
            drawn.insert(game.adCrossover);
        }
        EXPECT_EQ(drawn, row.products) << "device " << row.device << ", " << row.notice;
    }
}
