"""The words of a recipe's line that tell how a sound is, such as `vol=0>1@.2>0`."""
PITCHES = ("hz", "low", "high", "band")


class Words(dict):
    """By name either a text or the points that a value passes: [(part of the time, value), ...]."""

    @classmethod
    def read(cls, texts, known):
        words = cls()
        for text in texts:
            name, _, value = text.partition("=")
            if name not in known:
                raise ValueError(f"nobody knows the word {name}")
            words[name] = value if name == "say" else cls.points(value or "1")
        return words

    @staticmethod
    def points(text):
        """`0>1@.2>0` is nothing at first, 1 after a fifth of the time and nothing at the end."""
        points = [point.partition("@") for point in text.split(">")]
        last = max(len(points) - 1, 1)
        return [(float(at) if at else index / last, float(value)) for index, (value, _, at) in enumerate(points)]

    def number(self, name, otherwise=0):
        return self[name][0][1] if name in self else otherwise

    def times(self, factor, names=PITCHES):
        return Words({name: [(at, value * factor) for at, value in points] if name in names else points
                      for name, points in self.items()})
