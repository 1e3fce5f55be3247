#include "engine/run/FullEngine.h"
#include "engine/run/WindowLoop.h"
#include "tests/gallery/Gallery.h"
#include "tests/gallery/GalleryOptions.h"
#include <iostream>

// gallery [--shots FOLDER] [--page NAME] [--size 540x960]: all that the engine shows, in a window or as pictures.

using namespace engine;

int main(int count, char** words) {
    try {
        const GalleryOptions options = ReadGalleryOptions({words + 1, words + count});
        for (const auto& [width, height] : options.sizes) {
            FullEngine engine({.display = options.shots ? DisplayMode::Offscreen : DisplayMode::Window,
                               .sound = options.shots ? SoundMode::None : SoundMode::Device,
                               .data = ContentBeside(words[0]),
                               .width = width,
                               .height = height,
                               .title = "Yoitoge: gallery"});
            Gallery gallery(engine);
            if (options.shots) {
                gallery.WritePictures(*options.shots / (std::to_string(width) + "x" + std::to_string(height)), options.page);
            } else {
                gallery.Open(options.page);
                WindowLoop(engine).Run();
                break;
            }
        }
    } catch (const std::exception& error) {
        std::cerr << error.what() << "\n";
        return 1;
    }
}
