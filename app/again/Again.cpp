#include "app/again/Again.h"

#include <fmt/ranges.h>

#include <filesystem>
#include <regex>
#include <set>

#include "app/again/Copy.h"
#include "app/again/Course.h"
#include "app/again/Spots.h"
#include "app/again/Wire.h"
#include "client/device/ErrorHandler.h"
#include "client/session/Cell.h"
#include "client/session/Doubted.h"
#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/Wait.h"
#include "engine/device/Folders.h"
#include "engine/scene/Scene.h"
#include "foundation/Button.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/MenuManager.h"
#include "peers/stage/Stage.h"

using namespace Engine;
using Foundation::ExtendedScrollRect, Foundation::MenuManager, Foundation::ScreenKind;
using Peers::Shown;
using Failure = Peers::BackEnd::Failure;

namespace {

/// Reads errors in the player's place, and goes on at once: they would cover what there is to see.
class ErrorReader : public Client::ErrorHandler {
public:
    static ErrorReader& TakeOver() {
        for (auto* handler : Scenes::FindAll<Client::ErrorHandler>()) handler->GetObject().SetActive(false);
        SceneObject& object = SceneObject::Create("error reader");
        Scenes::KeepAcrossScenes(object);
        return object.Add<ErrorReader>();
    }
    Task<> OnHandle(std::string message) override {
        errors.push_back(std::move(message));
        return Task<>::Of();
    }
    Texts errors;
};
ENGINE_COMPONENT(ErrorReader);

const Failure Works, Refused{.status = 500}, Lost{.isDropped = true}, Unanswered{.delay = 1e6};
Failure Late(double seconds) { return {.delay = seconds}; }

enum class Doing { Nothing, ReadsAnew, IsCovered, IsTouched };
struct Happening {
    std::string when;
    Doing doing = Doing::ReadsAnew;
    /// What becomes of reads meanwhile, and of which.
    Failure failure = Works;
    std::string reads = "GET";

    /// Who comes back to a screen, or pulls its lists, may find it as if it were new.
    bool MayBeginAnew() const { return doing == Doing::IsCovered || doing == Doing::IsTouched; }
};

/// Where a screen does right to differ.
struct Excuse {
    std::string_view route, when;
};
constexpr Excuse Excuses[] = {
    {"confirmmatch", ""},                      // the match goes on
    {"lobbyclassic", "opened a second time"},  // another party, with a number of its own
    {"lobbyranked", "opened a second time"},   // the same
    {"room", "opened a second time"},          // another room
    {"guild/search", "opened a second time"},  // other guilds are proposed
    {"guild/search", "pulled"},                // the same
    {"mapdetail", "opened a second time"},     // two pictures take turns
};

bool IsExcused(const std::string& route, const std::string& when) {
    return std::ranges::any_of(
        Excuses, [&](const Excuse& each) { return each.route == route && when.find(each.when) != when.npos; });
}

void Run(double seconds) {
    if (seconds <= 0) return;
    App::Current().SetFrameLength(seconds > 3 ? 0.2 : 0.05);
    App::Current().Run(seconds);
}
void RunUntil(double time) { Run(time - Clock::Real()); }

void Doubt() {
    Client::SessionData::CellBase::DoubtAll();
    Client::SessionData::Doubted.Raise();
}

void Cover() {
    MenuManager::Show(MenuManager::GetCurrentPath().starts_with("settings") ? "inbox" : "settings");
    Run(1.5);
    MenuManager::Pop();
}

/// To the end of each list, and of what it loads then.
void ScrollOn() {
    for (int i = 0; i < 2; ++i) {
        for (auto* list : Scenes::FindAll<ScrollRect>()) {
            if (!list->GetContent()) continue;
            if (list->IsVertical()) list->SetVerticalPosition(0);
            if (list->IsHorizontal()) list->SetHorizontalPosition(1);
        }
        Run(0.5);
        for (auto* list : Scenes::FindAll<ExtendedScrollRect>()) list->LoadMore.Raise();
        Run(2);
    }
}

/// What the player sees, but for countdowns: they may tick a moment later.
Shown Look() {
    static const std::regex Countdown("[0-9]+ ?(s|m|min)\\b");
    Shown shown = Peers::LookForLong();
    for (auto& [place, seen] : shown) {
        if (place.starts_with("text")) seen = std::regex_replace(seen, Countdown, "");
    }
    return shown;
}

/// What he reads, without looks and places.
Shown WordsOf(Shown shown) {
    std::erase_if(shown, [](const auto& each) {
        return !each.first.starts_with("text") && !each.first.starts_with("screen") &&
               !each.first.starts_with("loading");
    });
    return shown;
}

/// Makes usual whatever is now as on a new screen.
void Accept(const Shown& asNew, const Shown& now, Shown& usual) {
    for (const auto& [place, seen] : now) {
        const auto fresh = asNew.find(place);
        if (fresh != asNew.end() && fresh->second == seen) usual[place] = seen;
    }
    std::erase_if(usual, [&](const auto& each) { return !now.contains(each.first) && !asNew.contains(each.first); });
}

/// Where all this happens.
struct Ground {
    Peers::Stage& stage;
    Wire& wire;
    ErrorReader& reader;
    /// Kinds of spots on the home screen, which stand around others, too.
    std::set<std::string> around;
};

/// Tries one screen. All that happens to it does so in copies of the program.
class Trial {
public:
    Trial(const Ground& ground, const Foundation::ScreenEntry& screen)
        : ground(ground), stage(ground.stage), screen(screen), opened(Clock::Real() + 20), begin(opened + 16) {}

