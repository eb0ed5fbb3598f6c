// Milestones are numbered through all chapters, four in each. Players read their place in the chapter.
#pragma once

namespace Menu::Events {

inline constexpr int MilestonesOfChapter = 4;

/// The number within the chapter, 1 to 4.
constexpr int GetEntryNumber(int milestoneId) {
    const int rest = milestoneId % MilestonesOfChapter;
    return rest == 0 ? MilestonesOfChapter : rest;
}

}  // namespace Menu::Events
