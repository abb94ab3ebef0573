/*
 * Scales gifts of coins by the percentage that the database holds for the newest opened
 * restaurant.
 */
#include "numbers/Presents.h"

#include "core/rules/Restaurants.h"
#include "core/state/GameSetting.h"
#include "core/storage/GameDatabase.h"

int Presents::Coins(int inFirstStreet) {
    const auto row =
        ConnectDB().Find("SELECT Percent FROM PresentsGrow WHERE IdRestaurant = ?", GameSetting.GetIdResOpened());
    // At 150 percent, 5 coins become 7, as the fraction is dropped. Without a row the amount
    // stays.
    return row ? inFirstStreet * row->Int("Percent") / 100 : inFirstStreet;
}

ModelReward Presents::Grown(ModelReward inFirstStreet) {
    inFirstStreet.coin = Coins(inFirstStreet.coin);
    return inFirstStreet;
}
