// One colour in the shape of a picture. Drawn first and a little towards the light, it leaves a bright rim around whoever stands before it.
uniform vec4 _Glow;

#pass blend
vec4 paint() { return _Glow * picture(uv).a * tint().a; }
