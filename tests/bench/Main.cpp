#include "tests/bench/Table.h"
#include <cstdio>
#include <filesystem>

// Measures the engine against its bounds. Figures are ratios and counts wherever possible, so that they hold on any machine.

int main(int, char** words) {
    const std::string content = std::filesystem::canonical(words[0]).parent_path().parent_path() / "content";
    std::puts("Quiet machines only. A line with a / b tells how many times b the first takes; the others name their unit.\n");
    std::printf("%-72s %9s %9s\n", "", "at most", "measured");
    MeasureCore();
    MeasureData();
    MeasureFiles();
    MeasureContent();
    MeasureSave();
    MeasureRace();
    MeasureInterface(content);
    MeasurePictures(content);
    std::printf("%d missed\n", MissedBounds());
}
