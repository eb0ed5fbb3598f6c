/*
 * Gives images of the spectator's displays their common looks and spreads dividers over a bar. The
 * Dress functions are called once from CompletePlainly, while ShowDividers is called each frame
 * and depends on the anchors that DressDivider sets.
 */
#include "battle/hud/spectate/StateLayers.h"

#include <algorithm>

#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"

namespace Game::Spectate {

using namespace Engine;

void DressStateLayer(Image& layer, const Color& color) {
    layer.SetSprite(FindLook("round"));
    layer.SetColor(color);
    layer.SetTakesTouches(false);
    layer.SetEnabled(false);
}

void DressBar(Image& bar, const Color& color, const Color& track) {
    bar.SetSprite(FindLook("bar"));
    bar.SetColor(color);
    bar.SetTrackColor(track);
}

void DressThinBar(Image& bar, float height, const Color& color) {
    constexpr float Thickness = 9;
    RectTransform& rect = *bar.GetObject().GetRect();
    // Anchored to both sides of the parent, so a width of 0 in the size below means the full
    // width.
    rect.SetAnchors({0, 0.5f}, {1, 0.5f});
    rect.SetSizeDelta({0, Thickness});
    rect.SetAnchoredPosition({0, height});
    DressBar(bar, color, Palette::Well);
    bar.SetTakesTouches(false);
}

void DressDivider(Image& divider) {
    constexpr float Width = 3;
    RectTransform& rect = *divider.GetObject().GetRect();
    // Anchored to the left edge over the full height, so that the x set by ShowDividers is the
    // distance from that edge.
    rect.SetAnchors({0, 0}, {0, 1});
    rect.SetSizeDelta({Width, 0});
    divider.SetColor(Palette::Ground);
    divider.SetTakesTouches(false);
}

void ShowDividers(std::vector<Ref<Image>>& dividers, int count, float distance) {
    constexpr int Most = 50;  // beyond that nobody could tell them apart
    if (dividers.empty()) return;
    // A count of 0 or less makes no copies and hides all.
    count = std::min(count, Most);
    while (int(dividers.size()) < count) {
        // Copies are kept when the count falls and are only hidden, so they can be used again.
        dividers.push_back(Instantiate(dividers[0], dividers[0]->GetObject().GetParent()));
    }
    for (int i = 0; const auto& divider : dividers) {
        RectTransform& rect = *divider->GetObject().GetRect();
        divider->GetObject().SetActive(i < count);
        // Counted up before the place is set: at a distance of 100 the dividers stand at 100, 200
        // and 300, with none on the left edge.
        ++i;
        rect.SetAnchoredPosition({distance * float(i), rect.GetAnchoredPosition().y});
    }
}

}  // namespace Game::Spectate
