// A player without a plan: from the sign-in on he taps what can be tapped, while others invite and remove him, letters
// come, and the connection comes and goes.
#include <gmock/gmock.h>

#include <random>

#include "client/texts/LocalizedData.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Fingers.h"
#include "engine/ui/Focus.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Seen.h"
#include "foundation/MenuManager.h"
#include "game/mode/IBattleClient.h"
#include "menu/tutorial/TutorialStep.h"
#include "peers/stage/OpenScene.h"
#include "peers/stage/Stage.h"
#include "peers/world/GuildHall.h"
#include "peers/world/Letters.h"
#include "peers/world/Matches.h"
#include "peers/world/Me.h"
#include "peers/world/Party.h"
#include "peers/world/People.h"
#include "peers/world/Rooms.h"
#include "services/clients/Credential.h"

namespace Menu {
namespace {

using namespace Peers;
using Engine::App, Engine::SceneObject;
using Foundation::MenuManager;

// All chance comes from `luck`, so one seed repeats the same throws. Act is the player's own turn
// and Happen that of the others; both note in `trace` what they did. GetsHome and IsReached are
// meant to follow Recover, since a lost connection could keep him from home or an invitation from
// him.
class Aimless : public Stage {
public:
    /// A newcomer's answers take a second each: the tutorial leads him through many screens meanwhile.
    explicit Aimless(unsigned seed, bool isNew = false) : luck(seed), isNew(isNew) {
        constexpr int Steps[] = {0, 15, 47, 63};  // from the beginning, the shop, the runes or the missions on
        if (isNew) Me::BeginTutorial(backEnd, Steps[Throw(std::size(Steps))]);
        Recover();
        Services::Credential::Clear();
        App::Current().SetFrameLength(0.1);
        Peers::OpenScene("scene/login");
        Run(1);
    }

    /// False when he has left the game.
    bool Act() {
        const double waits[] = {0.05, 0.05, 0.2, 0.5, 1, 3};
        // Of 20 throws one is Back, one a drag and 18 are taps.
        const int choice = Throw(20);
        if (choice == 0) {
            Tell("back");
            touch.Press(Engine::Key::Escape);
        } else if (choice == 1) {
            Drag();
        } else {
            // If the path is another one after the tap, he taps once more. A step can make him
            // leave the game, so the next one asks first whether he is still there.
            const std::string before = MenuPath();
            Tap();
            // Hasty fingers go on before the next screen has its answers.
            if (!App::Current().IsQuitting()) Run(0.1);
            if (!App::Current().IsQuitting() && MenuPath() != before) Tap();
        }
        if (!App::Current().IsQuitting()) Run(waits[Throw(std::size(waits))]);
        return !App::Current().IsQuitting();
    }

    /// Lets others, or the network, do something.
    void Happen() {
        // One of the people 3 to 32. It is thrown also for events that need nobody, so each call
        // takes two throws.
        const int someone = backEnd.Know<People>().GetAll().at(static_cast<std::size_t>(3 + Throw(30))).id;
        const std::function<void()> events[] = {
            [&] { backEnd.Know<Party>().Invite(someone); },
            [&] { backEnd.Know<Party>().Leave(); },
            [&] { backEnd.Know<Rooms>().Invite(someone); },
            [&] { backEnd.Know<Rooms>().Leave(People::MyId); },
            [&] { backEnd.Know<Letters>().Send({.sender = "Rina", .subject = "Hello", .body = "Play with us?"}); },
            [&] {
                auto& hall = backEnd.Know<GuildHall>();
                if (hall.FindGuildOf(People::MyId)) return hall.Leave(People::MyId);
                hall.Join(hall.guilds.front(), People::MyId);
            },
            [&] { backEnd.Fail("", {.status = 500, .times = 30}); },
            [&] { backEnd.Fail("", {.delay = 4, .times = 30}); },
            [&] { backEnd.Fail("", {.isDropped = true, .times = 30}); },
            [&] { backEnd.Fail("", {.delay = 1e6, .times = 5}); },  // nobody ever answers
            [&] { network.ChangeNetwork(); },
            [&] {  // no connection at all, until it is back for good; without one he can't even sign in
                if (IsInMenus()) backEnd.Fail("", {.isDropped = true});
            },
            [&] { EndMatch(); },
        };
        // The trace names an event by its place in the list, from 0: event 5 is the guild's, event
        // 12 the end of the match. A new event changes what the old seeds do.
        const int which = Throw(std::size(events));
        Tell(fmt::format("event {}", which));
        events[which]();
    }

