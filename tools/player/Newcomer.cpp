/*
 * Looks around at intervals and asks a fixed chain of wishes, from straying and lessons down to
 * boosters in play; the first that returns true has the moment, even if it only waits. If none
 * does, the player is free: on the map to collect things and choose an evening, in the kitchen to
 * let the cook work. A tap only puts the finger down, and a later call of Play lifts it. The
 * public fields, set from outside, say what to aim for, and the private ones carry what was
 * wanted, refused or used from one look to the next.
 */
#include "Newcomer.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <utility>

#include "Aims.h"
#include "Decorator.h"
#include "Finger.h"
#include "Hand.h"
#include "Rescue.h"
#include "Shopping.h"
#include "Thrift.h"
#include "boosters/BuyHeart.h"
#include "boosters/CupcakeManage.h"
#include "boosters/InPlayBoost.h"
#include "core/screen/GameSupportUI.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/TimerHeart.h"
#include "decoration/UIDecorateControl.h"
#include "endless/PopupGoalEndless.h"
#include "engine/stage/Canvas.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Stage.h"
#include "engine/store/Chance.h"
#include "engine/touch/Keys.h"
#include "engine/touch/Touch.h"
#include "events/happiness/UIDailyHappiness.h"
#include "lessons/Teacher.h"
#include "level/GameManage.h"
#include "map/DragSelectLevel.h"
#include "map/GridMapControl.h"
#include "map/LevelScreen.h"
#include "store/ShopManager.h"
#include "ui/popups/UICountDown.h"
#include "ui/popups/UIMessageBox.h"
#include "upgrades/UpgradeManage.h"

namespace {
constexpr int kFinger = 1;
constexpr float kTouches = 0.07f;  // seconds that a finger stays down
constexpr float kGlance = 0.25f;
constexpr float kReads = 0.8f;  // seconds to read what a tap has brought
constexpr int kEnoughLollipops = 3;

// Whatever opens has a part of one of these names to tap. The first leads on best.
constexpr auto kWaysOn = std::to_array<std::string_view>(
    {"btnAccept",  "btnClaim",    "btnClick",  "iconLuckyBox", "spinButton", "btnFeastGift", "btnFeastGift2",
     "btnConfirm", "btnPlay",     "btnGreat",  "btn_great",    "btnBuy",     "buttonBuy",    "btnResume",
     "btnAgain",   "btnOK",       "btnOk",     "btnUnlock",    "btnLate",    "btnYes",       "btnNo",
     "btnClose",   "closeButton", "btnCancel", "Recipes"});

bool IsHelpingTheTeam() {
    const auto& team = UIDailyHappiness::Instance;
    return team && team->uiCountDown->IsActive();
}

bool IsSeen(const Object& drawn, std::string_view part) {
    const Object* found = drawn.Child(part);
    return found && found->IsActive();
}
}  // namespace

// The cook lives as long as the kitchen: a new GameManage brings a new one, and none leaves cook_
// empty, which is why the last line asks for kitchen_ first. Tiredness counts at that moment only;
// it doesn't change a cook who is already at work.
void Newcomer::Play(float seconds) {
    if (kitchen_ != GameManage::instance) {
        kitchen_ = GameManage::instance;
        cook_.reset();
        helped_.clear();
        if (kitchen_) cook_.emplace(isTired ? kSkills.back() : skill_, Chance::Range(0.0f, 1.0f), hand_);
    }
    wait_ -= seconds;
    // Lifting the finger comes before any new look. With frames of 0.02 seconds, a tap's 0.07 run
    // out in the fourth call after it; then 0.8 seconds pass before the next look.
    if (finger_ && wait_ <= 0) {
        Touches::Release(kFinger, *finger_);
        finger_.reset();
        wait_ = kReads;
    } else if (wait_ <= 0) {
        // Set before the chain, since Tap and Swipe replace it with waits of their own.
        wait_ = kGlance;
        // Holds until the next look, so the cook works in the frames between, and rests while a
        // tap from this chain is under way.
        isFree_ = !Stray() && !Learn() && !GiveUp() && !Shop() && !Decorate() && !Prepare() && !GoOn() && !Treat();
        if (isFree_ && Scenes::Current() == GameSupportUI::kMapScene && !Collect()) ChooseEvening();
    }
    if (isFree_ && kitchen_) cook_->Work(seconds);
}

