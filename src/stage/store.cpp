/*
 * Keeps named values in memory and writes each store as one JSON text file, so that a crash leaves
 * either the old content or the new. A single Save writes beside the old file and renames over it;
 * a gathered group goes through ready files and a mark, which FinishCommit carries through even in
 * a later run. MaySave stands before the writing and renaming of stores and lets one program at a
 * time change the folder. What fails to be written stays in memory, where Load finds it before it
 * looks at the disk, and goes along with the next save of a store from the same moment.
 */
#include "stage/store.h"

#include <SDL.h>

#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <nlohmann/json.hpp>
#include <utility>

#ifndef _WIN32
#include <cerrno>

#include <fcntl.h>
#include <unistd.h>
#endif

namespace fs = std::filesystem;
using Json = nlohmann::json;

StoredValue::StoredValue(double number) : value(number) {}
StoredValue::StoredValue(std::string text) : value(std::move(text)) {}
StoredValue::StoredValue(const char* text) : value(std::string(text)) {}

// Integer targets come through here too, by way of the template in the header, whose limit of 9e15
// lies below 2^53, up to which a double holds each whole number exactly.
bool StoredValue::To(double& target) const {
    if (const auto* whole = std::get_if<long long>(&value)) target = static_cast<double>(*whole);
    else if (const auto* real = std::get_if<double>(&value)) target = *real;
    else return false;
    return true;
}

bool StoredValue::To(std::string& target) const {
    const auto* text = std::get_if<std::string>(&value);
    if (text) target = *text;
    return text != nullptr;
}

const StoredValue* Store::Entry(std::string_view name, int place) const {
    const auto found = values.find(name);
    const auto* list = found == values.end() ? nullptr : std::get_if<std::vector<StoredValue>>(&found->second.value);
    // A negative place turns into a huge unsigned number and fails the same test as one past the
    // end: -1 gives nullptr. The pointer looks into the store and is good only until that value is
    // changed or cleared.
    return list && static_cast<std::size_t>(place) < list->size() ? &(*list)[place] : nullptr;
}

bool Store::Has(std::string_view name) const { return values.contains(name); }
bool Store::IsEmpty() const { return values.empty(); }
void Store::Clear() { values.clear(); }

