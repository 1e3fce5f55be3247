/*
 * Plans one task per source file, which tests the extension, reads the text, runs the check and
 * writes the text unchanged under the same path.
 */
#include "tools/content/CopyStep.h"
#include "tools/content/Sources.h"
#include "tools/content/Work.h"

namespace content {

CopyStep::CopyStep(std::string folder, std::string extension, Check check)
    : m_Folder(std::move(folder)), m_Extension(std::move(extension)), m_Check(std::move(check)) {}

void CopyStep::AddTasks(const Sources& sources, Plan& plan) const {
    std::vector<Source> files = sources.Below(m_Folder);
    if (const Source* file = sources.Find(m_Folder)) files.push_back(*file);
    for (const Source& source : files) {
        // Holds copies, so the task needs neither this loop nor the step itself when it runs.
        const auto run = [source, extension = m_Extension, check = m_Check](Work& work) {
            if (!extension.empty() && source.extension() != extension)
                throw Mistake{source.file.string(), 0, "only " + extension + " files belong here"};
            const std::string text = work.Read(source);
            // A check that throws prevents the write; one that merely complains does not.
            if (check) check(source, text, work);
            work.Write(source.path, text);
        };
        plan.Add({"copy " + source.path, run, {}, {}});
    }
}

} // namespace content
