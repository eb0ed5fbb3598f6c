/*
 * Builds a message for each of the player's commands and passes it through one `Send`, which drops
 * it without a battle, stamps it and hands it on as a packet. Kinds that the server acknowledges
 * leave their latest packet and its id in `pendingInputs`. `ResendPendingInput` repeats those
 * until `Acknowledge` sets the id back to 0. The id is atomic because acknowledgements may come
 * from another thread. Movement and attack are also remembered as held state, which `TellHeld`
 * sends anew.
 */
#include "battle/net/PlayerInputs.h"

#include "game/protocol/Command.pb.h"
#include "game/protocol/PackedPlaces.h"

namespace Game {

using namespace trivanta::game;

namespace {

template <class Input>
Input InSlot(int slotIndex) {
    Input input;
    input.set_slot_index(slotIndex);
    return input;
}

template <class Input>
Input Aimed(float x, float y, int targetId) {
    Input input;
    input.set_dir_x(PositiveZero(x));
    input.set_dir_y(PositiveZero(y));
    input.set_target_id(targetId);
    return input;
}

}  // namespace

// Whether a message gets a player index or an input id is settled at compile time by the fields
// that its class has.
template <class Input>
void PlayerInputs::Send(PacketType type, Input input) {
    // This comes before anything is numbered or stored, so a dropped command uses up no id and
    // isn't repeated later.
    if (!isSynchronized()) return;
    if constexpr (requires { input.set_player_index(0); }) input.set_player_index(playerIndex);
    if constexpr (requires { input.set_input_id(0); }) {
        // The result isn't compared with the end: a type whose message has an input id must be
        // listed in `pendingInputs`.
        PendingInput& pending = *std::ranges::find(pendingInputs, type, &PendingInput::type);
        const int id = pending.nextId++;
        input.set_input_id(id);
        pending.packet = ConvertToPacket(type, input);
        // The id must be stored before the packet is sent. An acknowledgement that arrived on
        // another thread before that would find nothing to clear, and the command would go on
        // waiting.
        pending.id = id;
        send(pending.packet);
    } else {
        // Without an input id nothing is kept, so the command goes out just once.
        send(ConvertToPacket(type, input));
    }
}

void PlayerInputs::ResendPendingInput() {
    for (const PendingInput& pending : pendingInputs) {
        // The stored packet goes out unchanged with its old id, so an acknowledgement of any copy
        // settles it.
        if (pending.id != 0 && TraitsOf(pending.type).isRepeated) send(pending.packet);
    }
}

void PlayerInputs::Acknowledge(Message& acknowledgement) {
    const auto* read = acknowledgement.Read<InputMovementAck>();  // all of them have this one form
    if (!read) return;
    for (PendingInput& pending : pendingInputs) {
        // The type of the answer tells the kind of command. The ids alone wouldn't do, since each
        // kind counts from 1 by itself.
        if (TraitsOf(pending.type).answer != acknowledgement.GetType()) continue;
        // If 7 waits, an answer to 6 changes nothing and an answer to 7 sets 0. The variable can't
        // be const, because a failed exchange writes the present id into it.
        int acknowledged = read->input_id();
        pending.id.compare_exchange_strong(acknowledged, 0);  // does nothing if a newer command waits by now
    }
}

void PlayerInputs::ForgetCasts() {
    for (PendingInput& pending : pendingInputs) {
        using enum PacketType;
        constexpr PacketType Casts[] = {InputSkill, InputMantra, InputArtifact, InputQuickChat};
        // `nextId` isn't reset, so a late answer to a forgotten cast can't match a newer one.
        if (std::ranges::count(Casts, pending.type)) pending.id = 0;
    }
}

// Both go through the ordinary methods, so they get new ids and replace whatever movement or
// attack was still waiting.
void PlayerInputs::TellHeld() {
    SendMovementInput(direction.x, direction.y);
    SendAttackInput(isAttacking, prioritized, targetPriority);
}

void PlayerInputs::SendMovementInput(float dirX, float dirY) {
    // Stored before `Send`, which may drop the command, so that `TellHeld` knows the direction
    // even if it changed without a battle.
    direction = {dirX, dirY};
    InputMovement input;
    input.set_dir_x(PositiveZero(dirX));
    input.set_dir_y(PositiveZero(dirY));
    Send(PacketType::InputPosition, input);
}

void PlayerInputs::SendAttackInput(bool state, AttackButtonType prioritize, int targetingType) {
    // All three are kept for the same reason as the direction: `TellHeld` has to repeat the whole
    // command.
    isAttacking = state;
    prioritized = prioritize;
    targetPriority = targetingType;
    InputAttack input;
    input.set_button_state(state);
    input.set_prioritize(int(prioritize));
    input.set_targetingtype(targetingType);
    Send(PacketType::InputAttack, input);
}

void PlayerInputs::SendSkillPressInput(int slotIndex, bool sendToServer) {
    if (sendToServer) Send(PacketType::InputSkillPress, InSlot<InputSkillPress>(slotIndex));
}

void PlayerInputs::SendSkillCancelInput(int slotIndex, bool sendToServer) {
    if (sendToServer) Send(PacketType::InputSkillCancel, InSlot<InputSkillCancel>(slotIndex));
}

void PlayerInputs::SendSkillInput(int slotIndex, float x, float y, int targetId) {
    auto input = Aimed<InputSkill>(x, y, targetId);
    // `Aimed` fills in only what skills and mantras have in common; the slot or index is added by
    // the caller.
    input.set_slot_index(slotIndex);
    Send(PacketType::InputSkill, input);
}

void PlayerInputs::SendSkillInputLevelUp(int slotIndex) {
    Send(PacketType::InputLevelUpSkill, InSlot<InputLevelUpSkill>(slotIndex));
}

void PlayerInputs::SendMantraInput(int mantraIndex, float x, float y, int targetId) {
    auto input = Aimed<InputMantra>(x, y, targetId);
    input.set_mantra_index(mantraIndex);
    Send(PacketType::InputMantra, input);
}

void PlayerInputs::SendArtifactInput(int targetId) {
    InputArtifact input;
    input.set_target_id(targetId);
    Send(PacketType::InputArtifact, input);
}

void PlayerInputs::SendRaksatriyaChooseInput(int chooserId, int targetId) {
    InputRaksatriyaChoose input;
    input.set_chooser_id(chooserId);
    input.set_target_id(targetId);
    Send(PacketType::InputRaksatriyaChoose, input);
}

void PlayerInputs::SendEquipmentBuyInput(EquipmentId equipmentId) {
    InputBuyEquipment input;
    input.set_equipment_id(int(equipmentId));
    Send(PacketType::InputEquipmentBuy, input);
}

void PlayerInputs::SendEquipmentSellInput(int slotIndex) {
    // The names of packet type and message class differ in word order here. `Send` doesn't compare
    // the two, so each call must pair them correctly.
    Send(PacketType::InputEquipmentSell, InSlot<InputSellEquipment>(slotIndex));
}

void PlayerInputs::SendBuybackInput(int objectId) {
    InputBuyback input;
    input.set_object_id(objectId);
    Send(PacketType::InputBuyback, input);
}

void PlayerInputs::SendQuickChatInput(int senderId, QuickChatId chatId, int targetId) {
    InputQuickChat input;
    input.set_sender_id(senderId);
    input.set_quick_chat_id(int(chatId));
    input.set_target_id(targetId);
    // `ForgetCasts` counts this among the casts, so a line still waiting when it is called isn't
    // repeated.
    Send(PacketType::InputQuickChat, input);
}

void PlayerInputs::SendMinimapPingInput(int objectId, Engine::Vec2 position, PingState pingState) {
    InputMapPing input;
    input.set_pinger_id(objectId);
    input.set_pos_x(PositiveZero(position.x));
    input.set_pos_y(PositiveZero(position.y));
    input.set_ping_state(int(pingState));
    Send(PacketType::InputMapPing, input);
}

void PlayerInputs::SendSurrenderGameInput(bool value) {
    InputSurrender input;
    input.set_votevalue(value);
    Send(PacketType::InputSurrender, input);
}

// The message has no content of its own; `Send` adds the player's index if the class has that
// field.
void PlayerInputs::SendLeaveGameInput() { Send(PacketType::InputLeaveGame, InputLeaveGame()); }

}  // namespace Game
