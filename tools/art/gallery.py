"""Collects drawing functions by name: what a collection holds and how it is shown."""
from picture import Picture


class Drawing:
    def __init__(self, draw, icon_turn, scale):
        self.draw, self.icon_turn, self.scale = draw, icon_turn, scale

    def picture(self):
        p = Picture()
        self.draw(p)
        return p

    def svg(self):
        return self.picture().svg(self.scale)

    def icon(self, side):
        return self.picture().fitted(side, self.icon_turn)


class Gallery(dict):
    """@gallery(...) adds the function below it."""

    def __call__(self, icon_turn=0, scale=1):
        def keep(draw):
            self[draw.__name__] = Drawing(draw, icon_turn, scale)
            return draw
        return keep


weapons = Gallery()
