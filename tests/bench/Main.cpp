#include "tests/bench/Table.h"
#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <string_view>
#include <vector>

// Measures the engine and the game against their bounds. Figures are ratios and counts wherever possible, so that they hold on any
// machine. `bench cars save` measures only these.

int main(int count, char** words) {
    const std::string content = std::filesystem::canonical(words[0]).parent_path().parent_path() / "content";
    const std::vector<std::string_view> wanted(words + 1, words + count);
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
    for (const std::string_view word : wanted) {
        if (std::ranges::count(themes, word, [](const auto& theme) { return theme.first; }) > 0) continue;
        std::fputs("bench [THEME]... measures all or some of:", stderr);
        for (const auto& theme : themes) std::fprintf(stderr, " %s", theme.first.data());
        std::fputs("\n", stderr);
        return 2;
    }
    std::puts("Quiet machines only. A line with a / b tells how many times b the first takes; the others name their unit.\n");
    std::printf("%-72s %9s %9s\n", "", "at most", "measured");
    for (const auto& [name, measure] : themes)
        if (wanted.empty() || std::ranges::count(wanted, name) > 0) measure();
    std::printf("%d missed\n", MissedBounds());
}
