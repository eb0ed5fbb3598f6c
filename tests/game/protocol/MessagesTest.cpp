// Messages keep what the battle server and older versions of the client rely on, byte for byte.
#include <gtest/gtest.h>

#include "client/settings/LocalSettings.pb.h"
#include "engine/core/Message.h"
#include "game/protocol/Command.pb.h"
#include "game/protocol/Event.pb.h"
#include "game/protocol/Incremental.pb.h"
#include "game/protocol/SynchronizedData.pb.h"
#include "services/schemas/InboxServiceModel.pb.h"

namespace {

using Engine::MessageText;
using Engine::ParseMessage;
using std::string_literals::operator""s;

// A message type with its input and expected output. The type is given by its default instance,
// which serves as a pattern only. What is written back equals the input unless a row says
// otherwise; that default copies bytes, so bytes must stay declared before it.
struct Case {
    const char* name;
    const google::protobuf::Message& type;
    std::string bytes;
    std::string text;
    std::string written = bytes;
};

TEST(Messages, ReadAndWrittenBack) {
    using namespace trivanta::game;
    // The s suffix keeps zero bytes that would otherwise end the string. A case that is present
    // but empty survives the round trip, unknown fields leave no trace in the text but are written
    // back, and 64-bit numbers appear in quotes. Where written differs, the input was valid but
    // not in the form the library writes: pieces are merged, the last case wins, single numbers
    // are packed and fields are sorted.
    const Case cases[] = {
        {"nothing at all", AckState::default_instance(), "", "{}"},
        {"a case without content", Event::default_instance(), "\xFA\x04\x00"s, R"({"megaAncientWarningEvent":{}})"},
        {"a case of zeros", Event::default_instance(), "\xA2\x04\x00"s, R"({"enableSurrender":{}})"},
        {"a move", Moved::default_instance(), "\x08\x07\x21\xD2\x04\xC9\xFD\x94\x11\x00\x00"s,
         R"({"objectId":7,"position64":"19331610641618"})"},
        {"an unknown field", Event::default_instance(), "\x32\x01x"s, "{}"},
        {"the later of two cases", Event::default_instance(), "\x0A\x02\x08\x01\x12\x02\x08\x02"s,
         R"({"rotated":{"objectId":2}})", "\x12\x02\x08\x02"s},
        {"one case in two pieces", Event::default_instance(), "\xFA\x02\x03\x12\x01\x05\xFA\x02\x04\x08\x01\x10\x06"s,
         R"({"equipmentChanged":{"objectId":1,"equipmentId":[5,6]}})", "\xFA\x02\x06\x08\x01\x12\x02\x05\x06"s},
        {"numbers one by one", Trivanta::LocalData::ProtoMapData::default_instance(), "\x08\x01\x08\x02"s,
         R"({"usedSkin":[1,2]})", "\x0A\x02\x01\x02"s},
        {"fields declared out of order", trivanta::services::inbox::model::MailAttachment::default_instance(),
         "\x10\x02\x08\x01"s, R"({"itemType":1,"itemId":2})", "\x08\x01\x10\x02"s},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.name);
        // New makes an empty message of the same type, which the caller owns.
        const std::unique_ptr<google::protobuf::Message> message(c.type.New());
        ASSERT_TRUE(ParseMessage(c.bytes, *message));
        EXPECT_EQ(MessageText(*message), c.text);
        EXPECT_EQ(message->SerializeAsString(), c.written);
    }
}

// No bytes at all are a valid message with every field at its default, so failure has to be told
// by the result and not by an empty message.
TEST(Messages, BrokenBytesAreNoEmptyMessage) {
    EXPECT_TRUE(ParseMessage<trivanta::game::IncrementalUpdate>(""));
    EXPECT_FALSE(ParseMessage<trivanta::game::IncrementalUpdate>("\x0A\x05\x08"));
}

// The fields after the broken name must still arrive, here gameState. The literal is split before
// "Ay" because A is a hex digit and would be drawn into the escape in front of it.
TEST(Messages, BrokenCharactersCostOnlyThemselves) {
    // A player's record whose name was cut within its last character.
    const auto data = ParseMessage<trivanta::game::SynchronizedData>(
        "\x12\x08\x08\x03\x82\x01\x03"
        "Ay\xC3\x28\x02"s);
    ASSERT_TRUE(data);
    EXPECT_EQ(MessageText(*data), R"({"players":[{"playerIndex":3,"username":"Ay?"}],"gameState":2})");
}

// The key must not be 0 here: a plain field of 0 can be missing from the text anyway, and the test
// would show nothing.
TEST(Messages, SessionKeyStaysOutOfLogs) {
    trivanta::game::Authentication login;
    login.set_user_id(5);
    login.set_session_key(1234);
    EXPECT_EQ(MessageText(login), R"({"userId":5})");
}

}  // namespace
