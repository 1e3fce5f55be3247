#include "tests/gallery/GalleryOptions.h"
#include "engine/values/Text.h"
#include <stdexcept>

GalleryOptions ReadGalleryOptions(const std::vector<std::string>& arguments) {
    GalleryOptions options;
    for (size_t i = 0; i < arguments.size(); i += 2) {
        const std::string& name = arguments[i];
        const std::string value = i + 1 < arguments.size() ? arguments[i + 1] : "";
        int width = 0, height = 0;
        const auto size = engine::Split(value, 'x');
        if (name == "--shots" && !value.empty()) options.shots = value;
        else if (name == "--page" && !value.empty()) options.page = value;
        else if (name == "--size" && size.size() == 2 && engine::ParseNumber(size[0], width) && engine::ParseNumber(size[1], height))
            options.sizes = {{width, height}};
        else if (name == "--every" && engine::ParseNumber(value, options.every) && options.every > 0) continue;
        else throw std::invalid_argument("[--shots FOLDER] [--page NAME] [--size 540x960] [--every 0.5]");
    }
    return options;
}

std::filesystem::path ContentBeside(const char* program) {
    return std::filesystem::canonical(program).parent_path().parent_path() / "content";
}
