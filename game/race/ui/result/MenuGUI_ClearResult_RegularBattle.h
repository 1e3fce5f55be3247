/*
 * Declares the battle result dialog: public values that the initializer fills in before showing,
 * and private widgets that receive them in OnShowStarted. Changing a value later does not reach
 * the widgets by itself.
 */
#pragma once
#include "game/race/ui/result/MenuGUIClearResultBase.h"

namespace game {

class AgentState;
class CharacterIconViewer;
class TweenValueIncrement;

/// How a battle against another player's crew went.
class MenuGUI_ClearResult_RegularBattle : public MenuGUIClearResultBase {
public:
    static std::shared_ptr<DialogProgress> LoadDialog(const std::function<void(MenuGUI_ClearResult_RegularBattle&)>& initialFunction,
                                                      const std::function<void()>& resultFunction = {});

    // For the initializer.
    std::string courseName;
    std::string playerName, enemyName;
    int playerLevel = 0, enemyLevel = 0;
    int playerComprehensivePower = 0, enemyComprehensivePower = 0;
    // Shared, so the dialog keeps both agents alive as long as it holds them.
    std::shared_ptr<AgentState> playerMainAgent, enemyMainAgent;
    bool isPlayerWin = false;
    int winningStrikeCount = 0;
    int beforeBattlePoint = 0, afterBattlePoint = 0;          // that this battle brought
    int beforeTotalBattlePoint = 0, afterTotalBattlePoint = 0;

    void fields(Fields& f) override;

protected:
    // The phases are numbered from 0 to 4. The base hides the skip button when its counter reaches
    // 4.
    int maxResultProgress() const override { return 5; }
    void OnClickSkipButton(int resultProgress) override;
    void OnShowStarted() override;

private:
    // The widgets of one side; having two of these keeps player and enemy alike.
    struct PlayerInfo {
        Ref<CharacterIconViewer> m_Icon;
        Ref<Label> m_UserName, m_UserLevel, m_ComprehensivePower;

        void Initialize(const std::string& userName, int userLv, int comprehensivePower,
                        const std::shared_ptr<AgentState>& mainAgent) const;
        void fields(Fields& f);
    };

    PlayerInfo playerInfo, enemyInfo;
    Ref<Label> resultText, getBattlePointText, totalBattlePointText, winningStreke, courceText;
    Ref<TweenValueIncrement> m_GettedBattlePoint, m_GettedTotalBattlePoint;
};

} // namespace game
