// `RankBadge`: the picture and the name of a rank, or a text for players without one.
//
//     rankPanel->Show(info->rank(), info->tier());
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace Menu::Profile {

class RankBadge : public Engine::Component {
public:
    /// As the back end tells them; rank 0 is none.
    void Show(int rank, int tier);
    void Fields(Engine::FieldList& f) override { f("rankIcon", rankIcon)("rankName", rankName); }

private:
    Engine::Ref<Engine::Image> rankIcon;
    Engine::Ref<Engine::Text> rankName;
};

}  // namespace Menu::Profile
