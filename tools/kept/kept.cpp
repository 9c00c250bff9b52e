/*
 * Keeps finished files in a cache folder, under a name worked out from everything that went into
 * them. The constructor only works out that name. A caller tries Bring first and, when it answers
 * false, makes the file and hands it to Keep. A file system error in either is caught, so the work
 * then goes on without the cache.
 */
#include "kept.h"

#include <unistd.h>

#include <chrono>
#include <cstdint>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <iterator>

namespace fs = std::filesystem;

namespace {

fs::path Folder() {
    if (const char* const cache = std::getenv("XDG_CACHE_HOME")) return fs::path(cache) / "ringcraft-made";
    const char* const home = std::getenv("HOME");
    return fs::path(home ? home : "/tmp") / ".cache/ringcraft-made";
}

/// Two sums that go different ways: an accidental match is out of the question.
struct Sum {
    std::uint64_t one = 0xCBF29CE484222325u, two = 0x9E3779B97F4A7C15u;

    void Add(const std::string& text) {
        for (const char c : text) {
            // The cast gives bytes from 128 up the same value whether char is signed or not. Both
            // sums rely on unsigned numbers wrapping round.
            one = (one ^ static_cast<unsigned char>(c)) * 0x100000001B3u;
            two = (two + static_cast<unsigned char>(c) + 1) * 0xBF58476D1CE4E5B9u;
            two ^= two >> 29;
        }
    }
};

std::string Contents(const std::string& file) {
    std::ifstream in(file, std::ios::binary);
    return {std::istreambuf_iterator<char>(in), {}};
}

void CopyWhole(const fs::path& from, const fs::path& to) {
    // The rename puts the file in place in one step, so another build does not find half a file.
    // The process number keeps two builds out of each other's unfinished copy.
    const fs::path unfinished = to.string() + ".part" + std::to_string(getpid());
    fs::copy_file(from, unfinished, fs::copy_options::overwrite_existing);
    fs::rename(unfinished, to);
}

void ForgetOld(const fs::path& folder) {
    std::error_code gone;  // another build may be tidying too
    // Age counts from the last write, which Bring renews, so a piece in use stays.
    for (const fs::directory_entry& entry : fs::directory_iterator(folder, gone))
        if (fs::file_time_type::clock::now() - entry.last_write_time(gone) > std::chrono::hours(14 * 24)) fs::remove(entry, gone);
}

}  // namespace

Kept::Kept(const std::vector<std::string>& sources, const std::string& settings) {
    Sum sum;
    // The running program is part of the sum, so a changed tool does not pick up what the old one
    // made.
    sum.Add(Contents("/proc/self/exe"));
    sum.Add(settings);
    for (const std::string& source : sources) sum.Add(Contents(source));
    // Two sums of 16 digits and the closing zero take 33 characters.
    char name[40];
    std::snprintf(name, sizeof name, "%016llx%016llx", static_cast<unsigned long long>(sum.one), static_cast<unsigned long long>(sum.two));
    piece = (Folder() / name).string();
}

bool Kept::Bring(const std::string& out) const {
    try {
        if (!fs::exists(piece)) return false;
        CopyWhole(piece, out);
        fs::last_write_time(piece, fs::file_time_type::clock::now());
        fs::last_write_time(out, fs::file_time_type::clock::now());
        return true;
    } catch (const fs::filesystem_error&) {
        return false;  // then it is made anew
    }
}

void Kept::Keep(const std::string& made) const {
    try {
        fs::create_directories(Folder());
        CopyWhole(made, piece);
        ForgetOld(Folder());
    } catch (const fs::filesystem_error&) {
        // Without room in the cache the piece itself is still there.
    }
}
