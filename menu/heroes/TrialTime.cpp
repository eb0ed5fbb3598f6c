/*
 * Turns an item's possession into a text: nothing while it is unknown, one fixed label if it is
 * owned or has no trial, and otherwise a time that a countdown keeps rewriting.
 */
#include "menu/heroes/TrialTime.h"

#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/Format.h"

namespace Menu::Heroes {

using namespace Engine;
using Client::LocalizedData::GetLocalizedValue;

void TrialTime::Show(const Ref<Text>& text, const CatalogueItem& item, int trialSeconds) {
    // Only the last branch starts a countdown, so without this an earlier trial would go on
    // overwriting the label set here.
    countdown.Stop();
    if (!item.isKnown) {
        text->SetText("");
    } else if (item.isOwned) {
        text->SetText("<color=#2FBECF>" + GetLocalizedValue("preparation_obtained") + "</color>");
    } else if (trialSeconds < 1) {
        text->SetText("<color=#757575>" + GetLocalizedValue("preparation_unobtained") + "</color>");
    } else {
        // The text is captured by value and tested, because the countdown calls this after `Show`
        // has returned. 90000 seconds read as "1d 1h 0m".
        const auto show = [text](TimeSpan left) {
            const std::string& label = GetLocalizedValue("preparation_customtrialend");
            const std::string hours = Client::Say("{0}h {1}m", left.Hours(), left.Minutes());
            const std::string days = left.Days() > 0 ? Client::Say("{0}d ", left.Days()) : "";
            if (text) text->SetText(Format("<color=#BCA66D>{0} {1}</color>", label, days + hours));
        };
        countdown.Start(DateTime::UtcNow() + TimeSpan::FromSeconds(trialSeconds), Foundation::Countdown::Step::Minute,
                        show);
    }
}

}  // namespace Menu::Heroes
