"""What the boss's face does: his movie, with all expressions and the pictures of his body pieces."""
from boss.rig import EXTRAS, FACE, LAYERS, Movie
from boss.frames import key

# brow: up, and the turn of its inner end down; pupil: right and up, and size; lid: half shut; lips: up, turn and size
REST = {"eye": "White", "brow": (0, 0), "pupil": (0, 0, 1), "lid": False, "mouth": "Normal", "lips": (0, 0, 1), "nose": (0, 1),
        "face": (0, 0), "tint": "FFFFFF", "skew": 0}


def pose(**changes):
    return {**REST, **changes}


def part(folder, name):
    return key(folder, name)


def put(movie, p, frame=0, easing="", size=1.0):
    """Sets every track of the face; size swells brows and mouth for a moment."""
    left_eye, right_eye = p["eye"] if isinstance(p["eye"], tuple) else (p["eye"], p["eye"])
    for side, eye, sign in (("Left", left_eye, 1), ("Right", right_eye, -1)):
        movie.set("Ball" + side, "part", part("Eye", eye), frame)
        movie.set("Ball" + side, "color", p["tint"] if eye == "White" else "FFFFFF", frame)
        x, y, scale = p["pupil"]
        movie.set("Pupil" + side, "part", part("Eye", "Pupil") if eye == "White" and scale else "", frame)
        movie.set("Pupil" + side, "at", (x * sign, y), frame, easing)
        movie.set("Pupil" + side, "scale", (scale or 1, scale or 1), frame, easing)
        movie.set("Lid" + side, "part", part("Skin", "Lid") if p["lid"] and eye == "White" else "", frame)
        up, turn = p["brow"]
        lift = p["skew"] * (1 if side == "Right" else -0.4)
        rest = (-27, 42) if side == "Left" else (27, 42)
        movie.set("Brow" + side, "at", (rest[0], rest[1] + up * size + lift), frame, easing)
        movie.set("Brow" + side, "turn", -turn * size * sign, frame, easing)
    movie.set("Mouth", "part", part("Mouth", p["mouth"]), frame)
    up, turn, scale = p["lips"]
    movie.set("Lips", "at", (0, up - 50), frame, easing)
    movie.set("Lips", "turn", turn, frame, easing)
    movie.set("Lips", "scale", (scale * size, scale * size), frame, easing)
    movie.set("Face", "at", p["face"], frame, easing)


def begin(movie, name, count):
    movie.range(name, count)
    movie.show(layer for layer in FACE if layer not in EXTRAS and LAYERS[layer][2])


def blink(movie, p, *frames):
    for frame in frames:
        put(movie, {**p, "eye": "Closed"}, frame)
        put(movie, p, frame + 4)


