// Translates between the preferences, where each value has its key, and the account server, where values have codes and
// lie in categories.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "online/DataSyncUtils.h"

struct SyncPayload {
    using Values = std::vector<DataSyncUtils::Change>;  // each key once

    static constexpr int DEFAULT_CATE = 9999;  // the category of keys without a row, which travel under their own name
    static constexpr const char* DEFAULT_CHANGED_KEY = "changed";
    static constexpr const char* DEFAULT_DELETED_KEY = "deleted";

    // What is to be sent: {"2":{"changed":{"code":5},"deleted":["code"]}}. Empty: there is nothing to send.
    static std::string GetAllKeysSyncPush();                                // the changes since the last push
    static std::string GetAllKeysSyncForceData(bool forceAllDataCategory);  // everything that is stored
    static std::string GetDatasNeedToSyncInJson(const Values& listDataNeedToSync,
                                                const std::vector<std::string>& listDataNeedToDelete,
                                                bool forceAllDataCate);
    static std::vector<int> GetAllDatasCategory();

    // Takes the whole copy. False: the copy is damaged, and none of it was taken. Values that belong to the device are
    // neither wiped nor written.
    static bool SaveDataFromServer(std::string_view jsonData, bool clearAllOldData);

    // What is paid for outlives the choice between two copies: the chosen one wins, and the other fills its gaps.
    static Values GetAllMergedData(std::string_view jsonDataFromServer, bool chooseLocalData, bool cloudSyncMerge);
    static Values GetLocalDataByCategory(int cateId);
    static Values GetServerDataByCategory(std::string_view allData, int cateId);
    static Values GetCloudSyncByCategory();
    static Values MergeDictionaryData(Values dataMergeAndSet, const Values& dataNeedMerge);
    static void SaveDictionaryData(const Values& datas);

    static Value GetDataLocalDataByKey(std::string_view key, int dataType);
    static void SetKeyByDataType(std::string_view key, const Value& data);
};
