#include "career/device_clock.h"

#include <chrono>
#include <ctime>

int GetRealYear() {
    const std::time_t now = std::chrono::system_clock::to_time_t(std::chrono::system_clock::now());
    const std::tm* day = std::localtime(&now);
    return day ? day->tm_year + 1900 : 2012;
}
