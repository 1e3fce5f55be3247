#include "tests/game/ui/MenuTest.h"
#include "game/flow/ExternalInterrupt.h"
#include "game/ui/dialogs/DialogPreset.h"

void Page::OnPreInitialize(bool isStart, bool isTriggerBackButton) {
    notes.push_back("pre" + std::string(isStart ? " start" : "") + (isTriggerBackButton ? " back" : ""));
}

FrameTask Page::Initialize(bool isStart, bool isTriggerBackButton) {
    notes.push_back("init" + std::string(isStart ? " start" : "") + (isTriggerBackButton ? " back" : ""));
    FailIfAsked();
    if (isAsking) co_await DialogPreset::ShowOKDialog("もう一度？");
}

FrameTask Page::OnHide(bool) {
    FailIfAsked();
    co_return;
}

FrameTask Page::OnMoveScreenTriggeredCommon(std::string) {
    FailIfAsked();
    co_yield !isStaying;
}

void Page::FailIfAsked() const {
    if (isFailing) throw std::runtime_error("a screen fails");
}

MenuTest::MenuTest() : MenuWorld({.addClasses = [] { NamedClasses().Add<Page>(); }, .ownContent = "tests/game/ui/content"}) {
    Destroy(Find<ExternalInterrupt>());                       // screens that fail are told here, not to the player
}
