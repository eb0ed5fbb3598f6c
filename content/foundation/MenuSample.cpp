// A small world of menus to try the navigation with: screens that cover each other, tabs, popups of different weight.
#include "engine/core/App.h"
#include "engine/core/Format.h"
#include "engine/render/Sample.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Text.h"
#include "engine/ui/TouchDriver.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "foundation/PagedGuide.h"
#include "foundation/Popup.h"

namespace Content::Menus {

using namespace Foundation;
using Engine::FieldList;
using Engine::Ref;
using Engine::Text;

// Defines a handful of popups and screens, registers each under a route string, and offers them
// both as a sample to play with and as a scripted run that takes pictures. The screens know each
// other only by route: a button calls MenuManager::Show or ShowPopup with a string that a
// FOUNDATION_ macro here has registered. What a popup passes to Finish comes back to whoever
// awaits ShowPopup, so the type in that call has to be the one in its Popup base.
class AskPopup : public Popup<int> {
public:
    // Neither button gives -1, so it stays apart from a real answer; AskToQuit, which tests only
    // for 1, takes it like a No.
    AskPopup() : Popup(-1) {}
    void Fields(FieldList& f) override {
        Popup::Fields(f);
        f("question", question)("yesButton", yesButton)("noButton", noButton);
    }
    Ref<Button> yesButton, noButton;

protected:
    void OnShow(const ScreenData& data) override {
        // Slot 0 holds the question, so whoever shows this popup passes the text as the first
        // value in the braces.
        question->SetText(data.Get<std::string>(0));
        yesButton->ButtonUp.Add(this, [this] { Finish(1); });
        noButton->ButtonUp.Add(this, [this] { Finish(0); });
    }

private:
    Ref<Text> question;
};
FOUNDATION_POPUP("sampleask", AskPopup);
FOUNDATION_EXAMPLE(AskPopup, "Which one is more important?");

class NoticePopup : public Popup<bool> {
public:
    NoticePopup() : Popup(false, 50) {}
    void Fields(FieldList& f) override {
        Popup::Fields(f);
        f("notice", notice)("okButton", okButton);
    }
    Ref<Button> okButton;

protected:
    void OnShow(const ScreenData& data) override {
        notice->SetText(data.Get<std::string>(0));
        okButton->ButtonUp.Add(this, [this] { Finish(true); });
    }

private:
    Ref<Text> notice;
};
FOUNDATION_POPUP("samplenotice", NoticePopup);
FOUNDATION_EXAMPLE(NoticePopup, "This notice is: it covers the question");

class HomeScreen : public MenuController {
public:
    void Fields(FieldList& f) override {
        MenuController::Fields(f);
        f("title", title)("heroesButton", heroesButton)("guideButton", guideButton)("quitButton", quitButton);
    }
    Ref<Button> heroesButton, guideButton, quitButton;

protected:
    void OnAwake() override {
        title->SetText("Home");
        heroesButton->ButtonUp.Add(this, [] { MenuManager::Show("sampleheroes"); });
        guideButton->ButtonUp.Add(this, [] { MenuManager::Show("sampleguide"); });
        quitButton->ButtonUp.Add(this, &HomeScreen::AskToQuit);
    }
    // A coroutine, so the button's handler doesn't block while the popup is open, and the title
    // changes only once the answer is in.
    Engine::Task<void> AskToQuit() {
        const int answer = co_await MenuManager::ShowPopup<int>("sampleask", {"Do you really want to go?"});
        title->SetText(answer == 1 ? "Goodbye" : "Welcome back");
    }

private:
    Ref<Text> title;
};
FOUNDATION_MENU("samplehome", HomeScreen);

class HeroPage : public SubMenuController {
public:
    void Fields(FieldList& f) override {
        SubMenuController::Fields(f);
        f("name", name);
    }

protected:
    void OnShow(const std::string& path, const ScreenData&) override { name->SetText("This is " + path); }

private:
    Ref<Text> name;
};
// Empty, yet needed: FOUNDATION_PAGE and Child name a page by its class, while the text that
// HeroPage shows differs only by the path it is given.
class Strength : public HeroPage {};
class Story : public HeroPage {};
FOUNDATION_PAGE("sampleheroes/strength", Strength);
FOUNDATION_PAGE("sampleheroes/story", Story);

class HeroesScreen : public TabbedMenuController {
public:
    void Fields(FieldList& f) override {
        TabbedMenuController::Fields(f);
        // These names are the last parts of the page routes, sampleheroes/strength and
        // sampleheroes/story, and GetDefaultTab returns one of them, so the three places change
        // together.
        f.Child<Strength>("strength").Child<Story>("story");
    }

protected:
    std::string GetDefaultTab() const override { return "strength"; }
};
FOUNDATION_MENU("sampleheroes", HeroesScreen);

/// Leafed through over the screen that it explains, which stays to be seen.
class Guide : public PagedGuide {
public:
    void Fields(FieldList& f) override {
        PagedGuide::Fields(f);
        f("page", page);
    }

protected:
    void OnPageChanged(int number) override { page->SetText(Engine::Format("Page {0} of the guide", number + 1)); }

private:
    Ref<Text> page;
};
FOUNDATION_MENU("sampleguide", Guide);

namespace {

void OpenMenus() {
    Engine::SceneObject::Create("menus").Add<MenuManager>();
    MenuManager::Show("samplehome");
}
ENGINE_SAMPLE("menus", OpenMenus);

template <class T>
T& Find() {
    T* found = Engine::Scenes::FindFirst<T>();
    // Stops the run with a message instead of making a reference from a null pointer.
    if (!found) throw std::runtime_error("A screen of the sample isn't there");
    return *found;
}

Engine::Task<> ShowMenus() {
    OpenMenus();
    Engine::TouchDriver touch;
    co_await Engine::GameSeconds(1);
    co_await Engine::TakePicture("menus, home");
    // Not awaited, because the script taps neither popup's buttons, and waiting for an answer
    // would keep it from reaching the next picture.
    Forget(MenuManager::ShowPopup<int>("sampleask", {"Which one is more important?"}));
    Forget(MenuManager::ShowPopup<bool>("samplenotice", {"This notice is: it covers the question"}));
    co_await Engine::GameSeconds(0.2);
    co_await Engine::TakePicture("menus, a notice above a question");
    // One Back for each of the two popups, so that the home screen is free to take the tap on its
    // guide button.
    MenuManager::Back();
    MenuManager::Back();
    touch.Tap(Find<HomeScreen>().guideButton);
    co_await Engine::GameSeconds(1);
    co_await Engine::TakePicture("menus, a guide over the home screen");
    MenuManager::Back();
    MenuManager::Show("sampleheroes");
    co_await Engine::GameSeconds(1);
    co_await Engine::TakePicture("menus, tabs");
}
ENGINE_PICTURES(10, ShowMenus);

}  // namespace
}  // namespace Content::Menus
