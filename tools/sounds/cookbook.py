"""Reads the recipe files. A sound stands at the start of a line, its layers stand indented below it."""
import pathlib
import re

import synth
from recipe import Recipe
from words import PITCHES, Words

HERE = pathlib.Path(__file__).resolve().parent / "recipes"
SOUND_WORDS = {"loud", "room", "tail", "loop", "length", "speed", "vary"}
LAYER_WORDS = {
    *PITCHES, *synth.BODIES, "at", "vol", "snap", "hold", "in", "out", "width", "vibrato", "wide", "shake", "deep",
    "flutter", "rough", "drive", "times", "every", "drift", "notes", "ratio", "bend", "say", "size", "rasp", "breath",
    "speed",
}


def read_all():
    folders = sorted({str(path.parent.relative_to(HERE)) for path in HERE.rglob("*.txt")})
    return [recipe for folder in folders for recipe in read_folder(folder).values()]


def read_folder(folder):
    borrowed, own = {}, {}
    for path in sorted((HERE / folder).glob("*.txt")):
        for_all, layers = Words(), None
        for number, line in enumerate(path.read_text("utf-8").splitlines(), 1):
            first, *rest = line.partition("#")[0].split() or [None]
            try:
                if not first:
                    continue
                if line[0].isspace():
                    layers.append(read_layer(first, *rest))
                elif first == "all":
                    for_all = Words.read(rest, SOUND_WORDS)
                elif first == "like":
                    borrowed = in_another_voice(folder, rest[0], Words.read(rest[1:], {"hz", "size"}))
                else:
                    layers, names = [], names_of(first)
                    words = Words(vary=[(0, 1 if len(names) > 1 else 0)]) | for_all | Words.read(rest, SOUND_WORDS)
                    for name in names:
                        if name in own:
                            raise ValueError(f"{name} stands here twice")
                        own[name] = Recipe(folder, name, Words(words), layers, own)
            except (ValueError, TypeError, AttributeError) as fault:
                raise SystemExit(f"{path.relative_to(HERE)}, line {number}: {fault}") from fault
    return borrowed | own


def names_of(text):
    """`Pistol1..3` stands for three sounds that differ a little."""
    if not (span := re.fullmatch(r"(.*?)(\d+)\.\.(\d+)", text)):
        return [text]
    return [f"{span[1]}{number}" for number in range(int(span[2]), int(span[3]) + 1)]


def read_layer(source, length, *words):
    if source != "play" and not hasattr(synth.Layer, "make_" + source):
        raise ValueError(f"nothing sounds like {source}")
    if source != "play" and length != "loop":
        length = float(length)
    return source, length, Words.read(words, LAYER_WORDS)


def in_another_voice(folder, neighbour, changes):
    """The sounds of a neighbouring folder, sung by a throat of another pitch and size."""
    def sung(words):
        other = words.times(changes.number("hz", 1), ("hz",))
        other["size"] = [(0, words.number("size", 1) * changes.number("size", 1))]
        return other

    recipes = read_folder(str(pathlib.PurePath(folder).parent / neighbour))
    for recipe in recipes.values():
        recipe.folder = folder
        recipe.layers = [(source, length, sung(words)) for source, length, words in recipe.layers]
    return recipes
