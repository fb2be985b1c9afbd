"""A small drawing kit for the game's one flat cartoon style.

A picture is a list of shapes, back to front. Every solid shape gets the bold
outer line and a thinner inner one, and two or three flat tones: lit from above,
shaded below. Points are "x,y x,y ..." texts or lists, in pixels, y downwards.
"""
import math
import re
from contextlib import contextmanager

INK = "#2b2233"

STEEL = "#a9b7ca"
GUN = "#5f6d8a"
DARK = "#464c68"
BLACK = "#3a3a50"
WOOD = "#d08544"
BROWN = "#8f5534"
TAN = "#dcb878"
OLIVE = "#85924a"
GREEN = "#5cc24c"
LEAF = "#3e9b4a"
LIME = "#b4dd3b"
TEAL = "#2fb9a8"
SKY = "#74cdf2"
BLUE = "#3d86e6"
NAVY = "#3a4f9c"
PURPLE = "#9358d6"
PINK = "#f77fb0"
RED = "#ea4440"
ORANGE = "#f98b2c"
YELLOW = "#ffd036"
GOLD = "#ffbe2e"
CREAM = "#fff1cf"
WHITE = "#fbfaf5"
GREY = "#c6cad6"
SKIN = "#f8c49a"


def mix(a, b, t):
    """The colour a fraction t of the way from a to b."""
    parts = lambda c: [int(c[i:i + 2], 16) for i in (1, 3, 5)]
    return "#" + "".join("%02x" % round(x + (y - x) * t) for x, y in zip(parts(a), parts(b)))


def shade(colour, t=0.27):
    return mix(colour, "#3a2560", t)


def light(colour, t=0.42):
    return mix(colour, "#fffbe8", t)


def pale_grey(colour):
    r, g, b = (int(colour[i:i + 2], 16) for i in (1, 3, 5))
    return "#" + "%02x" % round(150 + 105 * (0.3 * r + 0.59 * g + 0.11 * b) / 255) * 3


def points(given):
    """Reads "x,y x,y"; a third number is the rounding of that corner."""
    if isinstance(given, str):
        return [tuple(float(n) for n in p.split(",")) for p in given.split()]
    return [tuple(float(n) for n in p) for p in given]


# ---- outlines: lists of ("M", p), ("L", p), ("C", p, p, p), ("Z",) ----

def rounded(corners, radius):
    corners = points(corners)
    out = []
    for i, corner in enumerate(corners):
        x, y = corner[:2]
        r = corner[2] if len(corner) > 2 else radius
        ends = []
        for other in (corners[i - 1], corners[(i + 1) % len(corners)]):
            dx, dy = other[0] - x, other[1] - y
            length = math.hypot(dx, dy) or 1
            cut = min(r, length / 2)
            ends.append((x + dx / length * cut, y + dy / length * cut))
        a, b = ends
        out.append(("L" if out else "M", a))
        if a != b:
            pull = lambda p: (p[0] + (x - p[0]) * 0.56, p[1] + (y - p[1]) * 0.56)
            out.append(("C", pull(a), pull(b), b))
    return out + [("Z",)]


def smooth(through, closed):
    """A soft curve through the points."""
    pts = [p[:2] for p in points(through)]
    n = len(pts)
    at = (lambda i: pts[i % n]) if closed else (lambda i: pts[max(0, min(n - 1, i))])
    out = [("M", pts[0])]
    for i in range(n if closed else n - 1):
        p0, p1, p2, p3 = at(i - 1), at(i), at(i + 1), at(i + 2)
        out.append(("C", (p1[0] + (p2[0] - p0[0]) / 6, p1[1] + (p2[1] - p0[1]) / 6),
                    (p2[0] - (p3[0] - p1[0]) / 6, p2[1] - (p3[1] - p1[1]) / 6), p2))
    return out + ([("Z",)] if closed else [])


