// `PicturedGuide`: a guide with a picture on each page. The pictures are named after the guide's route and the page:
// "eventtype4guide_1".
//
//     class GuildMissionGuideController : public PicturedGuide {};
//     FOUNDATION_MENU("guildmissionguide", GuildMissionGuideController);
//     PICTURED_GUIDE_SHEET(GuildMissionGuideController, "guildmissionguide");     // keys of texts are like pictures
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Sheet.h"
#include "foundation/PagedGuide.h"

namespace Menu {

class PicturedGuide : public Foundation::PagedGuide {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    explicit PicturedGuide(int pages = 3) : PagedGuide(pages) {}
    void OnPageChanged(int page) override;

private:
    Engine::Ref<Engine::Image> picture;
};

/// The sheet of a guide of three pages.
#define PICTURED_GUIDE_SHEET(Class, route)                                                                         \
    ENGINE_SHEET(Class, "960x0 #'@header_" route "' / picture:180 / guidePages0'@" route "_1'+guidePages1'@" route \
                        "_2'+guidePages2'@" route "_3' / prevButton _ nextButton exitButton'@common_close'")

}  // namespace Menu
