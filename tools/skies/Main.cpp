// Turns surroundings into skies: dawn.exr becomes dawn.sky, studio.xml studio.sky.

#include "tools/skies/SkyWriter.h"
#include <cstdio>
#include <exception>

// Returns 2 if arguments are missing and 1 if a picture fails. The first exception ends the loop,
// so later pictures are left undone, while skies already written stay.
int main(int count, char** arguments) {
    if (count < 3) {
        std::fputs("skies OUT-FOLDER PICTURE...\n", stderr);
        return 2;
    }
    try {
        for (int i = 2; i < count; ++i) {
            std::filesystem::path picture = arguments[i];
            skies::WriteSky(picture, arguments[1] / picture.stem().concat(".sky"));
        }
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
    return 0;
}
