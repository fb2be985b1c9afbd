"""Writes everything that is drawn for the boss."""
import pathlib

from boss import clothes, expressions, face, frames, hair, skin, wardrobe  # noqa: F401

RESOURCES = pathlib.Path(__file__).resolve().parents[3] / "resources"


def everything():
    wardrobe.write()
    (RESOURCES / "Documents/BossCustomizationLayout.json").write_text(frames.layout())
    movie = expressions.boss()
    folder = RESOURCES / "LWFSprites/Boss"
    folder.mkdir(parents=True, exist_ok=True)
    (folder / "Boss.movie.json").write_text(movie.text())
    (folder / "AnimationFlags.txt").write_text(movie.flags())
