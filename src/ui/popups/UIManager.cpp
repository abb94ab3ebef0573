/*
 * Builds each shared popup on one path: Make copies its template, lets the caller prepare it,
 * shows it and enters it in uiPool_ under its name. The pool holds one popup for a name. A second
 * one, made while the first is still there, stays out of it and has to be closed through its own
 * object. An entry can outlast its popup, so each is tested before use.
 */
#include "ui/popups/UIManager.h"

#include "core/screen/UIConstant.h"
#include "engine/stage/Template.h"
#include "ui/account/EmailController.h"
#include "ui/account/UILoginController.h"
#include "ui/popups/UIEffectHandle.h"
#include "ui/popups/UILoadingIndicator.h"
#include "ui/popups/UIMessageBox.h"

// Copies the template that has the name of the popup. Without such a template an empty popup stands in, so that its
// caller goes on.
template <class T>
T& UIManager::Make(std::string_view name, Object& parent, Vec2 position, const std::function<void(T&)>& prepare) {
    const Template* drawn = Template::Find(std::string("Prefab/").append(name));
    Object& popup = drawn ? drawn->CopyHidden(parent, position) : parent.AddChild(std::string(name));
    T& made = popup.GetOrAdd<T>();
    // A copy of a template is still hidden here, so draw order and callbacks are set before it is
    // first shown.
    if (prepare) prepare(made);
    popup.Show();
    AddUIPopupPool(name, popup);
    return made;
}

UIMessageBox& UIManager::CreateUIMsgBox(Object& parent) {
    return Make<UIMessageBox>(UIConstant::UI_Message_Box, parent);
}

EmailController& UIManager::CreateUIEmailBox(Object& parent) {
    return Make<EmailController>(UIConstant::UI_Email, parent);
}

UILoginController& UIManager::CreateUILogin(Object& parent, int orderInLayer, Action callBack) {
    return Make<UILoginController>(UIConstant::UI_Login, parent, {},
                                   [&](UILoginController& login) { login.Init(orderInLayer, std::move(callBack)); });
}

UILoadingIndicator& UIManager::CreateLoadIndicator(Object& parent, int orderInLayer, Action callBack) {
    return Make<UILoadingIndicator>(UIConstant::UI_Load_Indicator, parent, {}, [&](UILoadingIndicator& indicator) {
        // The sign passes its own object, since the name in the pool may stand for an earlier
        // sign. whenOver may have destroyed this one already; a null handed on would then take
        // away the pooled sign instead.
        indicator.Init(orderInLayer, [this, waiting = Ref(indicator.object), whenOver = std::move(callBack)] {
            if (whenOver) whenOver();
            if (waiting) HideLoadIndicator(waiting.Get());
        });
    });
}

void UIManager::HideLoadIndicator(Object* obj) {
    if (obj) obj->Destroy();
    else DeleteUIPopupPool(UIConstant::UI_Load_Indicator);
}

UIEffectHandle& UIManager::CreateGiftBox(Object& parent, Vec2 position) {
    return Make<UIEffectHandle>(UIConstant::UI_Effect_Handle, parent, position);
}

UIEffectHandle& UIManager::CreateGiftBoxAutoDestroy(Object& parent, const ModelReward& modelReward, const Reason& why,
                                                    int orderInLayer, Action onClaim, bool autoOpening, Vec2 position) {
    UIEffectHandle& chest = CreateGiftBox(parent, position);
    // Set before OnStartEffect, so that no claim can come without it. The caller's action runs
    // first and may destroy the chest itself.
    chest.callBackClaim = [box = Ref(chest.object), whenClaimed = std::move(onClaim)] {
        if (whenClaimed) whenClaimed();
        if (box) box->Destroy();
    };
    chest.OnStartEffect(modelReward, why, orderInLayer, autoOpening);
    return chest;
}

void UIManager::AddUIPopupPool(std::string_view name, Object& ui) {
    Ref<Object>& first = uiPool_[std::string(name)];
    if (!first) first = ui;
}

void UIManager::DeleteUIPopupPool(std::string_view uiName, Object* obj) {
    Ref<Object> ending = obj;
    if (const auto found = uiPool_.find(uiName); found != uiPool_.end()) {
        // A living popup in the pool goes before obj, which then stays untouched.
        if (found->second) ending = found->second;
        uiPool_.erase(found);
    }
    if (ending) ending->Destroy();
}

void UIManager::ClearAllUIPopup() {
    // The pool is emptied before the first Destroy, so nothing that runs meanwhile can change the
    // map under this loop.
    for (const auto& [name, popup] : std::exchange(uiPool_, {}))
        if (popup) popup->Destroy();
}
