// The tutorial's step that opens the rune pages and explains runes, and a popup that repeats the explanation.
#include "engine/core/Event.h"
#include "engine/ui/Sheet.h"
#include "foundation/CanvasOrder.h"
#include "foundation/Popup.h"
#include "menu/tutorial/GuidedStep.h"
#include "menu/tutorial/steps/RuneSlides.h"

namespace Menu::Tutorial {

using namespace Engine;
using Foundation::MenuManager;

// The slides as a layer of their own over the tutorial. It can be shown once: closing the last
// slide destroys its object and then tells the listeners of `SlideshowFinished`.
class TutorialYantraSlideshow : public Component, public IPlainTemplate, public IPlainWindow {
public:
    Event<> SlideshowFinished;

    void Show() {
        GetObject().SetActive(true);
        auto& canvas = *Get<Canvas>();
        canvas.SetEnabled(true);
        canvas.SetOverridesSorting(true);
        // Two above the tutorial's own order, so that the slides lie over it. The order counts
        // only because the canvas overrides the sorting.
        canvas.SetSortingOrder(Foundation::CanvasOrder::Tutorial + 2);
        slides.onClosed = [this] {
            Destroy(&GetObject());
            SlideshowFinished.Raise();
        };
        // Comes after `onClosed` is set. With this component as the owner, the buttons stop
        // listening when it ends.
        slides.Begin(*this);
    }
    void Fields(FieldList& f) override {
        f.Beside<Canvas>();
        slides.Fields(f);
    }
    void CompletePlainly() override {
        // The slides get their contents first, so that the arrangement below has them all in
        // place.
        slides.CompletePlainly();
        GetObject().GetRect()->Stretch();
        ArrangePlainly(GetObject(), false);
    }

private:
    RuneSlides slides;
};
ENGINE_COMPONENT(TutorialYantraSlideshow);
ENGINE_SHEET(TutorialYantraSlideshow, RuneSlides::Sheet);

// Sends the player to the rune pages, and when their overview has opened, offers the slides. The
// step ends when they are closed.
class TutorialYantra : public GuidedStep {
public:
    TutorialYantra() : GuidedStep(moments) {}
    void OnMenuChanged(const std::string& path) override {
        if (currentState == SelectYantraMenu && path == "yantra/overview") Enter(WatchSlideshow);
    }
    void OnCreated() override {
        GuidedStep::OnCreated();
        // The slides are part of the template and would be visible from the start, so they stay
        // off until `Show`.
        yantraSlideshow->GetObject().SetActive(false);
    }
    void Fields(FieldList& f) override {
        GuidedStep::Fields(f);
        f("yantraSlideshow", yantraSlideshow);
    }

protected:
    void OnPressed(int state) override {
        if (state == SelectYantraMenu) {
            HideButton();
            MenuManager::Show("yantra");
            return;
        }
        // Reached from `WatchSlideshow`. The listener is added before the slides are shown, so
        // their end can't be missed.
        StandBack();
        yantraSlideshow->SlideshowFinished.Add(this, [this] {
            // Set directly and not with `Enter`, because `moments` has two entries and none for
            // this third state.
            currentState = Finished;
            Finish(1);
        });
        yantraSlideshow->Show();
    }

private:
    enum YantraTutorialState : std::uint8_t { SelectYantraMenu = 1, WatchSlideshow, Finished };

    static constexpr Moment moments[] = {
        {"instructionSelectYantraMenu", "yantraButton", "tutorial_yantra_binara01", MascotAnchorPosition::BottomRight,
         "yantraButton", nullptr},
        {"instructionWatchSlideshow", "watchSlideshowButton", "tutorial_yantra_binara02",
         MascotAnchorPosition::BottomRight, nullptr, "tutorial_next"},
    };
    Ref<TutorialYantraSlideshow> yantraSlideshow;
};
ENGINE_COMPONENT(TutorialYantra);

/// Repeats the same slides.
class TutorialYantraPopup : public Foundation::Popup<int>, public Foundation::IBackOverride, public IPlainTemplate {
public:
    TutorialYantraPopup() : Popup(1, 100) {}
    void Back(const std::string&) override {}  // it can't be closed before its end, where it counts as done
    void Fields(FieldList& f) override {
        Popup::Fields(f);
        slides.Fields(f);
    }
    void CompletePlainly() override { slides.CompletePlainly(); }

protected:
    void OnShow(const Foundation::ScreenData&) override {
        // Here the popup itself is the owner and the window, so it needs neither the canvas nor
        // the event of the step's slideshow.
        slides.onClosed = [this] { Finish(); };
        slides.Begin(*this);
    }

private:
    RuneSlides slides;
};
FOUNDATION_POPUP("tutorialyantra", TutorialYantraPopup);
ENGINE_SHEET(TutorialYantraPopup, RuneSlides::Sheet);

}  // namespace Menu::Tutorial
