#include "engine/core/Task.h"

namespace Engine::Detail {

void TaskStateBase::LogUnseen() const {
    try {
        std::rethrow_exception(error);
    } catch (...) {
        Loop::LogError("a task that nobody awaited");
    }
}

}  // namespace Engine::Detail
