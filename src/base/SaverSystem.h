#pragma once

#include "engine/OrderedMap.h"
#include "engine/Record.h"

#include <string>
#include <string_view>

// The text of a save store and the places it can lie in: the player's settings, which the game uses, or a
// file, plain or enciphered. A store is a JSON object; each member is a text that holds the JSON of a value.
// An empty store is an empty text.
// Reading throws when a file is missing or makes no sense.
class SaverSystem {
public:
    template<class T>
    using Dictionary = engine::OrderedMap<std::string, T>;

    template<class T>
    static bool SaveAllObjectInPlayerprefabs(const std::string& name, const Dictionary<T>& values) {
        return WriteSetting(name, values.Count() > 0 ? TextOf(values) : "");
    }
    template<class T>
    static Dictionary<T> LoadAllObjectInPlayerprefabs(const std::string& name) {
        return ValuesOf<T>(ReadSetting(name));
    }

    static std::string ReadText(const std::string& path);
    static engine::Json ReadJsonData(const std::string& path);
    static bool HasKey(const std::string& path, const std::string& key);
    static bool WriteFile(const std::string& path, std::string_view text);

    static std::string AESEncrypt(const std::string& text, const std::string& key);
    static std::string AESDecrypt(const std::string& text, const std::string& key);

    // Enciphered with the key of the settings; only LoadAllObjectSecret reads it.
    template<class T>
    static bool SaveAllObject(const std::string& path, const Dictionary<T>& values) {
        return WriteFile(path, AESEncrypt(TextOf(values), FileKey()));
    }
    template<class T>
    static Dictionary<T> LoadAllObjectSecret(const std::string& path) {
        const std::string text = ReadText(path);
        return ValuesOf<T>(text.empty() ? text : AESDecrypt(text, FileKey()));
    }

    template<class T>
    static bool SaveObject(const std::string& path, const std::string& key, const T& value) {
        engine::Json store = FileExists(path) ? ReadJsonData(path) : engine::Json::object();
        store[key] = engine::WriteJson(engine::ToJson(value));
        return WriteFile(path, engine::WriteJson(store));
    }
    template<class T>
    static Dictionary<T> LoadAllObject(const std::string& path) {
        return ValuesOf<T>(ReadText(path));
    }
    template<class T>
    static T LoadObject(const std::string& path, const std::string& key) {
        return ValueOf<T>(ReadJsonData(path).at(key), key);
    }

    static bool FileExists(const std::string& path);

private:
    static bool WriteSetting(const std::string& name, std::string_view text);
    static std::string ReadSetting(const std::string& name);
    // The setting "SaveFileKey". The game has no key of its own.
    static std::string FileKey();

    template<class T>
    static std::string TextOf(const Dictionary<T>& values) {
        engine::Json store = engine::Json::object();
        for (const auto& [key, value] : values) store[key] = engine::WriteJson(engine::ToJson(value));
        return engine::WriteJson(store);
    }
    template<class T>
    static T ValueOf(const engine::Json& member, const std::string& key) {
        return engine::FromJson<T>(engine::ParseJson(engine::FromJson<std::string>(member, key)), key);
    }
    template<class T>
    static Dictionary<T> ValuesOf(const std::string& text) {
        Dictionary<T> values;
        if (text.empty()) return values;
        const engine::Json store = engine::ParseJson(text);
        if (!store.is_object()) throw engine::JsonError("a save store must be an object");
        for (const auto& [key, member] : store.items()) values[key] = ValueOf<T>(member, key);
        return values;
    }
};
