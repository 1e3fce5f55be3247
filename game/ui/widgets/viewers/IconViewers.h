#pragma once
#include "game/assets/AssetRequests.h"
#include "game/gamedata/DriveParameters.h"
#include "game/ui/base/SwapSourceType.h"

namespace engine {
class Image;
class Label;
class Sprite;
}

namespace game {

class AgentMaster;
class AgentState;
class BehaviourCoroutine;
class ExteriorPartsMaster;
class ExteriorPartsState;
class FixedRewardData;
class IMasterDriveParameters;
class PerformancePartsMaster;
class PerformancePartsState;
class RGBSwapImage;
class SceneObjectSlider;
class TextAutoFormat;

/// An icon whose picture may still be on its way. Until it is there, the place stays empty.
class AsyncIconViewerBase : public Component {
public:
    using SpriteRequiest = std::shared_ptr<AssetRequiest<Sprite>>;

    /// None empties it. The one that is shown already is not loaded again.
    void SetThumbnailAsync(const SpriteRequiest& requiest);

    void fields(Fields& f) override;

private:
    static FrameTask Load(Ref<AsyncIconViewerBase> viewer);
    void SetThumbnail(const Ref<Sprite>& sprite);

    Ref<Image> m_Thumbnail;
    Ref<BehaviourCoroutine> currentBehaviourCoroutine;        // waits for the picture, also while the icon is hidden
    SpriteRequiest asyncLoad;
};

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

/// The icon of an agent, in a frame of its attribute's colour.
class CharacterIconViewer : public ParameterIconViewerBase {
public:
    // None shows an empty place.
    void SetView(const std::shared_ptr<AgentState>& state, ViewState viewState);
    void SetView(const Ref<AgentMaster>& master, ViewState viewState);

private:
    static Face FaceOf(const AgentMaster& master);
};

/// The icon of a performance part, in a frame of its rarity's colour.
class PartsIconViewer : public ParameterIconViewerBase {
public:
    // None shows an empty place.
    void SetView(const std::shared_ptr<PerformancePartsState>& state, ViewState viewState);
    void SetView(const Ref<PerformancePartsMaster>& master, ViewState viewState);

private:
    static Face FaceOf(const PerformancePartsMaster& master);
};

/// The icon of an exterior part, in a frame of its rarity's colour.
class ExteriorIconViewer : public IconViewerBase {
public:
    // None shows an empty place.
    void SetView(const std::shared_ptr<ExteriorPartsState>& state, ViewState viewState);
    void SetView(const Ref<ExteriorPartsMaster>& master, ViewState viewState);
};

/// The icon of anything: rewards, presents, items.
class GenericIconViewer : public AsyncIconViewerBase {
public:
    /// Its picture in its frame.
    void SetReward(const FixedRewardData& reward);
    void SetFrame(SwapSourceType frameType);
    void fields(Fields& f) override;

private:
    Ref<RGBSwapImage> m_Frame;
};

} // namespace game
