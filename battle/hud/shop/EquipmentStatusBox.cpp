/*
 * Writes a figure's name and value into two texts, or empties them; both SetData and Clear go
 * through Show, with the frame and the colour for their state.
 */
#include "battle/hud/shop/EquipmentStatusBox.h"

#include "client/texts/EquipmentText.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/PropertyText.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(EquipmentStatusBox);
ENGINE_SHEET(EquipmentStatusBox, "211x128 statusName / statusValue");

namespace {

/// What menus call MP is called by its name here.
const char* NameOf(const Client::FigureLabel& label) {
    // Mana and ManaPercentage get the same name; SetData passes it on to GetPropertyName, as it
    // does the names from the label.
    switch (label.figure) {
        case EquipmentParameter::Mana:
        case EquipmentParameter::ManaPercentage:
            return "Prana";
        case EquipmentParameter::ManaRegen:
            return "Prana Regen";
        default:
            return label.name;
    }
}

}  // namespace

void EquipmentStatusBox::Fields(FieldList& f) {
    f("statusName", statusName)("statusValue", statusValue).Optional("statusFrameImage", statusFrameImage);
    f.Optional("activeFramesSprite", activeFramesSprite).Optional("passiveFrameSprite", passiveFrameSprite);
}

void EquipmentStatusBox::SetData(EquipmentParameter parameter, float value) {
    constexpr Color Active{1, 0.945f, 0.494f, 1};
    const auto label = Client::FindFigureLabel(parameter);
    // A value of 32 with the unit "%" reads "32%". A parameter without a label gives an empty
    // name, so Show switches off the ground, and the value has no unit.
    Show(activeFramesSprite, label ? Client::GetPropertyName(NameOf(*label)) : "",
         Format("{0}{1}", value, label ? label->unit : ""), Active);
}

void EquipmentStatusBox::Clear(bool doesNothing) {
    constexpr Color Passive{0.6f, 0.6f, 0.6f, 1};
    Show(passiveFrameSprite, doesNothing ? Client::LocalizedData::GetLocalizedValue("shop_noeffect") : "", "", Passive);
}

void EquipmentStatusBox::Show(const SpriteRef& frame, const std::string& name, const std::string& value,
                              const Color& color) {
    if (statusFrameImage) statusFrameImage->SetSprite(frame);
    // An empty name hides the ground, so a cleared box that DetailPanel keeps active takes up room
    // without showing one.
    if (auto* ground = Get<Image>()) ground->SetEnabled(!name.empty());
    statusName->SetText(name);
    statusValue->SetText(value);
    for (const auto& text : {statusName, statusValue}) text->SetColor(color);
}

}  // namespace Game
