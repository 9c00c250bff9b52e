#pragma once

/// Numbers first..last, both included. A single number is a range too.
struct Range {
    int first, last;
    constexpr Range(int only) : first(only), last(only) {}
    constexpr Range(int first, int last) : first(first), last(last) {}
    constexpr bool Has(int number) const { return number >= first && number <= last; }
};
