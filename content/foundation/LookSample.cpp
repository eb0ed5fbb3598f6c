// Screens as players see them, made of nothing but fields and sheets: heroes, letters, settings, popups.
#include "content/Drawing.h"
#include "content/Portrait.h"
#include "engine/core/Format.h"
#include "engine/render/Sample.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/InputField.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/TouchDriver.h"
#include "foundation/Button.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "foundation/Popup.h"
#include "foundation/ToggleButton.h"

namespace Content::Look {

using namespace Foundation;
using Engine::Component;
using Engine::FieldList;
using Engine::Image;
using Engine::Instantiate;
using Engine::Ref;
using Engine::SceneObject;
using Engine::SpriteRef;
using Engine::Text;

namespace {

// The picture is moved into shared ownership, so the sprite keeps it alive for as long as anyone
// holds the sprite. The size is read from `shared`, since `picture` has been moved from by then.
SpriteRef MakeSprite(Engine::Picture picture) {
    const auto shared = std::make_shared<Engine::Picture>(std::move(picture));
    const Engine::Rect area{0, 0, static_cast<float>(shared->width), static_cast<float>(shared->height)};
    return std::make_shared<Engine::Sprite>(Engine::Sprite{"", shared, area});
}
SpriteRef HeroSprite(int number) { return MakeSprite(DrawHero(number)); }
/// As among prizes.
SpriteRef FramedHeroSprite(int number) {
    return MakeSprite(Cover(Draw({{Shape::Box, {0.16f, 0.19f, 0.28f, 1}}}, 160, 160), DrawHero(number)));
}
SpriteRef CoinSprite() { return MakeSprite(Draw({{Shape::Disc, {0.85f, 0.66f, 0.2f, 1}, "O"}}, 96, 96)); }

}  // namespace

// ---- Above all menus ----

class Balance : public Component {
public:
    // The names given here are the ones the sheet below uses, so a renamed string has to change in
    // both.
    void Fields(FieldList& f) override { f("coinIcon", coinIcon)("amountText", amountText); }
    Ref<Image> coinIcon;
    Ref<Text> amountText;
};
ENGINE_COMPONENT(Balance);
ENGINE_SHEET(Balance, "0x72 coinIcon:44 amountText");

class Header : public Component {
public:
    void Fields(FieldList& f) override {
        f("backButton", backButton)("titleText", titleText)("gold", gold)("gems", gems)("mailButton", mailButton);
        f("settingsButton", settingsButton);
    }
    // ShowScreen calls this before each menu it opens, if there is a header. An empty title hides
    // the back button as well, and the amounts are fixed samples.
    void Show(const std::string& title) {
        titleText->SetText(title);
        backButton->GetObject().SetActive(!title.empty());
        gold->coinIcon->SetSprite(CoinSprite());
        gold->amountText->SetText("12,450");
        gems->coinIcon->SetSprite(MakeSprite(Draw({{Shape::Diamond, {0.85f, 0.45f, 0.15f, 1}, "C"}}, 96, 96)));
        gems->amountText->SetText("380");
    }
    Ref<Button> backButton, mailButton, settingsButton;
    Ref<Text> titleText;
    Ref<Balance> gold, gems;
};
ENGINE_COMPONENT(Header);
ENGINE_SHEET(Header, "@header backButton titleText _ gold gems mailButton'' settingsButton");

// ---- Heroes ----

class HeroTile : public Component {
public:
    void Fields(FieldList& f) override {
        f("portrait", portrait)("nameText", nameText)("priceText", priceText)("selected", selected);
    }
    Ref<Image> portrait;
    Ref<Text> nameText, priceText;
    Ref<SceneObject> selected;
};
ENGINE_COMPONENT(HeroTile);
ENGINE_SHEET(HeroTile, "210x270 portrait / nameText / priceText");

class Heroes : public MenuController {
public:
    void Fields(FieldList& f) override {
        // Names the base's part first; an override without this call would drop whatever the base
        // names.
        MenuController::Fields(f);
        f("searchInput", searchInput)("sortDropdown", sortDropdown)("list", list)("portrait", portrait);
        f("heroName", heroName)("loreText", loreText)("detailButton", detailButton)("buyButton", buyButton);
        // A template is copied for each hero by OnAwake, and is not itself one of the tiles in the
        // list.
        f.Template("tile", tile);
    }

protected:
    void OnAwake() override {
        constexpr const char* Names[] = {"Banyan",   "Heron",   "Lark",    "Orchid",   "Petrel", "Basalt",
                                         "Willow",   "Otter",   "Swift",   "Mangrove", "Ember",  "Cedar",
                                         "Tortoise", "Kestrel", "Boulder", "Cliff",    "Egret"};
        constexpr const char* Prices[] = {"4,800", "9,600", "Owned"};
        constexpr int Tiers[] = {3, 5, 2, 4, 1};
        sortDropdown->AddOptions({"Newest", "By name", "By price"});
        // One running number picks the price, tier, face and mark of a hero. Prices repeat after
        // three and tiers after five: Ember, number 10, gets Prices[1], 9,600, and Tiers[0], 3.
        int number = 0;
        for (const char* name : Names) {
            const auto made = Instantiate(tile, &list->GetContent()->GetObject());
            made->nameText->SetText(name);
            made->priceText->SetText(Prices[number % 3]);
            Engine::ShowTier(*made->Get<Image>(), Tiers[number % 5]);
            made->portrait->SetSprite(HeroSprite(FaceOf(number)));
            made->selected->SetActive(number == 1);
            ++number;
        }
        // The side has to agree with the tile marked above: place 1 is Heron, and FaceOf(1) is 3,
        // the face drawn here at 240 by 300.
        heroName->SetText("Heron");
        loreText->SetText("Strikes from the shade of the banyan, and is gone before the leaves have settled.");
        portrait->SetSprite(MakeSprite(DrawHero(3, 240, 300)));
    }

private:
    // Skips face 2: places 0, 1 and 2 get faces 1, 3 and 4, and the last of the seventeen, place
    // 16, gets 18.
    static int FaceOf(int place) { return place == 0 ? 1 : place + 2; }

