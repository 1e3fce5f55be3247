#include "engine/run/FullEngine.h"
#include "engine/run/WindowLoop.h"
#include "tests/engine/files/TemporaryFolder.h"
#include "tests/gallery/GalleryOptions.h"
#include "tests/showroom/Showroom.h"
#include <iostream>

// showroom [--shots FOLDER] [--page NAME] [--size 540x960] [--every 0.5]: dialogs and widgets of the game, in a window or as pictures.

int main(int count, char** words) {
    using namespace engine;
    try {
        const GalleryOptions options = ReadGalleryOptions({words + 1, words + count});
        for (const auto& [width, height] : options.sizes) {
            const TemporaryFolder device;
            FullEngine engine({.display = options.shots ? DisplayMode::Offscreen : DisplayMode::Window,
                               .sound = options.shots ? SoundMode::None : SoundMode::Device,
                               .data = ContentBeside(words[0]),
                               .store = device.path,
                               .width = width,
                               .height = height,
                               .title = "Yoitoge: showroom"});
            Showroom showroom(engine);
            if (options.shots) {
                showroom.WritePictures(*options.shots / (std::to_string(width) + "x" + std::to_string(height)), options.page,
                                       options.every);
            } else {
                showroom.Open(options.page.empty() ? "dialog-yes-no" : options.page);
                WindowLoop(engine).Run();
                break;
            }
        }
    } catch (const std::exception& error) {
        std::cerr << error.what() << "\n";
        return 1;
    }
}
