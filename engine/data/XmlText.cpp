/*
 * Parses an XML text in place and turns places in it back into line numbers for its complaints.
 */
#include "engine/data/XmlText.h"
#include <algorithm>

namespace engine {

XmlText::XmlText(Source source, OnMistake onMistake)
    : m_Text(std::move(source.text)), m_File(std::move(source.file)), m_OnMistake(std::move(onMistake)) {
    for (size_t i = 0; i < m_Text.size(); ++i)
        if (m_Text[i] == '\n') m_LineEnds.push_back(i);
    const unsigned options = pugi::parse_default | pugi::parse_trim_pcdata;
    const auto result = m_Document.load_buffer_inplace(m_Text.data(), m_Text.size(), options, pugi::encoding_utf8);
    if (!result) {
        // Without a handler `Complain` throws, so a text that did not parse cannot leave a
        // half-read document behind.
        m_OnMistake = {};
        Complain(LineAt(m_Text.data() + result.offset), result.description());
    }
}

int XmlText::LineAt(const char* place) const {
    if (place < m_Text.data() || place > m_Text.data() + m_Text.size()) return 1;     // a part without a name
    return int(std::lower_bound(m_LineEnds.begin(), m_LineEnds.end(), size_t(place - m_Text.data())) - m_LineEnds.begin()) + 1;
}

void XmlText::Complain(int line, const std::string& what) const {
    const std::string text = m_File + ":" + std::to_string(line) + ": " + what;
    if (!m_OnMistake) throw TextError(text);
    m_OnMistake(text);
}

} // namespace engine
