#include "battle/hud/shop/EquipmentStatusBox.h"

#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(EquipmentStatusBox);
ENGINE_SHEET(EquipmentStatusBox, "211x88 statusName / statusValue");

namespace {

constexpr struct {
    EquipmentParameter parameter;
    const char* label;
    const char* unit = "";
} Labels[] = {
    {EquipmentParameter::Hp, "HP"},
    {EquipmentParameter::HPPercentage, "HP", "%"},
    {EquipmentParameter::Mana, "Prana"},
    {EquipmentParameter::ManaPercentage, "Prana", "%"},
    {EquipmentParameter::HpRegen, "HP Regeneration"},
    {EquipmentParameter::HPRegenPercentage, "HP Regeneration", "%"},
    {EquipmentParameter::ManaRegen, "Prana Regen"},
    {EquipmentParameter::AttackDamage, "Attack Damage"},
    {EquipmentParameter::AbilityPower, "Ability Power"},
    {EquipmentParameter::Armor, "Armor"},
    {EquipmentParameter::ArmorPierce, "Armor Pierce"},
    {EquipmentParameter::ArmorPiercePercentage, "Armor Pierce", "%"},
    {EquipmentParameter::MagicDefense, "Magic Defense"},
    {EquipmentParameter::MagicPierce, "Magic Pierce"},
    {EquipmentParameter::MagicPiercePercentage, "Magic Pierce", "%"},
    {EquipmentParameter::StatusResistance, "Status Resistance"},
    {EquipmentParameter::AttackSpeed, "Attack Speed"},
    {EquipmentParameter::AttackSpeedPercentage, "Attack Speed", "%"},
    {EquipmentParameter::CooldownReduction, "CD Reduction", "%"},
    {EquipmentParameter::CriticalChance, "Critical Chance", "%"},
    {EquipmentParameter::CriticalDamage, "Critical Damage"},
    {EquipmentParameter::MovementSpeed, "Movement Speed"},
    {EquipmentParameter::MovementSpeedPercentage, "Movement Speed", "%"},
    {EquipmentParameter::Lifesteal, "Lifesteal", "%"},
    {EquipmentParameter::SpellVamp, "Spell Vamp", "%"},
};

}  // namespace

void EquipmentStatusBox::Fields(FieldList& f) {
    f("statusName", statusName)("statusValue", statusValue).Optional("statusFrameImage", statusFrameImage);
    f.Optional("activeFramesSprite", activeFramesSprite).Optional("passiveFrameSprite", passiveFrameSprite);
}

void EquipmentStatusBox::SetData(EquipmentParameter parameter, float value) {
    constexpr Color Active{1, 0.945f, 0.494f, 1};
    const auto row = std::ranges::find(Labels, parameter, [](const auto& each) { return each.parameter; });
    const bool isKnown = row != std::end(Labels);
    Show(activeFramesSprite, isKnown ? row->label : "", Format("{0}{1}", value, isKnown ? row->unit : ""), Active);
}

void EquipmentStatusBox::Clear() {
    constexpr Color Passive{0.6f, 0.6f, 0.6f, 1};
    Show(passiveFrameSprite, "No Effect", "", Passive);
}

void EquipmentStatusBox::Show(const SpriteRef& frame, const std::string& name, const std::string& value,
                              const Color& color) {
    if (statusFrameImage) statusFrameImage->SetSprite(frame);
    statusName->SetText(name);
    statusValue->SetText(value);
    for (const auto& text : {statusName, statusValue}) text->SetColor(color);
}

}  // namespace Game
