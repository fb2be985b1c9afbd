// Painted weapons and torn clothes: the picture times a tiled skin, _MainTex2, tinted with _Color.
//
// Clothes tear where the pattern _RipTex says: its white parts first, its dark ones at full _Damage, and never where it
// is transparent. _DetailTex lies over what is still whole, the clearer the more damage. The pattern covers _RipSize
// pixels of a sheet of _AtlasSize; it begins at _RipUV on the sheet of a movie, and lies in the middle of a sprite.
uniform sampler2D _MainTex2, _RipTex, _DetailTex;
uniform vec4 _MainTex2_ST, _Color, _RipSize, _AtlasSize, _RipUV, _StartUV, _EndUV, _Damage;

vec2 PlaceOnPattern() {
#ifdef FROM_ATLAS
  vec2 size = abs(_EndUV.xy - _StartUV.xy) * _AtlasSize.xy;
  return (place - 0.5) * size / _RipSize.xy + 0.5;
#else
  return (uv - _RipUV.xy) * _AtlasSize.xy / _RipSize.xy;
#endif
}

vec4 Paint() {
  vec4 picture = Picture(uv) * texture(_MainTex2, place * _MainTex2_ST.xy + _MainTex2_ST.zw);
  if (_Damage.x > 0.0 && _RipSize.x > 0.0) {
    vec2 at = PlaceOnPattern();
    if (all(greaterThanEqual(at, vec2(0))) && all(lessThanEqual(at, vec2(1)))) {
      vec4 pattern = texture(_RipTex, at);
      float height = pattern.a > 0.01 ? pattern.r / pattern.a : 0.0;
      // From -1, far from tearing, through the frayed edge at 0 to the open hole.
      float torn = pattern.a > 0.01 ? (height - (1.0 - _Damage.x)) * 12.0 : -1.0;
      vec4 detail = texture(_DetailTex, at) * _Damage.x;
      picture.rgb = picture.rgb * (1.0 - detail.a) + detail.rgb * picture.a;
      picture.rgb *= 1.0 - 0.6 * clamp(torn + 1.0, 0.0, 1.0);
      picture *= 1.0 - clamp(torn, 0.0, 1.0);
    }
  }
  vec4 tint = vec4(_Color.rgb * _Color.a, _Color.a);
  return picture * color * tint + vec4(extra.rgb * picture.a * color.a * tint.a, 0);
}
