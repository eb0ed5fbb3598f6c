// `EventType5ShareController`: lets the player share a picture of the event's hero.
#include "client/device/ShareSocialMedia.h"
#include "client/session/EventMissions.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/ScopeGuard.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/events/CurrentEvent.h"
#include "menu/widgets/Questions.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/SunRays.h"
#include "menu/widgets/heroes/KsatriyaDisplay.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Client;
using Engine::Task;

// Shows the hero of the running event and shares a screenshot of that screen. `OnShow` shuts the
// share buttons and starts `ShowHero`, which opens them once the hero and the words are in place.
// A press runs `Share`: it hides the controls, takes the picture, brings the controls back, and
// then calls the function for the chosen service. Closing the screen deletes the pictures.
class EventType5ShareController : public Foundation::MenuController, public Engine::IPlainScreen {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosed(const std::string& path) override;

private:
    Engine::Task<> ShowHero();
    // The function is the sole difference between the three buttons, so they share one path for
    // the picture, the count and the message.
    Engine::Task<> Share(Client::ShareSocialMedia::Result (*share)());
    void ShowControls(bool areShown);

    Engine::Ref<Foundation::Button> closeButton, shareFacebookButton, shareLineButton, shareWhatsAppButton;
    Engine::Ref<Engine::Text> shareToText, heroNameText, storyText;
    Engine::Ref<KsatriyaDisplay> ksatriyaDisplay;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    // One slot serves all three buttons, since each run hides the same controls and takes a
    // picture of the same screen.
    Foundation::ActionSlot sharing;
    Reading reading;
    int currentEventId = 0;
};

FOUNDATION_MENU("eventtype5share", EventType5ShareController);
ENGINE_SHEET(EventType5ShareController,
             "(closeButton _) / (rays+ksatriyaDisplay):1 / (_ #heroNameText _) / (_ storyText _) / "
             "(_ shareToText'@eventtype5_shareto'! shareFacebookButton'@sharing_facebook' "
             "shareLineButton'@sharing_line' shareWhatsAppButton'@sharing_whatsapp' _)");

void EventType5ShareController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f.Child<SunRays>("rays");  // behind all others
    f("closeButton", closeButton)("shareFacebookButton", shareFacebookButton)("shareLineButton", shareLineButton);
    f("shareWhatsAppButton", shareWhatsAppButton)("shareToText", shareToText)("heroNameText", heroNameText);
    f("loadingIndicator", loadingIndicator)("storyText", storyText)("ksatriyaDisplay", ksatriyaDisplay);
}

void EventType5ShareController::OnAwake() {
    closeButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Close(GetPath()); });
    // `share` is copied into both lambdas as a plain function pointer, so nothing refers to
    // `bind`'s arguments after `OnAwake` returns.
    const auto bind = [this](const Engine::Ref<Foundation::Button>& button, ShareSocialMedia::Result (*share)()) {
        button->ButtonUp.Add(this, [this, share] { sharing.Run([=, this] { return Share(share); }); });
    };
    bind(shareFacebookButton, &ShareSocialMedia::ShareToFacebook);
    bind(shareLineButton, &ShareSocialMedia::ShareToLine);
    bind(shareWhatsAppButton, &ShareSocialMedia::ShareToWhatsApp);
}

void EventType5ShareController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    // 0 when the caller passes no number. It is used just to report the share; the hero comes from
    // the event that `ShowHero` finds.
    currentEventId = data.GetOr(0, 0);
    // Done at each showing, so that no picture can be taken before this showing's hero is drawn.
    for (const auto& button : {shareFacebookButton, shareLineButton, shareWhatsAppButton}) button->DisableInput();
    reading.Begin(GetShowing(), [this] { return ShowHero(); });
}

void EventType5ShareController::OnClosed(const std::string&) {
    ksatriyaDisplay->Close();
    ShareSocialMedia::DeleteAllPicture();
}

Task<> EventType5ShareController::ShowHero() {
    // Taken before the wait, so that it stands for this showing and can tell afterwards whether it
    // has ended.
    const auto showing = GetShowing();
    // `storyText` is filled at the end of this method, so while it is empty there is no hero to
    // look at and the indicator is wanted.
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || storyText->GetText().empty());
    const auto event = co_await FindCharmsEvent();
    // An unknown answer leaves the reading open; an answer of no event, below, ends it. In both
    // cases the share buttons stay shut.
    if (event.IsUnknown() || showing.IsCanceled()) co_return;
    reading.End();
    if (!event) co_return;
    const auto hero = Game::KsatriyaId(GetEventNumber(*event, "ksatriya_id"));
    ksatriyaDisplay->Show(hero);
    heroNameText->SetText(LocalizedData::GetKsatriyaString(hero, LocalizedParameter::Name));
    storyText->SetText(LocalizedData::GetLocalizedValue("eventtype5_sharewords"));
    // Comes last, after the hero, the name and the words, because all of them belong in the
    // picture.
    for (const auto& button : {shareFacebookButton, shareLineButton, shareWhatsAppButton}) button->EnableInput();
}

/// The picture is taken without the controls. Sharing it counts for the event.
Task<> EventType5ShareController::Share(ShareSocialMedia::Result (*share)()) {
    {
        ShowControls(false);
        // Runs however the block is left, so a failed screenshot can't leave the screen without
        // buttons. The reference is checked because the screen may be gone by then.
        const Engine::ScopeGuard end([self = Engine::Ref(this)] {
            if (self) self->ShowControls(true);
        });
        // The block ends after this wait, so the controls are back before the service's function
        // is called.
        co_await ShareSocialMedia::TakeScreenshot(ScreenshotState::None);
    }
    const ShareSocialMedia::Result result = share();
    // A share that didn't succeed isn't counted. The report isn't waited for, so the message below
    // comes at once.
    if (result.succeeded) Forget(SessionData::ShareEvent(currentEventId));
    ShowNotification(result.message, result.succeeded ? Mood::Good : Mood::Bad);
}

void EventType5ShareController::ShowControls(bool areShown) {
    // Whole objects are switched here, apart from the input that `OnShow` and `ShowHero` switch,
    // so showing the controls again doesn't change which buttons take presses.
    for (const auto& button : {closeButton, shareFacebookButton, shareLineButton, shareWhatsAppButton}) {
        button->GetObject().SetActive(areShown);
    }
    shareToText->GetObject().SetActive(areShown);
}

}  // namespace Menu::Events
