// What each command says to the server, and which of them are repeated.
#include "battle/net/PlayerInputs.h"

#include <gmock/gmock.h>

#include "tests/battle/net/Commands.h"

namespace Game {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Gives PlayerInputs a switch for being synchronized and a list in place of a line, so tests can
// read what would go out.
struct PlayerInputsTest : testing::Test {
    bool isSynchronized = true;
    std::vector<std::string> sent;
    // Both lambdas use the members above through this, so those are declared first: they exist
    // before inputs does and outlive it.
    PlayerInputs inputs{[this] { return isSynchronized; },
                        [this](std::string packet) { sent.push_back(std::move(packet)); }};

    /// The types of what goes out again with a frame.
    std::vector<PacketType> Resend() {
        // Leaves only the repeated packets in sent, where a test can go on to read them in the
        // order of the returned types.
        sent.clear();
        inputs.ResendPendingInput();
        std::vector<PacketType> types;
        for (const std::string& packet : sent) types.push_back(PacketType(packet[0]));
        return types;
    }
    void Acknowledge(PacketType type, int id) {
        // This message serves for every type of acknowledgement here, as just its input_id is set;
        // the type given to the packet tells which command is meant.
        trivanta::game::InputSkillAck acknowledgement;
        acknowledgement.set_input_id(id);
        Message message(ConvertToCompressedPacket(type, acknowledgement));
        inputs.Acknowledge(message);
    }
};

// Sends each command once without and once with synchronization, then checks its type, its whole
// text and whether it is repeated.
TEST_F(PlayerInputsTest, SayWhatTheServerExpects) {
    struct Case {
        std::function<void(PlayerInputs&)> send;
        PacketType type;
        const char* text;
        bool isRepeated = false;
    };
    // All rows use the same PlayerInputs, and each kind of command counts for itself: the three
    // skill rows expect the inputId 1, 2 and 3, while the first mantra row starts at 1 again. In
    // the movement row, the minus zero has to vanish from the text as a plain zero does.
    // PacketType::None marks calls that must send nothing even when synchronized.
    const Case cases[] = {
        {[](auto& i) { i.SendMovementInput(-0.0f, -2); }, PacketType::InputPosition,
         R"({"playerIndex":3,"inputId":1,"dirY":-2})", true},
        {[](auto& i) { i.SendAttackInput(true, AttackButtonType::Building, 1); }, PacketType::InputAttack,
         R"({"playerIndex":3,"inputId":1,"buttonState":true,"prioritize":2,"targetingType":1})", true},
        {[](auto& i) { i.SendSkillPressInput(2, false); }, PacketType::None, ""},
        {[](auto& i) { i.SendSkillPressInput(2, true); }, PacketType::InputSkillPress,
         R"({"playerIndex":3,"inputId":1,"slotIndex":2})"},
        {[](auto& i) { i.SendSkillCancelInput(2, false); }, PacketType::None, ""},
        {[](auto& i) { i.SendSkillCancelInput(2, true); }, PacketType::InputSkillCancel,
         R"({"playerIndex":3,"inputId":1,"slotIndex":2})"},
        {[](auto& i) { i.SendSkillInput(1); }, PacketType::InputSkill, R"({"playerIndex":3,"inputId":1,"slotIndex":1})",
         true},
        {[](auto& i) { i.SendSkillInput(1, 77); }, PacketType::InputSkill,
         R"({"playerIndex":3,"inputId":2,"slotIndex":1,"targetId":77})", true},
        {[](auto& i) { i.SendSkillInput(1, 0.5f, -0.5f, 77); }, PacketType::InputSkill,
         R"({"playerIndex":3,"inputId":3,"slotIndex":1,"dirX":0.5,"dirY":-0.5,"targetId":77})", true},
        {[](auto& i) { i.SendSkillInputLevelUp(2); }, PacketType::InputLevelUpSkill,
         R"({"playerIndex":3,"inputId":1,"slotIndex":2})", true},
        {[](auto& i) { i.SendMantraInput(1, 0.5f, 1.0f); }, PacketType::InputMantra,
         R"({"playerIndex":3,"inputId":1,"mantraIndex":1,"dirX":0.5,"dirY":1})", true},
        {[](auto& i) { i.SendMantraInput(1, 77); }, PacketType::InputMantra,
         R"({"playerIndex":3,"inputId":2,"mantraIndex":1,"targetId":77})", true},
        {[](auto& i) { i.SendArtifactInput(); }, PacketType::InputArtifact, R"({"inputId":1})", true},
        {[](auto& i) { i.SendArtifactInput(77); }, PacketType::InputArtifact, R"({"inputId":2,"targetId":77})", true},
        {[](auto& i) { i.SendEquipmentBuyInput(EquipmentId(12)); }, PacketType::InputEquipmentBuy,
         R"({"playerIndex":3,"inputId":1,"equipmentId":12})", true},
        {[](auto& i) { i.SendEquipmentSellInput(5); }, PacketType::InputEquipmentSell,
         R"({"playerIndex":3,"inputId":1,"slotIndex":5})", true},
        {[](auto& i) { i.SendQuickChatInput(3, QuickChatId(7)); }, PacketType::InputQuickChat,
         R"({"inputId":1,"senderId":3,"quickChatId":7})", true},
        {[](auto& i) {
             i.SendMinimapPingInput(3, {-8, 9}, PingState::Gather);
         },
         PacketType::InputMapPing, R"({"inputId":1,"pingerId":3,"posX":-8,"posY":9,"pingState":2})"},
        {[](auto& i) { i.SendRaksatriyaChooseInput(3, 4); }, PacketType::InputRaksatriyaChoose,
         R"({"chooserId":3,"targetId":4})"},
        {[](auto& i) { i.SendBuybackInput(3); }, PacketType::InputBuyback, R"({"playerIndex":3,"objectId":3})"},
        {[](auto& i) { i.SendLeaveGameInput(); }, PacketType::InputLeaveGame, R"({"playerIndex":3})"},
        {[](auto& i) { i.SendSurrenderGameInput(true); }, PacketType::InputSurrender,
         R"({"playerIndex":3,"voteValue":true})"},
    };
    // Set before anything is sent, as the expected texts contain it.
    inputs.playerIndex = 3;
    for (const Case& c : cases) {
        SCOPED_TRACE(c.text);
        sent.clear();
        isSynchronized = false;  // sends nothing, and uses up no number
        c.send(inputs);
        EXPECT_THAT(sent, IsEmpty());
        isSynchronized = true;
        // The same call again, now synchronized. Its text holds the next number in line, which
        // would be one higher if the silent call before had taken one.
        c.send(inputs);
        if (c.type == PacketType::None) {
            EXPECT_THAT(sent, IsEmpty());
            continue;
        }
        ASSERT_EQ(sent.size(), 1);
        EXPECT_EQ(PacketType(sent[0][0]), c.type);
        EXPECT_EQ(Command(sent[0]).Text(), c.text);
        // Earlier rows are still waiting for their acknowledgement and go out again too, so only
        // packets of this row's type are counted. There must be one or none: after three skill
        // commands there is still a single one.
        const std::vector<PacketType> repeated = Resend();
        EXPECT_EQ(std::ranges::count(repeated, c.type), c.isRepeated);
    }
}

// Each kind of command has one place for what is still to be repeated. A newer command takes it
// over, and only an acknowledgement of the same kind and number empties it.
TEST_F(PlayerInputsTest, OnlyTheLatestIsRepeatedUntilItsOwnAcknowledgement) {
    inputs.SendSkillInput(0);
    inputs.SendSkillInput(1);
    inputs.SendMovementInput(1, 0);
    // The movement was sent last but is repeated first, so the order of repetition doesn't follow
    // the order of sending.
    EXPECT_THAT(Resend(), ElementsAre(PacketType::InputPosition, PacketType::InputSkill));
    // The skill command repeated is the second one, with number 2; the first was replaced.
    EXPECT_EQ(Command(sent[1]).id, 2);

    Acknowledge(PacketType::InputSkillAck, 1);  // the answer to the command that was replaced
    Acknowledge(PacketType::InputSkillAck, 0);
    // The number fits the waiting skill command, but the kind doesn't, so it must not be cleared.
    Acknowledge(PacketType::InputMantraAck, 2);
    EXPECT_THAT(Resend(), ElementsAre(PacketType::InputPosition, PacketType::InputSkill));
    Acknowledge(PacketType::InputSkillAck, 2);
    EXPECT_THAT(Resend(), ElementsAre(PacketType::InputPosition));
    // Movement has its own count, so its first command has number 1 although two skill commands
    // went before it.
    Acknowledge(PacketType::InputMovementAck, 1);
    EXPECT_THAT(Resend(), IsEmpty());
}

}  // namespace
}  // namespace Game
