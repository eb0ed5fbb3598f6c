/*
 * Shows the lines of one quick chat type and returns the marked one to `ChooseQuickChat`. `OnShow`
 * builds a row for each line and marks the current one; each tap then goes through `Mark`, which
 * keeps the answer and the highlighted row in step. The button only ends the popup.
 */
#include "menu/heroes/preparation/ChangeQuickChatPopup.h"

#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/core/LowerCase.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/MenuUtility.h"
#include "menu/widgets/ScrollTo.h"

namespace Menu::Heroes::Preparation {

using namespace Engine;
using Client::LocalizedData::GetLocalizedValue, Client::LocalizedData::GetQCData,
    Client::LocalizedData::GetQuickChatByType;
using Game::QuickChatId, Game::QuickChatType;

ENGINE_COMPONENT(QuickChatPopupItem);
ENGINE_SHEET(QuickChatPopupItem, "(_:24 / _:24) chatText");
FOUNDATION_POPUP("changequickchat", ChangeQuickChatPopup);
FOUNDATION_EXAMPLE(ChangeQuickChatPopup, QuickChatType::Attack, QuickChatId::QC202);
ENGINE_SHEET(ChangeQuickChatPopup, "1000x860 #titleText / scrollRect:1 / cancelButton'@common_ok'!");

namespace {

/// The set's name stands between two bars.
std::string GetTitle(QuickChatType type) {
    const std::string name = TextOf(type), &text = GetLocalizedValue("preparation_quickchattitle");
    // A text without a bar has no place for the name, so an English title is put together instead.
    if (text.find('|') == text.npos) return Format("{0} Battleground Chat", name);
    // The key comes from the type's name in lower case: "Attack" looks up "preparation_attack".
    return MenuUtility::FillIn(text, GetLocalizedValue("preparation_" + Engine::LowerCase(name)));
}

}  // namespace

Task<QuickChatId> ChooseQuickChat(QuickChatType type, QuickChatId current) {
    return Foundation::MenuManager::ShowPopup<QuickChatId>("changequickchat", {type, current});
}

void QuickChatPopupItem::Fields(FieldList& f) {
    Tappable::Fields(f);
    f("chatText", chatText)("selectedObject", selectedObject);
}

void QuickChatPopupItem::SetData(QuickChatId line) { chatText->SetText(GetQCData(line).chatText); }

void ChangeQuickChatPopup::Fields(FieldList& f) {
    Popup::Fields(f);
    f("cancelButton", cancelButton)("titleText", titleText)("scrollRect", scrollRect);
    f.Template("chatPrefab", chatPrefab);
}

void ChangeQuickChatPopup::OnShow(const Foundation::ScreenData& data) {
    const auto type = data.Get<QuickChatType>(0);
    titleText->SetText(GetTitle(type));
    listItems.SetUp(chatPrefab, &scrollRect->GetContent()->GetObject());
    int count = 0;
    for (const QuickChatId line : GetQuickChatByType(type)) {
        const auto item = listItems.Place(line, count++);
        item->SetData(line);
        // The line is captured by value, as the loop variable is gone by the time of the tap.
        item->Tapped.Add(this, [this, line] { Mark(line); });
    }
    // Sets the answer before any tap, so closing at once returns the current line. The rows must
    // be in place by now.
    Mark(data.Get<QuickChatId>(1));
    // The current line may not be among those of this type; then the list isn't scrolled.
    if (const auto current = listItems.Find(answer)) ScrollTo(*scrollRect, current->GetObject());
    // Despite its name, this button confirms: it finishes with whatever `Mark` stored last.
    cancelButton->ButtonUp.Add(this, [this] { Finish(); });
}

void ChangeQuickChatPopup::Mark(QuickChatId line) {
    answer = line;
    listItems.Select(line);
}

}  // namespace Menu::Heroes::Preparation
