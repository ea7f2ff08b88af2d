#pass blend
uniform float _Opacity;

// What a window shows is opaque, whatever it says itself.
vec4 paint() { return vec4(picture(uv).rgb, 1.0) * _Opacity; }
