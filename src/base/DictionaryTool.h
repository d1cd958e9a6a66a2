#pragma once

#include <utility>

// Both return the dictionary they were given, so that calls can follow each other.
struct DictionaryTool {
    // What is there already stays.
    template<class Dictionary>
    static Dictionary& TryAdd(Dictionary& dictionary, typename Dictionary::key_type key,
                              typename Dictionary::mapped_type value) {
        dictionary.try_emplace(std::move(key), std::move(value));
        return dictionary;
    }
    template<class Dictionary>
    static Dictionary& AddOrReplace(Dictionary& dictionary, typename Dictionary::key_type key,
                                    typename Dictionary::mapped_type value) {
        dictionary.insert_or_assign(std::move(key), std::move(value));
        return dictionary;
    }
};
