#include "foundation/PopupStack.h"

#include <algorithm>

namespace Foundation {

using Engine::Ref;

Ref<IPopupController> PopupStack::Find(const std::string& path) const {
    const auto found =
        std::ranges::find_if(stack, [&](const Ref<IPopupController>& each) { return each && each->GetPath() == path; });
    return found == stack.end() ? nullptr : *found;
}

Ref<IPopupController> PopupStack::Pop() {
    const Ref<IPopupController> popup = stack.at(0);
    stack.erase(stack.begin());
    if (!stack.empty()) stack.front()->Unhide();
    return popup;
}

void PopupStack::Push(Ref<IPopupController> popup) {
    if (stack.empty()) {
        stack.push_back(std::move(popup));
    } else if (popup->GetPriority() < stack.front()->GetPriority()) {
        popup->Hide();
        const auto below = std::find_if(stack.begin() + 1, stack.end(), [&popup](const Ref<IPopupController>& other) {
            return other->GetPriority() <= popup->GetPriority();
        });
        stack.insert(below, std::move(popup));
    } else {
        stack.front()->Hide();
        stack.insert(stack.begin(), std::move(popup));
    }
}

bool PopupStack::Remove(const IPopupController& popup) {
    const auto found = std::find_if(stack.begin(), stack.end(),
                                    [&popup](const Ref<IPopupController>& other) { return other.Peek() == &popup; });
    if (found == stack.end()) return false;
    if (found == stack.begin()) {
        Pop();
    } else {
        stack.erase(found);
    }
    return true;
}

bool PopupStack::DropEnded() {
    const bool topEnded = !stack.empty() && !stack.front();
    if (std::erase_if(stack, [](const Ref<IPopupController>& popup) { return !popup; }) == 0) return false;
    if (topEnded && !stack.empty()) stack.front()->Unhide();
    return true;
}

}  // namespace Foundation
