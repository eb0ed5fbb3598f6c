// Windows of the esport pages: two that only tell something, and two lists of which the player may choose one.
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/community/esport/EsportList.h"

namespace Menu::Community {

using Foundation::Button, Foundation::ScreenData;

/// A notice that answers 1 for its button, else -1.
class EsportNotice : public Foundation::Popup<int> {
public:
    // -1 is the answer to begin with, the same that the close button gives.
    EsportNotice() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override {
        Popup::Fields(f);
        f("closeButton", closeButton)("okButton", okButton);
    }

protected:
    void OnShow(const ScreenData&) override {
        closeButton->ButtonUp.Add(this, [this] { Finish(-1); });
        okButton->ButtonUp.Add(this, [this] { Finish(1); });
    }

private:
    Engine::Ref<Button> closeButton, okButton;
};

// Adds nothing to the notice, but gives the route a type of its own to which its sheet belongs.
// The same goes for TeamProfileController.
class WatchMatchController : public EsportNotice {};
FOUNDATION_POPUP("watchmatch", WatchMatchController);
ENGINE_SHEET(WatchMatchController,
             "(#'@esport_watchtitle' _ closeButton) / '@esport_watchtext' / okButton'@esport_watch'!");

class TeamProfileController : public EsportNotice {};
FOUNDATION_POPUP("teamprofile", TeamProfileController);
ENGINE_SHEET(TeamProfileController, "(#'@esport_teamtitle' _ closeButton) / '@esport_teamtext' / okButton'@common_ok'");

/// A choice that answers the entry's id, or -1.
class EsportChoice : public Foundation::Popup<int> {
public:
    // Callers take -1 to mean that nothing was chosen, so no entry offered here may have it as its
    // id.
    EsportChoice() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override {
        Popup::Fields(f);
        f("closeButton", closeButton)("list", list);
    }

protected:
    // Gets the data of the popup, because some lists come from the caller while others are fetched
    // here.
    virtual EsportEntries GetEntries(const ScreenData& data) const = 0;
    void OnShow(const ScreenData& data) override {
        closeButton->ButtonUp.Add(this, [this] { Finish(-1); });
        // A tap answers and finishes at once; there is no button to confirm. For an entry with a
        // player the answer is the player's id, as EsportList raises that instead of the entry's.
        list->Chosen.Add(this, [this](int id) { Finish(id); });
        list->Fill(GetEntries(data));
    }

private:
    Engine::Ref<Button> closeButton;
    Engine::Ref<EsportList> list;
};

// Needs nothing from its caller, who opens it without data.
class RegistrationScheduleController : public EsportChoice {
    EsportEntries GetEntries(const ScreenData&) const override { return GetRegistrations(); }
};
FOUNDATION_POPUP("registrationschedule", RegistrationScheduleController);
ENGINE_SHEET(RegistrationScheduleController, "1000x820 (#'@esport_registrations' _ closeButton) / list:1");

class WinnerListPopup : public EsportChoice {
    // Position 0 holds the id of the tapped result, which isn't needed here. Without entries at
    // position 1 the list is empty, and closing is all that is left to do.
    EsportEntries GetEntries(const ScreenData& data) const override { return data.GetOr(1, EsportEntries()); }
};
FOUNDATION_POPUP("winnerlist", WinnerListPopup);
// The example keeps the order of the real data: an id first, then the winners.
FOUNDATION_EXAMPLE(WinnerListPopup, 0, GetWinners());
ENGINE_SHEET(WinnerListPopup, "1000x820 (#'@esport_winners' _ closeButton) / list:1");

}  // namespace Menu::Community
