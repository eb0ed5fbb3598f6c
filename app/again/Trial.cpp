#include "app/again/Trial.h"

#include <fmt/ranges.h>

#include <regex>

#include "client/session/Cell.h"
#include "client/session/Doubted.h"
#include "engine/core/Clock.h"
#include "engine/core/Wait.h"
#include "foundation/MenuManager.h"

using namespace Engine;
using Client::SessionData::CellBase;
using Foundation::MenuManager, Foundation::ScreenKind;
using Peers::LookForLong, Peers::Shown;

namespace {

/// Where a screen does right to differ.
constexpr struct {
    std::string_view route, when;
} Excuses[] = {
    {"confirmmatch", ""},              // the match goes on
    {"guild/blessing", "playButton"},  // the game waits for his hand
    {"guild/manage", "inviteButton"},  // who was invited may have come in
    {"room", "startButton"},           // the others go on choosing their heroes
};

const Peers::BackEnd::Failure Works, Refused{.status = 500, .text = "Back in a minute"}, Lost{.isDropped = true},
    Unanswered{.delay = 1e6};
Peers::BackEnd::Failure Late(double seconds) { return {.delay = seconds}; }

/// How long something happens, and how long all is well after it, in seconds.
constexpr double Lasts = 54, Rests = 18;

/// As after a change whose answer was lost, and at midnight.
void ReadAnew() {
    CellBase::DoubtAll();
    Client::SessionData::Doubted.Raise();
}

/// What he reads, without looks and places.
Shown WordsOf(Shown shown) {
    static const std::regex Word("(text|screen|loading) .*");
    std::erase_if(shown, [](const auto& each) { return !std::regex_match(each.first, Word); });
    return shown;
}

/// Makes usual whatever is now as on a new screen: who comes back, or pulls, may find it so.
void Accept(const Shown& asNew, const Shown& now, Shown& usual) {
    for (const auto& [place, seen] : now) {
        const auto fresh = asNew.find(place);
        if (fresh != asNew.end() && fresh->second == seen) usual[place] = seen;
    }
    std::erase_if(usual, [&](const auto& each) { return !now.contains(each.first) && !asNew.contains(each.first); });
}

/// The first or the second of each kind.
std::vector<Spot> PickOne(const std::vector<Spot>& spots, int which) {
    constexpr std::size_t Most = 16;
    std::map<std::string, int> counts;
    std::vector<Spot> picked;
    for (const Spot& spot : spots) {
        if (counts[spot.kind]++ == which && picked.size() < Most) picked.push_back(spot);
    }
    return picked;
}

}  // namespace

Trial::Trial(const Ground& ground, const Foundation::ScreenEntry& screen)
    : ground(ground),
      stage(ground.stage),
      hands(stage),
      screen(screen),
      opened(Clock::Real() + 20),
      begin(opened + 16) {}

Texts Trial::FindFaults() {
    const bool isHome = !screen.type;  // which is always open
    if (!isHome) Gather("opened", [this] { OpenInAllWeathers(); });
    if (!isHome) Gather("opened a second time", [this] { OpenAgain(); });
    Gather("known", [this, isHome] {
        if (!isHome) Open(opened);
        Hands::Wait(6);
        asNew = Watch("known", [this] { return Let({.event = Event::Nothing}, nullptr); });
        auto spots = Hands::FindSpots();
        std::erase_if(spots, [this](const Spot& spot) { return ground.around.contains(spot.kind); });
        Gather("scrolled to the end", [this] {
            hands.ScrollOn();
            Examine();
        });
        // The first of a list often is chosen by itself.
        for (const Spot& spot : PickOne(spots, 1)) Gather(spot.GetName() + " chosen", [&] { Choose(spot); });
        for (const Spot& spot : PickOne(spots, 0)) Act(spot);
    });
    return faults;
}

/// Lets something happen in a copy of the program, and keeps what is found there.
void Trial::Gather(const std::string& when, const std::function<void()>& act) {
    const auto found = InCopy([&] {
        const auto known = std::ptrdiff_t(faults.size());
        try {
            act();
        } catch (const std::exception& error) {
            Tell(when, error.what());
        }
        return Texts(faults.begin() + known, faults.end());
    });
    if (found) {
        faults.insert(faults.end(), found->begin(), found->end());
    } else {
        Tell(when, "the program breaks off");
    }
}

/// Only looks on while it happens in a copy: others are compared with that.
Course Trial::Watch(const std::string& when, const std::function<Course()>& act) {
    const auto seen = InCopy([&]() -> Texts {
        try {
            return act().Write();
        } catch (const std::exception& thrown) {
            return {thrown.what()};
        }
    });
    if (!seen || seen->size() == 1) throw std::runtime_error(seen ? seen->front() : "the program breaks off");
    return Course::Read(*seen);
}

/// True when nobody has told it before.
bool Trial::Tell(const std::string& when, const std::string& what) {
    const auto isMeant = [&](const auto& excuse) {
        return excuse.route == screen.route && when.find(excuse.when) != when.npos;
    };
    if (std::ranges::any_of(Excuses, isMeant)) return false;
    const bool isNew = std::ranges::find(faults, what) == faults.end();
    faults.insert(faults.end(), {chosen + when, what});
    return isNew;
}

