// The bar below the map: where the player is, and the way to the streets before and after.
#pragma once

#include "core/rules/Restaurants.h"
#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "engine/time/Task.h"

class Mapcontenner final : public Component {
public:
    static inline Ref<Mapcontenner> intane;

    Ref<Object> GridMap;  // the streets go by in here
    Ref<Object> street;
    Ref<Object> btnBefore, btnAfter;
    Ref<Image> Emblem;
    Ref<Object> Closed;  // a padlock on it
    Ref<Text> txtRestaurant, txtStars;
    Ref<Object> Won, ToSpend;  // which stars these are

    void ScrollToRestaurant(int id);
    void Step(int by);
    bool IsOnTheWay() const { return isOnTheWay_; }
    void SetColor();                              // an arrow is there where a street lies beyond
    Task OpenRestaurant(const Restaurant& next);  // it was paid: the gate opens, and the map goes there

    // Puts a street into its place, beside the screen if the player is still on the way to it.
    static Object& ShowStreet(Object& gridMap, const Restaurant& restaurant, float beside = 0);

    void OnCreate() override;

private:
    Task Go(const Restaurant& to, bool isNew = false);

    bool isOnTheWay_ = false;
};
