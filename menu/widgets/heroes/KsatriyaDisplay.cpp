/*
 * Shows a hero's model with its entrance, sounds and cameras. Show calls Enter only when the skin
 * changes; Enter replaces the model, starts the sounds and leaves SetActiveCamera waiting for the
 * entrance to end. The request number ties that wait to its model, so removing the model makes the
 * wait outdated.
 */
#include "menu/widgets/heroes/KsatriyaDisplay.h"

#include "engine/audio/SoundBank.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/Clock.h"
#include "engine/ui/Sheet.h"
#include "game/ids/SkinNumbers.h"

namespace Menu {

using namespace Engine;
using namespace Game;

ENGINE_COMPONENT(KsatriyaDisplay);
ENGINE_SHEET(KsatriyaDisplay, "_ / _ _");

void KsatriyaDisplay::Fields(FieldList& f) {
    ModelDisplay::Fields(f);
    f.Optional("ksatriyaCamera", ksatriyaCamera);
}

void KsatriyaDisplay::Show(KsatriyaSkinId ksatriyaSkinId, int skinPart1, int skinPart2, int skinPart3) {
    StopTurning();
    if (ksatriyaSkinId != currentSkin) {
        currentSkin = ksatriyaSkinId;
        Enter();
    }
    // There is no model for NONE, or when none could be made.
    if (!currentObject) return;
    for (auto* wearer : currentObject->FindAllBelow<KsatriyaSkinPartDisplay>(true)) {
        for (const int part : {skinPart1, skinPart2, skinPart3}) {
            if (part != 0) wearer->SetSkinTexture(part);
        }
    }
}

void KsatriyaDisplay::ShowWorn(KsatriyaSkinId skin, std::span<const int> parts) {
    // With parts {0, 7}, slot 1 wears 7. Slot 0 holds zero and slot 2 lies past the end, so both
    // get the skin's first look.
    const auto part = [&](int slot) {
        const int* worn = AtOrNone(parts, slot);
        return worn && *worn != 0 ? *worn : FirstLookOf(skin, slot);
    };
    Show(skin, part(0), part(1), part(2));
}

void KsatriyaDisplay::Reshow() {
    StopTurning();
    Enter();
}

void KsatriyaDisplay::Enter() {
    GetObject().SetActive(true);
    // Comes before the check for NONE, so that showing nobody also clears the old model and its
    // sounds.
    RemoveModel();
    StopSounds();
    if (currentSkin == KsatriyaSkinId::NONE) return;
    currentObject = MakeModel("ksatriya", TextOf(currentSkin));
    PlaySounds();
    if (!currentObject) return;
    const auto* animator = currentObject->FindBelow<Animator>(true);
    displayAnimationTime = animator ? animator->GetStateLength() : 0;
    // An entrance of 2.5 seconds that begins at 10 gives 12.5. Without an animator the length is
    // 0, and this is the present time.
    rotatableStartTime = Clock::Game() + displayAnimationTime;
    Forget(SetActiveCamera());
}

Task<void> KsatriyaDisplay::SetActiveCamera() {
    const auto entrance = entrances.Next();
    ksatriyaSpecialCamera = currentObject->FindBelow<KsatriyaCameraDisplay>(true);
    if (ksatriyaSpecialCamera) {
        ksatriyaSpecialCamera->EnableCamera();
        if (ksatriyaCamera) ksatriyaSpecialCamera->SetSensorSize(ksatriyaCamera->GetSensorSize());
    }
    // One of the two cameras is on at a time: the display's own stays off while the model brings
    // one.
    if (ksatriyaCamera) ksatriyaCamera->SetEnabled(!ksatriyaSpecialCamera);
    co_await GameSeconds(displayAnimationTime);
    // During the wait another entrance may have begun or the model may have been removed; the
    // cameras are then no longer this call's to switch.
    if (!entrance.IsLatest()) co_return;
    if (ksatriyaSpecialCamera) ksatriyaSpecialCamera->DisableCamera();
    if (ksatriyaCamera) ksatriyaCamera->SetEnabled(true);
}

void KsatriyaDisplay::Hide() {
    currentSkin = KsatriyaSkinId::NONE;  // so that the next hero plays an entrance
    GetObject().SetActive(false);
    StopSounds();
}

void KsatriyaDisplay::Close() {
    Hide();
    RemoveModel();
}

void KsatriyaDisplay::RemoveModel() {
    // Must happen even without a model, and before it is destroyed, so that a waiting
    // SetActiveCamera stops.
    entrances.Drop();
    if (!currentObject) return;
    if (auto* bank = currentObject->FindBelow<SoundBank>(true)) bank->Unload();
    Destroy(currentObject);
}

// ---- Sounds ----

void KsatriyaDisplay::PlaySounds() {
    const int skin = static_cast<int>(currentSkin);
    const std::string hero(NameOf(KsatriyaId(skin / 100)));
    if (hero.empty()) return;
    const bool hasOwn = skin % 100 != 0 && IsDeclared(currentSkin);
    const auto post = [&](const std::string& event) {
        // Skin 302 is skin 2 of hero 3 and tries the event with "_Skin_02" first. If that gives no
        // playing id, the hero's plain event is posted.
        const PlayingId own = hasOwn ? Sound::Post(fmt::format("{}_Skin_{:02}", event, skin % 100), GetObject()) : 0;
        return own != 0 ? own : Sound::Post(event, GetObject());
    };
    sfx = post("Play_Display_KSA_" + hero.substr(hero.size() - 3));
    va = post("Play_VK_" + hero + "_Display");
}

void KsatriyaDisplay::StopSounds() {
    // Forgets the id as it stops the sound, so a second call does not stop the same id again.
    Sound::Stop(std::exchange(sfx, 0));
    Sound::Stop(std::exchange(va, 0));
}

}  // namespace Menu
