/*
 * Registers `OfferDisplay` as an engine component; its service stands in the header.
 */
#include "client/analytics/OfferService.h"

namespace Client {

ENGINE_COMPONENT(OfferDisplay);

}  // namespace Client
