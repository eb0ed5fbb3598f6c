/*
 * Drags a simulated finger over scroll views built from plain templates and checks where they come
 * to rest and what they ask for. Make builds a view on the shared canvas and remembers its
 * content, which Fill then replaces with entries of a known size. Drags move the view, and running
 * the app gives it time to settle before positions are compared.
 */
#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/TouchDriver.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/ScrollRectSnap.h"

namespace Foundation::ScrollTest {

using Engine::SceneObject;

struct Scrolling : testing::Test {
    /// A view of 1000 × 800 in the middle of the screen, with so many entries of 1000 × 500.
    template <class T>
    T& Make(int entries) {
        // Both anchors lie in the middle, so the size below is the real size, whatever the canvas
        // measures.
        const auto view = Engine::Instantiate(Engine::BuildPlainTemplate<T>(), &canvas);
        view->GetObject().GetRect()->SetAnchors({0.5f, 0.5f}, {0.5f, 0.5f});
        view->GetObject().GetRect()->SetSize({1000, 800});
        content = &view->template Get<Engine::ScrollRect>()->GetContent()->GetObject();
        Fill(entries);
        return *view;
    }
    // Replaces all entries; content must be set, so Make comes first.
    void Fill(int entries) {
        for (SceneObject* entry : content->GetChildren()) Engine::Destroy(entry);
        for (int i = 0; i < entries; ++i) SceneObject::Create("entry", content).GetRect()->SetSize({1000, 500});
    }
    // The app is declared first because the canvas below is created as a member and needs it.
    Engine::App app;
    Engine::TouchDriver touch;
    SceneObject& canvas = SceneObject::Create("canvas");
    Engine::Canvas& added = canvas.Add<Engine::Canvas>();
    SceneObject* content = nullptr;
};

TEST_F(Scrolling, PullsBeyondTheEndsAskForPages) {
    // Four entries are 2000 high in a view of 800, so the list has two distinct ends.
    auto& list = Make<ExtendedScrollRect>(4);
    std::string asked;
    list.Reload.Add(&list, [&asked] { asked += "reload "; });
    list.LoadMore.Add(&list, [&asked] { asked += "more "; });
    touch.Drag({960, 600}, {0, -200});  // pulled, but too little
    app.Run(1);
    EXPECT_EQ(asked, "");
    touch.Drag({960, 900}, {0, -800});
    app.Run(1);
    EXPECT_EQ(asked, "reload ");
    // Position 0 is the lower end. The request for more is expected right after the drag, without
    // running the app.
    list.SetVerticalPosition(0);
    touch.Drag({960, 200}, {0, 800});
    EXPECT_EQ(asked, "reload more ");
}

TEST_F(Scrolling, WhoStandsAtTheEndCanFollowAListFromItsFirstEntryOn) {
    auto& list = Make<ExtendedScrollRect>(0);
    for (int entries = 1; entries <= 4; ++entries) {
        // Measured before the list grows. An empty list and a single entry of 500 in a view of 800
        // can't scroll, and must count as being at the end too.
        const bool isAtEnd = list.GetVerticalPosition() < 0.001f;
        Fill(entries);
        app.RunFrames(1);
        EXPECT_TRUE(isAtEnd) << entries;
        list.SetVerticalPosition(0);
    }
}

TEST_F(Scrolling, PagersStopAtAPage) {
    auto& pager = Make<ScrollRectSnap>(5);
    auto& scroll = *pager.Get<Engine::ScrollRect>();
    pager.ReCountChild();
    // Five pages lie 1/4 apart. A drag of -600 on a page 1000 wide turns to 0.25, -400 is too
    // short and falls back to it, 700 returns to 0, and 300 pulls at the first page in vain.
    for (const auto& [way, position] : {std::pair(-600.0f, 0.25f), {-400, 0.25f}, {700, 0}, {300, 0}}) {
        touch.Drag({960, 540}, {way, 0});
        app.Run(1);
        EXPECT_NEAR(scroll.GetHorizontalPosition(), position, 0.001f) << way;
    }
    // The pages change while the pager is still on its way to one. Counting again sends it to the
    // first, and with three pages the next one lies at 1/2.
    touch.Drag({960, 540}, {-600, 0});
    Fill(3);
    pager.ReCountChild();
    app.Run(1);
    EXPECT_NEAR(scroll.GetHorizontalPosition(), 0, 0.001f);
    touch.Drag({960, 540}, {-600, 0});
    app.Run(1);
    EXPECT_NEAR(scroll.GetHorizontalPosition(), 0.5f, 0.001f);
}

TEST_F(Scrolling, DotsFollowThePages) {
    const auto bar = Engine::Instantiate(Engine::BuildPlainTemplate<CheckpointScrollBar>(), &canvas);
    // The second call must replace the five points: 3 are expected, not 8.
    for (const int count : {5, 3}) {
        bar->CreatePoints(count);
        app.RunFrames(1);
        ASSERT_EQ(bar->GetObject().GetChildCount(), count);
    }
    // Points count from 0, so this is the last of three; the first one is dimmed.
    bar->SelectPoint(2);
    EXPECT_LT(bar->GetObject().GetChild(0)->Get<Engine::Image>()->GetAlpha(), 1);
    EXPECT_EQ(bar->GetObject().GetChild(2)->Get<Engine::Image>()->GetAlpha(), 1);
}

}  // namespace Foundation::ScrollTest
