// The boss's skin, which also makes the mask that BossMask reads.
uniform vec4 _Color;

vec4 Paint() { return Picture(uv) * color * vec4(_Color.rgb * _Color.a, _Color.a); }
