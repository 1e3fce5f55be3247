#include "game/Tour.h"
#include "engine/run/Pilot.h"
#include "game/flow/ScreenTransition.h"
#include "game/net/boot/MenuGUI_Splash.h"
#include "game/net/boot/MenuGUI_Title.h"
#include "game/net/boot/MenuGUIDownloadAssets.h"
#include "game/ui/dialogs/MenuGUIInputTypeDialog.h"
#include "game/ui/dialogs/MenuGUILongMessageDialog.h"
#include "game/ui/screens/MenuGUIRoot.h"
#include <iostream>

namespace game {

namespace {

class Tour {
public:
    Tour(Engine& engine, std::filesystem::path pictures) : m_Player(engine), m_Pictures(std::move(pictures)) {}

    void Play() {
        Arrive<MenuGUI_Splash>("splash", 2);
        m_Player.Tap("Splash/Tap");
        Arrive<MenuGUIDownloadAssets>("download", 1);
        Arrive<MenuGUI_Title>("title", 3);
        m_Player.Tap("Title/GoMenu");
        Arrive<MenuGUILongMessageDialog>("terms", 1);
        m_Player.Tap("Dialog_LongMessage/Close");
        Arrive<MenuGUIInputTypeDialog>("name", 1);
        m_Player.Tap("Dialog_InputType/Decide");
        Arrive<MenuGUIRoot>("menu", 2);
    }

private:
    /// Waits until the screen is there and touches are free, and so long again for whatever moves in.
    template <class T> void Arrive(const std::string& name, double seconds) {
        constexpr double patience = 300;                      // a first download on a busy machine
        m_Player.WaitFor<T>(patience).WaitFor([] { return !ScreenTransition::isChanging(); }, patience, name).Wait(seconds);
        const auto file = m_Pictures / (std::to_string(++m_Count) + "-" + name + ".png");
        m_Player.Shot(file);
        std::cout << file.string() << std::endl;
    }

    Pilot m_Player;
    std::filesystem::path m_Pictures;
    int m_Count = 0;
};

} // namespace

void PlayTour(Engine& engine, const std::filesystem::path& pictures) { Tour(engine, pictures).Play(); }

} // namespace game
