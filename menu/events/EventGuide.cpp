/*
 * Gives each page of a guide its own picture and declares the guides that consist of pages alone.
 * A page change loads the sprite named after the menu's path and the page, and the macro ties a
 * class, a menu and a sheet to one route.
 */
#include "menu/events/EventGuide.h"

#include "client/ClientResourceManager.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"

namespace Menu::Events {

void EventGuide::Fields(Engine::FieldList& f) {
    PagedGuide::Fields(f);
    f("picture", picture);
}

void EventGuide::OnPageChanged(int page) {
    // Pages count from 0 but pictures from 1, so page 0 takes the one that ends in "_1".
    picture->SetSprite(
        Client::ClientResourceManager::LoadSprite("menu/eventguide", Engine::Format("{0}_{1}", GetPath(), page + 1)));
}

// ---- Those that only tell ----

#define EVENT_GUIDE(Class, route)                                                                                  \
    class Class : public EventGuide {};                                                                            \
    FOUNDATION_MENU(route, Class);                                                                                 \
    ENGINE_SHEET(Class, "960x0 #'@header_" route "' / picture:180 / guidePages0'@" route "_1'+guidePages1'@" route \
                        "_2'+guidePages2'@" route "_3' / prevButton _ nextButton exitButton'@common_close'")

// The route must be a string literal, as the sheet is joined from it. The sheet has three texts,
// to match the three pages that the constructor assumes.
EVENT_GUIDE(EventNewPlayerMissionGuideController, "eventnewplayermissionguide");
EVENT_GUIDE(EventType4GuideController, "eventtype4guide");
EVENT_GUIDE(EventType4MapGuideController, "eventtype4mapguide");
EVENT_GUIDE(EventType5GuideController, "eventtype5guide");
EVENT_GUIDE(EventAnniversaryMissionGuideController, "eventanniversarymissionguide");
EVENT_GUIDE(EventCollaboration1GuideController, "eventcollaboration1guide");
EVENT_GUIDE(EventCollaboration1MissionGachaGuideController, "eventcollaboration1missiongachaguide");

}  // namespace Menu::Events
