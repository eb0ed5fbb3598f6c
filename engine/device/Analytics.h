// `Analytics`: the services that are told what players do.
#pragma once

#include <cstdint>
#include <string>

#include "engine/core/Enum.h"
#include "engine/core/Json.h"

namespace Engine {

ENGINE_ENUM(AnalyticsAnswer, std::uint8_t, Ok, NotReady, Disabled, TooMany, TooLarge, Invalid);

class Analytics {
public:
    /// Parameters are texts, numbers and truth values, in their order.
    virtual AnalyticsAnswer SendEvent(const std::string& name, const Json& parameters = {}) {
        return AnalyticsAnswer::Ok;
    }
    virtual void SetAnalyticsUser(const std::string& id) {}

    /// The second service keeps records of players until they are uploaded.
    virtual void AddRecord(const std::string& kind, const Json& values) {}
    virtual void UploadRecords() {}

    /// The third one counts what came of an advertisement, by tokens that stand for events.
    virtual void Track(const std::string& token) {}

protected:
    ~Analytics() = default;
};

}  // namespace Engine
