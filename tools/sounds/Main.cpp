// For those who make sounds: writes each as a file to listen to and as a picture to look at, and tells how long and loud it is.

#include <cstdio>
#include <exception>

#include "tools/content/Disk.h"
#include "tools/sounds/Chart.h"
#include "tools/sounds/Effect.h"
#include "tools/sounds/Vorbis.h"

int main(int count, char** arguments) {
    if (count < 3) {
        std::fputs("sounds OUT-FOLDER EFFECT.xml...\n", stderr);
        return 2;
    }
    try {
        for (int i = 2; i < count; ++i) {
            const std::filesystem::path source = arguments[i], made = arguments[1] / source.stem();
            const std::string text = content::ReadFile(source).value_or("");
            const sounds::Wave wave = sounds::Play(sounds::ReadEffect(text, source.string()));
            content::WriteFile(made.string() + ".ogg", sounds::PackVorbis(wave, 0.4f));
            sounds::WriteChart(wave, made.string() + ".png");
            std::printf("%-36s %6.2f s %6.1f dB, peak %.2f\n", source.stem().c_str(), wave.seconds(), sounds::LoudnessOf(wave, 0.1), wave.Peak());
        }
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
    return 0;
}
