"""Writes everything that is drawn for the boss."""
import pathlib

from boss import clothes, expressions, face, frames, glasses, hair, hats, heads, icons, rips, skin, town, wardrobe  # noqa: F401

RESOURCES = pathlib.Path(__file__).resolve().parents[3] / "resources"


def write(path, text):
    path = RESOURCES / (path + ".svg")
    path.parent.mkdir(parents=True, exist_ok=True)
    path.write_text(text)


def everything():
    wardrobe.write()
    for collection, name, text in icons.all_icons():
        write("Collections/%s/%s" % (collection, name), text)
    for path, text in rips.textures():
        write(path, text)
    (RESOURCES / "Documents/BossCustomizationLayout.json").write_text(frames.layout())
    folder = RESOURCES / "LWFSprites/Boss"
    folder.mkdir(parents=True, exist_ok=True)
    for movie, name, flags in ((expressions.boss(), "Boss", "AnimationFlags"), (town.town(), "Town", "TownAnimationFlags")):
        (folder / (name + ".movie.json")).write_text(movie.text())
        (folder / (flags + ".txt")).write_text(movie.flags())
    for collection, name, text in heads.all_heads():
        write("Collections/%s/%s" % (collection, name), text)
