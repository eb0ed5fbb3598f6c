// `Countdown`: keeps a text of the time that is left until a moment. The text is built again only when it would change.
//
//     countdown.Start(DateTime(event.end_date()), Countdown::Step::Minute, [this](TimeSpan left) {
//         timer->SetText(Format("{0}d {1}h {2}m", left.Days(), left.Hours(), left.Minutes()));
//     });
//     countdown.Ended.Add(this, &EventPanel::OnEnded);         // once; also when the moment has passed already
#pragma once

#include <functional>

#include "engine/core/DateTime.h"
#include "engine/core/Event.h"
#include "engine/core/Task.h"

namespace Foundation {

class Countdown final : public Engine::Owner {
public:
    enum class Step : std::uint8_t { Second, Minute };
    /// `left` is never negative.
    using Show = std::function<void(Engine::TimeSpan left)>;

    ~Countdown() override { EndTasks(); }

    Engine::Event<> Ended;

    /// `end` is UTC.
    void Start(Engine::DateTime end, Step step, Show show);
    void Stop() { ++number; }

private:
    Engine::Task<void> Run(Engine::DateTime end, Step step, Show show);

    int number = 0;  // of the latest start: an earlier one ends when it wakes
};

}  // namespace Foundation
