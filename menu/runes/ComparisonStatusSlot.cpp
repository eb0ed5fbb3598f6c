/*
 * Draws one statistic of a rune together with a verdict on its change: the base, the tint of both
 * texts and the arrow all follow from the sign of a single difference. SetState is the entry for
 * that verdict and leaves the wording of the texts alone. ShowArrow stands outside the class, so
 * that it works on any image.
 */
#include "menu/runes/ComparisonStatusSlot.h"

#include "client/ClientResourceManager.h"
#include "engine/ui/Sheet.h"

namespace Menu::Runes {

using Engine::Color;

ENGINE_COMPONENT(ComparisonStatusSlot);
ENGINE_SHEET(ComparisonStatusSlot, "_:20 statusName:3 statusValue:1 _:20");

namespace {
Engine::SpriteRef Load(const char* name) { return Client::ClientResourceManager::LoadSprite("asset/ui/yantra", name); }
}  // namespace

void ComparisonStatusSlot::Fields(Engine::FieldList& f) {
    f("background", background);
    YantraStatusSlot::Fields(f);
    f("comparisonIcon", comparisonIcon);
}

// The arrow hangs on the middle of the right edge, 156 units inwards, so it keeps its distance
// from that edge when the line gets wider.
void ComparisonStatusSlot::CompletePlainly() {
    constexpr float ArrowSide = 32, FromRight = 156;
    background->GetObject().GetRect()->Stretch();
    Engine::RectTransform& arrow = *comparisonIcon->GetObject().GetRect();
    arrow.SetAnchors({1, 0.5f}, {1, 0.5f});
    arrow.SetSizeDelta({ArrowSide, ArrowSide});
    arrow.SetAnchoredPosition({-FromRight, 0});
}

// Only the sign counts: 9 after 12 gives -3, hence the down base, the Worse tint and a downward
// arrow.
void ComparisonStatusSlot::SetState(float difference) {
    constexpr Color Better = Color::FromBytes(179, 255, 145), Worse = Color::FromBytes(255, 134, 134);
    constexpr Color Same = Color::FromBytes(255, 211, 75);
    background->SetKeepsAspect(false);
    background->SetSprite(Load(difference > 0   ? "attribute.up_base"
                               : difference < 0 ? "attribute.down_base"
                                                : "attribute.normal_base"));
    ShowArrow(*comparisonIcon, difference);
    const Color color = difference > 0 ? Better : difference < 0 ? Worse : Same;
    statusName->SetColor(color);
    statusValue->SetColor(color);
}

void ShowArrow(Engine::Image& image, float difference) {
    // At 0 the image keeps its last sprite, which doesn't matter as it is hidden.
    if (difference != 0) image.SetSprite(Load(difference > 0 ? "arrow.up_icon" : "arrow.down_icon"));
    image.GetObject().SetActive(difference != 0);
}

}  // namespace Menu::Runes
