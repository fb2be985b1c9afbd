"""How the finishers are told: scene by scene, with a boss and props that are moved from frame to frame.

    @finisher(7)
    def graveyard(f):
        with f.scene("soundStage7Finisher1", tap(0, 0), swipe("Down")) as s:   # the cues come first, then sound and scene
            hand = s.prop("ZombieHand", 0, at=(0, -200))                       # a drawing, from frame 0
            hand(12, at=(0, -90), ease="BackOut")                              # and where it is at frame 12
            s.boss(20, at=(0, -160), face="Fear")

What a call says is reached at its frame; the way there begins at the call before.

Places are pixels at 96 to a world unit, x right and y up from where the boss stands; the floor is at FLOOR. A wide
phone shows 1120 of them to each side: what comes or goes there needs a place beyond, where nothing of it is seen.
After each scene a loop holds the last picture until the next cues are done. A later scene begins with the boss on his
feet again.
"""
import json
import random
from contextlib import contextmanager

import gallery
from boss.expressions import pose, put
from boss.rig import EXTRAS, JOINTS, LAYERS, Movie
from boss.town import CROUCH, SIT, STAND
from picture import *

FPS = 30
FLOOR = -113
FEET = 105   # below the middle of his body
BODY = -14   # the middle of his body when he stands
TOP = 770    # the upper edge of the picture, on phones and tablets alike
TALLEST = 250  # from the middle of his body to the tip of his hat
WAIT = 30

FACES = {
    "Calm": pose(lid=True, skew=3), "Fear": pose(brow=(14, -22), mouth="Wavy", pupil=(0, 0, 0.55)),
    "Shock": pose(brow=(15, -6), mouth="Round", pupil=(0, 0, 0.7)), "Ouch": pose(eye="Squeezed", brow=(-5, 12), mouth="Laugh"),
    "Dead": pose(eye="Cross", brow=(3, -10), mouth="Tongue", lips=(-2, -8, 1)), "Dizzy": pose(eye="Spiral", brow=(8, -12), mouth="Wavy"),
    "Angry": pose(brow=(-7, 17), mouth="Grit", pupil=(0, -2, 0.95)), "Glad": pose(eye="Happy", mouth="Smile", brow=(6, -6)),
    "Sick": pose(eye="Squeezed", brow=(-2, -14), mouth="Laugh", lips=(-3, 0, 1.1)), "Up": pose(brow=(12, -10), mouth="Round", pupil=(0, 9, 0.8)),
}
POSES = {
    "Stand": STAND, "Sit": SIT, "Crouch": CROUCH,
    "Hands": {"ArmLeft": (-6, 30, -74), "ArmRight": (6, 30, 74)},
    "Star": {"ArmLeft": (-8, 12, -10), "ArmRight": (8, 12, 10), "LegLeft": (-14, 8, -40), "LegRight": (14, 8, 40)},
    "Stiff": {"ArmLeft": (4, -4, 78), "ArmRight": (-4, -4, -78)},
    "Tied": {"ArmLeft": (36, 236, -90), "ArmRight": (-36, 236, 90)},
    "ArmOnHead": {"ArmLeft": (62, 178, 170)}, "Limbless": {"ArmLeft": (-1200, -40, -90), "ArmRight": (1200, -40, 90), "LegLeft": (-1200, 0, -90), "LegRight": (1200, 0, 90)},
    "Mixed": {"ArmLeft": (34, -74, 100), "ArmRight": (-34, -74, -100), "LegLeft": (-34, 74, -90), "LegRight": (34, 74, 90)},
}
LIMBS = [joint for joint in ("Head", "ArmLeft", "ArmRight", "LegLeft", "LegRight")]
UPRIGHT = {"at": (0, 0), "turn": 0, "size": (1, 1), "tint": "FFFFFF", "alpha": 1, "long": 1, "face": "Calm", "pose": "Stand"}


# ---- cues ----

