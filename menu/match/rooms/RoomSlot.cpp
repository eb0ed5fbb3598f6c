/*
 * Shows one place of a room as taken by a player, taken by a bot, or free. SetData works out which
 * from the slot and switches the parts on or off to match. It also stores slotIndex, which the two
 * buttons send with ChangedSlot and Kick; the room itself is changed by whoever listens.
 */
#include "menu/match/rooms/RoomSlot.h"

#include "client/session/Cell.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/players/PlayerMarks.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Match {

using Engine::Text;

ENGINE_COMPONENT(RoomSlot);
ENGINE_SHEET(RoomSlot,
             "(_:20 (avatarIcon+frame):88 roomMasterIcon:40 usernameText avatarUnoccupiedObject'@lobby_free' _ "
             "kickButton'@lobby_kick':160 changeSlotButton'@room_sithere':160 _:20):1");

void RoomSlot::OnCreated() {
    changeSlotButton->ButtonUp.Add(this, [this] { ChangedSlot.Raise(slotIndex); });
    kickButton->ButtonUp.Add(this, [this] { Kick.Raise(slotIndex); });
}

void RoomSlot::SetData(const trivanta::services::room::model::SlotInfo& slot, int roomMasterId, bool isInRoom) {
    const int player = int(Client::SessionData::UserId()), userId = slot.user_id();
    // A user id below 1 means that no real player sits here, so isBot alone doesn't prove a bot:
    // with id 0, bot() true gives a bot and bot() false gives a free place.
    const bool isBot = userId < 1, isOccupied = !isBot || slot.bot();
    const bool isSelf = userId == player, isMaster = !isBot && userId == roomMasterId;
    slotIndex = slot.slot_index();

    avatarUnoccupiedObject->SetActive(!isOccupied);
    avatarIcon->GetObject().SetActive(isOccupied);
    frame->GetObject().SetActive(isOccupied);
    usernameText->GetObject().SetActive(isOccupied);
    // A free place keeps its old icon and name, which are hidden above.
    if (isOccupied) {
        avatarIcon->SetIconData(isBot ? -1 : slot.avatar_icon(), isBot ? 0 : userId);
        frame->SetIconData(slot.frame());
        usernameText->SetText(isBot ? "Bot" : Text::Plain(slot.user_name()));
    }
    roomMasterIcon->GetObject().SetActive(isMaster);
    selfIcon->GetObject().SetActive(isSelf);
    // Only the room's master sees this button, on places taken by others, and only while isInRoom
    // holds.
    kickButton->GetObject().SetActive(isInRoom && isOccupied && player == roomMasterId && !isSelf);
    changeSlotButton->GetObject().SetActive(!isOccupied);
}

void RoomSlot::CompletePlainly() {
    GetObject().Add<Engine::Image>().SetSprite(Engine::FindLook("row"));
    DressMarks(*selfIcon, *roomMasterIcon);
}

void RoomSlot::Fields(Engine::FieldList& f) {
    f("changeSlotButton", changeSlotButton)("avatarUnoccupiedObject", avatarUnoccupiedObject)("avatarIcon", avatarIcon);
    f("frame", frame)("usernameText", usernameText)("roomMasterIcon", roomMasterIcon)("kickButton", kickButton);
    f("selfIcon", selfIcon);
}

}  // namespace Menu::Match
