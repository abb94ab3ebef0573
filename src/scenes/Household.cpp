#include "scenes/Household.h"

#include "boot/ContentSteps.h"
#include "boot/PlayersLanguage.h"
#include "core/screen/DataManager.h"
#include "core/sound/Immortal.h"
#include "core/sound/SoundManager.h"
#include "core/state/NotificationsAreStale.h"
#include "core/support/SkeletonIRVExample.h"
#include "core/wallet/TimerHeart.h"
#include "engine/stage/Stage.h"
#include "numbers/EconomyReader.h"
#include "numbers/Testers.h"
#include "online/APIServerHandler.h"

void OpenHouse() {
    Object& house = Stage::Kept();
    Object& network = house.AddChild("Network");  // the network comes first: the cloud's copy may want to be answered
    network.Add<InternetReachabilityVerifier>();
    network.Add<SkeletonIRVExample>();

    APIServerHandler::Begin();
    SpeakPlayersLanguage();
    ContentSteps::ForgetFetched();
    EconomyReader::LoadAll();  // prices come before the hearts, which ask how long they take to grow back
    Testers::CheckTestMode();
    NotificationsAreStale();

    house.AddChild("Immortal").Add<Immortal>();
    house.AddChild("SoundManager").Add<SoundManager>();
    house.AddChild("TimerHeart").Add<TimerHeart>();
    house.AddChild("DataManager").Add<DataManager>();
}
