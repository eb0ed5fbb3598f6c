/*
 * Holds the first choices for quick chat and map skins, and converts both to messages and back.
 * Reading starts from the first choices and replaces a list only when the message has ids for it,
 * so a list that was stored empty comes back as the first choice. Ids are written in slot order,
 * which is all that ties a line or a skin to its place.
 */
#include "client/settings/LocalChoices.h"

#include "client/settings/IdList.h"
#include "client/settings/LocalSettings.pb.h"

namespace Client {

using Game::QuickChatId;
using Trivanta::LocalData::ProtoMapData;
using Trivanta::LocalData::ProtoQuickChatData;

namespace {

/// A message without ids changes nothing.
template <class Id>
void Read(std::vector<Id>& ids, const google::protobuf::RepeatedField<std::int32_t>& numbers) {
    if (!numbers.empty()) ids = ReadIds<Id>(numbers);
}

}  // namespace

QuickChatLocalData::QuickChatLocalData() {
    using enum QuickChatId;
    listQCBasic = {QC101, QC103, QC106, QC111, QC113, QC116, QC118, QC121};
    listQCAttack = {QC202, QC207, QC209, QC211, QC219, QC221, QC225, QC227};
    listQCDefense = {QC301, QC303, QC307, QC311, QC312, QC317, QC321, QC324};
}

QuickChatLocalData::QuickChatLocalData(const ProtoQuickChatData& message) : QuickChatLocalData() {
    Read(listQCBasic, message.chatbasic());
    Read(listQCAttack, message.chatattack());
    Read(listQCDefense, message.chatdefense());
}

ProtoQuickChatData QuickChatLocalData::ToProto() const {
    ProtoQuickChatData message;
    WriteIds(listQCBasic, *message.mutable_chatbasic());
    WriteIds(listQCAttack, *message.mutable_chatattack());
    WriteIds(listQCDefense, *message.mutable_chatdefense());
    return message;
}

MapLocalData::MapLocalData() {
    for (const MapSkinId skin : Engine::ValuesOf<MapSkinId>()) {
        // Multiples of 100 are the maps' first skins: 300 is taken, 301 is not.
        if (static_cast<int>(skin) % 100 == 0) usedSkin.push_back(skin);
    }
}

MapLocalData::MapLocalData(const ProtoMapData& message) : MapLocalData() { Read(usedSkin, message.used_skin()); }

ProtoMapData MapLocalData::ToProto() const {
    ProtoMapData message;
    WriteIds(usedSkin, *message.mutable_used_skin());
    return message;
}

void MapLocalData::SetUsedSkin(MapSkinId skin) {
    // Skin 302 belongs to map 3 and goes to index 2. A number below 100 gives -1, which becomes a
    // huge index, so `at` throws for it as for a map past the end.
    usedSkin.at(static_cast<std::size_t>(static_cast<int>(skin) / 100 - 1)) = skin;
}

}  // namespace Client
