#!/usr/bin/env python3
"""Shows a boss as the game would: look.py OUT.png LOOK[:RANGE[+FRAME]]...

LOOK is a boss of the table, or items by category: "Hat=CrownDoz,Skin=Pale". Without a RANGE he stands. Ranges of the
movie of the maps, "TownWalk", do as well.
"""
import json
import math
import pathlib
import re
import subprocess
import sys

sys.path.insert(0, str(pathlib.Path(__file__).resolve().parents[1]))
from boss.frames import FRAMES, key, prefix  # noqa: E402

RESOURCES = pathlib.Path(__file__).resolve().parents[3] / "resources"
COLUMNS = {"SkinID": "Skin", "ClothingID": "Clothes", "ShoeID": "Shoe", "BeardID": "Beard", "EyeID": "Eye", "HairID": "Hair",
           "NoseID": "Nose", "FaceBlemishID": "FaceBlemish", "HatID": "Hat", "GlassesID": "Glasses", "MouthID": "Mouth"}
TINTS = {"Dark": (193, 135, 103), "Yellow": (255, 227, 182), "Frankenstein": (168, 200, 67), "Tan": (187, 142, 108),
         "Robot": (177, 177, 177), "Pale": (223, 223, 223), "Purple": (159, 79, 157)}
EASE = lambda name, t: (1 - math.cos(math.pi * t)) / 2 if "Sinus" in name or "InOut" in name else t


def wardrobe(look):
    if "=" in look or look == "None":
        items = dict(part.split("=") for part in look.split(",") if "=" in part)
        return {folder: items.get(folder, "DozOffice" if folder in ("Clothes", "Shoe", "Eye", "Mouth", "Hair", "Beard") else
                                  "White" if folder == "Skin" else "None") for folder in FRAMES}
    for row in json.loads((RESOURCES / "Documents/BossInfo.json").read_text()):
        if row["BossID"] == look:
            return {folder: row[column] for column, folder in COLUMNS.items()}
    raise SystemExit("there is no boss " + look)


def picture(folder, item, part):
    for name, kind in ((item, part), (item, part.replace("Right", "Left")), ("None", part), ("None", part.replace("Right", "Left"))):
        path = RESOURCES / "Boss/BossSprites" / folder / name / ("%s_%s_%s.svg" % (prefix(folder), name, kind))
        if path.exists():
            return path.read_text()
    return None


def at(track, frame, usual):
    if not isinstance(track, dict):
        return usual if track is None else track
    keys = [(int(k.split()[0]), (k.split() + [""])[1], v) for k, v in track.items()]
    before = [k for k in keys if k[0] <= frame] or keys[:1]
    after = [k for k in keys if k[0] > frame]
    a = before[-1]
    if not after or isinstance(a[2], str):
        return a[2]
    b = after[0]
    t = EASE(b[1], (frame - a[0]) / (b[0] - a[0]))
    mix = lambda x, y: x + (y - x) * t
    return [mix(x, y) for x, y in zip(a[2], b[2])] if isinstance(a[2], list) else mix(a[2], b[2])


def draw(movie, frame, items, number):
    """The layers as groups of one SVG, in movie pixels, y downwards."""
    parts = {key(folder, part): (folder, part) for folder, of in FRAMES.items() for part in of}
    out, layers = [], movie["layers"]

    def group(name, inside):
        layer = layers[name]
        x, y = at(layer.get("at"), frame, [0, 0])
        s = at(layer.get("scale"), frame, [1, 1])
        turn = at(layer.get("turn"), frame, 0)
        inside = '<g transform="translate(%g %g) rotate(%g) scale(%g %g)">%s</g>' % (x, -y, -turn, s[0], s[1], inside)
        return group(layer["in"], inside) if "in" in layer else inside
    for name, layer in layers.items():
        shown = at(layer.get("part"), frame, "")
        if not shown:
            continue
        folder, part = parts[shown]
        text = picture(folder, items[folder], part)
        if not text:
            continue
        width, height = (int(n) for n in re.search(r'width="(\d+)" height="(\d+)"', text).groups())
        px, py = layer.get("pivot", [0.5, 0.5])
        tint = at(layer.get("color"), frame, "FFFFFF")
        tint = tuple(int(tint[i:i + 2], 16) for i in (0, 2, 4))
        if folder == "Nose":
            tint = TINTS.get(items["Skin"], (253, 209, 193))
        if tint != (255, 255, 255):
            text = re.sub("#([0-9a-f]{6})", lambda c: "#" + "".join(
                "%02x" % (int(c[1][i:i + 2], 16) * tint[i // 2] // 255) for i in (0, 2, 4)), text)
        number[0] += 1
        text = re.sub(r'(id="|url\(#)', r"\g<1>p%d" % number[0], text)
        inner = text[text.index(">") + 1:text.rindex("</svg>")]
        out.append(group(name, '<g transform="scale(2) translate(%g %g)">%s</g>' % (-width * px, -height * (1 - py), inner)))
    return "".join(out)


def main(out, looks):
    folder = RESOURCES / "LWFSprites/Boss"
    ranges = {}
    for movie, flags in (("Town", "TownAnimationFlags"), ("Boss", "AnimationFlags")):
        shown_in = json.loads((folder / (movie + ".movie.json")).read_text())
        for line in (folder / (flags + ".txt")).read_text().splitlines():
            name, first, count = line.split(",")
            ranges[name] = int(first), int(count), shown_in
    columns = min(len(looks), max(4, math.ceil(math.sqrt(len(looks) * 1.6))))
    cell, number, cells = (760, 1060), [0], []
    for i, wanted in enumerate(looks):
        look, _, frame = wanted.partition(":")
        items = wardrobe(look)
        x, y = i % columns * cell[0] + cell[0] / 2, i // columns * cell[1] + cell[1] / 2 + 40
        name, _, offset = (frame or "Stand").partition("+")
        if name not in ranges:
            raise SystemExit("there is no range " + name)
        first, count, movie = ranges[name]
        shown = first + (int(offset) if offset else count // 3 if frame else 0)
        inside = ""
        if name != "Stand" and not name.startswith("Town"):  # a face alone has no head
            inside = draw(movie, ranges["Head"][0], items, number)
        cells.append('<g transform="translate(%g %g)">%s%s</g>' % (x, y, inside, draw(movie, shown, items, number)))
        cells.append('<text x="%g" y="%g" font-size="52" text-anchor="middle" font-family="sans-serif">%s</text>'
                     % (x, y + cell[1] / 2 - 50, wanted))
    width, height = columns * cell[0], math.ceil(len(looks) / columns) * cell[1]
    svg = ('<svg xmlns="http://www.w3.org/2000/svg" width="%d" height="%d" viewBox="0 0 %d %d"><rect width="100%%" height="100%%" fill="#cfe3ea"/>%s</svg>'
           % (min(width, 1800), height * min(width, 1800) // width, width, height, "".join(cells)))
    subprocess.run(["rsvg-convert", "--unlimited", "-o", out], input=svg.encode(), check=True)


if __name__ == "__main__":
    if len(sys.argv) < 3:
        raise SystemExit(__doc__)
    main(sys.argv[1], sys.argv[2:])
