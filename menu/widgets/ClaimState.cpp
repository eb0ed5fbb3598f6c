/*
 * Turns a mission's flags into one of three states and makes a claim button show it. The shorter
 * `ShowClaimState` picks the usual words and passes them to the longer one, which changes the
 * label, the looks and whether the button takes input. `DressClaimed` is separate and builds the
 * cover for rewards already claimed.
 */
#include "menu/widgets/ClaimState.h"

#include "client/texts/LocalizedData.h"
#include "client/texts/LocalizedText.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Text.h"
#include "foundation/PlainView.h"
#include "services/schemas/MissionServiceModel.pb.h"

namespace Menu {

using Client::LocalizedData::GetLocalizedValue;

ClaimState StateOf(const trivanta::services::mission::model::MissionItem& mission) {
    // Comes first, so the claim flag counts only for a mission that is done.
    if (!mission.done()) return ClaimState::InProgress;
    return mission.claim_status() ? ClaimState::Claimed : ClaimState::Claimable;
}

void ShowClaimState(Foundation::Button& claimButton, ClaimState state) {
    // A mission in progress gets the same words as a claimable one; the button's looks and input
    // tell them apart.
    ShowClaimState(claimButton, state,
                   GetLocalizedValue(state == ClaimState::Claimed ? "mission_claimed" : "mission_claim"));
}

void ShowClaimState(Foundation::Button& claimButton, ClaimState state, const std::string& words) {
    const bool isClaimable = state == ClaimState::Claimable;
    auto* label = claimButton.FindBelow<Engine::Text>(true);
    if (label) {
        // In a row that hasn't been seen yet, the usual word would come back.
        if (auto* usual = label->Get<Client::LocalizedText>()) usual->SetKey("");
        label->SetText(words);
    }
    if (claimButton.Get<Foundation::PlainView>()) {  // only for plain buttons; an artist's has its own looks
        claimButton.Get<Engine::Image>()->SetSprite(Engine::FindLook(isClaimable ? "main" : "button"));
        if (label) label->SetColor(isClaimable ? Engine::Palette::OnAccent : Engine::Palette::Text);
    }
    // Outside the condition above, so an artist's button is also blocked unless there is something
    // to claim.
    claimButton.SetTakesInput(isClaimable);
}

void DressClaimed(Engine::SceneObject& overlay, float checkSide) {
    using Engine::Image;
    constexpr float Darkness = 0.75f;
    overlay.GetRect()->Stretch();
    auto& shade = overlay.Add<Image>();
    shade.SetSprite(Engine::FindLook("well"));
    shade.SetColor({1, 1, 1, Darkness});
    // Neither the shade nor the check mark takes touches, so the cover doesn't catch those meant
    // for what lies beneath.
    shade.SetTakesTouches(false);
    Engine::SceneObject& sign = Engine::SceneObject::Create("Check", &overlay);
    sign.GetRect()->SetSizeDelta({checkSide, checkSide});
    auto& check = sign.Add<Image>();
    check.SetSprite(Engine::FindIcon("check"));
    check.SetColor(Engine::Palette::Good);
    check.SetTakesTouches(false);
}

}  // namespace Menu
