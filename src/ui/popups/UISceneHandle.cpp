#include "ui/popups/UISceneHandle.h"

#include "core/support/NotBuilt.h"
#include "engine/stage/Template.h"
#include "ui/popups/LoadingAnimation.h"

void UISceneHandle::OnLoadSceneAsync(int sceneID) { LoadingAnimation::Open(*canvasParent, sceneID); }

void UISceneHandle::OnShowShop(IAP_TAB) { NotBuilt("UISceneHandle::OnShowShop"); }

void UISceneHandle::OnShowNoInternet() {
    if (const Template* notice = Template::Find("Prefab/NoInternet")) notice->Copy(*canvasParent);
}
