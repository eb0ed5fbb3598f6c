// `Keeper`: how what the back end remembers is written down and found again. A struct lists its fields once, by name,
// for both ways:
//
//     void Keep(auto& keep) { keep("name", name)("slots", slots); }            // `auto` spares its header this one
//
// A field that lacks in what was written stays as it is, and one that nobody knows any more is passed over: so a program
// reads what any other version of it wrote. What can't be meant so is told in the log.
//
// A matter joins where it is defined, in the .cpp. Then `Write` and `Read` know it:
//
//     PEERS_KEEP("runes", Runes);
#pragma once

#include <algorithm>
#include <functional>
#include <string>
#include <string_view>
#include <utility>

#include "engine/core/Json.h"
#include "peers/BackEnd.h"

namespace Peers {

class Keeper {
public:
    /// All that this back end remembers of the player.
    static std::string Write(BackEnd& backEnd);
    /// Whatever the text doesn't tell stays as a new account has it. False when it can't be read at all.
    static bool Read(BackEnd& backEnd, const std::string& text);

    bool IsReading() const { return from; }

    template <class T>
    Keeper& operator()(std::string_view name, T& value) {
        if (!from) {
            written.Set(name, Put(value));
        } else if (const Engine::Json& kept = (*from)[name]; kept.Exists() && !Take(kept, value)) {
            TellUnreadable(kept);
        }
        return *this;
    }

    /// For a list that the program brings along: each element is found again by its id and takes over what its own
    /// `Keep` names. What is new in the program stays as it is.
    template <class List, class Id>
    Keeper& operator()(std::string_view name, List& list, Id id) {
        if (!from) return (*this)(name, list);
        for (const Engine::Json& kept : (*from)[name].Items()) {
            typename List::value_type element{};
            if (!Take(kept, element)) TellUnreadable(kept);
            const auto same = std::ranges::find(list, std::invoke(id, element), id);
            if (same != list.end()) Take(kept, *same);
        }
        return *this;
    }

    struct Registration {
        Registration(const char* name, void (*keep)(BackEnd& backEnd, Keeper& keeper));
    };

private:
    explicit Keeper(const Engine::Json* from = nullptr) : from(from) {}
    static void TellUnreadable(const Engine::Json& kept);

    template <class T>
    static constexpr bool HasFields = requires(T& value, Keeper& keep) { value.Keep(keep); };
    /// Those of other layers have a function beside them.
    template <class T>
    static constexpr bool HasFieldsBeside = requires(T& value, Keeper& keep) { Keep(keep, value); };
    template <class T>
    static constexpr bool IsPair = requires(T& value) { value.first, value.second; };
    template <class T>
    static constexpr bool IsArray = requires { std::tuple_size<T>::value; };

    template <class T>
    static void Visit(Keeper& keep, T& value) {
        if constexpr (HasFields<T>) {
            value.Keep(keep);
        } else {
            Keep(keep, value);
        }
    }

    template <class T>
    static Engine::Json Put(T& value) {
        if constexpr (HasFields<T> || HasFieldsBeside<T>) {
            Keeper keep;
            Visit(keep, value);
            return std::move(keep.written);
        } else if constexpr (std::is_enum_v<T>) {
            return std::int64_t(value);
        } else if constexpr (std::is_convertible_v<T, Engine::Json>) {
            return value;
        } else {
            Engine::Json list = Engine::Json::Parse("[]");
            if constexpr (IsPair<T>) {
                list.Add(Put(value.first)).Add(Put(value.second));
            } else {
                for (auto& each : value) list.Add(Put(each));
            }
            return list;
        }
    }

    template <class T>
    static bool Take(const Engine::Json& kept, T& value) {
        if constexpr (HasFields<T> || HasFieldsBeside<T>) {
            Keeper keep(&kept);
            if (kept.IsObject()) Visit(keep, value);
            return kept.IsObject();
        } else if constexpr (std::is_same_v<T, bool> || std::is_same_v<T, std::string>) {
            return ReadField(value, kept);
        } else if constexpr (std::is_integral_v<T> || std::is_enum_v<T>) {
            if (kept.IsNumber()) value = T(kept.ToInt64());
            return kept.IsNumber();
        } else if constexpr (IsArray<T> && !IsPair<T>) {
            for (std::size_t i = 0; i < std::min(value.size(), kept.Items().size()); ++i) Take(kept[i], value[i]);
            return kept.IsList();
        } else if constexpr (IsPair<T>) {
            return kept.Items().size() == 2 && Take(kept[0], value.first) && Take(kept[1], value.second);
        } else {
            if (!kept.IsList()) return false;
            T all;
            for (const Engine::Json& item : kept.Items()) {
                auto element = MakeElement<T>();
                Take(item, element) ? void(all.insert(all.end(), std::move(element))) : TellUnreadable(item);
            }
            value = std::move(all);
            return true;
        }
    }
    template <class T>
    static auto MakeElement() {
        if constexpr (requires { typename T::mapped_type; }) {
            return std::pair<typename T::key_type, typename T::mapped_type>();
        } else {
            return typename T::value_type();
        }
    }

    const Engine::Json* from;
    Engine::Json written = Engine::Json::Parse("{}");
};

#define PEERS_KEEP(name, Type)                              \
    static const ::Peers::Keeper::Registration kept_##Type( \
        name, [](::Peers::BackEnd& backEnd, ::Peers::Keeper& keep) { keep(name, backEnd.Know<Type>()); })

}  // namespace Peers
