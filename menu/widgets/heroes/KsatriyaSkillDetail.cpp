/*
 * Fills the cards that describe one skill. The plain card writes name, description, cooldown and
 * trait icons; the usable one first lets the plain card do that, then adds a table with a heading
 * row of levels and a row for each further value. Both get their numbers from `SkillData`, level
 * by level. Icons and rows are kept and reused between skills, so each `Show` must also hide those
 * that the new skill doesn't need.
 */
#include "menu/widgets/heroes/KsatriyaSkillDetail.h"

#include <fmt/ranges.h>

#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/SkillDescriptionDecoder.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "foundation/ResourceManager.h"
#include "game/SkillTrait.h"
#include "game/tables/SkillData.h"

namespace Menu {

using namespace Game;
using Engine::FieldList;

ENGINE_COMPONENT(KsatriyaSkillDetail);
ENGINE_SHEET(KsatriyaSkillDetail,
             "[#skillName / traitsParent / skillDescription / ('@ksatriya_cooldown' skillCooldown)]");
ENGINE_COMPONENT(KsatriyaUsableSkillDetail);
ENGINE_SHEET(KsatriyaUsableSkillDetail,
             "[#skillName / traitsParent / skillDescription / ('@ksatriya_cooldown' skillCooldown) / "
             "('@ksatriya_manacost' skillManaCostValue) / levelRow / figureRows0 / figureRows1 / figureRows2 / "
             "figureRows3 / figureRows4 / figureRows5 / figureRows6]");
ENGINE_COMPONENT(SkillFigureRow);
ENGINE_SHEET(SkillFigureRow, "parameterName:230 value0 value1 value2 value3 value4 value5");

namespace {

/// Calls `write` for each level of the skill.
std::vector<std::string> WriteLevels(SkillId skill, auto write) {
    // Levels count from 1, as in `SkillData`. The result has one text for each level, and is empty
    // if the skill's highest level is 0.
    std::vector<std::string> levels;
    const int count = SkillData::GetInt(skill, SkillParameter::MaxLevel);
    for (int level = 1; level <= count; ++level) levels.push_back(write(level));
    return levels;
}

std::string WriteFigure(SkillId skill, SkillParameter figure) {
    // Level 1 decides for all: a value of 0 there gives "-", even if higher levels have one.
    if (SkillData::GetFloat(skill, figure, 1) == 0) return "-";
    // Three levels with 10, 8.5 and 7 become "10 / 8.5 / 7".
    return fmt::format("{}", fmt::join(WriteLevels(skill,
                                                   [&](int level) {
                                                       return Engine::Format("{0}",
                                                                             SkillData::GetFloat(skill, figure, level));
                                                   }),
                                       " / "));
}

}  // namespace

void KsatriyaSkillDetail::Fields(FieldList& f) {
    DetailCard::Fields(f);
    f("skillName", skillName)("skillDescription", skillDescription)("skillCooldown", skillCooldown);
    // The mana cost is optional here because this card's own sheet has no such text; `Show` tests
    // it before writing.
    f("traitsParent", traitsParent).Optional("skillManaCostValue", skillManaCostValue);
}

void KsatriyaSkillDetail::Show(SkillId skill) {
    UpdateTraits(skill);
    skillName->SetText(Client::LocalizedData::GetSkillString(skill, Client::LocalizedParameter::Name));
    skillDescription->SetText(Client::SkillDescriptionDecoder::Describe(skill));
    skillCooldown->SetText(WriteFigure(skill, SkillParameter::Cooldown));
    if (skillManaCostValue) skillManaCostValue->SetText(WriteFigure(skill, SkillParameter::ManaCost));
    Reveal();
}

void KsatriyaSkillDetail::UpdateTraits(SkillId skill) {
    std::vector<int> shown = SkillData::GetIntArray(skill, SkillParameter::Traits);
    // `None` may stand in the data, but must not take up an icon.
    std::erase(shown, int(SkillTrait::None));
    // Icons are only added, never destroyed. After a skill with three traits, one with two loads
    // nothing and creates nothing.
    if (traits.size() < shown.size()) {
        using namespace Foundation;
        const auto picture =
            ResourceManager::Load<Engine::Image>(AssetSource::AssetBundle, "ingameui/statuspanel", "SkillTraitObject");
        // If the picture can't be loaded, no icons are added, and the loops below show as many
        // traits as there are icons.
        while (picture && traits.size() < shown.size()) {
            traits.push_back(Engine::Instantiate(picture, traitsParent.Get()));
        }
    }
    // Goes over the icons, not the traits, so that those left from a skill with more traits are
    // hidden.
    for (std::size_t i = 0; i < traits.size(); ++i) {
        traits[i]->GetObject().SetActive(i < shown.size());
        if (i >= shown.size()) continue;
        traits[i]->SetSprite(
            Client::ClientResourceManager::LoadSprite("common/skilltraitsicon", TextOf(SkillTrait(shown[i]))));
    }
}

// ---- The table ----

void SkillFigureRow::Show(const std::string& name, const std::vector<std::string>& values) {
    parameterName->SetText(name);
    // Goes over the columns that the row has: a skill with four levels hides the last two of six,
    // and values beyond the last column are dropped.
    for (std::size_t i = 0; i < parameterValues.size(); ++i) {
        parameterValues[i]->GetObject().SetActive(i < values.size());
        if (i < values.size()) parameterValues[i]->SetText(values[i]);
    }
    GetObject().SetActive(true);
}

void KsatriyaUsableSkillDetail::Fields(FieldList& f) {
    constexpr int MostFigures = 7;
    KsatriyaSkillDetail::Fields(f);
    // Binds the mana cost again, now as a field that this card must have. `figureRows` needs as
    // many rows as the sheet names, 0 to 6.
    f("skillManaCostValue", skillManaCostValue)("levelRow", levelRow)("figureRows", figureRows, MostFigures);
}

void KsatriyaUsableSkillDetail::Show(SkillId skill) {
    KsatriyaSkillDetail::Show(skill);
    std::size_t count = 0;
    for (const std::string& name : SkillData::GetStringArray(skill, "ShownInDescription")) {
        const auto figure = Engine::ParseEnum<SkillParameter>(name);
        const bool isTold = figure == SkillParameter::Cooldown || figure == SkillParameter::ManaCost;
        // Leaves out names that are no `SkillParameter`, the two values that the card already
        // tells above the table, and whatever comes after the last row is taken.
        if (!figure || isTold || count == figureRows.size()) continue;
        using namespace Client::SkillDescriptionDecoder;
        // `count` grows only for a value that is shown, so the rows fill from the top without
        // gaps.
        figureRows[count++]->Show(GetParameterName(*figure), WriteLevels(skill, [&](int level) {
                                      return GetParameterValueString(*figure,
                                                                     SkillData::GetFloat(skill, *figure, level));
                                  }));
    }
    // The rows below may still hold the values of the skill shown before.
    for (std::size_t i = count; i < figureRows.size(); ++i) figureRows[i]->GetObject().SetActive(false);
    levelRow->Show(Client::LocalizedData::GetLocalizedValue("ksatriya_level"),
                   WriteLevels(skill, [](int level) { return std::to_string(level); }));
    // Must come after `levelRow->Show`, which makes the row active: a table without values needs
    // no heading.
    levelRow->GetObject().SetActive(count > 0);
}

}  // namespace Menu
