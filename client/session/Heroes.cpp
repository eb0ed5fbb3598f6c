/*
 * Tells which heroes, skins and skin parts are released, in testing or the player's own. The lists
 * come from the account service and stay in cells; the yes-or-no questions and the selections by
 * hero or slot search those same lists instead of sending requests of their own. Ids carry their
 * owner in their digits, so a selection needs no further table. `SetSkinPart` is the one method
 * that changes something, and it names the cell of owned skins, whose data the change makes
 * outdated.
 */
#include "client/session/Heroes.h"

#include "client/session/SessionData.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/LowerCase.h"
#include "game/ids/SkinNumbers.h"
#include "services/clients/AccountService.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Client::SessionData {

using AccountModel::KsatriyaInfo, AccountModel::KsatriyaSkinInfo, AccountModel::ReleasedKsatriyaItem,
    AccountModel::ReleasedKsatriyaSkinItem, AccountModel::ReleasedKsatriyaSkinPartItem;

// This cell and the next are declared `extern` in the header. Inside the unnamed namespace below
// they would have internal linkage, and the header's declarations would be left without a
// definition.
Cell<FoundList<KsatriyaInfo>> ownedKsatriya(30, {.holds = ItemType::Ksatriya, .isUrgent = true});
Cell<FoundList<KsatriyaSkinInfo>> ownedKsatriyaSkin(30, {.holds = ItemType::Skin, .isUrgent = true});

namespace {

Cell<FoundList<ReleasedKsatriyaItem>> releasedKsatriya(30, {.isUrgent = true});
Cell<FoundList<ReleasedKsatriyaSkinItem>> releasedKsatriyaSkin(30);
Cell<FoundList<ReleasedKsatriyaSkinPartItem>> releasedSkinPart(30);
Cell<FoundList<int>> testingKsatriya(30), testingKsatriyaSkin(30), testingSkinPart(30),
    freeRotation(30, {.isUrgent = true}), ownedKsatriyaSkinPart(30, {.holds = ItemType::SkinPart});

// Takes a plain number, as the lists hold them. By the header's scheme skin 1203 belongs to hero
// 12.
auto IsOf(KsatriyaId hero) {
    return [hero](int skin) { return HeroOf(KsatriyaSkinId(skin)) == hero; };
}
// Slots count from 0, while the digit in the part's number counts from 1: part 1203210 is 1203 ×
// 1000 + 2 × 100 + 10, so it belongs to skin 1203 and slot 1.
auto IsIn(KsatriyaSkinId skin, int slot) {
    return [=](int part) { return Game::SkinOf(part) == skin && Game::SlotOf(part) == slot; };
}
// Looks for words anywhere in the text, whatever their case, and the order decides: a text with
// both "permanent" and "trial" counts as permanent. Any other text that isn't empty means a
// rental, so a new kind of status would be taken for one too.
SkinOwnage ReadStatus(std::string_view sent) {
    const std::string status = Engine::LowerCase(sent);
    if (status.empty()) return SkinOwnage::None;
    if (status.find("permanent") != std::string::npos) return SkinOwnage::Permanent;
    return status.find("trial") != std::string::npos ? SkinOwnage::Trial : SkinOwnage::Rental;
}
// Id and status must fit in the same entry. A rented skin is therefore neither owned nor on trial
// for the questions below.
auto HasStatus(KsatriyaSkinId id, SkinOwnage status) {
    return [=](const KsatriyaSkinInfo& skin) {
        return KsatriyaSkinId(skin.skin_id()) == id && ReadStatus(skin.owned_status()) == status;
    };
}

/// The ids of the entries for which `fits` is true, in the order of the list.
template <class Id, class List, class Read, class Fits>
Task<Found<std::vector<Id>>> Select(Task<Found<List>> list, Read read, Fits fits) {
    const Found<List> found = co_await std::move(list);
    // Keeps a failure apart from a search without a match: the first gives an empty `Found`, the
    // second a `Found` that holds an empty vector.
    if (!found) co_return {};
    std::vector<Id> selected;
    for (const auto& each : *found) {
        // `read` may be a getter of a message or `std::identity`, for lists that hold bare ids;
        // `std::invoke` takes both.
        const int id = std::invoke(read, each);
        if (fits(id)) selected.push_back(Id(id));
    }
    co_return selected;
}
/// A list that can't be had is an empty one.
template <class T>
Task<std::vector<T>> OrNone(Task<Found<std::vector<T>>> list) {
    // After this a caller can't tell a failed request from a list without matches. Selections for
    // which that matters return the `Found` of `Select` as it is.
    return FieldOf(std::move(list), std::identity());
}

}  // namespace

