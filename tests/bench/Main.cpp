#include "tests/bench/Table.h"
#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <span>
#include <string_view>

// Measures the engine and the game against their bounds. Figures are ratios and counts wherever possible, so that they hold on any
// machine. `bench cars save` measures only these.

int main(int count, char** words) {
    const std::string content = std::filesystem::canonical(words[0]).parent_path().parent_path() / "content";
    const std::span<char*> wanted(words + 1, size_t(count - 1));
    std::puts("Quiet machines only. A line with a / b tells how many times b the first takes; the others name their unit.\n");
    std::printf("%-72s %9s %9s\n", "", "at most", "measured");
    const std::pair<std::string_view, std::function<void()>> themes[] = {
        {"core", MeasureCore},
        {"data", MeasureData},
        {"files", MeasureFiles},
        {"content", MeasureContent},
        {"save", MeasureSave},
        {"start", MeasureStart},
        {"race", MeasureRace},
        {"cars", MeasureCars},
        {"films", MeasureFilms},
        {"interface", [&] { MeasureInterface(content); }},
        {"pictures", [&] { MeasurePictures(content); }},
    };
    for (const auto& [name, measure] : themes)
        if (wanted.empty() || std::ranges::find(wanted, name, [](const char* word) { return std::string_view(word); }) != wanted.end())
            measure();
    std::printf("%d missed\n", MissedBounds());
}
