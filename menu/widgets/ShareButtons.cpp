/*
 * Ties four buttons to the actions of one `ActionSlot`. Each action first waits for `takePicture`,
 * if it is set; sharing then also asks `maySend`, while saving doesn't. What came of it is shown
 * as a notification, good or bad.
 */
#include "menu/widgets/ShareButtons.h"

#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/Questions.h"

namespace Menu {

using namespace Engine;
namespace Sharing = Client::ShareSocialMedia;

ENGINE_COMPONENT(ShareButtons);
ENGINE_SHEET(
    ShareButtons,
    "_ saveToPhoneButton'@sharing_save' shareFacebookButton'@sharing_facebook' shareWhatsAppButton'@sharing_whatsapp' "
    "shareLineButton'@sharing_line' _");

namespace {

void Tell(const Sharing::Result& result) {
    ShowNotification(result.message, result.succeeded ? Mood::Good : Mood::Bad);
}

}  // namespace

void ShareButtons::OnCreated() {
    sharing.Add(*this, saveToPhoneButton, &ShareButtons::SaveToPhone)
        .Add(*this, shareFacebookButton, &ShareButtons::ShareToFacebook)
        .Add(*this, shareWhatsAppButton, &ShareButtons::ShareToWhatsApp)
        .Add(*this, shareLineButton, &ShareButtons::ShareToLine);
}

Task<> ShareButtons::SaveToPhone() {
    if (takePicture) co_await takePicture();
    Sharing::Result saved = co_await Sharing::SavePicture();
    // Only a success gets the screen's own words; a failure keeps the message that says what went
    // wrong.
    if (saved.succeeded && !savedWords.empty()) saved.message = Client::LocalizedData::GetLocalizedValue(savedWords);
    Tell(saved);
}

// The three networks differ only in the function passed here, which returns its result directly,
// whereas saving is awaited.
Task<> ShareButtons::Send(Result (*share)()) {
    if (takePicture) co_await takePicture();
    // An unset `maySend` counts as a yes. When it answers false, nothing is shared and no
    // notification appears, so the callback itself must tell the player if he should know.
    if (!maySend || co_await maySend()) Tell(share());
}

void ShareButtons::Fields(FieldList& f) {
    f("saveToPhoneButton", saveToPhoneButton)("shareFacebookButton", shareFacebookButton);
    f("shareWhatsAppButton", shareWhatsAppButton)("shareLineButton", shareLineButton);
}

}  // namespace Menu
