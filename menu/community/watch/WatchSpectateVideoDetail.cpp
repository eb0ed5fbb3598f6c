/*
 * Shows the selected match with its age and its players, in two groups of five. UpdateData runs
 * for each selection and also keeps the id, which the spectate button writes to the log before it
 * shows a notice.
 */
#include "menu/community/watch/WatchSpectateVideoDetail.h"

#include <algorithm>

#include "client/texts/LocalizedData.h"
#include "engine/core/Log.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/Questions.h"

namespace Menu::Community {

ENGINE_COMPONENT(WatchSpectateVideoDetail);
ENGINE_SHEET(WatchSpectateVideoDetail,
             "[#title / startTime / _:24 / ((players0 / players1 / players2 / players3 / players4):1 '@watch_versus' "
             "(players5 / players6 / players7 / players8 / players9):1) / _ / "
             "(_ spectateButton'@friendlist_spectatebutton'!:320 _)]");

void WatchSpectateVideoDetail::OnCreated() {
    spectateButton->ButtonUp.Add(this, &WatchSpectateVideoDetail::OnSpectatePressed);
}

void WatchSpectateVideoDetail::UpdateData(const SpectateThumbnailData& data) {
    selectedVideoID = data.id;
    title->SetText(data.title);
    startTime->SetText(DescribeAge(data.startTime));
    // Stops at the shorter of the two, so neither is read past its end. With 8 names, the last two
    // of ten texts would keep what they said before.
    for (std::size_t i = 0; i < std::min(players.size(), data.playersName.size()); ++i) {
        players[i]->SetText(Engine::Text::Plain(data.playersName[i]));
    }
}

void WatchSpectateVideoDetail::OnSpectatePressed() {
    Engine::Log::Info("spectate {}", selectedVideoID);
    ShowNotification(Client::LocalizedData::GetLocalizedValue("later_notice"));
}

void WatchSpectateVideoDetail::Fields(Engine::FieldList& f) {
    // Has to agree with the sheet, which places players0 to players9.
    constexpr int Players = 10;
    f("title", title)("startTime", startTime)("players", players, Players)("spectateButton", spectateButton);
}

}  // namespace Menu::Community
