// What the elements of a screen's drawing mean to the game.
#pragma once

#include <pugixml.hpp>
#include <string>

#include "Matrix.h"
#include "PictureList.h"

bool IsSilent(const pugi::xml_node& element);  // draws nothing where it stands
bool IsObject(const pugi::xml_node& element);
bool IsGroup(const pugi::xml_node& element);  // objects may be inside

std::string NameOf(const pugi::xml_node& element);
double NumberOf(const pugi::xml_node& element, const char* attribute, double otherwise = 0);

// The texts that belong to the object itself, not to objects inside it.
int CountTexts(const pugi::xml_node& object);

// Where a picture lies inside the room that its <image> gives it.
Box Fitted(const pugi::xml_node& image, const SharedPicture& picture);

// Says something about the look that wins over everything said before.
void Restyle(pugi::xml_node element, const std::string& style);
