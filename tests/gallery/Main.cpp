#include "tests/gallery/Gallery.h"
#include "engine/run/FullEngine.h"
#include "engine/run/WindowLoop.h"
#include "engine/values/Text.h"
#include <iostream>
#include <optional>

// gallery [--shots FOLDER] [--page NAME] [--size 540x960]: all that the engine shows, in a window or as pictures.

using namespace engine;

namespace {

struct Options {
    std::optional<std::filesystem::path> shots;
    std::string page;
    std::vector<std::pair<int, int>> sizes{{540, 960}, {1080, 1920}};
};

Options ReadOptions(const std::vector<std::string>& arguments) {
    Options options;
    for (size_t i = 0; i + 1 < arguments.size(); i += 2) {
        const std::string& value = arguments[i + 1];
        if (arguments[i] == "--shots") options.shots = value;
        if (arguments[i] == "--page") options.page = value;
        if (arguments[i] == "--size") {
            int width = 0, height = 0;
            const auto parts = Split(value, 'x');
            if (parts.size() != 2 || !ParseNumber(parts[0], width) || !ParseNumber(parts[1], height)) throw std::invalid_argument("a size is written as 540x960");
            options.sizes = {{width, height}};
        }
    }
    return options;
}

std::filesystem::path ContentBeside(const char* program) { return std::filesystem::canonical(program).parent_path().parent_path() / "content"; }

} // namespace

int main(int count, char** words) {
    try {
        const Options options = ReadOptions({words + 1, words + count});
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
