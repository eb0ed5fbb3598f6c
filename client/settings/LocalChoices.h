// The player's small choices: lines of the quick chat, the skin of each map, the mount.
#pragma once

#include <vector>

#include "client/ids/MapSkinId.h"
#include "game/ids/QuickChatId.h"

namespace Trivanta::LocalData {
class ProtoMapData;
class ProtoQuickChatData;
}  // namespace Trivanta::LocalData

namespace Client {

/// The lines that the battle offers, in the order of their slots.
struct QuickChatLocalData {
    QuickChatLocalData();
    /// A message without lines gives the lines with which everybody begins.
    explicit QuickChatLocalData(const Trivanta::LocalData::ProtoQuickChatData& message);
    Trivanta::LocalData::ProtoQuickChatData ToProto() const;

    std::vector<Game::QuickChatId> listQCBasic, listQCAttack, listQCDefense;
};

struct MapLocalData {
    MapLocalData();
    explicit MapLocalData(const Trivanta::LocalData::ProtoMapData& message);
    Trivanta::LocalData::ProtoMapData ToProto() const;

    /// Chooses a skin for the map that it belongs to; throws when there is no such map.
    void SetUsedSkin(MapSkinId skin);

    /// The skin of game mode n stands at n - 1.
    std::vector<MapSkinId> usedSkin;
};

}  // namespace Client
