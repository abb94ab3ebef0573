// The shops of upgrades: each is its restaurant's own kitchen, with a price on everything.
#include <algorithm>
#include <vector>

#include "core/screen/Layer.h"
#include "core/screen/SceneHandle.h"
#include "core/sound/BackgroudMusic.h"
#include "core/state/GameSetting.h"
#include "core/state/SetData.h"
#include "core/streets/PlayersWay.h"
#include "core/support/Registration.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameUtils.h"
#include "core/wallet/Purse.h"
#include "decoration/DecorateData.h"
#include "engine/picture/Image.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Template.h"
#include "engine/touch/Button.h"
#include "kitchens/common/KitchenShowroom.h"
#include "kitchens/common/Kitchens.h"
#include "lessons/Teacher.h"
#include "lessons/TutorialUpgrade.h"
#include "level/GameLost.h"
#include "level/GameManage.h"
#include "level/GameWin.h"
#include "level/LevelNews.h"
#include "level/TopBar.h"
#include "map/StreetTalk.h"
#include "numbers/LevelReader.h"
#include "scenes/Decoration.h"
#include "scenes/Hidden.h"
#include "scenes/PurseBar.h"
#include "scenes/tryouts/TryOut.h"
#include "ui/effects/AnimationButton.h"
#include "ui/effects/Motions.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/localisation/TranslatedText.h"
#include "upgrades/Affordable.h"
#include "upgrades/UpgradeManage.h"
#include "upgrades/UpgradeNews.h"

