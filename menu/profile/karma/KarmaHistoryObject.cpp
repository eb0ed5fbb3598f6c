/*
 * Fills one row of the karma log from one entry: when, why, by how much, and the total after it.
 */
#include "menu/profile/karma/KarmaHistoryObject.h"

#include "client/texts/Translation.h"
#include "engine/core/DateTime.h"
#include "engine/ui/Sheet.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Profile {

using namespace Engine;

ENGINE_COMPONENT(KarmaHistoryObject);
ENGINE_SHEET(KarmaHistoryObject, "(deeds / karmaDateTime) point totalPoint");

void KarmaHistoryObject::Fields(FieldList& f) {
    f("karmaDateTime", karmaDateTime)("deeds", deeds)("point", point)("totalPoint", totalPoint);
}

void KarmaHistoryObject::SetLogInfo(const trivanta::services::account::model::KarmaChangelogItem& entry) {
    // Before this date the back end didn't store the result of a change.
    static const DateTime karmaHistoryLimitDb(2020, 6, 9, 23, 59, 59);
    const DateTime local = DateTime(entry.date()).ToLocal();
    karmaDateTime->SetText(local.ToText("dd/MM/yy, HH:mm"));
    deeds->SetText(Client::Translate(entry.reason()));
    // Compared in local time, like the text above. Up to that moment the total shows as 100; a
    // later entry with karma 87 shows "87".
    totalPoint->SetText(local <= karmaHistoryLimitDb ? "100" : fmt::to_string(entry.karma()));
    // An amount of 5 gives "+5 points". -3 brings its own sign, and 0 counts as not good, so it
    // gets no plus and the second colour.
    const bool isGood = entry.amount() >= 1;
    point->SetText(Client::Say("{0}{1} points", isGood ? "+" : "", entry.amount()));
    point->SetColor(isGood ? Color::FromBytes(153, 251, 235) : Color::FromBytes(251, 140, 142));
}

}  // namespace Menu::Profile
