#include "engine/data/JsonText.h"
#include "tests/bench/Table.h"
#include <nlohmann/json.hpp>

using namespace engine;

namespace {

struct Entry {
    std::string _id = "AGE_00000001", m_Name = "宵";
    int _level = 12, _exp = 3400, _plusValue = 3;
    float m_Rate = 0.73f;
    bool m_IsNew = true;
    std::vector<int> m_SkillLevels{1, 2, 3};
    void fields(Fields& f) {
        f("_id", _id)("m_Name", m_Name)("_level", _level)("_exp", _exp)("_plusValue", _plusValue)("m_Rate", m_Rate)("m_IsNew", m_IsNew);
        f("m_SkillLevels", m_SkillLevels);
    }
};
struct Entries {
    std::vector<Entry> _stateList = std::vector<Entry>(500);
    void fields(Fields& f) { f("_stateList", _stateList); }
};

} // namespace

void MeasureData() {
    Entries entries;
    const std::string text = ToJson(entries);
    const auto parse = [&] { const auto parsed = nlohmann::json::parse(text); };
    Row("Reading 500 records from JSON / parsing the text alone", 1.5, RatioOf([&] { FromJson(text, entries); }, parse));
    Row("Writing them / parsing the text", 0.5, RatioOf([&] { ToJson(entries); }, parse));
}
