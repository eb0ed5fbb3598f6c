// The replies of the lobby service, and its response codes.
#include "services/clients/LobbyService.h"

#include "services/clients/ErrorCode.h"
#include "services/clients/ReadReply.h"
#include "services/schemas/LobbyServiceModel.pb.h"

namespace Services {

std::string LobbyService::ParseErrorCode(int code) {
    static constexpr ErrorCode texts[] = {
        {1, "Success"},
        {100, "In party"},
        {101, "Not in party"},
        {102, "Invalid state"},
        {103, "Cannot invite party full"},
        {104, "Party have penalty user"},
        {105, "Cannot ranked"},
        {106, "User have penalty"},
        {107, "Invalid mode"},
        {110, "Invalid invitation"},
        {111, "Inviation expired"},
        {112, "Cannot join party full"},
        {113, "Already responded"},
        {114, "Not friend"},
        {115, "Player is not avaible"},
        {116, "Slot is empty"},
        {117, "You are not the party leader"},
        {118, "Cannot kick yourself"},
        {119, "Party disbanded"},
        {120, "Already accept"},
        {121, "No match found"},
        {122, "Wrong party"},
        {123, "Wrong invitation"},
        {124, "Cannot cancel"},
        {125, "Match expired"},
        {150, "Target player cannot rank or mmr different > 1000"},
    };
    return ErrorText(texts, code);
}

}  // namespace Services
