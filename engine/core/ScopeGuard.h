// Does something at the end of the scope, however it ends: releases a lock, a busy mark, a hidden button.
#pragma once

#include <utility>

namespace Engine {

template <class F>
class [[nodiscard]] ScopeGuard {
public:
    explicit ScopeGuard(F function) : function(std::move(function)) {}
    ScopeGuard(const ScopeGuard&) = delete;
    ScopeGuard& operator=(const ScopeGuard&) = delete;
    ~ScopeGuard() { function(); }

private:
    F function;
};

}  // namespace Engine
