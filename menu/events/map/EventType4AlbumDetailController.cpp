// `EventType4AlbumDetailController`: the story of a milestone, on one page or two.
//
//     MenuManager::Show("eventtype4albumdetail", {mapId, milestone});
#include "client/ClientResourceManager.h"
#include "client/ids/EventIds.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/events/Paper.h"
#include "menu/events/map/MilestonePlace.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Client;
using enum LocalizedMissionParameter;
using Client::ClientResourceManager::LoadSprite;
using Client::LocalizedData::GetEventType4MilestoneString, Client::LocalizedData::GetLocalizedValue;
using Engine::Format;
using Milestone = trivanta::services::event::model::EventMapMilestone;

// Lays out a milestone's story on paper, on one page or on two side by side. The page type just
// holds texts and a picture; the controller reads the map's and the milestone's numbers from the
// screen's arguments and writes into the pages directly. The story is looked up by number in the
// localized texts, and a break mark inside it decides whether the second page is shown.
class EventType4AlbumPage : public Engine::Component, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

    Engine::Ref<Engine::Text> chapterText, titleText, entryText, substoryText, storyText;
    Engine::Ref<Engine::Image> picture;
};

// Fills its pages once per `OnShow` and waits for no server: all the words come from localized
// texts.
class EventType4AlbumDetailController : public Foundation::MenuController, public Engine::IPlainScreen {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    void SetData(int mapId, int milestoneId);

    // The second page has the same type as the first, but shows just the chapter, a picture and
    // the rest of the story.
    Engine::Ref<EventType4AlbumPage> page1, page2Continuation;
    Engine::Ref<Foundation::Button> exitButton;
};

namespace {

Milestone MakeExample() {
    Milestone milestone;
    // The number is enough for an example, since `OnShow` takes nothing else from the milestone.
    milestone.set_milestones_id(1);
    return milestone;
}

}  // namespace

ENGINE_COMPONENT(EventType4AlbumPage);
ENGINE_SHEET(EventType4AlbumPage,
             "_:30 / (_:36 (chapterText / #titleText / entryText / substoryText / _:24 / picture:380 / _:24 / "
             "storyText:1):1 _:36):1 / _:30");
FOUNDATION_MENU("eventtype4albumdetail", EventType4AlbumDetailController);
FOUNDATION_EXAMPLE(EventType4AlbumDetailController, 1, MakeExample());
ENGINE_SHEET(EventType4AlbumDetailController,
             "(exitButton #'@header_eventtype4album' _) / (page1:1 page2Continuation:1):1");

void EventType4AlbumPage::Fields(Engine::FieldList& f) {
    f("chapterText", chapterText)("titleText", titleText)("entryText", entryText);
    f("substoryText", substoryText)("picture", picture)("storyText", storyText);
}

void EventType4AlbumPage::CompletePlainly() {
    AddPaper(GetObject());
    // Every text of the page gets the ink colour, as all of them stand on the paper added above.
    for (const auto& text : {chapterText, titleText, entryText, substoryText, storyText}) text->SetColor(Ink);
}

void EventType4AlbumDetailController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("page1", page1)("page2Continuation", page2Continuation)("exitButton", exitButton);
}

void EventType4AlbumDetailController::OnAwake() {
    exitButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Close(GetPath()); });
}

void EventType4AlbumDetailController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    // Both types are checked before either is read. If one doesn't fit, the pages stay as they
    // are.
    if (data.Is<int>(0) && data.Is<Milestone>(1)) SetData(data.Get<int>(0), data.Get<Milestone>(1).milestones_id());
}

void EventType4AlbumDetailController::SetData(int mapId, int milestoneId) {
    const auto id = EventType4MilestoneId(milestoneId);
    std::string chapter = GetLocalizedValue("eventtype4_chapter");
    // Clearing bit 0x20 makes a small ASCII letter a capital: c is 0x63 and becomes 0x43, C. Other
    // bytes are left alone, so letters of several bytes in UTF-8 aren't damaged, though they don't
    // become capitals either.
    for (char& c : chapter) c = c >= 'a' && c <= 'z' ? static_cast<char>(c & ~0x20) : c;
    // This is the map's own number, while the album numbers its pages by their place in the list.
    chapter = Format("{0} {1}", chapter, mapId);
    page1->chapterText->SetText(chapter);
    page1->titleText->SetText(LocalizedData::GetEventType4MapString(EventType4MapId(mapId), Name));
    page1->entryText->SetText(Format("{0} {1}", GetLocalizedValue("eventtype4_entry"), GetEntryNumber(milestoneId)));
    page1->substoryText->SetText(GetEventType4MilestoneString(id, Description));

    // The sprite's name is built from the map's number: map 3 needs a sprite called Chapter3.
    page1->picture->SetSprite(LoadSprite("menu/eventscenery", Format("Chapter{0}", mapId)));

    const std::string story = GetEventType4MilestoneString(id, LocalizedET4MilestoneParameter::AlbumStory);
    // The mark is a part of the translated text, so a translation without it gets one page.
    const bool hasTwoPages = story.find("|PAGEBREAK|") != story.npos;
    // Cuts at the first bar. For "A|PAGEBREAK|B" that is position 1, which leaves "A". The story
    // must have no other bar before the mark.
    page1->storyText->SetText(hasTwoPages ? story.substr(0, story.find('|')) : story);
    // Set for both cases, so that a short story shown after a long one doesn't keep the second
    // page.
    page2Continuation->GetObject().SetActive(hasTwoPages);
    if (!hasTwoPages) return;
    page2Continuation->chapterText->SetText(chapter);
    page2Continuation->picture->SetSprite(LoadSprite("menu/eventscenery", "MilestoneNormalDone"));
    // Goes on after the last bar: in "A|PAGEBREAK|B" that is position 11, so the text from 12 is
    // "B". One mark is the limit, as text between two marks would be on neither page.
    page2Continuation->storyText->SetText(story.substr(story.rfind('|') + 1));
    // The title, entry and substory already stand on the first page, so their objects are switched
    // off here and leave no layout words behind.
    for (const auto& unused :
         {page2Continuation->titleText, page2Continuation->entryText, page2Continuation->substoryText}) {
        unused->GetObject().SetActive(false);
    }
}

}  // namespace Menu::Events
