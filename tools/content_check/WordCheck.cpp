#include "tools/content_check/WordCheck.h"
#include "engine/data/XmlText.h"
#include "engine/files/Files.h"
#include "engine/values/Text.h"
#include "game/words/GUIWord.h"
#include "tools/content/Sources.h"
#include <map>
#include <regex>
#include <set>

namespace content {

using namespace engine;

static const std::set<std::string_view>& KeysOfWords() {
    static const std::set<std::string_view> keys = [] {
        std::set<std::string_view> all;
        for (const game::Word& word : game::AllWords()) all.insert(word.key);
        return all;
    }();
    return keys;
}

std::vector<PlacedText> CheckWordTable(std::string_view table) {
    std::vector<PlacedText> mistakes;
    std::map<std::string_view, int> lineOf;
    size_t columns = 0, japanese = 0;
    int number = 0;
    for (const std::string_view line : Split(table, '\n')) {
        ++number;
        const auto complain = [&](const std::string& what) { mistakes.push_back({number, what}); };
        if (line.empty()) continue;
        const auto cells = Split(line, '\t');
        if (columns == 0) {
            columns = cells.size();
            japanese = size_t(std::find(cells.begin(), cells.end(), "Japanese") - cells.begin());
            if (japanese == columns) return {{number, "the first line names no column Japanese"}};
            continue;
        }
        const std::string key(cells[0]);
        const auto [earlier, isFirst] = lineOf.emplace(cells[0], number);
        if (!KeysOfWords().contains(cells[0])) complain("nothing shows the word " + key);
        else if (!isFirst) complain(key + " has a text in line " + std::to_string(earlier->second) + " already");
        else if (cells.size() != columns)
            complain(key + " has " + std::to_string(cells.size()) + " columns, not " + std::to_string(columns));
        else if (cells[japanese].empty()) complain(key + " has no Japanese text");
    }
    for (const std::string_view key : KeysOfWords())
        if (!lineOf.contains(key)) mistakes.push_back({0, "there is no text for " + std::string(key)});
    return mistakes;
}

static void FindUnknownWords(const XmlText& xml, pugi::xml_node element, std::vector<PlacedText>& unknown) {
    static const std::regex form("[A-Za-z_]\\w*\\.[A-Za-z_]\\w*");
    for (const auto attribute : element.attributes()) {
        const std::string value = attribute.value();
        const bool isKey = attribute.name() == std::string_view("word") ? !value.empty() : std::regex_match(value, form);
        if (isKey && !KeysOfWords().contains(value)) unknown.push_back({xml.LineOf(attribute), value});
    }
    for (const auto child : element.children()) FindUnknownWords(xml, child, unknown);
}

std::vector<PlacedText> FindUnknownWords(const Source& source) {
    std::vector<PlacedText> unknown;
    const XmlText xml({Files::Read(source.file), source.path});
    FindUnknownWords(xml, xml.root(), unknown);
    return unknown;
}

} // namespace content
