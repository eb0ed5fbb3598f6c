// The back end on a free port of this machine, for a client that runs as a program of its own.
//
//     BackEnd backEnd;
//     LocalServer server(backEnd);
//     ServiceConnections::Configure(R"({"server": ")" + server.Address() + R"("})");      // or its settings
#pragma once

#include <memory>
#include <string>

#include "peers/BackEnd.h"

namespace Peers {

class LocalServer {
public:
    /// Port 0 means any that is free.
    explicit LocalServer(BackEnd& backEnd, int port = 0);
    ~LocalServer();

    /// "http://127.0.0.1:34567"
    const std::string& Address() const { return address; }

private:
    struct Listener;
    std::string address;
    std::shared_ptr<Listener> listener;
};

}  // namespace Peers
