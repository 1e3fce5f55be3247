#include "game/assets/AsyncProgress.h"

namespace game {

void AsyncProgressSender::progress(float progress) {
    m_View->m_Progress = progress;
    for (const auto& tell : onProgressUpdate) tell(*this);
}

void AsyncProgressSender::SetProgressFromMax(int stepsDone) {
    m_Done = stepsDone;
    progress(m_Max > 0 ? float(stepsDone) / float(m_Max) : 1);
}

} // namespace game
