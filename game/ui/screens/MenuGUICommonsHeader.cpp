#include "engine/interface/controls/Slider.h"
#include "engine/interface/text/Label.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/ui/widgets/motion/Tweens.h"
#include "game/ui/widgets/viewers/ComponentSkinner.h"
#include "game/ui/widgets/viewers/TextAutoFormat.h"
#include "game/words/CommonWords.h"

namespace game {

PlayerState* MenuGUICommons::player() const { return status() ? &status()->savedata->playerState : nullptr; }

void MenuGUICommons::RefleshUIStatus(bool isForceFirst) {
    const PlayerState* const shown = player();
    if (!shown) return;
    playerNameLabel->text(shown->name());
    if (isForceFirst) {
        m_CacheCurrency.SetValueOnNoIncrement(shown->Cash());
        m_BillingCurrency.SetValueOnNoIncrement(shown->totalBillingCurrency());
    } else {
        m_CacheCurrency.SetValue(shown->Cash());
        m_BillingCurrency.SetValue(shown->totalBillingCurrency());
    }
    levelLabel->text(ToText(shown->level()));
    expLabel->text(ToText(shown->exp()));
    expGauge->Range(0, float(shown->maxExp()));
    expGauge->value(float(shown->exp()));
    m_MaxLevelView->SetSkins(shown->isMaxLevel() ? 1 : 0);
    RefleshStaminaStatus();
}

void MenuGUICommons::RefleshStaminaStatus() {
    const PlayerState* const shown = player();
    if (!shown) return;
    m_StaminaValue->SetValue(0, shown->Stamina());
    m_StaminaValue->SetValue(1, shown->maxStamina());
    staminaGauge->Range(0, float(shown->maxStamina()));
    staminaGauge->value(float(std::min(shown->Stamina(), shown->maxStamina())));
    m_MaxStaminaView->SetSkins(shown->isOverStamina() ? 1 : 0);
}

void MenuGUICommons::ShowRecoveryTime() {
    const PlayerState* const shown = player();
    const bool isRecovering = shown && !shown->isMaxStamina();
    staminaTimeRecovery->object().SetActive(isRecovering);
    if (!isRecovering) return;
    const double left = std::max(0.f, shown->GetRemaingStaminaRecoverySeconds());
    staminaTimeRecovery->text(MenuGUIUtility::GetFormattedTime(left, CommonWord.ETC.timeNoMillisecondsFormat));
}

void MenuGUICommons::ValueIncrementField::SetValue(int value) {
    if (!m_Increment) return SetValueOnNoIncrement(value);
    if (m_Increment->to == value) return;
    m_Increment->from = m_Increment->value();
    m_Increment->to = value;
    m_Increment->ResetToBeginning();
    m_Increment->PlayForward();
}

void MenuGUICommons::ValueIncrementField::SetValueOnNoIncrement(int value) {
    if (m_Increment) {
        m_Increment->to = value;
        m_Increment->SetCurrentValueToEnd();
    } else if (m_Value) {
        m_Value->text(ToText(value));
    }
}

void MenuGUICommons::ValueIncrementField::fields(Fields& f) { f("m_Value", m_Value)("m_Increment", m_Increment); }

} // namespace game
