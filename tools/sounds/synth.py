"""Turns the layers of a sound into samples. README.md tells what each word means to the ear."""
import numpy as np

RATE = 32000
FRAME, HOP = 1024, 256

# Vowels and hums by letter: (Hz, strength) of what the throat lets through.
MOUTH = {
    "a": ((750, 1), (1250, .6), (2600, .25), (3600, .12)),
    "e": ((480, 1), (1900, .45), (2600, .3), (3600, .12)),
    "i": ((290, 1), (2250, .4), (3000, .35), (3700, .15)),
    "o": ((480, 1), (850, .6), (2500, .12), (3400, .06)),
    "u": ((320, 1), (700, .35), (2300, .06), (3300, .03)),
    "y": ((300, 1), (1750, .4), (2200, .25), (3400, .1)),
    "r": ((420, 1), (1250, .5), (1650, .4), (3200, .06)),
    "m": ((240, .45), (1000, .04), (2200, .03), (3000, .01)),
    "w": ((290, .6), (610, .2), (2150, .02), (3000, .01)),
    "-": ((400, 0), (1200, 0), (2500, 0), (3500, 0)),
}

# How things ring when struck: (multiple of the lowest note, strength, how long it lasts beside the lowest).
BODIES = {
    "wood": ((1, 1, 1), (2.57, .6, .5), (4.2, .35, .3), (6.9, .2, .2)),
    "drum": ((1, 1, 1), (1.59, .5, .6), (2.14, .35, .5), (2.65, .2, .4), (3.5, .1, .3)),
    "metal": ((1, 1, 1), (1.47, .8, .9), (2.09, .7, .8), (2.76, .6, .7), (3.93, .5, .5), (5.18, .4, .4)),
    "glass": ((1, 1, 1), (2.32, .8, .8), (4.25, .6, .5), (6.63, .4, .3)),
    "bell": ((.5, .4, 1.2), (1, 1, 1), (1.19, .4, .8), (2, .7, .6), (2.74, .4, .4), (3.76, .25, .3)),
    "string": ((1, 1, 1), (2, .6, .7), (3, .4, .5), (4, .25, .4), (5, .15, .3), (6, .1, .25)),
}


def glide(value, samples, curved=False):
    """A value that changes over time: `[(part of the time, value), ...]`; pitches change in even steps to the ear."""
    if len(value) == 1:
        return np.full(samples, float(value[0][1]))
    times, levels = zip(*value)
    now = np.linspace(0, 1, samples, endpoint=False)
    if curved:
        return np.exp(np.interp(now, times, np.log(np.maximum(levels, 1e-3))))
    return np.interp(now, times, levels)


def wander(samples, rate, chance):
    """Noise that changes about `rate` times a second, between -1 and 1, and ends where it began."""
    points = chance.uniform(-1, 1, max(int(samples / RATE * rate) + 1, 3))
    points[-1] = points[0]
    return np.interp(np.linspace(0, len(points) - 1, samples), np.arange(len(points)), points)


