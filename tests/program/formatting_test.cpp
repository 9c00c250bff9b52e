/*
 * Checks the functions that turn numbers, heights, names of things and people, and long texts into
 * what the player reads. Three of the tests walk a table of inputs and expected strings, so a new
 * case there is one more row; the others call the function directly. No game state is needed, and
 * no case depends on the one before it.
 */
#include <gtest/gtest.h>

#include <climits>

#include "ui/formatting.h"

TEST(Numbers, ReadAsEnglish) {
    // 11, 13, 111 and 112 take "th" in spite of their last digit, while 21 and 121 go by it. A
    // negative number gets "th" as well.
    const struct { int number; const char* text; } ordinals[] = {
        {1, "1st"}, {2, "2nd"}, {3, "3rd"}, {4, "4th"}, {11, "11th"}, {13, "13th"}, {20, "20th"}, {21, "21st"}, {22, "22nd"}, {23, "23rd"},
        {0, "0th"}, {-1, "-1th"}, {111, "111th"}, {112, "112th"}, {121, "121st"}};
    for (const auto& row : ordinals) EXPECT_EQ(DescribeNumber(row.number), row.text);

    // INT_MIN is here because an int has no positive counterpart for it: negating it before
    // grouping the digits would overflow.
    const struct { int number; const char* text; } figures[] = {
        {0, "0"}, {999, "999"}, {1000, "1,000"}, {1005, "1,005"}, {12345, "12,345"}, {1000000, "1,000,000"}, {1002003, "1,002,003"},
        {-1500, "-1,500"}, {1234567890, "1,234,567,890"}, {INT_MIN, "-2,147,483,648"}};
    for (const auto& row : figures) EXPECT_EQ(DisplayFigure(row.number), row.text);

    const struct { int number; const char* text; } digits[] = {{7, "07"}, {0, "00"}, {10, "10"}, {-5, "0-5"}};
    for (const auto& row : digits) EXPECT_EQ(Dig(row.number), row.text);
}

TEST(Heights, AreToldInFeetAndInches) {
    // One step of the scale is an inch, counted from 26: 100 - 26 = 74 inches, which is 6ft 2in.
    // Whole feet leave out the inches.
    const struct { int scale; const char* text; } heights[] = {
        {74, "4ft"}, {75, "4ft 1in"}, {86, "5ft"}, {95, "5ft 9in"}, {100, "6ft 2in"}, {122, "8ft"}};
    for (const auto& row : heights) EXPECT_EQ(DescribeHeight(row.scale), row.text);
}

TEST(Props, ArePluralizedAsInEnglish) {
    const struct { const char *one, *many; } props[] = {
        {"Chair", "Chairs"}, {"Glass", "Glass"}, {"Box", "Boxes"}, {"Bench", "Benches"}, {"Body", "Bodies"}, {"Boy", "Boys"}, {"Knife", "Knives"},
        {"Cash", "Cash"}, {"MONEY", "MONEY"}, {"", ""}};
    for (const auto& row : props) EXPECT_EQ(Pluralize(row.one), row.many);
}

TEST(Names, AreCutBetweenLettersOnly) {
    EXPECT_EQ(ShortName("Rex Power Jones", NamePart::First), "Rex");
    EXPECT_EQ(ShortName("Rex Power Jones", NamePart::Last), "Jones");
    EXPECT_EQ(ShortName("Rex", NamePart::First), "Rex");
    EXPECT_EQ(ShortName("Rex", NamePart::Last), "Rex");
    EXPECT_EQ(RemoveSpaces("El  Gran Toro"), "ElGranToro");
    // É takes two bytes in UTF-8, so cutting a single byte would give half a letter.
    EXPECT_EQ(FirstLetter("Élan"), "É");
    EXPECT_EQ(LastLetter("José"), "é");
    EXPECT_EQ(FirstLetter("") + LastLetter(""), "");
}

TEST(LongTexts, ShrinkToTheRoomTheyHave) {
    EXPECT_EQ(SqueezeFont(std::string(26, 'x'), 45, 26), 45);
    EXPECT_EQ(SqueezeFont(std::string(27, 'x'), 45, 26), 43);
    // The size shrinks by room over length and is rounded: 45 * 26 / 52 = 22.5 becomes 23.
    EXPECT_EQ(SqueezeFont(std::string(52, 'x'), 45, 26), 23);
    EXPECT_EQ(SqueezeFont("", 45, 26), 45);
    EXPECT_EQ(SqueezeFont("ééé", 20, 3), 20);
    // These two characters count double: 20 * 2 / 4 = 10. The é above counts once, though it has
    // two bytes.
    EXPECT_EQ(SqueezeFont("試合", 20, 2), 10);
}
