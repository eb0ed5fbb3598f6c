// Values that tell when they change: what models, settings and their totals are made of.
//
//     ObservableValue<int> level = 1;
//     level = 5;                                          // always announced, also when it was 5 before
//     if (level > 4) ...                                  // reads like the value it holds
//     level.Changed.Add(this, &LevelText::SetLevel);      // told the new value
//
// An observable of a type has two events. `Changed` tells the value; the one of `IObservable<>`, where the type doesn't
// matter, tells only that there was a change, and comes after it.
#pragma once

#include <fmt/format.h>

#include <string>
#include <utility>

#include "engine/core/Enum.h"
#include "engine/core/Event.h"

namespace Game {

template <class T = void>
class IObservable;

template <>
class IObservable<void> {
public:
    Engine::Event<> Changed;

    virtual ~IObservable() = default;
    /// Lets go of all handlers. The object stays usable.
    virtual void Dispose() { Changed.Clear(); }
};

template <class T>
class IObservable : public IObservable<> {
public:
    Engine::Event<T> Changed;

    virtual const T& GetValue() const = 0;
    operator const T&() const { return GetValue(); }  // NOLINT: reads like the value

    void Dispose() override {
        Changed.Clear();
        IObservable<>::Dispose();
    }

protected:
    /// Tells those who want the value, then those who don't.
    void Announce(T value) {
        Changed.Raise(std::move(value));
        IObservable<>::Changed.Raise();
    }
};

template <class T>
class ObservableValue final : public IObservable<T> {
public:
    ObservableValue() = default;
    ObservableValue(T value) : value(std::move(value)) {}  // NOLINT: a value becomes one that tells its changes

    const T& GetValue() const override { return value; }
    ObservableValue& operator=(T newValue) {
        value = std::move(newValue);
        this->Announce(value);
        return *this;
    }
    std::string ToString() const {
        if constexpr (Engine::NamedEnum<T>) {
            return TextOf(value);
        } else {
            return fmt::to_string(value);
        }
    }

private:
    T value{};
};

}  // namespace Game
