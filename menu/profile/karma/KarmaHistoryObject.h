// `KarmaHistoryObject`: a change of the player's karma.
#pragma once

#include "engine/ui/Text.h"
#include "services/schemas/AccountServiceModel.fwd.h"

namespace Menu::Profile {

class KarmaHistoryObject : public Engine::Component {
public:
    void SetLogInfo(const trivanta::services::account::model::KarmaChangelogItem& entry);
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> karmaDateTime, deeds, point, totalPoint;
};

}  // namespace Menu::Profile
