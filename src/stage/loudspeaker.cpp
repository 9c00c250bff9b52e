#include "stage/loudspeaker.h"

#include <algorithm>
#include <cmath>

/// The last moment goes on backwards while it fades: so there is no jump, whatever was heard.
void Loudspeaker::Join(std::span<float> mix) {
    const std::size_t frames = std::min(mix.size() / 2, heard.size());
    for (std::size_t i = 0; i < frames; ++i) {
        const Frame& old = heard[(heardAt + heard.size() - 1 - i) % heard.size()];
        const float share = static_cast<float>(i) / static_cast<float>(frames);
        for (std::size_t side = 0; side < 2; ++side) mix[2 * i + side] = mix[2 * i + side] * share + old[side] * (1 - share);
    }
}

/// Falls before the peak comes, and rises slowly once it has passed.
float Loudspeaker::Gain(float peak) {
    constexpr float loudest = 0.95F, fall = 0.04F, rise = 0.0004F;
    const float needed = peak > loudest ? loudest / peak : 1;
    if (needed <= allowed) allowed = needed, held = ahead.size();
    else if (held > 0) --held;
    else allowed += rise * (1 - allowed);
    return gain += (allowed < gain ? fall : 1) * (allowed - gain);
}

void Loudspeaker::Pass(std::span<float> mix) {
    if (cut.exchange(false)) Join(mix);
    for (std::size_t i = 0; i + 1 < mix.size(); i += 2) {
        const Frame now{mix[i], mix[i + 1]};
        heard[heardAt] = now;
        heardAt = (heardAt + 1) % heard.size();
        const float level = Gain(std::max(std::abs(now[0]), std::abs(now[1])));
        for (std::size_t side = 0; side < 2; ++side) mix[i + side] = std::clamp(ahead[aheadAt][side] * level, -1.0F, 1.0F);
        ahead[aheadAt] = now;
        aheadAt = (aheadAt + 1) % ahead.size();
    }
}
