#include "tools/content/Builder.h"
#include "game/assets/AssetListUtility.h"
#include "tools/content/BundleList.h"
#include "tools/content/Disk.h"
#include "tools/content/Records.h"
#include "tools/content/Sources.h"
#include "tools/content/Store.h"
#include "tools/content/TaskQueue.h"
#include "tools/content/Work.h"
#include <algorithm>
#include <map>
#include <optional>
#include <set>

namespace content {

// Whether the files hold what they held; notes new dates.
static bool AreUnchanged(FileStates& files) {
    return std::all_of(files.begin(), files.end(), [](auto& entry) {
        auto& [file, state] = entry;
        std::string stamp = Stamp(file);
        if (stamp.empty() || stamp == state.stamp) return !stamp.empty();
        state.stamp = std::move(stamp);
        return Fingerprint(ReadFile(file).value_or("")) == state.fingerprint;
    });
}

/// Names the code below a folder. Code that was changed after this program was linked isn't in it: what it makes then must not be
/// taken for the new code's.
static std::string StateOfCode(const std::filesystem::path& folder) {
    static const std::filesystem::path program = std::filesystem::canonical("/proc/self/exe");
    const auto linked = std::filesystem::last_write_time(program);
    const auto files = FilesBelow(folder);
    const bool isNewer =
        std::ranges::any_of(files, [&](const auto& file) { return std::filesystem::last_write_time(file.second) > linked; });
    return FolderFingerprint(folder) + " " + (isNewer ? Stamp(program) + " " : "");
}

static Plan MakePlan(const std::vector<std::unique_ptr<Step>>& steps, const Sources& sources, const std::filesystem::path& code) {
    Plan plan;
    for (const std::unique_ptr<Step>& step : steps) {
        std::string codeState;
        for (const std::string& folder : step->codeFolders()) codeState += code.empty() ? "" : StateOfCode(code / folder);
        Plan part;
        step->AddTasks(sources, part);
        const size_t offset = plan.tasks().size();
        for (Task task : part.tasks()) {
            task.settings = codeState + task.settings;
            for (size_t& earlier : task.after) earlier += offset;
            plan.Add(std::move(task));
        }
    }
    std::set<std::string> names;
    for (const Task& task : plan.tasks())
        if (!names.insert(task.name).second) throw std::logic_error("two tasks are called " + task.name);
    return plan;
}

static void RemoveLeftovers(const std::map<std::string, Record>& before, const std::map<std::string, Record>& now) {
    std::set<std::filesystem::path> kept;
    for (const auto& [name, record] : now)
        for (const auto& [file, state] : record.writes) kept.insert(file);
    for (const auto& [name, record] : before)
        for (const auto& [file, state] : record.writes)
            if (!kept.contains(file)) std::filesystem::remove(file);
}

namespace {

/// What became of a task. It has not succeeded until it was reached.
struct Result {
    Record record;
    std::vector<Mistake> mistakes;
    bool isBuilt = false;                                     // by this build, not by an earlier one
    bool succeeded = false;
};

} // namespace

/// `isDiskFull`: nothing can be written any more.
static Result Run(const Task& task, Work work, std::atomic<bool>& isDiskFull) {
    Result result{.isBuilt = true};
    std::optional<Mistake> last;
    try {
        task.run(work);
    } catch (const Mistake& mistake) {
        last = mistake;
    } catch (const CannotWrite& failure) {
        last = {task.name, 0, failure.what()};
        isDiskFull = true;
    } catch (const std::exception& failure) {
        last = {task.name, 0, failure.what()};
    }
    result.mistakes = work.mistakes();
    if (last) result.mistakes.push_back(*last);
    result.record = work.record();
    result.record.settings = task.settings;
    result.succeeded = result.mistakes.empty();
    return result;
}

/// What an earlier build made of it, if that still holds, or one in another folder; else it is run.
static Result BringUpToDate(const Task& task, const std::map<std::string, Record>& before, const Store& store, Work work,
                            std::atomic<bool>& isDiskFull) {
    Result result;
    const auto old = before.find(task.name);
    if (old != before.end() && old->second.settings == task.settings) {
        result.record = old->second;
        result.succeeded = AreUnchanged(result.record.reads) && AreUnchanged(result.record.writes);
    }
    if (!result.succeeded) result.succeeded = store.Fetch(task, result.record);
    if (result.succeeded) return result;
    result = Run(task, std::move(work), isDiskFull);
    if (result.succeeded) store.Keep(task, result.record);
    return result;
}

static Outcome OutcomeOf(const std::vector<Task>& tasks, const std::vector<Result>& results) {
    Outcome outcome;
    for (size_t i = 0; i < tasks.size(); ++i) {
        outcome.mistakes.insert(outcome.mistakes.end(), results[i].mistakes.begin(), results[i].mistakes.end());
        if (results[i].isBuilt) outcome.built.push_back(tasks[i].name);
    }
    std::sort(outcome.mistakes.begin(), outcome.mistakes.end());
    outcome.mistakes.erase(std::unique(outcome.mistakes.begin(), outcome.mistakes.end()), outcome.mistakes.end());
    std::sort(outcome.built.begin(), outcome.built.end());
    return outcome;
}

static Outcome CarryOut(const Plan& plan, const Folders& folders, unsigned threads, Progress& progress) {
    const std::filesystem::path& made = folders.made;
    std::filesystem::path aside = made;
    aside += ".work";
    std::filesystem::path bundles = made;
    bundles += ".downloads";
    bundles /= game::AssetListUtility::PlatformName;
    const std::filesystem::path recordFile = aside / "records.json";
    const std::vector<Task>& tasks = plan.tasks();
    const std::map<std::string, Record> before = LoadRecords(recordFile);

    Store::Places places = {{"made", made}, {"aside", aside}, {"bundles", bundles}};
    for (const std::filesystem::path& source : folders.sources) places.emplace_back("source" + std::to_string(places.size()), source);
    const Store store(folders.store, places);

    for (const std::filesystem::path& folder : {made, aside, bundles}) RemoveUnfinished(folder);
    std::vector<Result> results(tasks.size());
    std::atomic<bool> isDiskFull = false;
    progress.pieces = tasks.size();
    RunTasks(tasks, threads, [&](size_t index) {
        if (isDiskFull) return false;
        results[index] = BringUpToDate(tasks[index], before, store, Work(made, aside, bundles), isDiskFull);
        ++progress.done;
        return results[index].succeeded;
    });

    Outcome outcome = OutcomeOf(tasks, results);
    std::map<std::string, Record> now;
    for (size_t i = 0; i < tasks.size(); ++i)
        if (results[i].succeeded) now[tasks[i].name] = results[i].record;
    if (outcome.mistakes.empty()) {
        RemoveLeftovers(before, now);
        WriteBundleList(bundles);
        if (!outcome.built.empty()) store.ThrowAwayOld();
    } else {
        now.insert(before.begin(), before.end());             // leftovers are still known to the build that succeeds
    }
    if (!isDiskFull) SaveRecords(recordFile, now);
    return outcome;
}

Outcome Build(const std::vector<std::unique_ptr<Step>>& steps, const Folders& folders, unsigned threads, Progress& progress) {
    try {
        return CarryOut(MakePlan(steps, Sources(folders.sources), folders.code), folders, threads, progress);
    } catch (const Mistake& mistake) {
        return {{mistake}, {}};
    } catch (const CannotWrite& failure) {
        return {{{folders.made.string(), 0, failure.what()}}, {}};
    }
}

} // namespace content
