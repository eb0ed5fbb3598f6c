/*
 * Opens or closes parts of the home screen according to what SessionData answers about the player.
 * The guild button stays visible but locked, while the gates and the tester's part are switched on
 * and off as whole objects. The checks of the guild button and the gates return whether the answer
 * was known, and an unknown one leaves the button as it is.
 */
#include "menu/shell/home/FeatureGates.h"

#include "client/session/Login.h"
#include "client/session/Missions.h"
#include "services/schemas/MissionServiceModel.pb.h"

namespace Menu::Shell {

using namespace Client;
using Client::SessionData::Answer;
using Engine::Color;

ENGINE_COMPONENT(UnlockGuildFeature);
ENGINE_COMPONENT(BeginnerMilestoneMissionEnabler);
ENGINE_COMPONENT(KestprimeEnabler);
ENGINE_COMPONENT(TesterFeature);

void UnlockGuildFeature::Fields(Engine::FieldList& f) {
    f.Optional("image", image).Optional("menuText", menuText);
    f.Optional("normalSprite", normalSprite).Optional("disabledSprite", disabledSprite);
}

void UnlockGuildFeature::OnCreated() {
    // What the template leaves out is looked for on the button itself and below it. An image must
    // be found one way or the other, because Show uses it untested; text and icon may be missing.
    if (!image) image = Get<Engine::Image>();
    if (!menuText) menuText = FindBelow<Engine::Text>(true);
    if (const auto* own = GetObject().Find("Icon")) icon = own->Get<Engine::Image>();
    // Shows the button locked before any answer has come.
    Show();
}

void UnlockGuildFeature::OnMenuChanged(const std::string& path) {
    // Once unlocked, the button never locks again, so there is nothing left to ask.
    IsHome(path) && !isUnlocked ? asking.Begin([this] { return Check(); }) : asking.Stop();
}

Engine::Task<bool> UnlockGuildFeature::Check() {
    constexpr int Milestone = 10;
    const auto isClaimed = co_await SessionData::BeginnerMilestoneClaimedStatusById(Milestone);
    isUnlocked = isUnlocked || isClaimed == SessionData::Answer::Yes;  // an older answer may come last
    Show();
    co_return isClaimed != SessionData::Answer::Unknown;
}

void UnlockGuildFeature::Show() {
    image->SetTakesTouches(isUnlocked);
    // A sprite that isn't set leaves the present one in place; the lock then shows in the colour
    // of text and icon.
    if (const Engine::SpriteRef& sprite = isUnlocked ? normalSprite : disabledSprite) image->SetSprite(sprite);
    const Color color = isUnlocked ? Color{} : Color::FromBytes(150, 150, 150);
    if (menuText) menuText->SetColor(color);
    if (icon) icon->SetColor(color);
}

Engine::Task<bool> EntryGate::Check() {
    const Answer isOpen = co_await IsOpen();
    if (isOpen != Answer::Unknown) Show(isOpen == Answer::Yes);
    co_return isOpen != Answer::Unknown;
}

void EntryGate::Show(bool isOpen) {
    // Found at first use, so Show also works when the template names no button.
    if (!button) button = Get<Engine::Image>();
    button->GetObject().SetActive(isOpen);
    button->SetEnabled(isOpen);
}

Engine::Task<Answer> BeginnerMilestoneMissionEnabler::IsOpen() {
    const auto milestones = co_await SessionData::GetBeginnerMilestoneInfo();
    if (!milestones) co_return Answer::Unknown;
    // One unclaimed milestone is enough to keep the button. An empty list counts as all claimed
    // and hides it.
    const bool isLeft = !std::ranges::all_of(*milestones, [](const auto& each) { return each.claim_status(); });
    co_return isLeft ? Answer::Yes : Answer::No;
}

Engine::Task<Answer> KestprimeEnabler::IsOpen() {
    co_return co_await SessionData::GetTesterStatus() ? Answer::Yes : Answer::No;
}

void TesterFeature::OnStarted() {
    // Hidden before the question is asked, so other players don't see the part while the answer is
    // on its way. It is asked once per start, and anything but a yes leaves it hidden.
    featureAccessObject->SetActive(false);
    Forget(Check());
}

Engine::Task<> TesterFeature::Check() {
    if (co_await SessionData::GetTesterStatus()) featureAccessObject->SetActive(true);
}

}  // namespace Menu::Shell
