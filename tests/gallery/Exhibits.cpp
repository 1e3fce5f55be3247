#include "tests/gallery/Exhibits.h"
#include "engine/animation/Animator.h"
#include "engine/core/Clock.h"
#include "engine/core/Fields.h"
#include "engine/interface/text/Label.h"
#include "engine/picture/drawers/MeshDrawer.h"
#include "engine/values/Format.h"
#include "engine/values/Numbers.h"
#include <cmath>

using namespace engine;

void Turntable::fields(Fields& f) {
    Component::fields(f);
    f("degreesPerSecond", degreesPerSecond);
}
void Turntable::OnUpdate() { object().rotation(object().rotation() * AngleAxis(degreesPerSecond * Time().frame(), Up)); }

void Showpiece::fields(Fields& f) {
    Component::fields(f);
    f("model", model)("paint", paint);
}
void Showpiece::OnCreated() {
    const auto copy = Instantiate(model, Ref<SceneObject>(&object()));
    for (const auto& drawer : copy->GetAllBelow<MeshDrawer>())
        for (size_t slot = 0; slot < drawer->slotCount(); ++slot)
            if (drawer->material(slot) && drawer->material(slot)->shader()->name == "Car/Paint")
                drawer->ownMaterial(slot)->Set("_Color", paint);
}

void LongList::fields(Fields& f) {
    Component::fields(f);
    f("row", row)("count", count);
}
void LongList::OnCreated() {
    for (int i = 1; i <= count; ++i) {
        const auto copy = i == 1 ? row : Instantiate(row, row->parent());
        if (const auto label = copy->GetBelow<Label>()) label->text(Format("{0:D3}  峠の記録", i));
    }
}

void Pendulum::fields(Fields& f) {
    Component::fields(f);
    f("reach", reach)("seconds", seconds);
}
void Pendulum::OnCreated() { m_Middle = object().position(); }
void Pendulum::OnUpdate() { object().position(m_Middle + reach * std::sin(float(GameNow()) * 2 * Pi / seconds)); }

void Conductor::operations(Operations& o) {
    o("Show", [this](bool on) { Get<Animator>()->SetBool("Show", on); });
}

void GestureNotes::fields(Fields& f) {
    Component::fields(f);
    f("label", label);
}
void GestureNotes::operations(Operations& o) {
    o("Say", [this](std::string what) { label->text(what); });
    o("Swiped", [this](int direction) {
        static const char* const names[] = {"← 左へ", "→ 右へ", "↑ 上へ", "↓ 下へ"};
        label->text(names[direction]);
    });
}

void AddExhibits() {
    NamedClasses().Add<GestureNotes>();
    NamedClasses().Add<Showpiece>();
    NamedClasses().Add<Turntable>();
    NamedClasses().Add<LongList>();
    NamedClasses().Add<Pendulum>();
    NamedClasses().Add<Conductor>();
}
