#include "kitchens/burger/FoodManage.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/state/GameSetting.h"
#include "engine/picture/Particles.h"
#include "engine/picture/Pictures.h"
#include "engine/stage/Object.h"
#include "engine/stage/Stage.h"
#include "engine/stage/Template.h"
#include "engine/time/Tween.h"
#include "kitchens/burger/TutorialController.h"
#include "kitchens/common/KitchenNumbers.h"

namespace {
void CopyPictures(const Object& from, Object& to) {
    for (const auto& child : from.Everything()) {
        if (!child->IsShown() || child->Get<Particles>()) continue;
        Object& copy = to.AddChild("Copy");
        copy.position = child->position;
        copy.rect = child->rect;
        if (const Image* image = child->Get<Image>(); image && image->Shown())
            copy.Add<Image>(image->Shown()->name).colour = image->colour;
        CopyPictures(*child, copy);
    }
}
}  // namespace

std::string FoodManage::LoadImage(std::string_view thing, int level, std::string_view state) {
    const std::string_view dash = state.empty() ? "" : "-";
    const std::string fine = fmt::format("{}-l{}{}{}", thing, level, dash, state);
    return level > 1 && Pictures::Has(fine) ? fine : fmt::format("{}{}{}", thing, dash, state);
}

void FoodManage::LoadFoodBurger() {
    imgCoca = LoadImage("parts/soda", GameSetting.SodaUp);
    for (std::size_t i = 0; i < List_Burger.size(); ++i)
        List_Burger[i] = LoadImage(fmt::format("burger/burger{}", i + 1), GameSetting.BurgerUp);
}

void FoodManage::OnCreate() { instance = *this; }

void FoodManage::OnEnable() {
    KitchenNumbers::Read(RestaurantOf(GameSupport::BURGER));
    imgMeat->Show(LoadImage("parts/tray", GameSetting.MeatUp, "patties"));
    imgBun->Show(LoadImage("parts/tray", GameSetting.BurgerUp, "buns"));
    imgTomato->Show(LoadImage("parts/tray", GameSetting.TomatoUp, "tomatoes"));
    imgLettuce->Show(LoadImage("parts/tray", GameSetting.LettuceUp, "lettuce"));
    imgCheese->Show(LoadImage("parts/tray", GameSetting.CheeseUp, "cheese"));
    imgBacon->Show(LoadImage("parts/tray", GameSetting.BaconUp, "bacon"));
    // There are two of each from the beginning.
    for (const Ref<Image>& pan : imgPans) pan->Show(LoadImage("parts/pan", GameSetting.Round_Pan_Num - 1));
    for (const Ref<Image>& dish : imgDishes) dish->Show(LoadImage("parts/plate", GameSetting.Dish_Bugger_Num - 1));
    OpenTrays();
    LoadFoodBurger();
}

void FoodManage::OpenTrays() const {
    const int menu = GameSetting.FoodID1;
    if (menu < 1 || menu > 4) return;
    Chesse->Show();
    if (menu >= 2) Lettuce->Show();
    if (menu >= 3) Bacon->Show();
    if (menu >= 4) Tomato->Show();
}

void FoodManage::OnStart() {
    // It knows by itself what is still to be taught.
    const Template* lessons = Template::Find("Prefab/Tutorial/Kitchen");
    if (lessons && !GameSetting.isDecorate && TutorialController::HasTutorial("TutorialBacon"))
        lessons->Copy(*Stage::Find("Canvas/Panel")).name = "Tutorial";
}

void FoodManage::ThrowAway(Object& food) {
    constexpr float kFlight = 0.36f;
    Object& bin = Trash->object;
    Object& flying = bin.Parent()->AddChild("Rubbish");
    flying.SetIndex(bin.Index() + 1);
    const Vec2 from = food.CanvasPosition();
    const Vec2 to = bin.CanvasPosition() + Vec2{0, 30};
    flying.SetCanvasPosition(from);
    flying.scale = food.scale;
    CopyPictures(food, flying);

    Tween::Path(flying, {{(from.x + to.x) / 2, std::max(from.y, to.y) + 90}, to}, kFlight).As(Ease::Linear);
    Tween::Turn(flying, from.x < to.x ? -200.0f : 200.0f, kFlight).As(Ease::Linear);
    Tween::Scale(flying, 0.35f, kFlight).As(Ease::InQuad).Then([this, &flying] {
        flying.Destroy();
        Trash->Play("Bin", Figure::Once);
    });
}
