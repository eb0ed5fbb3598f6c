/*
 * Shows one item to buy, with a description that goes away after a few seconds. `SetData` decides
 * whether the item counts as new, `Show` then opens the description and sets its end, and
 * `OnFrame` closes it. Time during which something covers the box does not count.
 */
#include "battle/hud/shop/QuickbuyBox.h"

#include "battle/hud/shop/EquipmentTexts.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Clock.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Seen.h"
#include "engine/ui/Sheet.h"
#include "game/tables/EquipmentData.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(QuickbuyBox);
ENGINE_SHEET(QuickbuyBox, "0x0 equipmentIcon:76 (name / type / price):130");

void QuickbuyBox::Fields(FieldList& f) {
    EquipmentBox::Fields(f);
    f("name", name)("type", type)("price", price).Optional("infoBox", infoBox).Beside<Image>();
}

void QuickbuyBox::CompletePlainly() {
    Get<Image>()->SetSprite(FindLook("glass"));
    price->SetColor(Palette::Warning);
    type->SetWraps(false);  // a single word
    for (const auto& text : {name, type, price}) text->GetObject().Add<CanvasGroup>().SetBlocksTouches(false);
}

void QuickbuyBox::SetData(EquipmentId item, int remainingPrice) {
    // Has to be worked out before the lines below replace the item and activate the object. A new
    // price for the same item in an active box does not count as new.
    isNew = item != GetEquipmentId() || !GetObject().IsSelfActive();
    SetData(item);
    name->SetText(Client::LocalizedData::GetEquipmentString(item, Client::LocalizedParameter::Name));
    type->SetText(GetTypeName(EquipmentData::GetEnum<EquipmentType>(item, EquipmentParameter::Type)));
    price->SetText(std::to_string(remainingPrice));
    GetObject().SetActive(true);
}

void QuickbuyBox::Show() {
    constexpr double shownTime = 5;
    EquipmentBox::Show();
    if (!isNew) return;
    ShowInfo(true);
    currentHidingTime = Clock::Game() + shownTime;
}

void QuickbuyBox::OnFrame(float) {
    constexpr double Glance = 0.5;  // seconds: to look through all canvases takes a while
    if (!showingInfo || Clock::Game() < nextGlance) return;
    nextGlance = Clock::Game() + Glance;
    // Each covered glance moves the end on by the time between two glances, so the countdown
    // stands still. Opened at 100, the description would close after 105; two covered glances make
    // that 106.
    if (IsCovered()) currentHidingTime += Glance;
    if (Clock::Game() > currentHidingTime) ShowInfo(false);
}

bool QuickbuyBox::IsCovered() const {
    const auto& rect = *Get<RectTransform>();
    const SceneObject* touched = FindTouched(RectToScreen(rect, rect.GetRect().Center()));
    // Tests only the box's centre. Finding nothing there counts as covered, too.
    return !touched || !touched->IsWithin(GetObject());
}

void QuickbuyBox::ShowInfo(bool on) {
    showingInfo = on;
    // With an info box of its own, the template needs only that one switched.
    if (infoBox) return infoBox->SetActive(on);
    // All keeps its room: the player may be about to touch one of the pictures.
    Get<Image>()->SetEnabled(on);
    for (const auto& text : {name, type, price}) {
        if (auto* group = text->GetObject().Get<CanvasGroup>()) group->SetAlpha(on ? 1.0f : 0.0f);
    }
}

}  // namespace Game
