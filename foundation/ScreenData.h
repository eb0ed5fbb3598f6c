// What a screen is given when it is shown: a list of values, each of which keeps its exact type.
//
//     MenuManager::Show("newksatriya", {KsatriyaId::KSA005, 1});
//     void OnShow(const std::string& path, const ScreenData& data) override {
//         if (data.Is<KsatriyaId>(0)) ...                  // tells a hero from a skin
//         state = data.Get<int>(1);                        // another type there is an error that names the route
//         page = data.GetOr<int>(2, 0);                    // may be left out
//
// An enumeration is itself, not an int; a text is a std::string however it was written; nullptr holds the place of a
// value that isn't given.
#pragma once

#include <any>
#include <initializer_list>
#include <stdexcept>
#include <string>
#include <vector>

#include "engine/core/TypeName.h"

namespace Foundation {

/// Thrown when a screen gets other data than it takes.
class WrongScreenData : public std::logic_error {
    using std::logic_error::logic_error;
};

class ScreenData {
public:
    class Value {
    public:
        template <class T>
            requires(!std::is_same_v<std::remove_cvref_t<T>, Value>)
        Value(T&& value) {  // NOLINT: anything is a value
            if constexpr (std::is_null_pointer_v<std::remove_cvref_t<T>>) {
                // `nullptr` leaves it empty, without a type.
            } else if constexpr (std::is_convertible_v<T, std::string_view> &&
                                 !std::is_same_v<std::remove_cvref_t<T>, std::string>) {
                any = std::string(std::string_view(value));
            } else {
                any = std::forward<T>(value);
            }
        }
        std::any any;
    };

    ScreenData() = default;
    ScreenData(std::initializer_list<Value> list) {
        for (const Value& value : list) values.push_back(value.any);
    }

    int Count() const { return static_cast<int>(values.size()); }
    bool IsEmpty() const { return values.empty(); }
    template <class T>
    bool Is(int index) const {
        return Find<T>(index) != nullptr;
    }
    template <class T>
    const T& Get(int index) const {
        if (const T* value = Find<T>(index)) return *value;
        Refuse(index, std::string(Engine::TypeName<T>()));
    }
    template <class T>
    T GetOr(int index, T otherwise) const {
        const T* value = Find<T>(index);
        return value ? *value : otherwise;
    }

    /// For error texts: the route that the data was sent to. The menu manager sets it.
    std::string route;
    /// The player is shown the same again, since the scene had ended before he closed it: nothing is reported twice.
    bool isRepeated = false;

private:
    template <class T>
    const T* Find(int index) const {
        return index >= 0 && index < Count() ? std::any_cast<T>(&values[static_cast<std::size_t>(index)]) : nullptr;
    }
    [[noreturn]] void Refuse(int index, const std::string& wanted) const;

    std::vector<std::any> values;
};

}  // namespace Foundation
