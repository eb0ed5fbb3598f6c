/*
 * Tells the player how long a member still has to wait. ShowPenalty opens the popup by its
 * registered name with the user's name and the end in ticks, which OnShow reads back by position,
 * so both must keep the same order. The button and the end of the countdown both finish it with 1.
 */
#include "menu/match/lobby/PenaltyPopup.h"

#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"

namespace Menu::Match {

using namespace Engine;
using Client::LocalizedData::GetLocalizedValue;

FOUNDATION_POPUP("penalty", PenaltyPopup);
FOUNDATION_EXAMPLE(PenaltyPopup, "Rina", DateTime::UtcNow().Ticks() + 10 * TimeSpan::TicksPerMinute);
ENGINE_SHEET(PenaltyPopup, "#'@lobby_penalty' / message / #penaltyInfo / confirmButton'@common_ok'!");

Task<int> ShowPenalty(std::string username, DateTime endTime) {
    return Foundation::MenuManager::ShowPopup<int>("penalty", {username, endTime.Ticks()});
}

void PenaltyPopup::OnShow(const Foundation::ScreenData& data) {
    constexpr auto Refused = Client::ApplicationResponseCode(104);
    message->SetText(Client::LocalizedData::GetResponseMessageString(Refused, Client::LocalizedParameter::Description));
    confirmButton->ButtonUp.Add(this, [this] { Finish(1); });
    const std::string username = Text::Plain(data.Get<std::string>(0));
    // Added before Start, so that the end is heard however soon it comes.
    countdown.Ended.Add(this, [this] { Finish(1); });
    // The name is captured by value, since the ticks go on after OnShow has returned.
    countdown.Start(DateTime(data.Get<std::int64_t>(1)), Foundation::Countdown::Step::Second, [=, this](TimeSpan left) {
        const int hours = static_cast<int>(left.TotalHours());
        std::string time;
        // 3725 seconds give 01, 02 and 05, followed by their units; 125 seconds leave the hours
        // out and give 02 and 05.
        if (hours > 0) time = fmt::format("{:02}{} ", hours, GetLocalizedValue("common_timehours"));
        time += fmt::format("{:02}{} {:02}{}", left.Minutes(), GetLocalizedValue("common_timeminutes"), left.Seconds(),
                            GetLocalizedValue("common_timeseconds"));
        penaltyInfo->SetText(fmt::format("{}\n{} {}", username, time, GetLocalizedValue("common_remaining")));
    });
}

void PenaltyPopup::Fields(FieldList& f) {
    Popup::Fields(f);
    f("message", message)("penaltyInfo", penaltyInfo)("confirmButton", confirmButton);
}

}  // namespace Menu::Match
