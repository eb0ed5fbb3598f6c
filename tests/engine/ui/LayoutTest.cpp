/*
 * Checks sizes and places that canvases, layout groups, fitters and images work out for their
 * rectangles. Most tests build a canvas with nested boxes, change one thing and read the result at
 * once without running a frame, so reading has to bring the layout up to date. CornerIn turns the
 * results into distances from the parent's upper left corner, which makes the expected numbers
 * easy to add up by hand.
 */
#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Fitter.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Text.h"

namespace Engine {

namespace {

SceneObject& MakeCanvas() {
    SceneObject& object = SceneObject::Create("canvas");
    object.Add<Canvas>();
    return object;
}

SceneObject& MakeBox(SceneObject& parent, const Vec2& size) {
    SceneObject& box = SceneObject::Create("box", &parent);
    box.GetRect()->SetSizeDelta(size);
    return box;
}

/// Distances of a rectangle's upper left corner from its parent's.
Vec2 CornerIn(const SceneObject& box) {
    const RectTransform& parent = *box.GetParent()->GetRect();
    const Vec3 place = box.GetTransform().GetLocalPosition();
    const Rect area = box.GetRect()->GetRect(), whole = parent.GetRect();
    // Rectangles are relative to their own pivots, so the local position links the two, and y is
    // turned to count downwards. A box of 400 by 200 centred in one of 400 by 300 gives 0 - 200 +
    // 200 = 0 and 150 - 0 - 100 = 50.
    return {place.x + area.x - whole.x, whole.Max().y - place.y - area.Max().y};
}

class BrokenPart : public Component, public ILayoutPart {
public:
    void SizeSelf(int) override { throw std::runtime_error("no size"); }
};

}  // namespace

TEST(Canvas, HasAtLeastTheReferenceUnitsAndIsCentred) {
    App app;
    SceneObject& canvas = MakeCanvas();
    SceneObject& box = MakeBox(canvas, {100, 100});
    // Ties the box to the lower right corner, so its position shows where that corner of the
    // canvas lies.
    box.GetRect()->SetAnchors({1, 0}, {1, 0});
    struct Case {
        int width, height;
        Vec2 units;
    };
    // The scale is the smaller of the two ratios to 1920 by 1080. For 1024 by 768 that is 1024 /
    // 1920 = 0.533, which leaves 768 / 0.533 = 1440 units of height.
    for (const Case& each : {Case{1920, 1080, {1920, 1080}}, Case{2400, 1080, {2400, 1080}},
                             Case{1024, 768, {1920, 1440}}, Case{960, 540, {1920, 1080}}}) {
        app.SetScreenSize(each.width, each.height);
        EXPECT_EQ(canvas.GetRect()->GetSize(), each.units);
        const Vec3 corner = box.GetTransform().GetPosition();
        // The canvas is ten world units high at each screen size, and its width follows from the
        // shape of the screen.
        EXPECT_NEAR(corner.y, -5, 1e-4f);
        EXPECT_NEAR(corner.x, 5.0f * each.units.x / each.units.y, 1e-4f);
        const Vec2 pixel = RectToScreen(*box.GetRect(), {0, 0});
        EXPECT_NEAR(pixel.x, static_cast<float>(each.width), 0.01f);
        EXPECT_NEAR(pixel.y, 0, 0.01f);
        const Vec2 back = ScreenToRect(*box.GetRect(), pixel + Vec2{0, 10}).value();
        // Ten pixels up on the screen come back as that many canvas units: at 960 by 540 a pixel
        // is two units, so the answer is 20.
        EXPECT_NEAR(back.y, 10 * Canvas::GetUnitsPerPixel(), 0.01f);
    }
}

TEST(Layout, ARowIsRightInTheNextLine) {
    App app;
    SceneObject& row = MakeBox(MakeCanvas(), {500, 100});
    auto& layout = row.Add<HorizontalLayout>();
    layout.SetPadding({.left = 10, .right = 20, .top = 5, .bottom = 0});
    layout.SetSpacing(8);
    row.Add<ContentFitter>().SetFitsWidth(true);
    SceneObject& a = MakeBox(row, {100, 40});
    SceneObject& b = MakeBox(row, {60, 50});
    SceneObject& c = MakeBox(row, {30, 10});
    // The height is the upper padding of 5 plus the tallest box of 50.
    EXPECT_EQ(row.GetRect()->GetSize(), (Vec2{10 + 100 + 8 + 60 + 8 + 30 + 20, 55}));
    EXPECT_EQ(CornerIn(c), (Vec2{186, 5}));

    b.SetActive(false);
    // The inactive box goes together with its gap: 236 - 60 - 8 = 168.
    EXPECT_EQ(row.GetRect()->GetWidth(), 168);
    EXPECT_EQ(CornerIn(c), (Vec2{118, 5}));
    Destroy(&a);
    // Only the third box still counts, 10 + 30 + 20 = 60, although the destroyed one exists until
    // the next frame.
    EXPECT_EQ(row.GetRect()->GetWidth(), 60);  // before it is gone
    app.RunFrames(1);
    b.SetActive(true);
    b.SetLastSibling();
    // Now last in the row, behind the padding and the box of 30: 10 + 30 + 8 = 48.
    EXPECT_EQ(CornerIn(b), (Vec2{48, 5}));

    // Once switched off, the layout leaves the boxes where they are and no longer overrides what
    // is set by hand.
    layout.SetEnabled(false);
    c.GetRect()->SetAnchoredPosition({300, -50});
    c.GetRect()->SetWidth(70);
    EXPECT_EQ(CornerIn(b), (Vec2{48, 5}));
    EXPECT_EQ(c.GetRect()->GetAnchoredPosition(), (Vec2{300, -50}));
}

TEST(Layout, AGridFillsRowsAndFollowsItsParent) {
    App app;
    SceneObject& panel = MakeBox(MakeCanvas(), {340, 400});
    SceneObject& list = MakeBox(panel, {0, 0});
    list.GetRect()->Stretch();
    auto& grid = list.Add<GridLayout>();
    grid.SetCellSize({100, 50});
    grid.SetSpacing({10, 20});
    std::vector<SceneObject*> cells;
    for (int i = 0; i < 5; ++i) cells.push_back(&MakeBox(list, {1, 1}));
    // Three cells need 3 * 100 + 2 * 10 = 320 of the 340 units. The fifth is then second in the
    // second row, at 100 + 10 and 50 + 20.
    EXPECT_EQ(CornerIn(*cells[4]), (Vec2{110, 70}));
    EXPECT_EQ(cells[4]->GetRect()->GetSize(), (Vec2{100, 50}));
    panel.GetRect()->SetWidth(230);  // two in a row
    EXPECT_EQ(CornerIn(*cells[4]), (Vec2{0, 140}));
    grid.SetAlignment(Alignment::LowerRight);
    // The cells take up 210 by 190 of 230 by 400, so the whole block moves by 20 to the right and
    // 210 down, from (0, 140) to (20, 350).
    EXPECT_EQ(CornerIn(*cells[4]), (Vec2{20, 350}));
}

TEST(Layout, HeightsFollowTextsAtTheirWidth) {
    App app;
    SceneObject& column = MakeBox(MakeCanvas(), {400, 10});
    auto& layout = column.Add<VerticalLayout>();
    // Children get the column's full width but not its height; their heights come from what they
    // ask for, which for the text depends on that width.
    layout.SetFillsRoom(true, false);
    layout.SetFitsChildren(false, true);
    column.Add<ContentFitter>();
    auto& text = MakeBox(column, {0, 0}).Add<Text>();
    MakeBox(MakeBox(column, {0, 0}), {10, 10});  // nothing in it has a wish
    text.SetText("one two three four five six seven eight nine ten");
    // At a width of 400 the text breaks into two lines, and the empty box adds nothing, so half
    // the height is one line.
    const float line = column.GetRect()->GetHeight() / 2;
    EXPECT_GT(line, text.GetFontSize());
    column.GetRect()->SetWidth(2000);
    EXPECT_FLOAT_EQ(column.GetRect()->GetHeight(), line);
    column.GetRect()->SetWidth(1);  // letter by letter
    // The ten words have 39 letters, and the spaces between them get no line of their own.
    EXPECT_FLOAT_EQ(column.GetRect()->GetHeight(), line * 39);
}

TEST(Layout, PlacesWhatIsNewWhileOnlyTheHeightAboveChanges) {
    App app;
    SceneObject& outer = MakeBox(MakeCanvas(), {500, 300});
    SceneObject& frame = MakeBox(outer, {0, 0});
    frame.GetRect()->Stretch();
    SceneObject& row = MakeBox(frame, {400, 100});
    row.Add<HorizontalLayout>();
    MakeBox(row, {100, 50});
    // Brings everything up to date first, so that the new box and the changed height are all that
    // is left to work out.
    RectTransform::Settle();
    SceneObject& added = MakeBox(row, {100, 50});
    outer.GetRect()->SetHeight(200);
    // The row has a fixed size and doesn't change with the height above it, but its new child must
    // be placed all the same.
    EXPECT_EQ(CornerIn(added), (Vec2{100, 0}));
}

TEST(Layout, AspectFitterFitsOrCovers) {
    App app;
    SceneObject& frame = MakeBox(MakeCanvas(), {400, 300});
    SceneObject& photo = MakeBox(frame, {0, 0});
    auto& fitter = photo.Add<AspectFitter>();
    fitter.SetRatio(2);
    // The full width of 400 asks for a height of 400 / 2 = 200, which leaves 50 above and below.
    EXPECT_EQ(photo.GetRect()->GetSize(), (Vec2{400, 200}));
    EXPECT_EQ(CornerIn(photo), (Vec2{0, 50}));
    fitter.SetMode(AspectMode::CoverParent);
    // Covering needs the full height of 300 and so a width of 600, which sticks out by 100 on each
    // side.
    EXPECT_EQ(photo.GetRect()->GetSize(), (Vec2{600, 300}));
    EXPECT_EQ(CornerIn(photo), (Vec2{-100, 0}));
}

TEST(Image, SceneryFillsScreensOfAnyShape) {
    App app;
    auto& image = MakeBox(MakeCanvas(), {400, 100}).Add<Image>();
    auto sprite = std::make_shared<Sprite>();
    sprite->area = {0, 0, 200, 100};
    image.SetSprite(sprite);
    EXPECT_EQ(image.GetSeenPart(), (Rect{0, 0, 1, 1}));
    image.SetCovers(true);
    // The picture is twice as wide as high and the box four times, so only the middle half of its
    // height is seen. In the square box below it is the middle half of its width.
    EXPECT_EQ(image.GetSeenPart(), (Rect{0, 0.25f, 1, 0.5f}));
    image.GetObject().GetRect()->SetSizeDelta({100, 100});
    EXPECT_EQ(image.GetSeenPart(), (Rect{0.25f, 0, 0.5f, 1}));
    EXPECT_EQ(image.GetDrawnArea().Size(), (Vec2{100, 100}));
}

TEST(Image, FillAmountStaysWithinItsRange) {
    App app;
    auto& image = MakeBox(MakeCanvas(), {10, 10}).Add<Image>();
    constexpr float Infinity = std::numeric_limits<float>::infinity();
    // Numbers beyond the range go to its nearer end, but infinity and what is not a number count
    // as empty. The latter needs a check of its own, as comparisons with it are false and it would
    // slip through a plain clamp.
    const std::pair<float, float> cases[] = {{0.25f, 0.25f}, {-1, 0}, {7, 1}, {std::nanf(""), 0}, {Infinity, 0}};
    for (const auto& [set, shown] : cases) {
        image.SetFillAmount(set);
        EXPECT_EQ(image.GetFillAmount(), shown) << set;
    }
}

TEST(Copies, KeepAWidgetsValuesAndItsRectangle) {
    App app;
    SceneObject& source = SceneObject::CreateTemplate("badge");  // no canvas: the widget brings its rectangle
    // Set before the text is added, so the place has to survive when the widget brings its
    // rectangle, and then the copying.
    source.GetTransform().SetLocalPosition({1, 2, 3});
    auto& text = source.Add<Text>();
    text.SetText("<b>7</b>");
    text.SetColor({1, 0, 0, 0.5f});
    text.SetMargins({.left = 3, .right = 0, .top = 0, .bottom = 0});
    const Ref<Text> copy = Instantiate(Ref<Text>(&text));
    EXPECT_EQ(copy->GetText(), "<b>7</b>");
    EXPECT_EQ(copy->GetColor(), (Color{1, 0, 0, 0.5f}));
    EXPECT_EQ(copy->GetMargins(), text.GetMargins());
    EXPECT_EQ(copy->GetTransform().GetPosition(), (Vec3{1, 2, 3}));
    EXPECT_EQ(copy->GetObject().GetComponents().size(), 2u);
}

TEST(Layout, APartThatFailsFailsAlone) {
    App app;
    SceneObject& canvas = MakeCanvas();
    // Its size can't be worked out and throws, in the same canvas as a row that must still be laid
    // out.
    MakeBox(canvas, {100, 100}).Add<BrokenPart>();
    SceneObject& row = MakeBox(canvas, {500, 100});
    row.Add<HorizontalLayout>();
    const Log::Capture log;
    // Each round adds a box and reads its place at once, so the layout has to work again after it
    // has met the failing part.
    for (int i = 0; i < 2; ++i) EXPECT_EQ(CornerIn(MakeBox(row, {100, 100})).x, static_cast<float>(i) * 100);
    EXPECT_FALSE(log.Lines().empty());
}

}  // namespace Engine
