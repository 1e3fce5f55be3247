#pragma once
#include "game/presentation/Forward.h"
#include <filesystem>

namespace game {

/// Photographs of the screen. They are taken into the game's own folder and from there brought to the player's pictures.
///
///     co_await CaptureScreenshot::OnCaptureScreenshot(false);
///     co_await CaptureScreenshot::WaitFileWriteCompleted(CaptureScreenshot::currentCapturedFilePath(), 0.25f);
///     co_await CaptureScreenshot::SaveDeviceStorage();
///     if (CaptureScreenshot::hasFailed()) …
namespace CaptureScreenshot {

inline constexpr float writeTimeOut = 10;                     // seconds until a file that never comes counts as a failure

/// What must not be in the picture goes before and comes back after it.
std::vector<std::function<void()>>& CaptureStartExternalFunction();
std::vector<std::function<void()>>& CaptureEndExternalFunction();

/// `useFixedName`: for sharing; each overwrites the one before.
FrameTask OnCaptureScreenshot(bool useFixedName);
/// Until the file is complete, or `writeTimeOut` is over.
FrameTask WaitFileWriteCompleted(std::filesystem::path path, float checkDelayTime);
/// The last capture goes into the folder "Screenshots" among the player's pictures. If that fails, it stays where it is.
FrameTask SaveDeviceStorage();
/// The last capture could not be written or saved.
bool hasFailed();

const std::string& currentCapturedFileName();
/// Empty: none.
const std::filesystem::path& currentCapturedFilePath();
void currentCapturedFilePath(const std::filesystem::path& path);
std::string GetNewCaptureFileName(bool useFixedName);
/// Still being written, or not there.
bool IsFileLocked(const std::filesystem::path& path);

} // namespace CaptureScreenshot
} // namespace game
