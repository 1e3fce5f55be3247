/*
 * Exercises the device services on a desktop: stored credentials, opened pages, adverts and the
 * pictures folder. The fixture gives each of its tests a fresh engine and adds the file services
 * before the device services; the tests then go through ThisDevice() or Engine::Get. Credentials
 * and the pictures folder are also checked against real files, so the form on disk is part of what
 * is fixed here.
 */
#include "engine/device/Adverts.h"
#include "engine/device/Device.h"
#include "engine/files/Files.h"
#include "engine/files/FileServices.h"
#include "engine/files/Folders.h"
#include "tests/engine/files/TemporaryFolder.h"
#include <gtest/gtest.h>

using namespace engine;

namespace {

class DeviceTest : public testing::Test {
protected:
    DeviceTest() {
        AddFileServices(engine);
        AddDeviceServices(engine);
    }
    Engine engine;
};

TEST_F(DeviceTest, KeepsSecretsReadableHereAlone) {
    ThisDevice().Credential("password", "よいとうげ-2026");
    EXPECT_EQ(ThisDevice().Credential("password"), "よいとうげ-2026");
    EXPECT_EQ(ThisDevice().Credential("another"), "");
    const auto folder = PersistentFolder() / "credentials";
    const auto names = Files::List(folder);
    // Asking for the unknown "another" must not have made a file, so the one name left belongs to
    // "password".
    ASSERT_EQ(names.size(), 1u);
    EXPECT_EQ(Files::Read(folder / names[0]).find("よいとうげ"), std::string::npos);
    EXPECT_EQ(std::filesystem::status(folder / names[0]).permissions(), std::filesystem::perms(0600));
    // Foreign content in place of the stored one has to read as a credential that is not there,
    // without an exception.
    Files::Write(folder / names[0], "bm9uc2Vuc2Ugb2YgYW5vdGhlciBtYWNoaW5l");
    EXPECT_EQ(ThisDevice().Credential("password"), "");
    // An empty value removes the file, even one whose content could no longer be read.
    ThisDevice().Credential("password", "");
    EXPECT_TRUE(Files::List(folder).empty());
}

TEST_F(DeviceTest, OpensOnlyPages) {
    // Only the http and https addresses are passed on, in the order given; the local file and the
    // text that looks like an option are dropped without an exception.
    for (const char* address : {"https://example.com/help", "file:///etc/passwd", "-x", "http://example.com"})
        ThisDevice().OpenPage(address);
    EXPECT_EQ(ThisDevice().openedPages(), (std::vector<std::string>{"https://example.com/help", "http://example.com"}));
    ThisDevice().OnRestart();
    EXPECT_TRUE(ThisDevice().openedPages().empty());
}

TEST_F(DeviceTest, AnAdvertEndsAsItWasTold) {
    AdvertResult result = AdvertResult::Finished;
    int ends = 0;
    // Counts the calls besides keeping the result, so that an advert reporting its end twice would
    // show: one call for each Show makes 2.
    const auto note = [&](AdvertResult r) { result = r, ++ends; };
    Engine::Get<Adverts>().service().Show(note);
    EXPECT_EQ(result, AdvertResult::Failed);                  // a desktop has none
    auto local = std::make_unique<LocalAdverts>();
    local->result = AdvertResult::Skipped;
    local->Initialise("game");
    Engine::Get<Adverts>().Use(std::move(local));
    Engine::Get<Adverts>().service().Show(note);
    EXPECT_TRUE(Engine::Get<Adverts>().service().showing());
    // Twelve frames of 0.1 make 1.2 seconds, in which the local advert has to end and report its
    // preset result.
    for (int i = 0; i < 12; ++i) engine.Frame(0.1);
    EXPECT_EQ(result, AdvertResult::Skipped);
    EXPECT_EQ(ends, 2);
}

TEST(PicturesTest, LieWhereTheDesktopKeepsThem) {
    const TemporaryFolder home;
    setenv("HOME", home.path.c_str(), true);
    // With this variable set, the settings would be looked for elsewhere than in .config below the
    // new HOME.
    unsetenv("XDG_CONFIG_HOME");
    Engine engine({.display = DisplayMode::Window});
    AddDeviceServices(engine);
    EXPECT_EQ(ThisDevice().PicturesFolder(), home.path / "Pictures/Yoitoge");
    std::filesystem::create_directory(home.path / ".config");
    // The music entry stands first, so the right key has to be found, and $HOME has to be
    // replaced. The folder is asked for again on the same engine, so the file must be read anew.
    Files::Write(home.path / ".config/user-dirs.dirs", "# names\nXDG_MUSIC_DIR=\"$HOME/音楽\"\nXDG_PICTURES_DIR=\"$HOME/画像\"\n");
    EXPECT_EQ(ThisDevice().PicturesFolder(), home.path / "画像/Yoitoge");
    Files::Write(home.path / ".config/user-dirs.dirs", "XDG_PICTURES_DIR=\"$HOME\"");
    EXPECT_EQ(ThisDevice().PicturesFolder(), home.path / "Yoitoge") << "who wants no folder for pictures";
}

} // namespace
