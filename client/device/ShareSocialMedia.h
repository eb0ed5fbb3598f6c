// `ShareSocialMedia`: pictures of the screen, for players to keep and to show to their friends.
//
//     co_await ShareSocialMedia::TakeScreenshot(ScreenshotState::Mvp);
//     preview->SetSprite(ShareSocialMedia::GetPictureResult());
//     ShowNotification((co_await ShareSocialMedia::SavePicture()).message);
//     if (ShareSocialMedia::ShareToLine().succeeded) ...
//     ShareSocialMedia::DeleteAllPicture();                     // as the screen closes; what was saved stays
#pragma once

#include <string>

#include "client/ids/ScreenshotState.h"
#include "engine/assets/Picture.h"
#include "engine/core/Task.h"

namespace Client::ShareSocialMedia {

struct Result {
    bool succeeded;
    /// In the player's language.
    std::string message;
};

/// Ends when the picture's file is written. A file that can't be written is logged.
Engine::Task<> TakeScreenshot(ScreenshotState state);
/// The latest picture; none before the first.
Engine::SpriteRef GetPictureResult();
/// Moves the latest into the device's gallery. The player may have to allow that first.
Engine::Task<Result> SavePicture();

Result ShareToFacebook();
Result ShareToWhatsApp();
Result ShareToLine();

void DeleteAllPicture();

}  // namespace Client::ShareSocialMedia
