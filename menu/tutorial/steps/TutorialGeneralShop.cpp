// `TutorialGeneralShop`: lets the player buy a hero in the shop. A player who has that hero already, or can't buy him,
// only gets a line about the shop.
#include "client/session/Currencies.h"
#include "client/session/Heroes.h"
#include "client/session/Shop.h"
#include "engine/core/Wait.h"
#include "engine/scene/Scene.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/MenuManager.h"
#include "foundation/TabGroup.h"
#include "menu/tutorial/GuidedStep.h"
#include "menu/tutorial/steps/FirstPurchase.h"
#include "menu/widgets/ScrollTo.h"
#include "menu/widgets/heroes/IKsatriyaShopTutorial.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Tutorial {

using namespace Engine;
using namespace Client;
using Foundation::MenuManager;
using SessionData::Answer;

constexpr auto nishaKsatriyaId = Game::KsatriyaId::KSA006;
// The price is compared with the player's coins in `CanBuyFirstHero`. It is a constant and isn't
// read from the shop's offer, so it has to follow the shop.
constexpr int nishaPrice = 8800, nishaShopId = 10;

// Leads from the shop's first page to the hero's tab, his tile and the buy button. Presses start
// the work in `OnPressed`, and the next state comes either from a coroutine when its page is ready
// or from `OnMenuChanged` when a menu has opened or closed.
class TutorialGeneralShop : public GuidedStep {
public:
    TutorialGeneralShop() : GuidedStep(moments) {}
    void OnMenuChanged(const std::string& path) override;

protected:
    void Begin() override { Forget(StartTutorial()); }
    void OnPressed(int state) override;
    const RectTransform* FindWidget(int state) const override;
    int CountPopups() const override { return currentState == PressBuyButton && FindWidget(PressBuyButton) ? 1 : 0; }

private:
    // The states count from 1 in the order of `moments`: `SelectNisha` is 4 and has the fourth
    // entry. A new state needs its entry at the same place.
    enum GeneralShopTutorialState : std::uint8_t {
        SelectShopMenu = 1,
        HighlightSubMenu,
        SelectKsatriyaTab,
        SelectNisha,
        PressBuyButton,
        Finished,
    };

    Task<> StartTutorial();
    Task<> ShowHeroes();
    Task<> AskToBuy();
    Task<> Buy();
    /// The shop couldn't be loaded. Tries it once more, and then again on another day.
    void TryAgain();
    static IKsatriyaShopTutorial* FindPage() { return Scenes::FindFirst<IKsatriyaShopTutorial>(true); }

    static constexpr const char *FirstPage = "generalshop/featured", *HeroPage = "generalshop/ksatriya",
                                *NewHero = "newksatriya";
    using enum MascotAnchorPosition;
    static constexpr Moment moments[] = {
        {"instructionSelectShopMenu", "shopButton", "tutorial_generalshop_binara01", BottomRight, "shopButton",
         nullptr},
        {"instructionHighlightSubMenu", "subMenuButton", "tutorial_generalshop_binara02", BottomRight, "tabGroup",
         "tutorial_next"},
        {"instructionSelectKsatriyaTab", "ksatriyaTabButton", "tutorial_generalshop_binara03", BottomRight, "tabGroup",
         nullptr},
        {"instructionSelectNisha", "nishaButton", "tutorial_generalshop_binara04", TopLeft, "scrollView", nullptr},
        {"instructionPressBuyButton", "buyButton", "tutorial_generalshop_binara05", TopRight, "oriButton", nullptr},
        {"instructionFinishTutorial", "finishButton", "tutorial_generalshop_binara06", TopRight, "", "tutorial_ok"},
    };
    // Entered with the state `Finished` in place of the usual last moment, so its button ends the
    // step just as a purchase does.
    static constexpr Moment onlyTold{nullptr, nullptr, "tutorial_generalshop_binaraXX", BottomRight, "", "tutorial_ok"};
    // Shared by `ShowHeroes`, `AskToBuy` and `Buy` and not reset between them: one failure while
    // loading and one while buying already make two.
    int failures = 0;
    // True while the menu that presents the new hero is open.
    bool isCelebrating = false;
};
ENGINE_COMPONENT(TutorialGeneralShop);

Task<Answer> CanBuyFirstHero() {
    const Answer isOwned = co_await SessionData::IsKsatriyaOwned(nishaKsatriyaId);
    const auto money = co_await SessionData::GetCurrencyData(false, "");
    const auto offer = co_await SessionData::GetShopItemData(int(nishaKsatriyaId), ItemType::Ksatriya);
    // This comes before the decision, so that a failed request isn't mistaken for a No. With all
    // three answers, 8800 coins are enough and 8799 are not.
    if (isOwned == Answer::Unknown || !money || offer.IsUnknown()) co_return Answer::Unknown;
    const bool canBuy = offer && isOwned == Answer::No && money->coin() >= nishaPrice;
    co_return canBuy ? Answer::Yes : Answer::No;
}

