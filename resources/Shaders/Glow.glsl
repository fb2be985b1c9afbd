// A band of light swept over a mesh: up, or to the right when _IsRotated is 1. _Position is its middle and _Width its
// width, in fractions of the mesh.
uniform vec4 _Color, _Position, _Width, _IsRotated;

vec4 Paint() {
  vec4 picture = Picture(uv);
  float along = (_IsRotated.x > 0.5 ? place.y : place.x) - 0.5;
  float distance = abs(along - _Position.x) / max(_Width.x * 0.5, 0.001);
  float light = smoothstep(1.0, 0.0, distance) * _Color.a * picture.a * color.a;
  return vec4(_Color.rgb * light, light * 0.4);  // brightens more than it covers
}
