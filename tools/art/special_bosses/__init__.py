"""What magic makes of the boss: a snowman, a skeleton, a frog. Each piece is drawn about its middle, hands and feet for the
right side of the picture; a head is about 200 px wide.
"""
# Sheets that the pieces lie in the middle of, so that another head takes the same place.
HEAD = {"sheet": (240, 330)}
BODY = {"sheet": (124, 116)}
HAND = {"sheet": (90, 70)}
FOOT = {"sheet": (90, 64)}