// With a curiosity of 0 this always returns false. False hands the moment on to the rest of the
// chain.
bool Newcomer::Stray() {
    if (Chance::Range(0.0f, 1.0f) >= curiosity) return false;
    // The first time, the exchange gives false and the player may break off the task; from then on
    // it gives true and the task is left alone.
    if (IsHelpingTheTeam() && std::exchange(knowsToWait_, true)) return false;
    if (Chance::Range(0, 5) == 0) {
        if (beforeTap) beforeTap("the way back");
        Keys::down.push_back(Keys::kBack);
        return true;
    }
    const std::vector<const Object*> buttons = ButtonsInReach();
    if (buttons.empty()) return false;
    const Object& button = *Chance::Pick(buttons);
    Tap(MiddleOf(*TouchablePartOf(button)), button.name);
    return true;
}

// The hand shows what to tap. Without one the cook has something to say, or it is time to watch.
bool Newcomer::Learn() {
    // If several are seen, the last one visited counts. Once there is a lesson, the answer is true
    // even when nothing is tapped, which keeps the later wishes and the cook still.
    const Object* lesson = nullptr;
    ForAllSeen(Stage::Scene(), [&lesson](const Object& thing) {
        if (thing.Get<Teacher>()) lesson = &thing;
    });
    const bool isBehindStore = ShopManager::intance && ShopManager::intance->IsActive();  // the store is closed first
    if (!lesson || isBehindStore) return false;
    if (IsSeen(*lesson, "Bubble/btnOk")) {
        Tap(lesson->Child("Bubble/btnOk")->CanvasPosition(), "I see");
    } else if (IsSeen(*lesson, "Bubble/Answers")) {
        Tap(lesson->Child("Bubble/Answers/btnLate")->CanvasPosition(), "later");
    } else if (IsSeen(*lesson, "Hand")) {
        const char* ring = IsSeen(*lesson, "Ring") ? "Ring" : "LongRing";
        const Vec2 at = lesson->Child(ring)->CanvasPosition();
        // The first of the two taps is over within this call; the second goes through Tap and is
        // lifted later.
        if (lesson->Get<Teacher>()->AsksForTwoTaps()) {
            Touches::Press(kFinger, at);
            Touches::Release(kFinger, at);
        }
        Tap(at, "what the hand shows");
    }
    return true;
}

// After saying no three times to something too dear, the player closes the window that asks for it.
bool Newcomer::GiveUp() {
    if (refusals_ < 3) return false;
    // The names from btnClose to the end of kWaysOn are the ways out. The first such button in
    // reach is taken, whatever its rank. It is told as "the way out", so that Tap doesn't count it
    // as one more refusal.
    for (const Object* button : ButtonsInReach())
        if (std::find(std::ranges::find(kWaysOn, "btnClose"), kWaysOn.end(), button->name) != kWaysOn.end()) {
            TapIfInReach(*button, "the way out");
            return true;
        }
    // The back key doesn't pass through Tap, so the count and the wait are set here.
    refusals_ = 0;
    if (beforeTap) beforeTap("the way back");
    Keys::down.push_back(Keys::kBack);
    wait_ = kReads;
    return true;
}

// Remembers the prices, and goes in only when the purse is enough for something.
bool Newcomer::Shop() {
    // Works from both sides of the door: on the level's screen it goes in for a wish, in the shop
    // it buys or leaves. Each look takes one step, judged afresh from what is open.
    const Ref<UpgradeManage>& shop = UpgradeManage::intance;
    const Ref<LevelScreen>& screen = LevelScreen::instance;
    if (!shop && !(screen && screen->btnUpgrade->IsActive())) return false;
    const Restaurant& restaurant = GameSetting.ChosenRestaurant();
    const bool isForLooks = Aims::WantsDecoration() && CanAffordDecoration(restaurant);  // looks come first today
    const Ware* wish = shops && !isForLooks ? NextPurchase(restaurant) : nullptr;
    if (!shop) return wish && TapIfInReach(*screen->btnUpgrade, "upgrades");
    if (shop->isEffectUpgrade) return true;
    // Also the way out after the last purchase, when the purse has no wish left to fulfil.
    if (!wish || !shop->TileOf(wish->item.key)) return TapIfInReach(*shop->btnBack, "back to the map");

    const SetInfoProduct& popup = *shop->infoProduct;
    // Compared by address: the popup must show this very ware. If it shows another or none, the
    // price on the wished tile is tapped, and a later look finds the popup right.
    const bool isOffered = popup.object.IsShown() && &popup.dragProduct->ware == wish;
    const std::string_view key = wish->item.key;
    return isOffered ? TapIfInReach(*popup.btnUprgade, "buy") : TapIfInReach(*shop->TileOf(key)->objPrice, key);
}

