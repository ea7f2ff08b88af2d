// From another picture (_Blend 0) to its own (1).
#pass blend
uniform sampler2D _SubTex;
uniform float _Blend;
vec4 paint() { return mix(texture(_SubTex, uv), picture(uv), _Blend) * tint(); }
