"""Collects drawing functions by name, with how their icon is turned."""
from picture import Picture


class Gallery(dict):
    def __call__(self, icon_turn=0, **look):
        def keep(draw):
            def make():
                p = Picture(**look)
                draw(p)
                return p
            self[draw.__name__] = (make, icon_turn)
            return draw
        return keep


weapons = Gallery()
