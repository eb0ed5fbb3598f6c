/*
 * Checks where SheetLayout puts the parts of a screen that is described by a short text.
 * ENGINE_SHEET ties such a text to a component, BuildPlainTemplate builds the objects from it, and
 * PlaceOf turns the result into numbers measured from the upper left corner of the screen. The
 * first tests cover a full screen with a list of tiles and the way it reacts to changes. The last
 * one covers regions, which are registered by name and shared by several panels.
 */
#include "engine/ui/SheetLayout.h"

#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Look.h"
#include "engine/ui/Region.h"
#include "engine/ui/ScrollRect.h"

namespace Engine::SheetLayoutTest {

class Button : public Component {
public:
    void OnPointerDown(const PointerEvent&) override {}
    void Fields(FieldList& f) override { f.Beside<Image>(); }
};
ENGINE_COMPONENT(Button);

class Tile : public Component {
public:
    Ref<Image> portrait;
    Ref<Text> nameText;
    void Fields(FieldList& f) override { f("portrait", portrait)("nameText", nameText); }
};
ENGINE_COMPONENT(Tile);
// 210 and 270 are the least width and height of a tile; the tests below show it growing in both
// directions.
ENGINE_SHEET(Tile, "210x270 portrait / nameText");

class Heroes : public Component {
public:
    Ref<InputField> searchInput;
    Ref<Dropdown> sortDropdown;
    Ref<ScrollRect> list;
    Ref<Image> portrait;
    Ref<Text> heroName, loreText;
    Ref<Button> detailButton, buyButton;
    Ref<Tile> tile;
    void Fields(FieldList& f) override {
        f.Beside<Canvas>().Beside<CanvasGroup>()("searchInput", searchInput)("sortDropdown", sortDropdown);
        f("list", list)("portrait", portrait)("heroName", heroName)("loreText", loreText);
        f("detailButton", detailButton)("buyButton", buyButton).Template("tile", tile);
    }
};
ENGINE_COMPONENT(Heroes);
// A number after a colon is a width in units, except that 1 takes what the line has left. The
// brackets make a column of their own, 560 wide, which lies on a panel.
ENGINE_SHEET(Heroes,
             "searchInput:420 sortDropdown _ /"
             "list:1 [portrait:1 / #heroName / loreText / detailButton buyButton]:560");

/// On the screen, from its upper left corner.
std::string PlaceOf(const Component& component) {
    const RectTransform& rect = *component.GetObject().GetRect();
    const Rect area = rect.GetRect();
    // The upper left corner, as y grows upwards in a rect. It is subtracted from the reference
    // height below, so the result holds for screens of that height, like those used here.
    const Vec2 corner = RectToScreen(rect, {area.x, area.Max().y});
    const float height = Canvas::ReferenceSize.y;
    // Rounds to tenths. Adding 0 turns a negative zero into a plain one, which would otherwise be
    // printed as "-0".
    const auto round = [](float value) { return std::round(value * 10) / 10 + 0.0f; };
    return fmt::format("{} {} {} {}", round(corner.x), round(height - corner.y), round(area.width), round(area.height));
}

TEST(SheetLayout, PlacesAScreen) {
    App app;
    const Ref<Heroes> screen = Instantiate(BuildPlainTemplate<Heroes>());
    for (int i = 0; i < 7; ++i) Instantiate(screen->tile, &screen->list->GetContent()->GetObject());
    screen->heroName->SetText("Heron");
    EXPECT_EQ(PlaceOf(*screen->searchInput), "32 120 420 88");
    EXPECT_EQ(PlaceOf(*screen->sortDropdown), "468 120 360 88");
    // Margins are 32 at the sides and gaps 16, so the list gets 1920 - 2 × 32 - 560 - 16 = 1280.
    EXPECT_EQ(PlaceOf(*screen->list), "32 224 1280 832");
    EXPECT_EQ(PlaceOf(*screen->detailButton), "1360 944 240 88");
    EXPECT_EQ(PlaceOf(*screen->buyButton), "1616 944 240 88");
    const std::vector<Tile*> tiles = screen->FindAllBelow<Tile>();
    // Five tiles of at least 210 with gaps of 8 fit into 1280, and they share the rest: (1280 - 4
    // × 8) / 5 = 249.6. The sixth starts a new line at 224 + 270 + 8 = 502.
    EXPECT_EQ(PlaceOf(*tiles[0]), "32 224 249.6 270");
    EXPECT_EQ(PlaceOf(*tiles[4]), "1062.4 224 249.6 270");
    EXPECT_EQ(PlaceOf(*tiles[5]), "32 502 249.6 270");
    EXPECT_EQ(PlaceOf(*screen->GetObject().Find("Ground/Panel")->GetRect()), "1328 224 560 832");
    EXPECT_EQ(screen->buyButton->Get<Image>()->GetSprite(), FindLook("main"));
    EXPECT_EQ(screen->detailButton->Get<Image>()->GetSprite(), FindLook("button"));

    app.SetScreenSize(2400, 1080);  // round corners and a camera stay free
    // The content moves in by 72 on each side, so 32 becomes 104. Heights don't change.
    EXPECT_EQ(PlaceOf(*screen->searchInput), "104 120 420 88");
    EXPECT_EQ(PlaceOf(*screen->buyButton), "2024 944 240 88");
}

TEST(SheetLayout, TilesOfALineGrowWithTheirWords) {
    App app;
    const Ref<Heroes> screen = Instantiate(BuildPlainTemplate<Heroes>());
    SceneObject* const content = &screen->list->GetContent()->GetObject();
    const Ref<Tile> first = Instantiate(screen->tile, content), second = Instantiate(screen->tile, content);
    second->nameText->SetText("a\nb\nc\nd\ne\nf");
    EXPECT_GT(second->GetObject().GetRect()->GetHeight(), 270);
    // A line is as high as its highest tile, so the first grows along although its own text is
    // short.
    EXPECT_EQ(first->GetObject().GetRect()->GetHeight(), second->GetObject().GetRect()->GetHeight());
}

TEST(SheetLayout, ClosesUpAndLeavesAloneWhatCodeMoves) {
    App app;
    const Ref<Heroes> screen = Instantiate(BuildPlainTemplate<Heroes>());
    screen->detailButton->GetObject().SetActive(false);
    // The remaining button is centred in the 496 units inside the panel: 1360 + (496 - 240) / 2 =
    // 1488.
    EXPECT_EQ(PlaceOf(*screen->buyButton), "1488 944 240 88");
    RectTransform& button = *screen->buyButton->GetObject().GetRect();
    // The anchored position is an offset from the place the layout chose, so code can animate it
    // without knowing that place.
    EXPECT_EQ(button.GetAnchoredPosition(), (Vec2{0, 0}));
    button.SetAnchoredPosition({0, 50});  // on its way in
    button.SetWidth(300);
    screen->loreText->SetText("The lines above it change.");
    // The new text causes another layout, which keeps both the offset and the width set by code:
    // 1608 - 150 = 1458 and 944 - 50 = 894.
    EXPECT_EQ(PlaceOf(*screen->buyButton), "1458 894 300 88");
    screen->detailButton->GetObject().SetActive(true);
    // With its neighbour back, the button gets its place and width from the sheet again, while the
    // offset of 50 stays.
    EXPECT_EQ(PlaceOf(*screen->buyButton), "1616 894 240 88");
}

// ---- Regions ----

const Region OverBattle[] = {
    {"testcorner", Alignment::UpperRight, {440, 88}, {16, 12}, Stand::Beside, {"Ping", "Chat"}}};
const Region AroundMenus[] = {{"testaside", Alignment::LowerLeft, {400, 300}, {32, 206}}};
ENGINE_REGIONS(OverBattle, true);
ENGINE_REGIONS(AroundMenus, false);

// The panels below inherit the field and differ just in their sheets, which name the region they
// stand in.
class Corner : public Component {
public:
    Ref<Button> closeButton;
    void Fields(FieldList& f) override { f("closeButton", closeButton); }
};
class ChatPanel : public Corner {};
class PingPanel : public Corner {};
class News : public Corner {};
class Misplaced : public Corner {};
ENGINE_COMPONENT(ChatPanel);
ENGINE_COMPONENT(PingPanel);
ENGINE_COMPONENT(News);
ENGINE_COMPONENT(Misplaced);
ENGINE_SHEET(ChatPanel, "@testcorner closeButton");
ENGINE_SHEET(PingPanel, "@testcorner closeButton");
ENGINE_SHEET(News, "@testaside closeButton'News'");
ENGINE_SHEET(Misplaced, "@nowhere closeButton");

TEST(SheetLayout, PanelsStandInTheirRegionAndCloseUp) {
    App app;
    const Ref<ChatPanel> chat = Instantiate(BuildPlainTemplate<ChatPanel>());
    const Ref<PingPanel> ping = Instantiate(BuildPlainTemplate<PingPanel>());  // stands before it
    EXPECT_EQ(PlaceOf(*chat->closeButton), "1816 12 88 88");
    // Chat ends 16 from the right edge: 1920 - 16 - 88 = 1816. Ping comes first in the region's
    // order, so it stands to the left with a gap of 12, although it was created later.
    EXPECT_EQ(PlaceOf(*ping->closeButton), "1716 12 88 88");
    // A panel whose canvas is disabled gives up its place, and the other one moves into the
    // corner.
    chat->Get<Canvas>()->SetEnabled(false);
    EXPECT_EQ(PlaceOf(*ping->closeButton), "1816 12 88 88");
    chat->Get<Canvas>()->SetEnabled(true);
    Destroy(ping->Get<SheetLayout>());
    app.RunFrames(1);
    EXPECT_EQ(PlaceOf(*chat->closeButton), "1816 12 88 88");

    const Ref<News> first = Instantiate(BuildPlainTemplate<News>()), second = Instantiate(BuildPlainTemplate<News>());
    // The region starts 206 above the lower edge, so the second panel ends at 1080 - 206 = 874.
    // The first one stands above it: 786 - 12 - 88 = 686.
    EXPECT_EQ(PlaceOf(*first->closeButton), "32 686 400 88");
    EXPECT_EQ(PlaceOf(*second->closeButton), "32 786 400 88");
    // An unknown region name is reported when the template is built, not when the sheet is
    // registered.
    EXPECT_THROW(BuildPlainTemplate<Misplaced>(), std::invalid_argument);
}

}  // namespace Engine::SheetLayoutTest
