"""The boss as movies see him: layers of sheet frames on joints, and the tracks that pose them."""
import json

from boss.frames import FRAMES, K, key

UNIT = 2 * K  # movie pixels to a pixel of a drawing; the layout counts twice the sheet's

# Joint: the one it hangs from, and its rest place in a standing figure, x right and y up from there.
JOINTS = {
    "Body": (None, (0, -58)), "Head": ("Body", (0, 139)),
    "ArmLeft": ("Body", (-62, 8)), "ArmRight": ("Body", (62, 8)), "LegLeft": ("Body", (-25, -66)), "LegRight": ("Body", (25, -66)),
    "Face": ("Head", (0, 0)), "EyeLeft": ("Face", (-25, 14)), "EyeRight": ("Face", (25, 14)),
    "BrowLeft": ("Face", (-27, 42)), "BrowRight": ("Face", (27, 42)), "Lips": ("Face", (0, -50)),
}
MIRRORED = ("ArmRight", "LegRight", "EyeRight", "BrowRight")

# Layer: its joint, category and part, from back to front. Those with several parts show one at a time.
EYE = ("White", "Closed", "Happy", "Squeezed", "Cross", "Spiral", "Star")
LAYERS = {
    "Back": ("Body", "Clothes", "Back"),
    "LegLeftSkin": ("LegLeft", "Skin", "Leg"), "LegRightSkin": ("LegRight", "Skin", "Leg"),
    "ShoeLeft": ("LegLeft", "Shoe", "Shoe"), "ShoeRight": ("LegRight", "Shoe", "Shoe"),
    "PantsLeft": ("LegLeft", "Clothes", "PantsLeft01"), "PantsRight": ("LegRight", "Clothes", "PantsRight01"),
    "BodySkin": ("Body", "Skin", "Body"), "Shirt": ("Body", "Clothes", "ShirtFront01"),
    "ArmLeftSkin": ("ArmLeft", "Skin", "Arm"), "ArmRightSkin": ("ArmRight", "Skin", "Arm"),
    "SleeveLeft": ("ArmLeft", "Clothes", "SleeveLeft01"), "SleeveRight": ("ArmRight", "Clothes", "SleeveRight01"),
    "HairBack": ("Head", "Hair", "Back"), "HeadSkin": ("Head", "Skin", "Head"),
    "Beard": ("Face", "Beard", "Head"), "Mouth": ("Lips", "Mouth", None), "Blemish": ("Face", "FaceBlemish", "Head"),
    "BallLeft": ("EyeLeft", "Eye", None), "BallRight": ("EyeRight", "Eye", None),
    "PupilLeft": ("EyeLeft", "Eye", "Pupil"), "PupilRight": ("EyeRight", "Eye", "Pupil"),
    "LidLeft": ("EyeLeft", "Skin", "Lid"), "LidRight": ("EyeRight", "Skin", "Lid"),
    "Moustache": ("Face", "Beard", "Moustache"), "Nose": ("Face", "Nose", "Head"),
    "TearLeft": ("Face", "Eye", "Tear"), "TearRight": ("Face", "Eye", "Tear"),
    "Glasses": ("Face", "Glasses", "Head"), "HairFront": ("Head", "Hair", "Front"),
    "BrowLeftHair": ("BrowLeft", "Eye", "Brow"), "BrowRightHair": ("BrowRight", "Eye", "Brow"),
    "Hat": ("Head", "Hat", "Head"), "Vein": ("Face", "Eye", "Vein"),
}
FACE = [name for name, (joint, _, _) in LAYERS.items() if joint in ("Face", "EyeLeft", "EyeRight", "BrowLeft", "BrowRight", "Lips")] + \
    ["HairFront", "Hat"]
EXTRAS = ("LidLeft", "LidRight", "TearLeft", "TearRight", "Vein")  # shown only when a pose asks for them


