/*
 * Writes the days and hours left of a loan into a text and hides the text once the time is up.
 */
#include "menu/widgets/LoanCountdown.h"

#include "client/LocalizedData.h"
#include "engine/core/Clock.h"
#include "engine/core/Format.h"

namespace Menu {

using namespace Engine;

void LoanCountdown::Start(const Ref<Text>& text, int seconds) {
    // A fixed end is computed once: 190,800 seconds from now shows 2 days and 5 hours.
    const DateTime end(Clock::UtcTicks() + seconds * Clock::TicksPerSecond);
    countdown.Start(end, Foundation::Countdown::Step::Minute, [text](TimeSpan left) {
        // The text may be gone before the countdown ends.
        if (!text) return;
        text->GetObject().SetActive(left > TimeSpan());
        const std::string& words = Client::LocalizedData::GetLocalizedValue("ksatriya_duration");
        text->SetText("(" + Fill(words, {{"|DAY|", left.Days()}, {"|HOUR|", left.Hours()}}) + ")");
    });
}

}  // namespace Menu
