// Light: it brightens what lies behind and covers nothing.
uniform vec4 _Color;

vec4 Paint() { return vec4((Picture(uv) * color).rgb * _Color.rgb * _Color.a, 0); }
