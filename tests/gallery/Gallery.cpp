#include "tests/gallery/Gallery.h"
#include "engine/assets/Resources.h"
#include "engine/files/Files.h"
#include "engine/interface/text/Label.h"
#include "engine/run/Pilot.h"
#include "tests/gallery/Exhibits.h"
#include "tests/gallery/PageTurner.h"
#include <iostream>

using namespace engine;

Gallery::Gallery(Engine& engine) : m_Engine(engine) {
    PackagedResources().AddFolder(std::filesystem::path(GALLERY_FOLDER) / "content");
    NamedClasses().Add<PageTurner>();
    AddExhibits();
    Label::words() = [](const std::string& key) { return key == "Gallery.language" ? std::string("言葉の表から") : key; };
}

std::vector<std::string> Gallery::pages() const {
    std::vector<std::string> names;
    for (const std::string& file : Files::List(std::filesystem::path(GALLERY_FOLDER) / "content" / "scenes"))
        names.push_back(std::filesystem::path(file).stem());
    return names;
}

void Gallery::Open(std::string page) {
    if (page.empty()) page = pages().front();
    Scenes().Load(page);
    m_Engine.Frame(1 / 30.0);
    m_Engine.Frame(1 / 30.0);
}

void Gallery::WritePictures(const std::filesystem::path& folder, const std::string& only) {
    for (const std::string& page : pages()) {
        if (!only.empty() && page != only) continue;
        Open(page);
        Pilot visitor(m_Engine);
        visitor.Wait(1.5).Shot(folder / (page + ".png"));
        std::cout << (folder / (page + ".png")).string() << "\n";
    }
}
