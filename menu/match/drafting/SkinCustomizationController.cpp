/*
 * Lets the player choose a hero's skin and a look for each part of that skin, and passes both
 * choices on as events. Show starts Update, which asks whether the hero is owned, sets the parts
 * and then draws the looks worn on them. A tap on a part starts OpenPart, which lists the looks to
 * choose from. Both wait for answers, so each takes a number (`requests`, `openings`) and gives up
 * when a newer run has replaced it. `parts` and `currentPartIndex` belong together: whoever
 * replaces the parts must also close the open one.
 */
#include "menu/match/drafting/SkinCustomizationController.h"

#include <algorithm>

#include "client/session/Heroes.h"
#include "engine/core/AtOrNone.h"
#include "engine/ui/Sheet.h"
#include "game/ids/GameModeId.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Match {

using namespace Client::SessionData;

ENGINE_COMPONENT(SkinCustomizationController);
ENGINE_SHEET(SkinCustomizationController,
             "(_ notOwnedText'@battledrafting_skinsofowned' _) / skinList:1 / {skinParts} / textureParent:112 / (_ "
             "resetButton)");

namespace {

constexpr int Slots = 3;

/// The look that everybody has.
int GetFirstTexture(KsatriyaSkinId skin, int slot) { return int(skin) * 1000 + (slot + 1) * 100; }

}  // namespace

void SkinCustomizationController::Fields(Engine::FieldList& f) {
    KsatriyaSubPanel::Fields(f);
    f("hideSkinTextureList", hideSkinTextureList)("skinList", skinList)("skinParts", skinParts, Slots);
    f("resetButton", resetButton)("textureParent", textureParent)("notOwnedText", notOwnedText);
    f.Template("texturePrefab", texturePrefab);
}

void SkinCustomizationController::CompletePlainly() {
    hideSkinTextureList->GetObject().GetRect()->Stretch();
    hideSkinTextureList->Get<Engine::Image>()->SetColor({0, 0, 0, 0});
}

void SkinCustomizationController::OnAwake() {
    skinList->offersTested = true;
    skinList->SkinSelected.Add(this, [this](KsatriyaSkinId skin) { SkinSelected.Raise(skin); });
    resetButton->ButtonUp.Add(this, &SkinCustomizationController::OnResetButtonClicked);
    hideSkinTextureList->Tapped.Add(this, &SkinCustomizationController::OnPartDeselected);
    for (std::size_t i = 0; i < skinParts.size(); ++i) {
        skinParts[i]->SetIndex(static_cast<int>(i));
        skinParts[i]->OnPartClicked.Add(this, &SkinCustomizationController::OnPartSelected);
    }
    textureList.SetUp(texturePrefab, textureParent, [this](SkinTextureListItem& item) {
        item.TextureSelected.Add(this, &SkinCustomizationController::OnTextureSelected);
    });
    SetParts({});
}

void SkinCustomizationController::SetGameMode(int gameMode) {
    // Only sets the flag, which the skin list reads on its next update; a list already on screen
    // isn't rebuilt here.
    skinList->offersTrials = gameMode == int(Game::ServerGameMode::CLASSIC_CUSTOM);
}

void SkinCustomizationController::Show(KsatriyaSkinId skin) {
    KsatriyaSubPanel::Show(skin);
    Forget(Update(skin));
}

Task<void> SkinCustomizationController::Update(KsatriyaSkinId skin) {
    const auto request = requests.Next();
    if (std::exchange(currentSkinId, skin) != skin) SetParts({});  // the parts of another skin can't be chosen any more
    // The hero's id is the skin's without its last two digits: skin 1203 belongs to hero 12. Any
    // answer but a clear No counts as owned.
    const bool isOwned = co_await IsKsatriyaOwned(KsatriyaId(int(skin) / 100)) != Answer::No;
    if (!request.IsLatest()) co_return;
    SetParts(isOwned ? Game::SkinData::GetSkinParts(skin) : std::vector<Game::SkinPart>());
    notOwnedText->GetObject().SetActive(!isOwned);
    skinList->GetObject().SetActive(isOwned);
    if (!isOwned) co_return;
    skinList->UpdateList(skin);

    const auto record = co_await GetKsatriyaSkinData(skin);
    if (!request.IsLatest()) co_return;
    for (int i = 0; i < static_cast<int>(parts.size()); ++i) {
        // Worn looks count only for a skin owned for good. A missing or zero entry falls back to
        // the first look: for part 2 of skin 1203 that is 1203 * 1000 + 3 * 100 = 1203300. Without
        // a record the id is 0.
        const int* const worn =
            GetOwnage(record) == SkinOwnage::Permanent ? Engine::AtOrNone(record->parts(), i) : nullptr;
        SetPartDisplay(i, worn && *worn != 0 ? *worn : record ? GetFirstTexture(skin, i) : 0);
    }
}

