// The burger kitchen: how its things look at the player's upgrades, and which trays this evening needs. While it is
// alive the burger restaurant is the one that runs.
#pragma once

#include <array>
#include <string>
#include <string_view>
#include <vector>

#include "engine/picture/Figure.h"
#include "engine/picture/Image.h"
#include "kitchens/burger/Burger.h"
#include "kitchens/burger/Patty.h"

class FoodManage final : public Component {
public:
    static inline Ref<FoodManage> instance;

    Ref<Object> Tomato, Lettuce, Chesse, Bacon;  // trays that not every evening needs
    Ref<Image> imgCheese, imgBacon, imgLettuce, imgBun, imgMeat, imgTomato;
    std::vector<Ref<Image>> imgPans, imgDishes;
    std::vector<Ref<Patty>> Meat;          // in each pan
    std::vector<Ref<Burger>> SpineBurger;  // on each plate
    Ref<Figure> Trash;                     // plays "Bin"

    // Pictures for bubbles and for what flies to a customer: burgers 1 to 5, and the drink.
    std::array<std::string, 5> List_Burger;
    std::string imgCoca;

    // The picture of a thing as it looks at a level: "parts/tray-l2-buns" for "parts/tray", 2 and "buns". Where that
    // isn't drawn, the plain one.
    static std::string LoadImage(std::string_view thing, int level, std::string_view state = {});
    void LoadFoodBurger();

    void ThrowAway(Object& food);  // it flies into the bin; its place is free at once

    void OnCreate() override;
    void OnEnable() override;
    void OnStart() override;

private:
    void OpenTrays() const;
};
