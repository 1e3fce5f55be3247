#include "game/ui/base/MenuGUIUtility.h"
#include "engine/input/Input.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/layout/FitToContent.h"
#include "game/foundation/CameraLayerDatabase.h"
#include "game/words/CommonWords.h"

namespace game {

static constexpr const char* uiCameraName = "MenuGUICamera";
static PerRun<Ref<Camera>> uiCameraInstance;

// --- canvases and places --------------------------------------------------------------------------------------------

void MenuGUIUtility::SetInitializeIndividual(const Ref<Canvas>& canvas, bool isLandscape) {
    canvas->planeDistance(100);
    canvas->referenceSize(isLandscape ? Vector2(1920, 1080) : Vector2(1080, 1920));
    const Ref<Area> area = canvas->Get<Area>();
    if (area && area->parentArea()) RectTransformParentAttach(area);
}

static Ref<Camera> NewUICamera() {
    const auto camera = NewObject(uiCameraName)->Add<Camera>();
    camera->clear = Camera::Clear::Depth;
    camera->layers = CameraLayerDatabase::GetLayerMask(CameraLayerMode::UI);
    camera->orthographic = true;
    camera->orthographicSize = 5;
    camera->near = -500;
    camera->far = 500;
    camera->depth = MenuGUIUtility::UICameraDepth;
    return camera;
}

Ref<Camera> MenuGUIUtility::FindOrCreateUICamera() {
    if (!*uiCameraInstance) {
        const auto found = FindObject(uiCameraName);
        *uiCameraInstance = found ? found->Get<Camera>() : nullptr;
        if (!*uiCameraInstance) *uiCameraInstance = NewUICamera();
        KeepAcrossScenes(&(*uiCameraInstance)->object());
    }
    return *uiCameraInstance;
}

void MenuGUIUtility::RectTransformParentAttach(const Ref<Area>& rectTransform) { rectTransform->Fill(); }

void MenuGUIUtility::SetParent(const Ref<Area>& child, const Ref<Area>& parent) {
    child->object().SetParent(&parent->object(), Keep::Local);
    RectTransformParentAttach(child);
}

void MenuGUIUtility::FollowupRectTransform(const Ref<Area>& based, const Ref<Area>& doFollow) {
    const SceneObject& source = based->object();
    SceneObject& target = doFollow->object();
    doFollow->anchorMin({0, 1});
    doFollow->anchorMax({0, 1});
    doFollow->pivot(based->pivot());
    doFollow->size(based->size());
    const auto parent = target.parent();
    target.scale(source.worldScale() / (parent ? parent->worldScale() : Vector3(1)));
    target.worldRotation(source.worldRotation());
    target.worldPosition(source.worldPosition());
}

void MenuGUIUtility::SetScaleTextContentFitter(const Ref<SceneObject>& scaleTextArea) {
    auto fitter = scaleTextArea->Get<FitToContent>();
    if (!fitter) fitter = scaleTextArea->Add<FitToContent>();
    fitter->height(Fit::Preferred);
}

// --- colours of frames ----------------------------------------------------------------------------------------------

SwapSourceType MenuGUIUtility::AttributeToSwapSourceType(AttributeType attribute) {
    switch (attribute) {
    case AttributeType::Red: return SwapSourceType::CharacterIcon_Red;
    case AttributeType::Yellow: return SwapSourceType::CharacterIcon_Yellow;
    case AttributeType::Green: return SwapSourceType::CharacterIcon_Green;
    case AttributeType::White: return SwapSourceType::CharacterIcon_White;
    default: return SwapSourceType::CharacterIcon_Blue;
    }
}

SwapSourceType MenuGUIUtility::RarityToSwapSourceType(int rarity) {
    return rarity >= 2 && rarity <= 5 ? SwapSourceType(rarity - 1) : SwapSourceType::PartsIcon_Rarity1;
}

SwapSourceType MenuGUIUtility::GatchaTicketSwapSourceType(TicketType ticketType) {
    switch (ticketType) {
    case TicketType::RarityOver4: return SwapSourceType::PartsIcon_Rarity4;
    case TicketType::RarityOver5: return SwapSourceType::PartsIcon_Rarity5;
    default: return GenericSwapSourceType;
    }
}

// --- texts ----------------------------------------------------------------------------------------------------------

std::string MenuGUIUtility::GetFluctuationFormat(double beforeValue, double afterValue) {
    if (beforeValue < afterValue) return "{0}  <color=#61acfc>(+{1})</color>";
    if (beforeValue > afterValue) return "{0}  <color=#ff004e>(-{1})</color>";
    return "{0}";
}

std::string MenuGUIUtility::GetFluctuationText(int beforeValue, int afterValue) {
    return Format(GetFluctuationFormat(beforeValue, afterValue), beforeValue, std::abs(int64_t(afterValue) - beforeValue));
}

std::string MenuGUIUtility::GetFluctuationText(float beforeValue, float afterValue) {
    return Format(GetFluctuationFormat(beforeValue, afterValue), beforeValue, std::abs(afterValue - beforeValue));
}

std::string MenuGUIUtility::GetWarningFormat(std::string_view based, bool isEnabled, const std::vector<FormatArgument>& args) {
    std::vector<FormatArgument> all{isEnabled ? "<color=#ff004e>" : "", isEnabled ? "</color>" : ""};
    all.insert(all.end(), args.begin(), args.end());
    return FormatList(based, all);
}

std::string MenuGUIUtility::GetFormattedTime(double seconds) { return GetFormattedTime(seconds, CommonWord.ETC.timeFormat); }

std::string MenuGUIUtility::GetFormattedTime(double seconds, const std::string& format) {
    return (DateTime() + Duration::Seconds(seconds)).Text(format);
}

// --- touches --------------------------------------------------------------------------------------------------------

bool MenuGUIUtility::RectangleContainsScreenPoint(const Ref<Area>& rectTransform, Vector2 screenPoint) {
    return rectTransform && rectTransform->ContainsScreenPoint(screenPoint, FindOrCreateUICamera());
}

MenuGUIUtility::Press MenuGUIUtility::GetInputResultFromRectTransform(const Ref<Area>& rectTransform) {
    const InputService& input = Input();
    if (input.multiTouch() && !input.touches().empty()) {
        const auto lies = [&](const Touch& touch) { return RectangleContainsScreenPoint(rectTransform, touch.position); };
        return {true, std::any_of(input.touches().begin(), input.touches().end(), lies)};
    }
    if (!input.pointerHeld()) return {};
    return {true, RectangleContainsScreenPoint(rectTransform, input.pointer())};
}

} // namespace game
