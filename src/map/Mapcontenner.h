// The bar below the map: where the player is, and the way to the streets before and after.
#pragma once

#include "core/rules/Restaurants.h"
#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "engine/time/Task.h"
#include "ui/popups/Parts.h"

class Mapcontenner final : public Component {
public:
    Mapcontenner();

    static inline Ref<Mapcontenner> intane;

    Ref<Object> GridMap;  // the window in which the streets go by
    Ref<Object> street;
    Ref<Object> btnBefore = object["btnBefore"];
    Ref<Object> btnAfter = object["btnAfter"];
    Ref<Object> Call = object["Call"];  // the cook's words on one of the two arrows, while he stands in another street
    Ref<Image> Emblem = Drawn(object["btnNavi/Badge/Emblem"]);
    Ref<Object> Closed = object["btnNavi/Badge/Closed"];  // the padlock on a closed restaurant's emblem
    Ref<Text> txtRestaurant = Words(object["btnNavi/txtRestaurant"]);
    Ref<Text> txtStars = Words(object["btnNavi/Stars/txtStars"]);
    Ref<Object> Won =
        object["btnNavi/Stars/Won"];  // the icon for stars that were won; ToSpend: for stars that a gate asks for
    Ref<Image> ToSpend = Drawn(object["btnNavi/Stars/ToSpend"]);

    void Visit(const Restaurant& to);  // a street that is still closed says at its gate what it asks for
    Task ScrollToRestaurant(int id);   // ends when the map has arrived there
    void Step(int by);                 // goes to the next street, or to the cook if he calls from there
    void Follow();                     // goes to the cook, over all streets between
    bool IsOnTheWay() const { return isOnTheWay_; }
    void SetColor();  // names the street, and shows an arrow wherever another street lies beyond
    Task OpenRestaurant(const Restaurant& next);  // the gate opens, and the map goes to the new street

    // Puts a street into its place, beside the screen if the player is still on the way to it.
    static Object& ShowStreet(Object& gridMap, const Restaurant& restaurant, float beside = 0);

    void OnCreate() override;

private:
    Task Go(const Restaurant& to, bool isNew = false);

    bool isOnTheWay_ = false;
};
