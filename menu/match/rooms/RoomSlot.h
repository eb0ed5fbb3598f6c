// `RoomSlot`: one of the ten places of a custom room, with its player, or free to take.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "menu/widgets/players/AvatarFrame.h"
#include "menu/widgets/players/AvatarIcon.h"
#include "services/schemas/RoomServiceModel.fwd.h"

namespace Menu::Match {

class RoomSlot : public Engine::Component, public Engine::IPlainTemplate {
public:
    // Raised with the place's number.
    Engine::Event<int> ChangedSlot, Kick;

    /// `isInRoom`: the match hasn't begun, so players can still change places.
    void SetData(const trivanta::services::room::model::SlotInfo& slotInfo, int roomMasterId, bool isInRoom);

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::SceneObject> avatarUnoccupiedObject;
    Engine::Ref<AvatarIcon> avatarIcon;
    Engine::Ref<AvatarFrame> frame;
    Engine::Ref<Engine::Text> usernameText;
    Engine::Ref<Engine::Image> roomMasterIcon, selfIcon;
    Engine::Ref<Foundation::Button> changeSlotButton, kickButton;
    int slotIndex = 0;
};

}  // namespace Menu::Match
