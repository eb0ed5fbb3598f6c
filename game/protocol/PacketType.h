// The first byte of every datagram between client and battle server: what follows it, who sends it, what answers it.
#pragma once

#include <algorithm>
#include <cstdint>

namespace Game {

// The numbers are the protocol: `ConvertToPacket` casts them into a packet's first byte, so
// renumbering one changes what goes over the wire. They have gaps, such as 9 and 11 to 19, and a
// byte cast to this type may hold a number that has no name here.
enum class PacketType : std::uint8_t {
    // Serves as "no answer" in `PacketTraits` too, and has no row in the table.
    None = 0,
    GameState = 1,
    Synchronization = 2,
    Incremental = 3,
    // The table names `AuthenticationAck` as its answer. `NotAuthorized` also comes from the
    // server, but no row names it as an answer.
    Authentication = 4,
    AuthenticationAck = 5,
    NotAuthorized = 6,
    UdpPart = 7,
    RevokeAuthorization = 8,
    InputPosition = 10,
    InputAttack = 20,
    InputSkill = 30,
    InputLevelUpSkill = 31,
    // Has an answer but isn't repeated, and neither is `InputSkillCancel`, while `InputSkill` and
    // `InputLevelUpSkill` are.
    InputSkillPress = 32,
    InputSkillCancel = 33,
    InputMantra = 40,
    AckIncremental = 41,
    AckState = 42,
    // Answers `InputPosition`, although the names differ; the table makes the pair, not the names.
    InputMovementAck = 43,
    InputAttackAck = 44,
    InputSkillPressAck = 45,
    InputSkillCancelAck = 46,
    InputSkillAck = 47,
    InputLevelUpSkillAck = 48,
    InputMantraAck = 49,
    InputEquipmentBuy = 50,
    InputEquipmentBuyAck = 51,
    InputEquipmentSell = 52,
    InputEquipmentSellAck = 53,
    InputRaksatriyaChoose = 54,
    InputBuyback = 55,
    InputLeaveGame = 56,
    // Has no row in the table, so `TraitsOf` reports `Nobody` as its sender.
    InputPause = 57,
    InputQuickChat = 58,
    InputQuickChatAck = 59,
    InputMapPing = 60,
    InputMapPingAck = 61,
    InputSurrender = 62,
    InputArtifact = 63,
    InputArtifactAck = 64,
};

// `Nobody` comes first, so a zero value means that no side sends the packet.
enum class PacketSender : std::uint8_t { Nobody, Client, Server, Both };

// The defaults let a row stop early: one that gives only a type and a sender has no answer and
// isn't repeated. A new packet needs a row in the table as well as a number, or `TraitsOf` treats
// it as one that nobody sends.
struct PacketTraits {
    PacketType type = PacketType::None;
    PacketSender sender = PacketSender::Nobody;
    PacketType answer = PacketType::None;  // the packet that the other side sends back at once
    bool isRepeated = false;               // the newest one goes out again with every frame until its answer arrives

    // `Both` counts for either side, so `Synchronization` passes this test and the next one, and a
    // `Nobody` packet passes neither.
    constexpr bool IsFromServer() const { return sender == PacketSender::Server || sender == PacketSender::Both; }
    constexpr bool IsFromClient() const { return sender == PacketSender::Client || sender == PacketSender::Both; }
};

// Missing here: types that nobody sends.
inline constexpr PacketTraits packetTraits[] = {
    {PacketType::GameState, PacketSender::Server, PacketType::AckState},
    {PacketType::Synchronization, PacketSender::Both, PacketType::Synchronization},  // only the server answers
    {PacketType::Incremental, PacketSender::Server, PacketType::AckIncremental},
    {PacketType::Authentication, PacketSender::Client, PacketType::AuthenticationAck},
    {PacketType::AuthenticationAck, PacketSender::Server},
    {PacketType::NotAuthorized, PacketSender::Server},
    {PacketType::UdpPart, PacketSender::Server},
    {PacketType::RevokeAuthorization, PacketSender::Server},
    {PacketType::InputPosition, PacketSender::Client, PacketType::InputMovementAck, true},
    {PacketType::InputAttack, PacketSender::Client, PacketType::InputAttackAck, true},
    {PacketType::InputSkill, PacketSender::Client, PacketType::InputSkillAck, true},
    {PacketType::InputLevelUpSkill, PacketSender::Client, PacketType::InputLevelUpSkillAck, true},
    {PacketType::InputSkillPress, PacketSender::Client, PacketType::InputSkillPressAck},
    {PacketType::InputSkillCancel, PacketSender::Client, PacketType::InputSkillCancelAck},
    {PacketType::InputMantra, PacketSender::Client, PacketType::InputMantraAck, true},
    {PacketType::AckIncremental, PacketSender::Client},
    {PacketType::AckState, PacketSender::Client},
    {PacketType::InputMovementAck, PacketSender::Server},
    {PacketType::InputAttackAck, PacketSender::Server},
    {PacketType::InputSkillPressAck, PacketSender::Server},
    {PacketType::InputSkillCancelAck, PacketSender::Server},
    {PacketType::InputSkillAck, PacketSender::Server},
    {PacketType::InputLevelUpSkillAck, PacketSender::Server},
    {PacketType::InputMantraAck, PacketSender::Server},
    {PacketType::InputEquipmentBuy, PacketSender::Client, PacketType::InputEquipmentBuyAck, true},
    {PacketType::InputEquipmentBuyAck, PacketSender::Server},
    {PacketType::InputEquipmentSell, PacketSender::Client, PacketType::InputEquipmentSellAck, true},
    {PacketType::InputEquipmentSellAck, PacketSender::Server},
    {PacketType::InputRaksatriyaChoose, PacketSender::Client},
    {PacketType::InputBuyback, PacketSender::Client},
    {PacketType::InputLeaveGame, PacketSender::Client},
    {PacketType::InputQuickChat, PacketSender::Client, PacketType::InputQuickChatAck, true},
    {PacketType::InputQuickChatAck, PacketSender::Server},
    {PacketType::InputMapPing, PacketSender::Client, PacketType::InputMapPingAck},
    {PacketType::InputMapPingAck, PacketSender::Server},
    {PacketType::InputSurrender, PacketSender::Client},
    {PacketType::InputArtifact, PacketSender::Client, PacketType::InputArtifactAck, true},
    {PacketType::InputArtifactAck, PacketSender::Server},
};

/// For any byte that arrives: types that nobody sends, and bytes that are no type, have a sender `Nobody`.
constexpr PacketTraits TraitsOf(PacketType type) {
    // Searches by type and not by position, so the order of the rows is free and gaps in the
    // numbers cost nothing. If a type had two rows, the first would win.
    const auto row = std::ranges::find(packetTraits, type, &PacketTraits::type);
    // The end must be checked before the row is read. For `InputPause`, 57, no row is found, and
    // the caller gets sender `Nobody`, answer `None` and no repetition.
    return row == std::end(packetTraits) ? PacketTraits{} : *row;
}

}  // namespace Game
