/*
 * Follows the artifact of the own hero and shows, hides and sets up the button to match. A new
 * hero replaces the listener on the old one, and each change of the artifact ends in
 * `OnArtifactIdChanged`. Presses travel the other way, from the button out through the two public
 * events.
 */
#include "battle/input/ArtifactInput.h"

#include "battle/ClientGameManager.h"
#include "battle/input/WideScreen.h"
#include "battle/input/buttons/ArtifactButton.h"
#include "battle/input/buttons/ArtifactButtonUI.h"
#include "battle/views/KsatriyaView.h"

namespace Game {

ENGINE_COMPONENT(ArtifactInput);

void ArtifactInput::Fields(Engine::FieldList& f) {
    f.Beside<Engine::Canvas>()("artifactButton", artifactButton)("artifactButtonUI", artifactButtonUI);
}

void ArtifactInput::OnCreated() {
    ShiftOnWideScreen(GetObject());
    // Hidden until a hero with an artifact is reported.
    Get<Engine::Canvas>()->SetEnabled(false);
    const auto battle = ClientGameManager::Current();
    battle->PlayerKsatriyaChanged.Add(this, &ArtifactInput::OnPlayerKsatriyaChanged);
    battle->GameFinished.Add(this, [this] { GetObject().SetActive(false); });
    artifactButton->Selected.Add(this, [this] { Selected.Raise(); });
    artifactButton->TeleportSelected.Add(this, [this](int targetId) { SelectedTarget.Raise(targetId); });
}

void ArtifactInput::OnPlayerKsatriyaChanged(KsatriyaView* view) {
    // Drops the listener on the former hero, whose artifact would otherwise still change this
    // button.
    hero.Clear();
    if (view) view->GetModel().artifactId.Changed.Add(&hero, [this](ArtifactId id) { OnArtifactIdChanged(id); });
    // What the hero holds already is shown at once, without waiting for a change; no hero counts
    // as no artifact.
    OnArtifactIdChanged(view ? view->GetModel().artifactId.GetValue() : ArtifactId::None);
}

void ArtifactInput::OnArtifactIdChanged(ArtifactId id) {
    Get<Engine::Canvas>()->SetEnabled(id != ArtifactId::None);
    if (id == ArtifactId::None) return;
    artifactButtonUI->SetArtifact(id);
    artifactButton->SetTargetingShape(id == ArtifactId::Teleportation ? ArtifactTargetingShape::GlobalUnit
                                                                      : ArtifactTargetingShape::None);
}

}  // namespace Game
