"""The opening film: its loose pictures, and the boss who rages in it. What moves behind and before him stands in
resources/LWFSprites/IntroLWF/Back.movie.json and Front.movie.json; edit those where they lie."""
