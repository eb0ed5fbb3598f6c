// Reads messages and writes them as text.
#include "engine/core/Message.h"

#include <google/protobuf/arena.h>
#include <google/protobuf/descriptor.h>
#include <google/protobuf/io/zero_copy_stream_impl_lite.h>
#include <google/protobuf/message.h>
#include <google/protobuf/unknown_field_set.h>
#include <google/protobuf/util/json_util.h>

#include <cmath>
#include <limits>
#include <memory>

namespace Engine {

namespace {

using google::protobuf::Descriptor;
using google::protobuf::FieldDescriptor;
using google::protobuf::Message;
using google::protobuf::UnknownField;
using google::protobuf::UnknownFieldSet;

/// Puts "?" for each byte that is no character, in all texts of a message of that type.
void MendTexts(std::string& bytes, const Descriptor& type) {
    UnknownFieldSet fields;
    // Bytes that aren't even well-formed fields stay as they are, and the second parse then
    // refuses them too.
    if (!fields.ParseFromString(bytes)) return;
    for (int i = 0; i < fields.field_count(); ++i) {
        UnknownField* field = fields.mutable_field(i);
        const FieldDescriptor* known = type.FindFieldByNumber(field->number());
        // The sender picks the wire type, so a text field's number may carry a plain number, which
        // has no bytes to mend. Fields that the type doesn't know pass through unchanged.
        if (!known || field->type() != UnknownField::TYPE_LENGTH_DELIMITED) continue;
        std::string& content = *field->mutable_length_delimited();
        if (known->type() == FieldDescriptor::TYPE_MESSAGE) {
            MendTexts(content, *known->message_type());
        } else if (known->type() == FieldDescriptor::TYPE_STRING) {
            // The library writes to this buffer only when it finds a bad byte, so it must begin as
            // a copy. Each bad byte becomes one "?", which keeps the length.
            std::string mended = content;
            google::protobuf::internal::UTF8CoerceToStructurallyValid(content, mended.data(), '?');
            content = std::move(mended);
        }
    }
    fields.SerializeToString(&bytes);
}

// Tries the bytes as they are, and a mended copy only after a refusal: `parse` may run twice and
// must begin afresh each time.
template <class Parse>
bool ParseOrMend(std::string_view bytes, const Descriptor& type, Parse parse) {
    if (bytes.size() > std::size_t(std::numeric_limits<int>::max())) return false;
    if (parse(bytes)) return true;
    // The library refuses a whole message for one cut character: a player's name would stop the battle for everybody.
    std::string mended(bytes);
    MendTexts(mended, type);
    return parse(mended);
}

/// Gives the bytes in small pieces, and no more of them once the message has become too large.
class WatchedStream final : public google::protobuf::io::ArrayInputStream {
public:
    WatchedStream(std::string_view bytes, const google::protobuf::Arena& arena, std::size_t memory)
        : ArrayInputStream(bytes.data(), int(bytes.size()), PieceSize), arena(arena), memory(memory) {}

    // Looks at the arena before each piece, so the limit is noticed after about one piece too
    // many. To the parser a refusal looks like the end of the input, and it may take a cut message
    // for a whole one: ask `WasExceeded` as well.
    bool Next(const void** data, int* size) override {
        if (arena.SpaceAllocated() > memory) exceeded = true;
        return !exceeded && ArrayInputStream::Next(data, size);
    }
    bool WasExceeded() const { return exceeded; }

private:
    static constexpr int PieceSize = 4096;
    const google::protobuf::Arena& arena;
    const std::size_t memory;
    bool exceeded = false;
};

}  // namespace

bool ParseMessage(std::string_view bytes, Message& into) {
    return ParseOrMend(bytes, *into.GetDescriptor(),
                       [&](std::string_view text) { return into.ParseFromArray(text.data(), int(text.size())); });
}

std::shared_ptr<Message> ParseMessage(std::string_view bytes, const Message& type, std::size_t memory) {
    google::protobuf::ArenaOptions options;
    // Eight times the bytes, from 1024 to 1048576: 100 bytes get 1024, 10000 get 80000, 200000 get
    // 1048576. The arena counts whole blocks, so `memory` must not be smaller than this first one.
    options.start_block_size = std::clamp<std::size_t>(bytes.size() * 8, 1024, 1 << 20);
    options.max_block_size = 1 << 20;
    const auto arena = std::make_shared<google::protobuf::Arena>(options);
    Message* const message = type.New(arena.get());
    bool isTooLarge = false;
    const bool isRead = ParseOrMend(bytes, *type.GetDescriptor(), [&](std::string_view text) {
        WatchedStream stream(text, *arena, memory);
        const bool isWhole = message->ParseFromZeroCopyStream(&stream);
        isTooLarge = stream.WasExceeded();
        // Too large counts as read here, or else `ParseOrMend` would mend the text and unfold it a
        // second time. The flag then turns the result into none.
        return isWhole || isTooLarge;
    });
    if (!isRead || isTooLarge) return nullptr;
    // Shares the arena but points to the message inside it: the last holder frees the arena, and
    // the message with it.
    return {arena, message};
}

bool IsFinite(const Message& message) {
    const google::protobuf::Reflection& reader = *message.GetReflection();
    std::vector<const FieldDescriptor*> fields;
    // Gives only the fields that are set. A single one is treated as a list of one, and nested
    // messages are searched in turn.
    reader.ListFields(message, &fields);
    for (const FieldDescriptor* field : fields) {
        const bool isList = field->is_repeated();
        const int count = isList ? reader.FieldSize(message, field) : 1;
        for (int i = 0; i < count; ++i) {
            bool isSound = true;
            if (field->cpp_type() == FieldDescriptor::CPPTYPE_MESSAGE) {
                isSound =
                    IsFinite(isList ? reader.GetRepeatedMessage(message, field, i) : reader.GetMessage(message, field));
            } else if (field->cpp_type() == FieldDescriptor::CPPTYPE_FLOAT) {
                isSound = std::isfinite(isList ? reader.GetRepeatedFloat(message, field, i)
                                               : reader.GetFloat(message, field));
            } else {
                break;
            }
            if (!isSound) return false;
        }
    }
    return true;
}

std::string MessageText(const Message& message) {
    const std::unique_ptr<Message> copy(message.New());
    copy->CopyFrom(message);
    // Looked up by name, so a message of any type can be passed. The key is cleared in the copy,
    // and the caller's message keeps it.
    if (const FieldDescriptor* key = message.GetDescriptor()->FindFieldByName("session_key")) {
        copy->GetReflection()->ClearField(copy.get(), key);
    }
    std::string text;
    google::protobuf::util::MessageToJsonString(*copy, &text);
    return text;
}

}  // namespace Engine
