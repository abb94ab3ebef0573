// One achievement on its shelf. Each tier that is claimed turns its cup into a nobler metal.
#pragma once

#include "engine/stage/Announcement.h"
#include "engine/stage/Object.h"
#include "events/goals/AchievementData.h"

class AchievementItem final : public Component {
public:
    const AchievementType archivnetType;
    bool isClaim = false;  // the reward was taken, and its gems are flying to the purse
    Announcement<> claimed;

    explicit AchievementItem(AchievementType type) : archivnetType(type) {}

    static AchievementItem& ArchivmentCreat(const AchievementObj& archivmentObj, Object& gridView);

    AchievementObj& Shown() const { return *AchievementData::Find(archivnetType); }
    void UpgradeStateItem();
    void ClickBtnClaim();

private:
    void ShowTier();
    void Refesh();
};
