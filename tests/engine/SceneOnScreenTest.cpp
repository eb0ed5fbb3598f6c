// A whole small scene, from its bundle to its end in the middle of its own button's handler.
#include <gmock/gmock.h>

#include "content/Packer.h"
#include "engine/animation/WidgetTweens.h"
#include "engine/assets/Bundle.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/core/ScopeGuard.h"
#include "engine/render/Screen.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Text.h"
#include "engine/ui/TouchDriver.h"
#include "tests/support/PixelAt.h"
#include "tests/support/TempFolder.h"

namespace Engine::SceneOnScreenTest {

// A trace in order of events, kept outside the scene so that handlers and coroutines can still
// write to it while the shop is being taken down.
std::string heard;
// Outlives the shop, which makes it possible to raise it again when its listener is gone.
Event<> newsCame;

class PushButton : public Component {
public:
    Event<> Pressed;
    void OnPointerUp(const PointerEvent&) override { Pressed.Raise(); }
};
ENGINE_COMPONENT(PushButton);

class Shop : public Component {
public:
    // These names are the keys under "fields" in the document, whose values are paths to the
    // widgets; a renamed key would leave its reference unfilled.
    void Fields(FieldList& f) override { f("title", title)("buyButton", buyButton)("leaveButton", leaveButton); }
    void OnCreated() override {
        buyButton->Pressed.Add(this, [this] { Forget(Buy(3)); });
        // Handlers run in the order they were added: `Leave` first, then the one below, which
        // therefore reads "Closed" from a shop already marked for destruction.
        leaveButton->Pressed.Add(this, &Shop::Leave);
        leaveButton->Pressed.Add(this, [this] { heard += title->GetText() + " "; });  // its widgets still stand
        newsCame.Add(this, [] { heard += "news "; });
    }
    void OnDestroyed() override { heard += "destroyed "; }

    Task<int> Buy(int count) {
        // Writes whether the coroutine runs to its end or is cut off while waiting. It reads the
        // title, so the title must outlast the coroutine.
        const ScopeGuard end([this] { heard += "end of " + title->GetText() + " "; });
        // Still running when the shop goes, so "faded" must be missing from the trace: the tween's
        // end is tied to its owner.
        TweenAlpha(title, 0.5f, 10).OnEnd(this, [] { heard += "faded "; });
        for (int i = 0; i < count; ++i) {
            // Set before the wait, so "Sold 1" shows at once, "Sold 2" after one second and "Sold
            // 3" after two.
            title->SetText("Sold " + std::to_string(i + 1));
            co_await GameSeconds(1);
        }
        co_return count;
    }

    Ref<Text> title;
    Ref<PushButton> buyButton, leaveButton;

private:
    void Leave() {
        // The task is passed as a parameter, not captured: parameters live in the coroutine's
        // frame, while the lambda itself is gone at the end of this statement.
        Forget([](Task<int> bought) -> Task<void> {
            // Waits for the end of either kind, so that `HasValue` can tell a finished purchase
            // from one cut off.
            co_await Ended(bought);
            heard += bought.HasValue() ? "bought " : "not bought ";
        }(Buy(5)));
        // Takes effect later, not here: the news below still reaches this shop, and its title can
        // still be changed.
        Destroy(this);
        newsCame.Raise();
        title->SetText("Closed");
    }
};
ENGINE_COMPONENT(Shop);

/// A title above two buttons, each with its word, in a column of 600 units.
constexpr const char* Document = R"({"roots": [{"name": "Shop", "components": [{"class": "Canvas"},
    {"class": "Engine::SceneOnScreenTest::Shop",
     "fields": {"title": "Column/Title", "buyButton": "Column/Buy", "leaveButton": "Column/Leave"}}],
  "children": [{"name": "Column", "components": [{"class": "VerticalLayout", "fields": {"spacing": 100}}],
    "rect": {"size": [600, 800]}, "children": [
      {"name": "Title", "components": [{"class": "Text", "fields": {"text": "Shop", "fontSize": 150, "color": "#FFFF00"}}],
       "rect": {"size": [600, 200]}},
      {"name": "Buy", "components": [{"class": "Image", "fields": {"color": "#008000"}},
        {"class": "Engine::SceneOnScreenTest::PushButton"}], "rect": {"size": [600, 200]}},
      {"name": "Leave", "components": [{"class": "Image", "fields": {"color": "#800000"}},
        {"class": "Engine::SceneOnScreenTest::PushButton"}], "rect": {"size": [600, 200]}, "children": [
          {"name": "Word", "components": [{"class": "Text", "fields": {"text": "Leave", "fontSize": 120,
            "takesTouches": false}}], "rect": {"size": [600, 200]}}]}]}]}]})";

