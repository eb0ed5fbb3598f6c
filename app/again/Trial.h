// `Trial`: lets all happen to one screen that can make it read again, and finds what shouldn't change for its player but
// does.
//
//     const Texts faults = Trial(ground, screen).FindFaults();
//
// Each thing happens in a copy of the program, which is compared with another one at the same moment: one to which
// nothing happens. So countdowns and dice are alike in both.
#pragma once

#include <set>
#include <string>

#include "app/again/Course.h"
#include "app/again/Hands.h"
#include "app/again/Wire.h"
#include "foundation/ScreenRegistry.h"

/// Where it takes place: the home screen, with all that stands around the menus.
struct Ground {
    Peers::Stage& stage;
    Wire& wire;
    /// What the player has read.
    Texts& errors;
    /// Kinds of spots that are there on the home screen, too.
    std::set<std::string> around;
};

class Trial {
public:
    Trial(const Ground& ground, const Foundation::ScreenEntry& screen);

    /// Pairs: what has happened, and what was wrong then.
    Texts FindFaults();

private:
    enum class Event { Nothing, ReadsAnew, IsCovered, IsTouched };
    using Failure = Peers::BackEnd::Failure;
    struct Happening {
        std::string when;
        Event event = Event::ReadsAnew;
        /// What becomes of reads meanwhile, and of which.
        Failure failure = {};
        std::string reads = "GET";
    };

    // What is found in a copy of the program, and what is only watched there.
    void Gather(const std::string& when, const std::function<void()>& act);
    Course Watch(const std::string& when, const std::function<Course()>& act);

    bool Tell(const std::string& when, const std::string& what);
    void Judge(const std::string& when, const Peers::Shown& usual, const Peers::Shown& now);
    void JudgeTraffic(const std::string& when, const Course& usual, const Course& now, std::size_t errors);
    void Listen();
    Course Hear() const;

    void Open(
        double time, const std::function<void()>& before = [] {});
    void OpenInAllWeathers();
    void OpenAgain();

    void Examine();
    Course Let(const Happening& happening, const Course* usual);
    Texts FindReads(const Course& still);

    void Choose(const Spot& spot);
    void Act(const Spot& spot);
    Course Press(const Spot& spot, const Failure& failure);

    const Ground& ground;
    Peers::Stage& stage;
    Hands hands;
    const Foundation::ScreenEntry& screen;
    /// When it is opened, and when something happens to it.
    const double opened, begin;
    /// The screen that nobody has touched.
    Course asNew;
    /// What is chosen on it: "with itemTemplate chosen, ".
    std::string chosen;
    Texts faults;
    std::set<std::string> told;
};
