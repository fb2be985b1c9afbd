"""The stages: a background each, and a few loose things to put on them. A file a map."""
