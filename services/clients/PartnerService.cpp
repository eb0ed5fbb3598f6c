// The replies of the partner service.
#include "services/clients/PartnerService.h"

#include "services/clients/ReadReply.h"
#include "services/schemas/PartnerServiceModel.pb.h"
