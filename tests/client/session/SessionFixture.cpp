/*
 * Sets up the signed-in player and turns errors and requests into lines that tests can compare. An
 * error handler in the scene keeps each message it is given and closes it at once, unless a test
 * holds errors open. Taking errors or requests also empties their list, so each call tells just
 * what came since the last one.
 */
#include "tests/client/session/SessionFixture.h"

#include "client/device/ErrorHandler.h"
#include "engine/scene/Scene.h"

namespace Client::SessionData {

namespace {

class ErrorReader : public ErrorHandler {
public:
    Task<> OnHandle(std::string message) override {
        read.push_back(std::move(message));
        // The message is kept before this, so a test can read an error that is still open.
        if (!open) return Task<>::Of();
        return open->GetTask();
    }

    std::vector<std::string> read;
    std::optional<Engine::TaskSource<>> open;
};
ENGINE_COMPONENT(ErrorReader);

ErrorReader& Reader() { return *Engine::Scenes::FindFirst<ErrorReader>(); }

std::string Lines(const std::vector<std::string>& texts, const char* between) {
    return fmt::format("{}", fmt::join(texts, between));
}

}  // namespace

SessionTest::SessionTest() {
    Engine::SceneObject::Create("errors").Add<ErrorReader>();
    Credential::New(7, 11);
    backEnd.agrees = true;
}

std::string SessionTest::TakeErrors() { return Lines(std::exchange(Reader().read, {}), "\n"); }
void SessionTest::KeepErrorsOpen() { Reader().open.emplace(); }
void SessionTest::Dismiss() {
    // Needs a `KeepErrorsOpen` before it, as there is nothing to complete otherwise.
    Reader().open->TrySet();
    Reader().open.reset();
}

std::string SessionTest::TakeRequests() {
    std::vector<std::string> lines;
    for (const auto& request : std::exchange(backEnd.requests, {})) lines.push_back(request.line);
    return Lines(lines, ", ");
}

void SessionTest::ReadAll() {
    for (const Read& read : reads) read();
    // The reads aren't awaited, so this gives them time to send their requests.
    app.Run(0.1);
}

}  // namespace Client::SessionData
