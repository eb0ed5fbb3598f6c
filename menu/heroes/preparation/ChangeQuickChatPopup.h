// `ChangeQuickChatPopup`: lets the player choose a line of the quick chat.
//
//     const QuickChatId line = co_await ChooseQuickChat(QuickChatType::Attack, current);
#pragma once

#include "engine/ui/ScrollRect.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/Popup.h"
#include "foundation/Tappable.h"
#include "game/ids/QuickChatId.h"

namespace Menu::Heroes::Preparation {

/// The line that the player has selected; the current one if he selects none.
Engine::Task<Game::QuickChatId> ChooseQuickChat(Game::QuickChatType type, Game::QuickChatId current);

class QuickChatPopupItem : public Foundation::Tappable {
public:
    void SetData(Game::QuickChatId line);
    void SetSelected(bool isSelected) { selectedObject->SetActive(isSelected); }

    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> chatText;
    Engine::Ref<Engine::SceneObject> selectedObject;
};

class ChangeQuickChatPopup : public Foundation::Popup<Game::QuickChatId> {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    void Mark(Game::QuickChatId line);

    Engine::Ref<Foundation::Button> cancelButton;
    Engine::Ref<Engine::Text> titleText;
    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<QuickChatPopupItem> chatPrefab;
    Foundation::KeyedRows<Game::QuickChatId, QuickChatPopupItem> listItems;
};

}  // namespace Menu::Heroes::Preparation
