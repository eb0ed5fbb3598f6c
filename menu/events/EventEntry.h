// `EventEntry`: the tile on the home screen that leads to an event, with a red dot while something can be claimed there.
// An enabler around it shows it while that event is on, and testers at any time. It decides when the home screen comes up
// for the first time, as soon as somebody can tell, and again when the event has begun or ended since.
#pragma once

#include "engine/core/DateTime.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Text.h"
#include "foundation/MenuInterfaces.h"
#include "foundation/Tappable.h"
#include "menu/events/CurrentEvent.h"
#include "menu/events/EventMissionNotification.h"
#include "menu/widgets/EventRewardsNotification.h"
#include "menu/widgets/Reading.h"

namespace Menu::Events {

class EventEntry : public Foundation::Tappable {
public:
    void SetRoute(const std::string& newRoute);
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> picture;
    Engine::Ref<Engine::Text> name;
    std::string route;
};

using Client::SessionData::EventFamily;

class EventEnabler : public Engine::Component, public Engine::IPlainTemplate, public Foundation::IWidget {
public:
    void OnStarted() override { Ask(); }
    void OnMenuChanged(const std::string& path) override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override { f("button", button); }

protected:
    /// `route` is the menu that the entry opens.
    EventEnabler(const char* route, EventFamily family) : route(route), family(family) {}

    /// From when to when the event is on.
    using Time = std::pair<Engine::DateTime, Engine::DateTime>;
    virtual Engine::Task<Client::SessionData::Found<Time>> FindTime();
    virtual void SetShown(bool isShown);

    Engine::Ref<EventEntry> button;

private:
    void Ask() {
        asking.Begin([this] { return Decide(); });
    }
    Engine::Task<bool> Decide();

    const char* route;
    EventFamily family;
    Reading asking;
    /// When the next decision is due.
    Engine::DateTime decidedUntil;
};

class EventMissionEnabler : public EventEnabler {
public:
    EventMissionEnabler() : EventEnabler("eventmission", EventFamily::Hero) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void SetShown(bool isShown) override;

private:
    /// Only artists' templates have one.
    Engine::Ref<EventMissionNotification> notification;
};

class EventType4Enabler : public EventEnabler {
public:
    EventType4Enabler() : EventEnabler("eventtype4landing", EventFamily::Map) {}
};

class EventAnniversaryMissionEnabler : public EventEnabler {
public:
    EventAnniversaryMissionEnabler() : EventEnabler("eventanniversarymission", EventFamily::Anniversary) {}
};

class EventType5Enabler : public EventEnabler {
public:
    EventType5Enabler() : EventEnabler("eventtype5gacha", EventFamily::Charms) {}
};

class EventCollaboration1Enabler : public EventEnabler {
public:
    EventCollaboration1Enabler() : EventEnabler("eventcollaboration1landing", EventFamily::Guests) {}
};

/// The entry of the new players' missions. Their time is different for each player.
class EventNewPlayerMissionEnabler : public EventEnabler {
public:
    EventNewPlayerMissionEnabler() : EventEnabler("eventnewplayermission", EventFamily::FirstWeek) {}

protected:
    Engine::Task<Client::SessionData::Found<Time>> FindTime() override;
};

}  // namespace Menu::Events
