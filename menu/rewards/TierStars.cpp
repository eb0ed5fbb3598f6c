/*
 * Shows a tier with stars that lie over empty places. Show switches the images on and off, and
 * CompletePlainly gives them plain icons and colours.
 */
#include "menu/rewards/TierStars.h"

#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"

namespace Menu::Rewards {

using namespace Engine;

ENGINE_COMPONENT(TierStars);
ENGINE_SHEET(TierStars, "((places0+stars0):36 (places1+stars1):36 (places2+stars2):36):36");

void TierStars::Fields(FieldList& f) {
    constexpr int Most = 3;
    f("places", places, Most)("stars", stars, Most);
}

void TierStars::CompletePlainly() {
    for (const auto& place : places) {
        place->SetSprite(FindIcon("starempty"));
        place->SetColor(Palette::Off);
    }
    for (const auto& star : stars) {
        star->SetSprite(FindIcon("star"));
        star->SetColor(Palette::Accent);
    }
}

void TierStars::Show(int reached, int count) {
    for (std::size_t i = 0; i < stars.size(); ++i) {
        // Show(2) lights stars 0 and 1 and leaves place 2 empty. The smaller number is used so
        // that no star shines beyond the count, and cmp_less makes a negative number light none.
        stars[i]->SetEnabled(std::cmp_less(i, std::min(reached, count)));
        if (i < places.size()) places[i]->SetEnabled(std::cmp_less(i, count));
    }
}

}  // namespace Menu::Rewards
