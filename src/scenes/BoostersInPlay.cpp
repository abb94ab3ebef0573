// The boosters of a running level: three above the kitchen, three in its pause, and their lessons.
#include "boosters/BoostStopTime.h"
#include "boosters/BuyInPlay.h"
#include "boosters/DoubleCoinAnimation.h"
#include "core/state/GameSetting.h"
#include "core/support/Registration.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Template.h"
#include "engine/touch/Button.h"
#include "lessons/TutorialBoostGamePlay.h"
#include "level/GameManage.h"
#include "level/PauseGameControll.h"
#include "level/PlayerController.h"
#include "level/ShiftNews.h"
#include "level/TopBar.h"
#include "scenes/BoosterTile.h"
#include "scenes/StoreParts.h"
#include "scenes/TryOut.h"
#include "store/BoosterPacks.h"
#include "ui/effects/Bursts.h"

namespace {
// clang-format off
const Effect kSnow{
    .pictures = {"fx/flake"}, .count = 22, .seconds = 4, .repeats = true, .area = {1500, 10},
    .life = {3, 4}, .speed = {70, 110}, .direction = -90, .sway = 16, .spin = {-50, 50}, .size = {0.3f, 0.6f},
    .alphas = Bursts::kFadeAtEnd};
const Effect kGlitter{
    .pictures = {"fx/sparkle"}, .colours = {{255, 214, 70}}, .count = 3, .seconds = 1.5f, .repeats = true, .area = {100, 100},
    .life = {0.6f, 0.9f}, .spin = {20, 60}, .size = {0.4f, 0.7f}, .sizes = {{0, 0}, {0.4f, 1}, {1, 0}}};
// clang-format on

// A kitchen has no purse of its own.
void ShowGems(Object& popup) {
    Object& purse = popup.AddChild("Purse");
    StorePurse(purse);
    purse["Coins"].Hide();
    purse["Gems"].position = {0, -342};  // below the price, and clear of the level's bar
}

template <class Offer>
void OneByOne(Object& popup) {
    auto& offer = BoosterPopup<Offer>(popup);
    Object& panel = popup["panelObject"];
    panel["Choice"].Show();
    Press(panel["Choice/btnAdd"], [&offer] { offer.onClickBtnAdd(); });
    Press(*offer.btnSubtract, [&offer] { offer.onClickBtnSubtract(); });
    ShowGems(popup);
}

template <class Booster, class Offer>
Booster& AboveKitchen(Object& place, GameManage& level) {
    Drawing::Build("screens/top-bar-booster", place);
    auto& booster = place.Add<Booster>();
    Booster::instance = booster;
    place["Icon"].Get<Image>()->Show(booster.pack.icon);
    booster.popupBuyBoost =
        Template("BuyBoost", "screens/store-three-boosters", OneByOne<Offer>).CopyHidden(*level.canvasParent);
    place.Add<Button>([&booster] { booster.ClickUsed(); });
    booster.Refresh();
    return booster;
}

Object& Frost(Object& bar) {
    Object& frost = bar.AddChild("Frost");
    frost.Hide();
    frost.SetIndex(0);
    Drawing::Build("screens/top-bar-frost", frost);
    // A tablet has no margin beside the kitchen.
    if (GameSetting.ScreenIpad())
        for (const char* corner : {"UpperLeft", "UpperRight", "LowerLeft", "LowerRight"})
            frost[corner].scale = frost[corner].scale * 0.45f;
    frost["Snow"].Add<Particles>(kSnow).catchesTouch = false;
    return frost;
}

void ThreeAboveKitchen(Object& bar, GameManage& level) {
    auto& happyHour = AboveKitchen<BoostStopTime, BuyBoostStopTime>(bar["Boosters/Booster0"], level);
    happyHour.frost = Frost(bar);

    auto& lollipop = AboveKitchen<DragButtonCupcake, BuyBoostCake>(bar["Boosters/Booster1"], level);
    Enliven(*lollipop.TutorialBoost);

    AboveKitchen<BoostServeFast, BuyBoostServeFast>(bar["Boosters/Booster2"], level);
}

void ThreeInPause(Object& banner, GameManage& level) {
    Object& row = (*level.popupPause)["panelObject/Boosters"];
    auto& pause = *level.popupPause->Get<PauseGameControll>();
    Object& popupBuy = Template::Find("Prefab/BuyBoostIap")->CopyHidden(*level.canvasParent);
    popupBuy.Get<BuyBoostIap>()->behind = {pause.object["panelObject"], pause.object["Side"]};
    ShowGems(popupBuy);

    const auto add = [&](PreLevelBoost& booster, void (GameManage::*use)()) {
        booster.popupBuy = popupBuy;
        pause.closed.Listen(booster, [&booster, &level, use](bool playGoesOn) {
            if (!std::exchange(booster.isUsedFromPause, false)) return;
            if (playGoesOn) (level.*use)();
            else ::GameConstan.*booster.kind.atWork = false;
        });
    };
    add(BoosterTile<NotFireBoost>(row["NotFireBoost"]), &GameManage::UseBoostNotFire);
    add(BoosterTile<BoostDoubleCoin>(row["BoostDoubleCoin"]), &GameManage::UseBoostDoubleCoin);
    add(BoosterTile<BoostFastCook>(row["BoostFastCook"]), &GameManage::UseBoostFastCook);
    Press(row["btnBoostShop"], PreLevelBoost::CallBoostShop);
    row["btnBoostShop"].Show(BoosterPack::Of(KindBoost::Boost2)->IsUnlocked());

    Object& icon = row["BoostDoubleCoin/Icon"].AddChild("IconDoubleCoin");
    auto& glitter = icon.Add<Particles>(kGlitter);
    glitter.clock = Clock::Real;
    glitter.catchesTouch = false;
    icon.Add<IconDoubleCoin>();

    // Who has just switched it on needs no greeting.
    pause.closed.Listen(banner, [&banner](bool) {
        if (banner.IsShown() || !GameConstan.doubleCoin) return;
        banner["Greeting"].Hide();
        banner.Show();
    });
}

void JoinShift(GameManage& level) {
    Object& bar = level.object["TopBar"];
    Object& banner = bar["DoubleCoins"];
    banner.Add<DoubleCoinAnimation>();
    banner.Show(GameConstan.doubleCoin);

    ThreeAboveKitchen(bar, level);
    ThreeInPause(banner, level);

    Object& lesson = Template("TutorialBoost", "screens/lesson").Copy(*level.canvasParent);
    lesson.Add<Teacher>();
    lesson.Add<TutorialBoostGamePlay>().Begin();
}

// Over a kitchen in which some guests wait.
template <class Booster>
void TryBooster(const char* name, int stock, void (*instead)() = nullptr) {
    TryOut::OverKitchen(name, [stock, instead] {
        GameManage::instance->After(0, [stock, instead] {
            GameManage& level = *GameManage::instance;
            (*level.canvasParent)["Goal"].Hide();
            level.Init3Character();
            for (PlayerController* guest : level.GetPlayer()) guest->StandAtCounter();
            const BoosterPack& pack = Booster::instance->pack;
            Preferences::SetInt(pack.buttonKey, 1);
            pack.Give(stock - pack.stock());
            level.After(1, [instead] { instead ? instead() : Booster::instance->ClickUsed(); });
        });
    });
}

void AngerLeftmostGuest() {
    const auto fromLeft = [](const PlayerController* guest) { return guest->object.CanvasPosition().x; };
    std::ranges::min(GameManage::instance->GetPlayer(), {}, fromLeft)->SetPatience(0.15f);
}

const Registration kBoostersInPlay([] {
    TryOut::OverKitchen("boost/double-coins", [] {
        GameConstan.doubleCoin = true;
        GameManage::instance->UseBoostDoubleCoin();
        GameManage::instance->object["TopBar/DoubleCoins"].Show();
    });
    ShiftNews::Began.Listen(JoinShift);
    TryBooster<DragButtonCupcake>("lesson/lollipop", 3, AngerLeftmostGuest);
    TryBooster<DragButtonCupcake>("lesson/no-lollipop", 0, AngerLeftmostGuest);
    TryBooster<DragButtonCupcake>("boost/lollipop", 12);
    TryBooster<BoostStopTime>("boost/happy-hour", 3);
    TryBooster<BoostServeFast>("boost/groceries", 1);
    TryBooster<BoostStopTime>("boost/none-left", 0);
    TryBooster<DragButtonCupcake>("boost/no-lollipop", 0);
    TryBooster<BoostServeFast>("boost/no-groceries", 0);
    TryOut::OverKitchen("boost/none-in-pause", [] {
        GameManage::instance->After(0, [] {
            (*GameManage::instance->canvasParent)["Goal"].Hide();
            GameConstan::AddNumberDoubleCoin(-GameConstan::GetNumberDoubleCoin());
            GameManage::instance->popupPause->Show();
            BoostDoubleCoin::instance->ClickUsed();
        });
    });
});
}  // namespace
