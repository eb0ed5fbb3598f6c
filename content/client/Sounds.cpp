// The notes of all sounds. An event's name selects a row by its beginning, so a new event of a known kind needs no row.
// Score.h and Song.h explain how rows are read.
#include "content/Packer.h"

namespace Content {

namespace {

// Good news rises on bronze, and bad news falls on a horn. Sounds of the world are struck, and those of screens tapped.
constexpr const char* Sounds = R"(VA_:
 Victory -15 gong 5, drum a..aa.a/110, bar adfikn/110, bell ......p/110
 VA_Defeat -15 gong 5, horn !khfa/240
 First_Blood -16 gong 8, drum aaa/90, horn !a.f.h/90
 Double_Kill -16 drum aa/110, bell fi/110
 Triple_Kill -16 drum aaa/110, bell fik/110
 Brutal -16 drum aaaa/110, bell fikn/110
 Mad_Slayer -16 gong 5, drum aaaaa/110, bell fiknp/110
 Killing_Spree -17 pluck fif/80, bar ...k/80
 Uproar -17 pluck fifi/80, bar ....n/80
 Ruthless -17 pluck fifif/80, bar .....p/80
 Wrathful -17 pluck fififi/80, bar ......s/80
 Almighty Devalic -17 gong 5, pluck fififif/80, bar .......u/80
 Shutdown Collapse All_Down -16 gong 5, drum a.a.a/90, bar n#ifa/90
 You_Have_Def -17 drum aa/110, bar fkp/110
 Ally_Def -19 drum a, bar fk/110
 You_Have_Been -17 drum 5, gong 5, horn !fda/150
 Been_Def -19 drum 5, horn !fa/150
 Slayed -16 gong 5, boom 5, bar a.f.#/120
 Our_Tower_Has -16 boom 5, horn !kf.a/120
 Destroy_a Has_Destr -16 boom 5, bar fk.#/120
 Welcome Showdown Five_S Minutes -17 gong 5, flute a.d#i/140
 Turn_to_Ban -18 drum a.a/100, horn f#/150
 Turn_to_Pick -18 drum a, flute f#/150
 Missing Careful Bew Beaw Attention Under_Att Incoming Ambush Dont -19 bar !##.##/80
 Attack Destroy_the Push Dive Initiate Fight Focus Kill Stun Gank -19 drum aa/80, horn a##/90
 Defend Protect Help Need Gather Group Follow Ready Wait -19 drum a, bar k##/90
 Good Nice Excellent Well_ Thank Luck Affirm Okay -20 pluck f##/80
 else -20 wood k, flute ##/120
VK_:
 Death -20 call !#fa/130
 FirstBlood Ultimate -20 call f.##/90
 Spawn Respawn Display -21 call f##/120
 else -26 call ##/110
MNI CRE:
 Respawn -32 wind 7, slap 5
 Death -30 boom a, wood 7
 OnHit -36 slap f
 else -38 wind f, wood a
KSA MAN Passive:
 Transform -17 gong 5, dark 57a/120, boom ...a/120
 Comic -21 flute a.c.f/160, pluck afhf/160
 Respawn -18 gong 5, light afkm/110
 CoolDown -26 bar m
 Death -17 drum a5/120, gong 8, horn !#da/130
 Walk -36 slap 7.9./180
 Failed -22 horn !fe/110
 Freez Slow -22 light pnk/60
 Stun Paralyze -20 steel f, bell ppp/90
 Heal Bloom Ally -22 flute a, bar hkm/70
 Explosion HitGround Blast Stomp -18 boom 5, @ 5#/60
 Attack+OnHit -21 slap f, @ #
 Skill03+OnHit Skill_03+OnHit -18 boom 5, @ ##5/60
 OnHit -19 slap a, @ ##/60
 Attack Combo -28 wind k, wood #
 Loop Trail -30 @ #7#7/250, wind a.a./250
 Dash Out End -23 wind k, @ #
 Shot Projectile -23 wind m, @ #
 else -22 wind a, @ .##h/70
all others:
 Destroyed -16 boom a.8/120, gong 5, slap f.a.7/90
 Tower_Att Static -27 storm a, wind k
 Projectile -27 boom a, light a
 Warning -19 horn !kk.kk/90
 Megazord+Resp -16 gong 5, boom 5..5/200, horn 5..a/200
 sha+Respawn -17 gong 5, dark 5.8/300
 sha+Death -17 boom 5, dark a85/160
 zord+OnHit sha+OnHit -22 boom 5, slap a, earth a
 zord sha -25 wind a, dark 5
 Last_Hit -21 light pr/60
 Rune_Appear -20 gong a, light f.k/120
 Rune_Picked -20 light kmp/60
 Ping -18 bell p.p/120
 Match_Found -14 gong 5, drum aa.aaa/100, horn a.f.h/150, bell ........m/100
 MatchMaking Waiting -22 drum a.a/150, flute a.f/150
 Blessing_Countdown -19 wood k.k.k/500, drum f.f.f/500, bar ......p/500
 Countdown -20 wood k, drum f
 Lock_In Stamp Take_Cap Drop_Cap -19 drum a, steel f
 Start_Game Daily_Login MVP -17 gong 5, bar afhkm/90
 Level_Up -18 bar fhkm/70, bell ....p/70
 Currency -22 bell fk/55
 Buy Sell -21 bell #pp/50, wood f
 Special Rainbow Gold -16 gong 5, bar afhkmp/70, bell ......u/70
 Reward Prize Get_Item Obtain Achievement Lantern -18 bar fhk#/70, bell ....p/70
 Forge Merge -18 steel f..f/170, gong ....5/170
 Loop Panning Fetching -30 wood f#f#/110
 Box Intro Opening Grab -20 wind 7, pluck afh#/80
 Outro Release Unlock -22 bar khf#/70
 Animation_Gacha -26 wood k
 Comic Story -21 flute a.c.f/160, pluck afhf/160
 Notif Gift Mascot Using Ready -21 bar k#/80
 Back Cancel -24 wood f, pluck fa/55
 Subtab Change -25 wood h, pluck #
 else -24 wood k, pluck hk/45
)";

// Each row holds one or more names, a word that is bright or dark, a number, a short group of
// letters that starts with g, and a group of sixteen letters. Rows may share the long group and
// still differ in the rest: Selection and Battle both end in fghgfedefhihgfef, yet one has dark 84
// gbpd and the other dark 112 gbkd. Unlike the groups of sounds above, this table has no else row,
// so a name that fits none of its rows has no fallback here. Rakshasa_Battle stands above Battle,
// and Rakshasa_Death above Death.
constexpr const char* Songs = R"(Splash Main_Theme bright 76 gbpfd fhihfedcdfhjihgf
Main_Menu bright 60 gpf fhihfedcdfhjihgf
Selection dark 84 gbpd fghgfedefhihgfef
Loading dark 66 gbf fghgfedefhihgfef
Comic bright 88 gpf hfdhikhfdcdfhihf
Victory Wiped_All_Win bright 112 gbkd fhikihikmkihikhf
Winning bright 100 gbkfd fhihfedcdfhjihgf
Lose Losing dark 54 gf kihgfedcfedcbcba
Early dark 72 gp fghgfedefhihgfef
InGame_Loop dark 76 gpfe fghgfedefhihgfef
Jungle dark 92 gpe fghgfedefhihgfef
Yaksha dark 100 gbpd abcbadcbafedcbca
Rakshasa_Battle dark 108 ghkd abcbadcbafedcbca
Rakshasa_Death dark 126 ghbkd abcbadcbafedcbca
Battle dark 112 gbkd fghgfedefhihgfef
Raksatriya dark 120 ghbkd fghgfedefhihgfef
Ancient_Loop dark 112 ghbpd kihkighihgfedefa
Ancient_Final dark 132 ghbkd kihkighihgfedefa
Respawn bright 92 gpd acdfhfdfhijkhifa
Death dark 50 gf kihgfedcfedcbcba
)";

// Both tables go out as plain text, just as they are typed, and no row is read here, so a misspelt
// word in a row passes this function unnoticed. They are raw strings: each line break is part of
// the text and parts one row from the next, backslashes would stand for themselves, and a comment
// written between the quotes would become part of the table. A row must not hold a closing bracket
// followed by a double quote, since that ends the string early.
void PackSounds(Packer& out) {
    // Sounds and songs share one asset, so whoever loads Sound/Events gets both tables together.
    // The keys sounds and songs are what a reader has to ask for; rename one here and the reader
    // has to follow.
    out.AddJson("resources", "Sound/Events", Engine::Json().Set("sounds", Sounds).Set("songs", Songs));
}
// PackSounds is in an unnamed namespace, so no other source file can call it by name. This line is
// what makes it known to the packing; without it neither table would be packed.
CONTENT(PackSounds);

}  // namespace
}  // namespace Content
