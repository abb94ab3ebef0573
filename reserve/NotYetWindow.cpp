// Says that there is no internet, or that a restaurant is still being fetched.
#include "core/support/Registration.h"
#include "engine/stage/Template.h"
#include "engine/text/Text.h"
#include "reserve/OldMap.h"

namespace {
template <bool isLoadData>
void NotYet(Object& popup) {
    auto& notice = popup.Add<PopupNotIE>();
    notice.txtContent = popup["panelObject/txtContent"].GetOrAdd<Text>();
    notice.isLoadData = isLoadData;
}
}  // namespace

const Registration kNotYet([] {
    Template::Register({"Prefab/Map/PopudNeeddIE", "screens/popup-no-internet", NotYet<false>});
    Template::Register({"Prefab/Map/PopudLoadData", "screens/popup-no-internet", NotYet<true>});
});
