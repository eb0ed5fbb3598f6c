// `EventType4AlbumDetailController`: the story of a milestone, on one page or two.
//
//     MenuManager::Show("eventtype4albumdetail", {mapId, milestone});
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"

namespace Menu::Events {

// A page is a component of its own, so the controller below can hold two of one type, each with
// the same five texts and a picture.
class EventType4AlbumPage : public Engine::Component, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

    Engine::Ref<Engine::Text> chapterText, titleText, entryText, substoryText, storyText;
    Engine::Ref<Engine::Image> picture;
};

class EventType4AlbumDetailController : public Foundation::MenuController, public Engine::IPlainScreen {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    // Both arguments are plain ints, so a swapped call would still compile. The map comes first
    // and the milestone second, as in the route's data.
    void SetData(int mapId, int milestoneId);

    Engine::Ref<EventType4AlbumPage> page1, page2Continuation;
    Engine::Ref<Foundation::Button> exitButton;
};

}  // namespace Menu::Events
