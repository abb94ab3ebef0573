// What the player sees of the achievements. The page makes its rows when it is opened for the first time.
#pragma once

#include <vector>

#include "core/rules/AchievementType.h"
#include "engine/stage/Object.h"

class AchievementItem;
class ScrollView;

class AchievementsPage final : public Component {
public:
    Ref<Object> gridView;
    Ref<ScrollView> scrollAchievement;
    Ref<Object> Thumb;
    std::vector<Ref<Object>> notes;  // badges with the number of rewards that wait
    std::vector<Ref<AchievementItem>> listAchievementItem;

    void OnUpdateAchievement(AchievementType type);
    void TranslateAllName();
    void UpdateNumberClaim();  // counts the rewards that wait, and queues their alerts
    void FixScrollView();      // brings the rows up to date, and sorts them by what the player can do about them
    void OnSetChildOrder(AchievementType achievementType);  // moves this achievement to the top

    void OnCreate() override;
    void OnStart() override;

private:
    void BreakOldStreaks();
    void PutOnShelves();
    void ShowWhatIsInView();
};
