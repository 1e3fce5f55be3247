#include "tests/gallery/GalleryOptions.h"
#include "engine/values/Text.h"
#include <stdexcept>

GalleryOptions ReadGalleryOptions(const std::vector<std::string>& arguments) {
    GalleryOptions options;
    for (size_t i = 0; i + 1 < arguments.size(); i += 2) {
        const std::string& value = arguments[i + 1];
        if (arguments[i] == "--shots") options.shots = value;
        if (arguments[i] == "--page") options.page = value;
        if (arguments[i] == "--size") {
            int width = 0, height = 0;
            const auto parts = engine::Split(value, 'x');
            if (parts.size() != 2 || !engine::ParseNumber(parts[0], width) || !engine::ParseNumber(parts[1], height))
                throw std::invalid_argument("a size is written as 540x960");
            options.sizes = {{width, height}};
        }
    }
    return options;
}

std::filesystem::path ContentBeside(const char* program) {
    return std::filesystem::canonical(program).parent_path().parent_path() / "content";
}
