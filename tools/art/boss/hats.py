"""Hats, masks and glasses."""
from boss.wardrobe import wear


def nothing(p):
    pass


wear("Hat", "None", Head=nothing)
wear("Glasses", "None", Head=nothing)
