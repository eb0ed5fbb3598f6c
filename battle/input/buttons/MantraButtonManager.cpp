/*
 * Keeps a row of mantra buttons in step with the player's hero and forwards what they report
 * through its own events. A change of hero or a server snapshot leads to BindAll, which makes
 * missing buttons, looks up the mantra of each slot and refreshes the dead and disabled states. A
 * press travels the other way, from a button's event through the handlers wired in AddButton to
 * the manager's event with the slot as first argument. The cancel button is shared by the whole
 * row: it appears on a press and goes when the press ends.
 */
#include "battle/input/buttons/MantraButtonManager.h"

#include "battle/ClientGameManager.h"
#include "battle/Slot.h"
#include "battle/input/WideScreen.h"
#include "battle/input/buttons/CancelButton.h"
#include "battle/input/buttons/MantraButtonUI.h"
#include "battle/views/KsatriyaView.h"
#include "battle/views/abilities/MantraView.h"
#include "engine/core/AtOrNone.h"

namespace Game {

ENGINE_COMPONENT(MantraButtonManager);

void MantraButtonManager::Fields(Engine::FieldList& f) {
    f.Beside<Engine::Canvas>();
    f.Template("buttonTemplate", buttonTemplate);
    f("cancelButton", cancelButton);
}

void MantraButtonManager::OnCreated() {
    mantraUICanvas = Get<Engine::Canvas>();
    ShiftOnWideScreen(GetObject());
    const auto battle = ClientGameManager::Current();
    battle->PlayerKsatriyaChanged.Add(this, &MantraButtonManager::OnPlayerKsatriyaChanged);
    // Runs again after every snapshot, which is cheap to repeat because BindAll reuses the buttons
    // that exist and returns at once without an owner.
    battle->server.SnapshotApplied.Add(this, &MantraButtonManager::BindAll);
    battle->GameFinished.Add(this, [this] { GetObject().SetActive(false); });
    battle->GetGlobalEventSystem().ChangeMantraSlotEvent.Add(this, [this](int objectId, int slot, int newMantraIndex) {
        // The event is global, so changes to other heroes are filtered out by object id. The new
        // index points into mantraList, while BindAll looks in mantraSlot.
        if (owner && objectId == owner->GetObjectId()) Bind(slot, owner->GetModel().mantraList, newMantraIndex);
    });
    // Every button is told, because the cancel button does not know which one is pressed; the
    // others ignore it.
    const auto tell = [this](bool isInside) {
        for (const auto& button : mantraButtons) button->SetCancelState(isInside);
        (isInside ? CancelEnter : CancelExit).Raise();
    };
    cancelButton->ButtonEnter.Add(this, [tell] { tell(true); });
    cancelButton->ButtonExit.Add(this, [tell] { tell(false); });
    ShowCancelButton(false);
}

void MantraButtonManager::ShowCancelButton(bool on) { cancelButton->GetObject().SetActive(on); }

// ---- The hero ----

void MantraButtonManager::OnPlayerKsatriyaChanged(KsatriyaView* view) {
    // Without this check, a repeated announcement of the same hero would subscribe and bind all
    // over again.
    if (view == owner.Get()) return;
    // Drops the subscriptions to the former hero, so that his death or buffs no longer reach these
    // buttons.
    ownersEvents.Clear();
    owner = view;
    if (!owner) return;
    owner->ObjectStateChanged.Add(&ownersEvents, [this](ObjectState state) {
        for (const auto& button : mantraButtons) button->CheckKsatriyaDeadState(state == ObjectState::Dead);
    });
    owner->GetBuffList().Changed.Add(&ownersEvents, [this] { CheckDisabled(); });
    owner->RaksatriyaTransformed.Add(&ownersEvents, [this](int) { mantraUICanvas->SetEnabled(false); });
    owner->RaksatriyaReverted.Add(&ownersEvents, [this] { mantraUICanvas->SetEnabled(true); });
    BindAll();
}

void MantraButtonManager::BindAll() {
    if (!owner) return;
    // The transformation events report only changes, so a hero who is already transformed when he
    // becomes the owner needs this look at his present state.
    mantraUICanvas->SetEnabled(!owner->IsRaksatriya());
    constexpr int SlotCount = 3;
    for (int slot = 0; slot < SlotCount; ++slot) {
        // Buttons are added in slot order and not removed here, so the index in mantraButtons
        // equals the slot. The handlers below rely on this.
        if (slot >= static_cast<int>(mantraButtons.size())) AddButton(slot);
        Bind(slot, owner->GetModel().mantraSlot, slot);
    }
    for (const auto& button : mantraButtons) button->CheckKsatriyaDeadState(owner->IsDead());
    CheckDisabled();
}

// The slot picks the button, and the index picks the mantra within the given list. A slot whose
// button has not been made yet is ignored, and a slot without a mantra hides its button.
void MantraButtonManager::Bind(int slot, const std::vector<int>& mantras, int index) {
    const auto* button = Engine::AtOrNone(mantraButtons, slot);
    if (!button) return;
    auto* view = FindInSlot<MantraView>(mantras, index);
    (*button)->SetMantraView(view);
    (*button)->Get<MantraButtonUI>()->SetMantra(view);
    (*button)->GetObject().SetActive(view);
}

void MantraButtonManager::CheckDisabled() {
    const BuffList& buffs = owner->GetBuffList();
    const bool isDisabled = buffs.Has(BuffType::Stun) || buffs.Has(BuffType::Silence);
    for (const auto& button : mantraButtons) button->CheckKsatriyaDisableMantra(isDisabled);
}

// ---- What the buttons tell ----

void MantraButtonManager::AddButton(int slot) {
    constexpr float First = -1000, Step = 150, Height = 100;
    const Engine::Ref<MantraButton> button = Engine::Instantiate(buttonTemplate, &GetObject());
    button->GetObject().SetActive(true);
    // Slots 0, 1 and 2 land at x = -1000, -850 and -700.
    button->GetObject().GetRect()->SetAnchoredPosition({First + Step * static_cast<float>(slot), Height});
    button->Initialize(slot);
    mantraButtons.push_back(button);

    // The target event is captured by reference. This works because the targets are members of the
    // manager, which is also the subscriber.
    const auto pass = [this](auto& from, auto& to) { from.Add(this, [&to](auto... values) { to.Raise(values...); }); };
    const auto passEnd = [this](auto& from, auto& to) {
        from.Add(this, [this, &to](int ended) {
            ShowCancelButton(false);
            to.Raise(ended);
        });
    };
    button->Pressed.Add(this, &MantraButtonManager::OnPressed);
    pass(button->AutoTargetActivated, AutoTargetActivated);
    pass(button->JoystickMoved, JoystickMoved);
    button->Directed.Add(this, &MantraButtonManager::OnDirected);
    passEnd(button->Released, Released);
    passEnd(button->Canceled, Canceled);
    pass(button->ObjectSelected, ObjectSelected);
}

void MantraButtonManager::OnPressed(int slot) {
    const auto shape = mantraButtons[std::size_t(slot)]->GetMantraView()->GetTargetingShape();
    // Mantras of the GlobalUnit shape are pressed without bringing up the cancel button.
    if (shape != MantraTargetingShape::GlobalUnit) ShowCancelButton(true);
    Pressed.Raise(slot);
}

void MantraButtonManager::OnDirected(int slot, float x, float y, bool isAutoTarget) {
    ShowCancelButton(false);
    const auto shape = mantraButtons[std::size_t(slot)]->GetMantraView()->GetTargetingShape();
    // Only this shape passes on whether the cast was a tap; for the others the flag is dropped.
    if (shape == MantraTargetingShape::SingleTargetCone) {
        DirectedTarget.Raise(slot, x, y, isAutoTarget);
    } else {
        Directed.Raise(slot, x, y);
    }
}

}  // namespace Game
