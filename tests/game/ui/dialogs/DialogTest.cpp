/*
 * Writes an empty scene to the persistent folder and registers that folder with the resources
 * before changing scene.
 */
#include "tests/game/ui/dialogs/DialogTest.h"
#include "engine/assets/Resources.h"
#include "engine/files/Files.h"
#include "engine/files/Folders.h"

void DialogTest::ChangeScene() {
    Files::Write(PersistentFolder() / "scenes/Elsewhere.xml", "<scene/>");
    PackagedResources().AddFolder(PersistentFolder());
    GameWorld::ChangeScene("Elsewhere");
}
