// When the lessons of the map begin: on arrival, on a level's screen, and when the first heart flies off.
#pragma once

class LoadData;
class TutorialMap;

void TeachWhenDue(TutorialMap& teacher, LoadData& arrival);
