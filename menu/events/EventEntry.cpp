/*
 * Puts the tiles of events on the home screen and decides when they are seen. An enabler gives its
 * tile a route and a reward notification when a plain template is completed, then asks for the
 * event's start and end and switches the tile on or off. Subclasses supply the route and family,
 * and may find the times elsewhere. The time of the next start or end is kept, so that coming home
 * before it asks nothing.
 */
#include "menu/events/EventEntry.h"

#include "client/ClientResourceManager.h"
#include "client/analytics/DataCollection.h"
#include "client/session/Login.h"
#include "client/session/Missions.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/DateTime.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "menu/widgets/HomeWidget.h"
#include "services/schemas/EventServiceModel.pb.h"
#include "services/schemas/MissionServiceModel.pb.h"

namespace Menu::Events {

using namespace Engine;
using namespace Client;

ENGINE_COMPONENT(EventEntry);
ENGINE_SHEET(EventEntry, "146x150 picture:84 / name");
ENGINE_COMPONENT(EventMissionEnabler);
ENGINE_SHEET(EventMissionEnabler, "button");
ENGINE_COMPONENT(EventType4Enabler);
ENGINE_SHEET(EventType4Enabler, "button");
ENGINE_COMPONENT(EventType5Enabler);
ENGINE_SHEET(EventType5Enabler, "button");
ENGINE_COMPONENT(EventAnniversaryMissionEnabler);
ENGINE_SHEET(EventAnniversaryMissionEnabler, "button");
ENGINE_COMPONENT(EventCollaboration1Enabler);
ENGINE_SHEET(EventCollaboration1Enabler, "button");
ENGINE_COMPONENT(EventNewPlayerMissionEnabler);
ENGINE_SHEET(EventNewPlayerMissionEnabler, "button");

// ---- The tile ----

void EventEntry::Fields(FieldList& f) {
    Tappable::Fields(f);
    f("picture", picture)("name", name)("route", route);
}

void EventEntry::OnCreated() {
    // The route is read at the tap, so this can be added before SetRoute has run.
    Tapped.Add(this, [this] {
        DataCollection::AccessMenu(route);
        Foundation::MenuManager::Show(route);
    });
}

void EventEntry::SetRoute(const std::string& newRoute) {
    route = newRoute;
    // The route names the sprite and the text as well: "eventmission" needs a sprite
    // "eventmission" and a text "evententry_eventmission".
    picture->SetSprite(ClientResourceManager::LoadSprite("menu/evententry", route));
    name->SetText(LocalizedData::GetLocalizedValue("evententry_" + route));
}

// ---- When it is seen ----

void EventEnabler::CompletePlainly() {
    button->SetRoute(route);
    button->GetObject().Add<EventRewardsNotification>().SetFamily(family);
    button->GetObject().SetActive(false);
}

void EventEnabler::OnMenuChanged(const std::string& path) {
    IsHome(path) && decidedUntil <= DateTime::UtcNow() ? Ask() : asking.Stop();
}

Task<bool> EventEnabler::Decide() {
    const auto time = co_await FindTime();
    // Unknown differs from none: the tile and decidedUntil stay as they are, and false tells the
    // reading that nothing was decided.
    if (time.IsUnknown()) co_return false;
    const auto [start, end] = time ? *time : Time();
    const DateTime now = DateTime::UtcNow();
    // For an event from the 1st to the 8th, a decision before the 1st holds until the 1st, and one
    // on the 3rd holds until the 8th.
    decidedUntil = now < start ? start : end;  // once it is over, the next one may begin at any time
    // The end itself no longer counts as on, which fits OnMenuChanged, where a decision is due
    // again from that very moment.
    SetShown(co_await SessionData::GetTesterStatus() || (start <= now && now < end));
    co_return true;
}

Task<SessionData::Found<EventEnabler::Time>> EventEnabler::FindTime() {
    using Found = SessionData::Found<Time>;
    const auto event = co_await SessionData::FindEventOf(family);
    if (event) co_return Time(event->start_date(), event->expire_date());
    co_return event.IsUnknown() ? Found() : Found::None();
}

void EventEnabler::SetShown(bool isShown) {
    button->GetObject().SetActive(isShown);
    button->Get<Image>()->SetEnabled(isShown);
}

void EventMissionEnabler::Fields(FieldList& f) {
    EventEnabler::Fields(f);
    f.Optional("notification", notification);
}

void EventMissionEnabler::SetShown(bool isShown) {
    EventEnabler::SetShown(isShown);
    if (notification) notification->SetEnabled(isShown);
}

Task<SessionData::Found<EventEnabler::Time>> EventNewPlayerMissionEnabler::FindTime() {
    const auto missions = co_await SessionData::GetNewPlayerMission();
    // This is the same empty value that EventEnabler::FindTime gives for unknown, so Decide leaves
    // the tile alone.
    if (!missions) co_return {};
    co_return Time(missions->start_date(), missions->end_date());
}

}  // namespace Menu::Events
