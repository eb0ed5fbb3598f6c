// Creates heroes, with the parts of their skins and a bar that also shows their mana.
#include "battle/views/KsatriyaView.h"
#include "battle/views/TemplateFactory.h"
#include "battle/views/overhead/ComboInfo.h"
#include "battle/views/overhead/KsatriyaObjectInfo.h"
#include "battle/views/overhead/MPInfo.h"
#include "client/figures/SkinParts.h"
#include "game/tables/KsatriyaData.h"

namespace Game {

/// Stands on a part of a hero's body that players can buy other looks for.
class KsatriyaViewSkinPart : public Engine::Component {
public:
    void SetSkinTexture(int skinPartId) { parts.Wear(*this, skinPartId); }

private:
    Client::SkinParts parts{"ingame/object/ksatriya", "Unlit_ShadowCaster_Fade_Part"};
};
ENGINE_COMPONENT(KsatriyaViewSkinPart);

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
        // What he has when he is himself: he may be the raksatriya now.
        const int resource = KsatriyaData::GetInt(hero.GetOriginalId(), Status::SkillResource);
        if (SkillResource(resource) == SkillResource::Prana) {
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
