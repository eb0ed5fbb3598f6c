// `EventTitle`: the title of an event's screen. Such screens have no header that could show it.
//
//     f.Child<EventTitle>("title");                       // in the sheet: "backButton #title'@header_eventmission' _"
#pragma once

#include "engine/ui/Palette.h"
#include "engine/ui/Text.h"

namespace Menu::Events {

class EventTitle : public Engine::Text {
public:
    EventTitle() { SetColor(Engine::Palette::Text); }
};

}  // namespace Menu::Events
