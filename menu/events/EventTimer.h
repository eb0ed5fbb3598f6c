// `EventTimer`: shows how long an event still runs, and then that it is over.
//
//     timer.Start(eventTimer, DateTime(event->end_date()));
//     timer.Ended.Add(this, &MapEvent::OnEnded);           // once; also when it is over already
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Countdown.h"

namespace Menu::Events {

class EventTimer final : public Engine::Owner {
public:
    EventTimer();
    ~EventTimer() override { EndTasks(); }

    Engine::Event<> Ended;

    /// `lastWords`: the key of the text that is shown at the end.
    void Start(const Engine::Ref<Engine::Text>& text, Engine::DateTime end, std::string lastWords = "event_timeends");
    void Stop() { countdown.Stop(); }

private:
    Foundation::Countdown countdown;
    Engine::Ref<Engine::Text> shown;
    std::string endWords;
};

}  // namespace Menu::Events
