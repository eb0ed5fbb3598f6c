// `Found<T>`: what the back end told, or nothing when it couldn't be had or when there is none.
//
//     const Found<AccountModel::CurrencyInfo> balances = co_await SessionData::GetCurrencyData(false, "");
//     if (balances) Show(balances->coin());
//
//     const FoundList<AccountModel::ItemSingle> items = co_await SessionData::GetInventoryItemData(false);
//     if (items) for (const auto& item : *items) Show(item.item_id(), item.qty());
//
// Code that only shows a value needn't tell these two apart. Code that decides by it (whether to offer, to ask, or to
// close a way) has to: `IsUnknown()` means that nobody knows.
//
// All who ask meanwhile share one answer, which nobody changes. It lasts as long as somebody holds it, and there may be
// none: so it needs a name before it is read. Whoever reads it includes its messages. A failure has been shown already,
// and the player has read it.
#pragma once

#include <memory>
#include <stdexcept>
#include <type_traits>

#include "engine/core/Task.h"

namespace google::protobuf {
template <class T>
class RepeatedField;
template <class T>
class RepeatedPtrField;
}  // namespace google::protobuf

namespace Client::SessionData {

using Engine::Task;

template <class T>
class Found {
public:
    Found() = default;
    template <std::same_as<T> V>
    Found(V value)
        : value(std::make_shared<const T>(std::move(value))),
          isKnown(true) {}  // NOLINT: an answer is one that was found
    /// A part of another answer, which lasts as long as the part is held.
    template <class Whole>
    Found(const Found<Whole>& whole, const T& part) : value(whole.value, &part), isKnown(true) {}
    /// The answer of a back end that was asked and has none.
    static Found None() {
        Found none;
        none.isKnown = true;
        return none;
    }

    explicit operator bool() const { return value != nullptr; }
    bool IsUnknown() const { return !isKnown; }
    /// Throws when there is nothing: code that forgot to ask loses its action, and not the whole program.
    const T& operator*() const& { return value ? *value : throw std::logic_error("There is no answer to read"); }
    const T* operator->() const& { return &**this; }
    const T& operator*() const&& = delete;
    const T* operator->() const&& = delete;

private:
    template <class Whole>
    friend class Found;
    std::shared_ptr<const T> value;
    bool isKnown = false;
};

/// The back end's answer to a question. On `Unknown` offer nothing, take nothing away, and leave no question out.
enum class Answer : std::uint8_t { No, Yes, Unknown };

/// A list of a message: of other messages, or of numbers.
template <class T>
using ListOf =
    std::conditional_t<std::is_class_v<T>, google::protobuf::RepeatedPtrField<T>, google::protobuf::RepeatedField<T>>;
template <class T>
using FoundList = Found<ListOf<T>>;

/// Keeps the answers of one read for a while: see Cell.h. Areas name theirs in their headers when others empty it.
template <class T>
class Cell;

}  // namespace Client::SessionData
