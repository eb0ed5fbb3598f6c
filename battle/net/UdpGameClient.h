// `UdpGameClient`: the battle of a player or referee, by datagrams.
#pragma once

#include <memory>
#include <mutex>

#include "battle/net/IGameClient.h"
#include "engine/net/HandlerGate.h"
#include "engine/net/Udp.h"

namespace Game {

class UdpGameClient final : public IGameClient {
public:
    /// Runs for each datagram where it arrives, which may be another thread, and answers whether that was all. Else the
    /// message goes to the queue. `Disconnect` waits for one that is at work.
    using ImmediateProcessor = std::function<bool(Message&)>;

    /// Throws when the server isn't given by digits.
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
    bool isWanted = false;  // by the main thread: without a socket there is no way to the server, then

    std::atomic<int> connection = 0;  // number of the latest socket
};

}  // namespace Game
