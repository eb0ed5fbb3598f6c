// `EquipmentBuildListItem`: a build of equipment, and the button that takes it into use.
//
//     row->SetIndex(i);
//     row->SetData(build.name, build.build);
//     row->OnEquipmentBuildUsed.Add(this, &Popup::SetBuild);          // with the index
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "menu/widgets/items/EquipmentIcon.h"

namespace Menu {

class EquipmentBuildListItem : public Engine::Component {
public:
    Engine::Event<int> OnEquipmentBuildUsed;

    void SetIndex(int newIndex) { index = newIndex; }
    void SetData(const std::string& name, const std::vector<Game::EquipmentId>& build);
    virtual void SetButtonState(bool isInUse);

    void OnCreated() override;
    void OnDestroyed() override { OnEquipmentBuildUsed.Clear(); }
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> buildName, useButtonText;
    std::vector<Engine::Ref<EquipmentIcon>> equipments;
    Engine::Ref<Foundation::Button> useButton;
    int index = 0;
};

}  // namespace Menu
