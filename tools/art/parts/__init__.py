"""The parts that weapons are assembled from."""
