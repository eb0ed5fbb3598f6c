// `KsatriyaEquipmentBuildListItem`: a build that has a sign of its own while it is in use. Only used by artists'
// templates.
#include "menu/widgets/items/EquipmentBuildListItem.h"

namespace Menu {

class KsatriyaEquipmentBuildListItem : public EquipmentBuildListItem {
public:
    void SetButtonState(bool isInUse) override {
        EquipmentBuildListItem::SetButtonState(isInUse);
        isUseText->SetActive(isInUse);
    }
    void Fields(Engine::FieldList& f) override {
        EquipmentBuildListItem::Fields(f);
        f("isUseText", isUseText);
    }

private:
    Engine::Ref<Engine::SceneObject> isUseText;
};
ENGINE_COMPONENT(KsatriyaEquipmentBuildListItem);

}  // namespace Menu
