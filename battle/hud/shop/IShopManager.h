// The interfaces between the battle's shop and its panels.
#pragma once

#include "game/ids/EquipmentId.h"

namespace Game {

class ClientShopAssistant;

class IShopManager {
public:
    virtual ~IShopManager() = default;
    virtual ClientShopAssistant& GetShopAssistant() = 0;
    // Both only send a request. When the server accepts it, the hero's items change.
    virtual void BuyEquipment(EquipmentId item) = 0;
    virtual void SellEquipment(int slotIndex) = 0;
};

/// A panel that the shop opens and closes.
class IShopComponent {
public:
    virtual ~IShopComponent() = default;
    virtual void Initialize(IShopManager& shopManager) = 0;
    virtual void Show() = 0;
    virtual void Hide() = 0;
};

}  // namespace Game
