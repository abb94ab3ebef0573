// The street of one restaurant: its levels along the road, its house, and the gate at the end.
#pragma once

#include <vector>

#include "core/rules/Restaurants.h"
#include "engine/stage/Object.h"

class DragSelectLevel;

class GridMapControl final : public Component {
public:
    static inline Ref<GridMapControl> instance;

    const Restaurant& restaurant;
    std::vector<Ref<DragSelectLevel>> dragLevel;  // from the restaurant's first level on
    Ref<Object> house = object["Street/House"];
    Ref<Object> btnEnless = object["Street/btnEnless"];  // the way into its night shift
    // The sign to the next restaurant, and the gate that opens with it; the last street has none.
    Ref<Object> iconUnlockRes = object.Child("Street/iconUnlockRes");
    Ref<Object> gate = object.Child("Street/Gate");

    struct ItemUnlockHandle {  // something new for the kitchen, to look forward to
        int unlockAtLevel;
        Ref<Object> ingredientItem;
    };
    std::vector<ItemUnlockHandle> itemUnlockHandle;
    std::vector<ItemUnlockHandle> secondStars;  // what second stars bring, once all first ones are won

    explicit GridMapControl(const Restaurant& its);

    DragSelectLevel* ButtonOf(int level) const;  // null: the level is in another street
    void LoadShowLevel();                        // paints every button: locked, open, or won with its stars
    // Shows the next new thing for the kitchen, then the feast, and in a won street all that second stars bring.
    void OnCheckShowUnlockItem();
    void FixPosition();  // scrolls to the level that the player plays next, or comes back for
    void ClickEndlesBtn() const;

    void OnCreate() override;
    void OnStart() override;

private:
    void ShowSign(const Restaurant& next);
    void AnnounceFeast();
    void CelebrateNewStar();
};
