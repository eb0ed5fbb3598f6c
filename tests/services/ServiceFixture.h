// A run of the program with its back end, for tests of the service clients.
#pragma once

#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "peers/BackEnd.h"

namespace Services {

struct ServiceTest : testing::Test {
    template <class T>
    T Await(Engine::Task<T> task) {
        return app.Await(std::move(task), 200);
    }
    /// A header of the latest request.
    std::string Header(const char* name) const {
        const auto& headers = backEnd.requests.back().headers;
        const auto found = headers.find(name);
        return found == headers.end() ? "none" : found->second;
    }

    Engine::Log::Capture log;
    Engine::App app;
    Engine::SimulatedNetwork network;
    Peers::BackEnd backEnd{network};
};

}  // namespace Services
