#include "menu/guild/GuildMemberDetailPopup.h"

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
    return Foundation::MenuManager::ShowPopup<int>("guildmemberdetail", {detail, memberName});
}

void GuildMemberDetailPopup::OnShow(const Foundation::ScreenData& data) {
    const auto& detail = data.Get<GuildMemberDetailDummy>(0);
    title->SetText(fmt::format("{}'s Detail", Engine::Text::Plain(data.Get<std::string>(1))));
    missionContri->SetText(fmt::format("Mission Contribution : {}", detail.missionContribution));
    expContri->SetText(fmt::format("EXP Contribution : {}", detail.expContribution));
    reputationContri->SetText(fmt::format("Guild Reputation Contribution : {}", detail.reputation));
    guildWarParticipation->SetText(fmt::format("Guild War Participation : {}", detail.guildWarParticipation));
    for (const auto& [currency, amount] : detail.resourceContribution) {
        if (currency == int(CurrencyType::Citrine))
            citrineContri->SetText(fmt::format("Citrine Contribution : {}", amount));
        if (currency == int(CurrencyType::ORI)) oriContri->SetText(fmt::format("Ori Contribution : {}", amount));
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
