#include "tools/content/Mistake.h"
#include <algorithm>

namespace content {

std::string Mistake::text() const { return file + ":" + (line > 0 ? std::to_string(line) + ": " : " ") + what; }

int LineAt(std::string_view text, size_t position) {
    const std::string_view before = text.substr(0, position);
    return 1 + int(std::count(before.begin(), before.end(), '\n'));
}

int LineOf(std::string_view text, std::string_view word) {
    const size_t position = text.find(word);
    return position == std::string_view::npos ? 0 : LineAt(text, position);
}

} // namespace content
