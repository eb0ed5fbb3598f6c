// `HappyHourGuideController`: what happy hours are, and when they are where the player lives.
#include "client/session/Events.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/TimeConverter.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/PagedGuide.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Match {

using namespace Engine;

class HappyHourGuideController : public Foundation::PagedGuide {
public:
    HappyHourGuideController() : PagedGuide(1) {}
    void Fields(FieldList& f) override;

protected:
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    Task<void> ShowTimes();

    Ref<Text> weekdaysInfo, weekendInfo;
};

FOUNDATION_MENU("happyhourguide", HappyHourGuideController);
ENGINE_SHEET(HappyHourGuideController,
             "900x0 #'@happyhourguide_title' / '@happyhourguide_what' / "
             "(('@happyhourguide_weekdays' / '@happyhourguide_weekend'):300 (weekdaysInfo / weekendInfo):1) / "
             "prevButton _ nextButton exitButton");

void HappyHourGuideController::OnShow(const std::string& path, const Foundation::ScreenData& data) {
    PagedGuide::OnShow(path, data);
    Forget(ShowTimes());
}

Task<void> HappyHourGuideController::ShowTimes() {
    const auto schedule = co_await Client::SessionData::GetHappyHour();
    if (!schedule) co_return;
    const auto describe = [&schedule](int day) {
        std::string text = Client::LocalizedData::GetLocalizedValue("happyhourguide_timeinfo");
        if (day >= schedule->happy_hour_list_size()) return text;
        const auto& windows = schedule->happy_hour_list(day).happy_hour();
        for (int i = 0; i < windows.size(); ++i) {
            using Client::TimeConverter::ConvertUTCTimetoLocal;
            text = Fill(text, {{fmt::format("[time{}]", i + 1), ConvertUTCTimetoLocal(windows[i].start_time()) + " - " +
                                                                    ConvertUTCTimetoLocal(windows[i].end_time())}});
        }
        return text;
    };
    weekendInfo->SetText(describe(0));
    weekdaysInfo->SetText(describe(1));
}

void HappyHourGuideController::Fields(FieldList& f) {
    PagedGuide::Fields(f);
    f("weekdaysInfo", weekdaysInfo)("weekendInfo", weekendInfo);
}

}  // namespace Menu::Match
