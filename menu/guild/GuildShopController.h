// `GuildShopController`: the shop that guilds will have. Testers see what it could look like; nothing is sold yet.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Text.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"

namespace Menu::Guilds {

class GuildShopListItem : public Engine::Component {
public:
    /// A price of -1 isn't shown.
    void SetData(const std::string& name, const std::string& type, int ori, int citrine);
    const std::string& GetType() const { return type; }
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> itemNameText, itemTypeText, oriValue, citrineValue;
    std::string type;
};

class GuildShopController : public Foundation::SubMenuController, public Engine::IPlainTemplate {
public:
    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    void GenerateGuildShopItem();
    void OnTabPressed(const std::string& menu);

    Engine::Ref<Foundation::TabGroup> tabbing;
    Engine::Ref<Engine::ScrollRect> shopItemList;
    Engine::Ref<GuildShopListItem> guildShopListItem;
    Foundation::KeyedRows<int, GuildShopListItem> items;
};

}  // namespace Menu::Guilds
