// Every screen in all weathers: whatever its back end does, the player gets home, and finds the screen whole
// afterwards.
#include <gmock/gmock.h>

#include <set>

#include "client/session/Cell.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Seen.h"
#include "engine/ui/Text.h"
#include "foundation/MenuManager.h"
#include "foundation/ScreenRegistry.h"
#include "peers/stage/OpenScene.h"
#include "peers/stage/Shown.h"
#include "peers/stage/Stage.h"

namespace Menu {
namespace {

using Foundation::MenuManager;
using Foundation::ScreenEntry;
using Foundation::ScreenKind;
using Peers::Stage;

struct Weather {
    const char* name;
    Peers::BackEnd::Failure failure;
    /// In seconds: how long the player looks, and how long the last answer may take to come.
    double looks, rest;
};

const Weather Weathers[] = {
    {"EverythingFails", {.status = 500}, 5, 1},
    {"EverythingTakesFiveSeconds", {.delay = 5}, 1, 7},
    {"Silence", {.delay = 1e6}, 5, 25},
    {"EachFailsOnce", {.status = 500, .times = 1, .isForEach = true}, 5, 1},
};
constexpr int Parts = 8;

/// Where an object stands in its menu or popup; empty for what stands around them.
std::string PlaceOf(const Engine::SceneObject& object) {
    const Engine::SceneObject* parent = object.GetParent();
    const bool isScreen = object.Get<Foundation::IMenuController>() || object.Get<Foundation::IPopupController>();
    if (!parent) return isScreen ? "*" : "";
    const std::string above = PlaceOf(*parent);
    return above.empty() ? "" : above + "/" + object.GetName();
}

/// The menus' home, on a phone whose player has had his account for a year.
struct Home : Stage {
    Home() {
        Engine::App::Current().SetFrameLength(0.1);
        Peers::OpenScene("scene/menu");
        PlayForAYear();
        Run(3);
        Clear();
    }

    void OpenAnew(const ScreenEntry& screen) {
        Client::SessionData::CellBase::ForgetAll();
        Open(screen.route);
        Run(3);
    }
    /// Opens a screen, and answers with all places on it where something can be read.
    std::multiset<std::string> Look(const ScreenEntry& screen) {
        OpenAnew(screen);
        std::vector<Engine::SeenWidget> widgets;
        Engine::CollectWidgets(false, widgets);
        std::multiset<std::string> places;
        for (const auto& widget : widgets) {
            const auto* text = Engine::As<const Engine::Text>(widget.graphic);
            if (text && !text->GetText().empty() && widget.appearance.alpha > 0) places.insert(PlaceOf(*widget.object));
        }
        places.erase("");
        return places;
    }

