// `ChangeAvatarController`: what stands for the player wherever others see him: one of the game's avatars or a picture
// of his own, and the frame around it.
#pragma once

#include "engine/core/RequestNumber.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/profile/picture/AvatarListItem.h"

namespace Menu::Profile {

class ChangeAvatarController : public Foundation::MenuController,
                               public Foundation::IBackOverride,
                               public Engine::IPlainTemplate {
public:
    void Back(const std::string& path) override { Close(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnUnhidden(const std::string& path) override;
    void OnClosed(const std::string& path) override;

private:
    template <class T = void>
    using Task = Engine::Task<T>;

    Task<> LoadLists();
    void OnTabPressed(const std::string& tab);
    Task<> SetupCurrentMenu();
    /// Only those of one tab, or none.
    void ShowTab(const std::string& tab);
    void OnAvatarPressed(int id);
    void OnFramePressed(int id);
    Task<> OnAvatarConfirmPressed();
    Task<> OnFrameConfirmPressed();
    /// Not while a picture is on its way to the server.
    void Close();

    // ---- A picture of the player's own ----
    Task<> LoadImage();
    void SetPicture(Engine::PictureRef newPicture);
    Task<> ChooseFile();
    void EditImage();
    Task<> OnCustomConfirmPressed();
    /// What went wrong; none when the picture is the player's by now. Empty when he has read why.
    Task<std::optional<std::string>> UploadProfilePicture();
    Task<> ClearPictures();

    Engine::Ref<Foundation::TabGroup> tabbing;
    Engine::Ref<Engine::ScrollRect> avatarScrollRect, frameScrollRect;
    Engine::Ref<AvatarListItem> avatarTemplate;
    Engine::Ref<AvatarFrameListItem> frameTemplate;
    Engine::Ref<Engine::Image> customImage;
    Engine::Ref<Engine::Text> errorMessagesText;
    Engine::Ref<Foundation::Button> avatarConfirmButton, frameConfirmButton, customConfirmButton, chooseFileButton,
        editButton, testButton;
    Engine::Ref<Foundation::Busy> loadingIndicator;

    Foundation::KeyedRows<int, AvatarListItem> avatars;
    Foundation::KeyedRows<int, AvatarFrameListItem> frames;
    std::string selectedTab;
    int selectedAvatarId = 0, selectedFrameId = 0;
    /// None while the player has none of his own.
    Engine::PictureRef picture;
    bool isUploading = false;
    Engine::RequestNumber setups;
    Foundation::ActionSlot actions;
};

}  // namespace Menu::Profile
