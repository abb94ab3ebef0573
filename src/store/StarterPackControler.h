// The starter pack: a little of everything, once, and cheaper on some days of the week.
#pragma once

#include <string>

#include "core/storage/Stored.h"
#include "engine/stage/Announcement.h"
#include "engine/text/Text.h"
#include "ui/popups/Parts.h"
#include "ui/popups/Popup.h"

// Shows how long the pack is still cheaper, on the map's button and on the pack itself.
class TimeOffer final : public Component {
public:
    static inline Ref<TimeOffer> intance;

    Ref<Text> timeoOffer;  // its parent is shown only while the pack is cheaper

    static double SecondsLeft();  // 0: the pack has its usual price
    static bool IsLastChance();

    void OnCreate() override;

private:
    void Tick();
};

class StarterPackControler final : public Popup {
public:
    StarterPackControler();

    static inline Ref<StarterPackControler> intance;
    static inline Announcement<> closed;

    Ref<Text> txtPrice = Words(object["panelObject/buttonBuy/txtPrice"]);
    Ref<Text> txtOldPrice =
        Words(object["panelObject/OldPrice/txtOldPrice"]);  // its parent is shown only while the pack is cheaper

    // The pack has opened by itself before.
    static inline Stored<bool> wasSeen{"OPEN_STARTERPACK", PreferenceKey::Travels};

    static inline Stored<bool> isBought{"is_buy_starter_pack", PreferenceKey::Travels};

    static bool IsOffered();    // this build has a store for money, and the player hasn't got the pack
    static bool ShowSPScale();  // opens the pack, unless the player has bought it
    void ClickBuy();

    void OnEnable() override;

private:
    void Refresh();
    void WhenClosed() override;
};
