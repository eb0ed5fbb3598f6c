/*
 * Shows what the blessing gives now and at the next level, and answers with the currency that was
 * chosen, or -1. AskBlessingLevelUp packs the blessing and four bonus figures into the popup's
 * data, and OnShow reads them back by position. The two payment buttons stay disabled until
 * CheckTreasury has compared the guild's funds with the prices. Nothing is paid here; the caller
 * gets the choice and acts on it.
 */
#include "menu/guild/blessing/LevelUpBlessingPopup.h"

#include "client/session/Guild.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/Format.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "menu/guild/blessing/BlessingPrice.h"
#include "menu/widgets/Reading.h"

namespace Menu::Guilds {

using Client::LocalizedData::GetLocalizedValue;
using Engine::Format, Engine::Image, Engine::Ref, Engine::Task, Engine::Text;
using Services::CurrencyType;

class LevelUpBlessingPopup : public Foundation::Popup<int>, public Engine::IPlainTemplate {
public:
    // The cancel button gives the same -1, so the caller has one value for no payment.
    LevelUpBlessingPopup() : Popup(-1) {}
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    void ShowBonus(Text& now, Text& next, Image& box, const char* key, const char* gap, float from, float to);
    /// Lets the player pay with what the treasury has.
    Task<void> CheckTreasury(int priceOri, int priceCitrine);