    Ref<Engine::InputField> searchInput;
    Ref<Engine::Dropdown> sortDropdown;
    Ref<ExtendedScrollRect> list;
    Ref<Image> portrait;
    Ref<Text> heroName, loreText;
    Ref<Button> detailButton, buyButton;
    Ref<HeroTile> tile;
};
FOUNDATION_MENU("lookheroes", Heroes);
ENGINE_SHEET(Heroes,
             "searchInput:420 sortDropdown _ /"
             "list:1 [portrait:1 / #heroName / loreText / detailButton buyButton]:560");

// ---- Letters ----

class Letter : public Component {
public:
    void Fields(FieldList& f) override {
        f("mailIconImage", mailIconImage)("mailNameText", mailNameText)("mailSenderText", mailSenderText);
        f("mailReceivedDate", mailReceivedDate)("selected", selected)("unclaimed", unclaimed);
        // May be left unbound, unlike the fields above; OnAwake of Letters passes it on as it is.
        f.Optional("readMailIcon", readMailIcon);
    }
    // Pressing a row starts nothing: the marks are set once by Letters and stay.
    void OnPointerDown(const Engine::PointerEvent&) override {}

    Ref<Image> mailIconImage;
    Ref<Text> mailNameText, mailSenderText, mailReceivedDate;
    Ref<SceneObject> selected, unclaimed;
    SpriteRef readMailIcon;
};
ENGINE_COMPONENT(Letter);
ENGINE_SHEET(Letter, "mailIconImage (mailNameText / mailSenderText) mailReceivedDate");

class Prize : public Component {
public:
    void Fields(FieldList& f) override { f("itemIcon", itemIcon)("quantity", quantity)("name", name); }
    void Show(SpriteRef icon, const char* count, const char* what) {
        itemIcon->SetSprite(std::move(icon));
        quantity->SetText(count);
        name->SetText(what);
    }
    Ref<Image> itemIcon;
    Ref<Text> quantity, name;
};
ENGINE_COMPONENT(Prize);
ENGINE_SHEET(Prize, "170x200 itemIcon / quantity / name");

// CompletePlainly fills the tabs, OnAwake the letters and prizes, and OnShow picks the tab friend,
// so that name has to stay among the tabs. The open letter at the side is written by hand and has
// to match the row that is marked.
class Letters : public MenuController, public Engine::IPlainTemplate {
public:
    void Fields(FieldList& f) override {
        MenuController::Fields(f);
        f("tabs", tabs)("claimAllButton", claimAllButton)("deleteAllButton", deleteAllButton)("list", list);
        f("titleText", titleText)("senderText", senderText)("dateText", dateText)("contentText", contentText);
        f("attachmentLine", attachmentLine)("attachments", attachments)("claimButton", claimButton);
        f("noLetterText", noLetterText).Template("row", row).Template("prize", prize);
    }
    void CompletePlainly() override { tabs->AddPlainTabs({"friend", "system", "update"}); }

protected:
    void OnAwake() override {
        // Row 0 and row 1 have words of their own, and the other seven share theirs. Row 1 is the
        // open one: it alone gets the other icon, the mark and the sign for an unclaimed prize.
        for (int i = 0; i < 9; ++i) {
            const auto letter = Instantiate(row, &list->GetContent()->GetObject());
            letter->mailNameText->SetText(i == 0 ? "Letter 1" : i == 1 ? "A gift for you" : "Shall we play tonight?");
            letter->mailSenderText->SetText(i == 0 ? "From: Lakshmana" : i == 1 ? "From: Rama" : "From: Sita");
            letter->mailReceivedDate->SetText("15/05/2024 10:00:00");
            if (i == 1) letter->mailIconImage->SetSprite(letter->readMailIcon);
            letter->selected->SetActive(i == 1);
            letter->unclaimed->SetActive(i == 1);
        }
        titleText->SetText("A gift for you");
        senderText->SetText("From Rama");
        dateText->SetText("15/05/2024 10:00:00");
        contentText->SetText("Take these.");
        SceneObject* parent = &attachments->GetObject();
        Instantiate(prize, parent)->Show(CoinSprite(), "100", "ORI");
        Instantiate(prize, parent)->Show(FramedHeroSprite(5), "1", "Orchid");
        Instantiate(prize, parent)->Show(CoinSprite(), "100", "ORI");
    }
    void OnShow(const std::string&, const ScreenData&) override { tabs->SetTab("friend"); }

private:
    Ref<TabGroup> tabs;
    Ref<Button> claimAllButton, deleteAllButton, claimButton;
    Ref<ExtendedScrollRect> list;
    Ref<Text> titleText, senderText, dateText, contentText, noLetterText;
    Ref<Image> attachmentLine;
    Ref<Engine::HorizontalLayout> attachments;
    Ref<Letter> row;
    Ref<Prize> prize;
};
FOUNDATION_MENU("lookletters", Letters);
// The compiler joins these pieces with nothing between them, so a space that parts two names must
// be typed inside the quotes. Here each break falls after a slash.
ENGINE_SHEET(Letters,
             "tabs _ claimAllButton deleteAllButton /"
             "list:5 [(titleText / senderText dateText / contentText / _ / attachmentLine / attachments /"
             "         _ claimButton)+noLetterText]:4");

// ---- Settings ----

class Settings : public MenuController {
public:
    void Fields(FieldList& f) override {
        MenuController::Fields(f);
        f("musicSlider", musicSlider)("effectsSlider", effectsSlider)("voiceToggle", voiceToggle);
        f("vibrationToggle", vibrationToggle)("picturesDropdown", picturesDropdown)("nameInput", nameInput);
        f("logoutButton", logoutButton)("supportButton", supportButton)("saveButton", saveButton);
    }

