#pragma once
#include "game/gamedata/Assortement.h"
#include "game/ui/widgets/fields/SpecifyValueField.h"

namespace engine {
class Label;
}

namespace game {

class ComponentSkinner;

/// How many items of one size are used up for a synthesis.
class MaterialItems : public SpecifyValueField {
public:
    /// `updateSyntheticButton` follows each change by the player.
    void Initialize(PowerUpItemType type, std::function<void()> updateSyntheticButton);
    void SetReduceAndIncreaseButton(GetValue getValue, SetValue setValue, GetValue getMaxValue) override;
    void fields(Fields& f) override;

protected:
    int GetInternalMaxValue(int maxValue) const override;
    void OnClickReduceOrIncreaseButton() override;
    void OnUpdateMaxValue(int maxValue) override;
    void OnUpdateSelectValue(int selectValue, int maxValue) override;

private:
    Ref<Label> title;
    Ref<TextAutoFormat> havingValue, usingValue;
    Ref<ComponentSkinner> isActiveSkin;                       // 0: the player has none
    std::function<void()> m_UpdateSyntheticButton;
};

} // namespace game
