#pragma once

#include "base/Names.h"
#include "calendar/GlobalString.h"
#include "goods/Inventory.h"
#include "speech/CenterOptionInform.h"
#include "teacher/PlayerProperty.h"

#include <string>
#include <vector>

// What the activities of the village are made of.
namespace ActivitySteps {

// One of the lines that the table has for this, from whoever says it there, with what comes with it, and then
// all that was gained.
void Tell(const std::string& words, Action afterwards = {});
// The same with a menu after it. "{货}" in the line is what it is about.
void TellAndOffer(const std::string& words, const std::string& about,
                  std::vector<CenterOptionInform> choices);

// The screen goes dark for a moment.
void Pause(Action before, Action after);

// The rarer one of two outcomes: true once in so many times.
bool OnceIn(int times);
bool IsAllowedToday(GlobalString what);
void CountToday(GlobalString what, int times = 1);

// In the holidays and after an exam
bool AreChildrenAtHome();
// Well enough that one may cook for the whole class.
bool CanCookForMany();
// 李二狗 has nothing left today.
bool HasBoughtMountainGoods();
// What the village buys: all that was grown, caught or found.
Inventory::List WhatCanBeSold();

// Gains, each told with the next line.
void Learn(PlayerPropertyType skill, int experience);
void Befriend(const std::string& villager, int closeness);
void GainMoney(int money);
void GainFame(int fame);
void GainGood(const std::string& good, int amount);
// Money that should not have been taken: nobody has earned it.
void GiveBack(int money);

} // namespace ActivitySteps
