#include "engine/picture/Pictures.h"
#include "engine/run/FullEngine.h"
#include "engine/run/Pilot.h"
#include "tests/gallery/Gallery.h"
#include <gtest/gtest.h>
#include <set>

using namespace engine;

namespace {

/// Every page opens without a complaint and shows more than a plain ground, in both sizes.
TEST(GalleryTest, EveryPageIsDrawn) {
    for (const auto& [width, height] : {std::pair(270, 480), std::pair(540, 960)}) {
        FullEngine engine({.display = DisplayMode::Offscreen, .data = CONTENT_FOLDER, .width = width, .height = height});
        Gallery gallery(engine);
        std::string page, complaints;
        engine.onLog.Add([&](const LogEntry& entry) {
            if (entry.kind != LogKind::Message) complaints += page + ": " + entry.text + "\n";
        });
        for (const std::string& name : gallery.pages()) {
            page = name;
            gallery.Open(name);
            Pilot(engine).Frames(10);
            std::set<uint32_t> colours;
            for (const Colour8 colour : ThePictures().ReadPixels().colours)
                colours.insert(uint32_t(colour.r) << 16 | uint32_t(colour.g) << 8 | colour.b);
            EXPECT_GT(colours.size(), 60u) << name;
        }
        EXPECT_EQ(complaints, "");
    }
}

/// The same input gives the same frames.
TEST(GalleryTest, TwoRunsAreAlike) {
    std::vector<std::vector<Colour8>> pictures;
    for (int run = 0; run < 2; ++run) {
        FullEngine engine({.display = DisplayMode::Offscreen, .data = CONTENT_FOLDER, .width = 270, .height = 480});
        Gallery gallery(engine);
        gallery.Open("7-air");
        Pilot(engine).Frames(30);
        pictures.push_back(ThePictures().ReadPixels().colours);
    }
    EXPECT_EQ(pictures[0], pictures[1]);
}

} // namespace
