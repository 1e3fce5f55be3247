/*
 * Finds the line to which a mistake belongs and words it for the reader. Positions become lines by
 * counting line breaks; for exceptions that merely name fields, MistakeIn searches the file's text
 * for those names in turn.
 */
#include "tools/content/Mistake.h"
#include "tools/content/Disk.h"
#include "tools/content/Sources.h"
#include <algorithm>
#include <sstream>

namespace content {

std::string Mistake::text() const { return file + ":" + (line > 0 ? std::to_string(line) + ": " : " ") + what; }

int LineAt(std::string_view text, size_t position) {
    // A line break at the position itself still belongs to the line it ends.
    const std::string_view before = text.substr(0, position);
    return 1 + int(std::count(before.begin(), before.end(), '\n'));
}

int LineOf(std::string_view text, std::string_view word) {
    const size_t position = text.find(word);
    return position == std::string_view::npos ? 0 : LineAt(text, position);
}

static int LineOfFields(const std::string& text, const std::string& what) {
    std::istringstream words(what);
    size_t position = 0;
    for (std::string word; words >> word;) {
        std::erase_if(word, [](char letter) { return letter == ':' || letter == '"'; });
        // For "cuts 2: unknown field dept" it finds "cuts" and then the first "dept" after it, so
        // a "dept" further up is passed over. Words that don't stand in quotes in the text leave
        // the position where it was.
        const size_t found = text.find('"' + word + '"', position);
        position = found == std::string::npos ? position : found;
    }
    return position > 0 ? LineAt(text, position) : 0;
}

Mistake MistakeIn(const Source& source, const std::exception& complaint) {
    std::string file = source.file.string(), what = complaint.what();
    // Without ": " the whole message is tried as a path, and the `min` below keeps the cut inside
    // the text.
    const size_t end = std::min(what.find(": "), what.size());
    if (std::filesystem::exists(what.substr(0, end))) {       // it may be another one: that of the car to which a part belongs
        file = what.substr(0, end);
        what = what.substr(std::min(end + 2, what.size()));
    }
    return {file, LineOfFields(ReadFile(file).value_or(""), what), what};
}

} // namespace content
