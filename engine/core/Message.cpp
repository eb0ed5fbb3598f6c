// Reads messages and writes them as text.
#include "engine/core/Message.h"

#include <google/protobuf/descriptor.h>
#include <google/protobuf/message.h>
#include <google/protobuf/unknown_field_set.h>
#include <google/protobuf/util/json_util.h>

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
    if (!fields.ParseFromString(bytes)) return;
    for (int i = 0; i < fields.field_count(); ++i) {
        UnknownField* field = fields.mutable_field(i);
        const FieldDescriptor* known = type.FindFieldByNumber(field->number());
        if (!known || field->type() != UnknownField::TYPE_LENGTH_DELIMITED) continue;
        std::string& content = *field->mutable_length_delimited();
        if (known->type() == FieldDescriptor::TYPE_MESSAGE) {
            MendTexts(content, *known->message_type());
        } else if (known->type() == FieldDescriptor::TYPE_STRING) {
            std::string mended = content;
            google::protobuf::internal::UTF8CoerceToStructurallyValid(content, mended.data(), '?');
            content = std::move(mended);
        }
    }
    fields.SerializeToString(&bytes);
}

}  // namespace

bool ParseMessage(std::string_view bytes, Message& into) {
    if (bytes.size() > std::size_t(std::numeric_limits<int>::max())) return false;
    if (into.ParseFromArray(bytes.data(), int(bytes.size()))) return true;
    // The library refuses a whole message for one cut character: a player's name would stop the battle for everybody.
    std::string mended(bytes);
    MendTexts(mended, *into.GetDescriptor());
    return into.ParseFromString(mended);
}

std::string MessageText(const Message& message) {
    const std::unique_ptr<Message> copy(message.New());
    copy->CopyFrom(message);
    if (const FieldDescriptor* key = message.GetDescriptor()->FindFieldByName("session_key")) {
        copy->GetReflection()->ClearField(copy.get(), key);
    }
    std::string text;
    google::protobuf::util::MessageToJsonString(*copy, &text);
    return text;
}

}  // namespace Engine