    /// Pairs: what has happened, and what was wrong then.
    Texts FindFaults() {
        OpenInAllWeathers();
        OpenAgain();
        Gather("opened", [this] {
            Open(opened);
            Run(6);
            asNew = Watch("opened", [this] { return Let({.when = "", .doing = Doing::Nothing}, nullptr); });
            const auto spots = FindOwnSpots();
            Gather("scrolled to the end", [this] {
                ScrollOn();
                Examine();
            });
            for (const Spot& spot : PickOne(spots, 1)) {
                Gather("with " + spot.GetName() + " chosen", [&] { Choose(spot); });
            }
            for (const Spot& spot : PickOne(spots, 0)) Act(spot);
        });
        return std::move(faults);
    }

private:
    static constexpr double Lasts = 54, Rests = 18;

    void Tell(const std::string& when, const std::string& what) {
        if (!IsExcused(screen.route, when)) faults.insert(faults.end(), {chosen + when, what});
    }
    /// Lets something happen in a copy of the program, and keeps what is found there.
    void Gather(const std::string& when, const std::function<void()>& act) {
        const auto found = InCopy([&] {
            faults.clear();
            try {
                act();
            } catch (const std::exception& error) {
                Tell(when, error.what());
            }
            return faults;
        });
        if (found) {
            faults.insert(faults.end(), found->begin(), found->end());
        } else {
            Tell(when, "the program breaks off");
        }
    }
    /// The same for what others are compared with.
    Course Watch(const std::string& when, const std::function<Course()>& act) {
        const auto seen = InCopy([&] { return act().Write(); });
        if (!seen) throw std::runtime_error("the program breaks off when it is only " + when);
        return Course::Read(*seen);
    }

    void Listen() {
        ground.wire.Clear();
        ground.reader.errors.clear();
    }
    Course Hear() const { return {.requests = ground.wire.CountRequests(), .errors = ground.reader.errors}; }

    /// Tells what differs from the usual, and takes a picture of it.
    void Judge(const std::string& when, const Shown& usual, const Shown& now) {
        Texts lines = Peers::Compare(usual, now);
        // What is still so after a while is told once.
        std::erase_if(lines, [this](const std::string& line) { return !told.insert(line).second; });
        if (lines.empty() || IsExcused(screen.route, when)) return;
        constexpr std::size_t Most = 8;
        if (lines.size() > Most) {
            const std::size_t others = lines.size() - Most;
            lines.resize(Most);
            lines.push_back(fmt::format("and {} others", others));
        }
        Tell(when, fmt::format("{}", fmt::join(lines, "\n")));
        stage.TakePicture(std::regex_replace(screen.route + ", " + chosen + when, std::regex("/"), " "));
    }
    void JudgeTraffic(const std::string& when, const Course& usual, const Course& now) {
        constexpr int Many = 20;
        for (const auto& [operation, most] : now.requests) {
            if (most > Many) Tell(when, fmt::format("{} is asked {} times in 10 s", operation, most));
        }
        if (now.errors.size() > usual.errors.size() + 1) {
            const std::set<std::string> different(now.errors.begin(), now.errors.end());
            Tell(when,
                 fmt::format("the player reads {} errors: \"{}\"", now.errors.size(), fmt::join(different, "\", \"")));
        }
    }

