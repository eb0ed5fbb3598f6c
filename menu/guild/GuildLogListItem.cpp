#include "menu/guild/GuildLogListItem.h"

#include "client/session/People.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/core/Json.h"
#include "engine/core/LowerCase.h"
#include "engine/core/Wait.h"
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

/// Without the guild's initials in square brackets, which come first in the name.
Engine::Task<std::string> GetPlayerName(int userId) {
    constexpr float Pause = 5;  // seconds
    auto found = co_await SessionData::GetUsernameById(userId);
    if (!found) {  // only one more try: the player may be gone for good
        co_await Engine::GameSeconds(Pause);
        found = co_await SessionData::GetUsernameById(userId);
    }
    if (!found) co_return "";
    const std::size_t blank = found->find('[') == std::string::npos ? std::string::npos : found->find(' ');
    co_return Text::Plain(blank == std::string::npos ? *found : found->substr(blank + 1));
}

/// Removes a place that wasn't filled, together with the blank after it.
void DropGap(std::string& text) {
    const std::size_t begin = text.find('{'), end = text.find(' ', begin);
    if (begin != std::string::npos && end != std::string::npos) text.erase(begin, end + 1 - begin);
}

struct LogText {
    std::string words;
    /// Whether all names in it are known.
    bool isWhole = true;
};

/// Fills the parameters into the log's text. Any other parameter replaces the text.
Engine::Task<LogText> WriteLog(int log, std::string parameters) {
    bool isWhole = true;
    std::string content = LocalizedData::GetGuildLogString(GuildLogId(log), LocalizedParameter::Content);
    const Json document = Json::Parse(parameters);
    for (const auto& [key, value] : document.Members()) {
        std::string word;
        if (key == "user_id" || key == "in_charge") {
            word = co_await GetPlayerName(value.ToInt());
            isWhole = isWhole && !word.empty();
        } else if (key == "after_rank") {
            const auto rank = Services::MemberRank(value.ToInt());
            const bool isVice = rank == Services::MemberRank::Officer;
            const std::string role = isVice ? LocalizedData::GetLocalizedValue("guild_vice") : GetRoleText(rank);
            word = Engine::LowerCase(role);  // it is in the middle of a sentence
        } else {
            content = Text::Plain(value.ToText());
        }
        if (!word.empty()) {
            const std::string gap = "{" + key + "}";
            content = Engine::Fill(content, {{gap, "<color=#c9aa8a>" + word + "</color>"}});
        }
    }
    DropGap(content);
    co_return {content.empty() ? LocalizedData::GetLocalizedValue("guild_logother") : content, isWhole};
}

}  // namespace

Engine::Task<void> GuildLogListItem::Write(int log, std::string parameters) {
    const auto write = writes.Next();
    const LogText text = co_await WriteLog(log, std::move(parameters));
    if (!write.IsLatest()) co_return;
    if (text.isWhole || logContentText->GetText().empty()) logContentText->SetText(text.words);
}

void GuildLogListItem::SetData(const GuildModel::GuildLogItem& item) {
    const std::pair<int, std::string> entry(item.log(), item.parameter());
    if (std::exchange(shown, entry) != entry) logContentText->SetText("");
    Forget(Write(entry.first, entry.second));
    logTimeStampText->SetText(MenuUtility::GetTimeAgo(Engine::DateTime(item.timestamp())));
}

}  // namespace Menu::Guilds
