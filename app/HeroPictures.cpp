// Pictures of how a player chooses a hero.
#include "engine/render/Sample.h"
#include "tests/peers/world/OneYear.h"
#include "tests/stage/Stage.h"

namespace {

void ShowHeroes() {
    Peers::Stage& stage = Peers::Stage::Get();
    Peers::PlayForAYear(stage.backEnd);
    stage.Open("ksatriya");
    stage.TakePicture("heroes");
    // The three filters are tapped one after the other with no picture in between, so the second
    // picture shows what they do together.
    for (const char* role : {"Tank", "Mage", "Support"}) stage.TapText(role);
    stage.TakePicture("heroes, some roles");
    stage.Clear();
}
ENGINE_PICTURES(46, ShowHeroes);

}  // namespace
