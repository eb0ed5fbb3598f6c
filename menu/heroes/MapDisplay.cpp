/*
 * Shows a map skin's name, state and pictures, and leafs through the pictures in a ring. Swipes
 * from a `MapSlider` and the arrow keys both end in `Slide`, which moves the index, marks the
 * indicator and lets `ShowPreview` fade. Two images take turns: one fades in while the other fades
 * out.
 */
#include "menu/heroes/MapDisplay.h"

#include "client/ClientResourceManager.h"
#include "engine/animation/WidgetTweens.h"
#include "engine/ui/Input.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Sheet.h"

namespace Menu::Heroes {

using namespace Engine;

ENGINE_COMPONENT(MapSlider);
ENGINE_COMPONENT(MapDisplay);
ENGINE_SHEET(MapDisplay, "#mapName / mapState / (previewA+previewB):1 / (_ previewIndicator _):24");

namespace {
constexpr int Previews = 3;
}  // namespace

void MapSlider::OnDragEnded(const PointerEvent& event) {
    constexpr float Least = 100;
    // Pressed at x = 500 and released at 350, `way` is 150: a swipe to the left, which asks for
    // the next picture. Ways of up to 100 are ignored.
    const float way = event.pressPosition.x - event.position.x;
    if (std::abs(way) > Least) Slide.Raise(way > 0 ? 1 : -1);
}

void MapDisplay::Fields(FieldList& f) {
    f("mapName", mapName)("mapState", mapState)("previewA", previewA)("previewB", previewB);
    f("previewIndicator", previewIndicator, Previews).Optional("slider", slider).Beside<MapSlider>();
    f.Optional("activeIndicator", activeIndicator).Optional("inactiveIndicator", inactiveIndicator);
}

void MapDisplay::CompletePlainly() {
    // With the same picture for both states, `Slide` tells them apart by colour.
    activeIndicator = inactiveIndicator = FindLook("round");
    for (const auto& indicator : previewIndicator) indicator->SetSprite(inactiveIndicator);
}

void MapDisplay::OnCreated() {
    // Without a separate slider in the template, the one on this object takes the swipes.
    MapSlider* const taker = slider ? slider.Get() : Get<MapSlider>();
    if (taker) taker->Slide.Add(this, &MapDisplay::Slide);
}

void MapDisplay::OnFrame(float) {
    if (Input::WentDown(Key::Left)) Slide(-1);
    if (Input::WentDown(Key::Right)) Slide(1);
}

void MapDisplay::UpdateMapInfo(const CatalogueItem& skin, int trialDuration) {
    mapName->SetText(skin.name);
    trial.Show(mapState, skin, trialDuration);
    // Name and state are refreshed on each call, the pictures only for another skin, so the player
    // keeps his place.
    if (std::exchange(shownId, skin.id) == skin.id) return;
    loadedPreviews = Client::ClientResourceManager::LoadMapSkinPreviews(Client::MapSkinId(skin.id), Previews);
    currentSlideIndex = 0;
    // Direction 0 doesn't move, but marks the first indicator and fades in the first picture.
    Slide(0);
}

void MapDisplay::Slide(int direction) {
    if (loadedPreviews.empty()) return;
    // Adding `Previews` keeps the remainder from being negative: from 0 back gives (0 - 1 + 3) % 3
    // = 2, the last picture.
    currentSlideIndex = (currentSlideIndex + direction + Previews) % Previews;
    for (int i = 0; i < static_cast<int>(previewIndicator.size()); ++i) {
        const bool isActive = i == currentSlideIndex;
        const auto& indicator = previewIndicator[static_cast<std::size_t>(i)];
        indicator->SetSprite(isActive ? activeIndicator : inactiveIndicator);
        // If both states have the same picture, they need different colours.
        if (activeIndicator == inactiveIndicator) indicator->SetColor(isActive ? Palette::Accent : Palette::Off);
    }
    ShowPreview();
}

void MapDisplay::ShowPreview() {
    constexpr float Fading = 0.25f;
    const auto &incoming = isA ? previewB : previewA, &outgoing = isA ? previewA : previewB;
    incoming->SetSprite(loadedPreviews[static_cast<std::size_t>(currentSlideIndex)]);
    TweenAlpha(incoming, 1, Fading);
    TweenAlpha(outgoing, 0, Fading);
    // The image just faded in is the outgoing one next time.
    isA = !isA;
}

void MapDisplay::Close() {
    trial.Stop();
    // Forgets the skin, so that the next `UpdateMapInfo` loads its pictures even if it is the same
    // one.
    shownId = 0;
    mapName->SetText("");
    mapState->SetText("");
}

}  // namespace Menu::Heroes
