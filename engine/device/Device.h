#pragma once
#include "engine/core/Engine.h"

namespace engine {

enum class Reachability : uint8_t { None, Carrier, Local };

/// Numbers of languages as the game's content uses them.
enum class SystemLanguage : int { Chinese = 6, English = 10, Japanese = 22 };

/// What the phone tells about itself and does for the game. What is missing does nothing and reads its default.
class Device : public Service {
public:
    static constexpr const char* Unknown = "unknown";

    std::string applicationVersion = "1.0.0";                 // as the title shows it and the server is told
    /// Stays the same on this machine and tells nothing about it.
    std::string uniqueId() const;
    std::string system() const;                               // its name and version
    std::string maker() const;
    std::string model() const;
    SystemLanguage language() const;
    int cores() const;

    /// Asked anew every few seconds.
    Reachability reachability();
    /// Takes the place of the real answer, for tests; none gives it back.
    void PretendReachability(std::optional<Reachability> reachability) { m_Pretended = reachability; }

    /// Opens the page in the system's browser; only `http` and `https`.
    void OpenPage(const std::string& address);
    /// Offers a text and a picture to other programs. False where the system has no such thing.
    bool Share(const std::string& text, const std::filesystem::path& picture);
    std::filesystem::path PicturesFolder() const;

    /// Secrets, kept apart from the save data and readable on this machine alone. Missing ones read empty.
    std::string Credential(const std::string& name) const;
    void Credential(const std::string& name, const std::string& secret);

    /// Pages asked for; a run without a window opens none.
    const std::vector<std::string>& openedPages() const { return m_Opened; }

    void OnRestart() override;

private:
    std::optional<Reachability> m_Pretended;
    Reachability m_Reachability = Reachability::None;
    double m_AskedAt = -1e9;
    std::vector<std::string> m_Opened;
};
Device& ThisDevice();

void AddDeviceServices(Engine& engine);

} // namespace engine
