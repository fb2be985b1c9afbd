"""Clothes and shoes."""
from boss.wardrobe import wear
from picture import *

TRUNK = [(-22, -58, 6), (22, -58, 6), (44, -44, 14), (52, 8, 20), (47, 54, 12), (-47, 54, 12), (-52, 8, 20), (-44, -44, 14)]


def nothing(p):
    pass


def sleeve(colour, cuff=None, cuff_width=9):
    def draw(p):
        p.poly(colour, [(-8, -17), (30, -16, 10), (34, 0, 10), (30, 16, 10), (-8, 17)], 4, lamp=0, dim=0.62)
        if cuff:
            p.rect(cuff, -14, -16, cuff_width, 32, 3, lamp=0, dim=0.7)
    return draw


def trousers(colour, cuff=None):
    def draw(p):
        p.poly(colour, [(-19, -34), (19, -34), (17, 10), (-17, 10)], 5, lamp=0, dim=0.72)
        p.line(shade(colour, 0.4), [(0, -26), (0, 2)], 2.4)
        if cuff:
            p.rect(cuff, -20, 3, 40, 9, 3, lamp=0, dim=1)
    return draw


def shoe(colour, sole="#4a4257"):
    def draw(p):
        p.blob(colour, [(14, -6), (18, 14), (14, 26), (-16, 26), (-33, 22), (-31, 8), (-14, 2), (-4, -6)], lamp=0, dim=0.6)
        p.rect(sole, -33, 22, 52, 8, 3, lit="none")
        p.dot(light(colour, 0.6), -20, 10, 5, 2.6)
    return draw


def suit(jacket, shirt=WHITE, tie=RED, button=GOLD):
    def draw(p):
        p.poly(jacket, TRUNK, 8, lamp=0, dim=0.74)
        p.poly(shirt, [(-20, -58), (20, -58), (0, 8)], 2, lit="none")
        p.flat(shade(shirt, 0.2), [(-15, -54), (15, -54), (6, -42), (-6, -42)], 2)
        p.poly(tie, [(-6, -50), (6, -50), (4, -40), (10, -8), (0, 4), (-10, -8), (-4, -40)], 1, lamp=0, dim=0.6)
        for side in (-1, 1):
            p.poly(light(jacket, 0.14), [(side * 16, -59), (side * 27, -55), (side * 31, -30), (side * 22, -27), (side * 2, 12)], 2, lit="none")
        p.line(INK, [(0, 12), (0, 52)], 2.6)
        p.dot(INK, 7, 24, 4)
        p.dot(button, 7, 24, 2.6)
        p.flat(WHITE, [(24, -18), (38, -18), (35, -26), (30, -22), (26, -27)], 1)
        p.line(shade(jacket, 0.5), [(23, -17), (39, -17)], 3)
    return draw


wear("Clothes", "None", ShirtFront01=nothing, SleeveLeft01=nothing, PantsLeft01=trousers("#f2f2f7"), Back=nothing)
wear("Clothes", "DozOffice", ShirtFront01=suit("#5a63b8"), SleeveLeft01=sleeve("#5a63b8", WHITE, 7), PantsLeft01=trousers("#454d92"))
wear("Shoe", "None DozOffice", Shoe=shoe("#5c4038"))