def tap(x, y, time=1.6, coins=30):
    """A spot on the stage, in world units."""
    return "Tap", time, coins, "%g,%g" % (x, y)


def swipe(direction, time=1.8, coins=30):
    return "Swipe", time, coins, direction


def mash(time=2.7, coins=3):
    """Many taps, each for so many coins. The last group of a finisher."""
    return "MultiTap", time, coins, ""


# ---- the film ----

def begin_at(keys, frame):
    """Holds a track's value until that frame."""
    if frame is not None and keys and frame not in keys and min(keys) < frame:
        keys[frame] = (keys[max(k for k in keys if k < frame)][0], "")


class Prop:
    """A drawing that moves. Call it with a frame and what is new by then."""

    def __init__(self, scene, name, part):
        self.scene, self.name, self.part = scene, name, part
        self.keys = {"at": {}, "turn": {}, "scale": {}, "alpha": {}}
        self.shown = []  # (frame, part)
        self.last = None

    def __call__(self, frame, at=None, turn=None, size=None, alpha=None, ease=""):
        assert frame < self.scene.frames, "%s moves at frame %d of %d" % (self.name, frame, self.scene.frames)
        now = self.scene.first + frame
        for member, value in (("at", at), ("turn", turn), ("scale", size), ("alpha", alpha)):
            if value is not None:
                begin_at(self.keys[member], self.last)
                self.keys[member][now] = (value, ease)
        self.last = now
        return self

    def hide(self, frame):
        self.shown.append((self.scene.first + frame, ""))
        return self


class Scene:
    def __init__(self, film, first, frames):
        self.film, self.first, self.frames = film, first, frames

    def prop(self, drawing, frame=0, at=(0, 0), turn=0, size=1, alpha=1, draw=1):
        """`draw` is the scale at which the picture is made, `size` the one that can change."""
        prop = self.film.add_prop(self, drawing, draw)
        prop.shown.append((self.first + frame, prop.part))
        return prop(frame, at=at, turn=turn, size=size, alpha=alpha)

    def boss(self, frame, ease="SinusoidalInOut", **new):
        """at, turn, size, tint, alpha, face, pose; `flat` presses him down to that part of his height, `long` stretches his trunk."""
        if "flat" in new:
            k = new.pop("flat")
            x = new.get("at", self.film.now["at"])[0]
            new.update(size=(1 + (1 - k) * 0.55, k), at=(x, -(1 - k) * FEET))
        self.film.pose_boss(frame, ease if frame else "", **new)

    # What happens often.

    def hit(self, frame, push=0, face="Ouch"):
        """A jolt, and back."""
        x, y = self.film.now["at"]
        self.boss(frame, face=face, pose="Hands", turn=-push / 4)
        self.boss(frame + 3, at=(x + push, y + 12), ease="QuadraticOut")
        self.boss(frame + 8, at=(x, y), turn=0)

    def shake(self, start, end, by=7, step=2):
        x, y = self.film.now["at"]
        for i, frame in enumerate(range(start, end, step)):
            self.boss(frame, at=(x + (by if i % 2 else -by), y), ease="")
        self.boss(end, at=(x, y))

    def drop(self, drawing, frame, y=60, x=0, size=1, draw=1, flat=0.3):
        """Something falls on him."""
        thing = self.prop(drawing, 0, at=(x, 1000), size=size, draw=draw)
        thing(frame - 9, at=(x, 1000))(frame, at=(x, y), ease="QuadraticIn")
        self.boss(frame - 8, face="Up", pose="Hands")
        self.boss(frame, flat=flat, face="Dead", pose="Star", ease="QuadraticIn")
        return thing

    def burst(self, frame, at=(0, 0), drawing="Explosion2", size=1, draw=1, length=12):
        flash = self.prop(drawing, frame, at=at, size=0.3 * size, draw=draw)
        flash(frame + 5, size=1.2 * size, ease="QuadraticOut")(frame + length, size=1.5 * size, alpha=0)
        flash.hide(frame + length + 1)
        return flash

    def rain(self, drawing, count, start, step, fall=14, spread=150, low=FLOOR + 20, size=1, draw=1, pile=0):
        dice = random.Random(count * 31 + start)
        for i in range(count):
            x, begin = dice.uniform(-spread, spread), start + i * step
            thing = self.prop(drawing, begin, at=(x, 840), size=size, draw=draw, turn=dice.uniform(-40, 40))
            thing(begin + fall, at=(x, low + pile * i * (1 - abs(x) / spread / 1.4)), turn=dice.uniform(-20, 20), ease="QuadraticIn")


