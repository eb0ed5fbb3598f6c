// Creates heroes, with the parts of their skins and a bar that also shows their mana.
#include "battle/views/KsatriyaView.h"
#include "battle/views/TemplateFactory.h"
#include "battle/views/heroes/KsatriyaViewSkinPart.h"
#include "battle/views/overhead/ComboInfo.h"
#include "battle/views/overhead/KsatriyaObjectInfo.h"
#include "battle/views/overhead/MPInfo.h"

namespace Game {

class KsatriyaFactory final : public TemplateFactory<KsatriyaModel> {
public:
    KsatriyaFactory()
        : TemplateFactory({.controller = "ksatriya/base:Base_Ksatriya_Controller",
                           .view = "ksatriya/{id}:{id}_View",
                           .id = GetId}) {}

protected:
    void Dress(View<KsatriyaModel>& view) override {
        for (auto* part : view.FindAllBelow<KsatriyaViewSkinPart>()) {
            for (const int id : view.GetModel().ksatriyaSkinPart) part->SetSkinTexture(id);
        }
        AddBuffView(view);
        constexpr float Height = 2.5f;
        auto& hero = *Engine::As<KsatriyaView>(&view);
        if (hero.GetResource() == SkillResource::Prana) {
            AddBar<KsatriyaObjectInfo, ComboInfo, MPInfo>(hero, {"KsatriyaObjectInfo", Height});
        } else {
            AddBar<KsatriyaObjectInfo, ComboInfo>(hero, {"KsatriyaObjectInfoNoPrana", Height});
        }
    }

private:
    static std::string GetId(const KsatriyaModel& model) {
        const KsatriyaSkinId skin = model.ksatriyaSkinId;
        return skin == KsatriyaSkinId::NONE ? TextOf(model.originalId) + "_00" : TextOf(skin);
    }
};
BATTLE_FACTORY(Ksatriya, KsatriyaFactory);

}  // namespace Game
