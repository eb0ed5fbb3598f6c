// `KarmaPage`: the base of the karma pages in both profiles. Karma tells how well a player behaves in matches, up to
// 100.
#pragma once

#include "client/session/Found.h"
#include "engine/animation/ParticleEffect.h"
#include "engine/ui/Text.h"
#include "foundation/Busy.h"
#include "foundation/MenuController.h"
#include "menu/widgets/Reading.h"
#include "services/schemas/AccountServiceModel.fwd.h"

namespace Menu::Profile {

// The shared part of the karma pages: a derived class says whose account to load, and this one
// shows the karma in it. The effects go off when the page is hidden or closed.
class KarmaPage : public Foundation::SubMenuController, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnHiding(const std::string& path) override { SetEffects(false); }
    // The text is empty until the account has arrived, so coming back before that doesn't light
    // the effects around a missing number.
    void OnUnhidden(const std::string& path) override { SetEffects(!karmaPoint->GetText().empty()); }
    void OnClosing(const std::string& path) override { SetEffects(false); }

    using Account = Client::SessionData::Found<trivanta::services::account::model::AccountInfo>;

    // Called for each refresh. An empty result means the load failed, and the page then shows no
    // karma.
    virtual Engine::Task<Account> LoadAccount() = 0;

private:
    Engine::Task<void> RefreshKarmaPoint();
    void SetEffects(bool on);

    Engine::Ref<Engine::Text> karmaPoint;
    Engine::Ref<Engine::Image> karmaBar;
    Engine::Ref<Engine::ParticleEffect> glow, particle;
    Engine::Ref<Foundation::Busy> loading;
    Reading reading;
};

}  // namespace Menu::Profile
