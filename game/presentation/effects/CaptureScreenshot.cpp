/*
 * Takes a picture of the screen, waits for its file and moves it to the player's pictures. The
 * three tasks share one record and build on each other: OnCaptureScreenshot sets the name and
 * path, WaitFileWriteCompleted watches the file, and SaveDeviceStorage copies it and clears the
 * path. A second capture started in between replaces the name and path that the first still needs.
 */
#include "game/presentation/effects/CaptureScreenshot.h"
#include "engine/device/Device.h"
#include "engine/files/BackgroundWrites.h"
#include "engine/files/Folders.h"
#include "engine/picture/Pictures.h"
#include "game/foundation/DateTimeUtility.h"
#include <fstream>

namespace game {

namespace {

struct Capture {
    std::vector<std::function<void()>> before, after;
    std::string fileName;
    std::filesystem::path path;
    bool hasFailed = false;
};
PerRun<Capture> capture;

void CallAll(const std::vector<std::function<void()>>& functions) {
    for (const auto& function : functions)
        if (function) function();
}

/// All or nothing: a broken copy would look like a saved picture.
bool CopyWhole(const std::filesystem::path& from, const std::filesystem::path& to) {
    std::error_code error;
    std::filesystem::create_directories(to.parent_path(), error);
    const std::filesystem::path part = to.string() + ".part";
    std::filesystem::copy_file(from, part, std::filesystem::copy_options::overwrite_existing, error);
    // The final name appears only after the whole copy has succeeded. The part lies in the same
    // folder, so this is a mere renaming.
    if (!error) std::filesystem::rename(part, to, error);
    if (!error) return true;
    Log(LogKind::Warning, "The screenshot " + to.string() + " could not be saved: " + error.message());
    std::filesystem::remove(part, error);
    return false;
}

} // namespace

std::vector<std::function<void()>>& CaptureScreenshot::CaptureStartExternalFunction() { return capture->before; }
std::vector<std::function<void()>>& CaptureScreenshot::CaptureEndExternalFunction() { return capture->after; }
const std::string& CaptureScreenshot::currentCapturedFileName() { return capture->fileName; }
const std::filesystem::path& CaptureScreenshot::currentCapturedFilePath() { return capture->path; }
void CaptureScreenshot::currentCapturedFilePath(const std::filesystem::path& path) { capture->path = path; }
bool CaptureScreenshot::hasFailed() { return capture->hasFailed; }

std::string CaptureScreenshot::GetNewCaptureFileName(bool useFixedName) {
    capture->fileName = useFixedName ? "ScreenShotTemporary.png" : "Screenshot" + DateTimeUtility::Now().Text("yyyyMMddHHmmss") + ".png";
    capture->path = PersistentFolder() / capture->fileName;
    return capture->fileName;
}

FrameTask CaptureScreenshot::OnCaptureScreenshot(bool useFixedName) {
    CallAll(capture->before);
    capture->hasFailed = false;
    // What the functions above have hidden must be gone from a finished frame first. Name and path
    // are also set only after this wait.
    co_await EndOfFrame();
    GetNewCaptureFileName(useFixedName);
    std::error_code missing;
    std::filesystem::remove(capture->path, missing);          // an earlier one must not pass for this one
    ThePictures().Screenshot(capture->path);
    co_await EndOfFrame();
    CallAll(capture->after);
}

bool CaptureScreenshot::IsFileLocked(const std::filesystem::path& path) {
    // Opening for reading and writing without truncation neither creates a missing file nor
    // empties an existing one.
    return !IsComplete(path) || !std::fstream(path, std::ios::in | std::ios::out | std::ios::binary);
}

// The path comes by value, because the shared one may change while this task sleeps. With a delay
// of 0.25 the file is looked at about 40 times at most in the 10 seconds.
FrameTask CaptureScreenshot::WaitFileWriteCompleted(std::filesystem::path path, float checkDelayTime) {
    for (const double end = RealNow() + writeTimeOut; IsFileLocked(path);) {
        if (RealNow() >= end) {
            capture->hasFailed = true;
            co_return;
        }
        co_await NextFrame();
        co_await RealSeconds(checkDelayTime);
    }
}

FrameTask CaptureScreenshot::SaveDeviceStorage() {
    if (capture->path.empty()) co_return;
    const auto picture = ThisDevice().PicturesFolder() / "Screenshots" / capture->fileName;
    capture->hasFailed = IsFileLocked(capture->path) || !CopyWhole(capture->path, picture);
    if (capture->hasFailed) co_return;
    std::error_code kept;
    // The copy is already in place, so failing to delete the first file does not count. The
    // cleared path ends a repeated call at once; after a failed copy it is kept for another try.
    std::filesystem::remove(capture->path, kept);
    capture->path.clear();
}

} // namespace game