class Film:
    def __init__(self, number):
        self.number = number
        self.movie, self.props, self.pictures, self.groups = Movie(), [], {}, []
        self.now = dict(UPRIGHT)
        self.calls = {}  # frames of the boss's calls, by range
        self.scenes = 0

    @contextmanager
    def scene(self, sound, *cues, frames=48, stay=False, delay=0):
        self.groups.append((sound, delay, cues))
        is_mash = cues[0][0] == "MultiTap"
        if not is_mash:
            self.scenes += 1
        yield self._range("Mash" if is_mash else "Scene%02d" % self.scenes, frames, stay or is_mash)
        self._wait()

    def _range(self, name, frames, stay):
        self.movie.range(name, frames, standing=True)
        self.movie.show(layer for layer in LAYERS if layer not in EXTRAS and LAYERS[layer][2])
        self.pose_boss(0, "", **self.now)
        if not stay and self.now != UPRIGHT:
            self.pose_boss(5, "SinusoidalInOut", **UPRIGHT)
        self.open = Scene(self, self.movie.first, frames)
        return self.open

    def _wait(self):
        """The last picture, breathing a little. After a mash it is that of the scene before."""
        name = "Wait%02d" % self.scenes
        if any(range_[0] == name for range_ in self.movie.ranges):
            # A mash took over from this scene, so its own waiting is never seen.
            self.movie.ranges = [r for r in self.movie.ranges if r[0] != name]
        x, y = self.now["at"]
        tall = TALLEST * max(self.now["size"])
        assert abs(y - TOP) >= tall or not self.now["alpha"], "%s of stage %d cuts him off at the upper edge" % (name, self.number)
        end = dict(self.now)
        self._range(name, WAIT, True)
        self.pose_boss(WAIT // 2, "SinusoidalInOut", at=(x, y - 3))
        self.pose_boss(WAIT - 1, "SinusoidalInOut", at=(x, y))
        self.now = end
        last = self.movie.first + WAIT - 1
        for prop in self.props:
            if prop.scene.first + prop.scene.frames == self.movie.first:
                prop.shown.append((last + 1, ""))
                for keys in prop.keys.values():
                    keys[last] = (keys[max(keys)][0], "")

    def pose_boss(self, frame, ease, **new):
        if "size" in new and not isinstance(new["size"], tuple):
            new["size"] = new["size"], new["size"]
        self.now.update(new)
        movie, first = self.movie, frame == 0
        calls = self.calls.setdefault(movie.first, [])
        before = [movie.first + call for call in calls if call < frame]
        calls.append(frame)

        def key(name, member, value):
            if before:
                begin_at(movie.tracks[name][member], max(before))
            movie.set(name, member, value, frame, ease)
        if "at" in new:
            key("Body", "at", (new["at"][0], new["at"][1] + BODY))
        if "turn" in new:
            key("Body", "turn", new["turn"])
        if "size" in new:
            key("Body", "scale", new["size"])
        if "alpha" in new:
            key("Body", "alpha", new["alpha"])
        if "tint" in new:
            for layer in LAYERS:
                key(layer, "color", new["tint"])
        if "face" in new:
            put(movie, FACES[new["face"]], frame)
            if "tint" not in new and self.now["tint"] != "FFFFFF":
                for side in ("Left", "Right"):
                    movie.set("Ball" + side, "color", self.now["tint"], frame)
        if "long" in new:
            for layer in ("Back", "BodySkin", "Shirt"):
                key(layer, "scale", (1, new["long"]))
        if "pose" in new or "long" in new:
            posture = POSES[self.now["pose"]]
            further = (self.now["long"] - 1) * 56
            for joint in LIMBS:
                right, up, turn = posture.get(joint, (0, 0, 0))
                x, y = JOINTS[joint][1]
                key(joint, "at", (x + right, y + up + (-further if "Leg" in joint else further)))
                key(joint, "turn", turn)
        assert first or frame < movie.ranges[-1][2], "%s has only %d frames" % movie.ranges[-1][::2]

    def add_prop(self, scene, drawing, draw):
        part = drawing if draw == 1 else "%s%g" % (drawing, draw * 100)
        self.pictures[part] = drawing, draw
        prop = Prop(scene, "%s_%d" % (part, len(self.props) + 1), part)
        self.props.append(prop)
        return prop

    # ---- writing ----

    def scenery(self):
        layers = []
        for prop in self.props:
            part = {"1": ""}
            for frame, name in prop.shown:
                part[str(frame)] = name
            if prop.shown[0][0] == 1:
                part["1"] = prop.part
            layer = {"part": part}
            drawing = find(self.pictures[prop.part][0])
            if drawing.pinned:
                layer["pivot"] = drawing.pivot()
            usual = {"at": [0, 0], "turn": 0, "scale": 1, "alpha": 1}
            for member, keys in prop.keys.items():
                track, before = {}, None
                for frame in sorted(keys):
                    value, ease = keys[frame]
                    value = [round(v, 2) for v in value] if isinstance(value, tuple) else round(value, 2)
                    track["%d%s" % (frame, " " + ease if ease else "")] = value
                    before = value
                values = list(track.values())
                if all(value == before for value in values):
                    track = before
                if track != usual[member]:
                    layer[member] = track
            layers.append('  "%s": %s' % (prop.name, json.dumps(layer)))
        return '{"size": [96, 96], "framesPerSecond": %d, "frames": %d,\n "layers": {\n%s\n}}\n' % (FPS, self.movie.frames, ",\n".join(layers))

    def drawings(self):
        for part, (drawing, draw) in self.pictures.items():
            picture = find(drawing).picture()
            picture.lift()
            yield part, picture.svg(find(drawing).scale * draw)

    def table(self):
        for number, (sound, delay, cues) in enumerate(self.groups):
            yield {"StageID": "Stage%d" % self.number, "ActionGroupNumber": number, "SoundEnum": sound, "SoundDelay": delay,
                   "ActionsInGroup": [c[0] for c in cues], "TimeForAction": [c[1] for c in cues],
                   "RewardForAction": [c[2] for c in cues], "Parameters": [c[3] for c in cues]}


def find(drawing):
    for drawings in (gallery.finishers, gallery.stages, gallery.weapons, gallery.details, gallery.effects, gallery.special_bosses, gallery.maps, gallery.hud,
                     gallery.figures):
        if drawing in drawings:
            return drawings[drawing]
    raise SystemExit("there is no drawing " + drawing)


films = {}


def finisher(number):
    def keep(tell):
        films[number] = tell
        return tell
    return keep


def write(resources):
    rows = []
    for number in sorted(films):
        film = Film(number)
        films[number](film)
        folder = resources / ("LWFSprites/Finishers/Stage%d" % number)
        folder.mkdir(parents=True, exist_ok=True)
        for old in folder.iterdir():
            old.unlink()
        (folder / "BossLWF.movie.json").write_text(film.movie.text())
        (folder / "FinisherLWF.movie.json").write_text(film.scenery())
        (folder / "AnimationFlags.txt").write_text(film.movie.flags())
        for name, text in film.drawings():
            (folder / (name + ".svg")).write_text(text)
        rows += film.table()
    (resources / "Documents/FinisherQTEDesign.json").write_text("[\n" + ",\n".join(json.dumps(row) for row in rows) + "\n]\n")
