// Clothes of a boss on his sheet. The brighter a spot of _RipTex, the sooner _Damage, from 0 to 1, tears it open;
// _DetailTex is the dirt that gathers meanwhile. Both lie with their lower left corner at _RipUV.
uniform sampler2D _RipTex, _DetailTex;
uniform vec4 _RipUV, _RipSize, _AtlasSize, _Damage;

vec4 Paint() {
  vec4 picture = Picture(uv);
  vec2 place = (uv - _RipUV.xy) * _AtlasSize.xy / _RipSize.xy;
  if (_Damage.x > 0.0 && place == clamp(place, 0.0, 1.0)) {
    float dirt = texture(_DetailTex, place).a * min(1.0, 2.0 * _Damage.x);
    picture.rgb *= 1.0 - 0.6 * dirt;
    float open = texture(_RipTex, place).r - (1.0 - 0.85 * _Damage.x);
    picture.rgb *= 1.0 - 0.75 * smoothstep(-0.1, -0.05, open);  // the dark rim of a tear
    picture *= 1.0 - smoothstep(0.0, 0.03, open);
  }
  return picture * color + vec4(extra.rgb * picture.a * color.a, 0);
}
