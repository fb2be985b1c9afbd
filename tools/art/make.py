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


MAKERS = {"Weapons": weapons, "WeaponIcons": weapon_icons}

if __name__ == "__main__":
    for wanted in sys.argv[1:] or MAKERS:
        MAKERS[wanted]()
