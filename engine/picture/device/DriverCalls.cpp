#include "engine/picture/device/DriverCalls.h"
#include <dlfcn.h>
#include <epoxy/gl.h>
#include <link.h>
#include <map>
#include <span>
#include <sys/mman.h>
#include <unistd.h>

namespace engine {

/// The library that holds the text which the driver gives as its maker's name.
static const link_map* FindDriver() {
    Dl_info place;
    void* library = nullptr;
    return dladdr1(glGetString(GL_VENDOR), &place, &library, RTLD_DL_LINKMAP) ? static_cast<link_map*>(library) : nullptr;
}

bool ReplaceDriverCall(std::string_view name, void* own) {
    const link_map* driver = FindDriver();
    if (!driver) return false;
    // A library calls others through a table of addresses, which the system fills in by their names.
    std::map<Elf64_Sxword, Elf64_Addr> parts;
    for (const Elf64_Dyn* part = driver->l_ld; part->d_tag != DT_NULL; ++part) parts[part->d_tag] = part->d_un.d_ptr;
    const auto* symbols = reinterpret_cast<const Elf64_Sym*>(parts[DT_SYMTAB]);
    const auto* names = reinterpret_cast<const char*>(parts[DT_STRTAB]);
    const auto* calls = reinterpret_cast<const Elf64_Rela*>(parts[DT_JMPREL]);
    for (const Elf64_Rela& call : std::span(calls, parts[DT_PLTRELSZ] / sizeof(Elf64_Rela))) {
        if (names + symbols[ELF64_R_SYM(call.r_info)].st_name != name) continue;
        const Elf64_Addr address = driver->l_addr + call.r_offset, pageSize = Elf64_Addr(getpagesize());
        if (mprotect(reinterpret_cast<void*>(address / pageSize * pageSize), pageSize, PROT_READ | PROT_WRITE)) return false;
        *reinterpret_cast<void**>(address) = own;
        return true;
    }
    return false;
}

} // namespace engine
