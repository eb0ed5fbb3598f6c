/*
 * Checks that components which merely declare their fields get working screen objects from
 * BuildPlainTemplate. The classes list their references in Fields, a template is built from that
 * list, and Instantiate makes a live copy whose references are filled in. The tests then tap, type
 * and drag through a TouchDriver, or read back sprites, letters and positions. Tests that
 * instantiate something create an App first and keep it in scope until they end.
 */
#include "engine/ui/PlainLayout.h"

#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/InputField.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Look.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/TouchDriver.h"
#include "engine/ui/Unseen.h"

namespace Engine::PlainLayoutTest {

class Button : public Component {
public:
    // Counted on release and not on press, so a value of 1 means that one whole tap arrived.
    int taps = 0;
    void OnPointerDown(const PointerEvent&) override {}
    void OnPointerUp(const PointerEvent&) override { ++taps; }
    void Fields(FieldList& f) override { f.Beside<Image>(); }
};
ENGINE_COMPONENT(Button);

class Row : public Component {
public:
    Ref<Text> username, level;
    Ref<Image> avatarIcon;
    Ref<Button> inviteButton;
    void Fields(FieldList& f) override {
        f("username", username)("level", level)("avatarIcon", avatarIcon)("inviteButton", inviteButton);
    }
};
ENGINE_COMPONENT(Row);

class Page : public Component {
public:
    Ref<Text> description;
    Ref<Button> claimButton;
    void Fields(FieldList& f) override {
        f.Beside<Canvas>().Beside<CanvasGroup>()("description", description)("claimButton", claimButton);
    }
};
ENGINE_COMPONENT(Page);

class PlainScreen : public Component {
public:
    Ref<Text> titleText;
    std::vector<Ref<Button>> tabs;
    Ref<Page> firstPage, secondPage;
    Ref<ScrollRect> list;
    Ref<Row> rowTemplate;
    Ref<InputField> searchInput;
    Ref<Dropdown> sortDropdown;
    Ref<Slider> amount;
    Ref<Button> buyButton, closeButton;
    void Fields(FieldList& f) override {
        // The 4 asks for four tabs, because a vector field has no size of its own to go by; the
        // button count in the test below relies on it.
        f.Beside<Canvas>().Beside<CanvasGroup>()("titleText", titleText)("tabs", tabs, 4)("firstPage", firstPage);
        f("secondPage", secondPage)("list", list).Template("rowTemplate", rowTemplate)("searchInput", searchInput);
        f("sortDropdown", sortDropdown)("amount", amount)("buyButton", buyButton)("closeButton", closeButton);
    }
};
ENGINE_COMPONENT(PlainScreen);

TEST(PlainLayout, EverythingCanBeTouched) {
    App app;
    TouchDriver touch;
    const Ref<PlainScreen> screen = Instantiate(BuildPlainTemplate<PlainScreen>());
    EXPECT_EQ(screen->titleText->GetText(), "Title");
    EXPECT_EQ(screen->buyButton->FindBelow<Text>()->GetText(), "Buy");
    // Three copies go into the content of the list. The template itself adds nothing to the count
    // below, so its own inviteButton must stay out of the search.
    for (int i = 0; i < 3; ++i) Instantiate(screen->rowTemplate, &screen->list->GetContent()->GetObject());
    // The second page has a claimButton too. Switching the page off leaves just the one of the
    // first page to be found and tapped.
    screen->secondPage->GetObject().SetActive(false);
    const std::vector<Button*> buttons = screen->FindAllBelow<Button>();
    // 4 tabs, then buyButton and closeButton, then the claimButton of the first page, then one
    // inviteButton for each of the 3 rows: 10 in all.
    EXPECT_EQ(buttons.size(), 4u + 2 + 1 + 3);
    for (Button* button : buttons) {
        touch.Tap(*button);
        EXPECT_EQ(button->taps, 1) << button->GetObject().GetName();
    }
    touch.TypeInto(screen->searchInput, "sword");
    EXPECT_EQ(screen->searchInput->GetText(), "sword");
    screen->sortDropdown->AddOptions({"Price", "Name"});
    // The rows can be tapped once the dropdown is open, so this tap has to come before the one on
    // GetRow. Rows count from 0, which makes row 1 "Name".
    touch.Tap(screen->sortDropdown);
    touch.Tap(*screen->sortDropdown->GetRow(1));
    EXPECT_EQ(screen->sortDropdown->GetValue(), 1);
    // The drag goes far to the right, so the slider ends at the top of its range, which is 1 here.
    touch.Drag(screen->amount, {960, 0});
    EXPECT_EQ(screen->amount->GetValue(), 1);
}

class Names : public Component {
public:
    Ref<Button> claimAllButton, slideNextButton, deleteAllButton, contextButton, shopButton, infoButton, buyButton;
    Ref<Image> expBar, skillCooldown, heroIcon, picture;
    Ref<Text> titleText, senderText, dateText, noteText, emptyText;
    Ref<SceneObject> selectedObject, loading, newsBadge, unknownObject, rewardParent;
    SpriteRef readMailIcon;
    void Fields(FieldList& f) override {
        f.Beside<Canvas>().Beside<CanvasGroup>()("claimAllButton", claimAllButton)("slideNextButton", slideNextButton);
        f("deleteAllButton", deleteAllButton)("contextButton", contextButton)("shopButton", shopButton);
        f("infoButton", infoButton)("buyButton", buyButton)("expBar", expBar)("skillCooldown", skillCooldown);
        f("heroIcon", heroIcon)("picture", picture)("titleText", titleText)("senderText", senderText);
        f("dateText", dateText)("noteText", noteText)("emptyText", emptyText)("selectedObject", selectedObject);
        f("loading", loading)("newsBadge", newsBadge)("unknownObject", unknownObject)("rewardParent", rewardParent);
        f.Optional("readMailIcon", readMailIcon);
    }
};
ENGINE_COMPONENT(Names);
// A slash ends a line of the sheet, and the quoted word after infoButton replaces the label made
// from its name. The fields shopButton and unknownObject are left out on purpose, as the test
// below checks what becomes of them.
ENGINE_SHEET(Names,
             "titleText / senderText dateText / noteText / expBar / skillCooldown heroIcon picture rewardParent /"
             "claimAllButton slideNextButton contextButton infoButton'About' buyButton deleteAllButton");

// Sums up a button as "sprite: label icon", with "-" for a label or icon that isn't there. The
// button needs an Image with a sprite, and so does an "Icon" child if there is one, since neither
// is checked for null.
std::string FaceOf(const Button& button) {
    const auto* label = button.FindBelow<Text>(true);
    const SceneObject* icon = button.GetObject().Find("Icon");
    return fmt::format("{}: {} {}", button.Get<Image>()->GetSprite()->name, label ? label->GetText() : "-",
                       icon ? icon->Get<Image>()->GetSprite()->name : "-");
}
// Gives size, weight, alignment and colour in one string. Just the first three colour bytes are
// printed, so a difference in alpha goes unnoticed.
std::string LettersOf(const Text& text) {
    const std::array bytes = text.GetColor().ToBytes();
    return fmt::format("{} {} {} {:02X}{:02X}{:02X}", text.GetFontSize(), text.IsBold() ? "bold" : "plain",
                       NameOf(text.GetAlignment()), bytes[0], bytes[1], bytes[2]);
}

TEST(PlainLayout, NamesBringLooks) {
    App app;
    const Ref<Names> names = Instantiate(BuildPlainTemplate<Names>());
    EXPECT_EQ(FaceOf(*names->claimAllButton), "button: Claim all -");
    EXPECT_EQ(FaceOf(*names->slideNextButton), "button: - next");
    EXPECT_EQ(FaceOf(*names->contextButton), "button: Context -");
    EXPECT_EQ(FaceOf(*names->infoButton), "button: About info");
    EXPECT_EQ(FaceOf(*names->buyButton), "main: Buy -");
    EXPECT_EQ(FaceOf(*names->deleteAllButton), "danger: Delete all -");
    EXPECT_EQ(LettersOf(*names->titleText), "50 bold MiddleLeft F4F0FC");
    EXPECT_EQ(LettersOf(*names->senderText), "27 plain MiddleLeft B4B7C5");
    // Same letters as senderText, but aligned to the right, as it is the second text on its line.
    EXPECT_EQ(LettersOf(*names->dateText), "27 plain MiddleRight B4B7C5");
    EXPECT_EQ(LettersOf(*names->noteText), "32 plain MiddleLeft F4F0FC");
    EXPECT_EQ(names->noteText->GetText(), "");
    EXPECT_EQ(names->expBar->GetSprite(), FindLook("bar"));
    EXPECT_EQ(names->skillCooldown->GetFillMethod(), FillMethod::Radial);
    EXPECT_FALSE(names->heroIcon->GetSprite()) << "code knows which hero it is";
    EXPECT_EQ(names->picture->GetDrawnArea().Size(), (Vec2{0, 0}));  // until code shows one
    // An optional sprite field is filled from its name as well: readMailIcon finds the icon
    // "read".
    EXPECT_EQ(names->readMailIcon, FindIcon("read"));

    // Signs are hidden until code shows them; what the sheet doesn't name is never seen.
    EXPECT_FALSE(names->selectedObject->IsSelfActive());
    EXPECT_EQ(names->selectedObject->Get<Image>()->GetSprite(), FindLook("chosen"));
    EXPECT_EQ(names->loading->Get<Image>()->GetSprite(), FindIcon("loading"));
    EXPECT_EQ(names->newsBadge->GetRect()->GetSize(), (Vec2{28, 28}));
    TouchDriver touch;
    // The button exists, so the reference is valid, but the sheet doesn't name it and a tap on it
    // throws.
    EXPECT_THROW(touch.Tap(names->shopButton), Untouchable);
    EXPECT_TRUE(names->unknownObject->Get<Unseen>());
}

TEST(PlainLayout, BarsOfThingsInTheWorldFloatAboveThem) {
    App app;
    // Row asks for no Canvas beside it. Built with false, its texts get canvases that stand in the
    // world instead of on the screen.
    const Ref<Row> unit = Instantiate(BuildPlainTemplate<Row>(false));
    unit->GetTransform().SetPosition({10, 0, 20});
    // Read after the unit has moved, so the positions show that the texts went along with it.
    const Vec3 name = unit->username->GetTransform().GetPosition(), level = unit->level->GetTransform().GetPosition();
    EXPECT_TRUE(unit->username->Get<Canvas>()->IsInWorld());
    EXPECT_FLOAT_EQ(name.x, 10);
    EXPECT_FLOAT_EQ(name.z, 20);
    EXPECT_GT(name.y, 1.5f);
    // The level is declared after the username and floats higher, so the two don't overlap.
    EXPECT_GT(level.y, name.y);
}

TEST(PlainLayout, LabelsReadLikeWords) {
    // A trailing Text, Label or Button is dropped unless it is the whole name, a run of capitals
    // such as HP stays together, and a number becomes a word of its own. An empty name gives an
    // empty label.
    const std::pair<const char*, const char*> cases[] = {
        {"buyButton", "Buy"},
        {"usernameText", "Username"},
        {"tabs0", "Tabs 0"},
        {"maxHPBonus", "Max HP bonus"},
        {"noRewardLabel", "No reward"},
        {"button", "Button"},
        {"", ""},
    };
    for (const auto& [field, label] : cases) EXPECT_EQ(LabelOf(field), label);
}

}  // namespace Engine::PlainLayoutTest
