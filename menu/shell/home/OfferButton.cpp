// The button for special offers, with its red dot. Only testers who have offers see it.
#include "client/session/Login.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Sheet.h"
#include "menu/shell/home/MenuEntry.h"
#include "menu/shell/home/PersonalizationOfferManager.h"
#include "menu/widgets/HomeWidget.h"
#include "menu/widgets/RedDotNotification.h"

namespace Menu::Shell {

// Its dot speaks only for offers the manager already holds: nothing is fetched here, so it is as
// fresh as the last GetOffer.
class OfferNotification : public RedDotWidgetNotification {
protected:
    Engine::Task<> RefreshDataAtHome() override;
};

/// Shows the button only on the home screen.
class OfferEnabler : public Engine::Component, public Foundation::IWidget, public Engine::IPlainTemplate {
public:
    void OnMenuChanged(const std::string& path) override;
    void OnCreated() override;
    void OnStarted() override { Forget(Check()); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    // Runs once from OnStarted and is not awaited, so the button must cope with being drawn before
    // the answers are in.
    Engine::Task<> Check();
    void Refresh();

    Engine::Ref<MenuEntry> button;
    // Not offered until Check has both answers, so the button starts hidden; home is assumed until
    // OnMenuChanged brings a path.
    bool isOffered = false, isHome = true;
};

ENGINE_COMPONENT(OfferNotification);
ENGINE_COMPONENT(OfferEnabler);
ENGINE_SHEET(OfferEnabler, "@offers _ button'@home_offers'");

Engine::Task<> OfferNotification::RefreshDataAtHome() {
    const auto& offers = PersonalizationOfferManager::Instance;
    SetShown(offers && offers->HasUnreadOffer());
    co_return;
}

void OfferEnabler::Fields(Engine::FieldList& f) { f("button", button); }

void OfferEnabler::CompletePlainly() {
    button->SetPath("personaloffer");
    button->GetObject().Add<OfferNotification>();
}

void OfferEnabler::OnCreated() {
    BindMenuEntries(*this);
    Refresh();
}

void OfferEnabler::OnMenuChanged(const std::string& path) {
    isHome = IsHome(path);
    Refresh();
}

// The object needs both conditions, while the image follows the offer alone. With an offer,
// leaving home turns off the object but leaves the image enabled for the way back.
void OfferEnabler::Refresh() {
    button->GetObject().SetActive(isOffered && isHome);
    button->Get<Engine::Image>()->SetEnabled(isOffered);
}

Engine::Task<> OfferEnabler::Check() {
    const Engine::Ref offers = PersonalizationOfferManager::Instance;
    if (!offers) co_return;
    co_await offers->GetOffer();
    const bool isTester = co_await Client::SessionData::GetTesterStatus();
    // Tested a second time because the manager may have gone during the two awaits above.
    if (!offers) co_return;
    // One kept offer and tester status give true; three offers without the status give false.
    // After a failed fetch the count is of the offers kept from before.
    isOffered = isTester && offers->GetTotalOffer() > 0;
    Refresh();
}

}  // namespace Menu::Shell
