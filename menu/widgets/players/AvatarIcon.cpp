/*
 * Shows a player's picture: a game avatar when the avatar index isn't 0, else the picture that the
 * user has uploaded, cut to a circle. SetIconData stops the earlier load, shows a placeholder for
 * a different user and starts Load, which fetches the record and then the file, and checks after
 * the waits that its request is still the latest. OnCreated must have run first, since it loads
 * the placeholder and default sprites.
 */
#include "menu/widgets/players/AvatarIcon.h"

#include "client/ClientResourceManager.h"
#include "client/session/ProfilePictures.h"
#include "engine/core/Clock.h"
#include "engine/render/PictureFile.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/CloudFiles.h"
#include "services/schemas/ProfilePictureServiceModel.pb.h"

namespace Menu {

using namespace Engine;
using namespace Client::ClientResourceManager;

ENGINE_COMPONENT(AvatarIcon);
ENGINE_SHEET(AvatarIcon, "icon:1");

namespace {

/// Cuts a picture to a circle, so that it fits into the same frames as the game's avatars.
SpriteRef CutRound(const Sprite& square) {
    constexpr int Side = 256;
    constexpr float Middle = Side / 2.0f, Radius = 0.92f * Middle;
    Picture round = *CutPicture(*square.picture, square.area, Side, Side);
    for (int i = 0; i < Side * Side; ++i) {
        const float x = float(i % Side) + 0.5f - Middle, y = float(i / Side) + 0.5f - Middle;
        // Opacity falls from 1 to 0 over the last pixel before the radius of 117.76, for a smooth
        // edge: at a distance of 117.26 it's 0.5, stored as 127.
        const float inside = std::clamp(Radius - std::hypot(x, y), 0.0f, 1.0f);
        round.pixels[std::size_t(i) * 4 + 3] = static_cast<std::uint8_t>(255 * inside);
    }
    return std::make_shared<const Sprite>(Sprite{
        .name = square.name, .picture = std::make_shared<const Picture>(std::move(round)), .area = {0, 0, Side, Side}});
}

}  // namespace

void AvatarIcon::OnCreated() {
    noAvaSprite = LoadSprite("common/avataricon", "AVANoPlayer");
    defaultSprite = LoadAvatarIconSprite(Client::AvatarId::AVA001);
}

void AvatarIcon::SetIconData(int avatarIndex, int userId, bool forceShowLoading) {
    loading.Stop();
    if (avatarIndex != 0) {
        shownUser = -1;  // a picture of nobody in particular
        icon->SetSprite(LoadAvatarIconSprite(Client::AvatarId(avatarIndex)));
        SetLoading(false);
        return;
    }
    // For the same user the old picture stays while it's loaded again, with the loading sign only
    // if the caller asks.
    const bool isAnother = std::exchange(shownUser, userId) != userId;
    if (!icon->GetSprite() || isAnother) {
        icon->SetSprite(noAvaSprite);
        SetLoading(true);
    } else {
        SetLoading(forceShowLoading);
    }
    if (userId < 1) {
        SetDefaultAvatarIcon();
        SetLoading(false);
        return;
    }
    loading.Begin([this, userId](auto request) { return Load(userId, request); });
}

Task<bool> AvatarIcon::Load(int userId, Foundation::Patience::Request request) {
    const auto record = co_await Client::SessionData::GetProfilePictureData(userId);
    SpriteRef picture;
    if (record && request.IsLatest()) {
        std::string file = record->file_name();
        // Swaps the ending: a.png becomes a.Jpeg. A name without a dot is kept whole, as rfind
        // then gives npos.
        file = file.substr(0, file.rfind('.')) + ".Jpeg";
        picture = co_await MenuUtility::GetCloudImageV2("ProfilePicture", std::move(file), record->hash());
    }
    if (!request.IsLatest()) co_return false;  // the row shows somebody else by now
    SetLoading(false);
    if (picture) {
        // Cutting goes over 65536 pixels, so the round picture is kept while the same sprite comes
        // back.
        if (std::exchange(uploaded, picture) != picture) round = CutRound(*picture);
        icon->SetSprite(round);
        co_return true;
    }
    if (!record.IsUnknown()) SetDefaultAvatarIcon();
    co_return !record && !record.IsUnknown();  // he has none
}

void AvatarIcon::SetDefaultAvatarIcon() {
    // Replaces only the placeholder, so a picture already shown for this user survives a failed
    // load.
    if (icon->GetSprite() == noAvaSprite) icon->SetSprite(defaultSprite);
}

void AvatarIcon::SetLoading(bool on) {
    isLoading = on;
    icon->SetColor(on ? Color::FromBytes(220, 220, 220) : Color{});
    loadingIcon->SetActive(on && icon->GetObject().IsSelfActive());
}

void AvatarIcon::OnFrame(float) {
    constexpr double StepsPerSecond = 12, DegreesPerStep = 36;
    if (!isLoading) return;
    // Ten steps of 36 degrees make a turn, and the remainder keeps the angle small: at 1 second,
    // 12 steps become 2, or -72 degrees.
    const double steps = std::fmod(std::floor(Clock::Real() * StepsPerSecond), 360 / DegreesPerStep);
    loadingIcon->GetTransform().SetLocalEuler({0, 0, static_cast<float>(-steps * DegreesPerStep)});
}

}  // namespace Menu