// ---- Heroes ----

Task<FoundList<ReleasedKsatriyaItem>> GetReleasedKsatriya() {
    return releasedKsatriya.Get(&AccountService::ReleasedKsatriya,
                                &AccountModel::ReleasedKsatriyaResult::released_ksatriya);
}
Task<FoundList<int>> GetTestingKsatriya() {
    return testingKsatriya.Get(&AccountService::KsatriyaTesting,
                               &AccountModel::KsatritaFreeRotationResult::ksatriya_id);
}
Task<FoundList<int>> GetFreeRotationKsatriya() {
    return freeRotation.Get(&AccountService::KsatriyaFreeRotation,
                            &AccountModel::KsatritaFreeRotationResult::ksatriya_id);
}
Task<FoundList<KsatriyaInfo>> GetOwnedKsatriya() {
    return ownedKsatriya.Get(UserId(), &AccountService::GetInventoryKsatriya, &AccountModel::KsatriyaInventory::pages);
}
Task<Found<AccountModel::KsatriyaStatisticResult>> GetKsatriyaStatistic(KsatriyaId ksatriyaId) {
    return Ask(AccountService::Instance().GetKsatriyaStatistic(int(ksatriyaId)));
}

Task<Answer> IsKsatriyaFree(KsatriyaId ksatriyaId) { return Any(GetFreeRotationKsatriya(), Is(ksatriyaId)); }
Task<Answer> IsKsatriyaTrial(KsatriyaId ksatriyaId) {
    return Any(GetOwnedKsatriya(), [ksatriyaId](const KsatriyaInfo& hero) {
        return KsatriyaId(hero.ksatriya_id()) == ksatriyaId && hero.trial() > 0;
    });
}
// Reads the same list as `IsKsatriyaTrial` with the opposite test. Entries are judged one by one,
// so a hero who is listed twice, with a trial of 3 and of 0, gets a yes from both methods.
Task<Answer> IsKsatriyaOwned(KsatriyaId ksatriyaId) {
    return Any(GetOwnedKsatriya(), [ksatriyaId](const KsatriyaInfo& hero) {
        return KsatriyaId(hero.ksatriya_id()) == ksatriyaId && hero.trial() <= 0;
    });
}
Task<Answer> IsKsatriyaReleased(KsatriyaId ksatriyaId) {
    return Any(GetReleasedKsatriya(), With(&ReleasedKsatriyaItem::ksatriya_id, ksatriyaId));
}
Task<Answer> IsKsatriyaTested(KsatriyaId ksatriyaId) { return Any(GetTestingKsatriya(), Is(ksatriyaId)); }

// ---- Skins ----

Task<FoundList<ReleasedKsatriyaSkinItem>> GetReleasedKsatriyaSkin() {
    return releasedKsatriyaSkin.Get(&AccountService::ReleasedKsatriyaSkin,
                                    &AccountModel::ReleasedKsatriyaSkinResult::released_ksatriya_skin);
}
Task<std::vector<KsatriyaSkinId>> GetReleasedKsatriyaSkin(KsatriyaId id) {
    return OrNone(
        Select<KsatriyaSkinId>(GetReleasedKsatriyaSkin(), &ReleasedKsatriyaSkinItem::ksatriya_skin_id, IsOf(id)));
}
Task<FoundList<int>> GetTestingKsatriyaSkin() {
    // The answer has the same message type as the free rotation of heroes. Despite the name of the
    // field `ksatriya_id`, the numbers are used as skin ids here: `IsOf` takes the hero out of
    // them.
    return testingKsatriyaSkin.Get(&AccountService::SkinTesting,
                                   &AccountModel::KsatritaFreeRotationResult::ksatriya_id);
}
Task<std::vector<KsatriyaSkinId>> GetTestingKsatriyaSkins(KsatriyaId id) {
    return OrNone(Select<KsatriyaSkinId>(GetTestingKsatriyaSkin(), std::identity(), IsOf(id)));
}
Task<FoundList<KsatriyaSkinInfo>> GetOwnedKsatriyaSkin() {
    return ownedKsatriyaSkin.Get(UserId(), &AccountService::GetInventorySkin,
                                 &AccountModel::KsatriyaSkinInventory::pages);
}
Task<Found<KsatriyaSkinInfo>> GetKsatriyaSkinData(KsatriyaSkinId id) {
    return First(GetOwnedKsatriyaSkin(), With(&KsatriyaSkinInfo::skin_id, id));
}
SkinOwnage GetOwnage(const KsatriyaSkinInfo& skin) { return ReadStatus(skin.owned_status()); }
SkinOwnage GetOwnage(const Found<KsatriyaSkinInfo>& skin) { return skin ? GetOwnage(*skin) : SkinOwnage::None; }

