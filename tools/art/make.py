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


MAKERS = {"Weapons": weapons, "WeaponIcons": weapon_icons, "Effects": effects, "HUD": hud,
          "WeaponParts": weapon_parts, "Stages": stages}

if __name__ == "__main__":
    for wanted in sys.argv[1:] or MAKERS:
        MAKERS[wanted]()
