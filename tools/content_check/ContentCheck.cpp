#include "tools/content_check/ContentCheck.h"
#include "engine/animation/AnimationMachine.h"
#include "engine/assets/RecordFile.h"
#include "engine/assets/Resources.h"
#include "engine/files/Files.h"
#include "engine/files/Folders.h"
#include "engine/values/Text.h"
#include "game/assets/AssetListUtility.h"
#include "game/menus/tutorial/TutorialMasterManager.h"
#include "server/Notices.h"
#include "tools/content_check/ClipCheck.h"
#include "tools/content_check/RowCheck.h"
#include "tools/content_check/WordCheck.h"
#include <regex>

namespace content {

using namespace engine;

void ContentCheck::CheckAll() {
    for (const Source& source : m_Sources.Below("clips")) {
        PackagedResources().Get<AnimationClip>(source.name());
        TakeMistakes(source);
    }
    for (const Source& source : m_Sources.Below("machines")) {
        PackagedResources().Get<AnimationMachine>(source.name());
        TakeMistakes(source);
    }
    CheckRecords();
    CheckTrees("templates");
    CheckTrees("scenes");
    CheckRows();
    CheckWords();
    CheckNotices();
}

void ContentCheck::CheckRecords() {
    for (const Source& source : m_Sources.Below("records")) {
        Guard([&] { ReadRecordFile(source.file.stem().string(), source.path, Files::Read(source.file)); });
        TakeMistakes(source);
    }
}

void ContentCheck::CheckTrees(const char* folder) {
    ClipCheck clips([this](const std::string& path, int line, const std::string& what) { Complain(path, line, what); });
    for (const Source& source : m_Sources.Below(folder)) {
        const std::string path = (source.path.starts_with("scenes/") ? "scenes/" : "") + source.name();
        const auto tree = PackagedResources().Get<SceneObject>(path);
        TakeMistakes(source);
        if (!tree) continue;
        clips.Check(*tree, source.path);
        TakeLog();                                            // the clips have been told
        for (const PlacedText& key : FindUnknownWords(source)) Complain(source.path, key.line, "there is no word " + key.text);
    }
}

void ContentCheck::CheckRows() {
    std::filesystem::path bundles = PackagedFolder();
    bundles += ".downloads";
    bundles /= game::AssetListUtility::PlatformName;
    for (const Source& source : m_Sources.Below("master", {".json"})) {
        for (const PlacedText& mistake : FindMissingBundles(source, bundles)) Complain(source.path, mistake.line, mistake.text);
        for (const PlacedText& mistake : FindWrongCourses(source, m_Sources)) Complain(source.path, mistake.line, mistake.text);
    }
}

void ContentCheck::CheckWords() {
    for (const Source& source : m_Sources.Below("words")) {
        const std::string table = Files::Read(source.file);
        if (source.path == game::TutorialMasterManager::tablePath) {
            Guard([&] { game::TutorialMasterManager::LoadMasters(table); });
            TakeMistakes(source);
            continue;
        }
        for (const PlacedText& mistake : CheckWordTable(table)) Complain(source.path, mistake.line, mistake.text);
    }
}

/// With one that makes no sense the game's own server does not begin, and so the game does not.
void ContentCheck::CheckNotices() {
    const std::vector<Source> notices = m_Sources.Below("notices");
    if (notices.empty()) return;
    Guard([&] { server::Notices(PackagedFolder() / "notices"); });
    TakeMistakes(notices.front());
}

void ContentCheck::TakeMistakes(const Source& source) {
    static const std::regex place("([^: ]+\\.\\w+):(?:([0-9]+):)? (.*)");
    for (const LogEntry& entry : TakeLog()) {
        if (entry.kind == LogKind::Message) continue;
        const std::string text = Replace(entry.text, PackagedFolder().string() + "/", "");   // a built file is named like its source
        std::smatch parts;
        if (std::regex_match(text, parts, place)) Complain(parts[1], parts[2].matched ? std::stoi(parts[2]) : 0, parts[3]);
        else Complain(source.path, 0, text);
    }
}

void ContentCheck::Complain(const std::string& path, int line, const std::string& what) {
    const Source* source = m_Sources.Find(path);
    m_Mistakes.insert({source ? source->file.string() : path, line, what});
}

} // namespace content
