/*
 * Fetches one short text over HTTP without blocking. The constructor checks the address, sets up a
 * curl easy handle and hangs it on a multi handle; each GoOn lets curl do what it can at once,
 * then looks whether the transfer is done. The two callbacks write into the Transfer by its
 * address, so it must not move while curl may call them; the unique_ptr keeps it in place. Once
 * the state has left OnTheWay, GoOn just repeats it.
 */
#include "stage/download.h"

#include <curl/curl.h>

#include <string_view>

struct Download::Transfer {
    CURLM* line = curl_multi_init();
    CURL* request = curl_easy_init();
    std::string text;
    std::size_t heardBefore = 0;  ///< letters of the answer's head
    State state = State::OnTheWay;

    Transfer() = default;
    Transfer(const Transfer&) = delete;
    Transfer& operator=(const Transfer&) = delete;
    // curl wants the easy handle taken off the multi handle before either is cleaned up. Each may
    // be null if its init failed.
    ~Transfer() {
        if (line && request) curl_multi_remove_handle(line, request);
        if (request) curl_easy_cleanup(request);
        if (line) curl_multi_cleanup(line);
    }
};

namespace {

constexpr std::size_t longestHead = 16384;

template <class Value>
void Set(CURL* request, CURLoption option, Value value) { curl_easy_setopt(request, option, value); }

/// A server that sends us elsewhere has not answered, whatever it says beside.
bool IsAnswered(const CURLMsg& message) {
    constexpr long ok = 200;
    // Stays 0 where no answer came at all.
    long code = 0;
    curl_easy_getinfo(message.easy_handle, CURLINFO_RESPONSE_CODE, &code);
    return message.data.result == CURLE_OK && code == ok;
}

/// Up to the port, since a name and a password could stand before somebody else's address.
bool IsOwnMachine(const std::string& address) {
    constexpr std::string_view ours = "http://127.0.0.1:";
    // Finds where the port ends: 8080/a stops at the slash and passes, 80@host stops at the @ and
    // is refused. npos means that nothing follows the digits.
    const auto afterPort = address.find_first_not_of("0123456789", ours.size());
    return address.starts_with(ours) && (afterPort == std::string::npos || address[afterPort] == '/');
}

}  // namespace

Download::Download(const std::string& address, Allows allows) : transfer(std::make_unique<Transfer>()) {
    CURL* request = transfer->request;
    const bool isLocal = allows == Allows::OwnMachineToo && IsOwnMachine(address);
    if (!request || !transfer->line || !(isLocal || address.starts_with("https://"))) {
        transfer->state = State::Failed;
        return;
    }
    // Whoever is told that less was taken than he brought gives up.
    using Taker = std::size_t (*)(const char*, std::size_t, std::size_t, void*);
    // Taker makes the lambda a plain function pointer, as the variadic curl_easy_setopt cannot
    // take the lambda itself.
    const Taker takeText = [](const char* part, std::size_t size, std::size_t count, void* owner) {
        auto& taken = *static_cast<Transfer*>(owner);
        // Asked before the append, so text never grows beyond longest, in however many parts it
        // comes.
        if (taken.text.size() + size * count > longest) return std::size_t{0};
        taken.text.append(part, size * count);
        return size * count;
    };
    const Taker takeHead = [](const char*, std::size_t size, std::size_t count, void* owner) {
        auto& heard = static_cast<Transfer*>(owner)->heardBefore;
        heard += size * count;
        return heard > longestHead ? std::size_t{0} : size * count;
    };
    Set(request, CURLOPT_URL, address.c_str());
    Set(request, CURLOPT_PROTOCOLS_STR, isLocal ? "http" : "https");
    Set(request, CURLOPT_FOLLOWLOCATION, 0L);
    // curl reads a long here, and a variadic call would not widen an int by itself.
    Set(request, CURLOPT_TIMEOUT, long{patience});
    Set(request, CURLOPT_QUICK_EXIT, 1L);  // who closes the game does not wait for a name server
    Set(request, CURLOPT_WRITEFUNCTION, takeText);
    Set(request, CURLOPT_WRITEDATA, transfer.get());
    Set(request, CURLOPT_HEADERFUNCTION, takeHead);
    Set(request, CURLOPT_HEADERDATA, transfer.get());
    // Keeps a proxy named in the environment from being asked for this machine's own address.
    if (isLocal) Set(request, CURLOPT_NOPROXY, "*");
    curl_multi_add_handle(transfer->line, request);
}

Download::~Download() = default;

Download::State Download::GoOn() {
    if (transfer->state != State::OnTheWay) return transfer->state;
    int underWay = 0, left = 0;
    const CURLMcode problem = curl_multi_perform(transfer->line, &underWay);
    if (problem != CURLM_OK) transfer->state = State::Failed;
    // There is one request on the line, so a DONE message speaks of it. Without a message the
    // state stays OnTheWay.
    while (const CURLMsg* message = curl_multi_info_read(transfer->line, &left))
        if (message->msg == CURLMSG_DONE) transfer->state = IsAnswered(*message) ? State::Arrived : State::Failed;
    return transfer->state;
}

const std::string& Download::Text() const { return transfer->text; }