Task<> TutorialGeneralShop::StartTutorial() {
    const Answer canBuy = co_await CanBuyFirstHero();
    if (canBuy == Answer::Unknown) {
        Finish(0);  // the step comes again on another day
    } else if (canBuy == Answer::No) {
        Enter(Finished, &onlyTold);
    } else {
        Enter(SelectShopMenu);
    }
}

void TutorialGeneralShop::OnMenuChanged(const std::string& path) {
    if (currentState == SelectShopMenu && path == FirstPage) Enter(HighlightSubMenu);
    if (currentState != PressBuyButton) return;
    // The old value is kept while the new one is stored. When "newksatriya" opens, `hasSeenHim` is
    // false and the step moves aside. At the next change to another path it is true, and the last
    // moment begins. Changes before the celebration do nothing here.
    const bool hasSeenHim = std::exchange(isCelebrating, path == NewHero);
    if (isCelebrating) {
        StepAside();
    } else if (hasSeenHim) {
        Enter(Finished);
    }
}

const RectTransform* TutorialGeneralShop::FindWidget(int state) const {
    if (state == SelectKsatriyaTab) {
        // The usual widget is the whole tab group, so this narrows it to the tab whose path ends
        // with "ksatriya". If none matches, the whole group is returned at the end.
        const RectTransform* tabs = GuidedStep::FindWidget(state);
        if (!tabs) return nullptr;
        for (const auto* tab : tabs->GetObject().FindAllBelow<Foundation::TabButton>()) {
            if (tab->GetPath().ends_with("ksatriya")) return tab->GetObject().GetRect();
        }
    }
    if (state == SelectNisha) {
        const auto* page = FindPage();
        const SceneObject* tile = page ? page->GetKsatriyaListItem(nishaKsatriyaId) : nullptr;
        // Without the tile there is no widget at all, and the list isn't used in its place.
        return tile ? tile->GetRect() : nullptr;
    }
    return GuidedStep::FindWidget(state);
}

// The conditions test the parameter and not `currentState`. `Enter(SelectKsatriyaTab)` therefore
// doesn't set off the line after it in the same press.
void TutorialGeneralShop::OnPressed(int state) {
    HideButton();
    if (state == SelectShopMenu) MenuManager::Show("generalshop");
    if (state == HighlightSubMenu) Enter(SelectKsatriyaTab);
    if (state == SelectKsatriyaTab) Forget(ShowHeroes());
    if (state == SelectNisha) Forget(AskToBuy());
    if (state == PressBuyButton) Forget(Buy());
    if (state == Finished) Finish(1);
}

Task<> TutorialGeneralShop::ShowHeroes() {
    MenuManager::Close(FirstPage);
    MenuManager::Show(HeroPage);
    // The page is looked up after its menu was shown, and tested again after the wait, since the
    // player's menus may change while the data loads.
    const Ref<IKsatriyaShopTutorial> page = FindPage();
    if (page) co_await page->WaitLoadingData();
    const SceneObject* tile = page ? page->GetKsatriyaListItem(nishaKsatriyaId) : nullptr;
    if (!tile) {
        TryAgain();
        co_return;
    }
    // Scrolls before the state is entered, so that the tile is in view when the player is asked to
    // press it.
    if (auto* list = tile->FindAbove<ScrollRect>()) ScrollTo(*list, *tile);
    Enter(SelectNisha);
}

Task<> TutorialGeneralShop::AskToBuy() {
    constexpr int TimeToLook = 1000, Pause = 100, Patience = 50;
    co_await RealTime(TimeToLook);
    const Ref<IKsatriyaShopTutorial> page = FindPage();
    if (page) co_await page->BuyItemByShopId(nishaShopId);
    // The button appears only after the shop has checked whether the player has the hero.
    for (int i = 0; i < Patience && !GuidedStep::FindWidget(PressBuyButton); ++i) co_await RealTime(Pause);
    if (GuidedStep::FindWidget(PressBuyButton)) {
        Enter(PressBuyButton);
    } else {
        TryAgain();
    }
}

Task<> TutorialGeneralShop::Buy() {
    const Ref<IKsatriyaShopTutorial> page = FindPage();
    if (page) co_await page->BuyKsatriya(nishaShopId, Services::CurrencyType::ORI);
    // If the celebration is open or the state has moved on, `OnMenuChanged` takes care of the
    // ending.
    if (currentState != PressBuyButton || MenuManager::IsOpen(NewHero)) co_return;
    // Nothing was bought, or the answer was lost.
    const Answer isOwned = co_await SessionData::IsKsatriyaOwned(nishaKsatriyaId);
    // Owning him now means that the purchase went through although no celebration came. A clear No
    // allows another try. If even this is unknown, the step ends without one, because he may
    // already be bought.
    if (isOwned == Answer::Yes) {
        Enter(Finished);
    } else if (isOwned == Answer::No) {
        TryAgain();
    } else {
        Finish(0);
    }
}

void TutorialGeneralShop::TryAgain() {
    constexpr int Patience = 2;
    // The first failure makes 1 < 2 and leads back to the tab, from where `ShowHeroes` loads the
    // page anew. The second one ends the step.
    if (++failures < Patience) {
        Enter(SelectKsatriyaTab);
    } else {
        Finish(0);
    }
}

}  // namespace Menu::Tutorial
