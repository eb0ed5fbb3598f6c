// What the maps' skins are for.
#pragma once

#include "client/ids/MapSkinId.h"
#include "game/tables/Table.h"

namespace Client {

struct MapData
    : Game::Table<"clientdata/mapskin", MapSkinId, Game::Status, Game::MissingKeys::Silent, Game::NewIds::Documented> {
    static constexpr auto GetMapSkinData = GetData;
    static int GetMapSkinEventType(MapSkinId skin) { return Get(skin, "EventType").ToInt(); }
};

}  // namespace Client
