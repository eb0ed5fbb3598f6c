// `RankChangeController`: shows step by step how a ranked match has changed the player's rank.
#pragma once

#include "client/figures/Celebration.h"
#include "client/session/Found.h"
#include "engine/ui/PlainLayout.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "menu/match/result/RankStateBadge.h"
#include "menu/match/result/StarBonusPanel.h"
#include "menu/widgets/players/RankEmblem.h"
#include "services/schemas/AccountServiceModel.fwd.h"

namespace Menu::Match {

struct ProtectionAnswer {
    /// 1 to buy, 0 not to, -1 when it was closed otherwise.
    int choice = -1;
    bool dontRemind = false;
};
Engine::Task<ProtectionAnswer> AskToBuyProtection();

class RankChangeController : public Foundation::MenuController, public Engine::IPlainScreen {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnShown(const std::string&, const Foundation::ScreenData&) override { shown.TrySet(); }

private:
    using Before = Client::SessionData::Found<trivanta::services::account::model::RankChangelogResult>;

    using Rank = Client::SessionData::Found<trivanta::services::account::model::RankInfo>;

    /// How the player stood before the match, and how he stands now. It asks until both are known.
    Engine::Task<std::pair<Before, Rank>> ReadChange(int roomId, Engine::CancelToken token);
    Engine::Task<> PlayChange(int roomId, bool hasWon, Engine::CancelToken token);
    Engine::Task<> OfferProtection(Engine::CancelToken token);
    Engine::Task<RankPlace> GainStar(RankPlace place, Engine::CancelToken token);
    Engine::Task<RankPlace> LoseStar(RankPlace place, Engine::CancelToken token);
    Engine::Task<> ListPoints(Before before, Engine::CancelToken token);
    void SetProtectionPoint(int protectionPoint);

    Engine::Ref<Client::Celebration> celebration;
    Engine::Ref<RankStateBadge> badge;
    Engine::Ref<RankEmblem> emblem;
    Engine::Ref<StarBonusPanel> starBonus;
    std::vector<Engine::Ref<Engine::Image>> spImage;
    Engine::Ref<Engine::Text> spDesc, spNote;
    Engine::Ref<Foundation::Button> continueButton;
    Engine::Ref<Foundation::Busy> loading;
    Engine::TaskSource<> shown;
};

}  // namespace Menu::Match
