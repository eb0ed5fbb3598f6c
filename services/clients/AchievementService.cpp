// The replies of the achievement service, and its response codes.
#include "services/clients/AchievementService.h"

#include "services/clients/ErrorCode.h"
#include "services/clients/ReadReply.h"
#include "services/schemas/AchievementServiceModel.pb.h"

namespace Services {

std::string AchievementService::ParseErrorCode(int code) {
    static constexpr ErrorCode texts[] = {
        {1, "Success"},
        {1100, "Achievement not found"},
        {1101, "Not enough progress"},
        {1102, "Finish last achievement"},
        {1104, "Achievement already claimed"},
    };
    return ErrorText(texts, code);
}

}  // namespace Services
