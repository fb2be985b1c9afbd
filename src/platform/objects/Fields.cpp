/*
 * Fills fields of live components from JSON and carries their values over to copies. A FieldList
 * pairs each name with an address and the read and copy functions of its type. References take two
 * passes: ReadObject queues them during reading, and ResolveReferences looks the paths up later,
 * when the objects they name exist. The queued callbacks write straight to the fields, so these
 * must stay alive at the same address until then.
 */
#include "platform/objects/Fields.h"

#include <algorithm>

#include "platform/log/Log.h"
#include "platform/maths/Rotation.h"
#include "platform/objects/SceneObject.h"
#include "platform/objects/Templates.h"

std::string_view FieldList::NextName(std::string_view names, size_t& at) {
  // For "length, holes" the first call gives "length" and leaves at on the comma, 6; the next
  // skips to 8 and gives "holes". Asking for more names than there are makes substr throw.
  const size_t first = names.find_first_not_of(" ,\t\n", at);
  size_t end = names.find_first_of(" ,\t\n", first);
  if (end == std::string_view::npos) end = names.size();
  at = end;
  return names.substr(first, end - first);
}

void FieldList::Read(const Json& json, TemplateReader& reader) const {
  if (!json.is_object()) throw std::invalid_argument("fields by name are needed");
  for (const auto& [name, value] : json.items()) {
    if (value.is_null()) continue;  // taken away
    reader.Enter(name);
    // The most derived class comes last and has the word.
    auto field =
        std::find_if(fields_.rbegin(), fields_.rend(), [&](const Field& f) { return f.name == name; });
    if (field == fields_.rend()) {
      reader.Error("there is no such field");
    } else {
      try {
        // A fault is caught for each field, so the remaining fields are still read and Leave
        // always matches its Enter.
        field->type->read(field->value, value, reader);
      } catch (const std::exception& fault) {
        reader.Error(fault.what());
      }
    }
    reader.Leave();
  }
}

void FieldList::CopyFrom(const FieldList& original, const CopyMap& map) const {
  // Fields are paired by position, not by name, so both lists must come from the same class.
  for (size_t i = 0; i < fields_.size(); ++i) {
    fields_[i].type->copy(fields_[i].value, original.fields_[i].value, map);
  }
}

std::string TemplateReader::Place() const {
  std::string place = file_;
  for (const std::string& part : parts_) place += " > " + part;
  return place;
}

void TemplateReader::Error(const std::string& text) {
  Log::Write(LogKind::Error, Place() + ": " + text);
}

void TemplateReader::ReadObject(const Json& json, std::function<void(Ref<SceneObject>)> found) {
  if (json.is_null()) {
    found(nullptr);
    return;
  }
  // Place and owner are stored now because both will have moved on by the time the path is looked
  // up.
  references_.push_back({Place(), json.get<std::string>(), owner, std::move(found)});
}

void TemplateReader::ResolveReferences() {
  // The queue is emptied first, so a reference added during the loop waits for the next call.
  for (const Reference& reference : std::exchange(references_, {})) {
    const std::string& path = reference.path;
    Ref<SceneObject> object;
    if (path.empty()) {
      // stays none
    } else if (path[0] == '/' || path[0] == '.') {
      SceneObject* from = path[0] == '/' ? root : reference.from;
      std::string rest = path[0] == '/' ? path.substr(1) : path;
      // Eats leading dot parts: "../Other" steps to the parent and leaves "Other" for Child, while
      // "./Tip" stays and leaves "Tip". Stepping above the top object ends the loop with none.
      while (from && rest.starts_with('.')) {
        const size_t slash = rest.find('/');
        if (rest.substr(0, slash) == "..") from = from->Parent().Get();
        rest = slash == std::string::npos ? "" : rest.substr(slash + 1);
      }
      object = !from || rest.empty() ? Ref<SceneObject>(from) : from->Child(rest);
    } else {
      object = Templates::Load(path);
    }
    if (!object && !path.empty()) {
      Log::Write(LogKind::Error, reference.place + ": there is no " + path);
      continue;
    }
    try {
      // The callback throws when the object lacks the wanted component; the field then keeps its
      // value and the loop goes on.
      reference.found(object);
    } catch (const std::exception& fault) {
      Log::Write(LogKind::Error, reference.place + ": " + path + ": " + fault.what());
    }
  }
}

Component* FindComponent(Ref<SceneObject> object, bool (*matches)(Component&)) {
  if (!object) return nullptr;
  for (Component* component : object->Components()) {
    if (matches(*component)) return component;
  }
  return nullptr;
}

void FieldIO<Ref<SceneObject>>::Copy(Ref<SceneObject>& to, const Ref<SceneObject>& from, const CopyMap& map) {
  to = static_cast<SceneObject*>(map.Find(from.Key()));
}

void FieldIO<Color>::Read(Color& value, const Json& json, TemplateReader&) {
  if (json.is_string()) {
    const auto color = Color::FromText(json.get<std::string>());
    if (!color) throw std::invalid_argument("a colour is RRGGBB or RRGGBBAA");
    value = *color;
    return;
  }
  value = Color(json.at(0), json.at(1), json.at(2), json.size() > 3 ? json.at(3).get<float>() : 1.0f);
}

void FieldIO<Quat>::Read(Quat& value, const Json& json, TemplateReader&) {
  value = json.is_number() ? FromEuler({0, 0, json.get<float>()})
                           : FromEuler({json.at(0), json.at(1), json.at(2)});
}
