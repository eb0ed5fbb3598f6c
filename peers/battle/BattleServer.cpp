/*
 * Runs a match in steps of real time and keeps its clients up to date over datagrams. Receive
 * takes what arrives: a login ties an address to a hero, acknowledgements note how far a client
 * has come, and commands go through Obey to the hero or the match. Step appends what happened to
 * `frames`, from which SendNews gives each client the part it hasn't confirmed, or a whole
 * snapshot. Hear and Watch judge from the times of these packets whether a player is idle or away.
 * Begin has to come before all this, as the others rely on a match and at least one frame.
 */
#include "peers/battle/BattleServer.h"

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

namespace {

/// Spectators come to the same port as players. A drawn one may be taken for streams: then another is drawn.
std::unique_ptr<SpectatorStream> ListenBeside(PacketLine& line, bool isDrawn) {
    // The first port and up to 20 others are tried, 21 in all.
    for (int triesLeft = 20;; --triesLeft) {
        try {
            return std::make_unique<SpectatorStream>(line.GetAddress());
        } catch (const Engine::NetError&) {
            // A port that the caller named isn't exchanged for another; the error goes to him.
            if (!isDrawn || triesLeft == 0) throw;
            line.OpenElsewhere();
        }
    }
}

}  // namespace

BattleServer::BattleServer(const Engine::NetAddress& at, MatchOptions options)
    : BattleServer(at, MakeBotSetup(), options) {}

BattleServer::BattleServer(const Engine::NetAddress& at, const BattleSetup& setup, MatchOptions options)
    : line(at, [this](const Engine::Datagram& datagram) { Receive(datagram); }),
      setup(std::make_unique<BattleSetup>(setup)),
      options(options),
      spectators(ListenBeside(line, at.port == 0)) {
    // Before Run and before any packet is handled, because both read `match` and `frames`.
    Begin();
    Engine::Forget(Run());
}

// Run never returns by itself, so it is ended while the members it uses still exist.
BattleServer::~BattleServer() { EndTasks(); }

void BattleServer::Begin() {
    match = std::make_unique<Match>(*setup, options);
    // Raised after the match is made, so the first one has exactly the seed that was asked for.
    ++options.seed;  // the next one is another
    hasToldEnd = false;
    clients.clear();
    // Numbers from the previous match would make Obey take new commands for old ones.
    latestCommands.clear();
    frames.clear();
    // From here on `frames` is never empty: Step adds one before it drops one. Others may call
    // front() and back() unchecked.
    frames.push_back(match->Step());
}

// ---- What clients are told ----

Engine::Task<> BattleServer::Run() {
    constexpr double stepLength = Battlefield::StepTime / 1000.0;
    // `next` grows by a fixed step and not from the current time, so delays don't add up. After a
    // hitch of three steps, three are made in a row without waiting.
    for (double next = Clock::Real() + stepLength;; next += stepLength) {
        while (Clock::Real() < next) co_await Engine::NextFrame();
        Step();
    }
}

void BattleServer::Step() {
    constexpr std::size_t mostFrames = 100;
    // This holds the match before the first login, and again once all clients have been dropped.
    if (waitsForPlayers && clients.empty()) return;
    frames.push_back(match->Step());
    // Whoever lags further behind than these frames reach gets a snapshot from SendNews.
    if (frames.size() > mostFrames) frames.pop_front();
    spectators->Add(*match, *frames.back());
    if (replay) replay->Add(*frames.back());
    for (Client& client : clients) {
        Watch(client);
        SendNews(client);
    }
    std::erase_if(clients, [this](const Client& each) {
        constexpr double longestAbsence = 30;
        const bool isGone = Clock::Real() > each.lastHeard + longestAbsence;
        // With |= a player who has left by command stays so, though his client is still heard.
        HeroOf(each).hasLeft |= isGone;
        return isGone;
    });
    // The exchange is reached only when the match is over, so the event is raised once a match;
    // Begin resets it.
    if (match->IsOver() && !std::exchange(hasToldEnd, true)) Ended.Raise();
}

