#include "game/menus/home/MenuGUI_Menu_MenuList_Profile.h"
#include "engine/interface/controls/Button.h"
#include "engine/interface/controls/InputField.h"
#include "engine/values/Format.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/menus/agent/MenuGUI_Menu_Agent_Detail.h"
#include "game/sound/PresetAudio.h"
#include "game/ui/screens/MenuGUICommons.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include "game/ui/widgets/viewers/IconViewers.h"

namespace game {

FrameTask MenuGUI_Menu_MenuList_Profile::Initialize(bool isStart, bool) {
    if (isStart) {
        m_UserNameInputField->onEndEdit.Add(this, [this](const std::string& name) { Rename(name); });
        m_ShowCharacterDetailButton->onClick.Add(this, [this] { ShowAgentDetail(); });
    }
    const PlayerState& player = status()->savedata->playerState;
    const auto agent = helperAgent();
    m_CharacterIcon->SetView(agent, IconViewerBase::ViewState::Rarity);
    m_ShowCharacterDetailButton->interactable(agent != nullptr);
    m_UserNameInputField->text(player.name());
    m_UserId->text(player.id());
    m_UserId->object().parent()->SetActive(!player.id().starts_with("--"));     // until a server has given one, there is none
    const std::pair<Ref<Label>, int64_t> numbers[] = {
        {m_Level, player.level()},
        {m_FreeBillingCurrencies, player.freeBillingCurrency()},
        {m_GettedExps, player.totalGettedExp()},
        {m_TotalLoginDays, player.totalLoginDays()},
        {m_ConsectiveLoginDays, player.continuousLoginDays()},
        {m_TotalWins, player.totalWinCount()},
        {m_TotalLoses, player.totalLoseCount()},
        {m_TotalCaches, player.totalGettedCash()},
    };
    for (const auto& [label, number] : numbers) label->text(Format("{0:N0}", number));
    co_return;
}

std::shared_ptr<AgentState> MenuGUI_Menu_MenuList_Profile::helperAgent() const {
    return status()->savedata->agentDeckState.mainDeck()->GetAgentFromDeckIndex(0);
}

void MenuGUI_Menu_MenuList_Profile::Rename(const std::string& name) {
    PlayerState& player = status()->savedata->playerState;
    if (!PlayerState::IsName(name)) return m_UserNameInputField->text(player.name());
    player.name(name);
    menuGuiCommon()->RefleshUIStatus();
}

void MenuGUI_Menu_MenuList_Profile::ShowAgentDetail() {
    PresetAudio::PlayButtonSE();
    menuGuiRoot()->LoadScreenContent<MenuGUI_Menu_Agent_Detail>(
        "Menu_Agent_Detail", [agent = helperAgent()](MenuGUI_Menu_Agent_Detail& detail, bool) { detail.SetAgent(agent, true, true); });
}

void MenuGUI_Menu_MenuList_Profile::fields(Fields& f) {
    MenuGUIContentBase::fields(f);
    f("m_CharacterIcon", m_CharacterIcon)("m_ShowCharacterDetailButton", m_ShowCharacterDetailButton);
    f("m_UserNameInputField", m_UserNameInputField)("m_UserId", m_UserId)("m_Level", m_Level);
    f("m_FreeBillingCurrencies", m_FreeBillingCurrencies)("m_GettedExps", m_GettedExps)("m_TotalLoginDays", m_TotalLoginDays);
    f("m_ConsectiveLoginDays", m_ConsectiveLoginDays)("m_TotalWins", m_TotalWins)("m_TotalLoses", m_TotalLoses);
    f("m_TotalCaches", m_TotalCaches);
}

} // namespace game
