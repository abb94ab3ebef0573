// What the player sees of the achievements. Its rows are made when it is looked at for the first time.
#pragma once

#include <vector>

#include "core/rules/AchievementType.h"
#include "engine/stage/Object.h"

class AchievementItem;
class ScrollView;

class AchievementsPage final : public Component {
public:
    static inline Ref<AchievementsPage> instance;

    Ref<Object> gridView;
    Ref<ScrollView> scrollAchievement;
    Ref<Object> Thumb;
    std::vector<Ref<Object>> notes;  // say how many rewards wait
    std::vector<Ref<AchievementItem>> listAchievementItem;

    void OnUpdateAchievement(AchievementType type);
    void TranslateAllName();
    void UpdateNumberClaim();  // counts the rewards that wait, and queues their alerts
    // From the top: what can be claimed, what is under way, what is complete, and what this build can't count.
    void FixScrollView();
    void OnSetChildOrder(AchievementType achievementType);  // this one first

    void OnCreate() override;
    void OnStart() override;

private:
    void OnCheckDeadlines();
    void PutOnShelves();
    void ShowWhatIsInView();
};
