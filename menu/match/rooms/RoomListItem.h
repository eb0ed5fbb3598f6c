// `RoomListItem`: a custom room in the list of open ones, with its owner, the number of players, and a button to join.
#pragma once

#include "client/session/Found.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "menu/widgets/players/AvatarFrame.h"
#include "menu/widgets/players/AvatarIcon.h"
#include "services/schemas/RoomServiceModel.fwd.h"

namespace Menu::Match {

namespace RoomModel = trivanta::services::room::model;

class RoomListItem : public Engine::Component {
public:
    using Info = Client::SessionData::Found<RoomModel::RoomInfo>;
    Engine::Event<Info> JoinRoom;

    void SetData(Info room);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<AvatarIcon> playerAvatar;
    Engine::Ref<AvatarFrame> playerFrame;
    Engine::Ref<Engine::Image> lockIcon, roomMode;
    Engine::Ref<Engine::Text> roomNameText, roomIDText, playerCountText, joinButtonText;
    Engine::Ref<Foundation::Button> joinButton, joinWithLockButton;
    Info roomInfo;
};

}  // namespace Menu::Match
