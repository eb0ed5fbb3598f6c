/*
 * Fills a tile from a Prize: the base class takes the item, and SetPrize adds the chance or count,
 * the cover and the frame. The tap handler is added once in OnCreated and reads the item at the
 * time of the tap, so a tile that is given another prize opens the screen of the new one.
 */
#include "menu/shop/draws/PrizeBox.h"

#include "engine/core/Format.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "game/ids/KsatriyaId.h"
#include "game/ids/KsatriyaSkinId.h"
#include "menu/widgets/items/GenericItemDetail.h"

namespace Menu::Shop {

using namespace Engine;
using Client::ItemType;

ENGINE_COMPONENT(PrizeBox);
ENGINE_SHEET(PrizeBox, "182x226 itemIcon:1 / name:64 / (quantity chanceText)");

void PrizeBox::Fields(FieldList& f) {
    GenericItemBox::Fields(f);
    f.Beside<Foundation::Tappable>()("chanceText", chanceText)("obtainedPanel", obtainedPanel);
}

void PrizeBox::CompletePlainly() {
    GenericItemDetail::AddTo(*this);
    Image& cover = obtainedPanel->Add<Image>();
    cover.SetSprite(FindLook("glass"));
    cover.SetTakesTouches(false);
    cover.GetObject().GetRect()->Stretch();
}

void PrizeBox::OnCreated() {
    Get<Foundation::Tappable>()->Tapped.Add(this, [this] {
        const auto [type, id, amount] = GetItem();
        if (type == ItemType::Ksatriya) Foundation::MenuManager::Show("ksatriyadetail", {Game::KsatriyaId(id), true});
        if (type == ItemType::Skin) Foundation::MenuManager::Show("ksatriyadetail", {Game::KsatriyaSkinId(id), true});
    });
}

void PrizeBox::SetPrize(const Prize& prize) {
    SetData(prize.item);
    quantity->GetObject().SetActive(!OpensScreen());
    // A prize won 12 times out of 10 still reads 10 / 10. A limit goes before a chance, and with
    // neither the text is empty.
    const int won = std::min(prize.won, prize.most);
    chanceText->SetText(prize.most > 0     ? Format("{0} / {1}", won, prize.most)
                        : prize.chance > 0 ? Format("<color=#FFCC83>{0}%</color>", prize.chance)
                                           : "");
    obtainedPanel->SetActive(prize.most > 0 && prize.won >= prize.most);
    // The two best tiers have frames of their own.
    Image& frame = *Get<Image>();
    constexpr int Best = 5;
    // Rank 1 becomes tier 5 and rank 2 becomes tier 4; for rank 0 the frame stays as SetData left
    // it.
    if (prize.rank > 0) ShowTier(frame, Best + 1 - prize.rank);
}

}  // namespace Menu::Shop
