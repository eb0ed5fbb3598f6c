// A battle server without a battle: it counts frames, sends them until they are acknowledged, and keeps the commands
// that a game would get. It takes a step whenever the test says so.
#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Message.h"
#include "engine/net/Udp.h"
#include "game/protocol/Command.pb.h"
#include "game/protocol/GameState.pb.h"
#include "game/protocol/Incremental.pb.h"
#include "game/protocol/Packet.h"
#include "tests/battle/net/Commands.h"

namespace Game {

class ScriptedServer {
public:
    /// Port 0 takes a free one.
    explicit ScriptedServer(Engine::NetAddress at) : address(std::move(at)) { Open(); }

    void Open() {
        socket = Engine::UdpSocket::Bind(address);
        address = socket->GetAddress();
        socket->Start({.received = [this](const Engine::Datagram& datagram) { Receive(datagram); }});
    }
    void Close() { socket.reset(); }
    /// Makes the server forget everybody, and count its frames anew.
    void Restart() {
        client.reset();
        frame = 0;
    }

    void Step() {
        ++frame;
        if (!client || !socket || isSilent || !hasBattle) return;
        if (acknowledgedState == 0) {
            if (frame % 5 != 0) return;
            trivanta::game::GameState state;
            state.set_incremental_id(frame);
            SendPacket(PacketType::GameState, state);
        } else {
            trivanta::game::IncrementalUpdate update;
            update.set_incremental_id(frame);
            for (int id = std::max(acknowledgedState, acknowledgedFrame) + 1; id <= frame; ++id) {
                update.add_incremental_frames()->set_incremental_id(id);
            }
            SendPacket(PacketType::Incremental, update);
        }
    }

    Engine::NetAddress address;
    /// The commands that a game would get: each one once, and none that is older than another of its kind.
    std::map<PacketType, std::vector<Command>> commands;
    int received = 0;  // commands, repeated ones too
    int frame = 1000;
    bool isSilent = false;
    bool hasBattle = true;
    std::vector<std::string> recording;

private:
    template <class M>
    static M Read(const std::string& packet) {
        return Engine::ParseMessage<M>(packet.substr(1)).value();
    }
    void SendPacket(PacketType type, const google::protobuf::Message& message) {
        recording.push_back(ConvertToCompressedPacket(type, message));
        socket->SendTo(*client, recording.back());
    }
    void Acknowledge(int& latest, int id) {
        if (id <= frame) latest = std::max(latest, id);
    }
    void Receive(const Engine::Datagram& datagram) {
        using namespace trivanta::game;
        if (isSilent) return;
        const auto type = PacketType(datagram.bytes[0]);
        if (type == PacketType::Authentication) {
            if (client != datagram.from) acknowledgedState = acknowledgedFrame = 0;
            client = datagram.from;
            SendPacket(PacketType::AuthenticationAck, AuthenticationAck());
        } else if (client != datagram.from) {
            socket->SendTo(datagram.from, std::string(1, char(PacketType::NotAuthorized)));
        } else if (type == PacketType::Synchronization) {
            auto time = Read<SendTime>(datagram.bytes);
            time.set_server_time(frame * 20);
            socket->SendTo(datagram.from, ConvertToCompressedPacket(type, time));
        } else if (type == PacketType::AckState) {
            Acknowledge(acknowledgedState, Read<AckState>(datagram.bytes).incremental_id());
        } else if (type == PacketType::AckIncremental) {
            Acknowledge(acknowledgedFrame, Read<AckIncremental>(datagram.bytes).incremental_id());
        } else {
            ++received;
            const Command command(datagram.bytes);
            auto& known = commands[type];
            if (known.empty() || command.id > known.back().id) known.push_back(command);
            InputMovementAck acknowledgement;  // all of them have this form
            acknowledgement.set_input_id(command.id);
            const PacketType answer = TraitsOf(type).answer;
            if (answer != PacketType::None) socket->SendTo(*client, ConvertToCompressedPacket(answer, acknowledgement));
        }
    }

    std::unique_ptr<Engine::UdpSocket> socket;
    std::optional<Engine::NetAddress> client;
    int acknowledgedState = 0, acknowledgedFrame = 0;
};

}  // namespace Game
