#pragma once

/// What the device says the day is, in its own time.
int GetRealYear();
