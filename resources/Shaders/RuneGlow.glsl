// Lets a band of light run through a picture, from below, or from the left where _IsRotated is 0. The picture is _Width
// long, with its middle at 0; _Position is where the band is.
uniform vec4 _Position, _Width, _IsRotated;

vec4 Paint() {
  float place = ((_IsRotated.x > 0.5 ? uv.y : uv.x) - 0.5) * _Width.x;
  float behind = (_Position.x - place) / (0.2 * _Width.x);
  float glow = behind < 0.0 ? 1.0 - smoothstep(0.0, 0.2, -behind) : 1.0 - smoothstep(0.0, 1.0, behind);
  return Picture(uv) * color * glow;
}