def ellipse(cx, cy, rx, ry):
    k = 0.5523
    return [("M", (cx + rx, cy)),
            ("C", (cx + rx, cy + ry * k), (cx + rx * k, cy + ry), (cx, cy + ry)),
            ("C", (cx - rx * k, cy + ry), (cx - rx, cy + ry * k), (cx - rx, cy)),
            ("C", (cx - rx, cy - ry * k), (cx - rx * k, cy - ry), (cx, cy - ry)),
            ("C", (cx + rx * k, cy - ry), (cx + rx, cy - ry * k), (cx + rx, cy)), ("Z",)]


def polyline(given):
    pts = [p[:2] for p in points(given)]
    return [("M", pts[0])] + [("L", p) for p in pts[1:]]


def moved(path, matrix):
    return [(s[0],) + tuple(apply(matrix, p) for p in s[1:]) for s in path]


def apply(m, p):
    return (m[0] * p[0] + m[2] * p[1] + m[4], m[1] * p[0] + m[3] * p[1] + m[5])


def times(m, n):
    """The matrix that does n first, then m."""
    a, b = apply(m, (n[0], n[1])), apply(m, (n[2], n[3]))
    e = apply(m, (n[4], n[5]))
    return (a[0] - m[4], a[1] - m[5], b[0] - m[4], b[1] - m[5], e[0], e[1])


def matrix(x=0, y=0, turn=0, scale=1, flip=False):
    c, s = math.cos(math.radians(turn)), math.sin(math.radians(turn))
    sx = -scale if flip else scale
    return (c * sx, s * sx, -s * scale, c * scale, x, y)


def bounds(path):
    xs, ys, last = [], [], None
    for seg in path:
        if seg[0] == "Z":
            continue
        if seg[0] == "C":
            for i in range(1, 9):
                t = i / 8
                u = 1 - t
                w = (u * u * u, 3 * u * u * t, 3 * u * t * t, t * t * t)
                four = (last,) + seg[1:]
                xs.append(sum(k * p[0] for k, p in zip(w, four)))
                ys.append(sum(k * p[1] for k, p in zip(w, four)))
        else:
            xs.append(seg[1][0])
            ys.append(seg[1][1])
        last = seg[-1]
    return min(xs), min(ys), max(xs), max(ys)


def number(x):
    return "%g" % (round(x, 1) + 0)


def data(path):
    return "".join(s[0] + " ".join(number(p[0]) + "," + number(p[1]) for p in s[1:]) for s in path)


class Shape:
    """One painted thing: a filled outline, or a stroke when it has a width. A `soft` one fades towards its edge."""
    part = "Body"
    stands = True  # on the ground that it reaches down to; a mountain is behind it

    def __init__(self, path, colour, width=0, solid=True, tones=None, alpha=1):
        self.path, self.colour, self.width = path, colour, width
        self.solid, self.tones, self.alpha = solid, tones, alpha