    Ref<Text> currLevel, currExp, currOri, nextLevel, nextExp, nextOri, oriValue, citrineValue;
    Ref<Image> nextExpImg, nextOriImg;
    Engine::SpriteRef greenBox, yellowBox;
    Ref<Foundation::Button> cancelButton, oriButton, citrineButton;
    Reading reading;
};

namespace {

trivanta::services::guild::model::GuildBlessingResult MakeExample() {
    trivanta::services::guild::model::GuildBlessingResult blessing;
    blessing.set_level(2);
    for (const auto& [currency, price] : {std::pair(CurrencyType::ORI, 10'000), {CurrencyType::Citrine, 400}}) {
        auto& entry = *blessing.add_next_level_price();
        // The key is the currency's number, so each currency has an entry of its own.
        entry.set_key(int(currency));
        entry.set_value(price);
    }
    return blessing;
}

}  // namespace

FOUNDATION_POPUP("levelupblessing", LevelUpBlessingPopup);
// The figures follow the order of AskBlessingLevelUp: EXP rises from 10 to 15 and ORI stays at 10,
// so the example shows the green box as well as the yellow one.
FOUNDATION_EXAMPLE(LevelUpBlessingPopup, MakeExample(), 10.0f, 15.0f, 10.0f, 10.0f);
ENGINE_SHEET(LevelUpBlessingPopup,
             "1100x0 #'@guild_raiseblessing' / "
             "([currLevel / currExp / currOri]:1 [nextLevel / nextExp / nextOri]:1) / '@guild_levelupfrom' / "
             "(cancelButton'@common_cancel' oriButton'0':300 citrineButton'0':300)");

Task<int> AskBlessingLevelUp(const trivanta::services::guild::model::GuildBlessingResult& blessing,
                             const BlessingBonus& now, const BlessingBonus& next) {
    // OnShow reads these by index: 0 is the blessing, 1 and 2 are EXP now and next, 3 and 4 are
    // ORI now and next. A change of order has to be made there and in the example too.
    return Foundation::MenuManager::ShowPopup<int>("levelupblessing", {blessing, now.exp, next.exp, now.ori, next.ori});
}

void LevelUpBlessingPopup::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f("currLevel", currLevel)("currExp", currExp)("currOri", currOri);
    f("nextLevel", nextLevel)("nextExpImg", nextExpImg)("nextOriImg", nextOriImg);
    f("nextExp", nextExp)("nextOri", nextOri);
    f("cancelButton", cancelButton)("oriButton", oriButton)("citrineButton", citrineButton);
    f.Optional("oriValue", oriValue).Optional("citrineValue", citrineValue);
    f.Optional("greenBox", greenBox).Optional("yellowBox", yellowBox);
}

/// The prices are white and yellow, so their buttons are dark.
void LevelUpBlessingPopup::CompletePlainly() {
    for (const auto& button : {oriButton, citrineButton}) {
        button->Get<Image>()->SetSprite(Engine::FindLook("button"));
    }
}

void LevelUpBlessingPopup::OnShow(const Foundation::ScreenData& data) {
    const auto& blessing = data.Get<trivanta::services::guild::model::GuildBlessingResult>(0);
    currLevel->SetText(Client::Say("Level {0}", blessing.level()));
    nextLevel->SetText(Client::Say("Level {0}", blessing.level() + 1));
    ShowBonus(*currExp, *nextExp, *nextExpImg, "guild_levelupexp", "|EXP|", data.Get<float>(1), data.Get<float>(2));
    ShowBonus(*currOri, *nextOri, *nextOriImg, "guild_levelupori", "|VALUE|", data.Get<float>(3), data.Get<float>(4));
    // Plain buttons say the price themselves.
    if (!oriValue) oriValue = oriButton->FindBelow<Text>();
    if (!citrineValue) citrineValue = citrineButton->FindBelow<Text>();
    const auto bind = [this](Foundation::Button& button, int answer) {
        // The answer is captured by value, since the button is pressed long after bind has
        // returned.
        button.ButtonUp.Add(this, [this, answer] { Finish(answer); });
    };
    bind(*cancelButton, -1);
    // The currency's number is the answer itself. The header promises 1 for ORI and 2 for Citrine,
    // so callers depend on the values of CurrencyType.
    bind(*oriButton, int(CurrencyType::ORI));
    bind(*citrineButton, int(CurrencyType::Citrine));
    const int ori = GetNextPrice(blessing, CurrencyType::ORI), citrine = GetNextPrice(blessing, CurrencyType::Citrine);
    oriValue->SetText(Format("<sprite index=0> <color=#FFFFFF>{0}</color>", ori));
    citrineValue->SetText(Format("<sprite index=1> <color=#FEF095>{0}</color>", citrine));
    for (const auto& button : {oriButton, citrineButton}) button->DisableInput();  // until the treasury is known
    // The prices are copied into the lambda because it may be needed after OnShow has returned.
    reading.Begin([=, this] { return CheckTreasury(ori, citrine); });
}

// Fills the gap in the localized text with each value and marks whether the level changes it. From
// 10 to 15 the next value is green in a green box; from 10 to 10 both are yellow. The exact
// comparison of floats works because equal bonuses arrive here unchanged.
void LevelUpBlessingPopup::ShowBonus(Text& now, Text& next, Image& box, const char* key, const char* gap, float from,
                                     float to) {
    const auto describe = [&](float value) {
        return Engine::Fill(GetLocalizedValue(key), {{gap, Format("{0}", value)}});
    };
    now.SetText(describe(from));
    next.SetText(Format("<color={0}>{1}</color>", from == to ? "#FEE16C" : "#80EC72", describe(to)));
    box.SetSprite(from == to ? yellowBox : greenBox);
}

Task<void> LevelUpBlessingPopup::CheckTreasury(int priceOri, int priceCitrine) {
    using namespace Client::SessionData;
    // Without the guild's data the payment buttons stay disabled, and the reading isn't ended. The
    // cancel button was never disabled, so the player can still leave.
    if (!co_await GetCurrentGuildInfo()) co_return;
    reading.End();
    const int ori = co_await GetORIGuild(), citrine = co_await GetCitrineGuild();
    // Each currency is judged by itself, and the exact price is enough: 400 Citrine in the
    // treasury enables a price of 400.
    oriButton->SetTakesInput(ori >= priceOri);
    citrineButton->SetTakesInput(citrine >= priceCitrine);
}

}  // namespace Menu::Guilds
