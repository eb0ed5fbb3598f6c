// `RoomThing`: a thing in a room that opens its own screen.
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
/// The bulletin board comes first, as it has a different kind of screen.
std::span<const RoomThingRow> GetRoomThings();

class RoomThing : public Foundation::Tappable {
public:
    /// `route` also gives the picture and the text.
    void SetData(const std::string& route);
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> picture;
    Engine::Ref<Engine::Text> nameText;
};

}  // namespace Menu::Community