class Layer:
    """One line of a recipe. The end of an endless one runs into its start."""

    def __init__(self, source, seconds, words, endless, chance):
        self.source, self.words, self.endless, self.chance = source, words, endless, chance
        self.samples = max(int(seconds * RATE), 32)

    def curve(self, name, default, curved=False):
        return glide(self.words.get(name, [(0, default)]), self.samples, curved)

    def render(self):
        wave = getattr(self, "make_" + self.source)()
        if drive := self.words.number("drive"):
            wave = np.tanh(wave * drive / (np.abs(wave).max() or 1))
        wave = self.filtered(wave)
        wave /= np.abs(wave).max() or 1
        if "shake" in self.words:
            wave *= 1 - .5 * self.words.number("deep", 1) * (1 + np.sin(self.phase(self.curve("shake", 8))))
        if "flutter" in self.words:
            wave *= .6 + .4 * wander(self.samples, self.words.number("flutter", 10), self.chance)
        return wave * self.curve("vol", 1) * self.envelope()

    def envelope(self):
        if self.endless:
            return 1
        now, length = np.arange(self.samples) / RATE, self.samples / RATE
        shape = np.minimum(now / self.words.number("in", .001), 1)
        if "hold" in self.words:
            return shape * np.clip((length - now) / self.words.number("out", .02), 0, 1)
        fall = np.exp(-self.words.number("snap", 4) * now / length)
        return shape * fall * np.clip((length - now) / (.2 * length), 0, 1)

    def phase(self, hz):
        turns = np.cumsum(hz) / RATE
        if self.endless:
            turns *= max(round(turns[-1]), 1) / turns[-1]
        return 2 * np.pi * turns

    def pitch(self):
        hz = self.curve("hz", 440, True)
        if "vibrato" in self.words:
            hz = hz * 2 ** (self.words.number("wide", .5) / 12 * np.sin(self.phase(self.curve("vibrato", 6))))
        if "rough" in self.words:
            hz = hz * 2 ** (self.words.number("rough", 1) / 12 * wander(self.samples, 60, self.chance))
        return hz

    def harmonics(self, strength):
        """A tone of many overtones; `strength(number, hz)` says how loud each one is."""
        hz = self.pitch()
        phase = self.phase(hz)
        wave = np.zeros(self.samples)
        for number in range(1, int(min(RATE * .45 / hz.min(), 120)) + 1):
            overtone = hz * number
            wave += np.sin(phase * number) * strength(number, overtone) * (overtone < RATE * .45)
        return wave

    def make_sine(self):
        return np.sin(self.phase(self.pitch()))

    def make_saw(self):
        return self.harmonics(lambda number, hz: 1 / number)

    def make_square(self):
        return self.harmonics(lambda number, hz: number % 2 / number)

    def make_fm(self):
        """A tone bent by another one `ratio` times as high: bells, zaps, robots, engines."""
        hz = self.pitch()
        bender = np.sin(self.phase(hz * self.words.number("ratio", 1.4)))
        return np.sin(self.phase(hz) + self.curve("bend", 3) * bender)

    def make_noise(self):
        return self.chance.standard_normal(self.samples)

    def make_crackle(self):
        """Single grains, `hz` a second: fire, gravel, rain, static."""
        grains = self.chance.random(self.samples) < self.curve("hz", 60) / RATE
        wave = grains * self.chance.uniform(-1, 1, self.samples) ** 3
        grain = self.chance.standard_normal(160) * np.exp(-np.arange(160) / 30)
        return self.wrapped(np.convolve(wave, grain))

    def make_struck(self):
        """A struck body of wood, metal, glass..., which rings at `hz`."""
        body = next((name for name in BODIES if name in self.words), "wood")
        hz = self.pitch()
        length = self.samples / RATE
        now = np.arange(self.samples) / RATE
        wave = np.zeros(self.samples)
        for ratio, strength, lasting in BODIES[body]:
            ratio *= self.chance.uniform(.985, 1.015)
            if hz.max() * ratio < RATE * .45:
                wave += strength * np.sin(self.phase(hz * ratio)) * np.exp(-4 * now / length * (1 / lasting - 1))
        return wave

    def make_voice(self):
        """A throat that sings the letters of `say`. `size` below 1 is a big head, above 1 a small one."""
        letters = self.words["say"]
        size = self.words.number("size", 1)
        places = (np.arange(len(letters)) + .5) / len(letters)
        now = np.linspace(0, 1, self.samples, endpoint=False)
        formants = []
        for which in range(4):
            hz = np.interp(now, places, [MOUTH[letter][which][0] for letter in letters]) * size
            strength = np.interp(now, places, [MOUTH[letter][which][1] for letter in letters])
            formants.append((hz, strength, (60 + 35 * which) * size))

        def opening(hz):
            return sum(level / (1 + ((hz - centre) / width) ** 2) for centre, level, width in formants)

        wave = self.harmonics(lambda number, hz: opening(hz) / number ** .35)
        if rasp := self.words.number("rasp"):
            growl = np.sin(self.phase(self.pitch() / 2)) + wander(self.samples, 90, self.chance)
            wave *= 1 + rasp * growl
        if breath := self.words.number("breath", .06):
            rows = self.rows()
            formants = [(hz[rows], level[rows], width * 3) for hz, level, width in formants]
            air = reshape_spectrum(self.make_noise(), opening, self.endless)
            wave += 2 * breath * air * (np.abs(wave).max() or 1) / (np.abs(air).max() or 1)
        return wave

    def rows(self):
        """The sample that stands for each frame of the spectrum, one below the other."""
        return np.minimum(np.arange(0, self.samples + FRAME, HOP), self.samples - 1)[:, None]

    def filtered(self, wave):
        """`low` keeps what lies below it, `high` what lies above, `band` what lies around it."""
        if not {"low", "high", "band"} & set(self.words):
            return wave
        rows = self.rows()

        def gain(hz):
            total = 1
            if "low" in self.words:
                total = total / (1 + (hz / self.curve("low", 0, True)[rows]) ** 4)
            if "high" in self.words:
                total = total / (1 + (self.curve("high", 0, True)[rows] / hz) ** 4)
            if "band" in self.words:
                octaves = np.log2(hz / self.curve("band", 0, True)[rows])
                total = total / (1 + (octaves / (.5 * self.words.number("width", .5))) ** 4)
            return total

        return reshape_spectrum(wave, gain, self.endless)

    def wrapped(self, wave):
        wave, rest = wave[:self.samples].copy(), wave[self.samples:]
        if self.endless:
            wave[:len(rest)] += rest
        return wave


