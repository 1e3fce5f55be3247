#include "engine/run/FullEngine.h"
#include "game/Classes.h"
#include "tools/content_check/ContentCheck.h"
#include <chrono>
#include <cstdio>
#include <string_view>

// content_check BUILT SOURCES: tells what the game would not understand in its content, with file and line.

int main(int count, char** arguments) {
    if (count != 3) {
        std::fputs("content_check BUILT SOURCES\n", stderr);
        return 2;
    }
    const auto start = std::chrono::steady_clock::now();
    engine::MuteLog(true);
    engine::FullEngine engine({.data = arguments[1]});
    game::AddAllClasses();
    content::ContentCheck check(arguments[2]);
    check.CheckAll();
    for (const content::Mistake& mistake : check.mistakes()) std::fprintf(stderr, "%s\n", mistake.text().c_str());
    const std::chrono::duration<double> seconds = std::chrono::steady_clock::now() - start;
    std::printf("content: %zu mistakes found in %.1f s\n", check.mistakes().size(), seconds.count());
    return check.mistakes().empty() ? 0 : 1;
}
