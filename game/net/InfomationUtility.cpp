#include "game/net/InfomationUtility.h"
#include "engine/data/JsonText.h"
#include "engine/files/Files.h"
#include "engine/files/Folders.h"
#include "engine/values/Format.h"
#include "game/foundation/DateTimeUtility.h"
#include "game/words/GUIWordLocalize.h"

namespace game {

static constexpr std::string_view updateDateName = "UpdateDate";

static Files::Path NoticeFolder() {
    return PersistentFolder() / "InfomationCaches" / std::to_string(int(GUIWordLocalize::currentLanguage()));
}

static Files::Path NoticeFile(std::string_view name) { return NoticeFolder() / (std::string(name) + ".txt"); }

/// Identifiers come from the server and must not lead out of the folder, nor to the date's file.
static bool IsFileName(std::string_view id) {
    const auto isPlain = [](unsigned char letter) { return std::isalnum(letter) || letter == '_' || letter == '-'; };
    return !id.empty() && id.size() <= 100 && id != updateDateName && std::all_of(id.begin(), id.end(), isPlain);
}

/// Longer ones would hold up each start and freeze the game when they are opened.
static bool IsReadable(const InfomationItem& info) { return info.title.size() + info.message.size() <= 100'000; }

static void StoreNotice(InfomationItem info) { Files::Write(NoticeFile(info.id), ToJson(info)); }

void InfomationUtility::AddOrIgnoreInfomationCaches(const std::vector<InfomationItem>& infos) {
    for (const InfomationItem& info : infos)
        if (IsFileName(info.id) && IsReadable(info) && !Files::Exists(NoticeFile(info.id))) StoreNotice(info);
}

void InfomationUtility::OverrideInfomationCache(InfomationItem info) {
    if (!IsFileName(info.id)) return;
    try {
        StoreNotice(std::move(info));
    } catch (const std::filesystem::filesystem_error& error) {
        Log(LogKind::Warning, error.what());
    }
}

void InfomationUtility::RemoveInfomationCaches(const std::vector<std::string>& infoIds) {
    for (const std::string& id : infoIds)
        if (IsFileName(id)) Files::Delete(NoticeFile(id));
}

std::vector<InfomationItem> InfomationUtility::LoadInfomationCaches() {
    std::vector<InfomationItem> infos;
    for (const std::string& name : Files::List(NoticeFolder())) {
        const Files::Path file = NoticeFolder() / name;
        if (file.extension() != ".txt" || file.stem() == updateDateName) continue;
        try {
            InfomationItem info;
            FromJson(Files::Read(file), info);
            infos.push_back(std::move(info));
        } catch (const std::exception& error) {
            Log(LogKind::Warning, Format("{0}: {1}", file.string(), error.what()));
        }
    }
    std::stable_sort(infos.begin(), infos.end(), [](const auto& a, const auto& b) { return a.date() < b.date(); });
    return infos;
}

bool InfomationUtility::GetFindNewInfomation() {
    const auto infos = LoadInfomationCaches();
    return std::any_of(infos.begin(), infos.end(), [](const InfomationItem& info) { return info.isNew; });
}

std::optional<DateTime> InfomationUtility::TryGetLastUpdateDate() {
    const Files::Path file = NoticeFile(updateDateName);
    return Files::Exists(file) ? DateTime::TryParse(Files::Read(file)) : std::nullopt;
}

void InfomationUtility::SetLastUpdateDate(DateTime date) {
    if (TryGetLastUpdateDate() != date) Files::Write(NoticeFile(updateDateName), DateTimeUtility::ToSerializedString(date));
}

} // namespace game
