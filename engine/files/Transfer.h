#pragma once
#include <atomic>
#include <chrono>
#include <filesystem>
#include <string>
#include <utility>
#include <vector>

namespace engine {

using TextPairs = std::vector<std::pair<std::string, std::string>>;

struct FormFile {
    std::string field;
    std::string name;                                         // of the file, as the server shall see it
    std::string bytes;
    std::string type = "application/octet-stream";
};

/// What is asked of a server, and what comes back. The answer belongs to the worker until `finished` reads true.
struct Transfer {
    static constexpr size_t largestAnswer = 256 << 20;        // bytes; what sends more is no server of the game

    std::string address;
    TextPairs headers;
    bool sends = false;                                       // by POST
    std::string body;
    TextPairs fields;                                         // of a form with files
    std::vector<FormFile> files;
    std::filesystem::path certificates;                       // trusted beside those of the system; may be none
    std::chrono::steady_clock::time_point started = std::chrono::steady_clock::now();

    std::atomic<bool> abandoned = false;                      // nobody waits for the answer any more
    std::atomic<int64_t> moved = 0;                           // bytes, there and back

    int status = 0;
    std::string error;                                        // of the transport; empty = the answer is whole
    std::string answer;
    std::atomic<bool> finished = false;
};

} // namespace engine
