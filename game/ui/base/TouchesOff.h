#pragma once
#include "game/ui/base/MenuGUIBehaviour.h"

namespace game {

/// Keeps touches and the back key off these layers of the interface as long as it lives, but not off what covers them.
class TouchesOff {
public:
    TouchesOff(std::initializer_list<Ref<MenuGUIBehaviour>> layers) : m_Layers(layers) { Set(false); }
    ~TouchesOff() { Set(true); }
    TouchesOff(const TouchesOff&) = delete;

private:
    void Set(bool isOn) const {
        for (const auto& layer : m_Layers)
            if (layer) layer->graphicRaycasterEnabled(isOn);
    }

    std::vector<Ref<MenuGUIBehaviour>> m_Layers;
};

} // namespace game
