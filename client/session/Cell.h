// `Cell<T>`: keeps the answer to one question for a while, so that screens may ask every frame.
//
//     Cell<Found<AccountModel::CurrencyInfo>> currencyInfo(10);                              // fresh for 10 s
//     currencyInfo.Get(UserId(), &AccountService::GetCurrencyInfo);                          // a task, for all who ask
//     currencyInfo.Invalidate();                                                             // the next one asks anew
//
// `Get` takes, in this order:
// - for whom or what it is asked, when that may change: `UserId()`, or the id of an event or a party. About another one
//   the back end is asked anew.
// - whom to ask: an operation of a service that takes nothing, or a function, which may be a coroutine and may answer
//   with the value itself: `[id] { return RoomService::Instance().GetRoomStatus(id); }`.
// - what to keep of a good answer. Nothing here means all of it; `&BoxInventoryResult::box_list` one of its lists; a
//   function what it makes of it. One that returns nothing only looks at it, before anybody else does.
//
// A bad answer has been shown to the player when the task ends. Then the last good one stands, or `failure` where there
// is none, and the back end is asked anew after 3 seconds, or when the player asks for it again. All who have read the
// cell are told that it may be old now (`Errand::OnMissed`): pages read it again then. What is polled is never answered
// with something old, and doesn't wait for the player: there a failure is an answer like any other.
//
// All cells forget everything when another player signs in.
//
// `Cells<Key, T>` has a cell for each value of a read's parameters: `eventShops[eventId].Get(...)`.
#pragma once

#include <map>

#include "client/ids/ItemType.h"
#include "client/session/InTime.h"
#include "client/session/Rule.h"
#include "engine/core/Clock.h"
#include "engine/core/Errand.h"
#include "engine/core/Loop.h"
#include "engine/core/Ref.h"
#include "services/clients/Credential.h"

namespace Client::SessionData {

/// For whom or what something is asked.
struct AskedFor {
    AskedFor(int id) : id(id) {}  // NOLINT: an id is enough
    int id;
    bool isSignedOut = false;
};
/// The signed-in player. Without one nothing is asked.
struct SignedIn {
    operator int() const { return id; }
    operator AskedFor() const {
        AskedFor user(id);
        user.isSignedOut = id == 0;
        return user;
    }
    int id;
};
inline SignedIn UserId() { return {Services::Credential::Current().UserId()}; }

template <class T>
struct CellOptions {
    /// The kind of possession that it tells of: what is won or bought empties it.
    ItemType holds = ItemType::NONE;
    T failure = {};
    /// Asked every second or so: see `Rule`.
    bool isPolled = false;
    /// For answers that players need while a draft's clock runs: a request that nobody answers is given up (see
    /// InTime.h).
    bool isUrgent = false;
};

class CellBase : public Engine::Owner {
public:
    /// What it holds is out of date: for the next one who asks, the back end is asked again. Those who wait still get
    /// their answer.
    virtual void Invalidate() = 0;
    /// Empties all cells that hold this kind of possession.
    static void Invalidate(ItemType kind);
    /// What all cells hold may be out of date: for the next one who asks, the back end is asked again. The last good
    /// answers stay until there are newer ones.
    static void DoubtAll();
    /// For whom or what was asked last; still known when the cell is empty.
    int Key() const { return key; }

    /// Called at the program's end.
    static void ForgetAll();
    /// Called when another player signs in. Those who wait still get their answer.
    static void ChangePlayer();

protected:
    explicit CellBase(ItemType holds) : holds(holds), next(first) { first = this; }
    ~CellBase() override;

    /// What the back end is asked for. Several may wait for the answer, the player among them, and it may be made of the
    /// answers of other cells.
    struct Inquiry final : Engine::Errand {
        explicit Inquiry(CellBase& cell) : cell(&cell) {}
        double GetAskedAt() const override { return askedAt; }
        void OnMissed() override;

        const Engine::Ref<CellBase> cell;
        /// When the player last asked for something that waits for the answer.
        double askedAt = 0;
        /// Whether something that it is made of is old.
        bool hasMissed = false;
    };

    virtual void Doubt() = 0;
    /// Remembers who reads the cell now, and for the question that is open when the player asked.
    void NoteReader();
    /// What the cell holds couldn't be read anew: tells all who have read it, and lets nobody wait long for the next try.
    void TellMissed();
    /// The player isn't told to wait when he asks again for what has failed.
    bool IsWantedAnew() const { return failedAt > 0 && Engine::Errand::WhenAsked() > failedAt; }

