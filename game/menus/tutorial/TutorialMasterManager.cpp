/*
 * Reads the tutorial's texts from a tab-separated table and finds the pages of a message. The
 * first lines of the table describe the rest: where the pages begin, which line names the columns,
 * which columns to use, and how identifiers and the player's name are marked. A malformed table
 * throws. Lookups return copies of the matching pages in the order of their numbers, and the
 * player's name is put in only when a page's text is asked for.
 */
#include "game/menus/tutorial/TutorialMasterManager.h"
#include "engine/assets/Resources.h"
#include "engine/core/Log.h"
#include "engine/values/Format.h"
#include "engine/values/Text.h"
#include "game/gamedata/master/MasterDataManager.h"
#include "game/gamedata/status/StatusDataBase.h"
#include "game/words/GUIWordLocalize.h"

namespace game {

namespace {

// The pages stay in the order of the table, which decides between pages of equal number.
struct TutorialTable {
    std::vector<std::pair<std::string, TutorialMasterManager::TutorialMasterStore>> masterStore;      // by the pages' identifiers
    std::string lengthSeparate;                               // each of these characters parts an identifier
    std::string playerNameKey;
};

/// The lines of the table, each with as many cells as the first one.
class Cells {
public:
    // Keeps views into the text, not copies, so the text must outlive this object.
    explicit Cells(std::string_view csv) {
        size_t end = 0;
        for (size_t start = 0; start < csv.size(); start = end + 1) {
            end = std::min(csv.find_first_of("\r\n", start), csv.size());
            if (end > start) m_Lines.push_back(Split(csv.substr(start, end - start), '\t'));
        }
        // Longer lines pass, but At and Find stop at the first line's width, so their extra cells
        // are out of reach.
        for (size_t line = 0; line < m_Lines.size(); ++line)
            if (m_Lines[line].size() < m_Lines[0].size()) Fail(Format("line {0} has too few cells", line));
    }

    size_t lines() const { return m_Lines.size(); }
    std::string At(size_t line, size_t column) const {
        if (line >= m_Lines.size() || column >= m_Lines[0].size()) Fail(Format("there is no line {0}, cell {1}", line, column));
        return std::string(m_Lines[line][column]);
    }
    size_t NumberAt(size_t line, size_t column) const {
        int number = 0;
        // Negative numbers are refused before the conversion, which would turn -1 into a huge line
        // number.
        if (!ParseNumber(At(line, column), number) || number < 0) Fail(Format("line {0} is no number of a line", line));
        return size_t(number);
    }
    /// None: there is no such column.
    std::optional<size_t> Find(size_t line, std::string_view columnName) const {
        // Searches no further than the first line's width, so a column found here exists in every
        // line. A missing line throws.
        const auto& names = m_Lines.at(line);
        const auto end = names.begin() + std::ptrdiff_t(m_Lines[0].size()), found = std::find(names.begin(), end, columnName);
        return found == end ? std::nullopt : std::optional(size_t(found - names.begin()));
    }

