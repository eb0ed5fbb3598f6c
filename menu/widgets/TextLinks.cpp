/*
 * Turns a tap on a link within a text into an action. The base class finds the id of the link
 * under the pointer and hands it to the subclass, which opens it as an address or as a player's
 * profile.
 */
#include "menu/widgets/TextLinks.h"

#include "engine/core/ParseNumber.h"
#include "engine/device/Device.h"
#include "engine/device/Handset.h"
#include "engine/ui/Pointer.h"
#include "menu/widgets/players/OpenProfile.h"

namespace Menu {

ENGINE_COMPONENT(TMPHyperlinkHandler);
ENGINE_COMPONENT(UsernameHyperlink);

void TextLink::OnCreated() { Get<Engine::Text>()->SetTakesTouches(true); }

void TextLink::OnPointerUp(const Engine::PointerEvent& event) {
    if (event.dragging || event.cancelled) return;
    const std::string id = Get<Engine::Text>()->GetLinkAt(event.position);
    if (!id.empty()) OnLinkTapped(id);
}

void TMPHyperlinkHandler::OnLinkTapped(const std::string& id) { Engine::Device::Current().handset.OpenUrl(id); }

void UsernameHyperlink::OnLinkTapped(const std::string& id) {
    constexpr std::string_view Prefix = "user";
    if (!id.starts_with(Prefix)) return;
    // "user57" leaves "57". If no number can be read from the rest, nothing opens.
    const auto user = Engine::ParseNumber<int>(std::string_view(id).substr(Prefix.size()));
    if (user) OpenProfile(*user);
}

}  // namespace Menu
