/*
 * Draws one skill button. SetSkill puts in what stays the same while a skill is bound, such as
 * icon, trait and level box, and follows the skill's level; Update then reads cooldown and
 * obstacles from the skill view in each frame. Effects are started by the button's own events,
 * apart from the one for a finished cooldown, which Update finds by comparing with the frame
 * before.
 */
#include "battle/input/buttons/SkillButtonUI.h"

#include "battle/ClientGameManager.h"
#include "battle/input/buttons/SkillButton.h"
#include "battle/input/buttons/SkillLevelBox.h"
#include "battle/input/buttons/SkillText.h"
#include "battle/views/abilities/SkillView.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Palette.h"
#include "foundation/ResourceManager.h"

namespace Game {

using Engine::Color;

ENGINE_COMPONENT(SkillButtonUI);

namespace {

Color GetTraitColor(SkillTrait trait) {
    constexpr std::pair<SkillTrait, int> colors[] = {
        {SkillTrait::Damage, 0xCF5657}, {SkillTrait::Heal, 0x94DE4C},   {SkillTrait::DoT, 0x38B28E},
        {SkillTrait::Burst, 0x714AD0},  {SkillTrait::AoE, 0x5D5FE0},    {SkillTrait::Buff, 0xEFCE38},
        {SkillTrait::CC, 0x856F52},     {SkillTrait::Shield, 0xF098C1}, {SkillTrait::Conceal, 0x4C4B4E},
        {SkillTrait::Blink, 0x3F6C38},  {SkillTrait::Summon, 0xA7D2A6}, {SkillTrait::Morph, 0x173B95}};
    // The search compares only the trait of each pair. One that isn't listed gets the default
    // colour.
    const auto* color = std::ranges::find(colors, trait, &std::pair<SkillTrait, int>::first);
    return color == std::end(colors) ? Color{} : Engine::Palette::FromHex(color->second);
}

// The effects are optional scene values, so a button without one simply plays nothing.
void Play(const Engine::Ref<Engine::ParticleEffect>& effect) {
    if (effect) effect->Play();
}

}  // namespace

void SkillButtonUI::Fields(Engine::FieldList& f) {
    f("skillButton", skillButton)("skillIcon", skillIcon)("skillIconRect", skillIconRect);
    state.Fields(f);
    f("notLearnedLayer", notLearnedLayer)("traitObject", traitObject)("traitLabel", traitLabel)("traitColor",
                                                                                                traitColor);
    f.Optional("press_VFX", press_VFX).Optional("finishCD_VFX", finishCD_VFX);
    f.Optional("levelUpPressed_VFX", levelUpPressed_VFX).Optional("levelUpTrail_VFX", levelUpTrail_VFX);
}

void SkillButtonUI::OnCreated() {
    state.cooldown.cooldownText->SetText("");
    notLearnedLayer->SetEnabled(true);
    // These three events end a press with a cast. Canceled and ReleasedWithAbnormalities have no
    // handler here, so they show no effect.
    skillButton->ObjectSelected.Add(this, [this](int) { Play(press_VFX); });
    skillButton->Directed.Add(this, [this](float, float, bool) { Play(press_VFX); });
    skillButton->Released.Add(this, [this] { Play(press_VFX); });
    skillButton->LevelUpReleased.Add(this, [this] {
        Play(levelUpPressed_VFX);
        Play(levelUpTrail_VFX);
    });
    ClientGameManager::Current()->GameFinished.Add(this, [this] {
        for (const auto& effect : {press_VFX, finishCD_VFX, levelUpPressed_VFX, levelUpTrail_VFX}) {
            if (effect) effect->GetObject().SetActive(false);
        }
    });
}

// ---- The skill ----

void SkillButtonUI::SetSkill(SkillView* view, KsatriyaSkinId skinId) {
    // This comes before the null check, so an emptied slot no longer hears of its former skill's
    // levels.
    skillsEvents.Clear();
    skillView = view;
    // An empty slot hides the whole button.
    GetObject().SetActive(view);
    if (!view) return;
    view->SkillLevelChanged.Add(&skillsEvents, [this](int level) { SetCurrentLevel(level); });
    skillIcon->SetSprite(LoadSkillIcon(view->GetSkillId(), skinId));
    const auto traits = SkillData::GetIntArray(view->GetSkillId(), SkillParameter::Traits);
    if (!traits.empty()) {
        // Only the first trait of the list is shown, by its text and its colour.
        traitLabel->SetText(Client::LocalizedData::GetLocalizedValue("trait_" + TextOf(SkillTrait(traits[0]))));
        traitColor->SetColor(GetTraitColor(SkillTrait(traits[0])));
    }
    // The box must be right before the level is set, because SetCurrentLevel fills whichever box
    // is there.
    SetLevelIndicator(view->GetMaxLevel());
    SetCurrentLevel(view->GetCurrentLevel());
    state.rechargeLayer->GetObject().SetActive(view->GetRechargeTime() > 0);
    Update();
}

void SkillButtonUI::SetLevelIndicator(int maxLevel) {
    // A box is replaced only when the number of levels differs: from 6 to 3 the old one is
    // destroyed and LevelBoxB takes its place, while another skill with 6 keeps it.
    if (levelBox && levelBox->GetLevelCount() == maxLevel) return;
    if (levelBox) Engine::Destroy(&levelBox->GetObject());
    using namespace Foundation;
    const auto box = ResourceManager::Load<SkillLevelBox>(AssetSource::AssetBundle, "ingameui/skillui",
                                                          maxLevel == 6 ? "LevelBoxA" : "LevelBoxB");
    if (!box) return;
    levelBox = Engine::Instantiate(box, skillIconRect->GetObject().GetParent());
    levelBox->GetObject().SetFirstSibling();
}

void SkillButtonUI::SetCurrentLevel(int level) {
    // There is no box if its asset couldn't be loaded; the layer for unlearned skills works
    // without it.
    if (levelBox) levelBox->SetLevel(level);
    notLearnedLayer->SetEnabled(level == 0);
}

// ---- Its state ----

void SkillButtonUI::Update() {
    if (!skillView) return;
    // Cooldown and obstacles are shown only for a learned skill; at level 0 just the owner's state
    // and the icon's colour are kept up to date.
    if (skillView->GetCurrentLevel() > 0) {
        const bool isCoolingDown = state.ShowWaits(*skillView);
        // The exchange stores the new state and returns the old one, so the effect plays once, in
        // the frame where cooling ends: for true, true, false, false it plays at the third.
        if (std::exchange(coolingDown, isCoolingDown) && !isCoolingDown) Play(finishCD_VFX);
        state.ShowLacks(*skillView);
    }
    state.ShowOwner(*skillView);
    skillIcon->SetColor(GetIconColor(skillView->GetOwner()));
}

}  // namespace Game
