// The combos, as far as they are a few effects or sounds. Most do nothing that isn't seen anyway.
#include "battle/views/abilities/ComboView.h"

namespace Game {

ABILITY_VIEW(ComboView, CMB004, GivenBuff(BuffId::CMB004_Slow, "Play_KSA004_BasicAttack_Combo"));
ABILITY_VIEW(ComboView, CMB008, GivenBuff(BuffId::CMB008_AttackDamagePercentage, "Play_KSA008_BasicAttack_Combo"));
ABILITY_VIEW(ComboView, CMB013, GotBuff(BuffId::CMB013_Shield, "Play_KSA013_BasicAttack_Combo"));
ABILITY_VIEW(ComboView, CMB015, Damage("hit"), Entity(0, "featherMove").Drifts(), Entity(1, "featherStay"));
ABILITY_VIEW(ComboView, CMB018, GivenBuff(BuffId::CMB018_Slow, "Play_KSA018_BasicAttack_Combo"));
ABILITY_VIEW(ComboView, CMB020, Damage("hit"), Entity(0, "projectile").Drifts());
ABILITY_VIEW(ComboView, CMB021, Entity(0, "area").Sound("Play_KSA021_BasicAttack_Combo", Heard::FromHero));
ABILITY_VIEW(ComboView, CMB024,
             Event(SpecialSkillEventId::CMB024_ForceMove, "Play_KSA024_BasicAttack_Combo", Heard::FromUnit));
ABILITY_VIEW(ComboView, CMB026, GivenBuff(BuffId::CMB026_Stun, "Play_Yaksha_Skill01_OnHit", Heard::FromUnit));

ABILITY_VIEW(ComboView, CMB001);
ABILITY_VIEW(ComboView, CMB006);
ABILITY_VIEW(ComboView, CMB007);
ABILITY_VIEW(ComboView, CMB009);
ABILITY_VIEW(ComboView, CMB010);
ABILITY_VIEW(ComboView, CMB016);
ABILITY_VIEW(ComboView, CMB017);
ABILITY_VIEW(ComboView, CMB019);
ABILITY_VIEW(ComboView, CMB022);
ABILITY_VIEW(ComboView, CMB023);
ABILITY_VIEW(ComboView, CMB025);
ABILITY_VIEW(ComboView, CMB027);
ABILITY_VIEW(ComboView, CMB028);
ABILITY_VIEW(ComboView, CMB029);
ABILITY_VIEW(ComboView, CMB030);
ABILITY_VIEW(ComboView, CMB901);
ABILITY_VIEW(ComboView, CMB991);

}  // namespace Game
