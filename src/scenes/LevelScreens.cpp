/*
 * Builds what lies over a kitchen while a level is played, and ties its buttons to their actions.
 * LevelScreens makes the top bar before the windows, because the goal popup takes the bar's icons
 * as its targets. The windows are drawn hidden into the panel through EmptyWindow or LevelWindow,
 * and of those directly in the panel only the goal is shown at once. Popups for quitting, leaving
 * and finishing a restaurant are registered as templates and get their behaviour when they are
 * built.
 */
#include "scenes/LevelScreens.h"

#include "boosters/BoostFixError.h"
#include "boosters/LostHeart.h"
#include "core/screen/Lacks.h"
#include "core/screen/Layer.h"
#include "core/screen/SceneHandle.h"
#include "core/sound/BackgroudMusic.h"
#include "core/state/GameSetting.h"
#include "core/support/Registration.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Template.h"
#include "level/AdGameWin.h"
#include "level/AnimationWin.h"
#include "level/Congratualation.h"
#include "level/EffectGameWin.h"
#include "level/GameLost.h"
#include "level/GameManage.h"
#include "level/GameWin.h"
#include "level/GoalPopup.h"
#include "level/GoaldInfo.h"
#include "level/LevelNews.h"
#include "level/LevelState.h"
#include "level/NeedBuyCus.h"
#include "level/PauseGameControll.h"
#include "level/TopBar.h"
#include "level/UIPauseHandle.h"
#include "scenes/Hidden.h"
#include "scenes/Regulars.h"
#include "store/IAPControler.h"
#include "ui/effects/Motions.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/TranslatedText.h"
#include "ui/popups/Parts.h"

namespace {
// Shows the player's gems, and a plus that leads to the store. There may be more gems when the store closes.
void GemBar(Object& bar, std::function<void()> onPlus) {
    // The text is looked up once and kept by reference, so the same lambda serves for the first
    // showing and for later changes of the purse. It must not outlive the bar's text.
    const auto show = [&gems = *bar.GetBelow<Text>()] { gems.Show(GameConstan::GetGem()); };
    show();
    Purse::isShown.Listen(bar, show);
    Tie(bar["btnGem"], std::move(onPlus));
}

// For windows that must not get regulars at this point. The ones inside the win use it, because
// Cheers invites their guests later.
Object& EmptyWindow(Object& panel, const char* name, const std::string& drawing) {
    Object& screen = Hidden(panel, name, drawing, Layer::Evening);
    Enliven(screen);
    return screen;
}

Object& LevelWindow(Object& panel, const char* name, const std::string& drawing) {
    Object& screen = EmptyWindow(panel, name, drawing);
    InviteRegulars(screen);
    return screen;
}

void HeadUpDisplay(Object& bar) {
    auto& top = bar.Add<TopBar>();
    top.txtCoins->hasSmallSigns = true;
    // Without a goal the sign explains the score of the night. With one, a LevelCoin other than
    // zero means earning coins, and zero means serving guests.
    ExplainOnTap(bar["barGoal"], !GameSetting.hasGoal      ? "night-score"
                                 : GameSetting.LevelCoin() ? "earn-coins"
                                                           : "serve-guests");
    ExplainOnTap(*top.IconCus, "guests-to-come");
    ExplainOnTap(*top.IconTimer, "seconds-to-go");
    ExplainOnTap(*top.barLeaving, "may-leave");
    // There may be no goal, and a goal may lack either rule. An icon without a rule gets no
    // explanation.
    if (const GoalType* goal = GameSetting.Goal()) {
        if (goal->firstRule) ExplainOnTap(*top.bg_iconFinish, goal->firstRule->text);
        if (goal->secondRule) ExplainOnTap(*top.bg_iconFinish2, goal->secondRule->text);
    }
    Tie(bar["btnPause"], [&bar] { bar.GetAbove<GameManage>()->PauseGame(); });
    // Starting anew is offered only while the level is in play, so a tap before or after that does
    // nothing.
    Tie(bar["btnAnew"], [] {
        if (LevelState::IsInPlay()) PauseGameControll::AskAnew();
    });
    bar["btnShop"].Show(IAPControler::IsReady());
    Tie(bar["btnShop"], [] { OnShowShop(IAP_TAB::TAB_BOOST); });
}

// Works its way down through the screen, as switching off the touch of the outer picture alone
// would leave the pictures within it catching fingers. Objects without a picture are still
// searched for children.
void LetFingersThrough(Object& screen) {
    if (Graphic* graphic = screen.Picture()) graphic->catchesTouch = false;
    for (const auto& child : screen.Everything()) LetFingersThrough(*child);
}

void Goal(Object& screen, TopBar& bar) {
    auto& goal = screen.Add<GoalPopup>();
    goal.desCoin = bar.iconCoins->object;
    // The flight of the second sign ends at the clock in a level against time, and otherwise at
    // the guests still to come.
    goal.desFinish = GameSetting.LevelTimer() ? bar.IconTimer : bar.IconCus;
    goal.desIcon = bar.bg_iconFinish;
    goal.desIcon2 = bar.bg_iconFinish2;
    LetFingersThrough(screen);  // the kitchen is already at work
}

void Won(Object& screen) {
    screen.Add<GameWin>();
    screen.Add<AdGameWin>();
}

void Cheers(Object& win) {
    // This window is shown at once but stays out of sight as long as its parent is hidden. When
    // the win appears, "Complete" is there with it, while "GameWin" still waits to be shown.
    EmptyWindow(win, "Complete", "screens/level-complete").Show();
    Won(EmptyWindow(win, "GameWin", "screens/level-won"));
    LevelNews::Won.Listen(win, [&win] { InviteRegulars(win); });  // at the win it is known who has had dinner
    auto& cheers = win.Add<AnimationWin>();
    cheers.place["rectLevelComplete/Cloche"].Add<EffectGameWin>();
    cheers.character->Hide();
}

// Serves any kind of second chance, since it needs only the common Buy and Quit. The buttons lie
// in the panel, but the gem bar is looked up from the object itself.
void OfferHelp(SecondChance& chance) {
    Tie(chance.panel["btnBuy"], [&chance] { chance.Buy(); });
    Tie(chance.panel["btnClose"], [&chance] { chance.Quit(); });
    GemBar(chance.object["barGem"], [] { OnShowShop(IAP_TAB::TAB_GEM); });
}

void QuitGame(Object& popup) {
    auto& quit = popup.Add<UIPauseHandle>();
    popup.drawOrder = Layer::Anywhere;
    Enliven(popup);
    const auto no = [&quit] { quit.OnClickBtnNo(); };
    for (const char* button : {"btnNo", "btnClose"}) Tie((*quit.panelObject)[button], no);
    // The overlay behind the panel counts as a no, like both buttons. It gets a plain Button
    // because a Tie would make the whole overlay react to the finger.
    popup["btnOverlay"].Add<Button>(no);
}

void RestaurantDone(Object& popup) {
    popup.Add<Congratualation>();
    popup.drawOrder = Layer::OverEvening;
    InviteRegulars(popup);
    Enliven(popup);
}

void LeaveLevel(Object& popup) {
    auto& leave = popup.Add<LostHeart>();
    popup.drawOrder = Layer::Evening;
    Object& panel = popup["panelObject"];
    Enliven(popup);
    // The plus goes through the popup's own gemPopupShow, unlike in OfferHelp, where it opens the
    // store's gem tab directly.
    GemBar(panel["barGem"], [&leave] { leave.gemPopupShow(); });
}
}  // namespace

