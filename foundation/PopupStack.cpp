/*
 * Keeps popups by falling priority with the top at the front. Only the front one is to be seen,
 * and not even that while the stack waits, so whatever changes the front also hides or unhides.
 */
#include "foundation/PopupStack.h"

#include <algorithm>

namespace Foundation {

using Engine::Ref;

Ref<IPopupController> PopupStack::Find(const std::string& path) const {
    const auto found =
        std::ranges::find_if(stack, [&](const Ref<IPopupController>& each) { return each && each->GetPath() == path; });
    return found == stack.end() ? nullptr : *found;
}

// True only when a popup was hidden or unhidden by it: not for the same state again, nor on an
// empty stack.
bool PopupStack::SetWaiting(bool on) {
    if (std::exchange(isWaiting, on) == on || stack.empty()) return false;
    on ? stack.front()->Hide() : stack.front()->Unhide();
    return true;
}

void PopupStack::ShowTop() {
    if (!stack.empty() && !isWaiting) stack.front()->Unhide();
}

Ref<IPopupController> PopupStack::Pop() {
    const Ref<IPopupController> popup = stack.at(0);
    stack.erase(stack.begin());
    ShowTop();
    return popup;
}

void PopupStack::Push(Ref<IPopupController> popup) {
    // Equal priorities put the newer popup on top: over 30 and 10, a new 10 lands between them.
    const auto place = std::ranges::find_if(
        stack, [&popup](const Ref<IPopupController>& other) { return other->GetPriority() <= popup->GetPriority(); });
    const bool isTop = place == stack.begin();
    if (isTop && !stack.empty()) stack.front()->Hide();
    if (!isTop || isWaiting) popup->Hide();
    stack.insert(place, std::move(popup));
}

bool PopupStack::Remove(const IPopupController& popup) {
    const auto found = std::find_if(stack.begin(), stack.end(),
                                    [&popup](const Ref<IPopupController>& other) { return other.Peek() == &popup; });
    if (found == stack.end()) return false;
    if (found == stack.begin()) {
        // Uncovers the next one; a popup further down was hidden, so taking it out changes nothing
        // to be seen.
        Pop();
    } else {
        stack.erase(found);
    }
    return true;
}

bool PopupStack::DropEnded() {
    // Must be read before the erasing, which brings another popup to the front.
    const bool topEnded = !stack.empty() && !stack.front();
    if (std::erase_if(stack, [](const Ref<IPopupController>& popup) { return !popup; }) == 0) return false;
    if (topEnded) ShowTop();
    return true;
}

}  // namespace Foundation
