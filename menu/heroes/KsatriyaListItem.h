// `KsatriyaListItem`: the card of a hero, with whether the player may play it.
#pragma once

#include "client/session/Found.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Text.h"
#include "foundation/Tappable.h"
#include "game/ids/KsatriyaId.h"
#include "menu/heroes/StatusBanner.h"
#include "menu/widgets/heroes/LoanCountdown.h"

namespace Menu::Heroes {

class KsatriyaListItem : public Foundation::Tappable, public Engine::IPlainTemplate {
public:
    static constexpr Engine::Vec2 PlainSize{300, 408};

    Engine::Event<Game::KsatriyaId> KsatriyaSelected;

    /// `trialPeriod`: for how many seconds it is lent to the player; 0 when it isn't.
    void SetData(Game::KsatriyaId id, Client::SessionData::Answer isOwned, Client::SessionData::Answer isFree,
                 int trialPeriod);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

private:
    Engine::Ref<Engine::Image> ksatriyaIcon, roleIcon;
    Engine::Ref<StatusBanner> freeTrialIcon;
    Engine::Ref<Engine::Text> ksatriyaName, ksatriyaTitle, trialText;
    Engine::Ref<Engine::SceneObject> greyOverlay;
    Engine::SpriteRef freeBanner, trialBanner;

    Game::KsatriyaId currentKsatriyaId = Game::KsatriyaId::NONE;
    LoanCountdown trial;
};

}  // namespace Menu::Heroes
