"""Writes everything that is drawn for the boss."""
import pathlib

from boss import clothes, expressions, face, frames, glasses, hair, hats, icons, skin, town, wardrobe  # noqa: F401

RESOURCES = pathlib.Path(__file__).resolve().parents[3] / "resources"


def write_icons():
    for collection, name, text in icons.all_icons():
        path = RESOURCES / "Collections" / collection / (name + ".svg")
        path.parent.mkdir(parents=True, exist_ok=True)
        path.write_text(text)


def everything():
    wardrobe.write()
    write_icons()
    (RESOURCES / "Documents/BossCustomizationLayout.json").write_text(frames.layout())
    folder = RESOURCES / "LWFSprites/Boss"
    folder.mkdir(parents=True, exist_ok=True)
    for movie, name, flags in ((expressions.boss(), "Boss", "AnimationFlags"), (town.town(), "Town", "TownAnimationFlags")):
        (folder / (name + ".movie.json")).write_text(movie.text())
        (folder / (flags + ".txt")).write_text(movie.flags())
