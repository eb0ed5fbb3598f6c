// The focus: which component gets what is typed. A press anywhere else takes it away, before anybody hears of the
// press.
#pragma once

#include "engine/core/Ref.h"
#include "engine/ui/Input.h"

namespace Engine {

class ITypedInto {
public:
    virtual ~ITypedInto() = default;
    virtual void OnTyped(std::string_view text) = 0;
    /// False when it has no use for the key.
    virtual bool OnKey(Key key) = 0;
    virtual void OnFocusLost() = 0;
};

namespace Focus {

/// The component that gets what is typed. While there is none, phones hide their keyboard.
ITypedInto* Get();
/// Gives the focus to another component, or to none.
void Set(ITypedInto* target);

}  // namespace Focus
}  // namespace Engine
