// `Patience`: asks for something small until it is there, after longer and longer pauses: a picture or a name in a row,
// of which there are many.
//
//     Patience asking;                                                        // a field
//     asking.Begin([this, id](auto request) { return LoadPicture(id, request); });
//
//     Task<bool> Row::LoadPicture(int id, RequestNumber::Request request) {
//         const auto picture = co_await GetPicture(id);
//         if (request.IsLatest() && picture) icon->SetSprite(picture);        // else the row shows another one by now
//         co_return bool(picture);                                            // false: ask again
//     }
#pragma once

#include <algorithm>
#include <functional>

#include "engine/core/RequestNumber.h"
#include "engine/core/Task.h"
#include "engine/core/Wait.h"

namespace Foundation {

class Patience final : public Engine::Owner {
public:
    using Request = Engine::RequestNumber::Request;
    using Ask = std::function<Engine::Task<bool>(Request request)>;

    ~Patience() override { EndTasks(); }

    /// What was asked for before isn't wanted any more.
    void Begin(Ask ask) { Forget(Run(requests.Next(), std::move(ask))); }
    void Stop() { requests.Drop(); }

private:
    Engine::Task<> Run(Request request, Ask ask) {
        constexpr double FirstPause = 5000, LongestPause = 60'000;
        for (double pause = FirstPause; request.IsLatest() && !co_await ask(request);) {
            co_await Engine::RealTime(pause);
            pause = std::min(pause * 2, LongestPause);
        }
    }

    Engine::RequestNumber requests;
};

}  // namespace Foundation
