// `PreparationQuickChatController`: the page with the lines that the battle's quick chat offers: a column for each of
// its sets.
#pragma once

#include "engine/ui/Text.h"
#include "foundation/ActionSlot.h"
#include "foundation/MenuController.h"
#include "foundation/Tappable.h"
#include "game/ids/QuickChatId.h"

namespace Menu::Heroes::Preparation {

// Shows a line's text but doesn't keep its id; the id is read from the stored set when needed.
class QuickChatListItem : public Foundation::Tappable {
public:
    void SetData(Game::QuickChatId line);
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> chatText;
};

class PreparationQuickChatController : public Foundation::SubMenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    using Rows = std::vector<Engine::Ref<QuickChatListItem>>;
    using Lines = std::vector<Game::QuickChatId>;
    // What sets one column apart from the others, as plain data.
    struct Set {
        Game::QuickChatType type;
        Rows* rows;
        // A plain function pointer, so a lambda given here can't capture anything. It returns a
        // copy: changes to it count only after `store`.
        Lines (*read)();
        void (*store)(Lines lines);
    };
    std::array<Set, 3> GetSets();
    // Takes the set by value, since the coroutine waits for the player's choice and may outlast
    // the caller's variables.
    Engine::Task<void> UpdateCustomChatList(Set set, int slot);

    Rows basicList, attackList, defenseList;
    // Shared by the rows of all three columns.
    Foundation::ActionSlot question;
};

}  // namespace Menu::Heroes::Preparation
