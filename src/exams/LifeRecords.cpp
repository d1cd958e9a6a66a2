#include "exams/LifeRecords.h"

#include "base/ManagerOfManagers.h"
#include "base/SaverManager.h"
#include "calendar/Today.h"
#include "exams/Ending.h"
#include "exams/SchoolRecords.h"
#include "pupils/StudentAndCourseManager.h"
#include "pupils/StudentInfoNew.h"
#include "teacher/Earnings.h"
#include "teacher/Player.h"

#include <algorithm>

COMPONENT(LifeRecords)

namespace {

int GameStatisticSaver::* LevelOf(School school) {
    if (school == School::落榜) return &GameStatisticSaver::落榜;
    if (school <= School::乡镇级重点中学) return &GameStatisticSaver::乡镇级中学;
    if (school <= School::县级重点中学) return &GameStatisticSaver::县级中学;
    if (school <= School::市级高级中学) return &GameStatisticSaver::市级中学;
    if (school <= School::省级重点中学) return &GameStatisticSaver::省级中学;
    return &GameStatisticSaver::全国级中学;
}

GameStatisticSaver RunningGame() {
    GameStatisticSaver game;
    game.TotalDay = Today::Instance()->Timer.AbsoluteDay - 1;
    game.TotalMoneyGain = Player::Instance()->MoneyGainStatistic;
    for (const auto& pupil : StudentAndCourseManager::Instance()->GetCurretnGenerationStudent())
        game.学生最高知识 = std::max(game.学生最高知识, pupil->GetBulb());
    for (const StudentMiddleExamResult& graduate : SchoolRecords::Instance()->studentMiddleExamResultList) {
        ++game.GraduateStudent;
        ++(game.*LevelOf(graduate.school));
        game.学生最高知识 = std::max(game.学生最高知识, static_cast<int>(graduate.Knowlege));
        game.中考最高分 = std::max(game.中考最高分, graduate.Grade);
    }
    return game;
}

} // namespace

void LifeRecords::Init() {
    gameId = ManagerOfManagers::GenerateID("Game");
    SaverManager::Instance()->WillRead<std::string>(SaverKey);
    // What another world has counted meanwhile is forgotten.
    Games = SaverManager::Instance()->GetAlltimeGameSaver<std::vector<GameRecord>>(SaverKey).value_or(
        std::vector<GameRecord>());
}

std::vector<SaverEntry> LifeRecords::Save() {
    return {{SaverType::CurrentGame, SaverKey, SaverManager::SaveObject(gameId)},
            {SaverType::All_LifeGame, SaverKey, SaverManager::SaveObject(Games)}};
}

void LifeRecords::LoadSaver() {
    if (const auto saved = SaverManager::Instance()->GetCurrentGameSaver<std::string>(SaverKey))
        gameId = *saved;
}

void LifeRecords::Remember() {
    auto game = std::ranges::find(Games, gameId, &GameRecord::GameId);
    if (game == Games.end()) game = Games.insert(Games.end(), {.GameId = gameId});
    game->Statistics = RunningGame();
    if (SchoolRecords::Instance()->CheckEnding()) {
        const auto& graduates = SchoolRecords::Instance()->studentMiddleExamResultList;
        const Earnings& earned = *Earnings::Instance();
        game->BestScore = FinalScore(graduates, earned.FourYearFame, earned.FourYearMoney).total;
        game->Endings.clear();
        for (const Ending& ending : Ending::All()) {
            if (ending.Reached() >= ending.Need) game->Endings.push_back(ending.Name);
        }
    }
    SaverManager::Instance()->SaveAll_LifeGameData();
}

GameStatisticSaver LifeRecords::Total() const {
    GameStatisticSaver total;
    for (const GameRecord& game : Games) {
        for (const auto number :
             {&GameStatisticSaver::TotalDay, &GameStatisticSaver::TotalMoneyGain,
              &GameStatisticSaver::GraduateStudent, &GameStatisticSaver::落榜,
              &GameStatisticSaver::乡镇级中学, &GameStatisticSaver::县级中学, &GameStatisticSaver::市级中学,
              &GameStatisticSaver::省级中学, &GameStatisticSaver::全国级中学})
            total.*number += game.Statistics.*number;
        for (const auto best : {&GameStatisticSaver::学生最高知识, &GameStatisticSaver::中考最高分})
            total.*best = std::max(total.*best, game.Statistics.*best);
    }
    return total;
}

int LifeRecords::BestScore() const {
    int best = 0;
    for (const GameRecord& game : Games) best = std::max(best, game.BestScore);
    return best;
}

bool LifeRecords::HasReached(const std::string& ending) const {
    return std::ranges::any_of(Games, [&](const GameRecord& game) {
        return std::ranges::find(game.Endings, ending) != game.Endings.end();
    });
}