    // Public because ShowLook reaches in to open the dropdown, press one button and disable
    // another.
    Ref<Engine::Slider> musicSlider, effectsSlider;
    Ref<ToggleButton> voiceToggle, vibrationToggle;
    Ref<Engine::Dropdown> picturesDropdown;
    Ref<Engine::InputField> nameInput;
    Ref<Button> logoutButton, supportButton, saveButton;

protected:
    // The vibration toggle is not set, so the screen shows one switch turned on here beside one
    // left as it was built.
    void OnAwake() override {
        musicSlider->SetValue(0.7f);
        effectsSlider->SetValue(0.4f);
        voiceToggle->SetValue(true);
        picturesDropdown->AddOptions({"High", "Middle", "Low"});
    }
};
FOUNDATION_MENU("looksettings", Settings);
ENGINE_SHEET(Settings,
             "[#'Sound' / 'Music' musicSlider:2 / 'Effects' effectsSlider:2 / 'Voice chat' _ voiceToggle / _] "
             "[#'Game' / 'Vibration' _ vibrationToggle / 'Pictures' _ picturesDropdown / 'Name' nameInput:2 / _] /"
             "logoutButton _ supportButton saveButton");

// ---- Popups ----

class Reward : public Popup<int> {
public:
    void Fields(FieldList& f) override {
        // Inside the class, Popup means Popup<int>. Leaving the call out would drop whatever
        // fields the base names.
        Popup::Fields(f);
        f("noticeText", noticeText)("descriptionText", descriptionText)("itemsParent", itemsParent);
        f("okButton", okButton).Template("prize", prize);
    }

protected:
    void OnShow(const ScreenData&) override {
        noticeText->SetText("Congratulations!");
        descriptionText->SetText("You have received");
        // Prize is the same class that Letters uses, so a change to its sheet or to Show is seen
        // in both places.
        Instantiate(prize, &itemsParent->GetObject())->Show(CoinSprite(), "200", "ORI");
        Instantiate(prize, &itemsParent->GetObject())->Show(FramedHeroSprite(5), "1", "Orchid");
        // Finish ends the popup with 1 as its int result. ShowLook does not press this button, but
        // leaves by Back.
        okButton->ButtonUp.Add(this, [this] { Finish(1); });
    }

private:
    Ref<Text> noticeText, descriptionText;
    Ref<Engine::HorizontalLayout> itemsParent;
    Ref<Button> okButton;
    Ref<Prize> prize;
};
FOUNDATION_POPUP("lookreward", Reward);
ENGINE_SHEET(Reward, "#noticeText / descriptionText / itemsParent / okButton");

// Filled with fixed texts for its picture, and closed from outside by MenuManager::Back in
// ShowLook. Count and price are separate texts, so whoever changes the 3 has to change the 450 by
// hand.
class Purchase : public Popup<int> {
public:
    void Fields(FieldList& f) override {
        Popup::Fields(f);
        f("titleText", titleText)("closeButton", closeButton)("itemIcon", itemIcon)("descriptionText", descriptionText);
        f("substractButton", substractButton)("quantityInput", quantityInput)("addButton", addButton);
        f("priceText", priceText)("buyButton", buyButton);
    }

protected:
    void OnShow(const ScreenData&) override {
        titleText->SetText("Buy a potion");
        descriptionText->SetText("Restores 200 health over ten seconds. A hit ends it, so drink behind a tree.");
        itemIcon->SetSprite(MakeSprite(Draw({{Shape::Box, {0.2f, 0.72f, 0.45f, 1}, "KS"}}, 140, 140)));
        quantityInput->SetText("3");
        priceText->SetText("450");
    }

private:
    Ref<Text> titleText, descriptionText, priceText;
    Ref<Image> itemIcon;
    Ref<Engine::InputField> quantityInput;
    Ref<Button> closeButton, substractButton, addButton, buyButton;
};
FOUNDATION_POPUP("lookpurchase", Purchase);
ENGINE_SHEET(Purchase,
             "titleText+(_ closeButton) / itemIcon:140 descriptionText /"
             "substractButton quantityInput:160 addButton / priceText / buyButton");

// ---- A match ----

class Slot : public Component {
public:
    // The sheet knows a field by the string and not by the member: `ready` is called readyObject
    // there.
    void Fields(FieldList& f) override { f("portrait", portrait)("readyObject", ready)("nameText", nameText); }
    Ref<Image> portrait;
    Ref<SceneObject> ready;
    Ref<Text> nameText;
};
ENGINE_COMPONENT(Slot);
ENGINE_SHEET(Slot, "170x210 portrait+readyObject / nameText");

class MatchFound : public MenuController {
public:
    void Fields(FieldList& f) override {
        MenuController::Fields(f);
        // One name stands for the whole list of slots. OnAwake goes by the size of the list and
        // not by a number of its own, so the two stay in step.
        f("timeBar", timeBar)("slots", slots, 10)("declineButton", declineButton)("acceptButton", acceptButton);
    }

protected:
    void OnAwake() override {
        timeBar->SetFillAmount(0.8f);
        for (int i = 0; i < static_cast<int>(slots.size()); ++i) {
            Slot& slot = *slots[static_cast<std::size_t>(i)];
            slot.nameText->SetText(Engine::Format("Player {0}", i + 1));
            slot.portrait->SetSprite(HeroSprite(i + 1));
            // True for i = 2, 5 and 8, so players 3, 6 and 9 are shown as ready.
            slot.ready->SetActive(i % 3 == 2);
        }
    }

private:
    Ref<Image> timeBar;
    std::vector<Ref<Slot>> slots;
    Ref<Button> declineButton, acceptButton;
};
FOUNDATION_MENU("lookmatch", MatchFound);
ENGINE_SHEET(MatchFound, "_ / _ #'Match found' _ / timeBar / slots / _ / _ declineButton acceptButton _");

// ---- Home ----

class Home : public MenuController {
public:
    void Fields(FieldList& f) override {
        MenuController::Fields(f);
        f("portrait", portrait);
    }

protected:
    void OnAwake() override { portrait->SetSprite(MakeSprite(DrawHero(5, 440, 600))); }

private:
    Ref<Image> portrait;
};
FOUNDATION_MENU("lookhome", Home);
ENGINE_SHEET(Home, "_:40 / portrait:1 / _:160");

class HomeBar : public Component {
public:
    void Fields(FieldList& f) override {
        f("heroesButton", a)("shopButton", b)("inventoryButton", c)("guildButton", d)("friendsButton", e)(
            "rankingButton", g);
    }

private:
    Ref<Button> a, b, c, d, e, g;
};
ENGINE_COMPONENT(HomeBar);
ENGINE_SHEET(HomeBar, "@bar [heroesButton shopButton inventoryButton guildButton friendsButton rankingButton]");

class HomeAside : public Component {
public:
    void Fields(FieldList& f) override { f("eventButton", a)("newsButton", b)("missionButton", c); }

private:
    Ref<Button> a, b, c;
};
ENGINE_COMPONENT(HomeAside);
ENGINE_SHEET(HomeAside, "@aside eventButton / newsButton / missionButton");

class HomeMode : public Component {
public:
    void Fields(FieldList& f) override { f("playButton", playButton); }

private:
    Ref<Button> playButton;
};
ENGINE_COMPONENT(HomeMode);
ENGINE_SHEET(HomeMode, "@mode playButton!");

class HomeOffer : public Component {
public:
    void Fields(FieldList& f) override {
        f("titleText", titleText)("taskText", taskText)("taskBar", taskBar)("countText", countText);
    }
    // Fills itself when it is created, as it is no menu and ShowLook adds it without calling
    // anything on it. Half a bar goes with 1 of 2, and both have to be changed together.
    void OnCreated() override {
        titleText->SetText("Quest of the day");
        taskText->SetText("Win two battles with friends");
        taskBar->SetFillAmount(0.5f);
        countText->SetText("1 / 2");
    }

private:
    Ref<Text> titleText, taskText, countText;
    Ref<Image> taskBar;
};
ENGINE_COMPONENT(HomeOffer);
ENGINE_SHEET(HomeOffer, "@offers [titleText / taskText / taskBar / countText]");

namespace {

// T cannot be told from arguments, as there are none, so each call names it. The plain template is
// built from the class, and the caller gets a copy of it.
template <class T>
Ref<T> Add() {
    return Instantiate(Engine::BuildPlainTemplate<T>());
}

// The header is set before the menu opens, and a scene without a header is allowed. Both pointers
// are used again after a wait, so their strings must outlive the task; the callers here pass
// literals.
Engine::Task<> ShowScreen(const char* route, const char* title) {
    Header* header = Engine::Scenes::FindFirst<Header>();
    if (header) header->Show(title);
    MenuManager::Show(route);
    co_await Engine::GameSeconds(1);
    co_await Engine::TakePicture(std::string("look, ") + route);
}

Engine::Task<> ShowLook() {
    // The manager comes first, since ShowScreen opens menus through it; the header comes next, so
    // that ShowScreen finds it.
    SceneObject::Create("menus").Add<MenuManager>();
    const Ref<Header> header = Add<Header>();
    co_await ShowScreen("lookheroes", "Heroes");
    co_await ShowScreen("looksettings", "Settings");
    const Ref<Settings> settings = Engine::Scenes::FindFirst<Settings>();
    Engine::TouchDriver touch;
    touch.Tap(settings->picturesDropdown);
    co_await Engine::TakePicture("look, an open dropdown");
    touch.Tap(*settings->picturesDropdown->GetRow(1));
    // Press, unlike Tap, leaves the finger down, so the next picture shows the button held.
    touch.Press(settings->supportButton);
    settings->saveButton->DisableInput();
    co_await Engine::TakePicture("look, a pressed button and a disabled one");
    // Hidden from the match on to the popups, and brought back before the home screen.
    header->GetObject().SetActive(false);
    co_await ShowScreen("lookmatch", "");
    co_await ShowScreen("lookletters", "");
    for (const char* popup : {"lookreward", "lookpurchase"}) {
        // Waiting for the popup here would stall, as its result comes when the popup ends and
        // nobody presses its buttons. So it is left to run, has its picture taken, and Back closes
        // it before the next one opens.
        Forget(MenuManager::ShowPopup<int>(popup));
        co_await Engine::GameSeconds(0.2);
        co_await Engine::TakePicture(std::string("look, ") + popup);
        MenuManager::Back();
    }
    header->GetObject().SetActive(true);
    // The home screen is put together from its menu and four parts beside it. They are added
    // before ShowScreen so that they are in its picture, and this late so that the earlier
    // pictures stay free of them.
    Add<HomeBar>();
    Add<HomeAside>();
    Add<HomeMode>();
    Add<HomeOffer>();
    // The empty title leaves the header without its back button.
    co_await ShowScreen("lookhome", "");
}
ENGINE_PICTURES(5, ShowLook);

}  // namespace
}  // namespace Content::Look
