#include "engine/ui/PlainLayout.h"

#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/InputField.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/TouchDriver.h"

namespace Engine::PlainLayoutTest {

class Button : public Component {
public:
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

class Screen : public Component {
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
        f.Beside<Canvas>().Beside<CanvasGroup>()("titleText", titleText)("tabs", tabs, 4)("firstPage", firstPage);
        f("secondPage", secondPage)("list", list).Template("rowTemplate", rowTemplate)("searchInput", searchInput);
        f("sortDropdown", sortDropdown)("amount", amount)("buyButton", buyButton)("closeButton", closeButton);
    }
};
ENGINE_COMPONENT(Screen);

TEST(PlainLayout, EverythingCanBeTouched) {
    App app;
    TouchDriver touch;
    const Ref<Screen> screen = Instantiate(BuildPlainTemplate<Screen>());
    EXPECT_EQ(screen->titleText->GetText(), "Title");
    EXPECT_EQ(screen->buyButton->FindBelow<Text>()->GetText(), "Buy");
    for (int i = 0; i < 3; ++i) Instantiate(screen->rowTemplate, &screen->list->GetContent()->GetObject());
    screen->secondPage->GetObject().SetActive(false);
    const std::vector<Button*> buttons = screen->FindAllBelow<Button>();
    EXPECT_EQ(buttons.size(), 4u + 2 + 1 + 3);
    for (Button* button : buttons) {
        touch.Tap(*button);
        EXPECT_EQ(button->taps, 1) << button->GetObject().GetName();
    }
    touch.TypeInto(screen->searchInput, "sword");
    EXPECT_EQ(screen->searchInput->GetText(), "sword");
    screen->sortDropdown->AddOptions({"Price", "Name"});
    touch.Tap(screen->sortDropdown);
    touch.Tap(*screen->sortDropdown->GetRow(1));
    EXPECT_EQ(screen->sortDropdown->GetValue(), 1);
    touch.Drag(screen->amount, {960, 0});
    EXPECT_EQ(screen->amount->GetValue(), 1);
}

TEST(PlainLayout, BarsOfThingsInTheWorldFloatAboveThem) {
    App app;
    const Ref<Row> unit = Instantiate(BuildPlainTemplate<Row>(false));
    unit->GetTransform().SetPosition({10, 0, 20});
    const Vec3 name = unit->username->GetTransform().GetPosition(), level = unit->level->GetTransform().GetPosition();
    EXPECT_TRUE(unit->username->Get<Canvas>()->IsInWorld());
    EXPECT_FLOAT_EQ(name.x, 10);
    EXPECT_FLOAT_EQ(name.z, 20);
    EXPECT_GT(name.y, 1.5f);
    EXPECT_GT(level.y, name.y);
}

TEST(PlainLayout, LabelsReadLikeWords) {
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
