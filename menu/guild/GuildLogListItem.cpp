#include "menu/guild/GuildLogListItem.h"

#include "client/session/People.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/core/Json.h"
#include "engine/core/LowerCase.h"
#include "engine/ui/Sheet.h"
#include "menu/guild/GuildRoles.h"
#include "menu/widgets/MenuUtility.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds {

using namespace Client;
using Engine::Json, Engine::Text;

ENGINE_COMPONENT(GuildLogListItem);
ENGINE_SHEET(GuildLogListItem, "logContentText:3 logTimeStampText:1");

namespace {

/// Without the initials of his guild, which stand before it in square brackets.
Engine::Task<std::string> GetPlayerName(int userId) {
    const auto found = co_await SessionData::GetUsernameById(userId);
    if (!found) co_return "";
    const std::size_t blank = found->find('[') == std::string::npos ? std::string::npos : found->find(' ');
    co_return Text::Plain(blank == std::string::npos ? *found : found->substr(blank + 1));
}

/// A gap that nobody filled goes with the blank behind it.
void DropGap(std::string& text) {
    const std::size_t begin = text.find('{'), end = text.find(' ', begin);
    if (begin != std::string::npos && end != std::string::npos) text.erase(begin, end + 1 - begin);
}

/// What has no gap in the text is a text of its own.
Engine::Task<std::string> WriteLog(int log, std::string parameters) {
    std::string content = LocalizedData::GetGuildLogString(GuildLogId(log), LocalizedParameter::Content);
    const Json document = Json::Parse(parameters);
    for (const auto& [key, value] : document.Members()) {
        std::string word;
        if (key == "user_id" || key == "in_charge") {
            word = co_await GetPlayerName(value.ToInt());
        } else if (key == "after_rank") {
            const auto rank = Services::MemberRank(value.ToInt());
            const bool isVice = rank == Services::MemberRank::Officer;
            const std::string role = isVice ? LocalizedData::GetLocalizedValue("guild_vice") : GetRoleText(rank);
            word = Engine::LowerCase(role);  // it stands amid a sentence
        } else {
            content = Text::Plain(value.ToText());
        }
        if (!word.empty()) {
            const std::string gap = "{" + key + "}";
            content = Engine::Fill(content, {{gap, "<color=#c9aa8a>" + word + "</color>"}});
        }
    }
    DropGap(content);
    co_return content;
}

}  // namespace

void GuildLogListItem::SetData(const GuildModel::GuildLogItem& item) {
    logContentText.Fill(WriteLog(item.log(), item.parameter()), [](const std::string& text) { return text; });
    logTimeStampText->SetText(MenuUtility::GetTimeAgo(Engine::DateTime(item.timestamp())));
}

}  // namespace Menu::Guilds
