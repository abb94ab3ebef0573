#include "scenes/Household.h"

#include "boosters/TimerHeart.h"
#include "boot/PlayersLanguage.h"
#include "core/Immortal.h"
#include "core/SkeletonIRVExample.h"
#include "core/SoundManager.h"
#include "engine/Stage.h"
#include "engine/Template.h"
#include "level/DataManager.h"
#include "online/APIServerHandler.h"

void OpenHouse() {
    APIServerHandler::Begin();
    SpeakPlayersLanguage();

    Object& house = Stage::Kept();
    house.AddChild("Immortal").Add<Immortal>();
    house.AddChild("SoundManager").Add<SoundManager>();
    house.AddChild("TimerHeart").Add<TimerHeart>();
    house.AddChild("DataManager").Add<DataManager>().prefabGamePause = Template::Find("Prefab/GamePause");

    Object& network = house.AddChild("Network");
    network.Add<InternetReachabilityVerifier>();
    network.Add<SkeletonIRVExample>();
}
