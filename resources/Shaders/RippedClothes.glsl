// Clothes of a boss on his sheet. The brighter a spot of _RipTex, the sooner _Damage, from 0 to 1, tears it open;
// _DetailTex has the slits that gather meanwhile. Both lie with their lower left corner at _RipUV.
uniform sampler2D _RipTex, _DetailTex;
uniform vec4 _RipUV, _RipSize, _AtlasSize, _Damage;

const float LEVELS = 8.0;   // of brightness in _RipTex
const float OUTLINE = 6.0;  // pixels of the sheet: of the clothes, which no tear breaks, and around a tear

float Open(vec2 place) {
  float level = floor(_Damage.x * LEVELS + 0.01);
  return smoothstep(0.1, 0.9, texture(_RipTex, place).r * LEVELS + level - LEVELS);
}

vec4 Paint() {
  vec4 picture = Picture(uv);
  vec2 place = (uv - _RipUV.xy) * _AtlasSize.xy / _RipSize.xy;
  if (_Damage.x > 0.0 && place == clamp(place, 0.0, 1.0)) {
    float inside = picture.a, rim = 0.0;
    for (int i = 0; i < 8; ++i) {
      vec2 beside = OUTLINE * vec2(cos(float(i) * 0.7854), sin(float(i) * 0.7854));
      inside = min(inside, Picture(uv + beside / _AtlasSize.xy).a);
      rim = max(rim, Open(place + 0.8 * beside / _RipSize.xy));
    }
    vec3 ink = vec3(0.169, 0.133, 0.2) * picture.a;
    picture.rgb = mix(picture.rgb, ink, max(rim, texture(_DetailTex, place).a));
    picture *= 1.0 - Open(place) * inside;
  }
  return picture * color + vec4(extra.rgb * picture.a * color.a, 0);
}
