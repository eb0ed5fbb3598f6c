// The replies of the data service.
#include "services/clients/DataService.h"

#include "services/clients/ReadReply.h"
#include "services/schemas/DataServiceModel.pb.h"
