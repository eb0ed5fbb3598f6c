// The replies of the inbox service.
#include "services/clients/InboxService.h"

#include "services/clients/ReadReply.h"
#include "services/schemas/InboxServiceModel.pb.h"
