#include "game/ui/screens/MenuGUI_LoadingScreen.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/canvas/CanvasGroup.h"
#include "engine/interface/canvas/Image.h"
#include "engine/interface/controls/EventSystem.h"
#include "engine/interface/text/Label.h"
#include "game/gamedata/AssetListManager.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/master/Rows.h"
#include "game/ui/widgets/images/MenuGUIConstDatas.h"
#include "game/ui/widgets/motion/Tweens.h"

namespace game {

void MenuGUI_LoadingScreen::OnCreated() {
    GameUIBehaviour::OnCreated();
    if (tipsImage) tipsImage->overrideSprite(MenuGUIConstDatas::clear());
    alphaTween->onFinished.Add(this, [this] { OnFaded(); });
}

void MenuGUI_LoadingScreen::Play() {
    isCompletedTween = false;
    if (raycaster) raycaster->enabled(true);
    alphaTween->PlayForward();
    if (tipsImage) tipsImage->overrideSprite(MenuGUIConstDatas::clear());
    if (tipsImageTween) tipsImageTween->ResetToBeginning();
}

bool MenuGUI_LoadingScreen::isPlaying() const {
    const float alpha = alphaTween->value();
    return alpha > 0 && alpha < 1;
}

bool MenuGUI_LoadingScreen::isCovering() const { return alphaTween->value() >= 1; }

void MenuGUI_LoadingScreen::End() {
    isCompletedTween = true;
    alphaTween->PlayReverse();
    tipsImageLoading.Stop();                                  // what has not come by now stays away
    if (tipsImageTween) tipsImageTween->enabled(false);
}

void MenuGUI_LoadingScreen::OnFaded() {
    if (!isCompletedTween) return;
    isCompletedTween = false;
    if (EndFunction) EndFunction();
}

void MenuGUI_LoadingScreen::OnLateUpdate() {
    const bool isSeen = canvasGroup && canvasGroup->alpha > 0;
    if (raycaster && canvasGroup) raycaster->enabled(isSeen);
    if (const auto canvas = Get<Canvas>(); canvas && canvasGroup) canvas->enabled(isSeen);          // its lights run on
}

// --- something to read ----------------------------------------------------------------------------------------------

void MenuGUI_LoadingScreen::SetTips(TipsType tips) {
    for (size_t look = 0; look < tipsObjects.size(); ++look)
        if (tipsObjects[look]) tipsObjects[look]->SetActive(look == size_t(tips));
    if (tips == TipsType::Default) return;
    if (tipsText) DrawTip();
    if (tipsImage) DrawAgent();
}

/// Not the one of the last time, as long as there are others.
template <class Store> static auto DrawAnother(const Store& store, int& previous) {
    const auto last = store.Exist(previous) ? store[previous] : nullptr;
    const auto row = store.GetRandom([&](const auto& candidate) { return candidate == last; });
    if (row) previous = store.IndexOf(row->id());
    return row;
}

void MenuGUI_LoadingScreen::DrawTip() {
    if (const auto tip = DrawAnother(MasterDataManager::tips(), previousTips)) tipsText->text(tip->description());
}

void MenuGUI_LoadingScreen::DrawAgent() {
    tipsImageLoading.Stop();
    const auto agent = DrawAnother(MasterDataManager::agents(), previousAgent);
    if (!agent) return;
    tipsImageId = agent->overrallImageId();
    tipsImageLoading = Start(LoadTipsImage(tipsImageId));
}

void MenuGUI_LoadingScreen::ReleaseOtherAgents() { AssetListManager::agentOverrallImage->UnloadCache({tipsImageId}); }

FrameTask MenuGUI_LoadingScreen::LoadTipsImage(std::string id) {
    const double showsAt = Time().sinceStart() + patience;
    co_await NextFrame();                                     // `Play` empties the picture first
    const auto picture = AssetListManager::agentOverrallImage->GetDataAsync(id);
    co_await Finished(picture);
    if (picture->asset()) tipsImage->overrideSprite(picture->asset());
    co_await Until([showsAt] { return Time().sinceStart() >= showsAt; });
    if (tipsImageTween) tipsImageTween->PlayForward();
}

void MenuGUI_LoadingScreen::fields(Fields& f) {
    GameUIBehaviour::fields(f);
    f("alphaTween", alphaTween)("tipsImageTween", tipsImageTween)("tipsObjects", tipsObjects)("tipsImage", tipsImage);
    f("tipsText", tipsText)("raycaster", raycaster)("canvasGroup", canvasGroup);
}

} // namespace game
