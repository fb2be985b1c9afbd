// The boss's shield: its pattern moves with the offset of _MainTex, and _Alpha fades it.
uniform vec4 _Color, _Alpha;

vec4 Paint() {
  float alpha = clamp(_Alpha.x, 0.0, 1.0) * _Color.a;
  return Picture(uv) * color * vec4(_Color.rgb * alpha, alpha);
}
