/*
 * Shows a hero's skills as buttons and opens the description of a tapped one. A tap goes from the
 * button's `SkillTapped` to `ShowSkillDescription`, which closes what is open, then shows the
 * fitting card, the blackout and the ring around the button. `currentSelectedSkill` remembers what
 * is open, and `HideSkillDescription` is the one place that resets it together with the card,
 * buttons and blackout.
 */
#include "menu/widgets/heroes/KsatriyaSkills.h"

#include "client/ClientResourceManager.h"
#include "engine/core/Clock.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "foundation/CanvasOrder.h"
#include "game/tables/KsatriyaData.h"

namespace Menu {

using namespace Engine;
using namespace Game;

// ---- A skill's button ----

ENGINE_COMPONENT(SkillButtonIndicator);
ENGINE_COMPONENT(KsatriyaSkillButton);
ENGINE_SHEET(KsatriyaSkillButton, "88x88 skillIcon");

void SkillButtonIndicator::Turn() {
    constexpr double DegreesPerSecond = 30;
    // The angle comes from the clock, not from the last frame, so the speed doesn't depend on the
    // frame rate: 13 seconds give 390 degrees, which is 30. The remainder is taken as a double,
    // before a long running time could make a float coarse.
    GetTransform().SetLocalEuler({0, 0, float(std::fmod(DegreesPerSecond * Clock::Real(), 360))});
}

void KsatriyaSkillButton::Fields(FieldList& f) {
    Tappable::Fields(f);
    f.Beside<Canvas>()("skillIcon", skillIcon)("selectedIndicator", selectedIndicator);
    f.Optional("noSkillSprite", noSkillSprite);
}

void KsatriyaSkillButton::CompletePlainly() {
    auto& ring = *selectedIndicator->Get<Image>();
    ring.SetSprite(FindIcon("loading"));
    ring.SetColor(Palette::Accent);
    // The ring lies over the button and would otherwise catch its taps.
    ring.SetTakesTouches(false);
    constexpr float Around = 8;
    RectTransform& rect = *selectedIndicator->GetObject().GetRect();
    rect.Stretch();
    // The ring reaches 8 units past its parent on each side: around an area of 88 it is 104 wide.
    rect.SetOffsets({-Around, -Around}, {Around, Around});
    noSkillSprite = FindIcon("lock");
}

void KsatriyaSkillButton::OnCreated() {
    Tapped.Add(this, [this] {
        // Reads the skill at the time of the tap, so one subscription serves whatever `SetData`
        // puts here later.
        if (currentSkillId != SkillId::NONE) SkillTapped.Raise(currentSkillId);
    });
}

void KsatriyaSkillButton::SetData(SkillId skill, KsatriyaSkinId skin) {
    currentSkillId = skill;
    skillIcon->SetSprite(skill == SkillId::NONE ? noSkillSprite
                                                : Client::ClientResourceManager::LoadSkillIcon(skill, skin));
}

void KsatriyaSkillButton::ChangeButtonState(bool on) {
    selectedIndicator->GetObject().SetActive(on);
    auto& canvas = *Get<Canvas>();
    // A chosen button leaves the order of its parent canvas and rises above the blackout, which
    // lies one step below `AboveModels`. When it isn't chosen, the order set below has no effect.
    canvas.SetOverridesSorting(on);
    canvas.SetSortingOrder(Foundation::CanvasOrder::AboveModels);
}

// ---- All of them ----

ENGINE_COMPONENT(HideSkillDetail);
ENGINE_COMPONENT(KsatriyaSkills);
ENGINE_SHEET(KsatriyaSkills, "skillButtons");

void KsatriyaSkills::Fields(FieldList& f) {
    constexpr int Skills = 4;
    f("skillButtons", skillButtons, Skills)("blackout", blackout);
    f("normalSkill", normalSkill)("ultimateSkill", ultimateSkill)("passiveSkill", passiveSkill);
}

void KsatriyaSkills::CompletePlainly() {
    constexpr Vec2 BeyondAnyScreen{6000, 4000};
    blackout->GetRect()->SetSizeDelta(BeyondAnyScreen);
    auto& canvas = blackout->Add<Canvas>();
    canvas.SetOverridesSorting(true);
    canvas.SetSortingOrder(Foundation::CanvasOrder::AboveModels - 1);
    blackout->Add<Image>().SetColor(Palette::Shade);
    // Needs the image added just before, which it expects beside it.
    blackout->Add<HideSkillDetail>();
}

void KsatriyaSkills::OnCreated() {
    for (const auto& button : skillButtons) button->SkillTapped.Add(this, &KsatriyaSkills::ShowSkillDescription);
    HideSkillDescription();
}

void KsatriyaSkills::Show(KsatriyaSkinId skin) {
    const KsatriyaId hero = HeroOf(skin);
    const auto skills = hero == KsatriyaId::NONE ? std::vector<int>() : KsatriyaData::GetIntArray(hero, Status::Skill);
    // A hero with fewer skills than buttons leaves the last ones with `NONE`, which shows the
    // empty picture and ignores taps.
    for (std::size_t i = 0; i < skillButtons.size(); ++i) {
        skillButtons[i]->SetData(i < skills.size() ? SkillId(skills[i]) : SkillId::NONE, skin);
    }
    // An open description would belong to the hero shown before.
    HideSkillDescription();
}

KsatriyaSkillDetail* KsatriyaSkills::DetailOf(SkillId skill) const {
    // The last digit picks the card, so 11 is treated like 1 and 13 like 3. Other digits have no
    // card, and a tap on such a skill only closes what is open.
    switch (int(skill) % 10) {  // the skills of a hero's other form count from 11
        case 1:
        case 2:
            return normalSkill.Get();
        case 3:
            return ultimateSkill.Get();
        case 4:
            return passiveSkill.Get();
        default:
            return nullptr;
    }
}

void KsatriyaSkills::ShowSkillDescription(SkillId skill) {
    // Must be read before `HideSkillDescription` resets the selection; otherwise a second tap
    // would open the description again instead of closing it.
    const bool isOpen = skill == currentSelectedSkill;
    HideSkillDescription();
    KsatriyaSkillDetail* detail = DetailOf(skill);
    if (isOpen || !detail) return;
    currentSelectedSkill = skill;
    blackout->SetActive(true);
    detail->Show(skill);
    for (const auto& button : skillButtons) {
        if (button->GetCurrentSkillId() != skill) continue;
        button->ChangeButtonState(true);
        // Places the card beside the button that holds the skill, which is known only by comparing
        // ids.
        detail->StandBeside(button->GetObject());
    }
}

void KsatriyaSkills::HideSkillDescription() {
    // Finds the open card by the selected skill, so this must come before the reset below.
    if (KsatriyaSkillDetail* open = DetailOf(currentSelectedSkill)) open->Hide();
    currentSelectedSkill = SkillId::NONE;
    for (const auto& button : skillButtons) button->ChangeButtonState(false);
    blackout->SetActive(false);
}

}  // namespace Menu
