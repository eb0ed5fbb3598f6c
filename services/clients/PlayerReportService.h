// Reports of players who behaved badly. Each reply tells how many more the player may send.
#pragma once

#include "services/clients/Service.h"
#include "services/clients/ids/PlayerReportType.h"
#include "services/schemas/PlayerReportServiceModel.fwd.h"

namespace Services {

namespace PlayerReportModel = trivanta::services::PlayerReport::model;

class PlayerReportService : public ServiceOf<PlayerReportService> {
public:
    PlayerReportService()
        : ServiceOf(ServiceConnections::Current().PlayerReportServiceUrl, "{0}, PlayerReportService.{1} : {2}") {}

    auto GetQuota() { return Get<PlayerReportModel::PlayerReportResult>("api/Report/Quota"); }
    /// After a battle in that room.
    auto ReportPlayer(int userId, int roomId, PlayerReportType reportType, const std::string& reportMessage) {
        return Post<PlayerReportModel::PlayerReportResult>(
            "api/Report", {{"report", reportType}, {"message", reportMessage}, {"room", roomId}, {"target", userId}});
    }
    /// For a name or a picture.
    auto ReportProfile(int userId, PlayerReportType reportType) {
        return Post<PlayerReportModel::PlayerReportResult>("api/Report/Profile",
                                                           {{"report", reportType}, {"target", userId}});
    }
};

}  // namespace Services