/// Tells what differs, and takes a picture of it. What still does so after a while is told once.
void Trial::Judge(const std::string& when, const Shown& usual, const Shown& now) {
    Texts lines = Peers::Compare(usual, now);
    std::erase_if(lines, [this](const std::string& line) { return !told.insert(line).second; });
    if (lines.empty()) return;
    constexpr std::size_t Most = 8;
    if (lines.size() > Most) {
        lines[Most] = fmt::format("and {} others", lines.size() - Most);
        lines.resize(Most + 1);
    }
    if (!Tell(when, fmt::format("{}", fmt::join(lines, "\n")))) return;
    stage.TakePicture(std::regex_replace(screen.route + ", " + chosen + when, std::regex("/"), " "));
}

void Trial::JudgeTraffic(const std::string& when, const Course& usual, const Course& now, std::size_t errors) {
    constexpr int Many = 20;
    for (const auto& [operation, most] : now.requests) {
        if (most > Many) Tell(when, fmt::format("{} is asked {} times in 10 s", operation, most));
    }
    if (now.errors.size() <= usual.errors.size() + errors) return;
    const std::set<std::string> different(now.errors.begin(), now.errors.end());
    Tell(when, fmt::format("the player reads {} errors: {}", now.errors.size(), fmt::join(different, " | ")));
}

void Trial::Listen() {
    ground.wire.Clear();
    ground.errors.clear();
}
Course Trial::Hear() const { return {.requests = ground.wire.CountRequests(), .errors = ground.errors}; }

/// At that time, so that it is always the same moment.
void Trial::Open(double time, const std::function<void()>& before) {
    const auto wait = [&] {
        Hands::WaitUntil(time);
        before();
    };
    stage.Visit(screen.route, wait, 0);
}

/// For the first time: with quick and slow answers, and with none for half a minute.
void Trial::OpenInAllWeathers() {
    constexpr double Half = 30, Whole = 60;
    const auto open = [this](const Failure& failure, bool isPassing) {
        Open(opened, [&] {
            CellBase::ForgetAll();
            Listen();
            stage.backEnd.Fail("GET", failure);
        });
        if (isPassing) {
            Hands::WaitUntil(opened + Half);
            stage.backEnd.Recover();
        }
        Hands::WaitUntil(opened + Whole);
        Course course = Hear();
        course.then = LookForLong();
        return course;
    };
    const Course quick = Watch("opened", [&] { return open(Works, false); });
    const auto compare = [&](const std::string& when, const Failure& failure, bool isPassing = false) {
        Gather(when, [&] {
            const Course now = open(failure, isPassing);
            JudgeTraffic(when, quick, now, 1);
            Judge(when, quick.then, now.then);
        });
    };
    compare("opened while answers take 7 s", Late(7));
    compare("opened while answers take 12 s", Late(12));
    compare("opened while reads are refused", Refused, true);
}

/// Soon after the first times, with all answers known. Some things change each time: a party has another number.
void Trial::OpenAgain() {
    constexpr double Each = 12;
    const auto open = [this](int earlier, bool isKnown) {
        for (int i = 0; i < earlier; ++i) {
            Open(opened + Each * i);
            Hands::Wait(5);
            stage.Clear();
        }
        Open(opened + Each * 2, [isKnown] {
            if (!isKnown) CellBase::ForgetAll();
        });
        Hands::Wait(4);
        return LookForLong();
    };
    const std::string when = "opened a second time";
    const Course first = Watch("opened", [&] { return Course{.then = open(0, false)}; });
    const Course second = Watch(when, [&] { return Course{.then = open(1, false)}; });
    Gather(when, [&] { Judge(when, Peers::LetChange(first.then, second.then), open(2, true)); });
}

/// Lets all happen to the screen as it is now.
void Trial::Examine() {
    const Course still = Watch("opened", [this] { return Let({.event = Event::Nothing}, nullptr); });
    const auto let = [&](const Happening& happening) { Gather(happening.when, [&] { Let(happening, &still); }); };
    let({"reads anew"});
    let({"reads anew while all is refused", Event::ReadsAnew, Refused});
    let({"reads anew while the connection is lost", Event::ReadsAnew, Lost});
    let({"reads anew while nobody answers", Event::ReadsAnew, Unanswered});
    let({"reads anew while answers take 7 s", Event::ReadsAnew, Late(7)});
    if (screen.kind != ScreenKind::Popup) {
        let({"covered by another screen", Event::IsCovered});
        let({"covered by another screen while all is refused", Event::IsCovered, Refused});
    }
    let({"pulled and sorted while it reads", Event::IsTouched, Late(2)});
    const Texts reads = FindReads(still);
    if (reads.size() < 2) return;
    for (const std::string& read : reads) {
        let({"reads anew while " + read + " is refused", Event::ReadsAnew, Refused, read});
    }
}

