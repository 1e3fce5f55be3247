#include "tools/sounds/Effect.h"
#include "engine/data/TemplateReader.h"
#include <algorithm>

namespace sounds {

void Layer::fields(engine::Fields& f) {
    f("at", at)("tone", tone)("pitch", pitch)("ratio", ratio)("depth", depth)("pattern", pattern)("mode", modes);
    f("attack", attack)("hold", hold)("decay", decay)("swell", swell)("flutter", flutter)("flutterDepth", flutterDepth);
    f("pass", pass)("cutoff", cutoff)("resonance", resonance)("drive", drive)("level", level)("pan", pan)("room", room);
    f("repeat", repeat)("every", every)("faster", faster)("rise", rise)("fade", fade)("scatter", scatter);
}

float Layer::Seconds() const {
    float ringing = 0;
    for (const Mode& mode : modes) ringing = std::max(ringing, mode.decay);
    return attack + hold + std::max(decay, ringing);
}

void Effect::fields(engine::Fields& f) {
    f("layer", layers)("loop", loop)("roomSeconds", roomSeconds)("roomSize", roomSize)("loudness", loudness);
}

Effect ReadEffect(const std::string& text, const std::string& file) {
    Effect effect;
    engine::ReadRecord({text, file}, engine::FieldValue::Of(effect));
    for (Layer& layer : effect.layers)
        if (layer.pattern.empty()) layer.pattern = {1};
    return effect;
}

} // namespace sounds
