// `SkillButtonManager`: the skill buttons of the player's hero, in an arc about the attack button. It makes one for
// each slot, keeps it with the skill that is there now, and passes on what it tells, with its slot; `SkillInput`
// listens.
//
// It also learns skills by itself where the settings say so.
#pragma once

#include <map>
#include <vector>

#include "battle/input/buttons/SkillButton.h"
#include "game/ids/SkillId.h"

namespace Game {

class CancelButton;
class SkillButtonUI;

class SkillButtonManager : public Engine::Component {
public:
    static constexpr bool NeedsRect = true;

    // The first argument of each event is the slot. The second is true for skills that charge, of which the server must
    // be told.
    Engine::Event<int, bool> Pressed, Canceled;
    Engine::Event<int, float, float> AutoTargetActivated, JoystickMoved, Directed;
    /// For skills that hit one unit. The last argument is true for a tap.
    Engine::Event<int, float, float, bool> DirectedTarget;
    Engine::Event<int, int> ObjectSelected;
    Engine::Event<int> Released, ReleasedWithAbnormalities, LevelUpReleased;
    Engine::Event<> CancelEnter, CancelExit;

    // Only for skills that are drawn on the minimap while the player aims.
    Engine::Event<> MinimapShowSkillPressed, MinimapShowSkillButtonUp;
    Engine::Event<float, float> MinimapShowSkillJoystickMoved;

    /// The cast of that slot found no target: its button can be pressed again.
    void EnableCastingSkillButton(int slotIndex);
    void ShowCancelButton(bool state);
    /// As a tap on that slot's button for it does; nothing happens while there is none.
    void Learn(int slotIndex);

    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

private:
    void OnPlayerKsatriyaChanged(KsatriyaView* view);
    void OnSkillSlotChanged(int objectId, SkillId previousSkillId, int slotIndex, int newSkillIndex);
    void AddButton(int slotIndex);
    /// To what the slots hold now.
    void BindAll();
    void Bind(int slotIndex, SkillView* skill);
    void ArrangeSkillButton();
    /// After a stun, a silence or death.
    void CancelAll();
    void CancelIfDisabled();

    void OnPressed(int slotIndex, bool isCharging);
    void OnDirected(int slotIndex, float x, float y, bool isAutoTarget);
    /// Cleans up after a press, whether it was cast or cancelled.
    void EndAim(int slotIndex);
    bool ShowsInMinimap(int slotIndex) const;

    /// Is there a point to spend?
    bool MayLearn() const;
    bool CanLevelUp(const SkillView& skill) const;
    void UpdateLevelUpButton();
    void ShowLevelUpButtons();
    void ShowLevelUpButton(int slotIndex, bool on);
    void HideLevelUpButton();
    void SetAutoLevelUpDelay();

    // Scene values
    Engine::Ref<SkillButton> buttonTemplate;
    Engine::Ref<CancelButton> cancelButton;

    std::vector<Engine::Ref<SkillButton>> skillButtons;
    std::vector<Engine::Ref<SkillButtonUI>> skillButtonUIs;  // of the buttons at the same places
    Engine::Ref<KsatriyaView> owner;
    Engine::Subscriptions ownersEvents;
    std::map<int, Engine::Subscriptions> skillsEvents;  // by slot
    bool isChoosingHero = false;                        // the portraits cover the buttons that learn skills
    double autoLevelUpTime = 0;
};

}  // namespace Game
