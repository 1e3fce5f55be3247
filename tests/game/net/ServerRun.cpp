#include "tests/game/net/ServerRun.h"
#include "engine/files/Files.h"

ServerContent::ServerContent(const std::string& settings) {
    Files::Write(content() / "settings.json", settings);
    Files::Write(content() / "pages/contact/index.html", "help");
    Files::Write(content() / "notices/20240105_old.txt", "date: 2024-01-05 10:00:00\ntype: event\ntitle: 古い知らせ\n\n一行目\n二行目\n");
    Files::Write(content() / "notices/20240201_new.txt", "date: 2024-02-01 10:00:00\ntype: update\ntitle: 新しい知らせ\n\n本文\n");
    Files::Write(content() / "notices/29990101_future.txt", "date: 2999-01-01 00:00:00\ntype: news\ntitle: 未来\n\n本文\n");
    Files::Write(folder.path / "content.downloads/Android/cars/one", "a bundle");
    Files::Write(folder.path / "secret", "nobody's business");
}

ServerTest::ServerTest() : engine({.data = files.content(), .store = device.path}), servers(engine.Add<GameServers>()) {}

std::shared_ptr<WebRequest> ServerTest::Finish(std::shared_ptr<WebRequest> request) {
    for (int i = 0; i < 1000 && !request->done(); ++i) engine.Frame(1 / 30.);
    return request;
}

bool ServerTest::Finish(FrameTask task) {
    bool isRunning = task.Step();
    for (int i = 0; isRunning && i < 1000; ++i) {
        engine.Frame(1 / 30.);
        isRunning = task.Step();
    }
    return !isRunning;
}

std::string ServerTest::addressOf(const std::string& path) const {
    const std::string api = servers.apiAddress();
    return api.substr(0, api.size() - std::string("/api/").size()) + path;
}