    int key = 0;
    double freshUntil = 0, failedAt = 0;
    /// The one that its answer comes from, or will.
    std::shared_ptr<Inquiry> inquiry;

private:
    std::vector<std::weak_ptr<Engine::Errand>> readers;
    const ItemType holds;
    CellBase* next;
    inline static CellBase* first = nullptr;
};

/// How an area forgets what it knows of the player beside its cells: `const PlayersOwn runes([] { known = {}; });`
struct PlayersOwn {
    explicit PlayersOwn(void (*forget)());
};

namespace Detail {

template <class Q>
concept Question = !std::convertible_to<Q, AskedFor>;

struct Whole {};

template <class T>
struct PointeeOf {
    struct Type;
};
template <class T>
struct PointeeOf<Found<T>> {
    using Type = T;
};

template <class C, class R>
auto Call(R (C::*operation)()) {
    return (C::Instance().*operation)();
}
template <class F>
auto Call(F& function) {
    return function();
}

template <class M>
M* ContentOf(Services::Reply<M>& reply) {
    return &reply.message;
}
template <class T>
T* ContentOf(Services::DataReply<T>& reply) {
    return reply.data ? &*reply.data : nullptr;
}

template <class T>
bool IsUnknown(const T& answer) {
    if constexpr (requires { answer.IsUnknown(); }) return answer.IsUnknown();
    return false;
}

/// What a cell keeps of a message. A function that only looks at answers isn't called for one that came too late.
template <class T, class M, class Keep>
T Kept(M& message, Keep& keep, bool isLatest) {
    if constexpr (std::is_same_v<Keep, Whole>) {
        return T(std::move(message));
    } else if constexpr (std::is_member_function_pointer_v<Keep> && !std::is_arithmetic_v<T>) {
        const Found<M> whole(std::move(message));
        return T(whole, ((*whole).*keep)());
    } else if constexpr (std::is_void_v<std::invoke_result_t<Keep&, M&>>) {
        if (isLatest) Engine::Loop::Call("Whoever looks at an answer", [&] { keep(message); });
        Whole whole;
        return Kept<T>(message, whole, isLatest);
    } else {
        return std::invoke(keep, message);
    }
}

}  // namespace Detail

template <class T>
class Cell final : public CellBase {
    template <class M>
    using List = const typename Detail::PointeeOf<T>::Type& (M::*)() const;

public:
    explicit Cell(double seconds, CellOptions<T> options = {})
        : CellBase(options.holds), seconds(seconds), options(std::move(options)) {}

    template <class Question, class Keep = Detail::Whole>
    Task<T> Get(AskedFor what, Question ask, Keep keep = {}) {
        if (what.isSignedOut) return Task<T>::Of(options.failure);
        if (what.id != key) Invalidate();
        if (task && !(task.IsDone() && (freshUntil < Engine::Clock::Real() || IsWantedAnew()))) {
            NoteReader();
            if (failedAt > 0 && Engine::Errand::Current()) Engine::Errand::Current()->OnMissed();
            return task;
        }
        key = what.id;
        // The task is kept before anybody is asked: handlers of the answer may read it here, or empty the cell.
        Engine::TaskSource<T> answer(options.failure);
        const Task<T> asked = task = answer.GetTask();
        freshUntil = failedAt = 0;
        inquiry = std::make_shared<Inquiry>(*this);
        NoteReader();
        const Engine::Errand::Scope errand(inquiry);
        Engine::Forget(Fill(std::move(answer), inquiry, std::move(ask), std::move(keep)));
        return asked;
    }
    template <class Question, class M>
    Task<T> Get(AskedFor what, Question ask, List<M> list) {
        return Get<Question, List<M>>(what, std::move(ask), list);
    }
    template <Detail::Question Question, class Keep = Detail::Whole>
    Task<T> Get(Question ask, Keep keep = {}) {
        return Get<Question, Keep>(0, std::move(ask), std::move(keep));
    }
    template <Detail::Question Question, class M>
    Task<T> Get(Question ask, List<M> list) {
        return Get<Question, List<M>>(0, std::move(ask), list);
    }

    void Invalidate() override {
        Doubt();
        good.reset();
    }
    using CellBase::Invalidate;

    /// The answer that it holds, whether it is old or still on its way. No task when it is empty.
    const Task<T>& Held() const { return task; }
    /// The last good answer; `failure` as long as there is none.
    T Known() const { return good.value_or(options.failure); }
    /// Keeps a value that the client knows without asking.
    void Set(T value, double freshFor) {
        Invalidate();
        good = value;
        task = Task<T>::Of(std::move(value));
        freshUntil = Engine::Clock::Real() + freshFor;
    }

private:
    void Doubt() override {
        inquiry = nullptr;
        task = {};
        freshUntil = failedAt = 0;
    }
    template <class Ask>
    auto Put(Ask ask) {
        if constexpr (requires { Detail::Call(ask).Get().status; }) {
            if (options.isUrgent) return AskInTime([ask]() mutable { return Detail::Call(ask); });
            if (options.isPolled) return InTime(Detail::Call(ask), Detail::UnansweredRead);
        }
        return Detail::Call(ask);
    }
    template <class Ask, class Keep>
    Task<> Fill(Engine::TaskSource<T> answer, std::shared_ptr<Inquiry> own, Ask ask, Keep keep) {
        const auto isLatest = [&] { return own == inquiry; };
        auto reply = co_await Put(std::move(ask));
        std::optional<T> told;
        if constexpr (std::is_convertible_v<decltype(reply), T>) {
            if (!Detail::IsUnknown(reply)) told = std::move(reply);
        } else if (co_await Succeeded(reply, {.isPolled = options.isPolled})) {
            if (auto* content = Detail::ContentOf(reply)) told = Detail::Kept<T>(*content, keep, isLatest());
        }
        // Only after the answer was read: one that can't be read isn't kept.
        if (isLatest()) {
            freshUntil = Engine::Clock::Real() + seconds;
            failedAt = 0;
            if (told) good = told;
            if (!options.isPolled && (!told || own->hasMissed)) {
                TellMissed();
                told = good;
            }
        }
        if (told) answer.TrySet(std::move(*told));
    }

    const double seconds;
    const CellOptions<T> options;
    Task<T> task;
    std::optional<T> good;
};

template <class Key, class T>
class Cells {
public:
    explicit Cells(double seconds, CellOptions<T> options = {}) : seconds(seconds), options(std::move(options)) {}

    Cell<T>& operator[](const Key& key) { return cells.try_emplace(key, seconds, options).first->second; }
    /// Empties the cells of all keys.
    void Invalidate() {
        for (auto& [key, cell] : cells) cell.Invalidate();
    }

private:
    const double seconds;
    const CellOptions<T> options;
    std::map<Key, Cell<T>> cells;
};

}  // namespace Client::SessionData
