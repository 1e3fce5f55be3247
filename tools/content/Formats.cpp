/*
 * Checks the syntax of JSON and XML sources and turns the parsers' errors, which give a position
 * in bytes, into a Mistake with a line.
 */
#include "tools/content/Formats.h"
#include "tools/content/Mistake.h"
#include "tools/content/Sources.h"
#include <nlohmann/json.hpp>
#include <pugixml.hpp>

namespace content {

nlohmann::json ParseJson(const Source& source, std::string_view text) {
    try {
        return nlohmann::json::parse(text);
    } catch (const nlohmann::json::parse_error& error) {
        const std::string what = error.what();
        const size_t start = what.find("syntax error");       // before it: a number of the error and its position
        // Keeps the message from "syntax error" on, since the Mistake states the place itself; a
        // message without these words stays whole.
        throw Mistake{source.file.string(), LineAt(text, error.byte), start == std::string::npos ? what : what.substr(start)};
    }
}

void CheckXml(const Source& source, std::string_view text) {
    // The parsed document is dropped; what counts is whether parsing succeeds.
    pugi::xml_document document;
    pugi::xml_parse_result result = document.load_buffer(text.data(), text.size());
    if (!result) throw Mistake{source.file.string(), LineAt(text, size_t(result.offset)), result.description()};
}

} // namespace content
