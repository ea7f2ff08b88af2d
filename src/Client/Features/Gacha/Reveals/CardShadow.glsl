// The outline of a picture in one colour.
#pass blend
vec4 paint() { return tint() * picture(uv).a; }
