// `Busy`: a loading sign, for as long as somebody works.
//
//     Ref<Busy> loading;                                        // a field: f("loading", loading)
//     const auto busy = loading->Begin();                       // gone at the end of the scope, however it ends
//     const auto friends = co_await SessionData::GetFriends();
//
// What a screen reads again by itself needs none, as long as it has something to show:
//
//     const auto busy = loading->Begin(reading.IsAsked() || rows.Count() == 0);
//
// For a single request, so that what comes of it is shown without the sign:
//
//     if (co_await loading->During(SessionData::ClaimReward(id))) co_await ShowRewards(rewards);
//     co_await LoadData();                                      // a lost answer may have been a good one
//
// It is seen for 0.2 s at least, and until the last one who began has ended. It stands over its parent and takes no
// touches: whoever waits may go on, look at something else or leave. What mustn't be done twice runs in an ActionSlot.
#pragma once

#include "engine/core/Clock.h"
#include "engine/core/ScopeGuard.h"
#include "engine/scene/Component.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"

namespace Foundation {

class Busy : public Engine::Component, public Engine::IPlainTemplate {
public:
    auto Begin(bool isSeen = true) {
        if (isSeen) Enter();
        return Engine::ScopeGuard([self = Engine::Ref<Busy>(isSeen ? this : nullptr)] {
            if (self) self->Leave();
        });
    }
    /// Shows the sign until that work has ended, and returns its result.
    template <class T>
    Engine::Task<T> During(Engine::Task<T> work) {
        const auto busy = Begin();
        co_return co_await work;
    }
    bool IsBusy() const { return working > 0; }

    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

private:
    void Enter();
    void Leave();
    Engine::Task<void> HideLater(double seconds);

    Engine::Ref<Engine::Image> loadingIcon;
    int working = 0;
    double start = 0;
};

}  // namespace Foundation
