// The replies of the Vikara shop.
#include "services/clients/VikaraShopService.h"

#include "services/clients/ReadReply.h"
#include "services/schemas/VikaraShopModel.pb.h"
