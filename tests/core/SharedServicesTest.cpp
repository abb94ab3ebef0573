// Components that exist only once, and the question whether there is a network.
#include "core/support/Singleton.h"
#include "core/support/SkeletonIRVExample.h"
#include "engine/store/Log.h"
#include "tests/engine/Scrapbook.h"

namespace {
class SharedServicesTest : public StageTest {};

// The least a persistent singleton needs: it hands its own type to the base.
class Popups : public SingletonPersistent<Popups> {};

// Asking for the instance creates it. A latecomer is removed along with its object, and clearing
// the scene doesn't touch the first one.
TEST_F(SharedServicesTest, APersistentOneIsMadeWhenAskedForAndOutlivesItsScene) {
    Popups& popups = Popups::Instance();
    EXPECT_NE(popups.object.name.find("Popups"), std::string::npos);
    Object& late = scene.AddChild("late");
    late.Add<Popups>();
    EXPECT_FALSE(scene.Child("late"));
    Stage::ClearScene();
    EXPECT_EQ(&Popups::Instance(), &popups);

    // Starts without an instance, so that the one placed in the scene can take the role.
    Reset();
    Object& placed = Stage::Scene().AddChild("placed");
    Popups& own = placed.Add<Popups>();
    Stage::ClearScene();
    EXPECT_EQ(&Popups::Instance(), &own) << "one that stood in the scene stays as well";
}

TEST_F(SharedServicesTest, InternetIsThereWhenVerifiedOrWhenTheDeviceSaysSo) {
    bool isUp = true;
    // Captures by reference so that the test can pull the plug later; the last line must therefore
    // clear the hook before isUp goes out of scope.
    InternetReachabilityVerifier::isNetworkUp = [&] { return isUp; };
    EXPECT_FALSE(SkeletonIRVExample::HasInternet()) << "nobody has looked yet";
    EXPECT_FALSE(SkeletonIRVExample::isNetVerified());

    Object& network = scene.AddChild("network");
    auto& verifier = network.Add<InternetReachabilityVerifier>();
    network.Add<SkeletonIRVExample>();
    Stage::Step(0.1f);
    EXPECT_TRUE(SkeletonIRVExample::isNetVerified());

    struct Case {
        NetStatus status;
        bool isUp;
        bool answer;
    };
    // Either source is enough: a pending check is settled by the device, and a verified network
    // counts even while the device says no. With both against it the answer is false.
    for (const Case& one : {Case{NetStatus::PendingVerification, true, true}, Case{NetStatus::NetVerified, false, true},
                            Case{NetStatus::Offline, false, false}}) {
        verifier.SetStatus(one.status);
        isUp = one.isUp;
        EXPECT_EQ(SkeletonIRVExample::HasInternet(), one.answer);
    }
    Stage::ClearScene();
    // The last case left isUp false, so the device still denies a network here.
    EXPECT_FALSE(SkeletonIRVExample::HasInternet());
    isUp = true;
    Run(6);
    EXPECT_TRUE(SkeletonIRVExample::isNetVerified()) << "it outlives the scene, and notices a plug that is put in";
    InternetReachabilityVerifier::isNetworkUp = {};
}
}  // namespace
