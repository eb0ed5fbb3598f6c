// Reads a player's command from its packet, whatever kind it is.
#pragma once

#include <google/protobuf/message.h>

#include <map>
#include <memory>
#include <string>

#include "engine/core/Message.h"
#include "game/protocol/Command.pb.h"
#include "game/protocol/PacketType.h"

namespace Game {

// Turns a sent packet back into a message that tests can look into. The first byte chooses the
// message's type, and the rest is parsed as its content.
struct Command {
    // Stays 0 for commands that carry no input_id, such as InputBuyback.
    int id = 0;
    std::shared_ptr<google::protobuf::Message> message;

    std::string Text() const { return Engine::MessageText(*message); }

    // The packet must have at least its type byte. A type missing from the table makes at() throw,
    // and content that can't be parsed throws too, so a test fails here and not later on an empty
    // message.
    explicit Command(std::string_view packet) {
        using namespace trivanta::game;
        // Built once, at the first use. The default instances serve only as patterns from which
        // New() makes an empty message of the same type. A new command needs a row here before
        // tests can read it.
        static const std::map<PacketType, const google::protobuf::Message*> types{
            {PacketType::InputPosition, &InputMovement::default_instance()},
            {PacketType::InputAttack, &InputAttack::default_instance()},
            {PacketType::InputSkill, &InputSkill::default_instance()},
            {PacketType::InputLevelUpSkill, &InputLevelUpSkill::default_instance()},
            {PacketType::InputSkillPress, &InputSkillPress::default_instance()},
            {PacketType::InputSkillCancel, &InputSkillCancel::default_instance()},
            {PacketType::InputMantra, &InputMantra::default_instance()},
            {PacketType::InputEquipmentBuy, &InputBuyEquipment::default_instance()},
            {PacketType::InputEquipmentSell, &InputSellEquipment::default_instance()},
            {PacketType::InputRaksatriyaChoose, &InputRaksatriyaChoose::default_instance()},
            {PacketType::InputBuyback, &InputBuyback::default_instance()},
            {PacketType::InputLeaveGame, &InputLeaveGame::default_instance()},
            {PacketType::InputQuickChat, &InputQuickChat::default_instance()},
            {PacketType::InputMapPing, &InputMapPing::default_instance()},
            {PacketType::InputSurrender, &InputSurrender::default_instance()},
            {PacketType::InputArtifact, &InputArtifact::default_instance()},
        };
        message.reset(types.at(PacketType(packet[0]))->New());
        if (!Engine::ParseMessage(packet.substr(1), *message)) throw std::runtime_error("A broken command");
        // The messages share no base with this field, so it is looked up by name.
        if (const auto* field = message->GetDescriptor()->FindFieldByName("input_id")) {
            id = message->GetReflection()->GetInt32(*message, field);
        }
    }
};

}  // namespace Game