namespace {

Json ToJson(const StoredValue& stored) {
    return std::visit([](const auto& value) {
        if constexpr (std::is_same_v<std::decay_t<decltype(value)>, std::vector<StoredValue>>) {
            // An empty list has to begin as an array: a plain Json is null, and FromJson would
            // read that back as 0.0.
            Json list = Json::array();
            for (const StoredValue& entry : value) list.push_back(ToJson(entry));
            return list;
        } else {
            return Json(value);
        }
    }, stored.value);
}

/// Throws when the file holds what no store writes.
StoredValue FromJson(const Json& json) {
    // Reals are asked for first, because is_number() is true for them as well and 2.5 would come
    // back as 2. A real without a fraction is written as 2.0 and so stays a real.
    if (json.is_number_float()) return json.get<double>();
    if (json.is_number() || json.is_boolean()) return json.get<long long>();
    if (json.is_string()) return json.get<std::string>();
    if (json.is_null()) return 0.0;  // what is not finite is written as null
    // Only objects and other foreign kinds get this far. Load catches the exception and treats the
    // whole file as damaged.
    if (!json.is_array()) throw std::runtime_error("unknown kind of value");
    std::vector<StoredValue> list;
    list.reserve(json.size());
    for (const Json& entry : json) list.push_back(FromJson(entry));
    return list;
}

std::optional<std::string> ReadWhole(const std::string& path) {
    std::ifstream file(path, std::ios::binary);
    std::string text;
    constexpr std::size_t piece = 65536;  // letter by letter the start took longer
    // A file that did not open is not good() from the start, so the loop is skipped and eof()
    // stays false. An empty file takes one pass and gives an empty text, not nothing.
    while (file.good()) {
        const std::size_t before = text.size();
        text.resize(before + piece);
        file.read(text.data() + before, piece);
        // Cuts off what the last piece did not fill: 70000 bytes come as 65536 and then 4464.
        text.resize(before + static_cast<std::size_t>(file.gcount()));
    }
    if (!file.eof() || file.bad()) return std::nullopt;  // no such file, a folder of that name, or a faulty disk
    return text;
}

/// One value a line: readable, and small where lists are long.
std::string ToText(const Store& store) {
    std::string text = "{";
    for (const auto& [name, value] : store.values) {
        if (text.size() > 1) text += ',';
        // Bytes in a value that are no valid UTF-8 become the replacement character; by default
        // dump would throw and the save would be lost.
        text += '\n' + Json(name).dump() + ": " + ToJson(value).dump(-1, ' ', false, Json::error_handler_t::replace);
    }
    return text + "\n}\n";
}

/// No store nests lists deeper than a few; what goes on for ever would break the program that reads it.
Json ParseShallow(const std::string& text) {
    constexpr int deepest = 16;
    // The exception leaves parse at the first element that lies too deep, before FromJson, which
    // calls itself once for each level, sees any of it. Returning true keeps the element.
    return Json::parse(text, [](int depth, Json::parse_event_t, Json&) {
        if (depth > deepest) throw std::runtime_error("is nested too deep");
        return true;
    });
}

/// Writes a file and makes sure that it has reached the disk.
bool WriteWhole(const std::string& path, const std::string& text) {
    std::FILE* file = std::fopen(path.c_str(), "wb");
    if (!file) return false;
    // The order matters: fflush hands the library's buffer to the system, and only then can fsync
    // bring it to the disk.
    bool good = std::fwrite(text.data(), 1, text.size(), file) == text.size() && std::fflush(file) == 0;
#ifndef _WIN32
    good = good && fsync(fileno(file)) == 0;
#endif
    // Closes first, so that the file is let go even after a failed write; a failure on closing
    // counts as well.
    return std::fclose(file) == 0 && good;
}

/// The renamed file itself must reach the disk too.
void FlushFolder([[maybe_unused]] const std::string& folder) {
#ifndef _WIN32
    // A rename changes the folder and not the file, so the folder needs its own fsync. A failure
    // is not reported.
    const int handle = open(folder.c_str(), O_RDONLY);
    if (handle < 0) return;
    fsync(handle);
    close(handle);
#endif
}

#ifndef _WIN32
/// Until this program ends or lets go, however it ends. Nothing when another one was first.
std::shared_ptr<const int> Hold(const std::string& folder, bool& isOthers) {
    const int file = open((folder + "/.lock").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0644);
    if (file < 0) return nullptr;
    // From here on the last owner closes the file, and closing it gives up the lock. That also
    // covers the ways out below that return nothing.
    std::shared_ptr<const int> hold(new int(file), [](const int* held) { close(*held), delete held; });
    // All zero means from the start with no end, so the lock covers the whole file.
    struct flock whole{};
    whole.l_type = F_WRLCK;
    // F_SETLK answers at once; F_SETLKW would wait until the other program ends.
    if (fcntl(file, F_SETLK, &whole) == 0) return hold;
    isOthers = errno == EACCES || errno == EAGAIN;  // else this disk knows no locks
    return nullptr;
}
#endif

/// A name that is free: "Options.damaged", "Options.damaged2" ...
std::string NameForDamaged(const std::string& path) {
    // PathOf ends in ".json", and that ending is cut off here. If exists itself fails, the loop
    // ends with the name at hand and the rename in KeepDamaged decides.
    const std::string base = path.substr(0, path.rfind('.')) + ".damaged";
    std::string name = base;
    std::error_code fault;
    for (int i = 2; fs::exists(name, fault) && !fault; ++i) name = base + std::to_string(i);
    return name;
}

}  // namespace

const std::string& Stores::Folder() {
    if (!folder.empty()) return folder;
    if (char* own = SDL_GetPrefPath("", "Ringcraft")) {
        folder = own;
        SDL_free(own);
        return folder;
    }
    std::error_code fault;
    // Made absolute, so that a later change of the working folder does not move the stores.
    folder = fs::absolute("ringcraft-data", fault).string();
    problems["home"] = "Your home folder cannot be written. All is kept in " + folder + ".";
    return folder;
}

void Stores::KeepIn(std::string_view newFolder) {
    folder = newFolder;
    // The new folder may hold a mark of its own, so FinishCommit has to look again. Letting go of
    // hold unlocks the old folder, and MaySave starts afresh in the new one.
    isFinished = false;
    hold.reset();
    othersSince.reset();
}

std::string Stores::PathOf(std::string_view name) { return (fs::path(Folder()) / (std::string(name) + ".json")).string(); }

std::string Stores::Problem() const {
    std::string all;
    for (const auto& [name, problem] : problems) all += (all.empty() ? "" : "\n") + problem;
    return all;
}

void Stores::Note(const std::string& name, bool saved) {
    if (saved) problems.erase(name);
    else if (!othersSince) problems[name] = "\"" + name + "\" could not be saved to " + PathOf(name) + ".";
}

