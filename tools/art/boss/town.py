"""The boss on the maps: he stands about, walks, sits, jumps, and floats where there is no ground."""
from boss.expressions import pose, put, blink
from boss.rig import EXTRAS, JOINTS, LAYERS, Movie

CALM = pose(lid=True, skew=3)
LOOK = pose(brow=(8, -6), pupil=(0, 0, 1.15))
GLAD = pose(eye="Happy", mouth="Smile", brow=(6, -6))
ODD = pose(brow=(10, -10), mouth="Wavy", pupil=(0, 5, 0.9))

# How far a joint is from its rest: right, up, turn. The body carries everything else.
STAND = {"ArmLeft": (0, 0, 40), "ArmRight": (0, 0, -40)}
BREATH = {**STAND, "Head": (0, -3, 0), "ArmLeft": (-1, -2, 42), "ArmRight": (1, -2, -42)}
SIT = {"Body": (0, -44, 0), "LegLeft": (-27, 12, -76), "LegRight": (27, 12, 76), "ArmLeft": (0, -4, 62), "ArmRight": (0, -4, -62)}
SIT_LOW = {**SIT, "Head": (0, -3, 0)}
CROUCH = {"Body": (0, -20, 0), "Head": (0, -8, 0), "LegLeft": (-3, 18, 0), "LegRight": (3, 18, 0), "ArmLeft": (0, 0, 66), "ArmRight": (0, 0, -66)}
IN_THE_AIR = {"Body": (0, 62, 0), "Head": (0, 6, 0), "LegLeft": (-4, 8, -16), "LegRight": (4, 8, 16), "ArmLeft": (0, 8, -30), "ArmRight": (0, 8, 30)}


def at(movie, posture, frame, easing="SinusoidalInOut"):
    for joint, (_, (x, y)) in JOINTS.items():
        if joint in ("Body", "Head", "ArmLeft", "ArmRight", "LegLeft", "LegRight"):
            right, up, turn = posture.get(joint, (0, 0, 0))
            movie.set(joint, "at", (x + right, y + up), frame, easing if frame else "")
            movie.set(joint, "turn", turn, frame, easing if frame else "")


def clip(movie, name, face, postures, blinks=()):
    """postures by frame, the last one on the clip's last frame."""
    movie.range(name, max(postures) + 1, standing=True)
    movie.show(layer for layer in LAYERS if layer not in EXTRAS and LAYERS[layer][2])
    put(movie, face)
    for frame in sorted(postures):
        at(movie, postures[frame], frame)
    if blinks:
        blink(movie, face, *blinks)


def leaning(posture, turn, **more):
    body = posture.get("Body", (0, 0, 0))
    return {**posture, "Body": (body[0], body[1], turn), **more}


def town():
    movie = Movie()
    # What he falls back to when nobody tells him what to do.
    clip(movie, "NormalLoop", CALM, {0: STAND, 30: BREATH, 59: STAND}, (40,))
    clip(movie, "TownStand", CALM, {0: STAND, 30: BREATH, 59: STAND}, (20,))
    clip(movie, "TownStareAtScreen", LOOK, {0: STAND, 15: BREATH, 29: STAND}, (12,))

    clip(movie, "TownSitStart", CALM, {0: STAND, 6: CROUCH, 14: SIT})
    clip(movie, "TownSit", CALM, {0: SIT, 30: SIT_LOW, 59: SIT}, (34,))
    clip(movie, "TownSitEnd", CALM, {0: SIT, 8: CROUCH, 14: STAND})
    clip(movie, "TownSitStareAtScreen", LOOK, {0: SIT, 15: SIT_LOW, 29: SIT}, (12,))
    left, right = leaning(SIT, 7, LegLeft=(-27, 20, -60)), leaning(SIT, -7, LegRight=(27, 20, 60))
    clip(movie, "TownSitShuffleStart", GLAD, {0: SIT, 7: left})
    clip(movie, "TownSitShuffleLoop", GLAD, {0: left, 8: right, 15: left})
    clip(movie, "TownSitShuffleEnd", GLAD, {0: left, 7: SIT})

    up, over = {**STAND, "ArmRight": (14, 22, 44)}, {**STAND, "ArmRight": (10, 26, 78)}
    clip(movie, "TownWaveStart", GLAD, {0: STAND, 8: up})
    clip(movie, "TownWaveLoop", GLAD, {0: up, 7: over, 14: up})
    clip(movie, "TownWaveEnd", GLAD, {0: up, 8: STAND})

    one_leg = {"ArmLeft": (0, 8, 0), "ArmRight": (0, 8, 0), "LegLeft": (-6, 22, -34)}
    clip(movie, "TownBalanceStart", ODD, {0: STAND, 10: leaning(one_leg, -5)})
    clip(movie, "TownBalanceLoop", ODD, {0: leaning(one_leg, -5), 12: leaning(one_leg, 6), 24: leaning(one_leg, -5)})
    clip(movie, "TownBalanceEnd", ODD, {0: leaning(one_leg, -5), 8: STAND})

    clip(movie, "TownJumpStart", GLAD, {0: STAND, 6: CROUCH})
    clip(movie, "TownJump", GLAD, {0: CROUCH, 9: IN_THE_AIR, 18: CROUCH})
    clip(movie, "TownJumpEnd", GLAD, {0: CROUCH, 7: STAND})

    step = {"Body": (0, 5, -4), "LegLeft": (4, 16, 14), "ArmLeft": (0, 0, 20), "ArmRight": (0, 0, -62)}
    other = {"Body": (0, 5, 4), "LegRight": (-4, 16, -14), "ArmLeft": (0, 0, 62), "ArmRight": (0, 0, -20)}
    clip(movie, "TownWalkStart", CALM, {0: STAND, 4: step})
    clip(movie, "TownWalk", CALM, {0: step, 5: STAND, 10: other, 15: STAND, 20: step})
    clip(movie, "TownWalkEnd", CALM, {0: step, 5: STAND})

    afloat = {"LegLeft": (-6, 4, -18), "LegRight": (6, 4, 18), "ArmLeft": (0, 6, 0), "ArmRight": (0, 6, 0)}
    drift = {"LegLeft": (-6, 8, -30), "LegRight": (6, 2, 8), "ArmLeft": (0, 10, -24), "ArmRight": (0, 4, -18)}
    clip(movie, "TownSpaceStareAtScreen", LOOK, {0: afloat, 20: drift, 40: afloat}, (12,))
    clip(movie, "TownSpaceLoop1", CALM, {0: leaning(afloat, -6), 40: leaning(drift, 8), 80: leaning(afloat, -6)}, (50,))
    clip(movie, "TownSpaceLoop2", ODD, {0: leaning(afloat, 0), 30: leaning(drift, 120), 60: leaning(afloat, 240), 90: leaning(drift, 360)})
    return movie
