#include "engine/core/World.h"
#include "engine/interface/text/Label.h"
#include "game/gamedata/master/BaseMaster.h"
#include "game/ui/base/MenuGUIUtility.h"
#include "game/words/GUIWordLocalize.h"

namespace game {

static PerRun<Signal<SystemLanguage>> changedLanguage;

Signal<SystemLanguage>& MenuGUIUtility::onChangedLanguage() { return *changedLanguage; }

/// Labels look their word up once; this makes them do it again, also those that are hidden now.
static void LookUpShownWords() {
    for (const auto& scene : TheWorld().scenes()) {
        for (const auto& root : scene->roots()) {
            for (const auto& label : root->GetAllBelow<Label>(Inactive::Too)) {
                const std::string key = label->word();
                if (key.empty()) continue;
                label->word({});
                label->word(key);
            }
        }
    }
}

void MenuGUIUtility::SetGUILanguage(SystemLanguage language) {
    GUIWordLocalize::SetLanguageAndRefleshLocalize(language);
    MultiStringUtility::currentLangage(language);
    LookUpShownWords();
    changedLanguage->Raise(language);
}

} // namespace game
