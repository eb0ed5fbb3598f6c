/*
 * Shows the player's three stored sets of quick chat lines and lets him replace any line by a tap.
 * `GetSets` joins each column with the functions that read and store its lines, so loading and
 * changing are written once for all three. A tap runs `UpdateCustomChatList` through `question`;
 * it asks for a line, stores the whole set and then refreshes the one row.
 */
#include "menu/heroes/preparation/PreparationQuickChatController.h"

#include "client/settings/PersistentLocalData.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Log.h"
#include "engine/ui/Sheet.h"
#include "menu/heroes/preparation/ChangeQuickChatPopup.h"

namespace Menu::Heroes::Preparation {

using namespace Engine;
using Game::QuickChatId, Game::QuickChatType;
namespace Stored = Client::PersistentLocalData;

ENGINE_COMPONENT(QuickChatListItem);
ENGINE_SHEET(QuickChatListItem, "(_:27 / _:27) chatText");
FOUNDATION_PAGE("preparation/quickchat", PreparationQuickChatController);
ENGINE_SHEET(PreparationQuickChatController,
             "[#'@preparation_basic' / basicList]:1 [#'@preparation_attack' / attackList]:1 "
             "[#'@preparation_defense' / defenseList]:1");

void QuickChatListItem::Fields(FieldList& f) {
    Tappable::Fields(f);
    f("chatText", chatText);
}

void QuickChatListItem::SetData(QuickChatId line) {
    chatText->SetText(Client::LocalizedData::GetQCData(line).chatText);
}

void PreparationQuickChatController::Fields(FieldList& f) {
    // One number for all three columns. `OnShow` fills a column only if its stored set has as many
    // lines as the column has rows.
    constexpr int LinesOfSet = 8;
    SubMenuController::Fields(f);
    f("basicList", basicList, LinesOfSet)("attackList", attackList, LinesOfSet)("defenseList", defenseList, LinesOfSet);
}

// The sets point to the page's own lists, so they may be copied freely but mustn't be used after
// the page is gone.
std::array<PreparationQuickChatController::Set, 3> PreparationQuickChatController::GetSets() {
    return {
        Set{QuickChatType::Basic, &basicList, [] { return Stored::QuickChat().listQCBasic; }, &Stored::SetBasicChat},
        Set{QuickChatType::Attack, &attackList, [] { return Stored::QuickChat().listQCAttack; },
            &Stored::SetAttackChat},
        Set{QuickChatType::Defense, &defenseList, [] { return Stored::QuickChat().listQCDefense; },
            &Stored::SetDefenseChat}};
}

void PreparationQuickChatController::OnAwake() {
    for (const Set& set : GetSets()) {
        // The handler below captures `set` and `slot` by value, because the array and the counter
        // end with the loops.
        for (int slot = 0; slot < static_cast<int>(set.rows->size()); ++slot) {
            (*set.rows)[static_cast<std::size_t>(slot)]->Tapped.Add(
                this, [this, set, slot] { question.Run([&] { return UpdateCustomChatList(set, slot); }); });
        }
    }
}

void PreparationQuickChatController::OnShow(const std::string&, const Foundation::ScreenData&) {
    for (const Set& set : GetSets()) {
        const Lines lines = set.read();
        // A wrong count skips only this set: with 7 lines for 8 rows, its rows keep their former
        // text and the other columns still load.
        if (lines.size() != set.rows->size()) {
            Log::Error("List count error");
            continue;
        }
        for (std::size_t i = 0; i < lines.size(); ++i) (*set.rows)[i]->SetData(lines[i]);
    }
}

Task<void> PreparationQuickChatController::UpdateCustomChatList(Set set, int slot) {
    const auto index = static_cast<std::size_t>(slot);
    // Read anew for each tap, as `store` writes the whole set: changes made to other slots since
    // `OnShow` have to be in it.
    Lines lines = set.read();
    if (index >= lines.size()) co_return;
    const QuickChatId chosen = co_await ChooseQuickChat(set.type, lines[index]);
    // No choice: neither the stored set nor the row changes.
    if (chosen == QuickChatId::None) co_return;
    lines[index] = chosen;
    set.store(lines);
    (*set.rows)[index]->SetData(chosen);
}

}  // namespace Menu::Heroes::Preparation
