#include "tests/gallery/PageTurner.h"
#include "engine/core/Operations.h"
#include "engine/core/Scenes.h"
#include "engine/files/Files.h"
#include "engine/input/Input.h"

using namespace engine;

void PageTurner::operations(Operations& o) {
    o("Next", [this] { Turn(1); })("Back", [this] { Turn(-1); });
}

void PageTurner::OnUpdate() {
    if (Input().keyDown(Key::Right)) Turn(1);
    if (Input().keyDown(Key::Left)) Turn(-1);
    if (Input().keyDown(Key::Escape)) Engine::Running().Quit();
}

void PageTurner::Turn(int pages) {
    const auto files = Files::List(std::filesystem::path(GALLERY_FOLDER) / "content" / "scenes");
    const auto present = std::find(files.begin(), files.end(), Scenes().active().name + ".xml");
    const size_t next = (size_t(present - files.begin()) + files.size() + size_t(pages)) % files.size();
    Scenes().Load(std::filesystem::path(files[next]).stem());
}
