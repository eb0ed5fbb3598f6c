/*
 * Runs the controls of a broadcast page, where the start button only flips a flag. SetRecording
 * stores that flag and draws all that depends on it: the indicator's colour and text, and the
 * button's label and icon. OnAwake connects the handlers and draws the stopped state. OnShow
 * resets the tab and the title but not the flag, so a page that is shown again still looks as it
 * did.
 */
#include "menu/community/watch/WatchLivestreamController.h"

#include "client/texts/LocalizedData.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"

namespace Menu::Community {

using Client::LocalizedData::GetLocalizedValue;

FOUNDATION_PAGE("watch/livestream", WatchLivestreamController);
ENGINE_SHEET(WatchLivestreamController,
             "(subTab _) / [('@watch_streamtitle':420 titleInput:1) / ('@watch_microphone':420 micToggleButton _) / "
             "('@watch_camera':420 camToggleButton _) / ('@watch_quality':420 qualityRadioButton:1) / _ / "
             "(indicatorImage:32 indicatorText _ startButton'@watch_start'!)]:1");

void WatchLivestreamController::OnAwake() {
    // A pressed tab is only marked; no other control on the page depends on it.
    subTab->TabSelected.Add(this, [this](const std::string& tab) { subTab->SetSelected(tab); });
    // The label is optional in Fields, so without one it is looked up below the button. This must
    // come before SetRecording, which writes to it unchecked.
    if (!startText) startText = startButton->FindBelow<Engine::Text>(true);
    startButton->ButtonUp.Add(this, [this] { SetRecording(!recording); });
    // The flag is false already; the call is for the drawing.
    SetRecording(false);
}

void WatchLivestreamController::OnShow(const std::string&, const Foundation::ScreenData&) {
    subTab->SetSelected("youtube");
    titleInput->SetTextSilently("");
}

void WatchLivestreamController::SetRecording(bool on) {
    recording = on;
    indicatorImage->SetColor(on ? Engine::Palette::Good : Engine::Palette::Bad);
    indicatorText->SetText(GetLocalizedValue(on ? "watch_online" : "watch_offline"));
    startText->SetText(GetLocalizedValue(on ? "watch_stop" : "watch_start"));
    // Looked up by name each time, and skipped if the button has no such child.
    if (auto* icon = startButton->GetObject().Find("Icon")) icon->SetActive(!on);  // it says "start"
}

void WatchLivestreamController::CompletePlainly() {
    subTab->AddPlainTabs({"youtube", "facebook"}, "watch_tab");
    qualityRadioButton->AddPlainChoices({"watch_qualitylow", "watch_qualitymedium", "watch_qualityhigh"});
    indicatorImage->SetSprite(Engine::FindLook("round"));
}

void WatchLivestreamController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("subTab", subTab)("titleInput", titleInput)("micToggleButton", micToggleButton);
    f("camToggleButton", camToggleButton)("qualityRadioButton", qualityRadioButton)("startButton", startButton);
    f("indicatorImage", indicatorImage)("indicatorText", indicatorText).Optional("startText", startText);
}

}  // namespace Menu::Community
