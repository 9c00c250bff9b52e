/*
 * Holds the names of the controls for each built-in type of controller and hands them out as
 * layouts. The names stand in a plain table, which NamedLayouts copies into PadLayout objects at
 * the first call of BuiltInLayout. Later calls only check the type and return a reference to the
 * finished layout, so callers share one copy.
 */
#include <array>

#include "core/table.h"
#include "ui/controls/pad_types.h"
#include "ui/ui_state.h"

namespace {

/// By type, from 0. In each the cross, the face buttons (bottom, right, left, top), shoulders and triggers, the sticks, select, start and home.
/// Sticks need no inversion: the stage reports left and up as negative.
constexpr int types = 9, controlsOfType = 21;
// The row is the type that PadTypeOf returns, so rows can't change places. The 21 entries are 4
// for the cross, 4 face buttons, 4 shoulders and triggers, 6 for the sticks and 3 others. A row
// with too many doesn't compile, but one with too few does, and its end is filled with null
// pointers. Types 4, 7 and 8 name an axis twice in the cross, as one axis serves two directions.
constexpr const char* controls[types][controlsOfType] = {
    {"BUTTON_19", "BUTTON_20", "BUTTON_21", "BUTTON_22",
     "BUTTON_96", "BUTTON_97", "BUTTON_99", "BUTTON_100",
     "BUTTON_102", "BUTTON_103", "AXIS_17", "AXIS_18",
     "AXIS_0", "AXIS_1", "BUTTON_106", "AXIS_11", "AXIS_14", "BUTTON_107",
     "???", "BUTTON_108", "???"},  // 0
    {"BUTTON_16", "BUTTON_17", "BUTTON_18", "BUTTON_19",
     "BUTTON_4", "BUTTON_5", "BUTTON_6", "BUTTON_7",
     "BUTTON_8", "BUTTON_9", "BUTTON_10", "BUTTON_11",
     "AXIS_0", "AXIS_1", "BUTTON_14", "AXIS_2", "AXIS_3", "BUTTON_15",
     "BUTTON_12", "BUTTON_13", "???"},  // 1
    {"BUTTON_6", "BUTTON_7", "BUTTON_8", "BUTTON_9",
     "BUTTON_12", "BUTTON_11", "BUTTON_13", "BUTTON_10",
     "BUTTON_14", "BUTTON_15", "BUTTON_16", "BUTTON_17",
     "AXIS_0", "AXIS_1", "BUTTON_19", "AXIS_2", "AXIS_3", "BUTTON_20",
     "BUTTON_18", "BUTTON_21", "BUTTON_22"},  // 2
    {"BUTTON_19", "BUTTON_20", "BUTTON_21", "BUTTON_22",
     "BUTTON_96", "BUTTON_97", "BUTTON_99", "BUTTON_100",
     "BUTTON_102", "BUTTON_103", "AXIS_23", "AXIS_22",
     "AXIS_0", "AXIS_1", "BUTTON_106", "AXIS_11", "AXIS_14", "BUTTON_107",
     "???", "BUTTON_108", "???"},  // 3
    {"AXIS_16", "AXIS_16", "AXIS_15", "AXIS_15",
     "BUTTON_96", "BUTTON_97", "BUTTON_99", "BUTTON_100",
     "BUTTON_102", "BUTTON_103", "AXIS_17", "AXIS_18",
     "AXIS_0", "AXIS_1", "BUTTON_106", "AXIS_11", "AXIS_14", "BUTTON_107",
     "???", "BUTTON_108", "???"},  // 4
    {"BUTTON_6", "BUTTON_7", "BUTTON_8", "BUTTON_9",
     "BUTTON_11", "BUTTON_12", "BUTTON_10", "BUTTON_13",
     "BUTTON_14", "BUTTON_15", "BUTTON_16", "BUTTON_17",
     "AXIS_0", "AXIS_1", "BUTTON_20", "AXIS_2", "AXIS_5", "BUTTON_21",
     "BUTTON_18", "BUTTON_19", "BUTTON_22"},  // 5
    {"BUTTON_8", "BUTTON_10", "BUTTON_11", "BUTTON_9",
     "BUTTON_18", "BUTTON_17", "BUTTON_19", "BUTTON_16",
     "BUTTON_14", "BUTTON_15", "BUTTON_12", "BUTTON_13",
     "AXIS_0", "AXIS_1", "BUTTON_5", "AXIS_2", "AXIS_3", "BUTTON_6",
     "BUTTON_4", "BUTTON_7", "BUTTON_20"},  // 6
    {"AXIS_16", "AXIS_16", "AXIS_15", "AXIS_15",
     "BUTTON_96", "BUTTON_97", "BUTTON_99", "BUTTON_100",
     "BUTTON_102", "BUTTON_103", "AXIS_23", "AXIS_22",
     "AXIS_0", "AXIS_1", "BUTTON_106", "AXIS_11", "AXIS_14", "BUTTON_107",
     "BUTTON_109", "BUTTON_108", "BUTTON_110"},  // 7
    {"AXIS_16", "AXIS_16", "AXIS_15", "AXIS_15",
     "BUTTON_97", "BUTTON_98", "BUTTON_96", "BUTTON_99",
     "BUTTON_100", "BUTTON_101", "AXIS_12", "AXIS_13",
     "AXIS_0", "AXIS_1", "BUTTON_109", "AXIS_11", "AXIS_14", "BUTTON_108",
     "BUTTON_104", "BUTTON_105", "BUTTON_110"},  // 8
};

std::array<PadLayout, types> NamedLayouts() {
    std::array<PadLayout, types> layouts;
    // padMap counts its controls from 1 and the table from 0: padMap[1] takes entry 0, and
    // padMap[21] takes entry 20.
    for (std::size_t type = 0; type < layouts.size(); ++type)
        for (int control = 1; control <= controlsOfType; ++control) layouts[type].padMap[control] = controls[type][control - 1];
    return layouts;
}

}  // namespace

const PadLayout& BuiltInLayout(int padType) {
    // Built once and kept until the program ends, so the returned reference stays valid.
    static const std::array<PadLayout, types> layouts = NamedLayouts();
    // Has to come before the index is used. OwnLayout is 10 and has no row here, so it is stopped
    // like -1.
    if (padType < 0 || padType >= types) StopOnWrongId("The list of controller types", padType, types - 1);
    return layouts[padType];
}
