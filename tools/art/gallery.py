"""Collects drawing functions by name: what a collection holds and how it is shown."""
from picture import Picture


class Drawing:
    """How one picture is written: cut to its bounds and scaled; or fitted into a square
    of `fit` pixels; or on a `sheet` of a fixed size, the origin in its middle or its corner;
    or as large as the drawing it lies `over`. In a film the origin of a `pinned` one lies on its place, else its middle.
    """

    def __init__(self, draw, icon_turn=0, scale=1, fit=None, sheet=None, corner=False,
                 over=None, pinned=False, **look):
        self.draw, self.icon_turn, self.scale, self.fit = draw, icon_turn, scale, fit
        self.sheet, self.corner, self.over, self.pinned, self.look = sheet, corner, over, pinned, look

    def picture(self):
        p = Picture(**self.look)
        self.draw(p)
        return p

    def svg(self):
        if self.sheet:
            width, height = self.sheet
            return self.picture().on(width, height, *((0, 0) if self.corner else (width / 2, height / 2)))
        if self.fit:
            return self.icon(self.fit)
        if self.over:
            return self.picture().svg(self.over.scale, self.over.picture().size())
        return self.picture().svg(self.scale)

    def pivot(self):
        """The origin, as fractions from the lower left corner."""
        p = self.picture()
        x0, y0, x1, y1 = p.with_shadows(p.size())
        return [round(-x0 / (x1 - x0), 4), round(y1 / (y1 - y0), 4)]

    def skin_layer(self):
        """The same drawing in light greys: a skin is painted through it."""
        picture = self.picture()
        picture.grey = True
        return picture.svg((self.over or self).scale)

    def parts(self):
        """What moves on it, and the body; nothing when it is all of a piece."""
        names = {shape.part for shape in self.picture().shapes}
        return sorted(names) if len(names) > 1 else []

    def part(self, name, grey=False):
        """As large as the whole, so that the parts fit when they lie on each other. A magazine falls out, and is cut to its bounds."""
        picture = self.picture()
        size = picture.size()
        picture.shapes = [shape for shape in picture.shapes if shape.part == name]
        picture.grey = grey
        return picture.svg(self.scale, None if name == "Magazine" else size)

    def place_of(self, name):
        """The middle of a part, from that of the whole, in units of the game."""
        picture = self.picture()
        x0, y0, x1, y1 = picture.size()
        picture.shapes = [shape for shape in picture.shapes if shape.part == name]
        left, top, right, bottom = picture.size()
        return [round((left + right - x0 - x1) / 2 * self.scale / 96, 3), round((y0 + y1 - top - bottom) / 2 * self.scale / 96, 3)]

    def icon(self, side):
        return self.picture().fitted(side, self.icon_turn, 1 if side < 100 else 2)


class Gallery(dict):
    """@gallery(...) adds the function below it, under its own name or a given one."""

    def __call__(self, icon_turn=0, name=None, **look):
        def keep(draw):
            self[name or draw.__name__] = Drawing(draw, icon_turn, **look)
            return draw
        return keep

    def add(self, name, draw, **look):
        self[name] = Drawing(draw, **look)


weapons = Gallery()
details = Gallery()
effects = Gallery()
hud = Gallery()
parts = Gallery()
stages = Gallery()
skins = Gallery()
special_bosses = Gallery()
opening = Gallery()
figures = Gallery()  # parts of stage movies, as "Folder/Part"
maps = Gallery()
finishers = Gallery()
