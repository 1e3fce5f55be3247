#pragma once
#include "game/ui/words/AgentWords.h"
#include "game/ui/words/BootWords.h"
#include "game/ui/words/CarWords.h"
#include "game/ui/words/CommonWords.h"
#include "game/ui/words/MenuListWords.h"
#include "game/ui/words/RewardWords.h"
#include "game/ui/words/ScreenWords.h"
#include "game/ui/words/StageWords.h"
#include <vector>

namespace game {

/// All words of the interface, by the screen or theme to which they belong: `GUIWord.Difficulty.easy`. A new word stands in one
/// of the structs above and, with its texts, in the table `content/words/Localize.tsv`.
struct GUIWords : CommonWords, RewardWords, BootWords, MenuListWords, AgentWords, CarWords, StageWords, ScreenWords {};
inline constexpr GUIWords GUIWord{};

/// In the order above. The table of words is checked against it.
std::vector<Word> AllWords();

} // namespace game
