// `TutorialMission`: shows the daily missions with their rewards, the way back, and the first steps of beginners.
#include "engine/core/Clock.h"
#include "foundation/MenuManager.h"
#include "menu/tutorial/GuidedStep.h"

namespace Menu::Tutorial {

using Foundation::MenuManager;

// Goes from the home screen to the daily missions, back again, and on to the milestones. Between
// these places it waits for `OnMenuChanged`; within the missions page the player only presses on.
class TutorialMission : public GuidedStep {
public:
    TutorialMission() : GuidedStep(moments) {}
    void OnMenuChanged(const std::string& path) override;
    void OnFrame(float dt) override;

protected:
    void OnPressed(int state) override;

private:
    // The order matters twice: it is that of `moments`, and `OnPressed` adds 1 to a state to get
    // the next.
    enum MissionTutorialState : std::uint8_t {
        SelectMissionMenu = 1,
        ReadMascotInstruction,
        HighlightDMContent,
        HighlightDMReward,
        PressBackInstruction,
        PressBMInstruction,
        Finished,
    };

    using enum MascotAnchorPosition;
    static constexpr const char *Missions = "dailymission", *Milestones = "beginnermilestone";
    static constexpr Moment moments[] = {
        {"instructionSelectMissionMenu", "missionButton", "tutorial_mission_binara01", BottomRight, "missionButton",
         nullptr},
        {"instructionReadMascotInstruction", "readMascotInstructionButton", "tutorial_mission_binara02", BottomRight,
         nullptr, "tutorial_next"},
        {"instructionHighlightDMContent", "highlightDMContentButton", "tutorial_mission_binara03", BottomRight,
         "missionScrollrect", "tutorial_next"},
        {"instructionHighlightDMReward", "highlightDMRewardButton", "tutorial_mission_binara04", TopLeft,
         "activityPanel", "tutorial_next"},
        {"instructionPressBackInstruction", "pressBackInstructionButton", "tutorial_mission_binara05", BottomRight,
         "backButton", nullptr},
        {"instructionPressBMInstruction", "pressBMInstructionButton", "tutorial_mission_binara06", BottomRight,
         "giftBeginnerButton", nullptr},
        {"instructionFinishTutorial", "finishTutorialButton", "tutorial_mission_binara07", BottomRight, "",
         "tutorial_ok"},
    };
    // When the list was last told to open, by the real clock.
    double openedAt = 0;
};
ENGINE_COMPONENT(TutorialMission);

void TutorialMission::OnMenuChanged(const std::string& path) {
    if (currentState == SelectMissionMenu && path == Missions) Enter(ReadMascotInstruction);
    // An empty path means that no menu is open, so the player is back on the home screen.
    if (currentState == PressBackInstruction && path.empty()) Enter(PressBMInstruction);
    if (currentState == PressBMInstruction && path == Milestones) Enter(Finished);
}

/// Both buttons are in a list on the home screen that has to be opened first. The second one is missing when the player
/// has claimed all milestones.
void TutorialMission::OnFrame(float dt) {
    GuidedStep::OnFrame(dt);
    const bool isInList = currentState == SelectMissionMenu || currentState == PressBMInstruction;
    constexpr double TimeToOpen = 1;
    // The mission button serves as the sign of an open list in both states. If the milestones' own
    // button were the sign, its absence would make an open list look closed, and the expand button
    // would be pressed again and again.
    const bool isOpen = IsLit() || FindWidget(SelectMissionMenu);
    // Leaves the list a second to open: after a press at 10.0, nothing is pressed before 11.0,
    // however many frames pass.
    if (!isInList || isOpen || Engine::Clock::Real() - openedAt < TimeToOpen) return;
    openedAt = Engine::Clock::Real();
    PressInMenu("expandButton");
}

void TutorialMission::OnPressed(int state) {
    // These three moments only explain something on the page, so no menu change follows them. The
    // state goes from 2 to 3, 3 to 4 or 4 to 5.
    if (state == HighlightDMContent || state == HighlightDMReward || state == ReadMascotInstruction) {
        Enter(state + 1);
        return;
    }
    HideButton();
    // The next state isn't entered here or in the two lines below. It follows when the menu
    // reports its new path.
    if (state == SelectMissionMenu) MenuManager::Show(Missions);
    if (state == PressBackInstruction) MenuManager::Back();
    if (state == PressBMInstruction) MenuManager::Show(Milestones);
    if (state == Finished) Finish(1);
}

}  // namespace Menu::Tutorial
