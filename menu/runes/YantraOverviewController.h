// `YantraOverviewController`: one of the player's rune pages, where he puts runes in and takes them out.
#pragma once

#include "engine/core/RequestNumber.h"
#include "engine/ui/InputField.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "menu/runes/YantraCircle.h"
#include "menu/runes/YantraDetail.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/items/LoadYantraPage.h"

namespace Menu::Runes {

class YantraOverviewController : public Foundation::SubMenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnUnhidden(const std::string& path) override { Read(); }

private:
    template <class T = void>
    using Task = Engine::Task<T>;

    void Read() {
        reading.Begin(GetShowing(), [this] { return ChangePage(currentPage, reading.IsAsked()); });
    }

    /// Unless the player has asked for it, a page that is as before is left as he has it.
    Task<> ChangePage(int page, bool isAsked = true);
    Task<> ChangeName(std::string name);

    // ---- Slots, with the back end's numbers ----
    void SelectSlot(int slot);
    void ResetSelection();
    /// Pages can't be changed before they are loaded.
    void SetEditable(bool isEditable);
    /// Shows the buttons for the selected slot.
    void ShowButtons(bool canChange, bool canUnsocket);
    Task<> ChangeRune();
    Task<> UnsocketRune();
    Task<> UnsocketAll();
    /// The rune in a slot; 0 for none.
    int GetRune(int slot) const;

    Task<> ChangeYantra();
    Task<> PurchaseYantraSlot(int owned);
    void OpenShop();

    Engine::Ref<Engine::InputField> yantraName;
    Engine::Ref<Foundation::Button> yantraListButton, unsocketAllButton, getMoreRuneButton, resetSelectionButton;
    Engine::Ref<Foundation::Button> changeRuneButton, unsocketRuneButton;
    Engine::Ref<YantraCircle> yantraCircle;
    Engine::Ref<YantraDetail> detail;
    Engine::Ref<Foundation::Busy> loadingIndicator;

    std::optional<OwnedYantraPage> currentPageData;
    int currentPage = 0, currentSlot = 0;
    /// Whether the player has chosen that slot since he changed the page last. Then it stays chosen when it is read.
    bool isSlotChosen = false;
    Foundation::ActionSlot changing;
    Engine::RequestNumber requests;
    Reading reading;
};

}  // namespace Menu::Runes
