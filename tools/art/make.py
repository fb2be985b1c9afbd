#!/usr/bin/env python3
"""Writes the drawn collections into resources/Collections.

    make.py            writes everything
    make.py Weapons    writes the named collections only
"""
import importlib
import pathlib
import pkgutil
import re
import sys

HERE = pathlib.Path(__file__).resolve().parent
COLLECTIONS = HERE.parent.parent / "resources" / "Collections"
sys.path.insert(0, str(HERE))

import gallery  # noqa: E402
from picture import *  # noqa: E402


def load(package):
    for found in pkgutil.iter_modules([str(HERE / package)]):
        importlib.import_module(package + "." + found.name)


def write(collection, name, text, root=COLLECTIONS):
    path = root / collection / (name + ".svg")
    path.parent.mkdir(parents=True, exist_ok=True)
    if not path.exists() or path.read_text() != text:
        path.write_text(text)


def weapons():
    load("weapons")
    for name, drawing in gallery.weapons.items():
        write("Weapons", name, drawing.svg())
        if skinned(drawing) or name in SKINNED_DETAILS:
            write("Weapons", name + "_gradient", drawing.skin_layer())
        for part in drawing.parts():
            write("Weapons", name + part, drawing.part(part))
            write("Weapons", name + part + "_gradient", drawing.part(part, grey=True))
    for name, drawing in gallery.details.items():
        write("Weapons", name, drawing.svg())
        if name in SKINNED_DETAILS:
            write("Weapons", name + "_gradient", drawing.skin_layer())


# Weapons of these files can wear a skin, painted through a layer named after the weapon.
SKINNED = ("pistols", "submachine_guns", "rifles", "heavy_guns", "shotguns", "odd_guns", "blades", "tools", "thrown", "explosives")
FIRST_PERSON = ["WaltherP38View", "WaltherP38Slide", "MagnumView", "MagnumCylinder", "DuelShotView", "AK74UView", "FPSView", "SniperRifleView",
                "FPSStationaryGunView", "FPSGrenadeLauncherView", "PaintballView", "SplatoonGunView"]
SKINNED_DETAILS = FIRST_PERSON + ["CrossbowArrow1", "CrossbowArrowBroken", "WaterBalloon1", "WaterBalloon2", "Tadpole1", "Tadpole2"] + \
    ["beeWeaponHive_%d" % n for n in range(1, 5)] + ["TomahawkAxe", "Kunai", "Boomarang2", "Boomarang3", "JavelinTube"] + \
    ["Sticker%d" % n for n in range(1, 9)] + ["SodaPop%d" % n for n in range(1, 7)] + \
    ["SodaPop", "ArrowStorm"]


def skinned(drawing):
    return drawing.draw.__module__.split(".")[-1] in SKINNED


def weapon_icons():
    load("weapons")
    write("WeaponIcons", "weaponIconDefault", gallery.weapons["StageWeapon"].icon(128))
    for name, drawing in gallery.weapons.items():
        write("WeaponIcons", "weaponIcon" + name, drawing.icon(128))


def effects():
    load("effects")
    for name, drawing in gallery.effects.items():
        write("Effects", name, drawing.svg())


def special_bosses():
    load("special_bosses")
    for name, drawing in gallery.special_bosses.items():
        write("SpecialBosses", name, drawing.svg())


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
    from stages.miniatures import miniature
    for number in range(1, 31):
        write("StageIcons", "StageIconStage%d" % number, miniature(number))
    for number in range(1, 11):
        write("StageIcons", "MapSelectorButtonMap%d" % number, map_button(number).svg())


def maps():
    for package in ("weapons", "maps", "finishers"):
        load(package)
    for name, drawing in gallery.maps.items():
        write("Maps", name, drawing.svg())


def weapon_skins():
    """Textures, not sprites: they are found by path beside the collections."""
    load("skins")
    for name, drawing in gallery.skins.items():
        write("WeaponCustomizations", name, drawing.svg(), COLLECTIONS.parent)


def boss():
    """The wardrobe, the sheet's layout and the boss's movies: they lie beside the collections, too."""
    from boss import make
    make.everything()


def opening():
    """The film of the first play lies beside the collections, too."""
    load("weapons")
    load("opening")
    from opening import film
    folder = "LWFSprites/IntroLWF"
    for name, drawing in gallery.opening.items():
        write(folder, name, drawing.svg(), COLLECTIONS.parent)
    movie = film.film()
    (COLLECTIONS.parent / folder / "Boss.movie.json").write_text(movie.text())
    (COLLECTIONS.parent / folder / "AnimationFlags.txt").write_text(movie.flags())


def figures():
    """The parts of the movies that play on stages and in panels."""
    for package in ("weapons", "stages", "hud", "maps", "finishers"):
        load(package)
    for name, drawing in gallery.figures.items():
        write("LWFSprites", name, drawing.svg(), COLLECTIONS.parent)


def finishers():
    """The films over beaten bosses, with the table of their cues."""
    for package in ("weapons", "effects", "special_bosses", "hud", "stages", "maps", "finishers"):
        load(package)
    from finishers import stagecraft
    stagecraft.write(COLLECTIONS.parent)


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


def contents():
    """Lists every picture with its size, a table a collection."""
    lines = ["# Collections", "", "Written by `tools/art/make.py`. Sizes in pixels; 96 px are 1 world unit.", ""]
    for folder in sorted([*COLLECTIONS.iterdir(), COLLECTIONS.parent / "WeaponCustomizations"], key=lambda f: f.name):
        pictures = sorted(folder.glob("*.svg")) if folder.is_dir() else []
        if not pictures:
            continue
        lines += ["## %s (%d)" % (folder.name, len(pictures)), ""]
        lines += ["- `%s` %s x %s" % (path.stem, *re.search('width="([0-9.]+)" height="([0-9.]+)"', path.read_text()).groups())
                  for path in pictures]
        lines.append("")
    (COLLECTIONS / "CONTENTS.md").write_text("\n".join(lines))


MAKERS = {"Weapons": weapons, "WeaponIcons": weapon_icons, "Effects": effects, "SpecialBosses": special_bosses, "HUD": hud,
          "WeaponParts": weapon_parts, "Stages": stages, "StageIcons": stage_icons,
          "WeaponCustomizations": weapon_skins, "Boss": boss, "Opening": opening, "Figures": figures, "Maps": maps, "Finishers": finishers}

if __name__ == "__main__":
    for wanted in sys.argv[1:] or MAKERS:
        MAKERS[wanted]()
    contents()
