/*
 * Counts the triangles of a model by walking down its tree of nodes, with three indices to a
 * triangle.
 */
#include "tools/models/Model.h"

namespace models {

static size_t TrianglesBelow(const std::vector<Node>& nodes) {
    size_t count = 0;
    for (const Node& node : nodes) {
        for (const Surface& surface : node.surfaces) count += surface.indices.size() / 3;
        count += TrianglesBelow(node.children);
    }
    return count;
}

size_t Model::Triangles() const { return TrianglesBelow(nodes); }

} // namespace models
