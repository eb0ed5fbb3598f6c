#include "menu/shell/home/FeatureGates.h"

#include "client/session/Login.h"
#include "client/session/Missions.h"

namespace Menu::Shell {

using namespace Client;
using Engine::Color;

ENGINE_COMPONENT(UnlockGuildFeature);
ENGINE_COMPONENT(TesterFeature);

void UnlockGuildFeature::Fields(Engine::FieldList& f) {
    f("image", image)("menuText", menuText).Optional("normalSprite", normalSprite);
    f.Optional("disabledSprite", disabledSprite);
}

void UnlockGuildFeature::OnMenuChanged(const std::string& path) {
    if (path.empty() && !isUnlocked) Forget(Check());
}

Engine::Task<> UnlockGuildFeature::Check() {
    constexpr int Milestone = 10;
    const Engine::Ref self(this);
    const bool isClaimed = co_await SessionData::BeginnerMilestoneClaimedStatusById(Milestone);
    if (!self) co_return;
    isUnlocked = isUnlocked || isClaimed;  // an older answer may come last
    image->SetTakesTouches(isUnlocked);
    image->SetSprite(isUnlocked ? normalSprite : disabledSprite);
    menuText->SetColor(isUnlocked ? Color::FromBytes(255, 255, 255) : Color::FromBytes(150, 150, 150));
}

void TesterFeature::OnStarted() {
    featureAccessObject->SetActive(false);
    Forget(Check());
}

Engine::Task<> TesterFeature::Check() {
    const Engine::Ref self(this);
    if (co_await SessionData::GetTesterStatus() && self) featureAccessObject->SetActive(true);
}

}  // namespace Menu::Shell
