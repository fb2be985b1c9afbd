// Lets a band of light, as long as the picture, run through it from below, or from the left where _IsRotated is 0. At
// _Position = _Middle it covers the whole picture; half a _Width further on it has left it.
uniform vec4 _Position, _Middle, _Width, _IsRotated;

vec4 Paint() {
  float place = (_IsRotated.x > 0.5 ? uv.y : uv.x) - 0.5;
  float band = (_Position.x - _Middle.x) / (0.5 * _Width.x);
  return Picture(uv) * color * (1.0 - smoothstep(0.38, 0.5, abs(place - band)));
}
