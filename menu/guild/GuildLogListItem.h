// `GuildLogListItem`: something that has happened in the guild, and when.
#pragma once

#include "engine/core/RequestNumber.h"
#include "engine/ui/Text.h"
#include "services/schemas/GuildServiceModel.fwd.h"

namespace Menu::Guilds {

namespace GuildModel = trivanta::services::guild::model;

class GuildLogListItem : public Engine::Component {
public:
    void SetData(const GuildModel::GuildLogItem& item);
    void Fields(Engine::FieldList& f) override {
        f("logContentText", logContentText)("logTimeStampText", logTimeStampText);
    }

private:
    /// What is shown already stays until it has been read again.
    Engine::Task<void> Write(int log, std::string parameters);

    Engine::Ref<Engine::Text> logContentText, logTimeStampText;
    std::pair<int, std::string> shown;  // the text's number and its parameters
    Engine::RequestNumber writes;
};

}  // namespace Menu::Guilds