void BattleServer::SendNews(Client& client) {
    const int known = std::max(client.acknowledgedState, client.acknowledgedFrame);
    // Frames are changes, so they need a confirmed snapshot below them and no gap. With frames 101
    // to 200 at hand, a client that knows 100 can go on, but one that knows 99 lacks frame 100 and
    // starts over.
    if (client.acknowledgedState == 0 || known + 1 < frames.front()->incremental_id()) {
        // Snapshots are repeated until one is confirmed, but at most twice a second.
        if (Clock::Real() < client.nextSnapshot) return;
        client.nextSnapshot = Clock::Real() + 0.5;
        return Send(client, PacketType::GameState, match->MakeSnapshot());
    }
    IncrementalUpdate update;
    // Everything unconfirmed is sent again in each step, so a lost datagram needs no request: with
    // 7 confirmed and 10 the latest, 8, 9 and 10 go out.
    for (const auto& frame : frames) {
        if (frame->incremental_id() > known) *update.add_incremental_frames() = *frame;
    }
    update.set_incremental_id(frames.back()->incremental_id());
    Send(client, PacketType::Incremental, update);
}

void BattleServer::Send(const Client& client, PacketType type, const google::protobuf::Message& message) {
    line.Send(client.address, Game::ConvertToCompressedPacket(type, message));
}

// Relies on the heroes standing in the order of their player indices, and on Begin dropping the
// clients along with their match.
Hero& BattleServer::HeroOf(const Client& client) const { return *match->GetHeroes()[std::size_t(client.playerIndex)]; }

constexpr double LongestSilence = 3;

void BattleServer::Hear(Client& client, bool isCommand) const {
    const double now = Clock::Real();
    // Coming back after a silence counts as a command, or the player would return already idle.
    // The test needs the old `lastHeard`, so that is set afterwards.
    if (isCommand || now > client.lastHeard + LongestSilence) client.lastCommand = now;
    client.lastHeard = now;
    Watch(client);
}

void BattleServer::Watch(Client& client) const {
    constexpr double longestRest = 60, timeToAnswer = 20;
    const double now = Clock::Real();
    Hero& hero = HeroOf(client);
    // Only while the player himself is in charge: what his hero does while away doesn't prove that
    // he is there.
    if (!hero.isAway && hero.GetState() != Game::ObjectState::Idle) client.lastCommand = now;  // he is still at it
    hero.isIdle = now > client.lastCommand + longestRest;
    // A silent client is away after 3 seconds. One that is heard but gives no command is idle
    // after 60 and away after 80.
    const bool isAway =
        now > client.lastHeard + LongestSilence || now > client.lastCommand + longestRest + timeToAnswer;
    // Goes on only at the moment of return, when the hero was away and no longer is. Movement and
    // attack are then stopped, so that the player starts from rest.
    if (!std::exchange(hero.isAway, isAway) || isAway) return;
    hero.Steer({});
    hero.SetAttacking(false);
}

// ---- What they say ----

void BattleServer::Receive(const Engine::Datagram& datagram) {
    // The type is the first byte; without one, both lines below would read past the end.
    if (datagram.bytes.empty()) return;
    const auto type = PacketType(datagram.bytes[0]);
    const std::string_view content = std::string_view(datagram.bytes).substr(1);
    if (type == PacketType::Authentication) return Authenticate(datagram);
    const auto client = std::ranges::find(clients, datagram.from, &Client::address);
    if (client == clients.end()) return line.Send(datagram.from, std::string(1, char(PacketType::NotAuthorized)));
    // These three come without the player doing anything, so they prove a connection but not his
    // presence. All other types count as commands.
    const bool isCommand =
        type != PacketType::Synchronization && type != PacketType::AckState && type != PacketType::AckIncremental;
    Hear(*client, isCommand);
    if (isCommand) return Obey(*client, datagram.bytes);
    // Datagrams may overtake each other, so a number never goes back. One beyond the latest frame
    // is ignored, or SendNews would leave out frames the client has never had.
    const auto acknowledge = [this](int& latest, int id) {
        if (id <= frames.back()->incremental_id()) latest = std::max(latest, id);
    };
    if (type == PacketType::Synchronization) {
        if (auto time = Engine::ParseMessage<SendTime>(content)) {
            // The client's own message goes back with the match's time added.
            time->set_server_time(match->field.now);
            Send(*client, type, *time);
        }
    } else if (type == PacketType::AckState) {
        if (const auto state = Engine::ParseMessage<AckState>(content)) {
            acknowledge(client->acknowledgedState, state->incremental_id());
        }
    } else if (const auto update = Engine::ParseMessage<AckIncremental>(content)) {
        acknowledge(client->acknowledgedFrame, update->incremental_id());
    }
}

