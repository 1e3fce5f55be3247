// Turns photographed surroundings into skies: skies OUT-FOLDER PICTURE...
// A picture is an OpenEXR file or a module of the package @pmndrs/assets; studio.exr.js becomes studio.sky.

#include <cstdio>
#include <exception>

#include "tools/skies/SkyWriter.h"

int main(int count, char** arguments) {
    if (count < 3) {
        std::fputs("skies OUT-FOLDER PICTURE...\n", stderr);
        return 2;
    }
    try {
        for (int i = 2; i < count; ++i) {
            std::filesystem::path picture = arguments[i];
            std::string name = picture.filename().string();
            skies::WriteSky(picture, std::filesystem::path(arguments[1]) / (name.substr(0, name.find('.')) + ".sky"));
        }
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
    return 0;
}
