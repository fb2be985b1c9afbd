// The picture, tinted, and a colour added where it is.
vec4 Paint() {
  vec4 picture = Picture(uv);
  return picture * color + vec4(extra.rgb * picture.a * color.a, 0);
}