bool Newcomer::Decorate() {
    // Inside, one button a look. A wait that can't be skipped by a tap in reach falls through to
    // the ordinary next button.
    if (kitchen_ && GameSetting.isDecorate) {
        const UIDecorateControl& display = *UIDecorateControl::instace;
        const Object* wait = isEager ? WaitToSkip(display) : nullptr;
        if (wait && TapIfInReach(*wait, "can't wait")) return true;
        const Object& button = NextInDecorating(display, shops, isEager || Aims::WantsDecoration());
        return TapIfInReach(button, button.name);
    }
    const Ref<LevelScreen>& screen = LevelScreen::instance;
    return shops && screen && screen->btnDecorate->IsActive() &&
           WantsToDecorate(GameSetting.ChosenRestaurant(), isEager || Aims::WantsDecoration()) &&
           TapIfInReach(*screen->btnDecorate, "decorate");
}

// The map may open a level's screen when the player has something else in mind. For a hard level, and for one that was
// lost, the booster that is recommended comes along.
bool Newcomer::Prepare() {
    // A closed screen forgets the booster, so that the choice for one level isn't carried to the
    // next.
    const Ref<LevelScreen>& screen = LevelScreen::instance;
    if (!screen || !screen->IsActive()) {
        booster_ = nullptr;
        return false;
    }
    // If level 12 is wanted and the screen shows 15, it is closed; with a night shift or a stroll
    // in mind, any level's is. A tutorial stays open.
    if (level != 0 && (night || stroll || GameSetting.Num_Levels != level) && !GameSetting.isTutorial())
        return TapIfInReach((*screen->panelObject)["btnClose"], "another level");
    if (!shops || isTired) return false;
    // What helps to win comes first, unless an aim wants fast cooking; then, or if nothing helpful
    // is within means, the aims choose. Finding neither keeps the choice of an earlier look.
    PreLevelBoost* const helpful = NeedsHelp() ? BoosterWithinMeans(*screen, losses) : nullptr;
    if (PreLevelBoost* wanted = helpful && !Aims::WantsFastCooking() ? helpful : Aims::Booster(*screen))
        booster_ = *wanted;
    // Once the booster is used this gives false, and the chain can move on to GoOn.
    return booster_ && !booster_->isUsed() && TapIfInReach(booster_->object, "a booster");
}

bool Newcomer::NeedsHelp() const {
    if (losses > 0 || GameSetting.hardLevel == 1 || Aims::MayNotLose()) return true;
    const bool isSlow = skill_.looks > 0;  // a slow player wins no second star where coins count without double ones
    return isSlow && GameSetting.Num_Class > 1 && GameSetting.LevelCoin();
}

// Lollipops come back by themselves; of the others, one has to do for an evening.
bool Newcomer::Treat() {
    // A booster for an aim is used even in an evening that needs no help.
    if (!kitchen_ || !shops || isTired || !GameSetting.hasGuests) return false;
    if (const Object* wanted = Aims::BoosterInPlay(); wanted && TapIfInReach(*wanted, "a booster")) return true;
    if (!GameSetting.hasGoal || !NeedsHelp()) return false;
    for (const Booster booster : {Booster::Lollipop, Booster::HappyHour, Booster::Groceries}) {
        const InPlayBoost* help = helped_.contains(booster) ? nullptr : TimeFor(booster);
        if (!help || !TapIfInReach(help->object, help->object.name)) continue;
        // Noted only after the tap, so a booster out of reach may be tried again. Play empties the
        // set with each new kitchen.
        if (booster != Booster::Lollipop) helped_.insert(booster);
        return true;
    }
    return false;
}

// Out of reach, it does nothing and gives false, so the caller can try something else. Learn and
// Stray call Tap themselves, so tapped isn't told of their taps.
bool Newcomer::TapIfInReach(const Object& button, std::string_view what) {
    if (!IsInReach(button)) return false;
    if (tapped) tapped(button);
    Tap(MiddleOf(*TouchablePartOf(button)), what);
    return true;
}

bool Newcomer::GoOn() {
    if (IsHelpingTheTeam()) return true;  // the task takes its time
    const Object* way = nullptr;
    auto best = kWaysOn.end();
    ForAllSeen(Stage::Scene(), [&](const Object& thing) {
        // Searches only the names ahead of the best so far. After a btnClose, a btnBuy still wins,
        // but a second btnClose or an unknown name gives best back and is passed over.
        const auto found = std::find(kWaysOn.begin(), best, thing.name);
        if (found == best || !IsButton(thing) || !IsInReach(thing) || !Wants(thing)) return;
        best = found;
        way = &thing;
    });
    if (way && IsPartOf<BuyHeart>(*way) && !TimerHeart::HasHeart()) isOutOfHearts = true;
    return way && TapIfInReach(*way, way->name);
}

