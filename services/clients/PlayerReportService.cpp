// The replies of the player-report service.
#include "services/clients/PlayerReportService.h"

#include "services/clients/ReadReply.h"
#include "services/schemas/PlayerReportServiceModel.pb.h"
