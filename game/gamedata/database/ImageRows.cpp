#include "game/gamedata/database/ImageRows.h"

namespace game {

void ImageRow::fields(Fields& f) {
    f("Id", Id)("Name", Name)("Image", Image)("Width", Width)("Height", Height)("Format", Format)("Mipmap", Mipmap);
}

void Photos::fields(Fields& f) {
    f("Name", Name)("Id", Id)("Photo", Photo)("Width", Width)("Height", Height)("Format", Format)("Mipmap", Mipmap);
}

} // namespace game
