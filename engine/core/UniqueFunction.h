// A function object that is moved, never copied, so that it can hold what has one owner.
#pragma once

#include <memory>
#include <type_traits>
#include <utility>

namespace Engine {

template <class Signature>
class UniqueFunction;

template <class R, class... Args>
class UniqueFunction<R(Args...)> {
public:
    UniqueFunction() = default;
    template <class F>
        requires(!std::is_same_v<std::remove_cvref_t<F>, UniqueFunction> && std::is_invocable_r_v<R, F&, Args...>)
    UniqueFunction(F&& function)  // NOLINT: any callable becomes one
        : target(std::make_unique<Target<std::remove_cvref_t<F>>>(std::forward<F>(function))) {}

    explicit operator bool() const { return target != nullptr; }
    R operator()(Args... args) { return target->Call(std::forward<Args>(args)...); }

private:
    struct Base {
        virtual ~Base() = default;
        virtual R Call(Args... args) = 0;
    };
    template <class F>
    struct Target final : Base {
        template <class G>
        explicit Target(G&& function) : function(std::forward<G>(function)) {}
        R Call(Args... args) override { return function(std::forward<Args>(args)...); }
        F function;
    };
    std::unique_ptr<Base> target;
};

}  // namespace Engine
