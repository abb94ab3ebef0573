/*
 * Passes the requests of a scene on: loading goes to LoadingAnimation, shop and purse go to the
 * listeners of the two announcements, and a lost connection opens a notice.
 */
#include "ui/popups/UISceneHandle.h"

#include "ui/popups/LoadingAnimation.h"

void UISceneHandle::OnLoadSceneAsync(int sceneID) { LoadingAnimation::Open(*canvasParent, sceneID); }

void UISceneHandle::OnShowShop(IAP_TAB tab) { shopIsWanted(*canvasParent, tab); }

void UISceneHandle::OnShowConfirmIAP(bool isNotEnoughWhisks) { purseIsTooLight(*canvasParent, isNotEnoughWhisks); }

void UISceneHandle::OnShowNoInternet() {
    constexpr int kAbovePopups = 16;  // any of them may have asked
    if (Object* notice = Open("Prefab/NoInternet")) notice->drawOrder = kAbovePopups;
}