class Movie:
    """Ranges of frames, one after another. Inside a range a track is set key by key; outside it rests."""

    def __init__(self):
        self.frames = 0
        self.ranges = []                                        # name, first frame, count
        self.tracks = {name: {} for name in (*JOINTS, *LAYERS)}  # member > {frame: (value, easing)}

    def range(self, name, count, standing=False):
        self.ranges.append((name, self.frames + 1, count))
        self.first, self.frames, self.now = self.frames + 1, self.frames + count, {}
        for joint, (_, at) in JOINTS.items():
            # On single pieces the middle of the piece is the middle of the movie.
            piece = joint in ("Body", "Head", "ArmLeft", "ArmRight", "LegLeft", "LegRight") and not standing
            self.set(joint, "at", (0, 0) if piece else at)
            self.set(joint, "turn", 0)
            self.set(joint, "scale", (1, 1))
        for layer in LAYERS:
            self.set(layer, "part", "")
            if LAYERS[layer][1] in ("Eye",) or layer == "Mouth":
                self.set(layer, "at", (0, 0))
                self.set(layer, "turn", 0)
                self.set(layer, "scale", (1, 1))
                self.set(layer, "color", "FFFFFF")
                self.set(layer, "alpha", 1)

    def set(self, name, member, value, frame=0, easing=""):
        """Frames count from 0 within the range; the value stays until the next key."""
        self.tracks[name].setdefault(member, {})[self.first + frame] = (value, easing)

    def show(self, layers, frame=0):
        for layer in layers:
            _, folder, part = LAYERS[layer]
            self.set(layer, "part", key(folder, part), frame)

    # ---- writing ----

    def _member(self, name, member, value):
        joint = name in JOINTS
        if member == "at":
            return [round(value[0] * UNIT, 1), round(value[1] * UNIT, 1)]
        if member == "scale" and joint and name in MIRRORED:
            return [-value[0], value[1]]
        if isinstance(value, tuple):
            return list(value)
        return value

    def _track(self, name, member, keys):
        """Keeps a range's last value to its last frame, so that nothing slides over into the next."""
        full = {}
        starts = {first: first + count - 1 for _, first, count in self.ranges}
        ends = sorted(starts.values())
        for frame in sorted(keys):
            full[frame] = keys[frame]
        if member != "part":
            for end in ends:
                last = max(f for f in full if f <= end)
                full.setdefault(end, (full[last][0], ""))
        order = sorted(full)
        kept = {}
        for i, frame in enumerate(order):
            value, easing = full[frame]
            before = full[order[i - 1]][0] if i else None
            after = full[order[i + 1]][0] if i + 1 < len(order) else value
            if i and value == before and (member == "part" or value == after):
                continue
            kept["%d%s" % (frame, " " + easing if easing else "")] = self._member(name, member, value)
        return next(iter(kept.values())) if len(kept) == 1 else kept

    def _layer(self, name):
        out = {}
        if name in JOINTS:
            parent = JOINTS[name][0]
            if parent:
                out["in"] = parent
        else:
            joint, folder, part = LAYERS[name]
            out["in"] = joint
        usual = {"at": [0, 0], "turn": 0, "scale": [1, 1], "color": "FFFFFF", "alpha": 1, "part": ""}
        for member, keys in self.tracks[name].items():
            value = self._track(name, member, keys)
            if value != usual[member]:
                out[member] = value
        if name in LAYERS:
            box = FRAMES[LAYERS[name][1]][LAYERS[name][2] or "White" if LAYERS[name][1] != "Mouth" else "Normal"]
            w, h = box[2] - box[0], box[3] - box[1]
            pivot = [round(-box[0] / w, 4), round(box[3] / h, 4)]
            if pivot != [0.5, 0.5]:
                out["pivot"] = pivot
        return out

    def text(self):
        layers = ",\n".join('  "%s": %s' % (name, json.dumps(self._layer(name))) for name in (*JOINTS, *LAYERS))
        return ('{"size": [256, 256], "framesPerSecond": 30, "frames": %d,\n'
                ' "sheet": "BossSheet", "sheetSize": [1024, 1024], "atlas": "Documents/BossCustomizationLayout",\n'
                ' "layers": {\n%s\n}}\n' % (self.frames, layers))

    def flags(self):
        return "".join("%s,%d,%d\n" % r for r in self.ranges)
