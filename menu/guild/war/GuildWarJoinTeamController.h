// `GuildWarJoinTeamController`: the teams of the guild war that have room for the player.
#pragma once

#include "engine/core/RequestNumber.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/KeyedRows.h"
#include "menu/guild/war/JoinTeamListItem.h"

namespace Menu::Guilds {

class GuildWarJoinTeamController : public Engine::Component {
public:
    void Show();
    void Close();

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<void> LoadData();
    Engine::Task<void> Join(int teamId);

    Engine::Ref<Foundation::Button> refreshButton;
    Engine::Ref<Engine::InputField> searchInput;
    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<JoinTeamListItem> joinTeamItemPrefab;
    Engine::Ref<Engine::Text> noItemIndicator;
    Engine::Ref<Foundation::Busy> loadingIcon;

    // Keyed by the team's id, while the place in the list is given anew by each load.
    Foundation::KeyedRows<int, JoinTeamListItem> joinTeamItemsList;
    Foundation::ActionSlot joining;
    // Numbers the runs of LoadData: after its wait a run goes on only if no later one has begun.
    Engine::RequestNumber loads;
    // The text at the end of the last edit; Close empties it together with the field.
    std::string lastSearchKeyword;
};

}  // namespace Menu::Guilds
