#include "scenes/Hearts.h"

#include "boosters/BuyHeart.h"
#include "boosters/HeartAnimationControl.h"
#include "boosters/HeartGifts.h"
#include "boosters/UIPopupHeartInfinite.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Template.h"
#include "engine/time/Tween.h"
#include "lessons/Teacher.h"
#include "lessons/TutorialMap.h"
#include "map/TopBarMap.h"
#include "scenes/Press.h"

namespace {
template <class Gift>
void HeartsAsGift(Object& popup) {
    auto& gift = popup.Add<Gift>();
    Object& panel = popup["panelObject"];
    gift.Hearts = panel["Hearts"];
    gift.txtNum = panel["Hearts/txtNum"].Get<Text>();
    Press(panel["btnOK"], [&gift] { gift.ClosedPopUp(); });
    Tween::Turn(popup["Rays"], 360, 40).As(Ease::Linear).Forever().Real();
}

void NoHearts(Object& popup) {
    auto& shop = popup.Add<BuyHeart>();
    Object& panel = popup["panelObject"];
    Object& offers = panel["Offers"];
    shop.watchVideoForHeart = Press(offers["watchVideoForHeart"], [&shop] { shop.watchAndPlay(); });
    shop.btnBuy = offers["btnBuy"];
    shop.txtPrice = offers["btnBuy/btnBuyPrice/txtPrice"].Get<Text>();
    shop.loadAdBlue = popup["loadAdBlue"];
    Press(*shop.btnBuy, [&shop] { shop.Buy1Heart(); });
    Press(panel["btnClose"], [&shop] { shop.ClosedPopup(); });
    Tween::Turn(popup["loadAdBlue/imgSpin"], -360, 1.5f).As(Ease::Linear).Forever().Real();
}

void EndlessHearts(Object& popup) {
    auto& notice = popup.Add<UIPopupHeartInfinite>();
    Object& panel = popup["panelObject"];
    notice.txtTime = panel["Time/txtTime"].Get<Text>();
    for (const char* button : {"btnOK", "btnClose"}) Press(panel[button], [&notice] { notice.ClosePopup(); });
}
}  // namespace

void MapHearts(Object& canvas) {
    Object& hearts = canvas["TopBar/Hearts"];
    hearts.Add<HeartAnimationControl>().heartAnimation = hearts["heartAnimation"];

    Object& shop = Template::Find("Prefab/gamePlay/BuyHeart")->CopyHidden(canvas);
    shop.Get<BuyHeart>()->RewardHeartPopUp = Template::Find("Prefab/Map/RewardHeart")->CopyHidden(canvas);
    canvas["TopBar"].Get<TopBarMap>()->buyHeart = shop;

    Object& lessons = Template::Find("Prefab/Tutorial/Map")->CopyHidden(canvas);
    TutorialMap::instance = *lessons.Get<TutorialMap>();
}

void RegisterHearts() {
    Template::Register({"Prefab/Tutorial/Map", "screens/lesson", [](Object& drawn) {
                            drawn.Add<Teacher>().hasCounter = false;
                            drawn.Add<TutorialMap>();
                        }});
    Template::Register({"Prefab/gamePlay/BuyHeart", "screens/hearts-empty", NoHearts});
    Template::Register({"Prefab/Map/RewardHeart", "screens/hearts-gift", HeartsAsGift<RewardHeart>});
    Template::Register({"Prefab/Map/UIRewardHeart", "screens/hearts-gift", HeartsAsGift<UIRewardHeart>});
    Template::Register({"Prefab/PopupHeartFree", "screens/hearts-gift", HeartsAsGift<PopupHeartFree>});
    Template::Register({"Prefab/Map/PopupInfiniteHeart", "screens/hearts-endless", EndlessHearts});
}