    static bool IsHome() { return MenuManager::GetCurrentPath().empty() && MenuManager::GetPopupCount() == 0; }
    /// How often he had to press for it.
    int GoHome() {
        constexpr int Most = 8;
        int presses = 0;
        while (!IsHome() && presses < Most) {
            Back();
            Run(0.5);
            ++presses;
        }
        return presses;
    }
};

void Endure(Home& home, const ScreenEntry& screen, const Weather& weather) {
    home.Look(screen);  // some lead on when they are opened for the first time
    home.Clear();
    const auto whole = home.Look(screen);
    home.Clear();

    Client::SessionData::CellBase::ForgetAll();
    home.backEnd.Fail("", weather.failure);
    home.Open(screen.route);
    home.Run(weather.looks);
    const int popups = MenuManager::GetPopupCount() - (screen.kind == ScreenKind::Popup ? 1 : 0);
    EXPECT_LE(popups, 2);
    home.GoHome();
    EXPECT_TRUE(home.IsHome()) << "Back leads to " << MenuManager::GetCurrentPath() << ", with "
                               << MenuManager::GetPopupCount() << " popups";
    home.Clear();

    home.backEnd.Recover();
    home.Run(weather.rest);
    home.Clear();
    const auto after = home.Look(screen);
    std::vector<std::string> missing;
    std::ranges::set_difference(whole, after, std::back_inserter(missing));
    EXPECT_THAT(missing, testing::IsEmpty());
    home.Clear();
}

class Screens : public testing::TestWithParam<std::tuple<int, int>> {};

TEST_P(Screens, BearAllWeathers) {
    const auto [weather, part] = GetParam();
    Home home;
    const auto screens = Foundation::ScreenRegistry::All();
    for (std::size_t i = static_cast<std::size_t>(part); i < screens.size(); i += Parts) {
        if (screens[i].route.starts_with("tutorial")) continue;  // Back doesn't leave what is to be seen to its end
        SCOPED_TRACE(screens[i].route);
        try {
            Endure(home, screens[i], Weathers[weather]);
        } catch (const std::exception& error) {
            ADD_FAILURE() << error.what();
            home.backEnd.Recover();
            home.Clear();
        }
    }
}

INSTANTIATE_TEST_SUITE_P(
    Any, Screens, testing::Combine(testing::Range(0, static_cast<int>(std::size(Weathers))), testing::Range(0, Parts)),
    [](const auto& info) {
        return fmt::format("{}{}", Weathers[std::get<0>(info.param)].name, std::get<1>(info.param));
    });

class KnownScreens : public testing::TestWithParam<int> {};

/// What is known already comes before a screen is up, and in another order.
TEST_P(KnownScreens, LookAsWhenTheyWereNew) {
    Home home;
    const auto look = [&home] {
        home.Run(2);  // long lists get a row in each frame
        Peers::Shown shown = Peers::Look();
        for (auto& [place, seen] : shown) std::erase_if(seen, ::isdigit);  // they count down
        return shown;
    };
    const auto screens = Foundation::ScreenRegistry::All();
    for (std::size_t i = static_cast<std::size_t>(GetParam()); i < screens.size(); i += Parts) {
        const std::string& route = screens[i].route;
        if (route.starts_with("tutorial")) continue;
        home.OpenAnew(screens[i]);
        const Peers::Shown first = look();
        home.Clear();
        home.OpenAnew(screens[i]);
        const Peers::Shown whole = Peers::LetChange(first, look());  // some things are drawn by lot each time
        home.Clear();
        home.Open(route);
        home.Run(3);
        EXPECT_THAT(Peers::Compare(whole, look()), testing::IsEmpty()) << route;
        home.Clear();
    }
}

INSTANTIATE_TEST_SUITE_P(Any, KnownScreens, testing::Range(0, Parts));

/// Who only looks, without a connection, reads of it once a minute.
TEST(Weather, AtRestErrorsAreRare) {
    Home home;
    Engine::App::Current().SetFrameLength(0.25);
    std::vector<std::string> routes{""};  // the home screen
    for (const ScreenEntry& screen : Foundation::ScreenRegistry::All()) {
        if (screen.kind == ScreenKind::Menu) routes.push_back(screen.route);
    }
    for (const std::string& route : routes) {
        Client::SessionData::CellBase::ForgetAll();
        if (!route.empty()) home.Open(route);
        home.Run(2);
        int errors = 0;
        const Engine::Log::Sink log([&errors](Engine::Log::Level, std::string_view text) {
            errors += text.starts_with("The player reads: Your connection");
        });
        home.backEnd.Fail("", {.isDropped = true});
        for (int i = 0; i < 40; ++i) {
            home.Run(2);
            if (MenuManager::GetPopupCount() > 0 && !home.Find("okButton").empty()) home.Tap("okButton");
        }
        EXPECT_LE(errors, 2) << route;
        home.backEnd.Recover();
        home.Clear();
    }
}

/// Who only looks at the home screen, and touches nothing, reads of each outage as long as it lasts.
TEST(Weather, EachOutageIsTold) {
    Home home;
    Peers::BackEnd::Failure outage{.isDropped = true};
    const auto reads = [&](bool works, double seconds) {
        works ? home.backEnd.Recover() : home.backEnd.Fail("", outage);
        home.Run(seconds);
        return home.Sees("Your connection is unstable");
    };
    for (const double pause : {10, 30, 10}) {
        EXPECT_TRUE(reads(false, 45));
        EXPECT_FALSE(reads(true, pause));
    }
    outage = {.delay = 1e6};
    for (const double length : {45, 46, 47, 48, 49, 50}) {
        EXPECT_TRUE(reads(false, length));
        EXPECT_FALSE(reads(true, 10)) << "what was asked just before was never answered";
    }
    outage = {.isDropped = true};
    EXPECT_TRUE(reads(false, 45));
    home.Tap("okButton");
    EXPECT_FALSE(reads(false, 30)) << "he knows";
    EXPECT_FALSE(reads(true, 4));
    EXPECT_TRUE(reads(false, 45)) << "that is another one, however soon it comes";
}

}  // namespace
}  // namespace Menu
