// `GuildLogListItem`: something that has happened in the guild, and when.
#pragma once

#include "foundation/LateText.h"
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
    Foundation::LateText logContentText;
    Engine::Ref<Engine::Text> logTimeStampText;
};

}  // namespace Menu::Guilds
