#include "boosters/TimerHeart.h"

#include "boot/EconomyReader.h"
#include "boot/StarterPackDays.h"
#include "engine/Preferences.h"

void TimerHeart::OnEnable() { CheckOfferStarterPack(); }

void TimerHeart::OnStart() {
    intance = *this;
    Preferences::SetInt("BoostShopHeart", 1);  // everybody has room for five hearts
    EconomyReader::LoadAll();
    Every(0, 5, &TimerHeart::SaveTime);
    updateState();
}
