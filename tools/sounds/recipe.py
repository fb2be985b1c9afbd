"""Reads the recipe files. A sound stands at the start of a line, its layers stand indented below it."""
import dataclasses
import pathlib
import re
import zlib

import numpy as np

import synth

HERE = pathlib.Path(__file__).resolve().parent / "recipes"
PITCHES = ("hz", "low", "high", "band")


@dataclasses.dataclass
class Recipe:
    folder: str
    name: str
    options: dict
    layers: list  # (source, its seconds, or "loop", or the name of a sound to play, options)
    book: dict    # the recipes of the same folder by name

    def number(self, name, default=0):
        return self.options[name][0][1] if name in self.options else default

    def render(self):
        """The finished sound, ready to be written."""
        loop = "loop" in self.options
        wave = self.mixed(np.random.default_rng(zlib.crc32(self.name.encode())))
        wave = synth.finished(wave, self.number("loud") - 14, loop)
        return synth.at_speed(wave, self.number("speed", 1))

    def mixed(self, chance):
        loop = "loop" in self.options
        length = self.options["loop"][0][1] if loop else 0
        wave = np.zeros(int(length * synth.RATE))
        for source, seconds, options in self.layers:
            notes = [value for _, value in options.get("notes", [(0, 0)])]
            times, every = int(number(options, "times", len(notes))), number(options, "every", .1)
            drift = number(options, "drift", 0)
            for turn in range(times):
                tuned = 2 ** ((notes[turn % len(notes)] + chance.uniform(-1, 1) * (drift + self.number("vary"))) / 12)
                start = number(options, "at", 0) + turn * every * (1 + chance.uniform(-.04, .04) * drift)
                if source == "play":
                    piece = self.book[seconds].mixed(chance)
                    piece = synth.at_speed(piece / np.abs(piece).max(), number(options, "speed", 1) * tuned)
                    piece = piece * synth.glide(options.get("vol", [(0, 1)]), len(piece))
                else:
                    endless = seconds == "loop"
                    piece = synth.Layer(source, length if endless else seconds / tuned ** .5,
                                        scaled(options, PITCHES, tuned), endless, chance).render()
                if drift:
                    piece = piece * chance.uniform(.7, 1)
                wave = mixed_in(wave, piece, int(start * synth.RATE), loop)
        if "room" in self.options:
            wave = synth.in_room(wave, self.number("room"), self.number("tail", .5), loop, chance)
        for _ in range(int(self.number("echoes"))):
            wave = mixed_in(wave, .4 * wave, int(self.number("gap", .15) * synth.RATE), loop)
        return wave


def mixed_in(wave, piece, start, loop):
    if loop:
        wave = wave.copy()
        np.add.at(wave, (start + np.arange(len(piece))) % len(wave), piece)
        return wave
    result = np.zeros(max(len(wave), start + len(piece)))
    result[:len(wave)] = wave
    result[start:start + len(piece)] += piece
    return result


def number(options, name, default):
    return options[name][0][1] if name in options else default


def scaled(options, names, factor):
    return {name: [(at, value * factor) for at, value in points] if name in names else points
            for name, points in options.items()}


def read_options(words):
    """`vol=0>1@.2>0` is silent at first, full after a fifth of the time and silent at the end."""
    options = {}
    for word in words:
        name, _, text = word.partition("=")
        if name == "say":
            options[name] = text
            continue
        points = [point.partition("@") for point in (text or "1").split(">")]
        last = max(len(points) - 1, 1)
        options[name] = [(float(at) if at else index / last, float(value))
                         for index, (value, _, at) in enumerate(points)]
    return options


def names_of(text):
    """`Pistol1..3` stands for three sounds that differ a little."""
    if not (span := re.fullmatch(r"(.*?)(\d+)\.\.(\d+)", text)):
        return [text]
    return [f"{span[1]}{number}" for number in range(int(span[2]), int(span[3]) + 1)]


def read_folder(folder):
    book = {}
    for path in sorted((HERE / folder).glob("*.txt")):
        for_all, layers = {}, None
        for line_number, line in enumerate(path.read_text("utf-8").splitlines(), 1):
            words = line.partition("#")[0].split()
            if not words:
                continue
            try:
                if line[0].isspace():
                    length = words[1] if words[0] == "play" or words[1] == "loop" else float(words[1])
                    layers.append((words[0], length, read_options(words[2:])))
                elif words[0] == "all":
                    for_all = read_options(words[1:])
                elif words[0] == "like":
                    changes = read_options(words[2:])
                    for recipe in read_folder(str(pathlib.PurePath(folder).parent / words[1])).values():
                        changed = [(source, length, changed_voice(options, changes))
                                   for source, length, options in recipe.layers]
                        book[recipe.name] = Recipe(folder, recipe.name, recipe.options, changed, book)
                else:
                    layers = []
                    names = names_of(words[0])
                    options = {**({"vary": [(0, 1.)]} if len(names) > 1 else {}), **for_all, **read_options(words[1:])}
                    for name in names:
                        if name in book and book[name].layers and "like" not in path.read_text("utf-8"):
                            raise ValueError(f"{name} stands here twice")
                        book[name] = Recipe(folder, name, options, layers, book)
            except (ValueError, IndexError, AttributeError) as fault:
                raise SystemExit(f"{path.relative_to(HERE)}, line {line_number}: {fault}") from fault
    return book


def changed_voice(options, changes):
    options = scaled(options, ("hz",), number(changes, "hz", 1))
    if "say" in options:
        options["size"] = [(0, number(options, "size", 1) * number(changes, "size", 1))]
    return options


def read_all():
    folders = sorted({str(path.parent.relative_to(HERE)) for path in HERE.rglob("*.txt")})
    return [recipe for folder in folders for recipe in read_folder(folder).values()]
