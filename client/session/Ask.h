// `Ask`: puts one question to the back end, or orders one change. It yields the reply, or nothing when that was a bad
// one: the player has read why then.
//
//     return Ask(AccountService::Instance().GetYantraPagePrice());
//     return Ask(GuildService::Instance().Request(guildId), Accepted, accountInfo);
//
// Behind the rule (see Rule.h) stands what a good reply leads to, in this order: cells are emptied, events raised,
// functions called, with the reply if they take it. A change without a good reply may have happened all the same, or
// was refused because the client didn't know better: the cells are emptied then, too.
//
// What the caller wants to know of a reply, or of a read that is kept:
//
//     Done(Ask(...))                                                           // whether there is one
//     PartOf(Ask(...), &InboxModel::ClaimMailResult::attachment)               // a list or a message in it
//     Whether(GetAccountInfo(), [](const auto& account) { return account.follower() > 0; })   // an `Answer`
//     Any(GetShopData(), With(&ShopModel::ShopItemSingle::shop_id, shopId))    // whether one of the list is so
//     Any(GetFreeRotationKsatriya(), Is(heroId))
//     First(GetShopData(), With(&ShopModel::ShopItemSingle::shop_id, shopId))  // that one, or none
//     FieldOf(GetAccountInfo(), &AccountModel::AccountInfo::follower)          // a value for showing: 0 or empty
//                                                                              // without a reply
#pragma once

#include "client/session/Cell.h"
#include "engine/core/Event.h"
#include "engine/core/Loop.h"
#include "engine/core/Ref.h"

namespace Client::SessionData {

namespace Detail {

struct Emptying {
    void operator()() const { cell->Invalidate(); }
    Engine::Ref<CellBase> cell;
};
inline Emptying Step(CellBase& cell) { return {Engine::Ref<CellBase>(&cell)}; }
inline auto Step(const Engine::Event<>& event) {
    return [each = &event] { each->Raise(); };
}
template <std::copy_constructible F>  // a cell can't be copied
F Step(F function) {
    return function;
}

template <class M, class... Steps>
Task<Found<M>> AskThen(Task<Services::Reply<M>> answer, Rule rule, Steps... steps) {
    if (rule.isPolled || rule.isUrgent)
        answer = InTime(std::move(answer), rule.codes.AreNone() ? UnansweredRead : nullptr);
    const auto asker = UserId();
    auto reply = co_await std::move(answer);
    if (UserId() != asker) co_return {};  // another player has signed in meanwhile: it isn't for him
    const bool isGood = co_await Succeeded(reply, rule);
    const bool isSilent = isGood && Judge(Hear(reply), rule) == Verdict::Silent;
    const Found<M> found(std::move(reply.message));
    const auto run = [&](auto& step) {
        if (!isGood && !std::same_as<std::remove_cvref_t<decltype(step)>, Emptying>) return;
        Engine::Loop::Call("What follows an answer", [&] { Engine::Detail::CallWith(step, *found); });
    };
    if (!isSilent) (run(steps), ...);
    co_return isGood ? found : Found<M>();
}

}  // namespace Detail

template <class M, class... Steps>
Task<Found<M>> Ask(Task<Services::Reply<M>> answer, Rule rule = {}, Steps&&... steps) {
    return Detail::AskThen(std::move(answer), std::move(rule), Detail::Step(std::forward<Steps>(steps))...);
}

/// For an answer that has come already.
template <class M, class... Steps>
Task<Found<M>> Ask(Services::Reply<M> reply, Rule rule = {}, Steps&&... steps) {
    return Ask(Task<Services::Reply<M>>::Of(std::move(reply)), std::move(rule), std::forward<Steps>(steps)...);
}

template <class T>
Task<bool> Done(Task<Found<T>> answer) {
    co_return bool(co_await std::move(answer));
}

template <class M, class Part>
Task<Found<Part>> PartOf(Task<Found<M>> answer, const Part& (M::*part)() const) {
    const Found<M> found = co_await std::move(answer);
    if (!found) co_return found.IsUnknown() ? Found<Part>() : Found<Part>::None();
    co_return Found<Part>(found, ((*found).*part)());
}

template <class M, class Read>
auto FieldOf(Task<Found<M>> answer, Read read) -> Task<std::decay_t<std::invoke_result_t<Read&, const M&>>> {
    const Found<M> found = co_await std::move(answer);
    if (!found) co_return {};
    co_return std::invoke(read, *found);
}

/// Ids are compared as the numbers that messages have for them.
template <class Value>
auto Is(Value value) {
    return [value](const auto& each) { return Value(each) == value; };
}
template <class Field, class Value>
auto With(Field field, Value value) {
    return [field, value](const auto& each) { return Value(std::invoke(field, each)) == value; };
}

template <class M, class Test>
Task<Answer> Whether(Task<Found<M>> about, Test test) {
    const Found<M> found = co_await std::move(about);
    if (!found) co_return found.IsUnknown() ? Answer::Unknown : Answer::No;
    co_return test(*found) ? Answer::Yes : Answer::No;
}

template <class List, class Fits>
Task<Answer> Any(Task<Found<List>> list, Fits fits) {
    return Whether(std::move(list), [fits](const List& all) { return std::any_of(all.begin(), all.end(), fits); });
}

template <class List, class Fits>
Task<Found<typename List::value_type>> First(Task<Found<List>> list, Fits fits) {
    const Found<List> found = co_await std::move(list);
    if (!found) co_return {};
    const auto first = std::find_if(found->begin(), found->end(), fits);
    if (first == found->end()) co_return Found<typename List::value_type>::None();
    co_return Found<typename List::value_type>(found, *first);
}

}  // namespace Client::SessionData
