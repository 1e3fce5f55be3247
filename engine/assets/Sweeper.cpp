/*
 * Destroys unreferenced templates and assets in rounds until a round finds nothing, then marks the
 * sweep as arrived and gives memory back. Templates need more than a plain count, since their
 * parts may refer to one another: TreeReferences walks the tree and takes such inner references
 * off the total.
 */
#include "engine/assets/Sweeper.h"
#include "engine/assets/Asset.h"
#include "engine/assets/Background.h"
#include <malloc.h>

namespace engine {

namespace {

/// Counts the references to the objects of a tree, and those among them that come from within.
class TreeReferences {
public:
    explicit TreeReferences(SceneObject& tree) : m_Tree(tree) { Visit(tree); }
    size_t fromOutside() const { return m_All - m_FromWithin; }

private:
    void Visit(SceneObject& object) {
        m_All += object.references();
        for (Component* component : object.components()) {
            m_All += component->references();
            for (const auto& field : FieldsOf(*component)) Visit(field.value);
        }
        for (size_t i = 0; i < object.childCount(); ++i) {
            SceneObject* child = object.ChildAt(i).get();     // a reference of our own must not count
            Visit(*child);
        }
    }
    void Visit(FieldValue field) {
        const auto& type = *field.type;
        if (type.kind == FieldKind::Reference) {
            Count(type.object(field.address));
        } else if (type.kind == FieldKind::Signal) {
            for (const WiredCall& call : type.signal(field.address)->wired) Count(call.target.object());
        } else if (type.kind == FieldKind::List) {
            // Lists and records can hold references at any depth, so both are followed down to the
            // single fields. An optional record without a value is skipped.
            for (size_t i = 0; i < type.count(field.address); ++i) Visit(type.element(field.address, i));
        } else if (type.kind == FieldKind::Record && !type.copy && (!type.present || type.present(field.address))) {
            for (const auto& inner : FieldsOf(field)) Visit(inner.value);
        }
    }
    void Count(Object* target) {
        // A reference to a component counts as one to its object, which tells whether it lies in
        // the tree.
        if (auto* component = dynamic_cast<Component*>(target)) target = &component->object();
        if (auto* object = dynamic_cast<SceneObject*>(target); object && object->IsBelow(m_Tree)) ++m_FromWithin;
    }

    SceneObject& m_Tree;
    size_t m_All = 0, m_FromWithin = 0;
};

} // namespace

std::shared_ptr<AssetLoad> Sweeper::Sweep() {
    auto sweep = std::make_shared<AssetLoad>();
    SweepLater(sweep);
    return sweep;
}

void Sweeper::SweepLater(const std::shared_ptr<AssetLoad>& sweep) {
    InBackground().Do([] {}, [this, sweep] {
        // What goes may have been the last to refer to others; that shows once its memory is freed.
        if (DestroyUnused()) return SweepLater(sweep);
        ++sweep->m_Arrived;
        ReturnMemory();
    });
}

void Sweeper::ReturnMemory() {
    InBackground().Do([] { malloc_trim(0); }, [] {});
}

bool Sweeper::DestroyUnused() {
    bool found = false;
    std::erase_if(m_Templates, [](const auto& tree) { return !tree; });
    for (const auto& tree : m_Templates) {
        // With the list's reference and one field pointing at a button inside, 2 in all less 1
        // from within leaves 1, and the tree goes. One more holder outside makes 2, and it stays.
        if (TreeReferences(*tree).fromOutside() > 1) continue;        // one is in our list
        Destroy(tree);
        found = true;
    }
    // Goes through a copy, so that the list of living assets may change while they are destroyed.
    for (Asset* asset : std::vector(LivingAssets())) {
        if (asset->isBeingDestroyed() || asset->origin == Asset::Origin::Packaged || asset->references()) continue;
        Destroy(asset);
        found = true;
    }
    return found;
}

void Sweeper::DestroyTemplates() {
    // The member is emptied first, so nothing met during the destruction still finds these trees
    // in it.
    for (const auto& tree : std::exchange(m_Templates, {})) Destroy(tree);
}

} // namespace engine
