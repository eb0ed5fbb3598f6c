/*
 * Opens a popup with one member's contributions and writes each figure into its own text.
 * ShowMemberDetail packs the figures and the name into the screen data, OnShow unpacks them by
 * position, and the close button ends the popup.
 */
#include "menu/guild/GuildMemberDetailPopup.h"

#include "client/texts/Translation.h"
#include "engine/ui/Sheet.h"

namespace Menu::Guilds {

using Services::CurrencyType;

FOUNDATION_POPUP("guildmemberdetail", GuildMemberDetailPopup);
FOUNDATION_EXAMPLE(GuildMemberDetailPopup, GuildMemberDetailDummy(10, 3, {{1, 4200}, {2, 30}}, 99, 5),
                   std::string("Rina"));
ENGINE_SHEET(GuildMemberDetailPopup,
             "(#title _ closeButton) / missionContri / expContri / oriContri / citrineContri / reputationContri / "
             "guildWarParticipation");

Engine::Task<int> ShowMemberDetail(GuildMemberDetailDummy detail, std::string memberName) {
    // The order matters: OnShow reads the detail at position 0 and the name at position 1, each by
    // its exact type.
    return Foundation::MenuManager::ShowPopup<int>("guildmemberdetail", {detail, memberName});
}

void GuildMemberDetailPopup::OnShow(const Foundation::ScreenData& data) {
    const auto& detail = data.Get<GuildMemberDetailDummy>(0);
    // The name was chosen by a player, so it passes through Text::Plain before it goes into the
    // title.
    title->SetText(Client::Say("{0}'s Detail", Engine::Text::Plain(data.Get<std::string>(1))));
    missionContri->SetText(Client::Say("Mission Contribution : {0}", detail.missionContribution));
    expContri->SetText(Client::Say("EXP Contribution : {0}", detail.expContribution));
    reputationContri->SetText(Client::Say("Guild Reputation Contribution : {0}", detail.reputation));
    guildWarParticipation->SetText(Client::Say("Guild War Participation : {0}", detail.guildWarParticipation));
    // Resources come as pairs of currency number and amount. Other currencies are passed over, and
    // a currency without an entry leaves its text untouched.
    for (const auto& [currency, amount] : detail.resourceContribution) {
        if (currency == int(CurrencyType::Citrine))
            citrineContri->SetText(Client::Say("Citrine Contribution : {0}", amount));
        if (currency == int(CurrencyType::ORI)) oriContri->SetText(Client::Say("Ori Contribution : {0}", amount));
    }
    closeButton->ButtonUp.Add(this, [this] { Finish(); });
}

void GuildMemberDetailPopup::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f("title", title)("missionContri", missionContri)("expContri", expContri)("oriContri", oriContri);
    f("citrineContri", citrineContri)("reputationContri", reputationContri);
    f("guildWarParticipation", guildWarParticipation)("closeButton", closeButton);
}

}  // namespace Menu::Guilds
