#pragma once
#include "game/foundation/Game.h"
#include "game/gamedata/status/ServerSaveData.h"

namespace game {

/// Holds the save data for the whole run, and keeps it on the device. Whoever changes something need not save: that happens
/// whenever a screen or a dialog is shown or a scene changes, every few seconds in the menu, after a race, when the game is paused
/// and when it ends. What belongs together, a price and what it buys, has to change within one frame, before a dialog tells of it.
class StatusDataBase : public Component {
public:
    static constexpr const char* saveDataKey = "TG_SAVEDATA_ALL";
    /// A stored text that held more than could be read, from before it was saved over.
    static constexpr const char* formerDataKey = "TG_SAVEDATA_FORMER";

    /// The save data in force: the player's, or a borrowed one.
    std::shared_ptr<ServerSaveData> savedata = std::make_shared<ServerSaveData>();
    /// None in a scene that runs without the main management object.
    static std::shared_ptr<ServerSaveData> current();
    /// False while there is no save data.
    static bool isTutorial() { return current() && current()->playerState.isTutorial(); }

    /// Reads what is stored, or begins a new game; only the first call does. Of a damaged text it keeps what can be read, and
    /// fills up from a new game.
    void LoadSavedatas();
    /// Not before it was loaded, and never during the tutorial.
    void ForceSave();

    /// Puts a borrowed save in force. Nothing is saved as long as it is; the player's own waits untouched.
    void beginSandbox(std::shared_ptr<ServerSaveData> borrowed);
    /// The player's own save is in force again. Nothing happens when it is already.
    void endSandbox();
    bool isSandbox() const { return bool(m_OwnSavedata); }
    Signal<> onSandboxEnded;

    /// Deletes what is stored; this run saves nothing more.
    void ClearSavedatas();

    void OnPause(bool paused) override;
    void OnQuit() override { ForceSave(); }

private:
    /// False for a damaged text, of which the intact part was read.
    bool Read(const std::string& text);

    bool isLoaded = false;
    bool isNoSave = false;
    std::string m_FormerText;                                 // to be put aside with the next save
    std::shared_ptr<ServerSaveData> m_OwnSavedata;            // the player's, while a borrowed one is in force
};

} // namespace game
