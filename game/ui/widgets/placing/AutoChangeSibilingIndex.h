#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Animator;
}

namespace game {

/// Puts objects that overlap into another order as an animator's parameter says: cards that pass each other.
class AutoChangeSibilingIndex : public Component {
public:
    void Apply();

    void OnEnabled() override { Apply(); }
    void OnDisabled() override { m_Applied = -1; }
    void OnLateUpdate() override { Apply(); }
    void fields(Fields& f) override;

private:
    struct SibilingIndexPattern {
        std::vector<Ref<SceneObject>> m_Transforms;           // the lowest first
        void fields(Fields& f);
    };
    Ref<Animator> m_Animator;
    std::string m_SibilingStatePatameter;                     // a whole number; counts on beyond the patterns
    std::vector<SibilingIndexPattern> m_Patterns;
    int m_Applied = -1;
};

} // namespace game
