"""The boss in the opening film. He works himself into a rage, looks on while the slaps fall, and is gone in a puff."""
from boss.expressions import pose, put
from boss.rig import EXTRAS, LAYERS, Movie

GLARE = pose(brow=(-6, 16), mouth="Grit", pupil=(0, -6, 0.85))
YELL = pose(brow=(-8, 22), mouth="Laugh", pupil=(0, -4, 0.6), lips=(-2, 0, 1.2), tint="FFC2B0")
GLEE = pose(eye="Happy", brow=(8, -8), mouth="Laugh", lips=(-2, 0, 1.1))

STAND = {"ArmLeft": (0, 0, 40), "ArmRight": (0, 0, -40)}
FISTS = {"ArmLeft": (-6, 22, -50), "ArmRight": (6, 22, 50)}
SHAKEN = {"ArmLeft": (-6, 34, -74), "ArmRight": (6, 34, 74)}
HIPS = {"ArmLeft": (6, -8, 74), "ArmRight": (-6, -8, -74)}
BODY = (0, 40)  # he stands on the desk


def at(movie, posture, frame, up=0, turn=0):
    easing = "SinusoidalInOut" if frame else ""
    movie.set("Body", "at", (BODY[0], BODY[1] + up), frame, easing)
    movie.set("Body", "turn", turn, frame, easing)
    for joint, rest in (("ArmLeft", (-62, 8)), ("ArmRight", (62, 8))):
        right, high, angle = posture[joint]
        movie.set(joint, "at", (rest[0] + right, rest[1] + high), frame, easing)
        movie.set(joint, "turn", angle, frame, easing)


def begin(movie, name, count):
    movie.range(name, count, standing=True)
    movie.show(layer for layer in LAYERS if layer not in EXTRAS and LAYERS[layer][2])


def film():
    movie = Movie()
    begin(movie, "Scene01", 90)
    put(movie, GLARE)
    at(movie, STAND, 0)
    at(movie, STAND, 10, up=-6)
    for frame in range(15, 90, 6):
        high = frame % 12 < 6
        put(movie, {**YELL, "lips": (0, 0, 1.35 if high else 1.05), "face": (0, 3 if high else 0)}, frame)
        at(movie, SHAKEN if high else FISTS, frame, up=10 if high else 0, turn=4 if frame % 24 < 12 else -4)

    begin(movie, "Scene02", 84)
    put(movie, YELL)
    at(movie, FISTS, 0)
    at(movie, HIPS, 16)
    put(movie, GLEE, 24)
    for frame in range(30, 84, 5):
        put(movie, {**GLEE, "face": (0, 5 if frame % 10 else 0), "lips": (0, 0, 0.9 if frame % 10 else 1.15)}, frame)
        at(movie, HIPS, frame, up=7 if frame % 10 else 0)

    begin(movie, "Scene03", 45)
    put(movie, GLEE)
    at(movie, HIPS, 0)
    for layer in LAYERS:
        movie.set(layer, "part", "", 4)
    return movie
