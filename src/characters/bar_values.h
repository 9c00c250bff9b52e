#pragma once
#include <string>
#include <string_view>

/// Reads a text of values that are each followed by "|". What is no number reads as 0.
class BarValues {
public:
    explicit BarValues(std::string_view text);
    int Left() const { return left; }
    std::string Text();
    double Real();
    int Int();
    template <class List>
    void Fill(List& list, int from, int to) {
        for (int i = from; i <= to; ++i) list[i] = Int();
    }

private:
    std::string_view rest;
    int left;
};

/// Writes one.
class BarText {
public:
    BarText& operator<<(std::string_view value);
    BarText& operator<<(int value);
    BarText& operator<<(double value);  ///< with two decimals at most
    template <class List>
    void Write(const List& list, int from, int to) {
        for (int i = from; i <= to; ++i) *this << list[i];
    }
    std::string text;
};
