#include "game/ui/dialogs/MenuGUINaviMessageDialog.h"
#include "engine/animation/Animator.h"
#include "engine/core/Clock.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/text/Label.h"
#include "game/sound/PresetAudio.h"
#include "game/sound/SoundManager.h"
#include "game/ui/dialogs/TypedText.h"

namespace game {

std::shared_ptr<DialogProgress> MenuGUINaviMessageDialog::LoadDialog(const std::function<void(MenuGUINaviMessageDialog&)>& initialFunction,
                                                                     const std::function<void(DialogProgress&)>& resultFunction) {
    return MenuGUIDialogBase::LoadDialog<MenuGUINaviMessageDialog>("Dialog_Navi", initialFunction, resultFunction);
}

void MenuGUINaviMessageDialog::characterName(const std::string& name) { NaviName->text(name); }
void MenuGUINaviMessageDialog::characterImage(const Ref<Sprite>& image) { m_CharacterImage->sprite(image); }

// --- pages ----------------------------------------------------------------------------------------------------------

void MenuGUINaviMessageDialog::OnShowStarted() {
    m_CloseButton->onClick.Add(this, [this] { OnClickClose(); });
    m_NextPageButton->onClick.Add(this, [this] { SetTextFinaly(); });
    ResetTextScroll();
}

void MenuGUINaviMessageDialog::OnClickClose() {
    PresetAudio::PlayPositiveSE();
    if (currentFieldTextIndex >= fieldTexts.size()) return Close();
    ResetTextScroll();
    isTextScroll = true;
}

void MenuGUINaviMessageDialog::ResetTextScroll() {
    const bool hasPage = currentFieldTextIndex < fieldTexts.size();
    timeleft = 0;
    m_TextField->Get<Label>()->text(hasPage ? fieldTexts[currentFieldTextIndex] : "");
    m_TextField->shown(0);
    m_NextPageButton->object().SetActive(true);
    allDispWords->SetActive(false);
    if (!hasPage || currentFieldTextIndex >= talkVoices.size()) return;
    currentPlayTalkVoiceLogic.Stop();
    if (const Voice& voice = talkVoices[currentFieldTextIndex]) currentPlayTalkVoiceLogic = Start(PlayTalkVoiceLogic(voice));
}

void MenuGUINaviMessageDialog::UpdateAfter() {
    if (!isTextScroll) return;
    timeleft -= Time().realFrame();
    if (timeleft > 0) return;
    timeleft = flowingTextSpeed;
    if (m_TextField->shown() >= m_TextField->length()) SetTextFinaly();
    else m_TextField->shown(m_TextField->shown() + 1);
}

void MenuGUINaviMessageDialog::SetTextFinaly() {
    m_TextField->shown(m_TextField->length());
    m_NextPageButton->object().SetActive(false);
    allDispWords->SetActive(true);
    animator()->SetTrigger("MoveArrow");
    ++currentFieldTextIndex;
    isTextScroll = false;
}

// --- voices ---------------------------------------------------------------------------------------------------------

/// One that cannot be loaded leaves the last one speaking.
FrameTask MenuGUINaviMessageDialog::PlayTalkVoiceLogic(Voice requiest) {
    co_await Finished(requiest);
    if (!requiest->asset()) co_return;
    currentPlayTalkVoiceProgress.StopSE();
    currentPlayTalkVoiceProgress = SoundManager::PlaySE(requiest->asset());
}

void MenuGUINaviMessageDialog::OnCloseStarted() {
    currentPlayTalkVoiceLogic.Stop();
    currentPlayTalkVoiceProgress.StopSE();
}

void MenuGUINaviMessageDialog::fields(Fields& f) {
    MenuGUIDialogBase::fields(f);
    f("m_TextField", m_TextField)("m_CharacterImage", m_CharacterImage)("NaviName", NaviName);
    f("m_CloseButton", m_CloseButton)("m_NextPageButton", m_NextPageButton)("allDispWords", allDispWords);
    f("flowingTextSpeed", flowingTextSpeed);
}

} // namespace game
