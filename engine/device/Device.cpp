/*
 * Answers questions about the machine from environment variables, small system files, `uname` and
 * the list of network interfaces. Files are read through `ReadOr`, which puts a default in place
 * of a missing or blank one. Credentials lie one to a file, encrypted with a key that is derived
 * from the machine's id each time. Between calls the device remembers the last network answer and
 * its time, a pretended answer and the pages asked for.
 */
#include "engine/device/Device.h"
#include "engine/core/Cores.h"
#include "engine/data/JsonNode.h"
#include "engine/data/JsonText.h"
#include "engine/device/Adverts.h"
#include "engine/device/Display.h"
#include "engine/files/Ciphers.h"
#include "engine/files/Files.h"
#include "engine/files/Folders.h"
#include "engine/values/Text.h"
#include <arpa/inet.h>
#include <cstdlib>
#include <ifaddrs.h>
#include <net/if.h>
#include <spawn.h>
#include <sys/utsname.h>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

extern char** environ;

namespace engine {

Device& ThisDevice() { return Engine::Get<Device>(); }

void AddDeviceServices(Engine& engine) {
    engine.Add<Device>();
    engine.Add<Display>();
    engine.Add<Adverts>();
}

// Were the old time kept, a clock that starts again at 0 after a question at 500 would give 0 -
// 500, which is not above 2, and the old answer would stand until 502.
void Device::OnRestart() {
    m_Pretended.reset();
    m_AskedAt = -1e9;                                         // the clock begins anew, too
    m_Opened.clear();
}

// A file with nothing but white space counts as missing, so callers that pass an empty default
// need only one check.
static std::string ReadOr(const std::filesystem::path& path, const std::string& otherwise) {
    try {
        const std::string text = Files::Read(path);
        const std::string_view trimmed = Trim(text);
        return trimmed.empty() ? otherwise : std::string(trimmed);
    } catch (const std::filesystem::filesystem_error&) {
        return otherwise;
    }
}

std::string Device::uniqueId() const {
    // The words in front of the id keep this hash apart from the one in `MachineKey`, which starts
    // from the same file. Changing them would give every machine a new identity.
    return ToHex(Ciphers::Sha256("yoitoge device " + ReadOr("/etc/machine-id", "nameless"))).substr(0, 32);
}

std::string Device::system() const {
    utsname names{};
    return uname(&names) == 0 ? std::string(names.sysname) + " " + names.release : Unknown;
}
std::string Device::maker() const { return ReadOr("/sys/class/dmi/id/sys_vendor", Unknown); }
std::string Device::model() const { return ReadOr("/sys/class/dmi/id/product_name", Unknown); }

SystemLanguage Device::language() const {
    // The order is that of POSIX, where `LC_ALL` overrules the others, and an empty variable
    // counts as unset. The first one with a value decides: `en_GB.UTF-8` gives English,
    // `de_DE.UTF-8` gives Japanese even if `LANG` is English.
    for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        const char* value = std::getenv(name);
        if (!value || !*value) continue;
        const std::string_view text(value);
        return text.starts_with("zh")   ? SystemLanguage::Chinese
               : text.starts_with("en") ? SystemLanguage::English
                                        : SystemLanguage::Japanese;
    }
    return SystemLanguage::Japanese;
}

int Device::cores() const { return Cores(); }

/// Any network interface but the loop back that is up and has an address.
static Reachability AskNetwork() {
    ifaddrs* all = nullptr;
    if (getifaddrs(&all) != 0) return Reachability::None;
    auto found = Reachability::None;
    for (const ifaddrs* one = all; one; one = one->ifa_next) {
        // An interface may be listed without an address, so the pointer is checked before its
        // family is read.
        if (!one->ifa_addr || (one->ifa_flags & IFF_LOOPBACK) || !(one->ifa_flags & IFF_RUNNING)) continue;
        const int family = one->ifa_addr->sa_family;
        if (family != AF_INET && family != AF_INET6) continue;
        const std::string_view name(one->ifa_name);
        // `std::max` relies on the order None, Carrier, Local in the enum. With `eth0` and `ppp0`
        // both running the answer is Local, whichever is listed first.
        found = name.starts_with("ppp") || name.starts_with("wwan") ? std::max(found, Reachability::Carrier) : Reachability::Local;
    }
    freeifaddrs(all);
    return found;
}

Reachability Device::reachability() {
    if (m_Pretended) return *m_Pretended;
    // Listing the interfaces is a system call, so an answer serves for two seconds. The start
    // value of -1e9 makes the first question a real one.
    if (Time().sinceStart() - m_AskedAt > 2) {
        m_AskedAt = Time().sinceStart();
        m_Reachability = AskNetwork();
    }
    return m_Reachability;
}

