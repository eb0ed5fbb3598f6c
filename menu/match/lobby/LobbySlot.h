// `LobbySlot`: a member of the party, with what its leader may do about him; or a free place.
#pragma once

#include "engine/core/DateTime.h"
#include "engine/scene/PlainTemplate.h"
#include "foundation/Button.h"
#include "foundation/Countdown.h"
#include "menu/match/lobby/RankBanner.h"
#include "menu/widgets/players/AvatarFrame.h"
#include "menu/widgets/players/AvatarIcon.h"
#include "services/schemas/LobbyServiceModel.fwd.h"

namespace Menu::Match {

class LobbySlot : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// A member without a user id is a free place.
    void SetPlayer(const trivanta::services::lobby::model::LobbyMember& member, int roomMasterId, bool isFindingMatch);
    /// Until when the member can't play, in ticks of UTC.
    void SetPenaltyData(std::int64_t newEndTime);
    void HidePenaltyTime();

    /// The user who was shown last, and his rank.
    int GetLastUserId() const { return lastUserId; }
    Client::RankId GetRankId() const { return rankId; }

    Engine::Event<int, int> KickEvent;         // slot, user
    Engine::Event<int> ChangeRoomMasterEvent;  // slot
    Engine::Event<int> penaltyFinishEvent;     // user

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void ShowPenalty(Engine::TimeSpan left);

    Engine::Ref<Engine::Text> usernameText, penaltyTime;
    Engine::Ref<AvatarIcon> avatarIcon;
    Engine::Ref<AvatarFrame> frame;
    Engine::Ref<Engine::Image> roomMasterIcon, selectedIcon;
    Engine::Ref<Engine::SceneObject> emptySlot, penalty;
    Engine::Ref<Foundation::Button> kickButton, chooseRMButton;
    Engine::Ref<RankBanner> rank;

    int slotIndex = 0, lastUserId = -1;
    Client::RankId rankId{};
    std::int64_t endTime = 0;  // of the countdown that runs, or 0
    Foundation::Countdown countdown;
};

}  // namespace Menu::Match
