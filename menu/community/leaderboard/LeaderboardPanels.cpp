/*
 * Lays out and fills the two detail panels of the leaderboards. Both let BoardDetailPanel show
 * what the boards have in common and then add their own part: places in the world and the country,
 * or favourite roles. The names in the sheets must agree with those in Fields, since that is how
 * the widgets are found.
 */
#include "menu/community/leaderboard/LeaderboardPanels.h"

#include "engine/ui/Sheet.h"
#include "menu/widgets/MenuUtility.h"

namespace Menu::Community {

ENGINE_COMPONENT(LeaderboardRankDetailPanel);
ENGINE_SHEET(
    LeaderboardRankDetailPanel,
    "[(avatarIcon+borderIcon):200 / (_ #userNameText _) / (_ genderIcon:40 regionText _) / _:24 / "
    "rankBadge:120 / _:24 / ('@leaderboard_globalplace' globalRank) / ('@leaderboard_localplace' localRank) / _ / "
    "(followButton'@social_followbutton'+_ showProfileButton'@leaderboard_profile')]");
ENGINE_COMPONENT(LeaderboardVictoryDetailPanel);
ENGINE_SHEET(LeaderboardVictoryDetailPanel,
             "[(avatarIcon+borderIcon):200 / (_ #userNameText _) / (_ genderIcon:40 regionText _) / _:24 / "
             "(_ '@leaderboard_roles' _) / (faveRolesImages0:1 faveRolesImages1:1) / _ / "
             "(followButton'@social_followbutton'+_ showProfileButton'@leaderboard_profile')]");

void LeaderboardRankDetailPanel::UpdateDetailData(const BoardEntry& entry) {
    BoardDetailPanel::UpdateDetailData(entry);
    globalRank->SetText(std::to_string(entry.place));
    localRank->SetText(std::to_string(entry.countryPlace));
}

// `rankIcon` is inherited; only this panel's sheet has a "rankBadge" node for it.
void LeaderboardRankDetailPanel::Fields(Engine::FieldList& f) {
    BoardDetailPanel::Fields(f);
    f("rankBadge", rankIcon)("globalRank", globalRank)("localRank", localRank);
}

// One role value of the entry is converted to a list of roles, which are then dealt out to the
// images in order.
void LeaderboardVictoryDetailPanel::UpdateDetailData(const BoardEntry& entry) {
    BoardDetailPanel::UpdateDetailData(entry);
    const auto roles = MenuUtility::ConvertToFaveRole(entry.role);
    // Stops at the end of the shorter list, so neither a longer list of roles nor a missing image
    // leads past the end.
    for (std::size_t i = 0; i < faveRolesImages.size() && i < roles.size(); ++i) faveRolesImages[i]->SetData(roles[i]);
}

void LeaderboardVictoryDetailPanel::Fields(Engine::FieldList& f) {
    // Must equal the number of `faveRolesImages` nodes in the sheet, which are numbered from 0:
    // here 0 and 1.
    constexpr int Roles = 2;
    BoardDetailPanel::Fields(f);
    f("faveRolesImages", faveRolesImages, Roles);
}

}  // namespace Menu::Community
