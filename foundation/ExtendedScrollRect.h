// `ExtendedScrollRect`: a list that the player pulls beyond its start to load it again, and beyond its end for more.
//
//     scroll->Reload.Add(this, [this] { Forget(Load()); });
//     const auto friends = co_await SessionData::GetFriends();
//     scroll->SetFailed(!friends);                // a list without rows says that it couldn't be loaded
//
// A list that comes in pages gives it to its PagedLoader, which tells it by itself.
#pragma once

#include "engine/ui/ScrollRect.h"
#include "engine/ui/Text.h"

namespace Foundation {

class ExtendedScrollRect : public Engine::ScrollRect {
public:
    /// Both are raised when the finger lets go.
    Engine::Event<> Reload, LoadMore;

    /// What the player does to load the list again. Nothing while it is being loaded from its start anyway: he would only
    /// wait longer.
    void Pull();
    void SetComing(bool isOnItsWay) { isComing = isOnItsWay; }
    /// After each try to load it. Rows that it has are as good as before; without any the player reads how to try again.
    void SetFailed(bool failed) {
        hasFailed = failed;
        ShowFailure();
    }

    void OnLateFrame() override;
    void OnDragEnded(const Engine::PointerEvent& event) override;
    void OnDestroyed() override;

private:
    void ShowFailure();

    bool isComing = false, hasFailed = false;
    Engine::Ref<Engine::Text> failure;
};

}  // namespace Foundation
