/*
 * Logs a failed task's error when its last holder lets go and nobody has awaited it or asked for
 * its value.
 */
#include "engine/core/Task.h"

#include <fmt/format.h>

#include "engine/core/TypeName.h"

namespace Engine::Detail {

void TaskStateBase::LogUnseen() const {
    try {
        std::rethrow_exception(error);
    } catch (...) {
        // Null when a TaskSource failed the task, as no coroutine threw; the text then names no
        // class.
        const std::string whose = failedIn ? fmt::format(" of {}", TypeName(*failedIn)) : "";
        Loop::LogError(fmt::format("a task{} that nobody awaited", whose));
    }
}

}  // namespace Engine::Detail
