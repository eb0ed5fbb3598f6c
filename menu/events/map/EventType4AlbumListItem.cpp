/*
 * Fills a row of the album from a milestone record and turns a press on its button into an event
 * that carries the milestone's id. CompletePlainly loads both sprites and gives the row its
 * unreached look, OnCreated connects the button, and SetData then picks sprite, colour, text and
 * button by the claim flag. SetData also stores the id, which is read at the press, so a row that
 * is filled again reports its newest milestone.
 */
#include "menu/events/map/EventType4AlbumListItem.h"

#include "client/ClientResourceManager.h"
#include "client/ids/EventIds.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/events/Paper.h"
#include "menu/events/map/MilestonePlace.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Client;
using Client::ClientResourceManager::LoadSprite;
using Client::LocalizedData::GetLocalizedValue;

ENGINE_COMPONENT(EventType4AlbumListItem);
ENGINE_SHEET(EventType4AlbumListItem, "image:120 titleText:1 detailButton'@eventtype4_read':240");

void EventType4AlbumListItem::Fields(Engine::FieldList& f) {
    f("image", image)("titleText", titleText)("detailButton", detailButton);
    f.Optional("normalSprite", normalSprite).Optional("passiveSprite", passiveSprite);
}

void EventType4AlbumListItem::CompletePlainly() {
    normalSprite = LoadSprite("menu/eventscenery", "MilestoneNormalDone");
    passiveSprite = LoadSprite("menu/eventscenery", "MilestonePassive");
    image->SetSprite(passiveSprite);
    titleText->SetColor(Ink);
}

void EventType4AlbumListItem::OnCreated() {
    detailButton->ButtonUp.Add(this, [this] { ShowDetail.Raise(milestoneId); });
}

void EventType4AlbumListItem::SetData(int mapId, const trivanta::services::event::model::EventMapMilestone& milestone) {
    milestoneId = milestone.milestones_id();
    const int entry = GetEntryNumber(milestoneId);
    // The claim flag decides, not the done flag: a milestone that is finished but not yet claimed
    // still gets the warning text.
    const bool isReached = milestone.claim();
    image->SetSprite(isReached ? normalSprite : passiveSprite);
    titleText->SetColor(isReached ? Ink : FadedInk);
    detailButton->GetObject().SetActive(isReached);
    if (isReached) {
        titleText->SetText(Engine::Format("{0} {1} : {2}", GetLocalizedValue("eventtype4_entry"), entry,
                                          LocalizedData::GetEventType4MilestoneString(
                                              EventType4MilestoneId(milestoneId), LocalizedMissionParameter::Name)));
    } else {
        // [CHAPTER] takes the map's id, and [MILESTONE] the number from GetEntryNumber instead of
        // the raw milestone id.
        titleText->SetText(Engine::Fill(GetLocalizedValue("eventtype4_clearmilestonewarning"),
                                        {{"[CHAPTER]", mapId}, {"[MILESTONE]", entry}}));
    }
}

}  // namespace Menu::Events
