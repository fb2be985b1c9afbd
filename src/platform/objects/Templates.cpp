/*
 * Turns JSON texts into trees of template objects, keeps each root by its path and copies trees.
 * Load answers from the cache or hands the file's text to Read, where a TemplateBuilder works in
 * two passes: Build makes objects and components and puts the field values aside, Finish reads
 * these values and then has the references resolved. CopyTree follows the same order, first all
 * objects and components, then their fields. Objects are linked here by hand on both sides,
 * parent_ and children_, and no creation step is run.
 */
#include "platform/objects/Templates.h"

#include "platform/files/Resources.h"
#include "platform/log/Log.h"
#include "platform/objects/Layers.h"
#include "platform/objects/World.h"

namespace {
// A null entry marks a path whose reading failed: Load then gives none without trying again. A
// missing file gets no entry.
std::unordered_map<std::string, Ref<SceneObject>> loaded;

// "BoxCollider#2" is a second BoxCollider.
std::string WithoutMark(const std::string& name) {
  // Without a mark find gives npos, and substr then takes the whole name.
  return name.substr(0, name.find('#'));
}

// A missing file and an empty one both give "", which the callers take for no template.
std::string FileText(const std::string& path) {
  auto text = Resources::Text(path, ".json");
  return text ? *text : "";
}

Json Parse(const std::string& text) {
  return Json::parse(text, nullptr, true, /*ignore_comments=*/true);
}

// A null stays where it is put: what it takes away may come only with the "from" of the node it stands in.
void LayOver(Json& whole, const Json& changes) {
  // Only two objects are merged member by member. Everything else is replaced whole, so [1] laid
  // over [0, 5] gives [1], not [1, 5].
  if (!whole.is_object() || !changes.is_object()) {
    whole = changes;
    return;
  }
  // For a new name whole[name] first makes a null, which the inner call replaces. {"mass": 5} over
  // {"mass": 3, "drag": 1} gives mass 5 and drag 1.
  for (const auto& [name, value] : changes.items()) LayOver(whole[name], value);
}

// The node with everything it starts from put in.
Json Complete(const Json& node, int depth = 0) {
  // A circle is noticed by its length: a chain of 20 templates passes, the 21st throws.
  if (depth > 20) throw std::invalid_argument("templates start from each other in a circle");
  auto from = node.find("from");
  if (from == node.end()) return node;
  const std::string path = from->get<std::string>();
  const std::string text = FileText(path);
  if (text.empty()) throw std::invalid_argument("there is no template " + path);
  // The base is completed before the changes go over it, so the node nearest to the user wins. A
  // "from" inside a child stays in place until Build comes to that child.
  Json whole = Complete(Parse(text), depth + 1);
  Json changes = node;
  // Left in, it would be merged into the result and reported by ReadMember as an unknown member.
  changes.erase("from");
  LayOver(whole, changes);
  return whole;
}

// Numbers that are not given keep the default: a scale of [2] becomes (2, 1, 1). What follows the
// third is ignored.
Vec3 VectorOf(const Json& json, Vec3 value) {
  for (size_t i = 0; i < json.size() && i < 3; ++i) value[static_cast<int>(i)] = json.at(i).get<float>();
  return value;
}
}  // namespace

// Builds the tree that a file describes. Fields are read once everything they may refer to is there.
class TemplateBuilder {
 public:
  TemplateBuilder(const std::string& path) : reader_("resources/" + path + ".json") {}

  void Build(SceneObject& object, const Json& written) {
    Json node = Complete(written);
    // Each member has its own catch, so a faulty one is reported and the others are still read.
    // Leave stands behind the catch to match Enter in both cases.
    auto read = [&](const std::string& key, const Json& value) {
      reader_.Enter(key);
      try {
        ReadMember(object, key, value);
      } catch (const std::exception& fault) {
        reader_.Error(fault.what());
      }
      reader_.Leave();
    };
    // Children take over the layer, so it comes first.
    if (const auto layer = node.find("layer"); layer != node.end()) {
      read("layer", *layer);
      node.erase("layer");
    }
    for (const auto& [key, value] : node.items()) {
      if (!value.is_null()) read(key, value);
    }
  }

  void Finish(SceneObject& root) {
    reader_.root = &root;
    for (const auto& [component, json, place] : fields_) {
      reader_.owner = component->object;
      // Build has long left this component, so its place is entered again from the saved parts.
      for (const std::string& part : place) reader_.Enter(part);
      FieldList list;
      component->ListFields(list);
      try {
        list.Read(json, reader_);
      } catch (const std::exception& fault) {
        reader_.Error(fault.what());
      }
      for (size_t i = 0; i < place.size(); ++i) reader_.Leave();
    }
    reader_.ResolveReferences();
  }

  void Error(const std::string& text) { reader_.Error(text); }

 private:
  void ReadMember(SceneObject& object, const std::string& key, const Json& value) {
    if (key == "tag") {
      object.tag = value.get<std::string>();
    } else if (key == "layer") {
      object.SetLayer(value.is_number() ? value.get<int>() : Layers::Number(value.get<std::string>()));
    } else if (key == "active") {
      object.SetActive(value.get<bool>());
    } else if (key == "position") {
      object.SetLocalPosition(VectorOf(value, Vec3(0)));
    } else if (key == "angle") {
      // One number turns about z: 90 here is the same as "angles": [0, 0, 90].
      object.SetLocalAngles({0, 0, value.get<float>()});
    } else if (key == "angles") {
      object.SetLocalAngles(VectorOf(value, Vec3(0)));
    } else if (key == "scale") {
      object.SetLocalScale(value.is_number() ? Vec3(value.get<float>()) : VectorOf(value, Vec3(1)));
    } else if (key == "components") {
      for (const auto& [name, fields] : value.items()) {
        if (!fields.is_null()) ReadComponent(object, name, fields);
      }
    } else if (key == "children") {
      for (const auto& [name, child] : value.items()) {
        if (child.is_null()) continue;
        reader_.Enter(name);
        // ReadComponent copies this path of child names, so it must be popped after a fault as
        // well.
        places_.push_back(name);
        try {
          // The child is made before Build runs. If its "from" cannot be completed, it stays in
          // the tree as an empty object.
          Build(Templates::AddChild(object, WithoutMark(name)), child);
        } catch (const std::exception& fault) {
          reader_.Error(fault.what());
        }
        places_.pop_back();
        reader_.Leave();
      }
    } else if (key != "comment") {
      reader_.Error("a template has no such member");
    }
  }

