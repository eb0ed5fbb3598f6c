// `PlayerInputs`: the player's commands on their way to the battle server.
//
//     joystick->JoystickMoved.Add(&inputs, &PlayerInputs::SendMovementInput);      // dropped while there is no battle
//     inputs.ResendPendingInput();                                                 // with every frame
//     inputs.Acknowledge(message);                                                 // from any thread
//
// Of most kinds the latest command goes out again with every frame until the server has acknowledged it; one that a
// newer command of its kind has replaced is forgotten. Directions are those of the map, the same for both teams.
//
// Without a battle commands are dropped. Steering and attacking go on until they end, so `TellHeld` says when there is
// one again how far they have come meanwhile.
#pragma once

#include <array>
#include <atomic>
#include <functional>
#include <string>

#include "battle/net/Message.h"
#include "engine/core/Maths.h"
#include "engine/core/Owner.h"
#include "game/ObjectFilterFlag.h"
#include "game/PingState.h"
#include "game/ids/EquipmentId.h"
#include "game/ids/QuickChatId.h"

namespace Game {

class PlayerInputs : public Engine::Owner {
public:
    /// `isSynchronized`: whether there is a battle that commands can go to.
    PlayerInputs(std::function<bool()> isSynchronized, std::function<void(std::string packet)> send)
        : isSynchronized(std::move(isSynchronized)), send(std::move(send)) {}

    /// The player's place in the match, from 0 to 9.
    int playerIndex = 0;

    // ---- Moving and fighting ----

    void SendMovementInput(float dirX, float dirY);
    /// `state`: whether attacking begins or ends. `targetingType`: the player's setting for the choice of targets.
    void SendAttackInput(bool state, AttackButtonType prioritize, int targetingType);
    /// The player begins or cancels the charging of a skill. Does nothing when `sendToServer` is false.
    void SendSkillPressInput(int slotIndex, bool sendToServer);
    void SendSkillCancelInput(int slotIndex, bool sendToServer);
    /// The aim is in units of the cast range.
    void SendSkillInput(int slotIndex, float x = 0, float y = 0, int targetId = 0);
    void SendSkillInput(int slotIndex, int targetId) { SendSkillInput(slotIndex, 0, 0, targetId); }
    void SendSkillInputLevelUp(int slotIndex);
    void SendMantraInput(int mantraIndex, float x = 0, float y = 0, int targetId = 0);
    void SendMantraInput(int mantraIndex, int targetId) { SendMantraInput(mantraIndex, 0, 0, targetId); }
    void SendArtifactInput(int targetId = 0);
    void SendRaksatriyaChooseInput(int chooserId, int targetId);

    // ---- Shop, death, other players ----

    void SendEquipmentBuyInput(EquipmentId equipmentId);
    void SendEquipmentSellInput(int slotIndex);
    void SendBuybackInput(int objectId);
    /// Sends the line to one hero, or with 0 to the team.
    void SendQuickChatInput(int senderId, QuickChatId chatId, int targetId = 0);
    /// A point on the enlarged minimap, in its own coordinates.
    void SendMinimapPingInput(int objectId, Engine::Vec2 position, PingState pingState);
    void SendSurrenderGameInput(bool value);
    void SendLeaveGameInput();

    /// After a loss of the connection: what was to happen at once would come late. Purchases and learning are still sent.
    void ForgetCasts();
    /// Where the player steers to and whether he attacks, as new commands.
    void TellHeld();
    void ResendPendingInput();
    void Acknowledge(Message& acknowledgement);

private:
    /// The latest command of a kind that the server acknowledges.
    struct PendingInput {
        explicit PendingInput(PacketType type) : type(type) {}

        const PacketType type;
        int nextId = 1;
        std::string packet;
        std::atomic<int> id = 0;  // of the command that still waits; none has 0
    };

    template <class Input>
    void Send(PacketType type, Input input);

    // What the player does at present, with and without a battle.
    Engine::Vec2 direction;
    bool isAttacking = false;
    AttackButtonType prioritized{};
    int targetPriority = 0;

    const std::function<bool()> isSynchronized;
    const std::function<void(std::string)> send;
    // In the order in which they are sent again.
    std::array<PendingInput, 12> pendingInputs{
        PendingInput(PacketType::InputPosition),     PendingInput(PacketType::InputAttack),
        PendingInput(PacketType::InputSkill),        PendingInput(PacketType::InputLevelUpSkill),
        PendingInput(PacketType::InputMantra),       PendingInput(PacketType::InputArtifact),
        PendingInput(PacketType::InputEquipmentBuy), PendingInput(PacketType::InputEquipmentSell),
        PendingInput(PacketType::InputQuickChat),    PendingInput(PacketType::InputSkillPress),
        PendingInput(PacketType::InputSkillCancel),  PendingInput(PacketType::InputMapPing),
    };
};

}  // namespace Game
