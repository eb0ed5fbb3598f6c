/*
 * Runs a match in real time and speaks for it to clients over datagrams. Run calls Step at a fixed
 * pace, Step keeps the latest frames, and SendNews gives each client a snapshot or the frames it
 * hasn't acknowledged. Receive handles logins, clock questions and acknowledgements, and passes
 * the rest to Obey, which steers the client's hero. Since datagrams may be lost, repeated or
 * overtaken, news and answers are sent again and old commands are dropped.
 */
#include "tests/peers/battle/BattleServer.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/core/Message.h"
#include "engine/core/Wait.h"
#include "game/protocol/BattleSetup.pb.h"
#include "game/protocol/Command.pb.h"
#include "game/protocol/GameState.pb.h"
#include "game/protocol/Incremental.pb.h"
#include "game/protocol/Packet.h"

namespace Peers {

using namespace trivanta::game;
using Engine::Clock;
using Game::PacketType;

BattleServer::BattleServer(const Engine::NetAddress& at, MatchOptions options)
    : BattleServer(at, MakeBotSetup(), options) {}

BattleServer::BattleServer(const Engine::NetAddress& at, const BattleSetup& setup, MatchOptions options)
    : match(std::make_unique<Match>(setup, options)),
      line(at, [this](const Engine::Datagram& datagram) { Receive(datagram); }) {
    // The loop in Run has no end of its own, so the destructor has to end it before the match
    // goes.
    Engine::Forget(Run());
}

BattleServer::~BattleServer() { EndTasks(); }

// ---- What clients are told ----

Engine::Task<> BattleServer::Run() {
    constexpr double stepLength = Battlefield::StepTime / 1000.0;
    // The next moment is counted from the last planned one, not from now. After a frame as long as
    // three steps, three steps follow at once and the match doesn't fall behind.
    for (double next = Clock::Real() + stepLength;; next += stepLength) {
        while (Clock::Real() < next) co_await Engine::NextFrame();
        Step();
    }
}

void BattleServer::Step() {
    constexpr std::size_t mostFrames = 100;
    // The new frame is stored before anything is sent, so SendNews can rely on at least one being
    // there.
    frames.push_back(match->Step());
    if (frames.size() > mostFrames) frames.pop_front();
    for (Client& client : clients) SendNews(client);
}

void BattleServer::SendNews(Client& client) {
    const int known = std::max(client.acknowledgedState, client.acknowledgedFrame);
    // A snapshot is for clients that never acknowledged one, or whose next frame has been dropped.
    // With frames 51 to 150 kept, a client that knows 50 gets the frames from 51 on, but one that
    // knows 49 needs 50 and gets a snapshot.
    if (client.acknowledgedState == 0 || known + 1 < frames.front()->incremental_id()) {
        if (Clock::Real() < client.nextSnapshot) return;
        // Half a second passes between snapshots, which leaves time for the acknowledgement. Until
        // then this client is sent nothing else.
        client.nextSnapshot = Clock::Real() + 0.5;
        return Send(client, PacketType::GameState, match->MakeSnapshot());
    }
    IncrementalUpdate update;
    for (const auto& frame : frames) {
        // Frames go out again with each step until they are acknowledged, so a lost update is made
        // good by the next.
        if (frame->incremental_id() > known) *update.add_incremental_frames() = *frame;
    }
    update.set_incremental_id(frames.back()->incremental_id());
    Send(client, PacketType::Incremental, update);
}

void BattleServer::Send(const Client& client, PacketType type, const google::protobuf::Message& message) {
    line.Send(client.address, Game::ConvertToCompressedPacket(type, message));
}

// ---- What they say ----

void BattleServer::Receive(const Engine::Datagram& datagram) {
    if (datagram.bytes.empty()) return;
    const auto type = PacketType(datagram.bytes[0]);
    const std::string_view content = std::string_view(datagram.bytes).substr(1);
    if (type == PacketType::Authentication) return Authenticate(datagram);
    // The clock may be asked before login. The client's own message goes back with the server's
    // time added, so its other fields return as they came.
    if (type == PacketType::Synchronization) {
        if (auto time = Engine::ParseMessage<SendTime>(content)) {
            time->set_server_time(match->field.now);
            line.Send(datagram.from, Game::ConvertToCompressedPacket(type, *time));
        }
        return;
    }
    const auto client = std::ranges::find(clients, datagram.from, &Client::address);
    // An unknown sender gets a bare type byte with no content.
    if (client == clients.end()) return line.Send(datagram.from, std::string(1, char(PacketType::NotAuthorized)));
    client->lastHeard = Clock::Real();
    if (type == PacketType::AckState) {
        if (const auto state = Engine::ParseMessage<AckState>(content)) {
            // An acknowledgement that arrives late must not take the client back to an older
            // state.
            client->acknowledgedState = std::max(client->acknowledgedState, state->incremental_id());
        }
    } else if (type == PacketType::AckIncremental) {
        if (const auto update = Engine::ParseMessage<AckIncremental>(content)) {
            client->acknowledgedFrame = std::max(client->acknowledgedFrame, update->incremental_id());
        }
    } else {
        Obey(*client, datagram.bytes);
    }
}

void BattleServer::Authenticate(const Engine::Datagram& datagram) {
    const auto login = Engine::ParseMessage<Authentication>(std::string_view(datagram.bytes).substr(1));
    if (!login) return;
    const auto& heroes = match->GetHeroes();
    // A user who comes back gets the hero he had. Otherwise he takes the first one without a user,
    // and is turned away when none is left.
    auto hero = std::ranges::find(heroes, login->user_id(), &Hero::GetUserId);
    if (hero == heroes.end()) {
        hero = std::ranges::find_if(heroes, [](const Hero* each) { return each->GetUserId() == 0; });
        if (hero == heroes.end()) return line.Send(datagram.from, std::string(1, char(PacketType::NotAuthorized)));
        (*hero)->SetUser(login->user_id());
    }
    const int playerIndex = (*hero)->GetPlayerIndex();
    // The same again while our answer is on its way.
    const auto isHere = [&](const Client& each) { return each.address == datagram.from; };
    // A repeated login from the same address keeps the client and what it has acknowledged. From a
    // new address it replaces the player's old client, so that no player has two.
    if (std::ranges::none_of(clients, isHere)) {
        std::erase_if(clients, [=](const Client& each) { return each.playerIndex == playerIndex; });
        clients.push_back({.address = datagram.from, .playerIndex = playerIndex});
    }
    AuthenticationAck answer;
    answer.set_user_id(login->user_id());
    answer.set_player_index(playerIndex);
    line.Send(datagram.from, Game::ConvertToCompressedPacket(PacketType::AuthenticationAck, answer));
}

// Reads the packet as Input and calls wish with it, unless it can't be parsed or was obeyed
// before. Inputs without an input_id are not checked for repetition.
template <class Input, class Wish>
void BattleServer::Obey(Client& client, const std::string& packet, Wish wish) {
    const auto input = Engine::ParseMessage<Input>(std::string_view(packet).substr(1));
    if (!input) return;
    if constexpr (requires { input->input_id(); }) {
        const auto type = PacketType(packet[0]);
        InputMovementAck acknowledgement;  // all of them have this form
        acknowledgement.set_input_id(input->input_id());
        // The acknowledgement goes out before the check for repetition, because a client that
        // missed the first one sends the same input again.
        Send(client, Game::TraitsOf(type).answer, acknowledgement);

        // Numbers grow. Only a program that has been started anew begins with 1 again.
        LatestCommand& latest = latestCommands[{client.playerIndex, type}];
        // The client's commands begin empty with each connection, while latestCommands stays with
        // the player. If 57 was the last number, a new connection may begin with 1, and only the
        // identical packet is refused. After that, a number must be higher than the one before.
        const bool isFirst = client.commands.insert(type).second;
        if (isFirst ? packet == latest.packet : input->input_id() <= latest.id) return;
        latest = {input->input_id(), packet};
    }
    wish(*input);
}

void BattleServer::Obey(Client& client, const std::string& packet) {
    // The index given at login is used as the position in the list of heroes, so the two must
    // agree.
    Hero& hero = *match->GetHeroes()[std::size_t(client.playerIndex)];
    switch (PacketType(packet[0])) {
        case PacketType::InputPosition:
            return Obey<InputMovement>(client, packet, [&](const auto& input) {
                hero.Steer({input.dir_x(), input.dir_y()});
            });
        case PacketType::InputAttack:
            return Obey<InputAttack>(client, packet, [&](const auto& input) {
                hero.SetAttacking(input.button_state(), Game::AttackButtonType(input.prioritize()),
                                  input.targetingtype());
            });
        default:
            return;
    }
}

}  // namespace Peers
