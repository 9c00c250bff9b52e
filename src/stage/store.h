#pragma once
#include <concepts>
#include <cstddef>
#include <map>
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <utility>
#include <variant>
#include <vector>

/// What a store can hold: a whole number, a real, a text, or a list of these, nested as deep as needed.
struct StoredValue {
    std::variant<long long, double, std::string, std::vector<StoredValue>> value;

    StoredValue() = default;
    template <std::integral Number> StoredValue(Number number) : value(static_cast<long long>(number)) {}
    StoredValue(double number);
    StoredValue(std::string text);
    StoredValue(const char* text);
    template <class Entry> StoredValue(const std::vector<Entry>& list) : value(std::vector<StoredValue>(list.begin(), list.end())) {}
    /// A list with fixed places, from its entry 0.
    template <class List> requires requires(const List& list) { std::size(list.values); }
    StoredValue(const List& list) : value(std::vector<StoredValue>(std::begin(list.values), std::end(list.values))) {}

    /// Fills the target and returns true when the value has its form; else the target stays as it was.
    template <std::integral Number> bool To(Number& target) const {
        double number = 0;
        if (!To(number) || !(number >= -9e15 && number <= 9e15)) return false;
        if (!std::in_range<Number>(static_cast<long long>(number))) return false;
        target = static_cast<Number>(static_cast<long long>(number));
        return true;
    }
    bool To(double& target) const;
    bool To(std::string& target) const;
    template <class Entry> bool To(std::vector<Entry>& target) const {
        const auto* list = std::get_if<std::vector<StoredValue>>(&value);
        if (!list) return false;
        std::vector<Entry> read(list->size());
        for (std::size_t i = 0; i < read.size(); ++i)
            if (!(*list)[i].To(read[i])) return false;
        target = std::move(read);
        return true;
    }
    /// A shorter stored list leaves the last places as they are; a longer one is cut.
    template <class List> requires requires(List& list) { std::size(list.values); }
    bool To(List& target) const {
        const auto* list = std::get_if<std::vector<StoredValue>>(&value);
        if (!list) return false;
        List read = target;
        for (std::size_t i = 0; i < std::size(read.values) && i < list->size(); ++i)
            if (!(*list)[i].To(read.values[i])) return false;
        target = std::move(read);
        return true;
    }
};

/// Named values, as one file keeps them.
class Store {
public:
    template <class Value> void Set(std::string_view name, const Value& value) { values.insert_or_assign(std::string(name), StoredValue(value)); }
    /// Fills the target when the name is there and has its form; else the target stays as it was.
    template <class Value> bool Get(std::string_view name, Value& target) const {
        const auto found = values.find(name);
        return found != values.end() && found->second.To(target);
    }
    /// One entry of a stored list, or nothing.
    const StoredValue* Entry(std::string_view name, int place) const;
    bool Has(std::string_view name) const;
    bool IsEmpty() const;
    void Clear();

    std::map<std::string, StoredValue, std::less<>> values;
};

enum class StoreState {
    Loaded,
    Missing,   ///< never saved
    Damaged    ///< could not be read; it was kept under another name
};

/// The player's stores: one readable JSON file for each name. While one program has them open, no other saves there.
class Stores {
public:
    /// Fills the store, or empties it when there is nothing to read.
    StoreState Load(std::string_view name, Store& store);
    /// A crash at any moment leaves the old file or the new one whole. False, with Problem(), when it failed.
    bool Save(std::string_view name, const Store& store);
    void Remove(std::string_view name);

    /// What is saved from now on waits for Commit, which changes all of it or nothing, whenever the program dies.
    void Gather();
    bool Commit();

    /// Keeps the stores in that folder in place of the user's own.
    void KeepIn(std::string_view newFolder);
    const std::string& Folder();
    /// What is wrong, in words for the player, with a line for each store; empty when all is well again.
    std::string Problem() const;
    bool IsUnsaved(std::string_view name) const { return Unwritten(name) != nullptr; }  ///< its last change is only in memory

private:
    using Moment = std::map<std::string, Store, std::less<>>;  ///< stores that are saved together

    std::string PathOf(std::string_view name);
    std::string NewestOf(const std::string& name);  ///< where it lies while it cannot take its place
    const Store* Unwritten(std::string_view name) const;  ///< newer than its file, or nothing
    void AddUnsaved(Moment& stores);
    bool MaySave();
    bool Write(const std::string& path, const std::string& text);
    bool KeepDamaged(const std::string& name);
    void Note(const std::string& name, bool saved);
    void FinishCommit();  ///< goes on where the last run was ended
    std::string folder;
    std::map<std::string, std::string, std::less<>> problems;
    Moment gathered;
    std::vector<Moment> unsaved;    ///< what failed: whoever saves one of its stores again saves them all
    std::set<std::string> waiting;  ///< of the last commit, for a place that another program holds
    std::set<std::string> damaged;  ///< still under their own names
    std::shared_ptr<const int> hold;
    std::optional<long long> othersSince;  ///< how the folder was when another program had it open
    bool gathers = false, isFinished = false;
};

/// The text of a file, or why it could not be read.
struct DataText {
    std::string text, problem;
    explicit operator bool() const { return problem.empty(); }
};

/// Reads a file that came with the game ("Frames.txt").
DataText ReadData(std::string_view name);
/// Changes such a file: the old one stays whole until the new one is. False when it could not be written.
bool WriteData(std::string_view name, const std::string& text);
/// Where the files that came with the game lie, with a slash at its end.
const std::string& DataFolder();
