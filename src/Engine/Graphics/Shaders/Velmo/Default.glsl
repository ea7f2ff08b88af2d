#pass blend
vec4 paint() { return picture(uv) * tint(); }
