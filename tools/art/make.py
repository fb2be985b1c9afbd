#!/usr/bin/env python3
"""Writes the drawn collections into resources/Collections.

    make.py            writes everything
    make.py Weapons    writes the named collections only
"""
import importlib
import pathlib
import pkgutil
import sys

HERE = pathlib.Path(__file__).resolve().parent
COLLECTIONS = HERE.parent.parent / "resources" / "Collections"
sys.path.insert(0, str(HERE))

import gallery  # noqa: E402
from picture import *  # noqa: E402


def load(package):
    for found in pkgutil.iter_modules([str(HERE / package)]):
        importlib.import_module(package + "." + found.name)


def write(collection, name, text):
    path = COLLECTIONS / collection / (name + ".svg")
    path.parent.mkdir(parents=True, exist_ok=True)
    if not path.exists() or path.read_text() != text:
        path.write_text(text)


def weapons():
    load("weapons")
    for name, drawing in gallery.weapons.items():
        write("Weapons", name, drawing.svg())


def weapon_icons():
    load("weapons")
    for name, drawing in gallery.weapons.items():
        write("WeaponIcons", "weaponIcon" + name, drawing.icon(128))


def effects():
    load("effects")
    for name, drawing in gallery.effects.items():
        write("Effects", name, drawing.svg())


def hud():
    load("weapons")
    load("hud")
    for name, drawing in gallery.hud.items():
        write("HUD", name, drawing.svg())


def weapon_parts():
    load("parts")
    for name, drawing in gallery.parts.items():
        write("WeaponParts", name, drawing.svg())


def stages():
    load("stages")
    for name, drawing in gallery.stages.items():
        write("Stages", name, drawing.svg())


def stage_icons():
    """Each stage in small, and a button for each map with its keepsake."""
    load("stages")
    load("parts")
    for number in range(1, 31):
        picture = gallery.stages["Stage%dBackground" % number].picture()
        picture.haze = (picture.haze[0], picture.haze[1] * 0.5)
        k = 240 / 1707
        picture.shapes.append(Shape(polyline([(107, 0), (1813, 0), (1813, 960), (107, 960), (107, 0)]), INK, 8 / k, solid=False))
        write("StageIcons", "StageIconStage%d" % number, picture.small(240, 135, 106.5, k))
    for number in range(1, 11):
        write("StageIcons", "MapSelectorButtonMap%d" % number, map_button(number).svg())


MAP_COLOURS = (SKY, LIME, PURPLE, "#bfe6f5", TEAL, PINK, GREEN, ORANGE, "#c9b6f0", YELLOW)


def map_button(number):
    p = Picture()
    colour = MAP_COLOURS[number - 1]
    p.rect(shade(colour, 0.4), 0, 10, 180, 140, 24, lit="none")
    p.rect(colour, 0, 0, 180, 140, 24, lamp=0.07, dim=1)
    keepsake = gallery.parts["weaponPartMap%d" % number]
    x0, y0, x1, y1 = keepsake.picture().size()
    with p.at(90 - (x0 + x1) / 2, 70 - (y0 + y1) / 2):
        keepsake.draw(p)
    return p


MAKERS = {"Weapons": weapons, "WeaponIcons": weapon_icons, "Effects": effects, "HUD": hud,
          "WeaponParts": weapon_parts, "Stages": stages, "StageIcons": stage_icons}

if __name__ == "__main__":
    for wanted in sys.argv[1:] or MAKERS:
        MAKERS[wanted]()
