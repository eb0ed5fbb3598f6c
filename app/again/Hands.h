// `Hands`: what players do on any screen: scroll, pull, sort, look elsewhere, say yes.
//
//     Hands hands(stage);
//     hands.ScrollOn();                                  // to the end of each list
//     hands.WaitUntil(start + 60);                       // in the program's time
#pragma once

#include <string>
#include <vector>

#include "peers/stage/Stage.h"

/// A place on the screen that takes a tap.
struct Spot {
    Engine::Vec2 pixel;
    /// Where it stands, the same for all rows of a list.
    std::string kind;

    /// "claimButton"
    std::string GetName() const { return kind.substr(kind.rfind('/') + 1); }
};

class Hands {
public:
    explicit Hands(Peers::Stage& stage) : stage(stage) {}

    /// All that a finger can reach now.
    static std::vector<Spot> FindSpots();

    /// Many seconds are played in longer frames.
    static void Wait(double seconds);
    static void WaitUntil(double time);

    /// To the end of each list, and of what it loads then.
    void ScrollOn();
    /// Opens another menu, and comes back.
    void LookElsewhere();
    /// Pulls all lists, and taps one of the buttons that refresh or sort them.
    void PullAndSort(std::size_t which);
    /// Says yes to what a popup asks.
    void Agree();
    /// Closes the popup on top.
    void ClosePopup();

private:
    bool TapAny(std::initializer_list<const char*> fields);
    bool TryToTap(const Engine::Owner& object);

    Peers::Stage& stage;
};
