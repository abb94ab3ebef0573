/*
 * Checks that a list written under "v" is read back unchanged, that a bare array is accepted too,
 * and that damaged or unsuitable text gives no list.
 */
#include <gtest/gtest.h>

#include "core/support/JsonHelper.h"

TEST(JsonHelper, ReadsWhatItWritesAndBareLists) {
    const std::vector<int> list = {3, 1};
    EXPECT_EQ(JsonHelper::ToListJson(list), R"({"v":[3,1]})");
    for (const std::string& text :
         {JsonHelper::ToListJson(list), JsonHelper::ToListJson(list, true), std::string(" [3, 1]")})
        EXPECT_EQ(JsonHelper::FromListJson<int>(text), list) << text;
    for (const char* damaged : {"", "{", R"({"v":[3,1)", "{}", "3", R"(["three"])"})
        EXPECT_FALSE(JsonHelper::FromListJson<int>(damaged)) << damaged;
}
