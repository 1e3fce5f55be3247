#pragma once
#include "engine/data/JsonText.h"
#include <functional>
#include <pugixml.hpp>
#include <string>
#include <vector>

namespace engine {

/// What is wrong with a part of an XML text; whoever knows the part adds file and line.
struct XmlMistake {
    std::string what;
};

/// An XML text that knows the line of everything in it.
///
///     const XmlText xml({bytes, "machines/screen.xml"});
///     for (const auto state : xml.root().children("state"))
///         xml.At(state, [&] { Add(ReadState(state)); });        // an `XmlMistake` in there gets its place
class XmlText {
public:
    struct Source {
        std::string text;
        std::string file;                                     // to be shown in errors
    };
    using OnMistake = std::function<void(const std::string& mistake)>;

    /// Throws `TextError` for what is no XML. Each further mistake is told to `onMistake` and reading goes on; without it,
    /// the first one is thrown as a `TextError`. Both begin with file and line.
    explicit XmlText(Source source, OnMistake onMistake = {});
    XmlText(const XmlText&) = delete;

    pugi::xml_node root() const { return m_Document.document_element(); }
    int LineOf(pugi::xml_node node) const { return LineAt(node.name()); }
    int LineOf(pugi::xml_attribute attribute) const { return LineAt(attribute.name()); }

    void Complain(int line, const std::string& what) const;
    template <class Part, class F> void At(Part part, F&& read) const {
        try {
            read();
        } catch (const XmlMistake& mistake) {
            Complain(LineOf(part), mistake.what);
        }
    }

private:
    int LineAt(const char* place) const;

    std::string m_Text;                                       // the document's names and values lie in here
    std::string m_File;
    OnMistake m_OnMistake;
    std::vector<size_t> m_LineEnds;                           // noted before the parser writes into the text
    pugi::xml_document m_Document;
};

} // namespace engine
