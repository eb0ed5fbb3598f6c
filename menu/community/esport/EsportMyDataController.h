// `EsportMyDataController`: the player's card for competitions: his data, his roles, and the times of his matches.
// Changes last only until he leaves the page.
#pragma once

#include <array>

#include "engine/ui/InputField.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/ToggleButton.h"
#include "menu/community/esport/EsportChoices.h"
#include "menu/community/esport/EsportList.h"
#include "menu/widgets/Reading.h"

namespace Menu::Community {

class EsportMyDataController : public Foundation::SubMenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    template <class T = void>
    using Task = Engine::Task<T>;

    /// What can be typed: name, phone number, number of the document.
    enum Entry : std::uint8_t { Name, Phone, Document, EntryCount };
    void Check(int entry);
    /// Ends the editing: keeps valid entries, and restores the others.
    void ShowEditing(bool on);
    void SetIDNumberData(IDNumberType type);
    Task<> ChangeIDNumberType();
    Task<> ChangeRole01() { return ChangeRole(0); }
    Task<> ChangeRole02() { return ChangeRole(1); }
    Task<> ChangeRole(std::size_t place);
    void ShowRoles();
    Task<> ShowPlayerId();

    Engine::Ref<Engine::Text> idPlayerText;
    Engine::Ref<Foundation::ToggleButton> editToggle;
    std::vector<Engine::Ref<Engine::Text>> valueTexts, errorTexts;
    std::array<Engine::Ref<Engine::InputField>, EntryCount> inputFields;
    Engine::Ref<Engine::Text> idNumberTypeText;
    std::vector<Engine::Ref<Engine::Text>> faveRoleTexts;
    Engine::Ref<Foundation::Button> idNumberButton, faveRole01Button, faveRole02Button;
    Engine::Ref<EsportList> scheduleList;

    std::array<std::string, EntryCount> accepted;
    std::array<Game::FaveRole, 2> roles{};
    IDNumberType selectedIDNumberType = IDNumberType::ResidenceID;
    Foundation::ActionSlot choosing;
    Reading reading;
};

}  // namespace Menu::Community
