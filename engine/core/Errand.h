// `Errand`: what code runs for: a touch, a page that reads what it shows, a question that several wait for. A coroutine
// runs for the errand of the call that started it, after each of its waits too, and so does whatever it starts.
//
//     const PlayersErrand errand;                         // for what is started in this scope: see PlayersErrand.h
//     if (Errand::WhenAsked() > failedAt) ...             // the player has asked for it since
#pragma once

#include <memory>
#include <utility>

namespace Engine {

class Errand {
public:
    /// `askedAt`: when the player asked for it, by `Clock::Real`; 0 for what goes on by itself.
    explicit Errand(double askedAt = 0) : askedAt(askedAt) {}
    Errand(const Errand&) = delete;
    Errand& operator=(const Errand&) = delete;
    virtual ~Errand() = default;

    virtual double GetAskedAt() const { return askedAt; }
    /// Called when something that was read for it couldn't be read anew: it may be old now.
    virtual void OnMissed() {}

    /// The one for which this code runs, or none.
    static const std::shared_ptr<Errand>& Current() { return current; }
    static double WhenAsked() { return current ? current->GetAskedAt() : 0; }

    class Scope {
    public:
        explicit Scope(std::shared_ptr<Errand> errand) : outer(std::exchange(current, std::move(errand))) {}
        Scope(const Scope&) = delete;
        Scope& operator=(const Scope&) = delete;
        ~Scope() { current = std::move(outer); }

    private:
        std::shared_ptr<Errand> outer;
    };

private:
    const double askedAt;
    inline static std::shared_ptr<Errand> current;
};

}  // namespace Engine
