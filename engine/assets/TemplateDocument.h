// Templates as bundles hold them: an object tree in JSON.
//
//     {"name": "ShopRow", "active": false, "layer": "Object",
//      "components": [{"class": "Menu::Shop::ShopRow", "fields": {"price": "Panel/Price", "color": "#FFD700"}}],
//      "rect": {"size": [400, 90]},
//      "children": [{"name": "Panel", "components": [...], "children": [...]}]}
//
// A field that refers to a widget names its object by the path below the template's root (empty for the root itself),
// or another template as "bundle:asset". `"plain": true` builds plain widgets for everything that the components list
// and the document doesn't give, so that {"class": "Menu::Shop::ItemShop", "plain": true} is a whole screen.
#pragma once

#include <string>

#include "engine/core/Json.h"
#include "engine/scene/SceneObject.h"

namespace Engine {

/// The template, or none. Unknown and missing fields, and unknown classes, are logged with `name`.
Ref<SceneObject> ReadTemplate(const std::string& name, const Json& document);
/// Reads a template that others refer to: `to` has it before its fields are read.
void ReadTemplate(const std::string& name, const Json& document, Ref<SceneObject>& to);

}  // namespace Engine
