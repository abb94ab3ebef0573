/*
 * Lists the achievements as rows of equal height in a scrolling view, and counts the rewards that
 * wait. FixScrollView makes the rows when first called, sorts them and has PutOnShelves place
 * them; the order of listAchievementItem is the order on the screen. Score announcements and
 * claims both end in UpdateNumberClaim. Each move of the scroll view runs ShowWhatIsInView, which
 * hides distant rows and moves the thumb.
 */
#include "events/cabinet/AchievementsPage.h"

#include <algorithm>
#include <cmath>

#include "engine/touch/ScrollView.h"
#include "events/Payout.h"
#include "events/cabinet/AchievementItem.h"
#include "events/cabinet/MapAlerts.h"
#include "events/goals/AchievementControl.h"

namespace {
constexpr float kShelf = 146;
constexpr float kAboveFirst = 14;
constexpr float kClearOfCorners = 36;

// The order of the rows, from the top. Later: the player still lacks a booster or a restaurant for it. Impossible: it
// takes videos or purchases, which this build of the game doesn't have.
enum class Rank { Claimable, UnderWay, Later, Complete, Impossible };

// The order of the tests matters: a completed achievement ranks as Complete even if WhyNot has
// something to say, and WhyNot outweighs CanBeWonNow.
Rank RankOf(const AchievementObj& one) {
    if (one.IsClaimable()) return Rank::Claimable;
    if (one.IsComplete()) return Rank::Complete;
    if (!one.WhyNot().empty()) return Rank::Impossible;
    return one.CanBeWonNow() ? Rank::UnderWay : Rank::Later;
}
}  // namespace

void AchievementsPage::OnCreate() {
    AchievementControl::scoreIsToBeShown.Listen(*this, [this](AchievementType type) { OnUpdateAchievement(type); });
}

void AchievementsPage::OnStart() {
    AchievementData::Load();
    scrollAchievement->onMove = [this] { ShowWhatIsInView(); };
    UpdateNumberClaim();
    Every(0, 3, &AchievementsPage::BreakOldStreaks, Clock::Real);
}

void AchievementsPage::BreakOldStreaks() {
    AchievementControl::BreakWinsOfYesterday();
    AchievementControl::BreakMissedGoodMood();
}

// Works before any row exists: then only the count changes. The rows aren't sorted again, so one
// that becomes claimable stays in its place until FixScrollView runs.
void AchievementsPage::OnUpdateAchievement(AchievementType type) {
    if (AchievementObj* one = AchievementData::Find(type)) one->Reread();
    for (const Ref<AchievementItem>& item : listAchievementItem)
        if (item->archivnetType == type) item->UpgradeStateItem();
    UpdateNumberClaim();
}

void AchievementsPage::TranslateAllName() {
    for (const Ref<AchievementItem>& item : listAchievementItem) item->UpgradeStateItem();
}

void AchievementsPage::UpdateNumberClaim() {
    auto* const alerts = object.Get<MapAlerts>();
    int waiting = 0;
    for (AchievementObj& one : AchievementData::listAchi) {
        // Brings the figures up to date before they are judged; FixScrollView relies on this for
        // its painting and sorting.
        one.Reread();
        if (!one.IsClaimable()) continue;
        ++waiting;
        if (alerts) alerts->Queue(one.archivnetType);
    }
    AchievementData::toClaim = waiting;
    for (const Ref<Object>& note : notes) Payout::ShowNote(*note, waiting);
}

void AchievementsPage::FixScrollView() {
    // Rows are made once; later calls repaint and sort the same ones.
    if (listAchievementItem.empty())
        for (const AchievementObj& one : AchievementData::listAchi) {
            AchievementItem& item = AchievementItem::ArchivmentCreat(one, *gridView);
            item.claimed.Listen(*this, [this] { UpdateNumberClaim(); });
            listAchievementItem.emplace_back(item);
        }
    UpdateNumberClaim();
    TranslateAllName();
    // The type settles ties, so rows of equal rank have a fixed order.
    std::ranges::sort(listAchievementItem, {},
                      [](const auto& item) { return std::pair(RankOf(item->Shown()), item->archivnetType); });
    PutOnShelves();
}

void AchievementsPage::OnSetChildOrder(AchievementType achievementType) {
    // Brings this one to the top and leaves the others in their order, until the next sort in
    // FixScrollView.
    std::stable_partition(listAchievementItem.begin(), listAchievementItem.end(),
                          [achievementType](const auto& item) { return item->archivnetType == achievementType; });
    PutOnShelves();
}

void AchievementsPage::PutOnShelves() {
    float down = kAboveFirst;
    for (const Ref<AchievementItem>& item : listAchievementItem) {
        // A row is placed by its middle, downward from 0: the first at -14 - 73 = -87, the second
        // at -233.
        item->object.position = {0, -down - kShelf / 2};
        down += kShelf;
    }
    const Rect& window = scrollAchievement->object.rect;
    // With two rows, down is 306, and the content reaches from -320 up to 0, with equal margins
    // above and below. Its top edge is then put at the window's top.
    gridView->rect = {-window.width / 2, -down - kAboveFirst, window.width, down + kAboveFirst};
    gridView->position = {window.Middle().x, window.Top()};
    // Ends a glide that belonged to the former order.
    scrollAchievement->Stop();
    ShowWhatIsInView();
}

// Rows out of sight needn't be drawn.
void AchievementsPage::ShowWhatIsInView() {
    const Object& view = scrollAchievement->object;
    for (const Ref<AchievementItem>& item : listAchievementItem) {
        const float fromMiddle = gridView->position.y + item->object.position.y - view.rect.Middle().y;
        // In a window 600 high, rows up to 446 from its middle are shown. A row touches the edge
        // at 373, so half a shelf is to spare.
        item->object.Show(std::abs(fromMiddle) < view.rect.height / 2 + kShelf);
    }
    // A window of 600 and a thumb of 100 leave a way of 428, so the thumb runs from 214 below the
    // middle at position 0 to 214 above it at 1.
    const float way = view.rect.height - Thumb->rect.height - 2 * kClearOfCorners;
    Thumb->position.y = view.position.y + view.rect.Middle().y + way * (scrollAchievement->Position().y - 0.5f);
}
