// `EventMissionGuideController`: the guide of a hero's event.
//
//     MenuManager::Show("eventmissionguide", {heroName, eventId});          // both values are optional
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "menu/widgets/PicturedGuide.h"

namespace Menu::Events {

using Client::LocalizedData::GetLocalizedValue;
using Engine::Fill, Engine::Format;

// A guide of two pages. OnShow writes all the texts once, and turning a page only switches which
// of them are active.
class EventMissionGuideController : public PicturedGuide {
public:
    EventMissionGuideController() : PicturedGuide(2) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnPageChanged(int page) override;

private:
    Engine::Ref<Engine::Text> guideTitle, eventName, guideText01, tableTitle, guideText02;
};

FOUNDATION_MENU("eventmissionguide", EventMissionGuideController);
FOUNDATION_EXAMPLE(EventMissionGuideController, std::string("Ember"), 29);
ENGINE_SHEET(EventMissionGuideController,
             "960x0 #guideTitle / picture:180 / eventName+tableTitle / guideText01+guideText02 / "
             "prevButton _ nextButton exitButton'@common_close'");

void EventMissionGuideController::Fields(Engine::FieldList& f) {
    PicturedGuide::Fields(f);
    f("guideTitle", guideTitle)("eventName", eventName)("guideText01", guideText01);
    f("tableTitle", tableTitle)("guideText02", guideText02);
}

// Both values may be missing. Without a name the hero is called "Ksatriya"; without an int as
// second value the word "Energy" is used and eventName keeps the text that it had.
void EventMissionGuideController::OnShow(const std::string& path, const Foundation::ScreenData& data) {
    const std::string hero = data.GetOr<std::string>(0, "Ksatriya");
    std::string energy = "Energy";
    if (data.Is<int>(1)) {
        const int event = data.Get<int>(1);
        // The event's number is part of the keys: event 29 reads eventmission_energyname29 here
        // and eventmission_title29 for the name.
        energy = GetLocalizedValue(Format("eventmission_energyname{0}", event));
        eventName->SetText(GetLocalizedValue(Format("eventmission_title{0}", event)));
    }
    // Fills the same four placeholders in each text, so a translation may use whichever it needs.
    // It captures by reference, so it has to be called after energy has its final value and can't
    // outlive OnShow.
    const auto write = [&](Engine::Text& text, const char* key) {
        text.SetText(Fill(GetLocalizedValue(key), {{"[ENERGY]", energy},
                                                   {"[COLOR]", "#FC825C"},
                                                   {"[KSATRIYA]", hero},
                                                   {"[MATCH_TYPE]", GetLocalizedValue("eventmission_guide_ranked")}}));
    };
    write(*guideTitle, "eventmission_guidetitle");
    write(*tableTitle, "eventmission_guide_energygain");
    write(*guideText01, "eventmission_guide01");
    write(*guideText02, "eventmission_guide02");
    PicturedGuide::OnShow(path, data);
}

/// The guide has fewer texts than pages, so the texts are repeated.
void EventMissionGuideController::OnPageChanged(int page) {
    PicturedGuide::OnPageChanged(page);
    // Pages count from 0. The first shows the event's name and the first text, the second the
    // table's title and the second text. guideTitle isn't switched here and so belongs to both.
    for (const auto& text : {eventName, guideText01}) text->GetObject().SetActive(page == 0);
    for (const auto& text : {tableTitle, guideText02}) text->GetObject().SetActive(page == 1);
}

}  // namespace Menu::Events
