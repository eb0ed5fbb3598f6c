// `HappyHourGuideController`: explains happy hours, and shows their times in the player's time zone.
#include <algorithm>

#include "client/session/Events.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/TimeConverter.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Busy.h"
#include "foundation/PagedGuide.h"
#include "menu/widgets/Reading.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Match {

using namespace Engine;

// Each time the guide is shown it reads the schedule from the back end and writes two lines, one
// for weekdays and one for the weekend. The texts change only after a schedule has arrived.
class HappyHourGuideController : public Foundation::PagedGuide {
public:
    HappyHourGuideController() : PagedGuide(1) {}
    void Fields(FieldList& f) override;

protected:
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    Task<void> ShowTimes();

    Ref<Text> weekdaysInfo, weekendInfo;
    Ref<Foundation::Busy> loading;
    Reading reading;
};

FOUNDATION_MENU("happyhourguide", HappyHourGuideController);
ENGINE_SHEET(HappyHourGuideController,
             "900x0 #'@happyhourguide_title' / '@happyhourguide_what' / "
             "('@happyhourguide_weekdays':300 weekdaysInfo:1) / ('@happyhourguide_weekend':300 weekendInfo:1) / "
             "prevButton _ nextButton exitButton");

void HappyHourGuideController::OnShow(const std::string& path, const Foundation::ScreenData& data) {
    PagedGuide::OnShow(path, data);
    // Bound to this showing of the screen. ShowTimes ends the reading itself as soon as it has a
    // schedule.
    reading.Begin(GetShowing(), [this] { return ShowTimes(); });
}

Task<void> HappyHourGuideController::ShowTimes() {
    const auto busy = loading->Begin();
    const auto schedule = co_await Client::SessionData::GetHappyHour();
    // Returns before reading.End(), so a failed request doesn't count as read, and the texts stay
    // as they are.
    if (!schedule) co_return;
    reading.End();
    // One day stands for each group: Sunday for the weekend and Monday for the weekdays. The
    // entries of other days aren't looked at.
    constexpr int Sunday = 0, Monday = 1;
    // Gives an empty text if the day isn't in the schedule or has no happy hour.
    const auto describe = [&schedule](int weekday) -> std::string {
        const auto& days = schedule->happy_hour_list();
        const auto day = std::ranges::find(days, weekday, &Client::SessionData::EventModel::HappyHourItem::weekday);
        std::vector<std::string> times;
        // The check against end() comes first, since a day that wasn't found must not be
        // dereferenced.
        for (int i = 0; day != days.end() && i < day->happy_hour_size(); ++i) {
            using Client::TimeConverter::ConvertUTCTimetoLocal;
            const auto& window = day->happy_hour(i);
            times.push_back(ConvertUTCTimetoLocal(window.start_time()) + " - " +
                            ConvertUTCTimetoLocal(window.end_time()));
        }
        // A single window is shown as it is, like "12:00 - 14:00". From two on, the first two are
        // put into the translated sentence, and a third wouldn't be shown.
        if (times.size() < 2) return times.empty() ? "" : times.front();
        return Fill(Client::LocalizedData::GetLocalizedValue("happyhourguide_timeinfo"),
                    {{"[time1]", times[0]}, {"[time2]", times[1]}});
    };
    weekendInfo->SetText(describe(Sunday));
    weekdaysInfo->SetText(describe(Monday));
}

void HappyHourGuideController::Fields(FieldList& f) {
    PagedGuide::Fields(f);
    f("weekdaysInfo", weekdaysInfo)("weekendInfo", weekendInfo)("loading", loading);
}

}  // namespace Menu::Match
