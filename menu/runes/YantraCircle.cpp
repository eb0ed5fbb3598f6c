/*
 * Lays out a ring of coloured slots around a white rune, fills them from a rune page and moves a
 * selection ring between them. Taps only raise SlotSelected; the ring moves when the owner calls
 * Select. Slot numbers start at 1 for the coloured runes, whose indexes start at 0, so each
 * crossing between the two adds or subtracts 1. Two tweens, one for the ring and one for fading,
 * are killed before anything else sets the same property.
 */
#include "menu/runes/YantraCircle.h"

#include <numbers>

#include "client/ClientResourceManager.h"
#include "engine/animation/WidgetTweens.h"
#include "engine/ui/Sheet.h"
#include "game/tables/YantraData.h"

namespace Menu::Runes {

using namespace Engine;
using Client::ClientResourceManager::LoadSprite;
using Game::RuneId;

ENGINE_COMPONENT(YantraCircle);
ENGINE_SHEET(YantraCircle, "background:1");

namespace {
constexpr float SlotSide = 132, WhiteSide = 194, RingEdge = 12;
}  // namespace

void YantraCircle::Fields(FieldList& f) {
    constexpr int ColoredSlots = 8;
    f("background", background)("whiteRune", whiteRune)("whiteButton", whiteButton)("runes", runes, ColoredSlots);
    f("selectionIndicator", selectionIndicator).Beside<CanvasGroup>();
}

void YantraCircle::CompletePlainly() {
    constexpr float Radius = 272;
    const auto place = [](const Component& part, Vec2 at, float side) {
        RectTransform& rect = *part.GetObject().GetRect();
        rect.SetSizeDelta({side, side});
        rect.SetAnchoredPosition(at);
    };
    for (std::size_t i = 0; i < runes.size(); ++i) {
        // Sine for x and cosine for y put the first slot at the top and go clockwise: of 8 slots,
        // index 2 has a quarter turn and lands at (272, 0).
        const float angle = float(i) / float(runes.size()) * 2 * std::numbers::pi_v<float>;
        place(*runes[i], Vec2{std::sin(angle), std::cos(angle)} * Radius, SlotSide);
    }
    place(*whiteRune, {}, WhiteSide);
    for (SceneObject* part : whiteRune->GetObject().GetChildren()) part->GetRect()->Stretch();
    place(*whiteButton, {}, WhiteSide);
    // The button lies over the white rune, so it is made transparent to leave the rune visible.
    whiteButton->Get<Image>()->SetColor({0, 0, 0, 0});
    // The ring reaches 12 beyond a coloured slot on each side: 132 + 24 = 156.
    place(*selectionIndicator, {}, SlotSide + 2 * RingEdge);
    // The ring lies over the selected slot and would otherwise catch its taps.
    selectionIndicator->SetTakesTouches(false);
    background->SetTakesTouches(false);
}

void YantraCircle::OnCreated() {
    group = Get<CanvasGroup>();
    background->SetSprite(LoadSprite("asset/ui/yantra", "page_base"));
    selectionIndicator->SetSprite(LoadSprite("asset/ui/yantra", "slot.selected_base"));
    const std::vector<int> colors = Game::YantraData::GetSlotsColor();
    for (std::size_t i = 0; i < runes.size(); ++i) {
        const int slot = int(i) + 1;
        // Entry 0 of the colours is passed over, so entry 1 belongs to the first coloured slot. A
        // short table leaves the remaining slots as they are.
        if (i + 1 < colors.size()) runes[i]->SetColor(colors[i + 1]);
        runes[i]->Tapped.Add(this, [this, slot] { SlotSelected.Raise(slot); });
    }
    whiteButton->Tapped.Add(this, [this] { SlotSelected.Raise(WhiteSlot); });
    Deselect();
}

void YantraCircle::OnDestroyed() {
    SlotSelected.Clear();
    tweener.Kill();
    fading.Kill();
}

void YantraCircle::Vanish() {
    // A fade still running would bring the circle back.
    fading.Kill();
    group->SetAlpha(0);
}

void YantraCircle::Show(Game::WhiteRuneId white, const std::map<int, RuneId>& slots) {
    constexpr float Seconds = 0.25f;
    // Starts a fade only if none is running, so repeated calls don't restart it.
    if (group->GetAlpha() < 1 && !fading.IsRunning()) fading = TweenAlpha(group, 1, Seconds);
    whiteRune->SetData(white);
    for (std::size_t i = 0; i < runes.size(); ++i) {
        const auto slot = slots.find(int(i) + 1);
        // No value means locked, while NONE means open but empty; the button draws the two
        // differently.
        runes[i]->SetData(slot == slots.end() ? std::nullopt : std::optional(slot->second));
    }
}

std::optional<RuneId> YantraCircle::GetRune(int slot) const {
    return slot >= 1 && slot <= int(runes.size()) ? runes[std::size_t(slot) - 1]->GetRune() : std::nullopt;
}

void YantraCircle::Select(int slot) {
    constexpr float Seconds = 0.3f;
    const Component& target =
        slot == WhiteSlot ? static_cast<Component&>(*whiteRune) : *runes.at(std::size_t(slot) - 1);
    const RectTransform& rect = *target.GetObject().GetRect();
    // Fits the ring to its target. With the plain layout a coloured slot gives 156 / 156 = 1, and
    // the white rune (194 + 24) / 156, about 1.4.
    const float scale = (rect.GetWidth() + 2 * RingEdge) / selectionIndicator->GetObject().GetRect()->GetWidth();
    selectionIndicator->GetTransform().SetLocalScale({scale, scale, 1});
    tweener.Kill();
    // An enabled ring is already at some slot and glides from there. A disabled one may be at an
    // old place, so it jumps.
    if (selectionIndicator->IsEnabled()) {
        tweener = TweenAnchoredPosition(selectionIndicator, rect.GetAnchoredPosition(), Seconds).SetEase(Ease::Linear);
    } else {
        selectionIndicator->GetObject().GetRect()->SetAnchoredPosition(rect.GetAnchoredPosition());
    }
    selectionIndicator->SetEnabled(true);
}

void YantraCircle::Deselect() {
    tweener.Kill();
    selectionIndicator->SetEnabled(false);
}

void YantraCircle::ShowNames() {
    for (const auto& rune : runes) rune->ShowName();
}

}  // namespace Menu::Runes
