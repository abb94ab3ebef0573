// What the game may have to say before it begins: its terms.
#include "boot/TermsAndPolicyController.h"
#include "core/support/Registration.h"
#include "engine/stage/Template.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"

namespace {
constexpr float kCounter = 420;  // high enough to hide the chef's feet

void RiseBehind(Object& panel, Object& chef) {
    chef.MoveTo(*panel.Parent(), true);
    chef.SetIndex(panel.Index());
    const float high = chef.position.y;
    chef.position.y -= kCounter;
    Tween::MoveY(chef, high, 0.5f).As(Ease::OutBack).Real();
}

void TermsAndPolicy(Object& popup) {
    auto& terms = popup.Add<TermsAndPolicyController>();
    Object& panel = *terms.panelObject;
    RiseBehind(panel, panel["Chef"]);
}
}  // namespace

const Registration kStartPopups([] {
    Template::Register({"Prefab/TermsAndPolicy", "screens/popup-terms", TermsAndPolicy});
});
