#pragma once
#include "game/ui/base/MenuGUIBehaviour.h"

namespace engine {
class Label;
class Slider;
}

namespace game {

class TextAutoFormat;

/// Asks the server for its content, brings the device up to date, loads the master data and goes on to the title. With nothing to
/// download, the player sees none of it: the loading screen stays until the title.
class MenuGUIDownloadAssets : public MenuGUIBehaviour {
public:
    static constexpr double patience = 2;                     // real seconds that may pass without a word
    /// A frame begins one file at most, and this screen is quickly drawn.
    static constexpr int frameRate = 120;

    struct ProgressBarField {
        Ref<Slider> m_Bar;
        Ref<Label> m_ProgressText;

        void SetProgress(float percentage) const;             // 0..1
        void fields(Fields& f);
    };

    /// Once there is something to see.
    bool isLoadCompleted() const override;

    void OnStart() override;
    void OnDestroyed() override;
    void OnShowScreenCompleted() override;
    void OnPause(bool paused) override;
    void OnQuit() override;
    void fields(Fields& f) override;

private:
    FrameTask DownloadLogic();
    /// Ends when the server has let the game in.
    FrameTask StartSession(std::string& assetAdress);
    FrameTask DownloadAssets(std::string assetAdress);
    FrameTask LoadMasters();
    FrameTask EndDownloadLogic();
    /// Says it in one language after the other, without end.
    FrameTask LoadingWordChange(std::vector<std::string> word);

    void SetDownloadGauge(const std::string& header);
    void SetDownloadGaugeCount(int count, int max);

    ProgressBarField m_Progress;
    Ref<TextAutoFormat> nowDownLoading_txt;                   // {0} what happens, {1} how many files
    Ref<Label> wifiConnection;
    int preCount = -1, preMax = -1;                           // as shown
    std::optional<double> m_Began;                            // by the wall's clock: on a busy machine, others nearly stand still
    bool m_IsSeen = false;
};

} // namespace game