Task<Answer> IsKsatriyaSkinOwned(KsatriyaSkinId ksatriyaSkinId) {
    return Any(GetOwnedKsatriyaSkin(), HasStatus(ksatriyaSkinId, SkinOwnage::Permanent));
}
Task<Answer> IsKsatriyaSkinTrial(KsatriyaSkinId ksatriyaSkinId) {
    return Any(GetOwnedKsatriyaSkin(), HasStatus(ksatriyaSkinId, SkinOwnage::Trial));
}
Task<Answer> IsKsatriyaSkinReleased(KsatriyaSkinId ksatriyaSkinId) {
    return Any(GetReleasedKsatriyaSkin(), With(&ReleasedKsatriyaSkinItem::ksatriya_skin_id, ksatriyaSkinId));
}
Task<Answer> IsKsatriyaSkinTested(KsatriyaSkinId ksatriyaSkinId) {
    return Any(GetTestingKsatriyaSkin(), Is(ksatriyaSkinId));
}

// ---- Parts of skins ----

Task<FoundList<ReleasedKsatriyaSkinPartItem>> GetReleasedSkinPart() {
    return releasedSkinPart.Get(&AccountService::ReleasedKsatriyaSkinPart,
                                &AccountModel::ReleasedKsatriyaSkinPartResult::released_ksatriya_skin_part);
}
// Unlike `GetTestingSkinParts`, this passes a failure on, so the caller has to check the result
// before he reads the vector.
Task<Found<std::vector<int>>> GetReleasedSkinParts(KsatriyaSkinId id, int index) {
    return Select<int>(GetReleasedSkinPart(), &ReleasedKsatriyaSkinPartItem::skin_part_id, IsIn(id, index));
}
Task<FoundList<int>> GetTestingSkinPart() {
    return testingSkinPart.Get(&AccountService::SkinPartTesting,
                               &AccountModel::KsatriyaSkinPartTestResult::skin_part_id);
}
Task<std::vector<int>> GetTestingSkinParts(KsatriyaSkinId skin, int slotIndex) {
    return OrNone(Select<int>(GetTestingSkinPart(), std::identity(), IsIn(skin, slotIndex)));
}
Task<FoundList<int>> GetOwnedSkinPart() {
    return ownedKsatriyaSkinPart.Get(&AccountService::GetInventorySkinPart,
                                     &AccountModel::SkinPartInventory::skinparts);
}
Task<Found<std::vector<int>>> GetOwnedSkinPart(KsatriyaSkinId skin, int slotIndex) {
    return Select<int>(GetOwnedSkinPart(), std::identity(), IsIn(skin, slotIndex));
}

// Looks at the list as a whole instead of using `Any`, because a part can be the player's without
// being listed.
Task<Answer> IsSkinPartOwned(int skinPartId) {
    return Whether(GetOwnedSkinPart(), [skinPartId](const auto& parts) {
        // The first part of a slot ends in 0 and belongs to everybody: 1203200 is owned even with
        // an empty list, while 1203201 has to be in it.
        const bool isEverybodys = skinPartId % 10 == 0;
        return isEverybodys || std::ranges::count(parts, skinPartId) > 0;
    });
}
Task<Answer> IsSkinPartReleased(int skinPartId) {
    return Any(GetReleasedSkinPart(), With(&ReleasedKsatriyaSkinPartItem::skin_part_id, skinPartId));
}
Task<Answer> IsSkinPartTested(int skinPartId) { return Any(GetTestingSkinPart(), Is(skinPartId)); }

// Looks first at the parts that the skin wears according to the list of owned skins, and sends the
// change only if the wanted one isn't among them.
Task<bool> SetSkinPart(KsatriyaSkinId skinId, int skinPart) {
    const Answer isOn = co_await Any(GetOwnedKsatriyaSkin(), [=](const KsatriyaSkinInfo& skin) {
        // The slot in the part's number is the index into the skin's parts: 1203210 is compared
        // with entry 1. The pointer is null if the skin has no such entry, so it is tested before
        // it is read.
        const int* part = Engine::AtOrNone(skin.parts(), Game::SlotOf(skinPart));
        return KsatriyaSkinId(skin.skin_id()) == skinId && part && *part == skinPart;
    });
    // Only a certain yes saves the request. With any other answer, also when the list couldn't be
    // had, the back end is asked to make the change.
    if (isOn == Answer::Yes) co_return true;
    co_return co_await Done(
        Ask(AccountService::Instance().UpdateSkinPart(int(skinId), skinPart), {}, ownedKsatriyaSkin));
}

}  // namespace Client::SessionData
