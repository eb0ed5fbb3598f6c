/*
 * Fills a list with numbered goods made from the table TabKinds and shows those of one tab at a
 * time. OnShow places the rows first and then chooses the first tab, because OnTabPressed only
 * switches rows that exist. The untranslated type of a kind is both the name of its tab and the
 * type of its rows, and the two must stay equal for a row to be seen.
 */
#include "menu/guild/GuildShopController.h"

#include "client/texts/Translation.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/trade/GoodsTexts.h"

namespace Menu::Guilds {

using Services::CurrencyType;

FOUNDATION_PAGE("guild/shop", GuildShopController);
ENGINE_SHEET(GuildShopController, "(tabbing _) / shopItemList:1");
ENGINE_COMPONENT(GuildShopListItem);
ENGINE_SHEET(GuildShopListItem, "280x160 _ / (_ itemTypeText itemNameText _) / _ / (_ oriValue citrineValue _)");

namespace {

constexpr int None = -1;
struct Kind {
    const char* type;
    int ori, citrine;
};
// Tower goods cost 100 ORI and have no Citrine price, while Item goods have both prices, 300 each.
constexpr Kind TabKinds[] = {
    {"Tower", 100, None}, {"Ancient", None, 100}, {"Color", 200, None}, {"Minion", None, 200}, {"Item", 300, 300}};
constexpr int GoodsOfAKind = 5;

void ShowPrice(Engine::Text& text, CurrencyType currency, int price) {
    text.SetText(WriteMoney(currency, price));
    // None is written like a price but isn't seen, since its text is hidden here.
    text.GetObject().SetActive(price != None);
}

}  // namespace

void GuildShopListItem::SetData(const std::string& name, const std::string& newType, int ori, int citrine) {
    type = newType;
    itemNameText->SetText(name);
    itemTypeText->SetText(Client::Translate(type));
    ShowPrice(*oriValue, CurrencyType::ORI, ori);
    ShowPrice(*citrineValue, CurrencyType::Citrine, citrine);
}

void GuildShopListItem::Fields(Engine::FieldList& f) {
    f("itemNameText", itemNameText)("itemTypeText", itemTypeText)("oriValue", oriValue)("citrineValue", citrineValue);
}

void GuildShopController::CompletePlainly() {
    std::vector<std::string> tabs;
    for (const Kind& kind : TabKinds) tabs.emplace_back(kind.type);
    tabbing->AddPlainTabs(tabs);
}

void GuildShopController::OnAwake() {
    items.SetUp(guildShopListItem, &shopItemList->GetContent()->GetObject());
    tabbing->TabSelected.Add(this, &GuildShopController::OnTabPressed);
}

void GuildShopController::OnShow(const std::string&, const Foundation::ScreenData&) {
    GenerateGuildShopItem();
    tabbing->SetTab(TabKinds[0].type);
}

void GuildShopController::GenerateGuildShopItem() {
    int number = 0;
    for (const auto& [type, ori, citrine] : TabKinds) {
        for (int i = 0; i < GoodsOfAKind; ++i, ++number) {
            // The number runs on across the kinds and is key, place and name at once: 0 to 4 are
            // Tower, 5 to 9 Ancient, and 20 to 24 Item.
            items.Place(number, number)->SetData(std::to_string(number), type, ori, citrine);
        }
    }
}

void GuildShopController::OnTabPressed(const std::string& menu) {
    for (const int number : items.GetKeys()) {
        const auto item = items.Find(number);
        item->GetObject().SetActive(item->GetType() == menu);
    }
}

void GuildShopController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("tabbing", tabbing)("shopItemList", shopItemList).Template("guildShopListItem", guildShopListItem);
}

}  // namespace Menu::Guilds
