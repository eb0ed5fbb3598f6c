// `ActionSlot`: one action at a time. What is asked for while the last one runs is ignored, and the slot's buttons look
// disabled until then.
//
//     ActionSlot::Bind(*this, buyButton, &ItemShop::Buy);       // in OnAwake: Task<void> Buy();
//
// Several buttons of which only one may act share a slot, a field of the screen:
//
//     trading.Add(*this, buyButton, &ItemShop::Buy).Add(*this, sellButton, &ItemShop::Sell);
//     trading.Run([this] { return Buy(); });
//
// The buttons of a list's rows start theirs with `Run`. They join the slot when the row is made:
//
//     claiming.JoinAll(row);                                    // or Join(card.GetBuyButton())
//
// What is done to one of many, a player of a list for example, doesn't wait for what is done to another one. Only the
// button that was clicked for it looks disabled meanwhile:
//
//     ActionSlots<int> gifting;                                 // a field: a slot for each player
//     gifting.Run(playerId, [&] { return SendGift(playerId); });
#pragma once

#include <functional>
#include <map>
#include <memory>
#include <vector>

#include "engine/core/Loop.h"
#include "engine/core/Ref.h"
#include "engine/core/Task.h"
#include "foundation/Button.h"

namespace Foundation {

class ActionSlot {
public:
    /// Sets the action that a button's click or a row's tap starts, in a slot of its own.
    template <class Screen, class Control, class Base>
    static void Bind(Screen& screen, const Engine::Ref<Control>& control, Engine::Task<void> (Base::*action)()) {
        const auto slot = std::make_shared<ActionSlot>();
        slot->Join(control);
        EventOf(*control).Add(&screen, [slot, &screen, action] { slot->Start(screen, action); });
    }
    /// The slot and the screen have to end together.
    template <class Screen, class Control, class Base>
    ActionSlot& Add(Screen& screen, const Engine::Ref<Control>& control, Engine::Task<void> (Base::*action)()) {
        Join(control);
        EventOf(*control).Add(&screen, [this, &screen, action] { Start(screen, action); });
        return *this;
    }

    bool IsBusy() const { return running.IsRunning(); }
    /// Starts the action unless one runs; false when it was ignored.
    template <class F>
    bool Run(F&& action) {
        if (IsBusy()) return false;
        running = Follow(action(), "an action");
        ShowUnderWay();
        return true;
    }
    /// Makes the control look disabled whenever an action runs. Rows may go before the slot does.
    template <class Control>
    void Join(const Engine::Ref<Control>& control) {
        if constexpr (requires { control->ShowUnderWay(running); }) {
            buttons.push_back([control](const Engine::Task<void>& action) {
                if (control) control->ShowUnderWay(action);
                return bool(control);
            });
            if (IsBusy()) control->ShowUnderWay(running);
        }
    }
    /// The same for all buttons of a row.
    void JoinAll(const Engine::Component& row) {
        for (Button* button : row.FindAllBelow<Button>(true)) Join(Engine::Ref<Button>(button));
    }

private:
    template <class Key>
    friend class ActionSlots;
    template <class Control>
    static auto& EventOf(Control& control) {
        if constexpr (requires { control.ButtonUp; }) {
            return control.ButtonUp;
        } else {
            return control.Tapped;
        }
    }
    template <class Screen, class Base>
    void Start(Screen& screen, Engine::Task<void> (Base::*action)()) {
        if (IsBusy()) return;
        running = Follow((screen.*action)(), std::string(screen.GetClassInfo().name));
        ShowUnderWay();
    }
    void ShowUnderWay() {
        std::erase_if(buttons, [this](const auto& show) { return !show(running); });
    }
    /// An error is logged when it comes, not when the next action takes this one's place.
    static Engine::Task<void> Follow(Engine::Task<void> action, std::string what) {
        try {
            co_await action;
        } catch (...) {
            Engine::Loop::LogError(what);
        }
    }

    Engine::Task<void> running;
    /// They answer false when their button has gone.
    std::vector<std::function<bool(const Engine::Task<void>&)>> buttons;
};

template <class Key>
class ActionSlots {
public:
    /// Starts the action unless one runs for the same key; false when it was ignored.
    template <class F>
    bool Run(const Key& key, F&& action) {
        ActionSlot& slot = slots[key];
        if (!slot.Run(std::forward<F>(action))) return false;
        if (Button* const clicked = Button::GetClicked()) clicked->ShowUnderWay(slot.running);
        return true;
    }

private:
    std::map<Key, ActionSlot> slots;
};

}  // namespace Foundation