class Picture:
    """`scene` is for backgrounds: every shape has its own thin outline, and all colours
    are drawn towards a haze (a colour and how much of it), so that what is in front stands out.
    """

    def __init__(self, outer=4.0, inner=2.6, ink=INK, scene=False, haze=None):
        self.shapes = []
        self.ink = ink
        self.scene, self.haze, self.grey = scene, haze, False
        self.outer, self.inner = outer, inner
        self.now = matrix()

    @contextmanager
    def at(self, x=0, y=0, turn=0, scale=1, flip=False):
        """Everything drawn inside is moved, turned (clockwise) and scaled."""
        before = self.now
        self.now = times(before, matrix(x, y, turn, scale, flip))
        yield self
        self.now = before

    @contextmanager
    def part(self, name):
        """Everything drawn inside moves in the game, and gets a picture of its own."""
        first = len(self.shapes)
        yield self
        for shape in self.shapes[first:]:
            shape.part = name

    def _scale(self):
        return math.hypot(self.now[0], self.now[1])

    # ---- solid shapes, with an outline ----

    def solid(self, colour, path, lit="top", lamp=0.2, dim=0.64):
        """lit: top, left, right, ball or none; tones change at lamp and dim."""
        x0, y0, x1, y1 = bounds(path)
        if lit == "none" or (lamp <= 0 and dim >= 1):
            tones = None
        elif lit == "ball":
            r = max(x1 - x0, y1 - y0) / 2
            centre = ((x0 + x1) / 2 - r * 0.3, (y0 + y1) / 2 - r * 0.35)
            tones = ("ball", apply(self.now, centre), r * 1.16 * self._scale())
        else:
            ends = self._ends(lit, x0, y0, x1, y1)
            tones = ("line", apply(self.now, ends[0]), apply(self.now, ends[1]), lamp, dim)
        self.shapes.append(Shape(moved(path, self.now), colour, tones=tones))

    def _ends(self, lit, x0, y0, x1, y1):
        """The lit and the dark side: light falls from above however the part is turned."""
        want = {"top": (0, -1), "left": (-1, 0), "right": (1, 0), "bottom": (0, 1)}[lit]
        sides = [((0, -1), (x0, y0), (x0, y1)), ((0, 1), (x0, y1), (x0, y0)),
                 ((-1, 0), (x0, y0), (x1, y0)), ((1, 0), (x1, y0), (x0, y0))]

        def nearness(side):
            dx, dy = side[0]
            return (self.now[0] * dx + self.now[2] * dy) * want[0] + (self.now[1] * dx + self.now[3] * dy) * want[1]
        return max(sides, key=nearness)[1:]

    def poly(self, colour, corners, r=4, holes=(), **look):
        path = rounded(corners, r)
        for hole in holes:
            path += rounded(hole, 2)
        self.solid(colour, path, **look)

    def rect(self, colour, x, y, w, h, r=3, **look):
        self.poly(colour, [(x, y), (x + w, y), (x + w, y + h), (x, y + h)], r, **look)

    def blob(self, colour, through, **look):
        self.solid(colour, smooth(through, True), **look)

    def oval(self, colour, cx, cy, rx, ry=None, lit="ball", **look):
        self.solid(colour, ellipse(cx, cy, rx, ry or rx), lit=lit, **look)

    def bar(self, colour, line, width, curve=False):
        """A thick outlined line."""
        path = smooth(line, False) if curve else polyline(line)
        self.shapes.append(Shape(moved(path, self.now), colour, width * self._scale()))

    def ring(self, colour, cx, cy, rx, ry, width):
        self.shapes.append(Shape(moved(ellipse(cx, cy, rx, ry), self.now), colour, width * self._scale()))

    # ---- details without an outline ----

    def line(self, colour, line, width=2.6, curve=False, alpha=1):
        path = smooth(line, False) if curve else polyline(line)
        self.shapes.append(Shape(moved(path, self.now), colour, width * self._scale(), solid=False, alpha=alpha))

    def flat(self, colour, corners, r=2, curve=False, alpha=1):
        path = smooth(corners, True) if curve else rounded(corners, r)
        self.shapes.append(Shape(moved(path, self.now), colour, solid=False, alpha=alpha))

    def box(self, colour, x, y, w, h, r=1.5, alpha=1):
        self.flat(colour, [(x, y), (x + w, y), (x + w, y + h), (x, y + h)], r, alpha=alpha)

    def dot(self, colour, cx, cy, rx, ry=None, alpha=1):
        self.shapes.append(Shape(moved(ellipse(cx, cy, rx, ry or rx), self.now), colour, solid=False, alpha=alpha))

    def glow(self, colour, cx, cy, rx, ry=None, alpha=0.6, at=None):
        """An oval that fades towards its edge; behind all shapes from the place `at` on."""
        oval = Shape(moved(ellipse(cx, cy, rx, ry or rx), self.now), colour, tones=("soft",), solid=False, alpha=alpha)
        self.shapes.insert(len(self.shapes) if at is None else at, oval)

    # ---- contact with the ground ----

    def shadow(self, cx, y, rx, ry=None, alpha=0.45, at=None):
        """A soft dark oval on the ground."""
        self.glow(self.ink, cx, y, rx, ry or min(26, 8 + rx * 0.1), alpha, at)

    def feet(self, ground, reach=14):
        """Where solid shapes come down to that height: (left, right) each, from left to right."""
        spans = []
        for s in self.shapes:
            if not s.solid or not s.stands:
                continue
            x0, y0, x1, y1 = bounds(s.path)
            if y1 + s.width / 2 >= ground - reach and y0 - s.width / 2 < ground - 24:
                spans.append((x0 - s.width / 2, x1 + s.width / 2))
        joined = []
        for x0, x1 in sorted(spans):
            if joined and x0 <= joined[-1][1] + 16:
                joined[-1] = (joined[-1][0], max(x1, joined[-1][1]))
            else:
                joined.append((x0, x1))
        return joined

    def stand(self):
        """Puts a shadow below each foot of what has been drawn."""
        ground = self.size()[3] - self.outer
        for x0, x1 in self.feet(ground):
            self.shadow((x0 + x1) / 2, ground, (x1 - x0) * 0.56 + 8, at=0)

    def lift(self):
        """Leaves the shadows out: what flies through a film casts none."""
        self.shapes = [s for s in self.shapes if s.tones != ("soft",)]

    # ---- output ----

    def size(self, turn=0):
        """The bounds of all but the shadows."""
        m = matrix(turn=turn)
        boxes = []
        for s in self.shapes:
            if s.tones == ("soft",):
                continue
            x0, y0, x1, y1 = bounds(moved(s.path, m))
            edge = s.width / 2 + (self.outer if s.solid else 0)
            boxes.append((x0 - edge, y0 - edge, x1 + edge, y1 + edge))
        return (min(b[0] for b in boxes), min(b[1] for b in boxes),
                max(b[2] for b in boxes), max(b[3] for b in boxes))

    def svg(self, scale=1, box=None):
        """At its own size, cut to its bounds. Scaling keeps the lines about as bold."""
        x0, y0, x1, y1 = self.with_shadows(box or self.size())
        m = matrix((1 - x0) * scale, (1 - y0) * scale, 0, scale)
        return self._write(m, math.ceil((x1 - x0 + 2) * scale), math.ceil((y1 - y0 + 2) * scale), scale,
                           scale ** -0.6)

    def with_shadows(self, box):
        """Room for them on both sides alike: the middle of a picture lies on its object's place."""
        x0, y0, x1, y1 = box
        cast = [bounds(s.path) for s in self.shapes if s.tones == ("soft",)]
        wide = max([0] + [max(x0 - b[0], b[2] - x1) for b in cast])
        high = max([0] + [max(y0 - b[1], b[3] - y1) for b in cast])
        return x0 - wide, y0 - high, x1 + wide, y1 + high

    def on(self, width, height, x=0, y=0):
        """On a sheet of a fixed size, the origin at (x, y)."""
        return self._write(matrix(x, y), width, height, 1)

    def small(self, width, height, left, k):
        """A miniature: the part that begins at `left`, scaled, with bolder lines."""
        return self._write(matrix(-left * k, 0, 0, k), width, height, k, 2.6)

    def fitted(self, side, turn=0, margin=3):
        """Turned and scaled to fill a square, with lines as bold as ever."""
        x0, y0, x1, y1 = self.size(turn)
        k = (side - 2 * margin) / max(x1 - x0, y1 - y0)
        m = times(matrix(side / 2 - k * (x0 + x1) / 2, side / 2 - k * (y0 + y1) / 2, 0, k), matrix(turn=turn))
        return self._write(m, side, side, k, max(1, min(1.6, 0.92 / k)))

    def _write(self, m, width, height, k, bold=1):
        outer, inner = self.outer * k * bold, self.inner * k * min(bold, 1.25)
        ends = 'stroke-linejoin="round" stroke-linecap="round"'
        defs, ground, back, front = [], [], [], []
        if self.scene:
            ground = back = front
        for s in self.shapes:
            d = data(moved(s.path, m))
            if s.tones == ("soft",):
                ground.append('<path d="%s" fill="url(#t%d)"/>' % (d, len(defs)))
                defs.append(self._fading("t%d" % len(defs), s, m))
            elif not s.solid:
                alpha = "" if s.alpha == 1 else ' opacity="%s"' % number(s.alpha) if s.alpha > 0.95 else ' opacity="%.2f"' % s.alpha
                if s.width:
                    front.append('<path d="%s" fill="none" stroke="%s" stroke-width="%s" %s%s/>'
                                 % (d, s.colour, number(s.width * k), ends, alpha))
                else:
                    rule = ' fill-rule="evenodd"' if d.count("M") > 1 else ""
                    front.append('<path d="%s" fill="%s"%s%s/>' % (d, s.colour, rule, alpha))
            elif s.width:
                for place, w, colour in ((back, s.width * k + 2 * outer, self.ink),
                                         (front, s.width * k + inner, self.ink), (front, s.width * k - inner, s.colour)):
                    place.append('<path d="%s" fill="none" stroke="%s" stroke-width="%s" %s/>'
                                 % (d, colour, number(max(w, 0.5)), ends))
            else:
                joins = ' stroke-linejoin="round"' + (' fill-rule="evenodd"' if d.count("M") > 1 else "")
                back.append('<path d="%s" fill="%s" stroke="%s" stroke-width="%s"%s/>'
                            % (d, self.ink, self.ink, number(2 * outer), joins))
                fill = s.colour
                if s.tones:
                    fill = "url(#t%d)" % len(defs)
                    defs.append(self._tones("t%d" % len(defs), s, m, k))
                front.append('<path d="%s" fill="%s" stroke="%s" stroke-width="%s"%s/>'
                             % (d, fill, self.ink, number(inner), joins))
        head = '<svg xmlns="http://www.w3.org/2000/svg" width="%d" height="%d" viewBox="0 0 %d %d">' \
            % (width, height, width, height)
        if defs:
            defs = ["<defs>"] + defs + ["</defs>"]
        text = "\n".join([head] + defs + ([] if self.scene else ground + back) + front + ["</svg>", ""])
        if self.grey:
            return re.sub("#[0-9a-f]{6}", lambda found: found[0] if found[0] == self.ink else pale_grey(found[0]), text)
        return self._hazed(text) if self.haze else text

    def _hazed(self, text):
        colour, amount = self.haze
        return re.sub("#[0-9a-f]{6}", lambda found: mix(found[0], colour, amount), text)

    def _fading(self, name, s, m):
        x0, y0, x1, y1 = bounds(moved(s.path, m))
        rx, ry = (x1 - x0) / 2, (y1 - y0) / 2
        stops = "".join('<stop offset="%g" stop-color="%s" stop-opacity="%.2f"/>' % (at, s.colour, s.alpha * part)
                        for at, part in ((0, 1), (0.55, 0.8), (1, 0)))
        return ('<radialGradient id="%s" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="1" gradientTransform="matrix(%s 0 0 %s %s %s)">' %
                (name, *(number(v) for v in (rx, ry, x0 + rx, y0 + ry))) + stops + "</radialGradient>")

    def _tones(self, name, s, m, k):
        offset, edge = ("%.3f", 0.003) if self.scene else ("%.2f", 0.01)  # a mountain is large: its edge would blur
        stop = lambda at, colour: '<stop offset="%s" stop-color="%s"/>' % (offset % at, colour)
        if s.tones[0] == "ball":
            x, y = apply(m, s.tones[1])
            r = s.tones[2] * k
            return ('<radialGradient id="%s" gradientUnits="userSpaceOnUse" cx="%s" cy="%s" r="%s">' %
                    (name, number(x), number(y), number(r)) + stop(0.26, light(s.colour)) + stop(0.27, s.colour) +
                    stop(0.88, s.colour) + stop(0.89, shade(s.colour)) + "</radialGradient>")
        _, a, b, lamp, dim = s.tones
        a, b = apply(m, a), apply(m, b)
        stops = ""
        if lamp > 0:
            stops += stop(lamp, light(s.colour)) + stop(lamp + edge, s.colour)
        if dim < 1:
            stops += stop(dim, s.colour) + stop(dim + edge, shade(s.colour))
        return ('<linearGradient id="%s" gradientUnits="userSpaceOnUse" x1="%s" y1="%s" x2="%s" y2="%s">' %
                (name, *(number(v) for v in a + b)) + stops + "</linearGradient>")
