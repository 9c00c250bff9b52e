#pragma once
#include <array>
#include <atomic>
#include <cstddef>
#include <span>

/// The last thing that the mix passes on its way out. Many sounds at once never clip: what would be too loud is turned
/// down softly, heard 3 ms ahead. And where music or a loop is cut off, the last moment dies away instead of clicking.
class Loudspeaker {
public:
    void Pass(std::span<float> mix);  ///< left and right in turn; called by the sound device
    void HasCut() { cut = true; }     ///< from the next block on something else is heard

private:
    using Frame = std::array<float, 2>;
    void Join(std::span<float> mix);
    float Gain(float peak);

    std::atomic<bool> cut = false;
    std::array<Frame, 882> heard{};  ///< the last 20 ms before the limiter, as a ring
    std::size_t heardAt = 0;
    std::array<Frame, 132> ahead{};
    std::size_t aheadAt = 0;
    float allowed = 1, gain = 1;
    std::size_t held = 0;
};
