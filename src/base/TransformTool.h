#pragma once

#include "base/Names.h"

#include <string>

struct TransformTool {
    static void DestroyChildrenImidiatly(SceneObject& parent) {
        for (SceneObject* child : parent.Children()) child->DestroyNow();
    }
};

struct SceneObjectExtensions {
    template<class T>
    static T& AddChild(SceneObject& parent) {
        return parent.AddChild(std::string(T::TypeName)).template Add<T>();
    }
};
