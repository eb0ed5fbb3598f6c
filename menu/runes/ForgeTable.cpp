/*
 * Lays out two rune slots with the result and price between them, and animates them as one group.
 * The page fills the slots and the preview; Appear and Melt share one sequence, so that starting
 * either stops the other.
 */
#include "menu/runes/ForgeTable.h"

#include "engine/animation/WidgetTweens.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/trade/GoodsTexts.h"

namespace Menu::Runes {

using namespace Engine;

ENGINE_COMPONENT(ForgeTable);
ENGINE_SHEET(ForgeTable,
             "_ runeButtonLeft:400 ((_ / resultRune:200 / _)+(_ / #resultRuneText / priceText / "
             "notEnoughOriText'@yantra_notenoughori')):560 runeButtonRight:400 _");

namespace {
constexpr float Seconds = 0.5f;
}  // namespace

void ForgeTable::Fields(FieldList& f) {
    f("runeButtonLeft", runeButtonLeft)("runeButtonRight", runeButtonRight)("resultRune", resultRune);
    f("resultRuneText", resultRuneText)("priceText", priceText)("notEnoughOriText", notEnoughOriText);
    f.Beside<CanvasGroup>();
}

void ForgeTable::OnCreated() {
    for (const auto& text : {resultRuneText, priceText, notEnoughOriText}) {
        text->SetAlignment(Alignment::MiddleCenter);
        text->SetOutlineColor(Palette::Ground);
    }
}

// The price is shown even if the player can't pay it; the note about the missing money is added
// then.
void ForgeTable::ShowPreview(const ForgePreview& preview, bool isAffordable) {
    resultRune->SetData(preview.rune);
    resultRuneText->SetText(preview.text);
    priceText->SetText(WriteMoney(Services::CurrencyType::ORI, preview.price));
    notEnoughOriText->GetObject().SetActive(!isAffordable);
}

void ForgeTable::HidePreview() {
    resultRune->SetData(Game::RuneId::NONE);  // it keeps its place between the others
    resultRuneText->SetText("");
    priceText->SetText("");
    notEnoughOriText->GetObject().SetActive(false);
}

// Stops the running animation and puts both slots back in their places. The opacity isn't reset
// here, so Appear sets it itself.
void ForgeTable::Stand() {
    moving.Kill();
    moving = Sequence();
    for (const int slot : {0, 1}) GetSlot(slot).GetObject().GetRect()->SetAnchoredPosition({});
}

void ForgeTable::Appear() {
    Stand();
    const Ref<CanvasGroup> group = Get<CanvasGroup>();
    group->SetAlpha(0);
    moving.Append(TweenAlpha(group, 1, Seconds).SetEase(Ease::Linear));
}

// The table fades while the slots move towards each other: the left one by 420 to the right, the
// right one by -420. It stays invisible until Appear is called.
void ForgeTable::Melt() {
    constexpr float Way = 420;
    Stand();
    moving.Append(TweenAlpha(Ref(Get<CanvasGroup>()), 0, Seconds).SetEase(Ease::InQuad));
    for (const int slot : {0, 1}) {
        // Joined to the fade rather than appended, so everything ends together after half a
        // second.
        moving.Join(TweenAnchoredPosition(GetSlot(slot), Axis::X, slot == 0 ? Way : -Way, Seconds));
    }
}

}  // namespace Menu::Runes
