/*
 * Registers one scene for each row of a table of popups. Such a scene builds the town and adds an
 * Opener, whose OnStart calls the row's function. The popup thus opens only when the scene starts,
 * on the canvasParent of SceneHandle::live, which must be set by then. UIManager and SceneHandle
 * make some of the popups; the others are copies of templates.
 */
#include "scenes/TryOut.h"

#include "core/SceneHandle.h"
#include "engine/Scenes.h"
#include "engine/Template.h"
#include "scenes/Town.h"
#include "ui/popups/UIManager.h"
#include "ui/popups/UIMessageBox.h"

namespace {
constexpr int kFirst = 1000;  // far from the game's own scenes
constexpr int kAbove = 6;

// Filled by position, so these numbers depend on the order of ModelReward's fields.
constexpr ModelReward kEverything{1000, 25, 1, 2, 3, 4, 5, 6, 5400, 3};

void Chest(const ModelReward& reward, bool opensItself) {
    UIManager::Instance().CreateGiftBoxAutoDestroy(*SceneHandle::live->canvasParent, reward, kAbove, {}, {},
                                                   opensItself);
}

void Message(UIMessageBox::MsgBoxData data) {
    UIManager::Instance().CreateUIMsgBox(*SceneHandle::live->canvasParent).Init(std::move(data), true, kAbove);
}

// A name that no template has opens nothing, and the scene shows just the town.
void Copy(std::string_view popup) {
    if (const Template* drawn = Template::Find(popup)) drawn->Copy(*SceneHandle::live->canvasParent);
}

// The functions are plain pointers, so the lambdas below can't capture anything.
const struct {
    const char* name;
    void (*open)();
} kTryOuts[] = {
    {"popup/chest", [] { Chest({.coin = 500, .whisk = 10, .boostCake = 2}, false); }},
    {"popup/chest-one", [] { Chest({.boostX2 = 2}, true); }},
    {"popup/chest-full", [] { Chest(kEverything, true); }},
    {"popup/message", [] { Message({.msg = "Are you sure you want to logout ?", .txtYes = "Yes", .txtNo = "No"}); }},
    {"popup/message-one", [] { Message({.msg = "This present has gone stale.", .txtYes = "OK"}); }},
    {"popup/waiting", [] { UIManager::Instance().CreateLoadIndicator(*SceneHandle::live->canvasParent, kAbove); }},
    {"popup/no-internet", [] { SceneHandle::live->OnShowNoInternet(); }},
    {"popup/settings", [] { Copy("Prefab/Settings"); }},
    {"popup/terms", [] { Copy("Prefab/TermsAndPolicy"); }},
    {"popup/update", [] { Copy("Prefab/UpdateVersion"); }},
};

// A moment after the scene began, as in the game.
class Opener final : public Component {
public:
    explicit Opener(void (*open)()) : open_(open) {}
    void OnStart() override { open_(); }

private:
    void (*open_)();
};
}  // namespace

void RegisterTryOuts() {
    int number = kFirst;
    // Numbers follow the order of the rows: popup/chest gets 1000, popup/message 1003. A new row
    // moves the numbers of those after it.
    for (const auto& one : kTryOuts)
        Scenes::Register({number++, one.name, "screens/town", [open = one.open](Object& canvas) {
                              TownInsteadOfMap(canvas);
                              canvas.AddChild("TryOut").Add<Opener>(open);
                          }});
}
