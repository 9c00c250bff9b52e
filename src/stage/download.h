#pragma once
#include <cstddef>
#include <memory>
#include <string>

/// A short text that comes from the web while the game goes on. Whatever the server does, it costs at most `longest`
/// letters and `patience` seconds: one that sends more, or too slowly, has sent nothing.
///
///     Download notice("https://example.org/notice.txt");
///     if (notice.GoOn() == Download::State::Arrived) Read(notice.Text());   // every frame; it never waits
class Download {
public:
    enum class State { OnTheWay, Arrived, Failed };
    enum class Allows { EncryptedOnly, OwnMachineToo };  ///< the latter for tests that are their own server
    static constexpr std::size_t longest = 4096;
    static constexpr int patience = 10;

    explicit Download(const std::string& address, Allows = Allows::EncryptedOnly);
    ~Download();
    State GoOn();
    const std::string& Text() const;  ///< once it has arrived

private:
    struct Transfer;
    std::unique_ptr<Transfer> transfer;
};
