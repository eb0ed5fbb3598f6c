// `RegionListItem`: a country that players can name as theirs.
#pragma once

#include "client/texts/Translation.h"
#include "engine/ui/Text.h"
#include "foundation/Tappable.h"
#include "services/clients/ids/RegionId.h"

namespace Menu::Profile {

// The row keeps neither its id nor whether it is selected. Its owner has to remember both, and to
// take the mark off the old row when another is selected.
class RegionListItem : public Foundation::Tappable {
public:
    void SetData(Services::RegionId id) { regionName->SetText(Client::WordOf(id)); }
    void SetSelected(bool on) { selectedObject->SetActive(on); }
    void Fields(Engine::FieldList& f) override {
        // `Tappable` names its own fields here, which an override would otherwise drop.
        Tappable::Fields(f);
        f("regionName", regionName)("selectedObject", selectedObject);
    }

private:
    Engine::Ref<Engine::Text> regionName;
    Engine::Ref<Engine::SceneObject> selectedObject;
};

}  // namespace Menu::Profile
