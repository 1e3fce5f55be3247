#pragma once
#include "engine/core/Component.h"
#include "engine/interface/canvas/FieldWatch.h"

namespace engine {

enum class Fit { Free, Least, Preferred };
constexpr std::array<std::string_view, 3> EnumWords(Fit) { return {"free", "least", "preferred"}; }

/// Makes its object as large as the components on it ask for. It rests while a layout of the parent places the object.
class FitToContent final : public Component {
public:
    void height(Fit value);

    void fields(Fields& f) override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnAnimationApplied() override;

    /// Part of a layout.
    void Apply(int axis) const;

private:
    void Mark();
    std::array<Fit, 2> m_Fit = {Fit::Free, Fit::Free};
    FieldWatch m_Watch;
};

} // namespace engine