/// Two programs would mix their weeks. The second may go on once the first has ended without a change.
bool Stores::MaySave() {
#ifndef _WIN32
    if (hold) return true;
    bool isOthers = false;
    std::error_code fault;
    // Read before Hold, which may create the lock file and so change the folder's time itself.
    const long long changed = fs::last_write_time(Folder(), fault).time_since_epoch().count();
    std::shared_ptr<const int> taken = Hold(Folder(), isOthers);
    if (isOthers && !othersSince) othersSince = changed;
    // A free lock is not enough once another program was seen. If the folder stood at 100 then and
    // stands at 140 now, the other one has saved, and writing from here would undo its work. The
    // refusal lasts until KeepIn.
    if (isOthers || (othersSince && *othersSince != changed)) {
        problems[""] = "Ringcraft is already open. Nothing is saved from here.";
        return false;
    }
    // On a disk without locks this is null: saving is still allowed, and the next call asks again.
    hold = std::move(taken);
    othersSince.reset();
    problems.erase("");
#endif
    return true;
}

StoreState Stores::Load(std::string_view name, Store& store) {
    // A group that was cut short must be in place first, or this store could be read in its old
    // state beside others in the new.
    FinishCommit();
    if (const Store* newer = Unwritten(name)) {
        store = *newer;
        return StoreState::Loaded;
    }
    store.Clear();
    const std::string key(name), path = NewestOf(key);
    std::error_code fault;
    // Only a clear "not there" counts as missing. When exists fails, reading is tried and ends as
    // Damaged.
    if (!fs::exists(path, fault) && !fault) return StoreState::Missing;
    try {
        const std::optional<std::string> text = ReadWhole(path);
        if (!text) throw std::runtime_error("cannot be opened");
        const Json json = ParseShallow(*text);
        if (!json.is_object()) throw std::runtime_error("is no store");
        for (const auto& [entry, value] : json.items()) store.values.emplace(entry, FromJson(value));
        return StoreState::Loaded;
    } catch (const std::exception&) {
        // Values read before the fault are dropped, so that the caller never gets half a store.
        store.Clear();
        damaged.insert(key);
        if (!KeepDamaged(key)) problems[key] = "\"" + key + "\" could not be read. It stays as " + path + ".";
        return StoreState::Damaged;
    }
}

/// What could not be read goes out of the way before something new takes its name.
bool Stores::KeepDamaged(const std::string& name) {
    if (!damaged.contains(name)) return true;
    const std::string path = NewestOf(name), kept = NameForDamaged(PathOf(name));
    std::error_code fault;
    // The comma runs the rename and then tests its fault. After a failure the name stays in
    // damaged, and Save refuses to write over the unreadable file until it can be moved.
    if (!MaySave() || (fs::rename(path, kept, fault), fault)) return false;
    problems[name] = "\"" + name + "\" could not be read. It was kept as " + kept + ".";
    damaged.erase(name);
    return true;
}

/// Beside the old file, then over it.
bool Stores::Write(const std::string& path, const std::string& text) {
    // In the same folder the rename stays on one disk and replaces the old file in one step. The
    // text has reached the disk before that, so the name never leads to half a file.
    const std::string beside = path + ".new";
    std::error_code fault;
    if (WriteWhole(beside, text)) {
        fs::rename(beside, path, fault);
        if (!fault) {
            FlushFolder(Folder());
            return true;
        }
    }
    fs::remove(beside, fault);
    return false;
}

bool Stores::Save(std::string_view name, const Store& store) {
    const std::string key(name);
    // If an older state of this store is still unwritten, even a single save goes through Commit,
    // which brings along the rest of that moment. While gathering, true only means that it was
    // noted.
    if (gathers || Unwritten(name)) {
        gathered.insert_or_assign(key, store);
        return gathers || Commit();
    }
    std::error_code fault;
    // The folder has to exist before MaySave can put its lock file there.
    fs::create_directories(Folder(), fault);
    FinishCommit();
    // Each step runs only if the one before it succeeded. While an earlier commit waits for this
    // store's place, NewestOf leads to the ready file, and the new text replaces that one.
    const bool saved = MaySave() && KeepDamaged(key) && Write(NewestOf(key), ToText(store));
    if (!saved) unsaved.push_back({{key, store}});
    Note(key, saved);
    return saved;
}

// ---- Several stores at once: all lie ready, then a mark is set, then they replace the old ones. A start that finds the mark goes on ----

namespace {

constexpr const char* mark = "Ready.json";
std::string ReadyName(const std::string& path) { return path + ".ready"; }

}  // namespace

std::string Stores::NewestOf(const std::string& name) { return waiting.contains(name) ? ReadyName(PathOf(name)) : PathOf(name); }

const Store* Stores::Unwritten(std::string_view name) const {
    // What is gathered is newer than what failed earlier, so it is looked up first.
    if (const auto waits = gathered.find(name); waits != gathered.end()) return &waits->second;
    for (const Moment& failed : unsaved)
        if (const auto found = failed.find(name); found != failed.end()) return &found->second;
    return nullptr;
}

