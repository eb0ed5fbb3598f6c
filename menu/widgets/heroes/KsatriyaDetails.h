// `KsatriyaDetails`: what there is to know of a hero before one plays it. It is a holder: each `KsatriyaSubDetail` on
// it or below shows one side of the hero.
//
//     details->Show(KsatriyaId::KSA003);
//     details->Show(KsatriyaSkinId::KSA003_01);               // NONE for nobody
//
// A screen that wants to show less than its plain template does derives from it and lists others:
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
