// Trails whose colour code changes in play.
uniform vec4 _TintColor;

vec4 Paint() { return Picture(uv) * color * vec4(_TintColor.rgb * _TintColor.a, _TintColor.a); }