/// What could not be saved comes along with the next of its stores, or two moments would mix.
void Stores::AddUnsaved(Moment& stores) {
    std::erase_if(unsaved, [&](const Moment& failed) {
        const bool belongs = std::ranges::any_of(failed, [&](const auto& entry) { return stores.contains(entry.first); });
        // insert leaves names that are already there, so the newer state wins: a failed {A, B}
        // joined to a new {A} gives the new A with the old B.
        if (belongs) stores.insert(failed.begin(), failed.end());
        return belongs;
    });
}

void Stores::Gather() { gathers = true; }

bool Stores::Commit() {
    Moment stores = std::exchange(gathered, {});
    gathers = false;
    if (stores.empty()) return true;
    std::error_code fault;
    fs::create_directories(Folder(), fault);
    FinishCommit();
    AddUnsaved(stores);
    // While an older group still waits, its mark is needed: a new one would replace the list of
    // names and leave those ready files without a way home.
    bool isReady = MaySave() && waiting.empty();
    if (isReady) {
        Store names;
        for (const auto& [name, store] : stores) {
            isReady = isReady && KeepDamaged(name) && WriteWhole(ReadyName(PathOf(name)), ToText(store));
            // Only the names count in the mark; the 1 is never read.
            names.Set(name, 1);
        }
        // The ready files must be in the folder for good before the mark says so.
        if (isReady) FlushFolder(Folder());
        // The turning point: a crash before this leaves all old files in force, a crash after it
        // lets the next FinishCommit put all new ones in place.
        isReady = isReady && Write((fs::path(Folder()) / mark).string(), ToText(names));
        if (!isReady)
            for (const auto& [name, store] : stores) fs::remove(ReadyName(PathOf(name)), fault);
        isFinished = !isReady;
        FinishCommit();
    }
    const bool good = isReady && isFinished;
    for (const auto& [name, store] : stores) Note(name, good);
    // Once the mark is set, the stores lie on the disk and FinishCommit tries again, so only a
    // group without a mark is kept in memory.
    if (!isReady) unsaved.push_back(std::move(stores));
    return good;
}

/// The mark stays until all are in their place, so that what another program holds is tried again.
void Stores::FinishCommit() {
    if (isFinished || !MaySave()) return;
    // Stays true when there is no mark, which spares later calls the reading. When MaySave
    // refuses, it is left false and the next call tries again.
    isFinished = true;
    waiting.clear();
    const std::string path = (fs::path(Folder()) / mark).string();
    const std::optional<std::string> text = ReadWhole(path);
    if (!text) return;
    std::error_code fault;
    // With false, broken text gives a discarded value instead of an exception. It is no object, so
    // nothing is renamed and the mark is removed.
    const Json names = Json::parse(*text, nullptr, false);
    if (names.is_object())
        for (const auto& [name, one] : names.items()) {
            const std::string store = PathOf(name);
            // No ready file means that this one was already moved before the last run ended, so
            // the whole loop can be repeated.
            if (!fs::exists(ReadyName(store), fault)) continue;
            fs::rename(ReadyName(store), store, fault);
            if (fault) waiting.insert(name);
        }
    isFinished = waiting.empty();
    // The renames go to the disk before the mark goes, or a crash between them could leave old
    // files and no mark.
    FlushFolder(Folder());
    if (isFinished) fs::remove(path, fault);
}

void Stores::Remove(std::string_view name) {
    std::error_code fault;
    if (MaySave()) fs::remove(PathOf(name), fault);
}

const std::string& DataFolder() {
    // Worked out at the first call and kept. Where SDL knows no base path, the working folder
    // serves.
    static const std::string folder = [] {
        char* base = SDL_GetBasePath();
        std::string path = std::string(base ? base : "./") + "data/";
        SDL_free(base);
        return path;
    }();
    return folder;
}

bool WriteData(std::string_view name, const std::string& text) {
    // Replaces the file by the same rename as Stores::Write, but without the lock and without
    // keeping a failed text: the caller has to act on false.
    const std::string path = DataFolder() + std::string(name), fresh = path + ".new";
    std::error_code failed;
    if (!WriteWhole(fresh, text)) return false;
    fs::rename(fresh, path, failed);
    return !failed;
}

DataText ReadData(std::string_view name) {
    const std::string path = DataFolder() + std::string(name);
    std::optional<std::string> text = ReadWhole(path);
    // The problem text is what makes the result false, so an empty file still counts as read.
    if (!text) return {{}, path + " could not be read"};
    return {std::move(*text), {}};
}
