/*
 * Builds two sets of column headings, one for each face of the rows, and shows one of them at a
 * time. On creation the texts are centered and dimmed, and the battle face is chosen; later calls
 * to ShowFace switch between them.
 */
#include "menu/match/result/ResultHeadings.h"

#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"

namespace Menu::Match {

using namespace Engine;

class BattleHeadings : public Component {};
ENGINE_COMPONENT(BattleHeadings);
ENGINE_SHEET(BattleHeadings, "(_:230 'K':40 'D':40 'A':40 '@battleresult_gold':92):1 '@battleresult_score':78 _:190");

class HeroHeadings : public Component {};
ENGINE_COMPONENT(HeroHeadings);
ENGINE_SHEET(HeroHeadings,
             "'@battleresult_dealt':1 '@battleresult_taken':1 '@battleresult_fights':1 "
             "'@battleresult_towers':1 '@battleresult_minions':1 '@battleresult_jungle':1");

ENGINE_COMPONENT(ResultHeadings);
ENGINE_SHEET(ResultHeadings, "_:106 (battle+hero):1");

void ResultHeadings::OnCreated() {
    // Reaches the headings of both faces, as both stand below this object.
    StandInColumns(GetObject(), Palette::Dim);
    ShowFace(true);
}

// The two are switched together from one flag, so exactly one is active.
void ResultHeadings::ShowFace(bool isBattle) {
    battle->GetObject().SetActive(isBattle);
    hero->GetObject().SetActive(!isBattle);
}

void ResultHeadings::Fields(FieldList& f) { f("battle", battle)("hero", hero); }

void StandInColumns(const SceneObject& row, const Color& color) {
    // Goes through the texts at any depth below the row, so a nested group needs no call of its
    // own.
    for (Text* text : row.FindAllBelow<Text>(true)) {
        text->SetAlignment(Alignment::MiddleCenter);
        text->SetColor(color);
    }
}

}  // namespace Menu::Match
