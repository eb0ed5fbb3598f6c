// Creates minions. Their views are reused.
#include "battle/views/MinionPooler.h"
#include "battle/views/MinionView.h"
#include "battle/views/TemplateFactory.h"

namespace Game {

class MinionFactory final : public TemplateFactory<MinionModel> {
public:
    // Loads the template of each minion kind for both sides up front, so no template is loaded
    // here while minions are being created.
    MinionFactory() : TemplateFactory({.controller = "minion:Base_Minion_Controller"}) {
        for (const MinionId id : Engine::ValuesOf<MinionId>()) {
            for (const Faction team : {Faction::TeamA, Faction::TeamB}) {
                const TemplateName name(
                    fmt::format("minion:{}{}_Minion_View", NameOf(id), team == Faction::TeamA ? "_TeamA" : "_TeamB"));
                // A combination without a template gets no entry, and CreateView then returns null
                // for it. The pooler is built in place and stays at one address in the map, which
                // matters because it hands its own address to the views' DestroyedEvent.
                if (const auto source = name.Load()) minionPoolers.try_emplace({team, id}, source);
            }
        }
    }

    // The view comes back already bound to the model, whether it is new or reused.
    IView* CreateView(const std::shared_ptr<Model>& model) override {
        const auto minion = std::static_pointer_cast<MinionModel>(model);
        const auto pooler = minionPoolers.find({minion->GetFaction(), minion->minionId});
        return pooler == minionPoolers.end() ? nullptr : &pooler->second.GetPooledMinion(minion);
    }

private:
    std::map<std::pair<Faction, MinionId>, MinionPooler> minionPoolers;
};
BATTLE_FACTORY(Minion, MinionFactory);

}  // namespace Game
