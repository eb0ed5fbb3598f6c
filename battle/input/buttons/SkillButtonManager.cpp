/*
 * Makes one button for each skill slot and joins it to the skill lying there, then passes each
 * button's events on with the slot number added. A new hero or a snapshot leads to BindAll, which
 * adds buttons as needed, binds and arranges them; a single slot change rebinds just that button.
 * A button and its SkillButtonUI share one index in two parallel vectors, and that index is the
 * slot. The level-up marks are worked out afresh from the hero's points, the skills' levels and
 * isChoosingHero whenever one of these changes. OnFrame learns skills after a delay if the setting
 * is on.
 */
#include "battle/input/buttons/SkillButtonManager.h"

#include "battle/ClientGameManager.h"
#include "battle/Slot.h"
#include "battle/input/WideScreen.h"
#include "battle/input/buttons/CancelButton.h"
#include "battle/input/buttons/SkillButtonUI.h"
#include "battle/views/KsatriyaView.h"
#include "battle/views/abilities/SkillView.h"
#include "client/AudioEvent.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/audio/Sound.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/Clock.h"
#include "game/tables/KsatriyaData.h"

namespace Game {

using Engine::AtOrNone;
using Engine::Vec2;

ENGINE_COMPONENT(SkillButtonManager);

void SkillButtonManager::Fields(Engine::FieldList& f) {
    f.Template("buttonTemplate", buttonTemplate);
    f("cancelButton", cancelButton);
}

void SkillButtonManager::OnCreated() {
    ShiftOnWideScreen(GetObject());
    const auto battle = ClientGameManager::Current();
    battle->GetGlobalEventSystem().ChangeSkillSlotEvent.Add(this, &SkillButtonManager::OnSkillSlotChanged);
    battle->server.SnapshotApplied.Add(this, &SkillButtonManager::BindAll);
    battle->PlayerKsatriyaChanged.Add(this, &SkillButtonManager::OnPlayerKsatriyaChanged);
    battle->GameFinished.Add(this, [this] { GetObject().SetActive(false); });
    // Switching the setting on starts the delay from that moment, so points already saved up
    // aren't spent at once.
    Client::PersistentLocalData::Settings().autoLevelUpSkill.Changed.Add(this, [this](bool isOn) {
        if (isOn) SetAutoLevelUpDelay();
    });
    // The cancel button doesn't know which skill is being aimed, so all buttons get the new
    // joystick sprite.
    const auto tell = [this](bool isInside) {
        for (const auto& button : skillButtons) button->SetJoystickSprite(isInside);
        (isInside ? CancelEnter : CancelExit).Raise();
    };
    cancelButton->ButtonEnter.Add(this, [tell] { tell(true); });
    cancelButton->ButtonExit.Add(this, [tell] { tell(false); });
    ShowCancelButton(false);
}

void SkillButtonManager::ShowCancelButton(bool state) { cancelButton->GetObject().SetActive(state); }

// ---- The hero ----

void SkillButtonManager::OnPlayerKsatriyaChanged(KsatriyaView* view) {
    // The same hero again changes nothing. For another one, the old subscriptions must go first,
    // or events of the former hero would still cancel aims and change buttons here. A null view
    // stops after that clean-up.
    if (view == owner.Get()) return;
    ownersEvents.Clear();
    skillsEvents.clear();
    owner = view;
    if (!owner) return;
    const auto update = [this] { UpdateLevelUpButton(); };
    owner->GetModel().skillPoint.Changed.Add(&ownersEvents, [update](int) { update(); });
    owner->Death.Add(&ownersEvents, [this](int) { CancelAll(); });
    owner->GetBuffList().Changed.Add(&ownersEvents, [this] { CancelIfDisabled(); });
    owner->RaksatriyaTransformed.Add(&ownersEvents, [this](int) { HideLevelUpButton(); });
    owner->RaksatriyaReverted.Add(&ownersEvents, update);
    BindAll();
}

void SkillButtonManager::BindAll() {
    if (!owner) return;
    // Aims are cancelled before the skills are replaced, because EndAim asks the skill bound at
    // that moment whether it is drawn on the minimap.
    if (owner->IsDead()) CancelAll();
    CancelIfDisabled();
    const int count = KsatriyaData::GetInt(owner->GetKsatriyaId(), Status::SkillSlotCount);
    for (int i = 0; i < count; ++i) {
        // Since i rises from 0, the new button lands at index i in both vectors. This has to come
        // before Bind, which indexes them without a check.
        if (i >= static_cast<int>(skillButtons.size())) AddButton(i);
        Bind(i, FindInSlot<SkillView>(owner->GetModel().skillSlot, i));
    }
    ArrangeSkillButton();
    UpdateLevelUpButton();
}

void SkillButtonManager::Bind(int slotIndex, SkillView* skill) {
    const auto slot = static_cast<std::size_t>(slotIndex);
    skillButtons[slot]->SetSkillView(skill);
    skillButtonUIs[slot]->SetSkill(skill, owner->GetKsatriyaSkinId());
    // Dropping the slot's old subscription first keeps a rebind from updating twice for each level
    // change. The map keeps its elements in place when others are added, so the address given to
    // Add stays good; a growing vector would move them.
    skillsEvents[slotIndex].Clear();
    if (skill) skill->SkillLevelChanged.Add(&skillsEvents[slotIndex], [this](int) { UpdateLevelUpButton(); });
}

void SkillButtonManager::OnSkillSlotChanged(int objectId, SkillId, int slotIndex, int newSkillIndex) {
    if (!owner || objectId != owner->GetObjectId()) return;
    constexpr int Passive = 3;  // it is in the skill list, too, but has no slot
    // Indices from 3 up move by one to step over the passive skill: 2 stays 2, but 3 becomes 4.
    const int index = newSkillIndex >= Passive ? newSkillIndex + 1 : newSkillIndex;
    if (AtOrNone(skillButtons, slotIndex)) Bind(slotIndex, FindInSlot<SkillView>(owner->GetModel().skillList, index));
    UpdateLevelUpButton();
}

void SkillButtonManager::ArrangeSkillButton() {
    static const std::map<std::size_t, std::vector<Vec2>> arcs = {
        {4, {{-475, 90}, {-380, 225}, {-270, 350}, {-125, 430}}},
        {3, {{-483, 129.5f}, {-390, 335}, {-175, 430}}},
    };
    // Each key equals the number of points in its arc, which is what makes the unchecked index
    // below valid. With any other number of buttons they stay where they are.
    const auto arc = arcs.find(skillButtons.size());
    if (arc == arcs.end()) return;
    for (std::size_t i = 0; i < skillButtons.size(); ++i) {
        skillButtons[i]->GetObject().GetRect()->SetAnchoredPosition(arc->second[i]);
    }
}

void SkillButtonManager::CancelAll() {
    for (const auto& button : skillButtons) button->CancelInput();
}

void SkillButtonManager::CancelIfDisabled() {
    // Needs an owner: BindAll checks for one, and the buff subscription is made only after the
    // same check.
    const BuffList& buffs = owner->GetBuffList();
    if (buffs.Has(BuffType::Stun) || buffs.Has(BuffType::Silence)) CancelAll();
}

// ---- What the buttons tell ----

void SkillButtonManager::AddButton(int slot) {
    // The handlers below capture the slot number, so a button belongs to one slot for good. A new
    // skill in that slot needs no new subscriptions here.
    const Engine::Ref<SkillButton> button = Engine::Instantiate(buttonTemplate, &GetObject());
    button->GetObject().SetActive(true);
    button->Initialize(slot);
    skillButtons.push_back(button);
    skillButtonUIs.emplace_back(button->Get<SkillButtonUI>());

    button->Pressed.Add(this, [this, slot](bool isCharging) { OnPressed(slot, isCharging); });
    button->AutoTargetActivated.Add(this, [this, slot](float x, float y) {
        AutoTargetActivated.Raise(slot, x, y);
        if (ShowsInMinimap(slot)) MinimapShowSkillJoystickMoved.Raise(x, y);
    });
    button->JoystickMoved.Add(this, [this, slot](float x, float y) {
        if (ShowsInMinimap(slot)) MinimapShowSkillJoystickMoved.Raise(x, y);
        JoystickMoved.Raise(slot, x, y);
    });
    button->Directed.Add(this, [this, slot](float x, float y, bool isTap) { OnDirected(slot, x, y, isTap); });
    button->Released.Add(this, [this, slot] {
        ShowCancelButton(false);
        Released.Raise(slot);
        EndAim(slot);
    });
    button->ReleasedWithAbnormalities.Add(this, [this, slot] {
        ShowCancelButton(false);
        ReleasedWithAbnormalities.Raise(slot);
        EndAim(slot);
    });
    // Here and for ObjectSelected, EndAim comes before the event, so listeners find isChoosingHero
    // already false. After a release it is the other way round.
    button->Canceled.Add(this, [this, slot](bool isCharging) {
        ShowCancelButton(false);
        EndAim(slot);
        Canceled.Raise(slot, isCharging);
    });
    button->ObjectSelected.Add(this, [this, slot](int targetId) {
        EndAim(slot);
        ObjectSelected.Raise(slot, targetId);
    });
    // Learn and OnFrame raise this same button event, so a tap, a call and automatic learning all
    // take this path.
    button->LevelUpReleased.Add(this, [this, slot] {
        Engine::Sound::Post(Client::AudioEvent::Game::UI::LevelUpSkill, GetObject());
        LevelUpReleased.Raise(slot);
    });
}

void SkillButtonManager::OnPressed(int slot, bool isCharging) {
    // The others are cancelled first: a Canceled event from one of them hides the cancel button
    // and clears isChoosingHero, which would undo what is set below.
    for (const auto& button : skillButtons) {
        if (button->GetSlotIndex() != slot) button->CancelInput();
    }
    using enum SkillTargetingShape;
    // The pressed button must hold a skill, as its view is used unchecked.
    const SkillTargetingShape shape = skillButtons[std::size_t(slot)]->GetSkillView()->GetTargetingShape();
    isChoosingHero = shape == GlobalAlly || shape == GlobalEnemy;
    // With isChoosingHero set, this call hides the level-up buttons; EndAim brings them back.
    if (isChoosingHero) ShowLevelUpButtons();
    if (!isChoosingHero && shape != GlobalUnit) ShowCancelButton(true);
    if (ShowsInMinimap(slot)) MinimapShowSkillPressed.Raise();
    Pressed.Raise(slot, isCharging);
}

void SkillButtonManager::OnDirected(int slot, float x, float y, bool isAutoTarget) {
    ShowCancelButton(false);
    const SkillView& skill = *skillButtons[std::size_t(slot)]->GetSkillView();
    // Only this shape passes on whether the press was a tap; for the others the flag is dropped.
    if (skill.GetTargetingShape() == SkillTargetingShape::SingleTargetCone) {
        DirectedTarget.Raise(slot, x, y, isAutoTarget);
    } else {
        Directed.Raise(slot, x, y);
    }
    EndAim(slot);
}

void SkillButtonManager::EndAim(int slot) {
    if (ShowsInMinimap(slot)) MinimapShowSkillButtonUp.Raise();
    // The flag must be false before ShowLevelUpButtons reads it. The exchange also spares the work
    // after aims that chose no hero.
    if (std::exchange(isChoosingHero, false)) ShowLevelUpButtons();
}

bool SkillButtonManager::ShowsInMinimap(int slot) const {
    const SkillView* skill = skillButtons[std::size_t(slot)]->GetSkillView();
    return skill && skill->ShowsInMinimap();
}

void SkillButtonManager::EnableCastingSkillButton(int slotIndex) {
    const auto* button = AtOrNone(skillButtons, slotIndex);
    const SkillView* skill = button ? (*button)->GetSkillView() : nullptr;
    if (skill) (*button)->TargetIdNull(skill->GetObjectId());
}

// ---- Learning ----

bool SkillButtonManager::CanLevelUp(const SkillView& skill) const {
    // The level that the hero needs for each level of a skill.
    static const std::vector<int> skillLimiter{1, 3, 5, 7, 9, 11}, skillUltiLimiter{4, 8, 12};
    // The current level is the index of the next one's requirement: an ordinary skill at level 2
    // needs hero level 5, an ultimate at level 1 needs 8. Past the end of the table there is no
    // entry and the answer is false. The owner must exist, so callers ask MayLearn first.
    const int level = skill.GetCurrentLevel();
    const int* needed = AtOrNone(skill.IsSkillUltimate() ? skillUltiLimiter : skillLimiter, level);
    return needed && level < skill.GetMaxLevel() && owner->GetModel().level >= *needed;
}

void SkillButtonManager::Learn(int slotIndex) {
    const auto* button = AtOrNone(skillButtons, slotIndex);
    const SkillView* skill = button ? (*button)->GetSkillView() : nullptr;
    if (skill && MayLearn() && CanLevelUp(*skill)) (*button)->LevelUpReleased.Raise();
}

bool SkillButtonManager::MayLearn() const {
    return owner && !owner->IsRaksatriya() && owner->GetModel().skillPoint != 0;
}

void SkillButtonManager::UpdateLevelUpButton() {
    // Besides the marks, this restarts the delay for automatic learning, so each change of points
    // or levels puts it off. Code that only needs the marks redrawn calls ShowLevelUpButtons
    // instead.
    ShowLevelUpButtons();
    if (Client::PersistentLocalData::Settings().autoLevelUpSkill) SetAutoLevelUpDelay();
}

void SkillButtonManager::ShowLevelUpButtons() {
    // Each button is switched on or off explicitly, so marks left from an earlier state disappear.
    const bool canLearn = MayLearn() && !isChoosingHero;
    for (const auto& button : skillButtons) {
        const SkillView* skill = button->GetSkillView();
        ShowLevelUpButton(button->GetSlotIndex(), canLearn && skill && CanLevelUp(*skill));
    }
}

void SkillButtonManager::ShowLevelUpButton(int slotIndex, bool on) {
    const auto slot = static_cast<std::size_t>(slotIndex);
    if (on) {
        skillButtons[slot]->EnableLevelUpButton();
        skillButtonUIs[slot]->ShowSkillTrait();
    } else {
        skillButtons[slot]->DisableLevelUpButton();
        skillButtonUIs[slot]->HideSkillTrait();
    }
}

void SkillButtonManager::HideLevelUpButton() {
    for (const auto& button : skillButtons) ShowLevelUpButton(button->GetSlotIndex(), false);
}

void SkillButtonManager::SetAutoLevelUpDelay() {
    constexpr double autoLevelUpDelay = 2;
    // With a point to spend at time 100, learning is due after 102. Without points the old time
    // stays, which does no harm because OnFrame checks the points too.
    if (owner && owner->GetModel().skillPoint >= 1) autoLevelUpTime = Engine::Clock::Real() + autoLevelUpDelay;
}

void SkillButtonManager::OnFrame(float) {
    /// For each level of the hero, from 0: the levels that the first three skills should have by then.
    static const std::vector<std::array<int, 3>> ExpectedSkillLevel = {
        {0, 0, 0}, {1, 0, 0}, {1, 1, 0}, {2, 1, 0}, {2, 1, 1}, {2, 2, 1}, {3, 2, 1}, {3, 3, 1},
        {3, 3, 2}, {4, 3, 2}, {4, 4, 2}, {5, 4, 2}, {5, 4, 3}, {5, 5, 3}, {5, 6, 3}, {6, 6, 3}};
    const bool isDue = owner && owner->GetModel().skillPoint >= 1 && Engine::Clock::Real() > autoLevelUpTime;
    if (!isDue || !Client::PersistentLocalData::Settings().autoLevelUpSkill) return;
    // The hero's level picks the row, and each row adds up to its own number, one point per level.
    // At level 3 the row is {2, 1, 0}: with skills at 1, 1 and 0, the first is learned. Levels
    // above 15 have no row, so the loop doesn't run.
    const auto* expected = AtOrNone(ExpectedSkillLevel, owner->GetModel().level.GetValue());
    for (int i = 0; expected && i < 3; ++i) {
        const auto* button = AtOrNone(skillButtons, i);
        // The same i serves as button and list index, as the first three skills come before the
        // passive one.
        const SkillView* skill = FindInSlot<SkillView>(owner->GetModel().skillList, i);
        if (!button || !skill || skill->GetCurrentLevel() >= (*expected)[std::size_t(i)]) continue;
        (*button)->LevelUpReleased.Raise();
        // One skill is learned per delay. Without the new delay the next frame would raise the
        // event again if points and levels hadn't changed yet.
        SetAutoLevelUpDelay();
        return;
    }
}

}  // namespace Game
