#pragma once

#include "base/Names.h"
#include "engine/Pointer.h"
#include "pupils/NV_Course.h"

namespace engine {
class Image;
}
class NV_SelectCoursePanel;
class PellText;
class Stars;
class UIAnimation;

// A course on offer: a card that tells what it is about, how hard it is and what it brings.
class NV_SingleCourse : public Component, public engine::PointerListener {
public:
    Ref<engine::Image> Bg;
    SpritePointer NormalCourse;
    SpritePointer GoodCourse;
    SpritePointer BestCourse;
    // The ring around a card that is chosen or pointed at, and what only the chosen one has
    Ref<UIAnimation> CurrentSelect;
    Ref<UIAnimation> selectIcon;
    // The picture of the course, or of its subject as long as it has none
    Ref<engine::Image> CourseCatogeryLogo;
    Ref<engine::Image> CourseCatogeryIcon;
    Ref<PellText> CourseName;
    Ref<PellText> CatogeryEffectText;
    Ref<Stars> stars;
    // Inspiration as a reward, with its text
    Ref<SceneObject> CoinGain;
    Ref<PellText> RewardStrText;

    NV_Course thisCourse;
    Ref<NV_SelectCoursePanel> selectCoursePanel;

    void Init(const NV_Course& course, NV_SelectCoursePanel& panel);
    void SelectThis();
    void CancelSelect();
    void PrepareToSelect();
    void CancelPrepareSelect();

    void PointerEntered() override;
    void PointerLeft() override { CancelPrepareSelect(); }
    void PointerClicked() override { SelectThis(); }

    DESCRIBE(NV_SingleCourse, void, Bg, NormalCourse, GoodCourse, BestCourse, CurrentSelect, selectIcon,
             CourseCatogeryLogo, CourseCatogeryIcon, CourseName, CatogeryEffectText, stars, CoinGain,
             RewardStrText)
};
