"""What lies over every map: the signs at the buildings, the bar that leads to the other maps, and what the bosses say."""
from gallery import maps
from picture import *


@maps()
def MapBuildingButtonBG(p):
    """A sign that points down at its building; a stage's picture lies on it."""
    p.poly("#fff6dc", [(0, 0, 18), (176, 0, 18), (176, 112, 18), (106, 112, 4), (88, 134, 4), (70, 112, 4), (0, 112, 18)], 10, lamp=0, dim=1)


@maps()
def mapBubble(p):
    p.poly(WHITE, [(0, 0, 26), (240, 0, 26), (240, 84, 26), (138, 84, 4), (118, 112, 4), (104, 84, 4), (0, 84, 26)], 10, lamp=0, dim=1)


@maps()
def mapSelectorBar(p):
    p.rect("#4a4272", 0, 0, 220, 160, 24, lamp=0.08, dim=1)


@maps()
def mapSelected(p):
    p.ring(YELLOW, 0, 0, 1, 1, 1)
    p.shapes.clear()
    p.shapes.append(Shape(rounded([(0, 0), (190, 0), (190, 150), (0, 150)], 28), YELLOW, 12))
