#include "gallery/Room.h"
#include "visits/VisitHomeTablePanel.h"

namespace {

const gallery::Room visits{"家访",
                           {
                               {"VisitHomeTablePanel::SetVisitHomeTablePanel",
                                [](gallery::Stage& stage) {
                                    auto& list = stage.Make<VisitHomeTablePanel>("VisitHomeTablePanel");
                                    list.Object().SetLocalScale(0.8f);
                                    list.SetVisitHomeTablePanel();
                                    return "";
                                }},
                           }};

} // namespace
