// For those who make sounds: writes each as a file to listen to and as a picture to look at, and tells how long and loud it is.

#include "engine/files/Files.h"
#include "tools/sounds/Chart.h"
#include "tools/sounds/Mixdown.h"
#include "tools/sounds/Vorbis.h"
#include <cstdio>
#include <exception>

using engine::Files;
using std::filesystem::path;

static sounds::Wave Play(const path& file) {
    if (file.extension() != ".score") return sounds::Play(sounds::ReadEffect(Files::Read(file), file.string()));
    const auto findScenery = [&](const std::string& name) {
        const path scenery = file.parent_path().parent_path() / "scenery" / (name + ".xml");
        return sounds::ReadEffect(Files::Read(scenery), scenery.string());
    };
    return sounds::Play(sounds::ReadScore(Files::Read(file), file.string()), findScenery);
}

int main(int count, char** arguments) {
    if (count < 3) {
        std::fputs("sounds OUT-FOLDER EFFECT.xml MUSIC.score...\n", stderr);
        return 2;
    }
    try {
        for (int i = 2; i < count; ++i) {
            const path source = arguments[i], made = arguments[1] / source.stem();
            const sounds::Wave wave = Play(source);
            Files::Write(made.string() + ".ogg", sounds::PackVorbis(wave, 0.4f));
            sounds::WriteChart(wave, made.string() + ".png");
            const float loudness = sounds::LoudnessOf(wave, 0.1);
            std::printf("%-36s %6.2f s %6.1f dB, peak %.2f\n", source.stem().c_str(), wave.seconds(), loudness, wave.Peak());
        }
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
    return 0;
}
