"""One sound: its layers, and how they are mixed."""
import dataclasses
import zlib

import numpy as np

import synth
from words import Words


@dataclasses.dataclass
class Recipe:
    folder: str
    name: str
    words: Words
    layers: list  # (source, its seconds or "loop" or, to play another sound, its name, words)
    book: dict    # the recipes of the same folder by name

    def finished(self):
        wave = self.mixed(np.random.default_rng(zlib.crc32(self.name.encode())))
        wave = synth.mastered(wave, self.words.number("loud") - 17.5, "loop" in self.words)
        if "length" in self.words:
            samples = int(self.words.number("length") * synth.RATE)
            wave = np.pad(wave, (0, max(samples - len(wave), 0)))[:samples]
        return synth.at_speed(wave, self.words.number("speed", 1))

    def mixed(self, chance):
        loop = "loop" in self.words
        wave = np.zeros(int(self.words.number("loop") * synth.RATE))
        for source, seconds, words in self.layers:
            notes = [note for _, note in words.get("notes", [(0, 0)])]
            drift, every = words.number("drift"), words.number("every", .1)
            for turn in range(int(words.number("times", len(notes)))):
                stray = 2 ** (chance.uniform(-1, 1) * (drift + self.words.number("vary")) / 12)
                tuned = stray * 2 ** (notes[turn % len(notes)] / 12)
                start = words.number("at") + turn * every * (1 + chance.uniform(-.04, .04) * drift)
                if source == "play":
                    piece = self.played(seconds, words, tuned, chance)
                else:
                    length = self.words.number("loop") if seconds == "loop" else seconds / stray ** .5
                    piece = synth.Layer(source, length, words.times(tuned), seconds == "loop", chance).render()
                if drift:
                    piece = piece * chance.uniform(.7, 1)
                wave = mixed_in(wave, piece, int(start * synth.RATE), loop)
        if "room" in self.words:
            wave = synth.in_room(wave, self.words.number("room"), self.words.number("tail", .5), loop, chance)
        return wave

    def played(self, name, words, tuned, chance):
        wave = self.book[name].mixed(chance)
        wave = synth.at_speed(wave / np.abs(wave).max(), words.number("speed", 1) * tuned)
        return wave * synth.glide(words.get("vol", [(0, 1)]), len(wave))


def mixed_in(wave, piece, start, loop):
    if loop:
        wave = wave.copy()
        np.add.at(wave, (start + np.arange(len(piece))) % len(wave), piece)
        return wave
    result = np.zeros(max(len(wave), start + len(piece)))
    result[:len(wave)] = wave
    result[start:start + len(piece)] += piece
    return result
