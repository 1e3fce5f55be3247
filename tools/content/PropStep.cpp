#include "tools/content/PropStep.h"
#include "tools/content/Picture.h"
#include "tools/content/PictureReader.h"
#include "tools/content/Sources.h"
#include "tools/content/Work.h"
#include "tools/models/GlbWriter.h"
#include "tools/props/Props.h"
#include <memory>

namespace content {

static void WriteProp(const Source& source, Work& work) {
    work.Read(source);                                        // so that it is known to depend on it
    try {
        work.Write("models/props/" + source.name() + ".glb", models::GlbOf(props::BuildProp(source.file)));
    } catch (const std::exception& complaint) {
        throw MistakeIn(source, complaint);
    }
}

void PropStep::AddTasks(const Sources& sources, Plan& plan) const {
    const auto reader = std::make_shared<const PictureReader>(sources);
    for (const Source& source : sources.Below("props", {".svg", ".png"}))
        plan.Add({"picture of a prop " + source.name(), [source, reader](Work& work) {
            engine::Pixels picture = reader->Read(source, work);
            BleedColours(picture);
            work.Write("pictures/props/" + source.name() + ".png", picture.ToPng());
        }, {}, {}});
    for (const Source& source : sources.Below("props", {".json"}))
        plan.Add({"prop " + source.name(), [source](Work& work) { WriteProp(source, work); }, {}, {}});
}

} // namespace content
