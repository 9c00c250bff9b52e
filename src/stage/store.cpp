#include "stage/store.h"

#include <SDL.h>

#include <cstdio>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <nlohmann/json.hpp>
#include <optional>

#ifndef _WIN32
#include <fcntl.h>
#include <unistd.h>
#endif

namespace fs = std::filesystem;
using Json = nlohmann::json;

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

namespace {

Json ToJson(const StoredValue& stored) {
    return std::visit([](const auto& value) {
        if constexpr (std::is_same_v<std::decay_t<decltype(value)>, std::vector<StoredValue>>) {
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
    if (json.is_number_float()) return json.get<double>();
    if (json.is_number() || json.is_boolean()) return json.get<long long>();
    if (json.is_string()) return json.get<std::string>();
    if (json.is_null()) return 0.0;  // what is not finite is written as null
    if (!json.is_array()) throw std::runtime_error("unknown kind of value");
    std::vector<StoredValue> list;
    list.reserve(json.size());
    for (const Json& entry : json) list.push_back(FromJson(entry));
    return list;
}

std::optional<std::string> ReadWhole(const std::string& path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) return std::nullopt;
    std::string text{std::istreambuf_iterator<char>(file), {}};
    if (file.bad()) return std::nullopt;
    return text;
}

/// One value a line: readable, and small where lists are long.
std::string ToText(const Store& store) {
    std::string text = "{";
    for (const auto& [name, value] : store.values) {
        if (text.size() > 1) text += ',';
        text += '\n' + Json(name).dump() + ": " + ToJson(value).dump(-1, ' ', false, Json::error_handler_t::replace);
    }
    return text + "\n}\n";
}

/// Writes a file and makes sure that it has reached the disk.
bool WriteWhole(const std::string& path, const std::string& text) {
    std::FILE* file = std::fopen(path.c_str(), "wb");
    if (!file) return false;
    bool good = std::fwrite(text.data(), 1, text.size(), file) == text.size() && std::fflush(file) == 0;
#ifndef _WIN32
    good = good && fsync(fileno(file)) == 0;
#endif
    return std::fclose(file) == 0 && good;
}

/// The renamed file itself must reach the disk too.
void FlushFolder([[maybe_unused]] const std::string& folder) {
#ifndef _WIN32
    const int handle = open(folder.c_str(), O_RDONLY);
    if (handle < 0) return;
    fsync(handle);
    close(handle);
#endif
}

/// A name that is free: "Options.damaged", "Options.damaged2" ...
std::string NameForDamaged(const std::string& path) {
    const std::string base = path.substr(0, path.rfind('.')) + ".damaged";
    std::string name = base;
    for (int i = 2; fs::exists(name); ++i) name = base + std::to_string(i);
    return name;
}

}  // namespace

const std::string& Stores::Folder() {
    if (!folder.empty()) return folder;
    char* own = SDL_GetPrefPath("", "Ringcraft");
    folder = own ? own : "ringcraft-data";
    SDL_free(own);
    return folder;
}

std::string Stores::PathOf(std::string_view name) { return (fs::path(Folder()) / (std::string(name) + ".json")).string(); }

StoreState Stores::Load(std::string_view name, Store& store) {
    store.Clear();
    const std::string path = PathOf(name);
    std::error_code fault;
    if (!fs::exists(path, fault) && !fault) return StoreState::Missing;
    try {
        const std::optional<std::string> text = ReadWhole(path);
        if (!text) throw std::runtime_error("cannot be opened");
        const Json json = Json::parse(*text);
        if (!json.is_object()) throw std::runtime_error("is no store");
        for (const auto& [key, value] : json.items()) store.values.emplace(key, FromJson(value));
        return StoreState::Loaded;
    } catch (const std::exception&) {
        store.Clear();
        const std::string kept = NameForDamaged(path);
        fs::rename(path, kept, fault);
        problem = "\"" + std::string(name) + "\" could not be read. " +
                  (fault ? "It stays as " + path : "It was kept as " + kept);
        return StoreState::Damaged;
    }
}

bool Stores::Save(std::string_view name, const Store& store) {
    const std::string path = PathOf(name), beside = path + ".new";
    std::error_code fault;
    fs::create_directories(Folder(), fault);
    if (WriteWhole(beside, ToText(store))) {
        fs::rename(beside, path, fault);
        if (!fault) {
            FlushFolder(Folder());
            return true;
        }
    }
    fs::remove(beside, fault);
    problem = "\"" + std::string(name) + "\" could not be saved to " + path;
    return false;
}

void Stores::Remove(std::string_view name) {
    std::error_code fault;
    fs::remove(PathOf(name), fault);
}

const std::string& DataFolder() {
    static const std::string folder = [] {
        char* base = SDL_GetBasePath();
        std::string path = std::string(base ? base : "./") + "data/";
        SDL_free(base);
        return path;
    }();
    return folder;
}

bool WriteData(std::string_view name, const std::string& text) {
    const std::string path = DataFolder() + std::string(name), fresh = path + ".new";
    std::error_code failed;
    if (!WriteWhole(fresh, text)) return false;
    fs::rename(fresh, path, failed);
    return !failed;
}

DataText ReadData(std::string_view name) {
    const std::string path = DataFolder() + std::string(name);
    std::optional<std::string> text = ReadWhole(path);
    if (!text) return {{}, path + " could not be read"};
    return {std::move(*text), {}};
}