namespace {
// Makes the prices narrower where trays stand close.
void FitPrice(Rect& price, float room) {
    constexpr float kAround = 20;
    price = Rect::Around(price.Middle(), {std::min(price.width, room - kAround), price.height});
}

void Hang(Object& place, const KitchenShowroom::Stand& stand) {
    const Rect& box = stand.box;
    place.position = stand.tag;
    place.rect = {box.left - stand.tag.x, box.bottom - stand.tag.y, box.width, box.height};
}

DragProductUpgrade& Tile(Object& tiles, const Ware& ware, const KitchenShowroom& kitchen) {
    const Foods product = Product(ware.item.product);
    const KitchenShowroom::Stand stand = kitchen.StandOf(product);
    Object& place = tiles.AddChild(std::string(ware.item.key));
    Hang(place, stand);
    UpgradeManage::bought.Listen(place, [&place, &kitchen, product] { Hang(place, kitchen.StandOf(product)); });
    place.Add<Area>();
    Drawing::Build("screens/upgrade-tile", place);
    place["Sign"].Show(stand.isShared);
    if (stand.isShared) kitchen.Portray(product, 1, place["Sign/Picture"]);

    auto& tile = place.Add<DragProductUpgrade>(ware);
    tile.stations = stand.stations;
    tile.portray = [&kitchen, product](Object& frame, int rank) { kitchen.Portray(product, rank, frame); };
    tile.portrayPlace = [&kitchen, product](Object& frame) { kitchen.PortrayPlace(product, frame); };
    Object& tag = place["objPrice"];
    tile.animate = tag.Add<AnimationButton>();
    FitPrice(tile.txtPrice->object.rect, stand.box.width);
    Sway(*tile.recoment, {0, 5}, 0.45f);

    const auto tap = [&tile] { tile.ClickButton(); };
    for (Object* part : {&place, &tag}) part->Add<Button>(tap);
    for (const Ref<Object>& station : stand.stations) station->Add<Button>(tap);
    return tile;
}

SetInfoProduct& Purchase(Object& canvas) {
    Object& popup = Hidden(canvas, "infoProduct", "screens/upgrade-buy");
    auto& purchase = popup.Add<SetInfoProduct>();
    Object& panel = popup["panelObject"];
    Sway(panel["Arrow"], {8, 0}, 0.5f);
    KeepTurning(panel["Then/Rays"], 30);

    purchase.uiPopupNotEnough = Template::Find("Prefab/PopupNotEnough")->CopyHidden(canvas).Get<UIPopupNotEnough>();
    purchase.uiPopupNotEnough->freeDuring = &UpgradeLesson::isTutorial;
    return purchase;
}

PopupInfoUpgrade& Locked(Object& canvas) {
    Object& popup = Hidden(canvas, "PopupInfo", "screens/upgrade-locked");
    auto& notice = popup.Add<PopupInfoUpgrade>();
    return notice;
}

void Lessons(Object& canvas) {
    Object& lesson = Hidden(canvas, "Tutorial", "screens/lesson");
    lesson.Add<Teacher>();
    lesson.Add<TutorialUpgrade>();
    lesson.Show();
}

void Shop(Object& canvas, const KitchenPlan& plan) {
    const Restaurant& restaurant = RestaurantOf(plan.restaurant);
    const int level = restaurant.Has(GameSetting.Num_Levels) ? GameSetting.Num_Levels : restaurant.firstLevel;
    LevelReader::LoadShop(level, std::max(GameSetting.Num_Class, 1));
    canvas.Add<SetData>();
    auto& kitchen = canvas.Add<KitchenShowroom>(plan);
    Foods sold = 0;
    for (const Ware& ware : WaresOf(restaurant)) sold |= Product(ware.item.product);
    kitchen.Dress(sold);
    UpgradeManage::bought.Listen(kitchen, [&kitchen, sold] { kitchen.Dress(sold); });
    Furnish(canvas, DecorateData::Of(restaurant));
    if (Object* sign = canvas.Child("Backdrop/Usually")) sign->Hide();  // the ways out stand in front of this sign

    canvas.Add<SceneHandle>();
    canvas.AddChild("Music").Add<BackgroudMusic>(restaurant.music);
    Drawing::Build("screens/upgrades", canvas);
    auto& shop = canvas.Add<UpgradeManage>(restaurant);
    Translate::SetTextItem(canvas["Place/txtRestaurant"].Get<Text>(), restaurant.name);
    for (const Ware& ware : WaresOf(restaurant)) shop.productUpgrade.emplace_back(Tile(canvas["Tiles"], ware, kitchen));
    canvas["TopBar"].drawOrder = Layer::Purse;
    PurseBar(canvas["TopBar"]);
    shop.infoProduct = Purchase(canvas);
    shop.PopupInfo = Locked(canvas);
    if (restaurant.id == GameSupport::BURGER) Lessons(canvas);
}

// The ware that the shop recommends when so many levels are open, if two more evenings that earn as much pay for it.
const Ware* WishWithinReach(int earned, int levelOpen = GameConstan::GetLevelOpen()) {
    const Ware* wish = RecommendedIn(GameSetting.ChosenRestaurant(), levelOpen);
    return wish && wish->Next()->FromPurse(2 * earned).IsOutright() ? wish : nullptr;
}

// The words about the next look of the decoration, if two more evenings that earn as much will pay for it. Looks that
// the player could buy before this win are left out.
std::string NearLook(const Restaurant& here, int earned) {
    std::vector<int> missing;
    for (const LookForSale& one : DecorateData::Of(here).ForSale())
        if (one.price.PriceCoin > 0) missing.push_back(one.price.PriceCoin - GameConstan::GetCoin());
    if (missing.empty() || !GameConstan::Knows(Feature::Decoration)) return {};
    const int least = std::ranges::min(missing);
    if (least <= -earned || least > 2 * earned) return {};
    return least > 0 ? LocalizationText::Format("upgrade-to-go", LocalizationText::GetText("new-decoration"), least)
                     : LocalizationText::GetText("decoration-ready");
}

// After a win the cook tells what the player can look forward to: the next new thing in the street, or what the coins
// of the next evenings will buy, if that comes sooner. A tap on him leads on.
void LookAhead(GameWin& won) {
    const int earned = GameSetting.Current_Coins;
    const Restaurant& here = GameSetting.ChosenRestaurant();
    StreetTalk::Promise promise = StreetTalk::Ahead(PlayersWay::After(GameSetting.Num_Levels, GameSetting.Num_Class));
    if (!FirstWish() && (promise.wins > 1 || promise.words.empty())) {
        if (const Ware* wish = WishWithinReach(earned); wish && !AffordableNow(*wish)) won.news = wish->News();
        if (const std::string look = NearLook(here, earned); won.news.empty() && !look.empty())
            promise = {look, "interface/icons/decoration"};
    }
    if (won.news.empty()) {
        won.news = promise.words;
        if (won.news.empty()) return;
        (*won.News)["Icon"].GetOrAdd<Image>().Show(promise.picture);
    }
    won.News->Get<Button>()->onClick = {[&won] { won.Great(); }};
}

// After a win that pays for the ware at which the shop's thumb points, the cook says so. After any other win he tells
// what comes next.
void TellAfterWin(GameManage& level) {
    GameWin* won = level.verdict._gameWin->GetBelow<GameWin>();
    const Restaurant& restaurant = GameSetting.ChosenRestaurant();
    LevelNews::Won.Listen(*won, [won, &restaurant, before = UpgradeNews::TakeStock(restaurant)] {
        const auto isNews = [&](const Ware& ware) {
            const std::pair one(std::string_view(ware.item.key), ware.Rank());
            return UpgradeNews::TakeStock(restaurant).contains(one) && !before.contains(one);
        };
        const Ware* wish = RecommendedIn(restaurant);
        if (wish && isNews(*wish) && !FirstWish()) won->news = wish->News();
        else LookAhead(*won);
    });
}

// Once the goal is safe, the bar above the kitchen tells what the coins of the last guests will help to buy.
std::string TowardsUpgrade(const std::string& before) {
    if (GameSetting.IsDecided()) return before;  // the coins are on their way into the purse
    const int earned = GameSetting.Current_Coins, next = GameSetting.Num_Levels + 1;  // opens with this win
    if (const Ware* first = FirstWish()) {  // coins are counted when they buy it right after this evening
        const bool isSold = first->IsSold(*first->Next(), next);
        return isSold ? first->News(earned) : LocalizationText::GetText("star-at-closing");
    }
    const Ware* wish = WishWithinReach(earned, std::max(GameConstan::GetLevelOpen(), next));
    return wish ? wish->News(earned) : before;
}

// After a loss the cook sends the player to the shop of upgrades: for the present that waits there, or for what the
// coins buy, now or soon.
std::string WhatToBuyAfterLoss() {
    if (GameLost::IsComfortDue()) return LocalizationText::GetText("Tutorial1207");
    const Ware* wish = WishWithinReach(GameSetting.Current_Coins);
    return wish ? wish->News() : "";
}

// Tries out a tap on a ware of the cake shop, for a player who has come to that level.
void TryWare(const KitchenPlan& plan, const char* name, int level, std::string_view key) {
    const auto build = [&plan, level](Object& canvas) {
        GameUtils::SetLevel(level, 1);
        Shop(canvas, plan);
    };
    TryOut::Over("screens/kitchen-cakeshop", build, name, [key] {
        UpgradeManage& shop = *UpgradeManage::intance;
        shop.After(0.1f, [&shop, key] { shop.TileOf(key)->ClickButton(); });
    });
}

// Tries out a shop in which everything has been bought up to a rank: at the second the dearest prices show, at the
// third none.
void TryRank(const KitchenPlan& plan, const std::string& name, int rank) {
    const Restaurant& restaurant = RestaurantOf(plan.restaurant);
    const auto build = [&plan, &restaurant, rank](Object& canvas) {
        GameUtils::SetLevel(restaurant.lastLevel, 1);
        for (const Ware& ware : WaresOf(restaurant))
            for (int has = ware.Rank(); has < rank; ++has)
                if (const auto offer = ware.Next()) ware.Raise(*offer);
        Purse::Set(&ModelReward::coin, restaurant.lastLevel * 40);
        Purse::Set(&ModelReward::whisk, restaurant.lastLevel);
        Shop(canvas, plan);
    };
    TryOut::Over("screens/kitchen-" + std::string(restaurant.place), build, name, [] {});
}

const Registration kUpgrades([] {
    LevelNews::Began.Listen(TellAfterWin);
    LevelNews::Began.Listen([](GameManage&) {
        if (TopBar::instance) TopBar::instance->stillToWin = TowardsUpgrade;
    });
    GameLost::betterKitchen = WhatToBuyAfterLoss;
    TryOut::OverKitchen("level/won-upgrade", [](GameManage& level) {
        LevelReader::LoadInfoGameplay(GameSetting.Num_Levels, 1);  // without a lucky box in front of it
        level.verdict.Win();
        level.verdict._gameWin->GetBelow<GameWin>()->news =
            LocalizationText::Format("upgrade-news", LocalizationText::GetText("item8"));
    });
    TryOut::OverKitchen("level/won-ahead", [](GameManage& level) {
        LevelReader::LoadInfoGameplay(GameSetting.Num_Levels, 1);
        GameUtils::SetLevel(60, 1);
        level.verdict.Win();
        LookAhead(*level.verdict._gameWin->GetBelow<GameWin>());
    });
    for (const KitchenPlan* plan : KitchenPlans()) {
        const Restaurant& restaurant = RestaurantOf(plan->restaurant);
        const std::string place(restaurant.place);
        Scenes::Register(
            {restaurant.UpgradeScene(),
             "upgrades/" + place,
             "screens/kitchen-" + place,
             [plan](Object& canvas) { Shop(canvas, *plan); },
             {"parts/", place + "/", "covers/", "interface/", "fx/", "screens/upgrade", "screens/purse-bar"}});
        TryRank(*plan, "upgrades/dearest-" + place, 2);
        if (restaurant.id != GameSupport::CAKE_SHOP) continue;
        TryRank(*plan, "upgrades/best", Ware::kBest);
        TryWare(*plan, "upgrades/buy-machine", restaurant.lastLevel, "CakeShopCreamMachineUp");
        TryWare(*plan, "upgrades/buy-food", restaurant.lastLevel, "CakeShopChocolateFlakeUp");
        TryWare(*plan, "upgrades/locked", restaurant.firstLevel, "CakeShopBlueBurryUp");
    }
});
}  // namespace
