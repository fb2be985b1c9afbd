// What lies on the layer "MaskedByBoss", _MainTex, shown only where the boss is: _DepthTex is the picture of a camera
// that sees him alone.
uniform sampler2D _DepthTex;

vec4 Paint() { return Picture(uv) * color * texture(_DepthTex, uv).a; }
