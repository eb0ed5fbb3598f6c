// `PanelFriendTabButtonView`: a tab of the friend panel in an artist's template, which marks the chosen one.
#include "engine/ui/Image.h"
#include "foundation/TabGroup.h"

namespace Menu::Community {

class PanelFriendTabButtonView : public Engine::Component, public Foundation::ITabButtonView {
public:
    void SetView(bool selected, bool, bool) override { selectIndicator->SetEnabled(selected); }
    void Fields(Engine::FieldList& f) override { f("selectIndicator", selectIndicator); }

private:
    Engine::Ref<Engine::Image> selectIndicator;
};

ENGINE_COMPONENT(PanelFriendTabButtonView);

}  // namespace Menu::Community
