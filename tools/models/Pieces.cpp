#include "tools/models/Pieces.h"
#include "engine/core/Fields.h"

namespace models {

std::string Name(Piece piece) { return std::string(engine::WordsOf<Piece>[size_t(piece)]); }
std::string Name(Material material) { return std::string(engine::WordsOf<Material>[size_t(material)]); }

} // namespace models