  void ReadComponent(SceneObject& object, const std::string& name, const Json& fields) {
    Json own = fields;
    std::string className = WithoutMark(name);
    // With "class" the key is free to be any name: "Left": {"class": "BoxCollider"} makes a
    // BoxCollider.
    if (auto other = own.find("class"); other != own.end()) {
      className = other->get<std::string>();
      own.erase("class");
    }
    const ComponentClass* componentClass = ComponentClass::Find(className);
    if (!componentClass) {
      reader_.Error("unknown component " + className);
      return;
    }
    Component& component = object.AddComponent(*componentClass);
    if (auto enabled = own.find("enabled"); enabled != own.end()) {
      component.SetEnabled(enabled->get<bool>());
      own.erase("enabled");
    }
    // For "BoxCollider#2" in the child "Barrel" this is {"Barrel", "BoxCollider#2"}.
    auto place = places_;
    place.push_back(name);
    fields_.push_back({&component, std::move(own), std::move(place)});
  }

  struct PendingFields {
    Component* component;
    Json json;
    std::vector<std::string> place;
  };
  TemplateReader reader_;
  std::vector<std::string> places_;
  std::vector<PendingFields> fields_;
};

// Takes the parent's layer as it is at this moment; a later change of the parent's layer in Build
// would not reach the child.
SceneObject& Templates::AddChild(SceneObject& parent, const std::string& name) {
  auto* child = new SceneObject(name, true);
  child->parent_ = &parent;
  child->layer_ = parent.layer_;
  parent.children_.push_back(child);
  return *child;
}

Ref<SceneObject> Templates::Load(const std::string& path) {
  if (auto found = loaded.find(path); found != loaded.end()) return found->second;
  const std::string text = FileText(path);
  if (text.empty()) return nullptr;
  return Read(path, text);
}

bool Templates::Exists(const std::string& path) {
  const auto found = loaded.find(path);
  return found == loaded.end() ? !FileText(path).empty() : static_cast<bool>(found->second);
}

Ref<SceneObject> Templates::Read(const std::string& path, const std::string& text) {
  const Doing doing("Templates", path.c_str());
  TemplateBuilder builder(path);
  // "Prefabs/Weapons/Pistol" is called "Pistol". Without a slash npos + 1 is 0, which keeps the
  // whole path.
  auto* root = new SceneObject(path.substr(path.rfind('/') + 1), true);
  // Known before it is complete: templates may refer to each other.
  loaded[path] = root;
  try {
    builder.Build(*root, Parse(text));
    builder.Finish(*root);
  } catch (const std::exception& fault) {
    // Only what no inner catch has taken arrives here, such as text that is not JSON or a bad
    // "from" at the root. The whole tree is then given up.
    builder.Error(fault.what());
    loaded[path] = nullptr;
    DeleteTree(*root);
  }
  return loaded[path];
}

void Templates::DeleteTree(SceneObject& object) {
  for (SceneObject* child : object.children_) DeleteTree(*child);
  delete &object;
}

void Templates::Clear() {
  // The map is emptied before the first tree goes, so no look-up finds one that is half deleted.
  for (auto& [path, root] : std::exchange(loaded, {})) {
    if (root) DeleteTree(*root);
  }
}

namespace {
struct CopiedComponent {
  Component* original;
  Component* copy;
};
}  // namespace

SceneObject& Templates::CopyTree(SceneObject& original, SceneObject* parent, bool asTemplate) {
  CopyMap map;
  std::vector<CopiedComponent> components;
  auto copyObject = [&](auto& self, SceneObject& from, SceneObject* below, std::string name) -> SceneObject& {
    auto* to = new SceneObject(std::move(name), asTemplate);
    map.Add(from, *to);
    to->tag = from.tag;
    to->layer_ = from.layer_;
    to->switchedOn_ = from.switchedOn_;
    to->localPosition_ = from.localPosition_;
    to->localRotation_ = from.localRotation_;
    to->localScale_ = from.localScale_;
    to->parent_ = below;
    if (below) below->children_.push_back(to);
    for (Component* component : from.components_) {
      // What is already ordered to go is not copied; the same holds for children below.
      if (component->destroyOrdered_) continue;
      Component* copy = component->class_->Make(*to);
      copy->enabled_ = component->enabled_;
      to->components_.push_back(copy);
      map.Add(*component, *copy);
      components.push_back({component, copy});
    }
    for (SceneObject* child : from.children_) {
      if (!child->destroyOrdered_) self(self, *child, to, child->name_);
    }
    return *to;
  };
  SceneObject& copy = copyObject(copyObject, original, parent, original.name_ + "(Clone)");
  // The map is complete by now, so it also knows objects that come later in the tree than the
  // component being filled.
  for (const auto& [from, to] : components) {
    FieldList values, own;
    from->ListFields(values);
    to->ListFields(own);
    own.CopyFrom(values, map);
  }
  return copy;
}
