// A restaurant's shop of upgrades at work: its tiles follow the purse, and one of them is recommended.
#pragma once

#include <vector>

#include "engine/stage/Announcement.h"
#include "ui/popups/Parts.h"
#include "upgrades/SetInfoProduct.h"

class UpgradeManage final : public Component {
public:
    static inline Ref<UpgradeManage> intance;
    bool isEffectUpgrade = false;  // a purchase is being celebrated, and the tiles wait

    static inline Announcement<> popupOpened;
    static inline Announcement<> bought;

    const Restaurant& restaurant;
    std::vector<Ref<DragProductUpgrade>> productUpgrade;
    Ref<SetInfoProduct> infoProduct;  // sells a ware
    Ref<PopupInfoUpgrade> PopupInfo;  // tells about a locked ware
    Ref<Object> Tip = object["Tip"];  // a board with what the recommended ware does now, and would do then
    Ref<Object> btnBack = object["WayToMap/btnBack"];
    Ref<Object> btnDecorate = object["WayToRoom/btnDecorate"];

    explicit UpgradeManage(const Restaurant& itsRestaurant);

    DragProductUpgrade* TileOf(std::string_view key) const;  // key: the preference that holds the ware's level

    void BackMap();  // leads to the map, where the newest level is chosen again
    void LoadSceneDecorate();
    void updateRecomentShow();
    void ShowBought(DragProductUpgrade& tile);

    void OnCreate() override;
    void OnStart() override;

private:
    void ShowTip(const DragProductUpgrade& tile);

    Ref<DragProductUpgrade> recommended_;
};
