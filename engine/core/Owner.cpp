/*
 * Ends an object's coroutines, then marks its shared `Life` as gone, which is how references learn
 * of it. That record is made only when `GetLife` or `SetDying` first needs it. Readable type names
 * for error texts are made here too.
 */
#include "engine/core/Owner.h"

#include <cxxabi.h>

#include <cstdlib>

#include "engine/core/Coroutine.h"
#include "engine/core/Ref.h"
#include "engine/core/TypeName.h"

namespace Engine {

Owner::~Owner() {
    EndTasks();
    if (life.life) life.life->state = Life::State::Gone;
}

const LifeRef& Owner::GetLife() const {
    if (!life.IsSet()) life = LifeRef(new Life);
    return life;
}

void Owner::SetDying() {
    GetLife();
    if (life.life->state == Life::State::Alive) life.life->state = Life::State::Dying;
}

void Owner::BeginAnew() {
    EndTasks();
    if (life.life) life.life->state = Life::State::Gone;
    // Old references keep the `Gone` record and the next `GetLife` makes another, so none of them
    // revives.
    life = LifeRef();
}

void Owner::EndTasks() {
    while (coroutines.IsLinked()) static_cast<Coroutine*>(coroutines.next)->OnOwnerEnded();
}

EmptyRef::EmptyRef(const std::type_info& type) : std::logic_error("Empty reference to " + TypeName(type)) {}

std::string TypeName(const std::type_info& type) {
    int status = 0;
    // The demangler allocates with `malloc`, so `free` must release the name.
    std::unique_ptr<char, decltype(&std::free)> name(abi::__cxa_demangle(type.name(), nullptr, nullptr, &status),
                                                     &std::free);
    return status == 0 ? name.get() : type.name();
}

}  // namespace Engine
