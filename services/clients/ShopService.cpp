// The replies of the shop, and its response codes.
#include "services/clients/ShopService.h"

#include "services/clients/ErrorCode.h"
#include "services/clients/ReadReply.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Services {

// Looks the code up in a table of the shop's own codes; the same number may mean something else to
// another service.
std::string ShopService::ParseErrorCode(int code) {
    // The rows from 900 to 951 stand in `SocialService::ParseErrorCode` as well, so change both
    // together. Texts are not unique: 500 and 950 read alike.
    static constexpr ErrorCode texts[] = {
        {1, "Success"},
        {100, "Invalid ksatriya"},
        {101, "Owned ksatriya"},
        {200, "Invalid skin"},
        {201, "Skin owned"},
        {202, "Invalid skin part"},
        {203, "Skin part owned"},
        {300, "Invalid rune"},
        {500, "Invalid item"},
        {501, "Not enough coin"},
        {502, "Not enough citrine"},
        {503, "Not enough lotus"},
        {504, "Invalid currency"},
        {900, "Invalid frame"},
        {901, "Owned frame"},
        {902, "Invalid avatar"},
        {903, "Avatar owned"},
        {950, "Invalid item"},
        {951, "Item not owned"},
    };
    return ErrorText(texts, code);
}

}  // namespace Services
