// How a hero comes into the match, who plays it, and what all players are told of it.
#include "peers/battle/Hero.h"

#include <algorithm>

#include "game/abilities/Combo.h"
#include "game/protocol/BattleSetup.pb.h"
#include "game/protocol/SynchronizedData.pb.h"
#include "game/tables/GameModeData.h"
#include "game/tables/KsatriyaData.h"
#include "game/tables/SkillData.h"
#include "game/tables/YantraData.h"
#include "peers/battle/HeroAbilities.h"
#include "peers/battle/Sequels.h"

namespace Peers {

using namespace Game;
using namespace trivanta::game;
using Engine::Vec2;
using enum Statistic;

namespace {

/// The hero's own skills, the raksatriya's, those of his other body, and those that come by themselves.
std::vector<int> ListSkills(KsatriyaId hero) {
    std::vector<int> skills = KsatriyaData::GetIntArray(hero, Status::Skill);
    // Skills are found by index, so the order is fixed: 0 to 2 are cast, 3 is the passive one, 4
    // to 6 are the raksatriya's, and 7 to 9 belong to the other body, if there is one. Cutting or
    // filling up the hero's own list to four makes the rest begin at 4.
    skills.resize(FirstRaksatriyaSkill);
    const auto others = KsatriyaData::GetIntArray(KsatriyaId::RAKSATRIYA, Status::Skill);
    skills.insert(skills.end(), others.begin(), others.end());
    if (const Form* form = FormOf(hero)) {
        for (int i = 0; i < ActiveSkills; ++i) skills.push_back(int(form->firstSkill) + i);
    }
    // A follower is added only if its first skill is there. It then counts for the rows after it,
    // so a longer chain works when its rows stand in order.
    for (const Sequel& sequel : Sequels) {
        if (std::ranges::count(skills, int(sequel.first))) skills.push_back(int(sequel.next));
    }
    return skills;
}

/// The coloured runes of the player's page add to the hero's figures. Gives back the white one.
WhiteRuneId WearRunes(KsatriyaModel& hero, const PlayerSetup& setup) {
    // Slot 0 holds the white rune; in the others, ids that aren't declared are passed over.
    WhiteRuneId white{};
    std::vector<RuneId> runes;
    for (const auto& slot : setup.yantra_rune_slot()) {
        if (slot.key() == 0) {
            white = WhiteRuneId(slot.value());
        } else if (IsDeclared(RuneId(slot.value()))) {
            runes.push_back(RuneId(slot.value()));
        }
    }
    const YantraPage page("", white, runes);
    // Read once before the loop, as percentages are taken from it: 5 percent of a speed of 300
    // adds 15.
    const float speed = hero.Get(BaseMovementSpeed);
    for (std::size_t i = 0; i < page.RuneParameters().size(); ++i) {
        const RuneParameter parameter = page.RuneParameters()[i];
        // Runes say how many percent faster he walks.
        const float unit = parameter == RuneParameter::MovementSpeed ? speed * 0.01f : 1;
        hero.GetTotalYantra(parameter) = page.ParametersValue()[i] * unit;
    }
    return white;
}

}  // namespace

Hero& Hero::Enter(Battlefield& field, const PlayerSetup& setup) {
    // Players 0 to 4 are one team and those from 5 on the other: player 7 gets place 2, mirrored
    // for his team.
    const auto faction = setup.player_index() < 5 ? Faction::TeamA : Faction::TeamB;
    const Vec2 place = GameModeData::GetKsariyaPosition(field.mode, setup.player_index() % 5) * MirrorFor(faction);
    const auto model = field.Make<KsatriyaModel>(faction, place, Engine::YawOf(-place));
    model->originalId = KsatriyaId(setup.ksatriya_id());
    model->ksatriyaId = model->originalId;
    model->ksatriyaSkinId = KsatriyaSkinId(setup.ksatriya_skin());
    model->ksatriyaSkinPart.assign(setup.ksatriya_skin_part().begin(), setup.ksatriya_skin_part().end());
    model->level = 1;
    model->skillPoint = 1;
    model->equipmentList.Replace(std::vector<EquipmentId>(6, EquipmentId::NONE));
    // The runes go first, so that the mana is filled up from figures which include them.
    const WhiteRuneId whiteRune = WearRunes(*model, setup);
    model->currentMana = model->Get(TotalMaxMana);

    std::vector<std::shared_ptr<SkillModel>> skills;
    for (const int id : ListSkills(model->originalId)) {
        const auto skill = skills.emplace_back(field.Make<SkillModel>(faction));
        skill->skillId = SkillId(id);
        skill->ownerId = model->GetObjectId();
        const int index = int(skills.size()) - 1;
        // The raksatriya's three skills, at 4 to 6, are known from the start, as are passive ones;
        // the rest begin at level 0.
        const bool isKnown = index >= FirstRaksatriyaSkill && index < FirstSkillOfOtherForm;
        skill->level = isKnown || SkillData::GetBool(skill->skillId, SkillParameter::Passive) ? 1 : 0;
        model->skillList.push_back(skill->GetObjectId());
    }
    model->skillSlot.assign(model->skillList.begin(), model->skillList.begin() + ActiveSkills);

    std::vector<std::shared_ptr<MantraModel>> mantras;
    std::vector<MantraId> mantraIds{MantraId(setup.mantra_id()), MantraId::MAN102, MantraId::MAN101};
    // The better mantra comes fourth, so it stays out of the three slots filled below. It is there
    // only when the player's own mantra has one: MAN001 brings MAN201.
    if (const Upgrade* upgrade = UpgradeOf(mantraIds[0])) mantraIds.push_back(upgrade->better);
    for (const MantraId id : mantraIds) {
        const auto mantra = mantras.emplace_back(field.Make<MantraModel>(faction));
        mantra->mantraId = id;
        mantra->ownerId = model->GetObjectId();
        model->mantraList.push_back(mantra->GetObjectId());
    }
    model->mantraSlot.assign(model->mantraList.begin(), model->mantraList.begin() + BetterMantra);

    const auto combo = field.Make<ComboModel>(faction);
    combo->comboId = ComboId(setup.ksatriya_id());
    combo->ownerId = model->GetObjectId();
    model->comboId = combo->GetObjectId();

    // The models were made earlier because the hero's lists need their ids, but the hero himself
    // enters the field before them.
    Hero& hero = field.AddUnit<Hero>(model, setup);
    for (const auto& skill : skills) field.Add(skill);
    for (const auto& mantra : mantras) field.Add(mantra);
    field.Add(combo);
    hero.skills = std::move(skills);
    hero.mantras = std::move(mantras);
    hero.passives.SetRune(whiteRune);
    return hero;
}

// The base class gets its copy of the pointer before the member takes it over by the move. The
// setup is copied, so `SetUser` changes only the hero's own. `gold` must stay declared before
// `netWorth`, which starts from it.
Hero::Hero(Battlefield& field, std::shared_ptr<KsatriyaModel> hero, const PlayerSetup& setup)
    : Unit(field, hero),
      hero(std::move(hero)),
      setup(std::make_unique<PlayerSetup>(setup)),
      gold(GameModeData::GetStartingGold(field.mode)),
      netWorth(gold) {}

// Stands here because the header only declares `PlayerSetup`, and a `unique_ptr` needs the whole
// type to delete it.
Hero::~Hero() = default;

int Hero::GetPlayerIndex() const { return setup->player_index(); }
int Hero::GetUserId() const { return setup->user_id(); }
bool Hero::IsLeftToServer() const { return setup->bot(); }
void Hero::SetUser(int userId, const std::string& name) {
    setup->set_user_id(userId);
    setup->set_bot(false);
    setup->set_username(name);
}

PlayerInfo Hero::GetInfo() const {
    // Counts go out raised by 1 and flags as 1 or -1, so that 0, which an unset number reads as,
    // can't be mistaken for a value: no kills are sent as 1.
    const auto offsetByOne = [](int value) { return value + 1; };
    const auto triState = [](bool value) { return value ? 1 : -1; };
    PlayerInfo info;
    info.set_player_index(setup->player_index());
    info.set_user_id(offsetByOne(setup->user_id()));
    info.set_username(setup->username());
    // A bot of the setup that has a user's id is shown as a player until he counts as away.
    info.set_bot(triState(isAway || (setup->bot() && setup->user_id() == 0)));
    info.set_afk(triState(isAway || isIdle));
    info.set_faction(int(GetFaction()));
    info.set_ksatriya_object_id(GetId());
    info.set_mantra_id(setup->mantra_id());
    info.set_vahana_skin_id(setup->vahana_skin_id());
    info.set_kill(offsetByOne(kills));
    info.set_assist(offsetByOne(assists));
    info.set_death(offsetByOne(deaths));
    info.set_killstreak(offsetByOne(killStreak));
    info.set_shortkillstreak(offsetByOne(shortKillStreak));
    info.set_tower_destroyed(offsetByOne(towersDestroyed));
    info.set_rakshasa_killed(offsetByOne(raksasaKills));
    info.set_yaksha_killed(offsetByOne(yaksaKills));
    info.set_gold(gold);
    info.set_gold_net_worth(netWorth);
    info.set_buybackcount(offsetByOne(buybacks));
    info.set_buyback_timer(buybackTime);
    info.set_win_match(int(result));
    return info;
}

}  // namespace Peers
