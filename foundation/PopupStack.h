// The open popups by importance: only the top one is seen.
#pragma once

#include <vector>

#include "engine/core/Ref.h"
#include "foundation/MenuInterfaces.h"

namespace Foundation {

class PopupStack {
public:
    int Count() const { return static_cast<int>(stack.size()); }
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
    std::vector<Engine::Ref<IPopupController>> stack;  // the top first
};

}  // namespace Foundation
