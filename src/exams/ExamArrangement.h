#pragma once

#include "base/Names.h"

#include <memory>
#include <string>

namespace engine {
class Text;
}
class ShowGood;
struct Inventory;

// The place for the exam papers in the plan of a revision: the teacher picks one of those it owns.
class ExamArrangement : public Component {
public:
    Ref<ShowGood> showGood;
    Ref<engine::Text> GoodName;
    Ref<engine::Text> EffectText;

    // Hears the name of the paper that was used up
    PellFramworkEvent<const std::string&> Arranged;

    void SetThisOriginal();
    void ShowOneTypeInventoryPanel();
    // Uses up the paper that lies here.
    void DoArrange();

    DESCRIBE(ExamArrangement, void, showGood, GoodName, EffectText, ShowOneTypeInventoryPanel, DoArrange)

private:
    void Show(std::shared_ptr<Inventory> papers);
};
