// `KsatriyaDetails`: describes a hero. It is only a container: each `KsatriyaSubDetail` on it or below it shows one
// aspect of the hero.
//
//     details->Show(KsatriyaId::KSA003);
//     details->Show(KsatriyaSkinId::KSA003_01);               // NONE for nobody
//
// A screen that needs other aspects than the plain template has derives from it:
//
//     class PickDetails : public KsatriyaDetails {
//         void Fields(FieldList& f) override { f.Child<KsatriyaNameRole>("nameRole").Child<KsatriyaSkills>("skills"); }
//     };
//     ENGINE_SHEET(PickDetails, "nameRole / skills");
#pragma once

#include "engine/scene/Component.h"
#include "game/ids/SkinNumbers.h"

namespace Menu {

class KsatriyaSubDetail : public Engine::Component {
public:
    virtual void Show(Game::KsatriyaSkinId skin) = 0;
};

class KsatriyaDetails : public Engine::Component {
public:
    void Show(Game::KsatriyaId hero) { Show(Game::KsatriyaSkinId(int(hero) * 100)); }
    void Show(Game::KsatriyaSkinId skin);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    std::vector<Engine::Ref<KsatriyaSubDetail>> subDetails;
};

}  // namespace Menu
