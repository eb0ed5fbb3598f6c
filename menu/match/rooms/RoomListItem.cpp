/*
 * Fills one row in a list of rooms and reports when the player wants to join. SetData keeps the
 * room in roomInfo, and both join buttons raise JoinRoom with whatever roomInfo holds at the
 * moment of the tap, so a row can be filled again without binding its buttons anew. Joining itself
 * is left to whoever listens to JoinRoom.
 */
#include "menu/match/rooms/RoomListItem.h"

#include "client/ClientResourceManager.h"
#include "engine/ui/Sheet.h"
#include "game/ids/GameModeId.h"
#include "menu/match/Places.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Match {

using namespace Client::ClientResourceManager;
using Engine::Text;
using Game::ServerGameMode;

ENGINE_COMPONENT(RoomListItem);
ENGINE_SHEET(RoomListItem,
             "roomMode:72 (playerAvatar+playerFrame):88 (roomNameText / roomIDText):1 playerCountText:110 "
             "joinButton'@room_join':200+joinWithLockButton'@room_join':200");

void RoomListItem::OnCreated() {
    for (const auto& button : {joinButton, joinWithLockButton}) {
        button->ButtonUp.Add(this, [this] { JoinRoom.Raise(roomInfo); });
    }
}

void RoomListItem::SetData(Info info) {
    // `info` is moved from here, so everything below reads the room through roomInfo.
    roomInfo = std::move(info);
    const RoomModel::RoomInfo& room = *roomInfo;
    playerAvatar->SetIconData(room.room_master_avatar(), room.room_master());
    playerFrame->SetIconData(room.room_master_frame());
    roomNameText->SetText(Text::Plain(room.room_name()));
    roomIDText->SetText(fmt::format("{}: {}", room.room_id(), Text::Plain(room.room_master_name())));

    // A room is full from Places participants on. That one flag turns the count red, changes the
    // button's text material and stops both buttons from taking input.
    const bool isFull = room.participant_count() >= Places;
    playerCountText->SetText(
        fmt::format("<color={}>{}/{}</color>", isFull ? "#F45F5F" : "#FFD675", room.participant_count(), Places));
    // The only field that Fields registers as optional, so a layout may come without it.
    if (joinButtonText) {
        joinButtonText->SetMaterial(
            LoadTextMaterial(isFull ? Client::FontMaterialId::PRI003 : Client::FontMaterialId::PRI001));
    }
    for (const auto& button : {joinButton, joinWithLockButton}) button->SetTakesInput(!isFull);

    const bool isProtected = room.password_protected();
    lockIcon->GetObject().SetActive(isProtected);
    // Exactly one of the two buttons shows. Both got their input state above, so it doesn't matter
    // which.
    joinWithLockButton->GetObject().SetActive(isProtected);
    joinButton->GetObject().SetActive(!isProtected);

    // Only the two ranked modes get the ranked icon; any other value falls back to the custom one.
    const auto mode = ServerGameMode(room.game_mode());
    const bool isRanked = mode == ServerGameMode::RANK_BLIND_PICK || mode == ServerGameMode::RANK_DRAFTING;
    roomMode->SetSprite(
        LoadSprite("common/battlemodeicon", isRanked ? "battlemode.ranked_icon" : "battlemode.custom_icon"));
}

void RoomListItem::Fields(Engine::FieldList& f) {
    f("playerAvatar", playerAvatar)("playerFrame", playerFrame)("lockIcon", lockIcon)("roomMode", roomMode);
    f("roomNameText", roomNameText)("roomIDText", roomIDText)("playerCountText", playerCountText);
    f("joinButton", joinButton)("joinWithLockButton", joinWithLockButton).Optional("joinButtonText", joinButtonText);
}

}  // namespace Menu::Match
