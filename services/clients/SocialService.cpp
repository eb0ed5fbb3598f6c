// The operations of the social service that answer with more than a reply and its status, and the kept list of friends.
#include "services/clients/SocialService.h"

#include "services/clients/ErrorCode.h"
#include "services/clients/ReadReply.h"
#include "services/schemas/SocialServiceModel.pb.h"

namespace Services {

// Defined here and not in the header because `friends` is a vector of messages that the header
// only knows by name. Making or destroying it needs the whole type.
SocialService::SocialService()
    : ServiceOf(ServiceConnections::Current().SocialServiceUrl, "{0} SocialService.{1} {2}") {}

SocialService::~SocialService() = default;

std::string SocialService::ParseErrorCode(int code) {
    // The rows from 900 to 951 are the same as in `ShopService::ParseErrorCode`.
    static constexpr ErrorCode texts[] = {
        {1, "Success"},
        {900, "Invalid frame"},
        {901, "Owned frame"},
        {902, "Invalid avatar"},
        {903, "Avatar owned"},
        {950, "Invalid item"},
        {951, "Item not owned"},
        {1000, "User not found"},
        {1001, "User exist in following list"},
        {1002, "User not exist in following list"},
        {1003, "Country not found"},
        {1004, "Invalid gender"},
        {1005, "Username already exist"},
        {1006, "Not friend"},
        {1007, "Friend offline"},
        {1008, "Cannot send coin anymore"},
        {1009, "Username is invalid"},
    };
    return ErrorText(texts, code);
}

// The keyword is escaped so that an "&" in it can't begin another parameter. Pages below 1 become
// 1: "Search", "ann", 0 and 10 give api/social/Search?keyword=ann&count=10&page=1.
Path SocialService::Page(const char* list, const std::string& keyword, int page, int count) {
    return fmt::format("api/social/{}?keyword={}&count={}&page={}", list, Engine::EscapeUrl(keyword), count,
                       std::max(page, 1));
}

Path SocialService::Page(const char* list, const std::string& keyword, int page, Sorting sorting, int count) {
    return fmt::format("{}&sort={}", Page(list, keyword, page, count).text, int(sorting));
}

// Takes the path by value, since a coroutine's frame keeps its own copy while a reference could
// outlive the caller's temporary.
Engine::Task<DataReply<std::string>> SocialService::AskText(Path path, Label label) {
    Answer answer = co_await Exchange(Send(clientString, Engine::HttpVerb::Get, path), label);
    if (answer.succeeded) co_return DataReply<std::string>{{}, std::move(answer.text), answer.status, label.operation};
    // A refusal leaves `error` empty, so its text is used; otherwise the error's words are.
    co_return DataReply<std::string>{
        answer.error.empty() ? answer.text : answer.error, {}, answer.status, label.operation};
}

Engine::Task<DataReply<std::string>> SocialService::UsernameById(int userId) {
    DataReply<std::string> name = co_await AskText({"api/social/{}/Username", userId}, LogNothing);
    // Only the data is filled in: id 42 gives "User42", while the status still tells of the
    // failure.
    if (!name.data) name.data = fmt::format("User{}", userId);
    co_return name;
}

Engine::Task<DataReply<std::string>> SocialService::ReferralById(int userId) {
    return AskText({"api/social/{}/Referral", userId}, "ReferralById");
}

Engine::Task<std::optional<bool>> SocialService::IsBlacklisted(int targetId) {
    const Path path("api/social/Blacklist/{}", targetId);
    // Logs nothing at first, because 404 is the ordinary answer for a player who isn't blocked.
    Answer answer = co_await Exchange(Send(clientString, Engine::HttpVerb::Get, path), {"{2}", LogNothing});
    if (!answer.error.empty()) co_return std::nullopt;
    // The result runs against the method's name: 200 means that the player is on the list, hence
    // false. Refusals other than 404 are logged and still give true.
    if (answer.status == 200) co_return false;
    if (answer.status != 404) Refuse(answer, "GetBlacklist");
    co_return true;
}

Engine::Task<Reply<SocialModel::FriendSocialInfo>> SocialService::RefreshAllFriendList(std::string keyword, int page,
                                                                                       Sorting sorting) {
    const Path path = Page("v2/Friend", keyword, page, sorting, SearchAllCount);
    Answer answer = co_await Exchange(Send(clientProto, Engine::HttpVerb::Get, path), "FriendsList2");
    // Only an answer that succeeded empties the list: after a refusal or a lost connection the old
    // friends stay, after an unreadable answer there are none.
    if (answer.succeeded) friends.clear();
    Reply<SocialModel::FriendSocialInfo> reply;
    if (!Parse(answer, reply.message))
        co_return FailureReply<SocialModel::FriendSocialInfo>(answer.text, answer.status);
    // Replaces the whole list with this page, so a keyword narrows what `AllFriendList` shows.
    // References to single friends from before no longer hold.
    friends.assign(reply.message.social_list().begin(), reply.message.social_list().end());
    reply.status = answer.status;
    co_return reply;
}

}  // namespace Services
