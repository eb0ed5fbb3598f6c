/*
 * Offers a fan of heroes to the player who holds the transformation stone and reports the pick.
 * Show turns the canvas on only while the player's hero is the holder, and is run again when the
 * hero or the holder changes. A press opens the fan, dragging points at a hero, and lifting the
 * finger raises RaksatriyaChooseEvent.
 */
#include "battle/input/buttons/RaksatriyaChooserButton.h"

#include "battle/ClientGameManager.h"
#include "battle/input/aiming/HeroFan.h"
#include "battle/views/KsatriyaView.h"
#include "engine/ui/Canvas.h"

namespace Game {

ENGINE_COMPONENT(RaksatriyaChooserButton);

void RaksatriyaChooserButton::Fields(Engine::FieldList& f) {
    f.Beside<Engine::Canvas>().Beside<Engine::Image>();
    stick.Fields(f);
    f("raksatriyaAllyFan", raksatriyaAllyFan)("remainingTimeUI", remainingTimeUI).Optional("label", label);
}

void RaksatriyaChooserButton::OnCreated() {
    Get<Engine::Canvas>()->SetEnabled(false);
    stick.Hide();
    const auto battle = ClientGameManager::Current();
    // The holder is watched only from Initialized on, because OnInitialized uses the game mode
    // without a null check.
    battle->Initialized.Add(this, &RaksatriyaChooserButton::OnInitialized);
    battle->PlayerKsatriyaChanged.Add(this, [this](KsatriyaView*) { Show(); });
    battle->GameFinished.Add(this, [this] { GetObject().SetActive(false); });
}

void RaksatriyaChooserButton::OnInitialized() {
    auto& holder = ClientGameManager::Current()->GetGameMode()->GetRaksatriyaManager().transformationStoneHolderId;
    holder.Changed.Add(this, [this](int) { Show(); });
    Show();
}

void RaksatriyaChooserButton::Show() {
    const auto battle = ClientGameManager::Current();
    const auto hero = battle->GetPlayerKsatriya();
    BaseGameMode* mode = battle->GetGameMode();
    // Either the hero or the mode may still be null here, since a change of hero also leads to
    // this method. The button then stays hidden.
    const bool isHolder =
        hero && mode && mode->GetRaksatriyaManager().transformationStoneHolderId == hero->GetObjectId();
    Get<Engine::Canvas>()->SetEnabled(isHolder);
}

void RaksatriyaChooserButton::OnFrame(float) {
    if (!Get<Engine::Canvas>()->IsEnabled()) return;
    const auto battle = ClientGameManager::Current();
    const int end = battle->GetGameMode()->GetRaksatriyaManager().GetTransformationExpirationTime();
    // The ring is full at the start and empties as time passes: with a quarter of the duration
    // left the fill is 0.25.
    remainingTimeUI->SetFillAmount(static_cast<float>(battle->GetTimeUntil(end)) /
                                   RaksatriyaManager::TransformationStoneDuration);
    // Forgets the chosen hero when he dies, even if he comes back.
    if (raksatriyaAllyFan->GetSelectedObjectId() == 0) raksatriyaAllyFan->Clear();
}

// ---- The choice ----

void RaksatriyaChooserButton::OnPointerDown(const Engine::PointerEvent&) {
    const auto hero = ClientGameManager::Current()->GetPlayerKsatriya();
    // isPressed stays false without a hero, so the drag and release of this finger are ignored
    // too.
    if (!hero) return;
    isPressed = true;
    if (label) label->SetEnabled(false);  // the stick lies there
    stick.Center();
    stick.Show();
    raksatriyaAllyFan->SetHeroes(FindHeroes(true, *hero, true));
    raksatriyaAllyFan->Show();
}

void RaksatriyaChooserButton::OnDragged(const Engine::PointerEvent& event) {
    if (!isPressed) return;
    stick.MoveTo(event.position);
    raksatriyaAllyFan->Point(stick.GetAim());
}

void RaksatriyaChooserButton::OnPointerUp(const Engine::PointerEvent& event) {
    // Reads and clears the flag in one step, so a release that follows no accepted press does
    // nothing.
    if (!std::exchange(isPressed, false)) return;
    if (label) label->SetEnabled(true);
    stick.Center();
    stick.Hide();
    raksatriyaAllyFan->Reset();
    const auto hero = ClientGameManager::Current()->GetPlayerKsatriya();
    // Read after Reset, so this relies on Reset closing the fan without forgetting the choice;
    // Clear is what forgets it.
    const int chosen = raksatriyaAllyFan->GetSelectedObjectId();
    // The id 0 stands for no choice. A cancelled touch closes the fan but chooses nobody.
    if (hero && chosen != 0 && !event.cancelled) RaksatriyaChooseEvent.Raise(hero->GetObjectId(), chosen);
}

}  // namespace Game
