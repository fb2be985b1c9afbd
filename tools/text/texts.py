"""The texts of this folder, as `build` and `tools/tables/check` read them."""
import json
import pathlib
import re

HERE = pathlib.Path(__file__).resolve().parent
LANGUAGES = (
    "English", "ChineseTrad", "ChineseSimp", "Japanese", "Korean", "Danish", "Dutch", "French", "German", "Italian",
    "Norwegian", "Russian", "Spanish", "Swedish", "Turkish",
)


def read_texts():
    """All texts by key, and the file each key stands in."""
    texts, homes = {}, {}
    for path in sorted(HERE.glob("*.json")):
        for key, text in json.loads(path.read_text("utf-8")).items():
            if key in texts:
                raise SystemExit(f"{key} stands in {homes[key]} and in {path.name}")
            texts[key], homes[key] = text, path.name
            if key.endswith("_WEAPON"):  # some texts ask for a weapon by its bare name
                weapon = key.removesuffix("_WEAPON")
                texts[weapon], homes[weapon] = key, path.name
    for key, text in texts.items():
        if isinstance(text, str):
            if not isinstance(texts.get(text), dict):
                raise SystemExit(f"{homes[key]}: {key} borrows from {text}, which has no text of its own")
        elif unknown := set(text) - {"All", *LANGUAGES}:
            raise SystemExit(f"{homes[key]}: {key} has unknown languages: {', '.join(sorted(unknown))}")
        elif not {"All", "English"} & set(text):
            raise SystemExit(f"{homes[key]}: {key} has no English text")
    return texts, homes


def in_language(texts, key, language):
    text = texts[key]
    if isinstance(text, str):
        text = texts[text]
    found = text.get(language) or text.get("All") or text["English"]
    if language == "French":  # no line begins with its marks
        found = re.sub(r" (?=[!?:;»])|(?<=«) ", "\N{NO-BREAK SPACE}", found)
    return found


def table(texts):
    """The text of the game's table, a line a key."""
    rows = []
    for key in texts:
        row = {"STRING_ID": key}
        row.update((language, in_language(texts, key, language)) for language in LANGUAGES)
        rows.append(json.dumps(row, ensure_ascii=False))
    return "[\n" + ",\n".join(rows) + "\n]\n"
