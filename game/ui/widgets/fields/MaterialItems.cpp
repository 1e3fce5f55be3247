/*
 * Gives the count field of its base class a title, the number held, the number in use and a skin.
 * The base class handles the buttons and the stepping and calls the hooks overridden here, which
 * narrow the limit, write the texts and report a step to the callback from Initialize. The numbers
 * first appear when the base's InitializeReduceAndIncreaseButton is called.
 */
#include "game/ui/widgets/fields/MaterialItems.h"
#include "engine/interface/text/Label.h"
#include "game/gamedata/ConfigDatas.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "game/words/AgentWords.h"

namespace game {

void MaterialItems::Initialize(PowerUpItemType type, std::function<void()> updateSyntheticButton) {
    if (title) title->text(Assortement::GetName(Assortement::ToRewardType(type)));
    m_UpdateSyntheticButton = std::move(updateSyntheticButton);
}

void MaterialItems::SetReduceAndIncreaseButton(GetValue getValue, SetValue setValue, GetValue getMaxValue) {
    if (havingValue) havingValue->format(AgentWord.Synthetics_SourceViewCommon.syntheticSourceViewMaterialItemCount);
    if (usingValue) usingValue->format(AgentWord.Synthetics_SourceViewCommon.syntheticSourceViewMaterialItemFormat);
    SpecifyValueField::SetReduceAndIncreaseButton(std::move(getValue), std::move(setValue), std::move(getMaxValue));
}

// Limits what can be chosen, not what is shown as held: if the setting were 100, 250 held items
// would still read 250 but stop at 100.
int MaterialItems::GetInternalMaxValue(int maxValue) const { return std::min(maxValue, ConfigDatas::syntheticMaxSelectingItemCount); }

void MaterialItems::OnClickReduceOrIncreaseButton() {
    if (m_UpdateSyntheticButton) m_UpdateSyntheticButton();
}

// Gets the number before GetInternalMaxValue narrows it. The base calls it on initializing only,
// not after a step.
void MaterialItems::OnUpdateMaxValue(int maxValue) {
    if (havingValue) havingValue->TrySetValue(maxValue);
    if (isActiveSkin) isActiveSkin->SetSkins(maxValue > 0 ? 1 : 0);
}

// Replaces the base's version, so m_ValueField is not written for this class.
void MaterialItems::OnUpdateSelectValue(int selectValue, int) {
    if (usingValue) usingValue->TrySetValue(selectValue);
}

void MaterialItems::fields(Fields& f) {
    SpecifyValueField::fields(f);
    f("title", title)("havingValue", havingValue)("usingValue", usingValue)("isActiveSkin", isActiveSkin);
}

} // namespace game
