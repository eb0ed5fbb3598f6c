// The replies of the tournament service.
#include "services/clients/TournamentService.h"

#include "services/clients/ReadReply.h"
#include "services/schemas/TournamentServiceModel.pb.h"
