#pragma once
#include "engine/picture/things/Sprite.h"
#include "game/presentation/cutscenes/GachaCutsceneBase.h"

namespace engine {
class Image;
class Label;
}

namespace game {

class ExteriorCustomState;
class SetParts;
class TextAutoFormat;

/// A drawn agent.
struct AgentGachaParameter {
    Ref<Sprite> agentImage;                                   // the full picture; loaded by the screen
    std::string agentName;
    int agentRarity = 1;
    bool isSynthesisAgent = false;                            // it was merged into one that the player had
    int beforePlusValue = 0, afterPlusValue = 0;              // then: how often that one had been merged

    int rarity() const { return agentRarity; }
};

/// A stranger's car stands in the dark. It starts, looks at the player, and out of its light comes who drives it.
class AgentGachaCutscene : public GachaCutsceneBase<AgentGachaParameter> {
public:
    using AgentParameter = AgentGachaParameter;

    void OnLateUpdate() override;
    void fields(Fields& f) override;

protected:
    FrameTask CutsceneInitializeInternal() override;
    void InitializeOneItem(int index) override;

private:
    /// The car of all agents of one rarity.
    struct AgentRideCar {
        std::string carId;
        std::string customizeData;                            // what of its `ExteriorCustomState` is set, in JSON
        Ref<CarManager> cachedCarManager;
        Ref<SoundClip> cachedEngineClip;
        ExteriorCustomState look() const;
        void fields(Fields& f);
    };
    FrameTask BuildCar(int rarity);

    Ref<SoundSource> _engineAudio;
    std::vector<Ref<Image>> _agentImageSlot;
    Ref<Label> _agentNameSlot;
    Ref<SceneObject> m_PlusValueRoot;
    Ref<TextAutoFormat> m_BeforePlusValue, m_AfterPlusValue;
    Ref<SetParts> _setParts;
    Ref<SceneObject> _carRoot;
    Ref<AnimationCarController> _animationCarController;
    Ref<CarEffectPosititioning> _positioning;
    Ref<CarEffectController> _carEffectController;
    std::array<AgentRideCar, maxRarity> _rarityCarPattern;
    bool isStartingEngine = false, onNightLight = false;      // moved by the clips
    bool m_IsHeard = false;                                   // the engine
    Ref<CarManager> m_Car;
};

} // namespace game
