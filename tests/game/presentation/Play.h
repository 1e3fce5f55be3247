#pragma once
#include "game/presentation/Classes.h"
#include "game/presentation/cutscenes/CutsceneManager.h"
#include "tests/world/GameWorld.h"
#include <gtest/gtest.h>

/// A cutscene that notes how it is treated, and behaves as the test wants.
class Play : public CutsceneControllerBase {
public:
    struct Script {
        CutsceneControllerSetting setting;
        int frames = 3;                                       // of its main part, before it is ready
        bool isReady = true;
    };
    static Script& script();
    static std::vector<std::string>& notes();

    CutsceneControllerSetting GetCutsceneSetting() const override { return script().setting; }
    FrameTask CutsceneInitialize() override;
    FrameTask CutsceneMain() override;
    void SkipCutscene() override { notes().push_back("skip"); }
    void TapToNextCutscene() override { notes().push_back("next"); }
    void CutsceneEnd() override { notes().push_back("end"); }
};

/// An empty scene of the game in which cutscenes can be played.
class CutsceneTest : public testing::Test, protected GameWorld {
protected:
    explicit CutsceneTest(DisplayMode display = DisplayMode::None);

    /// Its start and its end are noted.
    void Start(const std::string& name = "Play") const;
    std::vector<std::string>& notes = Play::notes();
};
