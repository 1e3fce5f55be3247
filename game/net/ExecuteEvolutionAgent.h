#pragma once
#include "game/net/WWWClient.h"

namespace game {

/// Has a development server evolve the agent that is chosen for a synthesis. Nothing in the game uses it.
class ExecuteEvolutionAgent : public SingletonGameUIBehaviour<ExecuteEvolutionAgent> {
public:
    using FormTexts = std::map<std::string, std::string>;

    /// Runs the exchange; before `RunStart`.
    void set(const Ref<GameUIBehaviour>& gameUIBehaviour) { mGameUIBehaviour = gameUIBehaviour; }
    /// A failed exchange changes nothing.
    void RunStart(const FormTexts& FormData = {}, const FormTexts& jsonData = {});
    /// Compares what was with what the server says.
    static FrameTask showResult(int sExp, int exp, int sLevel, int level);

private:
    /// All of the answer or nothing.
    void Evolve(const std::string& answer) const;

    Ref<GameUIBehaviour> mGameUIBehaviour;
    std::unique_ptr<WWWClient> c1;
};

} // namespace game