    [[noreturn]] static void Fail(const std::string& why) { throw std::runtime_error("The tutorial's texts: " + why + "."); }

private:
    std::vector<std::vector<std::string_view>> m_Lines;
};

} // namespace

static PerRun<TutorialTable> tutorialTable;

// --- loading --------------------------------------------------------------------------------------------------------

void TutorialMasterManager::LoadFromLocalMaster() { LoadMasters(PackagedResources().Bytes(tablePath)); }

void TutorialMasterManager::LoadMasters(std::string_view csv) {
    const Cells cells(csv);
    // Both numbers count from 0 and, like all line numbers here, leave out empty lines.
    const size_t firstPage = cells.NumberAt(0, 1), names = cells.NumberAt(1, 1);
    const auto column = [&](const std::string& name) {
        // Checks the line's number first, because Find would otherwise throw a bare range error
        // instead of naming the column.
        const auto found = names < cells.lines() ? cells.Find(names, name) : std::nullopt;
        if (!found) Cells::Fail("there is no column " + name);
        return *found;
    };
    const size_t id = column(cells.At(2, 1)), voice = column(cells.At(3, 1)), emotion = column(cells.At(4, 1));
    const auto ownText = cells.Find(names, GUIWordLocalize::NameOf(GUIWordLocalize::currentLanguage()));
    const size_t text = ownText ? *ownText : column(cells.At(5, 1));

    // Filled aside and moved into place at the end, so a table that fails halfway leaves the
    // former one untouched.
    TutorialTable table{.masterStore = {}, .lengthSeparate = cells.At(6, 1), .playerNameKey = cells.At(7, 1)};
    // If the first page lies beyond the last line, the table simply has no pages.
    for (size_t line = firstPage; line < cells.lines(); ++line) {
        const std::string page = cells.At(line, id);
        if (std::ranges::find(table.masterStore, page, &decltype(table.masterStore)::value_type::first) != table.masterStore.end())
            Cells::Fail("there are two pages " + page);
        // A cell can't hold a real line break, as that would end its line, so breaks are written
        // in another form and converted here.
        table.masterStore.push_back(
            {page, {MasterDataUtility::ConvertNewLine(cells.At(line, text)), cells.At(line, voice), cells.At(line, emotion)}});
    }
    *tutorialTable = std::move(table);
}

// Pages handed out earlier are copies and stay valid.
void TutorialMasterManager::ClearStores() { *tutorialTable = {}; }

// --- messages -------------------------------------------------------------------------------------------------------

/// What stands last between the separators; none if that is no number.
static std::optional<int> PageNumber(std::string_view page) {
    const std::string& separators = tutorialTable->lengthSeparate;
    // Separators at the end are passed over. With "_" as separator, "a_12_" gives 12, and an
    // identifier without any separator is read as a whole.
    const size_t end = page.find_last_not_of(separators);
    if (end == page.npos) return std::nullopt;
    const size_t start = page.find_last_of(separators, end) + 1;
    int number = 0;
    return ParseNumber(page.substr(start, end + 1 - start), number) ? std::optional(number) : std::nullopt;
}

TutorialMasterManager::Pages TutorialMasterManager::GetMasterStoresOnParent(std::string_view id) {
    // Sorted by number, so page 2 comes before page 10, which sorting by text would reverse. Equal
    // numbers keep the order of the table.
    std::multimap<int, const TutorialMasterStore*> found;
    for (const auto& [page, store] : tutorialTable->masterStore) {
        // Any identifier containing the text matches: "messageID_20" would find the pages of
        // messageID_201 and messageID_202 as well, so callers must pass enough of it.
        if (page.find(id) == page.npos) continue;
        if (const auto number = PageNumber(page)) found.emplace(*number, &store);
        else Log(LogKind::Warning, Format("番号情報が正しくありません ( {0} : {1} )", std::string(id), page));
    }
    Pages pages;
    for (const auto& [number, store] : found) pages.push_back(*store);
    return pages;
}

std::string TutorialMasterManager::TutorialMasterStore::text() const {
    const std::string& key = tutorialTable->playerNameKey;
    // The name is put in at every call, so a later change of name shows. Without a key the text
    // stays as it is.
    return key.empty() ? planetext : Replace(planetext, key, playerName());
}

std::vector<std::string> TutorialMasterManager::ToText(const Pages& pages) {
    std::vector<std::string> texts;
    for (const TutorialMasterStore& page : pages) texts.push_back(page.text());
    return texts;
}

std::vector<std::string> TutorialMasterManager::ToVoiceId(const Pages& pages) {
    std::vector<std::string> voices;
    for (const TutorialMasterStore& page : pages) voices.push_back(page.voice);
    return voices;
}

// Taken from the save in force, which must exist. The borrowed save starts with the player's own
// name.
std::string TutorialMasterManager::playerName() { return StatusDataBase::current()->playerState.name(); }

} // namespace game
