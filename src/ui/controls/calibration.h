#pragma once
#include <string_view>

struct GameState;
struct PadLayout;
struct PadRecord;

const PadLayout& LayoutOf(const GameState&, const PadRecord&);
void LoadCalibration(GameState&);  ///< the player's own layout, when it was made for controller 1

/// The calibration screen asks for one control after the other; `foc` is the step, CalibrationDone the end.
inline constexpr int CalibrationDone = 23;
void OpenCalibration(GameState&);
void CaptureControl(GameState&, std::string_view control, double value);
void FinishCalibration(GameState&);  ///< gives the layout to its controllers and saves it
