// The replies of the event service.
#include "services/clients/EventService.h"

#include "services/clients/ReadReply.h"
#include "services/schemas/EventServiceModel.pb.h"
