/*
 * Keeps its pairs in a vector in the order in which they were added and finds a key by walking
 * through it, so a lookup takes longer the more entries there are. Assigning to a known key keeps
 * its place; removing it and adding it again puts it at the end.
 */
#pragma once

#include <algorithm>
#include <initializer_list>
#include <utility>
#include <vector>

namespace engine {

// A small dictionary that remembers the order in which its keys came.
template<class Key, class Value>
class OrderedMap {
public:
    using key_type = Key;
    using mapped_type = Value;

    OrderedMap() = default;
    OrderedMap(std::initializer_list<std::pair<Key, Value>> pairs) {
        for (const auto& [key, value] : pairs) (*this)[key] = value;
    }

    // The value of a key, which is added when it is new.
    Value& operator[](const Key& key) {
        if (Value* found = Find(key)) return *found;
        // A new entry may move the vector's storage, which ends the life of pointers and
        // references handed out before.
        return entries.emplace_back(key, Value{}).second;
    }
    Value* Find(const Key& key) { return const_cast<Value*>(std::as_const(*this).Find(key)); }
    const Value* Find(const Key& key) const {
        const auto found = std::find_if(entries.begin(), entries.end(),
                                        [&](const auto& entry) { return entry.first == key; });
        return found == entries.end() ? nullptr : &found->second;
    }
    bool Has(const Key& key) const { return Find(key) != nullptr; }
    bool Remove(const Key& key) {
        return std::erase_if(entries, [&](const auto& entry) { return entry.first == key; }) > 0;
    }
    void Clear() { entries.clear(); }
    int Count() const { return static_cast<int>(entries.size()); }

    auto begin() { return entries.begin(); }
    auto end() { return entries.end(); }
    auto begin() const { return entries.begin(); }
    auto end() const { return entries.end(); }

    // Order counts: the same pairs added in another order make an unequal map.
    bool operator==(const OrderedMap&) const = default;

private:
    std::vector<std::pair<Key, Value>> entries;
};

} // namespace engine
