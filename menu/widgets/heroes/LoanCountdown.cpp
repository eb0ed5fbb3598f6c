/*
 * Writes the time left into a text, again at each step of the countdown, and hides the text when
 * none is left.
 */
#include "menu/widgets/heroes/LoanCountdown.h"

#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"

namespace Menu {

using namespace Engine;
using Client::LocalizedData::GetLocalizedValue;

void LoanCountdown::Start(const Ref<Text>& text, int seconds, std::string word) {
    // A fixed end, so that late steps add no error.
    const DateTime end = DateTime::UtcNow() + TimeSpan(seconds * TimeSpan::TicksPerSecond);
    countdown.Start(end, Foundation::Countdown::Step::Minute, [text, word](TimeSpan left) {
        if (!text) return;
        text->GetObject().SetActive(left > TimeSpan());
        const std::string time =
            Fill(GetLocalizedValue("ksatriya_duration"), {{"|DAY|", left.Days()}, {"|HOUR|", left.Hours()}});
        // Without a word only the time is used: "({1})" skips the first argument.
        text->SetText(Format(word.empty() ? "({1})" : "{0} ({1})", word.empty() ? "" : GetLocalizedValue(word), time));
    });
}

}  // namespace Menu
