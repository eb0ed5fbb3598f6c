/*
 * Writes the remaining days, hours and minutes into a text while a countdown runs, and at its end
 * the closing words.
 */
#include "menu/events/EventTimer.h"

#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"

namespace Menu::Events {

using Client::LocalizedData::GetLocalizedValue;

EventTimer::EventTimer() {
    countdown.Ended.Add(this, [this] {
        // Written before Ended is raised, so a listener finds the closing words in place and may
        // replace them.
        if (shown) shown->SetText(GetLocalizedValue(endWords));
        Ended.Raise();
    });
}

void EventTimer::Start(const Engine::Ref<Engine::Text>& text, Engine::DateTime end, std::string lastWords) {
    // Text and closing words are set before the countdown starts, because it may be over already.
    shown = text;
    endWords = std::move(lastWords);
    countdown.Start(end, Foundation::Countdown::Step::Minute, [this](Engine::TimeSpan left) {
        if (!shown) return;
        shown->SetText(Engine::Fill(GetLocalizedValue("event_timelimit"),
                                    {{"|DAY|", left.Days()}, {"|HOUR|", left.Hours()}, {"|MINUTE|", left.Minutes()}}));
    });
}

}  // namespace Menu::Events
