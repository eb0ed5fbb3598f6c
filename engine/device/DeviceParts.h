// `DeviceParts`: the base of every device. A device lacks the parts that it doesn't override.
#pragma once

#include "engine/device/Analytics.h"
#include "engine/device/Cameras.h"
#include "engine/device/Device.h"
#include "engine/device/Display.h"
#include "engine/device/FileExchange.h"
#include "engine/device/Handset.h"
#include "engine/device/Notifications.h"
#include "engine/device/Offers.h"
#include "engine/device/Permissions.h"
#include "engine/device/SignIn.h"
#include "engine/device/Store.h"
#include "engine/device/VoiceChat.h"

namespace Engine {

// `Device` takes one object of this class and binds each of its references to the matching base. A
// new part therefore needs a base here as well as a reference and an initializer there. Devices
// override just what they can do; the bases' own answers serve for the rest.
class DeviceParts : public Analytics,
                    public Cameras,
                    public Display,
                    public FileExchange,
                    public Handset,
                    public Notifications,
                    public Offers,
                    public Permissions,
                    public SignIn,
                    public Store,
                    public VoiceChat {};

}  // namespace Engine