// Closes the open part too, because its index and its list of looks refer to the old parts.
void SkinCustomizationController::SetParts(std::vector<Game::SkinPart> newParts) {
    parts = std::move(newParts);
    resetButton->GetObject().SetActive(!parts.empty());
    for (std::size_t i = 0; i < skinParts.size(); ++i) skinParts[i]->GetObject().SetActive(i < parts.size());
    OnPartDeselected();
}

void SkinCustomizationController::SetPartDisplay(std::size_t slot, int textureId) {
    if (slot < std::min(parts.size(), skinParts.size())) {
        skinParts[slot]->UpdateCurrentTexture(FindTexture(parts[slot], textureId));
    }
}

// ---- The looks of one part ----

void SkinCustomizationController::OnPartSelected(int index) {
    // A second tap on the open part closes it.
    if (index == currentPartIndex) {
        OnPartDeselected();
    } else {
        Forget(OpenPart(index));
    }
}

void SkinCustomizationController::OnPartDeselected() {
    // An OpenPart that still waits for its answers would otherwise show its list after the part
    // was closed.
    openings.Drop();
    currentPartIndex = -1;
    textureParent->SetActive(false);
    for (const auto& part : skinParts) part->ChangeState(false);
}

Task<void> SkinCustomizationController::OpenPart(int index) {
    // Has to come first: it drops the running openings and clears the index, which the next two
    // lines set anew.
    OnPartDeselected();
    const auto opening = openings.Next();
    currentPartIndex = index;
    skinParts[index]->ChangeState(true);
    std::vector<int> textures{GetFirstTexture(currentSkinId, index)};
    const auto owned = co_await GetOwnedSkinPart(currentSkinId, index);
    for (const int id : owned ? *owned : std::vector<int>()) {
        // The first look is in the list already, whether or not the back end names it among the
        // owned ones.
        if (id != textures.front() && co_await IsSkinPartReleased(id) != Answer::No) textures.push_back(id);
    }
    // SetParts drops openings as well, so past this check `parts[index]` still is the part that
    // was tapped.
    if (!opening.IsLatest()) co_return;
    textureParent->SetActive(true);
    int count = 0;
    for (const int id : textures) {
        const auto item = textureList.Place(id, count++);
        item->UpdateTextureData(FindTexture(parts[index], id), true);
        item->ChangeTextureState(id == skinParts[index]->GetTextureId());
    }
    textureList.Trim(textures.size());
}

void SkinCustomizationController::OnTextureSelected(int textureId) {
    // Without an open part there is no slot for the look to go to.
    if (currentPartIndex < 0) return;
    for (const int id : textureList.GetKeys()) textureList.Find(id)->ChangeTextureState(id == textureId);
    SetPartDisplay(currentPartIndex, textureId);
    TextureSelected.Raise(textureId);
}

void SkinCustomizationController::OnResetButtonClicked() {
    for (std::size_t i = 0; i < std::min(parts.size(), skinParts.size()); ++i) {
        // A part without looks has nothing to go back to. The others raise one event each, so a
        // reset of three parts reaches the listeners as three choices.
        if (parts[i].textures.empty()) continue;
        const int first = parts[i].textures.front().id;
        SetPartDisplay(i, first);
        TextureSelected.Raise(first);
    }
    OnPartDeselected();
}

}  // namespace Menu::Match
