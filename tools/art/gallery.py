"""Collects drawing functions by name: what a collection holds and how it is shown."""
from picture import Picture


class Drawing:
    def __init__(self, draw, icon_turn=0, scale=1, sheet=None, **look):
        self.draw, self.icon_turn, self.scale, self.sheet, self.look = draw, icon_turn, scale, sheet, look

    def picture(self):
        p = Picture(**self.look)
        self.draw(p)
        return p

    def svg(self):
        """Cut to its bounds, or on a sheet of a given size with the origin in its middle."""
        if self.sheet:
            width, height = self.sheet
            return self.picture().on(width, height, width / 2, height / 2)
        return self.picture().svg(self.scale)

    def icon(self, side):
        return self.picture().fitted(side, self.icon_turn)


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
effects = Gallery()
hud = Gallery()
parts = Gallery()
stages = Gallery()