    void Recover() {
        backEnd.Recover();
        // Comes after the recovery, which would take this delay away with the other failures.
        if (isNew) backEnd.Fail("", {.delay = 1});
    }

    bool IsInMenus() const { return Engine::Scenes::GetActive().GetPath() == Game::SceneNames::Menu; }
    /// By Back alone, but for a tutorial that he repeats: it ends when he has read it.
    bool GetsHome() {
        const auto isHome = [] {
            return !MenuManager::GetInstance() ||
                   (MenuManager::GetCurrentPath().empty() && MenuManager::GetPopupCount() == 0);
        };
        constexpr int Most = 60;
        for (int i = 0; i < Most && IsInMenus() && !isHome(); ++i) {
            // Asked before anything is done in this turn. A step that leads him isn't left by
            // Back: he reads on, and where there is nothing to read he taps at random.
            const bool isLed = IsLed();
            if (!isLed) Back();
            Run(0.5);
            if (!ReadTutorial() && isLed) Tap();
        }
        // Outside the menus, as in a battle, there is no home to reach, and that counts as well.
        return !IsInMenus() || isHome();
    }
    /// Does a step of the tutorial lead him, so that he sees it?
    static bool IsLed() {
        std::vector<Engine::SeenWidget> widgets;
        Engine::CollectWidgets(false, widgets);
        return std::ranges::any_of(widgets, [](const auto& widget) {
            return widget.appearance.alpha > 0 && widget.object->template FindAbove<Tutorial::TutorialStep>();
        });
    }
    /// Do others reach him at home, if no tutorial leads him there?
    bool IsReached() {
        if (!IsInMenus() || IsLed()) return true;
        // He leaves both first, so that nothing he is already in keeps the invitation from him,
        // and the client gets 5 seconds to notice.
        backEnd.Know<Party>().Leave();
        backEnd.Know<Rooms>().Leave(People::MyId);
        Run(5);
        if (!IsInMenus() || IsLed() || MenuManager::GetPopupCount() > 0) return true;
        backEnd.Know<Rooms>().Invite(backEnd.Know<People>().GetAll().at(3).id);
        Run(8);
        return MenuManager::GetPopupCount() > 0 || IsLed();
    }

    std::string GetTrace() const {
        std::string text;
        // Starts at the 25th entry from the end, or at 0. With 40 entries that is 15; with 10 the
        // smaller number is subtracted, so the unsigned difference can't go below zero.
        for (std::size_t i = trace.size() - std::min<std::size_t>(trace.size(), 25); i < trace.size(); ++i) {
            text += "\n  " + trace[i];
        }
        return text;
    }

private:
    // `sides` must not be 0; FindPlace makes sure that its list isn't empty before it throws.
    int Throw(std::size_t sides) { return static_cast<int>(luck() % sides); }
    void Tell(std::string what) {
        // Prints at once, for a run that ends before its trace can be shown.
        if (getenv("AIMLESS")) fmt::print(stderr, "{}: {}\n", trace.size(), what);
        trace.push_back(std::move(what));
    }

