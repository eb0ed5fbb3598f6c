// `HappyHourGuideController`: what happy hours are, and when they are where the player lives.
#pragma once

#include "engine/ui/Text.h"
#include "foundation/PagedGuide.h"

namespace Menu::Match {

class HappyHourGuideController : public Foundation::PagedGuide {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    Engine::Task<void> ShowTimes();

    Engine::Ref<Engine::Text> weekdaysInfo, weekendInfo;
};

}  // namespace Menu::Match
