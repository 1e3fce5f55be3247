#pragma once
#include <compare>
#include <exception>
#include <string>
#include <string_view>

namespace content {

struct Source;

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

/// For code that names the fields that lead to a mistake, from the outermost on: "FILE: cuts 2: unknown field dept". The last of them
/// that stands in the file has the line.
Mistake MistakeIn(const Source& source, const std::exception& complaint);

} // namespace content
