/*
 * Shows the prepared builds in a drawer and lets the player choose which one the shop recommends.
 * When the assistant's target changes, the sets are filled again. A press on a set's button
 * reports its index, the assistant takes that as the recommendation, and the panel reads the
 * choice back to update all buttons. `OnCreated` wires the buttons and closes the drawer;
 * `Initialize` supplies the assistant that the later handlers need.
 */
#include "battle/hud/shop/ShopPreparationPanel.h"

#include "battle/hud/shop/ClientShopAssistant.h"
#include "client/SceneSounds.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/audio/Sound.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;

SHOP_PLACE(PreparationEquipmentBox, "76x76");
ENGINE_COMPONENT(ShopPreparationGuideSet);
ENGINE_SHEET(ShopPreparationGuideSet, "buildName:1 equipmentBoxes applyButton'@shop_apply':170");
ENGINE_COMPONENT(ShopPreparationPanel);

// ---- One build ----

void ShopPreparationGuideSet::Fields(FieldList& f) {
    f("buildName", buildName)("equipmentBoxes", equipmentBoxes, ShopAssistant::MaxEquipmentSlot);
    f("applyButton", applyButton);
}

void ShopPreparationGuideSet::Initialize(int index) {
    // Reported with each press, so it has to be the build's place in the assistant's list.
    setIndex = index;
    Client::ButtonSFX::Silence(*applyButton);
    applyButton->ButtonDown.Add(this, [this] {
        ApplyPressed.Raise(setIndex);
        Sound::Post("Play_Select_General", GetObject());
    });
}

void ShopPreparationGuideSet::SetData(const Client::EquipmentBuild& build) {
    buildName->SetText(Text::Plain(Client::Translate(build.name)));
    for (std::size_t i = 0; i < equipmentBoxes.size(); ++i) {
        // Boxes beyond the end of the build are emptied, so nothing stays from a longer one: a
        // build of four items sets the fifth box to `NONE`.
        equipmentBoxes[i]->SetData(i < build.build.size() ? build.build[i] : EquipmentId::NONE);
    }
}

void ShopPreparationGuideSet::SetInUse(bool isInUse) {
    // The build in use cannot be applied again; the others can.
    isInUse ? applyButton->DisableInput() : applyButton->EnableInput();
}

// ---- The drawer ----

void ShopPreparationPanel::Fields(FieldList& f) {
    f("blackOverlay", blackOverlay);
    f("preparationGuideSet", preparationGuideSet, ClientShopAssistant::BuildCount);
    f("equipBuildButton", equipBuildButton);
    // The parts that move in artists' templates. In plain ones the drawer covers the rest.
    f.Optional("rect", rect)
        .Optional("ownedEquipmentRect", ownedEquipmentRect)
        .Optional("equipBuildRect", equipBuildRect);
    f.Optional("equipBuildText", equipBuildText);
}

void ShopPreparationPanel::CompletePlainly() {
    // It lies over all that was made before it.
    blackOverlay->GetObject().GetRect()->Stretch();
    blackOverlay->Get<Image>()->SetColor(Palette::Shade);
}

void ShopPreparationPanel::OnCreated() {
    // Both buttons toggle. The overlay is shown only while the drawer is open, so a press on it
    // closes the drawer.
    for (const auto& button : {blackOverlay, equipBuildButton}) {
        Client::ButtonSFX::Silence(*button);
        button->ButtonDown.Add(this, &ShopPreparationPanel::TogglePanel);
    }
    for (int i = 0; const auto& set : preparationGuideSet) {
        set->Initialize(i++);
        set->ApplyPressed.Add(this, [this](int index) {
            // The assistant has to know the choice first, since `SetSelected` asks it which build
            // is in use.
            shopAssistant->SetRecommended(index);
            SetSelected();
        });
    }
    // Has to be settled before `SetOpen`, which writes the button's text.
    if (!equipBuildText) equipBuildText = equipBuildButton->FindBelow<Text>(true);
    // Puts all parts in their closed places, wherever the template had them.
    SetOpen(false);
}

void ShopPreparationPanel::Initialize(ClientShopAssistant& assistant) {
    shopAssistant = &assistant;
    assistant.TargetChanged.Add(this, &ShopPreparationPanel::OnTargetChanged);
}

void ShopPreparationPanel::OnTargetChanged() {
    const auto& builds = shopAssistant->GetEquipmentBuildPreparation();
    // Stops at the shorter of the two lists, so that neither is read past its end.
    for (std::size_t i = 0; i < std::min(builds.size(), preparationGuideSet.size()); ++i) {
        preparationGuideSet[i]->SetData(builds[i]);
    }
    SetSelected();
}

void ShopPreparationPanel::SetSelected() {
    for (int i = 0; const auto& set : preparationGuideSet) {
        // Compares each index with the assistant's choice, so one pass both locks the new build's
        // button and frees the former one.
        set->SetInUse(i++ == shopAssistant->GetSelectedRecommendation());
    }
}

void ShopPreparationPanel::TogglePanel() {
    Sound::Post(isOpen ? "Play_Select_General" : "Play_Back", GetObject());
    SetOpen(!isOpen);
}

void ShopPreparationPanel::SetOpen(bool on) {
    isOpen = on;
    on ? blackOverlay->Show() : blackOverlay->Hide();
    // Parts that the template does not have are skipped.
    const auto move = [](const Ref<RectTransform>& part, Vec2 place) {
        if (part) part->SetAnchoredPosition(place);
    };
    // Drawer and carried items move by the same 491 in opposite directions: opening brings the
    // drawer up from -491 to 0 and the items down from 491 to 0.
    move(rect, {-397.5f, on ? 0.0f : -491.0f});
    move(ownedEquipmentRect, {-8.5f, on ? 0.0f : 491.0f});
    move(equipBuildRect, {-8.5f, on ? 49.5f : -49.5f});
    // Without a drawer to move, the sets themselves are switched on and off.
    if (!rect) {
        for (const auto& set : preparationGuideSet) set->GetObject().SetActive(on);
    }
    equipBuildText->SetText(Client::LocalizedData::GetLocalizedValue(on ? "shop_hidebuilds" : "shop_builds"));
}

}  // namespace Game
