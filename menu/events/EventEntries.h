// `EventEntries`: the way from the home screen to what is on for a limited time: a tile for each event.
#pragma once

#include "menu/widgets/HomeWidget.h"

namespace Menu::Events {

class EventEntries : public HomeWidget {
public:
    void OnMenuChanged(const std::string& path) override { Forget(IsHome(path) ? Show() : Hide()); }
    void Fields(Engine::FieldList& f) override;
};

}  // namespace Menu::Events
