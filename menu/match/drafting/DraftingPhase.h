// `DraftingPhase`: where a draft with bans stands, as the server numbers it: 1 and 2 are bans, 3 and above are picks,
// 0 is the time for strategy between the last pick and the battle.
#pragma once

namespace Menu::Match {

struct DraftingPhase {
    constexpr bool IsStrategy() const { return index == 0; }
    constexpr bool IsBan() const { return index == 1 || index == 2; }
    constexpr bool IsPick() const { return index > 2; }
    friend bool operator==(DraftingPhase, DraftingPhase) = default;

    int index = 0;
};
/// Drafts without turns are always in this phase.
inline constexpr DraftingPhase FirstPick{3};

}  // namespace Menu::Match
