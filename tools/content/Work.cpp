#include "tools/content/Work.h"
#include "engine/files/Files.h"
#include "tools/content/Disk.h"
#include "tools/content/Sources.h"

namespace content {

Work::Work(std::filesystem::path made, std::filesystem::path aside, std::filesystem::path bundles)
    : m_Made(std::move(made)), m_Aside(std::move(aside)), m_Bundles(std::move(bundles)) {}

std::string Work::Read(const Source& source) { return ReadNoted(source.file, source.file.string()); }

std::string Work::Read(const std::filesystem::path& file, const Source& asker) { return ReadNoted(file, asker.file.string()); }

std::string Work::ReadAside(const std::string& path) { return ReadNoted(m_Aside / path, path); }

void Work::Write(const std::string& path, std::string_view bytes) { WriteNoted(m_Made / path, bytes); }

void Work::WriteWith(const std::string& path, const std::function<void(const std::filesystem::path&)>& write) {
    const std::filesystem::path file = m_Made / path;
    engine::Files::CreateFolder(file.parent_path());
    write(file);
    m_Record.writes[file] = {Fingerprint(engine::Files::Read(file)), Stamp(file)};
}

void Work::WriteBundle(const std::string& name, std::string_view bytes) { WriteNoted(m_Bundles / name, bytes); }

void Work::WriteAside(const std::string& path, std::string_view bytes) { WriteNoted(m_Aside / path, bytes); }

void Work::Complain(const Source& source, int line, std::string what) {
    m_Mistakes.push_back({source.file.string(), line, std::move(what)});
}

std::string Work::ReadNoted(const std::filesystem::path& file, const std::string& asker) {
    std::string stamp = Stamp(file);                          // before it is read: what is written meanwhile counts as a change
    std::optional<std::string> bytes = ReadFile(file);
    if (!bytes) throw Mistake{asker, 0, "cannot read " + file.string()};
    m_Record.reads[file] = {Fingerprint(*bytes), std::move(stamp)};
    return std::move(*bytes);
}

void Work::WriteNoted(const std::filesystem::path& file, std::string_view bytes) {
    WriteFile(file, bytes);
    m_Record.writes[file] = {Fingerprint(bytes), Stamp(file)};
}

} // namespace content
