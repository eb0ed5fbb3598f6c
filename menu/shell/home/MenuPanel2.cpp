// `MenuPanel2`: the list of events and missions at the side of the home screen. A button opens and closes it.
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/MenuInterfaces.h"
#include "foundation/Transition.h"
#include "menu/shell/home/FeatureGates.h"
#include "menu/shell/home/HomeBadges.h"
#include "menu/shell/home/MenuEntry.h"
#include "menu/widgets/EventRewardsNotification.h"
#include "menu/widgets/HomeWidget.h"

namespace Menu::Shell {

/// The buttons of the side panel.
class MenuPanelButtons : public Engine::Component, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;
};

class MenuPanel2 : public Engine::Component, public Foundation::IWidget, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void OnMenuChanged(const std::string& path) override;
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    void Toggle();
    void Open();
    Engine::Task<> Close();
    void PutAway();

    Engine::Ref<Foundation::Button> expandButton;
    Engine::Ref<MenuPanelButtons> buttonCollection;
    Engine::Ref<Foundation::TransitionState> transitionState;
    // The state that is wanted, not the one that is seen: Open and Close set it before their
    // transition runs, and Close reads it again afterwards.
    bool isOpenPanel = false;
};

ENGINE_COMPONENT(MenuPanelButtons);
ENGINE_SHEET(MenuPanelButtons,
             "[newsButton'@home_news':320 missionButton'@home_dailymission':320 /"
             "achievementButton'@home_achievement':320 eventButton'@home_eventmission':320 /"
             "trophyButton'@home_esport':320 watchButton'@home_watch':320 /"
             // Some players don't see the last two buttons; the others then fill the room.
             "bookButton'@home_bibliotheca':1 giftBeginnerButton'@home_beginnermilestone':1 /"
             "starButton'@home_kestprime':1]");
ENGINE_COMPONENT(MenuPanel2);
ENGINE_SHEET(MenuPanel2, "@aside buttonCollection / expandButton'@home_expand':280 _");

namespace {

// The one table behind both Fields and CompletePlainly. Each name must also stand in the sheet of
// MenuPanelButtons, which gives the button its place and word.
constexpr MenuEntryRow PanelEntries[] = {
    {"newsButton", "news"},
    {"missionButton", "dailymission", &Engine::GetClass<MissionNotification>},
    {"giftBeginnerButton", "beginnermilestone", &Engine::GetClass<BeginnerMilestoneNotification>},
    {"achievementButton", "achievement", &Engine::GetClass<AchievementNotification>},
    {"eventButton", "eventmission", &Engine::GetClass<EventRewardsNotification>},
    {"starButton", "kestprime"},
    {"trophyButton", "esport"},
    {"watchButton", "watch"},
    {"bookButton", "bibliotheca"},
};

}  // namespace

void MenuPanelButtons::Fields(Engine::FieldList& f) {
    f.Beside<Foundation::TransitionFade>();
    ListMenuEntries(f, PanelEntries);
}
// The two extra components go on by name after the routes are given. Find isn't checked here, so
// both names have to stay in PanelEntries.
void MenuPanelButtons::CompletePlainly() {
    GiveRoutes(GetObject(), PanelEntries);
    GetObject().Find("giftBeginnerButton")->Add<BeginnerMilestoneMissionEnabler>();
    GetObject().Find("starButton")->Add<KestprimeEnabler>();
}

void MenuPanel2::Fields(Engine::FieldList& f) { f("expandButton", expandButton)("buttonCollection", buttonCollection); }

/// The button that opens the panel says how much can be claimed in it.
void MenuPanel2::CompletePlainly() { expandButton->GetObject().Add<ActivitiesNotification>(); }

// Leaves the panel closed, in agreement with isOpenPanel, and the gated buttons hidden until
// OnMenuChanged passes the first path to their gates.
void MenuPanel2::OnCreated() {
    transitionState = &GetObject().Add<Foundation::TransitionState>();
    BindMenuEntries(*this);
    expandButton->ButtonUp.Add(this, &MenuPanel2::Toggle);
    // Panels on this side share the event, so that opening one closes the others. The sender is
    // compared with this because Open raises the event too and would otherwise close its own
    // panel.
    LeftPanelOpened.Add(this, [this](const Engine::Component* who) {
        if (who != this && isOpenPanel) Forget(Close());
    });
    // The argument true is needed to reach gates on objects that are hidden at the moment.
    for (EntryGate* gate : buttonCollection->FindAllBelow<EntryGate>(true)) gate->Show(false);
    buttonCollection->GetObject().SetActive(false);
}

// The gates hear of each path, whether it is home or not. Coming home goes through Close and not
// just SetActive, so the panel is closed even if it was open when the player left.
void MenuPanel2::OnMenuChanged(const std::string& path) {
    for (EntryGate* gate : buttonCollection->FindAllBelow<EntryGate>(true)) gate->OnMenuChanged(path);
    if (IsHome(path)) {
        Forget(Close());
    } else {
        PutAway();
    }
}

void MenuPanel2::Toggle() {
    if (isOpenPanel) {
        Forget(Close());
    } else {
        Open();
    }
}

void MenuPanel2::Open() {
    isOpenPanel = true;
    // Comes after isOpenPanel is set; this panel's own handler ignores the event by its sender.
    LeftPanelOpened.Raise(this);
    // The buttons were made inactive by OnCreated or by an earlier Close, so they must be active
    // before the transition brings them in.
    buttonCollection->GetObject().SetActive(true);
    Forget(transitionState->In());
}

Engine::Task<> MenuPanel2::Close() {
    isOpenPanel = false;
    // Undoes PutAway when the player comes home. After a tap the object is active already, and
    // this changes nothing.
    GetObject().SetActive(true);
    co_await transitionState->Out();
    // The player may open the panel again while it goes out. Open has then set isOpenPanel, and
    // the buttons must stay active.
    if (!isOpenPanel) buttonCollection->GetObject().SetActive(false);
}

// For menus other than home: hides the whole object at once, with the expand button, and doesn't
// wait for the transition. isOpenPanel keeps its value here until Close resets it.
void MenuPanel2::PutAway() {
    GetObject().SetActive(false);
    Forget(transitionState->Out());
}

}  // namespace Menu::Shell
