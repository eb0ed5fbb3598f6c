// Shows a temple, and whether something can be taken there.
#include "battle/views/TemplateFactory.h"
#include "battle/views/UnitView.h"
#include "game/units/Temple.h"

namespace Game {

class TempleView : public UnitView<TempleModel> {
public:
    void Fields(Engine::FieldList& f) override { f("content", content); }

protected:
    void OnInitialize() override {
        UnitView::OnInitialize();
        GetModel().activeContentIndex.Changed.Add(this, &TempleView::Show);
        Show(GetModel().activeContentIndex);
    }

private:
    void Show(int activeContentIndex) { content->SetActive(activeContentIndex > 0); }

    /// What can be taken there.
    Engine::Ref<Engine::SceneObject> content;
};
ENGINE_COMPONENT(TempleView);

BATTLE_OBJECT(
    Temple, TempleModel, .controller = "temple:Base_Temple_Controller", .view = "temple:{id}_View",
    .id = [](const TempleModel& temple) { return TextOf(temple.templeId.GetValue()); });

}  // namespace Game
