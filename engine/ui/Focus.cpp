/*
 * Holds the one component that typing goes to, and tells the former one when it loses that place.
 */
#include "engine/ui/Focus.h"

#include "engine/core/App.h"

namespace Engine {

namespace {

Ref<ITypedInto> focused;

void Clear() { focused = nullptr; }
ENGINE_PHASE(Phase::Teardown, Clear);

}  // namespace

ITypedInto* Focus::Get() { return focused.Get(); }

void Focus::Set(ITypedInto* target) {
    if (focused == target) return;
    // The new target is stored first, so OnFocusLost already finds it through Get.
    const Ref<ITypedInto> before = std::exchange(focused, Ref<ITypedInto>(target));
    if (before) before->OnFocusLost();
}

}  // namespace Engine