/// Without `usual` it is only watched.
Course Trial::Let(const Happening& happening, const Course* usual) {
    Hands::WaitUntil(begin);
    Listen();
    stage.backEnd.Fail(happening.reads, happening.failure);
    if (happening.event == Event::ReadsAnew) ReadAnew();
    if (happening.event == Event::IsCovered) hands.LookElsewhere();
    if (happening.event == Event::IsTouched) {
        for (std::size_t i = 0; i < 12; ++i) {
            if (i % 3 == 0) ReadAnew();
            if (i % 4 == 1 && screen.kind != ScreenKind::Popup) hands.LookElsewhere();
            hands.PullAndSort(i);
        }
        stage.backEnd.Recover();
        Hands::Wait(3);
        Listen();
    }
    const auto judge = [&](const std::string& when, Shown before, const Shown& asNew, const Shown& now, bool isWhole) {
        if (happening.event != Event::ReadsAnew) Accept(asNew, now, before);
        Judge(when, isWhole ? before : WordsOf(before), isWhole ? now : WordsOf(now));
    };
    Hands::WaitUntil(begin + Lasts);
    Course course = Hear();
    course.then = LookForLong();
    if (happening.failure.delay == Unanswered.delay) {  // it may say that it waits
        std::erase_if(course.then, [](const auto& each) { return each.first.starts_with("loading"); });
    }
    if (usual) {
        const bool asks = happening.event == Event::IsCovered;  // for two screens, and each may tell him
        JudgeTraffic(happening.when, *usual, course, asks ? 2 : 1);
        judge(happening.when, usual->then, asNew.then, course.then, happening.event != Event::IsTouched);
    }
    stage.backEnd.Recover();
    Hands::WaitUntil(begin + Lasts + Rests);
    course.later = LookForLong();
    if (usual) judge(happening.when + ", some time later", usual->later, asNew.later, course.later, false);
    return course;
}

/// What the screen reads when it reads anew.
Texts Trial::FindReads(const Course& still) {
    const auto reads = InCopy([&] {
        Hands::WaitUntil(begin);
        Listen();
        ReadAnew();
        Hands::Wait(15);
        Texts more;
        for (const auto& [operation, most] : Hear().requests) {
            const auto usual = still.requests.find(operation);
            const bool isMore = usual == still.requests.end() || usual->second < most;
            if (isMore && operation.starts_with("GET")) more.push_back(operation);
        }
        return more;
    });
    return reads.value_or(Texts());
}

/// Unless the tap changes something, or leads elsewhere.
void Trial::Choose(const Spot& spot) {
    const auto whereabouts = [] { return std::pair(MenuManager::GetCurrentPath(), MenuManager::GetPopupCount()); };
    const auto place = whereabouts();
    const Shown before = Peers::Look();
    bool hasChanged = false;
    ground.wire.changed = [&hasChanged] { hasChanged = true; };
    stage.touch.Tap(spot.pixel);
    Hands::Wait(2.5);
    ground.wire.changed = nullptr;
    if (hasChanged || Peers::Look() == before) return;
    hands.ScrollOn();
    if (whereabouts() != place) return;
    chosen = "with " + spot.GetName() + " chosen, ";
    Examine();
}

void Trial::Act(const Spot& spot) {
    const std::string name = spot.GetName();
    if (name == "backButton" || name == "closeButton" || name == "exitButton") return;
    const Course good = Watch("tapped", [&] { return Press(spot, Works); });
    if (good.then.empty()) return;
    const auto compare = [&](const std::string& when, const Failure& failure) {
        Gather(when, [&] { Judge(when, good.then, Press(spot, failure).then); });
    };
    compare(name + " works, then reads are refused", Refused);
    compare(name + " works, then nobody answers reads", Unanswered);
}

/// Taps a button and says yes to what it asks. What is read after the change fails for a while. Nothing is seen when it
/// changes nothing.
Course Trial::Press(const Spot& spot, const Failure& failure) {
    const double start = Clock::Real();
    const int popups = MenuManager::GetPopupCount();
    const auto hasPopup = [popups] { return MenuManager::GetPopupCount() > popups; };
    const auto hasChanged = std::make_shared<bool>(false);
    ground.wire.changed = [&backEnd = stage.backEnd, failure, hasChanged] {
        *hasChanged = true;
        backEnd.Fail("GET", failure);
        Forget([](Peers::BackEnd& failing) -> Task<> {
            co_await RealTime(12'000);
            failing.Recover();
        }(backEnd));
    };
    stage.touch.Tap(spot.pixel);
    for (int i = 0; i < 5 && !*hasChanged; ++i) {
        Hands::Wait(0.8);
        if (!*hasChanged && hasPopup()) hands.Agree();
    }
    if (!*hasChanged) return {};
    for (int i = 0; i < 8; ++i) {
        Hands::WaitUntil(start + 8 + 2 * i);
        if (hasPopup()) hands.ClosePopup();
    }
    Hands::WaitUntil(start + 45);
    return {.then = LookForLong()};
}
