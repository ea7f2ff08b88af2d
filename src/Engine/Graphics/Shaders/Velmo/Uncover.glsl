// Shows a picture where it is brighter than what _Weight leaves over: nothing at 0, all of it at 1.
#pass blend
uniform float _Weight;
vec4 paint() { return vec4(smoothstep(0.0, 0.1, picture(uv).r - 1.0 + _Weight * 1.1)) * tint(); }
