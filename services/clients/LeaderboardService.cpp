// The replies of the leaderboard service.
#include "services/clients/LeaderboardService.h"

#include "services/clients/ReadReply.h"
#include "services/schemas/LeaderboardServiceModel.pb.h"
