// Marks where a picture is; its colours are not shown.
vec4 Paint() {
  if (Picture(uv).a * color.a < 0.5) discard;
  return vec4(0);
}
