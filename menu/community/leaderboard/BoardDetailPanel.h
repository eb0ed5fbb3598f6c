// `BoardDetailPanel`: describes the selected player of a leaderboard, with buttons to follow him and to open his
// profile. Hidden while no player is selected.
#pragma once

#include "engine/core/RequestNumber.h"
#include "foundation/ActionSlot.h"
#include "foundation/Button.h"
#include "menu/community/friends/PlayerRow.h"
#include "menu/community/leaderboard/Board.h"

namespace Menu::Community {

class BoardDetailPanel : public PlayerRow {
public:
    virtual void UpdateDetailData(const BoardEntry& entry);
    void Hide();

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    /// Offers to follow whom the player doesn't follow yet.
    Engine::Task<> ShowFollowButton(int userId);
    Engine::Task<> Follow();

    Engine::Ref<Foundation::Button> followButton, showProfileButton;
    Engine::RequestNumber shown;
    Foundation::ActionSlots<int> following;
};

}  // namespace Menu::Community
