#pragma once

// The engine's everyday words, for the game's own files.

#include "engine/Callback.h"
#include "engine/ComponentType.h"
#include "engine/Describe.h"
#include "engine/Geometry.h"
#include "engine/Log.h"
#include "engine/Ref.h"
#include "engine/Routine.h"
#include "engine/SceneObject.h"
#include "engine/Sprite.h"
#include "engine/World.h"

using engine::Action;
using engine::AtEnd;
using engine::Callback;
using engine::Color;
using engine::Component;
using engine::NextStep;
using engine::Rect;
using engine::Ref;
using engine::Routine;
using engine::SceneObject;
using engine::Seconds;
using engine::SpritePointer;
using engine::Started;
using engine::TemplatePointer;
using engine::Vec2;
using engine::Vec3;
using engine::World;

// The callback of the framework and of many operations of the game.
template<class... Args>
using PellFramworkEvent = engine::Callback<Args...>;