void BattleServer::Authenticate(const Engine::Datagram& datagram) {
    const auto login = Engine::ParseMessage<Authentication>(std::string_view(datagram.bytes).substr(1));
    if (!login) return;
    // The client logs in again while our answer is on its way.
    if (std::ranges::find(clients, datagram.from, &Client::address) == clients.end()) {
        const bool isDrafted = std::ranges::any_of(setup->players(), &PlayerSetup::user_id);
        // Only a match without named players starts again, at the first login from a new address
        // after its end. This drops all clients, who have to log in anew.
        if (match->IsOver() && !isDrafted) Begin();
        const auto& heroes = match->GetHeroes();
        // A known user gets his own hero back. Otherwise a match without named players gives him
        // the first hero whose user is 0; in a drafted one he is turned away.
        auto hero = std::ranges::find(heroes, login->user_id(), &Hero::GetUserId);
        if (hero == heroes.end()) {
            hero = isDrafted ? heroes.end() : std::ranges::find(heroes, 0, &Hero::GetUserId);
            if (hero == heroes.end()) return line.Send(datagram.from, std::string(1, char(PacketType::NotAuthorized)));
            (*hero)->SetUser(login->user_id());
        }
        const int playerIndex = (*hero)->GetPlayerIndex();
        // A hero has one client: whoever logs in from a new address replaces his old one.
        std::erase_if(clients, [=](const Client& each) { return each.playerIndex == playerIndex; });
        clients.push_back({.address = datagram.from, .playerIndex = playerIndex});
        // Sets `lastHeard` to now; otherwise the next step could drop the newcomer as long absent.
        Hear(clients.back(), true);
        (*hero)->hasLeft = false;
    }
    // Sent to clients already logged in as well, since the earlier answer may have been lost.
    AuthenticationAck answer;
    answer.set_user_id(login->user_id());
    line.Send(datagram.from, Game::ConvertToCompressedPacket(PacketType::AuthenticationAck, answer));
}

// NaN or infinity in either number makes the sum not finite, so one check covers both, and the
// hero gets no direction.
Engine::Vec2 ToVector(float x, float y) { return std::isfinite(x + y) ? Engine::Vec2{x, y} : Engine::Vec2{}; }

/// The type of the message that a wish reads.
template <class Wish, class Input>
Input InputOf(void (Wish::*)(const Input&) const);

// Reads the packet as the message type that the wish takes, confirms it, and runs the wish unless
// the command is a repeat. Messages without an `input_id` are neither confirmed nor compared.
template <class Wish>
void BattleServer::Obey(Client& client, const std::string& packet, Wish wish) {
    using Input = decltype(InputOf(&Wish::operator()));
    const auto input = Engine::ParseMessage<Input>(std::string_view(packet).substr(1));
    if (!input) return;
    if constexpr (requires { input->input_id(); }) {
        const auto type = PacketType(packet[0]);
        InputMovementAck acknowledgement;  // all of them have this form
        acknowledgement.set_input_id(input->input_id());
        // Confirmed before the check for repeats: a client that sends again may have missed the
        // first confirmation.
        Send(client, Game::TraitsOf(type).answer, acknowledgement);

        // Numbers grow. Only a program that has been started anew begins with 1 again.
        LatestCommand& latest = latestCommands[{client.playerIndex, type}];
        // `commands` starts empty with each login, while `latestCommands` outlasts it. If 7 was
        // the latest and a restarted client sends 1, that is its first of this type and is obeyed
        // unless the packet is identical. From then on only higher numbers pass, so 2 is obeyed
        // and a second 2 is not.
        const bool isFirst = client.commands.insert(type).second;
        if (isFirst ? packet == latest.packet : input->input_id() <= latest.id) return;
        latest = {input->input_id(), packet};
    }
    wish(*input);
}

