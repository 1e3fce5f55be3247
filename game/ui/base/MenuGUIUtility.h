#pragma once
#include "engine/device/Device.h"
#include "engine/interface/canvas/Area.h"
#include "engine/values/Format.h"
#include "game/gamedata/Assortement.h"
#include "game/ui/base/SwapSourceType.h"

namespace game {

/// What screens, dialogs and widgets have in common.
class MenuGUIUtility {
public:
    static constexpr int UICameraDepth = 20;
    static constexpr SwapSourceType GenericSwapSourceType = SwapSourceType::CharacterIcon_Empty;

    // --- canvases and places ----------------------------------------------------------------------------------------
    /// The reference picture is 1080 x 1920, on its side 1920 x 1080. A canvas below another object fills it.
    static void SetInitializeIndividual(const Ref<Canvas>& canvas, bool isLandscape = false);
    /// The camera of all menus. It stays for the whole run.
    static Ref<Camera> FindOrCreateUICamera();
    static void RectTransformParentAttach(const Ref<Area>& rectTransform);
    /// The child fills its new parent.
    static void SetParent(const Ref<Area>& child, const Ref<Area>& parent);
    /// `doFollow` covers `based` on the screen, wherever each hangs.
    static void FollowupRectTransform(const Ref<Area>& based, const Ref<Area>& doFollow);
    /// The object becomes as high as its content.
    static void SetScaleTextContentFitter(const Ref<SceneObject>& scaleTextArea);

    // --- colours of frames ------------------------------------------------------------------------------------------
    static SwapSourceType AttributeToSwapSourceType(AttributeType attribute);
    static SwapSourceType RarityToSwapSourceType(int rarity);
    static SwapSourceType GatchaTicketSwapSourceType(TicketType ticketType);

    // --- texts ------------------------------------------------------------------------------------------------------
    /// "{0}" with, if the value changes, the difference {1} in the colour of a gain or a loss.
    static std::string GetFluctuationFormat(double beforeValue, double afterValue);
    static std::string GetFluctuationText(int beforeValue, int afterValue);
    static std::string GetFluctuationText(float beforeValue, float afterValue);
    /// What stands between {0} and {1} turns red if `isEnabled`; the arguments are {2}, {3}, …
    static std::string GetWarningFormat(std::string_view based, bool isEnabled, const std::vector<FormatArgument>& args = {});
    /// Seconds as a time of day, by the word `ETC.timeFormat`.
    static std::string GetFormattedTime(double seconds);
    static std::string GetFormattedTime(double seconds, const std::string& format);

    // --- touches ----------------------------------------------------------------------------------------------------
    static bool RectangleContainsScreenPoint(const Ref<Area>& rectTransform, Vector2 screenPoint);
    struct Press {
        bool isInput = false;                                 // a finger or the mouse is down
        bool isContain = false;                               // and lies in the rectangle
    };
    static Press GetInputResultFromRectTransform(const Ref<Area>& rectTransform);

    // --- language ---------------------------------------------------------------------------------------------------
    /// All texts of the interface change at once, also those on the screen.
    static void SetGUILanguage(SystemLanguage language);
    /// Follows once the words are in place; for whoever keeps texts of its own.
    static Signal<SystemLanguage>& onChangedLanguage();
};

} // namespace game
