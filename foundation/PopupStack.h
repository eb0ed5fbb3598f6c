// The open popups by importance: only the top one is seen, and none while they wait.
#pragma once

#include <vector>

#include "engine/core/Ref.h"
#include "foundation/MenuInterfaces.h"

namespace Foundation {

class PopupStack {
public:
    /// None counts while they wait.
    int Count() const { return isWaiting ? 0 : static_cast<int>(stack.size()); }
    /// Hides all of them, or shows the top one again. They can be opened and closed meanwhile. False when nothing changes.
    bool SetWaiting(bool on);
    /// The top one; an error when there is none.
    IPopupController& Peek() const { return *stack.at(0); }
    /// The topmost of that name, or none.
    Engine::Ref<IPopupController> Find(const std::string& path) const;
    /// Takes the top one away and shows the next.
    Engine::Ref<IPopupController> Pop();
    /// Hides either the new popup or the one that was on top. Among equals the newer is above.
    void Push(Engine::Ref<IPopupController> popup);
    /// Takes a popup out from wherever it stands; false when it isn't here.
    bool Remove(const IPopupController& popup);
    /// Takes out popups that were destroyed without being closed; false when there are none.
    bool DropEnded();

private:
    void ShowTop();

    std::vector<Engine::Ref<IPopupController>> stack;  // the top first
    bool isWaiting = false;
};

}  // namespace Foundation
