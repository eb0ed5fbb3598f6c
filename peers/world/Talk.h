// `Talk`: the chat of all players. The others say something in it now and then, each in his own time.
//
//     backEnd.Know<Talk>().Say("Anyone for a match?");
#pragma once

#include "peers/world/GlobalChatServer.h"
#include "peers/world/Luck.h"

namespace Peers {

class BackEnd;

class Talk : public Engine::Owner {
public:
    explicit Talk(BackEnd& backEnd);

    /// Where clients find it.
    static std::string GetHost();

    /// Lets one of the others say it.
    void Say(const std::string& text);
    /// For as long as the back end stands.
    Engine::Task<> GoOn();

private:
    BackEnd& backEnd;
    Luck luck;
    GlobalChatServer server;
};

}  // namespace Peers
