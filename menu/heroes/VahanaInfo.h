// `VahanaInfo`: describes the selected mount: its text, the event in which it can be won, and the hero who rides it in
// the picture.
#pragma once

#include "foundation/Button.h"
#include "game/ids/KsatriyaId.h"
#include "menu/heroes/CatalogueCard.h"
#include "menu/heroes/TrialTime.h"

namespace Menu::Heroes {

class VahanaEventBox : public Engine::Component {
public:
    void Show(const CatalogueItem& mount);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override {
        f("eventName", eventName)("eventInfo", eventInfo)("eventButton", eventButton);
    }

private:
    Engine::Ref<Engine::Text> eventName, eventInfo;
    Engine::Ref<Foundation::Button> eventButton;
};

class VahanaInfo : public Engine::Component {
public:
    Engine::Event<Game::KsatriyaId> KsatriyaPreviewChanged;

    void UpdateVahanaInfo(const CatalogueItem& mount, Game::KsatriyaId previewKsatriya, int trialDuration);
    void Close();

    void OnCreated() override;
    void OnDestroyed() override { KsatriyaPreviewChanged.Clear(); }
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<void> ChangeKsatriya();

    Engine::Ref<Engine::Text> mountName, mountState;
    Engine::Ref<Foundation::Button> changeKsatriyaButton;
    Engine::Ref<VahanaEventBox> eventBox;
    Game::KsatriyaId currentKsatriya = Game::KsatriyaId::NONE;
    TrialTime trial;
};

}  // namespace Menu::Heroes
