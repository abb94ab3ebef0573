// "deli/oven-l2" for "deli/oven" or "deli/oven-l3" at rank 2; the plain one where there is no finer.
#pragma once

#include <string>

#include "engine/picture/Pictures.h"

inline std::string PictureAtRank(std::string picture, int rank) {
    if (picture.ends_with("-l2") || picture.ends_with("-l3")) picture.resize(picture.size() - 3);
    std::string finer = picture + "-l" + std::to_string(rank);
    return Pictures::Has(finer) ? finer : picture;
}
