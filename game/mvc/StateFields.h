// `StateFields`: what a model keeps of the server's states, one row for each field. How a state is applied, how it is
// written back and what the model lets go of at its end all follow from the rows.
//
//     void CreepModel::Fields(StateFields& f) {
//         ObjectModel::Fields(f);                                                 // the base's first
//         f(GAME_FIELD(creep_id), creepId)                                        // a plain value
//          (GAME_FIELD(level), level)                                             // an observable
//          (GAME_FIELD(outside_camp_timer), outsideCampTimer, Thousandths())      // converted there and back
//          (GAME_FIELD(tower_id), towerId, [](int id) { return id == 4 ? 10011 : id; })    // converted when it comes
//          (GAME_FIELD(creep_ids), creepObjectIds);                               // a list
//         f.IfNew(GAME_FIELD(state), state);                                      // told only when it differs
//         f.Unsent(moveInput);                                                    // no state tells it
//     }
//
// A member is a plain value, an `ObservableValue`, a `std::vector` or `ObservableList`, or anything with
// `SetStates(field)` and `FillStates(&field)`. Lists of records take a type that is made from the message and converts
// to it; places take an `Engine::Vec2`. `Read` and `Write` are for whatever isn't one field of the message.
//
// For source files: headers declare `class StateFields;`.
#pragma once

#include <type_traits>
#include <utility>

#include "engine/core/Round.h"
#include "game/mvc/ObservableList.h"
#include "game/protocol/ObjectNetworkData.pb.h"
#include "game/protocol/ProtoTool.h"

/// The field of a state that has this name in the message, in lower case.
#define GAME_FIELD(name)                                                                                              \
    ::Game::Detail::StateField {                                                                                      \
        [](const auto& data) -> decltype(auto) { return data.name(); },                                               \
            [](auto& data, auto value) { data.set_##name(static_cast<std::decay_t<decltype(data.name())>>(value)); }, \
            [](auto& data) { return data.mutable_##name(); }                                                          \
    }

namespace Game {

namespace Detail {

template <class Get, class Set, class Change>
struct StateField {
    Get get;
    Set set;
    Change change;  // for what isn't a single number
};
template <class Get, class Set, class Change>
StateField(Get, Set, Change) -> StateField<Get, Set, Change>;

template <class T>
struct ValueOf {
    using Type = T;
};
template <class T>
struct ValueOf<ObservableValue<T>> {
    using Type = T;
};

template <class T>
inline constexpr bool isObservableList = false;
template <class T>
inline constexpr bool isObservableList<ObservableList<T>> = true;

}  // namespace Detail

/// Seconds or points that travel as whole thousandths.
struct Thousandths {
    float operator()(int thousandths) const { return static_cast<float>(thousandths) / 1000; }
    int Back(float value) const { return Engine::Truncate(value * 1000); }
};

class StateFields {
public:
    using Data = trivanta::game::ObjectNetworkData;

    static StateFields Reading(const Data& data) { return {&data, nullptr}; }
    static StateFields Writing(Data& data) { return {nullptr, &data}; }
    /// A list that makes all members let go of their handlers.
    static StateFields Ending() { return {nullptr, nullptr}; }

    template <class Field, class T, class Convert = std::identity>
    StateFields& operator()(const Field& field, T& member, const Convert& convert = {}) {
        if (from) {
            Take(field.get(*from), member, convert);
        } else if (to) {
            Give(field, member, convert);
        } else {
            End(member);
        }
        return *this;
    }
    template <class Field, class T>
    StateFields& IfNew(const Field& field, ObservableValue<T>& member) {
        if (from && T(field.get(*from)) == member) return *this;
        return (*this)(field, member);
    }
    template <class... T>
    StateFields& Unsent(T&... members) {
        if (!from && !to) (End(members), ...);
        return *this;
    }
    template <class F>
    StateFields& Read(F read) {
        if (from) read(*from);
        return *this;
    }
    template <class F>
    StateFields& Write(F write) {
        if (to) write(*to);
        return *this;
    }

private:
    StateFields(const Data* from, Data* to) : from(from), to(to) {}

    template <class Sent, class T, class Convert>
    static void Take(const Sent& sent, T& member, const Convert& convert) {
        if constexpr (requires { member.SetStates(sent); }) {
            member.SetStates(sent);
        } else if constexpr (Detail::isObservableList<T>) {
            member.Replace(ListOf<std::decay_t<decltype(member[0])>>(sent, convert));
        } else if constexpr (requires { sent.begin(); }) {
            member = ListOf<typename T::value_type>(sent, convert);
        } else if constexpr (requires { sent.x(); }) {
            member = Engine::Vec2{sent.x(), sent.y()};
        } else {
            member = static_cast<typename Detail::ValueOf<T>::Type>(convert(sent));
        }
    }
    template <class Element, class Sent, class Convert>
    static std::vector<Element> ListOf(const Sent& sent, const Convert& convert) {
        std::vector<Element> list;
        list.reserve(static_cast<std::size_t>(sent.size()));
        for (const auto& each : sent) list.push_back(static_cast<Element>(convert(each)));
        return list;
    }

    template <class Field, class T, class Convert>
    void Give(const Field& field, const T& member, const Convert& convert) {
        using Value = typename Detail::ValueOf<T>::Type;
        if constexpr (requires { member.FillStates(field.change(*to)); }) {
            member.FillStates(field.change(*to));
        } else if constexpr (requires { member.begin(); } || std::is_same_v<Value, Engine::Vec2>) {
            ProtoTool::Fill(field.change(*to), static_cast<const Value&>(member));
        } else if constexpr (requires { convert.Back(member); }) {
            field.set(*to, convert.Back(member));
        } else {
            field.set(*to, static_cast<const Value&>(member));
        }
    }

    template <class T>
    static void End(T& member) {
        if constexpr (requires { member.Dispose(); }) member.Dispose();
    }

    const Data* from;
    Data* to;
};

}  // namespace Game
