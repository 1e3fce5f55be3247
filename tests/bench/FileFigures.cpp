#include "engine/core/Engine.h"
#include "engine/files/FileServices.h"
#include "engine/files/PreferenceStore.h"
#include "engine/values/Text.h"
#include "tests/bench/Table.h"
#include <fstream>

using namespace engine;

/// Bytes this program has handed to the system for writing.
static double BytesWritten() {
    std::ifstream figures("/proc/self/io");
    for (std::string name, value; figures >> name >> value;)
        if (name == "wchar:") return std::stod(value);
    return 0;
}

void MeasureFiles() {
    Engine engine;
    AddFileServices(engine);
    Preferences().SetText("TG_SAVEDATA_ALL", std::string(500'000, 'x'));
    Preferences().Flush();
    Preferences().SetFloat("BgmVolume", 0.25f);
    const double before = BytesWritten();
    Preferences().Flush();
    Row("Bytes written by a flush after one option, beside a save of 500 kB", 64, (BytesWritten() - before) / 1024, "kB");
}
