#pragma once
#include <cstdio>
#include <cstddef>
#include <cstdlib>
#include <vector>

/// Stops the program: an id that names nothing is a fault of the code, never of the player.
[[noreturn]] inline void StopOnWrongId(const char* table, int id, int count) {
    std::fprintf(stderr, "%s has no entry %d (0..%d)\n", table, id, count);
    std::abort();
}

/// Records by id. Ids count from 1; entry 0 stands for nobody and holds start values.
/// Room is made when a scene is set up, never during a frame, so a reference lasts a frame.
/// How many are there from the start belongs to the type: said beside a member, it would be compiled anew in every file.
template <class Record, int startCount = 0>
class Table {
public:
    explicit Table(int count = startCount) { SetCount(count); }

    void SetCount(int count) {
        records.resize(count + 1);
        for (int id = 0; id <= count; ++id) records[id].id = id;
    }
    /// Gives an entry its start values; it keeps its id.
    Record& Renew(int id) {
        records[Checked(id)] = Record{};
        records[id].id = id;
        return records[id];
    }
    int Count() const { return static_cast<int>(records.size()) - 1; }

    Record& operator[](int id) { return records[Checked(id)]; }
    const Record& operator[](int id) const { return records[Checked(id)]; }

    /// A loop over a table visits the entries 1..Count().
    auto begin() { return records.begin() + 1; }
    auto end() { return records.end(); }
    auto begin() const { return records.begin() + 1; }
    auto end() const { return records.end(); }

private:
    int Checked(int id) const {
        if (static_cast<std::size_t>(id) >= records.size()) StopOnWrongId(Record::kind, id, Count());
        return id;
    }
    std::vector<Record> records;
};

/// A fixed list whose entries count from 1 as the game does; entry 0 is there but means none.
template <class Value, int count>
struct ListFrom1 {
    static constexpr int last = count;
    Value values[count + 1]{};
    constexpr Value& operator[](int i) { return values[Checked(i)]; }
    constexpr const Value& operator[](int i) const { return values[Checked(i)]; }
    static constexpr int Checked(int i) {
        if (i < 0 || i > count) StopOnWrongId("A list", i, count);
        return i;
    }
};
