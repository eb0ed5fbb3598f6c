#include "foundation/PlainView.h"

#include "engine/scene/PlainTemplate.h"

namespace Foundation {

ENGINE_COMPONENT(PlainView);

namespace {

template <class View>
const Engine::Detail::PlainClass standsFor(typeid(View), Engine::GetClass<PlainView>());
template const Engine::Detail::PlainClass standsFor<IButtonView>;
template const Engine::Detail::PlainClass standsFor<IToggleButtonView>;
template const Engine::Detail::PlainClass standsFor<ITabButtonView>;

}  // namespace

void PlainView::Shade(float light) {
    auto* image = Get<Engine::Image>();
    if (!image) return;
    if (!color) color = image->GetColor();
    image->SetColor({color->r * light, color->g * light, color->b * light, color->a});
}

}  // namespace Foundation
