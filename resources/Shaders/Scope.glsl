// A round eyepiece with crosshairs.
vec4 Paint() {
  vec2 fromMiddle = abs(uv - 0.5);
  float inside = 1.0 - smoothstep(0.48, 0.5, length(fromMiddle));
  float hairs = 1.0 - smoothstep(0.004, 0.009, min(fromMiddle.x, fromMiddle.y));
  vec3 seen = Picture(uv).rgb * (1.0 - smoothstep(0.3, 0.62, length(fromMiddle)));
  return vec4(mix(seen, vec3(0.9, 0.15, 0.15), hairs * 0.8), 1) * inside;
}
