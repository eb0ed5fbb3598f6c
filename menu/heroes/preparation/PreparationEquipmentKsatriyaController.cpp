// `PreparationEquipmentKsatriyaController`: a hero's portrait, and buttons to choose another one. Only used by artists'
// templates.
#include "client/ClientResourceManager.h"
#include "engine/ui/Image.h"
#include "foundation/ActionSlot.h"
#include "foundation/Button.h"
#include "menu/widgets/Questions.h"

namespace Menu::Heroes::Preparation {

using namespace Engine;
using Game::KsatriyaId;

class PreparationEquipmentKsatriyaController : public Component {
public:
    // Raised after the portrait has been given its new sprite. Choosing the same hero again raises
    // it too, as nothing here compares the two.
    Event<KsatriyaId> KsatriyaChanged;

    void OnCreated() override {
        // All buttons ask the same question and share the one slot `choosing`; which of them was
        // tapped makes no difference.
        for (const auto& button : changeKsatriyaButtons) {
            choosing.Add(*this, button, &PreparationEquipmentKsatriyaController::ChangeKsatriya);
        }
    }
    // Lets go of the listeners together with the component.
    void OnDestroyed() override { KsatriyaChanged.Clear(); }
    void Fields(FieldList& f) override {
        f("ksatriyaImage", ksatriyaImage)("changeKsatriyaButtons", changeKsatriyaButtons, 1);
    }

private:
    Task<> ChangeKsatriya() {
        const KsatriyaId hero = co_await ChooseKsatriya();
        // `NONE` means that no hero was chosen: the portrait stays, and listeners hear nothing.
        if (hero == KsatriyaId::NONE) co_return;
        ksatriyaImage->SetSprite(Client::ClientResourceManager::LoadKsatriyaSprite(hero));
        KsatriyaChanged.Raise(hero);
    }

    Ref<Image> ksatriyaImage;
    std::vector<Ref<Foundation::Button>> changeKsatriyaButtons;
    Foundation::ActionSlot choosing;
};
ENGINE_COMPONENT(PreparationEquipmentKsatriyaController);

}  // namespace Menu::Heroes::Preparation
