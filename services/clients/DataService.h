// Feature switches, and the names and texts of single boxes, items and mails.
#pragma once

#include "services/clients/Service.h"
#include "services/schemas/DataServiceModel.fwd.h"

namespace Services {

namespace DataModel = trivanta::services::data::model;

// Feature reads with Get, the single entries with GetData. The ids are plain ints put into the
// path, so a mail id given to Box compiles and asks for a box.
class DataService : public ServiceOf<DataService> {
public:
    DataService() : ServiceOf(ServiceConnections::Current().DataServiceUrl, "{0} DataService.{1} {2}") {}

    auto Feature() { return Get<DataModel::FeatureResult>("api/feature"); }
    // The overload with a path reads another message type than the one without.
    auto Feature(const std::string& path) { return Get<DataModel::FeatureDevResult>({"api/feature?path={}", path}); }
    auto Box(int boxId) { return GetData<DataModel::ItemData>({"api/data/Box/{}", boxId}); }
    // Shares its reply type with Box, but asks under Misc.
    auto Item(int itemId) { return GetData<DataModel::ItemData>({"api/data/Misc/{}", itemId}); }
    auto Mail(int mailId) { return GetData<DataModel::MailData>({"api/data/MailTemplate/{}", mailId}); }
};

}  // namespace Services