void BattleServer::Obey(Client& client, const std::string& packet) {
    // The hero follows from the sender's login, not from the packet, so a client commands only its
    // own.
    Hero& hero = HeroOf(client);
    Battlefield& field = match->field;
    switch (PacketType(packet[0])) {
        case PacketType::InputPosition:
            return Obey(client, packet,
                        [&](const InputMovement& input) { hero.Steer(ToVector(input.dir_x(), input.dir_y())); });
        case PacketType::InputAttack:
            return Obey(client, packet, [&](const InputAttack& input) {
                hero.SetAttacking(input.button_state(), Game::AttackButtonType(input.prioritize()),
                                  input.targetingtype());
            });
        case PacketType::InputSkillPress:
            return Obey(client, packet,
                        [&](const InputSkillPress& input) { hero.ChargeSkill(input.slot_index(), true); });
        case PacketType::InputSkillCancel:
            return Obey(client, packet,
                        [&](const InputSkillCancel& input) { hero.ChargeSkill(input.slot_index(), false); });
        case PacketType::InputSkill:
            return Obey(client, packet, [&](const InputSkill& input) {
                hero.CastSkill(input.slot_index(), ToVector(input.dir_x(), input.dir_y()), input.target_id());
            });
        case PacketType::InputLevelUpSkill:
            return Obey(client, packet, [&](const InputLevelUpSkill& input) { hero.RaiseSkill(input.slot_index()); });
        case PacketType::InputMantra:
            return Obey(client, packet, [&](const InputMantra& input) {
                hero.CastMantra(input.mantra_index(), ToVector(input.dir_x(), input.dir_y()), input.target_id());
            });
        case PacketType::InputEquipmentBuy:
            return Obey(client, packet,
                        [&](const InputBuyEquipment& input) { hero.Buy(Game::EquipmentId(input.equipment_id())); });
        case PacketType::InputEquipmentSell:
            return Obey(client, packet, [&](const InputSellEquipment& input) { hero.Sell(input.slot_index()); });
        case PacketType::InputBuyback:
            return Obey(client, packet, [&](const InputBuyback&) { hero.BuyBack(); });
        case PacketType::InputSurrender:
            return Obey(client, packet, [&](const InputSurrender& input) { match->Vote(hero, input.votevalue()); });
        case PacketType::InputArtifact:
            return Obey(client, packet,
                        [&](const InputArtifact& input) { match->UseArtifact(hero, input.target_id()); });
        case PacketType::InputRaksatriyaChoose:
            return Obey(client, packet,
                        [&](const InputRaksatriyaChoose& input) { match->ChooseRaksatriya(hero, input.target_id()); });
        // The client stays listed and still gets news until it has been silent for 30 seconds; a
        // new login takes `hasLeft` back.
        case PacketType::InputLeaveGame:
            return Obey(client, packet, [&](const InputLeaveGame&) {
                field.Tell(&Event::mutable_playerleavegame).set_player_index(hero.GetId());
                hero.hasLeft = true;
                PlayerLeft.Raise(hero.GetUserId());
            });
        case PacketType::InputQuickChat:
            return Obey(client, packet, [&](const InputQuickChat& input) {
                QuickChatChosed& chat = field.Tell(&Event::mutable_quick_chat_chosed);
                chat.set_object_id(hero.GetId());
                chat.set_quick_chat_id(input.quick_chat_id());
                chat.set_target_id(input.target_id());
            });
        case PacketType::InputMapPing:
            return Obey(client, packet, [&](const InputMapPing& input) {
                MapPinged& ping = field.Tell(&Event::mutable_map_pinged);
                ping.set_object_id(hero.GetId());
                ping.set_pos_x(input.pos_x());
                ping.set_pos_y(input.pos_y());
                ping.set_ping_state(input.ping_state());
            });
        // Unknown types do nothing here, though Hear has already counted them as a sign of the
        // player.
        default:
            return;
    }
}

}  // namespace Peers