// The sign must have an "Info" with a "Words" text in it. The words are a key such as
// "earn-coins", which Translate turns into the player's language.
void ExplainOnTap(Object& sign, std::string_view words) {
    Object& info = sign["Info"];
    info.drawOrder = Layer::Counter;
    info.Add<animationInforGoal>();
    Translate::SetTextItem(info["Words"].Get<Text>(), std::string(words));
    sign.Add<GoaldInfo>(info);
}

void LevelScreens(Object& canvas) {
    Object& panel = canvas["Panel"];
    canvas.Add<SceneHandle>().canvasParent = panel;
    canvas.AddChild("Music").Add<BackgroudMusic>(GameSetting.ChosenRestaurant().music);

    Object& bar = canvas.AddChild("TopBar");
    // A new child is added behind the others, so the bar is moved to the panel's place. The panel
    // then follows it, and its windows can cover the bar.
    bar.SetIndex(panel.Index());
    Drawing::Build("screens/top-bar", bar);
    HeadUpDisplay(bar);

    Object& goal = LevelWindow(panel, "Goal", "screens/level-goal");
    Goal(goal, *bar.Get<TopBar>());
    goal.Show();

    LevelWindow(panel, "Pause", "screens/level-pause").Add<PauseGameControll>();
    OfferHelp(LevelWindow(panel, "SecondChance", "screens/level-second-chance").Add<BoostFixError>());
    // Both offers share one drawing and one class; only the Help value tells whether guests or
    // time are sold.
    OfferHelp(LevelWindow(panel, "NeedBuyCus", "screens/level-offer").Add<NeedBuyCus>(NeedBuyCus::Help::Customers));
    OfferHelp(LevelWindow(panel, "NeedBuyTime", "screens/level-offer").Add<NeedBuyCus>(NeedBuyCus::Help::Time));
    LevelWindow(panel, "GameLose", "screens/level-lost").Add<GameLost>();

    Object& win = panel.AddChild("Win");
    // Hidden before Cheers fills it, as Cheers already shows one of the windows inside.
    win.Hide();
    Cheers(win);
}

// The popups that are built only when they open.
const Registration kLevelPopups([] {
    Template::Register({"Prefab/GamePause", "screens/popup-quit", QuitGame});
    Template::Register({"Prefab/Congratualation", "screens/level-restaurant-done", RestaurantDone});
    Template::Register({"Prefab/gamePlay/LostHeart", "screens/level-leave", LeaveLevel});
});
