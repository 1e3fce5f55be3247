#include "engine/files/PreferenceStore.h"

#include <bit>

namespace engine {

// Floats differ by their bits: -0 and 0 are two values.
static bool SamePreference(const Preference& a, const Preference& b) {
    const float* realA = std::get_if<float>(&a);
    const float* realB = std::get_if<float>(&b);
    return realA && realB ? std::bit_cast<uint32_t>(*realA) == std::bit_cast<uint32_t>(*realB) : a == b;
}

PreferenceStore& Preferences() { return Engine::Get<PreferenceStore>(); }

PreferenceStore::PreferenceStore(const std::filesystem::path& path) : m_File(path, m_Values) {}

template <class T> T PreferenceStore::Get(std::string_view key, T otherwise) const {
    const auto found = m_Values.find(key);
    const T* value = found == m_Values.end() ? nullptr : std::get_if<T>(&found->second);
    return value ? *value : otherwise;
}

std::string PreferenceStore::GetText(std::string_view key, std::string_view otherwise) const { return Get(key, std::string(otherwise)); }

int32_t PreferenceStore::GetInt(std::string_view key, int32_t otherwise) const { return Get(key, otherwise); }

float PreferenceStore::GetFloat(std::string_view key, float otherwise) const { return Get(key, otherwise); }

void PreferenceStore::Set(std::string_view key, Preference value) {
    const auto found = m_Values.find(key);
    if (found != m_Values.end() && SamePreference(found->second, value)) return;
    m_Changed.emplace(key);
    m_Values.insert_or_assign(std::string(key), std::move(value));
}

void PreferenceStore::SetText(std::string_view key, std::string_view value) { Set(key, std::string(value)); }

void PreferenceStore::SetInt(std::string_view key, int32_t value) { Set(key, value); }

void PreferenceStore::SetFloat(std::string_view key, float value) { Set(key, value); }

bool PreferenceStore::Has(std::string_view key) const { return m_Values.contains(key); }

void PreferenceStore::Remove(std::string_view key) {
    const auto found = m_Values.find(key);
    if (found == m_Values.end()) return;
    m_Changed.emplace(key);
    m_Values.erase(found);
}

void PreferenceStore::Fail(const std::exception& error) noexcept {
    m_HasFailed = true;
    Log(LogKind::Error, "The preferences could not be written: " + std::string(error.what()));
}

void PreferenceStore::Flush() noexcept {
    FinishWriting();
    if (m_Changed.empty()) return;
    try {
        m_File.Write(m_Values, m_Changed);
        m_Changed.clear();
        m_HasFailed = false;
    } catch (const std::exception& error) {
        Fail(error);
    }
}

bool PreferenceStore::isWriting() const {
    return m_Writing.valid() && m_Writing.wait_for(std::chrono::seconds(0)) != std::future_status::ready;
}

void PreferenceStore::FinishWriting() noexcept {
    if (!m_Writing.valid()) return;
    try {
        m_Writing.get();
        m_HasFailed = false;
    } catch (const std::exception& error) {
        m_Changed.merge(m_BeingWritten);
        Fail(error);
    }
    m_BeingWritten.clear();
}

void PreferenceStore::FlushSoon() noexcept {
    m_FlushAgain = isWriting();
    if (m_FlushAgain) return;
    FinishWriting();
    if (m_Changed.empty()) return;
    try {
        PreferenceMap values;
        for (const std::string& key : m_Changed)
            if (const auto found = m_Values.find(key); found != m_Values.end()) values.insert(*found);
        m_Writing = std::async(std::launch::async, [this, values = std::move(values), keys = m_Changed] { m_File.Write(values, keys); });
        m_BeingWritten.swap(m_Changed);
    } catch (const std::exception&) {                         // no thread to be had
        Flush();
    }
}

void PreferenceStore::OnPhase(Phase phase) {
    if (phase != Phase::Arrivals || !m_Writing.valid() || isWriting()) return;
    FinishWriting();
    if (m_FlushAgain) FlushSoon();
}

void PreferenceStore::OnPause(bool paused) {
    if (paused) Flush();
}

void PreferenceStore::OnQuit() { Flush(); }

} // namespace engine
