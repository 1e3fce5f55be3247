#pragma once
#include "game/foundation/Game.h"

namespace engine {
class Image;
}

namespace game {

/// A ring that is cut into slices one after the other. Its images are filled radially; each slice is seen through a mask that it
/// turns to its place:
///
///     <RadialSlicer m_MinDegree="-120" m_MaxDegree="120" m_Amounts="0.6 0.8">
///         <m_RadialSets m_RadialMaskImage="@Good"/> <m_RadialSets m_RadialMaskImage="@Perfect"/>
///     </RadialSlicer>
class RadialSlicer : public Component {
public:
    /// Where slice `index` ends, 0..1 of the arc. `isAutoClamp` keeps it between its neighbours.
    void SetAmount(int index, float value, bool isAutoClamp);
    void SetAmounts(const std::vector<float>& amounts);
    /// How large a slice is, 0..1 of the arc.
    float GetOneAmount(int index) const;
    void RefleshGraphics();

    void OnEnabled() override { RefleshGraphics(); }
    void fields(Fields& f) override;

private:
    struct RadialImage {
        float m_RadialFillDegree = 0;                         // that stay empty
        bool m_Invert = false;                                // begins on the other side
        Ref<Image> m_RadialFillImage;
        void fields(Fields& f);
    };
    struct RadialImageSet : RadialImage {
        float m_RadialMaskDegree = 0;
        Ref<Image> m_RadialMaskImage;
        void fields(Fields& f);
    };
    void ClampAmount(size_t index);

    float m_MinDegree = 0, m_MaxDegree = 360;                 // the arc, against the clock from the top
    float m_DegreeOffset = 0;
    RadialImage m_RadialFrontMask;
    std::vector<float> m_Amounts = std::vector<float>(3);
    std::vector<RadialImageSet> m_RadialSets;
};

} // namespace game
