#pragma once
#include "game/words/AgentWords.h"
#include "game/words/BootWords.h"
#include "game/words/CarWords.h"
#include "game/words/CommonWords.h"
#include "game/words/GachaWords.h"
#include "game/words/MenuListWords.h"
#include "game/words/RaceWords.h"
#include "game/words/RewardWords.h"
#include "game/words/ScreenWords.h"
#include "game/words/ShopWords.h"
#include "game/words/StageWords.h"
#include <vector>

namespace game {

/// All words of the interface. A file that shows words includes their theme alone: `CommonWord.Difficulty.easy`. A new word stands in
/// the struct of its theme and, with its texts, in the table `content/words/Localize.tsv`.
struct GUIWord : CommonWords,
                 RewardWords,
                 BootWords,
                 MenuListWords,
                 AgentWords,
                 CarWords,
                 StageWords,
                 ScreenWords,
                 RaceWords,
                 GachaWords,
                 ShopWords {};

/// In the order above. The table of words is checked against it.
std::vector<Word> AllWords();

} // namespace game
