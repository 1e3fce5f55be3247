#include "tools/content/Steps.h"
#include "tools/content/BundleStep.h"
#include "tools/content/CarStep.h"
#include "tools/content/CopyStep.h"
#include "tools/content/CourseStep.h"
#include "tools/content/DatabaseStep.h"
#include "tools/content/FontStep.h"
#include "tools/content/Formats.h"
#include "tools/content/ModelStep.h"
#include "tools/content/PictureStep.h"
#include "tools/content/PropStep.h"
#include "tools/content/SkyStep.h"
#include "tools/content/SoundStep.h"
#include "tools/content/Sources.h"
#include "tools/content/Work.h"

namespace content {

static void CheckTemplate(const Source& source, const std::string& text, Work&) { CheckXml(source, text); }

std::vector<std::unique_ptr<Step>> AllSteps() {
    std::vector<std::unique_ptr<Step>> steps;
    steps.push_back(std::make_unique<PictureStep>());
    steps.push_back(std::make_unique<FontStep>());
    steps.push_back(std::make_unique<ModelStep>());
    steps.push_back(std::make_unique<PropStep>());
    steps.push_back(std::make_unique<SkyStep>());
    steps.push_back(std::make_unique<SoundStep>());
    steps.push_back(std::make_unique<BundleStep>());
    steps.push_back(std::make_unique<CarStep>());
    steps.push_back(std::make_unique<CourseStep>());
    steps.push_back(std::make_unique<DatabaseStep>());
    for (const char* folder : {"templates", "scenes", "machines", "clips", "records"})
        steps.push_back(std::make_unique<CopyStep>(folder, ".xml", CheckTemplate));
    for (const char* folder : {"shaders", "Stages", "words", "licences", "notices", "pages", "settings.json"})
        steps.push_back(std::make_unique<CopyStep>(folder));
    return steps;
}

} // namespace content
