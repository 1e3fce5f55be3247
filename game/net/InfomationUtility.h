#pragma once
#include "game/net/InfomationItem.h"
#include <optional>

namespace game {

/// The notices that have reached this device: a file for each, apart for each language of the interface.
namespace InfomationUtility {

/// Notices that are there already stay as they are, with the player's mark of having read them. One whose identifier can't be
/// the name of a file is left out. Throws when the disk has no room for them.
void AddOrIgnoreInfomationCaches(const std::vector<InfomationItem>& infos);
/// On a full disk the notice stays as it was.
void OverrideInfomationCache(InfomationItem info);
void RemoveInfomationCaches(const std::vector<std::string>& infoIds);
/// Oldest first. Damaged files are left out.
std::vector<InfomationItem> LoadInfomationCaches();
/// One of them has not been read yet.
bool GetFindNewInfomation();

/// When the server changed its notices last, as of its last answer; none before that.
std::optional<DateTime> TryGetLastUpdateDate();
void SetLastUpdateDate(DateTime date);

} // namespace InfomationUtility
} // namespace game