def tears(movie, count):
    for side, x, start in (("Left", -34, 0), ("Right", 34, count // 2)):
        layer = "Tear" + side
        for frame in range(start, count, count):
            movie.set(layer, "part", part("Eye", "Tear"), frame)
            movie.set(layer, "at", (x, -6), frame)
            movie.set(layer, "at", (x * 1.3, -58), min(frame + count // 2 - 1, count - 1), "QuadraticIn")
            movie.set(layer, "part", "", min(frame + count // 2, count - 1))


def vein(movie, count):
    movie.set("Vein", "part", part("Eye", "Vein"))
    movie.set("Vein", "at", (50, 56))
    for frame in range(0, count, 10):
        movie.set("Vein", "scale", (1, 1), frame)
        movie.set("Vein", "scale", (1.25, 1.25), min(frame + 5, count - 1))


def expression(movie, name, steps, blinks=(), extra=None, start=8):
    """steps: the loop's poses by frame; its last frame equals its first, so that it runs on smoothly."""
    count = max(steps)
    first = steps[0]
    begin(movie, name + "Start", start)
    put(movie, {**first, "eye": "Closed" if first["eye"] == "White" else first["eye"]}, 0, size=0.6)
    put(movie, first, 2, size=0.8)
    put(movie, first, start - 4, "QuadraticOut", size=1.25)
    put(movie, first, start - 1, "QuadraticInOut")
    if extra:
        extra(movie, start)
    begin(movie, name + "Loop", count)
    for frame in sorted(steps):
        put(movie, steps[frame], min(frame, count - 1), "SinusoidalInOut" if frame else "")
    for frame in blinks:
        before = steps[max(f for f in steps if f <= frame)]
        blink(movie, before, frame)
    if extra:
        extra(movie, count)


def there_and_back(a, b, period, times=1):
    steps = {0: a}
    for i in range(times):
        steps[i * period + period // 2] = b
        steps[(i + 1) * period] = a
    return steps


def boss():
    movie = Movie()
    for name, layers in (("Head", ("HairBack", "HeadSkin")), ("BodySkin", ("Back", "BodySkin")), ("BodyClothes", ("Shirt",)),
                         ("ArmLeftSkin", ("ArmLeftSkin",)), ("ArmLeftClothes", ("SleeveLeft",)),
                         ("ArmRightSkin", ("ArmRightSkin",)), ("ArmRightClothes", ("SleeveRight",)),
                         ("LegLeftSkin", ("LegLeftSkin",)), ("LegLeftClothes", ("ShoeLeft", "PantsLeft")),
                         ("LegRightSkin", ("LegRightSkin",)), ("LegRightClothes", ("ShoeRight", "PantsRight"))):
        movie.range(name, 1)
        movie.show(layers)

    stand(movie)

    calm = pose(lid=True, skew=3)
    look = pose(lid=True, skew=3, pupil=(5, 0, 1))
    expression(movie, "Normal", {0: calm, 50: calm, 56: look, 84: look, 90: calm, 120: calm}, blinks=(30, 104))
    glad = pose(eye="Happy", mouth="Smile", brow=(6, -6))
    expression(movie, "Happy", there_and_back(glad, {**glad, "brow": (9, -8), "face": (0, 3)}, 16, 2))
    cross = pose(brow=(-7, 17), mouth="Grit", pupil=(0, -2, 0.95))
    expression(movie, "Angry", there_and_back(cross, {**cross, "brow": (-10, 21), "lips": (-1, 0, 1.06)}, 20, 2), blinks=(24,))
    sad = pose(brow=(4, -20), mouth="Frown", pupil=(0, -5, 1.1))
    expression(movie, "Sad", there_and_back(sad, {**sad, "face": (0, -3), "lips": (0, 0, 0.92)}, 40), extra=tears)
    shocked = pose(brow=(15, -6), mouth="Round", pupil=(0, 0, 0.7))
    expression(movie, "Surprised", there_and_back(shocked, {**shocked, "lips": (0, 0, 1.1)}, 12, 2))
    tease = pose(eye=("White", "Happy"), brow=(5, -4), mouth="Tongue", skew=6)
    expression(movie, "Taunt", there_and_back(tease, {**tease, "lips": (0, 7, 1.05), "face": (-2, 1)}, 10, 3))
    dizzy = pose(eye="Spiral", brow=(8, -12), mouth="Wavy")
    expression(movie, "Dizzy", there_and_back(dizzy, {**dizzy, "face": (4, -2), "lips": (0, 6, 1)}, 24), extra=spin)
    dead = pose(eye="Cross", brow=(3, -10), mouth="Tongue", lips=(-2, -8, 1))
    expression(movie, "Dead", there_and_back(dead, {**dead, "lips": (-3, -8, 0.97)}, 40))
    sick = pose(lid=True, tint="D8EFA0", pupil=(0, -6, 0.7), brow=(5, -18), mouth="Round", lips=(-4, 0, 1.25))
    expression(movie, "Puke", there_and_back(sick, {**sick, "lips": (-7, 0, 1.6), "face": (0, -4)}, 10, 3))
    rage = pose(brow=(-9, 24), mouth="Grit", pupil=(0, 0, 0.6), lips=(0, 0, 1.15), tint="FFC2B0")
    expression(movie, "Rage", there_and_back(rage, {**rage, "face": (3, 1), "lips": (0, 3, 1.2)}, 4, 5), extra=vein)
    laugh = pose(eye="Happy", brow=(8, -8), mouth="Laugh", lips=(-2, 0, 1.1))
    expression(movie, "Laugh", there_and_back(laugh, {**laugh, "lips": (1, 0, 0.85), "face": (0, 5)}, 6, 4))
    dazzled = pose(eye="Star", brow=(12, -8), mouth="Laugh")
    expression(movie, "Dazzled", there_and_back(dazzled, {**dazzled, "face": (0, 2)}, 16, 2), extra=twinkle)
    hmm = pose(brow=(-1, 4), skew=10, mouth="Pout", pupil=(-6, 5, 1), lid=False)
    expression(movie, "Hmm", {0: hmm, 30: hmm, 36: {**hmm, "pupil": (6, 5, 1)}, 60: {**hmm, "pupil": (6, 5, 1)}, 66: hmm, 72: hmm}, blinks=(20,))
    possessed = pose(pupil=(0, 0, 0), tint="B9F45A", brow=(-4, 12), mouth="Grin")
    expression(movie, "Possessed", there_and_back(possessed, {**possessed, "tint": "6FCB2F", "face": (0, 2)}, 20, 2))
    dumb = pose(eye="White", pupil=(7, 2, 0.9), brow=(10, -10), mouth="Tongue", skew=-7)
    expression(movie, "DumbDumb", there_and_back(dumb, {**dumb, "face": (3, 0), "lips": (0, 8, 1)}, 30), extra=cross_eyed)
    sly = pose(lid=True, brow=(-1, 10), mouth="Grin", pupil=(5, -1, 1))
    expression(movie, "Ehehe", there_and_back(sly, {**sly, "face": (0, 4), "lips": (0, 0, 1.06)}, 8, 3))
    ouch = pose(eye="Squeezed", brow=(-5, 12), mouth="Laugh", lips=(0, 0, 1))
    expression(movie, "Ouch", there_and_back(ouch, {**ouch, "mouth": "Grit", "face": (2, -2)}, 12, 2), start=6)
    chew = pose(mouth="Pout", lips=(0, 0, 1), eye="Happy", brow=(4, -4))
    expression(movie, "Chew", there_and_back(chew, {**chew, "mouth": "Normal", "lips": (-5, 8, 1.1)}, 8, 3))

    fear = pose(brow=(14, -22), mouth="Wavy", pupil=(0, 0, 0.55))
    begin(movie, "Finisher", 40)
    for frame in range(0, 40, 4):
        put(movie, {**fear, "face": (2 if frame % 8 else -2, 0)}, frame)
    glare = pose(brow=(-6, 16), mouth="Grin", pupil=(0, 0, 0.85), lid=False)
    expression(movie, "BossBattle", there_and_back(glare, {**glare, "brow": (-9, 20), "face": (0, 2)}, 30, 2), blinks=(40,))
    return movie


def spin(movie, count):
    for side in ("Left", "Right"):
        movie.set("Ball" + side, "turn", 0)
        movie.set("Ball" + side, "turn", -360 * max(1, count // 24), count - 1)


def twinkle(movie, count):
    for side in ("Left", "Right"):
        for frame in range(0, count, 16):
            movie.set("Ball" + side, "scale", (1, 1), frame)
            movie.set("Ball" + side, "scale", (1.25, 1.25), min(frame + 8, count - 1))


def cross_eyed(movie, count):
    for side in ("Left", "Right"):
        movie.set("Pupil" + side, "at", (8, -1))
        movie.tracks["Pupil" + side]["at"] = {f: v for f, v in movie.tracks["Pupil" + side]["at"].items()
                                               if f <= movie.first}


def stand(movie):
    """The whole figure, breathing."""
    calm = pose(lid=True, skew=3)
    movie.range("Stand", 60, standing=True)
    movie.show(layer for layer in LAYERS if layer not in EXTRAS and LAYERS[layer][2])
    put(movie, calm)
    movie.set("ArmLeft", "turn", 40)
    movie.set("ArmRight", "turn", -40)
    for joint, low, high in (("Head", (0, 139), (0, 136)), ("ArmLeft", (-62, 8), (-63, 6)), ("ArmRight", (62, 8), (63, 6))):
        for frame, at in ((0, low), (30, high), (59, low)):
            movie.set(joint, "at", at, frame, "SinusoidalInOut" if frame else "")
    blink(movie, calm, 42)
