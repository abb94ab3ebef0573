// Makes the popups that all screens share, from any room. They belong to the scene of their parent; by its name each
// can be closed from anywhere.
#pragma once

#include <functional>
#include <map>
#include <string>
#include <string_view>

#include "core/rules/ModelReward.h"
#include "core/rules/Reasons.h"
#include "core/support/Singleton.h"

class EmailController;
class UIEffectHandle;
class UILoadingIndicator;
class UILoginController;
class UIMessageBox;

class UIManager final : public SingletonPersistent<UIManager> {
public:
    using Action = std::function<void()>;

    UIMessageBox& CreateUIMsgBox(Object& parent);  // call Init on it next, with what it asks
    EmailController& CreateUIEmailBox(Object& parent);
    UILoginController& CreateUILogin(Object& parent, int orderInLayer, Action callBack = {});
    UILoadingIndicator& CreateLoadIndicator(Object& parent, int orderInLayer, Action callBack = {});
    void HideLoadIndicator(Object* obj = nullptr);  // null: takes away the sign that came first

    // Opens the reward chest. What it holds is the player's before this returns: the caller must not hand it out again.
    UIEffectHandle& CreateGiftBox(Object& parent, Vec2 position = {});
    UIEffectHandle& CreateGiftBoxAutoDestroy(Object& parent, const ModelReward& modelReward, const Reason& why,
                                             int orderInLayer, Action onClaim = {}, bool autoOpening = false,
                                             Vec2 position = {});

    // A name stands for its first popup, until that one is gone.
    void AddUIPopupPool(std::string_view name, Object& ui);
    void DeleteUIPopupPool(std::string_view uiName, Object* obj = nullptr);  // without a popup of that name, obj
    void ClearAllUIPopup();

private:
    template <class T>
    T& Make(std::string_view name, Object& parent, Vec2 position = {}, const std::function<void(T&)>& prepare = {});

    std::map<std::string, Ref<Object>, std::less<>> uiPool_;
};