void Device::OpenPage(const std::string& address) {
    if (!address.starts_with("https://") && !address.starts_with("http://")) return;
    m_Opened.push_back(address);
    if (Engine::Running().setup.display != DisplayMode::Window) return;
    // `posix_spawnp` takes pointers to writable characters, so both arguments need strings of
    // their own that live until it returns.
    std::string program = "xdg-open", argument = address;
    char* arguments[] = {program.data(), argument.data(), nullptr};
    pid_t process = 0;
    if (posix_spawnp(&process, "xdg-open", nullptr, nullptr, arguments, environ) != 0) return;
    // Someone must wait for the child or it stays behind as a zombie; a thread does so, and the
    // frame is not held up.
    std::thread([process] { waitpid(process, nullptr, 0); }).detach();
}

bool Device::Share(const std::string&, const std::filesystem::path&) { return false; }

/// Desktops name the player's folders in the player's language, and tell their names in a file: in a Japanese one it is 画像.
static std::filesystem::path PicturesIn(const std::filesystem::path& home) {
    static constexpr std::string_view key = "XDG_PICTURES_DIR=\"", inHome = "$HOME";
    const char* settings = std::getenv("XDG_CONFIG_HOME");
    const auto folder = settings && *settings ? std::filesystem::path(settings) : home / ".config";
    const std::string names = ReadOr(folder / "user-dirs.dirs", "");
    for (std::string_view line : Split(names, '\n')) {
        if (!line.starts_with(key)) continue;
        // Cuts out what is between the quotes: `XDG_PICTURES_DIR="$HOME/画像"` becomes `$HOME/画像`.
        line = line.substr(key.size(), line.rfind('"') - key.size());
        // Drops `$HOME` and its slash, as a rest with a leading slash would replace `home` when
        // joined to it. A full path such as `/data/pictures` does just that on purpose. The `min`
        // covers a bare `$HOME`, which has no slash to drop.
        return home / (line.starts_with(inHome) ? line.substr(std::min(line.size(), inHome.size() + 1)) : line);
    }
    return home / "Pictures";
}

std::filesystem::path Device::PicturesFolder() const {
    if (Engine::Running().setup.display != DisplayMode::Window) return PersistentFolder() / "Pictures";
    const char* home = std::getenv("HOME");
    return home ? PicturesIn(home) / "Yoitoge" : PersistentFolder() / "Pictures";
}

// ------------------------------------------------------------------------------------------------------- credentials

static std::filesystem::path CredentialFile(const std::string& name) {
    // The hash makes a file name of any credential name, even one with slashes in it. Changing the
    // name or the cut to 24 characters loses sight of what was stored.
    return PersistentFolder() / "credentials" / ToHex(Ciphers::Sha256(name)).substr(0, 24);
}
// AES-128 takes 16 bytes, half of the digest. If the machine's id changes, credentials stored
// earlier can no longer be read.
static std::string MachineKey() { return Ciphers::Sha256("credentials " + ReadOr("/etc/machine-id", "nameless")).substr(0, 16); }

std::string Device::Credential(const std::string& name) const {
    const std::string packed = ReadOr(CredentialFile(name), "");
    if (packed.empty()) return {};
    try {
        const std::string bytes = Ciphers::FromBase64(packed);
        // The first 16 bytes are the start block, the rest is the encrypted secret, as the other
        // `Credential` writes them. Anything shorter has no whole start block and reads as
        // missing.
        return bytes.size() < 16 ? std::string() : Ciphers::DecryptAes(MachineKey(), bytes.substr(0, 16), bytes.substr(16));
    } catch (const std::invalid_argument&) {
        return {};                                            // of another machine
    }
}

void Device::Credential(const std::string& name, const std::string& secret) {
    const auto file = CredentialFile(name);
    // An empty secret and a missing one read the same, so storing an empty one removes the file.
    if (secret.empty()) return Files::Delete(file);
    // A new start block for each write makes the same secret look different every time it is
    // stored.
    const std::string start = Ciphers::RandomBytes(16);
    Files::CreateFolder(file.parent_path());
    // The folder is closed to other users before the file is written, because the file gets its
    // own narrow rights only after that.
    std::filesystem::permissions(file.parent_path(), std::filesystem::perms::owner_all);
    Files::Write(file, Ciphers::ToBase64(start + Ciphers::EncryptAes(MachineKey(), start, secret)));
    std::filesystem::permissions(file, std::filesystem::perms::owner_read | std::filesystem::perms::owner_write);
}

} // namespace engine
