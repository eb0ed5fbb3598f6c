/*
 * Fills the panel beside a mount: name, possession or trial time, and a box for its event. The
 * owner passes a mount and its rider to `UpdateVahanaInfo`; a rider chosen here goes back through
 * `KsatriyaPreviewChanged`. `Close` empties the panel and ends the countdown.
 */
#include "menu/heroes/VahanaInfo.h"

#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/MenuManager.h"
#include "menu/widgets/Questions.h"

namespace Menu::Heroes {

using namespace Engine;
using Client::LocalizedData::GetLocalizedValue;
using Game::KsatriyaId;

ENGINE_COMPONENT(VahanaEventBox);
ENGINE_SHEET(VahanaEventBox, "[eventName / eventInfo / eventButton'@preparation_toevent']");
ENGINE_COMPONENT(VahanaInfo);
ENGINE_SHEET(VahanaInfo, "#mountName / mountState:34 / changeKsatriyaButton'@preparation_changerider' / eventBox");

void VahanaEventBox::OnCreated() {
    eventButton->ButtonUp.Add(this, [] { Foundation::MenuManager::Show("eventmission"); });
}

void VahanaEventBox::Show(const CatalogueItem& mount) {
    GetObject().SetActive(mount.eventId != 0);
    if (mount.eventId == 0) return;
    eventName->SetText("Summer Sale 2020");
    // The way to the event is offered only while the mount can still be won there.
    eventButton->GetObject().SetActive(!mount.isOwned && mount.isInEvent);
    const char* color = !mount.isOwned && !mount.isInEvent ? "#C74E61" : "#D4D0E1";
    // Possession is tested first: an owned mount reads as obtained even when its event is over.
    // Only a mount that is neither owned nor in a running event gets the expired text and the
    // warning colour.
    const char* key = mount.isOwned     ? "preparation_eventobtained"
                      : mount.isInEvent ? "preparation_eventunobtained"
                                        : "preparation_eventexpired";
    eventInfo->SetText(fmt::format("<color={}>{}</color>", color, GetLocalizedValue(key)));
}

void VahanaInfo::Fields(FieldList& f) {
    f("mountName", mountName)("mountState", mountState)("changeKsatriyaButton", changeKsatriyaButton);
    f("eventBox", eventBox);
}

void VahanaInfo::OnCreated() {
    Foundation::ActionSlot::Bind(*this, changeKsatriyaButton, &VahanaInfo::ChangeKsatriya);
    // The panel starts empty, with the event box hidden, until a mount is passed in.
    Close();
}

void VahanaInfo::UpdateVahanaInfo(const CatalogueItem& mount, KsatriyaId previewKsatriya, int trialDuration) {
    currentKsatriya = previewKsatriya;
    mountName->SetText(mount.name);
    trial.Show(mountState, mount, trialDuration);
    eventBox->Show(mount);
}

Task<void> VahanaInfo::ChangeKsatriya() {
    const KsatriyaId hero = co_await ChooseKsatriya();
    // No hero, or the one already riding, leaves the picture alone and raises no event.
    if (hero == KsatriyaId::NONE || hero == currentKsatriya) co_return;
    currentKsatriya = hero;
    KsatriyaPreviewChanged.Raise(hero);
}

void VahanaInfo::Close() {
    trial.Stop();
    mountName->SetText("");
    mountState->SetText("");
    eventBox->GetObject().SetActive(false);
}

}  // namespace Menu::Heroes
