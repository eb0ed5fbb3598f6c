/*
 * Asks the player to rate the game and sets the time of the next question from his answer. The
 * popup's buttons finish it with a RateAnswer as a number, which ShowRatePopup turns back and acts
 * on. Only the answer Now goes on to the reward, the store page and a word of thanks.
 */
#include "menu/shell/RatePopup.h"

#include "client/session/Login.h"
#include "client/session/Matches.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Log.h"
#include "engine/core/Wait.h"
#include "engine/device/Device.h"
#include "engine/device/Handset.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/shell/StoreAddress.h"
#include "menu/widgets/Questions.h"

namespace Menu::Shell {

using Client::LocalizedData::GetLocalizedValue;
using Engine::DateTime;
using Engine::TimeSpan;
using Foundation::MenuManager;

namespace {

enum class RateAnswer : std::int8_t { None = -1, Never, Now, Later };

class RatePopup : public Foundation::Popup<int> {
public:
    // The -1 equals RateAnswer::None, which ShowRatePopup treats as no answer.
    RatePopup() : Popup(-1, 50) {}
    void Fields(Engine::FieldList& f) override {
        Popup::Fields(f);
        f("rateNowButton", rateNowButton)("remindButton", remindButton)("noButton", noButton);
    }

protected:
    void OnShow(const Foundation::ScreenData&) override {
        const auto bind = [this](const Engine::Ref<Foundation::Button>& button, RateAnswer given) {
            button->ButtonUp.Add(this, [this, given] { Finish(static_cast<int>(given)); });
        };
        bind(rateNowButton, RateAnswer::Now);
        bind(remindButton, RateAnswer::Later);
        bind(noButton, RateAnswer::Never);
    }

private:
    Engine::Ref<Foundation::Button> rateNowButton, remindButton, noButton;
};
FOUNDATION_POPUP("rate", RatePopup);
ENGINE_SHEET(RatePopup,
             "#'@ratepopup_title' / '@ratepopup_question' / noButton'@ratepopup_never' remindButton'@ratepopup_later' "
             "rateNowButton'@ratepopup_now'!");

// Answered on 1 March, Now gives 1 June, Later 8 March and Never 31 March, so even Never leads to
// a later date. For testers it is 60, 10 and 20 minutes.
DateTime GetNextTime(RateAnswer answer) {
    const DateTime now = DateTime::UtcNow();
    const bool isTester = Client::SessionData::TesterAccount;
    switch (answer) {
        case RateAnswer::Now:
            return isTester ? now + TimeSpan::FromMinutes(60) : now.AddMonths(3);
        case RateAnswer::Later:
            return now + (isTester ? TimeSpan::FromMinutes(10) : TimeSpan::FromDays(7));
        default:
            return now + (isTester ? TimeSpan::FromMinutes(20) : TimeSpan::FromDays(30));
    }
}

}  // namespace

ENGINE_COMPONENT(RatePopupManager);

Engine::Task<> RatePopupManager::ShowRatePopup() {
    using namespace Client::SessionData;
    Engine::Log::Info("show rate popup");
    if (!co_await CheckShowRatePopup()) co_return;
    // With a menu open, the path is looked at again after each pause; if it is empty at once, the
    // popup comes without delay.
    constexpr int Pause = 1000;
    while (!MenuManager::GetCurrentPath().empty()) co_await Engine::RealTime(Pause);  // it interrupts nothing
    const auto answer = static_cast<RateAnswer>(co_await MenuManager::ShowPopup<int>("rate"));
    if (answer == RateAnswer::None) {
        // Without an answer RemindToRate isn't called, so this path sets no next time.
        ClearIsBattleDone();
        co_return;
    }
    // Comes before the reward and the store, so the next time is already passed on if one of those
    // steps throws.
    RemindToRate(GetNextTime(answer));
    if (answer != RateAnswer::Now) co_return;
    co_await GetRateReward();
    Engine::Device::Current().handset.OpenUrl(storeAddress);
    co_await ShowNotice(GetLocalizedValue("common_notice"), GetLocalizedValue("ratepopup_thankyou"));
}

}  // namespace Menu::Shell
