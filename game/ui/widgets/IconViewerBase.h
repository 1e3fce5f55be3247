#pragma once
#include "game/ui/widgets/AsyncIconViewerBase.h"
#include "game/ui/widgets/SwapSourceType.h"

namespace engine {
class Label;
}

namespace game {

class RGBSwapImage;
class SceneObjectSlider;

/// The icon of an agent or a part. The strip below the picture shows its rarity or one other thing.
class IconViewerBase : public AsyncIconViewerBase {
public:
    enum class ViewState { Rarity, Name, Level, TopSpeed, Acceleration, Grip, Recovery };

    /// An empty place.
    virtual void SetEmpty();

    void fields(Fields& f) override;

protected:
    struct Face {
        SpriteRequiest thumbnail;
        SwapSourceType frame = SwapSourceType::CharacterIcon_NonSelect;
        int rarity = 0;
        std::string name;
    };
    void Show(const Face& face, ViewState viewState);
    /// What the strip shows for the states after `Name`.
    virtual std::string SetParameterViewStateDefault(ViewState) const { return {}; }

private:
    Ref<SceneObjectSlider> m_RarityGauge;
    Ref<Label> m_Parameter;
    Ref<RGBSwapImage> m_Frame;
};

} // namespace game