    /// A place where something is seen that takes touches.
    std::optional<Engine::Vec2> FindPlace(Engine::Hook hook) {
        std::vector<Engine::SeenWidget> widgets;
        Engine::CollectWidgets(false, widgets);
        std::erase_if(widgets, [](const auto& widget) { return !widget.graphic || widget.appearance.alpha <= 0; });
        constexpr int Tries = 20;
        for (int i = 0; i < Tries && !widgets.empty(); ++i) {
            const auto& rect = *widgets[static_cast<std::size_t>(Throw(widgets.size()))].object->GetRect();
            const Engine::Vec2 place = Engine::RectToScreen(rect, rect.GetRect().Center());
            // Something else may lie over the middle of the chosen widget, so what counts is who
            // would take the touch there. Without a taker another widget is thrown, up to 20 tries
            // in all.
            SceneObject* touched = Engine::FindTouched(place);
            const auto taker = touched ? Engine::Fingers::FindTaker(*touched, hook) : Engine::Ref<SceneObject>();
            if (!taker) continue;
            Tell(MenuPath() + taker->GetPath());
            return place;
        }
        return std::nullopt;
    }
    static std::string MenuPath() {
        return MenuManager::GetInstance() ? "[" + MenuManager::GetCurrentPath() + "] " : "";
    }

    /// False when there is nothing to read on.
    bool ReadTutorial() {
        const auto isTutorial = [](const auto* popup) { return popup->GetPath().starts_with("tutorial"); };
        if (std::ranges::none_of(Engine::Scenes::FindAll<Foundation::IPopupController>(), isTutorial) && !IsLed()) {
            return false;
        }
        if (!Find("expertiseSubmitButton").empty()) {
            TapText(Client::LocalizedData::GetLocalizedValue("tutorial_basic_new"));
        }
        for (const char* button : {"expertiseSubmitButton", "yesSkipButton", "welcomeButton", "slideNextButton",
                                   "doneButton", "closeButton"}) {
            if (Find(button).empty()) continue;
            // By its full name, because this class has a Tap of its own that hides the one of
            // Stage. One button is tapped a call; GetsHome comes again for the next.
            Stage::Tap(button);
            return true;
        }
        return false;
    }
    void Tap() {
        const auto place = FindPlace(Engine::Hook::PointerDown);
        if (place) touch.Tap(*place);
        // The throw comes before the question for the focus, so it is used up either way and the
        // seed's later throws don't shift with the focus.
        if (Throw(4) == 0 && Engine::Focus::Get()) touch.Type("Rina 7");
    }
    void Drag() {
        const auto place = FindPlace(Engine::Hook::Dragged);
        // Braces evaluate from left to right, so x gets the first throw with each compiler. Both
        // go from -300 to 299.
        if (place) touch.Drag(*place, {static_cast<float>(Throw(600)) - 300, static_cast<float>(Throw(600)) - 300});
    }
    void EndMatch() {
        const Room* room = backEnd.Know<Rooms>().FindRoomOf(People::MyId);
        BattleServer* server = room ? backEnd.Know<Matches>().FindServer(room->id) : nullptr;
        if (server) server->match->End(Game::Faction::TeamA);
    }

    // The standard fixes the numbers of this generator, so a seed means the same with each
    // library.
    std::minstd_rand luck;
    const bool isNew;
    std::vector<std::string> trace;
};

class AimlessPlayer : public testing::TestWithParam<int> {};

TEST_P(AimlessPlayer, BreaksNothingAndGetsHome) {
    // He is checked at steps 49, 99 and so on to 299, six times, and something happens at each
    // twelfth step from 0 on.
    constexpr int Steps = 300, Round = 50, Pause = 12;
    std::optional<Aimless> player;
    for (int step = 0; step < Steps; ++step) {
        // Who has left is replaced by a new player at the next step. Parameter 1 starts at seed
        // 300, after the last one that parameter 0 can use, 299; odd parameters are newcomers.
        if (!player) player.emplace(static_cast<unsigned>(GetParam() * Steps + step), GetParam() % 2 == 1);
        if (step % Pause == 0) player->Happen();
        if (!player->Act()) {
            player.reset();
        } else if (step % Round == Round - 1) {
            player->Recover();
            ASSERT_TRUE(player->GetsHome()) << "He is left before " << MenuManager::GetCurrentPath() << " with "
                                            << MenuManager::GetPopupCount() << " popups, after" << player->GetTrace();
            ASSERT_TRUE(player->IsReached()) << "Nobody can play with him, after" << player->GetTrace();
        }
    }
}

INSTANTIATE_TEST_SUITE_P(Any, AimlessPlayer, testing::Range(0, 8));

}  // namespace
}  // namespace Menu
