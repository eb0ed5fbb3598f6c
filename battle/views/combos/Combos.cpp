// The combos that need only a few effects or sounds. Most combos show nothing beside the stroke itself.
#include "battle/views/abilities/ComboView.h"

namespace Game {

// Builds combo views from ComboView and a list of cues, without a class body. A cue ties a buff,
// damage, an entity or a skill event to the name of an effect or a sound. Combos that must test a
// stroke's index, such as CMB012View, are written as classes instead.
ABILITY_VIEW(CMB004View, ComboView, GivenBuff(BuffId::CMB004_Slow, "Play_KSA004_BasicAttack_Combo"));
ABILITY_VIEW(CMB008View, ComboView, GivenBuff(BuffId::CMB008_AttackDamagePercentage, "Play_KSA008_BasicAttack_Combo"));
ABILITY_VIEW(CMB013View, ComboView, GotBuff(BuffId::CMB013_Shield, "Play_KSA013_BasicAttack_Combo"));
// The index tells the two entities apart: 0 shows "featherMove" and drifts, 1 shows "featherStay"
// and doesn't.
ABILITY_VIEW(CMB015View, ComboView, Damage("hit"), Entity(0, "featherMove").Drifts(), Entity(1, "featherStay"));
ABILITY_VIEW(CMB018View, ComboView, GivenBuff(BuffId::CMB018_Slow, "Play_KSA018_BasicAttack_Combo"));
ABILITY_VIEW(CMB020View, ComboView, Damage("hit"), Entity(0, "projectile").Drifts());
ABILITY_VIEW(CMB021View, ComboView, Entity(0, "area").Sound("Play_KSA021_BasicAttack_Combo", Heard::FromHero));
ABILITY_VIEW(CMB024View, ComboView,
             Event(SpecialSkillEventId::CMB024_ForceMove, "Play_KSA024_BasicAttack_Combo", Heard::FromUnit));
// This name doesn't follow the pattern of its neighbours, so it can't be derived from the combo's
// number.
ABILITY_VIEW(CMB026View, ComboView, GivenBuff(BuffId::CMB026_Stun, "Play_Yaksha_Skill01_OnHit", Heard::FromUnit));

ABILITY_VIEW(CMB001View, ComboView);
ABILITY_VIEW(CMB006View, ComboView);
ABILITY_VIEW(CMB007View, ComboView);
ABILITY_VIEW(CMB009View, ComboView);
ABILITY_VIEW(CMB010View, ComboView);
ABILITY_VIEW(CMB016View, ComboView);
ABILITY_VIEW(CMB017View, ComboView);
ABILITY_VIEW(CMB019View, ComboView);
ABILITY_VIEW(CMB022View, ComboView);
ABILITY_VIEW(CMB023View, ComboView);
ABILITY_VIEW(CMB025View, ComboView);
ABILITY_VIEW(CMB027View, ComboView);
ABILITY_VIEW(CMB028View, ComboView);
ABILITY_VIEW(CMB029View, ComboView);
ABILITY_VIEW(CMB030View, ComboView);
ABILITY_VIEW(CMB901View, ComboView);

}  // namespace Game
