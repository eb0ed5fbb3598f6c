// The rooms in which matches are prepared and played.
#pragma once

#include "game/protocol/BattleResult.pb.h"
#include "services/clients/Service.h"

namespace Services {

class RoomService : public ServiceOf<RoomService> {
public:
    RoomService() : ServiceOf(ServiceConnections::Current().RoomServiceUrl, "{0} RoomService.{1} {2}") {}

    /// Has no `message` once the match is over.
    auto GetMatchResult(int roomId) {
        return Get<trivanta::game::BattleResult>({"api/room/MatchResult/{}", roomId},
                                                 "{0}, RoomService.GetMatchResult : {2}");
    }
};

}  // namespace Services
