// Further ways to be the only one of a kind, to tell others, and to keep things that are handed out again.
#include "engine/stage/Template.h"
#include "engine/store/Log.h"
#include "reserve/NotificationCenter.h"
#include "reserve/Singletons.h"
#include "reserve/SmartPool.h"
#include "tests/engine/Scrapbook.h"

namespace {
using SharedThingsTest = StageTest;

// Writes down when it is enabled and started, so one that dies at once leaves no trace in the
// diary.
class Mailbox : public SingletonOnce<Mailbox> {
public:
    void OnEnable() override { diary.push_back(object.name + " enabled"); }
    void OnStart() override { diary.push_back(object.name + " started"); }
};
class Hearts : public Singleton<Hearts> {
public:
    // A starting value to tell a new one from one that was changed.
    int count = 5;
};

TEST_F(SharedThingsTest, ASecondOneOfItsKindIsDeadAtOnce) {
    // Empties the diary of what came before.
    TakeDiary();
    Object& first = scene.AddChild("first");
    first.Add<Mailbox>();
    scene.AddChild("second").Add<Mailbox>();
    Stage::Step(0.1f);
    EXPECT_EQ(TakeDiary(), (Events{"first enabled", "first started"}));
    EXPECT_FALSE(scene.Child("second"));
    EXPECT_EQ(&Mailbox::Instance()->object, &first);
    // Once the first is gone nobody holds the place, so a third may take it and live.
    first.Destroy();
    EXPECT_FALSE(Mailbox::Instance());
    scene.AddChild("third").Add<Mailbox>();
    EXPECT_TRUE(Mailbox::Instance());
}

TEST_F(SharedThingsTest, APlainOneBeginsAnewAfterItsRelease) {
    Hearts::Instance().count = 2;
    EXPECT_EQ(Hearts::Instance().count, 2);
    // Until here each call gives the same object, so the 2 was kept. After the release the next
    // call makes a new one with 5.
    Hearts::Release();
    EXPECT_EQ(Hearts::Instance().count, 5);
}

TEST_F(SharedThingsTest, APoolHandsOutWhatCameBackFirst) {
    const Template coin("Prefab/coin", "");
    SmartPool& pool = scene.AddChild("pool").Add<SmartPool>();
    Ref<Object> a = pool.Spawn(&coin, {1, 2}, 90);
    Ref<Object> b = pool.Spawn(&coin, {});
    Ref<Object> c = pool.Spawn(&coin, {});
    EXPECT_EQ(a->name + b->name + c->name, "coin_00coin_01coin_02");
    EXPECT_EQ(a->CanvasPosition(), (Vec2{1, 2}));

    // Waiting are now a and b, in that order, with b given back twice. The next two go out as a
    // and b, and the third has to be new, coin_03.
    pool.Despawn(*a);
    pool.Despawn(*b);
    pool.Despawn(*b);
    EXPECT_FALSE(a->IsActive());
    EXPECT_EQ(pool.Spawn(&coin, {}), a);
    EXPECT_EQ(pool.Spawn(&coin, {}), b);
    EXPECT_NE(pool.Spawn(&coin, {}), b) << "given back twice, it still goes out once";

    pool.Despawn(*c);
    // Destroyed while it waits in the pool. The next one out is therefore new and takes number 04,
    // not the dead coin_02.
    c->Destroy();
    EXPECT_EQ(pool.Spawn(&coin, {})->name, "coin_04") << "the dead are passed over";
    EXPECT_FALSE(pool.Spawn(nullptr, {}));

    Template::Register(coin);
    pool.PreloadResource("Prefab", 2);
    // Only the two made in advance lie under the pool; those handed out are not among its
    // children.
    EXPECT_EQ(pool.object.ChildCount(), 2);
    // The register is shared, so it is emptied for the tests that follow.
    Template::ForgetAll();
}

TEST_F(SharedThingsTest, NotificationsReachEachObserverOnceAndNoDeadOne) {
    Log::Listener log;
    NotificationCenter center;
    Component& screen = scene.AddChild("screen").Add<Component>();
    Component& popup = scene.AddChild("popup").Add<Component>();
    int heard = 0;
    center.AddObserver(screen, "RefreshUIEvent", [&] { ++heard; });
    // The same observer and event as above, so this handler is not taken: had it been, 100 would
    // be added.
    center.AddObserver(screen, "RefreshUIEvent", [&] { heard += 100; });
    // The handler takes both observers off the list while that list is being gone through. The
    // first post gives 1 + 10 = 11, and the second reaches nobody.
    center.AddObserver(popup, "RefreshUIEvent", [&](const std::vector<std::any>& args) {
        heard += std::any_cast<int>(args.at(0));
        center.RemoveObserver(popup, "RefreshUIEvent");
        center.RemoveObserver(screen, "RefreshUIEvent");
    });
    center.PostNotification("RefreshUIEvent", {10});
    center.PostNotification("RefreshUIEvent", {10});
    EXPECT_EQ(heard, 11) << "its first handler counts, and leaving in the middle is allowed";

    // An event can be named by its enum value and posted by the matching word.
    center.AddObserver(screen, GAME_EVENT::LOGIN, [&] { heard = 0; });
    center.PostNotification("LOGIN");
    EXPECT_EQ(heard, 0);
    center.AddObserver(popup, "HideUIEvent", [&] { heard = 5; });
    // Its owner is gone before the post, so the handler must not run and heard stays at 0.
    popup.object.Destroy();
    center.PostNotification("HideUIEvent");
    EXPECT_EQ(heard, 0);

    // Cleared so that just the three misuses below are counted. Each writes one message and none
    // of them throws.
    log.messages.clear();
    center.AddObserver(screen, "", [] {});
    center.AddObserver(nullptr, "HideUIEvent", [] {});
    center.RemoveObserver(screen, "HideUIEvent");
    ASSERT_EQ(log.messages.size(), 3U);
    EXPECT_NE(log.messages[2].find("No need to remove notification not exist"), std::string::npos);
}
}  // namespace
