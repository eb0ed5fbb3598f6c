/*
 * Fills the header's three balance texts, first from a fetch and then from the change events of
 * SessionData. OnCreated settles which text belongs to which currency, from the template or from
 * the tiles, and ties each to its event. UpdateResources writes all three at once, except while
 * balances are held back.
 */
#include "menu/shell/home/ResourceSubHeader.h"

#include "client/session/Currencies.h"
#include "engine/ui/Sheet.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Shell {

using namespace Client;
using Engine::Text;

ENGINE_COMPONENT(BalanceTile);
ENGINE_SHEET(BalanceTile, "0x72 coinIcon:36 amountText");
ENGINE_COMPONENT(ResourceSubHeader);
ENGINE_SHEET(ResourceSubHeader, "_ balances addCitrineButton:80 _");

void ResourceSubHeader::Fields(Engine::FieldList& f) {
    constexpr int Currencies = 3;
    f.Beside<Engine::Canvas>().Optional("coinText", coinText).Optional("lotusText", lotusText);
    f.Optional("citrineText", citrineText)("balances", balances, Currencies)("addCitrineButton", addCitrineButton);
}

void ResourceSubHeader::OnCreated() {
    // The order is that of the tiles and of the shared sprites: 0 is coin, 1 citrine, 2 lotus.
    // Changing it here alone would put amounts beside the wrong pictures.
    Engine::Ref<Text>* const texts[] = {&coinText, &citrineText, &lotusText};
    for (std::size_t i = 0; i < balances.size() && i < std::size(texts); ++i) {
        // A text from the template is kept. With tiles alone, citrineText becomes the amountText
        // of tile 1.
        if (!*texts[i]) *texts[i] = balances[i]->amountText;
        if (Text::findSharedSprite) balances[i]->coinIcon->SetSprite(Text::findSharedSprite(static_cast<int>(i)));
    }
    const auto follow = [this](Engine::Event<int>& changed, const Engine::Ref<Text>& text) {
        // The lambda copies the reference, so the loop above must have filled the texts first;
        // otherwise it would hold an empty one for good.
        changed.Add(this, [text](int balance) { text->SetText(std::to_string(balance)); });
    };
    follow(SessionData::ORIChanged, coinText);
    follow(SessionData::LotusChanged, lotusText);
    follow(SessionData::CitrineChanged, citrineText);
}

Engine::Task<bool> ResourceSubHeader::UpdateResources() {
    // This local hides the member of the same name: below it, balances means the fetched amounts,
    // not the tiles.
    const auto balances = co_await SessionData::GetCurrencyData(false, "");
    if (!balances) co_return false;
    if (SessionData::AreBalancesHeld()) co_return true;  // they are told when a prize has been shown
    coinText->SetText(std::to_string(balances->coin()));
    lotusText->SetText(std::to_string(balances->lotus()));
    citrineText->SetText(std::to_string(balances->citrine()));
    co_return true;
}

}  // namespace Menu::Shell
