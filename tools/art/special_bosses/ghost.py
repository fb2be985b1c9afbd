from gallery import special_bosses
from picture import *


@special_bosses()
def Ghost(p):
    """What leaves a boss whom the ghost buster has beaten."""
    p.blob("#dff3ff", [(0, -70), (40, -56), (54, -14), (56, 40), (48, 66), (36, 50), (22, 68), (6, 52), (-10, 68), (-26, 50), (-42, 66),
                       (-54, 36), (-54, -14), (-40, -56)], lamp=0.16, dim=0.8)
    for x in (-18, 18):
        p.dot(INK, x, -22, 9, 12)
        p.dot(WHITE, x + 3, -27, 3.5)
    p.dot(INK, 0, 6, 9, 12)