def reshape_spectrum(wave, gain, loop):
    """Weakens each frequency by `gain(hz)`, which answers with a row for every HOP samples."""
    samples = len(wave)
    wave = np.pad(wave, FRAME, "wrap" if loop and samples > FRAME else "constant")
    window = np.sin(np.pi * (np.arange(FRAME) + .5) / FRAME)
    starts = np.arange(0, samples + FRAME + 1, HOP)
    frames = np.stack([wave[start:start + FRAME] for start in starts]) * window
    hz = np.maximum(np.fft.rfftfreq(FRAME, 1 / RATE), 10)
    gains = gain(hz[None, :])
    # A frame's middle lies FRAME/2 after its start, and the wave starts one FRAME late.
    rows = np.clip(np.arange(len(starts)) - FRAME // 2 // HOP, 0, len(gains) - 1)
    frames = np.fft.irfft(np.fft.rfft(frames) * gains[rows], FRAME) * window
    result = np.zeros(len(wave) + FRAME)
    for start, frame in zip(starts, frames):
        result[start:start + FRAME] += frame
    return result[FRAME:FRAME + samples] / (FRAME / HOP / 2)


def at_speed(wave, speed):
    """Plays faster and higher, or slower and lower."""
    if speed == 1:
        return wave
    samples = int(len(wave) / speed)
    spectrum = np.fft.rfft(wave)[:samples // 2 + 1]
    return np.fft.irfft(spectrum, samples) * samples / len(wave)


def in_room(wave, amount, seconds, loop, chance):
    """Adds the answer of a room, `seconds` long."""
    length = int(seconds * RATE)
    answer = chance.standard_normal(length) * np.exp(-6 * np.arange(length) / length)
    answer = np.convolve(answer, np.ones(6) / 6, "same")
    answer /= np.sqrt((answer ** 2).sum())
    size = len(wave) if loop else len(wave) + length
    if loop:
        answer = np.pad(answer, (0, -length % size)).reshape(-1, size).sum(0)
    tail = np.fft.irfft(np.fft.rfft(wave, size) * np.fft.rfft(answer, size), size)
    return np.pad(wave, (0, size - len(wave))) + amount * tail


def loudness(wave):
    """What the loudest tenth of a second weighs to the ear. A phone's small speaker gives 12 dB less with each octave below
    500 Hz; what only headphones play may be twice as loud there, so that it doesn't make anybody jump."""
    hz = np.maximum(np.fft.rfftfreq(len(wave), 1 / RATE), 1)
    ear = 1 + .6 / (1 + (1500 / hz) ** 2)
    phone = ear / np.sqrt(1 + (500 / hz) ** 4)
    return max(strongest(wave, phone), strongest(wave, ear) / 2)


def strongest(wave, weight):
    heard = np.fft.irfft(np.fft.rfft(wave) * weight, len(wave))
    power = np.convolve(heard ** 2, np.ones(RATE // 10) / (RATE // 10))
    return np.sqrt(power.max())


def mastered(wave, decibels, loop):
    """Brings a sound to the common loudness and takes silence and clicks from its ends."""
    # A phone cannot play deep bass, which would only leave less room for the rest.
    hz = np.maximum(np.fft.rfftfreq(len(wave), 1 / RATE), 1)
    wave = np.fft.irfft(np.fft.rfft(wave) / (1 + (130 / hz) ** 3), len(wave))
    if not loop:
        heard = np.flatnonzero(np.abs(wave) > np.abs(wave).max() * .002)
        wave = wave[heard[0]:heard[-1] + 1].copy()
        fade = min(len(wave) // 4, int(.006 * RATE))
        wave[-fade:] *= np.linspace(1, 0, fade)
        wave[:16] *= np.linspace(0, 1, 16)
    wave = wave * 10 ** (decibels / 20) / loudness(wave)
    wave *= min(1, 1.8 / np.abs(wave).max())
    return .85 * np.tanh(wave / .85)
