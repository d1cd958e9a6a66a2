#pragma once

#include "engine/World.h"

#include <cstdint>
#include <deque>

namespace engine {

// One stream of chance. A generator made from the same seed gives the same numbers; neighbouring seeds give
// unrelated ones from the first number on.
class Generator {
public:
    explicit Generator(std::uint64_t seed) : state(seed) {}

    std::uint64_t Next();
    // 0 to n - 1; 0 when there is nothing to choose from.
    int Below(int n);
    // At least 0, below 1.
    double Fraction();

private:
    std::uint64_t state;
};

// The generator that the rules of the game draw from.
class Random : public Service {
public:
    explicit Random(World&);

    // From the lower bound to below the upper one; the lower one when they are equal.
    int Range(int from, int below);
    // Both ends included.
    float Range(float from, float to);
    // 0 to 1, both ends included.
    float Value();

    // A fresh generator for a longer piece of work, such as a shuffle: it leaves the next draws as they are.
    Generator Branch() { return Generator(branches.Next()); }

    void Seed(std::uint64_t seed);
    // Where the stream stands, to go on from there later.
    Generator State() const { return generator; }
    void SetState(Generator state) { generator = state; }
    // The next draws take these shares (0 to 1) instead of chance: for tests.
    void Script(std::initializer_list<double> shares) { scripted.insert(scripted.end(), shares); }

private:
    Generator generator;
    Generator branches;
    std::deque<double> scripted;
};

// Chance for what is only seen: sparkles, sways, the place of a cloud. It never changes the rules' draws.
class Decoration : public Random {
public:
    explicit Decoration(World& world) : Random(world) {}
};

} // namespace engine
