// `RoomThing`: something that stands in a room, and opens a screen of its own.
//
//     for (const RoomThingRow& row : GetRoomThings()) MenuManager::Show(row.route);
#pragma once

#include <span>

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/Tappable.h"

namespace Menu::Community {

struct RoomThingRow {
    const char *route, *title;
};
/// The bulletin board comes first. It has a screen of its own kind.
std::span<const RoomThingRow> GetRoomThings();

class RoomThing : public Foundation::Tappable {
public:
    /// By its route: picture and words follow from it.
    void SetData(const std::string& route);
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> picture;
    Engine::Ref<Engine::Text> nameText;
};

}  // namespace Menu::Community
