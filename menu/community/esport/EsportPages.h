// The esport pages with lists: events that go on, the schedule, news, and leaderboards.
#pragma once

#include "foundation/ActionSlot.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "menu/community/esport/EsportList.h"
#include "menu/community/esport/EsportStrip.h"

namespace Menu::Community {

class EsportOverviewController : public Foundation::SubMenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    Engine::Ref<EsportStrip> newsStrip, scheduleStrip;
    // The ongoing event is shown in a list as well, so it is filled and tapped just like the
    // recommended ones.
    Engine::Ref<EsportList> ongoingEvent, recommendedList;
};

class EsportScheduleController : public Foundation::SubMenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    // Waits for a choice in the popup of registrations and opens the event page for it; closing
    // the popup leads nowhere.
    Engine::Task<void> ShowRegistrations();

    Engine::Ref<EsportList> matchList;
    Engine::Ref<Foundation::Button> registrationScheduleButton;
};

/// The base of pages with two lists that take turns.
class EsportTurningPage : public Foundation::SubMenuController, public Engine::IPlainTemplate {
public:
    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

protected:
    /// The keys of the two tabs.
    EsportTurningPage(const char* first, const char* second) : first(first), second(second) {}

    // Called anew at each selection of a tab, with true for the tab whose key is `first`. The list
    // is replaced by whatever it returns.
    virtual EsportEntries GetEntries(bool isFirst) const = 0;
    // Gets the id that EsportList raised, which is the player's where the entry has one. It is a
    // task so that a page can wait for a popup's answer before it goes on.
    virtual Engine::Task<void> Choose(bool isFirst, int id) = 0;

    void OnAwake() override;
    // Only selects the tab; the entries come from the TabSelected handler that OnAwake adds. A
    // page therefore opens on its first tab, whichever was used last.
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override { subTab->SetTab(first); }

private:
    // The two keys must differ, because comparing the selected tab with `first` is all that tells
    // the lists apart.
    const std::string first, second;
    Engine::Ref<Foundation::TabGroup> subTab;
    Engine::Ref<EsportList> list;
    // Key of the tab whose entries are in the list now.
    std::string currentTab;
    Foundation::ActionSlot choosing;
};

class EsportNewsController : public EsportTurningPage {
public:
    EsportNewsController() : EsportTurningPage("event", "news") {}

protected:
    EsportEntries GetEntries(bool isFirst) const override { return isFirst ? GetEvents() : GetResults(); }
    Engine::Task<void> Choose(bool isFirst, int id) override;
};

// Teams come first, then single players; the order of the keys here must fit the order in
// GetEntries and the branches of Choose.
class EsportLeaderboardController : public EsportTurningPage {
public:
    EsportLeaderboardController() : EsportTurningPage("team", "individual") {}

protected:
    EsportEntries GetEntries(bool isFirst) const override { return isFirst ? GetTeams() : GetBestPlayers(); }
    Engine::Task<void> Choose(bool isFirst, int id) override;
};

}  // namespace Menu::Community
