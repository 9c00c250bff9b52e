/*
 * Takes bar-terminated values off the front of a text and joins them again, so reading must follow
 * the order of writing.
 */
#include "characters/bar_values.h"

#include <charconv>

#include "core/helpers.h"

// Keeps only a view: the text must outlive the reader.
BarValues::BarValues(std::string_view text) : rest(text), left(static_cast<int>(std::count(text.begin(), text.end(), '|'))) {}

std::string BarValues::Text() {
    const std::size_t end = rest.find('|');
    const std::string value(rest.substr(0, end));
    // Past the end, reads yield empty text or 0.
    rest.remove_prefix(end == std::string_view::npos ? rest.size() : end + 1);
    left -= 1;
    return value;
}

double BarValues::Real() {
    const std::string value = Text();
    double number = 0;
    std::from_chars(value.data(), value.data() + value.size(), number);
    // Unreadable text leaves the 0; this catches a parsed "inf" or "nan".
    return std::isfinite(number) ? number : 0;
}

int BarValues::Int() { return Whole(Real()); }

BarText& BarText::operator<<(std::string_view value) {
    text.append(value).push_back('|');
    return *this;
}

BarText& BarText::operator<<(int value) { return *this << std::string_view(std::to_string(value)); }

BarText& BarText::operator<<(double value) {
    char digits[40];
    const auto end = std::to_chars(digits, digits + sizeof digits, DecimalPlace(value, 100)).ptr;
    return *this << std::string_view(digits, static_cast<std::size_t>(end - digits));
}
