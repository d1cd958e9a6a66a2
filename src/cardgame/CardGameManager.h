#pragma once

#include "framework/ISaveAndLoad.h"
#include "framework/MonoSingleton.h"
#include "teachingitems/CoinManager.h"

struct CardGameSaver {
    CoinManager coinManager;

    DESCRIBE(CardGameSaver, void, coinManager)
};

// The lesson as a game of cards, and the inspiration the teacher has for it.
class CardGameManager : public MonoSingleton<CardGameManager>, public ISaveAndLoad, public IGameProcess {
public:
    enum class DamageNumberType {
        SawNeon,
        Experience,
        GetCoin,
        Blood,
        Poison,
        RedGrow,
        KnowlegeGain,
        HappinessChange,
        FavoriteChange,
        GetCrystal
    };

    CoinManager coinManager;

    // The look of each kind of floating number, and of a drawn line.
    TemplatePointer sawNeon;
    TemplatePointer Experience;
    TemplatePointer GetCoin;
    TemplatePointer Blood;
    TemplatePointer Poison;
    TemplatePointer RedGrow;
    TemplatePointer KnowlegeGain;
    TemplatePointer HappinessChange;
    TemplatePointer FavoriteChange;
    TemplatePointer GetCrystal;
    TemplatePointer line;

    int GetPriot() const override { return 1; }
    void Init() override;
    void GameBegginInit() override {}
    std::vector<SaverEntry> Save() override;
    void LoadSaver() override;

    // A new class begins with nothing that was gathered for the old one.
    void NewGame() { coinManager.money = 0; }
    void DayPass() {}
    // What a night's sleep makes of the day: a fixed part, and interest on what there is.
    int CaculateInspoDaliyGain() const;

    // Numbers that rise from something on screen, or from a place of the scene.
    void ShowDamageNumber(const std::string& text, DamageNumberType style, SceneObject& parent);
    void ShowDamageNumber(int value, DamageNumberType style, SceneObject& parent, Vec2 offset);
    // Says nothing, also where knowledge is gained.
    void ShowDamageNumber(int value, DamageNumberType style, SceneObject& parent, float scale);
    void ShowDamageNumber(int value, DamageNumberType style, Vec2 worldPosition);
    void ShowDamageNumberAtScreenCenter(int value, DamageNumberType style);

    // Lines between two places of the scene: one that pales and is gone, and one that the caller destroys.
    void DrawLine(Vec2 start, Vec2 end, float duration, Color color);
    SceneObject& DrawLine(Vec2 start, Vec2 end, Color color, SceneObject& parent);
    SceneObject& DrawArrow(Vec2 start, Vec2 end, Color color, SceneObject& parent);

    DESCRIBE(CardGameManager, void, sawNeon, Experience, GetCoin, Blood, Poison, RedGrow, KnowlegeGain,
             HappinessChange, FavoriteChange, GetCrystal, line)

private:
    const TemplatePointer& LookOf(DamageNumberType style) const;
};