    /// At that time, so that it is always the same moment.
    void Open(
        double time, const std::function<void()>& before = [] {}) {
        App::Current().SetFrameLength(0.05);
        const auto wait = [&] {
            RunUntil(time);
            before();
        };
        stage.Visit(screen.route, wait, 0);
    }

    /// For the first time, with quick and slow answers, and with none for half a minute.
    void OpenInAllWeathers() {
        constexpr double Half = 30, Whole = 60;
        const auto open = [this](const Failure& failure, double lasts) {
            Open(opened, [&] {
                Client::SessionData::CellBase::ForgetAll();
                Listen();
                stage.backEnd.Fail("GET", failure);
            });
            if (lasts < Whole) {
                RunUntil(opened + lasts);
                stage.backEnd.Recover();
                TryAgain();
            }
            RunUntil(opened + Whole);
            Course course = Hear();
            course.then = Look();
            return course;
        };
        const Course quick = Watch("opened", [&] { return open(Works, Whole); });
        const auto compare = [&](const std::string& when, const Failure& failure, double lasts) {
            Gather(when, [&] {
                const Course now = open(failure, lasts);
                JudgeTraffic(when, quick, now);
                Judge(when, quick.then, now.then);
            });
        };
        compare("opened while answers take 7 s", Late(7), Whole);
        compare("opened while answers take 12 s", Late(12), Whole);
        compare("opened while reads are refused", Refused, Half);
    }

    /// Does as the screen tells a player for whom it couldn't load something.
    void TryAgain() {
        Run(8);  // most do it by themselves
        if (stage.Sees("Pull it down to try again")) {
            for (auto* list : Scenes::FindAll<ExtendedScrollRect>()) {
                if (list->IsActiveAndEnabled()) list->Reload.Raise();
            }
        }
        if (stage.Sees("Close this list and try again")) {
            stage.Clear();
            stage.Visit(screen.route);
        }
    }

    /// Soon after the first time, with all answers known.
    void OpenAgain() {
        const auto open = [this] {
            Open(opened + 25);
            Run(4);
            return Look();
        };
        const Course first = Watch("opened", [&] { return Course{.then = open()}; });
        const std::string when = "opened a second time";
        Gather(when, [&] {
            Open(opened);
            Run(5);
            stage.Clear();
            Judge(when, first.then, open());
        });
    }

    /// Without `usual` it is only watched.
    Course Let(const Happening& happening, const Course* usual) {
        RunUntil(begin);
        Listen();
        stage.backEnd.Fail(happening.reads, happening.failure);
        if (happening.doing == Doing::ReadsAnew) Doubt();
        if (happening.doing == Doing::IsCovered) Cover();
        if (happening.doing == Doing::IsTouched) {
            TouchMuch();
            stage.backEnd.Recover();
            Run(3);
            Listen();
        }
        RunUntil(begin + Lasts);
        Course course = Hear();
        course.then = Look();
        if (happening.failure.delay == Unanswered.delay) {  // it may say so
            std::erase_if(course.then, [](const auto& each) { return each.first.starts_with("loading"); });
        }
        const auto judge = [&](const std::string& when, Shown Course::*moment, bool isWordsOnly) {
            if (!usual) return;
            Shown before = usual->*moment;
            if (happening.MayBeginAnew()) Accept(asNew.*moment, course.*moment, before);
            Judge(when, isWordsOnly ? WordsOf(before) : before, isWordsOnly ? WordsOf(course.*moment) : course.*moment);
        };
        if (usual) JudgeTraffic(happening.when, *usual, course);
        judge(happening.when, &Course::then, happening.doing == Doing::IsTouched);
        stage.backEnd.Recover();
        RunUntil(begin + Lasts + Rests);
        course.later = Look();
        judge(happening.when + ", some time later", &Course::later, true);
        return course;
    }

