#pragma once
#include <compare>
#include <string>
#include <string_view>

namespace content {

/// Something wrong in a source file, told to the person who wrote it. Thrown where nothing can follow it.
struct Mistake {
    std::string file;
    int line = 0;                                             // from 1; 0: the file as a whole
    std::string what;

    /// "file:line: what", as editors read it
    std::string text() const;
    auto operator<=>(const Mistake&) const = default;
};

/// The line, from 1, on which a position of the text stands.
int LineAt(std::string_view text, size_t position);

/// The line of the first `word` in the text; 0 when it isn't there.
int LineOf(std::string_view text, std::string_view word);

} // namespace content
