#pragma once
#include "game/assets/AssetRequests.h"
#include "game/sound/SEProgress.h"
#include "game/ui/dialogs/MenuGUIDialogBase.h"

namespace engine {
class Image;
class Sprite;
}

namespace game {

class TypedText;

/// The navigator speaks: page after page is typed out, each with its voice. A press shows the rest of the page, the next one
/// leads on. It types on while the game is paused.
class MenuGUINaviMessageDialog : public MenuGUIDialogBase<DialogProgress> {
public:
    using Voice = std::shared_ptr<AssetRequiest<SoundClip>>;

    static std::shared_ptr<DialogProgress> LoadDialog(const std::function<void(MenuGUINaviMessageDialog&)>& initialFunction,
                                                      const std::function<void(DialogProgress&)>& resultFunction = {});

    // For the initializer.
    std::vector<std::string> fieldTexts;                      // the pages
    std::vector<Voice> talkVoices;                            // of the page of the same number; null: none
    void characterName(const std::string& name);
    /// Instead of the template's.
    void characterImage(const Ref<Sprite>& image);

    void fields(Fields& f) override;

protected:
    void OnShowStarted() override;
    void OnShowCompleted() override { isTextScroll = true; }
    void OnCloseStarted() override;
    void UpdateAfter() override;

private:
    void OnClickClose();
    void ResetTextScroll();
    void SetTextFinaly();
    FrameTask PlayTalkVoiceLogic(Voice requiest);

    Ref<TypedText> m_TextField;
    Ref<Image> m_CharacterImage;
    Ref<Label> NaviName;
    Ref<Button> m_CloseButton;                                // next page; after the last one it closes
    Ref<Button> m_NextPageButton;                             // lies over it while a page is typed: shows the rest
    Ref<SceneObject> allDispWords;                            // tells that the page is complete
    float flowingTextSpeed = 0.03f;                           // seconds a letter
    float timeleft = 0;                                       // until the next one
    size_t currentFieldTextIndex = 0;                         // of the page; one more once that is complete
    bool isTextScroll = false;
    TaskHandle currentPlayTalkVoiceLogic;
    SEProgress currentPlayTalkVoiceProgress;
};

} // namespace game
