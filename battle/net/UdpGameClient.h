// `UdpGameClient`: connects players and referees with the battle server by datagrams.
#pragma once

#include <memory>
#include <mutex>

#include "battle/net/IGameClient.h"
#include "engine/net/HandlerGate.h"
#include "engine/net/Udp.h"

namespace Game {

class UdpGameClient final : public IGameClient {
public:
    /// Called for each datagram on the thread where it arrives. Returns whether the message is done; otherwise it goes
    /// to the queue. `Disconnect` waits for a call that is still running.
    using ImmediateProcessor = std::function<bool(Message&)>;

    /// Throws when the server's address isn't a number.
    UdpGameClient(Engine::NetAddress server, ImmediateProcessor processor);
    ~UdpGameClient() override;

    Engine::Task<bool> Connect() override;
    void Reconnect() override { Open(); }
    void Disconnect() override;
    void Send(std::string packet) override;

private:
    bool Open();
    void Receive(std::string packet);
    void Fail(Engine::NetFailure why, int failed);

    const Engine::NetAddress server;
    const ImmediateProcessor processor;
    /// Brings calls to the main thread.
    const std::shared_ptr<Engine::HandlerGate> gate = std::make_shared<Engine::HandlerGate>();

    std::mutex mutex;  // for the two below
    std::unique_ptr<Engine::UdpSocket> socket;
    bool isWanted = false;  // whether there should be a connection; if there is no socket then, the connection is lost

    std::atomic<int> connection = 0;  // number of the latest socket
};

}  // namespace Game
