// `EventGuide`: a guide whose pages have a picture each, by the guide's route and the page: "eventtype4guide_1".
#pragma once

#include "engine/ui/Image.h"
#include "foundation/PagedGuide.h"

namespace Menu::Events {

class EventGuide : public Foundation::PagedGuide {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    explicit EventGuide(int pages = 3) : PagedGuide(pages) {}
    void OnPageChanged(int page) override;

private:
    Engine::Ref<Engine::Image> picture;
};

}  // namespace Menu::Events
