#pragma once
#include <compare>
#include <string>

namespace game {

/// Something wrong in a table, told to the person who wrote it.
struct TableMistake {
    std::string file;
    int line = 0;                                             // from 1; 0: the file as a whole
    std::string what;

    /// `file:line: what`
    std::string text() const { return file + ":" + (line > 0 ? std::to_string(line) + ":" : "") + " " + what; }
    auto operator<=>(const TableMistake&) const = default;
};

} // namespace game