bool Newcomer::Wants(const Object& button) const {
    if (button.name == "btnYes") return IsPartOf<UIMessageBox>(button);               // "That's 149 gems. Deal?"
    // A price shown as 149 may be a little more, so 149 gems aren't enough and 150 are.
    if (button.name == "btnConfirm") return PriceOn(button) < GameConstan::GetGem();  // the price is rounded down
    // Meant for btnBuy and buttonBuy alike. A tired player's losses count as none.
    if (button.name.ends_with("Buy")) return IsWorthPaying(button, isTired ? 0 : losses);
    if (button.name != "btnPlay" || !IsPartOf<PopupGoalEndless>(button)) return true;
    const int restaurant = PopupGoalEndless::instance->indexRestaurant;
    const bool isNew = restaurant == 0 && SupportEndless::GetHightScoreEndless() == 0;  // the map's lesson leads there
    // The endless popup is played for a first try, if there is a ticket, or if it belongs to the
    // night shift that is wanted.
    return (isNew && SupportEndless::GetTicketEndless() > 0) || (night && night->Endless() == restaurant);
}

// A red note says that something waits behind a button.
bool Newcomer::Collect() {
    const Ref<CupcakeManage>& truck = CupcakeManage::intance;
    const bool wantsLollipops = truck && GameConstan::GetBooster(Booster::Lollipop) < kEnoughLollipops;
    if (wantsLollipops && TapIfInReach(*truck->btnCupcake, "the truck")) return true;
    for (const Object* button : ButtonsInReach()) {
        // The note may show while the truck itself lies out of reach, so the street is scrolled
        // towards it.
        if (wantsLollipops && IsSeen(*button, "cupcakeNote")) return Approach(*truck->btnCupcake, "the truck");
        for (const char* note : {"calendarNote", "achievementsNote", "goalsNote", "happinessNote", "wheelNote"})
            if (IsSeen(*button, note)) return TapIfInReach(*button, button->name);
    }
    return false;
}

// The night shift goes before the stroll, and the stroll before the level. At another restaurant,
// one arrow is tapped, and the next look compares again.
void Newcomer::ChooseEvening() {
    const Ref<GridMapControl>& street = GridMapControl::instance;
    if (!street || level == 0) return;
    const Restaurant& wanted = night ? *night : stroll ? *stroll : RestaurantOfLevel(level);
    if (wanted.id != street->restaurant.id) {
        const Object* arrow =
            Stage::Find(wanted.id < street->restaurant.id ? "Canvas/Switcher/btnBefore" : "Canvas/Switcher/btnAfter");
        if (arrow) TapIfInReach(*arrow, arrow->name);
    } else if (night) {
        Approach(*street->btnEnless, "the night shift");
    } else if (stroll) {
        for (const Object* button : ButtonsInReach())
            if (button->name == "iconDecorate") return void(TapIfInReach(*button, button->name));
    } else {
        Approach(street->ButtonOf(level)->object, fmt::format("level {}", level));
    }
}

// Taps something in the street, which may have to be scrolled into reach first.
bool Newcomer::Approach(const Object& thing, std::string_view what) {
    const float x = thing.CanvasPosition().x;
    // The same x as at the last approach means that the swipe moved nothing; then a thing near the
    // edge is tapped where it lies, instead of swiping forever.
    const bool isAtTheEnd = std::exchange(swipedAt_, x) == x;  // the street goes no further
    if ((isAtTheEnd || std::abs(x) < Canvas::width / 2 - 150) && TapIfInReach(thing, what)) return true;
    // This near the middle, a swipe wouldn't help: something else keeps the thing out of reach.
    if (std::abs(x) < 200) return false;
    Swipe(x > 0 ? -400.0f : 400.0f);
    return true;
}

// The whole drag happens in this call, centred on the middle: for -400 it runs from 200 over 100,
// 0 and -100 to -200. finger_ stays empty, so Play has nothing to lift.
void Newcomer::Swipe(float way) {
    const Vec2 from{-way / 2, 0};
    Touches::Press(kFinger, from);
    for (const float part : {0.25f, 0.5f, 0.75f, 1.0f}) Touches::Move(kFinger, from + Vec2{way * part, 0});
    Touches::Release(kFinger, from + Vec2{way, 0});
    wait_ = kReads;
}

void Newcomer::Tap(Vec2 at, std::string_view what) {
    if (beforeTap) beforeTap(what);
    // Refusals leave wanted_ as it is. So btnBuy and btnNo, three times in turn, count to 3 and
    // let GiveUp act, while a tap on anything new starts again from 0.
    if (what == "btnNo" || what == "btnClose") ++refusals_;
    else if (std::exchange(wanted_, what) != what) refusals_ = 0;
    // The aimed point is kept, so that the finger is lifted exactly where it went down.
    finger_ = hand_.Aim(at);
    Touches::Press(kFinger, *finger_);
    wait_ = kTouches;
}
