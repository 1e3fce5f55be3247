#pragma once
#include <filesystem>

namespace server {

/// What proves to the game that it speaks with its own server. All three are PEM files.
struct Identity {
    std::filesystem::path authority;                          // signed the certificate; the game trusts it
    std::filesystem::path certificate;                        // for this machine alone
    std::filesystem::path key;                                // readable by the player alone
};

/// The one kept in this folder. It is made at the first start, and again when it is damaged. It never expires. Nobody can sign
/// anything else in the authority's name: its own key is forgotten at once.
Identity ProvideIdentity(const std::filesystem::path& folder);

} // namespace server
