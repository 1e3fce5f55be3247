#pragma once
#include "engine/values/Colour.h"
#include "game/car/body/ExteriorKey.h"
#include <functional>
#include <optional>
#include <string>
#include <variant>
#include <vector>

namespace game {

/// What the exterior editor shows for a key of its tree, and what its buttons do there. Keys only describe this; the editor turns it
/// into lists, sliders and colours. It is made anew each time the player comes to the key.
struct KeyView {
    struct Row {
        std::string title, key;                               // the key that it leads to
    };
    struct Directory {
        std::vector<Row> rows;
    };

    struct Reserved {
        std::string id, word;                                 // "_None" or "_Default", and what it is called here
    };
    struct PartList {
        std::string category;                                 // stands before each name
        std::vector<Reserved> reserved;                       // rows before those of the player's own parts
        std::vector<std::string> owned;                       // see `ExteriorEdit::ExtractAndConvertID`
        std::string installed, confirmed;                     // one that no row has: the row that stands for the car's own part
        std::function<void(const std::string& id)> choose;    // puts it on the car
    };

    struct ColorChoice {
        std::function<engine::Colour()> get;                  // what the car shows now, whoever chose it
        std::function<void(engine::Colour)> set;              // in every frame while a finger moves
    };
    enum class MaterialType { BodyPaint, WheelPaint, Body };
    struct MaterialChoice {
        MaterialType type;
        std::function<std::string()> get;
        std::function<void(const std::string& id)> set;
        // Of `Body`: the paint that its painted sample wears.
        std::string paintId = "_Gloss";
        engine::Colour paintColor{0.5f, 0.5f, 0.5f, 1};
    };
    struct ColorField {
        std::vector<ColorChoice> colors;                      // up to three; two beside a material
        std::optional<MaterialChoice> material;               // none: colours alone
    };

    /// Shares 0..1 of what the car allows.
    struct ValueField {
        std::string name;
        std::function<float()> get;
        std::function<void(float)> set;                       // in every frame while the slider moves
    };

    std::variant<Directory, PartList, ColorField, ValueField> panel;
    std::string_view camera = ExteriorKey::Camera_Default;
    std::string next;                                         // where fitting leads; empty: there is nothing to fit
    bool isCommitting = true;                                 // false: the choice is only remembered, `next` completes it
    std::function<void()> undo;                               // what was fitted is on the car again
    std::function<void()> leave;                              // once, whichever way the player leaves the key
    std::string instead;                                      // nothing to choose: what there is gets fitted, and this key shown
};

} // namespace game
