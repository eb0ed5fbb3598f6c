/*
 * Fills a row of the victory board: BoardRow shows the player, and this class adds the total of
 * wins and the win rate, each behind its localized label.
 */
#include "menu/community/leaderboard/SingleVictoryRankListItem.h"

#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"

namespace Menu::Community {

using Client::LocalizedData::GetLocalizedValue;

ENGINE_COMPONENT(SingleVictoryRankListItem);
ENGINE_SHEET(SingleVictoryRankListItem,
             "rankNumberIcon+rankNumberText:72 (avatar+frame):88 genderIcon:40 (userNameText / regionText):1 "
             "(totalVictoryText / winRateText):360");

void SingleVictoryRankListItem::SetData(const BoardEntry& newEntry, bool isWorld) {
    BoardRow::SetData(newEntry, isWorld);
    // `100.0` makes the division one of floating point: 3 wins in 8 matches give 37.5. Without
    // matches the rate is 0, and nothing is divided by zero.
    const double rate = newEntry.matches > 0 ? 100.0 * newEntry.wins / newEntry.matches : 0;
    totalVictoryText->SetText(
        Engine::Format("{0} : {1:#,0}", GetLocalizedValue("leaderboard_totalvictory"), newEntry.wins));
    // A real rate gets two decimals, such as "37.50 %"; a player without matches gets a bare "0
    // %".
    winRateText->SetText(Engine::Format(newEntry.matches > 0 ? "{0} : {1:0.00} %" : "{0} : {1} %",
                                        GetLocalizedValue("leaderboard_winrate"), rate));
}

void SingleVictoryRankListItem::Fields(Engine::FieldList& f) {
    BoardRow::Fields(f);
    f("totalVictoryText", totalVictoryText)("winRateText", winRateText);
}

}  // namespace Menu::Community
