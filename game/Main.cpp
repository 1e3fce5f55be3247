#include "engine/device/Display.h"
#include "engine/files/Files.h"
#include "engine/files/Folders.h"
#include "engine/files/PreferenceStore.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/interface/text/Label.h"
#include "engine/run/FullEngine.h"
#include "engine/run/Tools.h"
#include "engine/run/WindowLoop.h"
#include "engine/values/Text.h"
#include "game/StartUp.h"
#include "game/Tour.h"
#include <iostream>
#include <SDL.h>

// yoitoge [--size 540x960] [--tools] [--tour FOLDER]
//
// With a tour, the game needs no display: it plays by itself from a first start through a race and all screens, writes a picture of
// each and touches nothing that the player has. `--shots` is another name for it.

using namespace engine;

namespace {

struct Options {
    std::filesystem::path tour;                               // empty: a person plays
    int width = 540, height = 960;
    bool tools = false;                                       // races have a menu that ends them and tunes the car
};

bool ReadLength(std::string_view text, int& pixels) { return ParseNumber(text, pixels) && pixels >= 100 && pixels <= 8192; }

Options ReadOptions(const std::vector<std::string>& words) {
    Options options;
    for (size_t i = 0; i < words.size(); ++i) {
        const std::string& name = words[i];
        if (name == "--tools") {
            options.tools = true;
            continue;
        }
        const std::string value = i + 1 < words.size() ? words[++i] : "";
        const auto size = Split(value, 'x');
        if ((name == "--tour" || name == "--shots") && !value.empty()) options.tour = value;
        else if (name != "--size" || size.size() != 2 || !ReadLength(size[0], options.width) || !ReadLength(size[1], options.height))
            throw std::invalid_argument("yoitoge [--size 540x960] [--tools] [--tour FOLDER]");
    }
    return options;
}

class CloseButton : public Component {
public:
    void OnUpdate() override {
        if (Tools().Button({390, 230, 130, 50}, "とじる")) Engine::Running().Quit();
    }
};

/// In a window of its own: the system's message boxes often lack Japanese letters.
void ShowReason(const std::filesystem::path& content, const std::string& reason) {
    if (!Files::Exists(content / "fonts")) throw std::runtime_error("There are no letters.");
    FullEngine engine({.display = DisplayMode::Window, .data = content, .width = 540, .height = 300, .title = "宵峠", .tools = true});
    engine.Begin([&] {
        const auto page = NewObject("Reason");
        page->Add<Canvas>()->referenceSize({540, 300});
        page->Add<CloseButton>();
        const auto label = NewObject("Text", page)->Add<Label>();
        AreaOf(label->object()).Fill();
        AreaOf(label->object()).sizeDelta({-40, -40});
        label->align(Alignment::TopLeft);
        label->wrap(true);
        label->size(20);
        label->text(reason);
    });
    WindowLoop(engine).Run();
}

/// Whoever opened the game by its icon sees no terminal.
int Fail(const std::exception& error, const std::filesystem::path& content) {
    const std::string reason = error.what();
    std::cerr << reason << "\n";
    if (content.empty()) return 1;
    const bool isOpen = dynamic_cast<const PreferencesInUse*>(&error);
    try {
        ShowReason(content, isOpen ? "『宵峠』は、すでに開いています。" : "ゲームを始められません。\n\n" + reason);
    } catch (const std::exception&) {
        SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, "Yoitoge", ("The game can't start.\n\n" + reason).c_str(), nullptr);
    }
    return 1;
}

/// Where the system keeps what belongs to a player and a program.
std::filesystem::path PlayersFolder() {
    const std::unique_ptr<char, decltype(&SDL_free)> folder(SDL_GetPrefPath("", "yoitoge"), SDL_free);
    if (!folder) throw std::runtime_error("There is no place for the save data: " + std::string(SDL_GetError()));
    return folder.get();
}

} // namespace

int main(int count, char** words) {
    std::filesystem::path shownWith;                          // the content, when there is a player to be told
    try {
        const Options options = ReadOptions({words + 1, words + count});
        const bool isTour = !options.tour.empty();
        const auto content = std::filesystem::canonical("/proc/self/exe").parent_path().parent_path() / "content";
        if (!isTour) shownWith = content;
        FullEngine engine({.display = isTour ? DisplayMode::Offscreen : DisplayMode::Window,
                           .sound = isTour ? SoundMode::None : SoundMode::Device,
                           .data = content,
                           .store = isTour ? std::filesystem::path() : PlayersFolder(),
                           .width = options.width,
                           .height = options.height,
                           .title = "宵峠",
                           .tools = options.tools});
        game::StartGame(engine);
        if (isTour) {
            game::PlayTour(engine, options.tour);
        } else {
            const auto icon = PackagedFolder() / "pictures/pages/title/icon.png";
            if (Files::Exists(icon)) TheDisplay().Icon(Pixels::FromPng(Files::Read(icon)));
            WindowLoop(engine).Run();
        }
    } catch (const std::exception& error) {
        return Fail(error, shownWith);
    }
}
