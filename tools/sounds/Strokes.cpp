#include "tools/sounds/Strokes.h"
#include <algorithm>

namespace sounds {

/// How strokes are taken. The stroke lies in the middle, where the game leaves it loudest.
struct Take {
    float revs;                                               // compared with the loop's
    int apart;                                                // only each n-th cylinder fires, so that one hears it alone
    double seconds;                                           // of one stroke; longer ones pile up at high speed
};
static constexpr Take slow{0.36f, 7, 0.072}, fast{1.3f, 9, 0.026};

static std::vector<Wave> StrokesAt(Effect engine, const Take& take) {
    const size_t count = engine.layers.at(0).pattern.size();
    const double pace = take.apart / double(engine.layers[0].pitch.At(0) * take.revs);    // seconds from one to the next
    for (Layer& layer : engine.layers) {
        std::vector<float> pattern(layer.pattern.size() * size_t(take.apart));
        for (size_t i = 0; i < layer.pattern.size(); ++i) pattern[i * size_t(take.apart)] = layer.pattern[i];
        layer.pattern = pattern;
        layer.scatter = 0;
    }
    const Wave wave = Play(engine, take.revs);
    std::vector<Wave> strokes;
    for (size_t i = 1; i <= count; ++i) {                     // the first one has too little before it
        const size_t begin = FramesOf(double(i) * pace - take.seconds * 0.45),
                     end = std::min(begin + FramesOf(take.seconds), wave.frames());
        Wave& stroke = strokes.emplace_back();
        stroke.left.assign(wave.left.begin() + ptrdiff_t(begin), wave.left.begin() + ptrdiff_t(end));
        stroke.right = stroke.left;
    }
    return strokes;
}

Strokes StrokesOf(const Effect& engine) { return {StrokesAt(engine, slow), StrokesAt(engine, fast)}; }

} // namespace sounds
