// `AudioEvent`: the sounds that screens and the battle post, by where they are heard.
//
//     Sound::Post(AudioEvent::Common::Select, GetObject());
//     Sound::Post(Engine::Fill(AudioEvent::Menu::EventMission::Comic, {{"[KSATRIYA]", NameOf(hero)}}), GetObject());
//
// How each of them sounds is content: see content/client/Sounds.cpp.
#pragma once

#include <string_view>

#include "game/ids/QuickChatId.h"

namespace Client {

// One row for each named event: the group that becomes a namespace, the constant's name in it, and
// the text to post. The list is expanded twice below, so a new row reaches both the constants and
// the array. A name may occur once in a group, but several names may share one text, as
// Common::Select and Common::Confirm do. Texts with [KSATRIYA] are patterns and must be filled
// with a hero's name before posting. Each row but the last ends in a backslash; a line comment
// between the rows would swallow the rows after it, because lines are joined before comments are
// removed.
#define CLIENT_AUDIO_EVENTS(EVENT)                                                          \
    EVENT(BGM, Splash, "Play_BGM_Splash_Screen")                                            \
    EVENT(BGM, MainTheme, "Play_BGM_Main_Theme")                                            \
    EVENT(BGM, MainMenu, "Play_BGM_Main_Menu")                                              \
    EVENT(BGM, KsatriyaSelection, "Play_BGM_Ksatriya_Selection")                            \
    EVENT(BGM, Loading, "Play_BGM_InGame_Loading")                                          \
    EVENT(BGM, Battle, "Play_BGM_Battle")                                                   \
    EVENT(Common, Select, "Play_Select_General")                                            \
    EVENT(Common, Back, "Play_Back")                                                        \
    EVENT(Common, Confirm, "Play_Select_General")                                           \
    EVENT(Common, Cancel, "Play_Back")                                                      \
    EVENT(Common, Tab, "Play_Subtab_Per_Page")                                              \
    EVENT(Common, SelectItem, "Play_Click_Item")                                            \
    EVENT(Common, PanelMove, "Play_Change_Mode_Battle")                                     \
    EVENT(Common, UseItem, "Play_Using_Item")                                               \
    EVENT(Common, BuyItem, "Play_Buy_Item")                                                 \
    EVENT(Common, GeneralButton, "Play_General_Button")                                     \
    EVENT(Common, Notification, "Play_Notification")                                        \
    EVENT(Menu, ChangeMode, "Play_Change_Mode_Battle")                                      \
    EVENT(Menu, WaitingRoom, "Play_Waiting_Room")                                           \
    EVENT(Menu, MatchMaking, "Play_MatchMaking")                                            \
    EVENT(Menu, MatchFound, "Play_Match_Found")                                             \
    EVENT(Menu, CancelMatch, "Play_Cancel")                                                 \
    EVENT(Menu, Ready, "Play_Ready")                                                        \
    EVENT(Menu, SendGift, "Play_Sending_Gift")                                              \
    EVENT(Menu, MascotClick, "Play_Mascot_Click")                                           \
    EVENT(Menu::CurrencyGain, GetOri, "Play_Get_Currency_1")                                \
    EVENT(Menu::CurrencyGain, GetLotus, "Play_Get_Currency_2")                              \
    EVENT(Menu::CurrencyGain, GetCitrine, "Play_Get_Currency_3")                            \
    EVENT(Menu::Yantra, UsingYantra, "Play_Using_Yantra")                                   \
    EVENT(Menu::Yantra, ReleaseYantra, "Play_Release_Yantra")                               \
    EVENT(Menu::Yantra, IntroForge, "Play_Opening_Forge_Yantra")                            \
    EVENT(Menu::Yantra, OutroForge, "Play_Outro_Forge_Yantra")                              \
    EVENT(Menu::Yantra, Forge, "Play_Forge_Yantra")                                         \
    EVENT(Menu::Yantra, Merge, "Play_Merge_Yantra")                                         \
    EVENT(Menu::DailyLogin, Show, "Play_Daily_Login")                                       \
    EVENT(Menu::DailyLogin, Stamp, "Play_Daily_Login_Stamp")                                \
    EVENT(Menu::GeneralShop, GachaIntro, "Play_Intro_Gacha")                                \
    EVENT(Menu::GeneralShop, GachaRouletteMove, "Play_Animation_Gacha")                     \
    EVENT(Menu::GeneralShop, GachaRouletteStop, "Play_Gacha_Get_Item")                      \
    EVENT(Menu::GeneralShop, GachaPrizeNormal, "Play_Gacha_Normal_Prize")                   \
    EVENT(Menu::GeneralShop, GachaPrizeSpecial, "Play_Gacha_Special_Prize")                 \
    EVENT(Menu::GeneralShop, GachaOutro, "Play_Outro_Gacha")                                \
    EVENT(Menu::Achievement, Claim, "Play_Animation_Achievement")                           \
    EVENT(Menu::Achievement, ClaimOutro, "Play_Animation_Achievement_Outro")                \
    EVENT(Menu::BoxAnimation, TreasureBox, "Play_Animation_Common_Box")                     \
    EVENT(Menu::BoxAnimation, RuneBox, "Play_Animation_Yantra_Box")                         \
    EVENT(Menu::Lotto, MinionHorizontalMoving, "Play_Lotto_Minion_Horizontal_Loop")         \
    EVENT(Menu::Lotto, MinionHorizontalStop, "Stop_Lotto_Minion_Horizontal_Loop")           \
    EVENT(Menu::Lotto, MinionVerticalMoving, "Play_Lotto_Minion_Vertical_Loop")             \
    EVENT(Menu::Lotto, MinionVerticalStop, "Stop_Lotto_Minion_Vertical_Loop")               \
    EVENT(Menu::Lotto, MinionTakeCapsule, "Play_Lotto_Take_Capsule")                        \
    EVENT(Menu::Lotto, MinionDropCapsule, "Play_Lotto_Drop_Capsule")                        \
    EVENT(Menu::Lotto, LottoRewardWhite, "Play_Lotto_Reward_White")                         \
    EVENT(Menu::Lotto, LottoRewardBlueGreen, "Play_Lotto_Reward_Blue_Green")                \
    EVENT(Menu::Lotto, LottoRewardGold, "Play_Lotto_Reward_Gold")                           \
    EVENT(Menu::Lotto, LottoRewardRainbow, "Play_Lotto_Reward_Rainbow")                     \
    EVENT(Menu::Lotto, MinionMoving, "Play_Lotto_Minion_General_Loop")                      \
    EVENT(Menu::Lotto, MinionStop, "Stop_Lotto_Minion_General_Loop")                        \
    EVENT(Menu::GuildBlessing, CatchingItem, "Play_Guild_Blessing_Fetching")                \
    EVENT(Menu::GuildBlessing, GetItem, "Play_Guild_Blessing_Get_Item")                     \
    EVENT(Menu::GuildBlessing, Countdown, "Play_Guild_Blessing_Countdown")                  \
    EVENT(Menu::GuildBlessing, Rotating, "Play_Guild_Blessing_Panning")                     \
    EVENT(Menu::EventCollaboration1, StoryBoard, "Play_Event_StoryBoard")                   \
    EVENT(Menu::EventCollaboration1, GachaMachine, "Play_Event_Grab_Gacha_Machine")         \
    EVENT(Menu::EventCollaboration1, GachaBall, "Play_Event_Grab_Gacha_Ball")               \
    EVENT(Menu::EventMission, Comic, "Play_Event_Comic_[KSATRIYA]")                         \
    EVENT(Menu::EventMission, ComicBGM, "Play_BGM_Event_Comic_[KSATRIYA]")                  \
    EVENT(Menu::EventType4, ItemRewardFanfare, "Play_Event_Lantern")                        \
    EVENT(Menu::EventType5, Comic, "Play_Event_Comic")                                      \
    EVENT(Menu::EventType5, ComicObtain, "Play_Event_Comic_Obtain_[KSATRIYA]")              \
    EVENT(Menu::EventType5, ComicBGM, "Play_BGM_Event_Comic")                               \
    EVENT(Menu::EventType5, ComicObtainBGM, "Play_BGM_Event_Comic_Obtain_[KSATRIYA]")       \
    EVENT(Login, Start, "Play_Start_Game")                                                  \
    EVENT(Drafting, Timer, "Play_Countdown_Time")                                           \
    EVENT(Drafting, Lock, "Play_Lock_In_Ksatriya")                                          \
    EVENT(Drafting, Unlock, "Play_Unlock_Ksatriya")                                         \
    EVENT(Drafting, DattaTeamBan, "Play_VA_Datta_Team_s_Turn_to_Ban")                       \
    EVENT(Drafting, KharaTeamBan, "Play_VA_Khara_Team_s_Turn_to_Ban")                       \
    EVENT(Drafting, DattaTeamPick, "Play_VA_Datta_Team_s_Turn_to_Pick")                     \
    EVENT(Drafting, KharaTeamPick, "Play_VA_Khara_Team_s_Turn_to_Pick")                     \
    EVENT(Game, Bounty, "Play_Last_Hit_Minion_Bounty")                                      \
    EVENT(Game, Win, "Play_VA_Victory")                                                     \
    EVENT(Game, WinVoice, "Play_BGM_Victory_Banner")                                        \
    EVENT(Game, Lose, "Play_BGM_Lose_Banner")                                               \
    EVENT(Game, LoseVoice, "Play_VA_Defeat")                                                \
    EVENT(Game, PurnaYantraSpawn, "Play_Rune_Appear")                                       \
    EVENT(Game, PurnaYantraGet, "Play_Rune_Picked_Up")                                      \
    EVENT(Game, Respawn, "Play_KSA_Respawn")                                                \
    EVENT(Game::UI, LevelUpSkill, "Play_Skill_Level_Up")                                    \
    EVENT(Game::UI, LevelUpKsatriya, "Play_Ksatriya_Level_Up")                              \
    EVENT(Game::UI, Buy, "Play_Buy_Item")                                                   \
    EVENT(Game::UI, Sell, "Play_Sell_Item_Inventory")                                       \
    EVENT(Game::UI, SkillCoolDown, "Play_KSA_Skill_CoolDown")                               \
    EVENT(Game::Announce, Welcome, "Play_VA_Welcome_to_Trivanta")                           \
    EVENT(Game::Announce, FiveSecond, "Play_VA_Five_Seconds_Before_All_Minions_Deployed")   \
    EVENT(Game::Announce, Showdown, "Play_VA_Get_Ready_for_the_Showdown")                   \
    EVENT(Game::Announce, FirstBlood, "Play_VA_First_Blood")                                \
    EVENT(Game::Announce, Shutdown, "Play_VA_Shutdown")                                     \
    EVENT(Game::Announce, Collapse, "Play_VA_Collapse")                                     \
    EVENT(Game::Announce, AllDown, "Play_VA_All_Down")                                      \
    EVENT(Game::Announce, PlayerKill, "Play_VA_You_Have_Defeated_an_Enemy")                 \
    EVENT(Game::Announce, PlayerKilled, "Play_VA_You_Have_Been_Defeated")                   \
    EVENT(Game::Announce, AllyKilled, "Play_VA_Your_Ally_Have_Been_Defeated")               \
    EVENT(Game::Announce, EnemyKilled, "Play_VA_Your_Ally_Defeated_an_Enemy")               \
    EVENT(Game::Announce, YakshaKilled, "Play_VA_Yaksha_Has_Been_Slayed")                   \
    EVENT(Game::Announce, RakshasaKilled, "Play_VA_Rakshasa_Has_Been_Slayed")               \
    EVENT(Game::Announce, DoubleKill, "Play_VA_Double_Kill")                                \
    EVENT(Game::Announce, TripleKill, "Play_VA_Triple_Kill")                                \
    EVENT(Game::Announce, Brutal, "Play_VA_Brutal")                                         \
    EVENT(Game::Announce, MadSlayer, "Play_VA_Mad_Slayer")                                  \
    EVENT(Game::Announce, EnemyDoubleKill, "Play_VA_Enemy_Double_Kill")                     \
    EVENT(Game::Announce, EnemyTripleKill, "Play_VA_Enemy_Triple_Kill")                     \
    EVENT(Game::Announce, EnemyBrutal, "Play_VA_Enemy_Brutal")                              \
    EVENT(Game::Announce, EnemyMadSlayer, "Play_VA_Enemy_Mad_Slayer")                       \
    EVENT(Game::Announce, KillingSpree, "Play_VA_Killing_Spree")                            \
    EVENT(Game::Announce, Uproar, "Play_VA_Uproar")                                         \
    EVENT(Game::Announce, Ruthless, "Play_VA_Ruthless")                                     \
    EVENT(Game::Announce, Wrathful, "Play_VA_Wrathful")                                     \
    EVENT(Game::Announce, Almighty, "Play_VA_Almighty")                                     \
    EVENT(Game::Announce, EnemyKillingSpree, "Play_VA_Enemy_Killing_Spree")                 \
    EVENT(Game::Announce, EnemyUproar, "Play_VA_Enemy_Uproar")                              \
    EVENT(Game::Announce, EnemyRuthless, "Play_VA_Enemy_Ruthless")                          \
    EVENT(Game::Announce, EnemyWrathful, "Play_VA_Enemy_Wrathful")                          \
    EVENT(Game::Announce, EnemyDevalic, "Play_VA_Enemy_Devalic")                            \
    EVENT(Game::Announce, PlayerDestroyTower, "Play_VA_You_Destroy_a_Tower")                \
    EVENT(Game::Announce, AllyTowerDestroyed, "Play_VA_Our_Tower_Has_Been_Destroyed")       \
    EVENT(Game::Announce, EnemyTowerDestroyed, "Play_VA_Your_Team_Has_Destroyed_the_Tower") \
    EVENT(Game::Ping, AttackTower, "Play_VA_Destroy_the_Tower")                             \
    EVENT(Game::Ping, AttackAncient, "Play_VA_Destroy_the_Ancient")                         \
    EVENT(Game::Ping, DefendTower, "Play_VA_Defend_Our_Tower")                              \
    EVENT(Game::Ping, DefendAncient, "Play_VA_Defend_the_Ancient")                          \
    EVENT(Game::Ping, Gather, "Play_Gather_PingQuickChat")                                  \
    EVENT(Game::Ping, AttackYaksa, "Play_VA_Attack_Yaksha")                                 \
    EVENT(Game::Ping, AttackRaksasa, "Play_VA_Attack_Rakshasa")                             \
    EVENT(Game::Ping, TowerUnderAttack, "Play_VA_Our_Tower_is_Under_Attack")                \
    EVENT(Game::Ping, SFX, "Play_Ping_Mini_Map")                                            \
    EVENT(Game::Tower, Attack, "Play_Tower_Attack")                                         \
    EVENT(Game::Tower, Destroyed, "Play_Tower_Destroyed")                                   \
    EVENT(Game::Tower, Warning, "Play_Tower_Warning")                                       \
    EVENT(Game::Tower, ProjectileOnHit, "Play_Tower_Projectile_OnHit")                      \
    EVENT(Game::Ancient, Attack, "Play_Ancient_Static_Shooting")                            \
    EVENT(Game::MegaAncient, BasicAttackOnHit, "Play_Ancient_Megazord_Attack_OnHit")        \
    EVENT(Game::MegaAncient, Skill1OnHit, "Play_Ancient_Megazord_Skill01_OnHit")            \
    EVENT(Game::MegaAncient, Skill2OnHit, "Play_Ancient_Megazord_Skill02_OnHit")            \
    EVENT(Game::MegaAncient, Skill3OnHit, "Play_Ancient_Megazord_Skill03_OnHit")            \
    EVENT(Game::SpecialCreep, RaksasaDeath, "Play_Raksasha_Death")                          \
    EVENT(Game::SpecialCreep, YaksaDeath, "Play_Yaksha_Death")                              \
    EVENT(BattleResult, MVPScore, "Play_MVP")

// Turns a row into a constant by reopening the group's namespace for it. A group may be nested,
// since its name is pasted straight into a namespace declaration: the row (Menu::Yantra, Merge,
// "Play_Merge_Yantra") becomes AudioEvent::Menu::Yantra::Merge. Rows of the same group therefore
// need not stand together. The constants are inline because the header goes into many source
// files, which then share one object for each name instead of defining their own. The text must be
// a literal, so that the view refers to storage that lasts for the whole program.
#define CLIENT_DECLARE_AUDIO_EVENT(Group, Name, event) \
    namespace AudioEvent::Group {                      \
    inline constexpr std::string_view Name = event;    \
    }
// Expands the rows into declarations. It has to stand inside Client but outside AudioEvent,
// because the macro opens AudioEvent itself; one level deeper, the names would end up in
// AudioEvent::AudioEvent. It also has to come before any use of a constant. A name given twice in
// one group fails to compile here as a redefinition. The helper macro is dropped right after,
// while the list itself stays defined for the second expansion below and for code that includes
// this header.
CLIENT_AUDIO_EVENTS(CLIENT_DECLARE_AUDIO_EVENT)
#undef CLIENT_DECLARE_AUDIO_EVENT

namespace AudioEvent {

/// All events above. Some of them stand for several events.
#define CLIENT_LIST_AUDIO_EVENT(Group, Name, event) event,
// Keeps just the text of each row, in the order of the rows, and the compiler counts the entries.
// The comma in the helper macro matters: without it, neighbouring literals would be joined into
// one long text. The last comma is allowed in an initializer. Texts shared by several names appear
// repeatedly, such as "Play_Buy_Item" from both Common::BuyItem and Game::UI::Buy, so this is no
// set of unique names. Patterns appear unfilled, as "Play_Event_Comic_[KSATRIYA]", and code that
// compares the entries with real events has to fill them first.
inline constexpr std::string_view All[] = {CLIENT_AUDIO_EVENTS(CLIENT_LIST_AUDIO_EVENT)};
#undef CLIENT_LIST_AUDIO_EVENT

/// Takes the content's sounds as the only ones that exist. Until then any name counts as one.
void Load();

}  // namespace AudioEvent

namespace AudioEvent::Game::QuickChat {

/// The voice that speaks a line of the quick chat; empty for one that is only read.
std::string_view Get(::Game::QuickChatId line);

}  // namespace AudioEvent::Game::QuickChat
}  // namespace Client
