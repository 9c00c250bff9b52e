/*
 * Offers the calibration page as a set-up and a frame step.
 */
#pragma once
struct GameState;

void SetUpCalibration(GameState&);
void CalibrationScreen(GameState&);  ///< one frame
