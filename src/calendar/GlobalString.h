#pragma once

#include "engine/Describe.h"

// What can be done only once, or a few times, a day. Whoever names one of them includes this; everybody else
// gets along with GlobalMemery.h, so that a new one is built in seconds. Saved by number: new ones come last.
// Two bear the name of somebody else: 和小芳聊会天 counts the song of 小甜.
//
// The icon of the place names it as globalString, with a LimitTime and what it is afterwards; or the code
// asks IsAllowedToday and says CountToday.
ENUMERATION(GlobalString, 做过饭了, 看过备课案了, 撸过猫了, 吃过零食了, 和刘大妈聊天, 和老张探讨钓鱼,
            和李二狗聊天, 获得李二狗BUFF, 和隐士探讨学问, 听厂长抱怨, 和小芳玩, 帮忙卸货, 和陈奶奶聊天, 喝茶,
            农伯伯请教种植, 和路人农民交谈, 已经帮过肥波了, 做过爆米花了, 家访过了, 给同学们做过饭了,
            和老李请教登山, 和小芳聊会天, 爬过山了, 和吴老八学厨艺, 精进卡牌)