    /// Lets all happen to the screen as it is now.
    void Examine() {
        const Course still = Watch("opened", [this] { return Let({.when = "", .doing = Doing::Nothing}, nullptr); });
        const auto let = [&](const Happening& happening) { Gather(happening.when, [&] { Let(happening, &still); }); };
        let({"reads anew"});
        let({"reads anew while all is refused", Doing::ReadsAnew, Refused});
        let({"reads anew while the connection is lost", Doing::ReadsAnew, Lost});
        let({"reads anew while nobody answers", Doing::ReadsAnew, Unanswered});
        let({"reads anew while answers take 7 s", Doing::ReadsAnew, Late(7)});
        if (screen.kind != ScreenKind::Popup) {
            let({"covered by another screen", Doing::IsCovered});
            let({"covered by another screen while all is refused", Doing::IsCovered, Refused});
        }
        let({"pulled, sorted and refreshed while it reads", Doing::IsTouched, Late(2)});
        const Texts reads = FindReads(still);
        if (reads.size() < 2) return;
        for (const std::string& read : reads)
            let({"reads anew while " + read + " is refused", Doing::ReadsAnew, Refused, read});
    }

    /// What the screen reads when it reads anew.
    Texts FindReads(const Course& still) {
        const auto reads = InCopy([&] {
            RunUntil(begin);
            Listen();
            Doubt();
            Run(15);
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

    /// A player who pulls, refreshes, sorts and looks elsewhere, all while it reads.
    void TouchMuch() {
        for (int i = 0; i < 12; ++i) {
            for (auto* list : Scenes::FindAll<ExtendedScrollRect>()) {
                (i % 3 == 2 ? list->LoadMore : list->Reload).Raise();
            }
            if (i % 3 == 0) Doubt();
            if (i % 4 == 1 && screen.kind != ScreenKind::Popup) Cover();
            std::vector<const SceneObject*> buttons;
            for (const auto* button : Scenes::FindAll<Foundation::Button>()) {
                static const std::regex Name("refresh|sort|reload", std::regex::icase);
                if (std::regex_search(button->GetObject().GetName(), Name)) buttons.push_back(&button->GetObject());
            }
            if (!buttons.empty()) TryToTap(*buttons[std::size_t(i) % buttons.size()]);
            Run(0.3);
        }
    }
    bool TryToTap(const Owner& object) {
        try {
            stage.touch.Tap(object);
            return true;
        } catch (const Untouchable&) {
            return false;
        }
    }
    bool TapAny(std::initializer_list<const char*> fields) {
        for (const char* field : fields) {
            for (const Owner* owner : Peers::Player::Find(field)) {
                if (TryToTap(*owner)) return true;
            }
        }
        return false;
    }

    std::vector<Spot> FindOwnSpots() const {
        std::vector<Spot> spots = FindSpots();
        std::erase_if(spots, [this](const Spot& spot) { return ground.around.contains(spot.kind); });
        return spots;
    }
    /// The first or the second of each kind.
    static std::vector<Spot> PickOne(const std::vector<Spot>& spots, int which) {
        std::map<std::string, int> counts;
        std::vector<Spot> picked;
        for (const Spot& spot : spots) {
            if (counts[spot.kind]++ == which) picked.push_back(spot);
        }
        constexpr std::size_t Most = 16;
        if (picked.size() > Most) picked.resize(Most);
        return picked;
    }

    /// The second thing of a list: the first one often is chosen by itself.
    void Choose(const Spot& spot) {
        const auto whereabouts = [] { return std::pair(MenuManager::GetCurrentPath(), MenuManager::GetPopupCount()); };
        const auto place = whereabouts();
        const Shown before = Peers::Look();
        bool hasChanged = false;
        ground.wire.changed = [&] { hasChanged = true; };
        stage.touch.Tap(spot.pixel);
        Run(2.5);
        if (whereabouts() != place || hasChanged || Peers::Look() == before) return;
        ScrollOn();
        if (whereabouts() != place) return;
        ground.wire.changed = nullptr;
        chosen = "with " + spot.GetName() + " chosen, ";
        Examine();
    }

    /// Presses a button and says yes to what it asks. What is read after the change fails for a while.
    Course Press(const Spot& spot, const Failure& failure) {
        const double start = Clock::Real();
        const int popups = MenuManager::GetPopupCount();
        bool hasChanged = false;
        Listen();
        ground.wire.changed = [&] {
            hasChanged = true;
            stage.backEnd.Fail("GET", failure);
            Forget([](Peers::BackEnd& backEnd) -> Task<> {
                co_await RealTime(12'000);
                backEnd.Recover();
            }(stage.backEnd));
        };
        stage.touch.Tap(spot.pixel);
        for (int i = 0; i < 5 && !hasChanged; ++i) {
            Run(0.8);
            if (hasChanged || MenuManager::GetPopupCount() <= popups) continue;
            TapAny({"confirmButton", "yesButton", "oriButton", "citrineButton", "buyButton", "useButton",
                    "donateButton", "okButton"});
        }
        if (!hasChanged) return {};
        RunUntil(start + 8);
        for (int i = 0; i < 8; ++i) {
            if (MenuManager::GetPopupCount() > popups && !TapAny({"okButton", "closeButton", "skipButton"})) {
                stage.touch.Press(Key::Escape);
            }
            RunUntil(start + 10 + 2 * i);
        }
        TryAgain();
        RunUntil(start + 45);
        return {.then = Look()};
    }
    void Act(const Spot& spot) {
        const std::string name = spot.GetName();
        if (name == "backButton" || name == "closeButton" || name == "exitButton") return;
        const Course good = Watch("pressed", [&] { return Press(spot, Works); });
        if (good.then.empty()) return;
        for (const auto& [failure, how] : {std::pair(Refused, " works while reads are refused"),
                                           std::pair(Unanswered, " works while nobody answers reads")}) {
            const std::string when = name + how;
            Gather(when, [&] { Judge(when, good.then, Press(spot, failure).then); });
        }
    }

    const Ground& ground;
    Peers::Stage& stage;
    const Foundation::ScreenEntry& screen;
    /// When it is opened, and when something happens to it.
    const double opened, begin;
    /// The screen that nobody has touched.
    Course asNew;
    /// What is chosen on it.
    std::string chosen;
    Texts faults;
    std::set<std::string> told;
};

/// What is alike is told once, with all that led to it.
std::string Summarize(const Texts& faults) {
    std::vector<std::pair<std::string, std::vector<std::string>>> all;  // what is wrong, and when
    std::map<std::string, std::size_t> known;                           // by shape: where it stands in `all`
    for (std::size_t i = 0; i + 1 < faults.size(); i += 2) {
        static const std::regex Varying("\"[^\"]*\"|[0-9]+");
        const auto [shape, isNew] = known.try_emplace(std::regex_replace(faults[i + 1], Varying, ""), all.size());
        if (isNew) all.push_back({faults[i + 1], {}});
        all[shape->second].second.push_back(faults[i]);
    }
    std::string text;
    for (auto& [what, when] : all) {
        constexpr std::size_t Most = 3;
        const std::size_t count = when.size();
        when.resize(std::min(count, Most));
        const std::string others = count > Most ? fmt::format("; and {} others", count - Most) : "";
        const std::string indented = std::regex_replace(what, std::regex("\n"), "\n        ");
        text += fmt::format("\n    {}{}:\n        {}", fmt::join(when, "; "), others, indented);
    }
    return text;
}

/// Copies that run beside each other would read what others are just writing.
void UseOwnFiles(std::size_t number) {
    for (std::string* folder : {&GetFolders().data, &GetFolders().cache}) {
        const std::string own = fmt::format("{} of {}", *folder, number);
        if (std::filesystem::exists(*folder))
            std::filesystem::copy(*folder, own, std::filesystem::copy_options::recursive);
        *folder = own;
    }
}

}  // namespace

void ReadAgain(const std::vector<Foundation::ScreenEntry>& screens) {
    Peers::Stage& stage = Peers::Stage::Get();
    stage.PlayForAYear();
    stage.Run(6);
    stage.Clear();
    const auto wire = Make<Wire>(stage);
    Ground ground{stage, *wire, ErrorReader::TakeOver(), {}};
    stage.Run(1);
    for (const Spot& spot : FindSpots()) ground.around.insert(spot.kind);
    const auto find = [&](std::size_t i) {
        UseOwnFiles(i);
        const Log::Sink silence([](Log::Level, std::string_view) {});  // about all that is refused
        return Trial(ground, screens[i]).FindFaults();
    };
    const auto tell = [&](std::size_t i, const std::optional<Texts>& faults) {
        if (!faults) {
            Log::Warning("{}: the program breaks off", screens[i].route);
        } else if (!faults->empty()) {
            Log::Warning("{}{}", screens[i].route, Summarize(*faults));
        }
    };
    InCopies(screens.size(), find, tell);
}
