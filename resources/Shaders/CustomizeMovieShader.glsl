// Painted weapons that are movies. Where the gradient _MainTex2, laid out like the movie's sheet, is opaque, it shades
// the skin _MainTex3 instead of the sheet's own colours. The skin repeats _X by _Y times; _UseGradient 0 shows none.
uniform sampler2D _MainTex2, _MainTex3;
uniform vec4 _Color, _X, _Y, _UseGradient;

vec4 Paint() {
  vec4 picture = Picture(uv);
  if (_UseGradient.x > 0.5) {
    vec4 gradient = texture(_MainTex2, uv);
    vec4 skin = texture(_MainTex3, uv * vec2(_X.x, _Y.x));
    picture.rgb = mix(picture.rgb, gradient.rgb * skin.rgb * picture.a, gradient.a);
  }
  vec4 tint = vec4(_Color.rgb * _Color.a, _Color.a);
  return picture * color * tint + vec4(extra.rgb * picture.a * color.a * tint.a, 0);
}
