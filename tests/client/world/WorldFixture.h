// `WorldTest`: somebody who asks the back end that remembers, as the services of the client do.
#pragma once

#include <gmock/gmock.h>

#include "engine/core/App.h"
#include "peers/BackEnd.h"
#include "peers/world/Answers.h"
#include "peers/world/Purse.h"
#include "services/clients/Service.h"

namespace Peers {

struct WorldTest : testing::Test {
    template <class T>
    T Ask(Engine::Task<Services::Reply<T>> question) {
        const Services::Reply<T> reply = app.Await(std::move(question));
        EXPECT_EQ(reply.status, 200);
        return reply.message;
    }

    Engine::App app;
    Engine::SimulatedNetwork network;
    BackEnd backEnd{network};
    Purse& purse = backEnd.Know<Purse>();
};

}  // namespace Peers
