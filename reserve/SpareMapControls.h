// What further buttons of the map could do. No drawing has them.
#pragma once

#include <span>
#include <string>
#include <vector>

#include "core/rules/Restaurants.h"
#include "core/screen/SceneHandle.h"
#include "engine/stage/Object.h"
#include "engine/time/Task.h"

class Button;
class UIComingSoon;

class SpareMapControls final : public Component {
public:
    Ref<Object> imgOverlay;

    void OnShowOverlay() { imgOverlay->Show(); }
    void OnHideOverlay() { imgOverlay->Hide(); }
    static void DisableButton(Button& button) { Offer(button, false); }
    static void EnableButton(Button& button) { Offer(button, true); }

    static void OnShowNeedIE() { SceneHandle::Open("Prefab/Map/PopudNeeddIE"); }
    static void OnShowWaitData() { SceneHandle::Open("Prefab/Map/PopudLoadData"); }
    static void callComingSoon();
    static void IapPackShow();
    static void ShowSPTruot();  // the starter pack slides in from above
    static void OnClickBtnLogin();
    static void LoginFBFunctions();                   // only a click is heard
    static void afterLoading();                       // the map anew, without a loading screen
    static void LoadNewScene(int time, int idScene);  // after so many seconds behind the loading screen
    static void ShowRate();
    static void AddCoinGems(int numberCoins, int numberGems);  // a promotion pays at once, without its chest
    void LoadDataDB();                                         // the wheel, a second later

    Task playMusic();

    // Unpacks a kitchen that was fetched, before anybody enters it.
    static void LoadObjectBundle(const Restaurant& kitchen);

    // Another picture for the popup, if it can be fetched.
    static void IELoadIconSprite(UIComingSoon& popup, const std::string& url);

    static inline std::string spriteToUse;  // the picture that was fetched last
    void isDownloading(const std::string& url);

    // Friends who were invited: that many are forgotten, and counted.
    static void ClearRequests(std::span<const std::string> ids);
    static std::vector<std::string> GetListFromPrefs();

    static bool OnCheckAvailableDailyBonus();  // no run of the calendar has begun, or it began before today
    static std::string_view GetNameRestaurant(int indexResNavi);  // from 0 on; none: there is no such restaurant

private:
    static void Offer(Button& button, bool isThere);
};
