#pragma once
#include "engine/core/Engine.h"
#include "engine/files/PreferenceFile.h"
#include <future>

namespace engine {

/// Small values by key, and the player's only save. What is set reads back at once; what was flushed survives a crash,
/// a power cut and a damaged file. The engine flushes it when the game is paused and when it ends.
class PreferenceStore : public Service {
public:
    /// Throws when the file may be sound but can't be read, above all while another program has it open: whoever went on
    /// without the values would soon write over them.
    explicit PreferenceStore(const std::filesystem::path& path);

    // A missing key and a value of another kind read as `otherwise`.
    std::string GetText(std::string_view key, std::string_view otherwise = "") const;
    int32_t GetInt(std::string_view key, int32_t otherwise = 0) const;
    float GetFloat(std::string_view key, float otherwise = 0) const;
    void SetText(std::string_view key, std::string_view value);
    void SetInt(std::string_view key, int32_t value);
    void SetFloat(std::string_view key, float value);         // every value returns with equal bits

    bool Has(std::string_view key) const;
    void Remove(std::string_view key);

    /// All that changed since the last flush is on the disk when it returns. Never throws: a failure is logged, nothing of it
    /// is stored, and the next flush tries again.
    void Flush() noexcept;
    /// The same on another thread, without holding up the frame: a disk takes its time. A crash within these moments leaves the
    /// values of the flush before.
    void FlushSoon() noexcept;
    /// The last flush has failed: what changed since the one before is lost when the game is killed now.
    bool hasFailed() const { return m_HasFailed; }

    void OnPhase(Phase phase) override;
    void OnPause(bool paused) override;
    void OnQuit() override;

private:
    template <class T> T Get(std::string_view key, T otherwise) const;
    void Set(std::string_view key, Preference value);
    bool isWriting() const;
    void FinishWriting() noexcept;
    void Fail(const std::exception& error) noexcept;

    PreferenceMap m_Values;
    PreferenceKeys m_Changed;                                 // set or removed since the last flush
    PreferenceFile m_File;

    std::future<void> m_Writing;                              // has the file to itself
    PreferenceKeys m_BeingWritten;
    bool m_FlushAgain = false;                                // was asked for meanwhile
    bool m_HasFailed = false;
};

PreferenceStore& Preferences();

} // namespace engine
