#pragma once
#include "game/gamedata/DriveParameters.h"
#include "game/ui/widgets/IconViewerBase.h"

namespace game {

class IMasterDriveParameters;
class TextAutoFormat;

/// The icon of something that gains levels. An owned one also shows how often it was merged, whether it is new and locked.
class ParameterIconViewerBase : public IconViewerBase {
public:
    void SetEmpty() override;
    void fields(Fields& f) override;

protected:
    struct Growth {
        DriveParameters parameters;
        int level = 0;                                        // 0: nobody owns it
        int plusValue = 0;
        bool isNew = false, isLock = false;
    };
    template <class State> static Growth Of(const State& state) {
        return {state.GetDriveParameters(true), state.level(), state.plusValue(), state.isNew(), state.isLock()};
    }
    /// Without an owner: at its first level.
    static Growth OfRow(const IMasterDriveParameters& row);

    void Show(const Face& face, const Growth& growth, ViewState viewState);
    std::string SetParameterViewStateDefault(ViewState viewState) const override;

private:
    void ShowMarks();

    Ref<TextAutoFormat> m_PlusValue;
    Ref<SceneObject> m_IsNew, m_Locking;
    Growth m_Growth;
};

} // namespace game
