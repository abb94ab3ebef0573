// The boosters of a running level: three above the kitchen, three in its pause, and their lessons.
#include "boosters/BoostServeFast.h"
#include "boosters/BoostStopTime.h"
#include "boosters/BuyInPlay.h"
#include "boosters/DoubleCoinAnimation.h"
#include "boosters/DragButtonCupcake.h"
#include "core/screen/Lacks.h"
#include "core/state/GameSetting.h"
#include "core/support/Registration.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Template.h"
#include "engine/touch/Button.h"
#include "lessons/TutorialBoostGamePlay.h"
#include "level/GameManage.h"
#include "level/LevelNews.h"
#include "level/PauseGameControll.h"
#include "level/PlayerController.h"
#include "level/Tonight.h"
#include "level/TopBar.h"
#include "scenes/BoosterTile.h"
#include "scenes/StoreParts.h"
#include "scenes/tryouts/TryOut.h"
#include "ui/effects/Bursts.h"
#include "ui/effects/Motions.h"

namespace {
// clang-format off
const Effect kSnow{
    .pictures = {"fx/flake"}, .count = 22, .seconds = 4, .repeats = true, .area = {1500, 10},
    .life = {3, 4}, .speed = {70, 110}, .direction = -90, .sway = 16, .spin = {-50, 50}, .size = {0.3f, 0.6f},
    .alphas = Bursts::kFadeAtEnd};
// Each sparkle swells from nothing to its full size at 0.4 of its life and shrinks away again, so
// none pops in or out. One that lives 0.6 seconds is largest after 0.24.
const Effect kGlitter{
    .pictures = {"fx/sparkle"}, .colours = {{255, 214, 70}}, .count = 3, .seconds = 1.5f, .repeats = true, .area = {100, 100},
    .life = {0.6f, 0.9f}, .spin = {20, 60}, .size = {0.4f, 0.7f}, .sizes = {{0, 0}, {0.4f, 1}, {1, 0}}};
// clang-format on

// Shows the player's gems in the popup, as a kitchen doesn't.
void ShowGems(Object& popup) {
    // StorePurse has to fill the new object first, since Coins and Gems are looked up in it
    // afterwards.
    Object& purse = popup.AddChild("Purse");
    StorePurse(purse);
    purse["Coins"].Hide();
    purse["Gems"].position = {0, -342};  // below the price, and clear of the level's bar
}

// Fills the popup that sells one kind of booster in a chosen number. The buttons keep a reference
// to the offer, which holds because both belong to the same popup.
void OneByOne(Object& popup, Booster booster) {
    auto& offer = BoosterPopup<BuyInPlay>(popup);
    offer.booster = booster;
    Object& panel = popup["panelObject"];
    panel["Choice"].Show();
    Tie(panel["Choice/btnAdd"], [&offer] { offer.onClickBtnAdd(); });
    Tie(*offer.btnSubtract, [&offer] { offer.onClickBtnSubtract(); });
    ShowGems(popup);
}

template <class Helper>
Helper& AboveKitchen(Object& place, GameManage& level) {
    // Comes first, because the icon is looked up in this drawing further down.
    Drawing::Build("screens/top-bar-booster", place);
    auto& helper = place.Add<Helper>();
    const Booster booster = helper.kind.id;
    // The helper can be found in two ways, by its class and by its booster. Both are set anew for
    // each level, as the helpers belong to the level's own bar.
    Helper::instance = helper;
    InPlayBoost::buttons[booster] = helper;
    place["Icon"].Get<Image>()->Show(helper.kind.Icon());
    // Every helper gets a popup of its own, copied at once and kept hidden. The booster is
    // captured by value, so the popup's builder doesn't depend on anything local to this function.
    const Template offer("BuyBoost", "screens/store-three-boosters",
                         [booster](Object& popup) { OneByOne(popup, booster); });
    helper.popupBuyBoost = offer.CopyHidden(*level.canvasParent);
    place.Add<Button>([&helper] { helper.ClickUsed(); });
    // Left to the end, when icon, popup and button are all in place.
    helper.Refresh();
    return helper;
}

Object& Frost(Object& bar) {
    Object& frost = bar.AddChild("Frost");
    frost.Hide();
    // Puts the frost behind everything else in the bar, so that it doesn't cover the boosters.
    frost.SetIndex(0);
    Drawing::Build("screens/top-bar-frost", frost);
    // On a tablet there is no margin beside the kitchen.
    if (GameSetting.ScreenIpad())
        for (const char* corner : {"UpperLeft", "UpperRight", "LowerLeft", "LowerRight"})
            frost[corner].scale = frost[corner].scale * 0.45f;
    frost["Snow"].Add<Particles>(kSnow);
    return frost;
}

// The places are fixed here, unlike those in the pause, which follow the order in which boosters
// are met.
void ThreeAboveKitchen(Object& bar, GameManage& level) {
    auto& happyHour = AboveKitchen<BoostStopTime>(bar["Boosters/Booster0"], level);
    happyHour.frost = Frost(bar);

    auto& lollipop = AboveKitchen<DragButtonCupcake>(bar["Boosters/Booster1"], level);
    Enliven(*lollipop.TutorialBoost);

    AboveKitchen<BoostServeFast>(bar["Boosters/Booster2"], level);
}

void LetGlitter(Object& icon) {
    // The icon lies in the pause popup. On the game's clock the glitter would stand still while
    // the time is stopped.
    icon.Add<Particles>(kGlitter).clock = Clock::Real;
    icon.Add<IconDoubleCoin>();
}

// Unlike the helpers above the kitchen, the three tiles share one popup for buying. The banner is
// passed in because it must react when double coins are switched on here.
void ThreeInPause(Object& banner, GameManage& level) {
    Object& row = (*level.popupPause)["panelObject/Boosters"];
    auto& pause = *level.popupPause->Get<PauseGameControll>();
    // Copies a template registered elsewhere under this name; it must be known by the time a level
    // begins.
    auto& popupBuy = *Template::Find("Prefab/BuyBoostIap")->CopyHidden(*level.canvasParent).Get<BuyBoostIap>();
    popupBuy.behind = {pause.object["panelObject"], pause.object["Side"]};
    ShowGems(popupBuy.object);

    for (const Ref<PreLevelBoost>& tile : BoosterTiles(row)) {
        tile->popupBuy = popupBuy;
        if (tile->kind.id == Booster::DoubleCoins) LetGlitter(tile->object["Icon"].AddChild("IconDoubleCoin"));
    }
    Object& shop = pause.object["Side/btnBoostShop"];
    Tie(shop, [] { OnShowShop(IAP_TAB::TAB_BOOST); });
    // Decided once, when the level begins. Getting to know double coins during the level doesn't
    // bring the button up until the next one.
    shop.Show(GameConstan::Knows(Booster::DoubleCoins));

    // A player who has just switched double coins on in the pause needs no greeting.
    LevelNews::BoosterBegan.Listen(banner, [&banner](Booster booster) {
        // If double coins were on from the start, JoinShift has already shown the banner, and
        // nothing is changed here.
        if (booster != Booster::DoubleCoins || banner.IsShown()) return;
        banner["Greeting"].Hide();
        banner.Show();
    });
}

// Runs at the start of each level and fits it out: first the banner, then the boosters above the
// kitchen and in the pause, and last the lesson, which begins when all of them exist.
void JoinShift(GameManage& level) {
    Object& bar = level.object["TopBar"];
    Object& banner = bar["DoubleCoins"];
    banner.Add<DoubleCoinAnimation>();
    // Covers boosters switched on before the level. Those switched on during the pause come
    // through the listener in ThreeInPause.
    banner.Show(GameSetting.atWork[Booster::DoubleCoins]);
    if (!GameSetting.LevelCoin()) {  // beside a goal of guests the sign would promise two guests for one
        banner["Coin"].Show();
        banner.position = bar["DoubleCoinsApart"].position;
        banner.SetIndex(0);  // the sign lies behind the words that grow there for a moment
    }

    ThreeAboveKitchen(bar, level);
    ThreeInPause(banner, level);

    Object& lesson = Template("TutorialBoost", "screens/lesson").Copy(*level.canvasParent);
    lesson.Add<Teacher>();
    lesson.Add<TutorialBoostGamePlay>().Begin();
}

// Tries a booster out in a kitchen in which some guests wait.
void TryBooster(const char* name, Booster booster, int stock, void (*instead)() = nullptr) {
    // With a stock of 0 the press shows what happens when none is left. Without a function of its
    // own, the tryout presses the booster's button.
    TryOut::OverKitchen(name, [booster, stock, instead](GameManage& level) {
        level.After(0, [&level, booster, stock, instead] {
            (*level.canvasParent)["Goal"].Hide();
            level.door.Init3Character();
            // Spares the tryout the guests' walk to the counter.
            for (PlayerController* guest : level.door.GetPlayer()) guest->StandAtCounter();
            // A booster without a practice has an empty name here, and there is nothing to mark as
            // learnt.
            if (const auto lesson = About(booster).practice; !lesson.empty()) GameConstan::Learn(lesson);
            Purse::Set(booster, stock);
            // Waits once more, so that the guests and the stock are settled before anything is
            // pressed. The values are captured by copy, because the surrounding function has long
            // returned by then.
            level.After(1, [booster, instead] { instead ? instead() : InPlayBoost::buttons[booster]->ClickUsed(); });
        });
    });
}

void AngerLeftmostGuest() {
    const auto fromLeft = [](const PlayerController* guest) { return guest->object.CanvasPosition().x; };
    // The smallest x is the leftmost. There must be at least one guest, as the minimum of an empty
    // range is undefined; TryBooster seats them beforehand.
    std::ranges::min(GameManage::instance->door.GetPlayer(), {}, fromLeft)->SetPatience(0.15f);
}

const Registration kBoostersInPlay([] {
    TryOut::OverKitchen("boost/double-coins", [](GameManage& level) {
        // Shown before the switch, so the listener in ThreeInPause finds the banner visible and
        // leaves its greeting alone.
        level.object["TopBar/DoubleCoins"].Show();
        Tonight::Switch(Booster::DoubleCoins, true);
    });
    LevelNews::Began.Listen(JoinShift);
    // The two lesson tryouts wear out a guest's patience instead of pressing the button, once with
    // lollipops in stock and once without.
    TryBooster("lesson/lollipop", Booster::Lollipop, 3, AngerLeftmostGuest);
    TryBooster("lesson/no-lollipop", Booster::Lollipop, 0, AngerLeftmostGuest);
    TryBooster("boost/lollipop", Booster::Lollipop, 12);
    TryBooster("boost/happy-hour", Booster::HappyHour, 3);
    TryBooster("boost/groceries", Booster::Groceries, 1);
    TryBooster("boost/none-left", Booster::HappyHour, 0);
    TryBooster("boost/no-lollipop", Booster::Lollipop, 0);
    TryBooster("boost/no-groceries", Booster::Groceries, 0);
    TryOut::OverKitchen("boost/none-in-pause", [](GameManage& level) {
        level.After(0, [&level] {
            (*level.canvasParent)["Goal"].Hide();
            Purse::Set(Booster::DoubleCoins, 0);
            level.popupPause->Show();
            // Takes a tile without naming its booster, so it must be the tile of double coins for
            // the empty stock set above to matter.
            level.popupPause->GetBelow<PreLevelBoost>()->ClickUsed();
        });
    });
});
}  // namespace