TEST(SceneOnScreen, IsShownTouchedAndDestroyedInItsOwnHandler) {
    const Log::Capture log;
    // Declared before the app and the bundle, so it is removed after them and the bundle's files
    // stay in place while they are in use.
    TempFolder folder;
    Content::Packer packer;
    packer.AddScene("shop", Json::Parse(Document));
    packer.Write(folder.path);
    App app{{.width = 960, .height = 540}};  // two units are a pixel
    const auto bundle = Bundle::Open(folder.path + "/shop");
    app.Await(Scenes::OpenOnly(bundle->Load<SceneAsset>("shop")));
    const Ref<Shop> shop = Scenes::FindFirst<Shop>();

    // The column's left edge is at pixel 330, its top at 470; each part is 100 high, with 50 between them.
    const PictureRef picture = Screen::Capture();
    const std::vector<int> ground = PixelAt(*picture, {5, 5}), green{0, 128, 0}, red{128, 0, 0};
    // The green button spans x 330 to 630 and y 220 to 320. These points lie just inside two
    // opposite corners, and the third just below it, in the gap.
    EXPECT_EQ(PixelAt(*picture, {332, 318}), green);
    EXPECT_EQ(PixelAt(*picture, {628, 222}), green);
    EXPECT_EQ(PixelAt(*picture, {628, 218}), ground);
    EXPECT_EQ(PixelAt(*picture, {628, 72}), red);
    const auto count = [&](Vec2 from, auto wanted) {  // in the left half of a part
        int found = 0;
        for (float x = 0; x < 150; ++x) {
            for (float y = 0; y < 100; ++y) found += wanted(PixelAt(*picture, from + Vec2{x, y}));
        }
        return found;
    };
    EXPECT_GT(count({330, 370}, [](const auto& pixel) { return pixel[0] > 200 && pixel[2] < 50; }), 500);  // the title
    // The button's own colour has no blue, so these pixels can only be the word's.
    EXPECT_GT(count({330, 70}, [](const auto& pixel) { return pixel[2] > 200; }), 500);                    // "Leave"
    EXPECT_EQ(count({330, 220}, [](const auto& pixel) { return pixel[0] > 0; }), 0);

    TouchDriver touch;
    touch.Tap(shop->buyButton);
    // Half way through the second wait of `Buy(3)`, which is thus still unfinished when the shop
    // is left.
    app.Run(1.5);
    EXPECT_EQ(shop->title->GetText(), "Sold 2");
    // The word on this button takes no touches, so the tap reaches the button beneath it.
    touch.Tap(shop->leaveButton);
    // The shop stood through both handlers, yet is gone once the tap returns.
    EXPECT_FALSE(shop);
    newsCame.Raise();
    // Longer than the five seconds of `Buy(5)` and the fade, so anything left running would have
    // added to the trace.
    app.Run(20);
    // One "news", as the second raising finds no listener; two ends, one for each `Buy`; and "not
    // bought" last, once the waiting coroutine learns that its task was cut off.
    EXPECT_EQ(heard, "news Closed destroyed end of Closed end of Closed not bought ");
    EXPECT_THAT(log.Lines(), testing::IsEmpty());
}

}  // namespace Engine::SceneOnScreenTest
